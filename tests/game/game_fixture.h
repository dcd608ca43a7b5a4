#pragma once
#include <gmock/gmock.h>

#include <filesystem>
#include <optional>

#include "app/roof/program.h"
#include "backend/backend.h"
#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/scene/objects/scene.h"
#include "tools/drive/leaks.h"
#include "tools/drive/script.h"
#include "ui/buttons/button_view_limited.h"

// The whole game in this process, played by the lines of tools/drive:
//
//   Play("enter", "tap SettingsButton", "until SettingsUI");
//
// An exception that the game logs fails the test, unless the test takes it away.
class GameTest : public testing::Test {
 protected:
  explicit GameTest(std::string scene = Program::Options().Scene, std::vector<std::string> events = {})
      : _scene(std::move(scene)), _events(std::move(events)) {
    KeepGraphicsDriver();
    setenv("XDG_CONFIG_HOME", (Folder + "/configuration").c_str(), 1);
    Begin();
  }
  ~GameTest() override {
    End();
    Clock::SetStepped(false);
    std::filesystem::remove_all(Folder);
    EXPECT_THAT(TakeExceptions(), testing::IsEmpty());
  }

  // Another run of the program on the same device.
  virtual void Restart() {
    Play("quit");
    End();
    Begin();
  }

  template <class... Lines>
  std::string Play(const Lines&... lines) {
    std::string answer;
    ((answer = Player->Do(lines)), ...);
    return answer;
  }

  template <class Service>
  static Service& Get() {
    return Scenes::Current().GetContainer().Get<Service>();
  }

  // The guide's: a "Pointer", or an "EdgePointer" to what is out of sight.
  static Object* Hand() {
    const auto& hands = Scenes::FindObject("Guidance/PointerCanvas")->Children();
    const auto shown = std::ranges::find_if(hands, [](auto* one) { return one->IsActive() && one->Name != "Room"; });
    return shown == hands.end() ? nullptr : *shown;
  }

  std::vector<std::string> TakeExceptions() {
    std::vector<std::string> texts;
    for (const LogLine& line : Log->Lines())
      if (line.level == LogLevel::Exception) texts.push_back(line.text);
    Log.emplace();
    return texts;
  }

  const std::string Folder = [] {
    std::string name = testing::TempDir() + "game-XXXXXX";
    return std::string(mkdtemp(name.data()));
  }();
  std::string Settings;           // laid over application.json from the next Restart on
  std::string Stories = "short";  // likewise: what the line `stories` is told
  std::optional<LogRecorder> Log{std::in_place};
  std::optional<Program> Game;
  std::optional<Script> Player;

  void Begin() {
    ButtonViewLimited::LastClickTime = -10;  // by the clock of the test before
    Game.emplace(Program::Options{.DataFolder = Folder,
                                  .ContentFolder = CONTENT_FOLDER,
                                  .Settings = Settings,
                                  .Scene = _scene,
                                  .Seed = 1,
                                  .Events = _events,
                                  .IsScripted = true});
    Player.emplace(*Game);
    Play("stories " + Stories);
  }
  void End() {
    Player.reset();
    Game.reset();
  }

 private:
  std::string _scene;                // in which the program begins
  std::vector<std::string> _events;  // the kinds that take place: none, unless a test is about them
};
