#pragma once
#include "engine/motion/Clip.h"
#include "engine/motion/Transition.h"
#include "game/kits/cutscene/TimedSounds.h"

// What a cut-scene needs beside its pictures, for a step of any family: the panel's skip button, timed
// sounds, the end of a clip, and a way out that is taken once, whether the clip ends or the player skips.
//
//   void StartStep() override {
//     Step::StartStep();
//     CutsceneRun& scene = CutsceneRun::Of(*this);
//     scene.Begin({this, &Intro::Leave});
//     scene.Sounds().Play(ESound::SFX_Cat_Talk, 0.5f);
//     scene.Play(*_cat, "intro", {this, &Intro::Leave});
//   }
//   void Leave() { CutsceneRun::Of(*this).Leave(_transitionSettings, {this, &Intro::EndStep}); }
//   void Finish() override {
//     Step::Finish();
//     CutsceneRun::Of(*this).End();
//   }
//
// A level that is left in the middle of it needs to tidy nothing.
class CutsceneRun : public Component {
 public:
  static CutsceneRun& Of(SceneObject& object) { return object.GetOrAdd<CutsceneRun>(); }

  // The panel shows nothing but its skip button, and without `onSkip` not even that.
  void Begin(Callback<> onSkip = {});
  // Where somebody else switches the panel. A skip comes once, and no clip's end after it.
  void OfferSkip(Callback<> onSkip);
  TimedSounds& Sounds() { return TimedSounds::Of(Object()); }

  // Plays a clip once and tells of its moment "end". Only the clip that was played last is waited for.
  void Play(ClipPlayer& figure, const std::string& clip, Callback<> onEnd);
  // The same for a figure that begins its clip by itself.
  void AtEnd(ClipPlayer& figure, Callback<> onEnd);

  // A transition between two parts of the scene. After a skip or a `Stop` it changes nothing any more.
  void Cut(const TransitionSettings& settings, Callback<> onCovered);
  // The transition out of the scene: nothing can be skipped from now on, and a second call does nothing.
  void Leave(const TransitionSettings& settings, Callback<> onCovered, Callback<> onDone = {});

  // Ends the sounds, the skip and all waiting for clips and cuts.
  void Stop();
  // The same, and the panel has its buttons and hearts again.
  void End();

 private:
  void Skip();
  void OnMoment(const std::string& moment);
  void StopWaiting();

  Callback<> _onSkip;
  Callback<> _onEnd;
  Callback<> _onCut;
  Ref<ClipPlayer> _figure;  // whose end is waited for
  bool _hasPanel = false;
  bool _isLeaving = false;

  BOOST_DESCRIBE_CLASS(CutsceneRun, (Component), (Stop, End), (), ())
};
