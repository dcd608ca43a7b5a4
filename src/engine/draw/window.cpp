/*
 * Opens an SDL window with an OpenGL ES 3 context and turns SDL's events into WindowEvent records.
 * Poll empties the list, takes what SDL has queued through State::Take and returns a view of that
 * same list. On the way moves are joined, fingers numbered and the draft kept, and a loss of focus
 * or a pause first finishes what is under way. Positions come out in drawable pixels from the
 * lower left, though SDL counts from the upper left. Once ScreenLink reports the screen lost, Poll
 * stops asking SDL and adds one Quit.
 */
#include "engine/draw/window.h"

#include <SDL.h>

#include <algorithm>
#include <optional>

#include "engine/core/log/errors.h"
#include "engine/draw/loading_context.h"
#include "engine/draw/renderer.h"
#include "engine/draw/screen_link.h"

namespace {

constexpr Vector2Int LeastSize{270, 480};  // at which the small print can just be read

[[noreturn]] void Fail(const std::string& what) { throw InvalidOperationError(what + ": " + SDL_GetError()); }

// As large as the desktop has room for, in the same shape.
Vector2Int FitToDesktop(Vector2Int size) {
  SDL_Rect desktop;
  if (SDL_GetDisplayUsableBounds(0, &desktop) != 0) return size;
  constexpr float Room = 0.92f;  // for the window's own title
  // Capped at 1, so the window is shrunk but not enlarged. With 1920 x 1080 usable, 1080 x 1920
  // gets min(1, 1.64, 0.5175) and becomes 558 x 993, as the casts cut off the fractions.
  const float by = std::min({1.f, Room * static_cast<float>(desktop.w) / static_cast<float>(size.x),
                             Room * static_cast<float>(desktop.h) / static_cast<float>(size.y)});
  return {static_cast<int32_t>(static_cast<float>(size.x) * by), static_cast<int32_t>(static_cast<float>(size.y) * by)};
}

}  // namespace

// The order of the members matters: they are destroyed from the last to the first, so the loading
// context and the renderer go before the context, that before its window, and SDL's video part
// after them.
struct Window::State {
  struct Video {
    // The hints come before SDL_InitSubSystem, which picks the video driver by them. Offscreen is
    // set with override priority, or the environment variable SDL_VIDEODRIVER would win.
    explicit Video(Kind kind) {
      if (kind == Kind::Offscreen) SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
      SDL_SetHint(SDL_HINT_OPENGL_ES_DRIVER, "1");
      SDL_SetHint(SDL_HINT_VIDEO_X11_FORCE_EGL, "1");
      // Without these two SDL could report a touch as a mouse click too, or a click as a touch,
      // and one press would count twice.
      SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
      SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
      SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");   // the click that brings the focus counts
      SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");  // drafts of more than ten Japanese letters
      if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) Fail("There is no screen");
    }
    // SDL falls back to these when it finds no display.
    static bool IsUnseen() {
      const std::string_view driver = SDL_GetCurrentVideoDriver();
      const char* const wanted = SDL_getenv("SDL_VIDEODRIVER");
      return (driver == "offscreen" || driver == "dummy") && !(wanted && *wanted);
    }
    ~Video() {
      if (!ScreenLink::IsLost()) SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }
  };

  Video video;
  std::unique_ptr<SDL_Window, decltype(&SDL_DestroyWindow)> window{nullptr, SDL_DestroyWindow};
  std::unique_ptr<void, decltype(&SDL_GL_DeleteContext)> context{nullptr, SDL_GL_DeleteContext};
  std::optional<Renderer> renderer;
  std::optional<LoadingContext> loading;
  std::vector<WindowEvent> events;
  std::vector<std::optional<SDL_FingerID>> fingers;  // touches in the order of their numbers
  std::string draft;                                 // of an input method, until it is confirmed
  bool isPaused = false, isMouseDown = false, isAway = false, isLost = false;

  Vector2Int Size() const {
    Vector2Int size;
    SDL_GL_GetDrawableSize(window.get(), &size.x, &size.y);
    return size;
  }

  Vector2 FromParts(float x, float y) const {
    const Vector2Int size = Size();
    return {x * static_cast<float>(size.x), (1 - y) * static_cast<float>(size.y)};
  }
  // SDL gives the mouse in window units, which can be larger than pixels. In a 540 x 960 window
  // with 1080 x 1920 pixels, (135, 240) is a quarter of both sides and becomes (270, 1440).
  Vector2 FromMouse(int x, int y) const {
    int width, height;
    SDL_GetWindowSize(window.get(), &width, &height);
    return FromParts(static_cast<float>(x) / static_cast<float>(width),
                     static_cast<float>(y) / static_cast<float>(height));
  }

  // A finger keeps its number while it is down, and a new one takes the lowest free number. With 0
  // and 1 down, lifting 0 and touching again gives 0, and the other stays 1.
  int32_t NumberOf(SDL_FingerID id) {
    const auto known = std::find(fingers.begin(), fingers.end(), id);
    const auto place = known != fingers.end() ? known : std::find(fingers.begin(), fingers.end(), std::nullopt);
    // Worked out before emplace_back, which may move the vector and leave the iterator dangling.
    const auto number = static_cast<int32_t>(place - fingers.begin());
    if (place == fingers.end()) fingers.emplace_back();
    fingers[number] = id;
    return number;
  }

  void Add(WindowEvent event) { events.push_back(std::move(event)); }
  // A mouse tells of its way in many pieces; a frame only needs to know where it has come to.
  void AddMove(int32_t finger, Vector2 to) {
    // The finger's last record is changed if it is a move, so moves to 10, 20 and 30 become one,
    // to 30. A press in between starts a new record, which keeps the order. Keys carry finger 0 as
    // well and so end a run of the mouse's moves.
    const auto last = std::ranges::find(events.rbegin(), events.rend(), finger, &WindowEvent::Finger);
    if (last != events.rend() && last->What == WindowEvent::Kind::PointerMove)
      last->Position = to;
    else
      Add({.What = WindowEvent::Kind::PointerMove, .Finger = finger, .Position = to});
  }
  void AddTouch(WindowEvent::Kind what, const SDL_TouchFingerEvent& touch) {
    const int32_t finger = NumberOf(touch.fingerId);
    Add({.What = what, .Finger = finger, .Position = FromParts(touch.x, touch.y)});
    if (what == WindowEvent::Kind::PointerUp) fingers[finger].reset();
  }
  void AddKey(WindowEvent::Kind what, const SDL_KeyboardEvent& key) {
    const bool isBack = key.keysym.sym == SDLK_AC_BACK;  // of a phone
    Add({.What = what, .Text = isBack ? "Escape" : SDL_GetKeyName(key.keysym.sym), .IsRepeat = key.repeat != 0});
  }
  // The text is taken by value because SetAway passes the draft itself, which is cleared here
  // first. Text that comes while the focus is away is dropped: SetAway has already sent the draft,
  // and a late confirmation would type it twice.
  void AddText(std::string text) {
    if (isAway) return;
    draft.clear();
    Add({.What = WindowEvent::Kind::Text, .Text = std::move(text)});
  }
  void AddDraft(const char* text, int32_t caret) {
    if (isAway) return;
    draft = text;
    Add({.What = WindowEvent::Kind::Draft, .Text = draft, .Caret = caret});
  }
  // Some input methods forget their draft without the focus, others confirm it late: here it counts at once.
  void SetAway(bool isGoing) {
    // Before isAway is set, or AddText would drop it; so the text arrives ahead of FocusLost.
    if (isGoing && !draft.empty()) AddText(draft);
    isAway = isGoing;
    Add({.What = isGoing ? WindowEvent::Kind::FocusLost : WindowEvent::Kind::Focus});
  }
  // Going into the background and being minimised both lead here, and a repeated state adds no
  // second record. Held pointers are cancelled ahead of the Pause record.
  void SetPaused(bool isPausing) {
    if (std::exchange(isPaused, isPausing) == isPausing) return;
    if (isPausing) CancelPointers();
    Add({.What = isPausing ? WindowEvent::Kind::Pause : WindowEvent::Kind::Resume});
  }
  void CancelPointers() {
    if (std::exchange(isMouseDown, false)) {
      Add({.What = WindowEvent::Kind::PointerCancel});
      ScreenLink::ReleaseMouse(window.get());
    }
    for (std::size_t i = 0; i < fingers.size(); ++i)
      if (std::exchange(fingers[i], std::nullopt))
        Add({.What = WindowEvent::Kind::PointerCancel, .Finger = static_cast<int32_t>(i)});
  }

  void Take(const SDL_Event& event) {
    using enum WindowEvent::Kind;
    switch (event.type) {
      case SDL_MOUSEBUTTONDOWN:
      case SDL_MOUSEBUTTONUP:
        if (event.button.button != SDL_BUTTON_LEFT) break;
        isMouseDown = event.type == SDL_MOUSEBUTTONDOWN;
        Add({.What = isMouseDown ? PointerDown : PointerUp, .Position = FromMouse(event.button.x, event.button.y)});
        break;
      case SDL_MOUSEMOTION:
        AddMove(0, FromMouse(event.motion.x, event.motion.y));
        break;
      case SDL_MOUSEWHEEL:
        Add({.What = Wheel,
             .Position = FromMouse(event.wheel.mouseX, event.wheel.mouseY),
             .Wheel = event.wheel.preciseY});
        break;
      case SDL_FINGERDOWN:
        AddTouch(PointerDown, event.tfinger);
        break;
      case SDL_FINGERMOTION:
        AddMove(NumberOf(event.tfinger.fingerId), FromParts(event.tfinger.x, event.tfinger.y));
        break;
      case SDL_FINGERUP:
        AddTouch(PointerUp, event.tfinger);
        break;
      case SDL_KEYDOWN:
        AddKey(KeyDown, event.key);
        break;
      case SDL_KEYUP:
        AddKey(KeyUp, event.key);
        break;
      case SDL_TEXTINPUT:
        AddText(event.text.text);
        break;
      case SDL_TEXTEDITING:
        AddDraft(event.edit.text, event.edit.start);
        break;
      case SDL_TEXTEDITING_EXT:
        AddDraft(event.editExt.text, event.editExt.start);
        // SDL allocates this event's text and leaves it to the receiver to free; AddDraft has
        // copied it by now.
        SDL_free(event.editExt.text);
        break;
      case SDL_APP_LOWMEMORY:
        Add({.What = LowMemory});
        break;
      case SDL_APP_WILLENTERBACKGROUND:
        SetPaused(true);
        break;
      case SDL_APP_DIDENTERFOREGROUND:
        SetPaused(false);
        break;
      case SDL_QUIT:
        Add({.What = Quit});
        break;
      case SDL_WINDOWEVENT:
        Take(event.window);
        break;
      default:
        break;
    }
  }

  void Take(const SDL_WindowEvent& event) {
    switch (event.event) {
      case SDL_WINDOWEVENT_FOCUS_GAINED:
        SetAway(false);
        break;
      case SDL_WINDOWEVENT_FOCUS_LOST:
        SetAway(true);
        break;
      case SDL_WINDOWEVENT_SIZE_CHANGED:
        Add({.What = WindowEvent::Kind::Resize});
        break;
      case SDL_WINDOWEVENT_MINIMIZED:
        SetPaused(true);
        break;
      case SDL_WINDOWEVENT_RESTORED:
        SetPaused(false);
        break;
      default:
        break;
    }
  }
};

// The video driver has to run before IsUnseen can ask for its name, and the attributes have to be
// set before the window is created. SDL makes a new context current, so the renderer and the
// loading context come after it.
Window::Window(const std::string& title, Kind kind, Vector2Int size) : _state(new State{.video = State::Video(kind)}) {
  if (kind == Kind::Screen && State::Video::IsUnseen())
    throw InvalidOperationError(
        "There is no display to open the window on (SDL_VIDEODRIVER=offscreen runs without one)");
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
  SDL_GL_SetAttribute(SDL_GL_ALPHA_SIZE, 8);
  if (kind == Kind::Screen) size = FitToDesktop(size);
  _state->window.reset(SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x, size.y,
                                        SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI));
  if (!_state->window) Fail("The window can't be opened");
  // SDL enlarges a window that is below its minimum, so the minimum is kept within the size just
  // asked for: 250 x 444 has itself as the minimum, 558 x 993 has 270 x 480.
  SDL_SetWindowMinimumSize(_state->window.get(), std::min(size.x, LeastSize.x), std::min(size.y, LeastSize.y));
  ScreenLink::Watch(_state->window.get());
  _state->context.reset(SDL_GL_CreateContext(_state->window.get()));
  if (!_state->context) Fail("There is no OpenGL ES 3");
  SDL_GL_SetSwapInterval(kind == Kind::Screen ? 1 : 0);
  SDL_StopTextInput();  // a desktop begins with it
  _state->renderer.emplace();
  _state->loading.emplace();
}

Window::~Window() {
  if (ScreenLink::IsLost()) _state->window.release();  // only the screen could close it
}

void Window::SetIcon(const Picture& icon) {
  std::vector<uint8_t> bytes;
  for (int32_t y = 0; y < icon.Height; ++y)
    for (int32_t x = 0; x < icon.Width; ++x) {
      const Color color = icon.At(x, y);
      for (const float part : {color.r, color.g, color.b, color.a})
        bytes.push_back(static_cast<uint8_t>(ToInt(std::min(part, 1.f) * 255)));
    }
  // The surface uses the bytes without copying them, so they are declared first and outlive it.
  // RGBA32 means this order of bytes on any processor.
  const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
      SDL_CreateRGBSurfaceWithFormatFrom(bytes.data(), icon.Width, icon.Height, 32, 4 * icon.Width,
                                         SDL_PIXELFORMAT_RGBA32),
      SDL_FreeSurface);
  if (surface && !ScreenLink::IsLost()) SDL_SetWindowIcon(_state->window.get(), surface.get());
}

Vector2Int Window::Size() const { return _state->Size(); }

Rect Window::SafeArea() const {
  const Vector2Int size = Size();
  return {0, 0, static_cast<float>(size.x), static_cast<float>(size.y)};
}

std::span<const WindowEvent> Window::Poll() {
  _state->events.clear();
  SDL_Event event;
  while (!ScreenLink::IsLost() && SDL_PollEvent(&event)) _state->Take(event);
  // isLost lets this Quit in once; later calls return an empty list.
  if (ScreenLink::IsLost() && !std::exchange(_state->isLost, true)) _state->Add({.What = WindowEvent::Kind::Quit});
  return _state->events;
}

bool Window::IsPaused() const { return _state->isPaused || ScreenLink::IsLost(); }

void Window::Present() {
  if (!ScreenLink::IsLost()) SDL_GL_SwapWindow(_state->window.get());
}

void Window::BeginTyping(const Rect& field) {
  int width, height;
  SDL_GetWindowSize(_state->window.get(), &width, &height);
  const Vector2Int size = Size();
  const float x = static_cast<float>(width) / static_cast<float>(size.x),
              y = static_cast<float>(height) / static_cast<float>(size.y);
  // From pixels counted from the lower left to window units from the upper left. With 1080 x 1920
  // pixels in a 540 x 960 window, a field at (100, 200) of 400 x 80 has its upper edge at 280 and
  // gives (50, 820) and 200 x 40.
  const SDL_Rect area{ToInt(field.x * x), ToInt((static_cast<float>(size.y) - field.MaxY()) * y),
                      ToInt(field.width * x), ToInt(field.height * y)};
  SDL_SetTextInputRect(&area);
  SDL_StartTextInput();
}
// Were the draft kept, the next loss of focus would send it as text.
void Window::EndTyping() {
  SDL_StopTextInput();
  _state->draft.clear();  // its field has it
}

Picture Window::Capture() const {
  const Vector2Int size = Size();
  return Renderer::ReadPixels(0, 0, size.x, size.y);
}
