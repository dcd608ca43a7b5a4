/*
 * Lets a guide explain the score before the count-in, and hangs the tray on the master game
 * controller instead of on this one.
 */
#include "livestream/controller/tutorial/live_stream_controller_tutorial.h"

#include "tutorial/controller/guidance/guidance_controller.h"

void LiveStreamController_Tutorial::InGameUILoaded(ILiveStreamInGameView&) {
  const Callback<> openTray(*this, [this] { OpenTray(_container.Get<IMasterGameController>()); });
  _container.Get<GuidanceController>().ShowGuidanceAvatar("LS_SCORE", {*this, [this, openTray] { CountIn(openTray); }});
}
