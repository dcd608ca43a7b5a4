/*
 * Turns the command line into options and builds the game from them: data folder and lock, packed
 * content, clock, scenes, window. After that RunFrame drives everything, and window events reach
 * the game through its input step. Quit ends nothing by itself; it notes the time, and a later
 * RunFrame declares the program over once no work is pending or the wait has grown too long. A
 * scripted run takes the same path, with a stepped clock and with answers held until a frame
 * begins.
 */
#include "app/roof/program.h"

#include <filesystem>
#include <thread>

#include "app/roof/global_installer.h"
#include "app/roof/scripted_time.h"
#include "app/roof/start_failure.h"
#include "app/settings/application_settings.h"
#include "backend/backend.h"
#include "content/downloads/dlc_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/data/document.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log_file.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/core/run/main_thread.h"
#include "engine/core/run/pending_work.h"
#include "engine/core/values/date_time.h"
#include "engine/core/values/random.h"
#include "engine/draw/asset_source.h"
#include "engine/draw/late_page.h"
#include "engine/outside/crypto.h"
#include "engine/outside/device.h"
#include "engine/outside/files.h"
#include "engine/outside/folder_lock.h"
#include "engine/outside/packed_files.h"
#include "engine/outside/temporary_folder.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/touch/touch.h"
#include "engine/sound/sounds.h"
#include "engine/story/compiler/wording.h"
#include "services/phone_installer.h"

namespace {

// On Linux this link leads to the running binary, so the result depends neither on the working
// folder nor on a symlink by which the program was started.
std::string FolderOfProgram() { return std::filesystem::canonical("/proc/self/exe").parent_path().string(); }

// "800x600" gives {800, 600}. "800" and "800x600x2" don't have two parts, so the height stays
// empty and the first error is thrown; "800x99" is well written but too small, and gets the
// second.
Vector2Int ReadSize(std::string_view text) {
  const auto parts = Split(text, "x");
  const auto width = ParseInt(parts[0]), height = parts.size() == 2 ? ParseInt(parts[1]) : std::nullopt;
  if (!width || !height) throw ArgumentError("A size is written WIDTHxHEIGHT", "--size");
  if (*width < 100 || *height < 100) throw ArgumentError("The least size is 100x100", "--size");
  return {*width, *height};
}

int32_t ReadSeed(std::string_view text) {
  const auto seed = ParseInt(text);
  if (!seed) throw ArgumentError("A seed is a whole number", "--seed");
  return *seed;
}

// Parsing serves only as a check, and the text goes back as it was read. Each name must be a field
// of ApplicationSettings, so a misspelt setting stops the start with a suggestion instead of
// passing unnoticed.
std::string ReadSettings(const std::string& path) {
  const std::optional<std::string> text = Files::Read(path);
  if (!text) throw ArgumentError("There is no such file", "--settings");
  const std::optional<Document> settings = Document::TryParse(*text);
  if (!settings || !settings->IsRecord()) throw ArgumentError("The file holds no JSON object", "--settings");
  const Type& known = TypeOf<ApplicationSettings>();
  for (const std::string& name : settings->Names())
    if (!known.FindField(name))
      throw ArgumentError(Format("There is no setting \"{0}\"{1}",
                                 {name, Suggestion(name, known.fields | std::views::transform(&Type::Field::name))}),
                          "--settings");
  return *text;
}

std::string ReadPhone(const std::string& text) {
  if (text != "Android" && text != "iPhone" && text != "Amazon")
    throw ArgumentError("A phone is Android, iPhone or Amazon", "--phone");
  return text;
}

std::string ReadLanguage(const std::string& text) {
  if (LanguageOfLocale(text) == SystemLanguage::Unknown) throw ArgumentError("There is no such language", "--language");
  return text;
}

// "Amazon" is an Android device of another maker: the platform becomes "Android" and only the
// manufacturer tells them apart. The other two kinds leave the manufacturer as it was.
void ActAs(const std::string& phone) {
  Device::Current().Platform = phone == "iPhone" ? "iPhone" : "Android";
  if (phone == "Amazon") Device::Current().Manufacturer = "Amazon";
}

// One row serves both the parser and the help. An empty value marks a switch that takes no further
// word. The function is a plain pointer, so the lambdas in the table can't capture anything.
struct Option {
  std::string_view name, value, help;
  void (*take)(Program::Options& options, const std::string& value);
};

// The order here is the order of the help. Leaving out --events keeps the optional unset, which
// means all kinds; "none" sets it, to a list that names no kind.
const Option KnownOptions[] = {
    {"--data", "FOLDER", "where the saved game, the settings and the log are kept",
     [](auto& options, auto& value) { options.DataFolder = value; }},
    {"--content", "FOLDER", "the packed content, if it isn't beside the program",
     [](auto& options, auto& value) { options.ContentFolder = value; }},
    {"--settings", "FILE", "JSON that is laid over application.json",
     [](auto& options, auto& value) { options.Settings = ReadSettings(value); }},
    {"--server", "ADDRESS", "a back end elsewhere, such as backend-server",
     [](auto& options, auto& value) { options.Server = value; }},
    {"--size", "WIDTHxHEIGHT", "of the window, in pixels",
     [](auto& options, auto& value) { options.Size = ReadSize(value); }},
    {"--scene", "NAME", "the scene to begin with", [](auto& options, auto& value) { options.Scene = value; }},
    {"--phone", "KIND", "whose ways the game follows: Android, iPhone or Amazon",
     [](auto& options, auto& value) { options.Phone = ReadPhone(value); }},
    {"--language", "CODE", "what the phone is set to, such as de or ja",
     [](auto& options, auto& value) { options.Language = ReadLanguage(value); }},
    {"--seed", "NUMBER", "makes chance the same in every run",
     [](auto& options, auto& value) { options.Seed = ReadSeed(value); }},
    {"--events", "KIND,KIND", "the only events that take place (backend/content/events.json), or none",
     [](auto& options, auto& value) { options.Events = Split(value == "none" ? "" : value, ",", false); }},
    {"--help", "", "these lines", [](auto& options, auto&) { options.WantsHelp = true; }},
};

}  // namespace

Program::Options Program::ReadOptions(int count, char** words) {
  Options options;
  for (int i = 1; i < count; ++i) {
    const std::string_view name = words[i];
    const auto option = std::ranges::find(KnownOptions, name, &Option::name);
    if (option == std::end(KnownOptions)) throw ArgumentError("There is no such option; try --help", name);
    // Moves i onto the value, and the loop then steps past it: with "--seed 5" as words 1 and 2, i
    // is 2 here and 3 in the next round. If "--seed" is the last word, i reaches count and the
    // error is thrown. A switch leaves i alone and is handed its own name, which it ignores.
    if (!option->value.empty() && ++i == count) throw ArgumentError("A value is missing", name);
    option->take(options, words[i]);
  }
  return options;
}

std::string Program::Help() {
  std::string help = "Options:\n";
  for (const Option& option : KnownOptions) {
    std::string written = Format("  {0} {1}", {option.name, option.value});
    // Pads to a column so that the explanations line up. It would also cut a longer entry: the
    // longest now, for --size, takes 21 of the 24 characters.
    written.resize(24, ' ');
    help += Format("{0}{1}\n", {written, option.help});
  }
  return help;
}

Program::Program(Options options) : _options(std::move(options)), _serverKey(Crypto::NewGuid()) {
  if (!_options.Phone.empty()) ActAs(_options.Phone);
  if (_options.IsScripted || !_options.Language.empty())
    Device::Current().Language = LanguageOfLocale(_options.Language);
  // Comes before whatever uses the folder: the scripted time reads its file there, and a back end
  // in this process keeps its data below it.
  TakeDataFolder();
  PackedFiles::SetFolder(_options.ContentFolder.empty() ? FolderOfProgram() + "/content" : _options.ContentFolder);
  if (_options.Seed) Random::SeedAll(*_options.Seed);
  Clock::SetStepped(_options.IsScripted);
  PendingWork::HoldAnswers(_options.IsScripted);
  LatePage::AreUsed = _options.IsScripted;
  // Declared after the folder, the lock and the log, so it is destroyed before them: its last
  // write still finds the folder in place and locked.
  if (_options.IsScripted) _scriptedTime = std::make_unique<ScriptedTime>();
  try {
    StartScenes();
  } catch (...) {
    // A constructor that throws gets no destructor call, so the scenes must be ended by hand,
    // while the members that they may use still exist. The members themselves are destroyed by the
    // language.
    Scenes::End();
    throw;
  }
}

// Only who plays the game enters the player's folder.
void Program::TakeDataFolder() {
  if (_options.DataFolder.empty() && (_options.IsScripted || _options.Scene != FirstScene)) {
    _ownFolder = std::make_unique<TemporaryFolder>();
    _options.DataFolder = _ownFolder->Path;
  }
  // Still empty when a player simply starts the game; then the folder that Files has by default
  // stays.
  if (!_options.DataFolder.empty()) Files::SetDataFolder(_options.DataFolder);
  Files::MakePrivate(Files::DataFolder());
  _lock = FolderLock::Take(Files::DataFolder());
  if (!_lock)
    throw StartFailure::AlreadyRunning("The game is already running on the data folder " + Files::DataFolder());
  // Opened only once the lock is held, so a second start on the same folder throws before it
  // touches the log of the first.
  _log = std::make_unique<LogFile>(Files::DataFolder() + "/game.log");
}

std::string Program::StartOwnServer() {
  // Set first, because SetBackendRunning throws without it.
  _hasOwnServer = true;
  SetBackendRunning(true);
  return _backend->Address();
}

void Program::StartScenes() {
  Touches::Begin();
  Frame::Add(Step::Input, *this, [this] { TakeWindowEvents(); });
  Scenes::Start([this](Container& app) {
    app.BindInstance<Program, IProgram>(*this);
    InstallApp(app, {.Settings = _options.Settings,
                     .Server = _options.Server,
                     .StartOwnServer = [this] { return StartOwnServer(); },
                     .OwnServerKey = _serverKey});
    InstallPhoneDisplay(app);
  });
  auto files = std::make_unique<SceneFiles>(Scenes::App().Get<AssetSource>());
  // Checked before the window opens, so a mistyped name ends in an error and not in a window that
  // closes again.
  if (!files->HasScene(_options.Scene)) throw ArgumentError("There is no such scene", "--scene");
  if (_options.Scene == FirstScene) files->Prepare(FirstScene);  // while the window opens, which takes longest
  // Bound before the move, which leaves the local pointer null. The object itself stays where it
  // is, so the reference in the container remains good as long as Scenes keeps it.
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
                    "Hollowmere", _options.IsScripted ? Window::Kind::Offscreen : Window::Kind::Screen, _options.Size),
                _options.IsScripted ? Display::Draws::WhenAsked : Display::Draws::EachFrame);
  // A scripted run needs neither the sound device nor an icon.
  if (_options.IsScripted) return;
  Scenes::App().Get<Sounds>().OpenDevice();
  const auto showIcon = [this](const std::shared_ptr<const Sprite>& icon) {
    if (icon) GetWindow().SetIcon(icon->Read());
  };
  Scenes::OnLoaded.Add(*this, [=, this, hasAsked = false](Scene&) mutable {  // a scene change would drop the load
    // The exchange returns the old value: false at the first loaded scene, which asks for the
    // icon, and true at each later one.
    if (!std::exchange(hasAsked, true)) Scenes::App().Get<AssetSource>().LoadSprite("", "app-icon", {*this, showIcon});
  });
}

// Any other scene than the first has the content and texts that the start-up would have fetched for it.
void Program::OpenTrialScene() {
  auto& texts = Scenes::App().Get<ILocalisationManager>();
  texts.LoadSystemStrings();
  // Each step begins in the callback of the one before: manifest, language texts, scene. The
  // manifest's result is ignored, so the scene opens either way.
  Scenes::App().Get<DLCManager>().RetrieveManifest(
      {*this, [this, &texts](bool) {
         texts.LoadLanguageStrings({*this, [this] { Scenes::Change({.name = _options.Scene}); }});
       }});
}

// Answers are no longer held back, then the scenes end while window and back end still exist. The
// members follow in reverse order: the back end first, and the lock only after the log.
Program::~Program() {
  PendingWork::HoldAnswers(false);
  Scenes::End();
  Display::Close();
}

Window& Program::GetWindow() const { return *Display::GetWindow(); }

// With a server in the process the game is connected, whatever the machine's network does.
void Program::SetBackendRunning(bool isRunning) {
  if (!_hasOwnServer) throw InvalidOperationError("The server is not in this process");
  // The old server goes before a new one is made, so two never work in the same folder at once.
  // The key stays that of the run, so what the game was given at the start still fits after a
  // restart.
  _backend = nullptr;
  if (isRunning)
    _backend = std::make_unique<Backend>(Backend::Options{.DataFolder = Files::DataFolder() + "/backend",
                                                          .ContentFolder = PackedFiles::Folder(),
                                                          .Events = _options.Events,
                                                          .Key = _serverKey});
  Device::Current().Network = NetworkReachability::ReachableViaLocalAreaNetwork;
}

void Program::RunFrame(double seconds) {
  if (_options.IsScripted) WaitForAnswers();
  // As on a phone, a game in the background stands still, unless it is being closed. It hears the answers to what it
  // has sent, and each news of the window brings a frame: the lost focus may come late, and makes it save.
  if (GetWindow().IsPaused() && !_quitTime && !TakeWindowEvents()) {
    MainThread::RunPosted();
    return;
  }
  const bool wasIdle = PendingWork::Count() == 0;  // then this frame hears the last answers, and may ask anew
  Frame::Run(seconds);
  constexpr double Longest = 3;  // seconds that a player waits for the window to close
  // Both sides of the frame must be quiet. If nothing was pending before but the frame sends one
  // request, the count is 1 afterwards and the program stays for the answer.
  const bool isSaved = wasIdle && PendingWork::Count() == 0;
  // With Quit at 10.0 and an answer that never comes, the first frame after 13.0 ends the program.
  if (_quitTime && (isSaved || Clock::RealTime() - *_quitTime > Longest)) _isOver = true;
}

void Program::WaitForAnswers() const {
  // The server follows the game's clock, which the script moves, and not the machine's.
  if (_backend) _backend->SetClock(DateTime::UtcNow());
  // Late replies aren't waited for: with three answers pending and one of them late, the loop ends
  // when the count is down to 1. Without a back end in this process it waits for 0.
  while (PendingWork::Count() > (_backend ? _backend->LateReplies() : 0))
    std::this_thread::sleep_for(std::chrono::microseconds(100));
  // Handed over together just before the frame runs, so the frame in which an answer is heard
  // doesn't depend on how fast the threads were.
  PendingWork::PostHeldAnswers();
}

// Closing the window is to the game what changing to another app is on a phone: the moment to save.
void Program::Quit() {
  // A repeated call changes nothing, so the longest wait counts from the first.
  if (_quitTime) return;
  if (!Stays) _quitTime = Clock::RealTime();
  Device::Current().OnFocus(false);
  // For a script that stays, the focus is lost and regained within one call: the game saves and
  // then plays on, and no quit time is set.
  if (Stays) Device::Current().OnFocus(true);
}

bool Program::TakeWindowEvents() {
  const std::span<const WindowEvent> events = GetWindow().Poll();
  for (const WindowEvent& event : events) Frame::Guard([&] { Take(event); });
  return !events.empty();
}

void Program::Take(const WindowEvent& event) {
  Device& device = Device::Current();
  switch (event.What) {
    case WindowEvent::Kind::Focus:
      Display::SetFocus(true);
      return device.OnFocus(true);
    case WindowEvent::Kind::FocusLost:
      Display::SetFocus(false);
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
      // What concerns neither the window nor the device is left to the touches, as a run of one
      // event.
      return Touches::Take({&event, 1});
  }
}
