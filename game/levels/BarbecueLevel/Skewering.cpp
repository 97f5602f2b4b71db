/*
 * Lets the player thread each skewer in a shuffled order and lay it on the tray. SkewerIngredients
 * draws the orders, copies them to the skewers of the later steps and brings in one skewer at a
 * time. A drag from an ingredient plate passes through Take, then Thread if it hits, and LetGo,
 * with the piece in hand kept in its IngredientHandle. When the last piece has slid home, the
 * skewer raises the shared OnDone, becomes draggable itself, and its arrival on the tray calls the
 * next one.
 */
#include "engine/draw/Camera.h"
#include "game/framework/FrameWorkUtility.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/phase/DragAndDropUI.h"
#include "game/kits/phase/StepBase.h"
#include "game/levels/BarbecueLevel/Props.h"
#include "game/shell/level/HeartHandler.h"

namespace BBQLevel {

// Lies unseen over a plate, and carries its next piece beside the finger.
class IngredientDrag : public DragAndDropByCollider {
 public:
  IngredientType Type() const { return _type; }

 protected:
  void OnDrag() override {
    DragAndDropByCollider::OnDrag();
    SetPosition(Position() + _offset);
  }

 private:
  IngredientType _type{};
  Vec2 _offset;

  BOOST_DESCRIBE_CLASS(IngredientDrag, (DragAndDropByCollider), (), (), (_type, _offset))
};
CONTENT_TYPE(IngredientDrag);

struct IngredientHandle {
  Ref<BBQLevel::IngredientDrag> IngredientDrag;
  Ref<IngredientPlate> Plate;
  Ref<SceneObject> CurrentHoldingIngredient;

  // Clears the held piece as it removes it, so a later SetActiveIngredient finds nothing and
  // cannot show a used piece again.
  void RemoveCurrentIngredient() { Plate->RemoveIngredient(std::exchange(CurrentHoldingIngredient, {})); }
  void SetActiveIngredient(bool isActive) {
    if (CurrentHoldingIngredient) CurrentHoldingIngredient->SetActive(isActive);
  }

  BOOST_DESCRIBE_CLASS(IngredientHandle, (), (IngredientDrag, Plate), (), ())
};

// A skewer that is being threaded, with pale pictures of the pieces that it wants.
class SkewerHint : public DragAndDropByInterface {
 public:
  // Shared by all skewers and not tied to the life of a step, so a listener must take itself off
  // again.
  static inline Event<> OnDone;

  const Order& DataIngredient() const { return _ingredientTypeList; }
  // Shuffles in place and returns its own list, so the caller's reference always shows the order
  // that the hints show.
  const Order& Init(const SpriteTable& spriteDic) {
    _spriteDic = spriteDic;
    FrameWorkUtility::Shuffle(_ingredientTypeList);
    SetHint(_ingredientTypeList);
    MarkNext();
    return _ingredientTypeList;
  }
  void SetHint(const Order& list) { ShowOrder(_hintList, list, _spriteDic); }
  void SetIngredients(const Order& list) { ShowOrder(_ingredientList, list, _spriteDic, false); }
  // Nothing from the moment at which the last piece begins to slide.
  std::optional<IngredientType> GetCurrentIngredient() const {
    if (_currentIndex >= std::ssize(_ingredientTypeList)) return {};
    return _ingredientTypeList[_currentIndex];
  }

  void StartSkewer() {
    SceneObject& slot = *_ingredientList.at(_currentIndex);
    SceneObject& hint = *_hintList.at(_currentIndex);
    float y = slot.Position().y;
    // Raised before the slide, so the next piece can be threaded while this one still moves. In an
    // order of three, the third call raises it from 2 to 3, nothing is wanted any more, and isLast
    // is true for that slide alone.
    ++_currentIndex;
    MarkNext();
    slot.SetActive(true);
    slot.SetPosition(_tfStartSkewer->Position());
    // Only the height is animated, back to the one read above. Across, the piece stays where
    // _tfStartSkewer is.
    MoveY(slot, y, 0.5f).OnComplete({this, [&hint, isLast = !GetCurrentIngredient()] {
                                       hint.SetActive(false);
                                       if (isLast) OnDone.Raise();
                                     }});
  }

  void HideObject() {
    // A zero vector means that no place is stored yet. A second call must not store the hidden
    // place, because MoveIn goes to the x kept here.
    if (_position == Vec3()) _position = Position();
    PutAt(*this, kLeft);
    Object().SetActive(false);
  }
  void MoveIn(Callback<> onComplete) {
    Object().SetActive(true);
    MoveX(*this, _position.x, 0.5f).OnComplete(std::move(onComplete));
  }
  void MoveOut(Callback<> onComplete) {
    SlideTo(*this, kLeft).OnComplete({this, [this, onComplete] {
                                        onComplete();
                                        Object().SetActive(false);
                                      }});
  }

 private:
  // Without it nothing would tell at which end the order begins.
  void MarkNext() {
    _goNextMark->SetActive(GetCurrentIngredient().has_value());
    // After the last piece the index is one past the order, so the hint list is not asked then.
    if (_goNextMark->IsActive()) _goNextMark->SetPosition(_hintList.at(_currentIndex)->Position());
  }

  Order _ingredientTypeList;
  std::vector<Ref<IngredientSkewer>> _hintList;
  std::vector<Ref<IngredientSkewer>> _ingredientList;
  Ref<SceneObject> _tfStartSkewer;
  Ref<SceneObject> _goNextMark;
  SpriteTable _spriteDic;
  int _currentIndex = 0;
  Vec3 _position;

  BOOST_DESCRIBE_CLASS(SkewerHint, (DragAndDropByInterface), (), (),
                       (_ingredientTypeList, _hintList, _ingredientList, _tfStartSkewer, _goNextMark,
                        _currentIndex))
};
CONTENT_TYPE(SkewerHint);

// The card that shows the order. Its place is its right edge.
class PopupHint : public Component {
 public:
  PopupHint& Init(const SpriteTable& spriteDic) {
    _spriteDic = spriteDic;
    return *this;
  }
  void SetHint(const Order& list) { ShowOrder(_hintSpriteList, list, _spriteDic); }
  void MoveIn() {
    // The flag makes repeated calls harmless: only a real change of side starts a move.
    if (!std::exchange(_isIn, true)) MoveHorizontalTo(1);
  }
  void MoveOut() {
    if (std::exchange(_isIn, false)) MoveHorizontalTo(1.5f);
  }

 private:
  void MoveHorizontalTo(float viewX) {
    // The card may be called back half way, and two moves must not pull at it together. With
    // AtSpeed the 5 is a speed and not a time.
    KillTweens(Object());
    MoveX(*this, Camera::Level().ViewToWorld({viewX, 0}).x, 5).AtSpeed();
  }

  std::vector<Ref<Picture>> _hintSpriteList;
  SpriteTable _spriteDic;
  bool _isIn = false;

  BOOST_DESCRIBE_CLASS(PopupHint, (Component), (), (), (_hintSpriteList))
};
CONTENT_TYPE(PopupHint);

// Each skewer is threaded in an order of its own and laid on the tray. Its doubles in the later steps get the
// same order.
class SkewerIngredients : public StepBase {
 public:
  Event<> OnSkewerFull;

  void StartStep() override {
    StepBase::StartStep();
    SkewerHint::OnDone.Add(this, &SkewerIngredients::CheckCompleteSkewer);
    for (const auto& skewer : _skewerPrepareList) skewer->HideObject();
    DrawOrders();
    for (IngredientHandle& handle : _ingredientHandleList) {
      IngredientDrag& drag = *handle.IngredientDrag;
      // The callbacks keep references into _ingredientHandleList, so the list must not grow or
      // shrink while the step runs.
      drag.SetCallbackWithAction({this, [this, &handle] { Take(handle); }}, {},
                                 {this, [this, &handle] { LetGo(handle); }});
      drag.SetCallbackDone({this, [this, &handle] { Thread(handle); }});
      drag.SetInitPosition();
    }
    SetActivePieces(false);
    BringSkewer();
  }

  void OnTeardown() override { SkewerHint::OnDone.Remove(this, &SkewerIngredients::CheckCompleteSkewer); }

 protected:
  void Finish() override {
    SkewerHint::OnDone.Remove(this, &SkewerIngredients::CheckCompleteSkewer);
    // The end of the step waits until the tray has left the view.
    SlideTo(*_plate, kRight).OnComplete({this, [this] { StepBase::Finish(); }});
  }

 private:
  SkewerHint& GetCurrentSkewer() const { return *_skewerPrepareList.at(_currentSkewerIndex); }

  void DrawOrders() {
    for (std::size_t i = 0; i < _skewerPrepareList.size(); ++i) {
      const Order& order = _skewerPrepareList[i]->Init(_spriteDic);
      _skewerPrepareList[i]->SetIngredients(order);
      // The three lists run in parallel, so index i is the same skewer in each, and a shorter list
      // makes at throw. Init must come before SetIngredients and SetSauce, which draw from the
      // tables it stores.
      for (SkewerDrag* twin :
           std::array<SkewerDrag*, 2>{&*_skewerSauceList.at(i), &*_skewerGrillList.at(i)}) {
        twin->Init(_spriteDic, _spriteSauceDic);
        twin->SetIngredients(order);
      }
      _skewerSauceList[i]->SetSauce(order);
    }
    _popupHint->Init(_spriteDic);
  }

  void SetActivePieces(bool canDrag) {
    for (const auto& handle : _ingredientHandleList) handle.IngredientDrag->SetActiveDrag(canDrag);
  }

  void BringSkewer() {
    // The pieces are freed only when the skewer has arrived, so none can be threaded on one that
    // is still moving.
    GetCurrentSkewer().MoveIn({this, [this] { SetActivePieces(true); }});
    _popupHint->SetHint(GetCurrentSkewer().DataIngredient());
    _popupHint->MoveIn();
  }

  void Take(IngredientHandle& handle) {
    IngredientDrag& drag = *handle.IngredientDrag;
    // The last skewer stays done, and there is no current one after it.
    auto wanted = _isSingleSkewerDone ? std::nullopt : GetCurrentSkewer().GetCurrentIngredient();
    if (!wanted) return drag.ForceStopDrag();
    // A wrong piece costs a mistake and ends the drag before anything is taken from the plate.
    if (drag.Type() != wanted) {
      HeartHandler::Instance().Wrong();
      HeartHandler::Instance().ReadyForNextStep();
      return drag.ForceStopDrag();
    }
    _isDetect = false;
    HeartHandler::Instance().Correct();
    PlayIfAny(ESound::SFX_Place);
    drag.GetModel().SetActive(true);
    // The real piece is hidden but stays on its plate until Thread removes it, so a miss can
    // simply show it again.
    handle.CurrentHoldingIngredient = handle.Plate->GetIngredient();
    handle.SetActiveIngredient(false);
    _popupHint->MoveOut();
  }

  void Thread(IngredientHandle& handle) {
    // Set before the drag is stopped, because LetGo chooses the way back by it.
    _isDetect = true;
    handle.IngredientDrag->ForceStopDrag();
    // RemoveIngredient hides the piece and the handle forgets it, so it ends up hidden whether
    // putBack runs before or after this.
    handle.RemoveCurrentIngredient();
    PlayIfAny(ESound::SFX_Place);
    handle.IngredientDrag->Results().at(0)->Object().FindAbove<SkewerHint>()->StartSkewer();
    HeartHandler::Instance().ReadyForNextStep();
  }

  void LetGo(IngredientHandle& handle) {
    if (!_isSingleSkewerDone) _popupHint->MoveIn();
    IngredientDrag& drag = *handle.IngredientDrag;
    Callback<> putBack(this, [&handle] {
      handle.IngredientDrag->GetModel().SetActive(false);
      handle.SetActiveIngredient(true);
    });
    // After a hit the carrier goes back with an argument of zero, after a miss in the usual way.
    // Both end in putBack, which hides the carried picture and shows the piece if one is still
    // held.
    _isDetect ? drag.ResetPosition(0.0f, putBack) : drag.ResetPosition(true, putBack);
  }

  // Called by OnDone at the end of the last slide. The pieces are locked, and the skewer itself is
  // now the thing to drag.
  void CheckCompleteSkewer() {
    _isSingleSkewerDone = true;
    _popupHint->MoveOut();
    SetActivePieces(false);
    SkewerHint& skewer = GetCurrentSkewer();
    skewer.SetActiveDrag(true);
    skewer.SetInitPosition();
    Offer(skewer, *this, [this] { PutOnTray(); });
    skewer.onBeginDrag.Add(&*_popupHint, &PopupHint::MoveOut);
    OnSkewerFull.Raise();
  }

  void PutOnTray() {
    PlayIfAny(ESound::SFX_BBQ_Drop);
    GetCurrentSkewer().DetectCollider2D()->SetEnabled(false);
    // Whether the place was the last is ignored here, since the count of skewers ends the step.
    // The tray may have places to spare, but not too few.
    _plate->Receive(GetCurrentSkewer(), {this, [this](bool) { NextSkewer(); }});
  }

  void NextSkewer() {
    // With three skewers the index goes to 1 and 2 for the next ones, and 3 ends the step.
    // _isSingleSkewerDone then stays set, which keeps Take from asking for a skewer past the end.
    if (++_currentSkewerIndex == std::ssize(_skewerPrepareList)) return EndStep();
    HeartHandler::Instance().ReadyForNextStep();
    _isSingleSkewerDone = false;
    BringSkewer();
  }

  Ref<Plate2> _plate;
  std::vector<Ref<SkewerHint>> _skewerPrepareList;
  std::vector<Ref<SkewerWithSauce>> _skewerSauceList;
  std::vector<Ref<SkewerDrag>> _skewerGrillList;
  std::vector<IngredientHandle> _ingredientHandleList;
  SpriteTable _spriteDic;
  SpriteTable _spriteSauceDic;
  Ref<PopupHint> _popupHint;
  int _currentSkewerIndex = 0;
  bool _isSingleSkewerDone = false;
  bool _isDetect = false;

  BOOST_DESCRIBE_CLASS(SkewerIngredients, (StepBase), (OnSkewerFull), (),
                       (_plate, _skewerPrepareList, _skewerSauceList, _skewerGrillList, _ingredientHandleList,
                        _spriteDic, _spriteSauceDic, _popupHint, _currentSkewerIndex, _isSingleSkewerDone))
};
CONTENT_TYPE(SkewerIngredients);

}  // namespace BBQLevel
