// Scraps of silver are gathered, melted and cast.
#include "engine/draw/Effect.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/Button2D.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/Fetching.h"
#include "game/kits/phase/StepBase.h"
#include "game/levels/RingLevel/Tools.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::DiamondRingLevel {

// A piece on the table and its counterpart in the pan share an id. Only the latter has the two glows.
class Silver : public Component {
 public:
  int Id() const { return _id; }
  ::Collider& Collider() const { return *_collider; }
  Picture& Model() const { return *_model; }
  // Read without a check, as is Model3, so it may be asked only of a piece whose glows are set.
  Picture& Model2() const { return *_model2; }
  Picture& Model3() const { return *_model3; }
  void SetAlphaModel1(float alpha) { _model->SetAlpha(alpha); }
  void SetAlphaModel2(float alpha) { _model2->SetAlpha(alpha); }
  void SetAlphaModel3(float alpha) { _model3->SetAlpha(alpha); }

 private:
  int _id = 0;
  Ref<::Collider> _collider;
  Ref<Picture> _model = ".";
  Ref<Picture> _model2;
  Ref<Picture> _model3;

  BOOST_DESCRIBE_CLASS(Silver, (Component), (), (), (_id, _collider, _model, _model2, _model3))
};
CONTENT_TYPE(Silver);

// What lies in the pan. Each piece is drawn above those that came before it.
class SilverHolder : public Component {
 public:
  // Matches by id and not by object. The first match wins, so a second piece with the same id
  // would never be found; an unknown id gives an empty Ref.
  Ref<Silver> GetSilverInPan(const Silver& silver) const {
    auto found = std::ranges::find(_silverList, silver.Id(), [](const auto& piece) { return piece->Id(); });
    return found == _silverList.end() ? Ref<Silver>() : *found;
  }

  void ActiveSilverInPan(const Silver& silver) {
    Ref<Silver> piece = GetSilverInPan(silver);
    // A piece without a counterpart is passed over and uses up no drawing order.
    if (!piece) return;
    for (Picture* model : {&piece->Model(), &piece->Model2(), &piece->Model3()})
      model->SetOrder(_currentOrder);
    // All three pictures of a piece share one order. With _minOrder at 4, the first piece to land
    // gets 4 and the second gets 5, whatever their places in the list.
    ++_currentOrder;
    piece->Object().SetActive(true);
  }

  // This and the two below reach every listed piece, shown or not.
  void SetAlphaModel1(float alpha) {
    for (const auto& piece : _silverList) piece->SetAlphaModel1(alpha);
  }
  void SetAlphaModel2(float alpha) {
    for (const auto& piece : _silverList) piece->SetAlphaModel2(alpha);
  }
  void SetAlphaModel3(float alpha) {
    for (const auto& piece : _silverList) piece->SetAlphaModel3(alpha);
  }

  // Set on waking and not in the initialiser, so that a _minOrder given by the content is the one
  // that counts.
  void OnWake() override { _currentOrder = _minOrder; }

 private:
  std::vector<Ref<Silver>> _silverList;
  int _minOrder = 4;
  int _currentOrder = 0;

  BOOST_DESCRIBE_CLASS(SilverHolder, (Component), (), (), (_silverList, _minOrder))
};
CONTENT_TYPE(SilverHolder);

class Tong : public Fetching<DragAndDropByCollider> {
 public:
  void CloseTong() { Spread(0); }
  void OpenTong() { Spread(2); }
  void SetActiveSilverCollider(Silver& silver, bool isEnabled) { silver.Collider().SetEnabled(isEnabled); }
  SceneObject& TfSilverHolder() const { return *_tfSilverHolder; }

  // The first active child counts as the piece in the grip, and an empty Ref means there is none.
  // This holds because Drop moves a piece to another parent as soon as it is let go.
  Ref<Silver> GetCurrentSilverHolding() const {
    for (SceneObject* child : _tfSilverHolder->Children()) {
      if (child->IsActive()) return child->Get<Silver>();
    }
    return {};
  }

 private:
  void ShowHolding(bool isHolding) override { isHolding ? CloseTong() : OpenTong(); }
  // The arms mirror each other: an angle of 2 turns the back one to 2 and the front one to -2, and
  // 0 closes them. The old tweens are killed first, or a grab and a drop within 0.1 s would leave
  // two turns pulling at the same arm.
  void Spread(float angle) {
    KillTweens(*_tfTongBack);
    KillTweens(*_tfTongFront);
    TurnTo(*_tfTongBack, {0, 180, angle}, 0.1f).Local();
    TurnTo(*_tfTongFront, {0, 180, -angle}, 0.1f).Local();
  }

  Ref<SceneObject> _tfTongBack;
  Ref<SceneObject> _tfTongFront;
  Ref<SceneObject> _tfSilverHolder;

  BOOST_DESCRIBE_CLASS(Tong, (Fetching<DragAndDropByCollider>), (), (),
                       (_tfTongBack, _tfTongFront, _tfSilverHolder))
};
CONTENT_TYPE(Tong);

// Over at the first release after the last piece.
class PutSilverToPan : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    _tong->SetActiveDrag(false);
    _tong->SetCallbackWithAction({}, {}, {this, &PutSilverToPan::Release});
    // Only noted here. Release reads the flag, so the tongs stay in the player's hand until they
    // are let go.
    _tong->SetCallbackDone({this, [this] { isInteractionDone = true; }});
    _tong->SetInteract({this, &PutSilverToPan::PickUp}, {this, &PutSilverToPan::Drop});
  }

  void StartStep() override {
    Offer(*_tong);
    StepBase::StartStep();
  }

 private:
  void PickUp() {
    Play(ESound::DiamondRing_Tweezers);
    SceneObject& piece = _tong->Results().front()->Object();
    // The parent must change before the local position and angles are zeroed, since zero is meant
    // in the frame of the tongs.
    piece.SetParent(&_tong->TfSilverHolder());
    piece.Get<Picture>()->SetOrder(_silverPickupOrder);
    piece.SetLocalPosition({});
    piece.SetLocalAngles({});
  }

  // Sends the held piece to the place of its counterpart in the pan and swaps the two on landing.
  // It relies on a piece being held and on the pan having one with the same id, as both results
  // are used unchecked.
  void Drop() {
    Ref<Silver> piece = _tong->GetCurrentSilverHolding();
    // A dropped piece can't be fetched a second time.
    _tong->SetActiveSilverCollider(*piece, false);
    // Taken out of the tongs at once and not on landing, so that GetCurrentSilverHolding doesn't
    // return it while it is still in flight.
    piece->Object().SetParent(&Object());
    SceneObject& place = _silverHolder->GetSilverInPan(*piece)->Object();
    // The Ref is captured by value because Drop has long returned when the move completes.
    auto land = [this, piece] {
      VibrationManager::Instance().Vibrate(150);
      Play(ESound::DiamondRing_PutIn);
      _silverHolder->ActiveSilverInPan(*piece);
      piece->Object().SetActive(false);
    };
    Turn(*piece, place.Angle(), 0.2f);
    // Only the move reports its end; the turn has the same 0.2 s and needs no callback of its own.
    Move(*piece, place.Position(), 0.2f).OnComplete({this, land});
  }

  void Release() {
    if (!isInteractionDone) return _tong->ResetPosition();
    Retire(*_tong);
    // The step ends when the tongs have faded, not at the release.
    DragObjectHelper::FadeAway(*_tong, 0.5f, {this, &Step::EndStep});
  }

  Ref<Tong> _tong;
  Ref<SilverHolder> _silverHolder;
  // Lifts the held piece over those in the pan. They count up from 4 by default, so seven of them,
  // 4 to 10, stay below 11.
  int _silverPickupOrder = 11;

  BOOST_DESCRIBE_CLASS(PutSilverToPan, (StepBase), (), (), (_tong, _silverHolder, _silverPickupOrder))
};
CONTENT_TYPE(PutSilverToPan);

class CookSilver : public StepBase {
 public:
  void StartStep() override {
    _button2D->AddClickEvent({this, &CookSilver::TurnOnStove});
    StepBase::StartStep();
  }

  void TurnOnStove() {
    // Taken off before cooking starts, so a second tap can't run Cook twice.
    _button2D->RemoveClickEvent({this, &CookSilver::TurnOnStove});
    Run(Cook());
  }

 private:
  // Each awaited tween holds back the lines after it. With the default times the knob takes 0.5 s,
  // the pan 0.5 s, the two glows 0.25 s each and the melting 0.5 s, so the fire burns for 1.5 s
  // and the liquid is ready after 2 s.
  Task Cook() {
    Play(ESound::DiamondRing_StoveOn);
    LoopSounds::Of(*this).Play(ESound::DiamondRing_GasStove);
    co_await TurnTo(*_tfButtonStove, {0, 0, -180}, _buttonRotateTime).Local();
    _fxFire->Play();
    co_await Fade(*_sprPanHeat, 1, _panHeatTime);
    // The glows come one after the other, since each is awaited inside the loop. Each takes half
    // of _liquidMeltingTime.
    for (auto setAlpha : {&SilverHolder::SetAlphaModel2, &SilverHolder::SetAlphaModel3}) {
      Tween glow = Animate(*this, 0, 1, _liquidMeltingTime * 0.5f,
                           [this, setAlpha](float alpha) { ((*_silverHolder).*setAlpha)(alpha); });
      co_await glow;
    }
    // Not awaited, so the pieces shrink while the liquid below grows over the same time.
    Scale(*_silverHolder, Vec3{0.5f, 0, 0}, _liquidMeltingTime);
    Tween melt = Scale(*_tfLiquidStart, 1.f, _liquidMeltingTime).OnUpdate({this, &CookSilver::FadePieces});
    co_await melt;
    _tfLiquidStart->SetActive(false);
    _goLiquidEnd->SetActive(true);
    // Not awaited either: the step ends while the knob is still turning back.
    Turn(*_tfButtonStove, 360, _buttonRotateTime).Local();
    Play(ESound::DiamondRing_StoveOn);
    LoopSounds::Of(*this).Stop(ESound::DiamondRing_GasStove);
    EndStep();
  }

  // Uses the growing liquid as the measure of progress: at a scale of 0.25 the pieces have an
  // alpha of 0.75, and at 1 they are gone. The liquid should start at scale 0, or the pieces would
  // jump to a lower alpha on the first update.
  void FadePieces() {
    float alpha = 1 - _tfLiquidStart->Scale().x;
    _silverHolder->SetAlphaModel1(alpha);
    _silverHolder->SetAlphaModel2(alpha);
    _silverHolder->SetAlphaModel3(alpha);
  }

  Ref<::QoxCommon::Button2D> _button2D;
  Ref<SceneObject> _tfButtonStove;
  Ref<SceneObject> _tfLiquidStart;
  Ref<SceneObject> _goLiquidEnd;
  Ref<Effect> _fxFire;
  Ref<Picture> _sprPanHeat;
  Ref<SilverHolder> _silverHolder;
  float _buttonRotateTime = 0.5f;
  float _panHeatTime = 0.5f;
  float _liquidMeltingTime = 0.5f;

  BOOST_DESCRIBE_CLASS(CookSilver, (StepBase), (), (),
                       (_button2D, _tfButtonStove, _tfLiquidStart, _goLiquidEnd, _fxFire, _sprPanHeat,
                        _silverHolder, _buttonRotateTime, _panHeatTime, _liquidMeltingTime))
};
CONTENT_TYPE(CookSilver);

// They grip the pan first; from then on it is the pan that looks for the target.
class Pliers : public DragAndDropByCollider {
 public:
  void SetCallbackPickup(Callback<> callback) { _onPickup = std::move(callback); }

  // Leaves exactly one of the two grip colliders on. Both are turned off first and the wanted one
  // last, so it works for either of them.
  void SetSelfCollider(Collider& collider) {
    _beforePickupCollider->SetEnabled(false);
    _afterPickupCollider->SetEnabled(false);
    collider.SetEnabled(true);
    selfCollider2D = collider;
  }

  // Closes the open pliers to the angle of the model with the pan, so that the swap at the end
  // doesn't jump. Meanwhile the loose hot pan is kept at the detecting collider on every update.
  void DoAnimationPickup() {
    _goHotPan->SetActive(true);
    Turn(*_goModel1, _goModel2->Angle(), 0.2f)
        .Local()
        .OnUpdate({this, [this] { _goHotPan->SetPosition(detectCollider2D->Position()); }})
        .OnComplete({this, &Pliers::ChangeModelAndColliderAfterPickup});
  }

  void ChangeModelAndColliderAfterPickup() {
    _goModel2->SetActive(true);
    _goModel1->SetActive(false);
    _goHotPan->SetActive(false);
    SetSelfCollider(*_afterPickupCollider);
    _afterPickupCollider->SetSize(_sizeWithPan);
    _afterPickupCollider->SetOffset(_offsetWithPan);
  }

  // Stands in for the base check and has two phases. Before the grip, detectCollider2D looks for
  // _pickupLayer; after it, _selfColliderAfterPickup looks for _dropLayer. The first hit only
  // takes the pan, and a later one raises onDone.
  void CheckCollider() override {
    ChangeContactFilterLayer(_isPickup ? _dropLayer : _pickupLayer);
    results = (_isPickup ? _selfColliderAfterPickup : detectCollider2D)->Overlaps(contactFilter);
    if (results.empty()) return;
    if (_isPickup) return onDone.Raise();
    _onPickup();
    // Nothing clears this again, so the pliers keep the pan for good and _onPickup is called once.
    _isPickup = true;
    DoAnimationPickup();
  }

 private:
  Callback<> _onPickup;
  Ref<SceneObject> _goModel1;  // open
  Ref<SceneObject> _goModel2;  // with the pan
  Ref<SceneObject> _goHotPan;
  std::vector<std::string> _pickupLayer;
  std::vector<std::string> _dropLayer;
  Ref<Collider> _beforePickupCollider;
  Ref<Collider> _afterPickupCollider;
  Ref<Collider> _selfColliderAfterPickup;
  Vec2 _sizeWithPan;  // the pan is taken hold of like the pliers
  Vec2 _offsetWithPan;
  bool _isPickup = false;

  BOOST_DESCRIBE_CLASS(Pliers, (DragAndDropByCollider), (), (),
                       (_goModel1, _goModel2, _goHotPan, _pickupLayer, _dropLayer, _beforePickupCollider,
                        _afterPickupCollider, _selfColliderAfterPickup, _sizeWithPan, _offsetWithPan))
};
CONTENT_TYPE(Pliers);

class PutHotLiquidIntoPattern : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    _pliers->SetActiveDrag(false);
    Listen(*_pliers, {this, [this] { Run(Pour()); }});
    _pliers->SetCallbackPickup({this, &PutHotLiquidIntoPattern::Grip});
    // Once the clip runs, it sets the pace: its events start and stop the pouring sound, and its
    // end starts the cooling.
    Relay().OnPlaySoundEvent.Add(this, [] { Play(ESound::DiamondRing_LiquidPouring); });
    Relay().OnStopSoundEvent.Add(
        this, [] { AudioManager::Instance().StopSound(ESound::DiamondRing_LiquidPouring); });
    Relay().OnEndEvent.Add(this, [this] { Run(Cool()); });
  }

  void StartStep() override {
    Offer(*_pliers);
    StepBase::StartStep();
  }

 protected:
  void Finish() override {
    Relay().OnPlaySoundEvent.RemoveAll();
    Relay().OnStopSoundEvent.RemoveAll();
    Relay().OnEndEvent.RemoveAll();
    StepBase::Finish();
  }

 private:
  // Looked up anew at each call. The animator's object must carry an AnimationEvent, because the
  // result is used unchecked.
  QoxCommon::AnimationEvent& Relay() const {
    return *_patternAnimator->Object().Get<QoxCommon::AnimationEvent>();
  }

  // Runs just before the pliers show their own hot pan, so the pan on the stove vanishes in the
  // same call and is never seen twice.
  void Grip() {
    VibrationManager::Instance().Vibrate(150);
    Play(ESound::DiamondRing_Pliers);
    _goPan->SetActive(false);
  }

  Task Pour() {
    Retire(*_pliers);
    co_await Move(*_pliers, _tfMoveToPour->Position(), 0.2f);
    _pliers->Object().SetActive(false);
    // The coroutine finishes here but the step doesn't: the end event of the clip leads to Cool,
    // which ends it.
    _patternAnimator->SetBool("IsPouring", true);
  }

  Task Cool() {
    co_await Fade(*_sprLiquidCold, 1, 0.5f);
    // The hot liquid goes only when the cold picture covers it completely, so nothing shows
    // through.
    _goLiquidHot->SetActive(false);
    EndStep();
  }

  Ref<Pliers> _pliers;
  Ref<Picture> _sprLiquidCold;
  Ref<SceneObject> _goLiquidHot;
  Ref<SceneObject> _goPan;
  Ref<SceneObject> _tfMoveToPour;
  Ref<ClipPlayer> _patternAnimator;

  BOOST_DESCRIBE_CLASS(PutHotLiquidIntoPattern, (StepBase), (), (),
                       (_pliers, _sprLiquidCold, _goLiquidHot, _goPan, _tfMoveToPour, _patternAnimator))
};
CONTENT_TYPE(PutHotLiquidIntoPattern);

}  // namespace Tovari::DiamondRingLevel
