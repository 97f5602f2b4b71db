// The congee's mini steps, and what they have the player carry.
#include "engine/motion/Clip.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/PerFrame.h"
#include "game/kits/ingredients/StirringSpoon.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/MiniStepBase.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/TutorialHandle.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::MakeCongeeLevel {

namespace {

void Play(ESound sound) { AudioManager::Instance().PlaySound(sound); }

// `letGo` comes once after each `take`: a pause also ends the drags of what only lies there, and a drag that
// was stopped tells its end in every frame.
void OnPick(Step& step, DraggableObject& thing, std::function<void()> take, std::function<void()> letGo) {
  // Both lambdas are copied into the callbacks, so the flag is shared on the heap instead of
  // living in this function. An end that comes without a take finds it false and does nothing.
  auto isHeld = std::make_shared<bool>(false);
  auto begin = [isHeld, take] {
    *isHeld = true;
    take();
  };
  auto end = [isHeld, letGo] {
    // The flag is cleared before letGo runs, so the ends told in later frames are ignored until
    // begin sets it again.
    if (std::exchange(*isHeld, false)) letGo();
  };
  thing.SetCallbackWithAction({&step, begin}, {}, {&step, end});
}

void PutBack(DraggableObject& dish) {
  Play(ESound::SFX_Place_Glass);
  dish.ResetPosition(true);
}

void Retire(DraggableObject& thing) {
  thing.SetActiveDrag(false);
  thing.RemoveAllEvent();
}

}  // namespace

class Bowl : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Bowl, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(Bowl);

class Cap : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Cap, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(Cap);

class Ingredient : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(Ingredient, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(Ingredient);

struct IngredientInfor {
  Ref<MakeCongeeLevel::Ingredient> Ingredient;
  std::string AnimationName;  // tips it into the pot
  Ref<SceneObject> TfMoveTo;
  BOOST_DESCRIBE_CLASS(IngredientInfor, (), (Ingredient, AnimationName, TfMoveTo), (), ())
};

// In any order, one at a time.
class PutIngredientToPot : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    for (const IngredientInfor& info : _ingredientInforList) SubcribeIngredientEvent(info);
    Relay().OnEndEvent.Add(this, &PutIngredientToPot::OnEndAnimation);
    Relay().OnPlaySoundEvent.Add(this, &PutIngredientToPot::OnPlaySoundEvent);
  }

 protected:
  void Finish() override {
    Relay().OnEndEvent.RemoveAll();
    Relay().OnPlaySoundEvent.RemoveAll();
    MiniStepBase::Finish();
  }

 private:
  QoxCommon::AnimationEvent& Relay() const { return *_animation->Object().Get<QoxCommon::AnimationEvent>(); }

  // The lambdas hold a copy of info. A reference into _ingredientInforList would dangle once
  // OnEndAnimation erases entries from it.
  void SubcribeIngredientEvent(const IngredientInfor& info) {
    OnPick(
        *this, *info.Ingredient, [this, info] { Take(info.Ingredient); },
        [info] { PutBack(*info.Ingredient); });
    info.Ingredient->SetCallbackDone({this, [this, info] { TipIn(info); }});
  }

  // Each new ingredient is praised, not only the first.
  void Take(const Ref<Ingredient>& ingredient) {
    Play(ESound::SFX_Pick_Glass);
    // Picking A for the first time has no predecessor and returns below, as does picking A again
    // after it was put back. Picking B next finds A here and goes on to the praise.
    Ref<Ingredient> last = std::exchange(_currentPickup, ingredient);
    if (!last || last == ingredient) return;
    HeartHandler::Instance().ReadyForNextStep();
    HeartHandler::Instance().Correct();
  }

  // By value, because Retire removes the events of the ingredient, and the caller's info belongs
  // to one of those callbacks. The ingredient glides to its place first; only then is it hidden
  // and the clip played. The step goes on in OnEndAnimation.
  void TipIn(IngredientInfor info) {
    SetActiveAllDrag(false);
    _currentIngredientInfor = info;
    Retire(*info.Ingredient);
    auto tip = [this, info] {
      goPreventClick->SetActive(true);
      info.Ingredient->Object().SetActive(false);
      _animation->Play(info.AnimationName);
    };
    Move(*info.Ingredient, info.TfMoveTo->Position(), 0.2f).OnComplete({this, tip});
  }

  void OnPlaySoundEvent() { Play(ESound::SFX_Place_Fruit); }

  void OnEndAnimation() {
    // An end event with no ingredient under way, such as a second one from the same clip, is
    // ignored, as there is no entry to erase.
    if (!_currentIngredientInfor) return;
    // Erased before the reset below, as the predicate still reads _currentIngredientInfor. With
    // three to go, the first clip leaves two and gives the drags back; the third leaves none and
    // ends the step.
    std::erase_if(_ingredientInforList, [this](const IngredientInfor& info) {
      return info.Ingredient == _currentIngredientInfor->Ingredient;
    });
    _currentIngredientInfor.reset();
    goPreventClick->SetActive(false);
    _ingredientInforList.empty() ? EndStep() : SetActiveAllDrag(true);
  }

  Ref<ClipPlayer> _animation;
  std::vector<IngredientInfor> _ingredientInforList;  // those still to come
  std::optional<IngredientInfor> _currentIngredientInfor;
  Ref<Ingredient> _currentPickup;

  BOOST_DESCRIBE_CLASS(PutIngredientToPot, (MiniStepBase), (), (), (_animation, _ingredientInforList))
};
CONTENT_TYPE(PutIngredientToPot);

// Raw fades into cooked while the held spoon moves. The first picture that appears says when it is done.
class Stiring : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    SubcribeSpoonEvent();
    ShakeEffect();
  }

 protected:
  // The base Finish waits until the spoon is put away, but the stirring sound is stopped here, at
  // once.
  void Finish() override {
    AudioManager::Instance().StopSound(ESound::MakeCongee_Stir);
    SpoonStir::PutAway(*_spoon, {this, [this] { MiniStepBase::Finish(); }});
  }

 private:
  void SubcribeSpoonEvent() {
    _spoon->SetCallbackWithAction({this, [this] { _stir.Take(*_spoon); }}, {this, &Stiring::Stir}, {});
  }

  void ShakeEffect() { _stir.Wiggle(*this, *_spoon); }

  // Fading happens only in calls where the spoon has moved, but the test for the end is made in
  // each call.
  void Stir() {
    if (_stir.HasMoved(*_spoon)) {
      AddOpacity(_sprAppearList, PerFrame(_inscreasingAmout));
      AddOpacity(_sprDisappearList, -PerFrame(_inscreasingAmout));
    }
    // The first appearing picture decides, so _sprAppearList needs at least one entry: at(0)
    // throws on an empty list.
    if (SpoonStir::IsFull(_sprAppearList.at(0)->Alpha(), _inscreasingAmout)) EndStep();
  }

  static void AddOpacity(const std::vector<Ref<Picture>>& pictures, float amount) {
    // The clamp keeps the last step from overshooting: 0.995 plus 0.01 gives 1, and 0.005 minus
    // 0.01 gives 0.
    for (const auto& picture : pictures) picture->SetAlpha(std::clamp(picture->Alpha() + amount, 0.0f, 1.0f));
  }

  Ref<Spoon> _spoon;
  std::vector<Ref<Picture>> _sprAppearList;
  std::vector<Ref<Picture>> _sprDisappearList;
  // A picture that starts at 0 needs about 100 such frames of movement, some 1.7 seconds.
  float _inscreasingAmout = 0.01f;  // for each frame, of 60 a second
  SpoonStir _stir;

  BOOST_DESCRIBE_CLASS(Stiring, (MiniStepBase), (), (),
                       (_spoon, _sprAppearList, _sprDisappearList, _inscreasingAmout))
};
CONTENT_TYPE(Stiring);

class PutBowlToPot : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    _bowl->SetInitPosition();
    SubcribeBowlEvent();
  }

 private:
  void SubcribeBowlEvent() {
    OnPick(
        *this, *_bowl, [] { Play(ESound::SFX_Pick_Glass); }, [this] { PutBack(*_bowl); });
    _bowl->SetCallbackDone({this, &PutBowlToPot::SetIn});
  }

  void SetIn() {
    VibrationManager::Instance().Vibrate(150);
    // First back to its own size, which is measured in its old parent.
    Retire(*_bowl);
    _bowl->Object().SetParent(&*_tfSteamPot);
    // The step ends when the glide of 0.2 seconds is over, not at the drop, so the bowl is seen to
    // land first.
    auto land = [this] {
      Play(ESound::SFX_Place_Fruit);
      EndStep();
    };
    Move(*_bowl, _bowl->Results().at(0)->Position(), 0.2f).OnComplete({this, land});
  }

  Ref<Bowl> _bowl;
  Ref<SceneObject> _tfSteamPot;

  BOOST_DESCRIBE_CLASS(PutBowlToPot, (MiniStepBase), (), (), (_bowl, _tfSteamPot))
};
CONTENT_TYPE(PutBowlToPot);

class PutCap : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    SubcribeCapEvent();
    ShowBubble();
  }

 private:
  // The bubble goes while the cap is held. After a missed drop it comes back when the cap has
  // arrived home, not when it is let go.
  void SubcribeCapEvent() {
    OnPick(
        *this, *_cap, [this] { HideBubble(); },
        [this] {
          _cap->ResetPosition(true, {this, &PutCap::ShowBubble});
        });
    _cap->SetCallbackDone({this, &PutCap::Close});
  }

  void Close() {
    if (_isVibrated) VibrationManager::Instance().Vibrate(150);
    Play(ESound::SFX_Place_Fruit);
    Retire(*_cap);
    _cap->Object().SetActive(false);
    _goCapDone->SetActive(true);
    HideBubble();
    EndStep();
  }

  void ShowBubble() {
    // _tfTutorialPos is read only when there is a tutorial, so it may stay unset without one.
    if (_tutorial)
      _tutorial->OnShowTutorial(TutorialType::TopLeft, "Drag and drop to close", _tfTutorialPos->Position());
  }

  void HideBubble() {
    if (_tutorial) _tutorial->OnHideTutorial();
  }

  Ref<Cap> _cap;
  Ref<SceneObject> _goCapDone;
  bool _isVibrated = false;
  Ref<TutorialHandle> _tutorial;  // there may be none
  Ref<SceneObject> _tfTutorialPos;

  BOOST_DESCRIBE_CLASS(PutCap, (MiniStepBase), (), (),
                       (_cap, _goCapDone, _isVibrated, _tutorial, _tfTutorialPos))
};
CONTENT_TYPE(PutCap);

// One ladle for each pear. They fill in the list's order, whichever one the ladle touches.
class PutCongeeToPear : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    SubcribeSpoonEvent();
  }

 private:
  void SubcribeSpoonEvent() {
    OnPick(
        *this, *_spoon, [this] { Take(); }, [this] { LetGo(); });
    _spoon->SetCallbackDone({this, &PutCongeeToPear::Serve});
  }

  void Take() {
    Play(ESound::SFX_Pick_Fruit);
    ShowHeld(true);
    SpoonEffect();
  }

  void LetGo() {
    Straighten();
    if (!_isPutSoup) SendBack();
  }

  void Serve() {
    if (_soupInPearList.empty()) return;
    Play(ESound::SFX_Place_Fruit);
    SpoonEffect();
    // Must be set before ForceStopDrag. The end of that drag reaches LetGo, which then straightens
    // the spoon but does not send it home yet.
    _isPutSoup = true;
    _goSoupInSpoon->SetActive(false);
    _spoon->SetActiveDrag(false);
    _spoon->ForceStopDrag();
    // The list's size is the number of servings still to come. With two pears, the first serving
    // leaves one and the spoon goes home; the second leaves none and the step ends.
    _soupInPearList.front()->SetActive(true);
    _soupInPearList.erase(_soupInPearList.begin());
    if (_soupInPearList.empty()) {
      _spoon->RemoveAllEvent();
      DragObjectHelper::FadeAway(*_spoon, 0.5f);
      return EndStep();
    }
    // The spoon rests for half a second. _isPutSoup falls only after that, so that an end told
    // during the pause does not start the way home early.
    After(0.5f, [this] {
      _isPutSoup = false;
      SendBack();
    });
  }

  // From upright: a tilt that began in the middle of another would swing back only to there.
  void SpoonEffect() {
    Straighten();
    // Two loops of 0.2 seconds: to 15 and back to 0, 0.4 seconds in all.
    _spoonTween = Turn(*_spoon, 15, 0.2f).Local().Loops(2, ELoop::BackAndForth);
  }

  void Straighten() {
    _spoonTween.Kill();
    _spoon->Object().SetAngle(0);
  }

  // The pictures are swapped when the spoon has arrived, so it travels home in its held form and
  // the one in the pot appears last.
  void SendBack() {
    _spoon->ResetPosition(true, {this, [this] { ShowHeld(false); }});
  }

  void ShowHeld(bool isHeld) {
    _goSpriteSpoonInPot->SetActive(!isHeld);
    _goSpriteSpoonPickup->SetActive(isHeld);
    _goSoupInSpoon->SetActive(isHeld);
  }

  Ref<Spoon> _spoon;
  Ref<SceneObject> _goSpriteSpoonInPot;
  Ref<SceneObject> _goSpriteSpoonPickup;
  Ref<SceneObject> _goSoupInSpoon;
  std::vector<Ref<SceneObject>> _soupInPearList;  // those still empty
  Tween _spoonTween;
  bool _isPutSoup = false;

  BOOST_DESCRIBE_CLASS(PutCongeeToPear, (MiniStepBase), (), (),
                       (_spoon, _goSpriteSpoonInPot, _goSpriteSpoonPickup, _goSoupInSpoon, _soupInPearList))
};
CONTENT_TYPE(PutCongeeToPear);

}  // namespace Tovari::MakeCongeeLevel
