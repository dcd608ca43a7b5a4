/*
 * Fills the menu's view in two steps: DebugMenuButtons adds the buttons, then the versions, the
 * manifest's URL and the user's ID are shown.
 */
#include "debug/controller/menu/debug_menu_controller.h"

#include "app/settings/application_settings.h"
#include "app/state/persistence_manager.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/constants_manager.h"
#include "debug/controller/menu/debug_menu_buttons.h"

void DebugMenuController::Fill(IDebugMenuView& view) {
  _container.Get<DebugMenuButtons>().RegisterButtons(view);
  // With version 1.2 of the app and 34 of the content this reads "App:1.2 DLC:34".
  const std::string version = Format("App:{0} DLC:{1}", {_container.Get<ApplicationSettings>().Version,
                                                         _container.Get<ConstantsManager>().DLCVersion});
  view.ShowVersionText(version, _container.Get<AssetBundleManager>().ManifestURL(),
                       _container.Get<PersistenceManager>().UserID());
}
