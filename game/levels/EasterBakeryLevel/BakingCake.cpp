#include "game/kits/common/MoveCues.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/levels/EasterBakeryLevel/Props.h"

namespace MakingCakeLevel {

// The second phase: the filling, the pan and the oven.
class BakingCake : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(BakingCake, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(BakingCake);

// Six ingredients in any order, then the whisk.
class MakeFilling : public MiniStepBase {
 public:
  Event<> OnAllIn;

  void SubcribeEventDrag() override {
    _whisk->ReturnWhenLetGo();
    for (const auto& filling : _fillingObjectList) {
      auto pour = [this, filling] { filling->PlayAnimation({this, [this, filling] { Count(*filling); }}); };
      filling->onDone.Add(this, pour);
      filling->ReturnWhenLetGo();
    }
  }

 private:
  void Count(FillingObject& filling) {
    filling.ResetPosition(false);
    if (++_currentCount == _maxCount) SubcribeWhiskEvent();
  }

  void SubcribeWhiskEvent() {
    _bowl->OnDoneMix.Add(this, &Step::EndStep);
    _whisk->onDone.Add(this, [this] { _bowl->DoMixing(); });
    _whisk->onDrag.Add(this, [this] {
      if (_whisk->Results().empty()) _bowl->StopMixing();
    });
    OnAllIn.Raise();
  }

  void Finish() override {
    _bowl->OnDoneMix.Clear();
    _whisk->PutAway();
    MiniStepBase::Finish();
  }

  std::vector<Ref<FillingObject>> _fillingObjectList;
  Ref<Whisk> _whisk;
  Ref<Bowl> _bowl;
  int _maxCount = 6;
  int _currentCount = 0;

  BOOST_DESCRIBE_CLASS(MakeFilling, (MiniStepBase), (OnAllIn), (),
                       (_fillingObjectList, _whisk, _bowl, _maxCount, _currentCount))
};
CONTENT_TYPE(MakeFilling);

// The rolled dough lines the pan.
class PutDoughToBowl : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    SubcribeDoughEvent();
    // Its place is known since the phase began; after a wrong pick it may be on its way there.
    _dough->SetActiveDrag(true);
  }

 private:
  void SubcribeDoughEvent() {
    _dough->onDone.Add(this, [this] { _dough->FlyToTarget({this, &PutDoughToBowl::Line}); });
    _dough->ReturnWhenLetGo();
  }

  void Line() {
    _dough->Object().SetActive(false);
    EndStep();
  }

  Ref<DoughDrag> _dough;

  BOOST_DESCRIBE_CLASS(PutDoughToBowl, (MiniStepBase), (), (), (_dough))
};
CONTENT_TYPE(PutDoughToBowl);

class PutFillingToPan : public MiniStepBase {
 public:
  void SubcribeEventDrag() override {
    _animationEvent->OnEndEvent.Add(this, &PutFillingToPan::OnPoured);
    _bowl->onDone.Add(this, [this] {
      if (_pan->IsBaking || _pan->CurrentPlacing != PlacingType::Table) return;
      _bowl->FlyTo(_tfPour->Position(), {this, &PutFillingToPan::Pour});
    });
    _bowl->ReturnWhenLetGo();
  }

 private:
  void Pour() {
    _bowl->Object().SetActive(false);
    _animation->Play("do pour");
  }

  void OnPoured() {
    _animationEvent->OnEndEvent.Clear();
    _bowl->Object().SetActive(true);
    _bowl->ResetPosition(false, Callback<>(this, &Step::EndStep));
  }

  Ref<Bowl> _bowl;
  Ref<Pan> _pan;
  Ref<SceneObject> _tfPour;
  Ref<ClipPlayer> _animation;
  Ref<AnimationEvent> _animationEvent;

  BOOST_DESCRIBE_CLASS(PutFillingToPan, (MiniStepBase), (), (),
                       (_bowl, _pan, _tfPour, _animation, _animationEvent))
};
CONTENT_TYPE(PutFillingToPan);

// The pan goes into the oven; over when the baking starts. A level has either this one or the next: each
// wires the oven's buttons.
class PutPanToOven : public MiniStepBase {
 public:
  void InitStep() override {
    MiniStepBase::InitStep();
    _oven->SubcribeButton();
  }

  void SubcribeEventDrag() override {
    Goal().Add(this, &Step::EndStep);
    _pan->ChangeLayer(PlacingType::Oven);
    _pan->onDone.Add(this, [this] {
      if (_oven->IsOpen()) _pan->FlyToTarget({this, &PutPanToOven::Settle});
    });
    _pan->ReturnWhenLetGo();
  }

 protected:
  virtual Event<>& Goal() { return _oven->OnStartBake; }

  Ref<Pan> _pan;
  Ref<Oven> _oven;

 private:
  void Settle() {
    _pan->CurrentPlacing = PlacingType::Oven;
    _oven->SetPan(_pan);
  }

  void Finish() override {
    Goal().Remove(this, &Step::EndStep);
    MiniStepBase::Finish();
  }

  BOOST_DESCRIBE_CLASS(PutPanToOven, (MiniStepBase), (), (_pan, _oven), ())
};
CONTENT_TYPE(PutPanToOven);

// The same, but over only when the baked cake is back on the table.
class PutPanToOven2 : public PutPanToOven {
  Event<>& Goal() override { return _oven->OnTakeOutPan; }

  BOOST_DESCRIBE_CLASS(PutPanToOven2, (PutPanToOven), (), (), ())
};
CONTENT_TYPE(PutPanToOven2);

// Which move the oven wants next.
class OvenCues : public MoveCues {
  std::string Wanted() const override {
    const bool isOpen = _oven->IsOpen();
    if (_oven->IsLocked()) return "";
    if (_pan->IsBaking) return isOpen ? "Fetch" : "OpenAgain";
    if (_pan->CurrentPlacing == PlacingType::Oven) return isOpen ? "ShutOven" : "Heat";
    return isOpen ? "Load" : "OpenOven";
  }

  Ref<Oven> _oven;
  Ref<Pan> _pan;

  BOOST_DESCRIBE_CLASS(OvenCues, (Component), (), (), (_oven, _pan))
};
CONTENT_TYPE(OvenCues);

}  // namespace MakingCakeLevel
