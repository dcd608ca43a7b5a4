/*
 * Binds models that a scene needs to its container.
 */
#include "app/injection/model_installer.h"

#include "app/time/tick_manager.h"
#include "content/constants_manager.h"
#include "content/database_manager.h"
#include "content/server_dlc_settings_manager.h"
#include "economy/model/buff_manager.h"
#include "engine/core/container.h"

void InstallModels(Container& scene) {
  scene.Bind<TickManager>();
  // Made by a function because it takes the database manager, not the container; that manager is
  // looked up when the function runs.
  scene.BindMade<ConstantsManager>(
      [&scene] { return std::make_shared<ConstantsManager>(scene.Get<DatabaseManager>()); });
  scene.Bind<BuffManager>();
  scene.Bind<ServerDLCSettingsManager>();
}
