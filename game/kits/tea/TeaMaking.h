#pragma once
#include "engine/motion/Tween.h"
#include "game/kits/snapping/DraggableItem.h"

// Tea is picked, dried and roasted; a level adds its own ending. `props/tea/making` is the scene of it. Each
// stage has a banner: one object with its name and all that is seen during it.
namespace TeaMaker {

class GatheredLeaf : public Component {
 public:
  // It falls straight down, and is caught only if its basket is in the way.
  void FallDown(Callback<> onGathered);
  // After a moment it slides out of a bowl that tips to the left.
  void CrossFall();
  void SetRandomSprite();
  void RotateRandom();
  void SetGatherer(SceneObject& gatherer) { _tfGatherer = gatherer; }

  void OnFirstFrame() override;

 private:
  std::vector<Image> _leafSpriteList;
  Ref<SceneObject> _tfGatherer;
  Ref<Picture> _srLeaf = ".";

  BOOST_DESCRIBE_CLASS(GatheredLeaf, (Component), (SetGatherer), (), (_leafSpriteList, _tfGatherer, _srLeaf))
};

// Of the shoots that are left, the one nearest the blades goes.
void PickNearest(const std::vector<Ref<SceneObject>>& shoots, const SceneObject& blades);

// One of the list, if it has any.
void ShowAnyOf(Picture& picture, const std::vector<Image>& looks);

// It can be taken when it has arrived.
Tween BringIn(Tovari::Brelmo::DraggableItem& tool, const SceneObject& place);

// An ending's banner waits on the right, and pushes the one before it out to the left.
void ParkBanner(SceneObject& banner);
Tween SlideBanners(SceneObject& from, SceneObject& to);

}  // namespace TeaMaker
