#include <nlohmann/json.hpp>

#include "engine/draw/Camera.h"
#include "engine/scene/Content.h"
#include "engine/touch/Pointer.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/common/SwapOf.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/forms/Seen.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/TutorialHandle.h"

// What any template of a level may call by the name of its class, without setting anything up.
namespace Forms {

// "Sound.Play(SFX_Cut)"
class Sound : public Component {
 public:
  void Play(ESound sound) { AudioManager::Instance().PlaySound(sound); }
  // Until it is stopped or the level is won; silent during a pause.
  void Loop(ESound sound) { LoopSounds::Of(Object()).Play(sound); }
  // The same, but silent while the finger holds still.
  void Rub(ESound sound) { LoopSounds::Of(Object()).Rub(sound); }
  void Stop(ESound sound) { LoopSounds::Of(Object()).Stop(sound); }

  void OnWake() override {
    LevelManager::Instance().CurLevelState.OnValueChanged.Add(this, &Sound::OnLevelStateChange);
  }

 private:
  void OnLevelStateChange(ELevelState state) {
    if (state != ELevelState::Win) return;
    if (Ref<LoopSounds> loops = Object().Get<LoopSounds>()) loops->StopAll();
  }

  BOOST_DESCRIBE_CLASS(Sound, (Component), (Play, Loop, Rub, Stop), (), ())
};

// "Speech.Say(Cat, \"I'm hungry!\")": a bubble whose tail points at the top of that object.
class Speech : public Component {
 public:
  // It closes when it has been read.
  void Say(SceneObject& speaker, const std::string& text) { Show(speaker, text, true); }
  // It stays until `Hush`, or the next words.
  void Keep(SceneObject& speaker, const std::string& text) { Show(speaker, text, false); }
  void Hush() {
    if (_bubbles) _bubbles->OnHideTutorial();
  }

  void OnWake() override {
    LevelManager::Instance().CurLevelState.OnValueChanged.Add(this, [this](ELevelState state) {
      if (state == ELevelState::Win) Hush();
    });
  }

 private:
  void Show(const SceneObject& speaker, const std::string& text, bool closes) {
    if (!_bubbles) _bubbles = Content::Make("game/props/speech.json", &Object()).Get<TutorialHandle>();
    Bounds box = SeenBounds(speaker);
    Vec2 eye = Camera::Level().Position().XY();
    bool isRight = box.Center().x > eye.x;
    bool hasRoomAbove = box.max.y < eye.y + 4.5f * ScreenUnit();
    TutorialType type = hasRoomAbove ? (isRight ? TutorialType::BottomRight : TutorialType::BottomLeft)
                                     : (isRight ? TutorialType::TopRight : TutorialType::TopLeft);
    _bubbles->SetTimeHideTutorial(1.2f + 0.05f * static_cast<float>(text.size()));
    _bubbles->OnShowTutorial(type, text, Vec2(box.Center().x, hasRoomAbove ? box.max.y : box.min.y), closes);
  }

  Ref<TutorialHandle> _bubbles;

  BOOST_DESCRIBE_CLASS(Speech, (Component), (Say, Keep, Hush), (), ())
};

// "Marks.Rest(PaleSpoon)": what a working hand covers and no longer needs is out of sight until that hand
// hesitates. Whoever is done with a mark hides it.
class Marks : public Component {
 public:
  void Rest(const std::vector<Ref<SceneObject>>& marks) {
    _restsFor = kSilence;
    for (const Ref<SceneObject>& mark : marks) {
      for (const Ref<Visual>& visual : mark->FindAll<Visual>()) {
        if (!visual->IsEnabled()) continue;
        visual->SetEnabled(false);
        _resting.push_back(visual);
      }
    }
  }

  void OnFrame() override {
    _restsFor = Pointer::IsHeld() ? kSilence : _restsFor - Clock::DeltaTime();
    std::erase_if(_resting, [&](const Ref<Visual>& visual) {
      if (visual && visual->Object().IsShown() && _restsFor > 0) return false;
      if (visual) visual->SetEnabled(true);
      return true;
    });
  }

 private:
  std::vector<Ref<Visual>> _resting;
  float _restsFor = 0;  // seconds

  BOOST_DESCRIBE_CLASS(Marks, (Component), (Rest), (), ())
};

// Keeps a speech bubble as large on the screen whatever the camera, as high as its words, and off the edges.
class BubbleFit : public Component {
 public:
  void OnFrame() override {
    const float unit = ScreenUnit();
    float outer = Object().Parent()->WorldScale().x;
    if (outer == 0) return;
    Object().SetScale(unit / outer);
    if (_words->Text().empty()) return Lay(kLeastHeight, unit);
    Lay(std::max(kLeastHeight, _words->Layout().box.Size().y + 0.8f), unit);
  }

 private:
  static constexpr float kLeastHeight = 1.9f;

  void Lay(float height, float unit) {
    Vec2 side = _tail->LocalPosition().XY() * 2;  // the way in which it opens
    float width = _paper->Size().x;
    float fromMiddle = (Position().x - Camera::Level().Position().x) / unit;
    float most = 5.4f - width / 2;
    float x = std::clamp(fromMiddle + side.x * (width / 2 - 0.5f), -most, most) - fromMiddle;
    _paper->SetSize({width, height});
    _paper->SetLocalPosition({x, side.y * (0.65f + height / 2)});
    _words->SetLocalPosition(_paper->LocalPosition());
  }

  Ref<SceneObject> _tail = "Tail";
  Ref<Picture> _paper = "Paper";
  Ref<Label> _words = "Words";

  BOOST_DESCRIBE_CLASS(BubbleFit, (Component), (), (), (_tail, _paper, _words))
};

// Changes the scene behind a cover. "Transition.Swap(Bench, Stove)" hides the one and shows the other. For
// more, an object says "transition": { "covered": [calls], "done": [calls], "color": "#8fd3f4" }, and is told
// to `Cover()`.
class Transition : public Component {
 public:
  void Swap(SceneObject& goes, SceneObject& comes) { Start(SwapOf(*this, goes, comes), {}); }
  void Cover() {
    Start({this, [this] { _facts.covered.Raise(); }}, {this, [this] { _facts.done.Raise(); }});
  }

  static void Make(SceneObject& object, const Json& node, ContentReader& reader) {
    auto& transition = object.GetOrAdd<Transition>();
    reader.Later([&] { ReadKey(transition._facts, node, "transition", reader); });
  }

  struct Facts {
    Event<> covered;
    Event<> done;
    Color color = TransitionSettings().color;
    BOOST_DESCRIBE_CLASS(Facts, (), (covered, done, color), (), ())
  };

 private:
  void Start(Callback<> onCovered, Callback<> onDone) {
    TransitionWhenFree(*this, {.color = _facts.color}, std::move(onCovered), std::move(onDone));
  }

  Facts _facts;

  BOOST_DESCRIBE_CLASS(Transition, (Component), (Swap, Cover), (), (_facts))
};

namespace {

void Equip(SceneObject& level, const Json&, ContentReader&) {
  level.GetOrAdd<Sound>();
  level.GetOrAdd<Speech>();
  level.GetOrAdd<Transition>();
  level.GetOrAdd<Marks>();
}

// Whatever has these facts is a level's root.
const Content::Keys levelKeys({"icon", "hearts", "camera"}, &Equip);
const Content::Keys transitionKeys({"transition"}, &Transition::Make);

}  // namespace
}  // namespace Forms

CONTENT_TYPE(Forms::Sound);
CONTENT_TYPE(Forms::Speech);
CONTENT_TYPE(Forms::BubbleFit);
CONTENT_TYPE(Forms::Transition);
CONTENT_TYPE(Forms::Marks);
