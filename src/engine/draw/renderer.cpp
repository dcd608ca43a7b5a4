/*
 * Draws the batches of a DrawList with OpenGL ES, into the window or into pixels that are read
 * back. Draw sets viewport and clip, sends the vertices and indices, then gives each batch the
 * shader variant, mask and shine that its state asks for. Use builds a variant when it is first
 * needed and keeps it. Shaders, clearing and blending agree on colours multiplied by alpha, so a
 * change to one touches the others. The constructor and the drawing need the window's context to
 * be current.
 */
#include "engine/draw/renderer.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <cmath>
#include <cstddef>
#include <string>

#include "engine/core/log/errors.h"

namespace {

Renderer* current = nullptr;
uint32_t windows = 0;

// Use puts the version and the defines in front, as a version has to open the text. The view holds
// scale in xy and shift in zw. Edges come as whole numbers in 64ths of a pixel, so 96 means 1.5.
constexpr const char* VertexShader = R"(
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 cornerUv;
layout(location = 2) in vec4 cornerColor;
layout(location = 3) in vec2 cornerEdge;
uniform vec4 view;
out vec2 uv;
out vec4 color;
#ifdef LETTERS
out vec2 edge;
#endif
#if defined(MASKED) || defined(SHINING)
out vec2 world;
#endif

void main() {
  gl_Position = vec4(position * view.xy + view.zw, 0.0, 1.0);
  uv = cornerUv;
  color = cornerColor;
#ifdef LETTERS
  edge = cornerEdge / 64.0;
#endif
#if defined(MASKED) || defined(SHINING)
  world = position;
#endif
}
)";

// A letter's page holds distances to its outline: 128 lies on it and 16 steps are one pixel, so
// 160 is 2 pixels inside. Painted makes this coverage, with an edge at least one screen pixel
// wide. Unsliced leads from the stretched mask back to the sprite: with borders of 0.1 on the area
// and 0.25 on the sprite, 0.05 becomes 0.05 / 0.1 * 0.25 = 0.125, while 0.5 stays. Shown takes its
// derivatives before it clamps the place, since they would be zero beyond the edge afterwards. The
// shine moves colours towards alpha, which is white at that opacity.
constexpr const char* FragmentShader = R"(
uniform sampler2D picture;
in vec2 uv;
in vec4 color;
out vec4 result;
#if defined(MASKED) || defined(SHINING)
in vec2 world;
#endif

#ifdef LETTERS
in vec2 edge;   // how far it is moved out, and its softness, in pixels of the page

vec4 Painted() {
  vec2 point = uv * vec2(textureSize(picture, 0)), right = dFdx(point), up = dFdy(point);
  float screenPixel = sqrt(abs(right.x * up.y - right.y * up.x));
  float inside = (texture(picture, uv).r * 255.0 - 128.0) / 16.0 + edge.x;
  return color * clamp(inside / max(edge.y, screenPixel) + 0.5, 0.0, 1.0);
}
#else
vec4 Painted() { return texture(picture, uv) * color; }
#endif

#ifdef MASKED
uniform sampler2D maskPicture;
uniform vec3 maskX, maskY;      // from the world to the mask's area, 0 to 1
uniform vec4 maskPart;          // what the page holds of the sprite, 0 to 1: left, bottom, right, top
uniform vec4 maskPage;          // where that lies on the page
uniform vec4 maskBorder;        // parts of the area that aren't stretched: left, bottom, right, top
uniform vec4 maskPageBorder;    // the same, as parts of the sprite
uniform vec2 maskCutoff;        // alpha from which all is shown, or -1; 1 for the inverse

float Unsliced(float at, float first, float last, float pageFirst, float pageLast) {
  if (at < first) return at / first * pageFirst;
  if (at > 1.0 - last) return 1.0 - (1.0 - at) / last * pageLast;
  return mix(pageFirst, 1.0 - pageLast, (at - first) / (1.0 - first - last));
}

float Shown() {
  vec2 at = vec2(dot(maskX, vec3(world, 1.0)), dot(maskY, vec3(world, 1.0)));
  vec2 screenPixel = vec2(length(vec2(dFdx(at.x), dFdy(at.x))), length(vec2(dFdx(at.y), dFdy(at.y))));
  vec2 covered = clamp((0.5 - abs(at - 0.5)) / screenPixel + 0.5, 0.0, 1.0);
  at = clamp(at, 0.0, 1.0);
  vec2 whole = vec2(Unsliced(at.x, maskBorder.x, maskBorder.z, maskPageBorder.x, maskPageBorder.z),
                    Unsliced(at.y, maskBorder.y, maskBorder.w, maskPageBorder.y, maskPageBorder.w));
  vec2 part = (whole - maskPart.xy) / (maskPart.zw - maskPart.xy);
  vec2 inside = clamp(part, 0.0, 1.0);
  float alpha = texture(maskPicture, mix(maskPage.xy, maskPage.zw, inside)).a;
  if (part != inside && maskPart != vec4(0.0, 0.0, 1.0, 1.0)) alpha = 0.0;   // a margin that the page left out
  if (maskCutoff.x >= 0.0) alpha = clamp((alpha - maskCutoff.x) * 32.0 + 1.0, 0.0, 1.0);
  alpha *= covered.x * covered.y;
  return maskCutoff.y > 0.0 ? 1.0 - alpha : alpha;
}
#endif

#ifdef SHINING
uniform vec4 shine;             // middle, and across divided by its squared length
uniform float shineAmount;
#endif

void main() {
  result = Painted();
#ifdef SHINING
  float away = min(1.0, abs(dot(world - shine.xy, shine.zw)));
  result.rgb += (result.a - result.rgb) * shineAmount * (1.0 - away) * (1.0 - away) * (1.0 + 2.0 * away);
#endif
#ifdef MASKED
  result *= Shown();
#endif
}
)";

uint32_t Compile(uint32_t kind, const std::string& source) {
  const uint32_t shader = glCreateShader(kind);
  const char* const text = source.c_str();
  glShaderSource(shader, 1, &text, nullptr);
  glCompileShader(shader);
  int32_t isCompiled = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &isCompiled);
  if (isCompiled) return shader;
  char log[2048] = "";
  glGetShaderInfoLog(shader, sizeof log, nullptr, log);
  throw InvalidOperationError(std::string("The graphics driver refuses a shader: ") + log);
}

// Stands in where a batch has no picture: white times the vertex colour is that colour, so plain
// shapes need no shader of their own.
Picture WhitePixel() {
  Picture picture(1, 1);
  picture.Pixels[0] = 0xFFFFFFFF;
  return picture;
}

// The attribute reads from whichever buffer is bound to GL_ARRAY_BUFFER at this call, so the
// vertices have to be bound before. As a fraction, a byte of 255 arrives as 1.
void ReadAttribute(uint32_t location, int32_t count, uint32_t type, bool isFraction, std::size_t offset) {
  glEnableVertexAttribArray(location);
  glVertexAttribPointer(location, count, type, isFraction, sizeof(Vertex), reinterpret_cast<const void*>(offset));
}

// What is drawn while it lives goes into its own pixels.
class OffscreenTarget {
 public:
  explicit OffscreenTarget(Vector2Int size) {
    glGenFramebuffers(1, &_framebuffer);
    glGenRenderbuffers(1, &_pixels);
    glBindFramebuffer(GL_FRAMEBUFFER, _framebuffer);
    glBindRenderbuffer(GL_RENDERBUFFER, _pixels);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_RGBA8, size.x, size.y);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, _pixels);
  }
  OffscreenTarget(const OffscreenTarget&) = delete;
  ~OffscreenTarget() {
    // Goes back to the window's framebuffer, not to the one bound before, so these targets can't
    // be nested.
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glDeleteFramebuffers(1, &_framebuffer);
    glDeleteRenderbuffers(1, &_pixels);
  }

 private:
  uint32_t _framebuffer = 0, _pixels = 0;
};

}  // namespace

Renderer::Renderer() : _white(WhitePixel()) {
  current = this;
  ++windows;

  glGenVertexArrays(1, &_arrangement);
  // Remembers the attributes and the index buffer bound below, but not the GL_ARRAY_BUFFER
  // binding, which is why Send binds the vertices again.
  glBindVertexArray(_arrangement);
  glGenBuffers(1, &_vertices);
  glGenBuffers(1, &_indices);
  glBindBuffer(GL_ARRAY_BUFFER, _vertices);
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, _indices);
  ReadAttribute(0, 2, GL_FLOAT, false, offsetof(Vertex, Position));
  ReadAttribute(1, 2, GL_FLOAT, false, offsetof(Vertex, Uv));
  ReadAttribute(2, 4, GL_UNSIGNED_BYTE, true, offsetof(Vertex, Color));
  ReadAttribute(3, 2, GL_SHORT, false, offsetof(Vertex, Growth));

  glEnable(GL_BLEND);
  // The source counts in full, as its colours are multiplied already: half clear red (128, 0, 0,
  // 128) on white gives (255, 127, 127).
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
  // Rows of letters are one byte a pixel and packed tightly; the default of 4 would skip bytes
  // after widths that aren't a multiple of four.
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
}

Renderer::~Renderer() { current = nullptr; }  // its context takes all the rest along

Renderer& Renderer::Current() {
  if (!current) throw InvalidOperationError("There is no window to draw in");
  return *current;
}

// The number rises with each renderer made, so a later window is told from an earlier one, and 0
// means none.
uint32_t Renderer::Window() { return current ? windows : 0; }

// The feature bits pick the program, so each combination has its own. It is left in use, ready for
// the uniforms the caller sets.
const Renderer::Program& Renderer::Use(uint32_t features) {
  Program& program = _programs[features];
  if (!program.name) {
    std::string head = "#version 300 es\nprecision highp float;\n";
    if (features & Letters) head += "#define LETTERS\n";
    if (features & Masked) head += "#define MASKED\n";
    if (features & Shining) head += "#define SHINING\n";
    const uint32_t vertex = Compile(GL_VERTEX_SHADER, head + VertexShader),
                   fragment = Compile(GL_FRAGMENT_SHADER, head + FragmentShader);
    program.name = glCreateProgram();
    glAttachShader(program.name, vertex);
    glAttachShader(program.name, fragment);
    glLinkProgram(program.name);
    // An attached shader is only marked here and goes when its program does.
    glDeleteShader(vertex);
    glDeleteShader(fragment);
    const auto place = [&](const char* uniform) { return glGetUniformLocation(program.name, uniform); };
    // A uniform that this variant lacks gets -1, and OpenGL ignores values set there, so the same
    // list serves every variant.
    program.view = place("view");
    program.maskX = place("maskX");
    program.maskY = place("maskY");
    program.maskPart = place("maskPart");
    program.maskPage = place("maskPage");
    program.maskBorder = place("maskBorder");
    program.maskPageBorder = place("maskPageBorder");
    program.maskCutoff = place("maskCutoff");
    program.shine = place("shine");
    program.shineAmount = place("shineAmount");
    // A sampler can be set only while its program is in use. The mask reads from unit 1, and the
    // picture stays on the default 0.
    glUseProgram(program.name);
    glUniform1i(place("maskPicture"), 1);
  }
  glUseProgram(program.name);
  return program;
}

void Renderer::Send(const DrawList& list) {
  const auto send = [](uint32_t buffer, const auto& data) {
    // Asks for new storage each time, so that the driver needn't wait until earlier draws have
    // finished with the old.
    glBufferData(buffer, static_cast<GLsizeiptr>(data.size() * sizeof(data[0])), data.data(), GL_STREAM_DRAW);
  };
  glBindVertexArray(_arrangement);
  glBindBuffer(GL_ARRAY_BUFFER, _vertices);
  send(GL_ARRAY_BUFFER, list._vertices);
  send(GL_ELEMENT_ARRAY_BUFFER, list._indices);
}

void Renderer::Draw(DrawList& list, const CameraView& view, const Rect& pixels, bool clears) {
  list.Arrange();
  const auto whole = [](float value) { return static_cast<int32_t>(std::lround(value)); };
  glViewport(whole(pixels.x), whole(pixels.y), whole(pixels.width), whole(pixels.height));
  glEnable(GL_SCISSOR_TEST);
  // Clearing ignores the viewport but keeps to the scissor, so without this a view on part of the
  // window would clear all of it.
  SetClip(list, 0, view, pixels);
  if (clears) {
    const Color& ground = view.Background;
    glClearColor(ground.r * ground.a, ground.g * ground.a, ground.b * ground.a, ground.a);
    glClear(GL_COLOR_BUFFER_BIT);
  }
  Send(list);

  const Rect world = view.World();
  // Maps the view's world to -1 to 1. At 16 units wide the scale is 0.125, and with the camera at
  // x = 3 a point at 11 lands on 1.375 - 0.375 = 1, the right edge.
  const float scaleX = 2 / world.width, scaleY = 2 / world.height;
  DrawState last;
  for (const DrawList::Batch& batch : list._batches) {
    const DrawState& state = batch.state;
    const Texture& texture = state.Picture ? *state.Picture : _white;
    const Program& program = Use((texture._format == Texture::Format::Letters ? Letters : 0) |
                                 (state.Mask ? Masked : 0) | (state.Shine ? Shining : 0));
    // Uniforms belong to a program, and the batch before may have used another.
    glUniform4f(program.view, scaleX, scaleY, -view.Position.x * scaleX, -view.Position.y * scaleY);
    // The scissor outlasts a batch, so it is set only when the clip changes.
    if (state.Clip != last.Clip) SetClip(list, state.Clip, view, pixels);
    // Clips, masks and shines are numbered from 1, so that 0 can mean none.
    if (state.Mask) SetMask(program, list._masks[state.Mask - 1]);
    if (state.Shine) SetShine(program, list._shines[state.Shine - 1]);
    // Binds to unit 0, which SetMask has made active again. A LatePage not looked at before is
    // decoded here.
    glBindTexture(GL_TEXTURE_2D, texture.Name());
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(batch.indices), GL_UNSIGNED_INT,
                   reinterpret_cast<const void*>(std::size_t(batch.firstIndex) * sizeof(uint32_t)));
    last = state;
  }
  glDisable(GL_SCISSOR_TEST);
}

// Turns a clip from world to window pixels and keeps it within the view. When 16 units from -8 on
// fill pixels 0 to 800, a unit is 50 pixels, and an area that starts at -2 starts at pixel 300.
void Renderer::SetClip(const DrawList& list, int32_t clip, const CameraView& view, const Rect& pixels) const {
  Rect shown = pixels;
  if (clip) {
    const Rect area = list._clips[clip - 1], world = view.World();
    const float x = pixels.width / world.width, y = pixels.height / world.height;
    const float left = std::max(pixels.x, pixels.x + (area.x - world.x) * x),
                right = std::min(pixels.MaxX(), pixels.x + (area.MaxX() - world.x) * x);
    const float bottom = std::max(pixels.y, pixels.y + (area.y - world.y) * y),
                top = std::min(pixels.MaxY(), pixels.y + (area.MaxY() - world.y) * y);
    // An area beside the view ends with right below left; glScissor refuses negative sizes, so it
    // becomes empty instead.
    shown = {left, bottom, std::max(0.f, right - left), std::max(0.f, top - bottom)};
  }
  // The edges are rounded rather than the size, so areas that touch still do: 10.4 to 20.6 becomes
  // 10 to 21.
  const auto left = std::lround(shown.x), bottom = std::lround(shown.y);
  glScissor(static_cast<GLint>(left), static_cast<GLint>(bottom),
            static_cast<GLsizei>(std::lround(shown.MaxX()) - left),
            static_cast<GLsizei>(std::lround(shown.MaxY()) - bottom));
}

void Renderer::SetMask(const Program& program, const Mask& mask) const {
  static const Sprite Plain;
  const Sprite& sprite = mask.Shape ? *mask.Shape : Plain;
  const Affine toArea = mask.Place.Inverse();
  const Rect& area = mask.Area;
  // Each row of the inverse, divided by the area's size, lets the shader find the place with one
  // dot product. Unturned and unmoved, an area from 10 with width 20 puts x = 15 at 0.75 - 0.5 =
  // 0.25.
  glUniform3f(program.maskX, toArea.a / area.width, toArea.c / area.width, (toArea.tx - area.x) / area.width);
  glUniform3f(program.maskY, toArea.b / area.height, toArea.d / area.height, (toArea.ty - area.y) / area.height);
  // The shader tells a missing cutoff by its sign, so 0 still counts as one.
  glUniform2f(program.maskCutoff, mask.Cutoff.value_or(-1), mask.IsInverse ? 1 : 0);

  glActiveTexture(GL_TEXTURE1);
  glBindTexture(GL_TEXTURE_2D, (sprite.Page ? *sprite.Page : _white).Name());
  // Without this, Draw would bind its picture to the mask's unit.
  glActiveTexture(GL_TEXTURE0);
  // A mask without a page is a plain rectangle. maskPageBorder may keep its old values, as any
  // place on the single white pixel has full alpha.
  if (!sprite.Page) {
    glUniform4f(program.maskPart, 0, 0, 1, 1);
    glUniform4f(program.maskPage, 0, 0, 1, 1);
    glUniform4f(program.maskBorder, 0, 0, 0, 0);
    return;
  }
  const Vector2 size = sprite.Size;
  const Rect drawn = sprite.Drawn, page = sprite.Uv();
  // The page may leave out a sprite's clear margin: of 100 units, 80 drawn from 10 on give 0.1 to
  // 0.9, and the shader takes what lies outside as clear.
  glUniform4f(program.maskPart, drawn.x / size.x, drawn.y / size.y, drawn.MaxX() / size.x, drawn.MaxY() / size.y);
  // Top and bottom change places, as the page counts rows from the top while the area's y goes up.
  glUniform4f(program.maskPage, page.x, page.MaxY(), page.MaxX(), page.y);
  // The border as it lies on the area, against the sprite's own; Unsliced maps the one to the
  // other.
  const Sprite::Edges border = sprite.Border, placed = sprite.BorderIn({area.width, area.height}, mask.BorderScale);
  glUniform4f(program.maskBorder, placed.left / area.width, placed.bottom / area.height, placed.right / area.width,
              placed.top / area.height);
  glUniform4f(program.maskPageBorder, border.left / size.x, border.bottom / size.y, border.right / size.x,
              border.top / size.y);
}

// Dividing by the squared length makes the shader's dot product count in lengths of Across: (4, 0)
// is sent as 0.25, so a point 2 units away gets 0.5, where half the shine is left. The lower limit
// keeps a zero Across from dividing by zero.
void Renderer::SetShine(const Program& program, const Shine& shine) {
  const float square = std::max(1e-6f, shine.Across.x * shine.Across.x + shine.Across.y * shine.Across.y);
  glUniform4f(program.shine, shine.Middle.x, shine.Middle.y, shine.Across.x / square, shine.Across.y / square);
  glUniform1f(program.shineAmount, shine.Amount);
}

Picture Renderer::DrawPicture(DrawList& list, const CameraView& view, Vector2Int size) {
  // Has to live until the pixels are read, as ReadPixels takes them from the bound framebuffer.
  const OffscreenTarget target(size);
  Draw(list, view, {0, 0, static_cast<float>(size.x), static_cast<float>(size.y)}, true);
  return ReadPixels(0, 0, size.x, size.y);
}

Picture Renderer::ReadPixels(int32_t x, int32_t y, int32_t width, int32_t height) {
  Picture picture(width, height);
  glReadPixels(x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, picture.Pixels.data());
  // OpenGL gives the bottom row first and a Picture starts at the top. Of five rows, 0 and 4 then
  // 1 and 3 change places, and the middle one stays.
  for (int32_t row = 0; row < height / 2; ++row)
    std::swap_ranges(picture.Pixels.begin() + std::ptrdiff_t(row) * width,
                     picture.Pixels.begin() + std::ptrdiff_t(row + 1) * width,
                     picture.Pixels.begin() + std::ptrdiff_t(height - 1 - row) * width);
  return picture;
}
