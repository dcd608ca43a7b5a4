#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/values/values.h"
#include "engine/draw/text/text_layout.h"

// How a run of letters differs from the label's own style.
struct LetterStyle {
  bool IsBold = false, IsItalic = false;
  std::optional<Color> Tint;
  float Scale = 1;                        // of the label's size
  std::shared_ptr<const Sprite> Picture;  // in place of the letter
};

// A text without its tags: letters, and the number of each one's style.
struct MarkedText {
  static constexpr char32_t PictureLetter = U'\uFFFC';

  std::u32string Letters;
  std::vector<uint16_t> StyleOf;
  std::vector<LetterStyle> Styles;
};

// Tags may close in any order, each ends the last one of its kind. What isn't a tag stays as it is.
MarkedText ParseMarkup(std::string_view text, float size, const TextLayout::FindSprite& findSprite);
MarkedText WithoutMarkup(std::string_view text);
