/*
 * Does the small chores of the house: donations, finished goods, goals and messes. Each Do asks
 * the game's data or the scene before it taps, and returns false when there is nothing to do. Only
 * Tidying remembers by itself what it has tried.
 */
#include "tools/drive/keeper/activities/housework.h"

#include <algorithm>

#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "engine/scene/touch/touch_box.h"
#include "quests/model/progress/milestone_checklist_manager.h"

using namespace Sight;

bool Donations::Do() {
  const GameServerData& game = Visit::Game();
  // Without room for coins the box is left alone, and the visit's one chance to empty it isn't
  // asked for yet.
  if (game.DonationData.GetClaimableDonations() == 0 || game.Currencies.RemainingSCSpace() == 0) return false;
  if (!_visit.IsFirstTime("empty the donation box")) return false;
  if (_visit.Tap("ZoneView/DONATION_COLLECT") && _visit.IsFirstOfDay()) _visit.WatchVideo("Offers/DoubleButton");
  return true;
}

// Quick biscuits are left until the last of them is done.
bool Collecting::Do() {
  const auto oven = Find<KitchenRecipeManager>();
  // The first finished goods of a visit are taken at once. Later ones wait until the queue is
  // empty or the keeper leaves. The words given to HasDone must stay the same as those given to
  // Say.
  if (oven->AnyItemsAwaitingCollection() &&
      (oven->IsQueueEmpty() || _visit.IsLeaving || !_visit.HasDone("empty the oven"))) {
    _visit.Say("empty the oven");
    _visit.Tap("ZoneView/OPEN_KITCHEN");
    return true;
  }
  if (!Find<WorkshopRecipeManager>()->AnyItemsAwaitingCollection()) return false;
  _visit.Say("clear the workbench");
  _visit.Tap("ZoneView/OPEN_WORKSHOP");
  return true;
}

bool Goals::Do() {
  const auto checklist = Find<MilestoneChecklistManager>();
  if (!checklist->ReadyToCollect() || !_visit.IsFirstTime("look at the goals")) return false;
  if (!_visit.Tap("MilestoneHUD")) return true;
  // Each goal's ID is also the name of what to tap. The first tap that fails ends the round.
  for (const auto& goal : checklist->Checklist())
    if (goal->GetState() == MilestoneChecklistState::Completed && !_visit.Tap(goal->ID)) break;
  return true;
}

bool Tidying::Do() {
  constexpr int32_t TapsForAMess = 2;
  const Handle<Object> messes = Scenes::FindObject("CleanupItemViews");
  for (const Handle<Object> mess : messes->Children()) {
    if (std::ranges::count(_tried, mess) > 0) continue;
    // Noted before the taps, so that a mess which won't go away is not tried again and the next
    // call moves on to another.
    _tried.push_back(mess);
    _visit.Say("clear up " + mess->Name);
    const Handle<TouchBox> dirt = mess->GetInChildren<TouchBox>();
    // The first tap may already clear the mess, so the handle is tested before the second.
    for (int32_t taps = 0; taps < TapsForAMess && dirt && _visit.Tap(&dirt->Owner()); ++taps) continue;
    return true;
  }
  return false;
}
