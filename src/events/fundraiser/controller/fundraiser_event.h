/*
 * Holds what a fundraiser shows and pays: text keys, picture, link and goals from its description,
 * and the latest counter value. The window controller reads these through the getters and pays
 * through CollectGoal, while the private overrides are the event's answers to its base class.
 * Which goals were paid is kept in the save record, not in a field here.
 */
#pragma once
#include "economy/model/rewards/reward_display_params.h"
#include "engine/scene/files/references.h"
#include "events/common/controller/public_goals_event.h"
#include "events/fundraiser/model/fundraiser_data.h"

// Money that is raised outside the game, in one public counter. Each goal that it reaches pays every player a reward.
class FundraiserEvent : public PublicGoalsEvent<FundraiserEventTuningData, FundraiserEventSaveData> {
 public:
  const std::string& TitleText() const { return _fundraiserTitleText; }
  const std::string& DescriptionText() const { return _fundraiserDescriptionText; }
  const std::string& InfoText() const { return _fundraiserInfoText; }
  const std::string& ButtonText() const { return _fundraiserButtonText; }
  const SpriteRef& FundraiserImage() const { return _fundraiserImage; }
  const std::string& StoreURL() const { return _storeURL; }

  const std::vector<FundraiserGoalDefinition>& Goals() const { return _fundraiserGoals; }  // the highest first
  // Stays 0 until a counter with the matching key has come in.
  int32_t PublicCounterCurrentValue() const { return _publicCounterCurrentValue; }
  bool IsReached(const FundraiserGoalDefinition& goal) const;
  bool IsCollected(const FundraiserGoalDefinition& goal) const;
  void CollectGoal(const FundraiserGoalDefinition& goal, const RewardDisplayParams& display);  // never twice

 private:
  // Brings the goals into the order that Goals() promises; before that they stand as described.
  void OnStarted() override;
  std::shared_ptr<NoticeBoardWindowController> CreateEventWindowController() override;
  void TakeCounter(const PublicCounter& counter) override;
  // True while at least one goal is reached but not collected.
  bool IsRewardAwaitingClaim() const override;
  void CollectOutstandingGoals() override;

  std::string _fundraiserTitleText, _fundraiserDescriptionText, _fundraiserInfoText, _fundraiserButtonText;  // keys
  SpriteRef _fundraiserImage;
  // The key that TakeCounter compares; counters with other keys are ignored.
  std::string _publicCounterID;
  std::vector<FundraiserGoalDefinition> _fundraiserGoals;
  std::string _storeURL;

  // Left out of the description below, as it comes from TakeCounter.
  int32_t _publicCounterCurrentValue = 0;
  DESCRIBE_MORE(LTEvent, _fundraiserTitleText, _fundraiserDescriptionText, _fundraiserImage, _fundraiserInfoText,
                _fundraiserButtonText, _publicCounterID, _fundraiserGoals, _storeURL)
};
