/*
 * Holds what the tea steps share: the falling leaves, the choice of shoots and pictures, and the
 * moves of tools and banners. A leaf checks for its basket all the way down and reports a catch
 * through the callback it was given. Banners are parked first and slid in later, both by the same
 * distance.
 */
#include "game/kits/tea/TeaMaking.h"

#include "engine/base/Random.h"
#include "engine/scene/World.h"
#include "game/kits/forms/Seen.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"

namespace TeaMaker {
namespace {

constexpr float kBannerWay = 20;

}  // namespace

// Its list of steps decides how the tea is finished.
class LevelLamTra : public GameLevel {
 public:
  void StartLevel() override {
    // The camera is set before the steps start, so that a size chosen by the first step isn't
    // overwritten.
    CameraController::Instance().SetPosition(0, 1);
    CameraController::Instance().SetSize(5, false);
    GameLevel::StartLevel();
  }

  BOOST_DESCRIBE_CLASS(LevelLamTra, (GameLevel), (), (), ())
};

CONTENT_TYPE(LevelLamTra);
CONTENT_TYPE(GatheredLeaf);

void GatheredLeaf::FallDown(Callback<> onGathered) {
  auto tryCatch = [this, onGathered] {
    // Tested on each update of the fall: the leaf's own position must lie within the seen bounds
    // of the basket.
    if (!_tfGatherer || !Forms::SeenBounds(*_tfGatherer).Contains(Position().XY())) return;
    Object().SetActive(false);
    onGathered();
    // The fall is ended along with the leaf, so that no further update can report the same catch
    // again.
    KillTweens(Object());
    World::Destroy(Object());
  };
  // Ten units in ten seconds at an even pace; a leaf that nobody catches is only hidden at the
  // end.
  MoveY(*this, Position().y - 10, 10)
      .Ease(EEase::Linear)
      .OnUpdate({this, tryCatch})
      .OnComplete({this, [this] { Object().SetActive(false); }});
}

void GatheredLeaf::CrossFall() {
  float angle = Random::Range(-45.0f, 45.0f);
  TurnBy(*this, angle, 1).Local().Delay(Random::Range(1.0f, 1.5f));
  Move(*this, {-0.6f, -0.5f, 0}, 1).By().Delay(Random::Range(1.0f, 1.5f));
}

void GatheredLeaf::SetRandomSprite() { ShowAnyOf(*_srLeaf, _leafSpriteList); }

void GatheredLeaf::RotateRandom() { Object().SetAngle(Random::Range(-90.0f, 90.0f)); }

void GatheredLeaf::OnFirstFrame() {
  SetRandomSprite();
  RotateRandom();
}

void PickNearest(const std::vector<Ref<SceneObject>>& shoots, const SceneObject& blades) {
  Ref<SceneObject> nearest;
  for (const Ref<SceneObject>& shoot : shoots) {
    if (!shoot->IsActive()) continue;
    // On equal distance the earlier shoot of the list stays chosen.
    if (!nearest || FlatDistance(shoot->Position(), blades.Position()) <
                        FlatDistance(nearest->Position(), blades.Position()))
      nearest = shoot;
  }
  if (nearest) nearest->SetActive(false);
}

void ShowAnyOf(Picture& picture, const std::vector<Image>& looks) {
  if (!looks.empty()) picture.SetImage(looks[Random::Range(0, static_cast<int>(looks.size()))]);
}

Tween BringIn(Tovari::Brelmo::DraggableItem& tool, const SceneObject& place) {
  Callback<> unlock{&tool, [&tool] { tool.SetInteractable(true); }};
  return Move(tool, place.Position(), 1).Ease(EEase::Linear).OnComplete(unlock);
}

void ParkBanner(SceneObject& banner) {
  banner.SetActive(false);
  // SlideBanners takes off the same 20 units: a banner placed at 0 waits at 20 and comes back to
  // 0. Parking it twice would leave it 20 short.
  banner.SetPosition(banner.Position() + Vec3(kBannerWay, 0, 0));
}

Tween SlideBanners(SceneObject& from, SceneObject& to) {
  to.SetActive(true);
  Callback<> hide{&from, [&from] { from.SetActive(false); }};
  MoveX(from, from.Position().x - kBannerWay, 1).Ease(EEase::Linear).OnComplete(hide);
  return MoveX(to, to.Position().x - kBannerWay, 1).Ease(EEase::Linear);
}

}  // namespace TeaMaker
