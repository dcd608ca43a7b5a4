#pragma once
#include <memory>

#include "ui/i_view.h"

struct IMainCurrenciesView;
struct RewardDisplayParams;
struct RewardItemBaseParams;

// A window that shows rewards as they are added, and asks to be closed when it is through.
struct IRewardView : virtual IView, virtual ICloseRequester {
  Event<> OnFreeButtonPressed, OnNextButtonPressed;  // nothing in the game uses the latter yet

  virtual void AddReward(std::shared_ptr<RewardItemBaseParams> rewardParams,
                         const RewardDisplayParams& rewardDisplayParams) = 0;
  virtual void AdWatched() = 0;
  virtual void RegisterCurrencyView(Handle<IMainCurrenciesView> view) = 0;  // none in a scene without counters
};
