/*
 * Keeps a book of what the player owns, a line of JSON for each entry, and checks the game against
 * it in two ways. When a game is loaded, HandleLoaded compares it with the book that the run
 * before has left, and then begins a new one. From then on HandleFrame counts again at the end of
 * each frame and objects to a loss without any gain, while the hook before a save adds an entry
 * marked as saved. It is these marks that the next start looks for.
 */
#include "tools/drive/keeper/ledger.h"

#include <algorithm>
#include <vector>

#include "app/startup/game_load_manager.h"
#include "app/state/game_server_data.h"
#include "dogs/model/dog_model.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/outside/files.h"
#include "engine/scene/objects/scene.h"
#include "livestream/model/live_stream_executor.h"
#include "livestream/model/live_stream_manager.h"
#include "tools/drive/guided/sight.h"

namespace {

constexpr double LongestUnsaved = 10;                             // seconds of play that a kill may cost
constexpr std::string_view Enjoyed = " enjoyed";                  // what is used up in time
constexpr std::string_view OfTheBakeOff = "INGREDIENT_CINNAMON";  // what is over with the event
constexpr std::string_view OnAir = "on air: ";                    // what comes back if the stream is cut off
constexpr std::string_view OfTheClock[] = {"in the oven: ", "baked: ", "on the bench: ", "built: "};

std::string Path() { return Files::DataFolder() + "/ledger.txt"; }

// A moment in which something changed or was saved, or simply another second.
struct Entry {
  double Seconds = 0;
  bool IsSaved = false;
  std::map<std::string, int32_t> Owned;
  DESCRIBE(Seconds, IsSaved, Owned)
};

bool IsStreamRunning() {
  return Sight::IsPlayable() && Sight::Find<LiveStreamManager>() && Sight::Find<LiveStreamManager>()->IsStreamRunning();
}

// Until it is won or over, whoever is cut off gets its price back. With each further star it is other prizes.
bool IsStreamUndecided() {
  return IsStreamRunning() &&
         Sight::Find<LiveStreamExecutor>()->Score() < static_cast<float>(Sight::Find<LiveStreamManager>()->GoalScore());
}

// The start time keeps two gifts of the same kind apart, and the ending marks the entry as one
// that may vanish without anything in return.
std::string Enjoyment(const DogModel& dog, const DogHeldItem& gift) {
  return Format("{0}'s {1} of {2}{3}",
                {dog.ID, gift.InventoryItem.ID, DateTime(gift.StartTime).ToString("s"), Enjoyed});
}

// The last line may have been cut off by the kill.
std::vector<Entry> ReadBook() {
  std::vector<Entry> entries;
  for (const std::string& line : Split(Files::Read(Path()).value_or(""), "\n", false)) try {
      // The entry is in the list before its line is parsed, so a line that fails has to take it
      // out again.
      ReadJson(line, entries.emplace_back());
    } catch (const InvalidDataError&) {
      entries.pop_back();
    }
  return entries;
}

// Goes through both maps, as each may have keys that the other lacks. From coins 50 and bone 1 to
// coins 30 and bed 1 it gives "bone 1 -> 0, coins 50 -> 30, bed 0 -> 1".
std::string Difference(const std::map<std::string, int32_t>& from, const std::map<std::string, int32_t>& to) {
  std::vector<std::string> changes;
  const auto compare = [&changes](const std::string& what, int32_t before, int32_t now) {
    if (before != now) changes.push_back(Format("{0} {1} -> {2}", {what, before, now}));
  };
  for (const auto& [what, count] : from) compare(what, count, to.contains(what) ? to.at(what) : 0);
  for (const auto& [what, count] : to)
    if (!from.contains(what)) compare(what, 0, count);
  return Join(changes, ", ");
}

// What the clock alone changes comes about again after the start, so no kill can cost it.
std::map<std::string, int32_t> WithoutClockwork(std::map<std::string, int32_t> owned) {
  std::erase_if(owned, [](const auto& entry) {
    const auto belongs = [&entry](std::string_view place) { return entry.first.starts_with(place); };
    return entry.first.ends_with(Enjoyed) || std::ranges::any_of(OfTheClock, belongs);
  });
  return owned;
}

// Needs a book with at least one saved entry, which HandleLoaded checks before the call; the first
// message is built from the last of them.
void CompareWithBook(const std::vector<Entry>& book, const std::map<std::string, int32_t>& loaded) {
  const auto isLoaded = [&](const Entry& entry) { return entry.IsSaved && entry.Owned == loaded; };
  // Searched from the end, so that of several equal saves the latest counts and the least play is
  // taken as lost.
  const auto saved = std::find_if(book.rbegin(), book.rend(), isLoaded);
  if (saved == book.rend()) {
    const auto last = std::ranges::find_if(book.rbegin(), book.rend(), &Entry::IsSaved);
    throw InvalidOperationError("The loaded game was never saved: " + Difference(last->Owned, loaded));
  }
  const auto isOther = [kept = WithoutClockwork(loaded)](const Entry& entry) {
    return WithoutClockwork(entry.Owned) != kept;
  };
  // base() of the reverse iterator is the entry after the saved one, so only later entries are
  // searched, for the first that differs in more than clockwork.
  const auto lost = std::find_if(saved.base(), book.end(), isOther);
  // If the first difference was written at second 100 and the last line at 112, 12 seconds are
  // lost and it throws; with a last line at 108 it doesn't.
  if (lost != book.end() && book.back().Seconds - lost->Seconds > LongestUnsaved)
    throw InvalidOperationError(Format("{0:0.0} seconds are lost: {1}",
                                       {book.back().Seconds - lost->Seconds, Difference(loaded, book.back().Owned)}));
}

}  // namespace

Ledger::Ledger() {
  Scenes::App().Get<GameLoadManager>().OnValidatingGameData.Add<&Ledger::HandleLoaded>(*this);
  Scenes::App().Get<PersistenceManager>().OnPreSave.Add(*this, [this] { Write(Count(), true); });
  Frame::Add(Step::EndOfFrame, *this, [this] { HandleFrame(); });
}

Ledger::Belongings Ledger::Count() {
  const auto& game = Scenes::App().Get<GameServerData>();
  Belongings owned{{"coins", game.Currencies.SoftCurrency()}, {"gems", game.Currencies.HardCurrency()}};
  const auto add = [&owned](const std::vector<InventoryItem>& stacks, const std::string& where) {
    // Added up, because several stacks may have the same ID.
    for (const InventoryItem& stack : stacks) owned[where + stack.ID] += stack.Quantity;
  };
  add(game.Inventory.Items(), "");
  // Pieces in store and pieces in a room share one key, so that placing or removing furniture is
  // neither a loss nor a gain.
  for (const auto& [id, count] : game.FurnitureInventory) owned["piece " + id] += count;
  for (const ZoneMap& zone : game.ZoneData.ZoneMaps) {
    for (const auto& piece : zone.Furniture) ++owned["piece " + piece->FurnitureID];
    for (const auto& paper : zone.Wallpapers) ++owned["piece " + zone.GetWallpaperID(paper->Key())];
  }

  const RecipeData& making = game.RecipeData;
  add(making.OvenQueueItems, "in the oven: ");
  add(making.CompletedKitchenInvItems, "baked: ");
  add(making.WorkshopQueueInvItems, "on the bench: ");
  add(making.CompletedWorkshopItems, "built: ");
  // The 1 lets a recipe of tier 0 count as owned, since zeros are erased below; one of tier 2
  // gives 3.
  for (const auto& pair : making.PurchasedRecipes) owned["recipe " + pair.K] = 1 + pair.V;  // and its tier
  owned["places for work"] = making.OvenQueueSize + making.WorkshopQueueSize;
  // A higher count is what a payment for digging brings in return, and the ending lets it fall
  // again without complaint.
  owned["digs" + std::string(Enjoyed)] =
      game.GameplayData.LuckyDigData.DigCount;  // one may find fewer gems than it costs

  add(game.LiveStreamData.IfCutOff.Items, std::string(OnAir));

  owned["level"] = game.SanctuaryData.Level;
  owned["outfits for later"] = static_cast<int32_t>(game.DogData.PendingDogSkins.size());
  owned["lessons"] = static_cast<int32_t>(game.TutorialData.CompletedTutorials.size());
  for (const auto& dog : game.DogData.ActiveDogs) {
    owned["loyalty of " + dog->ID] = dog->GetTotalLoyalty();
    owned["stories of " + dog->ID] = static_cast<int32_t>(dog->CompletedQuestYarns.size());
    owned["skins of " + dog->ID] = static_cast<int32_t>(dog->UnlockedSkins.size());
    for (const DogHeldItem& treat : dog->StomachItems()) ++owned[Enjoyment(*dog, treat)];
    if (dog->HasPlayItem()) ++owned[Enjoyment(*dog, dog->CurrentPlayItem())];
  }
  // Without zeros, "none" has a single form, and maps can be compared with == and by missing keys.
  std::erase_if(owned, [](const auto& entry) { return entry.second == 0; });
  return owned;
}

void Ledger::HandleLoaded() {
  // Has to be read before _book is opened, as opening the file empties it.
  const std::vector<Entry> book = ReadBook();
  _owned = Count();
  // A folder without any saved entry, such as a new one, has nothing to compare with.
  if (std::ranges::any_of(book, &Entry::IsSaved)) Frame::Guard([&] { CompareWithBook(book, _owned); });
  _book = std::ofstream(Path());
  // The loaded game counts as saved, so that a kill before its first save still leaves an entry
  // that the next start can match.
  Write(_owned, true);
}

void Ledger::HandleFrame() {
  if (!_book.is_open()) return;
  Belongings before = std::exchange(_owned, Count());
  // Even without a change there is an entry a second, so the last line tells roughly when the run
  // ended, which the count of lost seconds depends on.
  if (before != _owned || Clock::RealTime() - _lastEntry >= 1) Write(_owned, false);
  const bool wasOnAir = std::exchange(_isOnAir, IsStreamUndecided());
  // While the stream is undecided its price stays listed, so paying it only moves things from one
  // key to another. Once it is decided or over, the price is taken out of the earlier count, or
  // its disappearance would look like a loss.
  if (!_isOnAir && (wasOnAir || IsStreamRunning()))  // its price is used up
    std::erase_if(before, [](const auto& entry) { return entry.first.starts_with(OnAir); });
  if (before != _owned) CheckPayment(before, _owned);
}

// One gain of any kind is enough, whatever its worth: coins 100 -> 80 with a new bone passes, and
// the same without any gain throws.
void Ledger::CheckPayment(const Belongings& before, const Belongings& now) {
  const auto isLess = [&now](const auto& entry) {
    const auto found = now.find(entry.first);
    const bool isMeantToGo = entry.first.ends_with(Enjoyed) || entry.first == OfTheBakeOff;
    return !isMeantToGo && (found == now.end() || found->second < entry.second);
  };
  const auto isMore = [&before](const auto& entry) {
    const auto found = before.find(entry.first);
    return found == before.end() || found->second < entry.second;
  };
  if (std::ranges::any_of(before, isLess) && std::ranges::none_of(now, isMore))
    throw InvalidOperationError("Given away for nothing: " + Difference(before, now));
}

void Ledger::Write(const Belongings& owned, bool isSaved) {
  // Saves that come before a game is loaded leave no entry, and so the old book stays as it was
  // for the comparison.
  if (!_book.is_open()) return;
  _lastEntry = Clock::RealTime();
  // endl flushes each line, so that it is in the file even if the program is killed right after.
  _book << WriteJson(Entry{_lastEntry, isSaved, owned}) << std::endl;
}
