/*
 * Runs three small props that share no state: a lid that rises and vanishes when touched, a
 * flip-book that starts when its object is enabled, and a picture that grows or fades in with
 * scratch progress. The lid keeps its tween to ignore touches while it is opening, and the
 * flip-book keeps its own to stop it when disabled.
 */
#include "game/kits/picking/PickingProps.h"

#include "engine/scratch/ScratchCard.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/FlipFrames.h"

CONTENT_TYPE(HoldItem);
CONTENT_TYPE(LidItem);

void LidItem::OnColliderDown() {
  if (_opening.IsActive()) return;
  AudioManager::Instance().PlaySound(ESound::SFX_Open_Cap);
  _opening = MoveY(*this, LocalPosition().y + 1, 0.2f).Local().OnComplete({this, [this] {
                                                                             // Raised before the lid is switched off, so
                                                                             // listeners still find it active.
                                                                             OnComplete.Raise();
                                                                             Object().SetActive(false);
                                                                           }});
}

// A flip-book, once through whenever it is shown.
class SpriteSwapAnimation : public Component {
 public:
  void OnEnabled() override {
    // The whole run lasts one interval per image: five images at 0.2 make 1 second.
    _flipping = FlipFrames(*_srAnim, _spriteList, _interval * static_cast<float>(_spriteList.size()));
  }
  void OnDisabled() override { _flipping.Kill(); }

 private:
  std::vector<Image> _spriteList;
  Ref<Picture> _srAnim = ".";
  float _interval = 0.2f;
  Tween _flipping;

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
    // With the default 0.95, progress 0.94 shows as 0.94, while 0.95 already shows as 1.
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
