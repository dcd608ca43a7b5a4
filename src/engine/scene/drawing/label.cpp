/*
 * Lays a text out in its element and draws it. LaidOut gives text, style and area to one layout
 * that Lines, Wanted and OnDraw share, so each call leaves it set for its own area. The theme
 * found at the start supplies fonts, line height and pictures; without it the layout is returned
 * as it stands and nothing is drawn.
 */
#include "engine/scene/drawing/label.h"

#include "engine/core/log/errors.h"
#include "engine/scene/drawing/painter.h"
#include "engine/scene/files/theme.h"
#include "engine/scene/layout/layout.h"
#include "engine/scene/layout/rect_transform.h"

void Label::SetText(std::string_view text) {
  // An equal text also keeps the moved letters and sends no event.
  if (_text == text) return;
  _text = text;
  // Moves are kept by letter number, which would point at other letters in the new text.
  _moved.clear();
  Layout::Mark(Owner());
  OnTextChanged();
}

Quad Label::LetterCorners(int32_t letter) const {
  const std::optional<Rect> ink = Lines().InkOf(letter);
  if (!ink) throw OutOfRangeError("letter");
  const Rect rect = Owner().GetRect()->GetRect();
  // The ink counts from the element's lower left corner, so the rectangle's origin is added. The
  // corners go round from the lower left by way of the lower right.
  const Vector2 low{rect.x + ink->x, rect.y + ink->y}, high = low + Vector2{ink->width, ink->height};
  return {low, {high.x, low.y}, high, {low.x, high.y}};
}

void Label::MoveLetter(int32_t letter, const Quad& corners) {
  if (!Lines().InkOf(letter)) throw OutOfRangeError("letter");
  // One entry for each letter: a new move replaces the earlier one instead of adding to it.
  std::erase_if(_moved, [letter](const MovedLetter& moved) { return moved.Letter == letter; });
  _moved.push_back({letter, corners});
}

void Label::Initialise(Container& container) { _theme = container.Find<const Theme>(); }

const TextLayout& Label::Lines() const { return LaidOut(Owner().GetRect()->Size()); }

const TextLayout& Label::LaidOut(Vector2 area) const {
  if (!_theme) return _lines;
  const TextStyle style{.Family = _theme->GetFont(Family),
                        .Size = Size,
                        .LeastSize = Size * LeastShare,
                        .LineHeight = _theme->LineHeight(LineHeight),
                        .Align = Align,
                        .Anchor = Anchor,
                        .Wraps = Wraps,
                        .ShrinksFirst = ShrinksFirst,
                        .HasTags = HasTags};
  _lines.Set(_text, style, area, [this](std::string_view name) { return _theme->GetPicture(name); });
  return _lines;
}

Room Label::Wanted(Axis axis) const {
  // Rounded up: a text 100.2 wide asks for 101, so it isn't short of a fraction.
  if (axis == Axis::X) return {0, std::ceil(LaidOut({}).Size().x)};
  // The height depends on the width that the element has now, so the width has to be settled
  // first.
  return {0, LaidOut({Owner().GetRect()->Size().x, 0}).Size().y};
}

void Label::OnDraw(Painter& painter) {
  Color color = ShownColor();
  if (_text.empty() || !_theme || !Owner().GetRect() || color.a <= 0) return;
  if (_lines.Fits() && IsClippedAway(painter)) return;  // a text that doesn't fit may stick out into sight
  TextLook look{.VisibleLetters = VisibleLetters, .Moved = _moved};
  if (IsDimmed) {
    // Only the alpha of its own colour is kept, and copy, outline and shadow are left out.
    color = _theme->FindColor("offText")->WithAlpha(color.a);
  } else {
    look.CopyColor = CopyColor;
    look.OutlineColor = OutlineColor;
    look.OutlineWidth = OutlineWidth;
    look.ShadowColor = ShadowColor;
  }
  const Rect rect = Owner().GetRect()->GetRect();
  // Laid out anew for the real rectangle, since Wanted may have left the shared layout set for
  // another area.
  LaidOut({rect.width, rect.height}).Draw(painter.MakeBrush(*this, color), {rect.x, rect.y}, look);
}
