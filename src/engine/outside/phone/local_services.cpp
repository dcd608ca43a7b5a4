/*
 * Stands in for the phone's own services with files in the data folder, texts on the PhoneScreen
 * and answers set beforehand. Requests with a callback change their state at once and mostly
 * answer through MainThread::Post; videos and web pages raise their events from frame tasks
 * instead. Games progress and notifications are held in memory and written out whole after a
 * change, and only the progress is read back here. Members such as Answer, Next or Loads choose
 * which outcome a caller gets to see.
 */
#include <filesystem>

#include "engine/core/errors.h"
#include "engine/core/frame.h"
#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/core/main_thread.h"
#include "engine/core/text.h"
#include "engine/outside/files.h"
#include "engine/outside/phone/i_analytics_service.h"
#include "engine/outside/phone/i_gallery_service.h"
#include "engine/outside/phone/i_games_service.h"
#include "engine/outside/phone/i_help_centre_service.h"
#include "engine/outside/phone/i_notification_service.h"
#include "engine/outside/phone/i_rewarded_video_service.h"
#include "engine/outside/phone/i_share_service.h"
#include "engine/outside/phone/i_web_view.h"
#include "engine/outside/phone/phone_screen.h"

namespace {

// Args are deduced from the callback alone. That lets a caller pass std::nullopt or a plain
// literal, which is converted to the type the callback takes. The lambda holds copies, so the
// caller's variables may be gone when it runs.
template <class... Args>
void AnswerLater(const Callback<Args...>& done, std::type_identity_t<Args>... answer) {
  MainThread::Post([done, answer...] { done(answer...); });
}

// A failed write is only logged: the game goes on with the record in memory, and the next Store
// writes all of it again.
void Store(const std::string& path, const auto& record) {
  try {
    Files::Write(path, WriteJson(record, JsonForm::Indented));
  } catch (const FileError& error) {
    Log::Warning(error.what());
  }
}

}  // namespace

// --- analytics

std::string LocalAnalyticsService::Path() { return Files::DataFolder() + "/analytics.log"; }

void LocalAnalyticsService::Start(Callback<Status> done) {
  std::error_code error;
  // Opening a stream creates the file but not its folders, so they come first. With an error code
  // this does not throw.
  std::filesystem::create_directories(Files::DataFolder(), error);
  _file.open(Path());
  AnswerLater(done, Answer);
}

void LocalAnalyticsService::LogEvent(const std::string& name, const Parameters& parameters) {
  // std::endl flushes, so the line is handed to the system even if the game dies right after it.
  _file << name << ' ' << WriteJson(parameters) << std::endl;
}

void LocalAnalyticsService::SetUserId(const std::string& id) { _file << "user " << id << std::endl; }

void LocalAnalyticsService::SetUserProperty(const std::string& name, const std::string& value) {
  _file << "property " << name << '=' << value << std::endl;
}

// --- rewarded videos

void LocalRewardedVideoService::SetAvailable(bool isAvailable) {
  // The new value is kept even before initialisation, but without an event. Initialise then
  // announces it, so listeners don't hear of videos before OnInitialised.
  if (std::exchange(_isAvailable, isAvailable) == isAvailable || !_isInitialised) return;
  isAvailable ? OnAvailable() : OnUnavailable();
}

void LocalRewardedVideoService::Initialise(const std::string&, const std::string&) {
  Frame::Tasks().After(*this, NextFrame(), [this] {
    _isInitialised = true;
    OnInitialised();
    if (_isAvailable) OnAvailable();
  });
}

void LocalRewardedVideoService::ShowRewardedVideo(const std::string& placement) {
  // A failure needs no screen and no waiting time. Next is copied into the task, so a test may set
  // it for the following video at once.
  if (!IsRewardedVideoAvailable() || Next == Ending::Failed || Next == Ending::FailedWithoutClose) {
    Frame::Tasks().After(*this, NextFrame(), [this, ending = Next] {
      OnShowFailed();
      if (ending != Ending::FailedWithoutClose) OnClosed();
    });
    return;
  }
  PhoneScreen::Show("Video", placement);
  Frame::Tasks().After(*this, NextFrame(), [this] { OnOpened(); });
  Frame::Tasks().After(*this, UnscaledSeconds(Seconds), [this, placement, ending = Next] { End(placement, ending); });
}

// Rewarded gives the reward and then closes, ClosedFirst does it the other way round, and other
// endings only close. Listeners therefore can't take OnClosed as proof that no reward will come.
void LocalRewardedVideoService::End(const std::string& placement, Ending ending) {
  if (ending == Ending::Rewarded) OnRewarded(placement);
  OnClosed();
  if (ending == Ending::ClosedFirst) OnRewarded(placement);
}

// --- achievements and leaderboards

static std::string GamesServicePath() { return Files::DataFolder() + "/games_service.json"; }

LocalGamesService::LocalGamesService(std::vector<std::string> achievementIds)
    : _achievementIds(std::move(achievementIds)) {
  // Without a file the progress stays as it was constructed. Unreadable JSON is logged and does
  // not stop the service from being made.
  if (const auto text = Files::Read(GamesServicePath())) try {
      ReadJson(*text, _progress);
    } catch (const InvalidDataError& error) {
      Log::Warning(GamesServicePath() + ": " + error.what());
    }
}

// The state changes now, not with the answer, so it can already be asked for when the callback
// runs.
void LocalGamesService::TakeSignIn(SignInStatus answer, Callback<SignInStatus> done) {
  _isAuthenticated = answer == SignInStatus::Success;
  AnswerLater(done, answer);
}

void LocalGamesService::LoadAchievements(Callback<std::vector<Achievement>> done) {
  std::vector<Achievement> achievements;
  for (const std::string& id : _achievementIds) achievements.push_back({id, _progress.Percent[id] >= 100});
  AnswerLater(done, achievements);
}

// Progress only rises: 40 reported after 60 changes nothing and writes no file, yet the answer is
// true, as it tells only whether the id is known.
void LocalGamesService::ReportProgress(const std::string& id, double percent, Callback<bool> done) {
  const bool isKnown = std::ranges::count(_achievementIds, id) > 0;
  if (double& known = _progress.Percent[id]; isKnown && percent > known) {
    known = percent;
    Store(GamesServicePath(), _progress);
  }
  AnswerLater(done, isKnown);
}

void LocalGamesService::ShowAchievements() {
  std::string text;
  for (const std::string& id : _achievementIds) text += id + ": " + ToText(_progress.Percent[id]) + " %\n";
  PhoneScreen::Show("Achievements", text);
}

void LocalGamesService::SubmitScore(const std::string& leaderboard, int64_t score, Callback<bool> done) {
  int64_t& best = _progress.Scores[leaderboard];
  // Keeps the best score only: 50 after 80 leaves 80.
  best = std::max(best, score);
  Store(GamesServicePath(), _progress);
  AnswerLater(done, true);
}

// An empty name lists every leaderboard that has a score.
void LocalGamesService::ShowLeaderboard(const std::string& leaderboard) {
  std::string text;
  for (const auto& [id, score] : _progress.Scores)
    if (leaderboard.empty() || id == leaderboard) text += id + ": " + ToText(score) + '\n';
  PhoneScreen::Show("Leaderboards", text);
}

// --- notifications

std::string LocalNotificationService::Path() { return Files::DataFolder() + "/notifications.json"; }

// Nothing is shown when the time comes; the list only records what was asked for, with the time as
// text.
void LocalNotificationService::Send(const std::string& channelId, const Notification& notification) {
  _scheduled.push_back({channelId, notification.Title, notification.Text, notification.FireTime.ToString("s")});
  Store(Path(), _scheduled);
}

void LocalNotificationService::CancelAll() {
  _scheduled.clear();
  Store(Path(), _scheduled);
}

// --- sharing

void LocalShareService::Share(const Request& request, Callback<Reply> done) {
  PhoneScreen::Show("Share", request.File.empty() ? request.Text : request.Text + '\n' + request.File);
  AnswerLater(done, Reply{Answer, request.TargetApp});
}

// --- the gallery

void LocalGalleryService::RequestPermission(Callback<Permission> done) {
  // Set before the answer goes out, so a SaveImage right after this call already sees the new
  // permission.
  Current = Answer;
  AnswerLater(done, Answer);
}

void LocalGalleryService::OpenAppSettings() { PhoneScreen::Show("Settings", "The game may save pictures."); }

void LocalGalleryService::SaveImage(SharedBytes png, const std::string& album, const std::string& fileName,
                                    Callback<std::optional<std::string>> done) {
  if (Current != Permission::Granted) return AnswerLater(done, std::nullopt);
  const std::string path = Files::DataFolder() + "/gallery/" + album + "/" + fileName;
  // The writer is made for the first picture, so a game that saves none does without it. Path and
  // bytes are captured by value because the job may outlast this call. An exception from the write
  // arrives as the error and becomes an empty answer; otherwise the path is the answer.
  if (!_writer) _writer.emplace();
  _writer->Add([path, png] { Files::Write(path, png); },
               [path, done](const std::exception_ptr& error) { done(error ? std::nullopt : std::optional(path)); });
}

// --- web pages

void LocalWebView::Load(const std::string& address) {
  Address = address;
  if (!Loads) return;
  // The task reads Address when it runs, so two loads before the next frame both report the second
  // address.
  Frame::Tasks().After(*this, NextFrame(), [this] {
    OnAddressChanged(Address);
    OnLoaded();
  });
}

// No script runs, but the caller gets an answer and is not left waiting.
void LocalWebView::RunScript(const std::string&, Callback<std::string> done) { AnswerLater(done, ""); }

std::unique_ptr<IWebView> LocalWebViewService::Create() {
  auto view = std::make_unique<LocalWebView>();
  // Lets a test set the view up, for example its Loads, before the game gets hold of it.
  if (Prepare) Prepare(*view);
  return view;
}

// --- the help desk

void LocalHelpCentreService::SetCategoryFilter(std::function<std::vector<Category>(std::vector<Category>)> filter) {
  _filter = std::move(filter);
}

void LocalHelpCentreService::RequestArticle(int64_t id, Callback<std::optional<Article>> done) {
  const auto found = std::ranges::find(Articles, id, &Article::Id);
  AnswerLater(done, found == Articles.end() ? std::nullopt : std::optional(*found));
}

void LocalHelpCentreService::Show() {
  std::string text;
  // The filter gets a copy, so Categories stay whole for the next call.
  for (const Category& category : _filter ? _filter(Categories) : Categories) text += category.Name + '\n';
  PhoneScreen::Show("Help", text);
}

void LocalHelpCentreService::ShowArticle(const Article& article) { PhoneScreen::Show(article.Title, article.Text); }

// The section is not looked at: the titles of all articles are listed.
void LocalHelpCentreService::ShowSection(int64_t) {
  std::string text;
  for (const Article& article : Articles) text += article.Title + '\n';
  PhoneScreen::Show("Help", text);
}
