#pragma once
#include "engine/scene/drawing/label.h"
#include "shop/view/interfaces/i_popup_bundle_confirm.h"
#include "shop/view/packs/multi_currency_button.h"
#include "ui/info/view/interfaces/i_item_info_view.h"
#include "ui/info/view/popup_info_view.h"
#include "ui/theme/color_palette.h"
#include "ui/widgets/multi_reward_display.h"

// Shows what a box of materials holds at the player's level. For the shop it also has a price, and the plans
// that may still come out of it.
class PopupInfoGachaView : public PopupInfoView, public IPopupBundleConfirm, public IItemInfoView {
 public:
  void SetItemInformation(const std::string& boxID, Callback<> onLoadedAction) override;
  void SetItemInformation(const InventoryItem& item, Callback<> onLoadedAction) override;  // throws
  void AddShopItem(const ShopPackInstance& pack) override;

  void OnCreate() override;

 private:
  void ShowBox(const std::string& boxID, bool isForSale);
  std::string ContentsText() const;
  std::vector<RewardBundleItem> Plans() const;
  void ShowBlueprints(IButtonView&);

  Handle<Object> _spawnBoxDisplayIn;
  Handle<Label> _infoText;
  Handle<ButtonView> _infoButton;
  Handle<MultiCurrencyButton> _buyButton;
  ColorPalette _rarityColors;
  std::string _totalLineKey = "GACHA_TOTAL_KEY", _rarityLineKey = "GACHA_LINE_KEY", _recipeLineKey = "GACHA_RECIPE_KEY";

  std::string _boxID;
  Handle<Object> _toEnable;  // the panel of the plans
  Handle<LocalisedText> _recipesTitle;
  Handle<MultiRewardDisplay> _rewardDisplay;
  DESCRIBE_MORE(PopupInfoView, _spawnBoxDisplayIn, _infoText, _infoButton, _buyButton, _rarityColors, _totalLineKey,
                _rarityLineKey, _recipeLineKey, _toEnable, _recipesTitle, _rewardDisplay)
};
