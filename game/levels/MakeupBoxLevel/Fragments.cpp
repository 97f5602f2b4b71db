/*
 * Runs the sorting of broken powder, from the closed lid to the empty tweezers. Step1 opens the
 * lid, slides the tweezers in and then switches the fragments' colliders on. From there
 * Step1CheckGrab reacts to what the tip touches: a fragment is attached to the tip, and a cup of
 * the same colour makes it change into its lying picture. After a delivery _OnDropFrag is raised,
 * while Step1 keeps its own countdown in OnFragDrop and clears the scene at zero.
 */
#include "engine/base/Log.h"
#include "game/levels/MakeupBoxLevel/MakeupBoxLevel.h"
#include "game/shell/level/CameraController.h"

namespace Tovari::Brelmo::Level2 {

enum class ItemColorType { None, Red, Pink, White };
BOOST_DESCRIBE_ENUM(ItemColorType, None, Red, Pink, White)

// A piece of broken powder.
class Frag : public Component {
 public:
  ItemColorType Type = ItemColorType::None;

  void ShowHighlight() { _goHighlight->SetActive(true); }
  void HideHighlight() { _goHighlight->SetActive(false); }
  void TurnColliderOn() { _collider->SetEnabled(true); }
  void TurnColliderOff() { _collider->SetEnabled(false); }
  // The carried object isn't moved into the cup. It is hidden where it hangs, and a second object,
  // hidden since OnWake, appears in its stead.
  void Drop() {
    _goAlternative->SetActive(true);
    Object().SetActive(false);
  }

  void OnWake() override { _goAlternative->SetActive(false); }

 private:
  Ref<SceneObject> _goHighlight;
  Ref<SceneObject> _goAlternative;  // as it lies in its cup
  Ref<Collider> _collider = ".";

  BOOST_DESCRIBE_CLASS(Frag, (Component), (Type), (), (_goHighlight, _goAlternative, _collider))
};

class Step1Cup : public Component {
 public:
  ItemColorType Type = ItemColorType::None;

  BOOST_DESCRIBE_CLASS(Step1Cup, (Component), (Type), (), ())
};

// The tweezers' tip takes the first fragment that it touches, and gives it only to the cup of its colour.
class Step1CheckGrab : public Component {
 public:
  void OnTriggerEnter(Collider& other) override {
    // While a fragment is held, other fragments are ignored and a cup of another colour has no
    // effect, so a red piece dragged across the pink cup stays on the tip.
    if (!_isHolding) {
      if (Ref<Frag> frag = other.Object().Get<Frag>()) Grab(*frag);
    } else if (Ref<Step1Cup> cup = other.Object().Get<Step1Cup>(); cup && cup->Type == _holdingFrag->Type) {
      Drop();
    }
  }

 private:
  // The collider goes off before the fragment is hung on the tip, so the carried piece causes no
  // further touches. The zero local position puts it exactly at the tip's origin.
  void Grab(Frag& frag) {
    _holdingFrag = frag;
    _isHolding = true;
    _tweezer->Grab();
    frag.HideHighlight();
    frag.TurnColliderOff();
    frag.Object().SetParent(&Object());
    frag.SetLocalPosition({});
  }

  // The fragment is used before its reference is emptied, and the event comes last, so listeners
  // already find the tweezers free.
  void Drop() {
    _holdingFrag->Drop();
    _holdingFrag = {};
    _tweezer->Release();
    _isHolding = false;
    _OnDropFrag.Raise();
  }

  Ref<Tweezer> _tweezer;
  Event<> _OnDropFrag;
  bool _isHolding = false;
  Ref<Frag> _holdingFrag;

  BOOST_DESCRIBE_CLASS(Step1CheckGrab, (Component), (), (), (_tweezer, _OnDropFrag, _isHolding, _holdingFrag))
};

// The lid is opened, and fifteen fragments are sorted into three cups.
class Step1 : public Step {
 public:
  void InitStep() override {
    Step::InitStep();
    _goCoverClose->SetActive(true);
    _goCoverOpen->SetActive(false);
    SetAllActive(_goCups, false);
    for (const auto& frag : _fragList) {
      frag->HideHighlight();
      frag->TurnColliderOff();
    }
    _coverCollider->SetEnabled(true);
    Park(*_tweezer, *_tfTwHidePos);
    _fragCount = kFragments;
  }

  void StartStep() override {
    Step::StartStep();
    CameraController::Instance().SetPosition(0, 1);
    CameraController::Instance().SetSize(5, false);
  }

  void DoOpen() { Run(Open()); }

  // Left at a cup, the tweezers would lie half off the screen.
  void LayDown() {
    // At zero ClearAway is sliding the tweezers out, and a second slide back to the show position
    // would compete with it.
    if (_fragCount > 0) Slide(*_tweezer, _tfTwShowPos->Position(), 0.25f);
  }
  void TakeUp() { KillTweens(*_tweezer); }

  void OnFragDrop() {
    // The first drop leaves 14 and the fifteenth leaves 0, which starts the clearing once. One
    // call per fragment is required, or the step ends too early or not at all.
    if (--_fragCount == 0) Run(ClearAway());
  }

 protected:
  void Finish() override {
    Step::Finish();
    SetAllActive(_goCups, false);
    _tweezer->Object().SetActive(false);
  }

 private:
  static constexpr int kFragments = 15;

  // The lid's collider goes off before the wait, while the fragments' colliders come on after it,
  // so nothing can be picked up until the tweezers have arrived.
  Task Open() {
    Sound(ESound::lhtd_Attach_Base);
    _goCoverClose->SetActive(false);
    _goCoverOpen->SetActive(true);
    _coverCollider->SetEnabled(false);
    SetAllActive(_goCups, true);
    co_await Slide(*_tweezer, _tfTwShowPos->Position());
    _tweezer->SetInteractable(true);
    for (const auto& frag : _fragList) {
      frag->ShowHighlight();
      frag->TurnColliderOn();
    }
  }

  Task ClearAway() {
    for (const auto& cup : _goCups) Scale(*cup, 0, 0.5f).Ease(EEase::InBack);
    _tweezer->SetInteractable(false);
    // The cups shrink during this slide. Both take half a second, so waiting for the slide covers
    // the shrinking too.
    co_await Slide(*_tweezer, _tfTwHidePos->Position());
    EndStep();
    Log::Info("End step");
  }

  Ref<SceneObject> _goCoverClose, _goCoverOpen;
  std::vector<Ref<SceneObject>> _goCups;
  Ref<Collider> _coverCollider;
  Ref<Tweezer> _tweezer;
  Ref<SceneObject> _tfTwHidePos, _tfTwShowPos;
  std::vector<Ref<Frag>> _fragList;
  int _fragCount = kFragments;

  BOOST_DESCRIBE_CLASS(Step1, (Step), (DoOpen, OnFragDrop, LayDown, TakeUp), (),
                       (_goCoverClose, _goCoverOpen, _goCups, _coverCollider, _tweezer, _tfTwHidePos,
                        _tfTwShowPos, _fragList, _fragCount))
};

CONTENT_TYPE(Frag);
CONTENT_TYPE(Step1Cup);
CONTENT_TYPE(Step1CheckGrab);
CONTENT_TYPE(Step1);

}  // namespace Tovari::Brelmo::Level2
