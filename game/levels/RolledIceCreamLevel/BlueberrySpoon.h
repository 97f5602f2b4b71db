#pragma once
#include "engine/motion/TweenPlayer.h"
#include "game/kits/snapping/DraggableItem.h"

namespace Tovari::Brelmo::IceCream1 {

// Its brush paints once it has been dipped. Spoon, bowl and the corners of its box have one parent; a spoon
// that only rolls has no bowl.
class BlueberrySpoon : public BoxedItem {
 public:
  // The sound of rolling, at most once a second.
  void PlaySound();
  void SetPureedAlpha(float alpha);
  bool HasDipped() const { return _isCheck; }

  void OnFirstFrame() override { SetPureedAlpha(0); }
  void OnFrame() override;

 private:
  Ref<SceneObject> _tfBowl;
  Ref<Picture> _pureedSpriteRenderer;
  Ref<Collider> _boxPaint;
  Ref<TweenPlayer> _scoopAnimation;
  bool _isCheck = false;
  double _nextTimeSound = 0;

  BOOST_DESCRIBE_CLASS(BlueberrySpoon, (BoxedItem), (SetPureedAlpha), (),
                       (_tfBowl, _pureedSpriteRenderer, _boxPaint, _scoopAnimation, _isCheck))
};

}  // namespace Tovari::Brelmo::IceCream1
