/*
 * Turns a reward into a filled entry: the reward's type picks a template, the template is copied
 * under the first parent, and Setup fills the copy before the caller gets it. The caller then
 * moves it to its own list.
 */
#include "economy/view/reward_window/reward_item_view_factory.h"

#include "economy/model/rewards/reward_item_params.h"
#include "economy/view/reward_window/reward_item_base_view.h"
#include "engine/core/log/log.h"

Handle<IRewardItemView> RewardItemViewFactory::Create(const RewardItemBaseParams& reward) const {
  Log::Plain("Creating View for Reward " + reward.ToString());
  const Template pattern = TemplateFor(reward);
  if (!pattern) return nullptr;
  // The copy is dereferenced at once, so each template must carry a RewardItemBaseView.
  RewardItemBaseView& entry = *pattern.Copy(*_firstParent).Get<RewardItemBaseView>();
  entry.Setup(reward);
  return &entry;
}

Template RewardItemViewFactory::TemplateFor(const RewardItemBaseParams& reward) const {
  using enum RewardTypes;
  // clang-format off
  switch (reward.RewardType()) {
    case HC:
    case SC:                  return _templates.Currency;
    case Item:                return _templates.Item;
    case Loyalty:             return _templates.Loyalty;
    case Recipe:
    case UnlockRecipe:        return _templates.Recipe;
    case Dog:                 return _templates.Dog;
    case UnlockFunctionality: return _templates.UnlockFunction;
    case Furniture:           return _templates.Furniture;
    case DonationPackage:     return _templates.DonationPackage;
    case DogSkin:             return _templates.DogSkin;
    // Buff, for one, ends here: the empty template makes Create return null, which callers must
    // test.
    default:                  return {};
  }
  // clang-format on
}
