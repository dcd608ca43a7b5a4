#include "engine/outside/phone/local/local_games_service.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/outside/phone/local/answer_later.h"
#include "engine/outside/phone/local/phone_screen.h"

LocalGamesService::LocalGamesService(PhoneScreen& screen, std::vector<Entry> entries)
    : _screen(screen), _entries(std::move(entries)) {}

// A failure also signs the player out at once, while Success alone doesn't sign anyone in.
void LocalGamesService::SetSignInAnswer(SignInStatus answer) {
  _answer = answer;
  if (answer != SignInStatus::Success) _isAuthenticated = false;
}

void LocalGamesService::SignInManually(Callback<SignInStatus> done) {
  // Only a preset Cancelled skips the question. With any other preset the player's choice decides.
  if (_answer == SignInStatus::Cancelled) return TakeSignIn(_answer, done);
  _screen.Ask({.Title = _screen.Say("PHONE_GAMES_SIGN_IN"),
               .Text = _screen.Say("PHONE_GAMES_SIGN_IN_TEXT", {_screen.AppName()}),
               .Yes = _screen.Say("PHONE_SIGN_IN"),
               .No = _screen.Say("PHONE_CANCEL"),
               .Answered = {*this, [this, done](bool yes) {
                              TakeSignIn(yes ? SignInStatus::Success : SignInStatus::Cancelled, done);
                            }}});
}

void LocalGamesService::TakeSignIn(SignInStatus answer, const Callback<SignInStatus>& done) {
  if (answer == SignInStatus::Success) _isAuthenticated = true;
  AnswerLater(done, answer);
}

double LocalGamesService::GetPercent(const std::string& id) const {
  // A lookup with [] would enter each id that is merely asked for into the kept progress.
  const auto found = _progress.Percent.find(id);
  return found == _progress.Percent.end() ? 0 : found->second;
}

void LocalGamesService::LoadAchievements(Callback<std::vector<Achievement>> done) {
  std::vector<Achievement> achievements;
  // Signed out, the caller gets an empty list, though ShowAchievements still shows all entries.
  if (_isAuthenticated)
    for (const Entry& entry : _entries) achievements.push_back({entry.Id, GetPercent(entry.Id) >= 100});
  AnswerLater(done, achievements);
}

void LocalGamesService::ReportProgress(const std::string& id, double percent, Callback<bool> done) {
  const auto entry = std::ranges::find(_entries, id, &Entry::Id);
  const bool isTaken = _isAuthenticated && entry != _entries.end();
  // A report of 250 counts as 100, which the comparison for the banner and the count of finished
  // rows rely on.
  percent = std::min(percent, 100.0);
  // With 40 kept, a report of 30 changes nothing but is still answered with true. As nothing
  // exceeds 100, the banner comes once for each achievement.
  if (isTaken && percent > GetPercent(id)) {
    _progress.Percent[id] = percent;
    _file.NoteChange();
    if (percent == 100) _screen.ShowBanner({_screen.Say("PHONE_ACHIEVEMENT_UNLOCKED"), _screen.Say(entry->Title)});
  }
  AnswerLater(done, isTaken);
}

void LocalGamesService::ShowAchievements() {
  PhoneScreen::Page page{.Title = _screen.Say("PHONE_ACHIEVEMENTS")};
  for (const Entry& entry : _entries)
    page.Rows.push_back(
        {_screen.Say(entry.Title), _screen.Say(entry.Description), static_cast<float>(GetPercent(entry.Id) / 100)});
  // A finished row has a progress of exactly 1, from 100 / 100. With two of five finished the text
  // gets 2 and 5.
  page.Text = _screen.Say("PHONE_ACHIEVEMENTS_COUNT",
                          {std::ranges::count(page.Rows, 1.f, &PhoneScreen::Row::Progress), _entries.size()});
  _screen.ShowPage(std::move(page));
}

void LocalGamesService::SubmitScore(const std::string& leaderboard, int64_t score, Callback<bool> done) {
  // A new leaderboard starts at 0, so a first score of 0 or less isn't noted, yet the answer is
  // true.
  if (_isAuthenticated && score > _progress.Scores[leaderboard]) {
    _progress.Scores[leaderboard] = score;
    _file.NoteChange();
  }
  AnswerLater(done, _isAuthenticated);
}

void LocalGamesService::ShowLeaderboard(const std::string& leaderboard) {
  // A leaderboard for which nothing was ever submitted prints no line.
  for (const auto& [id, score] : _progress.Scores)
    if (leaderboard.empty() || id == leaderboard) Log::Plain(Format("Leaderboard {0}: {1}", {id, score}));
}
