/*
 * Draws a dog's profile once the panel starts, and writes back to the model what the player
 * uncovers. SetElements only stores the dog, OnStart renders it, and RenderDog fills the pictures,
 * the facts and the favourites. Facts and favourites each have a stage in the model: a tap plays a
 * sound, sets that stage to Displayed and then updates the view. Pictures and category rows are
 * asked for through callbacks, so they may arrive after the rest.
 */
#include "dogs/view/book/profile/woof_book_detail_panel_stats.h"

#include "app/audio/i_audio_interface.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/shown_date.h"
#include "dogs/model/dog_favorites_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/book/book_pictures.h"
#include "engine/outside/device.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/layout/rect_transform.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

void WoofBookDetailPanelStats::Initialise(Container& container) {
  _assetBundleManager = &container.Get<AssetBundleManager>();
  _wardrobeButton->OnButtonTap.Add(*this, [this](IButtonView&) { HandleWardrobeButtonTap(); });
}

void WoofBookDetailPanelStats::SetElements(DogModel& dog) { _dogModel = &dog; }

// Without a dog set by now, nothing is drawn: SetElements doesn't render by itself.
void WoofBookDetailPanelStats::OnStart() {
  if (_dogModel) RenderDog(*_dogModel);
}

void WoofBookDetailPanelStats::RenderDog(const DogModel& dog) {
  const DogDescription& row = *dog.Description;
  _wardrobeButton->SetVisible(!dog.UnlockedSkins.empty());
  _wardrobeNotificationIcon->ToggleVisible(dog.NewSkinUnlocked);

  LoadPicture(*_assetBundleManager, dog.ID, row.RealLifeImage, _realLifeImage);
  _realLiveDesc->SetKeyAndUpdate(row.RealLifeDescription);
  _visitPageButton->SetVisible(!row.VisitSanctuaryPage.empty());
  // The handler holds the row by reference, so the dog's description has to outlive it.
  _visitPageButton->OnButtonTap.Add(*this,
                                    [&row](IButtonView&) { Device::Current().OpenAddress(row.VisitSanctuaryPage); });
  _sponsoredDogImage->SetActive(row.SponsoredDog);

  DisplayFacts(dog);
  DisplayFavorites();
  LoadPicture(*_assetBundleManager, dog.ID, Format("{0}_ProfilePic", {dog.ID}), _photo);
}

void WoofBookDetailPanelStats::HandleWardrobeButtonTap() {
  // Listeners hear of the tap before the badge goes.
  OnWardrobeButtonPressed();
  _wardrobeNotificationIcon->ToggleVisible(false);
}

// --- facts

void WoofBookDetailPanelStats::DisplayFacts(const DogModel& dog) {
  const DogDescription& row = *dog.Description;
  // The contents are filled in whatever the stage; DisplayFact then decides whether they can be
  // seen.
  _info->Content().Get<LocalisedText>()->SetKeyAndUpdate(row.PersonalityDescription);
  _adoptaversiry->Content().Get<LocalisedText>()->SetTextExplicit(
      ShownDate(dog.DateOfAdoption, GetContainer().Get<ILocalisationManager>()));
  _breed->Content().Get<LocalisedText>()->SetKeyAndUpdate(row.BreedID);
  // The text must be exactly "Male" for the first picture; other values give the second.
  _sex->Content().Get<Image>()->SetPicture(row.Sex == "Male" ? _sexMale : _sexFemale);
  _coat->Content().Get<LocalisedText>()->SetKeyAndUpdate(row.Coat);

  // The description names no interaction, so uncovering it is not reported to the event manager.
  DisplayFact(*_info, &DogModel::UnlockedDescription);
  DisplayFact(*_adoptaversiry, &DogModel::UnlockedAdoption, InteractionIDs::BUTTON_TAP_DOG_ADOPT);
  DisplayFact(*_breed, &DogModel::UnlockedBreed, InteractionIDs::BUTTON_TAP_DOG_BREED);
  DisplayFact(*_sex, &DogModel::UnlockedSex, InteractionIDs::BUTTON_TAP_DOG_SEX);
  DisplayFact(*_coat, &DogModel::UnlockedDogCoat, InteractionIDs::BUTTON_TAP_DOG_COAT);
}

// The stage is a pointer to a member of DogModel, so one method can read a fact's field now and
// write the same field at the tap.
void WoofBookDetailPanelStats::DisplayFact(WoofBookFactView& fact, UnlockStages DogModel::* stage,
                                           std::string_view interactionID) {
  fact.Display((*_dogModel).*stage);
  // The fact raises this only once it has been covered, so a locked one can't be uncovered here.
  // Later taps on a written fact come through too: they sound and count again, but WriteDown then
  // returns at once.
  fact.OnRevealTapped.Add(*this, [this, &fact, stage, interactionID] {
    if (!interactionID.empty()) GetContainer().Get<InteractionEventManager>().ObserveInteraction(interactionID, 1);
    GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/WoofBookTextEntry");
    // Stored before the writing starts, so the model doesn't depend on the animation coming to its
    // end.
    if (_dogModel) (*_dogModel).*stage = UnlockStages::Displayed;
    fact.WriteDown();
  });
}

// --- favourites

void WoofBookDetailPanelStats::DisplayFavorites() {
  // Clears what is there, so that drawing again doesn't double the stamps.
  _favoritesParent->DestroyChildren();
  AddSpacer();
  const auto favorites = GetContainer().Get<DogFavoritesManager>().GetFavoritesForDog(_dogModel->Description->ID);
  // A dog without favourites is left with the first spacer alone.
  if (!favorites) return;
  for (const FavoriteMapItem& favorite : favorites->GetFavorites()) DisplayFavorite(favorite);
  AddSpacer();
}

void WoofBookDetailPanelStats::AddSpacer() {
  Object::Create("Spacer", *_favoritesParent).Add<RectTransform>().SetSize({});
}

void WoofBookDetailPanelStats::DisplayFavorite(const FavoriteMapItem& favorite) {
  const auto kind = std::ranges::find(_favoritesDisplayMap, favorite.FavoriteDisplay, &FavMap::DisplayType);
  // A favourite whose display type has no template in the map is left out.
  if (kind == _favoritesDisplayMap.end()) return;
  WoofBookFavoriteDisplay& display = *kind->Display.Copy(*_favoritesParent).Get<WoofBookFavoriteDisplay>();
  display.Owner().Name = favorite.FavoriteID;
  SetCategoryOrItem(display, favorite.FavoriteValue);
  display.SetLocked(_dogModel->GetUnlockStageForFavID(favorite.FavoriteID));
  // The ID is copied, as the favourite is only a reference into the list being walked, while the
  // tap comes later.
  display.OnClicked.Add(*this, [this, &display, id = favorite.FavoriteID] {
    // Asks the model at the time of the tap. Locked favourites don't react, and a second tap finds
    // Displayed and does nothing.
    if (!_dogModel || _dogModel->GetUnlockStageForFavID(id) != UnlockStages::Hidden) return;
    GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/SmallSparkles");
    _dogModel->SetUnlockStageForFavID(id, UnlockStages::Displayed);
    display.UpdateLockedState(UnlockStages::Displayed);
  });
}

// An ID may name a category or a single item. The category is tried first, and the item only if
// there is none; if neither exists, the name and the picture stay as they are.
void WoofBookDetailPanelStats::SetCategoryOrItem(WoofBookFavoriteDisplay& display, const std::string& id) {
  // Generic, because categories and items are different types that share the fields used here. The
  // name is set at once, the picture when its sprite has loaded.
  const auto show = [this, &display](const auto& row) {
    display.SetName(row.ItemName);
    _assetBundleManager->GetAssetFromBundleAsync<Sprite>(
        row.SpriteBundle, row.SpriteName,
        {display, [&display](Asset<Sprite> sprite) { display.SetMainImage(sprite); }});
  };
  // Holds copies of the ID and of show, since the database may answer after this method has
  // returned.
  const auto choose = [this, show, id](Maybe<const DogItemCategory> category) {
    if (category) return show(*category);
    if (const auto item = GetContainer().Get<DogItemManager>().GetItem(id)) show(*item);
  };
  GetContainer().Get<DatabaseManager>().DogItemCategories.GetItemAsync(id, {display, choose});
}
