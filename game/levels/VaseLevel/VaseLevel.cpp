/*
 * At the start the steps that are Level1V3 shards are scattered to random positions; at the end
 * the steps' object is hidden and the picture of debris cross-fades into that of the vase. Shine
 * runs when that fade completes, so the effect, the sound and the win all wait for it.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/sorting/Level1V3.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace VaseLevel {

// Each shard finds its place; then the cracks fade, and the vase is whole.
class CeramicVaseLevel : public GameLevel {
 public:
  void Vibrating() { VibrationManager::Instance().Vibrate(150); }

  void OnWake() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(10, false);
  }

  void StartLevel() override {
    GameLevel::StartLevel();
    for (const auto& step : stepList) {
      // The cast gives null for a step of another type, which then stays where it is.
      if (auto* shard = dynamic_cast<Level1V3*>(step.OrNull())) shard->RandomPosition();
    }
  }

  void EndLevel() override {
    GameLevel::EndLevel();
    _stepsObject->SetActive(false);
    // Both pictures are switched on before the fade, as one gives way to the other.
    _ceramicDebris->Object().SetActive(true);
    _ceramicVase->Object().SetActive(true);
    CrossFade(*this, *_ceramicDebris, *_ceramicVase, 1).OnComplete({this, &CeramicVaseLevel::Shine});
  }

 private:
  void Shine() {
    _shinyEffect->SetActive(true);
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    LevelManager::Instance().WinLevel(1.5f);
  }

  Ref<Picture> _ceramicDebris;
  Ref<Picture> _ceramicVase;
  Ref<SceneObject> _stepsObject;
  Ref<SceneObject> _shinyEffect;

  BOOST_DESCRIBE_CLASS(CeramicVaseLevel, (GameLevel), (Vibrating), (),
                       (_ceramicDebris, _ceramicVase, _stepsObject, _shinyEffect))
};
CONTENT_TYPE(CeramicVaseLevel);

}  // namespace VaseLevel
