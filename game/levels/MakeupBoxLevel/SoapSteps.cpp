/*
 * Lets the player pour soap on marked spots with a bottle that is dragged there. SoapStep hides
 * the spots' pictures and brings the bottle, and a SoapSpot plays one pour. Step5 and Step8 serve
 * a single spot and end at once, while Step11 lifts the box away, brings three plates and gives
 * the bottle back until three pours are done. The highlight of a spot also serves as the mark that
 * it still wants soap.
 */
#include "game/kits/snapping/DragToPosition.h"
#include "game/levels/MakeupBoxLevel/MakeupBoxLevel.h"

namespace Tovari::Brelmo::Level2 {

// A place that wants soap.
struct SoapSpot {
  Ref<SceneObject> _goHighlight;
  Ref<SceneObject> _goAnimSoapBottle;  // stands in for the bottle while it pours
  Ref<SceneObject> _tfSoapDrop;

  // Returns the one-second growth of the puddle, so that a caller can wait for the end of the
  // pour. The highlight goes off at the start, which is how Step11 knows a served spot.
  Tween Pour(float puddleScale) const {
    _goHighlight->SetActive(false);
    _goAnimSoapBottle->SetActive(true);
    Sound(ESound::lhtd_Soap_Drop);
    return Scale(*_tfSoapDrop, puddleScale, 1);
  }

  BOOST_DESCRIBE_CLASS(SoapSpot, (), (_goHighlight, _goAnimSoapBottle, _tfSoapDrop), (), ())
};

class SoapStep : public Step {
 public:
  void InitStep() override {
    Step::InitStep();
    Park(*_soapBottle, *_tfHidePos);
    for (const SoapSpot& spot : _spots) {
      spot._goAnimSoapBottle->SetActive(false);
      spot._tfSoapDrop->SetScale(0);
      spot._goHighlight->SetActive(false);
    }
  }

 protected:
  Task BringBottle() {
    co_await Slide(*_soapBottle, _tfShowPos->Position());
    _soapBottle->SetLimit(true);
    _soapBottle->Offer();
    // The spots light up only after the bottle has arrived and is offered.
    for (const SoapSpot& spot : _spots) spot._goHighlight->SetActive(true);
  }

  Ref<DragToPosition> _soapBottle;
  Ref<SceneObject> _tfShowPos, _tfHidePos;
  std::vector<SoapSpot> _spots;

  BOOST_DESCRIBE_CLASS(SoapStep, (Step), (), (_soapBottle, _tfShowPos, _tfHidePos, _spots), ())
};

// Soap on the open box.
class Step5 : public SoapStep {
 public:
  void StartStep() override {
    Step::StartStep();
    Run(BringBottle());
  }

  void HandleWhenSoapBottleOnPosition() { Run(Pour()); }

 private:
  Task Pour() {
    const SoapSpot& spot = _spots.at(0);
    Sound(ESound::drop);
    _soapBottle->Object().SetActive(false);
    co_await spot.Pour(1);
    co_await Slide(*spot._goAnimSoapBottle, _tfHidePos->Position());
    EndStep();
  }

  BOOST_DESCRIBE_CLASS(Step5, (SoapStep), (HandleWhenSoapBottleOnPosition), (), ())
};

// The lid is shut, and gets its own.
class Step8 : public Step5 {
 public:
  void StartStep() override {
    // This already starts the bottle's slide, so the lid closes and the camera moves while it is
    // coming in.
    Step5::StartStep();
    Sound(ESound::lhtd_Attach_Base);
    LookAt(0, *_tfBG);
    _goCoverClose->SetActive(true);
    _goCoverOpen->SetActive(false);
  }

 private:
  Ref<SceneObject> _goCoverOpen, _goCoverClose, _tfBG;

  BOOST_DESCRIBE_CLASS(Step8, (Step5), (), (), (_goCoverOpen, _goCoverClose, _tfBG))
};

// The box makes way for the plates, which get theirs in any order.
class Step11 : public SoapStep {
 public:
  void InitStep() override {
    SoapStep::InitStep();
    for (std::size_t i = 0; i < 3; ++i) _platePos[i] = _tfPlates[i]->Position();
  }

  void StartStep() override {
    Step::StartStep();
    _stepCount = 0;
    Run(BringPlates());
  }

  void HandleWhenSoapBottleOnPosition() {
    // The spot is found by distance, not by what was touched: with distances of 3, 1 and 2 the
    // second is taken. _spots must not be empty, because the result is dereferenced at once.
    const SoapSpot& nearest = *std::ranges::min_element(_spots, {}, [this](const SoapSpot& spot) {
      return Distance(_soapBottle->Position(), spot._goHighlight->Position());
    });
    // If the nearest spot has been served, the bottle is simply given back. Nothing is counted,
    // and the next nearest isn't tried.
    if (!nearest._goHighlight->IsActive()) return _soapBottle->SetInteractable(true);
    Run(Pour(nearest));
  }

 private:
  Task BringPlates() {
    for (const auto& part : {_goBoxBase, _goCoverClose, _goCoverOpen}) MoveY(*part, kBoxLift, 0.5f).By();
    Tween last;
    for (std::size_t i = 0; i < 3; ++i) last = Slide(*_tfPlates[i], _platePos[i]);
    co_await last;
    co_await BringBottle();
  }

  // The spot is an element of _spots and is used again after each wait, so the list must not
  // change while soap is poured.
  Task Pour(const SoapSpot& spot) {
    Sound(ESound::drop);
    _soapBottle->SetInteractable(false);
    co_await Move(*_soapBottle, spot._goHighlight->Position(), 0.5f);
    _soapBottle->Object().SetActive(false);
    // Moved while it is hidden, so that after the pour it reappears at its starting place without
    // a visible jump.
    _soapBottle->SetPosition(_tfShowPos->Position());
    co_await spot.Pour(0.5f);
    spot._goAnimSoapBottle->SetActive(false);
    _soapBottle->Object().SetActive(true);
    // The first and second pour free the bottle again. The third falls through, and the bottle
    // leaves after half a second.
    if (++_stepCount < 3) {
      _soapBottle->SetInteractable(true);
      co_return;
    }
    co_await Slide(*_soapBottle, _tfHidePos->Position()).Delay(0.5f);
    EndStep();
  }

  Ref<SceneObject> _goBoxBase, _goCoverClose, _goCoverOpen;
  std::array<Ref<SceneObject>, 3> _tfPlates;
  std::array<Vec3, 3> _platePos;  // in the box, as the level begins
  int _stepCount = 0;

  BOOST_DESCRIBE_CLASS(Step11, (SoapStep), (HandleWhenSoapBottleOnPosition), (),
                       (_goBoxBase, _goCoverClose, _goCoverOpen, _tfPlates, _stepCount))
};

CONTENT_TYPE(SoapStep);
CONTENT_TYPE(Step5);
CONTENT_TYPE(Step8);
CONTENT_TYPE(Step11);

}  // namespace Tovari::Brelmo::Level2
