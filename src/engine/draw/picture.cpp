/*
 * Turns image files into pixels multiplied by alpha and back into PNG, and cuts, halves and
 * samples them in memory. Decode multiplies the colours once they are loaded; ToPng and At undo
 * this, as a PNG file holds plain colours. SavePicture and EncodePicture wrap ToPng in a job for
 * Encode, which runs it in the background and then passes on whether it went through.
 */
#include "engine/draw/picture.h"

#include <SDL_image.h>

#include <algorithm>
#include <cstring>
#include <mutex>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/main_thread.h"
#include "engine/draw/page_file.h"
#include "engine/outside/files.h"

namespace {

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

struct Channels {
  uint8_t r, g, b, a;
};

// Rounds to the nearest: 200 at alpha 128 gives (25600 + 127) / 255 = 100.
uint32_t Multiplied(uint32_t pixel) {
  Channels c;
  std::memcpy(&c, &pixel, 4);
  if (c.a == 255) return pixel;
  const auto by = [&](uint8_t value) { return static_cast<uint8_t>((value * c.a + 127) / 255); };
  c = {by(c.r), by(c.g), by(c.b), c.a};
  std::memcpy(&pixel, &c, 4);
  return pixel;
}

// The way back loses a little: 100 at alpha 128 gives (25500 + 64) / 128 = 199, not 200. Alpha 0
// has to return early, as it would be a division by zero, and a colour above its alpha is held at
// 255.
uint32_t Unmultiplied(uint32_t pixel) {
  Channels c;
  std::memcpy(&c, &pixel, 4);
  if (c.a == 255 || c.a == 0) return pixel;
  const auto by = [&](uint8_t value) { return static_cast<uint8_t>(std::min(255, (value * 255 + c.a / 2) / c.a)); };
  c = {by(c.r), by(c.g), by(c.b), c.a};
  std::memcpy(&pixel, &c, 4);
  return pixel;
}

// On a thread that all pictures share.
void Encode(std::function<void()> job, Callback<bool> then) {
  static BackgroundJobs jobs;
  // Shared by the job, which sets it as its last step, and the answer, which reads it. A job that
  // throws is logged and leaves it false.
  const auto isDone = std::make_shared<bool>(false);
  jobs.Add(
      [job = std::move(job), isDone] {
        try {
          job();
          *isDone = true;
        } catch (const std::exception& error) {
          Log::Error(error.what());
        }
      },
      [isDone, then = std::move(then)](const std::exception_ptr&) { then(*isDone); });
}

}  // namespace

Picture Picture::Decode(std::string_view file) {
  // Page files hold multiplied colours already and must not go through Multiplied again.
  if (IsPageFile(file)) return ReadPageFile(file);
  static std::once_flag isReady;  // the first use of a format loads its library, which only one thread may do
  std::call_once(isReady, [] { IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG | IMG_INIT_WEBP); });
  // The stream reads the file's bytes in place; the 1 has SDL_image close it, even on failure.
  const Surface loaded(IMG_Load_RW(SDL_RWFromConstMem(file.data(), static_cast<int>(file.size())), 1), SDL_FreeSurface);
  const Surface surface(loaded ? SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr,
                        SDL_FreeSurface);
  if (!surface) throw InvalidDataError(std::string("Not a picture: ") + SDL_GetError());
  Picture picture(surface->w, surface->h);
  for (int32_t y = 0; y < picture.Height; ++y) {
    uint32_t* const row = picture.Pixels.data() + std::size_t(y) * picture.Width;
    // Copied row by row, because a surface may pad its rows, so that its pitch exceeds four bytes
    // a pixel.
    std::memcpy(row, static_cast<const uint8_t*>(surface->pixels) + std::size_t(y) * surface->pitch,
                std::size_t(picture.Width) * 4);
    std::transform(row, row + picture.Width, row, Multiplied);
  }
  return picture;
}

std::string Picture::ToPng() const {
  // The surface only points into this copy, which is declared first so that it outlives it.
  std::vector<uint32_t> pixels(Pixels.size());
  std::transform(Pixels.begin(), Pixels.end(), pixels.begin(), Unmultiplied);
  const Surface surface(
      SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), Width, Height, 32, Width * 4, SDL_PIXELFORMAT_RGBA32),
      SDL_FreeSurface);
  // Flat art takes a fraction of its raw size, but noise takes a little more than all of it.
  std::string file(Pixels.size() * 4 + Pixels.size() / 4 + 4096, '\0');
  SDL_RWops* const stream = SDL_RWFromMem(file.data(), static_cast<int>(file.size()));
  const bool isWritten = surface && IMG_SavePNG_RW(surface.get(), stream, 0) == 0;
  // The stream's position is the length of the file, and has to be read before the stream is
  // closed.
  file.resize(isWritten ? static_cast<std::size_t>(SDL_RWtell(stream)) : 0);
  SDL_RWclose(stream);
  if (!isWritten) throw InvalidOperationError(std::string("The picture can't be written: ") + SDL_GetError());
  return file;
}

Color Picture::At(int32_t x, int32_t y) const {
  if (x < 0 || y < 0 || x >= Width || y >= Height) return {0, 0, 0, 0};
  const uint32_t pixel = Unmultiplied(Pixels[std::size_t(y) * Width + x]);
  Channels c;
  std::memcpy(&c, &pixel, 4);
  return {c.r / 255.f, c.g / 255.f, c.b / 255.f, c.a / 255.f};
}

Picture Picture::Part(int32_t x, int32_t y, int32_t width, int32_t height) const {
  Picture part(width, height);
  // What lies outside the picture stays clear: x = -3 with width 10 copies columns 0 to 6 into
  // columns 3 to 9.
  const int32_t left = std::max(x, 0), right = std::min(x + width, Width);
  for (int32_t row = std::max(y, 0); row < std::min(y + height, Height) && left < right; ++row)
    std::memcpy(&part.Pixels[std::size_t(row - y) * width + (left - x)], &Pixels[std::size_t(row) * Width + left],
                std::size_t(right - left) * 4);
  return part;
}

// Two channels at a time, with room above each for the sum.
Picture Picture::Half() const {
  // Each channel gets 16 bits, and four times 255 plus 2 is 1022, so no sum runs into its
  // neighbour. The shift by 2 does push low bits of the upper channel down, and the last mask
  // clears them.
  constexpr uint32_t Channels = 0x00FF00FF, Rounding = 0x00020002;
  // An odd last column or row is dropped: 5 by 3 becomes 2 by 1.
  Picture half(Width / 2, Height / 2);
  for (int32_t y = 0; y < half.Height; ++y) {
    const uint32_t* const upper = Pixels.data() + std::size_t(2 * y) * Width;
    const uint32_t* const lower = upper + Width;
    uint32_t* const row = half.Pixels.data() + std::size_t(y) * half.Width;
    const auto sum = [=](int32_t x, int shift) {
      const auto part = [shift](uint32_t pixel) { return pixel >> shift & Channels; };
      return (part(upper[2 * x]) + part(upper[2 * x + 1]) + part(lower[2 * x]) + part(lower[2 * x + 1]) + Rounding) >>
                 2 &
             Channels;
    };
    for (int32_t x = 0; x < half.Width; ++x) row[x] = sum(x, 0) | sum(x, 8) << 8;
  }
  return half;
}

void Picture::MakeOpaque() {
  constexpr Channels Full{0, 0, 0, 255};
  // Copied from bytes, so that the mask hits alpha whatever the machine's byte order.
  uint32_t alpha;
  std::memcpy(&alpha, &Full, 4);
  for (uint32_t& pixel : Pixels) pixel |= alpha;
}

void SavePicture(std::shared_ptr<const Picture> picture, std::string path, Callback<bool> then) {
  Encode([picture = std::move(picture), path = std::move(path)] { Files::Write(path, picture->ToPng()); },
         std::move(then));
}

void EncodePicture(std::shared_ptr<const Picture> picture, Callback<SharedBytes> then) {
  // The job fills this string and the answer hands it on without a copy of its own; both hold it,
  // as the job is over by then.
  const auto png = std::make_shared<std::string>();
  Encode([picture = std::move(picture), png] { *png = picture->ToPng(); },
         [png, then = std::move(then)](bool isDone) { then(isDone ? SharedBytes(png) : SharedBytes()); });
}
