#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "engine/core/callback.h"
#include "engine/core/described.h"

// Achievements and leaderboards, as a store's games service keeps them for its players. Answers arrive in
// a later frame.
class IGamesService {
 public:
  enum class SignInStatus : int32_t { Success, InternalError, Cancelled };
  struct Achievement {
    std::string Id;
    bool IsCompleted = false;
  };

  virtual ~IGamesService() = default;
  virtual bool IsAuthenticated() const = 0;
  virtual void SignIn(Callback<SignInStatus> done) = 0;          // without a question to the player
  virtual void SignInManually(Callback<SignInStatus> done) = 0;  // with one

  virtual void LoadAchievements(Callback<std::vector<Achievement>> done) = 0;
  virtual void ReportProgress(const std::string& id, double percent, Callback<bool> done) = 0;
  virtual void Unlock(const std::string& id, Callback<bool> done) = 0;
  virtual void ShowAchievements() = 0;

  virtual void SubmitScore(const std::string& leaderboard, int64_t score, Callback<bool> done) = 0;
  virtual void ShowLeaderboard(const std::string& leaderboard) = 0;  // "" for all of them
};

// Stands in where there is no such service: one player, whose progress is kept in "games_service.json" in
// the data folder. It has to be told the achievements, as a store is.
class LocalGamesService : public IGamesService {
 public:
  explicit LocalGamesService(std::vector<std::string> achievementIds);

  SignInStatus Answer = SignInStatus::Success, ManualAnswer = SignInStatus::Success;

  bool IsAuthenticated() const override { return _isAuthenticated; }
  void SignIn(Callback<SignInStatus> done) override { TakeSignIn(Answer, std::move(done)); }
  void SignInManually(Callback<SignInStatus> done) override { TakeSignIn(ManualAnswer, std::move(done)); }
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
  void TakeSignIn(SignInStatus answer, Callback<SignInStatus> done);

  std::vector<std::string> _achievementIds;
  Progress _progress;
  bool _isAuthenticated = false;
};
