/*
 * Fills a locked dog's place with the progress of the dog who leads to it. SetXpToUnlock swaps the
 * lock for the progress display, loads the known dog's picture and asks the database for the row
 * that names the silhouette. CalcualteLoyaltyRequirements then sets the bar, the numbers and the
 * text from the loyalty earned and the loyalty needed.
 */
#include "dogs/view/book/list/dog_locked_summary_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/book/book_pictures.h"

namespace {

// The first dog's bar has a head start, and no numbers that would give it away.
constexpr std::string_view FirstDog = "DOG001";
// The rest of the bar grows with the share: half of the loyalty puts it at 0.7 + 0.3 * 0.5 = 0.85.
constexpr float HeadStart = 0.7f;

// The end is left out, so first 0 and end 3 add up levels 0, 1 and 2. An empty range gives 0.
int32_t SumOfLevels(const DogDescription& dog, int32_t first, int32_t end) {
  int32_t sum = 0;
  for (int32_t index = first; index < end; ++index) sum += dog.GetXpRequirementForLevel(index);
  return sum;
}

}  // namespace

void DogLockedSummaryView::SetXpToUnlock(const DogModel& dog, const std::string& dogToUnlock,
                                         int32_t chapterUnlcokedAt) {
  _lockedImage->SetActive(false);
  _xpToUnlock->SetActive(true);
  auto& bundles = GetContainer().Get<AssetBundleManager>();
  LoadPicture(bundles, dog.ID, dog.Description->WoofbookDog, _dogIcon);
  const auto showShadow = [this, &bundles](Maybe<const DogDescription> row) {
    // An unknown dog has no row, and its icon stays as it is.
    if (row) LoadPicture(bundles, row->ID, row->WoofbookDog + "_Silhouette", _dogToUnlockIcon);
  };
  GetContainer().Get<DatabaseManager>().DogDescriptions.GetItemAsync(dogToUnlock, {*this, showShadow});
  CalcualteLoyaltyRequirements(dog, chapterUnlcokedAt);
}

void DogLockedSummaryView::CalcualteLoyaltyRequirements(const DogModel& dog, int32_t chapterUnlcokedAt) {
  const int32_t need = SumOfLevels(*dog.Description, 0, chapterUnlcokedAt);
  // Capped, so that the numbers stop at "need/need" when the dog has gone further.
  const int32_t have = std::min(CalculateTotalLoyalty(dog), need);
  // When nothing is needed the bar is full, and there is no division by zero.
  const float share = have < need ? static_cast<float>(have) / static_cast<float>(need) : 1;
  const bool isFirstDog = dog.ID == FirstDog;
  _xpSlider->SetValue(isFirstDog ? HeadStart + (1 - HeadStart) * share : share);
  _xpDisplay->SetText(isFirstDog ? "" : Format("{0}/{1}", {ShownNumber(have), ShownNumber(need)}));
  _description->SetKeyAndUpdate(have < need ? "UNLOCK_DOG" : "UNLOCK_DOG_WOOFBOOK",
                                {GetContainer().Get<ILocalisationManager>().GetString(dog.ID)});
}

int32_t DogLockedSummaryView::CalculateTotalLoyalty(const DogModel& dog) {
  return dog.LevelXP + SumOfLevels(*dog.Description, 1, dog.Level);
}
