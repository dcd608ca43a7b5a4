/*
 * Writes the sanctuary's current level into the label, on each update unless a derived class
 * overrides that.
 */
#include "livestream/view/play/live_stream_power_display.h"

#include "app/state/game_server_data.h"
#include "content/texts/shown_number.h"
#include "engine/core/run/container.h"

void LiveStreamPowerDisplay::ShowLevel() {
  _scoreText->SetText(ShownNumber(GetContainer().Get<GameServerData>().SanctuaryData.Level.Value()));
}
