#pragma once
#include "game/framework/Sounds.h"
#include "game/kits/picking/HandlePickStepItem.h"

namespace Tovari {

// Dropped at another vessel, it is emptied into that and goes home. Other items can be picked meanwhile.
class Bowl : public HandlePickStepItem {
 public:
  Event<> OnPour;

  void OnInterac() override;

 private:
  Task Pour();

  Ref<SceneObject> _powderAnim;    // what falls from it
  Ref<SceneObject> _milkPosition;  // where it pours from; a sibling
  float _rotationValue = -30;
  float _duration = 1;
  ESound _sound = ESound::SFX_Pour_Oil;

  BOOST_DESCRIBE_CLASS(Bowl, (HandlePickStepItem), (OnPour), (),
                       (_powderAnim, _milkPosition, _rotationValue, _duration, _sound))
};

}  // namespace Tovari
