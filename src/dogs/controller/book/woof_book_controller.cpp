/*
 * Shows a book window with a profile page and a gallery page for the dog that the local settings
 * name as current. It loads in steps: the window, then both pages side by side; when the profile's
 * callback comes, the buttons are wired and the dog's description row is fetched, which ends in
 * ShowDogPage. Either page may be missing when a button is tapped, so its handle is checked before
 * use. A close request from the window is only passed on, and the opener destroys the controller.
 */
#include "dogs/controller/book/woof_book_controller.h"

#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "dogs/view/interfaces/i_woof_book_view.h"
#include "engine/core/log/log.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

constexpr const char* ProfilePath = "BookCanvas/BookWindow/ProfileTab";
constexpr const char* GalleryPath = "BookCanvas/BookWindow/GalleryTab";

}  // namespace

void WoofBookController::Factory::FireAndForget(ControllerBase& parentController) const {
  const std::shared_ptr<WoofBookController> book = (*this)();
  // The listener holds a raw pointer: a shared one, kept in the book's own event, would keep the
  // book alive for good.
  book->OnCloseRequested.Add(*book, [book = book.get()] { book->Destroy(); });
  parentController.InitialiseChildController(*book);
}

WoofBookController::WoofBookController(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _gameLocalData(container.Get<GameLocalData>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _gameServerData(container.Get<GameServerData>()) {}

void WoofBookController::SetupViews() {
  _sceneLoader.LoadUIAsync<IWoofBookView>(UIScene::WoofBookUI, "BookCanvas",
                                          {*this, [this](const auto& book) { OnBookLoaded(book); }}, true);
}

void WoofBookController::OnBookLoaded(const Handle<IWoofBookView>& book) {
  // Without a window there is no button to close the book with, so it asks for that itself.
  if (!book) return OnCloseRequested();
  Log::Plain("WoofBook View loaded by controller");
  _woofBookView = book;
  _sceneLoader.LoadUIAsync<IWoofBookProfileView>(UIScene::WoofBookUI, ProfilePath,
                                                 {*this, [this](const auto& page) { OnProfileLoaded(page); }}, true);
  _sceneLoader.LoadUIAsync<IWoofBookGalleryView>(
      UIScene::WoofBookUI, GalleryPath, {*this, [this](const auto& page) { _woofBookGalleryView = page; }}, true);
}

void WoofBookController::OnProfileLoaded(const Handle<IWoofBookProfileView>& page) {
  _woofBookProfileView = page;
  Log::Plain(Format("ProfileView = {0}", {page ? ProfilePath : "NULL"}));
  // Wired even when the profile page is null, so that the window can still be closed and the
  // gallery opened.
  _woofBookView->OnCloseRequested.Add<&WoofBookController::BubbleUpOnCloseRequested>(*this);
  _woofBookView->ProfileButton().OnButtonTap.Add(*this, [this](IButtonView&) { HandleOnProfileButtonPressed(); });
  _woofBookView->GalleryButton().OnButtonTap.Add(*this, [this](IButtonView&) { HandleOnGalleryButtonPressed(); });

  const Callback<Maybe<const DogDescription>> show{*this,
                                                   [this](Maybe<const DogDescription> row) { ShowDogPage(row); }};
  // An unset or blank ID asks for the table's first row, number 0.
  if (const std::string current = _gameLocalData.CurrentDog.Value().value_or(""); Trim(current).empty())
    _databaseManager.DogDescriptions.GetItemNumberAsync(0, show);
  else
    _databaseManager.DogDescriptions.GetItemAsync(current, show);
}

// The row supplies only the description; which dog is shown is read from the settings anew.
void WoofBookController::ShowDogPage(Maybe<const DogDescription> dog) {
  DogID = _gameLocalData.CurrentDog.Value().value_or("");
  Dog = _gameServerData.DogData.GetDog(DogID).get();
  _viewedDog = dog;
  if (!Dog || !_woofBookProfileView) return;
  // Written into the player's own dog model, not a copy; a null row leaves the description it had.
  if (_viewedDog) Dog->Description = _viewedDog;
  _woofBookProfileView->ShowProfileWindow();
  _woofBookProfileView->DisplayDog(Dog);
}

void WoofBookController::HideAllWindows() {
  if (_woofBookProfileView) _woofBookProfileView->HideProfileWindow();
  if (_woofBookGalleryView) _woofBookGalleryView->HideGalleryWindow();
}

void WoofBookController::HandleOnProfileButtonPressed() {
  HideAllWindows();
  if (_woofBookProfileView) _woofBookProfileView->ShowProfileWindow();
}

void WoofBookController::HandleOnGalleryButtonPressed() {
  HideAllWindows();
  if (!_woofBookGalleryView) return;
  // The tab can be opened again and again, so the photos of the last time go first.
  _woofBookGalleryView->RemovePhotos();
  _woofBookGalleryView->SetDog(Dog);
  _woofBookGalleryView->ShowGalleryWindow();
}

void WoofBookController::BubbleUpOnCloseRequested() {
  Log::Plain("Woofbook Controller bubbling up request to close");
  OnCloseRequested();
}

void WoofBookController::CleanupViews() {
  if (_woofBookGalleryView) _woofBookGalleryView->DestroySelf();
  if (_woofBookProfileView) _woofBookProfileView->DestroySelf();
  // The handle is emptied as the scene is unloaded, after the pages have been destroyed.
  _sceneLoader.UnloadUIAsync(UIScene::WoofBookUI, std::exchange(_woofBookView, nullptr));
}
