/*
 * Feeds meat into a grinder piece by piece and turns the crank until all is ground. GrindBeef
 * carries a piece from MeatBowl to MeatGrinder by one drag; holding the crank, a second drag, runs
 * a routine that calls OnSpinning, which uses up the piece and fills the bowl below. The grinder's
 * _isHavingBeef is the gate between the two: while set it refuses another piece, while clear it
 * refuses turning. Enough turns raise OnDone, which ends the step.
 */
#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/FlipFrames.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/phase/DragAndDropUI.h"
#include "game/kits/phase/MiniStepBase.h"

namespace LevelBeefball {

class MeatBowl : public Component {
 public:
  bool IsEmpty() const { return _goMeatList.empty(); }
  // The piece stays in the list while it is carried, so one that is let go can simply be taken
  // again; only feeding removes it. at(0) throws on an empty bowl, hence the IsEmpty check in
  // Take.
  Ref<SceneObject> GetMeat() const { return _goMeatList.at(0); }
  void RemoveMeat(const Ref<SceneObject>& piece) { std::erase(_goMeatList, piece); }

 private:
  std::vector<Ref<SceneObject>> _goMeatList;

  BOOST_DESCRIBE_CLASS(MeatBowl, (Component), (), (), (_goMeatList))
};
CONTENT_TYPE(MeatBowl);

class MeatDrag : public DragAndDropByInterface {
 public:
  SceneObject& GoModel() const { return *_goModel; }

 private:
  Ref<SceneObject> _goModel;

  BOOST_DESCRIBE_CLASS(MeatDrag, (DragAndDropByInterface), (), (), (_goModel))
};
CONTENT_TYPE(MeatDrag);

// A piece lasts for one turn less than the hopper has places; all pieces together must last for `MaxSpin`.
class MeatGrinder : public Component {
 public:
  // Static, so all grinders share it and a listener stays on it until it is removed; GrindBeef
  // takes itself off in Finish.
  static inline Event<> OnDone;
  Event<> OnFed;
  Event<> OnEmptied;

  bool IsHavingBeef() const { return _isHavingBeef; }

  void SetBeef(bool isHaving) {
    _tfMeatPutIn->SetActive(true);
    _isHavingBeef = isHaving;
    _meatAboveIndex = 0;
    _tfMeatPutIn->SetPosition(_meatPosList.at(0)->Position());
    if (isHaving) OnFed.Raise();
  }

  void OnSpinning() {
    if (!_isHavingBeef) return;
    ++_currentSpin;
    _changeStateCoroutine.Stop();
    _tfHandle->SetScale(_tfHandle->Scale().WithY(-_tfHandle->Scale().y));
    ShowSpinning(true);
    _tfMeatPutIn->SetPosition(_meatPosList.at(++_meatAboveIndex)->Position());
    // With 4 places the piece starts at 0 and the third turn puts it at 3, where 3 + 1 < 4 fails.
    // It is then used up, and the index cannot run past the list.
    _isHavingBeef = _meatAboveIndex + 1 < _meatPosList.size();
    // Each full round of the inside pictures moves the bowl on by one. With 5 inside and 4 in the
    // bowl, MaxSpin is 4 * 4 = 16, and the bowl moves on at turns 5, 10 and 15, ending at index 3,
    // its last.
    if (++_meatInsideIndex >= _goMeatInsideList.size()) {
      _meatInsideIndex = 0;
      ShowFrame(_goMeatInbowlList, ++_meatInBowlIndex);
    }
    ShowFrame(_goMeatInsideList, _meatInsideIndex);
    // Turns come 0.05 seconds apart while the crank is held, and each cancels the wait of the one
    // before, so the spinning picture stays until 0.1 seconds after the last turn.
    _changeStateCoroutine = After(0.1f, [this] { ShowSpinning(false); });
    if (!_isHavingBeef) OnEmptied.Raise();
    if (_currentSpin >= MaxSpin()) OnDone.Raise();
  }

 private:
  std::size_t MaxSpin() const { return _goMeatInbowlList.size() * (_goMeatInsideList.size() - 1); }
  void ShowSpinning(bool isSpinning) {
    _goStand->SetActive(!isSpinning);
    _goSpin->SetActive(isSpinning);
  }

  Ref<SceneObject> _tfHandle;
  Ref<SceneObject> _tfMeatPutIn;
  std::vector<Ref<SceneObject>> _meatPosList;  // from the top
  std::size_t _meatAboveIndex = 0;
  std::vector<Ref<SceneObject>> _goMeatInsideList;
  std::size_t _meatInsideIndex = 0;
  std::vector<Ref<SceneObject>> _goMeatInbowlList;
  std::size_t _meatInBowlIndex = 0;
  Ref<SceneObject> _goStand;
  Ref<SceneObject> _goSpin;
  bool _isHavingBeef = false;
  Running _changeStateCoroutine;
  std::size_t _currentSpin = 0;

  BOOST_DESCRIBE_CLASS(MeatGrinder, (Component), (OnFed, OnEmptied), (),
                       (_tfHandle, _tfMeatPutIn, _meatPosList, _goMeatInsideList, _goMeatInbowlList, _goStand,
                        _goSpin, _isHavingBeef))
};
CONTENT_TYPE(MeatGrinder);

class GrindBeef : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    MeatGrinder::OnDone.Add(this, &Step::EndStep);
    LevelRest::OnChange.Add(this, &GrindBeef::FallSilent);
    SubcribeMeatDragEvent();
    _grindBeefObject->SetInitPosition();
    _grindBeefObject->SetActiveDrag(true);
    _grindBeefObject->SetCallbackWithAction({this, &GrindBeef::StartTurning}, {},
                                            {this, &GrindBeef::StopTurning});
  }

 protected:
  void Finish() override {
    LevelRest::OnChange.Remove(this, &GrindBeef::FallSilent);
    MeatGrinder::OnDone.Remove(this, &Step::EndStep);
    _meatDrag->SetActiveDrag(false);
    _meatDrag->RemoveAllEvent();
    _grindBeefObject->SetActiveDrag(false);
    _grindBeefObject->RemoveAllEvent();
    // Drags and listeners are already off, so nothing more is fed or turned during this last
    // second.
    After(1, [this] { MiniStepBase::Finish(); });
  }

 private:
  void FallSilent() { AudioManager::Instance().StopSound(ESound::SFX_Grinding); }

  void SubcribeMeatDragEvent() {
    _meatDrag->SetInitPosition();
    _meatDrag->SetCallbackWithAction({this, &GrindBeef::Take}, {}, {this, &GrindBeef::LetGo});
    _meatDrag->SetCallbackDone({this, &GrindBeef::Feed});
  }

  void Take() {
    if (_meatBowl->IsEmpty()) return;
    PlayIfAny(ESound::SFX_Pick_Fruit);
    _currentMeat = _meatBowl->GetMeat();
    _currentMeat->SetActive(false);
    _meatDrag->GoModel().SetActive(true);
  }

  void Feed() {
    // A busy grinder refuses the piece, which stays in _currentMeat for LetGo to put back.
    if (!_currentMeat || _meatGrinder->IsHavingBeef()) return;
    PlayIfAny(ESound::SFX_Place_Fruit);
    // Emptying _currentMeat before the drag is stopped makes LetGo do nothing if the stop calls
    // it; otherwise the used piece would show in the bowl again.
    _meatBowl->RemoveMeat(std::exchange(_currentMeat, {}));
    _meatDrag->ForceStopDrag();
    _meatGrinder->SetBeef(true);
    _meatDrag->GoModel().SetActive(false);
    _meatDrag->ResetPosition(!_meatBowl->IsEmpty());
  }

  void LetGo() {
    if (!_currentMeat) return;
    PlayIfAny(ESound::SFX_Place_Fruit);
    auto putBack = [this, piece = std::exchange(_currentMeat, {})] {
      _meatDrag->GoModel().SetActive(false);
      piece->SetActive(true);
    };
    _meatDrag->ResetPosition(true, {this, putBack});
  }

  void StartTurning() {
    if (!_meatGrinder->IsHavingBeef()) return;
    _hush.Stop();
    AudioManager::Instance().PlaySound(ESound::SFX_Grinding);
    _spinCoroutine.Stop();
    _spinCoroutine = StartRoutine(CRSpinningGrinder());
  }

  void StopTurning() {
    _hush.Stop();
    // The sound stops only after 0.2 seconds, and StartTurning cancels that wait, so a quick new
    // grip does not cut it off.
    _hush = After(0.2f, [] { AudioManager::Instance().StopSound(ESound::SFX_Grinding); });
    _spinCoroutine.Stop();
    _grindBeefObject->ResetPosition(true, 0.0f);
  }

  Task CRSpinningGrinder() {
    // OnSpinning can raise OnDone and so end the step from inside this loop, which is why IsEnding
    // is asked before each turn.
    while (_meatGrinder->IsHavingBeef() && !IsEnding()) {
      _meatGrinder->OnSpinning();
      co_await Seconds(0.05);
    }
  }

  Ref<MeatGrinder> _meatGrinder;
  Ref<MeatDrag> _meatDrag;
  Ref<MeatBowl> _meatBowl;
  Ref<DragAndDropByInterface> _grindBeefObject;  // held to turn the crank
  Ref<SceneObject> _currentMeat;                 // while it is carried
  Running _spinCoroutine;
  Running _hush;

  BOOST_DESCRIBE_CLASS(GrindBeef, (MiniStepBase), (), (),
                       (_meatGrinder, _meatDrag, _meatBowl, _grindBeefObject))
};
CONTENT_TYPE(GrindBeef);

}  // namespace LevelBeefball
