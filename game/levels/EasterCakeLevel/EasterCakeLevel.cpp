/*
 * Starts and ends the cake level, and works out which move the player should make next.
 * `KitchenCues` keeps no state of its own: at each call it derives the move afresh from the
 * blender, the pan, the oven and the bowl. The blender has the first word while it is running;
 * after that the status of the pan decides whether the dough, the oven, the bowl or the serving is
 * asked about.
 */
#include "game/kits/common/MoveCues.h"
#include "game/levels/EasterCakeLevel/Baking.h"
#include "game/levels/EasterCakeLevel/Dough.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

namespace EasterMakingCakeLevel {

// A purple tart: the dough, two bakes, and the decoration. Its props judge the player's moves.
class EasterMakingCakeLevel : public GameLevel {
 public:
  void StartLevel() override {
    GameLevel::StartLevel();
    CameraController::Instance().SetSize(10, false);
  }

  void EndLevel() override {
    GameLevel::EndLevel();
    // The effect's object is switched on before `Play`, so that the effect has an active object to
    // play on.
    _fxBlink->Object().SetActive(true);
    _fxBlink->Play();
    LevelManager::Instance().WinLevel(1.5f);
  }

 private:
  Ref<Effect> _fxBlink;

  BOOST_DESCRIBE_CLASS(EasterMakingCakeLevel, (GameLevel), (), (), (_fxBlink))
};
CONTENT_TYPE(EasterMakingCakeLevel);

// Reads from the blender, the oven and the bowl which move comes next.
class KitchenCues : public MoveCues {
  std::string Wanted() const override {
    // Has to come first: the pan is still `Empty` while the dough is being made, and the switch
    // below would answer for the dough instead.
    if (_blender->IsRunning()) return AtBlender();
    switch (_pan->Status()) {
      case CakeStatus::Empty:
        return _dough->IsInteractable() ? "Line" : "";
      case CakeStatus::FirstLayer:
        return AtOven("1");
      case CakeStatus::BakedFirstLayer:
        return AtBowl();
      case CakeStatus::PurpleTopping:
        return AtOven("2");
      default:
        return _pan->IsRunning() ? "Serve" : "";
    }
  }

  std::string AtBlender() const {
    const bool isClosed = _blender->Lid().IsClosed();
    // Relies on the order of `BlenderStep`. With the lid on, `Butter` gives "LiftLid", but `Done`
    // passes on and gives "Blend".
    if (isClosed && _blender->Step < BlenderStep::Done) return "LiftLid";
    auto isOpen = [](const auto& box) { return box->IsOpen(); };
    switch (_blender->Step) {
      case BlenderStep::Wheat:
        return "AddFlour";
      case BlenderStep::Socola:
        return "AddCocoa";
      case BlenderStep::Butter:
        return "AddButter";
      case BlenderStep::Water:
        return "AddWater";
      case BlenderStep::SaltAndSugar:
        return std::ranges::all_of(_boxes, isOpen) ? "Season" : "OpenBoxes";
      case BlenderStep::Done:
        return isClosed ? "Blend" : "ShutLid";
      case BlenderStep::AfterDone:
        // Nothing is asked for until the blended dough is shown; then the lid has to come off
        // before the dough can be taken out.
        return !_blender->HasBlended() ? "" : isClosed ? "LiftAgain" : "TakeOut";
      // Reached by `GetMixOut`, and by `Empty` if the lid is already off.
      default:
        return _rollingPin->IsEnabled() ? "Roll" : "";
    }
  }

  // The suffix tells the two bakes apart. Round "1" runs through "OpenOven", "Load1", "ShutOven1",
  // "Dial1" and "Start1"; opening the oven is the same cue in both rounds.
  std::string AtOven(const std::string& round) const {
    if (!_oven->IsReady()) return "";
    if (!_oven->HaveCake()) return _oven->IsOpen() ? "Load" + round : "OpenOven";
    if (_oven->IsOpen()) return "ShutOven" + round;
    return (_oven->AreModesOn() ? "Start" : "Dial") + round;
  }

  std::string AtBowl() const {
    switch (_bowl->Step) {
      case BowlStep::AfterCream:
        return "AddRest";
      case BowlStep::Stir:
        return _whisk->IsActive() ? "Whip" : "";
      // The one case that leaves the switch: from here the cake has to come out of the oven and
      // reach the counter before the topping is poured.
      case BowlStep::Done:
        break;
      default:
        return "AddCream";
    }
    if (_oven->HaveCake()) return "Unlock";
    // A pan less than 0.1 from the counter counts as standing on it.
    if (FlatDistance(_pan->Position(), _counter->Position()) >= 0.1f) return "Fetch";
    return _topping->IsInteractable() ? "Pour" : "";
  }

  Ref<BlenderMachine> _blender;
  std::vector<Ref<SaltAndSugar>> _boxes;
  Ref<RollingPinDraggable> _rollingPin;
  Ref<FlatDoughDraggable> _dough;
  Ref<BakerMachine> _oven;
  Ref<PanDraggable> _pan;
  Ref<SceneObject> _counter;
  Ref<BowlStep2> _bowl;
  Ref<SceneObject> _whisk;
  Ref<BowlDraggable> _topping;

  BOOST_DESCRIBE_CLASS(KitchenCues, (Component), (), (),
                       (_blender, _boxes, _rollingPin, _dough, _oven, _pan, _counter, _bowl, _whisk,
                        _topping))
};
CONTENT_TYPE(KitchenCues);

}  // namespace EasterMakingCakeLevel
