/*
 * Puts one mess on a free spot of the zone and rewards the player for tapping it. SetInteractable
 * starts a chain: the zone's map, a free cell, then the view, which HandleViewCreated keeps and
 * listens to. These steps answer through callbacks, so _isAvailable tells whether a new chain may
 * start; it is cleared at the start and set again when no view came or the mess was cleaned. A tap
 * reports to the quests, pays, records the cleaning and removes the view.
 */
#include "world/controller/cleanup/cleanup_item_controller.h"

#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "economy/controller/currencies/main_currency_controller.h"
#include "economy/model/currencies/cleanup_manager.h"
#include "economy/model/i_reward_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "world/model/dog_places.h"
#include "world/model/map_manager.h"

namespace {

// Empty for trash, which no quest asks for.
std::string_view InteractionOf(CleanupItemTypes type) {
  // clang-format off
  switch (type) {
    case CleanupItemTypes::POOP:     return InteractionIDs::CLEAN_SANCTUARY_POOP;
    case CleanupItemTypes::PAWPRINT: return InteractionIDs::CLEAN_SANCTUARY_PAWPRINT;
    case CleanupItemTypes::PILE:     return InteractionIDs::CLEAN_SANCTUARY_PILES;
    case CleanupItemTypes::WEED:     return InteractionIDs::CLEAN_SANCTUARY_WEEDS;
    case CleanupItemTypes::HOLE:     return InteractionIDs::CLEAN_SANCTUARY_HOLES;
    default:                         return {};
  }
  // clang-format on
}

}  // namespace

CleanupItemController::CleanupItemController(Container& container, Maybe<const CleanupItem> row, std::string id)
    : _cleanupItem(row),
      _id(std::move(id)),
      _cleanupItemFactory(container.Get<ICleanupItemViewFactory>()),
      _rewardManager(container.Get<IRewardManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _mapManager(container.Get<MapManager>()),
      _dogPlaces(container.Get<DogPlaces>()),
      _timeManager(container.Get<TimeManager>()),
      _eventManager(container.Get<InteractionEventManager>()),
      _cleanupManager(container.Get<CleanupManager>()),
      _mainCurrencyController(container.Get<MainCurrencyController>()) {}

// --- turning up

void CleanupItemController::SetInteractable(bool isEnabled) {
  // Without a row it can't become interactable, so no chain starts; the steps from Spawn on use
  // _cleanupItem untested and rely on this.
  _isInteractable = isEnabled && _cleanupItem;
  // The order of the tests matters: the flag is used up only if a chain really starts. Calls
  // during a chain, or while a mess lies there, start no second one.
  if (_isInteractable && std::exchange(_isAvailable, false))
    _mapManager.GetCurrentZoneMap({*this, [this](ZoneMap& map) { Spawn(map); }});
  OnInteractableChanged(*this, _isInteractable);
}

void CleanupItemController::Spawn(const ZoneMap& map) {
  // Ends the chain as if no view had come, which makes a later attempt possible.
  if (!map.Definition) return HandleViewCreated(nullptr);
  // The row limits only the columns; the other side runs over the full height of the grid.
  const CellRange area{{_cleanupItem->MinGridX, 0}, {_cleanupItem->MaxGridX, map.Definition->GridSize.y}};
  const BlockingLevel level = _cleanupItem->AllowedOnRugs ? BlockingLevel::Furniture : BlockingLevel::Rugs;
  _dogPlaces.GetFreeSpot({*this, [this](Vector2Int cell) { CreateView(cell); }}, {.Level = level, .Area = area});
}

// A view that comes after this controller's end must still go.
void CleanupItemController::CreateView(Vector2Int cell) {
  // The callback holds a Handle rather than a bare pointer, so it can test whether the controller
  // is still there before it touches it.
  _cleanupItemFactory.Create(*_cleanupItem, _id, cell, [self = Handle(this)](const Handle<ICleanupItemView>& view) {
    if (self && !self->IsDestroyed())
      self->HandleViewCreated(view);
    else if (view)
      view->DestroySelf();
  });
}

void CleanupItemController::HandleViewCreated(const Handle<ICleanupItemView>& view) {
  _cleanupItemView = view;
  // Without a view the next SetInteractable(true) may try again; with one, it has to wait until
  // this mess is cleaned.
  _isAvailable = !view;
  if (view) view->OnCleanedUp.Add<&CleanupItemController::HandleOnCleanupItemTapped>(*this);
}

// --- being cleaned

void CleanupItemController::HandleOnCleanupItemTapped() {
  // Emptied before anything else, so that a second tap on the same mess finds no view and isn't
  // paid again, and CleanupViews has nothing left to destroy.
  const Handle<ICleanupItemView> view = std::exchange(_cleanupItemView, nullptr);
  if (!view) return;
  Log::Plain("CleanupItemController(" + _id + "/) => " + _cleanupItem->ID + " Tapped");
  _isInteractable = false;
  // Allows the next mess, but none turns up until SetInteractable(true) is called again.
  _isAvailable = true;
  // Read while the view still exists; ShowGain needs the place, perhaps after the view is gone.
  const Vector3 position = view->Transform().Position();
  if (const std::string_view id = InteractionOf(_cleanupItem->CleanupType); !id.empty())
    _eventManager.ObserveInteraction(id, 1);
  Pay(position);

  CleanlinessData& cleanliness = _gameServerData.ZoneData.CleanlinessData;
  cleanliness.LastCleaned = _timeManager.GetTime();  // or every new scene would bring the whole pool again
  cleanliness.ItemsCleaned = cleanliness.ItemsCleaned + 1;
  // One save for both changes, so the time and the count are stored together.
  _gameServerData.SaveState(false);
  view->DestroySelf();
}

// Coins and gems fly from the mess to their counter, in place of the usual show.
void CleanupItemController::Pay(Vector3 position) {
  const RewardTypes type = _cleanupItem->RewardType;
  int32_t amount = _cleanupItem->RewardAmount;
  // Rewards other than these two currencies are given the plain way, with no counter and no buff.
  if (type != RewardTypes::SC && type != RewardTypes::HC)
    return _rewardManager.GiveReward(type, _cleanupItem->RewardItemID, amount);

  GameCurrencies& currencies = _gameServerData.Currencies;
  if (type == RewardTypes::SC) {
    // Set before GiveReward, so that the source is already known when the coins are added.
    currencies.CollectingWay = CurrencySource::Cleanup;
    // The buff is a share on top and applies to SC alone: an amount of 10 with a buff of 0.5
    // becomes 15.
    amount = ToInt(static_cast<float>(amount) * (1 + _cleanupManager.RewardAmmountMultiplierBuff));
  }
  // Has to be read before the reward is given, since the counter runs from this amount to the new
  // one.
  const int32_t before = type == RewardTypes::SC ? currencies.SoftCurrency() : currencies.HardCurrency();
  // The callback copies the type, the old amount and the position, as these locals may be gone by
  // the time it runs.
  _rewardManager.GiveReward(type, _cleanupItem->RewardItemID, amount, RewardDisplayParams::None(),
                            {*this, [=, this] { ShowGain(type, before, position); }});
}

// Only shows what GiveReward has already done, so a missing counter costs no more than the
// animation. The new amount is read here and not worked out from the reward, so it includes
// whatever else changed in between.
void CleanupItemController::ShowGain(RewardTypes currency, int32_t before, Vector3 position) const {
  const Handle<IScoreView> counter = _mainCurrencyController.GetScoreView(currency);
  if (!counter) return;
  const GameCurrencies& now = _gameServerData.Currencies;
  // The SC counter also takes the cap on the amount; the HC one is given none.
  if (currency == RewardTypes::SC)
    counter->UpdateScore("SC", before, now.SoftCurrency(), now.SoftCurrencyCap(), position);
  else
    counter->UpdateScore("HC", before, now.HardCurrency(), position);
}

// Takes away a mess that wasn't cleaned: nothing is paid and no cleaning is recorded.
void CleanupItemController::CleanupViews() {
  if (_cleanupItemView) _cleanupItemView->DestroySelf();
}
