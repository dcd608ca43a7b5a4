#pragma once
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/core/run/callback.h"
#include "quests/view/interfaces/i_email_entry_view.h"

class EmailChain;
class QuestInstance;
struct RewardBundleItem;

// The conversation of one quest. It replies and claims by itself, and stays readable when its quest has ended.
struct IEmailChainView : virtual IView, virtual ICloseRequester {
  Event<IEmailChainView&> OnDeleteRequested;  // the last entry has been claimed
  // For replies that take time, and for rewards that the window pays: no letter has either yet.
  Event<const std::string&, const EmailEntry&> OnSpeedupVideo;
  Event<std::span<const RewardBundleItem>> GiveEmailReward;

  virtual void SetParent(Object& parent) = 0;
  // May reply, and end the quest, before it returns. The action isn't called: OnDeleteRequested tells of the end.
  virtual void SetupView(Callback<> onCompleteAction = {}) = 0;
  virtual std::vector<Handle<IEmailEntryView>> ReadDatabaseEntries() = 0;  // answers with the bubbles that are new
  virtual void AddEntry(Handle<IEmailEntryView> bubble) = 0;
  virtual void Reset() = 0;  // no bubbles

  virtual std::shared_ptr<QuestInstance> GetQuest() const = 0;
  virtual std::shared_ptr<EmailChain> GetEmailChain() const = 0;  // null once the quest has ended
};
