/*
 * Binds the models behind quests, letters, tasks and unlocks into a scene's container, then adds
 * the checklist manager and the computer button's alert for scenes that have a HUD. The alert
 * reads managers bound by InstallQuestModels, so both functions have to be applied before it is
 * first asked.
 */
#include "quests/quests_installer.h"

#include "engine/core/run/container.h"
#include "engine/scene/files/component_types.h"
#include "quests/model/commands/quest_command_manager.h"
#include "quests/model/commands/unlock_command_manager.h"
#include "quests/model/generation/quest_character_generator.h"
#include "quests/model/generation/quest_generator.h"
#include "quests/model/generation/task_reward_generator.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/letters/email_chain_manager.h"
#include "quests/model/letters/email_claim_manager.h"
#include "quests/model/letters/email_entry_manager.h"
#include "quests/model/letters/quest_character_manager.h"
#include "quests/model/letters/quest_manager.h"
#include "quests/model/letters/quest_text_builder.h"
#include "quests/model/level_up_manager.h"
#include "quests/model/progress/milestone_checklist_manager.h"
#include "quests/model/routine/quest_gacha_box_manager.h"
#include "quests/model/routine/routine_quest_manager.h"
#include "quests/model/tasks/task_manager.h"
#include "quests/model/tasks/task_text_formatter.h"
#include "quests/model/unlock_manager.h"
#include "quests/view/star_box/email_gacha_box_display.h"
#include "ui/hud/hud_features.h"

// Views depend on these bindings as well: ComputerView takes InteractionEventManager,
// EmailChainManager and TaskTextFormatter from its container.
void InstallQuestModels(Container& scene) {
  scene.Bind<InteractionEventManager>();
  scene.Bind<LevelUpManager>();
  scene.Bind<UnlockManager>();
  scene.Bind<UnlockCommandManager>(Container::When::Start);

  scene.Bind<TaskManager>(Container::When::Start);
  scene.Bind<TaskTextFormatter>();
  scene.Bind<EmailEntryManager>();
  scene.Bind<EmailChainManager>();
  scene.Bind<EmailClaimManager>();
  scene.Bind<QuestCharacterManager>();
  scene.Bind<QuestTextBuilder>();
  // The only binding here that names an interface beside the class, for users that know just
  // IQuestManager.
  scene.Bind<QuestManager, IQuestManager>();
  scene.Bind<QuestCommandManager>(Container::When::Start);

  scene.Bind<TaskGenerator>();
  scene.Bind<TaskRewardGenerator>();
  scene.Bind<QuestCharacterGenerator>();
  scene.Bind<QuestGenerator>();
  scene.Bind<RoutineQuestManager>();
  scene.Bind<QuestGachaBoxManager>(Container::When::Start);
  scene.Bind<MilestoneChecklistFactory>();
}

void InstallQuestControllers(Container& scene) {
  // MilestoneChecklistHUDButtonFactory fetches this manager while initialising, so a scene with
  // that button needs this binding.
  scene.Bind<MilestoneChecklistManager>();
  // The managers are fetched whenever the alert is asked, not while installing. The scene is held
  // by reference and must outlive the alert. The box is asked about only if no email calls for
  // attention.
  scene.Get<HudFeatures>().AddAlert(ButtonIDs::COMPUTER, [&scene] {
    return scene.Get<EmailChainManager>().CheckAllEmailsForAlert() || scene.Get<QuestGachaBoxManager>().CanClaimBox();
  });
}

void AddQuestComponents() { ComponentTypes::Add<EmailGachaBoxDisplay>(); }
