/*
 * Registers the settings, the data manager and the retriever, which gets its data manager from the
 * same container.
 */
#include "content/downloads/udlc_installer.h"

#include "content/downloads/dlc_retriever.h"

void UDLCInstaller::InstallBindings(Container& app, const DLCSettings& settings, std::function<bool()> isOnline) {
  app.BindMade<DLCSettings>([settings] { return std::make_shared<DLCSettings>(settings); });
  app.Bind<DLCDataManager>();
  // The container is captured by reference and must outlive this function; settings and isOnline
  // are held as copies.
  app.BindMade<DLCRetriever>([&app, settings, isOnline = std::move(isOnline)] {
    return std::make_shared<DLCRetriever>(app.Get<DLCDataManager>(), settings, isOnline);
  });
}
