/*
 * Turns a string into placed glyphs and then into quads. Set shapes the text only when text or
 * style has changed, looks for a letter size and lines that fit, and gives each letter a place;
 * Draw and the caret methods read that result. The lists for letters share one index, that of the
 * text without tags. Widths are kept for a letter size of 1, so trying another size takes new sums
 * but no new shaping. Heights count upward from the area's lower left corner.
 */
#include "engine/draw/text/text_layout.h"

#include <algorithm>
#include <cmath>

#include "engine/core/log/errors.h"
#include "engine/draw/text/distance_field.h"
#include "engine/draw/text/even_lines.h"
#include "engine/draw/text/font.h"
#include "engine/draw/text/line_breaks.h"
#include "engine/draw/text/text_markup.h"
#include "engine/draw/text/typeface.h"

namespace {

constexpr float PictureHeight = 1.3f, PictureMiddle = 0.35f;  // parts of the letter size, from the base line
constexpr float Slant = 0.2f, Boldness = 0.025f;
// LineFrom allows it once and Fits twice, so a line that the first lets in isn't refused by the
// second over rounding.
constexpr float Tolerance = 0.01f;  // for sums of many widths

bool IsBlank(char32_t letter) {
  return letter == ' ' || letter == '\t' || letter == '\n' || letter == '\r' || letter == 0x200B || letter == 0x3000;
}

// How much a pause is missed at the end of a line: 0 after a sentence, 1 where there is none.
float MissedPause(char32_t letter) {
  constexpr std::u32string_view Ends = U".!?…。！？」』”“", Pauses = U",;:–、，：）)";
  if (Ends.find(letter) != Ends.npos) return 0;
  return Pauses.find(letter) != Pauses.npos ? 0.5f : 1;
}

// For the letters a, b, a blank, a line end and c, the first line has begin 0, end 2 and next 4.
// The following line begins at that next, so each letter belongs to one line, its trailing blanks
// included.
struct Line {
  std::size_t begin = 0, end = 0;          // its letters; the blanks at its end are beyond
  std::size_t next = 0;                    // where the next line begins
  float width = 0, height = 0, scale = 1;  // of its largest letters
  bool endsWithBreak = false;              // one that is written in the text
  float x = 0, baseLine = 0, gap = 0;      // added to each blank of a justified line
};

struct Placed {
  Glyph* glyph;
  Vector2 position;
  float size;
  std::size_t letter;
};

// One way of drawing all letters: as they are, or as something below them.
struct Pass {
  Vector2 offset;
  std::optional<Color> color;  // none: the letters' own
  float growth = 0, softness = 0;
};

}  // namespace

struct TextLayout::State {
  std::string text;
  TextStyle style;
  Vector2 area;
  bool isSet = false;

  MarkedText marked;
  std::vector<Font::Shaped> shaped;
  std::vector<float> advances;  // for each letter, at a letter size of 1
  std::vector<LineBreak> breaks;

  std::vector<Line> lines;
  std::vector<Placed> placed;
  std::vector<float> starts;  // where each letter begins in its line
  Vector2 size;
  float letterSize = 0;
  bool isBroken = false;  // inside a word
  bool wraps = true;

  const LetterStyle& StyleOf(std::size_t letter) const { return marked.Styles[marked.StyleOf[letter]]; }

  void Shape(const FindSprite& findSprite) {
    marked = style.HasTags ? ParseMarkup(text, style.Size, findSprite) : WithoutMarkup(text);
    breaks = FindLineBreaks(marked.Letters, style.Family->Language());
    shaped.clear();
    advances.assign(marked.Letters.size(), 0);
    const std::u32string_view letters = marked.Letters;
    for (std::size_t begin = 0, end; begin < letters.size(); begin = end) {
      end = begin + 1;
      if (StyleOf(begin).Picture) {
        const Vector2 picture = StyleOf(begin).Picture->Size;
        // The height is fixed and the width follows the picture's proportions: one of 64 by 32
        // gets 1.3 * 2 = 2.6, which is 104 at a letter size of 40. It gets no glyph; DrawPictures
        // paints it.
        advances[begin] = PictureHeight * picture.x / picture.y * StyleOf(begin).Scale;
        continue;
      }
      if (letters[begin] == '\n' || letters[begin] == '\r') continue;
      while (end < letters.size() && marked.StyleOf[end] == marked.StyleOf[begin] && letters[end] != '\n' &&
             letters[end] != '\r')
        ++end;
      const std::size_t first = shaped.size();
      style.Family->Shape(letters, begin, end, shaped);
      // Adds rather than sets, since a letter and its marks can be several glyphs with the same
      // index.
      for (std::size_t i = first; i < shaped.size(); ++i)
        advances[shaped[i].Index] += shaped[i].Advance * StyleOf(begin).Scale;
    }
  }

  // --- lines

  void BreakLines(float atSize) {
    letterSize = atSize;
    lines.clear();
    size = {};
    isBroken = false;
    // Runs at least once, so even an empty text has a line and lines.back() is valid afterwards. A
    // text that ends with a line end gets one more, empty line.
    do {
      Line line = LineFrom(lines.empty() ? 0 : lines.back().next);
      line.height = atSize * style.LineHeight * line.scale;
      size = {std::max(size.x, line.width), size.y + line.height};
      lines.push_back(line);
    } while (lines.back().next < marked.Letters.size() || lines.back().endsWithBreak);
  }

  Line LineFrom(std::size_t begin) {
    const float limit = wraps && area.x > 0 ? area.x + Tolerance : INFINITY;
    std::size_t lastWelcome = begin, lastBreak = begin, letter = begin;
    float width = 0;
    for (; letter < marked.Letters.size() && marked.Letters[letter] != '\n'; ++letter) {
      if (breaks[letter] == LineBreak::Welcome) lastWelcome = letter;
      if (breaks[letter] != LineBreak::Never) lastBreak = letter;
      width += advances[letter] * letterSize;
      if (width <= limit || IsBlank(marked.Letters[letter])) continue;
      // An earlier Welcome wins over a later AtNeed. With 10 for each letter and blank of "aa bb"
      // and an area of 45, the last b reaches 50; if letter 3 is Welcome, the next line begins
      // there and this one is 20 wide.
      if (lastWelcome > begin) lastBreak = lastWelcome;
      if (lastBreak > begin) return Ending(begin, lastBreak, lastBreak);
      // A word that is wider than the area ends before the first letter that sticks out.
      isBroken = true;
      // Takes at least one letter even when the first is too wide, or BreakLines would begin at
      // the same letter forever.
      letter = std::max(letter, begin + 1);
      return Ending(begin, letter, letter);
    }
    const bool endsWithBreak = letter < marked.Letters.size();
    Line line = Ending(begin, letter, letter + endsWithBreak);
    line.endsWithBreak = endsWithBreak;
    return line;
  }

  // Sums the width anew, because the blanks it trims don't count. The height stays 0 until the
  // caller fills it in.
  Line Ending(std::size_t begin, std::size_t end, std::size_t next) const {
    while (end > begin && IsBlank(marked.Letters[end - 1])) --end;
    Line line{.begin = begin, .end = end, .next = next};
    float scale = 0;
    for (std::size_t letter = begin; letter < end; ++letter) {
      line.width += advances[letter] * letterSize;
      scale = std::max(scale, StyleOf(letter).Scale);
    }
    if (scale > 0) line.scale = scale;
    return line;
  }

  // Two lines of size 40 at a line height of 1.33 take 106.4, but 13.2 of that is spare room, so
  // an area 93.2 high is enough.
  bool Fits() const {
    if (area.x > 0 && (isBroken || size.x > area.x + 2 * Tolerance)) return false;
    // The room above and below a line may stick out, its letters may not.
    return area.y <= 0 || size.y - letterSize * (style.LineHeight - 1) * lines.back().scale <= area.y + 2 * Tolerance;
  }

  // Gives each paragraph one line. Widths are proportional to the letter size, so one division
  // finds it: 300 wide at size 40 in an area of 200 gives 26.7. If least is larger than that, or
  // the height too small, the caller has to break lines again.
  bool FitUnwrapped(float least) {
    wraps = false;
    BreakLines(style.Size);
    if (size.x > area.x) BreakLines(std::max(least, style.Size * area.x / size.x));  // widths grow with the letters
    return Fits();
  }

  // Evening comes after the letter size is settled and moves breaks without changing the number of
  // lines or their heights. Justified lines are stretched to the full width instead, and a text
  // with a cut word keeps its filled lines.
  void FitLines() {
    FitLetters();
    if (style.Align == TextAlign::Justified || isBroken) return;
    for (std::size_t first = 0, next; first < lines.size(); first = next) {
      next = first + 1;
      while (next < lines.size() && !lines[next - 1].endsWithBreak) ++next;
      EvenOut(std::span(lines).subspan(first, next - first));
    }
    size.x = std::ranges::max(lines, {}, &Line::width).width;
  }

  // A paragraph of a few lines that were filled one after the other, with letters of one size.
  void EvenOut(std::span<Line> paragraph) {
    constexpr std::size_t MostLines = 6;  // of more, only the last is short, as in a letter
    // EvenOut keeps the height of each line, which would be wrong if a word of another scale moved
    // to a different one.
    const auto isLarger = [&](const Line& line) { return line.scale != paragraph.front().scale; };
    if (paragraph.size() < 2 || paragraph.size() > MostLines || std::ranges::any_of(paragraph, isLarger)) return;
    const std::vector<LineStop> stops = StopsOf(paragraph.front().begin, paragraph.back());
    const std::vector<std::size_t> ends = BreakEvenly(stops, paragraph.size(), area.x + Tolerance);
    if (ends.empty()) return;
    const Line last = paragraph.back();
    std::size_t begin = paragraph.front().begin;
    for (std::size_t i = 0; i < paragraph.size(); ++i) {
      const float height = paragraph[i].height;
      paragraph[i] = i + 1 < paragraph.size() ? Ending(begin, stops[ends[i]].Letter, stops[ends[i]].Letter)
                                              : Ending(begin, last.end, last.next);
      paragraph[i].height = height;
      begin = paragraph[i].next;
    }
    paragraph.back().endsWithBreak = last.endsWithBreak;
  }

  // Each stop has the width up to the last ink before it and the width up to itself; a line is as
  // wide as the first at its end minus the second at its begin. In "aa bb cc" with 10 for each
  // letter and blank, stop 3 has 20 and 30, stop 6 has 50 and 60, and the line between them is 50
  // - 30 = 20 wide.
  std::vector<LineStop> StopsOf(std::size_t begin, const Line& last) const {
    std::vector<LineStop> stops{{begin, 0, 0}};
    float width = 0, inked = 0;
    char32_t before = 0;
    for (std::size_t letter = begin; letter < last.end; ++letter) {
      if (letter > begin && breaks[letter] == LineBreak::Welcome)
        stops.push_back({letter, inked, width, MissedPause(before)});
      width += advances[letter] * letterSize;
      if (IsBlank(marked.Letters[letter])) continue;
      inked = width;
      before = marked.Letters[letter];
    }
    stops.push_back({last.end, inked, width});
    return stops;
  }

  // Without a least size, or with one above the size, least equals the size and nothing shrinks.
  // With ShrinksFirst, a text that fails on one line is broken at its least size and stays there.
  void FitLetters() {
    const float least = style.LeastSize > 0 ? std::min(style.LeastSize, style.Size) : style.Size;
    const bool shrinksFirst = style.ShrinksFirst && area.x > 0;
    if (shrinksFirst && FitUnwrapped(least)) return;
    wraps = style.Wraps;
    BreakLines(shrinksFirst ? least : style.Size);
    if (letterSize == least || Fits()) return;
    // Here tooLarge is known to overflow, while fits begins as the least size without a check, so
    // the text may still overflow at the end. From 20 to 40 it takes six tries.
    float fits = least, tooLarge = style.Size;
    while (tooLarge - fits > 0.5f) {
      const float middle = (fits + tooLarge) / 2;
      BreakLines(middle);
      (Fits() ? fits : tooLarge) = middle;
    }
    BreakLines(fits);
  }

  // --- places

  void Place() {
    placed.clear();
    starts.assign(marked.Letters.size() + 1, 0);
    const float ascent = style.Family->Ascent(), descent = style.Family->Descent();
    float top = TopOfText();
    for (Line& line : lines) {
      line.baseLine = top - (line.height + (ascent - descent) * letterSize * line.scale) / 2;
      top -= line.height;
      const float gap = GapOf(line);
      float x = StartOf(line);
      for (std::size_t letter = line.begin; letter < line.next; ++letter) {
        starts[letter] = x;
        x += advances[letter] * letterSize + (letter < line.end && IsBlank(marked.Letters[letter]) ? gap : 0);
      }
      starts[line.next] = x;  // the end of the text, or the next line sets it right
    }
    PlaceGlyphs();
  }

  float TopOfText() const {
    if (style.Anchor == TextAnchor::Top) return area.y;
    return style.Anchor == TextAnchor::Bottom ? size.y : (area.y + size.y) / 2;
  }

  float StartOf(const Line& line) const {
    if (style.Align == TextAlign::Center) return (area.x - line.width) / 2;
    return style.Align == TextAlign::Right ? area.x - line.width : 0;
  }

  // What each blank of a justified line gains; the last line of a paragraph stays as it is.
  float GapOf(const Line& line) const {
    if (style.Align != TextAlign::Justified || line.endsWithBreak || line.next == marked.Letters.size()) return 0;
    const auto blanks =
        std::ranges::count_if(std::u32string_view(marked.Letters).substr(line.begin, line.end - line.begin), IsBlank);
    return blanks > 0 ? (area.x - line.width) / static_cast<float>(blanks) : 0;
  }

  // Relies on indices that never go down: the line only moves forward, and a change of index sends
  // x to that letter's own start. Further glyphs with the same index follow the advance of those
  // before them.
  void PlaceGlyphs() {
    auto line = lines.begin();
    std::size_t letter = 0;
    float x = 0;
    for (const Font::Shaped& shape : shaped) {
      const auto index = static_cast<std::size_t>(shape.Index);
      while (index >= line->next) ++line;
      // The first glyph needs its own check, since its index may equal the 0 that letter starts
      // with.
      if (placed.empty() || index != letter) x = starts[index];
      letter = index;
      const float size = letterSize * StyleOf(index).Scale;
      placed.push_back({shape.Letter,
                        {x + shape.Offset.x * size, line->baseLine + shape.Offset.y * size},
                        size * shape.Scale,
                        index});
      x += shape.Advance * size;  // for the marks on the same letter
    }
  }

  // The last line is the fallback, which also serves the index past the last letter.
  const Line& LineOf(std::size_t letter) const {
    return *std::find_if(lines.begin(), lines.end() - 1, [&](const Line& line) { return letter < line.next; });
  }

  // --- drawing

  std::optional<Rect> InkOf(std::size_t index) const {
    const auto letter = std::ranges::find(placed, index, &Placed::letter);
    if (letter == placed.end()) return std::nullopt;
    if (!letter->glyph->IsReady) letter->glyph->Face->Draw(*letter->glyph);
    if (!letter->glyph->Page) return std::nullopt;
    const Rect& ink = letter->glyph->Ink;
    const float scale = letter->size / Glyph::Size;
    return Rect{letter->position.x + ink.x * scale, letter->position.y + ink.y * scale, ink.width * scale,
                ink.height * scale};
  }

  // What was drawn around a letter's ink follows it to its new corners.
  void MoveLetter(const MovedLetter& moved, const Pass& pass, const Brush& brush, Vector2 corner,
                  Vertex* corners) const {
    const std::optional<Rect> ink = InkOf(static_cast<std::size_t>(moved.Letter));
    if (!ink) return;
    const Affine back = brush.Place.Inverse();
    const Quad& to = moved.Corners;
    for (Vertex& vertex : std::span(corners, 4)) {
      const Vector2 at = back * vertex.Position - corner - pass.offset;
      // From 0 to 1 inside the ink, and beyond that in the margin: 2 left of an ink that is 20
      // wide gives -0.1, so the margin is carried along in proportion.
      const float right = (at.x - ink->x) / ink->width, up = (at.y - ink->y) / ink->height;
      const Vector2 low = to[0] + (to[1] - to[0]) * right, high = to[3] + (to[2] - to[3]) * right;
      // The offset is added after the move, so the shadow of a turned letter still falls the same
      // way.
      vertex.Position = brush.Place * (low + (high - low) * up + pass.offset);
    }
  }

  void DrawLetter(const Placed& letter, const Pass& pass, const Brush& brush, Vector2 corner, Vertex* corners) const {
    const LetterStyle& own = StyleOf(letter.letter);
    const Glyph& glyph = *letter.glyph;
    const float pixels = Glyph::Size / letter.size;  // of the page, for each of the label's units
    const float bold = own.IsBold ? Boldness * Glyph::Size : 0;
    const float growth = std::min(DistanceField::Reach, pass.growth * pixels + bold),
                softness = std::min(2 * DistanceField::Reach, pass.softness * pixels);
    // Typeface::Draw leaves Reach pixels around the ink, and the quad must not go past them into a
    // neighbour on the page.
    const float margin = std::min(DistanceField::Reach, growth + softness / 2 + 4),
                side = static_cast<float>(glyph.Page->Width());
    Color color = pass.color.value_or(own.Tint.value_or(brush.Tint));
    // brush.Tint has its own alpha already; other colours take it on here, so that the whole label
    // fades together.
    if (pass.color || own.Tint) color.a *= brush.Tint.a;

    const Vector2 origin = corner + pass.offset + letter.position;
    const auto put = [&](Vertex& vertex, float right, float up) {  // 0 or 1: the corner of the ink, from the lower left
      const Vector2 at{glyph.Ink.x + right * glyph.Ink.width + (2 * right - 1) * margin,
                       glyph.Ink.y + up * glyph.Ink.height + (2 * up - 1) * margin};
      // Rows on the page run downward while heights in the ink run upward, so the ink's top edge
      // maps to glyph.Corner.
      const Vector2 onPage = glyph.Corner + Vector2{at.x - glyph.Ink.x, glyph.Ink.MaxY() - at.y};
      const Vector2 leaning{at.x + (own.IsItalic ? Slant * at.y : 0), at.y};
      vertex = {brush.Place * (origin + leaning * (1 / pixels)), onPage * (1 / side), Pack(color, brush.Mode),
                static_cast<int16_t>(growth * 64), static_cast<int16_t>(softness * 64)};
    };
    put(corners[0], 0, 0);
    put(corners[1], 1, 0);
    put(corners[2], 1, 1);
    put(corners[3], 0, 1);
  }

  void DrawPictures(Brush brush, Vector2 corner, std::size_t visible) const {
    brush.Tint = {1, 1, 1, brush.Tint.a};
    for (std::size_t letter = 0; letter < std::min(visible, marked.Letters.size()); ++letter) {
      const LetterStyle& own = StyleOf(letter);
      if (!own.Picture) continue;
      const float size = letterSize * own.Scale, height = PictureHeight * size;
      brush.PaintStretched(
          {corner.x + starts[letter], corner.y + LineOf(letter).baseLine + PictureMiddle * size - height / 2,
           advances[letter] * letterSize, height},
          *own.Picture);
    }
  }
};

TextLayout::TextLayout() : _state(std::make_unique<State>()) {}
// A layout that was moved from has no State: assign to it before any other call.
TextLayout::TextLayout(TextLayout&&) noexcept = default;
TextLayout& TextLayout::operator=(TextLayout&&) noexcept = default;
TextLayout::~TextLayout() = default;

void TextLayout::Set(std::string_view text, const TextStyle& style, Vector2 area, const FindSprite& findSprite) {
  if (!style.Family) throw NullArgumentError("Family");
  State& state = *_state;
  // findSprite isn't compared, so the same text and style keep the pictures found before.
  const bool isShaped = state.isSet && state.text == text && state.style == style;
  if (isShaped && state.area == area) return;
  state.area = area;
  if (!isShaped) {
    state.text = text;
    state.style = style;
    state.Shape(findSprite);
    state.isSet = true;
  }
  state.FitLines();
  state.Place();
}

Vector2 TextLayout::Size() const { return _state->size; }
float TextLayout::LetterSize() const { return _state->letterSize; }
// Before Set there are no lines, and State::Fits reads the last one.
bool TextLayout::Fits() const { return !_state->isSet || _state->Fits(); }
int32_t TextLayout::LineCount() const { return static_cast<int32_t>(_state->lines.size()); }
int32_t TextLayout::LetterCount() const { return static_cast<int32_t>(_state->marked.Letters.size()); }

TextLayout::Caret TextLayout::CaretAt(int32_t letter) const {
  if (!_state->isSet) return {{}, 0};
  // LetterCount itself is a valid index, as starts has an entry for the end of the text. Where a
  // line was wrapped, the caret goes to the start of the lower line.
  const auto index = static_cast<std::size_t>(std::clamp(letter, 0, LetterCount()));
  const Line& line = _state->LineOf(index);
  const float size = _state->letterSize * line.scale;
  return {{_state->starts[index], line.baseLine - _state->style.Family->Descent() * size},
          (_state->style.Family->Ascent() + _state->style.Family->Descent()) * size};
}

int32_t TextLayout::LetterAt(Vector2 point) const {
  if (!_state->isSet) return 0;
  const auto& lines = _state->lines;
  const auto line = std::find_if(lines.begin(), lines.end() - 1, [&](const Line& candidate) {
    return point.y >= candidate.baseLine - _state->style.Family->Descent() * _state->letterSize * candidate.scale;
  });
  // The next of an upper line is already the start of the one below, and its place was measured
  // there.
  const std::size_t last = &*line == &lines.back() ? line->next : line->next - 1;
  std::size_t nearest = line->begin;
  for (std::size_t letter = line->begin; letter <= last; ++letter)
    if (std::abs(_state->starts[letter] - point.x) < std::abs(_state->starts[nearest] - point.x)) nearest = letter;
  return static_cast<int32_t>(nearest);
}

std::optional<Rect> TextLayout::InkOf(int32_t letter) const { return _state->InkOf(static_cast<std::size_t>(letter)); }

void TextLayout::Draw(const Brush& brush, Vector2 corner, const TextLook& look) const {
  const auto visible = static_cast<std::size_t>(std::max(0, look.VisibleLetters));
  // Filled from the lowest up: shadow, copy, outline, then the letters themselves. Shadow and copy
  // grow by the outline's width so that they match the outlined shape.
  std::array<Pass, 4> passes;
  std::size_t count = 0;
  if (look.ShadowColor.a > 0)
    passes[count++] = {look.ShadowOffset, look.ShadowColor, look.OutlineWidth, look.ShadowSoftness};
  if (look.CopyColor.a > 0) passes[count++] = {look.CopyOffset, look.CopyColor, look.OutlineWidth};
  if (look.OutlineColor.a > 0 && look.OutlineWidth > 0) passes[count++] = {{}, look.OutlineColor, look.OutlineWidth};
  passes[count++] = {};

  // Keeps its memory between calls and is shared by all layouts, so drawing has to stay on one
  // thread.
  static std::vector<std::pair<const Texture*, int32_t>> pages;  // and how many letters are on each; nearly always one
  pages.clear();
  // Counts first, because AddQuads takes the number of quads ahead. The loop that fills them has
  // to skip the same letters. Stopping at the first hidden one needs placed to be in letter order.
  for (const Placed& letter : _state->placed) {
    if (letter.letter >= visible) break;
    if (!letter.glyph->IsReady) letter.glyph->Face->Draw(*letter.glyph);
    if (!letter.glyph->Page) continue;
    const auto known = std::ranges::find(pages, letter.glyph->Page, &std::pair<const Texture*, int32_t>::first);
    if (known == pages.end())
      pages.emplace_back(letter.glyph->Page, 1);
    else
      ++known->second;
  }
  DrawState state = brush.State;
  for (const auto& [page, letters] : pages) {
    state.Picture = page;
    Vertex* next = brush.List.AddQuads(brush.Order, state, letters * static_cast<int32_t>(count)).data();
    // Finishes a pass for the whole page before the next, so a shadow doesn't cover the letter
    // beside it.
    for (const Pass& pass : std::span(passes).first(count))
      for (const Placed& letter : _state->placed) {
        if (letter.letter >= visible) break;
        if (letter.glyph->Page != page) continue;
        _state->DrawLetter(letter, pass, brush, corner, next);
        for (const MovedLetter& moved : look.Moved)
          if (std::cmp_equal(moved.Letter, letter.letter)) _state->MoveLetter(moved, pass, brush, corner, next);
        next += 4;
      }
  }
  _state->DrawPictures(brush, corner, visible);
}

Vector2 TextLayout::PreferredSize(std::string_view text, const TextStyle& style, float width,
                                  const FindSprite& findSprite) {
  TextLayout layout;
  layout.Set(text, style, {width, 0}, findSprite);
  return layout.Size();
}
