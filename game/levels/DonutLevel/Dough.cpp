/*
 * Lays the dough on the board, rolls it flat, cuts doughnuts out of it and gathers them on a dish.
 * Animation clips keep the time: the end of the rolling clip ends the rolling, and events in the
 * cutting clip bring out the doughnut and send the cutter back. In the cutting step, drags are
 * switched off and on so that one cutter works at a time and the doughnuts wait for the dish. That
 * step ends when the dish has no free place left.
 */
#include "engine/draw/Camera.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/ingredients/BringSteps.h"
#include "game/kits/phase/AnimationPlayers.h"
#include "game/kits/phase/LimitMovementArea.h"
#include "game/shell/level/VibrationManager.h"

namespace DonutLevel {

using namespace Cooking::QoxCommon;
using Relay = Tovari::QoxCommon::AnimationEvent;

// ---- Rolling

class Flour : public DragAndDropByInterface {
  BOOST_DESCRIBE_CLASS(Flour, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(Flour);

class DoughRoller : public DragAndDropByInterface {
  BOOST_DESCRIBE_CLASS(DoughRoller, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(DoughRoller);

class DragFlourToBoard : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    // Swaps the dragged piece for the one that belongs to the board, so later steps don't depend
    // on where it was dropped.
    auto lay = [this] {
      PlayIfAny(ESound::SFX_Place);
      _flour->Object().SetActive(false);
      _goDoughInBoard->SetActive(true);
      EndStep();
    };
    Bring(*this, *_flour, {}, {this, lay}, {ESound::SFX_Pick_Fruit, ESound::None});
  }

 private:
  Ref<Flour> _flour;
  Ref<SceneObject> _goDoughInBoard;

  BOOST_DESCRIBE_CLASS(DragFlourToBoard, (MiniStepBase), (), (), (_flour, _goDoughInBoard))
};
CONTENT_TYPE(DragFlourToBoard);

// The dough flattens only while the pin moves.
class RollingDough : public MiniStepBase {
 public:
  Event<> OnRollerPlaced;

  void InitStep() override {
    MiniStepBase::InitStep();
    // The pin has to be free to come from where it lies; the limit holds only between its placing
    // and the end of the step.
    Limit(false);
  }

  void StartStep() override {
    MiniStepBase::StartStep();
    Bring(*this, *_doughRoller, {}, {this, &RollingDough::SubcribeRollerEvent}, {ESound::None, ESound::None});
    // The clip runs only while the pin moves, so its end means that enough rolling has been done.
    _event->OnEndEvent.Add(this, &Step::EndStep);
  }

 protected:
  // Undoes what SubcribeRollerEvent has set up. SetRolling(false) comes first, because the wiping
  // sound would otherwise go on if the clip ends in the middle of a stroke.
  void Finish() override {
    SetRolling(false);
    _progress->SetActive(false);
    _doughRoller->SetActiveDrag(false);
    _doughRoller->RemoveAllEvent();
    Limit(false);
    _event->OnEndEvent.Remove(this, &Step::EndStep);
    MiniStepBase::Finish();
  }

 private:
  void Limit(bool isLimited) { _doughRoller->Object().Get<LimitMovementArea>()->SetEnabled(isLimited); }

  // Turns the pin from something to bring into something to roll with. The done callback from
  // Bring goes first, so that touching the board again doesn't run this a second time.
  void SubcribeRollerEvent() {
    _doughRoller->RemoveAllDoneEvent();
    _progress->SetActive(true);
    _doughRoller->SetActiveDrag(true);
    Limit(true);
    _stopAndContinueAnimation->StopAnimationAtFirstFrame();
    _previousPos = _doughRoller->Position();
    // Picking the pin up sets the starting point anew, so a change of position between two strokes
    // isn't taken for rolling.
    _doughRoller->SetCallbackWithAction({this, [this] { _previousPos = _doughRoller->Position(); }},
                                        {this, &RollingDough::Roll}, {this, [this] { SetRolling(false); }});
    OnRollerPlaced.Raise();
    // The stroke that has brought it goes on.
    if (Pointer::PressedPicture() == &_doughRoller->Object()) _doughRoller->OnPointerDown();
  }

  void Roll() {
    Vec3 way = _doughRoller->Position() - _previousPos;
    // Compares the squared distance, which saves a root: 1e-10 stands for a move of 0.00001. A
    // move of 0.001 gives 0.000001 and counts. The early return leaves _previousPos alone, so very
    // slow moves add up until they count.
    if (way.x * way.x + way.y * way.y < 1e-10f) return SetRolling(false);
    // Progress is the share of the clip already played: 1.5 seconds of a 3 second clip give 0.5.
    _progress->UpdateProgress(_stopAndContinueAnimation->GetCurrentAnimationTime() /
                              _stopAndContinueAnimation->GetClipLength());
    _previousPos = _doughRoller->Position();
    SetRolling(true);
  }

  void SetRolling(bool isRolling) {
    // Roll asks for a state again and again, but only a change acts, so the sound and the clip
    // aren't restarted during a stroke.
    if (std::exchange(_isPlayingAnimation, isRolling) == isRolling) return;
    if (isRolling) {
      LoopSounds::Of(*this).Play(ESound::SFX_Wiping);
      _stopAndContinueAnimation->PlayAnimation();
    } else {
      LoopSounds::Of(*this).Stop(ESound::SFX_Wiping);
      _stopAndContinueAnimation->PauseAnimation();
    }
  }

  Ref<DoughRoller> _doughRoller;
  Ref<StopAndContinueAnimation> _stopAndContinueAnimation;
  Ref<Relay> _event;
  Ref<Progress> _progress;
  Vec3 _previousPos;
  bool _isPlayingAnimation = false;

  BOOST_DESCRIBE_CLASS(RollingDough, (MiniStepBase), (OnRollerPlaced), (),
                       (_doughRoller, _stopAndContinueAnimation, _event, _progress))
};
CONTENT_TYPE(RollingDough);

// ---- Cutting

enum class DonutType { Round, Heart, Flower, Star };
BOOST_DESCRIBE_ENUM(DonutType, Round, Heart, Flower, Star)

class Mold : public DragAndDropByInterface {
 public:
  // Matched with DonutInDough::Type to find the doughnut that this cutter makes.
  DonutType Type() const { return _type; }

 private:
  DonutType _type{};

  BOOST_DESCRIBE_CLASS(Mold, (DragAndDropByInterface), (), (), (_type))
};
CONTENT_TYPE(Mold);

class DonutDrag : public DragAndDropByInterface {
 public:
  SceneObject& GoShadow() const { return *_goShadow; }

 private:
  Ref<SceneObject> _goShadow;

  BOOST_DESCRIBE_CLASS(DonutDrag, (DragAndDropByInterface), (), (), (_goShadow))
};
CONTENT_TYPE(DonutDrag);

class Dish : public Component {
 public:
  std::size_t PosCount() const { return _tfPosList.size(); }
  Collider& SelfCollider() const { return *Object().Get<Collider>(); }
  // Hands out each place once, first to last, and throws when none is left. The place goes as soon
  // as a doughnut sets off, so two on their way at the same time get different ones.
  Ref<SceneObject> GetPositionPlacing() {
    Ref<SceneObject> place = _tfPosList.at(0);
    _tfPosList.erase(_tfPosList.begin());
    return place;
  }

 private:
  std::vector<Ref<SceneObject>> _tfPosList;  // the free places: as many as there are doughnuts

  BOOST_DESCRIBE_CLASS(Dish, (Component), (), (), (_tfPosList))
};
CONTENT_TYPE(Dish);

class DonutInDough : public Component {
 public:
  DonutType Type() const { return _type; }
  SceneObject& TfAnimation() const { return *_donutAnimation; }
  Relay& AnimationEvent() const { return *TfAnimation().Get<Relay>(); }
  DonutDrag& Drag() const { return *_donutDrag; }
  void PlayAnimation() { _donutAnimation->Play("MakeDonut"); }
  void ActiveDonut() {
    _goMask->SetActive(true);
    _donutDrag->Object().SetActive(true);
  }

  // `onComplete` comes when the dish is full.
  void SubcribeDonutEvent(Ref<Dish> dish, Callback<> onComplete) {
    auto lie = [this, dish, onComplete] {
      PlayIfAny(ESound::SFX_Place);
      _donutDrag->GoShadow().SetActive(true);
      // As a child of the dish, the doughnut goes along when MakingDonut::Finish slides the dish
      // away.
      _donutDrag->Object().SetParent(&dish->Object());
      if (dish->PosCount() == 0) onComplete();
    };
    auto arrive = [this, dish, lie] {
      // From here the move has the doughnut to itself: no drag can take it, and no release can
      // call ResetPosition against it.
      _donutDrag->SetActiveDrag(false);
      _donutDrag->RemoveAllEvent();
      _donutDrag->RemoveAllDoneEvent();
      Move(*_donutDrag, dish->GetPositionPlacing()->Position(), 0.2f).OnComplete({this, lie});
    };
    _donutDrag->SetInitPosition();
    _donutDrag->SetCallbackDone({this, arrive});
    _donutDrag->SetCallbackWithAction({}, {}, {this, [this] { _donutDrag->ResetPosition(true); }});
  }

 private:
  DonutType _type{};
  Ref<ClipPlayer> _donutAnimation;  // it moves the cutter, and stands where that cuts
  Ref<SceneObject> _goMask;
  Ref<DonutDrag> _donutDrag;

  BOOST_DESCRIBE_CLASS(DonutInDough, (Component), (), (), (_type, _donutAnimation, _goMask, _donutDrag))
};
CONTENT_TYPE(DonutInDough);

class MakingDonut : public MiniStepBase {
 public:
  Event<> OnDishArrived;

  void StartStep() override {
    MiniStepBase::StartStep();
    for (const auto& mold : _moldList) SubcribeMoldEvent(mold);
    OfferMolds(true);
  }

 protected:
  void Finish() override {
    PlayIfAny(ESound::SFX_Transition_Screen_4);
    // The base Finish waits for the slide, so the step isn't over while the dish is still in view.
    MoveObjectHor(*_dish, kOutOfSight, 0.5f).OnComplete({this, [this] { MiniStepBase::Finish(); }});
  }

 private:
  static constexpr Vec2 kMiddle{0.5f, 0};
  static constexpr Vec2 kOutOfSight{1.7f, 0};  // with the whole tray, on the widest screen too

  static Tween MoveObjectHor(SceneObject& target, Vec2 viewportPosition, float duration) {
    // Only x is used, and heights stay as they are. Viewport x runs from 0 at the left edge to 1
    // at the right, so 0.5 is the middle.
    return MoveX(target, Camera::Level().ViewToWorld(viewportPosition).x, duration);
  }

  DonutInDough& GetDonutByType(DonutType type) const {
    auto found = std::ranges::find(_donutList, type, [](const auto& donut) { return donut->Type(); });
    // If no doughnut has this type, the index equals the size and at() throws, where using the
    // iterator itself would be undefined.
    return *_donutList.at(found - _donutList.begin());
  }

  void OfferMolds(bool canDrag) {
    for (const auto& mold : _moldList) mold->SetActiveDrag(canDrag);
  }

  void SubcribeMoldEvent(Ref<Mold> mold) {
    auto arrive = [this, mold] {
      // Before the erase, so the cutter in use is switched off with the rest. OnMoldBack then
      // switches on only those still in the list.
      OfferMolds(false);
      mold->RemoveAllEvent();
      mold->RemoveAllDoneEvent();
      std::erase(_moldList, mold);
      Ref<DonutInDough> donut = GetDonutByType(mold->Type());
      Move(*mold, donut->TfAnimation().Position(), 0.2f).OnComplete({this, [this, mold, donut] {
                                                                       Press(mold, donut);
                                                                     }});
    };
    mold->SetInitPosition();
    mold->SetCallbackDone({this, arrive});
    mold->SetCallbackWithAction({this, [] { PlayIfAny(ESound::SFX_Pick); }}, {},
                                {this, [mold] { mold->ResetPosition(true); }});
  }

  void Press(Ref<Mold> mold, Ref<DonutInDough> donut) {
    // Noted before the cutter becomes a child of the clip's object, as it is needed to put the
    // cutter back under its old parent.
    Ref<SceneObject> tray = *mold->Object().Parent();
    mold->Object().SetParent(&donut->TfAnimation());
    donut->PlayAnimation();
    // Raised by the clip at the moment of the cut, so the doughnut appears under the cutter and
    // not before. The handlers are added on each press and not taken off, so each type should have
    // one cutter.
    donut->AnimationEvent().OnPlaySoundEvent.Add(this, [this, donut] {
      PlayIfAny(ESound::SFX_Place);
      VibrationManager::Instance().Vibrate();
      donut->ActiveDonut();
      donut->SubcribeDonutEvent(_dish, {this, &Step::EndStep});
      // The doughnut is ready for dragging but has nowhere to go yet; BringDish gives it its drag.
      donut->Drag().SetActiveDrag(false);
    });
    donut->AnimationEvent().OnEndEvent.Add(this, [this, mold, tray] {
      mold->Object().SetParent(&*tray);
      mold->ResetPosition(false, {this, &MakingDonut::OnMoldBack});
    });
  }

  // The list is empty as soon as the last cutter arrives, but it is looked at only here, so the
  // tray leaves after that cutter has pressed and come back.
  void OnMoldBack() {
    OfferMolds(true);
    if (_moldList.empty()) StartRoutine(BringDish());
  }

  // Slides the tray out and then the dish in, each slide waiting for the one before. Dragging
  // starts only when the dish stands still, because a doughnut flies to the place's position as it
  // was when the move began.
  Task BringDish() {
    PlayIfAny(ESound::SFX_Transition_Screen_4);
    co_await MoveObjectHor(*_tfMoldHolder, kOutOfSight, 0.5f);
    // Stopped first, so that the second slide is heard from the beginning even if the sound of the
    // first hasn't ended.
    AudioManager::Instance().StopSound(ESound::SFX_Transition_Screen_4);
    PlayIfAny(ESound::SFX_Transition_Screen_4);
    co_await MoveObjectHor(*_dish, kMiddle, 0.5f);
    _dish->SelfCollider().SetEnabled(true);
    for (const auto& donut : _donutList) donut->Drag().SetActiveDrag(true);
    OnDishArrived.Raise();
  }

  std::vector<Ref<Mold>> _moldList;  // not used yet
  std::vector<Ref<DonutInDough>> _donutList;
  Ref<Dish> _dish;
  Ref<SceneObject> _tfMoldHolder;

  BOOST_DESCRIBE_CLASS(MakingDonut, (MiniStepBase), (OnDishArrived), (),
                       (_moldList, _donutList, _dish, _tfMoldHolder))
};
CONTENT_TYPE(MakingDonut);

}  // namespace DonutLevel
