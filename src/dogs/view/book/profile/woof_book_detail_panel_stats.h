/*
 * Declares the profile panel, which connects a dog's model with the views of its facts and
 * favourites. Give it the dog through SetElements before it starts, because rendering happens in
 * OnStart. The wardrobe is only asked for, through an event; the panel doesn't open it.
 */
#pragma once
#include <string>
#include <vector>

#include "dogs/model/dog_favorites_data.h"
#include "dogs/view/book/profile/woof_book_fact_view.h"
#include "dogs/view/book/profile/woof_book_favorite_display.h"
#include "ui/widgets/badge_view.h"
#include "ui/widgets/stub_factory.h"

class AssetBundleManager;
class DogModel;

// A dog's profile in the dog book: its photo, five facts and its favourites, which the player uncovers with a tap once
// they are earned, and the story of its life before it came.
class WoofBookDetailPanelStats : public Component {
 public:
  using Factory = StubFactory<WoofBookDetailPanelStats>;

  Event<> OnWardrobeButtonPressed;

  void SetElements(DogModel& dog);

  void Initialise(Container& container) override;
  void OnStart() override;

 private:
  // Links a kind of favourite to the template copied for it, which must carry a
  // WoofBookFavoriteDisplay.
  struct FavMap {
    DogFavoriteDisplayType DisplayType = DogFavoriteDisplayType::None;
    Template Display;
    DESCRIBE(DisplayType, Display)
  };

  void RenderDog(const DogModel& dog);
  void DisplayFacts(const DogModel& dog);
  // Without an interaction ID the tap still uncovers the fact, but isn't reported.
  void DisplayFact(WoofBookFactView& fact, UnlockStages DogModel::* stage, std::string_view interactionID = {});
  void DisplayFavorites();
  void DisplayFavorite(const FavoriteMapItem& favorite);
  // Fills in the name and picture for an ID that may be a category's or an item's.
  void SetCategoryOrItem(WoofBookFavoriteDisplay& display, const std::string& id);
  void AddSpacer();
  void HandleWardrobeButtonTap();

  // Null until SetElements. Tap handlers check it again before they write to it.
  Handle<DogModel> _dogModel;
  // Fetched in Initialise, which must come before rendering.
  Maybe<AssetBundleManager> _assetBundleManager;

  Handle<Image> _photo, _realLifeImage;
  Handle<WoofBookFactView> _info, _adoptaversiry, _breed, _sex, _coat;
  SpriteRef _sexMale, _sexFemale;
  Handle<Object> _favoritesParent, _sponsoredDogImage;
  // Searched from the front, so the first entry for a display type counts.
  std::vector<FavMap> _favoritesDisplayMap;
  Handle<ButtonView> _wardrobeButton, _visitPageButton;
  Handle<BadgeView> _wardrobeNotificationIcon;
  Handle<LocalisedText> _realLiveDesc;
  DESCRIBE(_photo, _realLifeImage, _info, _adoptaversiry, _breed, _sex, _coat, _sexMale, _sexFemale, _favoritesParent,
           _sponsoredDogImage, _favoritesDisplayMap, _wardrobeButton, _visitPageButton, _wardrobeNotificationIcon,
           _realLiveDesc)
};
