/*
 * Swaps the draggable knife for an animated one by switching objects on and off, and ends each
 * step once that one is done. Sharpening waits for its TweenPlayer, slicing for a call to
 * EndSlice, and the garlic for as many chops as it has stages. The draggable knife is shown again
 * before EndStep in all three.
 */
#include "engine/motion/TweenPlayer.h"
#include "game/levels/LambLevel/SheepLevel.h"

// Three steps with one knife. Dropped on the target, it gives way to another that does the work.
namespace Quilmar::LevelSheep {

class StepKnifeSharpening : public Step {
 protected:
  void OnEndDragCallback() override {
    if (IsToolOn(*_targetSr)) SharpenKnife();
  }

 private:
  void SharpenKnife() {
    _draggable->Object().SetActive(false);
    // Hooked up before the player is switched on, so its end can't be missed.
    _dotweenAnimation->OnComplete.Add(this, &StepKnifeSharpening::OnSharpened);
    _dotweenAnimation->Object().SetActive(true);
  }

  void OnSharpened() {
    _knifeSr->SetImage(_knifeAfterSharpening);
    _glossyObj->SetActive(true);
    _draggable->Object().SetActive(true);
    _draggable->SetInteractable(false);
    _dotweenAnimation->Object().SetActive(false);
    EndStep();
  }

  Ref<Picture> _targetSr;
  Ref<Picture> _knifeSr;
  Image _knifeAfterSharpening;
  Ref<SceneObject> _glossyObj;
  Ref<TweenPlayer> _dotweenAnimation;

  BOOST_DESCRIBE_CLASS(StepKnifeSharpening, (Step), (), (),
                       (_targetSr, _knifeSr, _knifeAfterSharpening, _glossyObj, _dotweenAnimation))
};
CONTENT_TYPE(StepKnifeSharpening);

class StepCut : public Step {
 public:
  // For the end of the cutting knife's clip.
  void EndSlice() {
    // Both swaps, knife for knife and whole for sliced, happen in one call, so no frame shows the
    // two versions together.
    _knifeTf->SetActive(false);
    _draggable->Object().SetActive(true);
    _targetSr->Object().SetActive(false);
    _objectSliced->SetActive(true);
    EndStep();
  }

 protected:
  void OnEndDragCallback() override {
    if (!IsToolOn(*_targetSr)) return;
    _draggable->Object().SetActive(false);
    _knifeTf->SetActive(true);
  }

 private:
  Ref<Picture> _targetSr;
  Ref<SceneObject> _objectSliced;
  Ref<SceneObject> _knifeTf;

  BOOST_DESCRIBE_CLASS(StepCut, (Step), (EndSlice), (), (_targetSr, _objectSliced, _knifeTf))
};
CONTENT_TYPE(StepCut);

// Each tap is one chop, and shows the garlic's next stage.
class StepCutGarlic : public Step {
 public:
  void StartStep() override {
    Step::StartStep();
    _count = 0;
    // The first chop hides this one, and each later chop hides the stage before it.
    _currentGarlic = _defaultGarlic;
  }

  void OnFrame() override {
    // Taps count only once the knife has been dropped on the target, and not while it is on its
    // way down, so each chop shows one stage.
    if (stepState != ::StepState::Playing || IsChopped() || !_knifeTf->IsActive() || _knifeTween.IsPlaying())
      return;
    if (!Vessar::IsTapped(*_targetSr)) return;
    _cutSound->Play();
    _knifeTween = MoveY(*_knifeTf, -0.5f, 0.1f).Local().By().OnComplete({this, &StepCutGarlic::OnChopped});
  }

 protected:
  void OnEndDragCallback() override {
    if (!IsToolOn(*_targetSr)) return;
    _knifeTf->SetActive(true);
    _draggable->Object().SetActive(false);
  }

 private:
  bool IsChopped() const { return _count == std::ssize(_garlics); }

  void OnChopped() {
    MoveY(*_knifeTf, 0.5f, 0.1f).Local().By();
    ChangeGarlic();
  }

  void ChangeGarlic() {
    _currentGarlic->SetActive(false);
    // The count is the index of the next stage and then the number of chops done. With three
    // stages the chops show 0, 1 and 2, and a count of 3 makes OnFrame ignore further taps, which
    // keeps the index in range.
    _currentGarlic = _garlics.at(_count++);
    _currentGarlic->SetActive(true);
    if (!IsChopped()) return;
    _currentGarlic->Parent()->SetActive(false);
    _objectSliced->SetActive(true);
    // Stops the upward move that OnChopped has just begun, which would pull against the way back.
    KillTweens(*_knifeTf);
    Turn(*_knifeTf, 0, 0.3f).Local();
    // The knife flies to where the hidden draggable one waits, so that OnKnifeBack can swap them
    // without a visible jump.
    Move(*_knifeTf, _draggable->Position(), 0.3f).OnComplete({this, &StepCutGarlic::OnKnifeBack});
  }

  void OnKnifeBack() {
    _knifeTf->SetActive(false);
    _draggable->Object().SetActive(true);
    EndStep();
  }

  Ref<Picture> _targetSr;
  Ref<SceneObject> _knifeTf;
  Ref<SceneObject> _defaultGarlic;
  Ref<SceneObject> _objectSliced;
  Ref<PlaySound> _cutSound;
  std::vector<Ref<SceneObject>> _garlics;
  int _count = 0;
  Ref<SceneObject> _currentGarlic;
  Tween _knifeTween;  // the way down

  BOOST_DESCRIBE_CLASS(StepCutGarlic, (Step), (), (),
                       (_targetSr, _knifeTf, _defaultGarlic, _objectSliced, _cutSound, _garlics))
};
CONTENT_TYPE(StepCutGarlic);

}  // namespace Quilmar::LevelSheep
