/*
 * Fills in the certificate when it starts: the player's name, and the current localised time
 * written by the date pattern from the localised texts.
 */
#include "ui/popups/popup_certificate_view.h"

#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/texts/i_localisation_manager.h"

void PopupCertificateView::OnStart() {
  Container& container = GetContainer();
  const std::string pattern = container.Get<ILocalisationManager>().GetString("SHORT_DATE_PATTERN");
  _name->SetText(container.Get<GameServerData>().ProfileData.PlayerName);
  _date->SetText(container.Get<TimeManager>().GetLocalisedTime().ToString(pattern));
}
