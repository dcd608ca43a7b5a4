#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/core/run/callback.h"

// Signing in with Facebook, as the phones' own component offers it. Answers arrive in a later frame.
class IFacebookService {
 public:
  struct Token {
    std::string Text, UserId;
    std::vector<std::string> Permissions = {};
  };
  struct Profile {
    std::string Name, UserId, Email, ImageUrl;
  };
  struct LoginResult {
    bool Cancelled = false;
    std::optional<Token> AccessToken;
  };
  struct FeedPost {
    std::string ToId = {}, Link = {}, LinkName = {}, LinkCaption = {}, LinkDescription = {};
    std::string Picture = {}, MediaSource = {};
  };
  struct FeedResult {
    std::string Error = {};
    bool Cancelled = false;
    std::string RawResult = {};
  };

  virtual ~IFacebookService() = default;
  virtual bool IsInitialized() const = 0;
  virtual void Initialize(Callback<> done) = 0;  // which has to ask whether it worked
  virtual void SetDataProcessingOptions(const std::string& option, int country, int state) = 0;

  virtual bool IsLoggedIn() const = 0;
  virtual std::optional<Token> CurrentToken() const = 0;
  virtual std::optional<Profile> LimitedProfile() const = 0;  // after a limited login, which gives no token
  virtual void LogIn(const std::vector<std::string>& permissions, Callback<bool> isLoggedIn) = 0;
  virtual void LogInLimited(Callback<bool> isLoggedIn) = 0;
  virtual void LogOut() = 0;

  virtual void RequestProfileName(Callback<std::optional<std::string>> done) = 0;
  virtual void SendAppActivation() = 0;

  virtual void LogInWithPublishPermissions(const std::vector<std::string>& permissions, Callback<LoginResult> done) = 0;
  virtual void FeedShare(const FeedPost& post, Callback<FeedResult> done) = 0;
  virtual std::string GetPluginMessage() const = 0;  // a sign of life from the part that shares pictures
};
