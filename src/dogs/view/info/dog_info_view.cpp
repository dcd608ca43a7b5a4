/*
 * Shows a card about one dog and keeps it near that dog without hiding it. DisplayInfomation fills
 * the card and makes it active; KeepClearOf says what to stay clear of, and each late update then
 * picks the upper or lower place and glides there. When the dog leaves the screen the card asks to
 * be closed, and its owner answers with Close, which plays the clip and unloads the scene after a
 * wait.
 */
#include "dogs/view/info/dog_info_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "dogs/model/dog_model.h"
#include "engine/scene/drawing/camera.h"
#include "ui/layout/glide.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

// The wait between starting the closing clip and unloading the scene under it.
constexpr double ClosingSeconds = 0.34;
constexpr float Overlap = 50;  // rather hide the paws than the head
constexpr float Most = 150;    // rather hide half of the dog than the wish over its head
constexpr float Slack = 40;    // so that a dog that walks along the line doesn't send the card up and down

}  // namespace

void DogInfoView::Initialise(Container& container) {
  WindowBackKey::Initialise(container);
  const auto wire = [this](ButtonView& button, Event<DogModel&>& request) {
    button.OnButtonTap.Add(*this, [this, &request](IButtonView&) {
      // While the card closes, its buttons are still there but ask for nothing.
      if (_active && _dogModel) request(*_dogModel);
    });
  };
  wire(*_wardrobeButton, OnWardrobeRequested);
  wire(*_detailsButton, OnDetailsRequested);
  wire(*_friendshipButton, OnFriendshipRequested);
  _loyaltyPerMin->OnLoyaltyChanged.Add<&DogInfoView::HandleOnLoyaltyChanged>(*this);
}

// What it says

void DogInfoView::DisplayInfomation(Handle<DogModel> dog) {
  // The same dog again doesn't replay the opening clip.
  if (!dog || dog == _dogModel) return;
  _crtClip->Stop();
  _crtClip->Play("DogInfo@In");
  _active = true;
  _dogModel = dog;
  // Reads _dogModel, so it has to come after the line that sets it.
  ShowPortrait();
  _nameText->SetText(GetContainer().Get<ILocalisationManager>().GetString(dog->ID));
  _loyalty->SetDog(*dog);
  _loyaltyPerMin->SetDog(dog);
  _dataView->SetDog(*dog);
  _wardrobeButton->SetVisible(!dog->UnlockedSkins.empty());
}

void DogInfoView::ShowPortrait() {
  _portraitImg->SetPicture({});
  const auto show = [this, dog = _dogModel](Asset<Sprite> portrait) {
    // Portraits may arrive late: one for a dog that has since been replaced is dropped.
    if (dog == _dogModel) _portraitImg->SetPicture(std::move(portrait));
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(
      _dogModel->ID, _dogModel->Description->WoofbookIcon, {*this, show});
}

void DogInfoView::HandleOnLoyaltyChanged(float loyalty) {
  _loyaltyAnimation1->SetActive(loyalty >= LoyaltyThreshold1);
  _loyaltyAnimation2->SetActive(loyalty >= LoyaltyThreshold2);
}

// Where it lies

void DogInfoView::KeepClearOf(Handle<Object> dogsFeet, Handle<RectTransform> wish) {
  _wish = wish;
  // A new wish is taken even for the same feet. For other feet the card jumps to its place at
  // once, since gliding is for a dog already followed.
  if (std::exchange(_dogsFeet, dogsFeet) == dogsFeet) return;
  // With _wasInSight false, a dog that the camera hasn't reached yet doesn't close the card.
  _isLow = _wasInSight = false;
  ChoosePlace();
  _card->Owner().SetLocalPosition(Place());
}

void DogInfoView::OnLateUpdate() {
  if (!_active) return;
  const bool isInSight = IsDogInSight();
  // Closes on the change from seen to unseen, so it asks once and not on every frame.
  if (std::exchange(_wasInSight, isInSight) && !isInSight) return OnCloseRequested();
  ChoosePlace();
  const Vector2 from = _card->Owner().LocalPosition(), to = Place();
  if (from != to) _card->Owner().SetLocalPosition(Glide(from, to));
}

bool DogInfoView::IsDogInSight() const {
  if (!_dogsFeet) return false;
  const Vector2 feet = Camera::Main()->View().WorldToViewport(_dogsFeet->Position());
  return feet.x > 0 && feet.x < 1 && feet.y > -0.1f && feet.y < 1;  // just below the screen its head still looks in
}

void DogInfoView::ChoosePlace() {
  if (!IsDogInSight()) return;  // the camera is on its way
  const float overlap = _isLow || WouldHideWish() ? Most : Overlap;
  // Measured from the lower place: with no wish in the way, feet at -45 give -45 + 50 = 5, so the
  // card goes low. Once low it uses 150 and -40, and rises again when the feet are at -190 or
  // below. At -100 it stays wherever it is.
  _isLow = _lowerPlace->Owner().ToLocal(_dogsFeet->Position()).y + overlap > (_isLow ? -Slack : 0);
}

bool DogInfoView::WouldHideWish() const {
  if (!_wish || !_wish->Owner().IsActive()) return false;
  const Rect wish = _wish->WorldBounds();
  // Measured from the upper place, from which the card is taken to reach down by its height: at
  // 300 high, a wish whose top is at -250 would be hidden, one at -320 not. Just the height
  // counts, not the sides.
  return _upperPlace->Owner().ToLocal({wish.x, wish.MaxY()}).y > -_card->Size().y;
}

Vector2 DogInfoView::Place() const { return (_isLow ? _lowerPlace : _upperPlace)->Owner().LocalPosition(); }

// Closing

bool DogInfoView::TriggerBackButton() {
  if (!_active) return false;
  OnCloseRequested();
  return true;
}

void DogInfoView::Close(Callback<Handle<IDogInfoView>> callback) {
  _crtClip->Stop();
  _crtClip->Play("DogInfo@Out");
  // Stops the following, the buttons and the back key while the clip still plays.
  _active = false;
  _dataView->DestroySelf();
  Start(UnloadLater(std::move(callback)));
}

// The callback is taken by value because it must live on in the coroutine after Close has
// returned.
Task DogInfoView::UnloadLater(Callback<Handle<IDogInfoView>> callback) {
  co_await Seconds(ClosingSeconds);
  const Handle<IDogInfoView> view = this;
  GetContainer().Get<ISceneLoader>().UnloadUIAsync(UIScene::DogInfoUI, view, [callback, view] { callback(view); });
}

void DogInfoView::DestroySelf() {
  _loyaltyPerMin->OnLoyaltyChanged.Remove<&DogInfoView::HandleOnLoyaltyChanged>(*this);
}
