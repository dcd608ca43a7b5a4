/*
 * Fills the launch screen's panel with the faces of dogs and viewers, then sums up in one coloured
 * line whether the player is ready. The faces made here later react to the items that are chosen.
 */
#include "livestream/view/launch/live_stream_launch_info_view.h"

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "dogs/model/dog_model.h"
#include "engine/scene/drawing/label.h"
#include "livestream/model/live_stream_level_manager.h"
#include "livestream/model/live_stream_power_level_manager.h"
#include "livestream/view/launch/live_stream_dog_display.h"
#include "livestream/view/launch/live_stream_npc_display.h"

// The level must have been generated already, as value() throws without one.
void LiveStreamLaunchInfoView::SetUp(const LiveStreamDataInstance& instance) {
  const LiveStreamGeneratedLevel& level = instance.GennedLevel.value();
  const bool hasDogs = ShowDogs(level.SelectedDogs);
  ShowViewers(level.SelectedCharacters);
  SetRecommendedScore(instance.IsBoss);

  // Missing dogs outrank everything else, so the power is compared only for a boss stream whose
  // dogs are all present.
  if (!hasDogs) {
    ShowVerdict("LS_LAUNCH_NEEDDOGS", _bossLevelBackingBad, _bossLevelBorderBad, _powerLevelBad);
    DoesntHaveDogsRequired();
  } else if (!instance.IsBoss) {
    ShowVerdict("LS_LAUNCH_INFO_GRIND", _grindBacking, _grindBorder, _grindBorder);
  } else if (HasRecommendedPower()) {
    ShowVerdict("LS_LAUNCH_INFO_BOSS", _bossLevelBackingGood, _bossLevelBorderGood, _bossLevelBorderGood);
  } else {
    ShowVerdict("LS_LAUNCH_INFO_BOSS", _bossLevelBackingBad, _bossLevelBorderBad, _bossLevelBorderBad);
  }
}

bool LiveStreamLaunchInfoView::ShowDogs(const std::vector<std::string>& dogIDs) {
  Container& scene = GetContainer();
  // Clearing the panel first lets SetUp run again without leaving the former cast beside the new
  // one.
  _dogsPanel->DestroyChildren();
  bool hasAll = true;
  for (const std::string& id : dogIDs) {
    LiveStreamDogDisplay& display = scene.Get<LiveStreamDogDisplay::Factory>().Create(*_dogsPanel);
    const std::shared_ptr<DogModel> dog = scene.Get<GameServerData>().DogData.GetDog(id);
    // A dog that the player has but that is not in the world yet counts as missing too.
    if (dog && dog->UnlockState == DogUnlockStates::InWorld) {
      display.SetDog(dog->Description);
    } else {
      // The loop goes on after a missing dog, so that each one of the cast still gets its face.
      hasAll = false;
      const auto show = [&display](Maybe<const DogDescription> row) { display.SetDog(row); };
      // There may be no model to take the description from, so it is looked up by ID; an empty
      // result makes SetDog show the silhouette.
      scene.Get<DatabaseManager>().DogDescriptions.GetItemAsync(id, {display, show});
    }
  }
  return hasAll;
}

void LiveStreamLaunchInfoView::ShowViewers(const std::vector<LiveStreamCharacterRef>& viewers) {
  _followersPanel->DestroyChildren();
  for (const LiveStreamCharacterRef& viewer : viewers)
    _npcDisplay.Copy(*_followersPanel).Get<LiveStreamNPCDisplay>()->SetCharacter(viewer);
}

bool LiveStreamLaunchInfoView::HasRecommendedPower() const {
  // Reaching the intended level exactly is enough. The call on the left may seed the stored
  // loyalty, so even this const check can change the saved data.
  return GetContainer().Get<LiveStreamPowerLevelManager>().CalculateTotalPowerLevel() >=
         GetContainer().Get<LiveStreamLevelManager>().GetCurrentRecommendedScoreRange().IntendedLevel;
}

void LiveStreamLaunchInfoView::ShowVerdict(std::string_view textKey, Color backing, Color border, Color text) {
  _infoText->SetKeyAndUpdate(textKey);
  _infoText->Owner().Get<Label>()->Tint = text;
  _infoBacking->Tint = backing;
  _infoBorder->Tint = border;
}

void LiveStreamLaunchInfoView::SetItemSelection(const InventoryItem& item) {
  // Dogs and viewers share a base class, so one loop reaches both, and each face judges the item
  // by its own Liking. Panels that are still empty simply do nothing.
  for (const Handle<Object>& panel : {_followersPanel, _dogsPanel})
    panel->ForEachInChildren<LiveStreamReactionDisplay>([&item](LiveStreamReactionDisplay& face) { face.React(item); });
}
