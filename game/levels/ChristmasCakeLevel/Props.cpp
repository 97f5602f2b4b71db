#include "game/levels/ChristmasCakeLevel/Props.h"

namespace ChristmasCakeLevel {

CONTENT_TYPE(Cake);
CONTENT_TYPE(Chopstick);
CONTENT_TYPE(Cone);
CONTENT_TYPE(CreamTube);
CONTENT_TYPE(Decoration);
CONTENT_TYPE(IcreamSprayer);
CONTENT_TYPE(Jam);
CONTENT_TYPE(LemonPlate);
CONTENT_TYPE(StrawberryPlate);
CONTENT_TYPE(StoveButton);
CONTENT_TYPE(Strawberry);
CONTENT_TYPE(CakePlate);
CONTENT_TYPE(StrawberryHandler);
CONTENT_TYPE(DecorationInCake);

void Strawberry::CalculateOffset() {
  DragAndDropByCollider::CalculateOffset();
  _grip.offset += _holdingOffset;
}

void DecorationInCake::PopingEffect() {
  // A pop that began in the middle of another would leave it larger.
  _pop.Complete();
  _tfModel->SetActive(true);
  _pop = Scale(*_tfModel, _tfModel->Scale().x * 1.1f, 0.1f).Loops(2, ELoop::BackAndForth);
}

}  // namespace ChristmasCakeLevel
