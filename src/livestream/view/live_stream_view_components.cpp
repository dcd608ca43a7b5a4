/*
 * Registers the component types by which scene files can build the stream's views. There is one
 * call for the button and one for each window, and nothing else is set up here: binding templates
 * is left to the installers when they run.
 */
#include "livestream/view/live_stream_view_components.h"

#include "engine/scene/files/component_types.h"
#include "livestream/view/hud/live_stream_button_view.h"
#include "livestream/view/launch/live_stream_launch_ui_view.h"
#include "livestream/view/launch/live_stream_npc_display.h"
#include "livestream/view/launch/view_installer_launch.h"
#include "livestream/view/level_select/live_stream_level_select_ui_view.h"
#include "livestream/view/level_select/view_installer_level_select.h"
#include "livestream/view/play/live_stream_border_view.h"
#include "livestream/view/play/live_stream_in_game_power_display.h"
#include "livestream/view/play/live_stream_in_game_view.h"
#include "livestream/view/play/live_stream_request_positioner.h"
#include "livestream/view/play/view_installer_live_stream.h"
#include "livestream/view/summary/live_stream_summary_view.h"
#include "livestream/view/summary/view_installer_summary_view.h"

// A new component that a scene file is to name belongs in the list of its window.
void AddLiveStreamViewComponents() {
  ComponentTypes::Add<LiveStreamButtonView>();
  // The installer leads the list, followed by the window and then the cards and stubs for which
  // the installer binds templates.
  ComponentTypes::Add<ViewInstaller_LevelSelect, LiveStreamLevelSelectUIView, LevelCardView, BossLevelCardView,
                      LiveStreamBossLockedStub, LiveStreamRewardThreadStub, InfoPopupSource>();
  ComponentTypes::Add<ViewInstaller_Launch, LiveStreamLaunchUIView, LiveStreamLaunchInfoView, LiveStreamNPCDisplay,
                      LiveStreamDogDisplay, LiveStreamLaunchItemChoiceView, LiveStreamLaunchItemSelectView,
                      LiveStreamLaunchItemSelectStub>();
  // LiveStreamPowerDisplay and LiveStreamInGamePowerDisplay both stand here although one derives
  // from the other, since a template argument names exactly one type.
  ComponentTypes::Add<ViewInstaller_LiveStream, LiveStreamInGameView, LiveStreamRequestView,
                      LiveStreamRequestPositioner, LiveStreamScoreBar, LiveStreamGoalPositioner, LiveStreamPowerDisplay,
                      LiveStreamInGamePowerDisplay, LiveStreamBorderView>();
  ComponentTypes::Add<ViewInstaller_SummaryView, LiveStreamSummaryView, LiveStreamSummaryPanelView,
                      LiveStreamRewardPanelView, LiveStreamRewardStub, LiveStreamLevelUpView, LiveStreamLevelUpStub>();
}
