/*
 * Declares the popup for random pools, whose slots are sorted into two lists by whether their
 * thread can come out empty.
 */
#pragma once
#include "content/rows/rewards/random_pool_reward.h"
#include "ui/info/view/interfaces/i_popup_info_views.h"
#include "ui/info/view/popup_info_view.h"

// Shows what a pool may give: above what always comes, below what may also be nothing.
class PopupInfoRandomPoolView : public PopupInfoView, public IPopupInfoRandomPoolView {
 public:
  // A negative threadIndex asks for the whole pool.
  void SetItemInformation(const std::string& id, int32_t threadIndex) override;

 private:
  using Thread = RandomPoolReward::RandomPoolRewardThread;

  void ShowPool(const RandomPoolReward& pool, int32_t threadIndex);
  // With unpack each item gets its own slot; without it a choice of several shares one.
  void DisplayThread(const RandomPoolReward& pool, const Thread& thread, bool unpack);
  void ShowFilledLists(bool isSingleThread);

  Handle<Object> _singleThreadTitle, _nonGuaranteedTitle;
  Handle<Object> _content, _nonGuaranteedContent;
  DESCRIBE_MORE(PopupInfoView, _singleThreadTitle, _nonGuaranteedTitle, _content, _nonGuaranteedContent)
};
