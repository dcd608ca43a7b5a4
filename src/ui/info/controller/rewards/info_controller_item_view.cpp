/*
 * Shows the item popup for two kinds of request: by ID, if the type passes Answers, and by whole
 * item, where no type is checked. Both end in Open with the same view interface.
 */
#include "ui/info/controller/rewards/info_controller_item_view.h"

#include <algorithm>

#include "ui/info/info_popup_request_bus.h"
#include "ui/info/view/interfaces/i_item_info_view.h"

InfoController_ItemView::InfoController_ItemView(Container& container)
    : InfoControllerByID(container, UIScene::ItemInfoUI, "ItemInfoCanvas") {
  _hook.OnShowInfoRequestedByItem.Add<&InfoController_ItemView::HandleItemRequested>(*this);
}

bool InfoController_ItemView::Answers(RewardTypes type) const {
  using enum RewardTypes;
  // Lists what is left out, so a new reward type is answered here until it is added; one with a
  // popup of its own must be, or both would open.
  constexpr RewardTypes others[] = {HC,         SC,     Furniture,    MaterialGacha, Recipe,
                                    RandomPool, Bundle, EventRelated, DonationSCM};
  return std::ranges::count(others, type) == 0;
}

void InfoController_ItemView::ShowView(const std::string& id) {
  Open<IItemInfoView>([id](IItemInfoView& view) { view.SetItemInformation(id, {}); });
}

void InfoController_ItemView::ShowView(const InventoryItem& item) {
  // The lambda holds its own copy of the item, since the view may arrive after the caller's
  // reference has ended.
  Open<IItemInfoView>([item](IItemInfoView& view) { view.SetItemInformation(item, {}); });
}
