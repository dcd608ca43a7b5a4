/*
 * Pushes hand-made SDL events into SDL's queue and checks what the window's Poll makes of them.
 * Read polls and flattens the results into rows of text, so that one expectation covers a whole
 * batch. Events wait until a poll, so the pushes between two reads decide what can be merged. The
 * expected rows put the window at 64 by 128 pixels, with y counted upwards.
 */
#include "engine/draw/window.h"

#include <SDL2/SDL.h>

#include <cmath>

#include "engine/core/data/enums.h"

#include "tests/draw/letters.h"

namespace {

class WindowTest : public DrawTest {
 protected:
  // SDL's queue belongs to the process, so events waiting from before the test are taken out
  // first.
  WindowTest() { window.Poll(); }

  template <class Change>
  static void Push(uint32_t type, const Change& change) {
    SDL_Event event{};
    event.type = type;
    change(event);
    SDL_PushEvent(&event);
  }
  static void Touch(uint32_t type, SDL_FingerID finger, float x, float y) {
    Push(type, [&](SDL_Event& event) {
      event.tfinger.fingerId = finger;
      // SDL gives touches as fractions of the window, with y downwards: 0.5, 0.5 becomes 32,64,
      // and y = 1 is the lower edge, 0.
      event.tfinger.x = x;
      event.tfinger.y = y;
    });
  }

  // "what finger x,y text" of each event.
  Rows Read() {
    Rows lines;
    for (const WindowEvent& event : window.Poll())
      lines.push_back(NameOf(event.What) + " " + std::to_string(event.Finger) + " " +
                      std::to_string(std::lround(event.Position.x)) + "," +
                      std::to_string(std::lround(event.Position.y)) + " " + event.Text);
    return lines;
  }
};

TEST_F(WindowTest, CountsPixelsFromTheLowerLeftCorner) {
  // Four button events go in but two rows come out, as the right button yields none. The y of 100
  // becomes 128 - 100 = 28.
  for (const uint32_t type : {SDL_MOUSEBUTTONDOWN, SDL_MOUSEBUTTONUP})
    for (const uint8_t button : {SDL_BUTTON_LEFT, SDL_BUTTON_RIGHT})
      Push(type, [&](SDL_Event& event) { event.button.button = button, event.button.x = 10, event.button.y = 100; });
  Push(SDL_MOUSEMOTION, [](SDL_Event& event) { event.motion.x = 64, event.motion.y = 0; });
  EXPECT_EQ(Read(), (Rows{"PointerDown 0 10,28 ", "PointerUp 0 10,28 ", "PointerMove 0 64,128 "}));
}

TEST_F(WindowTest, NumbersFingersByTheLowestThatIsFree) {
  Touch(SDL_FINGERDOWN, 700, 0, 1);
  Touch(SDL_FINGERDOWN, 900, 0.5f, 0.5f);
  Touch(SDL_FINGERUP, 700, 0, 1);
  Touch(SDL_FINGERMOTION, 900, 1, 0);
  // Finger 700 has given number 0 back while 900 still holds 1, so 500 gets 0.
  Touch(SDL_FINGERDOWN, 500, 0, 1);
  Touch(SDL_FINGERUP, 900, 0, 1);
  Touch(SDL_FINGERUP, 500, 0, 1);
  EXPECT_EQ(Read(), (Rows{"PointerDown 0 0,0 ", "PointerDown 1 32,64 ", "PointerUp 0 0,0 ", "PointerMove 1 64,128 ",
                          "PointerDown 0 0,0 ", "PointerUp 1 0,0 ", "PointerUp 0 0,0 "}));
}

TEST_F(WindowTest, TellsOnceWhereEachPointerHasComeTo) {
  const auto mouse = [](uint32_t type, int32_t x) {
    Push(type, [=](SDL_Event& event) {
      if (type == SDL_MOUSEMOTION)
        event.motion.x = x;
      else
        event.button.button = SDL_BUTTON_LEFT, event.button.x = x;
    });
  };
  // The moves to 10 and 20 merge, but the press ends that run, so 30 and 40 make a move of their
  // own after it.
  mouse(SDL_MOUSEMOTION, 10), mouse(SDL_MOUSEMOTION, 20), mouse(SDL_MOUSEBUTTONDOWN, 20);
  mouse(SDL_MOUSEMOTION, 30), mouse(SDL_MOUSEMOTION, 40), mouse(SDL_MOUSEBUTTONUP, 40);
  EXPECT_EQ(Read(),
            (Rows{"PointerMove 0 20,128 ", "PointerDown 0 20,128 ", "PointerMove 0 40,128 ", "PointerUp 0 40,128 "}));
  mouse(SDL_MOUSEMOTION, 50);
  EXPECT_EQ(Read(), (Rows{"PointerMove 0 50,128 "}));

  const auto fingers = [](uint32_t type, float x) { Touch(type, 700, x, 1), Touch(type, 900, x, 0); };
  // The two fingers' moves alternate in the queue, yet merge per finger: 0.25 is dropped and 0.5 *
  // 64 = 32 is told once for each.
  fingers(SDL_FINGERDOWN, 0), fingers(SDL_FINGERMOTION, 0.25f), fingers(SDL_FINGERMOTION, 0.5f);
  EXPECT_EQ(Read(),
            (Rows{"PointerDown 0 0,0 ", "PointerDown 1 0,128 ", "PointerMove 0 32,0 ", "PointerMove 1 32,128 "}));
  fingers(SDL_FINGERUP, 0.5f), Read();
}

TEST_F(WindowTest, NamesKeys) {
  for (const SDL_Keycode key : {SDLK_a, SDLK_ESCAPE, SDLK_AC_BACK, SDLK_LEFT})
    Push(SDL_KEYDOWN, [&](SDL_Event& event) { event.key.keysym.sym = key; });
  EXPECT_EQ(Read(), (Rows{"KeyDown 0 0,0 A", "KeyDown 0 0,0 Escape", "KeyDown 0 0,0 Escape", "KeyDown 0 0,0 Left"}));
}

TEST_F(WindowTest, PassesTextOnAndAnInputMethodsDraftOnceWhenTheFocusGoes) {
  SDL_version library;
  SDL_GetVersion(&library);
  if (library.patch >= 50) GTEST_SKIP() << "This SDL 2 is made of SDL 3, and crashes when a program pushes text";
  const auto draft = [](const char* text) {
    Push(SDL_TEXTEDITING, [&](SDL_Event& event) {
      SDL_strlcpy(event.edit.text, text, sizeof event.edit.text);
      event.edit.start = 1;
    });
  };
  const auto type = [](const char* text) {
    Push(SDL_TEXTINPUT, [&](SDL_Event& event) { SDL_strlcpy(event.text.text, text, sizeof event.text.text); });
  };
  const auto change = [](uint8_t what) { Push(SDL_WINDOWEVENT, [&](SDL_Event& event) { event.window.event = what; }); };
  draft("い");
  EXPECT_EQ(window.Poll()[0].Caret, 1);
  type("犬");
  change(SDL_WINDOWEVENT_FOCUS_LOST);
  change(SDL_WINDOWEVENT_FOCUS_GAINED);
  EXPECT_EQ(Read(), (Rows{"Text 0 0,0 犬", "FocusLost 0 0,0 ", "Focus 0 0,0 "}));

  const std::string sentence = "まいにちさんぽするのがすき";
  // Thirteen characters of three bytes make 39, more than the 32 bytes of a plain SDL_TEXTEDITING
  // event. The receiver has to release this text with SDL_free, hence the copy on SDL's heap.
  Push(SDL_TEXTEDITING_EXT, [&](SDL_Event& event) { event.editExt.text = SDL_strdup(sentence.c_str()); });
  // Losing the focus turns the open draft into Text ahead of FocusLost. What arrives before the
  // focus is back gives no row.
  change(SDL_WINDOWEVENT_FOCUS_LOST);
  type("late");
  draft("");
  change(SDL_WINDOWEVENT_FOCUS_GAINED);
  EXPECT_EQ(Read(), (Rows{"Draft 0 0,0 " + sentence, "Text 0 0,0 " + sentence, "FocusLost 0 0,0 ", "Focus 0 0,0 "}));
}

TEST_F(WindowTest, PausesInTheBackgroundWithoutItsFingers) {
  Touch(SDL_FINGERDOWN, 700, 0, 1);
  Touch(SDL_FINGERDOWN, 900, 0, 1);
  Touch(SDL_FINGERUP, 700, 0, 1);
  Read();
  // Both events ask for a pause, but one Pause comes out. Finger 1 is still down and is cancelled
  // before it, while finger 0 was already lifted.
  Push(SDL_APP_WILLENTERBACKGROUND, [](SDL_Event&) {});
  Push(SDL_WINDOWEVENT, [](SDL_Event& event) { event.window.event = SDL_WINDOWEVENT_MINIMIZED; });
  EXPECT_EQ(Read(), (Rows{"PointerCancel 1 0,0 ", "Pause 0 0,0 "}));
  EXPECT_TRUE(window.IsPaused());
  Push(SDL_APP_DIDENTERFOREGROUND, [](SDL_Event&) {});
  Push(SDL_APP_LOWMEMORY, [](SDL_Event&) {});
  EXPECT_EQ(Read(), (Rows{"Resume 0 0,0 ", "LowMemory 0 0,0 "}));
  EXPECT_FALSE(window.IsPaused());
}

}  // namespace
