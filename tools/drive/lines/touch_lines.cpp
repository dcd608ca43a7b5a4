/*
 * Turns script lines into the input of a player: fingers, wheel, keys, text and changes of the
 * window. Fingers, wheel and keys go straight to the game as window events, while size and focus
 * go through SDL. An event alone moves nothing on, so each line also runs the frames in which the
 * game answers it. Places are given as a path or as pixels, and Script::PlaceOf makes a point of
 * either.
 */
#include <SDL2/SDL.h>

#include <cmath>

#include "engine/scene/drawing/display.h"
#include "engine/scene/objects/object.h"
#include "engine/scene/touch/touch.h"
#include "tools/drive/script.h"

namespace {

// Hands over the event without running a frame. Callers use that to put several events into one
// frame, or to look at a touch before the game has gone on.
void Send(Script& script, WindowEvent::Kind what, Vector2 at, int32_t finger = 0) {
  script.Game().Take({.What = what, .Finger = finger, .Position = at});
}

void AddTouchLines(Script& script) {
  using enum WindowEvent::Kind;
  // Without a second word it is finger 0, the one that tap and drag use as well.
  const auto fingerOf = [](const Words& words) { return words.size() > 1 ? words.Int(1) : 0; };
  script.Add("tap", "PATH|X,Y", "a short touch", [&script](const Words& words) {
    const Vector2 at = Script::PlaceOf(words[0]);
    Send(script, PointerMove, at);
    Send(script, PointerDown, at);
    // What was hit is read, and its path copied, before the frame runs, since the answer to a
    // touch may remove the object.
    const Handle<Object> hit = Touches::All().back().Hit;
    std::string answer = hit ? "touched " + hit->Path() : "touched nothing";
    script.RunFrame();
    // The touch may have ended during that frame, so the list is checked again before its last
    // entry is read.
    if (!Touches::All().empty() && !Touches::All().back().GivesClick) answer += ", which refuses the tap";
    Send(script, PointerUp, at);
    script.RunFrame();
    return answer;
  });
  script.Add("tapon", "PATH|X,Y S [PAUSE] [SCATTER]",
             "taps on at that place for S seconds, a tap each PAUSE (0.3), up to SCATTER pixels beside it (0)",
             [&script](const Words& words) {
               const Vector2 place = Script::PlaceOf(words[0]);
               const double pause = words.Number(2, 0.3);
               const float scatter = static_cast<float>(words.Number(3, 0));  // a thumb isn't exact
               float taps = 0;
               // The count of taps follows from the pause alone: 1 second with a pause of 0.4
               // gives taps at 0, 0.4 and 0.8.
               for (double passed = 0; passed < words.Number(1); passed += pause, ++taps) {
                 // The scatter is computed and not random, so a script repeats exactly. Each tap
                 // turns 2.4 radians further; with a scatter of 10 the first three land 0, 7 and 4
                 // pixels from the place.
                 const float turn = 2.4f * taps, reach = scatter * std::fmod(0.7f * taps, 1.f);
                 script.Do(Format("tap {0},{1}", {place.x + reach * std::cos(turn), place.y + reach * std::sin(turn)}));
                 // A tap has already run two frames, which come off the pause. At a step of 0.02
                 // s, 0.26 of the 0.3 seconds remain.
                 script.RunSeconds(pause - 2 * script.Step());
               }
             });
  script.Add("drag", "FROM TO [S]", "from one place to another in S seconds (0.3)", [&script](const Words& words) {
    const Vector2 from = Script::PlaceOf(words[0]), to = Script::PlaceOf(words[1]);
    const double seconds = words.Number(2, 0.3);
    Send(script, PointerDown, from);
    // The first move is still at the start and the last one here falls short of the end, so the
    // finger is brought to its goal after the loop, before it lifts. With 0 seconds the loop is
    // skipped, and nothing is divided by zero.
    for (double passed = 0; passed < seconds; passed += script.Step()) {
      Send(script, PointerMove, Lerp(from, to, static_cast<float>(passed / seconds)));
      script.RunFrame();
    }
    Send(script, PointerMove, to);
    script.RunFrame();
    Send(script, PointerUp, to);
    script.RunFrame();
  });
  // Three lines share one handler. The kind and fingerOf are copied into it, because it is called
  // long after this loop and this function have ended.
  for (const auto& [name, what] :
       {std::pair{"press", PointerDown}, std::pair{"move", PointerMove}, std::pair{"release", PointerUp}})
    script.Add(name, "PATH|X,Y [FINGER]", "one event of a finger",
               [&script, what = what, fingerOf](const Words& words) {
                 Send(script, what, Script::PlaceOf(words[0]), fingerOf(words));
                 script.RunFrame();
               });
  script.Add("pinch", "PATH|X,Y FROM TO", "two fingers around a place, from so many pixels apart to so many",
             [&script](const Words& words) {
               const Vector2 middle = Script::PlaceOf(words[0]);
               const auto from = static_cast<float>(words.Number(1)), to = static_cast<float>(words.Number(2));
               constexpr int32_t Steps = 12;
               // Step 0 puts both fingers down, steps 1 to 12 move them and step 13 lifts them
               // where they are, as the share is capped at 1. From 200 to 400 pixels, step 6 has
               // them 300 apart, 150 on either side of the middle.
               for (int32_t step = 0; step <= Steps + 1; ++step) {
                 const Vector2 half{std::lerp(from, to, std::min(1.f, static_cast<float>(step) / Steps)) / 2, 0};
                 const auto what = step == 0 ? PointerDown : step > Steps ? PointerUp : PointerMove;
                 Send(script, what, middle - half, 0);
                 Send(script, what, middle + half, 1);
                 script.RunFrame();
               }
             });
  script.Add("wheel", "N", "the mouse wheel, over the middle of the screen", [&script](const Words& words) {
    const Vector2Int size = Display::Size();
    script.Game().Take({.What = Wheel,
                        .Position = {static_cast<float>(size.x) / 2, static_cast<float>(size.y) / 2},
                        .Wheel = static_cast<float>(words.Number(0))});
    script.RunFrame();
  });
  script.Add("resize", "WIDTH HEIGHT", "as if the player pulled at the window or turned the phone",
             [&script](const Words& words) {
               // This changes the window itself and tells the game nothing directly. It needs a
               // current GL context, by which SDL finds the window.
               SDL_SetWindowSize(SDL_GL_GetCurrentWindow(), words.Int(0), words.Int(1));
               script.RunFrame();
             });
  script.Add("key", "NAME|Ctrl+NAME", "presses a key; Escape is the back key", [&script](const Words& words) {
    std::vector<std::string> keys{words.From(0)};
    // Ctrl+A becomes two keys, with the modifier first so that it is already down when the other
    // arrives.
    if (keys[0].starts_with("Ctrl+")) keys = {"Left Ctrl", keys[0].substr(5)};
    // All keys go down in one frame and come up in the next, so a combination is held together for
    // a frame.
    for (const auto what : {KeyDown, KeyUp}) {
      for (const std::string& key : keys) script.Game().Take({.What = what, .Text = key});
      script.RunFrame();
    }
  });
  script.Add("type", "TEXT", "types into the selected field", [&script](const Words& words) {
    script.Game().Take({.What = Text, .Text = words.From(0)});
    script.RunFrame();
  });
  script.Add("focus", "on|off", "as if the player changed to another app and back", [&script](const Words& words) {
    const bool isOn = words.IsOn(0);
    // Leaving is two window events, the focus lost and then the window minimized; coming back is
    // the opposite pair. They are put into SDL's own queue and so reach the game the way the
    // system's events do.
    for (const auto change : {isOn ? SDL_WINDOWEVENT_FOCUS_GAINED : SDL_WINDOWEVENT_FOCUS_LOST,
                              isOn ? SDL_WINDOWEVENT_RESTORED : SDL_WINDOWEVENT_MINIMIZED}) {
      SDL_Event event{};
      event.type = SDL_WINDOWEVENT;
      event.window.event = static_cast<uint8_t>(change);
      SDL_PushEvent(&event);
    }
    script.RunFrame();
  });
}

const Script::Lines touchLines(AddTouchLines);

}  // namespace
