/*
 * Declares the maker of side notices, which holds its services by reference, a set of templates to
 * copy, and the object that is their parent.
 */
#pragma once
#include "economy/view/interfaces/i_reward_item_side_view.h"
#include "engine/scene/files/references.h"

struct ApplicationSettings;
struct IAudioInterface;
struct IRewardItemSideViewDynamicFactory;

// Makes the notice of a reward: the one that its display names, else that of its type, with the type's sound.
class RewardItemSideViewFactory : public IRewardItemSideViewFactory {
 public:
  struct Templates {
    Template Buff, Item, Recipe, Furniture, DonationPackage, Notification, ToDo, DogSkin;
  };

  RewardItemSideViewFactory(Container& container, Templates templates, Object& parent);

  Handle<IRewardItemSideView> Create(std::shared_ptr<RewardItemBaseParams> rewardParams,
                                     const RewardDisplayParams& rewardDisplayParams) override;

 private:
  // Params appears in none of the arguments, so it can't be deduced and the call has to name it.
  template <class Params>
  Handle<IRewardItemSideView> Copy(const Template& notice, std::string_view sound,
                                   const std::shared_ptr<RewardItemBaseParams>& rewardParams,
                                   const RewardDisplayParams& display) const;

  // A plain reference, like the two below it, so what they refer to must outlive the factory.
  const ApplicationSettings& _applicationSettings;
  IAudioInterface& _audioInterface;
  IRewardItemSideViewDynamicFactory& _dynamicFactory;
  Templates _templates;
  Handle<Object> _parent;
};
