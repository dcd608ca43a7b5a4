/*
 * Separates the fundraiser's window controller from its view: calls go down through the methods,
 * and taps and finished motions come back as events.
 */
#pragma once
#include <string_view>

#include "events/fundraiser/model/fundraiser_data.h"
#include "events/noticeboard/view/interfaces/i_notice_board_view.h"

// Only passed by reference here, so the declaration is enough.
struct SpriteRef;

// The fundraiser's window, which shows one goal at a time.
struct IFundraiserEventNoticeBoardWindowView : virtual INoticeBoardWindowView {
  using Factory = std::function<Handle<IFundraiserEventNoticeBoardWindowView>()>;

  Event<> OnFundraiserLinkButtonTapped;
  Event<> OnAnimationFinished;  // of SetCollected

  virtual void SetUpView(std::string_view titleKey, std::string_view descriptionKey, std::string_view infoKey,
                         std::string_view buttonKey, const SpriteRef& picture) = 0;
  virtual void SetUpGoal(int32_t target, int32_t current, bool isComplete) = 0;
  // Needs the counter's value as well, to fill the progress bar towards the target.
  virtual void DisplayReward(const FundraiserGoalDefinition& goal, int32_t current) = 0;
  virtual void SetCollected() = 0;
};
