// A sizzling pancake in four views: the batter, the cutting board, the stove and the table.
#include "game/levels/PancakeLevel/Helpers.h"
#include "game/levels/PancakeLevel/ViewStep.h"

namespace Cooking::BanhXeo {

CONTENT_TYPE(ViewStep);

// Shows the dish, and asks nothing.
class FinishDishStep : public Step {
 public:
  void StartStep() override {
    Object().SetActive(true);
    Step::StartStep();
    PlaySound(ESound::SFX_Matcha_Correct);
    _sparkFx->Play();
    AfterReal(3, [this] { InvokeEndStep(); });
  }

 private:
  Ref<Effect> _sparkFx;

  BOOST_DESCRIBE_CLASS(FinishDishStep, (Step), (), (), (_sparkFx))
};
CONTENT_TYPE(FinishDishStep);

}  // namespace Cooking::BanhXeo
