#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/run/callback.h"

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
