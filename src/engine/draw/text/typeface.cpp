/*
 * Reads a font with HarfBuzz when it is first needed, shapes runs of text into glyphs, and draws a
 * glyph's outline into a page as a distance field. Shape only makes the entry for a glyph and
 * returns measures for a letter size of 1; Draw fills in its ink and page later. Draw doesn't open
 * the font, so its glyphs have to come from Shape.
 */
#include "engine/draw/text/typeface.h"

#include <hb.h>

#include <algorithm>
#include <cmath>

#include "engine/core/log/log.h"
#include "engine/draw/text/distance_field.h"

namespace {

constexpr int32_t Unit = 1 << 16;  // a letter size of 1, in the library's numbers

float PartOf(hb_position_t length) { return static_cast<float>(length) / Unit; }

using Lines = std::vector<DistanceField::Line>;

// In pixels of the size at which letters are kept.
Vector2 PointOf(float x, float y) { return Vector2{x, y} * (Glyph::Size / Unit); }

void AddLine(hb_draw_funcs_t*, void* lines, hb_draw_state_t* last, float x, float y, void*) {
  const DistanceField::Line line{PointOf(last->current_x, last->current_y), PointOf(x, y)};
  if (line.from != line.to) static_cast<Lines*>(lines)->push_back(line);
}

// Curves are cut finely enough for that size.
void AddCurve(hb_draw_funcs_t*, void* lines, hb_draw_state_t* last, float firstX, float firstY, float secondX,
              float secondY, float x, float y, void*) {
  const Vector2 from = PointOf(last->current_x, last->current_y), a = PointOf(firstX, firstY),
                b = PointOf(secondX, secondY), to = PointOf(x, y);
  // Measures how far the curve is from a straight, evenly paced line, for which it is 0. The error
  // of a cut falls with the square of the steps, hence the root: a bend of 4 gives 2 * 1.5 = 3
  // steps.
  const float bend = std::max(Length(from - a * 2 + b), Length(a - b * 2 + to)) + Length(from - a - b + to);
  const int steps = std::clamp(static_cast<int>(std::ceil(std::sqrt(bend) * 1.5f)), 1, 16);
  Vector2 begin = from;
  for (int step = 1; step <= steps; ++step) {
    const float t = static_cast<float>(step) / static_cast<float>(steps), u = 1 - t;
    const Vector2 end =
        step == steps ? to : from * (u * u * u) + a * (3 * u * u * t) + b * (3 * u * t * t) + to * (t * t * t);
    if (end != begin) static_cast<Lines*>(lines)->push_back({begin, end});
    begin = end;
  }
}

// Closed ones.
Lines OutlineOf(hb_font_t* font, uint32_t glyph) {
  static hb_draw_funcs_t* const parts = [] {
    hb_draw_funcs_t* const made = hb_draw_funcs_create();
    // No function is set for closing: the library itself adds a line where an outline doesn't end
    // at its start.
    hb_draw_funcs_set_line_to_func(made, AddLine, nullptr, nullptr);
    hb_draw_funcs_set_cubic_to_func(made, AddCurve, nullptr, nullptr);  // also gets the simpler curves
    return made;
  }();
  Lines lines;
#if HB_VERSION_ATLEAST(7, 0, 0)
  hb_font_draw_glyph(font, glyph, parts, &lines);
#else
  hb_font_get_glyph_shape(font, glyph, parts, &lines);
#endif
  return lines;
}

// The whole pixels around them.
Rect BoundsOf(const Lines& lines) {
  // Needs at least one line. Looking at each from is enough, since in a closed outline each end is
  // the start of another line.
  Vector2 least = lines.front().from, most = least;
  for (const DistanceField::Line& line : lines) {
    least = {std::min(least.x, line.from.x), std::min(least.y, line.from.y)};
    most = {std::max(most.x, line.from.x), std::max(most.y, line.from.y)};
  }
  least = {std::floor(least.x), std::floor(least.y)};
  return {least.x, least.y, std::ceil(most.x) - least.x, std::ceil(most.y) - least.y};
}

hb_buffer_t* EmptyBuffer() {
  // One buffer serves all fonts, so its glyphs have to be read before the next call clears them.
  static hb_buffer_t* const buffer = hb_buffer_create();
  hb_buffer_clear_contents(buffer);
  return buffer;
}

}  // namespace

Typeface::Typeface(GlyphPages& pages, std::string file, int32_t index, Fonts::ReadFile readFile)
    : _pages(pages), _name(std::move(file)), _index(index), _readFile(std::move(readFile)) {}

Typeface::~Typeface() {
  if (_font) hb_font_destroy(_font);
}

bool Typeface::Open() {
  // A reader that is still there means the file wasn't tried yet. It is given up at the first try,
  // so a broken font is read and logged once.
  if (!_readFile) return _font != nullptr;
  _file = std::exchange(_readFile, nullptr)(_name);
  const std::string_view bytes = _file.View();
  // The blob points into _file without a copy, so _file has to live as long as _font.
  hb_blob_t* const blob =
      hb_blob_create(bytes.data(), static_cast<unsigned>(bytes.size()), HB_MEMORY_MODE_READONLY, nullptr, nullptr);
  hb_face_t* const face = hb_face_create(blob, static_cast<unsigned>(_index));
  // Unreadable data gives an empty face rather than null, so the number of glyphs tells.
  if (hb_face_get_glyph_count(face) > 0) {
    _font = hb_font_create(face);
    hb_font_set_scale(_font, Unit, Unit);
    hb_font_extents_t extents;
    hb_font_get_h_extents(_font, &extents);
    _ascent = PartOf(extents.ascender);
    _descent = -PartOf(extents.descender);
  } else {
    Log::Error("The font " + _name + " can't be read");
  }
  // The font holds on to the face and the face to the blob, so both can be let go here.
  hb_face_destroy(face);
  hb_blob_destroy(blob);
  return _font != nullptr;
}

bool Typeface::Has(char32_t letter) {
  hb_codepoint_t glyph;
  return Open() && hb_font_get_nominal_glyph(_font, letter, &glyph);
}

float Typeface::Ascent() { return Open() ? _ascent : 1; }
float Typeface::Descent() { return Open() ? _descent : 0.25f; }

void Typeface::Shape(std::u32string_view text, std::size_t begin, std::size_t end, const std::string& language,
                     std::vector<Font::Shaped>& shaped) {
  if (!Open()) return;
  hb_buffer_t* const buffer = EmptyBuffer();
  // Passing the whole text with a range lets neighbours outside the run affect its shapes, and
  // makes clusters count from the start of the text.
  hb_buffer_add_utf32(buffer, reinterpret_cast<const uint32_t*>(text.data()), static_cast<int>(text.size()),
                      static_cast<unsigned>(begin), static_cast<int>(end - begin));
  // Has to come before the next two calls, which replace the guessed direction and language. Left
  // to right keeps the indices rising, as the layout needs.
  hb_buffer_guess_segment_properties(buffer);
  hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
  hb_buffer_set_language(buffer, hb_language_from_string(language.data(), static_cast<int>(language.size())));
  // Two letters drawn as one would leave no place for a caret between them.
  constexpr hb_feature_t NoLigatures{HB_TAG('l', 'i', 'g', 'a'), 0, HB_FEATURE_GLOBAL_START, HB_FEATURE_GLOBAL_END};
  hb_shape(_font, buffer, &NoLigatures, 1);

  unsigned count = 0;
  const hb_glyph_info_t* const glyphs = hb_buffer_get_glyph_infos(buffer, &count);
  const hb_glyph_position_t* const places = hb_buffer_get_glyph_positions(buffer, &count);
  for (unsigned i = 0; i < count; ++i) {
    // A known glyph is left as it is, with its page. Callers keep the address, so entries mustn't
    // move.
    Glyph& glyph = _glyphs.try_emplace(glyphs[i].codepoint, Glyph{this, glyphs[i].codepoint}).first->second;
    shaped.push_back({&glyph,
                      static_cast<int32_t>(glyphs[i].cluster),
                      {PartOf(places[i].x_offset), PartOf(places[i].y_offset)},
                      PartOf(places[i].x_advance)});
  }
}

// The same library gives the outline: another one would read through a large font first, 15 ms for 65,000 letters.
void Typeface::Draw(Glyph& glyph) {
  // Set even when there is no outline, so a blank isn't tried again; its page stays unset and the
  // layout skips it.
  glyph.IsReady = true;
  Lines lines = OutlineOf(_font, glyph.Number);
  if (lines.empty()) return;
  glyph.Ink = BoundsOf(lines);
  constexpr float Margin = DistanceField::Reach;
  const Vector2 corner{glyph.Ink.x - Margin, glyph.Ink.y - Margin};
  for (DistanceField::Line& line : lines) line = {line.from - corner, line.to - corner};
  const auto width = static_cast<int32_t>(glyph.Ink.width + 2 * Margin),
             height = static_cast<int32_t>(glyph.Ink.height + 2 * Margin);
  const GlyphPages::Place place = _pages.Add(DistanceField::Draw(lines, width, height), width, height);
  glyph.Page = place.page;
  // Points at the ink inside the picture, past the margin, which is where DrawLetter measures
  // from.
  glyph.Corner = {static_cast<float>(place.x) + Margin, static_cast<float>(place.y) + Margin};
}
