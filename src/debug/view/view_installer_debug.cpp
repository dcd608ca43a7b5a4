/*
 * Binds a factory that makes the frame-rate overlay on demand, and with developer features has the
 * aids copied under this object when the game starts.
 */
#include "debug/view/view_installer_debug.h"

#include "app/settings/application_settings.h"
#include "app/startup/startable_manager.h"
#include "debug/view/interfaces/i_graphy_manager.h"
#include "engine/scene/objects/scene.h"

void ViewInstaller_Debug::Install(Container& scene) {
  const auto makeOverlay = [look = GraphyPrefab] {
    Object& holder = Object::Create("Holder", Scenes::Lasting());  // so that it knows only the app's services
    Object& overlay = look.Copy(holder);
    // The overlay has to leave the holder before that is destroyed, or it would go with it.
    overlay.MoveTo(Scenes::Lasting());
    holder.Destroy();
    return overlay.Get<IGraphyManager>();
  };
  scene.BindMade<GraphyManagerFactory>([=] { return std::make_shared<GraphyManagerFactory>(makeOverlay); });
}

void ViewInstaller_Debug::Initialise(Container& scene) {
  if (scene.Get<ApplicationSettings>().EnableDeveloperFeatures)
    scene.Get<StartableManager>().OnGameStarted.Add(*this, [this] { _aids.Copy(Owner()); });
}
