/*
 * Gives the activities what they need for a visit: a view of the game, a budget for the dogs, and
 * touches that bring an object within reach first. Deeds are collected in _deeds, which is the
 * report, the memory of what was done and the limit on repetition in one. Time passes in the
 * pauses and movements, so handles and Sight::IsPlayable are checked again after them.
 */
#include "tools/drive/keeper/visit.h"

#include <algorithm>

#include "content/rows/items/dog_item.h"
#include "content/rows/quests/quest_instance.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "dogs/controller/life/dog_controller.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "economy/model/inventory_manager.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/clock.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/widgets/scroll_area.h"
#include "quests/model/letters/email_entry.h"
#include "quests/model/tasks/task_manager.h"
#include "services/model/videos/video_ad_player.h"
#include "tools/drive/letter_scales.h"
#include "tools/drive/script.h"

namespace {
constexpr int32_t MostTries = 30;
}

Visit::Visit(Script& script, Diary& diary) : Guided(script), Hand(script), _script(script), _diary(diary) {
  Scenes::App().Get<GameServerData>().Currencies.OnSCUpdated.Add<&Visit::CountCoins>(*this);
  Guided.OnActing.Add(*this, [this](const std::string& deed) { _deeds.push_back("(" + deed + ")"); });
}

// --- looking

const GameServerData& Visit::Game() { return Scenes::App().Get<GameServerData>(); }

int32_t Visit::Spare(const InventoryItem& stack) const {
  // Only a stack that equals the plain item is held back: of 5 with 3 reserved, 2 are spare. Other
  // stacks with the same ID are spare as a whole.
  const bool isReserved = Reserved.contains(stack.ID) && stack == InventoryItem(stack.ID, 1);
  return std::max(0, stack.Quantity - (isReserved ? Reserved.at(stack.ID) : 0));
}

int32_t Visit::Spare(DogItemTypes type) const {
  int32_t sum = 0;
  for (const auto& entry : Sight::Find<InventoryManager>()->GetItemsOfType(type)) sum += Spare(entry.Stack);
  return sum;
}

float Visit::WorthOf(const DogItem& item) { return item.BaselineAffection * static_cast<float>(item.PlayTime) / 60; }

bool Visit::IsAskedFor(const DogItem& item) {
  const std::string plain = Sight::Find<KitchenRecipeManager>()->GetChainOutcomeForItem(item.ID);
  return std::ranges::any_of(Game().ComputerData.ActiveTasks, [&](const auto& task) {
    // An item task may name the item itself or the outcome of its chain, while a chain task takes
    // whatever belongs to the chain.
    const bool isOfIt = task->IsItemTask() ? task->TargetID == item.ID || task->TargetID == plain
                                           : task->IsChainTask() && task->ChainID == item.ItemTypeChain;
    return isOfIt && !task->IsRequirementsMet();
  });
}

std::vector<const DogController*> Visit::DogsFromNearest() {
  auto dogs = Sight::Dogs();
  const float middle = Camera::Main()->Owner().Position().x;
  std::ranges::sort(
      dogs, {}, [middle](auto dog) { return std::abs(dog->DogViewInteract()->GetTransform().Position().x - middle); });
  return dogs;
}

// --- coins

void Visit::CountCoins(int32_t before, int32_t now) {
  if (now <= before) return;
  _diary.SoFar.Earned += now - before;
  // Half of each gain, rounded down: 5 coins add 2.
  _diary.CareBudget += (now - before) / 2;
}

// Savings that the purse has no room for go to the dogs, too.
int32_t Visit::CareBudget() const {
  const int32_t mostSavings = Game().Currencies.SoftCurrencyCap() / 4 * 3;
  // With a cap of 1000, savings end at 750: 900 coins and a budget of 100 allow 150. The purse is
  // the upper limit.
  return std::min(std::max(_diary.CareBudget, Coins() - mostSavings), Coins());
}

void Visit::PayForCare(const std::function<void()>& purchase) {
  // Both are read before the purchase, since CareBudget depends on the coins in hand. What was
  // spent is then seen from the purse, so a purchase that didn't come about costs no budget.
  const int32_t before = Coins(), budget = CareBudget();
  purchase();
  const int32_t spent = std::max(0, before - Coins());
  _diary.SoFar.SpentOnCare += spent;
  _diary.CareBudget = std::max(0, budget - spent);
}

int32_t Visit::SpareGems() {
  const auto oven = Sight::Find<KitchenRecipeManager>();
  // The price of the oven's next place is held back until the oven has its full size. The result
  // is negative while the gems don't reach that far.
  return Game().Currencies.HardCurrency() - (oven->IsAtMaxSize() ? 0 : oven->GetQueueUpgradeCost());
}

void Visit::WeighLetter(const QuestInstance& quest, const EmailEntry& letter) {
  const auto task = Sight::Find<TaskManager>()->GetTaskInstance(letter.TaskID);
  // Left out as a whole, so that the count and both sums are about the same letters.
  if (!task || quest.Type != QuestType::Routine) return;
  ++_diary.SoFar.Letters;
  _diary.SoFar.LettersAskedFor += LetterScales::PriceOf(*task);
  for (const RewardBundleItem& reward : letter.Rewards) _diary.SoFar.LettersPaid += LetterScales::WorthOf(reward);
}

// --- doing

void Visit::Say(const std::string& deed) {
  _deeds.push_back(deed);
  // The deed is added before it is counted, so the 31st time throws. IsPutOff already says yes
  // after 30, which lets a caller that asks first turn to something else.
  if (std::ranges::count(_deeds, deed) > MostTries) throw InvalidOperationError("It can't " + deed);
}

bool Visit::IsFirstTime(const std::string& deed) {
  if (HasDone(deed)) return false;
  Say(deed);
  return true;
}

bool Visit::HasDone(const std::string& deed) const { return std::ranges::count(_deeds, deed) > 0; }

void Visit::PutOff(const std::string& deed) {
  constexpr double UntilTheyHaveMoved = 20;
  _putOff[deed] = Clock::RealTime() + UntilTheyHaveMoved;
}

bool Visit::IsPutOff(const std::string& deed) const {
  const auto found = _putOff.find(deed);
  return (found != _putOff.end() && Clock::RealTime() < found->second) || std::ranges::count(_deeds, deed) >= MostTries;
}

void Visit::Pause(double seconds) { _script.RunSeconds(seconds); }

bool Visit::Tap(const std::string& path, double pause) {
  if (!Sight::IsPlayable()) return false;
  // What can be touched at once is preferred; otherwise the first object shown is tried, and the
  // other Tap brings it within reach.
  if (const Handle<Object> object = Finger::FindReachable(path)) return Tap(object, pause);
  const auto shown = Finger::FindShown(path);
  if (shown.empty()) _deeds.push_back("(no " + path + ")");
  return !shown.empty() && Tap(shown.front(), pause);
}

bool Visit::Tap(const Handle<Object>& object, double pause) {
  if (!Reach(object)) return false;
  if (Finger::AnswersQuestion(*object)) Pause(Finger::ReadingTime);
  // The object may have gone during the pause, so the handle is tested again.
  const auto place = object ? Finger::FreePlaceOn(*object) : std::nullopt;
  if (!place) return false;
  Hand.Tap(*place);
  Pause(pause);
  return Sight::IsPlayable();
}

bool Visit::Reach(const Handle<Object>& object) {
  if (!object || !Sight::IsPlayable()) return false;
  if (Finger::IsInWorld(*object)) {
    // The place is copied beforehand, so the object may vanish while the camera moves.
    PanTo([place = Finger::PlaceOf(*object)] { return place; });
  } else if (const Handle<ScrollArea> list = object->GetInParents<ScrollArea>()) {
    const bool isThere = Hand.ScrollTo(object, list->Owner());
    if (!isThere && object && list) Hand.ScrollTo(object, list->Owner());  // the workshop's lists are long
  }
  if (!object) return false;
  if (!Finger::FreePlaceOn(*object) && Scenes::Find("DogInfoUI")) {  // a dog's card, which goes when the floor is moved
    Hand.PanTo(Sight::BodyOf(*DogsFromNearest().back()));
    Pause();
    if (!object) return false;
  }
  if (Finger::FreePlaceOn(*object)) return true;
  _deeds.push_back("(" + object->Name + " is out of reach)");
  return false;
}

bool Visit::GoTo(const DogController& dog) {
  // The position is asked for again at each step, so a dog that walks on is followed.
  return PanTo([&] { return Sight::BodyOf(dog); });
}

bool Visit::PanTo(const std::function<Vector2()>& place) {
  constexpr int32_t MostPans = 12;
  for (int32_t pans = 0; pans < MostPans && Sight::IsPlayable(); ++pans)
    if (Guided.Approach(place())) return true;
  return false;
}

bool Visit::WaitFor(const std::string& path) {
  constexpr double Longest = 20;
  for (double waited = 0; waited < Longest && Sight::IsPlayable(); waited += UsualPause) {
    if (Finger::FindReachable(path)) return true;
    Pause();
  }
  return false;
}

bool Visit::WatchVideo(const std::string& offer) {
  if (!Sight::IsPlayable() || !Sight::Find<VideoAdPlayer>()->CanPlayAd()) return false;  // a new dog may have come
  if (!Finger::FindReachable(offer) || !Tap(offer)) return false;
  while (!Finger::FindShown("Phone/Video").empty()) Pause();
  // True says that the offer was tapped and that no video is shown any more, not what it has
  // brought.
  return Sight::IsPlayable();
}

void Visit::HearGuide() {
  while (Sight::IsPlayable() && Guided.AnswerWindow()) Pause();
}

bool Visit::CloseWindows() {
  constexpr int32_t MostWindows = 4;
  for (int32_t closed = 0; closed < MostWindows && Sight::IsPlayable(); ++closed) {
    if (!Guided.AnswerWindow() && !Guided.CloseWindow()) return true;
    Pause();
  }
  // Also reached after the fourth window, even if that was the last one; true needs a turn in
  // which there was nothing left to close.
  return false;
}
