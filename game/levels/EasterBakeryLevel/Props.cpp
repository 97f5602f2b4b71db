/*
 * Gives the props their behaviour: what a drag, a contact or a click does to them, and which event
 * tells the steps about it. The draggable ones share Carried, which lifts them in draw order and
 * drops their listeners before they fly off. Contact checks leave their hits in results, from
 * which the lid, the spoon and the pin draw their own conclusions. Blender, dough, bowl, oven and
 * cream hold the progress and report it by events.
 */
#include "game/levels/EasterBakeryLevel/Props.h"

#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/HeldWork.h"
#include "game/kits/common/PerFrame.h"

namespace MakingCakeLevel {

CONTENT_TYPE(Carried);
CONTENT_TYPE(Lid);
CONTENT_TYPE(OpenObject);
CONTENT_TYPE(Ingredient);
CONTENT_TYPE(Blender);
CONTENT_TYPE(BlendedObject);
CONTENT_TYPE(Spoon);
CONTENT_TYPE(RollingPin);
CONTENT_TYPE(Dough);
CONTENT_TYPE(Bowl);
CONTENT_TYPE(FillingObject);
CONTENT_TYPE(Pan);
CONTENT_TYPE(Oven);
CONTENT_TYPE(Cream);
CONTENT_TYPE(Salt);
CONTENT_TYPE(Sugar);
CONTENT_TYPE(Butter);
CONTENT_TYPE(Candy);
CONTENT_TYPE(DoughDrag);
CONTENT_TYPE(PipingBag);
CONTENT_TYPE(WaterGlass);
CONTENT_TYPE(Whisk);

namespace {

constexpr float kFlight = 0.2f;
constexpr int kHeldOrder = 55;

void Play(ESound sound) { AudioManager::Instance().PlaySound(sound); }

// The object's clip runs only while it is worked on, and its end is told once.
void BeginWork(Component& thing, const std::string& clip, ESound sound, Event<>& onDone) {
  ClipPlayer& clips = *thing.Object().Get<ClipPlayer>();
  clips.Play(clip);
  HeldWork::Of(thing).WhileMoving().Drives(clips).Sounds(sound);
  clips.OnEnd.Add(&thing, [&thing, &onDone] {
    HeldWork::Of(thing).End();
    onDone.Raise();
  });
}

void KeepWorking(SceneObject& thing) {
  // Called again for as long as the contact lasts; only the first call presses.
  if (HeldWork& work = HeldWork::Of(thing); !work.IsHeld()) work.Press();
}

}  // namespace

// ---- Carried

void Carried::ReturnWhenLetGo() {
  onEndDrag.Add(this, [this] { ResetPosition(true); });
}

void Carried::Retire() {
  SetActiveDrag(false);
  RemoveAllEvent();
  RemoveAllDoneEvent();
}

void Carried::FlyTo(Vec3 place, Callback<> onArrival) {
  // Retire comes first: otherwise letting go in flight would send it home, and a new contact could
  // start a second flight.
  Retire();
  Move(*this, place, kFlight).OnComplete(std::move(onArrival));
}

void Carried::PutAway() {
  Retire();
  ResetPosition(false);
}

void Carried::OnPointerDown() {
  if (!CanDrag()) return;
  Play(ESound::emc_Pick_up);
  _group->SetOrder(kHeldOrder);
  DragAndDropByInterface::OnPointerDown();
}

void Carried::OnFrame() {
  bool isHeld = _grip.isHeld && Pointer::IsHeld();
  if (!isHeld && !HasTweens(Object())) _group->SetOrder(_restOrder);
}

// ---- Containers

void Lid::CheckCollider() {
  Carried::CheckCollider();
  _isDetectObject = !results.empty();
}

void Lid::Shut() {
  _isDetectObject = true;
  Move(*this, InitResetPosition(), resetTime);
}

void OpenObject::SetIsOpen(bool value) {
  isOpen = value;
  OnOpen.Raise(value);
}

void OpenObject::Init() {
  lid->onEndDrag.Add(this, &OpenObject::OnLidDropped);
  lid->SetActiveDrag(true);
  lid->SetInitPosition();
}

void OpenObject::OnLidDropped() {
  // A lid dropped off its seat opens the container and stays where it is. Dropped on the seat it
  // shuts the container and goes back into place, and once the content is taken it is retired
  // there for good.
  SetIsOpen(!lid->IsDetectObject());
  if (isOpen) return;
  if (_isDone) lid->Retire();
  lid->ResetPosition();
}

void Blender::PutIngredient(IngredientType content) {
  auto picture =
      std::ranges::find_if(ingredientList, [&](const auto& one) { return one->Type() == content; });
  if (picture != ingredientList.end()) (*picture)->Object().SetActive(true);
  // Content without a picture counts as well. The equality makes the event fire once: with a
  // maximum of 6 the sixth call raises it and a seventh would not.
  if (++_currentIngredientCount == _maxInGredient) OnPutAllIngredient.Raise();
}

Task Blender::Blend(Callback<> onComplete) {
  lid->SetActiveDrag(false);
  lid->Shut();
  // Tells the listeners of OnOpen that the blender is shut. After the clip the lid is only
  // unlocked; it stays on until somebody lifts it.
  SetIsOpen(false);
  co_await Seconds(0.3);
  ClipRun blending = Object().Get<ClipPlayer>()->Play("Blend");
  co_await blending;
  lid->SetActiveDrag(true);
  onComplete();
}

// ---- Spoon

void Spoon::CheckCollider() {
  // One check serves two errands: an empty spoon looks for jars, a loaded one for the blender. So
  // the filter must be set before the overlap is taken.
  ChangeContactFilterLayer(_isScooping ? _dropLayer : _pickupLayer);
  results = detectCollider2D->Overlaps(contactFilter);
  if (results.empty()) return;
  if (!_isScooping) return DoScooping();
  if (Ref<Blender> blender = results[0]->Object().Get<Blender>()) DoDropping(*blender);
}

void Spoon::DoScooping() {
  Ref<OpenObject> jar = results[0]->Object().Get<OpenObject>();
  if (!jar || !jar->IsOpen() || jar->IsDone()) return;
  _isScooping = true;
  _ingredientType = jar->Type();
  ShowLoad();
  // Marked at the scoop and not at the drop, so a jar gives one spoonful.
  jar->SetDone();
}

void Spoon::DoDropping(Blender& container) {
  if (!container.IsOpen()) return;
  _isScooping = false;
  ++_currentDropCount;
  // May raise OnPutAllIngredient at once, so the filling step can end before the spoon raises its
  // own onDone, which by default comes with the second drop.
  container.PutIngredient(_ingredientType);
  ShowLoad();
  if (_currentDropCount >= _dropCount) onDone.Raise();
}

void Spoon::ShowLoad() {
  Play(ESound::emc_salt);
  _goSalt->SetActive(_isScooping && _ingredientType == IngredientType::Salt);
  _goSugar->SetActive(_isScooping && _ingredientType == IngredientType::Sugar);
}

// ---- Rolling and mixing

void RollingPin::CheckCollider() {
  Carried::CheckCollider();
  if (results.empty()) _onNotDetect();
}

void Dough::OnFirstFrame() { BeginWork(*this, "Roll", ESound::emc_wiping, OnRollingDone); }
void Dough::DoRolling() { KeepWorking(*this); }
void Dough::StopRolling() { HeldWork::Of(*this).Release(); }

void Bowl::OnFirstFrame() { BeginWork(*this, "Mix", ESound::Egg_Beat_Bowl, OnDoneMix); }
void Bowl::DoMixing() { KeepWorking(*this); }
void Bowl::StopMixing() { HeldWork::Of(*this).Release(); }

void FillingObject::PlayAnimation(Callback<> onComplete) {
  _animationEvent->OnEndEvent.Add(this, [this, onComplete] {
    _animationEvent->OnEndEvent.Clear();
    onComplete();
  });
  FlyTo(_tfStartAnimation->Position(), {this, [this] { _animation->Play(_animationName); }});
}

// ---- Oven

void Oven::SubcribeButton() {
  _btnDoor->OnClick.Add(this, &Oven::ClickDoor);
  _btn1->OnClick.Add(this, &Oven::ClickButton1);
  _btn2->OnClick.Add(this, &Oven::ClickButton2);
  _btn3->OnClick.Add(this, &Oven::ClickButton3);
}

// Pulled out too early, it slides back in.
void Oven::SetPan(Ref<Pan> pan) {
  _pan = pan;
  _pan->SetInitPosition();
  _pan->ReturnWhenLetGo();
  DoBaking();
}

void Oven::ClickDoor() {
  Play(ESound::emc_Block_01);
  _isOpen = !_isOpen;
  _goDoorOpen->SetActive(_isOpen);
  _goDoorShut->SetActive(!_isOpen);
  if (_pan) _pan->SetActiveDrag(_isOpen);
  DoBaking();
}

void Oven::Press(bool& isOn) {
  // A button only goes on. Pressed again it does nothing, not even a sound, until DoneCook puts
  // all three out.
  if (std::exchange(isOn, true)) return;
  Play(ESound::emc_BtnClick);
  ShowLamps();
  DoBaking();
}

void Oven::ShowLamps() {
  _lamps.at(0)->SetActive(_isButton1On);
  _lamps.at(1)->SetActive(_isButton2On);
  _lamps.at(2)->SetActive(_isButton3On);
}

void Oven::DoBaking() {
  // Asked again after each change of pan, door or button, so their order does not matter. IsBaking
  // stays true until the pan has been taken out, so the same pan is not baked twice in one stay.
  if (_isOpen || !_isButton1On || !_isButton2On || !_isButton3On || !_pan || _pan->IsBaking) return;
  OnStartBake.Raise();
  _btnDoor->SetInteractable(false);
  _pan->IsBaking = true;
  // From now on the pan looks for the table, so its onDone means that it is being taken out.
  _pan->ChangeLayer(PlacingType::Table);
  _pan->SetActiveDrag(false);
  _pan->onDone.Add(this, &Oven::TakeOutPan);
}

void Oven::DoneCook() {
  _btnDoor->SetInteractable(true);
  _isButton1On = _isButton2On = _isButton3On = false;
  ShowLamps();
}

// From here on the door has no say over the pan.
void Oven::TakeOutPan() {
  Ref<Pan> pan = std::exchange(_pan, {});
  pan->FlyToTarget({this, [this, pan] {
                      OnTakeOutPan.Raise();
                      pan->IsBaking = false;
                      pan->CurrentPlacing = PlacingType::Table;
                    }});
}

// ---- Cream

void Cream::DoApplyCream() {
  if (!_collider2D->IsEnabled()) return;
  // With the default 0.01 at 60 frames a second, growth from nothing takes 100 frames, about 1.7
  // seconds. The collider doubles as the mark of an unfinished cream, so OnCreamDone comes once.
  float size = _model->Scale().x + PerFrame(_inscreaseAmount);
  _model->SetScale(std::min(size, 1.0f));
  if (size < 1) return;
  KillTweens(*_model);
  _collider2D->SetEnabled(false);
  OnCreamDone.Raise();
}

void Cream::GrowToFull() {
  // The tween ends at scale 1, so the DoApplyCream that follows finds a size of at least 1 and
  // goes straight to the finish.
  if (_collider2D->IsEnabled()) Scale(*_model, 1, 0.3f).OnComplete({this, &Cream::DoApplyCream});
}

}  // namespace MakingCakeLevel
