/*
 * Makes the side notice that suits a reward. A factory named by the display parameters goes first;
 * if it gives none, the reward's type picks a template, a sound and a parameter class. Copy then
 * clones the template under the common parent, with the reward and display bound in the clone's
 * own container, where the notice looks them up. A reward without a notice gives null, which
 * callers must expect.
 */
#include "economy/view/notices/reward_item_side_view_factory.h"

#include "app/audio/i_audio_interface.h"
#include "app/settings/application_settings.h"
#include "economy/model/rewards/reward_display_params.h"
#include "economy/model/rewards/reward_item_params.h"
#include "economy/view/interfaces/i_reward_item_side_view_dynamic_factory.h"
#include "engine/core/log/log.h"

// Keeps the parent's address, so that object must outlive the factory.
RewardItemSideViewFactory::RewardItemSideViewFactory(Container& container, Templates templates, Object& parent)
    : _applicationSettings(container.Get<ApplicationSettings>()),
      _audioInterface(container.Get<IAudioInterface>()),
      _dynamicFactory(container.Get<IRewardItemSideViewDynamicFactory>()),
      _templates(std::move(templates)),
      _parent(&parent) {}

template <class Params>
Handle<IRewardItemSideView> RewardItemSideViewFactory::Copy(const Template& notice, std::string_view sound,
                                                            const std::shared_ptr<RewardItemBaseParams>& rewardParams,
                                                            const RewardDisplayParams& display) const {
  // An empty sound means a silent notice, as for dog skins.
  if (!sound.empty()) _audioInterface.PlayOneShot(sound);
  // The reward's class has to match what its RewardType promises; otherwise there is no notice.
  const std::shared_ptr<Params> params = std::dynamic_pointer_cast<Params>(rewardParams);
  if (!params) return nullptr;
  // Binds the reward under its concrete class, the key by which TakeReward asks for it. Params
  // here and in the notice's Initialise must therefore be the same class.
  const auto bind = [&](Container& own) {
    own.BindMade<Params>([params] { return params; });
    // Captures a copy of the display, since the caller's reference need not last beyond this call.
    own.BindMade<RewardDisplayParams>([display] { return std::make_shared<RewardDisplayParams>(display); });
  };
  return notice.Copy(*_parent, bind).template Get<IRewardItemSideView>();
}

Handle<IRewardItemSideView> RewardItemSideViewFactory::Create(std::shared_ptr<RewardItemBaseParams> reward,
                                                              const RewardDisplayParams& display) {
  // Passes a copy of the shared pointer, as the reward is still needed below. A blank or
  // unregistered name gives null and falls through to the standard notices.
  if (const auto named = _dynamicFactory.Create(reward, display, *_parent)) return named;
  // The text is built just for verbose logging, and a null reward is allowed here.
  if (_applicationSettings.VerboseDebugLogging())
    Log::Plain("Creating View for Reward " + (reward ? reward->ToString() : "NULL"));
  constexpr std::string_view ItemSound = "event:/SFX/Rewards/RewardItem";
  // A null reward is treated as Unknown, which has no case and so ends in the default with null.
  switch (reward ? reward->RewardType() : RewardTypes::Unknown) {
    case RewardTypes::Item:
      return Copy<RewardItemItemParams>(_templates.Item, ItemSound, reward, display);
    case RewardTypes::Furniture:
      return Copy<RewardItemFurnitureParams>(_templates.Furniture, ItemSound, reward, display);
    case RewardTypes::DonationPackage:
      return Copy<RewardItemDonationPackageParams>(_templates.DonationPackage, ItemSound, reward, display);
    case RewardTypes::DogSkin:
      return Copy<RewardItemDogSkinParams>(_templates.DogSkin, {}, reward, display);
    case RewardTypes::ToDo:
      return Copy<RewardItemToDoParams>(_templates.ToDo, "event:/SFX/Rewards/RewardToDo", reward, display);
    case RewardTypes::Notification:
      return Copy<RewardItemNotificationParams>(_templates.Notification, "event:/SFX/Rewards/RewardNotification",
                                                reward, display);
    // Both kinds share one template and one parameter class.
    case RewardTypes::Recipe:
    case RewardTypes::UnlockRecipe:
      return Copy<RewardItemRecipeParams>(_templates.Recipe, ItemSound, reward, display);
    case RewardTypes::Buff:
      return Copy<RewardItemBuffParams>(_templates.Buff, ItemSound, reward, display);
    // Gives null like the default, but logs an error, while other types without a notice pass
    // silently.
    case RewardTypes::Loyalty:
      Log::Error("Tried to create loyalty side display when no longer supported");
      return nullptr;
    default:
      return nullptr;
  }
}
