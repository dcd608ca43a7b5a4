/*
 * Brings the shared parts of all events into a scene. Install binds the event manager and the
 * notice board controller, and AddComponents makes the view types known for scene files. The HUD's
 * board button is bound separately by an installer component, so a scene without that component
 * still has a board controller, only no button.
 */
#include "events/lt_event_installer.h"

#include "engine/scene/files/component_types.h"
#include "events/bakeoff/bake_off_installer.h"
#include "events/common/view/basic_event_currency_display.h"
#include "events/common/view/basic_event_notification_badge.h"
#include "events/common/view/event_start_popup_view.h"
#include "events/common/view/event_view_installer.h"
#include "events/common/view/remaining_time_view.h"
#include "events/communitygoals/community_goals_installer.h"
#include "events/core/lt_event_manager.h"
#include "events/fundraiser/fundraiser_installer.h"
#include "events/jigsaw/jigsaw_installer.h"
#include "events/loginbonus/login_bonus_installer.h"
#include "events/noticeboard/controller/notice_board_controller.h"
#include "events/noticeboard/view/notice_board_base_view.h"
#include "events/noticeboard/view/notice_board_left_panel_view.h"
#include "events/noticeboard/view/notice_board_stub_base.h"
#include "events/zurudebonus/zurude_bonus_installer.h"

// In a scene whose HUD shows the board's button.
class ViewInstaller_NoticeBoard : public EventViewInstaller {
 public:
  void Install(Container& scene) override {
    // NoticeBoardController looks this factory up when its first event registers and goes without
    // a button if it finds none.
    BindViewFactory<IExtensibleHUDNotifiableButtonElement>(scene, NoticeBoardLeftPanelButton);
  }

 private:
  Template NoticeBoardLeftPanelButton;
  DESCRIBE(NoticeBoardLeftPanelButton)
};

void LTEventInstaller::Install(Container& scene) {
  scene.Bind<LTEventManager, IEventNotificationSource>(Container::When::Start);
  scene.Bind<NoticeBoardController, INoticeBoardController>();
}

// Scene files can only use component types that have been added, so this has to run before such a
// file is read.
void LTEventInstaller::AddComponents() {
  ComponentTypes::Add<ViewInstaller_NoticeBoard, NoticeBoardBaseView, NoticeBoardStubBase, NoticeBoardLeftPanelView>();
  ComponentTypes::Add<BasicEventCurrencyDisplay, BasicEventNotificationBadge, CommonLeftPanelButton,
                      EventStartPopupView, RemainingTimeView>();
  AddBakeOffComponents();
  AddCommunityGoalsComponents();
  AddFundraiserComponents();
  AddLoginBonusComponents();
  AddJigsawComponents();
  AddZurudeBonusComponents();
}
