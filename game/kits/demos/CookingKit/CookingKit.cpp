/*
 * A cooking step in which vegetables are dragged to a pot. The start makes each one draggable and
 * listens for its release. A release with something detected under it sends the vegetable jumping
 * into the soup, and any other puts it back where it was saved.
 */
#include "engine/draw/Effect.h"
#include "game/kits/cooking/BaseDrag.h"
#include "game/kits/cooking/BaseStep.h"

namespace CookingKit {

// Each vegetable that is dropped over the pot falls in, and counts.
class PutIn : public BaseStep {
 public:
  void StartStep() override {
    BaseStep::StartStep();
    for (const auto& vegetable : _vegetables) {
      // Saved before it can be dragged, as this is the place `ResetPosition` needs after a miss.
      vegetable->SavePosition();
      vegetable->SetActiveDrag(true);
      vegetable->AddEvents({}, {}, {this, [this, vegetable] { Drop(*vegetable); }});
    }
  }

 private:
  void Drop(DragDetectByCollider& vegetable) {
    if (vegetable.Results().empty()) return vegetable.ResetPosition();
    // Events and dragging are switched off before the jump, so that a vegetable in the air cannot
    // be dropped again and count twice.
    vegetable.RemoveAllEvents();
    vegetable.SetActiveDrag(false);
    Scale(vegetable, 0.4f, 0.4f);
    Jump(vegetable, _soup->Position(), 2, 1, 0.4f).OnComplete({this, [this, &vegetable] {
                                                                 vegetable.Object().SetActive(false);
                                                                 _splash->Play();
                                                                 AddCounting();
                                                               }});
  }

  std::vector<Ref<DragDetectByCollider>> _vegetables;
  Ref<SceneObject> _soup;
  Ref<Effect> _splash;

  BOOST_DESCRIBE_CLASS(PutIn, (BaseStep), (), (), (_vegetables, _soup, _splash))
};
CONTENT_TYPE(PutIn);

}  // namespace CookingKit
