/*
 * Binds each described template to the factory of one view type, so that code holding the
 * container can ask for a factory without knowing the template. Install has to run before the
 * first such request.
 */
#pragma once
#include "livestream/view/level_select/boss_level_card_view.h"
#include "livestream/view/level_select/live_stream_boss_locked_stub.h"
#include "quests/view/unlocks/unlock_view.h"
#include "ui/widgets/widget_templates.h"

// The templates of which the level select makes its cards.
class ViewInstaller_LevelSelect : public Installer {
 public:
  void Install(Container& container) override {
    BossLevelCardView::Factory::Bind(container, _bossCard);
    LevelCardView::Factory::Bind(container, _grindCard);
    LiveStreamBossLockedStub::Factory::Bind(container, _bossLockedStub);
    LiveStreamRewardThreadStub::Factory::Bind(container, _rewardThreadStub);
    // UnlockView goes through a free function that also takes this installer's owner.
    BindTemplateFactory<UnlockView>(container, _unlockView, Owner());
  }

 private:
  Template _bossCard, _grindCard, _bossLockedStub, _rewardThreadStub, _unlockView;
  DESCRIBE(_bossCard, _grindCard, _bossLockedStub, _rewardThreadStub, _unlockView)
};
