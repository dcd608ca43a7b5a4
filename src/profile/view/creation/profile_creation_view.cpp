/*
 * Shows the name and motto from GameServerData and passes on requests for new ones. It rolls
 * nothing itself, so whoever answers must change the profile before calling UpdateUI.
 */
#include "profile/view/creation/profile_creation_view.h"

#include "app/state/game_server_data.h"

void ProfileCreationView::Initialise(Container&) {
  _randomiseNameButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnRandomiseNameRequested(); });
  _randomiseMottoButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnRandomiseMottoRequested(); });
}

void ProfileCreationView::UpdateUI() {
  const PlayerProfileData& profile = GetContainer().Get<GameServerData>().ProfileData;
  _nameDisplay->SetText(profile.PlayerName);
  _namePlate->SetText(profile.PlayerName);
  _mottoDisplay->SetText(profile.PlayerMotto);
}
