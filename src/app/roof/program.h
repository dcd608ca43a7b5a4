#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "app/i_program.h"
#include "engine/core/values/values.h"
#include "engine/draw/window.h"

class Backend;
class FolderLock;
class LogFile;
class ScriptedTime;
class TemporaryFolder;

// The whole game as one object: the window, the content, the back end inside the process, and the frame
// loop. main.cpp lets it run by itself, tools/drive steps it by a script.
class Program : public Tracked, public IProgram {
 public:
  static constexpr const char* FirstScene = "SplashScene";
  struct Options {
    std::string DataFolder;     // empty: the user's; in a scripted run or a trial scene a new one that goes with it
    std::string ContentFolder;  // empty: "content" beside the program
    std::string Settings;       // JSON that is laid over application.json
    std::string Server;         // address of a back end elsewhere; empty: the settings', or one in this process
    Vector2Int Size{1080, 1920};
    std::string Scene = FirstScene;                  // which one to begin with
    std::string Phone;                               // "Android", "iPhone" or "Amazon"; empty: as the Device says
    std::string Language;                            // "de"; empty: the machine's, and English in a scripted run
    std::optional<int32_t> Seed;                     // makes every run the same
    std::optional<std::vector<std::string>> Events;  // the kinds that its own back end offers, if not all
    bool IsScripted = false;                         // no screen, no sound, and time as it is told
    bool WantsHelp = false;
  };
  static Options ReadOptions(int count, char** words);  // throws ArgumentError with what is wrong
  static std::string Help();

  explicit Program(Options options);  // throws when another runs on the same data folder, or there is no display
  ~Program();

  void RunFrame(double seconds);
  void Quit() override;
  bool IsOver() const { return _isOver; }
  bool Stays = false;  // for a script that must go on: Quit only saves
  const Options& GetOptions() const { return _options; }

  Window& GetWindow() const;
  Maybe<Backend> GetBackend() const { return _backend.get(); }
  void SetBackendRunning(bool isRunning);  // as if the server went down, or came back; only its own
  void Take(const WindowEvent& event);     // as if the window had sent it

 private:
  void TakeDataFolder();
  std::string StartOwnServer();
  void StartScenes();
  void OpenTrialScene();
  void OpenWindow();
  bool TakeWindowEvents();  // whether there were any
  void WaitForAnswers() const;

  Options _options;
  std::unique_ptr<TemporaryFolder> _ownFolder;
  std::unique_ptr<FolderLock> _lock;
  std::unique_ptr<LogFile> _log;
  std::unique_ptr<ScriptedTime> _scriptedTime;
  std::unique_ptr<Backend> _backend;
  const std::string _serverKey;  // of this run, and known to no other program
  bool _hasOwnServer = false;
  bool _isOver = false;
  std::optional<double> _quitTime;
};
