#pragma once
#include <string>
#include <vector>

#include "engine/draw/Effect.h"
#include "engine/draw/Text.h"
#include "engine/draw/Visual.h"

// Text. Marks colour a part of it: "Add <color=#ff8a73>three</color> eggs".
class Label : public Visual {
 public:
  Label() { _tint = Color::Hex(0x6b4a3a); }

  const std::string& Text() const { return _text; }
  void SetText(std::string text);
  float TextSize() const { return _size; }
  void SetTextSize(float size);
  // Characters, not bytes; marks don't count.
  int Length() const { return static_cast<int>(Layout().glyphs.size()); }
  // How many characters are drawn; below zero all.
  int VisibleCount() const { return _visibleCount; }
  void SetVisibleCount(int count) { _visibleCount = count; }
  // Lines break at this width, and stand in a box of it around the object; 0 never breaks.
  void SetWrapWidth(float width);
  EAlign Align() const { return _align; }
  void SetAlign(EAlign align);
  // Its lines, in units of the object.
  const TextLayout& Layout() const;
  Bounds WorldBounds() const override;
  void Draw(Painter& painter) const override;

 private:
  std::string _text;
  float _size = 0.5f;
  float _wrapWidth = 0;
  EAlign _align = EAlign::Center;
  int _visibleCount = -1;
  mutable std::optional<TextLayout> _layout;  // until something changes

  BOOST_DESCRIBE_CLASS(Label, (Visual), (SetText), (), (_text, _size, _wrapWidth, _align, _visibleCount))
};

// A line through world points.
class Line : public Visual {
 public:
  void AddPoint(Vec3 point) { _points.push_back(point); }
  void SetPoint(int index, Vec3 point) { _points.at(index) = point; }
  void Clear() { _points.clear(); }
  int PointCount() const { return static_cast<int>(_points.size()); }
  Vec3 Point(int index) const { return _points.at(index); }
  void SetClosed(bool closed) { _closed = closed; }
  void SetLineWidth(float width) { _width = width; }
  Bounds WorldBounds() const override;
  void Draw(Painter& painter) const override;

 private:
  std::vector<Vec3> _points;
  float _width = 0.1f;
  bool _closed = false;

  BOOST_DESCRIBE_CLASS(Line, (Visual), (Clear, SetClosed), (), (_points, _width, _closed))
};

// Cuts the shape of its object's picture out for those that are masked. The picture itself isn't drawn.
class Mask : public Component {
  BOOST_DESCRIBE_CLASS(Mask, (Component), (), (), ())
};

// Draws everything below as one: one order for the whole prop, one alpha for the whole panel.
class DrawGroup : public Visual {
  BOOST_DESCRIBE_CLASS(DrawGroup, (Visual), (), (), ())
};
