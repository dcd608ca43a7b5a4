/*
 * Fills the containers with what tutorials and guidance need and registers the component types of
 * the guidance views and targets. Progress is bound in the app's container, everything else in a
 * scene's. Nothing is looked up here: a class that uses a service fetches it later by the type it
 * was bound under, as the two overlays do in Initialise.
 */
#include "tutorial/tutorial_installer.h"

#include "engine/scene/files/component_types.h"
#include "tutorial/controller/guidance/guidance_avatar_controller.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/controller/guidance/guidance_text_controller.h"
#include "tutorial/controller/guidance/guidance_window_controller.h"
#include "tutorial/controller/tutorial_controller.h"
#include "tutorial/model/guidance_blackout_manager.h"
#include "tutorial/model/guidance_target_manager.h"
#include "tutorial/model/tutorial_event_bus.h"
#include "tutorial/runner/tutorial_manager.h"
#include "tutorial/scripts/tutorial_factory.h"
#include "tutorial/view/overlay/guidance_blackout_view.h"
#include "tutorial/view/overlay/guidance_view.h"
#include "tutorial/view/panels/guidance_avatar_ui_view.h"
#include "tutorial/view/panels/guidance_item_view.h"
#include "tutorial/view/panels/guidance_text_ui_view.h"
#include "tutorial/view/panels/guidance_ui_view.h"
#include "tutorial/view/targets/guidance_blackout_target.h"
#include "tutorial/view/targets/guidance_target.h"
#include "tutorial/view/targets/target_registry.h"

void InstallTutorialServices(Container& app) { app.Bind<ProfileTutorialProgress>(); }

void InstallTutorialModels(Container& scene) { scene.Bind<TutorialEventBus>(); }

void InstallTutorials(Container& scene) {
  scene.Bind<TutorialController>();
  scene.Bind<TutorialManager, ITutorialManager>();
  scene.Bind<TutorialFactory>();
}

void InstallGuidance(Container& scene) {
  scene.Bind<GuidanceController>();
  // The window, text and avatar controllers are reached through their factories, unlike
  // GuidanceController, which is bound itself.
  scene.BindFactory<GuidanceWindowController::Factory, GuidanceWindowController>();
  scene.BindFactory<GuidanceTextController::Factory, GuidanceTextController>();
  scene.BindFactory<GuidanceAvatarController::Factory, GuidanceAvatarController>();
  // The overlays ask for these by interface, so the second type of each binding is the one they
  // look up. GuidanceView needs the first two lines, GuidanceBlackoutView the last two.
  scene.Bind<GuidanceTargetManager, IGuidanceTargetManager>();
  scene.Bind<GuidanceTargetRegistry, IGuidanceTargetRegistry>();
  scene.Bind<GuidanceBlackoutManager, IGuidanceBlackoutManager>();
  scene.Bind<GuidanceBlackoutTargetRegistry, IGuidanceBlackoutTargetRegistry>();
}

void AddTutorialComponents() {
  ComponentTypes::Add<GuidanceTarget, GuidanceBlackoutTarget, GuidanceView, GuidanceBlackoutView>();
  ComponentTypes::Add<GuidanceUIView, GuidanceItemView, GuidanceTextUIView, GuidanceAvatarUIView>();
}
