/*
 * Opens the popup for its kind of unlock, then tells listeners what was asked for.
 */
#include "livestream/view/level_select/info_popup_source.h"

#include "engine/core/run/container.h"
#include "ui/info/unlock_info_popup_model_hook.h"

void InfoPopupSource::ShowInfo() {
  GetContainer().Get<UnlockInfoPopupModelHook>().ShowPopup(_displayType, _displayIDs);
  OnShowInfoRequested(_displayType, _displayIDs);
}
