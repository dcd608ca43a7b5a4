/*
 * Looks a bundle up by id and, once it is found, shows its name and picture and makes one slot for
 * each item of its payload.
 */
#include "ui/info/view/popup_info_bundle_view.h"

#include "content/tables/database_manager.h"
#include "ui/slots/item_slot.h"

void PopupInfoBundleView::SetItemInformation(const std::string& id) {
  // Done before the lookup, so an unknown id doesn't leave the last bundle's slots standing.
  _content->DestroyChildren();
  const auto show = [this](Maybe<const RewardBundle> bundle) {
    if (!bundle) return;
    ShowTexts(bundle->ItemName);
    LoadPicture(bundle->SpriteBundle, bundle->SpriteName);
    const auto& createSlot = GetContainer().Get<ItemSlot::Factory>();
    for (const RewardBundleItem& item : bundle->Payload) createSlot(*_content)->SetItemInformation(item);
  };
  _databaseManager->RewardBundles.GetItemAsync(id, {BeginFill(), show});
}
