// The level, its four groups of steps, and the props that its template calls.
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "game/kits/common/Cards.h"
#include "game/kits/group/CloseUp.h"
#include "game/kits/group/GroupStep.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace Quilmar::CleanHeadphone {

using ::CleanHeadphone::GroupStepBase;
using ::CleanHeadphone::ToolGroup;

// Drives the level's camera and shows each group's tools when the view is ready for them. The
// level frames the view before the base level starts, and the cup groups zoom in through CloseUp
// first, then swap the whole headphones for one cup and show the tools. The left cup's group
// leaves its cup showing, and the right cup's group begins from that state. The two prop
// components at the end keep a little state between calls: a picture's own order, and whether the
// brush is dipped.
constexpr float kWideView = 7;
constexpr Vec2 kLeftCup{-1.2f, 0.5f};
constexpr Vec2 kRightCup{1.2f, 0.5f};

class CleanHeadphoneLevel : public GameLevel {
 public:
  void StartLevel() override {
    CloseUp::Frame({}, 6);
    _canvas->SetKind(ECanvas::Level);
    GameLevel::StartLevel();
  }
  void EndLevel() override {
    GameLevel::EndLevel();
    LevelManager::Instance().WinLevel(0.5f);
  }

 private:
  Ref<Canvas> _canvas;

  BOOST_DESCRIBE_CLASS(CleanHeadphoneLevel, (GameLevel), (), (), (_canvas))
};
CONTENT_TYPE(CleanHeadphoneLevel);

// ---- The groups

class GroupStep1 : public ToolGroup {
  BOOST_DESCRIBE_CLASS(GroupStep1, (ToolGroup), (), (), ())
};
CONTENT_TYPE(GroupStep1);

// Steps back, for the opened headphones.
class GroupStep2 : public ToolGroup {
 public:
  void StartStep() override {
    ToolGroup::StartStep();
    Zoom(CameraController::Instance().Camera(), kWideView, 1);
  }

  BOOST_DESCRIBE_CLASS(GroupStep2, (ToolGroup), (), (), ())
};
CONTENT_TYPE(GroupStep2);

// Works on one cup, seen from close by. Its first sub-step plays while the camera is still on the way.
class CupGroup : public GroupStepBase {
 public:
  // The base starts first, then the derived group chooses the camera's path. The tools come later,
  // from ShowCup, when the zoom calls back.
  void StartStep() override {
    GroupStepBase::StartStep();
    OnZoomCamera();
  }

 protected:
  virtual void OnZoomCamera() = 0;
  // The lambda holds its own copy of the cup's Ref, because the zoom finishes long after the
  // parameter is gone.
  void MoveIn(Vec2 place, Ref<SceneObject> cup) {
    CloseUp::ZoomIn(place, {this, [this, cup] { ShowCup(*cup); }});
  }

  Ref<SceneObject> _headphonePhase2;
  Ref<SceneObject> _headphoneLeft;

 private:
  // Hides the whole, puts the view back to the origin at size 7 and shows the cup in a single
  // call, so nothing else runs between the swap and the new framing.
  void ShowCup(SceneObject& cup) {
    _headphonePhase2->SetActive(false);
    CloseUp::Frame({}, kWideView);
    cup.SetActive(true);
    ShowTools();
  }

  BOOST_DESCRIBE_CLASS(CupGroup, (GroupStepBase), (), (_headphonePhase2, _headphoneLeft), ())
};
CONTENT_TYPE(CupGroup);

class GroupStep3 : public CupGroup {
  void OnZoomCamera() override { MoveIn(kLeftCup, _headphoneLeft); }

  BOOST_DESCRIBE_CLASS(GroupStep3, (CupGroup), (), (), ())
};
CONTENT_TYPE(GroupStep3);

class GroupStep4 : public CupGroup {
  // Takes over from the left cup: the whole comes back and is framed at (-1.2, 0.5) with size 2.
  // The view then widens to 7, and only when that is complete does it move in on (1.2, 0.5), so
  // the two camera moves never overlap.
  void OnZoomCamera() override {
    _headphoneLeft->SetActive(false);
    _headphonePhase2->SetActive(true);
    CloseUp::Frame(kLeftCup, 2);
    Zoom(CameraController::Instance().Camera(), kWideView, 1).OnComplete({this, &GroupStep4::MoveInRight});
  }
  void MoveInRight() { MoveIn(kRightCup, _headphoneRight); }

  Ref<SceneObject> _headphoneRight;

  BOOST_DESCRIBE_CLASS(GroupStep4, (CupGroup), (), (), (_headphoneRight))
};
CONTENT_TYPE(GroupStep4);

// ---- Props

// Lies above the rest while it is held.
class RaiseLayerItem : public Component {
 public:
  // Counts from the stored order and not from the current one, so a repeated call does not add up:
  // 3 becomes 53 each time, and 3 again on release.
  void OnBeginDrag() { _spriteItem->SetOrder(_defaultSorting + 50); }
  void OnEndDrag() {
    _spriteItem->SetOrder(_defaultSorting);
    Log::Info(" sorting ");
  }

  // Read once, so an order that other code sets later is replaced by this one at the next release.
  void OnFirstFrame() override { _defaultSorting = _spriteItem->Order(); }

 private:
  Ref<Picture> _spriteItem = ".";
  int _defaultSorting = 0;

  BOOST_DESCRIBE_CLASS(RaiseLayerItem, (Component), (OnBeginDrag, OnEndDrag), (), (_spriteItem))
};
CONTENT_TYPE(RaiseLayerItem);

// Only a brush that has been dipped paints; a dry one costs a heart.
class CheckPain : public Component {
 public:
  // Keeps the last report. CheckPaint does not clear it, so one dip serves for many checks until
  // false is reported.
  void OnCollisionColor(bool value) { _isPain = value; }
  void CheckPaint() {
    if (_isPain) {
      Log::Info(" Correct ");
      _scratchCard->SetEnabled(true);
      return;
    }
    HeartHandler::Instance().Wrong();
    VibrationManager::Instance().Vibrate(50);
    Log::Info(" Wrong ");
  }

 private:
  Ref<ScratchCard> _scratchCard;
  bool _isPain = false;

  BOOST_DESCRIBE_CLASS(CheckPain, (Component), (OnCollisionColor, CheckPaint), (), (_scratchCard, _isPain))
};
CONTENT_TYPE(CheckPain);

// Only marks the headphones.
class HeadPhoneAnimation : public Component {
  BOOST_DESCRIBE_CLASS(HeadPhoneAnimation, (Component), (), (), ())
};
CONTENT_TYPE(HeadPhoneAnimation);

}  // namespace Quilmar::CleanHeadphone
