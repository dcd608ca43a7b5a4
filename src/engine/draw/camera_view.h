#pragma once
#include <cstdint>

#include "engine/core/values/values.h"
#include "engine/draw/picture.h"

class DrawList;

// What an orthographic camera sees, and the way between the screen's pixels (from the lower left
// corner), its viewport (0 to 1) and the world.
struct CameraView {
  Vector2 Position;
  float Size = 960;               // half the height that it shows
  Vector2Int Screen{1080, 1920};  // pixels of what it draws into
  Rect Viewport{0, 0, 1, 1};      // its part of the screen
  int32_t Layers = -1;            // a bit for each of the scene's layers that it shows
  Color Background{0, 0, 0, 1};

  float Aspect() const;  // width by height
  Rect World() const;    // all that it sees
  bool Sees(const Rect& world) const { return World().Overlaps(world); }
  float PixelsPerUnit() const;

  Vector2 ScreenToWorld(Vector2 screen) const;
  Vector2 WorldToScreen(Vector2 world) const;
  Vector2 ScreenToViewport(Vector2 screen) const;
  Vector2 ViewportToScreen(Vector2 viewport) const;
  Vector2 ViewportToWorld(Vector2 viewport) const;
  Vector2 WorldToViewport(Vector2 world) const;

  // Into the window: clears its part of the screen, then draws. Later cameras may keep what is there.
  enum class Ground { Clear, Keep };
  void Draw(DrawList& list, Ground ground = Ground::Clear) const;

  // Into a picture, at once. Its size may differ from Screen's, which still says what is seen.
  Picture Capture(DrawList& list, Vector2Int size) const;
};
