#pragma once
#include <array>
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <string_view>

#include "engine/draw/brush.h"
#include "engine/draw/text/fonts.h"

enum class TextAlign : int32_t { Left, Center, Right, Justified };
enum class TextAnchor : int32_t { Top, Middle, Bottom };

// What decides where letters stand. Lengths are those of the space that the label lies in.
struct TextStyle {
  std::shared_ptr<Font> Family;
  float Size = 33;
  float LeastSize = 0;       // shrinks to this rather than overflow; 0: never shrinks
  float LineHeight = 1.33f;  // times the size
  TextAlign Align = TextAlign::Center;
  TextAnchor Anchor = TextAnchor::Middle;
  bool Wraps = true;
  bool ShrinksFirst = false;  // takes a second line only where its least size is too large for one
  bool HasTags = true;        // <b> <i> <color=red|#RRGGBB[AA]> <size=40|120%> <sprite name=coin>
  friend bool operator==(const TextStyle&, const TextStyle&) = default;
};

using Quad = std::array<Vector2, 4>;  // lower left, lower right, upper right, upper left

struct MovedLetter {
  int32_t Letter;
  Quad Corners;  // of its ink, in the space that the text is drawn in
};

// What only changes how letters look, in every frame if need be.
struct TextLook {
  int32_t VisibleLetters = INT32_MAX;  // a picture counts as one, a tag as none
  Color CopyColor{0, 0, 0, 0};         // a hard copy below pale text on colour
  Vector2 CopyOffset{0, -3};
  Color OutlineColor{0, 0, 0, 0};
  float OutlineWidth = 0;         // up to a sixth of the letter size
  Color ShadowColor{0, 0, 0, 0};  // a soft one
  Vector2 ShadowOffset{0, -4};
  float ShadowSoftness = 6;
  std::span<const MovedLetter> Moved = {};
};

// A laid-out text. Set costs a comparison when nothing has changed.
//
//   _text.Set(message, {.Family = fonts.Get("Main", language), .Size = 40}, {rect.width, rect.height});
//   _text.Draw(brush, {rect.x, rect.y});
class TextLayout {
 public:
  // The pictures inside a text, by name; none shows the tag as it is.
  using FindSprite = std::function<std::shared_ptr<const Sprite>(std::string_view name)>;

  TextLayout();
  TextLayout(TextLayout&&) noexcept;
  TextLayout& operator=(TextLayout&&) noexcept;
  ~TextLayout();

  // The text has to fit into the area; a width or height of 0 is no limit.
  void Set(std::string_view text, const TextStyle& style, Vector2 area, const FindSprite& findSprite = nullptr);

  Vector2 Size() const;      // what the lines take up
  float LetterSize() const;  // after shrinking
  bool Fits() const;
  int32_t LineCount() const;
  int32_t LetterCount() const;  // without tags

  // Where a letter begins, from the area's lower left corner; the number of letters gives the end of
  // the text. A caret stands on that point and is as high as its line.
  struct Caret {
    Vector2 Foot;
    float Height;
  };
  Caret CaretAt(int32_t letter) const;
  int32_t LetterAt(Vector2 point) const;            // before which the nearest caret stands
  std::optional<Rect> InkOf(int32_t letter) const;  // from the same corner; none for a blank or a picture

  // `corner` is the area's lower left one.
  void Draw(const Brush& brush, Vector2 corner, const TextLook& look = {}) const;

  // The room that a text wants when it may be this wide; 0: as wide as it likes.
  static Vector2 PreferredSize(std::string_view text, const TextStyle& style, float width = 0,
                               const FindSprite& findSprite = nullptr);

 private:
  struct State;
  std::unique_ptr<State> _state;
};
