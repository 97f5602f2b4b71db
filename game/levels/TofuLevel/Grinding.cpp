// Scene 2: the blender is put together, and grinds three spoonfuls.
#include "game/kits/common/FlipFrames.h"
#include "game/levels/TofuLevel/Chain.h"

namespace TofuLevel {

// Shown while beans lie in the jar: a tap on its collider grinds them.
class BlenderAnimationController : public Component {
 public:
  // Switches the object as a whole together with the tap flag. With true it also rewinds the
  // picture: the liquid and the stream, which the last grind left shown, are hidden, and both
  // frame lists go back to frame 0. With false it stops after hiding, as nothing is seen until the
  // next load.
  void EnableInput(bool value) {
    _enableInput = value;
    Object().SetActive(value);
    if (!value) return;
    Hide(*_liquidSr);
    Hide(*_flowSr);
    ShowFrame(_gripFrames, 0);
    ShowFrame(_topSoybeanFrames, 0);
  }

  void PlayAnim() {
    constexpr int kTurns = 4;
    // Raised before the frames start to move, so that the blender's handler has hidden its own
    // grip and beans by then.
    OnAnimationStart.Raise();
    AudioManager::Instance().PlaySound(ESound::SFX_Tofu_Grinding);
    // Taps are refused from here on, while the object stays visible. A second tap would otherwise
    // start the same flips and a second end event on top of the running ones.
    _enableInput = false;
    FlipFrames(*this, _topSoybeanFrames, kSeconds);
    // One turn takes 1 / 4 = 0.25 s, and four loops of it fill the same second as the single pass
    // of the beans.
    FlipFrames(*this, _gripFrames, kSeconds / kTurns).Loops(kTurns);
    Alternate(*_liquidSr, _liquidSprites);
    Alternate(*_flowSr, _flowSprites);
    // The end comes 1.3 s after the tap: one second of grinding, then 0.3 s on the last frames.
    // The object is hidden before the event is raised, so the blender's own grip does not appear
    // beside the animated one.
    InvokeDelay(*this, kSeconds + 0.3f, [this] {
      EnableInput(false);
      OnAnimationEnd.Raise();
    });
  }

  void OnColliderDown() override {
    if (_enableInput) PlayAnim();
  }

  Event<> OnAnimationStart;
  Event<> OnAnimationEnd;

 private:
  static constexpr float kSeconds = 1;

  // Between the first two, every 0.2 s.
  static void Alternate(Picture& picture, const std::vector<Image>& sprites) {
    Show(picture);
    // at() throws std::out_of_range when fewer than two sprites are set. Sprites after the second
    // are not used.
    const Image &even = sprites.at(0), &odd = sprites.at(1);
    FlipFrames(picture, {even, odd, even, odd, even}, kSeconds);
  }

  std::vector<Ref<SceneObject>> _topSoybeanFrames;
  std::vector<Ref<SceneObject>> _gripFrames;
  Ref<Picture> _liquidSr;
  std::vector<Image> _liquidSprites;
  Ref<Picture> _flowSr;
  std::vector<Image> _flowSprites;
  bool _enableInput = false;

  BOOST_DESCRIBE_CLASS(BlenderAnimationController, (Component),
                       (EnableInput, PlayAnim, OnAnimationStart, OnAnimationEnd), (),
                       (_topSoybeanFrames, _gripFrames, _liquidSr, _liquidSprites, _flowSr, _flowSprites,
                        _enableInput))
};
CONTENT_TYPE(BlenderAnimationController);

namespace Scene2 {

// The machine on the table, and the one place that knows how far it is built and how often it has
// ground. The dropped parts call the Toggle methods, the spoon calls PutSoybean, and a tap on the
// animation leads to OnGrindStart and OnGrindEnd. It moves the chain on by itself, so it needs
// Init with the controller before a part can land, which EnterScene2 sees to.
class Blender : public TargetProp {
 public:
  Picture& TopSpriteRenderer() const { return *_topSpriteRenderer; }
  bool CanPutSoybean() const { return _canPutSoybean; }

  // The step passed on is that of the part which comes after this one: placing the body asks for
  // the top, the top asks for the grip, and the grip asks for the grinding.
  void ToggleBlenderBody(bool value) { TogglePart(*_bodyGO, value, EStepName::Scene_2_AddBlenderTop); }
  void ToggleBlenderTop(bool value) {
    TogglePart(*_topSpriteRenderer, value, EStepName::Scene_2_AddBlenderGrip);
  }
  void ToggleGrip(bool value) {
    TogglePart(*_grip, value, EStepName::Scene_2_GrindSoybean);
    if (value) _canPutSoybean = true;
  }

  // Takes one load at a time. The flag stays false from here until OnGrindEnd, so a second
  // spoonful can't go in before the first has been tapped and ground.
  void PutSoybean() {
    PlaySoundIfNotPlaying(ESound::SFX_Salt_Drop);
    _canPutSoybean = false;
    _animation->EnableInput(true);
    Show(*_soybeanTopSr);
  }

  void OnEnabled() override {
    _animation->OnAnimationStart.Add(this, &Blender::OnGrindStart);
    _animation->OnAnimationEnd.Add(this, &Blender::OnGrindEnd);
  }
  void OnDisabled() override {
    // An empty reference is skipped here, since the two lines below go through it.
    if (!_animation) return;
    _animation->OnAnimationStart.Remove(this, &Blender::OnGrindStart);
    _animation->OnAnimationEnd.Remove(this, &Blender::OnGrindEnd);
  }

 private:
  // Has to agree with MAX_SCOOP of the SoybeanBowl below. If the bowl gave fewer spoonfuls than
  // this, the count would never get here and the chain would stay in this scene.
  static constexpr int MAX_GRIND_COUNT = 3;

  // Shows or hides a part. Only showing it plays the sound and moves the chain on; hiding does
  // neither.
  void TogglePart(SceneObject& part, bool value, EStepName next) {
    part.SetActive(value);
    if (!value) return;
    PlaySoundIfNotPlaying(ESound::SFX_Place_Fruit);
    SetStep(next);
  }

  // The animation's frames stand in for both.
  void OnGrindStart() {
    Hide(*_grip);
    Hide(*_soybeanTopSr);
  }

  void OnGrindEnd() {
    Show(*_grip);
    // The count is still that of the earlier grinds here, so it serves as the index: the first
    // grind takes sprite 0 and the third takes sprite 2. If the list is too short, the bowl gets
    // an empty image instead of a read past the end.
    bool hasSprite = _grindCount < std::ssize(_bowlLiquidSprites);
    _bowlLiquidSr->SetImage(hasSprite ? _bowlLiquidSprites[_grindCount] : Image());
    _canPutSoybean = true;
    // The test is for equality, so the next scene is asked for once, half a second after the third
    // grind. The flag above is set even then, but the bean bowl is empty by that time and the
    // spoon brings nothing more.
    if (++_grindCount == MAX_GRIND_COUNT) SetStepAfter(0.5f, EStepName::Scene_3_Enter);
  }

  Ref<SceneObject> _bodyGO;
  Ref<Picture> _topSpriteRenderer;
  Ref<SceneObject> _grip;
  Ref<Picture> _soybeanTopSr;
  Ref<BlenderAnimationController> _animation;
  Ref<Picture> _bowlLiquidSr;
  std::vector<Image> _bowlLiquidSprites;  // after each grind
  // Grinds that have ended, not loads put in: it goes up in OnGrindEnd.
  int _grindCount = 0;
  bool _canPutSoybean = true;

  BOOST_DESCRIBE_CLASS(Blender, (TargetProp), (ToggleBlenderBody, ToggleBlenderTop, ToggleGrip, PutSoybean),
                       (),
                       (_bodyGO, _topSpriteRenderer, _grip, _soybeanTopSr, _animation, _bowlLiquidSr,
                        _bowlLiquidSprites, _canPutSoybean))
};
CONTENT_TYPE(Blender);

class SoybeanBowl : public Component {
 public:
  Picture& SpriteRenderer() const { return *_spriteRenderer; }
  bool IsEmpty() const { return _scoopCount >= MAX_SCOOP; }
  // The count goes up first, so the first scoop shows sprite 1, and sprite 0 is never set here.
  // The index stops at the last sprite: with three sprites, the third scoop gives min(3, 2) = 2.
  // An empty list has to return early, because its size minus one would wrap around to a huge
  // unsigned number.
  void Scoop() {
    ++_scoopCount;
    if (_soybeanSprites.empty()) return;
    _soybeanInBowl->SetImage(_soybeanSprites[std::min(_scoopCount, _soybeanSprites.size() - 1)]);
  }

 private:
  static constexpr std::size_t MAX_SCOOP = 3;

  Ref<Picture> _spriteRenderer = ".";
  Ref<Picture> _soybeanInBowl;
  std::vector<Image> _soybeanSprites;  // by the scoops taken
  std::size_t _scoopCount = 0;

  BOOST_DESCRIBE_CLASS(SoybeanBowl, (Component), (), (), (_spriteRenderer, _soybeanInBowl, _soybeanSprites))
};
CONTENT_TYPE(SoybeanBowl);

// Fills and empties on its way, without a drop.
class Spoon : public PickedItem {
 public:
  void OnDrag(Vec3 point) override {
    PickedItem::OnDrag(point);
    // Filling needs no drop, just a drag over the bowl. A loaded spoon takes nothing more, so each
    // scoop counted by the bowl is one load for the blender.
    if (!_hasIngredient && !_soybeanBowl->IsEmpty() && IsWithinBounds(_soybeanBowl->SpriteRenderer())) {
      PlaySoundIfNotPlaying(ESound::SFX_Salt_Drop);
      SetLoaded(true);
      _soybeanBowl->Scoop();
    }
    // A separate test rather than an else, so it also sees a load taken in this same call. While
    // the blender is busy the spoon keeps its beans, and they go in with the first drag event over
    // the top after the grind has ended.
    if (_hasIngredient && _blender->CanPutSoybean() && IsWithinBounds(_blender->TopSpriteRenderer())) {
      SetLoaded(false);
      _blender->PutSoybean();
    }
  }

 private:
  // The flag and the beans seen on the spoon change together here, so that they can't disagree.
  void SetLoaded(bool isLoaded) {
    _hasIngredient = isLoaded;
    _ingredientSpoon->SetActive(isLoaded);
  }

  Ref<Blender> _blender;
  Ref<SoybeanBowl> _soybeanBowl;
  Ref<SceneObject> _ingredientSpoon;
  bool _hasIngredient = false;

  BOOST_DESCRIBE_CLASS(Spoon, (PickedItem), (), (), (_blender, _soybeanBowl, _ingredientSpoon))
};
CONTENT_TYPE(Spoon);

}  // namespace Scene2

// The loose body that the player drags. On landing it hides itself, and the blender shows a part
// of its own in its place, so nothing has to be moved into position.
class BlenderBody : public DroppedItem {
  const TargetProp& Target() const override { return *_blender; }
  void OnDropInside() override {
    _blender->ToggleBlenderBody(true);
    Hide(*this);
  }

  Ref<Scene2::Blender> _blender;

  BOOST_DESCRIBE_CLASS(BlenderBody, (DroppedItem), (), (), (_blender))
};
CONTENT_TYPE(BlenderBody);

class BlenderTop : public DroppedItem {
  const TargetProp& Target() const override { return *_blender; }
  // The blender shows its own top and asks for the grip, then the loose one disappears.
  void OnDropInside() override {
    _blender->ToggleBlenderTop(true);
    Hide(*this);
  }

  Ref<Scene2::Blender> _blender;

  BOOST_DESCRIBE_CLASS(BlenderTop, (DroppedItem), (), (), (_blender))
};
CONTENT_TYPE(BlenderTop);

// Attaches as soon as it comes near. The finger goes on dragging what is hidden by then.
class BlenderGrip : public PickedItem {
 public:
  void OnDrag(Vec3 point) override {
    PickedItem::OnDrag(point);
    // The test for an active object lets the grip attach once. Without it, each further drag event
    // inside the bounds would call ToggleGrip again, with its sound and its change of step.
    if (!Object().IsActive() || !IsWithinBounds(_blender->SpriteRenderer())) return;
    _blender->ToggleGrip(true);
    Hide(*this);
  }

 private:
  Ref<Scene2::Blender> _blender;

  BOOST_DESCRIBE_CLASS(BlenderGrip, (PickedItem), (), (), (_blender))
};
CONTENT_TYPE(BlenderGrip);

// The steel bowl under the spout. Nothing can be scooped from it.
class InoxBowl : public Component {
 public:
  Picture& SpriteRenderer() const { return *_spriteRenderer; }
  void Scoop() {}

 private:
  Ref<Picture> _spriteRenderer = ".";

  BOOST_DESCRIBE_CLASS(InoxBowl, (Component), (Scoop), (), (_spriteRenderer))
};
CONTENT_TYPE(InoxBowl);

class EnterScene2 : public NamedStep<EStepName::Scene_2_Enter, EntryStep> {
 public:
  void Init(Core::StepController& controller) override {
    EntryStep::Init(controller);
    // The blender calls SetStep itself, so it gets the same controller as the step.
    _blender->Init(controller);
  }
  void OnEnter() override {
    EntryStep::OnEnter();
    Slide({_rootMoveScene1, _scene_1}, {_rootMoveScene2, _scene_2}, EStepName::Scene_2_AddBlenderBody);
  }

 private:
  Ref<SceneObject> _rootMoveScene1, _scene_1, _rootMoveScene2, _scene_2;
  Ref<Scene2::Blender> _blender;

  BOOST_DESCRIBE_CLASS(EnterScene2, (EntryStep), (), (),
                       (_rootMoveScene1, _scene_1, _rootMoveScene2, _scene_2, _blender))
};
CONTENT_TYPE(EnterScene2);

// These three steps add nothing on entry. They last until the matching Toggle method of the
// blender sets the next one.
PLAIN_STEP(AddBlenderBody, EStepName::Scene_2_AddBlenderBody);
PLAIN_STEP(AddBlenderTop, EStepName::Scene_2_AddBlenderTop);
PLAIN_STEP(AddBlenderGrip, EStepName::Scene_2_AddBlenderGrip);

// Brings out its item on entry. The step has no end of its own: it is left when the blender has
// counted its third grind.
class GrindSoybean : public NamedStep<EStepName::Scene_2_GrindSoybean> {
 public:
  void OnEnter() override {
    Core::Step::OnEnter();
    Show(*_itemGO);
  }

 private:
  Ref<SceneObject> _itemGO;

  BOOST_DESCRIBE_CLASS(GrindSoybean, (Core::Step), (), (), (_itemGO))
};
CONTENT_TYPE(GrindSoybean);

}  // namespace TofuLevel
