#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/core/callback.h"

// Signing in with Facebook, as the phones' own component offers it. Answers arrive in a later frame.
class IFacebookService {
 public:
  struct Token {
    std::string Text, UserId;
  };
  struct Profile {
    std::string Name, UserId, Email, ImageUrl;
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
};

// Stands in where there is no such component: one user, whom a test may change.
class LocalFacebookService : public IFacebookService {
 public:
  LocalFacebookService();

  bool Starts = true;
  bool Cancels = false;
  Profile User;  // the same on this device every time

  bool IsInitialized() const override { return _isInitialized; }
  void Initialize(Callback<> done) override;
  void SetDataProcessingOptions(const std::string&, int, int) override {}
  bool IsLoggedIn() const override { return _isLoggedIn; }
  std::optional<Token> CurrentToken() const override;
  std::optional<Profile> LimitedProfile() const override;
  void LogIn(const std::vector<std::string>& permissions, Callback<bool> isLoggedIn) override;
  void LogInLimited(Callback<bool> isLoggedIn) override { LogIn({}, std::move(isLoggedIn)); }
  void LogOut() override { _isLoggedIn = false; }
  void RequestProfileName(Callback<std::optional<std::string>> done) override;
  void SendAppActivation() override {}

 private:
  bool _isInitialized = false;
  bool _isLoggedIn = false;
};
