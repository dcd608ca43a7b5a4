#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/event.h"
#include "engine/draw/text/text_layout.h"
#include "engine/scene/drawing/graphic.h"
#include "engine/scene/layout/layout_element.h"

class Theme;

// A text on a canvas. A text that is too long for its element is made smaller, to three quarters at
// most, and then takes more lines. What stands here is shown as it is: a component beside it that
// knows the player's language turns keys into texts and sets them.
//
//   _name->SetText(profile.PlayerName);
class Label : public Graphic, public ILayoutElement {
 public:
  Label() { IsTouchable = false; }

  const std::string& Text() const { return _text; }
  void SetText(std::string_view text);  // an equal one costs nothing
  Event<> OnTextChanged;

  // Where a layout group arranges the label, Layout::Mark(Owner()) after a change of these.
  std::string Family = "Main";  // a family of the theme's fonts
  float Size = 33;
  float LeastShare = 0.75f;  // of the size, to which it shrinks; 1 keeps it
  float LineHeight = 1.33f;
  TextAlign Align = TextAlign::Center;
  TextAnchor Anchor = TextAnchor::Middle;
  bool Wraps = true;
  bool ShrinksFirst = false;  // for titles, names and buttons: one line as long as that is readable
  bool HasTags = true;        // <b> <i> <color=brick> <size=40> <sprite name=coin>

  int32_t VisibleLetters = INT32_MAX;  // a text that is typed out
  Color CopyColor{0, 0, 0, 0};         // of the copy 3 below, for pale text on colour
  Color OutlineColor{0, 0, 0, 0};
  float OutlineWidth = 0;
  Color ShadowColor{0, 0, 0, 0};  // a soft one

  const TextLayout& Lines() const;  // as they stand now, from the element's lower left corner
  int32_t LetterCount() const { return Lines().LetterCount(); }
  Room Wanted(Axis axis) const override;

  // Single letters, in the element's own space. Those that aren't visible have no corners.
  bool IsLetterVisible(int32_t letter) const { return letter < VisibleLetters && Lines().InkOf(letter); }
  Quad LetterCorners(int32_t letter) const;              // where the lines have put it
  void MoveLetter(int32_t letter, const Quad& corners);  // until the text changes
  const std::vector<MovedLetter>& MovedLetters() const { return _moved; }

  void Initialise(Container& container) override;
  void OnDraw(Painter& painter) override;

 private:
  const TextLayout& LaidOut(Vector2 area) const;
  std::string _text;
  mutable TextLayout _lines;
  std::vector<MovedLetter> _moved;
  Maybe<const Theme> _theme;
  DESCRIBE_MORE_AS(Graphic, "Text", _text, "Family", Family, "Size", Size, "LeastShare", LeastShare, "LineHeight",
                   LineHeight, "Align", Align, "Anchor", Anchor, "Wraps", Wraps, "ShrinksFirst", ShrinksFirst,
                   "HasTags", HasTags, "VisibleLetters", VisibleLetters, "CopyColor", CopyColor, "OutlineColor",
                   OutlineColor, "OutlineWidth", OutlineWidth, "ShadowColor", ShadowColor)
};
