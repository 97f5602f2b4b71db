#pragma once
#include <string>
#include <string_view>

#include "engine/draw/Image.h"

// Gives the pictures of its object, and all below it, a level's colours. The nearest one decides.
//
//   "paint": "#58b7a5"                                  the body
//   "paint": { "trim": "#ffd76e", "food": "#b5482a" }   coats by name: body, trim, food, fur, clothes,
//                                                       and a background's wall, ground and decor
//
// An SVG tells in its first tag which of its colours belong to a coat: the plain one, then its lights and
// shades, as in <svg data-body="#e8574f #ff8f80 #bf3b3d" …>. These stay as much lighter or darker as they
// were drawn; all other colours stay as they are.
//
// A painted picture is a picture of its own, named "kitchen/pot-front?body=#58b7a5&trim=#ffd76e". Such a name
// may stand wherever a picture's does.
class Paint : public Component {
 public:
  // The picture in the colours that hold for this object.
  static Image On(const SceneObject& object, Image image);
  // The same for coats in words: "body=#58b7a5&trim=#ffd76e". Those that it has already stay.
  static Image With(std::string_view coats, Image image);
  // The text of an SVG with these coats on.
  static std::string Applied(std::string_view coats, std::string svg);

  void SetCoats(std::string coats) { _coats = std::move(coats); }
  // Whether all are known coats with colours of six digits.
  static bool AreCoats(std::string_view coats);

 private:
  std::string _coats;

  BOOST_DESCRIBE_CLASS(Paint, (Component), (), (), (_coats))
};
