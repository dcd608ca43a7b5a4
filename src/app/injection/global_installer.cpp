/*
 * Binds the bundle manager as the AssetSource; the string isn't used.
 */
#include "app/injection/global_installer.h"

#include "content/asset_bundle_manager.h"
#include "engine/core/container.h"

void InstallApp(Container& app, const std::string&) {
  app.Bind<AssetBundleManager, AssetSource>();
}
