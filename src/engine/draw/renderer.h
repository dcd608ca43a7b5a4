#pragma once
#include <array>
#include <cstdint>

#include "engine/draw/camera_view.h"
#include "engine/draw/draw_list.h"

// Sends draw lists to the graphics memory; the only place besides Texture that speaks OpenGL ES.
// The window owns it: there is one while there is a window.
class Renderer {
 public:
  Renderer();
  Renderer(const Renderer&) = delete;
  ~Renderer();

  static Renderer& Current();  // throws when there is no window
  static uint32_t Window();    // a number for each window that opens; 0: there is none

  void Draw(DrawList& list, const CameraView& view, const Rect& pixels, bool clears);
  Picture DrawPicture(DrawList& list, const CameraView& view, Vector2Int size);

  static Picture ReadPixels(int32_t x, int32_t y, int32_t width, int32_t height);  // from the lower left corner

 private:
  enum Feature : uint32_t { Letters = 1, Masked = 2, Shining = 4, Variants = 8 };
  struct Program {
    uint32_t name = 0;
    int32_t view, maskX, maskY, maskPart, maskPage, maskBorder, maskPageBorder, maskCutoff, shine, shineAmount;
  };

  const Program& Use(uint32_t features);
  void Send(const DrawList& list);
  void SetClip(const DrawList& list, int32_t clip, const CameraView& view, const Rect& pixels) const;
  void SetMask(const Program& program, const Mask& mask) const;
  static void SetShine(const Program& program, const Shine& shine);

  std::array<Program, Variants> _programs;
  uint32_t _arrangement = 0, _vertices = 0, _indices = 0;
  Texture _white;
};
