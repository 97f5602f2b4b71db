/*
 * Drives the steps in which a tool is rubbed over scratch cards: sweeping, scrubbing, wiping and
 * spreading. RubRules tells one step from another, and RubStep does the work. Begin prepares the
 * surfaces and brings the tool, OnFrame measures progress at intervals and sets _isDoneStep, and a
 * later CheckDone ends the step. Finish then completes the cards and sends the tool away. Step16
 * and Step17 replace Begin because their surfaces or tool have to wait for something else.
 */
#include <numeric>

#include <fmt/format.h>

#include "engine/base/Log.h"
#include "engine/scene/Clock.h"
#include "game/kits/common/Cards.h"
#include "game/kits/common/DrawnAsOne.h"
#include "game/kits/snapping/ScratchDetect.h"
#include "game/levels/MakeupBoxLevel/MakeupBoxLevel.h"

namespace Tovari::Brelmo::Level2 {

enum class ERub {
  Sweep,   // dirt goes; done by the sum of its surfaces
  Scrub,   // dirt goes, and foam comes where the brush has been
  Wipe,    // the foam is exchanged for a copy that can be wiped off
  Spread,  // a picture comes, so progress falls
};

struct RubRules {
  ERub kind;
  float period;  // seconds between two checks
  // Compared with the sum of the shares for a Sweep, and with the lowest share for Scrub and Wipe.
  // A Spread is done when the mean has fallen to it.
  float limit;
  ESound sound;
  float fadeSeconds = 1;  // of the puddles, after each check
  float leaveSeconds = 0.5f;
};

// A tool slides in and is rubbed over one surface or three. Reaching the limit doesn't end the step: the
// template calls `CheckDone`. A surface is one object, with its card, its collider and its `ScratchDetect`.
class RubStep : public Step {
 public:
  explicit RubStep(RubRules rules = {}) : _rules(rules) {}

  void InitStep() override {
    Step::InitStep();
    SetColliders(false);
    for (const auto& card : Laid()) card->Object().SetActive(false);
    Park(*_brush, *_tfHidePos);
    if (_srDirtyBrush) _srDirtyBrush->SetAlpha(0);
  }

  void StartStep() override {
    Step::StartStep();
    _isDoneStep = false;
    Begin();
    InitSound();
  }

  // OnFrame only notes that the limit was reached. The state check keeps a repeated call from
  // ending the step again while the tool is leaving.
  void CheckDone() {
    if (_isDoneStep && stepState == ::StepState::Playing) EndStep();
  }

  void OnFrame() override {
    // Once the limit is reached, measuring stops, so the puddles and the dirty brush keep the last
    // values until Finish.
    if (_isDoneStep || Clock::Time() < _nextTimer || stepState != ::StepState::Playing) return;
    _nextTimer = Clock::Time() + _rules.period;
    std::vector<float> shares;
    for (const auto& card : _surfaces) shares.push_back(card->Progress());
    float sum = std::accumulate(shares.begin(), shares.end(), 0.0f);
    float mean = sum / static_cast<float>(shares.size());
    _scratched |= mean > 0;
    // A Spread counts downwards, so a first reading of 0 would already be below its limit and mark
    // the step as done. It is judged only after a mean above zero has been seen.
    if (_rules.kind == ERub::Spread && !_scratched) return;
    ShowProgress(shares, mean);
    LogProgress(shares, mean);
    // Shares of 0.95, 0.9 and 0.88 add up to 2.73, which passes a Sweep's limit of 2.7. For a Wipe
    // with limit 0.9 they don't suffice, because the lowest is 0.88: one neglected surface holds
    // the step back.
    _isDoneStep = _rules.kind == ERub::Sweep    ? sum > _rules.limit
                  : _rules.kind == ERub::Spread ? mean <= _rules.limit
                                                : std::ranges::min(shares) > _rules.limit;
  }

 protected:
  virtual void Begin() {
    if (_rules.kind == ERub::Sweep) {
      ResetSurfaces();
    } else {
      // This runs beside BringTool. The surfaces are set after 0.2 seconds and the slide takes
      // 0.5, so they are ready before the tool can be used.
      Run(IEInitScratch());
    }
    Run(BringTool());
  }

  virtual void InitSound() {
    for (const auto& card : _surfaces) {
      if (Ref<ScratchDetect> detect = card->Object().Get<ScratchDetect>())
        detect->SetScratchSound(_rules.sound);
    }
  }

  // New surfaces lie behind their prop until they are set.
  Task IEInitScratch() {
    ShiftLaid(-10);
    for (const auto& card : Laid()) card->Object().SetActive(true);
    co_await Seconds(0.2);
    // The reset, the hiding of the old foam and the return to the front follow without a wait
    // between them, so the exchange happens in one go. The shift of 10 must equal the one above,
    // or the cards would end in a different drawing order.
    ResetSurfaces();
    SetAllActive(_goOldSoap, false);
    ShiftLaid(10);
  }

  Task BringTool() {
    co_await Slide(*_brush, _tfShowPos->Position());
    SetColliders(true);
    _brush->SetInteractable(true);
  }

  void Finish() override {
    // The state is set by hand because Step::Finish comes only after the tool has left. Meanwhile
    // OnFrame and CheckDone must already see the step as done.
    stepState = ::StepState::Done;
    for (const auto& puddle : _srSoapDrop) Fade(*puddle, 0, 1).Replace();
    if (_srOldGlue) Fade(*_srOldGlue, 0, 1).Replace();
    Cards::Finish(_soapSurfaces);
    Cards::Finish(_surfaces);
    SetColliders(false);
    _brush->SetInteractable(false);
    Run(Leave());
  }

 private:
  Task Leave() {
    co_await Slide(*_brush, _tfHidePos->Position(), _rules.leaveSeconds);
    Step::Finish();
    SetAllActive(_goHiddenAtEnd, false);
  }

  // The surfaces that this step brings along. Dirt is there from the beginning.
  const std::vector<Ref<ScratchCard>>& Laid() const {
    return _rules.kind == ERub::Wipe || _rules.kind == ERub::Spread ? _surfaces : _soapSurfaces;
  }

  void ShiftLaid(int orders) {
    for (const auto& card : Laid()) {
      DrawGroup& group = DrawnAsOne(*card);
      group.SetOrder(group.Order() + orders);
    }
  }

  void ResetSurfaces() {
    // A Spread starts filled and loses progress as it is rubbed, while dirt and foam to be wiped
    // start from a cleared card. The foam of a scrub starts filled as well.
    for (const auto& card : _surfaces) _rules.kind == ERub::Spread ? card->Fill() : card->Clear();
    for (const auto& card : _soapSurfaces) card->Fill();
  }

  void SetColliders(bool isOn) {
    for (const auto* cards : {&_surfaces, &_soapSurfaces}) {
      for (const auto& card : *cards) card->Object().Get<Collider>()->SetEnabled(isOn);
    }
  }

  void ShowProgress(const std::vector<float>& shares, float mean) {
    // Puddle i belongs to surface i, so there may be fewer puddles than surfaces but not more, or
    // at() throws. A share of 0.25 fades its puddle towards 0.75.
    for (std::size_t i = 0; i < _srSoapDrop.size(); ++i)
      Fade(*_srSoapDrop[i], 1 - shares.at(i), _rules.fadeSeconds).Replace();
    if (_srOldGlue) Fade(*_srOldGlue, 1 - mean, _rules.fadeSeconds).Replace();
    // The brush gets dirtier as the mean rises, the opposite way to the puddles.
    if (_srDirtyBrush) Fade(*_srDirtyBrush, mean, Clock::DeltaTime());
  }

  void LogProgress(const std::vector<float>& shares, float mean) const {
    if (_rules.kind == ERub::Scrub) return;
    // Turned round so that the log rises for the player's work: a mean of 0.05 is logged as 95.
    if (_rules.kind == ERub::Spread) return Log::Info(fmt::format("process {}", 100 - mean * 100));
    if (shares.size() != 3) return Log::Info(fmt::format("process {}", mean * 100));
    Log::Info(
        fmt::format("red {}, pink {}, white {}, process {}", shares[0], shares[1], shares[2], mean * 100));
  }

  RubRules _rules;
  Ref<Brush> _brush;
  Ref<SceneObject> _tfShowPos, _tfHidePos;
  std::vector<Ref<ScratchCard>> _surfaces;      // these count, and sound
  std::vector<Ref<ScratchCard>> _soapSurfaces;  // the foam of a scrub
  std::vector<Ref<Picture>> _srSoapDrop;        // a puddle for each surface
  Ref<Picture> _srOldGlue, _srDirtyBrush;
  std::vector<Ref<SceneObject>> _goOldSoap, _goHiddenAtEnd;
  bool _isDoneStep = false;
  bool _scratched = false;
  double _nextTimer = 0;

  BOOST_DESCRIBE_CLASS(RubStep, (Step), (CheckDone), (),
                       (_brush, _tfShowPos, _tfHidePos, _surfaces, _soapSurfaces, _srSoapDrop, _srOldGlue,
                        _srDirtyBrush, _goOldSoap, _goHiddenAtEnd))
};

CONTENT_TYPE(RubStep);

// The arguments after the name fill RubRules in the order of its fields, and those left out at the
// end keep their defaults. To set leaveSeconds, as Step13 does, fadeSeconds must be given too.
#define RUB_STEP(Name, ...)                           \
  class Name : public RubStep {                       \
   public:                                            \
    Name() : RubStep({__VA_ARGS__}) {}                \
    BOOST_DESCRIBE_CLASS(Name, (RubStep), (), (), ()) \
  };                                                  \
  CONTENT_TYPE(Name)

// With three surfaces a sum of 2.7 is an average of 0.9, so a surface left at 0.75 can be made up
// for by the others.
RUB_STEP(Step2, ERub::Sweep, 1, 2.7f, ESound::lhtd_Brush_Sweep);
RUB_STEP(Step3, ERub::Sweep, 1, 2.7f, ESound::lhtd_tambong);
RUB_STEP(Step6, ERub::Scrub, 0.1f, 0.9f, ESound::lhtd_Brush_Clean, 0.1f);
RUB_STEP(Step7, ERub::Wipe, 1, 0.9f, ESound::lhtd_Wipe);
RUB_STEP(Step9, ERub::Scrub, 0.1f, 0.9f, ESound::lhtd_Brush_Clean);
RUB_STEP(Step10, ERub::Wipe, 1, 0.9f, ESound::lhtd_Wipe);
RUB_STEP(Step12, ERub::Scrub, 0.1f, 0.9f, ESound::lhtd_Brush_Clean);
RUB_STEP(Step13, ERub::Wipe, 1, 0.9f, ESound::lhtd_Wipe, 1, 1);

// The poured powder is smoothed.
class Step16 : public RubStep {
 public:
  Step16() : RubStep({ERub::Spread, 1, 0.05f, ESound::lhtd_Wipe}) {}

 private:
  void Begin() override { Run(IEInitStep()); }

  // Unlike in the base, the tool starts only when the surfaces are set, so it arrives after about
  // 0.7 seconds instead of 0.5.
  Task IEInitStep() {
    co_await IEInitScratch();
    co_await BringTool();
  }

  BOOST_DESCRIBE_CLASS(Step16, (RubStep), (), (), ())
};

// The plates make way for the box, which gets its glue.
class Step17 : public RubStep {
 public:
  Step17() : RubStep({ERub::Spread, 1, 0.15f, ESound::lhtd_Glue}) {}

 private:
  void Begin() override { Run(BringBox()); }

  Task BringBox() {
    _goCoverOpen->SetActive(true);
    _goCoverClose->SetActive(false);
    // A relative move that takes back the lift from Step11. Both use kBoxLift, so the box returns
    // to its old height only if each has run once.
    for (const auto& part : {_goBoxBase, _goCoverOpen, _goCoverClose}) MoveY(*part, -kBoxLift, 0.5f).By();
    Tween last;
    for (std::size_t i = 0; i < 3; ++i) last = Slide(*_tfBasePlates[i], _tfBaseOutPos[i]->Position());
    co_await last;
    // Not awaited: the glue surfaces are laid while the tool slides in, as in the base.
    Run(IEInitScratch());
    co_await BringTool();
  }

  Ref<SceneObject> _goBoxBase, _goCoverOpen, _goCoverClose;
  std::array<Ref<SceneObject>, 3> _tfBasePlates, _tfBaseOutPos;

  BOOST_DESCRIBE_CLASS(Step17, (RubStep), (), (),
                       (_goBoxBase, _goCoverOpen, _goCoverClose, _tfBasePlates, _tfBaseOutPos))
};

CONTENT_TYPE(Step16);
CONTENT_TYPE(Step17);

}  // namespace Tovari::Brelmo::Level2
