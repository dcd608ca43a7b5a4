/*
 * Gives the debug tests their ways to start the game with chosen settings, load saved games and
 * work the windows by path or by visible text. The tapping helpers build on one another: the menu
 * and list helpers find a label by its text, and Tap brings it into view before touching it.
 */
#pragma once
#include "app/state/game_server_data.h"
#include "engine/outside/files.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/scroll_area.h"
#include "tests/game/game_fixture.h"

// The game as it is shipped, until a test starts it with one of the files of tools/settings.
class DebugTest : public GameTest {
 protected:
  using GameTest::GameTest;
  // The clock's scale is static and would otherwise carry over into the next test.
  ~DebugTest() override { Clock::SetScale(1); }

  // The settings have to be replaced before the restart, which is when they take effect. The file
  // must exist, since the result of Read is used unchecked.
  void StartAs(const std::string& settings) {
    Settings = *Files::Read("tools/settings/" + settings + ".json");
    Restart();
    Play("step 50");
  }
  void EnterWith(std::initializer_list<std::string> games) {
    Play("enter");
    for (const std::string& game : games) Play("load tests/data/games/" + game + ".json");
  }
  // The program quits by itself, and is started again.
  void ComeBack() {
    Play("seconds 2");
    ASSERT_TRUE(Game->IsOver());
    Restart();
    Play("step 50", "enter");
  }

  static GameServerData& Saved() { return Scenes::App().Get<GameServerData>(); }
  // An object that doesn't exist counts as not shown.
  static bool IsShown(const std::string& path) {
    const Handle<Object> object = Scenes::FindObject(path);
    return object && object->IsActive();
  }
  bool HasLogged(std::string_view part, LogLevel level = LogLevel::Plain) const { return Log->Contains(level, part); }

  void Tap(Object& target) {
    // The list is scrolled and given two frames before the place is read. A place read earlier
    // would be where the target used to be.
    if (const auto list = target.GetInParents<ScrollArea>()) list->ScrollTo(target, 0);
    Play("frames 2");
    const Vector2 place = Script::PlaceOf(target);
    Play(Format("tap {0},{1}", {place.x, place.y}), "seconds 0.6");
  }
  void Tap(const std::string& path) { Tap(Script::FindShown(path)); }
  void TapText(const std::string& window, std::string_view text) {
    Play("until " + window, "seconds 0.4");
    // The text must match in full, and inactive labels are passed over. The first match is tapped,
    // and without one the test fails here.
    for (const Handle<Label>& label : Script::FindShown(window).GetAllInChildren<Label>())
      if (label->IsActive() && label->Text() == text) return Tap(label->Owner());
    FAIL() << window << " doesn't offer " << text;
  }
  // By the back key, until it asks whether to leave the game.
  void CloseEverything() {
    // Twelve tries keep a window that won't close from hanging the test. The question itself is
    // then closed, so the game goes on.
    for (int32_t i = 0; i < 12 && !IsShown("PopupCanvas"); ++i) Play("seconds 1", "key Escape", "seconds 0.5");
    Tap("PopupWindow/CloseButton");
  }
  void Choose(std::string_view button) {
    // The menu is opened when it isn't already there, so choices can follow one another whether or
    // not the last one closed it.
    if (!IsShown("DebugMenuCanvas")) Tap("DebugButton");
    TapText("DebugMenuCanvas", button);
  }
  void Pick(std::string_view option) { TapText("SelectOptionListView", option); }
};
