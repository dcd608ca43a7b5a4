/*
 * Declares the entries, which differ in how they override Show. It is private in each, yet the
 * base's Setup reaches it through the virtual call, so an entry is filled by Setup and not
 * directly. Currency also reveals its doubling, and loyalty replaces the animation.
 */
#pragma once
#include "economy/view/reward_window/reward_item_base_view.h"

// The entries of the reward window, one for each kind of reward. RewardItemViewFactory makes them.

class RewardItemCurrencyView : public RewardItemBaseView {
 public:
  void ShowDouble() override;

 private:
  void Show(const RewardItemBaseParams& reward) override;
  DESCRIBE()
};

class RewardItemLoyaltyView : public RewardItemBaseView {
 public:
  Task Animate() override;

 private:
  void Show(const RewardItemBaseParams& reward) override;

  // How many parts the bar is divided into; it doesn't affect the fill, which is a share of the
  // level.
  int32_t _barSegments = 5;
  // Worked out in Show and read in Animate, so Setup must come before Animate.
  float _fillAfter = 0;
  DESCRIBE(_barSegments)
};

class RewardItemItemView : public RewardItemBaseView {
  void Show(const RewardItemBaseParams& reward) override;
  DESCRIBE()
};

class RewardItemRecipeView : public RewardItemBaseView {
  void Show(const RewardItemBaseParams& reward) override;
  DESCRIBE()
};

class RewardItemDogView : public RewardItemBaseView {
  void Show(const RewardItemBaseParams& reward) override;
  DESCRIBE()
};

class RewardItemUnlockFunctionView : public RewardItemBaseView {
  void Show(const RewardItemBaseParams& reward) override;
  DESCRIBE()
};

class RewardItemFurnitureView : public RewardItemBaseView {
  void Show(const RewardItemBaseParams& reward) override;
  DESCRIBE()
};

class RewardItemDonationPackageView : public RewardItemBaseView {
  void Show(const RewardItemBaseParams& reward) override;
  DESCRIBE()
};

class RewardItemDogSkinView : public RewardItemBaseView {
  void Show(const RewardItemBaseParams& reward) override;
  DESCRIBE()
};
