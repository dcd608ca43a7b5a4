#include "ui/info/controller/rewards/info_controller_by_id.h"

#include "ui/info/info_popup_request_bus.h"

InfoControllerByID::InfoControllerByID(Container& container, UIScene ui, std::string objectPath)
    : _hook(container.Get<InfoPopupRequestBus>()),
      _sceneLoader(container.Get<ISceneLoader>()),
      _ui(ui),
      _objectPath(std::move(objectPath)) {
  _hook.OnShowInfoRequestedByID.Add<&InfoControllerByID::HandleIDRequested>(*this);
  _hook.OnHideInfoRequested.Add<&InfoControllerByID::HideView>(*this);
}

void InfoControllerByID::HandleIDRequested(const std::string& id, RewardTypes type) {
  if (Answers(type)) ShowView(id);
}

// Before it is filled: whatever goes wrong there, the popup can be closed.
void InfoControllerByID::Adopt(Handle<IView> view, Handle<ICloseRequester> closeRequester) {
  if (!view) return Unload();
  if (view != _view) closeRequester->OnCloseRequested.Add<&InfoControllerByID::HideView>(*this);
  _view = std::move(view);
  _loadInProgress = false;
}

void InfoControllerByID::HideView() {
  if (_view && !_loadInProgress) Unload();
}

void InfoControllerByID::Unload() {
  _loadInProgress = true;
  _sceneLoader.UnloadUIAsync(_ui, std::exchange(_view, nullptr), {*this, [this] {
                                                                    _loadInProgress = false;
                                                                    OnViewClosed();
                                                                  }});
}
