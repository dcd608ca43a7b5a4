#include "engine/draw/texture.h"

#include <GLES3/gl3.h>

#include <array>
#include <utility>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/main_thread.h"
#include "engine/draw/late_page.h"
#include "engine/draw/loading_context.h"
#include "engine/draw/page_file.h"
#include "engine/draw/renderer.h"

namespace {

// Pages decode side by side, each on the thread that has waited longest.
BackgroundJobs& NextDecoder() {
  static std::array<BackgroundJobs, 3> decoders;
  static std::size_t last = 0;
  return decoders[++last % decoders.size()];
}

// A graphics card mixes both sizes of a picture. The processor, where there is none, would need half as long again for
// every frame, and takes the nearer one.
int32_t FilterForSmaller() {
  static const bool hasCard =
      std::string_view(reinterpret_cast<const char*>(glGetString(GL_RENDERER))).find("llvmpipe") ==
      std::string_view::npos;
  return hasCard ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR_MIPMAP_NEAREST;
}

}  // namespace

Texture::Texture(Picture picture) : _width(picture.Width), _height(picture.Height), _waiting(std::move(picture)) {}

Texture::Texture(int32_t width, int32_t height, Format format) : _width(width), _height(height), _format(format) {}

Texture::~Texture() {
  if (_name && _window == Renderer::Window()) glDeleteTextures(1, &_name);
}

void Texture::Load(const std::string& file, ReadFile read, Callback<std::shared_ptr<Texture>> then) {
  const auto loaded = std::make_shared<std::shared_ptr<Texture>>();
  NextDecoder().Add(
      [loaded, file, read = std::move(read), isLate = LatePage::AreUsed] {
        try {
          const SharedBytes bytes = read(file);
          if (isLate && IsPageFile(bytes)) {
            *loaded = std::make_shared<LatePage>(bytes);
            return;
          }
          const auto texture = std::make_shared<Texture>(Picture::Decode(bytes));
          texture->_half = texture->_waiting.Half();
          LoadingContext::Use([&texture] {
            texture->Name();
            glBindTexture(GL_TEXTURE_2D, 0);  // or it would keep its memory until this context loads the next
          });
          *loaded = texture;
        } catch (const std::exception& error) {
          Log::Warning("The picture " + file + " can't be shown: " + error.what());
        }
      },
      [loaded, then = std::move(then)](const std::exception_ptr&) { then(std::move(*loaded)); });
}

uint32_t Texture::Name() const {
  if (_name) {
    if (_window != Renderer::Window()) throw InvalidOperationError("A texture ends with the window that has shown it");
    return _name;
  }
  _window = Renderer::Window();
  glGenTextures(1, &_name);
  glBindTexture(GL_TEXTURE_2D, _name);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  if (_format == Format::Letters) {
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_R8, _width, _height);
    return _name;
  }
  // One smaller copy for cameras that zoom out and for small windows; more would mix neighbours on a page.
  const auto fill = [](int32_t level, const Picture& picture) {
    glTexSubImage2D(GL_TEXTURE_2D, level, 0, 0, picture.Width, picture.Height, GL_RGBA, GL_UNSIGNED_BYTE,
                    picture.Pixels.data());
  };
  if (_half.Pixels.empty()) _half = _waiting.Half();
  const bool hasHalf = !_half.Pixels.empty();
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, hasHalf ? FilterForSmaller() : GL_LINEAR);
  glTexStorage2D(GL_TEXTURE_2D, hasHalf ? 2 : 1, GL_RGBA8, _width, _height);
  fill(0, _waiting);
  if (hasHalf) fill(1, _half);
  _waiting = {};  // each by itself: a copied empty one would keep its memory
  _half = {};
  return _name;
}

Picture Texture::Read(int32_t x, int32_t y, int32_t width, int32_t height) const {
  if (!_waiting.Pixels.empty()) return _waiting.Part(x, y, width, height);
  uint32_t framebuffer = 0;
  int32_t before = 0;
  glGetIntegerv(GL_FRAMEBUFFER_BINDING, &before);
  glGenFramebuffers(1, &framebuffer);
  glBindFramebuffer(GL_FRAMEBUFFER, framebuffer);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, Name(), 0);
  Picture picture(width, height);  // a texture's first row is its upper one, as in a picture
  glReadPixels(x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, picture.Pixels.data());
  glBindFramebuffer(GL_FRAMEBUFFER, static_cast<uint32_t>(before));
  glDeleteFramebuffers(1, &framebuffer);
  return picture;
}
