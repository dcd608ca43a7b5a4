/*
 * Runs the hurry and queue upgrade dialogues between a player and one machine, and leaves the
 * drawing to the derived window. OfferHurry ends in Hurry or HurryByVideo, both of which start
 * with BeginHurry. OfferQueueUpgrade asks first and ends in UpgradeQueue, with OfferGems as the
 * way out when gems are short. The upgrade question, the gem offer and the notices share
 * _popupGate, so one of them is not opened while another holds it.
 */
#include "crafting/controller/station_controller.h"

#include <algorithm>

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "crafting/model/recipe_manager.h"
#include "economy/model/buffs/buff_manager.h"
#include "economy/model/currencies/hard_currency_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"

StationController::StationController(Container& container, RecipeManager& machine, Wording wording)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _popupController(container.Get<IPopupController>()),
      _audioInterface(container.Get<IAudioInterface>()),
      _machine(machine),
      _wording(std::move(wording)) {}

void StationController::SetupController() {
  // This goes straight to the machine and not through UpgradeQueue, so it costs no gems.
  if (_machine.IsBelowStartSize()) _machine.UpgradeQueueSize();
  // A countdown that ran out by a buff which was over by then has gone, and must come back.
  _container.Get<BuffManager>().OnBuffsChanged.Add(*this, [this] { ShowQueue(); });
}

std::vector<StationController::Place> StationController::TakeStock() const {
  const std::vector<const Recipe*> recipes = _machine.GetQueueRecipes();
  const std::vector<InventoryItem> stacks = _machine.GetQueueRecipeItems();
  // There is at least one place even for an empty machine, so a caller may read the first without
  // a check. Two recipes in a queue of size three give three places, the last of them free; more
  // recipes than the size still get a place each.
  std::vector<Place> places(std::max<std::size_t>(recipes.size(), std::max(_machine.GetQueueSize(), 1)));
  for (std::size_t i = 0; i < recipes.size(); ++i) places[i] = {stacks[i], recipes[i]};
  return places;
}

// --- hurrying

void StationController::OfferHurry() {
  if (_machine.IsQueueEmpty()) return;
  const DateTime end = _machine.GetItemFinishedTime(0), now = _container.Get<TimeManager>().GetTime();
  // With nothing to pay there is nothing to ask, so the popup is skipped.
  if (_machine.IsSkipFree || _container.Get<ConstantsManager>().Game.CalculateInstantCost(end, now) == 0)
    return Hurry();
  ShowHurryPopup(end, {*this, [this](DateTime) { HurryByVideo(); }}, {*this, [this] { Hurry(); }});
}

void StationController::Hurry() {
  BeginHurry();
  _audioInterface.PlayOneShot("event:/SFX/Rewards/RewardItem");
  _machine.HurryQueueItem();
}

void StationController::HurryByVideo() {
  BeginHurry();
  _machine.HurryQueueItemAdWatched();
  SetAmbience(!_machine.IsQueueEmpty());  // a video needn't finish it
}

// The ambience goes off here for both ways of hurrying, so HurryByVideo has to set it again
// afterwards if work remains.
void StationController::BeginHurry() {
  _audioInterface.PlayOneShot("event:/SFX/UI/HurryTimer");
  SetAmbience(false);
  Report(_wording.HurryInteraction);
  _gameServerData.SaveState(false);
}

// --- more places

void StationController::OfferQueueUpgrade() {
  const int32_t price = _machine.GetQueueUpgradeCost();
  if (!_container.Get<HardCurrencyManager>().CanAfford(price)) return OfferGems();
  if (!_popupGate.Enter()) return;
  const std::string question = _container.Get<ILocalisationManager>().GetString(_wording.UpgradeDialog + "_DESC");
  // The message is already translated and has the price filled in, so it must not be looked up as
  // a key again; the title is still a key.
  _popupController.ShowDialog({.Title = _wording.UpgradeDialog + "_TITLE",
                               .Message = Format(question, {ShownNumber(price)}),
                               .SkipMessageLocalisation = true,
                               .Buttons = {{"CANCEL", _popupGate.Leave(*this)},
                                           {"ACCEPT", _popupGate.Leave(*this, [=, this] { UpgradeQueue(price); })}},
                               .ShowCloseButton = false});
}

// The price is the one shown in the dialog. The balance is checked again because it may have
// changed while the dialog was open.
void StationController::UpgradeQueue(int32_t price) {
  auto& gems = _container.Get<HardCurrencyManager>();
  if (!gems.CanAfford(price)) return OfferGems();
  // The machine is asked before the gems are spent, so a refused upgrade costs nothing.
  if (!_machine.UpgradeQueueSize()) return ShowNotice(_wording.MaxedDialog);
  gems.SpendHC(price, _wording.UpgradePurpose);
  ShowQueueUpgradeCost();
  ShowQueue();
  _gameServerData.SaveState(false);
}

void StationController::OfferGems() {
  if (!_popupGate.Enter()) return;
  // The router is fetched when the callback is made, so nothing of this window is needed once
  // OnCloseRequested has run.
  const auto goToShop = [this, &router = _container.Get<InputController>()] {
    OnCloseRequested();
    router.TriggerButton(ButtonIDs::SHOP, {.SubMenu = "HC"});
  };
  _popupController.ShowNotEnoughHC(_popupController.CurrentScene, _popupController.CurrentView, {*this, goToShop},
                                   _popupGate.Leave(*this));
}

void StationController::ShowNotice(const std::string& dialog) {
  if (!_popupGate.Enter()) return;
  _popupController.ShowDialog(
      {.Title = dialog + "_TITLE", .Message = dialog + "_DESC", .OnCloseTap = _popupGate.Leave(*this)});
}

void StationController::Report(std::string_view interactionID) const {
  _container.Get<InteractionEventManager>().ObserveInteraction(interactionID, 1);
}
