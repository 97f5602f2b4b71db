#pragma once
#include "engine/draw/Picture.h"
#include "game/kits/common/ScratchWatch.h"

namespace Vessar {

// Counts a condition of the running condition step when its card is done: at the card's own threshold, or at
// 95 % with `_isCleanerCondition`, then only once.
class ScratchProgressHelper : public ScratchWatch {
 public:
  void OnWake() override;

 protected:
  void OnProgress(float progress) override;
  void Count() override;
  virtual bool IsClean(float progress) const;

  bool _isCleanerCondition = false;

  BOOST_DESCRIBE_CLASS(ScratchProgressHelper, (ScratchWatch), (), (_isCleanerCondition), ())
};

}  // namespace Vessar

namespace LevelCleanAquariumFish {

// The same with thresholds of its own, an effect, and a tool that shows in its own colour how far the work
// is.
class ScratchProgressHelper : public Vessar::ScratchProgressHelper {
 public:
  // A burst has begun, at this progress.
  Event<float> OnTimeOut;
  ::ScratchCard& ScratchCard() const { return *_scratchCard; }

  void OnWake() override;

 protected:
  bool IsClean(float progress) const override;
  void BeginBurst(float progress) override;
  void EndBurst() override;

  float _maxProgress = 0.95f;  // where a card to erase is clean
  float _minProgress = 0.05f;  // and one to restore
  float _maxTimeOut = 0.6f;    // seconds of a burst
  Ref<Effect> _effect;
  Ref<Picture> _toolSr;
  bool _invertTool = false;

  BOOST_DESCRIBE_CLASS(ScratchProgressHelper, (Vessar::ScratchProgressHelper), (OnTimeOut),
                       (_maxProgress, _minProgress, _maxTimeOut, _effect, _toolSr, _invertTool), ())
};

}  // namespace LevelCleanAquariumFish
