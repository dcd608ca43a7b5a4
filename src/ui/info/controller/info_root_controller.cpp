/*
 * Subscribes to the hook at the start and turns each request into a popup controller, which the
 * factory makes and this controller runs as its child.
 */
#include "ui/info/controller/info_root_controller.h"

InfoRootController::InfoRootController(Container& container)
    : _container(container), _masterInfoFactory(container.Get<MasterInfoFactory>()) {}

void InfoRootController::Initialize() {
  _container.Get<UnlockInfoPopupModelHook>().OnShowInfoRequested.Add<&InfoRootController::DisplayInfo>(*this);
}

Handle<ControllerBase> InfoRootController::DisplayInfo(UnlockDisplayTypes type,
                                                       const std::vector<std::string>& strings) {
  // The exchange returns the old flag, so only the first request joins the master.
  if (!std::exchange(_initialized, true)) _container.Get<IMasterGameController>().InitialiseChildController(*this);
  // Comes before the factory is asked, so a request for a kind without a popup still closes the
  // open one.
  CloseOpenPopup();
  const std::shared_ptr<ControllerBase> popup = _masterInfoFactory.DisplayInfo(type, strings);
  if (!popup) return nullptr;
  _popupRoot = popup.get();
  popup->OnCloseRequested.Add<&InfoRootController::CloseOpenPopup>(*this);
  InitialiseChildController(*popup);
  return _popupRoot;
}

void InfoRootController::CloseOpenPopup() {
  // Clears _popupRoot before Destroy, so that a close request raised on the way finds nothing to
  // destroy a second time.
  if (const Handle<ControllerBase> popup = std::exchange(_popupRoot, nullptr)) popup->Destroy();
}
