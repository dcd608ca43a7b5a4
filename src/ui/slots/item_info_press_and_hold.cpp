/*
 * Asks the popup bus for an item's info on a hold, a tap or a release, and passes drags on to the
 * parents. Initialise must run before any request, since the bus is used unchecked.
 */
#include "ui/slots/item_info_press_and_hold.h"

#include "ui/info/info_popup_request_bus.h"

void ItemInfoPressAndHold::Initialise(Container& container) { _popupHook = &container.Get<InfoPopupRequestBus>(); }

void ItemInfoPressAndHold::SetItem(std::string itemID, RewardTypes type) {
  _itemID = std::move(itemID);
  _type = type;
}

bool ItemInfoPressAndHold::RequestPopup() { return _popupHook->ShowInfoPopupFor(_inventoryItem, _itemID, _type); }

void ItemInfoPressAndHold::ShowInfoTapHook() { RequestPopup(); }

void ItemInfoPressAndHold::ShowInfo() {
  // The gesture is ended only if the popup was granted and a finger is known to be down; a hold
  // begun by HoldToView may have none.
  if (RequestPopup() && _recentPointerData) Touches::EndGesture(_recentPointerData->Finger);
}

void ItemInfoPressAndHold::OnRelease(Touch& touch) {
  // Must come before the base's release, which clears both the hold and the finger.
  if (_showInfoOnRelease && _isHold) ShowInfo();
  HoldSource::OnRelease(touch);
}

// It takes the drag only to pass it on: for a button around it that is somebody else's drag.
void ItemInfoPressAndHold::OnBeginDrag(Touch& touch) {
  LeaveHold();
  if (Touches::Pass(Owner().Parent(), &IDragHandler::OnBeginDrag, touch)) touch.GivesClick = false;
}

void ItemInfoPressAndHold::OnDrag(Touch& touch) {
  LeaveHold();
  Touches::Pass(Owner().Parent(), &IDragHandler::OnDrag, touch);
}

void ItemInfoPressAndHold::OnEndDrag(Touch& touch) { Touches::Pass(Owner().Parent(), &IDragHandler::OnEndDrag, touch); }
