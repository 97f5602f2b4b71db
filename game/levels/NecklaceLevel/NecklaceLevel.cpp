#include "engine/draw/Camera.h"
#include "engine/draw/Effect.h"
#include "game/framework/AudioManager.h"
#include "game/kits/group/CloseUp.h"
#include "game/kits/group/GroupStep.h"
#include "game/levels/NecklaceLevel/ToolSteps.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/LevelManager.h"

namespace Tovari::MakingNecklace {

// Pearls are taken from their mussels, threaded and boxed. The last stage wins the level.
class MakingNecklaceController : public GameLevel {
 public:
  void StartLevel() override {
    CloseUp::Frame({}, 7.5f);
    GameLevel::StartLevel();
  }

  BOOST_DESCRIBE_CLASS(MakingNecklaceController, (GameLevel), (), (), ())
};
CONTENT_TYPE(MakingNecklaceController);

// The mussel is opened.
class GroundStep1 : public GroundStep {
 public:
  void StartStep() override {
    GroundStep::StartStep();
    Run(Arrive());
  }

  void MoveObjTray() { MoveY(*_trayObj, -2, 1).Local(); }

 private:
  Task Arrive() {
    _musselObj->SetLocalPosition({0, 15, 0});
    SetLocalPosition({10, -2, 0});
    co_await MoveY(*_musselObj, 2.5f, 0.8f).Local();
    co_await MoveX(*this, 0, 1);
    _tweezers->ShowTool();
    for (const auto& knife : _knifeNecklace) knife->ShowTool();
  }

  Ref<SceneObject> _trayObj;
  Ref<SceneObject> _musselObj;
  std::vector<Ref<KnifeNecklace>> _knifeNecklace;
  Ref<Tweezers> _tweezers;

  BOOST_DESCRIBE_CLASS(GroundStep1, (GroundStep), (MoveObjTray), (),
                       (_trayObj, _musselObj, _knifeNecklace, _tweezers))
};
CONTENT_TYPE(GroundStep1);

// The pearls are gathered and washed. It also brings what the last stage needs for the threading.
class GroundStep2 : public GroundStep {
 public:
  void StartStep() override {
    GroundStep::StartStep();
    Run(Arrive());
  }

  void OnEndStep1() { MoveY(*_trayObj, -15, 0.5f).Ease(EEase::InBack); }

  void OnStartStep2() {
    _box1Pearl->SetActive(false);
    _box2Pearl->SetActive(true);
  }

  void OnStartStep3() {
    for (const auto& shine : _listShinny) {
      shine->SetActive(true);
      MoveY(*shine, shine->LocalPosition().y + 1, 0.8f).Local();
    }
    After(0.8f, [this] { MoveY(*_trayObj2, 0, 1).Local().Ease(EEase::OutBack); });
  }

  void OnStartStep4() { Run(BringNecklace()); }

  void OnDoneStepDrill() {
    for (const auto& pearl : _pearlSprite) pearl->SetImage(_pearlAfter);
    for (const auto& card : _sratchCardPearl) card->Clear();
  }

 private:
  Task Arrive() {
    MoveX(*_mussel, 15, 1);
    co_await MoveX(*_groundStep1, 15, 1);
    _groundStep1->SetActive(false);
    MoveY(*this, 0, 1);
  }

  Task BringNecklace() {
    co_await MoveX(*_trayNecklace, 15, 1);
    co_await MoveX(*_necklace, 0, 1).Ease(EEase::OutBack);
    for (const auto& slot : _listBoxPearl) slot->SetEnabled(true);
  }

  Ref<SceneObject> _groundStep1;
  Ref<SceneObject> _mussel;
  Ref<SceneObject> _trayObj;
  Ref<SceneObject> _trayObj2;
  Ref<SceneObject> _necklace;
  Ref<SceneObject> _trayNecklace;
  Ref<SceneObject> _box1Pearl;
  Ref<SceneObject> _box2Pearl;
  std::vector<Ref<Picture>> _pearlSprite;
  Image _pearlAfter;
  std::vector<Ref<ScratchCard>> _sratchCardPearl;
  std::vector<Ref<Collider>> _listBoxPearl;
  std::vector<Ref<SceneObject>> _listShinny;

  BOOST_DESCRIBE_CLASS(GroundStep2, (GroundStep),
                       (OnEndStep1, OnStartStep2, OnStartStep3, OnStartStep4, OnDoneStepDrill), (),
                       (_groundStep1, _mussel, _trayObj, _trayObj2, _necklace, _trayNecklace, _box1Pearl,
                        _box2Pearl, _pearlSprite, _pearlAfter, _sratchCardPearl, _listBoxPearl, _listShinny))
};
CONTENT_TYPE(GroundStep2);

// The pearls are sanded, drilled and threaded, and the necklace goes into its box.
class GroundItemStep3 : public GroundStep {
 public:
  Event<> OnDoneMove;  // once for each tool

  void StartStep() override {
    GroundStep::StartStep();
    Run(Arrive());
  }

  void OnStartStepSnapNecklace() { Run(BringBox()); }
  void OnDoneStepNecklaceBox() { Run(WrapUp()); }

 private:
  Task Arrive() {
    co_await Seconds(0.5);
    co_await MoveX(*this, 0, 1);
    for (const auto& step : _listSandpaper) {
      step->ShowTool();
      OnDoneMove.Raise();
    }
  }

  Task BringBox() {
    _boxObject->SetActive(true);
    MoveX(*_trayPearl3, -10, 1);
    co_await MoveY(*_necklaceStep3Group, -1.5f, 1).Local();
    co_await MoveY(*_boxObject, 4, 1).Local().Ease(EEase::OutBack);
    _boxNecklace->SetEnabled(true);
  }

  Task WrapUp() {
    _necklaceSprite->SetActive(true);
    co_await Seconds(0.4);
    _necklaceSprite->SetActive(false);
    _boxSprite->SetImage(_spriteBoxOnDone);
    AudioManager::Instance().PlaySound(ESound::CrabLevel_OpenCrabBody);
    co_await Seconds(0.8);
    co_await MoveY(*_boxObject, 1, 0.9f).Local().Ease(EEase::OutBack);
    MoveX(*_flower1, Mark(0).x, 1).Local();
    MoveX(*_flower2, Mark(1).x, 0.8f).Local();
    MoveX(*_flower3, Mark(2).x, 1).Local();
    co_await MoveY(*_greetingCard, Mark(3).y, 1.2f).Local();
    co_await Zoom(CameraController::Instance().Camera(), 6, 0.8f);
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    if (_fxBlink) _fxBlink->Play();
    LevelManager::Instance().WinLevel(2);
  }

  Vec3 Mark(size_t index) const { return _listPosFlower.at(index)->LocalPosition(); }

  Ref<SceneObject> _trayPearl3;
  Ref<SceneObject> _necklaceStep3Group;
  Ref<SceneObject> _boxObject;
  Ref<Picture> _boxSprite;
  Image _spriteBoxOnDone;
  Ref<Collider> _boxNecklace;
  Ref<SceneObject> _necklaceSprite;
  Ref<SceneObject> _flower1;
  Ref<SceneObject> _flower2;
  Ref<SceneObject> _flower3;
  Ref<SceneObject> _greetingCard;
  std::vector<Ref<SceneObject>> _listPosFlower;  // where the three flowers and the card go
  Ref<Effect> _fxBlink;
  std::vector<Ref<Sandpaper>> _listSandpaper;

  BOOST_DESCRIBE_CLASS(GroundItemStep3, (GroundStep),
                       (OnDoneMove, OnStartStepSnapNecklace, OnDoneStepNecklaceBox), (),
                       (_trayPearl3, _necklaceStep3Group, _boxObject, _boxSprite, _spriteBoxOnDone,
                        _boxNecklace, _necklaceSprite, _flower1, _flower2, _flower3, _greetingCard,
                        _listPosFlower, _fxBlink, _listSandpaper))
};
CONTENT_TYPE(GroundItemStep3);

}  // namespace Tovari::MakingNecklace
