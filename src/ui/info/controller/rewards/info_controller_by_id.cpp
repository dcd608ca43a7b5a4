/*
 * Takes one popup's scene from a request on the bus to its unloading. A type that Answers accepts
 * goes through ShowView to Open, which loads the view, adopts it and then fills it.
 * _loadInProgress is raised for the load and again for the unload, and holds off both opening and
 * hiding meanwhile.
 */
#include "ui/info/controller/rewards/info_controller_by_id.h"

#include "ui/info/info_popup_request_bus.h"
#include "ui/info/view/interfaces/i_popup_info_views.h"

InfoControllerByID::InfoControllerByID(Container& container, UIScene ui, std::string objectPath)
    : _hook(container.Get<InfoPopupRequestBus>()),
      _sceneLoader(container.Get<ISceneLoader>()),
      _ui(ui),
      _objectPath(std::move(objectPath)) {
  _hook.OnShowInfoRequestedByID.Add<&InfoControllerByID::HandleIDRequested>(*this);
  _hook.OnHideInfoRequested.Add<&InfoControllerByID::HideView>(*this);
}

void InfoControllerByID::ShowView(const std::string& id) {
  Open<IPopupInfoByIDView>([id](IPopupInfoByIDView& view) { view.SetItemInformation(id); });
}

void InfoControllerByID::HandleIDRequested(const std::string& id, RewardTypes type) {
  if (Answers(type)) ShowView(id);
}

// Before it is filled: whatever goes wrong there, the popup can be closed.
void InfoControllerByID::Adopt(Handle<IView> view, Handle<ICloseRequester> closeRequester) {
  // Without a view the scene is unloaded all the same, and the flag stays raised until that has
  // ended.
  if (!view) return Unload();
  // If the load hands back the view that is already held, a second subscription would make one tap
  // call HideView twice.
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
                                                                    // The flag falls before the event, so a listener may
                                                                    // open the popup again right from OnViewClosed.
                                                                    _loadInProgress = false;
                                                                    OnViewClosed();
                                                                  }});
}
