#pragma once
#include <vector>

#include "app/controllers/controller_base.h"
#include "services/controller/i_video_ad_cat.h"

class TimeManager;
class VideoAdOfferCatController;
class VideoAdOfferRewardController;
struct VideoAdOfferData;
struct VideoCatRewardData;

// Sends a cat through the sanctuary every few hours. Who taps it is offered a video, and who watches that gets a gift
// from the table "VideoCatRewards".
//
//   command forcevideo                   a line of build/drive
class VideoAdOfferController : public ControllerBase, public IVideoAdCat {
 public:
  explicit VideoAdOfferController(Container& container);

  Vector3 GetCatPosition() const override;
  void ForceVideo() { _forceVideo = true; }  // the next check without a cat brings one, whatever the rules say

  void UpdateController() override;

 protected:
  void SetupController() override;
  void CleanupController() override;

 private:
  bool ShouldCatCome();
  bool CanPlayVideo() const;
  void CreateCat();

  void HandleCatTapped();
  void HandleAccept();
  void HandlePopupClosed();
  void HandleDismissVideo();
  void SendCatOn(bool leaveGift);
  void HandleRewardDropped();
  void HandleCatAnimatedOut();
  void DestroyCat();

  void PayGift();
  void GiveReward(const std::vector<const VideoCatRewardData*>& rows);
  void GiveDonations(int32_t minutes);
  void GiveItemsWorth(int32_t coins);

  Container& _container;
  VideoAdOfferData& _data;
  const TimeManager& _timeManager;
  std::shared_ptr<VideoAdOfferCatController> _currentVideoAdOfferCatController;  // until its leaving has been told
  Handle<VideoAdOfferRewardController> _currentVideoAdOfferRewardController;
  float _updateTimer = 0;
  bool _forceVideo = false, _interactedWithCat = false;
  bool _isGiftOwed = false;              // the video has been watched, and the cat hasn't put the gift down yet
  bool _acceptButtonWorkaround = false;  // the popup's close after an accept is no refusal
  Vector2 _rewardPoint;
};
