#pragma once
#include <memory>

#include "engine/outside/phone/i_facebook_service.h"
#include "profile/model/social/i_share_provider.h"

// Asks for the permission to publish, then posts the picture to the player's feed. A share under way keeps it alive.
class ShareProviderFacebook : public IShareProvider, public std::enable_shared_from_this<ShareProviderFacebook> {
 public:
  explicit ShareProviderFacebook(IFacebookService& facebook) : _facebook(facebook) {}

  bool ShareLocalImage(const LocalImagePost& post, ShareCallback resultCallback) override;
  bool IsLoggedInForShare() override;
  void HandleResult(const IFacebookService::FeedResult& result) const;
  void TriggerResultCallback(ShareResult result, const std::string& message) const { _resultCallback(result, message); }

 private:
  bool CanRead(const std::string& filePath) const;
  bool AskToPublish(const std::string& filePath);
  void HandleLogin(const IFacebookService::LoginResult& login, const std::string& filePath);

  IFacebookService& _facebook;
  ShareCallback _resultCallback;
};
