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

  // While one lives the player waits for the game: frames follow each other as fast as their work is done, and only
  // some of them are drawn.
  class Rush {
   public:
    Rush() { ++_count; }
    Rush(const Rush&) = delete;
    ~Rush() { --_count; }
    static bool IsOn() { return _count > 0; }

   private:
    static inline int32_t _count = 0;
  };
  static double Pause();  // seconds from a frame to the next
};
