#include "app/roof/program.h"

#include <filesystem>
#include <thread>

#include "app/roof/global_installer.h"
#include "app/roof/scripted_time.h"
#include "backend/backend.h"
#include "content/downloads/dlc_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/clock.h"
#include "engine/core/date_time.h"
#include "engine/core/errors.h"
#include "engine/core/frame.h"
#include "engine/core/pending_work.h"
#include "engine/core/random.h"
#include "engine/core/text.h"
#include "engine/draw/asset_source.h"
#include "engine/outside/device.h"
#include "engine/outside/files.h"
#include "engine/outside/packed_files.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/touch/touch.h"
#include "engine/sound/sounds.h"

namespace {

std::string FolderOfProgram() { return std::filesystem::canonical("/proc/self/exe").parent_path().string(); }

Vector2Int ReadSize(std::string_view text) {
  const auto parts = Split(text, "x");
  const auto width = ParseInt(parts[0]), height = parts.size() == 2 ? ParseInt(parts[1]) : std::nullopt;
  if (!width || !height || *width < 100 || *height < 100)
    throw ArgumentError("A size is written WIDTHxHEIGHT", "--size");
  return {*width, *height};
}

}  // namespace

Program::Options Program::ReadOptions(int count, char** words) {
  Options options;
  for (int i = 1; i < count; i += 2) {
    const std::string_view name = words[i];
    if (i + 1 == count) throw ArgumentError("A value is missing", name);
    const std::string value = words[i + 1];
    if (name == "--data")
      options.DataFolder = value;
    else if (name == "--content")
      options.ContentFolder = value;
    else if (name == "--server")
      options.Server = value;
    else if (name == "--scene")
      options.Scene = value;
    else if (name == "--size")
      options.Size = ReadSize(value);
    else if (name == "--seed" && ParseInt(value))
      options.Seed = ParseInt(value);
    else
      throw ArgumentError(
          "The options are --data FOLDER, --content FOLDER, --server ADDRESS, --size WIDTHxHEIGHT, --scene NAME and "
          "--seed NUMBER",
          name);
  }
  return options;
}

Program::Program(Options options) : _options(std::move(options)) {
  if (!_options.DataFolder.empty()) Files::SetDataFolder(_options.DataFolder);
  PackedFiles::SetFolder(_options.ContentFolder.empty() ? FolderOfProgram() + "/content" : _options.ContentFolder);
  if (_options.Seed) Random::SeedAll(*_options.Seed);
  Clock::SetStepped(_options.IsScripted);
  if (_options.IsScripted) _scriptedTime = std::make_unique<ScriptedTime>();
  if (_options.Server.empty()) SetBackendRunning(true);

  Touches::Begin();
  Frame::Add(Step::Input, *this, [this] { TakeWindowEvents(); });
  Scenes::Start([this](Container& app) {
    app.BindInstance<Program, IProgram>(*this);
    InstallApp(app, _backend ? _backend->Address() : _options.Server);
  });
  auto files = std::make_unique<SceneFiles>(Scenes::App().Get<AssetSource>());
  if (_options.Scene == FirstScene) files->Prepare(FirstScene);  // while the window opens, which takes longest
  Scenes::App().BindInstance(*files);
  Scenes::SetSource(std::move(files));
  OpenWindow();
  if (_options.Scene == FirstScene)
    Scenes::Change({.name = FirstScene});
  else
    OpenTrialScene();
}

void Program::OpenWindow() {
  Display::Open(std::make_unique<Window>(
                    "Sanctuary", _options.IsScripted ? Window::Kind::Offscreen : Window::Kind::Screen, _options.Size),
                _options.IsScripted ? Display::Draws::WhenAsked : Display::Draws::EachFrame);
  if (!_options.IsScripted) Scenes::App().Get<Sounds>().OpenDevice();
}

// Any other scene than the first has the content and texts that the start-up would have fetched for it.
void Program::OpenTrialScene() {
  auto& texts = Scenes::App().Get<ILocalisationManager>();
  texts.LoadSystemStrings();
  Scenes::App().Get<DLCManager>().RetrieveManifest(
      {*this, [this, &texts](bool) {
         texts.LoadLanguageStrings({*this, [this] { Scenes::Change({.name = _options.Scene}); }});
       }});
}

Program::~Program() {
  Scenes::End();
  Display::Close();
}

Window& Program::GetWindow() const { return *Display::GetWindow(); }

// With a server in the process the game is connected, whatever the machine's network does.
void Program::SetBackendRunning(bool isRunning) {
  _backend = nullptr;
  if (isRunning)
    _backend = std::make_unique<Backend>(
        Backend::Options{.DataFolder = Files::DataFolder() + "/backend", .ContentFolder = PackedFiles::Folder()});
  Device::Current().Network = NetworkReachability::ReachableViaLocalAreaNetwork;
}

void Program::RunFrame(double seconds) {
  if (_options.IsScripted) WaitForAnswers();
  const bool wasIdle = PendingWork::Count() == 0;  // then this frame hears the last answers, and may ask anew
  Frame::Run(seconds);
  constexpr double Longest = 3;  // seconds that a player waits for the window to close
  const bool isSaved = wasIdle && PendingWork::Count() == 0;
  if (_quitTime && (isSaved || Clock::RealTime() - *_quitTime > Longest)) _isOver = true;
}

void Program::WaitForAnswers() const {
  if (_backend) _backend->SetClock(DateTime::UtcNow());
  while (PendingWork::Count() > (_backend ? _backend->LateReplies() : 0))
    std::this_thread::sleep_for(std::chrono::microseconds(100));
}

// Closing the window is to the game what changing to another app is on a phone: the moment to save.
void Program::Quit() {
  if (_quitTime) return;
  _quitTime = Clock::RealTime();
  Device::Current().OnFocus(false);
}

void Program::TakeWindowEvents() {
  for (const WindowEvent& event : GetWindow().Poll()) Take(event);
}

void Program::Take(const WindowEvent& event) {
  Device& device = Device::Current();
  switch (event.What) {
    case WindowEvent::Kind::Focus:
      return device.OnFocus(true);
    case WindowEvent::Kind::FocusLost:
      return device.OnFocus(false);
    case WindowEvent::Kind::Pause:
      return device.OnPause(true);
    case WindowEvent::Kind::Resume:
      return device.OnPause(false);
    case WindowEvent::Kind::LowMemory:
      return device.OnLowMemory();
    case WindowEvent::Kind::Quit:
      return Quit();
    default:
      return Touches::Take({&event, 1});
  }
}
