/*
 * Pays out rewards named on a command line, either through the usual queue of openings or into a
 * window that lists them. The first word says how the rewards are shown, and each further word is
 * one reward. Both commands end in Open, which hands them to the reward manager. The window's
 * command takes the queue off the bus while it pays and puts it back afterwards.
 */
#include "economy/controller/reward_queue/reward_display_controller.h"
#include "economy/model/i_reward_manager.h"
#include "economy/model/rewards/reward_display_bus.h"
#include "economy/view/interfaces/i_reward_big_view.h"
#include "economy/view/interfaces/i_reward_view.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/errors.h"
#include "engine/scene/files/references.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/objects/scene.h"
#include "tools/drive/script.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

template <class T>
T& Get() {
  return Scenes::Current().GetContainer().Get<T>();
}

// "PARCEL", "DOG:DOG001", "PARCEL:Event_Parcel:04"
RewardDisplayParams ReadLook(const std::string& word) {
  const auto parts = Split(word, ":");
  const auto type = ParseEnum<RewardDisplayTypes>(parts.at(0), EnumReading::IgnoreCase);
  if (!type) throw InvalidOperationError(word + " is no way to show a reward");
  RewardDisplayParams look{*type};
  if (parts.size() > 1) look.TargetID = parts[1];
  // Only a parcel's ID is turned into an asset name: PARCEL:Event_Parcel:04 gives the TargetID
  // "Event Parcel_SkeletonData" and the SkinID "04", while DOG:DOG001 keeps "DOG001".
  if (parts.size() > 1 && type == RewardDisplayTypes::PARCEL)
    look.TargetID = Replace(look.TargetID, "_", " ") + "_SkeletonData";
  if (parts.size() > 2) look.SkinID = parts[2];
  return look;
}

// "Item:FOOD_CAN:3"
RewardBundleItem ReadReward(const std::string& word) {
  const auto parts = Split(word, ":");
  if (parts.size() != 3 || !ParseInt(parts[2])) throw InvalidOperationError(word + " is no KIND:ID:COUNT");
  // The order changes here: Item:FOOD_CAN:3 becomes FOOD_CAN, 3, Item.
  return {parts[1], *ParseInt(parts[2]), parts[0]};
}

void Open(const Words& words) {
  // Starts at 1, as word 0 is the look that these rewards share.
  for (std::size_t i = 1; i < words.size(); ++i)
    Get<IRewardManager>().GiveReward(ReadReward(words[i]), ReadLook(words[0]));
}

// Nothing in the game opens this window. Its free button doubles nothing but the labels.
void OpenRewardWindow(Script& script, const Words& words) {
  Get<ISceneLoader>().LoadUIAsync<IRewardBigView>(UIScene::RewardBigUI, "RewardBigCanvas", {}, true);
  // The load is asynchronous, so the script plays on until the canvas is there for FindShown.
  script.Do("until RewardBigCanvas");
  Object& canvas = Script::FindShown("RewardBigCanvas");
  canvas.DestroyChildren();
  const Handle<IRewardView> view = Template(Get<SceneFiles>(), "rewardWindow").Copy(canvas).Get<IRewardView>();
  view->OnCloseRequested.Add(canvas, [view] { view->DestroySelf(); });
  view->OnFreeButtonPressed.Add(canvas, [view] { view->AdWatched(); });

  RewardDisplayBus& bus = Get<RewardDisplayBus>();
  RewardDisplayController& queue = Get<RewardDisplayController>();
  // Left on the bus, the queue would show the same rewards a second time.
  bus.OnRewardGiven.Remove<&RewardDisplayController::AddReward>(queue);
  // A local owner for the subscription below, which ties it to this call and not to something that
  // lives longer.
  struct : Tracked {
  } meanwhile;
  bus.OnRewardGiven.Add(meanwhile, [view](const auto& reward, RewardDisplayParams look) {
    view->AddReward(reward, look.SetTitle("For you"));
  });
  Open(words);
  // Has to come after Open, so that only later rewards reach the queue again.
  bus.OnRewardGiven.Add<&RewardDisplayController::AddReward>(queue);
}

void AddOpeningLines(Script& script) {
  script.Add("open", "LOOK KIND:ID:COUNT...",
             "pays these rewards as one opening: PARCEL, PARCEL:Event_Parcel:04, LEVELUP, DOG:DOG001 or SHOP", Open);
  script.Add("rewardwindow", "LOOK KIND:ID:COUNT...", "pays them into the window that lists rewards",
             [&script](const Words& words) { OpenRewardWindow(script, words); });
}
const Script::Lines openingLines(AddOpeningLines);

}  // namespace
