/*
 * Registers with the device for its messages and shows each in a box that fades in, stays and
 * fades out. There is no queue: a new message replaces the one on show.
 */
#include "engine/base/Device.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Shapes.h"
#include "engine/motion/Tween.h"

// Shows the device's short messages at the bottom of the screen.
class Toast : public Component {
 public:
  void OnWake() override {
    Device::OnToast([self = Ref<Toast>(*this)](const std::string& text) {
      if (self) self->Show(text);
    });
  }

 private:
  void Show(const std::string& text) {
    constexpr float kRoom = 80;
    constexpr float kStays = 2;
    _text->SetText(text);
    // Measured after the new text is set: a text 300 wide gets a box of 380, and the height stays.
    _box->SetSize({_text->WorldBounds().Size().x + kRoom, _box->Size().y});
    // The old sequence has to go first, or its fade-out would work against the new fade-in.
    _showing.Kill();
    _group->SetAlpha(0);
    _showing =
        Sequence(*this).Then(Fade(*_group, 1, 0.2f)).Wait(kStays).Then(Fade(*_group, 0, 0.3f)).RealTime();
  }

  Ref<DrawGroup> _group = ".";
  Ref<Picture> _box = "Box";
  Ref<Label> _text = "Text";
  Tween _showing;

  BOOST_DESCRIBE_CLASS(Toast, (Component), (), (), (_group, _box, _text))
};
CONTENT_TYPE(Toast);
