#pragma once
#include "economy/view/interfaces/i_reward_item_view.h"
#include "engine/scene/files/references.h"

struct RewardItemBaseParams;

// Makes the reward window's entry for a reward; none for the kinds that have no entry.
//
//   if (const auto entry = _entries->Create(reward)) entry->SetParent(*_list);
class RewardItemViewFactory {
 public:
  struct Templates {
    Template Currency, Item, Loyalty, Recipe, Dog, UnlockFunction, Furniture, DonationPackage, DogSkin;
  };

  RewardItemViewFactory(Templates templates, Object& firstParent)
      : _templates(std::move(templates)), _firstParent(&firstParent) {}

  Handle<IRewardItemView> Create(const RewardItemBaseParams& reward) const;

 private:
  Template TemplateFor(const RewardItemBaseParams& reward) const;

  Templates _templates;
  Handle<Object> _firstParent;
};
