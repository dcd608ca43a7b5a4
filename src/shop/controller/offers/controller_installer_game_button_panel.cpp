/*
 * Binds the bundle button controller to the panel's container, and nothing else.
 */
#include "shop/controller/offers/controller_installer_game_button_panel.h"

#include "shop/controller/offers/bundle_button_controller.h"

void ControllerInstaller_GameButtonPanel::Install(Container& panel) { panel.Bind<BundleButtonController>(); }
