// The shell is pried off, what can't be eaten is picked out, and the body is halved.
#include "engine/scene/Clock.h"
#include "game/kits/common/GlideHome.h"
#include "game/levels/CrabLevel/CrabLevel.h"

namespace Tovari::CrabLevel::Step2 {

enum class ObjectType { CrabBody, CrabBodyOpener, Tweezers, LeftOver1, LeftOver2, LeftOver3, Scissor };
BOOST_DESCRIBE_ENUM(ObjectType, CrabBody, CrabBodyOpener, Tweezers, LeftOver1, LeftOver2, LeftOver3, Scissor)

class CrabBody : public LevelObject<ObjectType> {
 public:
  // Raised when the halves have come apart, not when the cut begins.
  Event<> OnCut;

  // Both targets are worked out at the call, from where the halves lie then: a left half at x =
  // -0.5 goes to -0.9. The move waits one second and takes another, so OnCut comes about two
  // seconds after the call. The halves share the same delay and duration, so it is enough that the
  // right one reports.
  void Cut() {
    MoveX(*_leftBody, _leftBody->Position().x - 0.4f, 1).Delay(1);
    MoveX(*_rightBody, _rightBody->Position().x + 0.4f, 1).Delay(1).OnComplete({this, [this] {
                                                                                  OnCut.Raise();
                                                                                }});
  }

 private:
  Ref<SceneObject> _leftBody;
  Ref<SceneObject> _rightBody;

  BOOST_DESCRIBE_CLASS(CrabBody, (LevelObject<ObjectType>), (OnCut), (), (_leftBody, _rightBody))
};
CONTENT_TYPE(CrabBody);

class CrabShellOpener : public DraggedObject<ObjectType> {
 public:
  // Angles of the opener in degrees: lying free, held in the hand, and with its head under the
  // shell.
  static constexpr float kResting = 180;
  static constexpr float kHeld = 130;
  static constexpr float kPrying = 110;

  // Called by the shell once it has come loose. The head is switched off before the turn to 90
  // begins, because the head's triggers set the opener's angle too. The fade waits until the
  // half-second turn is over.
  void PlayRemoveCrabShellAnimation() {
    _head->SetActive(false);
    SetInteractable(false);
    VibrationManager::Instance().Vibrate();
    Turn(*this, 90, 0.5f).OnComplete({this, [this] { FadeAway(*this, {}, kFlight); }});
  }

 protected:
  // The head's triggers do the prying, so it is switched on with the pick-up and off again with
  // the drop.
  void OnPickUp() override {
    Object().SetAngle(kHeld);
    _head->SetActive(true);
  }
  // The head goes first: leaving the shell turns the opener too.
  void OnDrop() override {
    _head->SetActive(false);
    Object().SetAngle(kResting);
  }

 private:
  Ref<SceneObject> _head;

  BOOST_DESCRIBE_CLASS(CrabShellOpener, (DraggedObject<ObjectType>), (), (), (_head))
};
CONTENT_TYPE(CrabShellOpener);

class CrabShell : public Component {
 public:
  // Raised after the shell has flown off, one second after it came loose.
  Event<> Removed;

  // One physics step of prying.
  void RemoveShell() {
    // The head goes on calling while it touches the shell, which stays there for another second as
    // it flies off.
    if (_isRemoved) return;
    // Progress is kept when the head leaves the shell. With the target at 2, prying for 1.5
    // seconds, letting go and prying for another 0.5 is enough.
    _progress += Clock::kFrame;
    // Calls come step after step, so a shake is started just when none is at hand; otherwise they
    // would pile up.
    if (!_shakingTween) _shakingTween = ShakeAngle(*this, 0.3f, 10);
    if (_progress < _progressTarget) return;
    // Set before anything is started, so that later calls stop at the check above and the shell is
    // removed once.
    _isRemoved = true;
    FlyAway();
    _opener->PlayRemoveCrabShellAnimation();
  }

 private:
  // The shake is killed first, so that it does not go on turning the shell in flight. Fade and
  // rise both last one second, so the shell is invisible by the time Removed goes out.
  void FlyAway() {
    _shakingTween.Kill();
    AudioHelper::PlaySoundIfNotPlaying(ESound::CrabLevel_OpenCrabBody);
    Fade(*_spriteRenderer, 0, 1);
    MoveY(*this, 2, 1).By().OnComplete({this, [this] { Removed.Raise(); }});
  }

  Ref<Picture> _spriteRenderer = ".";
  Ref<CrabShellOpener> _opener;
  float _progressTarget = 2;  // seconds
  float _progress = 0;
  bool _isRemoved = false;
  Tween _shakingTween;

  BOOST_DESCRIBE_CLASS(CrabShell, (Component), (Removed), (),
                       (_spriteRenderer, _opener, _progressTarget, _isRemoved))
};
CONTENT_TYPE(CrabShell);

// Links the opener to the shell through touch. Entering tilts the opener from 130 to 110, staying
// feeds RemoveShell, and leaving tilts it back to 130. Both the angle and the prying react to
// objects with a CrabShell alone.
class CrabShellOpenerHead : public Component {
 public:
  void OnTriggerEnter(Collider& other) override {
    if (other.Object().Get<CrabShell>()) _opener->Object().SetAngle(CrabShellOpener::kPrying);
  }
  void OnTriggerStay(Collider& other) override {
    // Each call adds one Clock::kFrame to the shell's progress, so it must not be made more than
    // once in a physics step.
    if (Ref<CrabShell> shell = other.Object().Get<CrabShell>()) shell->RemoveShell();
  }
  void OnTriggerExit(Collider& other) override {
    if (other.Object().Get<CrabShell>()) _opener->Object().SetAngle(CrabShellOpener::kHeld);
  }

 private:
  Ref<CrabShellOpener> _opener;

  BOOST_DESCRIBE_CLASS(CrabShellOpenerHead, (Component), (), (), (_opener))
};
CONTENT_TYPE(CrabShellOpenerHead);

// A piece is hidden while it is carried, and the tweezers show a picture of it instead. It comes
// back where it is dropped and fades there.
class CrabLeftOver : public LevelObject<ObjectType> {
 public:
  void OnPickUp() {
    // Stays off after the drop as well, so a piece that is fading cannot be taken again.
    _boxCollider2D->SetEnabled(false);
    SetActive(false);
  }
  void OnPutDown(Vec3 putDownPosition) {
    // Moved before it is shown, or it would appear for a moment at its old place.
    SetPosition(putDownPosition);
    SetActive(true);
    FadeAway(*this, _spriteRenderer, 0.5f);
  }

 private:
  Ref<Picture> _spriteRenderer = ".";
  Ref<Collider> _boxCollider2D = ".";

  BOOST_DESCRIBE_CLASS(CrabLeftOver, (LevelObject<ObjectType>), (), (), (_spriteRenderer, _boxCollider2D))
};
CONTENT_TYPE(CrabLeftOver);

// They take one piece at a touch, and drop it as soon as they are off the body.
class Tweezers : public DraggedObject<ObjectType> {
 public:
  Event<> OnRemovedAllLeftOver;

  void OnTriggerEnter(Collider& other) override {
    Ref<CrabLeftOver> piece = other.Object().Get<CrabLeftOver>();
    // With a piece already held, others that are touched are left where they are.
    if (_currentLeftOver || !piece) return;
    _currentLeftOver = piece;
    piece->OnPickUp();
    SetHoldingLeftOver(piece->Type);
  }
  // Leaving the body is what lets go of the piece. Leaving any other collider, or leaving the body
  // with nothing held, does nothing.
  void OnTriggerExit(Collider& other) override {
    if (_currentLeftOver && other.Object().Get<CrabBody>()) OnPutDownLeftOver();
  }

 private:
  // The type of the piece picks the picture that the tweezers show. A type other than the three
  // leftovers would leave the former picture in place.
  void SetHoldingLeftOver(ObjectType type) {
    VibrationManager::Instance().Vibrate();
    AudioManager::Instance().PlaySound(ESound::CrabLevel_Tweezers);
    _leftOverSpriteRenderer->Object().SetActive(true);
    if (type == ObjectType::LeftOver1) _leftOverSpriteRenderer->SetImage(_leftOver1);
    if (type == ObjectType::LeftOver2) _leftOverSpriteRenderer->SetImage(_leftOver2);
    if (type == ObjectType::LeftOver3) _leftOverSpriteRenderer->SetImage(_leftOver3);
  }

  // Counts the piece, puts it down and reports. The event comes last because its listener turns
  // the tweezers off.
  void OnPutDownLeftOver() {
    constexpr int kPieces = 3;
    ++_leftOverRemoveCount;
    _leftOverSpriteRenderer->Object().SetActive(false);
    // The exchange empties the tweezers before the piece is put down, which frees them for the
    // next one. The piece lands where its picture was shown.
    std::exchange(_currentLeftOver, {})->OnPutDown(_leftOverSpriteRenderer->Position());
    // The cast keeps the division from being cut to whole numbers: the bar goes to 0.33, 0.67 and
    // 1, where integers would give 0, 0 and 1.
    _progressBar->SetProgress(static_cast<float>(_leftOverRemoveCount) / kPieces);
    if (_leftOverRemoveCount == kPieces) OnRemovedAllLeftOver.Raise();
  }

  Ref<Picture> _leftOverSpriteRenderer;
  Image _leftOver1;
  Image _leftOver2;
  Image _leftOver3;
  Ref<ProgressBar> _progressBar;
  Ref<CrabLeftOver> _currentLeftOver;
  int _leftOverRemoveCount = 0;

  BOOST_DESCRIBE_CLASS(Tweezers, (DraggedObject<ObjectType>), (OnRemovedAllLeftOver), (),
                       (_leftOverSpriteRenderer, _leftOver1, _leftOver2, _leftOver3, _progressBar))
};
CONTENT_TYPE(Tweezers);

class Scissor : public DraggedObject<ObjectType> {
 public:
  // The collider follows the interactable state, so scissors that can't be used don't touch the
  // body either.
  void SetInteractable(bool canInteractable) override {
    DraggedObject::SetInteractable(canInteractable);
    _boxCollider2D->SetEnabled(canInteractable);
  }

  void OnTriggerEnter(Collider& other) override {
    Ref<CrabBody> body = other.Object().Get<CrabBody>();
    if (!body) return;
    // Switched off before the cut, so that a second touch does not start it again and move the
    // halves further.
    SetInteractable(false);
    body->Cut();
    Run(PlayCutSounds());
    // Starts one unit below the body, so that the scissors travel up across it.
    PlayCutAnimation(body->Position() + Vec3(0, -1, 0));
  }

 private:
  // Three snips, at 0, 0.2 and 0.4 seconds. The wait stands before the second and third, so the
  // first is heard at once.
  Task PlayCutSounds() {
    for (int snip = 0; snip < 3; ++snip) {
      if (snip > 0) co_await Seconds(0.2);
      AudioManager::Instance().PlaySound(ESound::CrabLevel_Scissors);
    }
  }

  // The scissors rise 2 units in 1.5 seconds and then fade for 0.3. The halves begin to part after
  // one second, while the scissors are still on their way up.
  void PlayCutAnimation(Vec3 startCutPos) {
    GlideHome::To(*this, startCutPos);
    _animator->Play("Cut");
    MoveY(*this, 2, 1.5f).By();
    After(1.5f, [this] { FadeAway(*this, {}, 0.3f); });
  }

  Ref<ClipPlayer> _animator = ".";
  Ref<Collider> _boxCollider2D = ".";

  BOOST_DESCRIBE_CLASS(Scissor, (DraggedObject<ObjectType>), (), (), (_animator, _boxCollider2D))
};
CONTENT_TYPE(Scissor);

class CrabLevelStep2 : public PropStep {
 public:
  // The turns run in this order, and each is started by the event that closes the one before.
  enum class Turn { OpenCrabBody, TakeLeftovers, CutCrabBody, End };

  void StartStep() override {
    PropStep::StartStep();
    StartTurn(Turn::OpenCrabBody);
  }

  // The shell's removal opens the tweezers' turn, the last leftover opens the scissors' turn, and
  // the parted halves end the step.
  void OnEnabled() override {
    Listen(*_crabShell, _crabShell->Removed, &CrabLevelStep2::OnRemoveCrabShell);
    Listen(*_tweezers, _tweezers->OnRemovedAllLeftOver, &CrabLevelStep2::OnRemoveAllCrabLeftOvers);
    Listen(*_crabBody, _crabBody->OnCut, &CrabLevelStep2::OnCutCrabBody);
  }

 private:
  void StartTurn(Turn turn) {
    switch (turn) {
      case Turn::OpenCrabBody:
        PlayFlyInAnimation(*_crabShellOpener, MoveDirection::Up, 3, kFlight);
        PlayFlyInAnimation(*_crabBody, MoveDirection::Right, 3, kFlight);
        break;
      case Turn::TakeLeftovers:
        FadeAway(*_crabShellOpener, {}, kFlight);
        PlayFlyInAnimation(*_tweezers, MoveDirection::Up, 3, kFlight);
        break;
      case Turn::CutCrabBody:
        _tweezers->SetActive(false);
        PlayFlyInAnimation(*_scissor, MoveDirection::Up, 3, kFlight);
        break;
      case Turn::End:
        FadeAway(*_scissor, {}, kFlight);
        // Gives the scissors a second to fade before the step is ended and hidden.
        After(1, [this] { EndAndHide(); });
        break;
    }
  }

  // The bar counts leftovers, so it is shown when the shell is gone and dismissed when the last
  // piece is out.
  void OnRemoveCrabShell() {
    _progressBar->Object().SetActive(true);
    StartTurn(Turn::TakeLeftovers);
  }
  void OnRemoveAllCrabLeftOvers() {
    _progressBar->SetDisable();
    StartTurn(Turn::CutCrabBody);
  }
  void OnCutCrabBody() { StartTurn(Turn::End); }

  Ref<CrabBody> _crabBody;
  Ref<CrabShell> _crabShell;
  Ref<CrabShellOpener> _crabShellOpener;
  Ref<Tweezers> _tweezers;
  Ref<Scissor> _scissor;
  Ref<ProgressBar> _progressBar;

  BOOST_DESCRIBE_CLASS(CrabLevelStep2, (PropStep), (), (),
                       (_crabBody, _crabShell, _crabShellOpener, _tweezers, _scissor, _progressBar))
};
CONTENT_TYPE(CrabLevelStep2);

}  // namespace Tovari::CrabLevel::Step2
