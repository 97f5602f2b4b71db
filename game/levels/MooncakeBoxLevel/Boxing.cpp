// Each cake goes into a small box, any into any.
#include "game/levels/MooncakeBoxLevel/MooncakeBoxLevel.h"

namespace Tovari::MoonCakeLevel::Step5 {

enum class ObjectType { Box, Cake };
BOOST_DESCRIBE_ENUM(ObjectType, Box, Cake)

class Box : public LevelObject<ObjectType> {
 public:
  Event<> OnClosed;

  bool IsClosed() const { return _isClosed; }
  void Close() {
    // Only the first call gets past this line, so OnClosed is raised once for each box and the
    // step's count stays right.
    if (std::exchange(_isClosed, true)) return;
    VibrationManager::Instance().Vibrate();
    _closedSpriteRenderer->Object().SetActive(true);
    _openSpriteRenderer->Object().SetActive(false);
    OnClosed.Raise();
  }

 private:
  bool _isClosed = false;
  Ref<Picture> _closedSpriteRenderer;
  Ref<Picture> _openSpriteRenderer;

  BOOST_DESCRIBE_CLASS(Box, (LevelObject<ObjectType>), (OnClosed), (),
                       (_closedSpriteRenderer, _openSpriteRenderer))
};
CONTENT_TYPE(Box);

class Cake : public DraggedObject<ObjectType> {
 public:
  void OnTriggerEnter(Collider& other) override {
    Ref<Box> box = other.Object().Get<Box>();
    // A closed box already has its cake. The cake in hand passes over it and can still go into
    // another.
    if (!box || box->IsClosed()) return;
    AudioManager::Instance().PlaySound(ESound::MoonCake_DropItem);
    box->Close();
    // The cake vanishes, and the picture of the closed box takes over.
    SetActive(false);
  }

 protected:
  // A cake in hand is drawn at 25, above those lying at 20.
  void OnPickUp() override { _spriteRenderer->SetOrder(25); }
  void OnDrop() override { _spriteRenderer->SetOrder(20); }

 private:
  Ref<Picture> _spriteRenderer = ".";

  BOOST_DESCRIBE_CLASS(Cake, (DraggedObject<ObjectType>), (), (), (_spriteRenderer))
};
CONTENT_TYPE(Cake);

class MoonCakeStep5 : public PropStep {
 public:
  void StartStep() override {
    PropStep::StartStep();
    Tint(*_backgroundImage, BackgroundColorDefine::SOFT_YELLOW, 0.3f);
    for (const auto& cake : _cakes) Bring(*cake);
    for (const auto& box : _boxes) Bring(*box);
  }

  void OnEnabled() override {
    for (const auto& box : _boxes) Listen(*box, box->OnClosed, &MoonCakeStep5::OnCloseBox);
  }

 private:
  // A prop can't be touched during its half second slide, so that a drag doesn't compete with the
  // tween. The reference captured here outlives the call because the prop belongs to the scene,
  // and the callback is bound to it as well.
  static void Bring(AnyLevelObject& prop) {
    prop.SetInteractable(false);
    SlideInFrom(prop, -10, 0.5f).OnComplete({&prop, [&prop] { prop.SetInteractable(true); }});
  }

  void OnCloseBox() {
    // The comparison is for equality, so the end is scheduled once, at the closing that reaches
    // kCakes. The second of delay leaves the last closed box in view.
    if (++_boxesClosedCount == kCakes) After(1, [this] { EndAndHide(); });
  }

  Ref<Picture> _backgroundImage;
  std::vector<Ref<Box>> _boxes;
  std::vector<Ref<Cake>> _cakes;
  int _boxesClosedCount = 0;

  BOOST_DESCRIBE_CLASS(MoonCakeStep5, (PropStep), (), (), (_backgroundImage, _boxes, _cakes))
};
CONTENT_TYPE(MoonCakeStep5);

}  // namespace Tovari::MoonCakeLevel::Step5
