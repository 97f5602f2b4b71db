/*
 * Opens the level behind a cover and gives its items their behaviour. A pick goes through
 * IsDraggable, where most items first ask whether they can be taken at all and then let JudgePick
 * decide with a number of their own. Painting and wiping items pass their scratch progress to
 * ScratchCardItem::Work, which sounds only on a change. Worn items add little beyond their number,
 * save the earring with its guide.
 */
#include "game/levels/PapayaLevel/PapayaLevel.h"

#include "game/shell/level/CameraController.h"

namespace Tovari::Level::Papaya {

CONTENT_TYPE(Papaya);
CONTENT_TYPE(LevelController);
CONTENT_TYPE(Step);
CONTENT_TYPE(Step5);
CONTENT_TYPE(Item);
CONTENT_TYPE(ScratchCardItem);
CONTENT_TYPE(EquippableItem);

void Papaya::Init() {
  for (const auto& object : _objects) object->SetActive(false);
  // The five cards are filled anew, so scratching starts from full ones.
  for (const auto& card : {_faceSC, _faceLinerSC, _eyeLinerSC, _lipSC, _face2SC}) card->Fill();
}

void LevelController::OnWake() {
  CameraController::Instance().SetPosition(0, 0);
  CameraController::Instance().SetSize(11, true);
  _transitionUI->SetActive(true);
}

Task LevelController::Init() {
  // The cover that OnWake put up stays for this second. The papaya is then reset before
  // DragStepLevel::Init runs.
  co_await Seconds(1);
  _transitionUI->SetActive(false);
  _papaya->Init();
  DragStepLevel::Init();
}

void Step5::OnEnter() {
  Step::OnEnter();
  // Slides away in half a second at an even pace, and is switched off only at the end so that it
  // is seen leaving.
  MoveY(*_headbandGO, -20, 0.5f).Ease(EEase::Linear).OnComplete({this, [this] {
                                                                   _headbandGO->SetActive(false);
                                                                 }});
}

void Item::OnStartDrag() {
  // A tween still running on the item would pull it away from the finger.
  KillTweens(Object());
  DragStepItem::OnStartDrag();
}

void Item::OnDrop() {
  // Comes before the base call, so that a motion begun in there is not killed with the old ones.
  KillTweens(Object());
  DragStepItem::OnDrop();
}

bool Item::PickFreely() {
  // Named by class on purpose: the towel's IsDraggable calls PickFreely, so a virtual call here
  // would never come to an end.
  if (!Item::IsDraggable()) return false;
  // Only a pick at trigger time 0 is reported as correct; later ones are allowed but not reported
  // again here.
  if (_step->TriggerTime() == 0) OnPickCorrect();
  return true;
}

bool ScratchCardItem::Work(float progress, ESound sound) {
  // Progress told twice with the same value is no work: going from 0.2 to 0.25 sounds, a second
  // 0.25 is silent and returns false.
  if (progress == _progress) return false;
  PlayScratchSound(sound);
  _progress = progress;
  return true;
}

// ---- What paints and wipes

class Towel : public ScratchCardItem {
 public:
  bool IsDraggable() override { return PickFreely(); }
  void OnScratchProgress(float progress) override {
    // Work stands first, so its sound plays on every change, while the exchange lets the picture
    // be swapped only once until the towel is enabled again.
    if (Work(progress, ESound::Treasure_Scratch_2) && !std::exchange(_isDirty, true))
      _spriteRenderer->SetImage(_dirtySprite);
  }
  void OnEnabled() override {
    ScratchCardItem::OnEnabled();
    // A towel enabled again starts clean, and the next change in progress dirties it anew.
    _isDirty = false;
    _spriteRenderer->SetImage(_cleanSprite);
  }

 private:
  Image _cleanSprite;
  Image _dirtySprite;
  bool _isDirty = false;

  BOOST_DESCRIBE_CLASS(Towel, (ScratchCardItem), (), (), (_cleanSprite, _dirtySprite))
};
CONTENT_TYPE(Towel);

class Brush : public ScratchCardItem {
 public:
  // Taken again while it leaves, it would count twice.
  bool IsDraggable() override {
    // Does without Item::IsDraggable: the bounds of its own picture or of the box will do.
    // JudgePick stays last, so it is not asked about a brush that cannot be taken.
    return !IsSlidingOut() && (IsWithinBounds(*_spriteRenderer) || IsWithinBounds(*_boxSR)) && JudgePick(2);
  }
  void OnScratchProgress(float progress) override { Work(progress, ESound::Treasure_Scratch_3); }

 private:
  Ref<Picture> _boxSR;

  BOOST_DESCRIBE_CLASS(Brush, (ScratchCardItem), (), (), (_boxSR))
};
CONTENT_TYPE(Brush);

class FaceLinePen : public ScratchCardItem {
 public:
  // The number does not name an item by itself: the hood gives 0 as well.
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(0); }
  void OnScratchProgress(float progress) override { Work(progress, ESound::StampMaker_Pencil_Painting); }

  BOOST_DESCRIBE_CLASS(FaceLinePen, (ScratchCardItem), (), (), ())
};
CONTENT_TYPE(FaceLinePen);

class EyelinerPen : public ScratchCardItem {
 public:
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(1); }
  void OnScratchProgress(float progress) override { Work(progress, ESound::StampMaker_Pencil_Painting); }

  BOOST_DESCRIBE_CLASS(EyelinerPen, (ScratchCardItem), (), (), ())
};
CONTENT_TYPE(EyelinerPen);

class Lipstick : public ScratchCardItem {
 public:
  // Same number as the eyeliner pen, but with the painting sound in place of the pencil's.
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(1); }
  void OnScratchProgress(float progress) override { Work(progress, ESound::Painting); }

  BOOST_DESCRIBE_CLASS(Lipstick, (ScratchCardItem), (), (), ())
};
CONTENT_TYPE(Lipstick);

class Sponge : public ScratchCardItem {
 public:
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(2); }
  void OnScratchProgress(float progress) override { Work(progress, ESound::Painting); }

  BOOST_DESCRIBE_CLASS(Sponge, (ScratchCardItem), (), (), ())
};
CONTENT_TYPE(Sponge);

// ---- What is worn

class Headband : public EquippableItem {
 public:
  // The plain check comes first here and in the other worn items, so JudgePick is not asked when
  // it fails.
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(1); }

  BOOST_DESCRIBE_CLASS(Headband, (EquippableItem), (), (), ())
};
CONTENT_TYPE(Headband);

class Hood : public EquippableItem {
 public:
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(0); }

  BOOST_DESCRIBE_CLASS(Hood, (EquippableItem), (), (), ())
};
CONTENT_TYPE(Hood);

class Hair : public EquippableItem {
 public:
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(1); }

  BOOST_DESCRIBE_CLASS(Hair, (EquippableItem), (), (), ())
};
CONTENT_TYPE(Hair);

class Crown : public EquippableItem {
 public:
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(2); }

  BOOST_DESCRIBE_CLASS(Crown, (EquippableItem), (), (), ())
};
CONTENT_TYPE(Crown);

// Either of the two may come first.
class Earring : public EquippableItem {
 public:
  // Gives 4 when the trigger time is 4, and 3 at any other time. Two earrings can so share this
  // class without either being fixed to a turn.
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(_step->TriggerTime() == 4 ? 4 : 3); }
  void OnStartDrag() override {
    EquippableItem::OnStartDrag();
    // The guide shows only during the drag; OnDrop hides it wherever the earring lands.
    _guideAnimGo->SetActive(true);
  }
  void OnDrop() override {
    EquippableItem::OnDrop();
    _guideAnimGo->SetActive(false);
  }

 private:
  Ref<SceneObject> _guideAnimGo;

  BOOST_DESCRIBE_CLASS(Earring, (EquippableItem), (), (), (_guideAnimGo))
};
CONTENT_TYPE(Earring);

}  // namespace Tovari::Level::Papaya
