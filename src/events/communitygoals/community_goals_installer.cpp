/*
 * Connects the community goals event and its views to the scene's container. One installer binds
 * the save record and the event, the other the factories that copy the window, the stub and the
 * goal views from their templates. The function at the end makes the installers, the event and two
 * of its views known to scene files.
 */
#include "events/communitygoals/community_goals_installer.h"

#include "engine/scene/files/component_types.h"
#include "events/common/event_installer.h"
#include "events/common/view/event_view_installer.h"
#include "events/communitygoals/controller/community_goals_event.h"
#include "events/communitygoals/view/community_goal_view.h"
#include "events/communitygoals/view/community_goals_notice_board_window_view.h"

class CommunityGoalsEventControllerInstaller
    : public EventInstaller<CommunityGoalsEvent, IEventScheduleDataAccess, IRemainingTimeProvider,
                            IEventSharedDataAccess<CommunityGoalsEventTuningData, CommunityGoalsEventSaveData>> {
 public:
  void Install(Container& scene) override {
    // The base class binds just the event, so its save record is added here.
    scene.Bind<CommunityGoalsEventSaveData>();
    EventInstaller::Install(scene);
  }
};

class ViewInstaller_CommunityGoalsEvent : public EventViewInstaller {
 public:
  void Install(Container& scene) override {
    // The window and the stub are bound under the interfaces by which the window controller and
    // PublicGoalsEvent ask for them.
    BindViewFactory<ICommunityGoalsNoticeBoardWindowView>(scene, CommunityGoalsNoticeBoardWindowViewPrefab);
    BindViewFactory<INoticeBoardStubView>(scene, CommunityGoalsNoticeBoardStubViewPrefab);
    BindViewFactory<CommunityGoalView>(scene, CommunityGoalViewPrefab);
  }

 private:
  Template CommunityGoalsNoticeBoardWindowViewPrefab, CommunityGoalsNoticeBoardStubViewPrefab, CommunityGoalViewPrefab;
  DESCRIBE(CommunityGoalsNoticeBoardWindowViewPrefab, CommunityGoalsNoticeBoardStubViewPrefab, CommunityGoalViewPrefab)
};

void AddCommunityGoalsComponents() {
  ComponentTypes::Add<CommunityGoalsEventControllerInstaller, ViewInstaller_CommunityGoalsEvent>();
  ComponentTypes::Add<CommunityGoalsEvent, CommunityGoalsNoticeBoardWindowView, CommunityGoalView>();
}
