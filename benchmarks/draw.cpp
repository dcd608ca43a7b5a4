/*
 * Times the drawing of 3,000 pictures through the engine against bare GL calls, and then the
 * engine's draw list alone. Place derives a picture's position, page and order from its number, so
 * both sides show the same. Room paints them by ascending number and leaves the sorting to the
 * DrawList, while ByHand stores its corners in the final order when it is made and only uploads
 * and draws them afterwards. ByHand needs a GL context from its constructor on.
 */
#include <GLES3/gl3.h>

#include "benchmarks/bench.h"
#include "engine/draw/brush.h"
#include "engine/draw/camera_view.h"
#include "engine/draw/window.h"

// A full frame of the sanctuary: a room, then furniture, dogs of many parts and windows from a few atlas
// pages, in an order that has to be sorted. The reference sends the same triangles, worked out and
// sorted before, with the fewest calls that keep their order.
namespace {

// Pictures has to be a multiple of Neighbours, since ByHand builds and draws whole chunks, here 30
// of them.
constexpr int Pictures = 3000, Neighbours = 100, Pages = 4;  // neighbours come from one page

struct Placed {
  Affine place;
  int page, order;
};

Placed Place(int number) {
  // The first 20 are about 410 units wide (0.8 of 512), the others between 15 and 77.
  const float size = number < 20 ? 0.8f : 0.03f + 0.02f * static_cast<float>(number % 7);
  // The factors scatter successive numbers over the screen: number 3 lands at 87, 351.
  const Vector2 position{static_cast<float>(number * 389 % 1080), static_cast<float>(number * 757 % 1920)};
  // Number 250 is in chunk 2, so it has page 2 and order -2. Higher numbers thus belong further
  // back, against the order in which Room paints them.
  return {Affine::Of(position, static_cast<float>(number % 5), {size, size}), number / Neighbours % Pages,
          -(number / Neighbours)};
}

constexpr uint32_t Colors[Pages] = {0xFF204060, 0xFF602040, 0xFF406020, 0xFF404040};

// The stripes are 16 pixels wide and upright, since a row of 512 holds an even number of them and
// so each row begins alike.
Picture Stripes(uint32_t color) {
  Picture picture(512, 512);
  for (std::size_t i = 0; i < picture.Pixels.size(); ++i) picture.Pixels[i] = i / 16 % 2 ? color : 0;
  return picture;
}

class ByHand {
 public:
  explicit ByHand(const CameraView& view) {
    const Rect world = view.World();
    // From the last chunk to the first, so that the buffers already lie in drawing order: pictures
    // 2900 to 2999 come first. Within a chunk the numbers ascend, as they do in Room.
    for (int chunk = Pictures / Neighbours - 1; chunk >= 0; --chunk)
      for (int i = 0; i < Neighbours; ++i) Add(Place(chunk * Neighbours + i).place, world);

    glGenTextures(Pages, _textures);
    for (int page = 0; page < Pages; ++page) {
      const Picture picture = Stripes(Colors[page]);
      glBindTexture(GL_TEXTURE_2D, _textures[page]);
      glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, 512, 512, 0, GL_RGBA, GL_UNSIGNED_BYTE, picture.Pixels.data());
      glGenerateMipmap(GL_TEXTURE_2D);
      glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
      // Only the full picture and its half size are sampled, however small it is drawn.
      glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, 1);
    }

    _program = glCreateProgram();
    Attach(GL_VERTEX_SHADER, R"(#version 300 es
      layout(location = 0) in vec4 corner;
      layout(location = 1) in vec4 cornerColor;
      out vec2 uv;
      out vec4 color;
      void main() { gl_Position = vec4(corner.xy, 0.0, 1.0); uv = corner.zw; color = cornerColor; })");
    Attach(GL_FRAGMENT_SHADER, R"(#version 300 es
      precision highp float;
      uniform sampler2D picture;
      in vec2 uv;
      in vec4 color;
      out vec4 result;
      void main() { result = texture(picture, uv) * color; })");
    glLinkProgram(_program);
    glGenVertexArrays(1, &_arrangement);
    glGenBuffers(2, _buffers);
    glBindVertexArray(_arrangement);
    glBindBuffer(GL_ARRAY_BUFFER, _buffers[0]);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, _buffers[1]);
    glEnableVertexAttribArray(0);
    glEnableVertexAttribArray(1);
    glVertexAttribPointer(0, 4, GL_FLOAT, false, sizeof(Corner), nullptr);
    // The color follows four floats, hence 16 bytes in; its bytes are scaled to 0 to 1.
    glVertexAttribPointer(1, 4, GL_UNSIGNED_BYTE, true, sizeof(Corner), reinterpret_cast<const void*>(16));
  }

  void Draw() const {
    glViewport(0, 0, 1080, 1920);
    glClear(GL_COLOR_BUFFER_BIT);
    glUseProgram(_program);
    glBindVertexArray(_arrangement);
    // The vertex array remembers the index buffer but not this binding, which the upload below
    // needs.
    glBindBuffer(GL_ARRAY_BUFFER, _buffers[0]);
    // Sent anew for each frame although nothing changes, so the upload is part of the reference's
    // cost.
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(_corners.size() * sizeof(Corner)), _corners.data(),
                 GL_STREAM_DRAW);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(_indices.size() * 4), _indices.data(),
                 GL_STREAM_DRAW);
    for (int chunk = 0; chunk < Pictures / Neighbours; ++chunk) {  // the last neighbours first
      // Chunk 0 of the buffer holds the pictures from 2900 on, whose page is 29 % 4 = 1, as Place
      // says.
      glBindTexture(GL_TEXTURE_2D, _textures[(Pictures / Neighbours - 1 - chunk) % Pages]);
      // The offset is in bytes: six indices of 4 bytes make 24 for a picture, so chunk 2 begins at
      // 4800.
      glDrawElements(GL_TRIANGLES, Neighbours * 6, GL_UNSIGNED_INT,
                     reinterpret_cast<const void*>(std::size_t(chunk) * Neighbours * 24));
    }
  }

 private:
  // The attribute pointers in the constructor rely on this layout and have to change with it.
  struct Corner {
    float x, y, u, v;
    uint32_t color;
  };

  // Places the corners of a 512 by 512 picture around its center and maps the visible world to
  // GL's -1 to 1. v runs down while y runs up, so v = 1 is the lower edge.
  void Add(const Affine& place, const Rect& world) {
    const auto first = static_cast<uint32_t>(_corners.size());
    for (const Vector2 uv : {Vector2{0, 1}, {1, 1}, {1, 0}, {0, 0}}) {
      const Vector2 at = place * Vector2{uv.x * 512 - 256, 256 - uv.y * 512};
      _corners.push_back(
          {(at.x - world.x) / world.width * 2 - 1, (at.y - world.y) / world.height * 2 - 1, uv.x, uv.y, 0xFFFFFFFF});
    }
    // Two triangles that share corners 0 and 2; the second picture gets 4, 5, 6, 6, 7, 4.
    for (const uint32_t corner : {0, 1, 2, 2, 3, 0}) _indices.push_back(first + corner);
  }

  void Attach(uint32_t kind, const char* source) const {
    const uint32_t shader = glCreateShader(kind);
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    glAttachShader(_program, shader);
  }

  std::vector<Corner> _corners;
  std::vector<uint32_t> _indices;
  uint32_t _textures[Pages] = {}, _program = 0, _arrangement = 0, _buffers[2] = {};
};

class Room {
 public:
  Room() {
    for (const uint32_t color : Colors) {
      Sprite sprite = *Sprite::Of(std::make_shared<Texture>(Stripes(color)));
      sprite.Drawn = sprite.Area = {2, 2, 508, 508};  // with a margin, as all that turns in the sanctuary has one
      _pages.push_back(std::make_shared<const Sprite>(std::move(sprite)));
    }
  }

  // The list belongs to the room and is filled anew by the next call.
  DrawList& Paint() {
    _list.Begin();
    Brush brush{_list, {}};
    for (int i = 0; i < Pictures; ++i) {
      const Placed placed = Place(i);
      brush.Place = placed.place;
      brush.Order.Order = placed.order;
      brush.Paint(*_pages[placed.page]);
    }
    return _list;
  }

 private:
  std::vector<std::shared_ptr<const Sprite>> _pages;
  DrawList _list;
};

}  // namespace

MEASURE(frame) {
  // Made before the room and ByHand, and as a local also destroyed after them, so the context is
  // there for as long as they are.
  const Window window("", Window::Kind::Offscreen);
  const CameraView view{.Position = {540, 960}};
  Room room;
  const ByHand byHand(view);
  return ByTurns(
      [&] {
        view.Draw(room.Paint());
        // Waits until the pictures are really drawn; otherwise little more than the issuing of the
        // commands would be timed.
        glFinish();
      },
      [&] {
        byHand.Draw();
        glFinish();
      });
}

// The engine's own share of that frame: the pictures' corners, sorted and in batches.
MEASURE(list) {
  Room room;
  // The painting is timed too, as each run needs a list that hasn't been arranged yet.
  return {.ours = MillisecondsOf([&] { room.Paint().Arrange(); }), .limit = 0.5};
}
