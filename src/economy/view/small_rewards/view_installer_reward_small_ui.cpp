/*
 * Binds the two factories that RewardSmallView asks its container for in Initialise.
 */
#include "economy/view/small_rewards/view_installer_reward_small_ui.h"

#include "economy/view/small_rewards/reward_floating_view.h"

void ViewInstaller_RewardSmallUI::Install(Container& window) {
  window.BindMade<InGameRewardFloatingViewFactory, IRewardFloatingViewFactory>(
      [this] { return std::make_shared<InGameRewardFloatingViewFactory>(_floating, Owner()); });
  window.BindMade<RewardItemSideViewFactory, IRewardItemSideViewFactory>([this, &window] {
    // Filled by position: the order must match the fields of Templates, and as all are of one
    // type, a swap would still compile.
    const RewardItemSideViewFactory::Templates templates{_buff,         _item, _recipe, _furniture, _donationPackage,
                                                         _notification, _toDo, _dogSkin};
    return std::make_shared<RewardItemSideViewFactory>(window, templates, Owner());
  });
}
