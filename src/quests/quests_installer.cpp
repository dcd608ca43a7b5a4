#include "quests/quests_installer.h"

#include "engine/core/container.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/level_up_manager.h"
#include "quests/model/unlock_manager.h"

void InstallQuestModels(Container& scene) {
  scene.Bind<InteractionEventManager>();
  scene.Bind<LevelUpManager>();
  scene.Bind<UnlockManager>();
}
