/*
 * Fills an e-mail either from loose parts or from a table row; the first way leaves the command
 * lines empty and the FromPlayer and IsReplyRequired flags false.
 */
#include "quests/model/letters/email_entry.h"

EmailEntry::EmailEntry(std::string id, std::vector<std::string> textIDs, std::string taskID,
                       std::vector<RewardBundleItem> rewards)
    : EmailEntryID(std::move(id)),
      TextIDs(std::move(textIDs)),
      Rewards(std::move(rewards)),
      TaskID(std::move(taskID)) {}

EmailEntry::EmailEntry(const EmailEntryData& row, std::string taskID)
    : EmailEntryID(row.ID),
      TextIDs(row.MessageIDs),
      FromPlayer(row.IsPlayerMessage),
      CompCMDs(row.CompletionCommands),
      LoadCMDs(row.Commands),
      Rewards(row.Rewards),
      TaskID(std::move(taskID)),
      IsReplyRequired(row.IsReplyRequired) {}
