/*
 * Turns the executor's buff factor into a percentage, so that 1.25 reads "+25%", and has the base
 * class write the level.
 */
#include "livestream/view/play/live_stream_in_game_power_display.h"

#include "content/texts/shown_number.h"
#include "engine/core/run/container.h"
#include "livestream/model/live_stream_executor.h"

void LiveStreamInGamePowerDisplay::OnCreate() {
  const float buff = GetContainer().Get<LiveStreamExecutor>().CalculateBuffFromLiveStreamPowerLevel();
  _bonusText->SetText(Format("+{0}%", {ShownNumber(RoundToInt((buff - 1) * 100))}));
  ShowLevel();
}
