#include "game/kits/cutscene/CutsceneRun.h"
#include "game/kits/phase/StepBase.h"

// A character plays one animation, with its sounds. The step is over at the animation's moment "end", or when
// the player skips it.
class Cutscene : public StepBase {
 public:
  Cutscene() { onlyShows = true; }

  void StartStep() override {
    StepBase::StartStep();
    CutsceneRun& scene = CutsceneRun::Of(*this);
    scene.OfferSkip({this, &Cutscene::OnSkipCutscene});
    _cutscene->Object().SetActive(true);
    scene.Play(*_cutscene, _animationName, {this, &Cutscene::EndStep});
    scene.Sounds().Play(_soundCutsceneList);
  }

 protected:
  void Finish() override {
    _cutscene->Object().SetActive(_activeWhenEndStep);
    CutsceneRun::Of(*this).Stop();
    StepBase::Finish();
  }

 private:
  void OnSkipCutscene() {
    _cutscene->SetSpeed(0);
    EndStep();
  }

  std::vector<SoundCutscene> _soundCutsceneList;
  Ref<ClipPlayer> _cutscene;
  std::string _animationName;
  bool _activeWhenEndStep = false;  // the character stays

  BOOST_DESCRIBE_CLASS(Cutscene, (StepBase), (), (),
                       (_soundCutsceneList, _cutscene, _animationName, _activeWhenEndStep))
};
CONTENT_TYPE(Cutscene);
