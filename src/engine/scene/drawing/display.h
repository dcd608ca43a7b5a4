#pragma once
#include <memory>

#include "engine/core/run/event.h"
#include "engine/draw/window.h"

// The window that the scenes are drawn into. Without one, as in most tests, everything has its place
// on a screen of 1080 x 1920 pixels all the same.
class Display {
 public:
  enum class Draws { EachFrame, WhenAsked };  // a scripted run only looks now and then
  static void Open(std::unique_ptr<Window> window, Draws draws = Draws::EachFrame);
  static void Draw();                   // everything as it stands now
  static void Rehearse();               // the same, but only as far as the draw list: no pixel is made
  static Picture Capture();             // of the whole screen as it stands now; the window is left alone
  static void Present();                // shows what has been drawn since the last time, if anything
  static void SetFocus(bool hasFocus);  // without it only a few frames a second are drawn
  static void Close();
  static Maybe<Window> GetWindow();
  static Vector2Int Size();  // in pixels
  static Rect SafeArea();
  static inline int32_t FrameRate = 60;  // the most frames in a second
};
