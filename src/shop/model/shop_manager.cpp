/*
 * Keeps the list of packs on offer in the saved ShopData and drives it from set-up to clean-up.
 * The table's rows arrive first and fill the catalogue; then saved offers are tidied, rules start
 * and end packs, and handlers and Tick keep the list current. A key in BundleList is what makes a
 * pack active, and its value is the number of purchases left. Starts end up in StartPack and ends
 * in DeactivateShopPack, which also marks the id as expired so that the rules leave it alone.
 * Events and the console command call the same two paths directly and may start an expired pack.
 */
#include "shop/model/shop_manager.h"

#include <limits>
#include <set>

#include "app/commands/command_manager.h"
#include "app/commands/command_words.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/log/log.h"
#include "shop/model/events/shop_event_overrides.h"
#include "tutorial/model/tutorial_event_bus.h"

namespace {

constexpr int32_t TicksBetweenChecks = 61;
constexpr std::string_view StartCommand = "startbundle";

}  // namespace

ShopManager::ShopManager(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _shopData(_gameServerData.ShopData),
      _gameLocalData(container.Get<GameLocalData>()),
      _timeManager(container.Get<TimeManager>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _constantsManager(container.Get<ConstantsManager>()),
      _tutorialEventBus(container.Get<TutorialEventBus>()),
      _commandManager(container.Get<CommandManager>()) {
  // Passes true for clearPrev, so the command also brings back a pack that was bought out. An id
  // without a row is only logged, and onComplete still runs.
  const auto start = [this](const std::vector<std::string>& words, const Callback<>& onComplete) {
    ActivateShopPack(CommandWords::Word(words, 1), true);
    onComplete();
  };
  _commandManager.AddCommand(
      *this, StartCommand, start,
      "Starts a shop pack bundle. Will trigger popup bundles etc.\nUsage: startbundle <bundleID>");
}

// --- from the set-up to the end

void ShopManager::SetupShopData() {
  _databaseManager.ShopPacks.GetAllItemsAsync({*this, [this](const auto& rows) { Setup(rows); }});
}

// The order matters. The catalogue comes first because the rule checks return early without rows.
// Resumed packs are active before the rules look for packs to start, and the rotation draws from
// what is active by then. Completion is announced last, so waiting handlers find the finished
// list.
void ShopManager::Setup(const std::vector<const ShopPackDefinition*>& rows) {
  _catalogue.Load(rows);
  Cleanse();
  ResumeOffers();
  CheckCommonBundle();
  CheckNewBundleByDogYarns();
  CheckBundleRotation();
  Listen();
  DisplayRotatingPopupPack();
  UpdateCurrencyBundles();
  CheckLevel(_gameServerData.SanctuaryData.Level);
  CheckNewBundleByFavoriteUpdate("all");
  SetSetupComplete(true);
}

// The table may have changed since the game was saved.
void ShopManager::Cleanse() {
  // Runs backwards because RemoveAt moves the later entries down by one.
  for (int32_t index = _shopData.BundleList.Count() - 1; index >= 0; --index) {
    // A copy, since the entry it comes from is removed before the id is used for the other two
    // lists.
    const std::string id = _shopData.BundleList[index].K;
    if (_catalogue.Find(id)) continue;
    _shopData.BundleList.RemoveAt(index);
    _shopData.BundlePopState.RemoveByKey(id);
    _shopData.BundleStartTime.RemoveByKey(id);
  }

  std::set<std::string> seen;
  // Keeps the first of each id: A, B, A becomes A, B.
  std::erase_if(_shopData.ExpiredBundles, [&seen](const std::string& id) { return !seen.insert(id).second; });

  for (const std::string& id : std::vector(_shopData.ExpiredBundles)) {
    const Maybe<const Pack> next = _catalogue.FindSuccessor(id);
    // A successor is tried here only if it sells once and neither pack counts a purchase.
    // StartSuccessorOf still applies its own checks.
    if (next && next->Row->Count == 1 && CountedPurchases(id) == 0 && CountedPurchases(next->Row->ID) == 0)
      StartSuccessorOf(id);
  }
}

void ShopManager::Listen() {
  // Replaces an owner left from an earlier set-up, so that handlers aren't registered twice.
  Subscriptions& owner = _subscriptions.emplace();
  _gameServerData.SanctuaryData.Level.OnValueUpdated.Add(owner, [this](int32_t, int32_t level) { CheckLevel(level); });
  _tutorialEventBus.OnTutorialStepCompleted.Add(owner, [this](std::string_view tutorial, std::string_view step) {
    CheckNewBundleByTutorial(tutorial, step);
    CheckEndBundleByTutorialUpdate(tutorial, step);
  });
  for (const auto& dog : _gameServerData.DogData.ActiveDogs)
    dog->OnSetFavUnlockStage.Add(
        owner, [this, id = dog->ID](const std::string&, UnlockStages) { CheckNewBundleByFavoriteUpdate(id); });
}

// Mostly at the set-up: the sanctuary rises in the studio, where nobody listens.
void ShopManager::CheckLevel(int32_t level) {
  // Starts go before ends. A pack without a pop-up that starts at level 5 and ends at 8 is started
  // at level 9 and ended at once, which marks it as expired. The other way round it would stay on
  // offer past its end.
  CheckNewBundleByLevelUpdate(level);
  CheckEndBundleByLevelUpdate(level);
}

void ShopManager::SetSetupComplete(bool isComplete) {
  // Set before the event, so a handler can tell from SetupComplete whether the packs are ready or
  // the clean-up has come.
  _setupComplete = isComplete;
  OnSetupComplete();
  OnSetupComplete.Clear();
}

void ShopManager::Tick() {
  // The counter stands still until the set-up is complete. After that sixty calls return here and
  // the 61st does the checks.
  if (!_setupComplete || ++_ticks < TicksBetweenChecks) return;
  _ticks = 0;
  // Stops at the first that is true, so after an expiry ResumeOffers waits for the next round.
  // IsRotationDue has to be asked here, because CheckBundleRotation below resets the timer it
  // reads.
  const bool isChanged = CheckExpiry() || ResumeOffers() || IsRotationDue();
  CheckNewBundleByTime();
  CheckBundleRotation();
  if (isChanged) ForceRefresh();
}

void ShopManager::Cleanup() {
  _subscriptions.reset();
  SetSetupComplete(false);
}

void ShopManager::Dispose() { _commandManager.RemoveCommand(StartCommand); }

// --- questions

bool ShopManager::HasRows(std::string_view caller) const {
  if (!_catalogue.IsLoaded()) Log::Warning(Format("ShopManager.{0} before Initialised", {caller}));
  return _catalogue.IsLoaded();
}

Maybe<const ShopPackDefinition> ShopManager::GetShopPack(std::string_view id) const {
  const Maybe<const Pack> pack = _catalogue.Find(id);
  return pack ? pack->Row.get() : nullptr;
}

Maybe<const ShopPackDefinition> ShopManager::GetShopPack(RewardTypes type, std::string_view id) const {
  // Rows of different types may share an id. The plain lookup gives one of them; if its type is
  // wrong, the rows of the wanted type are searched.
  const Maybe<const ShopPackDefinition> first = GetShopPack(id);
  if (!first || first->RewardType == type) return first;
  for (const Pack* pack : _catalogue.OfType(type))
    if (pack->Row->ID == id) return pack->Row.get();
  return nullptr;
}

std::vector<const ShopPackDefinition*> ShopManager::GetPackData(RewardTypes type) const {
  std::vector<const ShopPackDefinition*> rows;
  for (const Pack* pack : _catalogue.OfType(type)) rows.push_back(pack->Row.get());
  return rows;
}

ShopPackInstance ShopManager::GetInstanceForDefinition(const ShopPackDefinition& row) {
  // Compares addresses, not ids. The catalogue's own row is shared, while a row that merely has
  // the same id is copied, so the instance doesn't depend on the caller keeping it.
  if (GetShopPack(row.ID).Get() == &row) return GetInstanceForID(row.ID);
  return {std::make_shared<ShopPackDefinition>(row), *this};
}

ShopPackInstance ShopManager::GetInstanceForID(std::string_view id) {
  const Maybe<const Pack> pack = _catalogue.Find(id);
  // An unknown id gives an instance without a row.
  return {pack ? pack->Row : nullptr, *this};
}

std::vector<ShopPackInstance> ShopManager::GetAvailablePackData(RewardTypes type, std::string_view packGroup) {
  std::vector<ShopPackInstance> packs;
  for (const auto& [id, left] : _shopData.BundleList) {
    const Maybe<const ShopPackDefinition> row = GetShopPack(type, id);
    if (row && (packGroup.empty() || row->PackGroup == packGroup)) packs.push_back(GetInstanceForDefinition(*row));
  }
  return packs;
}

int32_t ShopManager::GetCountForPack(std::string_view id) const {
  return IsActive(id) ? _shopData.BundleList.GetCount(id) : -1;
}

// There are three outcomes: false for no row or no lifetime, true with an empty end for a pack
// that has no start time, and true with the end otherwise. A start at 10:00 with an EndTime of 90
// ends at 11:30.
bool ShopManager::GetEndTimeForDefinition(Maybe<const ShopPackDefinition> row, std::optional<DateTime>& end) const {
  end.reset();
  if (!row) Log::Error("Null definition");
  if (!row || row->EndTime == 0) return false;
  if (_shopData.BundleStartTime.HasKey(row->ID))
    end = _shopData.BundleStartTime.GetValue(row->ID).DateTime().AddMinutes(row->EndTime);
  return true;
}

bool ShopManager::NewStuff() const { return _hasNewStuff && _gameServerData.TutorialData.IsShownRound(); }

// Asks for an entry, not for a number: the 0 that ActivateShopPack writes makes this true while
// CountedPurchases gives 0.
bool ShopManager::WasBought(std::string_view id) const { return _gameServerData.GameplayData.SkusPurchased.HasKey(id); }

int32_t ShopManager::CountedPurchases(std::string_view id) const {
  return _gameServerData.GameplayData.SkusPurchased.GetCount(id);
}

// --- starting, selling and ending

void ShopManager::ActivateShopPack(const std::string& id, bool clearPrev) {
  const Maybe<const ShopPackDefinition> row = GetShopPack(id);
  if (!row) return Log::Warning("No pack found for " + id);
  // Has to come before StartPack, which subtracts the counted purchases from the row's Count.
  if (clearPrev) {
    ObservableListItemCount& bought = _gameServerData.GameplayData.SkusPurchased;
    if (bought.HasKey(id))
      bought.SetValue(id, 0);
    else
      bought.Insert(bought.Count(), {id, 0});  // SetValue begins no entry with 0
  }
  StartPack(*row);
}

void ShopManager::ActivateShopPack(const std::string& id, int32_t maxCount, bool clearPrev) {
  const int32_t bought = CountedPurchases(id);
  // With a maxCount of 3, two purchases let the pack start and three don't. An id without a row
  // also goes on, so that the other overload logs it.
  if (clearPrev || bought < maxCount || !GetShopPack(id)) return ActivateShopPack(id, clearPrev);
  Log::Plain(Format("Skip activating pack {0} because player already has max number of this pack: {1}", {id, bought}));
}

void ShopManager::StartPack(const ShopPackDefinition& row) {
  if (row.EndTime != 0) _shopData.BundleStartTime.Add(row.ID, _timeManager.GetTime());
  // A negative Count means no limit. Otherwise a Count of 3 with one purchase leaves 2, and a
  // Count of 1 with one purchase leaves 0, which ends the pack and removes the start time written
  // above.
  const int32_t left = row.Count < 0 ? std::numeric_limits<int32_t>::max() : row.Count - CountedPurchases(row.ID);
  if (left > 0)
    _shopData.BundleList.SetValue(row.ID, left);
  else
    DeactivateShopPack(row.ID);
  if (row.PopupType != 0) RemoveRotatingPopupPacks();
  // Takes the group's slot if it is free, so a pack that starts between two rotations can be shown
  // without waiting for the next.
  if (row.RotationGroup > 0) TrySelectRotatingPack(row);
}

void ShopManager::HandlePackPurchased(const ShopPackDefinition& row, int32_t count) {
  // Lowered before the event, so handlers read the new number. The count in SkusPurchased isn't
  // touched here.
  _shopData.BundleList.Increment(row.ID, -count);
  OnPackPurchased(row);
}

// Takes the id by value, as a caller's reference might point into one of the lists changed here.
void ShopManager::DeactivateShopPack(std::string id) {
  _shopData.BundleList.RemoveByKey(id);
  _shopData.BundleStartTime.RemoveByKey(id);
  // Without this entry ResumeOffers can't bring the pack back. CheckExpiry, which wants that, adds
  // its entry after this call.
  _shopData.RunOutBundles.RemoveByKey(id);
  if (!IsExpired(id)) _shopData.ExpiredBundles.push_back(std::move(id));
}

void ShopManager::UpdateCurrencyBundles() {
  const GameCurrencies& purse = _gameServerData.Currencies;
  // The pricer gets the room left in the purse: a cap of 1000 with 700 in it gives 300.
  for (const Pack* pack : _catalogue.OfType(RewardTypes::SC))
    _fillPackPricer.Update(*pack->Row, purse.SoftCurrencyCap() - purse.SoftCurrency());
}

// --- events

void ShopManager::LoadOverrides(const ShopEventOverrides& overrides, bool clearPrev) {
  // Rows are replaced before packs start, so that StartPack reads the event's Count and EndTime.
  // The refresh comes last, when the list is final.
  for (const ShopPackDefinition& row : overrides.ShopPackOverrides) OverrideShopPack(row);
  for (const std::string& id : overrides.ShopPacks) ActivateShopPack(id, clearPrev);
  if (!overrides.RewardBundles.empty()) _databaseManager.RewardBundles.LoadOverrides(overrides.RewardBundles);
  ForceRefresh();
}

void ShopManager::UnloadOverrides(const ShopEventOverrides& overrides) {
  for (const ShopPackDefinition& row : overrides.ShopPackOverrides) RevertShopPack(row);
  // This also marks the event's packs as expired, which keeps the rules from starting them.
  // LoadOverrides can still do so, since ActivateShopPack doesn't ask.
  for (const std::string& id : overrides.ShopPacks) DeactivateShopPack(id);
  if (!overrides.RewardBundles.empty()) _databaseManager.RewardBundles.UnloadOverrides(overrides.RewardBundles);
  ForceRefresh();
}

void ShopManager::OverrideShopPack(const ShopPackDefinition& row) {
  if (!HasRows("OverrideShopPack()")) return;
  Log::Plain(Format("Overriding ShopPack:{0}", {row.ToString()}));
  _catalogue.Override(row);
}

void ShopManager::RevertShopPack(const std::string& id) {
  if (HasRows("RevertShopPack(" + id + ")")) _catalogue.Revert(id);
}
