#pragma once
#include <string>
#include <vector>

#include "content/rows/quests/email_entry_data.h"

// One e-mail that the player has got, or has written.
struct EmailEntry {
  static constexpr const char* UsualReply = "EMAIL_REPLY";  // to a request that was made up; the window words it

  EmailEntry() = default;
  EmailEntry(std::string id, std::vector<std::string> textIDs, std::string taskID,
             std::vector<RewardBundleItem> rewards);
  explicit EmailEntry(const EmailEntryData& row, std::string taskID = {});

  std::string EmailEntryID;
  std::vector<std::string> TextIDs;  // text keys, one a paragraph
  bool Complete = false;             // it has been claimed
  bool FromPlayer = false;
  std::vector<std::string> CompCMDs, LoadCMDs;  // command lines for when it is completed, and when it arrives
  std::vector<RewardBundleItem> Rewards;
  std::string TaskID;
  bool IsReplyRequired = false;

  bool IsTaskConnected() const { return !TaskID.empty(); }
  bool NeedsReply() const { return IsReplyRequired && !Complete; }
  std::string ToString() const { return "EmailEntry(" + EmailEntryID + ")"; }
  DESCRIBE_AS("id", EmailEntryID, "TextIDs", TextIDs, "Complete", Complete, "FromPlayer", FromPlayer, "CompCMDs",
              CompCMDs, "LoadCMDs", LoadCMDs, "rewards", Rewards, "_taskID", TaskID, "IsReplyRequired", IsReplyRequired)
};
