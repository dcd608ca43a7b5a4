#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "app/state/data_bucket_base.h"

// The player's tutorials, by id.
struct TutorialData : DataBucketBase {
  // What can be finished at once while a tutorial shows how.
  enum class FreeAdSpeedupInteractions : int32_t {
    None,
    KitchenCooking,
    EmailReply,
    DonationDelivery,
    ShopDelivery,
    WorkShopCrafting
  };

  std::vector<std::string> ActiveTutorials, CompletedTutorials;
  std::vector<std::string> GiftsGiven;  // the tutorials whose set-up has brought its gift, and mustn't bring it again
  std::string LatestLine;               // of help, which explains the hand to a player who comes back
  FreeAdSpeedupInteractions FreeSpeedupInteraction = FreeAdSpeedupInteractions::None;  // in this run

  bool IsActive(std::string_view tutorialID) const;
  bool IsCompleted(std::string_view tutorialID) const;
  bool IsShownRound() const { return IsCompleted("COLLECT_DONATIONS"); }  // from then on nothing is held back

  void Clear() override;
  DESCRIBE(ActiveTutorials, CompletedTutorials, GiftsGiven, LatestLine)
};
