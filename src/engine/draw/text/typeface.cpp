#include "engine/draw/text/typeface.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H
#include <hb.h>

#include <algorithm>
#include <cmath>

#include "engine/core/log/log.h"
#include "engine/draw/text/distance_field.h"

namespace {

constexpr int32_t Unit = 1 << 16;  // a letter size of 1, in the numbers that shaping works with

// Collects an outline as lines. Curves are cut finely enough for the size at which letters are kept.
class Outline {
 public:
  explicit Outline(FT_Outline& outline, Vector2 origin) : _origin(origin) {
    const FT_Outline_Funcs parts{
        [](const FT_Vector* to, void* self) { return static_cast<Outline*>(self)->Begin(*to); },
        [](const FT_Vector* to, void* self) { return static_cast<Outline*>(self)->Add(*to); },
        [](const FT_Vector* control, const FT_Vector* to, void* self) {
          return static_cast<Outline*>(self)->AddCurve(*control, *control, *to, 2);
        },
        [](const FT_Vector* first, const FT_Vector* second, const FT_Vector* to, void* self) {
          return static_cast<Outline*>(self)->AddCurve(*first, *second, *to, 3);
        },
        0,
        0};
    FT_Outline_Decompose(&outline, &parts, this);
    Close();
  }

  std::vector<DistanceField::Line> lines;

 private:
  Vector2 PointOf(const FT_Vector& point) const {
    return Vector2{static_cast<float>(point.x) / 64, static_cast<float>(point.y) / 64} - _origin;
  }

  int Begin(const FT_Vector& to) {
    Close();
    _start = _last = PointOf(to);
    return 0;
  }
  int Add(const FT_Vector& to) { return Add(PointOf(to)); }
  int Add(Vector2 to) {
    if (to != _last) lines.push_back({_last, to});
    _last = to;
    return 0;
  }
  void Close() { Add(_start); }

  int AddCurve(const FT_Vector& first, const FT_Vector& second, const FT_Vector& end, int degree) {
    const Vector2 from = _last, a = PointOf(first), b = PointOf(second), to = PointOf(end);
    const float bend = std::max(Length(from - a * 2 + b), Length(a - b * 2 + to)) + Length(from - a - b + to);
    const int steps = std::clamp(static_cast<int>(std::ceil(std::sqrt(bend) * 1.5f)), 1, 16);
    for (int step = 1; step < steps; ++step) {
      const float t = static_cast<float>(step) / static_cast<float>(steps), u = 1 - t;
      Add(degree == 2 ? from * (u * u) + a * (2 * u * t) + to * (t * t)
                      : from * (u * u * u) + a * (3 * u * u * t) + b * (3 * u * t * t) + to * (t * t * t));
    }
    return Add(to);
  }

  Vector2 _origin, _start, _last;
};

hb_buffer_t* EmptyBuffer() {
  static hb_buffer_t* const buffer = hb_buffer_create();
  hb_buffer_clear_contents(buffer);
  return buffer;
}

}  // namespace

Typeface::Typeface(FT_LibraryRec_* library, GlyphPages& pages, std::string file, int32_t index,
                   Fonts::ReadFile readFile)
    : _library(library), _pages(pages), _name(std::move(file)), _index(index), _readFile(std::move(readFile)) {}

Typeface::~Typeface() {
  if (_font) hb_font_destroy(_font);
  if (_face) FT_Done_Face(_face);
}

bool Typeface::Open() {
  if (!_readFile) return _font != nullptr;
  _file = std::exchange(_readFile, nullptr)(_name);
  const std::string_view bytes = _file.View();
  if (FT_New_Memory_Face(_library, reinterpret_cast<const FT_Byte*>(bytes.data()), static_cast<FT_Long>(bytes.size()),
                         _index, &_face) != 0) {
    Log::Error("The font " + _name + " can't be read");
    return false;
  }
  FT_Set_Pixel_Sizes(_face, 0, static_cast<FT_UInt>(Glyph::Size));

  hb_blob_t* const blob =
      hb_blob_create(bytes.data(), static_cast<unsigned>(bytes.size()), HB_MEMORY_MODE_READONLY, nullptr, nullptr);
  hb_face_t* const face = hb_face_create(blob, static_cast<unsigned>(_index));
  _font = hb_font_create(face);
  hb_font_set_scale(_font, Unit, Unit);
  hb_face_destroy(face);
  hb_blob_destroy(blob);
  return true;
}

bool Typeface::Has(char32_t letter) {
  hb_codepoint_t glyph;
  return Open() && hb_font_get_nominal_glyph(_font, letter, &glyph);
}

float Typeface::Ascent() {
  return Open() ? static_cast<float>(_face->ascender) / static_cast<float>(_face->units_per_EM) : 1;
}
float Typeface::Descent() {
  return Open() ? static_cast<float>(-_face->descender) / static_cast<float>(_face->units_per_EM) : 0.25f;
}

void Typeface::Shape(std::u32string_view text, std::size_t begin, std::size_t end, const std::string& language,
                     std::vector<Font::Shaped>& shaped) {
  if (!Open()) return;
  hb_buffer_t* const buffer = EmptyBuffer();
  hb_buffer_add_utf32(buffer, reinterpret_cast<const uint32_t*>(text.data()), static_cast<int>(text.size()),
                      static_cast<unsigned>(begin), static_cast<int>(end - begin));
  hb_buffer_guess_segment_properties(buffer);
  hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
  hb_buffer_set_language(buffer, hb_language_from_string(language.data(), static_cast<int>(language.size())));
  // Two letters drawn as one would leave no place for a caret between them.
  constexpr hb_feature_t NoLigatures{HB_TAG('l', 'i', 'g', 'a'), 0, HB_FEATURE_GLOBAL_START, HB_FEATURE_GLOBAL_END};
  hb_shape(_font, buffer, &NoLigatures, 1);

  unsigned count = 0;
  const hb_glyph_info_t* const glyphs = hb_buffer_get_glyph_infos(buffer, &count);
  const hb_glyph_position_t* const places = hb_buffer_get_glyph_positions(buffer, &count);
  const auto part = [](hb_position_t length) { return static_cast<float>(length) / Unit; };
  for (unsigned i = 0; i < count; ++i) {
    Glyph& glyph = _glyphs.try_emplace(glyphs[i].codepoint, Glyph{this, glyphs[i].codepoint}).first->second;
    shaped.push_back({&glyph,
                      static_cast<int32_t>(glyphs[i].cluster),
                      {part(places[i].x_offset), part(places[i].y_offset)},
                      part(places[i].x_advance)});
  }
}

void Typeface::Draw(Glyph& glyph) {
  glyph.IsReady = true;
  if (FT_Load_Glyph(_face, glyph.Number, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) != 0 ||
      _face->glyph->format != FT_GLYPH_FORMAT_OUTLINE)
    return;
  FT_Outline& outline = _face->glyph->outline;
  FT_BBox box;
  FT_Outline_Get_CBox(&outline, &box);
  if (outline.n_points == 0) return;

  const auto floor = [](FT_Pos at) { return std::floor(static_cast<float>(at) / 64); };
  const auto ceil = [](FT_Pos at) { return std::ceil(static_cast<float>(at) / 64); };
  glyph.Ink = {floor(box.xMin), floor(box.yMin), ceil(box.xMax) - floor(box.xMin), ceil(box.yMax) - floor(box.yMin)};
  constexpr float Margin = DistanceField::Reach;
  const auto width = static_cast<int32_t>(glyph.Ink.width + 2 * Margin),
             height = static_cast<int32_t>(glyph.Ink.height + 2 * Margin);
  const Outline lines(outline, {glyph.Ink.x - Margin, glyph.Ink.y - Margin});
  const GlyphPages::Place place = _pages.Add(DistanceField::Draw(lines.lines, width, height), width, height);
  glyph.Page = place.page;
  glyph.Corner = {static_cast<float>(place.x) + Margin, static_cast<float>(place.y) + Margin};
}
