/*
 * Plays a jigsaw in steps: a tap opens a window and the wind takes the pieces, they are collected
 * in a garden, a box is opened, and the pieces it throws out are laid in their places. Bush and
 * Box draw at random from lists that shrink, while CollectPiece shortens its own list as pieces
 * arrive. Pickups and jigsaw pieces report through callbacks that the collecting step and the box
 * set in Init, so Init has to come before the player touches them.
 */
#include "engine/base/Random.h"
#include "engine/draw/Shapes.h"
#include "engine/motion/TweenPlayer.h"
#include "game/framework/AudioManager.h"
#include "game/framework/UIManager.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/phase/Button2D.h"
#include "game/kits/phase/LimitMovementArea.h"
#include "game/kits/phase/StepBase.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

namespace PictureLevel {

using QoxCommon::Button2D;

static void Play(ESound sound) { AudioManager::Instance().PlaySound(sound); }

// Takes one out of a list that isn't empty.
template <class T>
static Ref<T> TakeAny(std::vector<Ref<T>>& list) {
  // The size itself is the upper bound, so this relies on Range leaving it out for whole numbers:
  // three entries give places 0 to 2. The entry is copied before erase, which makes the iterator
  // invalid.
  auto place = list.begin() + Random::Range(0, static_cast<int>(list.size()));
  Ref<T> taken = *place;
  list.erase(place);
  return taken;
}

// The wind blows a jigsaw out of the window; its pieces are found and put together. The template wins it.
class EasterPictureLevel : public Cooking::QoxCommon::DishLevel {
 public:
  void StartLevel() override {
    HeartHandler::Instance().ShowHeart(false);
    DishLevel::StartLevel();
  }

  BOOST_DESCRIBE_CLASS(EasterPictureLevel, (Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(EasterPictureLevel);

// ---- The window

class PiecesFlyHandler : public StepBase {
 public:
  // Pieces start 0.2 seconds apart. Each begins to fade 0.6 seconds after its start and takes 0.4,
  // so it is gone after one second. The last one has 0.2 plus 1 seconds before the camera moves,
  // which is enough.
  Task AnimStart() {
    Play(ESound::Picture_Openwindow);
    co_await MoveX(*_tfDoor, 2.3f, 0.5f).Local();
    Play(ESound::Picture_Wind);
    _windEffect->SetActive(true);
    for (const auto& piece : _pieceList) {
      piece->Play();
      Fade(*piece->Object().Get<Picture>(), 0, 0.4f).Delay(0.6f);
      co_await Seconds(0.2);
    }
    co_await Seconds(1);
    CameraController::Instance().SetSizeWithTween(3, 1);
    CameraController::Instance().DoPosition(0, 2, 0.5f);
    Fade(*_srFlash, 1, 1.1f);
    // As long as the flash takes to reach full strength, so the step ends behind it and the flash
    // is hidden only afterwards.
    co_await Seconds(1.1);
    EndStep();
    _srFlash->Object().SetActive(false);
  }

  void OnColliderDown() override {
    if (UIManager::Instance().IsPointerOverUIObject() || stepState != ::StepState::Playing) return;
    Run(AnimStart());
    // The step goes on playing throughout the animation, so the state test above wouldn't stop a
    // second tap from starting it again. The collider does.
    _tapCollider->SetEnabled(false);
  }
  void OnTeardown() override {
    AudioManager::Instance().StopSound(ESound::Picture_Openwindow);
    AudioManager::Instance().StopSound(ESound::Picture_Wind);
  }

 private:
  Ref<SceneObject> _tfDoor;
  std::vector<Ref<TweenPlayer>> _pieceList;
  Ref<Collider> _tapCollider = ".";
  Ref<Picture> _srFlash;
  Ref<SceneObject> _windEffect;

  BOOST_DESCRIBE_CLASS(PiecesFlyHandler, (StepBase), (), (),
                       (_tfDoor, _pieceList, _tapCollider, _srFlash, _windEffect))
};
CONTENT_TYPE(PiecesFlyHandler);

// ---- The garden

class PiecePickup : public Component {
 public:
  // The action runs at the first click only.
  void Init(Callback<> onClick) {
    OnClick = std::move(onClick);
    _btnCollect->AddClickEvent({this, &PiecePickup::Collect});
  }
  // Slides the picture from its offset in the scene to the middle of its pickup; the pickup's own
  // object stays where it is.
  void ShowInBush() { Move(Model(), {}, 0.2f).Local(); }
  Picture& Model() const { return *_spriteModel; }

 private:
  void Collect() {
    if (_goMask) _goMask->SetActive(false);
    Model().SetOrder(_sortingPickup);
    // The stored action is swapped for an empty one before it runs, so a later click finds nothing
    // left to do.
    std::exchange(OnClick, {})();
    Play(ESound::Picture_CollectItem);
    VibrationManager::Instance().Vibrate(50);
  }

  Callback<> OnClick;
  Ref<Button2D> _btnCollect = ".";
  Ref<Picture> _spriteModel;
  Ref<SceneObject> _goMask;  // what half hides it
  int _sortingPickup = 100;

  BOOST_DESCRIBE_CLASS(PiecePickup, (Component), (), (), (_btnCollect, _spriteModel, _goMask, _sortingPickup))
};
CONTENT_TYPE(PiecePickup);

// Each tap shakes one piece out.
class Bush : public Component {
 public:
  void ClickBush() {
    Play(ESound::Picture_Bush);
    // Off while the bush squashes, so one tap gives one piece. Reveal turns it on again only if
    // pieces are left, and the last piece leaves the bush dead to taps.
    _btnBush->SelfCollider2D().SetEnabled(false);
    ScaleY(*this, 0.95f, 0.2f).Loops(2, ELoop::BackAndForth).OnComplete({this, &Bush::Reveal});
  }

  // Added on enabling and removed on disabling, as a pair, so that switching the bush off and on
  // doesn't leave two handlers and shake out two pieces at a tap.
  void OnEnabled() override { _btnBush->AddClickEvent({this, &Bush::ClickBush}); }
  void OnDisabled() override {
    if (_btnBush) _btnBush->RemoveClickEvent({this, &Bush::ClickBush});
  }

 private:
  void Reveal() {
    if (_pieceInBushList.empty()) return;
    Ref<PiecePickup> pickup = TakeAny(_pieceInBushList);
    pickup->Object().SetActive(true);
    pickup->ShowInBush();
    _btnBush->SelfCollider2D().SetEnabled(!_pieceInBushList.empty());
  }

  std::vector<Ref<PiecePickup>> _pieceInBushList;
  Ref<Button2D> _btnBush = ".";

  BOOST_DESCRIBE_CLASS(Bush, (Component), (), (), (_pieceInBushList, _btnBush))
};
CONTENT_TYPE(Bush);

class CollectPiece : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    // Piece and slot are paired by index here and captured by value, so later removals from
    // _pieceList can't shift a piece to another slot. There must be at least as many positions as
    // pieces, or at() throws.
    for (std::size_t i = 0; i < _pieceList.size(); ++i) {
      _pieceList[i]->Init(
          {this, [this, pickup = _pieceList[i], slot = _positions.at(i)] { Run(Bring(pickup, slot)); }});
    }
    CameraController::Instance().SetSize(5, true);
    CameraController::Instance().SetPosition(0, 0);
  }

 private:
  Task Bring(Ref<PiecePickup> pickup, Ref<SceneObject> slot) {
    co_await Move(*pickup, slot->Position(), 0.5f);
    pickup->Object().SetParent(_tfCollect.OrNull());
    // Removed on arrival, not at the click. Several pieces may be under way at once and arrive in
    // any order; the one that empties the list ends the step.
    std::erase(_pieceList, pickup);
    if (_pieceList.empty()) EndStep();
  }

  std::vector<Ref<PiecePickup>> _pieceList;  // those that haven't arrived yet
  std::vector<Ref<SceneObject>> _positions;
  Ref<SceneObject> _tfCollect;

  BOOST_DESCRIBE_CLASS(CollectPiece, (StepBase), (), (), (_pieceList, _positions, _tfCollect))
};
CONTENT_TYPE(CollectPiece);

// ---- The table

class StepOpenBox : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    _boxButton->AddClickEvent({this, &StepOpenBox::OnClickBox});
  }

  void OnClickBox() {
    Play(ESound::Picture_Pop);
    // Handler and collider both go, so the box opens and the step ends just once.
    _boxButton->RemoveClickEvent({this, &StepOpenBox::OnClickBox});
    _boxButton->SelfCollider2D().SetEnabled(false);
    _boxAnimation->Play();
    EndStep();
  }

 private:
  Ref<Button2D> _boxButton;
  Ref<TweenPlayer> _boxAnimation;

  BOOST_DESCRIBE_CLASS(StepOpenBox, (StepBase), (), (), (_boxButton, _boxAnimation))
};
CONTENT_TYPE(StepOpenBox);

// Its filter names its own place in the picture, and no other.
class Piece : public DragAndDropByInterface {
 public:
  Event<> OnFirstOut;  // it has landed as the first of its box
  Event<> OnPlaced;

  // Keeps the outcome of the base check as a flag, which Box::Place reads when the piece is
  // dropped. When it is true, Results() has a front entry to move to.
  void CheckCollider() override {
    DragAndDropByInterface::CheckCollider();
    _isTouchedPosition = !results.empty();
  }
  bool IsTouchedPosition() const { return _isTouchedPosition; }
  void SetSortingDone() { Object().Get<DrawGroup>()->SetOrder(_sortingWhenDone); }
  void PlayEffect() { _effect->Play(); }

 private:
  int _sortingWhenDone = 0;
  bool _isTouchedPosition = false;
  Ref<Effect> _effect;

  BOOST_DESCRIBE_CLASS(Piece, (DragAndDropByInterface), (OnFirstOut, OnPlaced, PlayEffect), (),
                       (_sortingWhenDone, _effect))
};
CONTENT_TYPE(Piece);

// Throws its pieces out, four at a tap, and counts those that find their places. It rests at a scale of 0.5.
class Box : public Component {
 public:
  Event<> OnDone;

  void Init(std::function<Vec2()> getPosition) {
    _onGetPosition = std::move(getPosition);
    // Taken before the first throw, because _pieceList shrinks with each one. Throw and Place both
    // need the full number later.
    _maxPieces = static_cast<int>(_pieceList.size());
    for (const Ref<Piece>& piece : _pieceList) {
      piece->SetActiveDrag(false);
      piece->SetCallbackWithAction({this, [] { Play(ESound::Picture_Pop6); }}, {},
                                   {this, [this, piece] { Run(Place(piece)); }});
    }
    AddEventThrow();
  }

  void ThrowPiece() {
    // A squash that began inside another would leave the box flatter for good.
    _squash.Complete();
    if (_pieceList.empty()) return;
    VibrationManager::Instance().Vibrate(50);
    Play(ESound::Picture_Pop);
    // Two loops of 0.1 seconds, down and back up, so the pieces leave 0.2 seconds after the tap.
    _squash = ScaleY(*this, 0.45f, 0.1f).Loops(2, ELoop::BackAndForth).OnComplete({this, &Box::ThrowSome});
  }

  void AddEventThrow() { _btnThrow->AddClickEvent({this, &Box::ThrowPiece}); }
  void RemoveEventThrow() { _btnThrow->RemoveClickEvent({this, &Box::ThrowPiece}); }

 private:
  // Ten pieces leave in throws of four, four and two, and the box hides itself with the third.
  // Each piece gets a landing point of its own.
  void ThrowSome() {
    Play(ESound::Picture_RollPaper);
    for (int i = 0; i < 4 && !_pieceList.empty(); ++i) {
      Vec2 point = _onGetPosition();
      Run(Throw(TakeAny(_pieceList), point));
    }
    if (_pieceList.empty()) Object().SetActive(false);
  }

  Task Throw(Ref<Piece> piece, Vec2 point) {
    // TakeAny has already removed this piece, so for the first of twelve the list holds eleven. It
    // has to be worked out before the first wait, since the other throws shorten the list during
    // the flight.
    const bool isFirst = std::ssize(_pieceList) == _maxPieces - 1;
    piece->Object().SetParent(_parentAfterThrow.OrNull());
    Scale(*piece, 1, 0.2f);
    co_await Move(*piece, point, 0.2f);
    // Dragging and the movement limit come on only after landing, so that neither interferes with
    // the flight.
    piece->SetActiveDrag(true);
    piece->Object().Get<LimitMovementArea>()->SetEnabled(true);
    if (isFirst) piece->OnFirstOut.Raise();
  }

  // Runs when a piece is dropped. Away from its place it returns at once, and the piece stays
  // draggable for another try. On its place, dragging and callbacks are removed before the glide,
  // so it can't be lifted again or counted twice.
  Task Place(Ref<Piece> piece) {
    if (!piece->IsTouchedPosition()) co_return;
    VibrationManager::Instance().Vibrate(100);
    Play(ESound::Picture_PlacePiece);
    piece->SetSortingDone();
    piece->SetActiveDrag(false);
    piece->RemoveAllEvent();
    piece->OnPlaced.Raise();
    co_await Move(*piece, piece->Results().front()->Position(), 0.2f);
    piece->PlayEffect();
    // Counted after the glide, so OnDone waits until the last piece lies in its place. Of twelve
    // pieces, the first eleven return here.
    if (++_currentPieceCount < _maxPieces) co_return;
    RemoveEventThrow();
    OnDone.Raise();
  }

  std::function<Vec2()> _onGetPosition;
  std::vector<Ref<Piece>> _pieceList;  // those that are still in it
  Ref<Button2D> _btnThrow = ".";
  Ref<SceneObject> _parentAfterThrow;
  int _maxPieces = 0;
  int _currentPieceCount = 0;
  Tween _squash;

  BOOST_DESCRIBE_CLASS(Box, (Component), (OnDone), (), (_pieceList, _btnThrow, _parentAfterThrow))
};
CONTENT_TYPE(Box);

class AssemblingPieces : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    _box->OnDone.Add(this, &Step::EndStep);
    _box->Init([this] { return GetPosition(); });
  }

  // Picks a random point in the upright rectangle between the two markers and drops z. Markers at
  // (-2, -1) and (2, 3) give x from -2 to 2 and y from -1 to 3. _tfMin must be the lower left one.
  Vec2 GetPosition() const {
    Vec3 low = _tfMin->Position();
    Vec3 high = _tfMax->Position();
    return {Random::Range(low.x, high.x), Random::Range(low.y, high.y)};
  }

 protected:
  // Swaps the loose pieces for the whole picture and holds back the base Finish until its shine
  // has played through. The result object must carry a TweenPlayer, since its duration sets the
  // wait.
  void Finish() override {
    _box->OnDone.Remove(this, &Step::EndStep);
    _goPieceHolder->SetActive(false);
    _goResult->SetActive(true);
    Ref<TweenPlayer> shine = _goResult->Get<TweenPlayer>();
    shine->Restart();
    Play(ESound::Picture_Success);
    After(shine->Duration(), [this] { StepBase::Finish(); });
  }

 private:
  Ref<SceneObject> _goPieceHolder;
  Ref<SceneObject> _goResult;  // its tweens are its shine
  Ref<Box> _box;
  Ref<SceneObject> _tfMax;
  Ref<SceneObject> _tfMin;

  BOOST_DESCRIBE_CLASS(AssemblingPieces, (StepBase), (), (),
                       (_goPieceHolder, _goResult, _box, _tfMax, _tfMin))
};
CONTENT_TYPE(AssemblingPieces);

}  // namespace PictureLevel
