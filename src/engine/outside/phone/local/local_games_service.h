#pragma once
#include <map>

#include "engine/outside/phone/i_games_service.h"
#include "engine/outside/phone/local/kept_file.h"

class PhoneScreen;

// Stands in where there is no such service: one player, whose progress is kept in "games_service.json" in the data
// folder. It has to be told the achievements, as a store is. Leaderboards have no screen.
class LocalGamesService : public IGamesService, public Tracked {
 public:
  struct Entry {
    std::string Id, Title, Description;  // the last two by their texts' keys
    DESCRIBE(Id, Title, Description)
  };

  LocalGamesService(PhoneScreen& screen, std::vector<Entry> entries);

  // Of the silent sign-in; anything but success signs the player out. After an error the manual one asks, and
  // "cancelled" is its answer too.
  void SetSignInAnswer(SignInStatus answer);
  const std::vector<Entry>& GetEntries() const { return _entries; }
  double GetPercent(const std::string& id) const;

  bool IsAuthenticated() const override { return _isAuthenticated; }
  void SignIn(Callback<SignInStatus> done) override { TakeSignIn(_answer, done); }
  void SignInManually(Callback<SignInStatus> done) override;
  void LoadAchievements(Callback<std::vector<Achievement>> done) override;
  void ReportProgress(const std::string& id, double percent, Callback<bool> done) override;
  void Unlock(const std::string& id, Callback<bool> done) override { ReportProgress(id, 100, std::move(done)); }
  void ShowAchievements() override;
  void SubmitScore(const std::string& leaderboard, int64_t score, Callback<bool> done) override;
  void ShowLeaderboard(const std::string& leaderboard) override;

 private:
  struct Progress {
    std::map<std::string, double> Percent;  // of each achievement
    std::map<std::string, int64_t> Scores;  // the best of each leaderboard
    DESCRIBE(Percent, Scores)
  };
  void TakeSignIn(SignInStatus answer, const Callback<SignInStatus>& done);

  PhoneScreen& _screen;
  std::vector<Entry> _entries;
  Progress _progress;
  KeptFile _file{"games_service.json", _progress};
  SignInStatus _answer = SignInStatus::Success;
  bool _isAuthenticated = false;
};
