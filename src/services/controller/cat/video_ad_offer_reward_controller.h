#pragma once
#include <functional>

#include "app/controllers/controller_base.h"
#include "engine/core/run/callback.h"
#include "services/view/interfaces/i_video_ad_offer_reward_view.h"

// The gift that the cat has dropped. It is only a show: what is in it has been paid.
class VideoAdOfferRewardController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<VideoAdOfferRewardController>(Vector2, Callback<>)>;

  VideoAdOfferRewardController(Container& container, Vector2 spawnPosition, Callback<> onRewardAnimatedOut);

  void AnimateRewardOut() { _videoAdOfferRewardView->AnimateOut(); }

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  IVideoAdOfferRewardViewFactory& _videoAdOfferRewardViewFactory;
  const Vector2 _spawnPosition;
  const Callback<> _onRewardAnimatedOut;
  Handle<IVideoAdOfferRewardView> _videoAdOfferRewardView;
};
