#pragma once
#include "engine/outside/phone/i_facebook_service.h"
#include "engine/outside/phone/local/kept_file.h"
#include "engine/outside/phone/local/local_sign_in.h"

// Stands in where there is no such component: one user, whom a test may change, and who stays signed in from run to
// run: "facebook.json" in the data folder says so.
class LocalFacebookService : public IFacebookService, public LocalSignIn {
 public:
  explicit LocalFacebookService(Container& container);

  bool Starts = true;
  Profile User;  // the same on this device every time
  bool GrantsPublishing = true;
  FeedResult FeedAnswer{.RawResult = R"({"posted":true})"};
  std::vector<FeedPost> Posted;  // in this run, whatever the answer

  bool IsInitialized() const override { return _isInitialized; }
  void Initialize(Callback<> done) override;
  void SetDataProcessingOptions(const std::string&, int, int) override {}
  bool IsLoggedIn() const override { return _kept.IsLoggedIn; }
  std::optional<Token> CurrentToken() const override;
  std::optional<Profile> LimitedProfile() const override;
  void LogIn(const std::vector<std::string>& permissions, Callback<bool> isLoggedIn) override;
  void LogInLimited(Callback<bool> isLoggedIn) override { LogIn({}, std::move(isLoggedIn)); }
  void LogOut() override { SetLoggedIn(false); }
  void RequestProfileName(Callback<std::optional<std::string>> done) override;
  void SendAppActivation() override {}
  void LogInWithPublishPermissions(const std::vector<std::string>& permissions, Callback<LoginResult> done) override;
  void FeedShare(const FeedPost& post, Callback<FeedResult> done) override;
  std::string GetPluginMessage() const override { return "The local stand-in is ready"; }

 private:
  struct Kept {
    bool IsLoggedIn = false;
    DESCRIBE(IsLoggedIn)
  };
  void SetLoggedIn(bool isLoggedIn);

  bool _isInitialized = false;
  Kept _kept;
  KeptFile _file{"facebook.json", _kept};
};
