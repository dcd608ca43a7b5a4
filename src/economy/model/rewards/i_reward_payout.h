#pragma once

// The effect of a reward that is another service's business: a buff's, a parcel's. Callback, save and showing stay
// with the reward manager, which skips such a reward in a scene where nobody is bound for it.
//
//   scene.Bind<BuffManager, IRewardPayout<RewardItemBuffParams>>();
template <class Params>
struct IRewardPayout {
  virtual ~IRewardPayout() = default;
  virtual void GiveRewardPayout(const Params& reward) = 0;
};
