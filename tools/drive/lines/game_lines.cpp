/*
 * Steers the game as a whole: into the sanctuary, to another saved game, back to the title, and
 * out. EnterSanctuary is the heart of it, running frames and answering whatever stands in the way
 * until the game scene has started. Load uses it on both sides of a restart, during which the
 * given JSON is laid over the saved game. The other lines pass their words on to one service each,
 * and those that restart or log out run a frame so that the change is under way before the next
 * line.
 */
#include <algorithm>

#include "app/commands/command_manager.h"
#include "app/startup/game_load_manager.h"
#include "app/startup/startable_manager.h"
#include "app/state/game_server_data.h"
#include "backend/backend.h"
#include "engine/core/data/document.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/outside/files.h"
#include "engine/scene/objects/scene.h"
#include "engine/sound/sounds.h"
#include "livestream/model/live_stream_executor.h"
#include "tools/drive/audience.h"
#include "tools/drive/guided/finger.h"
#include "tools/drive/guided/guided_player.h"
#include "tools/drive/guided/sight.h"
#include "tools/drive/script.h"

namespace {

// The order matters: the current scene is asked only when none is changing, and its container only
// when it is the game scene.
bool IsSanctuaryOpen() {
  if (Scenes::IsChanging() || Scenes::Current().Name() != "GameScene") return false;
  return Scenes::Current().GetContainer().Get<StartableManager>().IsGameStarted();
}

// Whatever asks on the way is answered so that a game begins.
bool AnswerLoginWindow(Script& script) {
  // Tried from first to last, and the search ends with the first that can be touched. So there is
  // one tap at most in a call, a question on top is answered before the windows, and a new game is
  // the last resort.
  const std::string window = "LoginUIView/Content/Window/";
  const std::string answers[] = {"Question/Sheet/Yes",        "Page/Bar/Close",
                                 window + "BackButton",       window + "Confirm/Buttons/CancelButton",
                                 window + "Terms/GDPRButton", window + "Choose/Buttons/NewGameButton"};
  return std::ranges::any_of(answers, [&](const std::string& answer) { return Finger(script).TapIfReachable(answer); });
}

// Nothing is looked up while the scenes change, and the stream is played only when it can take a
// touch.
bool IsOnAir() { return !Scenes::IsChanging() && Sight::Find<LiveStreamExecutor>() && Sight::IsPlayable(); }

void EnterSanctuary(Script& script) {
  // Both in seconds, counted by the script's steps.
  constexpr double Longest = 30, Reading = 1;
  double answerAt = 0;
  for (double passed = 0; !IsSanctuaryOpen(); passed += script.Step()) {
    if (passed > Longest) throw InvalidOperationError("It didn't open");
    // After a tap the next one waits for a second, so that the window has time to go: a tap at 2.0
    // allows another from 3.0 on. When nothing could be tapped, it is tried again in the next
    // frame.
    if (passed >= answerAt && AnswerLoginWindow(script)) answerAt = passed + Reading;
    if (Audience::IsOnStage()) Audience(script).HearOut();
    if (IsOnAir()) GuidedPlayer(script).Act();
    script.RunFrame();
  }
  script.RunSeconds(1);  // until the circle is open
}

// Reading passes over what it doesn't know, which would hide a slip of the pen.
void CheckForm(const Document& given, const Document& known, const std::string& path) {
  // A record has to stay a record and a list a list. Where the known value is null or absent, its
  // form can't be told, so anything passes.
  if (known.Exists() && !known.IsNull() && (given.IsRecord() != known.IsRecord() || given.IsList() != known.IsList()))
    throw InvalidOperationError(path + " is written like " + known.ToJson());
  // Only records are looked into; what a list holds isn't compared.
  if (!known.IsRecord()) return;
  // Goes by the names that are given, so a file may leave out whatever it doesn't want to change.
  // An unknown name Foo at the top throws "The saved game has no Foo", and deeper down the path
  // says where it stands.
  for (const std::string& name : given.Names()) {
    if (!known[name].Exists()) throw InvalidOperationError(path + " has no " + name);
    CheckForm(given[name], known[name], path + "/" + name);
  }
}

// The game takes it as it takes what the server has sent: before the upgrades, and before any feature has looked.
void Load(Script& script, const std::string& json) {
  // Checked against a fresh state before anything else happens, so a file with a slip leaves the
  // running game as it was.
  CheckForm(Document::Parse(json), Document::Parse(GameServerData().ToJson()), "The saved game");
  if (!IsSanctuaryOpen()) EnterSanctuary(script);
  auto& game = Scenes::App().Get<GameServerData>();
  auto& loader = Scenes::App().Get<GameLoadManager>();
  // The handler below refers to json, which lives no longer than this call, so it is added under
  // an owner that ends with the call too. A later restart must not lay the same text over the game
  // again.
  struct : Tracked {
  } thisLoad;
  loader.OnValidatingGameData.Add(thisLoad, [&] { game.FromJson(json); });
  loader.Restart();
  // Without this frame the old sanctuary could still count as open, and EnterSanctuary would
  // return at once.
  script.RunFrame();
  EnterSanctuary(script);
  game.SaveState(false);
}

void AddGameLines(Script& script) {
  script.Add(
      "enter", "",
      "plays on until the sanctuary is open: begins a new game, accepts the terms, sees a story or stream through",
      [&script](const Words&) { EnterSanctuary(script); });
  script.Add("load", "FILE.json|{JSON}", "lays it over the saved game and opens the sanctuary anew",
             [&script](const Words& words) {
               // A first word with a brace is taken as the JSON itself, anything else as a path.
               // Both are read from the whole rest of the line, so that a space doesn't cut them
               // short.
               const auto json = words[0].starts_with('{') ? words.From(0) : Files::Read(words.From(0));
               if (!json) throw InvalidOperationError("There is no such file");
               Load(script, *json);
             });
  script.Add("command", "LINE", "a line of the game's own console",
             [](const Words& words) { Scenes::App().Get<CommandManager>().ExecuteCommand(words.From(0)); });
  script.Add("state", "[BUCKET]", "the saved game as it stands, or a part of it: ZoneData", [](const Words& words) {
    const Document state = Document::Parse(Scenes::App().Get<GameServerData>().ToJson());
    return (words.empty() ? state : state[words[0]]).ToJson();
  });
  script.Add("sounds", "", "what can be heard now", [](const Words&) {
    std::string text;
    for (const Sounds::Heard& sound : Scenes::App().Get<Sounds>().WhatSounds())
      text += Format("{0}{1} ({2}, {3:0.00})", {text.empty() ? "" : "\n", sound.Path, sound.Sample, sound.Loudness});
    return text;
  });
  script.Add("break", "TEXT", "the game logs an exception with this text, which `expect` has to ask for",
             [](const Words& words) { Log::Exception(words.From(0)); });
  script.Add("refuse", "METHOD PATH ERROR...",
             "the back end answers the next such request so: refuse GET */settings 24", [&script](const Words& words) {
               Backend::Fault fault{.Requests = words[0] + " " + words[1], .Times = 1};
               for (std::size_t i = 2; i < words.size(); ++i) fault.Errors.push_back(words.Int(i));
               script.Game().GetBackend()->Add(fault);
             });
  script.Add("restart", "", "begins anew in the title, as after an error", [&script](const Words&) {
    Scenes::App().Get<GameLoadManager>().Restart();
    script.RunFrame();
  });
  script.Add("logout", "", "as from the settings window", [&script](const Words&) {
    Scenes::App().Get<GameLoadManager>().Logout();
    script.RunFrame();
  });
  script.Add("server", "on|off", "the back end inside the process",
             [&script](const Words& words) { script.Game().SetBackendRunning(words.IsOn(0)); });
  script.Add("stay", "", "from now on leaving the game only saves it, and it goes on",
             [&script](const Words&) { script.Game().Stays = true; });
  script.Add("quit", "", "closes the window", [&script](const Words&) {
    // Undoes an earlier `stay`, under which leaving only saves: the loop below would then never
    // end.
    script.Game().Stays = false;
    // Frames go on until the game is over, so the answer is given only after it has closed down.
    for (script.Game().Quit(); !script.Game().IsOver();) script.RunFrame();
    return std::string("bye");
  });
}

const Script::Lines gameLines(AddGameLines);

}  // namespace
