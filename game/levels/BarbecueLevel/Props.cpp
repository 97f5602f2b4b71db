/*
 * Holds what the steps of the level share: places given as shares of the view, drags that are
 * offered and retired, and skewers that show an order of ingredients. A step offers a skewer, and
 * its done callback hands it to an ObjectPlacing, which retires it, flies it to the next free
 * place and reports back. The picture tables must be given to a skewer before its order, because
 * the order is drawn from them at once.
 */
#include "game/levels/BarbecueLevel/Props.h"

#include "engine/draw/Camera.h"
#include "game/kits/common/SoundNamed.h"
#include "game/shell/level/HeartHandler.h"

namespace BBQLevel {

CONTENT_TYPE(ObjectPlacing);
CONTENT_TYPE(Plate2);
CONTENT_TYPE(Grill);
CONTENT_TYPE(IngredientPlate);
CONTENT_TYPE(IngredientSkewer);
CONTENT_TYPE(SkewerDrag);
CONTENT_TYPE(SkewerWithSauce);
CONTENT_TYPE(SkewerInGrill);

// The array repeats the order of the enum, whose value is the index, so a new ingredient must be
// added at the same position in both. A missing picture is logged and returned empty.
Image SpriteTable::operator[](IngredientType type) const {
  Image sprite = std::array{Pork, Carrot, Okra}.at(static_cast<std::size_t>(type));
  if (!sprite) Log::Error(fmt::format("No picture for {}", NameOf(type)));
  return sprite;
}

// With a view from -10 to 10, a share of 0.5 gives 0, -0.5 gives -20 and 1.5 gives 20.
float ViewX(float share) {
  Bounds view = Camera::Level().MostVisible();
  return view.min.x + view.Size().x * share;
}

void PutAt(SceneObject& object, float share) {
  Vec3 place = object.Position();
  object.SetPosition({ViewX(share), place.y, place.z});
}

Tween SlideTo(SceneObject& object, float share) { return MoveX(object, ViewX(share), 0.5f); }

// The let-go callback holds the drag by reference, so the drag must outlive it or be retired
// first.
void Offer(DraggableObject& drag, Component& step, std::function<void()> onDone) {
  drag.SetCallbackWithAction({&step, [] { PlayIfAny(ESound::SFX_Place); }}, {},
                             {&step, [&drag] { drag.ResetPosition(true); }});
  drag.SetCallbackDone({&step, std::move(onDone)});
}

void Retire(DraggableObject& drag) {
  drag.SetActiveDrag(false);
  drag.RemoveAllEvent();
  drag.RemoveAllDoneEvent();
}

// Takes the places from the front. With none left, at throws before anything is erased.
SceneObject& ObjectPlacing::GetPosPlacing() {
  Ref<SceneObject> point = _tfPosPlacingList.at(0);
  _tfPosPlacingList.erase(_tfPosPlacingList.begin());
  return *point;
}

void ObjectPlacing::Receive(DraggableObject& skewer, Callback<bool> onPlaced) {
  // Comes first, so that the skewer cannot be grabbed again in flight. Whoever wants it dragged
  // later must offer it anew.
  Retire(skewer);
  SceneObject& point = GetPosPlacing();
  // Asked now: by its arrival another skewer may have taken the last place.
  auto arrive = [this, &skewer, onPlaced, isLast = IsFull()] {
    skewer.Object().SetParent(&Object());
    onPlaced(isLast);
  };
  Turn(skewer, point.Angle(), 0.2f);
  Scale(skewer, point.Scale(), 0.2f);
  Move(skewer, point.Position(), 0.2f).OnComplete({this, arrive});
}

void IngredientPlate::RemoveIngredient(Ref<SceneObject> piece) {
  piece->SetActive(false);
  std::erase(_ingredientList, piece);
}

void ShowOrder(const std::vector<Ref<IngredientSkewer>>& slots, const Order& order, const SpriteTable& table,
               bool isShown) {
  // Slots beyond the order keep their state, while too few of them make at throw.
  for (std::size_t i = 0; i < order.size(); ++i) {
    slots.at(i)->SetSprite(table[order[i]]);
    slots[i]->Object().SetActive(isShown);
  }
}

void ShowOrder(const std::vector<Ref<Picture>>& pictures, const Order& order, const SpriteTable& table) {
  for (std::size_t i = 0; i < order.size(); ++i) {
    pictures.at(i)->SetImage(table[order[i]]);
    pictures[i]->Object().SetActive(true);
  }
}

void SkewerDrag::Init(const SpriteTable& raw, const SpriteTable& sauced) {
  spriteDic = raw;
  spriteSauceDic = sauced;
}

void SkewerDrag::SetIngredients(const Order& list) {
  ingredientData = list;
  ShowOrder(_ingredientList, list, spriteDic);
}

void SkewerInGrill::SetIngredients(const Order& list) {
  ingredientData = list;
  ShowOrder(_ingredientList, list, spriteSauceDic);
}

void SkewerInGrill::Init(std::function<bool()> onCheckFlip, Callback<> onFlipDone) {
  _onCheckFlip = std::move(onCheckFlip);
  _onFlipDone = std::move(onFlipDone);
  _buttonFlip->AddClickEvent({this, &SkewerInGrill::DoFlip});
}

void SkewerInGrill::SetProgressGrill(float alpha) {
  for (const auto& marks : _spriteGrillList) marks->SetAlpha(alpha);
}

// A click before the time is a mistake and leaves the button in use. A good one switches it off
// and moves the callback out before calling it, so a skewer reports its flip once.
void SkewerInGrill::DoFlip() {
  if (!_onCheckFlip()) return HeartHandler::Instance().Wrong();
  Turn(*this, 15, 0.2f).Local().Loops(2, ELoop::BackAndForth).OnPass({this, [this] { SetProgressGrill(1); }});
  SetActiveButton(false);
  OnFlip.Raise();
  std::exchange(_onFlipDone, {})();
  _onCheckFlip = {};
  _buttonFlip->RemoveClickEvent({this, &SkewerInGrill::DoFlip});
}

}  // namespace BBQLevel
