/*
 * Fills the widget of one reward and opens its info popup. SetDisplay has to come first, because
 * ShowPopup asks for whatever reward it stored.
 */
#include "events/zurudebonus/view/claimable_reward_stub.h"

#include "content/bundles/asset_bundle_manager.h"
#include "ui/info/info_popup_request_bus.h"

void ClaimableRewardStub::SetDisplay(const RewardBundleItem& reward, std::string_view bundle, std::string_view sprite,
                                     std::string_view titleKey) {
  _reward = reward;
  if (_title) _title->SetKeyAndUpdate(titleKey);
  // A slot needs just the item's ID and type, so bundle and sprite go unused and no picture is
  // loaded.
  if (_useSlot) return _itemSlot->SetItemInformation(reward.ItemID, reward.RewardType, Callback<>(), true);
  GetContainer().Get<AssetBundleManager>().LoadSprite(
      bundle, sprite, {*this, [this](Asset<Sprite> picture) { _image->SetPicture(picture); }});
}

void ClaimableRewardStub::SetSoldout(bool isSoldout) {
  if (isSoldout) _onSoldout();
}

void ClaimableRewardStub::ShowPopup() {
  GetContainer().Get<InfoPopupRequestBus>().ShowInfoPopup(_reward.ItemID, _reward.RewardType);
}
