#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "content/tables/database_record.h"

// A written e-mail.
struct EmailEntryData : DatabaseRecord {
  std::vector<std::string> MessageIDs;  // text keys, one a paragraph
  bool IsReplyRequired = false;
  std::vector<std::string> Commands, CompletionCommands;  // run when it arrives, and when it is claimed
  int32_t UnlockTime = 0;
  bool IsPlayerMessage = false;
  std::vector<RewardBundleItem> Rewards;
  DESCRIBE_MORE(DatabaseRecord, MessageIDs, IsReplyRequired, Commands, CompletionCommands, UnlockTime, IsPlayerMessage,
                Rewards)
};
