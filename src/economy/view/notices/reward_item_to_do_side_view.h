#pragma once
#include "economy/view/notices/reward_item_side_base_view.h"
#include "quests/view/requirement/quest_requirement_view.h"

// A task has come on: its bar grows from the old count to the new one.
class RewardItemToDoSideView : public RewardItemSideBaseView {
 public:
  void Initialise(Container& container) override { TakeReward<RewardItemToDoParams>(container); }

 private:
  void Fill() override;
  void ShowAmount(int32_t startAmount, int32_t amount) override;  // the count reached, not what was added

  Handle<QuestRequirementView> _questRequirementView;  // may be missing
  DESCRIBE_MORE(RewardItemSideBaseView, _questRequirementView)
};
