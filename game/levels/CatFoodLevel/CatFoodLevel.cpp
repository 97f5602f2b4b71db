/*
 * Frames the cat-feeding level with the camera and gives its scene objects small effects. The
 * level controller sets the view before the base starts the steps, and can silence the level's
 * three sounds. The other components stand alone: two animate the scale of their object whenever
 * it is enabled, and one listens to a clip and turns its named moments into sounds.
 */
#include <boost/describe/enum_from_string.hpp>

#include "engine/motion/Clip.h"
#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/shell/level/CameraController.h"

namespace Tovari::FoodCatLevel {

// A cat's three bowls are filled, and it has its dinner. The template calls the win.
class FoodCatStepController : public ::Cooking::QoxCommon::DishLevel {
 public:
  void StartLevel() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(5, false);
    StepController::StartLevel();
  }

  void StopAllSoundInLevel() override {
    for (ESound sound : {ESound::FoodCat_CatEating, ESound::FoodCat_CatMeow, ESound::FoodCat_PutIn})
      AudioManager::Instance().StopSound(sound);
  }

  BOOST_DESCRIBE_CLASS(FoodCatStepController, (::Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(FoodCatStepController);

// Bounces when it lands in the bowl.
class Food : public Component {
 public:
  // Two back-and-forth loops end at the size they began with: from 1 to 1.1 in 0.1 seconds, then
  // back to 1.
  void PopingEffect() { Scale(*this, Object().Scale().x * 1.1f, 0.1f).Loops(2, ELoop::BackAndForth); }
  void OnEnabled() override { PopingEffect(); }

  BOOST_DESCRIBE_CLASS(Food, (Component), (PopingEffect), (), ())
};
CONTENT_TYPE(Food);

// Spreads when it is shown.
class Liquid : public Component {
 public:
  void ScaleEffect() {
    Object().SetScale(0);
    Scale(*this, _initScale, _scaleTime);
  }

  // Must be read before ScaleEffect sets the scale to 0; read after it, the liquid would grow to a
  // size of 0 and stay unseen.
  void OnWake() override { _initScale = Object().Scale().x; }
  void OnEnabled() override { ScaleEffect(); }

 private:
  float _initScale = 1;
  float _scaleTime = 0.4f;

  BOOST_DESCRIBE_CLASS(Liquid, (Component), (ScaleEffect), (), (_scaleTime))
};
CONTENT_TYPE(Liquid);

enum class FoodCatEventName { eatting, end_eatting, happy };
BOOST_DESCRIBE_ENUM(FoodCatEventName, eatting, end_eatting, happy)

// Gives the moments of the cat's clip their sounds.
class SkeletonSoundEvent : public Component {
 public:
  void HandleEvent(std::string moment) {
    FoodCatEventName name{};
    // The clip's moments are matched by the spelling of the enumerators, so renaming one cuts off
    // its sound. Other moments are ignored.
    if (!boost::describe::enum_from_string(moment.c_str(), name)) return;
    AudioManager& audio = AudioManager::Instance();
    if (name == FoodCatEventName::eatting) audio.PlaySound(ESound::FoodCat_CatEating);
    if (name == FoodCatEventName::end_eatting) audio.StopSound(ESound::FoodCat_CatEating);
    if (name == FoodCatEventName::happy) audio.PlaySound(ESound::FoodCat_CatMeow);
  }

  void OnFirstFrame() override { skeletonAnimation->OnMoment.Add(this, &SkeletonSoundEvent::HandleEvent); }

 private:
  Ref<ClipPlayer> skeletonAnimation = ".";

  BOOST_DESCRIBE_CLASS(SkeletonSoundEvent, (Component), (), (), (skeletonAnimation))
};
CONTENT_TYPE(SkeletonSoundEvent);

}  // namespace Tovari::FoodCatLevel
