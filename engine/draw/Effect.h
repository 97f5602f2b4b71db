#pragma once
#include "engine/draw/EffectLook.h"
#include "engine/draw/Visual.h"

// A small effect by its name: "steam", "sparkle", "bubbles", "splash", "confetti" … It rests until it is
// played, unless told to play whenever it is shown, and stands still while the game is paused.
class Effect : public Visual {
 public:
  void SetLook(std::string name) { _name = std::move(name); }
  void SetPlaysWhenShown(bool plays) { _playsWhenShown = plays; }
  void SetLoops(bool loops) { _loops = loops; }

  // These reach the effects below it too.
  void Play();  // on a running effect it changes nothing
  void Stop();  // gives no more; what flies finishes
  void StopAndClear();
  // Whether it still gives new bits.
  bool IsPlaying() const { return _playing; }

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;
  Bounds WorldBounds() const override;
  void Draw(Painter& painter) const override;

 private:
  // What happens to it follows from its chance and its age.
  struct Bit {
    float born;
    std::uint32_t chance;
    SceneObject::Affine place;
  };

  void Give(int count);
  void DrawBit(const Bit& bit, Painter& painter) const;

  std::string _name;
  bool _playsWhenShown = false;
  std::optional<bool> _loops;  // unless told otherwise, a burst comes once and steam goes on

  bool _playing = false;
  float _time = 0;
  float _playedFor = 0;
  float _due = 0;  // bits still to be given
  std::vector<Bit> _bits;

  BOOST_DESCRIBE_CLASS(Effect, (Visual), (Play, Stop, StopAndClear), (), (_name, _playsWhenShown, _loops))
};
