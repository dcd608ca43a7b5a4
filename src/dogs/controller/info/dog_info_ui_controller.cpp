/*
 * Loads, fills and closes a single info card, and passes its buttons on to the book window.
 * ShowInfo either refills the card that is open or loads one, and HideInfo closes it, be it for
 * the camera, the card's own button or a dog that has gone. The flag _loading covers both the way
 * in and the way out, so at most one of the two is running.
 */
#include "dogs/controller/info/dog_info_ui_controller.h"

#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_info_view.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"
#include "world/view/interfaces/i_camera_dragger.h"

DogInfoUIController::DogInfoUIController(Container& container)
    : _cameraDragger(container.Get<ICameraDragger>()),
      _sceneLoader(container.Get<ISceneLoader>()),
      _inputController(container.Get<InputController>()),
      _dogListController(container.Get<DogListController>()) {
  RegisterInInputController();
}

void DogInfoUIController::RegisterInInputController() { _inputController.SetDogInfoUIController(*this); }

void DogInfoUIController::SetupController() {
  _cameraDragger.OnCameraDragged.Add<&DogInfoUIController::HideInfo>(*this);
  _cameraDragger.OnCameraSentAway.Add<&DogInfoUIController::HideInfo>(*this);
}

// The camera stays free: a locked one wouldn't tell of the drag that closes the card.
void DogInfoUIController::ShowInfo(DogModel& dog) {
  if (_loading) return;
  if (_dogInfoView) return Display(dog);
  _loading = true;
  // The dog is held by a Handle because it may be gone by the time the card has loaded;
  // HandleViewLoaded tests for that.
  const auto show = [this, asked = Handle(&dog)](Handle<IDogInfoView> view) { HandleViewLoaded(view, asked); };
  _sceneLoader.LoadUIAsync<IDogInfoView>(UIScene::DogInfoUI, "DogInfoCanvas", {*this, show}, false);
}

void DogInfoUIController::HandleViewLoaded(Handle<IDogInfoView> view, Handle<DogModel> dog) {
  // Cleared first, even when no view came: the next ShowInfo can then try again, and the HideInfo
  // below isn't turned away.
  _loading = false;
  _dogInfoView = view;
  if (!view) return;
  if (!dog) return HideInfo();
  Display(*dog);
  // Subscribed once for each loaded card. Showing another dog on an open card goes straight to
  // Display and adds no second listener.
  view->OnWardrobeRequested.Add<&DogInfoUIController::OpenWardrobe>(*this);
  view->OnDetailsRequested.Add<&DogInfoUIController::OpenDetails>(*this);
  view->OnFriendshipRequested.Add<&DogInfoUIController::OpenFriendship>(*this);
  view->OnCloseRequested.Add<&DogInfoUIController::HideInfo>(*this);
}

void DogInfoUIController::Display(DogModel& dog) {
  _dogInfoView->DisplayInfomation(&dog);
  const Handle<DogController> controller = _dogListController.GetDogController(dog);
  const Handle<IDogViewInteract> shown = controller ? controller->DogViewInteract() : Handle<IDogViewInteract>();
  // A dog without a controller or a view still gets its card, just with nothing to keep clear of.
  if (shown) _dogInfoView->KeepClearOf(&shown->GetTransform(), shown->GetThoughtBubble());
}

void DogInfoUIController::OpenBook(const DogModel& dog, const std::string& page) {
  _inputController.TriggerButton(ButtonIDs::WOOF_BOOK, {page, page, dog.ID});
}

void DogInfoUIController::HideInfo() {
  if (!_dogInfoView || _loading) return;
  _loading = true;
  // The handle stays set until the card has closed; it is _loading that keeps ShowInfo from
  // filling a card on its way out.
  _dogInfoView->Close({*this, [this](Handle<IDogInfoView>) {
                         _dogInfoView = nullptr;
                         _loading = false;
                       }});
}
