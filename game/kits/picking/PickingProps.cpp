#include "engine/motion/Tween.h"
#include "engine/scratch/ScratchCard.h"
#include "engine/touch/Collider.h"
#include "game/framework/AudioManager.h"

// Tells when the finger presses on it and lets go.
class HoldItem : public Component {
 public:
  Event<> OnHold;
  Event<> OnStopHold;

  void SetCanHold(bool canHold) { Object().Get<Collider>()->SetEnabled(canHold); }
  void OnColliderDown() override { OnHold.Raise(); }
  void OnColliderUp() override { OnStopHold.Raise(); }

  BOOST_DESCRIBE_CLASS(HoldItem, (Component), (OnHold, OnStopHold, SetCanHold), (), ())
};
CONTENT_TYPE(HoldItem);

// A tap lifts it off.
class LidItem : public Component {
 public:
  Event<> OnComplete;

  void SetCanOpen(bool canOpen) { Object().Get<Collider>()->SetEnabled(canOpen); }
  void SetSortingSprite(int delta) { _sprite->SetOrder(_sprite->Order() + delta); }
  void ResetSortingSprite() { _sprite->SetOrder(_sortingOrder); }

  void OnFirstFrame() override { _sortingOrder = _sprite->Order(); }
  void OnColliderDown() override {
    if (_opening.IsActive()) return;
    AudioManager::Instance().PlaySound(ESound::SFX_Open_Cap);
    _opening = MoveY(*this, LocalPosition().y + 1, 0.2f).Local().OnComplete({this, [this] {
                                                                               OnComplete.Raise();
                                                                               Object().SetActive(false);
                                                                             }});
  }

 private:
  Ref<Picture> _sprite = ".";
  int _sortingOrder = 0;
  Tween _opening;

  BOOST_DESCRIBE_CLASS(LidItem, (Component), (OnComplete, SetCanOpen, SetSortingSprite, ResetSortingSprite),
                       (), (_sprite))
};
CONTENT_TYPE(LidItem);

// A flip-book, once through whenever it is shown.
class SpriteSwapAnimation : public Component {
 public:
  void OnEnabled() override { StartRoutine(Show()); }

 private:
  Task Show() {
    for (const Image& sprite : _spriteList) {
      _srAnim->SetImage(sprite);
      co_await Seconds(_interval);
    }
  }

  std::vector<Image> _spriteList;
  Ref<Picture> _srAnim = ".";
  float _interval = 0.2f;

  BOOST_DESCRIBE_CLASS(SpriteSwapAnimation, (Component), (), (), (_spriteList, _srAnim, _interval))
};
CONTENT_TYPE(SpriteSwapAnimation);

// Grows or appears while a surface is worn away.
class HandleObjWithProgress : public Component {
 public:
  void OnWake() override {
    if (_isScale) _transform->SetScale(0);
    if (_isScale || _isFade) _eraseProgress->OnProgress.Add(this, &HandleObjWithProgress::Show);
  }

 private:
  void Show(float progress) {
    if (progress >= _progressDone) progress = 1;
    if (_isScale) _transform->SetScale(progress);
    if (_isFade) _spriteObj->SetAlpha(progress);
  }

  bool _isScale = false;
  bool _isFade = false;
  Ref<ScratchCard> _eraseProgress;
  Ref<Picture> _spriteObj;
  Ref<SceneObject> _transform;
  float _progressDone = 0.95f;

  BOOST_DESCRIBE_CLASS(HandleObjWithProgress, (Component), (), (),
                       (_isScale, _isFade, _eraseProgress, _spriteObj, _transform, _progressDone))
};
CONTENT_TYPE(HandleObjWithProgress);
