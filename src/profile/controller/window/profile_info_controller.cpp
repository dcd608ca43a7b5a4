/*
 * Lets the player roll a title, first name, surname and motto, and keeps each roll as a draft
 * until it is accepted. RegisterView must run first, since it stores the view that the rest writes
 * to. Accepting copies the drafts into the profile, saves, updates the view and reports the deed
 * to the quests. The avatar editor opens as a child, one at a time.
 */
#include "profile/controller/window/profile_info_controller.h"

#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/name_manager.h"
#include "profile/controller/editor/avatar_master_controller.h"
#include "profile/model/player_names.h"
#include "profile/model/posts.h"
#include "profile/view/interfaces/i_profile_info_view.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

ProfileInfoController::ProfileInfoController(Container& container)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _nameManager(container.Get<NameManager>()),
      _questManager(container.Get<InteractionEventManager>()),
      _localisationManager(container.Get<ILocalisationManager>()) {}

void ProfileInfoController::RegisterView(Handle<IProfileInfoView> profileInfoView) {
  using namespace InteractionIDs;
  using View = IProfileInfoView;
  _profileInfoView = profileInfoView;
  View& view = *profileInfoView;
  // Each call ties one button to its draw method, its quest ID, its draft and the view method that
  // shows it.
  RollOn(view.OnTitleRequested, &NameManager::GetRandomTitle, PROFILE_RANDOM_TITLE, _tempTitle, &View::UpdateTitle);
  RollOn(view.OnFirstNameRequested, &NameManager::GetRandomFirstName, PROFILE_RANDOM_FIRST, _tempFirstName,
         &View::UpdateFirstName);
  RollOn(view.OnSurnameRequested, &NameManager::GetRandomSurname, PROFILE_RANDOM_LAST, _tempSurname,
         &View::UpdateSurname);
  RollOn(view.OnMottoRequested, &NameManager::GetRandomMotto, PROFILE_RANDOM_MOTTO, _tempMotto, &View::UpdateMotto);
  view.OnNameAcceptRequested.Add<&ProfileInfoController::AcceptName>(*this);
  view.OnMottoAcceptRequested.Add<&ProfileInfoController::AcceptMotto>(*this);
  view.OnAvatarGenerationRequested.Add<&ProfileInfoController::OpenAvatarUI>(*this);

  // Placeholders until the first roll; ShowProfile comes after them, so that a stored name or
  // motto has the last word.
  view.UpdateTitle(_localisationManager.GetString("PROFILE_CHOOSE"));
  view.UpdateFirstName(_localisationManager.GetString("PROFILE_YOUR"));
  view.UpdateSurname(_localisationManager.GetString("PROFILE_NAME"));
  view.UpdateMotto(_localisationManager.GetString("PROFILE_MOTTO_MESSAGE"));
  UpdatePosts();
  ShowProfile();
}

// The deed is reported at once; the entry may wait for its list.
void ProfileInfoController::RollOn(Event<>& request, DrawEntry draw, std::string_view interactionID, Rolled& rolled,
                                   ShowText show) {
  // Runs when the entry arrives, which may be after this method has returned. The draft is
  // therefore captured by reference and must be a member; draw and show are member pointers, which
  // std::invoke applies to the manager and the view.
  const auto take = [this, &rolled, show](const std::string& entry) {
    rolled = PlayerNames::TextOf(entry, _localisationManager);
    std::invoke(show, *_profileInfoView, *rolled);
  };
  // Copies its captures, but interactionID is only a view of its characters, so what is passed in
  // must outlive the handler, as a constant does.
  request.Add(*this, [=, this] {
    std::invoke(draw, _nameManager, Callback<std::string>(*this, take));
    _questManager.ObserveInteraction(interactionID, 1);
  });
}

void ProfileInfoController::UpdatePosts() {
  _profileInfoView->UpdatePostNumber(Posts::CountWritten(_gameServerData.ProfileData));
}

void ProfileInfoController::ShowProfile() {
  const PlayerProfileData& profile = _gameServerData.ProfileData;
  // An empty name means that none has been accepted yet, so the player is offered the rolling
  // instead. The motto follows the same rule on its own: a player may have a name and still be
  // choosing a motto.
  if (profile.PlayerName.empty())
    _profileInfoView->NameGenerationDisplay(true);
  else
    _profileInfoView->SetName(profile.PlayerName);
  if (profile.PlayerMotto.empty())
    _profileInfoView->MottoGenerationDisplay(true);
  else
    _profileInfoView->SetMotto(profile.PlayerMotto);
  if (profile.Avatar.Count() > 0) _profileInfoView->GetAvatarDisplayView();
}

void ProfileInfoController::AcceptName() {
  // All three parts must have been rolled: with a title and a first name but no surname, the tap
  // does nothing.
  if (!_tempTitle || !_tempFirstName || !_tempSurname) return;
  const std::string name =
      PlayerNames::Compose(*_tempTitle, *_tempFirstName, *_tempSurname, _localisationManager.Language());
  // Two spaces are what three empty parts joined by single spaces come to, so such a name counts
  // as empty as well.
  if (name.empty() || name == "  ") return;
  // Stored before the save, so that the save includes it.
  _gameServerData.ProfileData.PlayerName = name;
  _gameServerData.SaveState(false);
  _profileInfoView->SetName(name);
  _questManager.ObserveInteraction(InteractionIDs::UPDATE_PROFILE_NAME, 1);
}

void ProfileInfoController::AcceptMotto() {
  // Tells apart no roll yet and a roll that gave an empty text; neither is accepted. The order
  // matters, as the draft may be read only if there is one.
  if (!_tempMotto || _tempMotto->empty()) return;
  _gameServerData.ProfileData.PlayerMotto = *_tempMotto;
  _gameServerData.SaveState(false);
  _profileInfoView->SetMotto(*_tempMotto);
  _questManager.ObserveInteraction(InteractionIDs::UPDATE_PROFILE_MOTTO, 1);
}

void ProfileInfoController::OpenAvatarUI() {
  if (_avatarMasterController) return;
  _avatarMasterController = _container.Get<AvatarMasterController::Factory>()();
  // Attached before the child starts, so that no request to close is missed.
  _avatarMasterController->OnCloseRequested.Add<&ProfileInfoController::CloseAvatarUI>(*this);
  InitialiseChildController(*_avatarMasterController);
}

void ProfileInfoController::CloseAvatarUI() {
  // The slot is emptied so that the editor can be opened again, then the card's avatar display is
  // requested anew.
  std::exchange(_avatarMasterController, nullptr)->Destroy();
  _profileInfoView->GetAvatarDisplayView();
}

void ProfileInfoController::Cleanup() {
  // The view is missing if RegisterView was never called.
  if (_profileInfoView) _profileInfoView->DestroySelf();
}
