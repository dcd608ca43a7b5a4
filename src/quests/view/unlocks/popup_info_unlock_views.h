#pragma once
#include "content/rows/rewards/reward_types.h"
#include "engine/scene/drawing/label.h"
#include "ui/info/view/interfaces/i_popup_info_unlock_views.h"
#include "ui/popups/popup_base_view.h"

// The five popups that tell what the next level brings.

// What four of them share: a slot for each thing, without a quantity.
class PopupInfoUnlockSlotsView : public PopupBaseView {
 protected:
  void AddSlot(const std::string& itemID, RewardTypes type) const;

 private:
  Handle<Object> _content;
  DESCRIBE_MORE(PopupBaseView, _content)
};

class PopupInfoUnlockKitchenItemsView : public PopupInfoUnlockSlotsView, public virtual IPopupInfoUnlockRecipesView {
 public:
  void SetUpStubs(const std::vector<const Recipe*>& recipes) override;
  DESCRIBE_MORE(PopupInfoUnlockSlotsView)
};

class PopupInfoUnlockWorkshopItemsView : public PopupInfoUnlockSlotsView, public virtual IPopupInfoUnlockRecipesView {
 public:
  void SetUpStubs(const std::vector<const Recipe*>& recipes) override;
  DESCRIBE_MORE(PopupInfoUnlockSlotsView)
};

class PopupInfoUnlockShopItemsView : public PopupInfoUnlockSlotsView, public virtual IPopupInfoUnlockItemsView {
 public:
  void SetUpStubs(const std::vector<std::string>& ids) override;  // "SHOP_" and an item's
  DESCRIBE_MORE(PopupInfoUnlockSlotsView)
};

class PopupInfoUnlockItemsView : public PopupInfoUnlockSlotsView, public virtual IPopupInfoUnlockItemsView {
 public:
  void SetUpStubs(const std::vector<std::string>& ids) override;
  DESCRIBE_MORE(PopupInfoUnlockSlotsView)
};

// Says nothing at the highest level.
class PopupInfoUnlockCoinCapView : public PopupBaseView, public virtual IPopupInfoUnlockCoinCapView {
 public:
  void OnCreate() override;

 private:
  void ShowCaps();

  Handle<Label> _description;
  DESCRIBE_MORE(PopupBaseView, _description)
};
