/*
 * Looks up a story's reward and flies it in on a done panel over a shaded stage. Items and
 * furniture first await their table row, while skins carry their sprite's name in the ID. All
 * three then go through Present, which awaits the icon, starts the panel with FlyIn and waits for
 * as long as FlyIn says it plays. Unlocks have no icon and call FlyIn directly.
 */
#include "stories/view/dialogue/story_gifts.h"

#include "app/audio/i_audio_interface.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "crafting/view/done/in_panel_done_view.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/run/answer.h"
#include "engine/motion/tween.h"
#include "engine/scene/layout/rect_transform.h"

namespace {

// ToyClip has the same value as the default of Gift::Clip, so the two must change together.
constexpr int32_t ToyClip = -1, FurnitureClip = 0, TreatClip = 2, PostClip = 4, WoofbookClip = 5;
constexpr float UnlockSeconds = 5;
constexpr float ShadeAlpha = 0.45f, ShadeSeconds = 0.45f;

bool IsEaten(const DogItem& item) {
  using enum DogItemTypes;
  return item.ItemType == Food || item.ItemType == Ingredient || item.ItemType == Flavor;
}

}  // namespace

// A type matches at most one of these lines; with another type the task ends without showing a
// panel.
Task StoryGifts::ShowReward(RewardTypes type, std::string rewardID, int32_t amount) {
  if (type == RewardTypes::Item) co_await ShowItem(rewardID, amount);
  if (type == RewardTypes::Furniture) co_await ShowFurniture(rewardID, amount);
  if (type == RewardTypes::DogSkin) co_await ShowSkin(rewardID);
}

Task StoryGifts::ShowItem(std::string itemID, int32_t amount) {
  const Answer<Maybe<const DogItem>> row;
  GetContainer().Get<DogItemManager>().GetItemAsync(itemID, row);
  Log::Plain(Format("#Rewards# rewarding dogItem: {0}", {NameOf(RewardTypes::Item)}));
  co_await row.Arrival();
  const Maybe<const DogItem> item = *row;
  // The answer may be read only after its arrival. An ID without a row ends the task here, with no
  // panel and no sound.
  if (!item) co_return;
  const int32_t clip = IsEaten(*item) ? TreatClip : ToyClip;
  // The clip goes in twice, so an item plays the same animation whether or not its icon is found.
  co_await Present({Title(item->ItemName, amount), item->SpriteBundle, item->SpriteName, clip, item}, clip);
}

Task StoryGifts::ShowFurniture(std::string furnitureID, int32_t amount) {
  const Answer<Maybe<const FurnitureDefinition>> row;
  GetContainer().Get<DatabaseManager>().FurnitureDefinitions.GetItemAsync(furnitureID, row);
  Log::Plain(Format("#Rewards# rewarding furniture: {0}", {NameOf(RewardTypes::Furniture)}));
  co_await row.Arrival();
  if (const Maybe<const FurnitureDefinition> piece = *row)
    co_await Present({Title(piece->Name, amount), piece->GetIconBundle(), piece->Icon, FurnitureClip}, FurnitureClip);
}

Task StoryGifts::ShowSkin(std::string dogAndSkin) {
  const std::vector<std::string> parts = Split(dogAndSkin, "|");
  // With "rex|blue" the sprite is "blue" from the bundle "dogitems". Without a "|" there is only
  // one part, and nothing is shown.
  if (parts.size() > 1) co_await Present({"", "dogitems", parts[1], TreatClip}, ToyClip);
}

Task StoryGifts::Present(Gift gift, int32_t clipWithoutIcon) {
  const Answer<Asset<Sprite>> icon;
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(gift.IconBundle, gift.IconName, icon);
  co_await icon.Arrival();
  if (!*icon) gift.Clip = clipWithoutIcon;
  Log::Plain(Format("Animation Index: {0}", {gift.Clip}));
  // FlyIn runs first, as the argument, so the panel is already moving when the wait for its length
  // begins.
  co_await Seconds(FlyIn(gift, *icon));
}

Task StoryGifts::ShowUnlock(std::string animationID) {
  const ILocalisationManager& texts = GetContainer().Get<ILocalisationManager>();
  Gift gift;
  if (animationID == "WOOFBOOK") gift = {.Title = texts.GetString("YARN_WOOFBOOK_UNLOCK"), .Clip = WoofbookClip};
  if (animationID == "POST") gift = {.Title = texts.GetString("YARN_UNLOCK_POST"), .Clip = PostClip};
  FlyIn(gift, {});
  // The length that FlyIn returns isn't used for unlocks: they last UnlockSeconds whichever clip
  // plays.
  co_await Seconds(UnlockSeconds);
}

float StoryGifts::FlyIn(const Gift& gift, SpriteRef icon) {
  InPanelDoneView& panel = *GetContainer().Get<InPanelDoneView::Factory>()();
  panel.SetTitle(gift.Title);
  panel.SetDogItem(gift.Item);
  panel.Owner().SetParent(Owner(), Object::Keep::LocalPlace);
  // Stretching fits the panel to its parent, so it has to come after SetParent.
  panel.Owner().GetRect()->Stretch();
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/Rewards/RewardItem");
  const float seconds = panel.SetIconAndPlayAnimYarnRewards(std::move(icon), gift.Clip);
  Tween::Fade(*_shade, ShadeAlpha, ShadeSeconds);
  // The shade starts to clear early enough to be gone together with the panel: for 3 seconds it
  // starts at 2.55. A clip shorter than 0.9 seconds would make the two fades overlap.
  Tween::Fade(*_shade, 0, ShadeSeconds).After(seconds - ShadeSeconds);
  return seconds;
}

std::string StoryGifts::Title(const std::string& nameKey, int32_t amount) const {
  return Format("{0} x {1}", {GetContainer().Get<ILocalisationManager>().GetString(nameKey), amount});
}
