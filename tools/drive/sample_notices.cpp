/*
 * Fills the list of small reward notices with one sample of each kind, so that they can be looked
 * at together. SampleRewards builds the parameters from the game's tables and texts, and
 * ShowSampleNotices loads the list, has its factory make a view for each and adds one more from a
 * template. It needs a running scene that provides the loader, the tables and the texts, and it
 * returns handles to the notices in the order they were made.
 */
#include "tools/drive/sample_notices.h"

#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "economy/model/rewards/reward_display_params.h"
#include "economy/model/rewards/reward_item_params.h"
#include "engine/scene/files/references.h"
#include "engine/scene/files/scene_files.h"
#include "tools/drive/script.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

template <class Params>
std::shared_ptr<Params> Reward(std::string itemID, int32_t amount = 1) {
  const auto reward = std::make_shared<Params>();
  reward->ItemID = std::move(itemID);
  reward->AddAmount = amount;
  return reward;
}

std::vector<std::shared_ptr<RewardItemBaseParams>> SampleRewards(const DatabaseManager& tables,
                                                                 const ILocalisationManager& texts) {
  const auto item = Reward<RewardItemItemParams>("FOOD_CAN", 2);
  // The definition is looked up by the same ID that the reward carries, so the two can't differ.
  // The furniture and the skin do likewise.
  item->Item = tables.DogItems.GetItemSynchronous(item->ItemID);
  const auto piece = Reward<RewardItemFurnitureParams>("Sofa_Brick5x2");
  piece->Furniture = tables.FurnitureDefinitions.GetItemSynchronous(piece->ItemID);
  // A skin is found in its table by dog and skin together, joined by a bar, while SkinID holds the
  // second half alone.
  const auto skin = Reward<RewardItemDogSkinParams>("DOG001|Hat01");
  skin->Dog = tables.DogDescriptions.GetItemSynchronous("DOG001");
  skin->SkinID = "Hat01";
  skin->Skin = tables.SkinDefinitions.GetItemSynchronous(skin->ItemID);
  const auto toDo = Reward<RewardItemToDoParams>("task", 5);
  toDo->LocalisedText = texts.GetString("BAKEFLAVOR_DESC");
  toDo->StartAmount = 2;
  // The end equals the goal, so this sample goes from 2 to 5 of 5 and shows a task being
  // completed.
  toDo->EndAmount = toDo->GoalAmount = 5;
  // Here the text itself takes the place of an ID.
  const auto news = Reward<RewardItemNotificationParams>(texts.GetString("JIGSAW_NEW_TODOS_3"));
  news->DogItem = item->Item;
  // Built from the recipe's entry in the table, and so without the Reward helper that sets an ID
  // and an amount on the others.
  const auto recipe =
      std::make_shared<RewardItemRecipeParams>(*tables.Recipes.GetItemSynchronous("RECIPE_SOFA_USED3X2"));
  const auto buff = Reward<RewardItemBuffParams>("BUFF_KITCHEN", 600);
  return {item, piece, skin, toDo, news, recipe, buff, Reward<RewardItemDonationPackageParams>("parcel")};
}

}  // namespace

std::vector<Handle<IRewardItemSideView>> ShowSampleNotices(Script& script) {
  Container& scene = Scenes::Current().GetContainer();
  scene.Get<ISceneLoader>().LoadUIAsync<IView>(UIScene::RewardSmallUI, "RewardSmallCanvas", {}, false);
  // Loading goes on over several frames, so the list is waited for. The line throws if it doesn't
  // come within its 10 seconds, which is why the next one can dereference what it finds.
  script.Do("until RewardHolderList");
  Object& list = *Scenes::FindObject("RewardSmallCanvas/SafeAreaFitter/RewardHolderList");

  std::vector<Handle<IRewardItemSideView>> notices;
  for (const auto& reward : SampleRewards(scene.Get<DatabaseManager>(), scene.Get<ILocalisationManager>())) {
    // The factory comes from the list's own container and not from the scene's.
    notices.push_back(list.GetContainer().Get<IRewardItemSideViewFactory>().Create(reward, {}));
    notices.back()->SetParent(list);
  }
  // This notice is copied from a template and not made by the factory, so nobody hands it its
  // parameters. They are bound in the copy's own container instead.
  const auto bindParcel = [](Container& own) {
    own.BindMade<RewardItemBaseParams>([] { return Reward<RewardItemDonationPackageParams>("parcel"); });
  };
  notices.push_back(
      Template(scene.Get<SceneFiles>(), "parcelReadyNotice").Copy(list, bindParcel).Get<IRewardItemSideView>());
  // The notices get 1.2 seconds of frames before the caller sees them.
  script.RunSeconds(1.2);
  return notices;
}
