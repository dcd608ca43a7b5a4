#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>

#include "engine/core/values/values.h"
#include "engine/draw/picture.h"

// What the player or the system did. A script makes the same records.
struct WindowEvent {
  enum class Kind {
    PointerDown,
    PointerMove,
    PointerUp,
    PointerCancel,  // the finger is gone without a release: the game went into the background
    Wheel,
    KeyDown,
    KeyUp,
    Text,
    Draft,  // what an input method may still change, in place of its last one; an empty one ends it
    Focus,
    FocusLost,
    Pause,
    Resume,
    Resize,
    LowMemory,
    Quit
  };
  Kind What{};
  int32_t Finger = 0;     // the mouse is finger 0; its button counts as the touch
  Vector2 Position;       // in pixels, from the lower left corner
  float Wheel = 0;        // notches, up is positive
  std::string Text;       // what was typed, or a key's name: "A", "Escape", "Return", "Left"
  int32_t Caret = 0;      // in a draft: letters before it; -1: at the end
  bool IsRepeat = false;  // a key that is held
};

// The one window, with the renderer in it. Without a screen it draws in memory, on the processor.
class Window {
 public:
  enum class Kind { Screen, Offscreen };
  explicit Window(const std::string& title, Kind kind = Kind::Screen, Vector2Int size = {1080, 1920});
  Window(const Window&) = delete;
  ~Window();

  void SetIcon(const Picture& icon);

  Vector2Int Size() const;  // in pixels; on a desktop it is made to fit
  Rect SafeArea() const;    // for what is to be read or tapped, in pixels from the lower left: here the whole

  std::span<const WindowEvent> Poll();  // since the last call; valid until the next one
  bool IsPaused() const;                // in the background: draw nothing
  void Present();                       // shows what was drawn; waits for the screen

  // Typing is announced, so that a phone shows its keyboard and moves the field into sight.
  void BeginTyping(const Rect& field);
  void EndTyping();

  Picture Capture() const;  // what was drawn since the last Present

 private:
  struct State;
  std::unique_ptr<State> _state;
};
