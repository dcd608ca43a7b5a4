#include "events/communitygoals/community_goals_installer.h"

#include "engine/scene/files/component_types.h"
#include "events/common/view/event_view_installer.h"
#include "events/communitygoals/controller/community_goals_event.h"
#include "events/communitygoals/view/community_goal_view.h"
#include "events/communitygoals/view/community_goals_notice_board_window_view.h"

class CommunityGoalsEventControllerInstaller : public Installer {
 public:
  void Install(Container& scene) override {
    using SharedData = IEventSharedDataAccess<CommunityGoalsEventTuningData, CommunityGoalsEventSaveData>;
    scene.Bind<CommunityGoalsEventSaveData>();
    scene.BindInstance<CommunityGoalsEvent, IEventScheduleDataAccess, IRemainingTimeProvider, SharedData>(*EventPrefab);
  }

 private:
  Handle<CommunityGoalsEvent> EventPrefab;
  DESCRIBE(EventPrefab)
};

class ViewInstaller_CommunityGoalsEvent : public EventViewInstaller {
 public:
  void Install(Container& scene) override {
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
