/*
 * Moves the dog book between its list and one dog's pages by creating and destroying child
 * controllers. The pages open without removing the list; closing them leads back through
 * ShowDogList, which builds a list only if there is none. The children never switch windows
 * themselves: they raise events, and the handlers here decide. A null handle means that the child
 * isn't open.
 */
#include "dogs/controller/book/woof_book_master_controller.h"

#include "app/state/game_server_data.h"
#include "dogs/controller/book/woof_book_detail_controller.h"
#include "dogs/controller/book/woof_book_pages.h"
#include "dogs/controller/book/woof_book_select_controller.h"
#include "engine/core/log/log.h"

WoofBookMasterController::WoofBookMasterController(Container& container)
    : _container(container), _gameServerData(container.Get<GameServerData>()), _wardrobe(container, *this) {}

void WoofBookMasterController::Show(const ContextualOpenParams& openParams) {
  const std::shared_ptr<DogModel> dog = _gameServerData.DogData.GetDog(openParams.ItemID);
  // An ID that gives no dog, or a dog without its description row, falls back to the list.
  if (!dog || !dog->Description) return ShowDogList();
  // This way makes no list. It is built when the pages are closed.
  if (openParams.SubMenu != WoofBookPages::Wardrobe) return ShowDogDetail(*dog, openParams);
  // The list goes up first, so that it is there once the wardrobe closes.
  ShowDogList();
  HandleOnWardrobeRequested(*dog);
}

// Also serves as the clean-up. It may run with neither window open, and OnClosed is raised all the
// same.
void WoofBookMasterController::HideWindows() {
  DestroySelectController();
  DestroyDetailController();
  OnClosed();
}

// --- the list

Maybe<WoofBookSelectController> WoofBookMasterController::GetDogSelectController() const {
  return _dogSelectController.Get();
}

void WoofBookMasterController::ShowDogList() {
  DestroyDetailController();
  // A list that is already there won't load again, so its completion is reported at once.
  if (_dogSelectController) return BubbleUpOnLoadingComplete();
  const auto list = _container.Get<WoofBookSelectController::Factory>()(_gameServerData.DogData.ActiveDogs);
  // The handle and the listeners are set before the child is initialised, so that no event raised
  // while it starts is missed.
  _dogSelectController = list.get();
  list->OnLoadingComplete.Add<&WoofBookMasterController::BubbleUpOnLoadingComplete>(*this);
  list->OnFriendshipRequested.Add<&WoofBookMasterController::HandleOnDogSelected>(*this);
  list->OnWardrobeRequested.Add<&WoofBookMasterController::HandleOnWardrobeRequested>(*this);
  list->OnDetailRequested.Add<&WoofBookMasterController::HandleOnDetailRequested>(*this);
  list->OnCloseRequested.Add<&WoofBookMasterController::HandleSelectCloseRequested>(*this);
  InitialiseChildController(*list);
}

void WoofBookMasterController::HandleOnDogSelected(DogModel& dog) {
  // The page name stands in both menu fields: the first is reported as a tap, the second picks the
  // tab.
  ShowDogDetail(dog, {WoofBookPages::Friendship, WoofBookPages::Friendship, dog.ID});
}

void WoofBookMasterController::HandleOnDetailRequested(DogModel& dog) {
  ShowDogDetail(dog, {WoofBookPages::Profile, WoofBookPages::Profile, dog.ID});
}

void WoofBookMasterController::HandleOnWardrobeRequested(DogModel& dog) { _wardrobe.Open(dog.ID); }

void WoofBookMasterController::HandleSelectCloseRequested() {
  DestroySelectController();
  OnClosed();
}

void WoofBookMasterController::DestroySelectController() {
  // The handle is emptied first, so a call that comes back here during Destroy does nothing.
  if (const auto list = std::exchange(_dogSelectController, nullptr)) list->Destroy();
}

// --- a dog's pages

void WoofBookMasterController::ShowDogDetail(DogModel& dog, const ContextualOpenParams& openParams) {
  if (_dogDetailController) {
    // An open window is reused for the other dog instead of being loaded again.
    _dogDetailController->ShowDogDetail(&dog, openParams);
    return BubbleUpOnLoadingComplete();
  }
  const auto detail = _container.Get<WoofBookDetailController::Factory>()(dog);
  _dogDetailController = detail.get();
  detail->OnLoadingComplete.Add<&WoofBookMasterController::BubbleUpOnLoadingComplete>(*this);
  detail->OnCloseRequested.Add<&WoofBookMasterController::HandleDetailCloseRequested>(*this);
  detail->SetOpenParams(openParams);
  InitialiseChildController(*detail);
}

void WoofBookMasterController::HandleDetailCloseRequested() {
  Log::Plain("Request to close Detail view");
  // This destroys the pages too, before it looks at the list.
  ShowDogList();
}

void WoofBookMasterController::DestroyDetailController() {
  if (const auto detail = std::exchange(_dogDetailController, nullptr)) detail->Destroy();
}
