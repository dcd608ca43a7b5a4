/*
 * Fills the popups that tell what a new level brings. Four turn their recipes or IDs into slots
 * through AddSlot, each with the reward type that its things belong to. The fifth waits for the
 * level table and then writes the present and the next coin cap into one text.
 */
#include "quests/view/unlocks/popup_info_unlock_views.h"

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "engine/core/log/log.h"
#include "ui/slots/item_slot.h"

void PopupInfoUnlockSlotsView::AddSlot(const std::string& itemID, RewardTypes type) const {
  GetContainer().Get<ItemSlot::Factory>()(*_content)->SetItemInformation(itemID, type, 1, {}, true);
}

void PopupInfoUnlockKitchenItemsView::SetUpStubs(const std::vector<const Recipe*>& recipes) {
  for (const Recipe* recipe : recipes) AddSlot(recipe->Outcome, RewardTypes::Item);
}

void PopupInfoUnlockWorkshopItemsView::SetUpStubs(const std::vector<const Recipe*>& recipes) {
  for (const Recipe* recipe : recipes) AddSlot(recipe->Outcome, RewardTypes::Furniture);
}

void PopupInfoUnlockShopItemsView::SetUpStubs(const std::vector<std::string>& ids) {
  constexpr std::string_view Prefix = "SHOP_";
  for (const std::string& id : ids) {
    // The last prefix counts, and all before it goes too: SHOP_bone becomes bone. An ID without
    // the prefix is used whole.
    const std::size_t last = id.rfind(Prefix);
    AddSlot(last == id.npos ? id : id.substr(last + Prefix.size()), RewardTypes::Item);
  }
}

void PopupInfoUnlockItemsView::SetUpStubs(const std::vector<std::string>& ids) {
  for (const std::string& id : ids) {
    Log::Plain("HERE " + id);
    AddSlot(id, RewardTypes::Item);
  }
}

void PopupInfoUnlockCoinCapView::OnCreate() {
  PopupBaseView::OnCreate();
  // ShowCaps looks the levels up synchronously, so their table has to be loaded first.
  WhenLoaded({&GetContainer().Get<DatabaseManager>().SanctuaryLevels}, {*this, [this] { ShowCaps(); }});
}

void PopupInfoUnlockCoinCapView::ShowCaps() {
  auto& levels = GetContainer().Get<DatabaseManager>().SanctuaryLevels;
  const int32_t level = GetContainer().Get<GameServerData>().SanctuaryData.Level;
  const auto now = levels.GetItemSynchronous(ToText(level)), next = levels.GetItemSynchronous(ToText(level + 1));
  // At level 7 the rows 7 and 8 are both needed; without a next one the label keeps its text.
  if (!now || !next) return;
  const auto large = [](int32_t cap) {
    return Format("<color=#F58A48><size=70>{0}</size=70></color>", {ShownNumber(cap)});
  };
  _description->SetText(Format(GetContainer().Get<ILocalisationManager>().GetString("COIN_UNLOCK_POPUP_DESC"),
                               {large(now->BaseSCCap), large(next->BaseSCCap)}));
}
