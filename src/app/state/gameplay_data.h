#pragma once
#include <optional>
#include <string>
#include <vector>

#include "app/state/data_bucket_base.h"
#include "economy/model/dig/lucky_dig_data.h"
#include "services/model/video_ad_offer_data.h"
#include "ui/hud/button_ids.h"
#include "utility/observable/observable_list_item_count.h"
#include "utility/observable/observable_object.h"

// What doesn't belong to one feature: the buttons that are unlocked, the time played, and flags.
struct GameplayData : DataBucketBase {
  std::vector<std::string> GuidanceSeen;
  ButtonIDs ActiveButtons = ButtonIDs::None;
  ObservableListItemCount SkusPurchased;     // shop packs, by how often they were bought
  ObservableListItemCount SkusToRepurchase;  // shop packs that are delivered again after a reset
  bool FirstNotificationPosted = false;
  std::optional<SerializableDateTime> TutorialEndTime;  // of the live stream
  float TotalPlayTimeSeconds = 0;
  SerializableDateTime LastFrameTime = DateTime::MinValue();  // by the game's clock, also where nothing ticks
  VideoAdOfferData VideoAdCatData;
  ::LuckyDigData LuckyDigData;
  bool DogWalkAfterGiveToy = true;
  bool ShouldLetTheDogsOut = true;  // to free furniture
  ObservableFloat CheatedTime;      // seconds that the game's clock is ahead
  std::vector<int32_t> PaidMails;   // letters of the server that it may still list as unread

  void Clear() override;
  DESCRIBE(GuidanceSeen, ActiveButtons, SkusPurchased, SkusToRepurchase, FirstNotificationPosted, TutorialEndTime,
           TotalPlayTimeSeconds, LastFrameTime, VideoAdCatData, LuckyDigData, DogWalkAfterGiveToy, ShouldLetTheDogsOut,
           CheatedTime, PaidMails)
};
