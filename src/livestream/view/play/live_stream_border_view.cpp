/*
 * Sets the streaming player's avatar and name once, at the start.
 */
#include "livestream/view/play/live_stream_border_view.h"

#include "app/state/game_server_data.h"

void LiveStreamBorderView::OnStart() {
  _avatar->CreateAvatarIfMade();
  _name->SetText(GetContainer().Get<GameServerData>().ProfileData.PlayerName);
}
