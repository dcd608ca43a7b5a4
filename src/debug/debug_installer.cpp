/*
 * Ties the debug classes into the program at three levels: the app, each scene that shares
 * controllers, and the sanctuary. What must outlast a scene is bound to the app, the rest to the
 * container of its scene. Component types are registered apart from these, so that scenes can be
 * built with them.
 */
#include "debug/debug_installer.h"

#include "app/settings/application_settings.h"
#include "app/settings/read_settings.h"
#include "debug/aids/debugging_dog_movement.h"
#include "debug/aids/debugging_map_feedback.h"
#include "debug/controller/menu/debug_graphy_controller.h"
#include "debug/controller/menu/debug_menu_buttons.h"
#include "debug/controller/menu/debug_menu_controller.h"
#include "debug/controller/menu/option_selection_manager.h"
#include "debug/controller/reset/demo_reset_controller.h"
#include "debug/controller/reset/game_replacer.h"
#include "debug/debug_commands.h"
#include "debug/view/console/debug_console_view.h"
#include "debug/view/menu/debug_menu_view.h"
#include "debug/view/readouts/debug_warning_panel.h"
#include "debug/view/readouts/graphy_manager.h"
#include "debug/view/readouts/hud_fps_view.h"
#include "debug/view/shaking_text_test.h"
#include "debug/view/view_installer_debug.h"
#include "debug/view/yarn_test/yarn_test_scene_view.h"
#include "engine/scene/files/component_types.h"
#include "ui/hud/hud_features.h"

void DebugInstaller::Install(Container& scene) {
  // The maker holds the scene by reference, so the binding mustn't be used after the scene is
  // gone.
  scene.BindMade<DebugSaveLoader>([&scene] {
    std::vector<SaveFile> saves = ReadSettings<DebugInstaller>(scene, "tester_saves")->SaveFiles;
    // Json changes its meaning here: it comes from the settings as a file name and leaves as that
    // file's contents, which is what DebugSaveLoader expects.
    for (SaveFile& save : saves) save.Json = scene.Get<AssetSource>().GetFile("", save.Json).View();
    return std::make_shared<DebugSaveLoader>(scene, std::move(saves));
  });
}

void AddDebugComponents() {
  ComponentTypes::Add<ViewInstaller_Debug, DebugConsoleView, DebugMenuView, GraphyManager>();
  ComponentTypes::Add<DebuggingDogMovement, DebuggingMapFeedback, DebugWarningPanel, HUDFPSView, ShakingTextTest>();
  ComponentTypes::Add<YarnTestSceneView, ViewInstaller_YarnTestScenePrefabs>();
}

// Bound to the app because it has to live through the scene change in which it swaps the game.
void InstallDebugServices(Container& app) { app.Bind<GameReplacer>(); }

void InstallDebugSharedControllers(Container& scene) {
  // Only the saves depend on this setting; the menu's classes below are bound in any case, so
  // users of DebugSaveLoader must cope without it.
  if (scene.Get<ApplicationSettings>().EnableDeveloperFeatures) DebugInstaller::Install(scene);
  scene.Bind<OptionSelectionManager>();
  scene.Bind<DebugMenuButtons>();
  scene.BindFactory<DebugMenuController::Factory, DebugMenuController>();
}

void InstallDebugControllers(Container& sanctuary) {
  // Made at the start without being asked for, since its constructor is what registers the
  // commands.
  sanctuary.Bind<DebugCommands>(Container::When::Start);
  sanctuary.Bind<DemoResetController>();
  sanctuary.Bind<DebugGraphyController>();
  sanctuary.Get<HudFeatures>().AddWindow(ButtonIDs::DEBUG, [&sanctuary](const ContextualOpenParams&) {
    // The first call fetches the factory and the second makes a menu, so each opening gets a new
    // one.
    const auto menu = sanctuary.Get<DebugMenuController::Factory>()();
    return HudFeatures::Window{menu, menu->OnLoadingComplete};
  });
}
