/*
 * Splits a tagged text into plain letters, a style number for each of them, and the list of
 * styles. The reader copies letters up to a '<' and tries what follows as a tag; a tag only
 * changes the open settings and sets a flag. The next letter turns those settings into a new
 * style, so tags in a row make one style together.
 */
#include "engine/draw/text/text_markup.h"

#include <algorithm>
#include <array>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

namespace {

struct NamedColor {
  std::string_view name, hex;
};
constexpr std::array Colors{
    NamedColor{"aqua", "00FFFF"},    NamedColor{"black", "000000"},     NamedColor{"blue", "0000FF"},
    NamedColor{"brown", "A52A2A"},   NamedColor{"cyan", "00FFFF"},      NamedColor{"darkblue", "0000A0"},
    NamedColor{"fuchsia", "FF00FF"}, NamedColor{"gray", "808080"},      NamedColor{"green", "008000"},
    NamedColor{"grey", "808080"},    NamedColor{"lightblue", "ADD8E6"}, NamedColor{"lime", "00FF00"},
    NamedColor{"magenta", "FF00FF"}, NamedColor{"maroon", "800000"},    NamedColor{"navy", "000080"},
    NamedColor{"olive", "808000"},   NamedColor{"orange", "FFA500"},    NamedColor{"pink", "FFC0CB"},
    NamedColor{"purple", "800080"},  NamedColor{"red", "FF0000"},       NamedColor{"silver", "C0C0C0"},
    NamedColor{"teal", "008080"},    NamedColor{"white", "FFFFFF"},     NamedColor{"yellow", "FFFF00"}};

std::optional<Color> ReadColor(std::string_view text) {
  const auto named =
      std::ranges::find_if(Colors, [&](const NamedColor& color) { return EqualsIgnoreCase(color.name, text); });
  // Hex digits need their '#': "FF0000" is no colour. None, here or after a failed read, leaves
  // the tag in the text as letters.
  if (named == Colors.end() && !text.starts_with('#')) return std::nullopt;
  try {
    return Color::FromHex(named == Colors.end() ? text : named->hex);
  } catch (const InvalidDataError&) {
    return std::nullopt;
  }
}

class MarkupReader {
 public:
  // Style 0 is the plain one, for letters before the first tag. findSprite is kept by reference
  // and has to outlive the reader.
  MarkupReader(float size, const TextLayout::FindSprite& findSprite) : _size(size), _findSprite(findSprite) {
    _text.Styles.emplace_back();
  }

  MarkedText Read(std::string_view text) {
    while (!text.empty()) {
      // Both places count from the same start, before the letters are removed: "a<b>c" gives 1 and
      // 3, so the tag is one letter long.
      const std::size_t start = std::min(text.find('<'), text.size()), end = text.find('>', start);
      AddLetters(text.substr(0, start));
      text.remove_prefix(start);
      if (text.empty()) break;
      // A letter that only looks like the start of a tag.
      const bool isTag = end != std::string_view::npos && ReadTag(text.substr(1, end - start - 1));
      // Only the '<' is used up, so a real tag further on is still found: in "1 < 2 <b>x" the
      // first '<' stays and <b> works.
      if (!isTag) AddLetters("<");
      text.remove_prefix(isTag ? end - start + 1 : 1);
    }
    return std::move(_text);
  }

 private:
  bool ReadTag(std::string_view tag) {
    const bool isClosing = tag.starts_with('/');
    if (isClosing) tag.remove_prefix(1);
    const std::size_t split = tag.find_first_of("= ");
    const std::string_view name = tag.substr(0, split);
    std::string_view value = split == std::string_view::npos ? std::string_view() : tag.substr(split + 1);
    if (EqualsIgnoreCase(name, "sprite") && !isClosing) return AddPicture(value);
    if (EqualsIgnoreCase(name, "b") && value.empty()) return Count(_bold, isClosing);
    if (EqualsIgnoreCase(name, "i") && value.empty()) return Count(_italic, isClosing);
    value = Unquoted(value);
    if (EqualsIgnoreCase(name, "color")) return Change(_colors, isClosing, isClosing ? std::nullopt : ReadColor(value));
    if (EqualsIgnoreCase(name, "size")) return Change(_scales, isClosing, isClosing ? std::nullopt : ReadScale(value));
    return false;
  }

  static std::string_view Unquoted(std::string_view value) {
    value = Trim(value);
    const bool isQuoted =
        value.size() > 1 && (value.front() == '"' || value.front() == '\'') && value.back() == value.front();
    return isQuoted ? value.substr(1, value.size() - 2) : value;
  }

  // "40" is a size like the label's own, "120%" a part of that.
  std::optional<float> ReadScale(std::string_view value) const {
    const bool isPart = value.ends_with('%');
    const auto number = ParseDouble(value.substr(0, value.size() - isPart));
    // Written as a negation so that NaN fails too. In a label of size 40, "60" gives 1.5 and
    // "120%" gives 1.2; nested sizes replace each other and don't multiply.
    if (!number || !(*number > 0) || _size <= 0) return std::nullopt;
    return static_cast<float>(*number / (isPart ? 100 : _size));
  }

  // Bold inside bold needs two closing tags to end. A closing tag too many stops at 0, so it
  // disappears without cancelling a later opening one.
  bool Count(int& depth, bool isClosing) {
    depth = std::max(0, depth + (isClosing ? -1 : 1));
    _isChanged = true;
    return true;
  }

  // The innermost open value is the last in the list. An opening tag without a readable value is
  // refused, while a closing one with nothing open is dropped from the text.
  template <class Value>
  bool Change(std::vector<Value>& open, bool isClosing, const std::optional<Value>& value) {
    if (!isClosing && !value) return false;
    if (!isClosing)
      open.push_back(*value);
    else if (!open.empty())
      open.pop_back();
    _isChanged = true;
    return true;
  }

  bool AddPicture(std::string_view value) {
    if (value.starts_with("name=")) value.remove_prefix(5);
    const auto sprite = _findSprite ? _findSprite(Unquoted(value)) : nullptr;
    if (!sprite) return false;
    // Settles pending tags first, so that the picture's copy of the style has the size open at
    // this point.
    UseStyle();
    _text.Styles.push_back(_text.Styles.back());
    _text.Styles.back().Picture = sprite;
    Add(MarkedText::PictureLetter);
    // Makes the next letter take a fresh style; otherwise it would be drawn as the picture too.
    _isChanged = true;
    return true;
  }

  void AddLetters(std::string_view text) {
    if (text.empty()) return;
    UseStyle();
    for (const char32_t letter : ToLetters(text)) Add(letter);
  }

  void Add(char32_t letter) {
    _text.Letters += letter;
    _text.StyleOf.push_back(static_cast<uint16_t>(_text.Styles.size() - 1));
  }

  void UseStyle() {
    if (!std::exchange(_isChanged, false)) return;
    _text.Styles.push_back({_bold > 0, _italic > 0, _colors.empty() ? std::nullopt : std::optional(_colors.back()),
                            _scales.empty() ? 1 : _scales.back(), nullptr});
  }

  float _size;
  const TextLayout::FindSprite& _findSprite;
  MarkedText _text;
  int _bold = 0, _italic = 0;
  std::vector<Color> _colors;
  std::vector<float> _scales;
  bool _isChanged = false;
};

}  // namespace

MarkedText ParseMarkup(std::string_view text, float size, const TextLayout::FindSprite& findSprite) {
  return MarkupReader(size, findSprite).Read(text);
}

MarkedText WithoutMarkup(std::string_view text) {
  std::u32string letters = ToLetters(text);
  std::vector<uint16_t> styles(letters.size());
  // The zeros in styles all point to the single default style made here.
  return {std::move(letters), std::move(styles), {{}}};
}
