/*
 * Rolls a random name and motto for a new player and writes them into the profile, then has the
 * view redraw. Fill connects the two buttons and rolls both at once, so the window doesn't wait
 * for a tap to have something to show. Each roll asks NameManager for entries through callbacks,
 * and SetName or SetMotto turns these into text in the player's language before storing them.
 */
#include "profile/controller/creation/profile_creation_controller.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/name_manager.h"
#include "profile/model/player_names.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

ProfileCreationController::ProfileCreationController(Container& container)
    : WindowController(container, UIScene::ProfileCreationUI, "ProfileCreationUI"),
      _gameServerData(container.Get<GameServerData>()),
      _questManager(container.Get<InteractionEventManager>()),
      _nameManager(container.Get<NameManager>()),
      _localisationManager(container.Get<ILocalisationManager>()),
      _audioInterface(container.Get<IAudioInterface>()) {
  OnCloseRequested.Add(*this, [this] {  // the first tutorial waits for that
    _questManager.ObserveInteraction(InteractionIDs::UPDATE_PROFILE_NAME, 1);
  });
}

void ProfileCreationController::Fill(IProfileCreationView& view) {
  view.OnRandomiseNameRequested.Add<&ProfileCreationController::RollName>(*this);
  view.OnRandomiseMottoRequested.Add<&ProfileCreationController::RollMotto>(*this);
  RollName();
  RollMotto();
}

void ProfileCreationController::RollName() {
  _audioInterface.PlayOneShot("event:/SFX/UI/Randomise");
  // The steps are written last to first, as each needs the next one: title, then first name, then
  // surname. They capture their strings by value, since an answer may come after RollName has
  // returned. SetName runs only when all three are there, so no half-made name reaches the
  // profile.
  const auto rollSurname = [this](const std::string& title, const std::string& first) {
    _nameManager.GetRandomSurname({*this, [=, this](const std::string& surname) { SetName(title, first, surname); }});
  };
  const auto rollFirstName = [=, this](const std::string& title) {
    _nameManager.GetRandomFirstName({*this, [=](const std::string& first) { rollSurname(title, first); }});
  };
  _nameManager.GetRandomTitle({*this, rollFirstName});
}

void ProfileCreationController::SetName(const std::string& title, const std::string& firstName,
                                        const std::string& surname) {
  // The rolled values are entries, not finished words, so each is looked up before Compose joins
  // them by the rules of the language.
  const auto text = [this](const std::string& entry) { return PlayerNames::TextOf(entry, _localisationManager); };
  _gameServerData.ProfileData.PlayerName =
      PlayerNames::Compose(text(title), text(firstName), text(surname), _localisationManager.Language());
  _view->UpdateUI();
}

void ProfileCreationController::RollMotto() {
  _audioInterface.PlayOneShot("event:/SFX/UI/Randomise");
  _nameManager.GetRandomMotto({*this, [this](const std::string& motto) { SetMotto(motto); }});
}

void ProfileCreationController::SetMotto(const std::string& motto) {
  _gameServerData.ProfileData.PlayerMotto = PlayerNames::TextOf(motto, _localisationManager);
  _view->UpdateUI();
}
