/*
 * Puts the bucket back to the start of a game; a newly stored field needs its line here too.
 */
#include "app/state/gameplay_data.h"

void GameplayData::Clear() {
  GuidanceSeen.clear();
  ActiveButtons = ButtonIDs::None;
  SkusPurchased.Clear();
  SkusToRepurchase.Clear();
  FirstNotificationPosted = false;
  TutorialEndTime.emplace();
  TotalPlayTimeSeconds = 0;
  LastFrameTime = SerializableDateTime(DateTime::MinValue());
  VideoAdCatData.Clear();
  LuckyDigData.Clear();
  // False here, though a newly constructed bucket starts with true.
  DogWalkAfterGiveToy = false;
  ShouldLetTheDogsOut = false;
  CheatedTime = 0;
  PaidMails.clear();
}
