/*
 * Binds the interface's models and controllers into a scene's container, in three groups that a
 * composition root can call separately. The shared controllers stand apart from those of the
 * sanctuary, so that a scene can have popups without the input, back button and cooldown
 * controllers.
 */
#include "ui/ui_installer.h"

#include "engine/core/run/container.h"
#include "ui/hud/back_button_controller.h"
#include "ui/hud/back_button_manager.h"
#include "ui/hud/button_manager.h"
#include "ui/hud/cooldown_controller.h"
#include "ui/hud/hud_features.h"
#include "ui/hud/input_controller.h"
#include "ui/info/info_popup_request_bus.h"
#include "ui/info/unlock_info_popup_model_hook.h"
#include "ui/items/picker/item_select_controller.h"
#include "ui/ongoing_show.h"
#include "ui/popups/popup_controller.h"

void InstallUiModels(Container& scene) {
  scene.Bind<ButtonManager>(Container::When::Start);  // it listens while the unlocks are set up
  scene.Bind<HudFeatures>();
  scene.Bind<BackButtonManager>();
  scene.Bind<InfoPopupRequestBus>();
  scene.Bind<OngoingShow>();
  scene.Bind<UnlockInfoPopupModelHook>();
}

void InstallUiSharedControllers(Container& scene) {
  scene.Bind<Visitors>();
  // Bound with its interface named too, for code that knows no more than IPopupController.
  scene.Bind<PopupController, IPopupController>();
}

void InstallUiControllers(Container& scene) {
  scene.Bind<InputController>();
  scene.Bind<BackButtonController>();
  scene.Bind<CooldownController>();
  // The factory is bound here and not a controller, so whoever needs an item selection makes one
  // through it.
  scene.Bind<ItemSelectController::Factory>();
}
