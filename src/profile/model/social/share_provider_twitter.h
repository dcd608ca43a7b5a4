/*
 * Answers for Twitter by refusing: ShareProvider asks IsLoggedInForShare first, gets false and
 * reports LogInError itself.
 */
#pragma once
#include "profile/model/social/i_share_provider.h"

// Nobody can log in there, so it never shares.
class ShareProviderTwitter : public IShareProvider {
 public:
  bool ShareLocalImage(const LocalImagePost&, ShareCallback resultCallback) override {
    // Kept but not called, so a direct caller learns of the refusal by the return value.
    _resultCallback = std::move(resultCallback);
    return false;
  }
  bool IsLoggedInForShare() override { return false; }
  void TriggerResultCallback(ShareResult result, const std::string& message) const { _resultCallback(result, message); }

 private:
  ShareCallback _resultCallback;
};
