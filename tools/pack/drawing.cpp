/*
 * Turns SVG text into pixels with librsvg and cairo and blends the result into pictures. A Drawing
 * parses its text twice: _handle holds it as written and serves calls that name no layer, while
 * _layersHandle holds it after FindLayers took away the layers' display attributes and serves
 * calls that name some. Pixels come from the private Draw, with the alpha worked in. DrawOver and
 * StretchOver make a second picture of the target's size from them, and LayOver then blends it in
 * with the tint.
 */
#include "drawing.h"

#include <librsvg/rsvg.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <pugixml.hpp>
#include <sstream>

#include "engine/core/log/errors.h"

namespace {

// Shows those that the document hides.
void FindLayers(const pugi::xml_node& parent, std::vector<Drawing::Layer>& layers) {
  // A group without an id is searched further; one with an id ends the descent, so groups inside
  // it don't become layers and keep their display attribute.
  for (pugi::xml_node node : parent.children("g")) {
    const std::string id = node.attribute("id").value();
    if (id.empty()) {
      FindLayers(node, layers);
      continue;
    }
    node.remove_attribute("display");
    // Reading stops at the first thing that isn't a number, so the values are separated by blanks.
    // Without the attribute the list is empty, and StretchOver refuses the layer.
    std::istringstream border(node.attribute("data-border").value());
    layers.push_back({id, {std::istream_iterator<float>(border), {}}});
  }
}

// Takes over the error, which must not be null and can't be used afterwards; the text is copied
// before it is freed.
std::string TakeMessage(GError* error) {
  const std::string message = error->message;
  g_error_free(error);
  return message;
}

// From the rasteriser's blue, green, red to the game's red, green, blue; both have the alpha worked in.
uint32_t SwapRedAndBlue(uint32_t pixel) { return (pixel & 0xff00ff00) | (pixel >> 16 & 0xff) | (pixel & 0xff) << 16; }

// Both have the same size.
void LayOver(Picture& picture, const Picture& above, const Color& tint) {
  // The colours already contain the alpha, so they are multiplied by the tint's alpha too. Opaque
  // 255 with a tint of {1, 1, 1, 0.5} over 100 gives 127.5 + 100 * 0.5, rounded to 178.
  const float multiplied[4] = {tint.r * tint.a, tint.g * tint.a, tint.b * tint.a, tint.a};
  for (std::size_t i = 0; i < above.Pixels.size(); ++i) {
    if (above.Pixels[i] == 0) continue;
    uint8_t over[4], under[4];
    std::memcpy(over, &above.Pixels[i], 4);
    std::memcpy(under, &picture.Pixels[i], 4);
    const float through = 1 - over[3] * multiplied[3] / 255;
    for (int channel = 0; channel < 4; ++channel)
      under[channel] = static_cast<uint8_t>(
          std::min(255.f, std::round(over[channel] * multiplied[channel] + under[channel] * through)));
    std::memcpy(&picture.Pixels[i], under, 4);
  }
}

// Which of `length` pixels is seen at a place of the `stretched` ones, when `first` and `last` of them stay as they
// are.
int32_t Unstretched(float place, float stretched, float length, float first, float last) {
  // With 30 pixels stretched to 50 and borders of 10, place 5 stays 5, place 45 becomes 25, and
  // place 25 becomes 10 + 15 * 10 / 30 = 15. The middle case is reached only between the two
  // borders, so its divisor is above zero.
  float source = place;
  if (place >= stretched - last)
    source = place - stretched + length;
  else if (place > first)
    source = first + (place - first) * (length - first - last) / (stretched - first - last);
  return static_cast<int32_t>(std::clamp(source, 0.f, length - 1));
}

}  // namespace

struct Drawing::Handle {
  RsvgHandle* svg = nullptr;
  RsvgRectangle page{};

  explicit Handle(const std::string& text) {
    // Text that can't be parsed sets the error; a drawing without a size in pixels leaves it null
    // and gets a message of its own.
    GError* error = nullptr;
    svg = rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(text.data()), text.size(), &error);
    if (svg && rsvg_handle_get_intrinsic_size_in_pixels(svg, &page.width, &page.height)) return;
    // The destructor doesn't run when a constructor throws, so the handle is released here; it may
    // be null.
    g_clear_object(&svg);
    throw InvalidDataError("Not a drawing: " + (error ? TakeMessage(error) : "it has no size"));
  }
  ~Handle() { g_object_unref(svg); }
};

Drawing::Drawing(const std::string& svg) : _handle(std::make_unique<Handle>(svg)) {
  _width = static_cast<int32_t>(std::ceil(_handle->page.width));
  _height = static_cast<int32_t>(std::ceil(_handle->page.height));
  pugi::xml_document document;
  // Blanks between elements are kept because they can count in SVG text, and the second handle has
  // to look like the first.
  document.load_buffer(svg.data(), svg.size(), pugi::parse_default | pugi::parse_ws_pcdata);
  Rect box;
  std::istringstream(document.first_child().attribute("viewBox").value()) >> box.x >> box.y >> box.width;
  // The viewBox may have another scale than the page: "-100 -50 200 100" on a page 400 wide has 2
  // pixels to a unit, which puts the origin at (200, 100).
  if (box.width > 0) _origin = Vector2{box.x, box.y} * -static_cast<float>(_handle->page.width / box.width);
  // Has to come before the document is saved, since it changes it.
  FindLayers(document.first_child(), _layers);
  std::ostringstream shown;
  document.save(shown, "", pugi::format_raw);
  _layersHandle = std::make_unique<Handle>(shown.str());
}

Drawing::~Drawing() = default;

Area Drawing::AreaOf(const std::string& layer) const {
  RsvgRectangle ink;
  if (!rsvg_handle_get_geometry_for_layer(_layersHandle->svg, ("#" + layer).c_str(), &_handle->page, &ink, nullptr,
                                          nullptr))
    throw InvalidDataError("There is no layer \"" + layer + "\"");
  // The 0.01 keeps rounding noise from adding a row: a near edge at 12.995 starts at 13, and a far
  // edge at 20.005 ends at 20. Both are held within the page.
  const auto first = [](double edge) { return static_cast<int32_t>(std::max(0.0, std::floor(edge + 0.01))); };
  const auto last = [](double edge, int32_t end) {
    return std::min(end, static_cast<int32_t>(std::ceil(edge - 0.01)));
  };
  Area area{first(ink.x), first(ink.y)};
  area.width = last(ink.x + ink.width, _width) - area.x;
  area.height = last(ink.y + ink.height, _height) - area.y;
  return area;
}

Picture Drawing::Draw(const std::vector<std::string>& layers, const Area& area, double zoom) const {
  const auto scale = static_cast<float>(zoom);
  return Draw(layers, {scale, 0, 0, scale, -area.x * scale, -area.y * scale},
              static_cast<int32_t>(std::lround(area.width * zoom)),
              static_cast<int32_t>(std::lround(area.height * zoom)));
}

Picture Drawing::Draw(const std::vector<std::string>& layers, const Affine& place, int32_t width,
                      int32_t height) const {
  Picture picture(width, height);
  // Cairo paints straight into the picture's own memory, so the surface is flushed and destroyed
  // before the pixels are changed or returned.
  cairo_surface_t* surface = cairo_image_surface_create_for_data(
      reinterpret_cast<unsigned char*>(picture.Pixels.data()), CAIRO_FORMAT_ARGB32, width, height, width * 4);
  cairo_t* canvas = cairo_create(surface);
  const cairo_matrix_t matrix{place.a, place.b, place.c, place.d, place.tx, place.ty};
  cairo_set_matrix(canvas, &matrix);
  GError* error = nullptr;
  if (layers.empty()) rsvg_handle_render_document(_handle->svg, canvas, &_handle->page, &error);
  // Nothing more is drawn after a first error, and it is thrown only once the cairo objects are
  // released.
  for (const std::string& layer : layers)
    if (!error) rsvg_handle_render_layer(_layersHandle->svg, canvas, ("#" + layer).c_str(), &_handle->page, &error);
  cairo_destroy(canvas);
  cairo_surface_flush(surface);
  cairo_surface_destroy(surface);
  if (error) throw InvalidDataError("It can't be drawn: " + TakeMessage(error));
  std::ranges::transform(picture.Pixels, picture.Pixels.begin(), SwapRedAndBlue);
  return picture;
}

void Drawing::DrawOver(Picture& picture, const Affine& place, const Color& tint,
                       const std::vector<std::string>& layers) const {
  const float area = place.a * place.d - place.b * place.c;
  if (std::abs(area) < 1e-6f) return;  // an open eye has a lid, shrunk to nothing
  // The rasteriser fails at mirrored drawings.
  const bool isMirrored = area < 0;
  // Flips the drawing across the picture's width, which makes the determinant positive; reversing
  // each row afterwards puts everything back. In a picture 100 wide, x = 30 is drawn at 70 and
  // returns to 30.
  const Affine mirror{-1, 0, 0, 1, static_cast<float>(picture.Width), 0};
  Picture above = Draw(layers, isMirrored ? mirror * place : place, picture.Width, picture.Height);
  if (isMirrored)
    for (auto row = above.Pixels.begin(); row != above.Pixels.end(); row += above.Width)
      std::reverse(row, row + above.Width);
  LayOver(picture, above, tint);
}

void Drawing::StretchOver(Picture& picture, const std::string& layer, const Area& area, float zoom,
                          const Color& tint) const {
  const Picture part = Draw({layer}, AreaOf(layer), zoom);
  const auto found = std::ranges::find(_layers, layer, &Layer::id);
  if (found == _layers.end() || found->border.size() != 4)
    throw InvalidDataError("The layer \"" + layer + "\" has no border, so it can't be stretched");
  const std::vector<float>& border = found->border;
  Picture above(picture.Width, picture.Height);
  // Only the part inside the picture is visited, but places are counted from the area's own
  // corner, so an area that sticks out still shows the right pixels.
  for (int32_t y = std::max(0, area.y); y < std::min(above.Height, area.y + area.height); ++y) {
    const int32_t row = Unstretched(y - area.y, area.height, part.Height, border[0] * zoom, border[2] * zoom);
    for (int32_t x = std::max(0, area.x); x < std::min(above.Width, area.x + area.width); ++x) {
      const int32_t column = Unstretched(x - area.x, area.width, part.Width, border[3] * zoom, border[1] * zoom);
      above.Pixels[y * above.Width + x] = part.Pixels[row * part.Width + column];
    }
  }
  LayOver(picture, above, tint);
}

void MakeSilhouette(Picture& picture) {
  constexpr uint32_t Ink[] = {0x4a, 0x2e, 0x25};
  for (uint32_t& pixel : picture.Pixels) {
    const uint32_t alpha = pixel >> 24;
    // The ink is scaled by the alpha, as premultiplied pixels need: at alpha 128 the red 0x4a
    // becomes 74 * 128 / 255 = 37.
    pixel = alpha << 24 | Ink[2] * alpha / 255 << 16 | Ink[1] * alpha / 255 << 8 | Ink[0] * alpha / 255;
  }
}
