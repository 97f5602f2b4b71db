#include "game/framework/AudioManager.h"
#include "game/framework/TranformExtension.h"
#include "game/kits/flyin/LevelObject.h"
#include "game/levels/RiceRollLevel/LevelKimbap.h"
#include "game/shell/level/VibrationManager.h"

namespace LevelKimbap {

// The knife's height at the bottom of one cut, and lifted after it.
struct YPosCut {
  float In = 0;
  float Out = 0;
  BOOST_DESCRIBE_CLASS(YPosCut, (), (In, Out), (), ())
};

// The knife is brought to the roll and stays there; then each tap makes a cut.
class StepCut : public Step {
 public:
  // For the marks: the knife leaves.
  Event<> OnAllCut;

  void InitStep() override {
    Step::InitStep();
    _levelKimbap = Object().FindAbove<LevelKimbap>();
    _knifePos = _knife->LocalPosition();
    _knife->SetActive(false);
    _button2D->OnPick.Add(this, &StepCut::OnClick);
  }

  void StartStep() override {
    _levelKimbap->TryNextHint();
    Step::StartStep();
    Roll().SetActiveLineCutTemp(true);
    Run(ShowKnife());
  }

  // The knife has reached the roll.
  void Cutting() {
    if (!HasContact(*_knife) || IsAllCut()) return;
    _button2D->SetEnable(true);
    Log::Info("On Interac");
    _knife->Object().SetLocalAngles({0, 0, kLifted});
    _knife->SetLocalPosition({0.5f, 1, _knifePos.z});
    _knife->SetInteractable(false);
    _knife->SetReturnToStartPosition(false);
    KillTweens(*_knife);
  }

 private:
  static constexpr float kLifted = -10;  // degrees

  KimbapRoll& Roll() const { return *_levelKimbap->KimbapRoll(); }
  bool IsAllCut() const { return _indexCut >= std::ssize(_yPosCuts); }

  Task ShowKnife() {
    _knife->SetActive(true);
    SetLocalPosX(*_knife, _knifePos.x + 5);
    _knife->SetInteractable(false);
    co_await SlideX(*_knife, _knifePos.x, 0.5f);
    _knife->SetInteractable(true);
  }

  void OnClick() {
    OnCut();
    Log::Info("OnClick");
  }

  void OnCut() {
    if (IsAllCut()) return;
    _button2D->SetEnable(false);
    Run(Cut(_yPosCuts[_indexCut].In, _yPosCuts[_indexCut].Out, _indexCut));
  }

  // The next cut may begin as soon as the knife is down, so their moves run side by side and end none.
  Task Cut(float yPosIn, float yPosOut, int indexLineCut) {
    co_await MoveKnifeToCut(yPosIn);
    OnKnifeDown(yPosIn);
    Roll().SetActiveLineCut(indexLineCut, true);
    VibrationManager::Instance().Vibrate(kBuzz);
    AudioManager::Instance().PlaySound(ESound::SFX_Kimbap_cut_kimbap);
    co_await Seconds(0.2f);
    if (IsAllCut() && !std::exchange(_isDone, true)) Run(DisableKnife());
    co_await MoveKnifeToPrepare(yPosOut);
  }

  void OnKnifeDown(float yPosIn) {
    Log::Info("Done Cut");
    ++_indexCut;
    Roll().SetActiveLineCutTemp(false);
    // The mark goes on to where the next slice comes off.
    if (!IsAllCut()) SetLocalPosY(*_mark, _mark->LocalPosition().y + _yPosCuts[_indexCut].In - yPosIn);
    _button2D->SetEnable(true);
    MoveKnifeToCut(yPosIn);  // against the lift of the cut before
  }

  Tween MoveKnifeToCut(float yPos) { return MoveKnife(yPos, 0); }
  Tween MoveKnifeToPrepare(float yPos) { return MoveKnife(yPos, kLifted); }
  Tween MoveKnife(float yPos, float angle) {
    Turn(*_knife, angle, 0.1f).Local();
    return MoveY(*_knife, yPos, 0.1f).Local();
  }

  Task DisableKnife() {
    Log::Info("On Done");
    OnAllCut.Raise();
    _knife->SetInteractable(false);
    co_await MoveX(*_knife, 6, 1).Local();
    _knife->SetActive(false);
    Roll().SetActive(false);
    EndStep();
  }

  Ref<Draggable> _knife;
  Ref<SceneObject> _prepareKnifePos;
  std::vector<YPosCut> _yPosCuts;
  Ref<Common::Button2D> _button2D;
  Ref<SceneObject> _mark;  // at the first cut
  Ref<LevelKimbap> _levelKimbap;
  Vec3 _knifePos;
  int _indexCut = 0;
  bool _isDone = false;

  BOOST_DESCRIBE_CLASS(StepCut, (Step), (OnAllCut, Cutting), (),
                       (_knife, _prepareKnifePos, _yPosCuts, _button2D, _mark, _isDone))
};
CONTENT_TYPE(StepCut);

}  // namespace LevelKimbap
