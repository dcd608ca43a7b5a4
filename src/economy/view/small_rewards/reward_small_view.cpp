/*
 * Sends each incoming reward one of three ways: into a notice that shows or waits already, into a
 * view made at once, or into the queue. Views report when they are done, and the handlers drop
 * them from their list and check whether the window can close; the end of a notice also lets
 * waiting rewards in. All these paths share the two lists, the queue and _isDestroyed, and
 * DestroySelf puts an end to them.
 */
#include "economy/view/small_rewards/reward_small_view.h"

#include <algorithm>
#include <stdexcept>

#include "economy/view/interfaces/i_score_view.h"

namespace {

// These float and take no slot, so a full list of notices is no reason to hold them back.
bool NeverWaits(RewardTypes type) {
  using enum RewardTypes;
  return type == HC || type == SC || type == Item || type == Loyalty || type == Furniture || type == DogSkin;
}

// A donation package floats too, yet it waits while the notices are full.
bool Floats(RewardTypes type) { return NeverWaits(type) || type == RewardTypes::DonationPackage; }

bool IsNotice(RewardTypes type) {
  return type == RewardTypes::ToDo || type == RewardTypes::Notification || type == RewardTypes::Buff;
}

bool TellOfTheSame(const RewardItemBaseParams& a, const RewardItemBaseParams& b) {
  return a.RewardType() == b.RewardType() && a.ItemID == b.ItemID;
}

}  // namespace

void RewardSmallView::Initialise(Container& container) {
  _rewardFloatingViewFactory = &container.Get<IRewardFloatingViewFactory>();
  _rewardItemSideViewFactory = &container.Get<IRewardItemSideViewFactory>();
}

void RewardSmallView::AddReward(std::shared_ptr<RewardItemBaseParams> rewardParams,
                                const RewardDisplayParams& rewardDisplayParams) {
  // The order counts: a showing notice is tried first, then a waiting one, and only a reward that
  // neither takes gets a view or a place in the queue.
  if (_isDestroyed || TryUpdateAlreadyShowing(*rewardParams, rewardDisplayParams) ||
      TryUpdateWaiting(rewardParams, rewardDisplayParams))
    return;
  // With three of three slots taken, a new Buff waits while HC floats at once.
  if (HasFreeSlot() || NeverWaits(rewardParams->RewardType()))
    CreateRewardView(rewardParams, rewardDisplayParams);
  else
    _rewardsToCreate.push_back({rewardDisplayParams, {std::move(rewardParams)}});
  // A kind that shows nothing, or a notice that the factory didn't make, can leave the window
  // empty here.
  CloseIfEmpty();
}

bool RewardSmallView::TryUpdateAlreadyShowing(const RewardItemBaseParams& rewardParams,
                                              const RewardDisplayParams& display) const {
  // A closing notice is passed over, as the new amount would vanish with it; the reward then goes
  // on as a new one.
  const auto same = std::ranges::find_if(_rewardItemSideBaseViews, [&](const auto& notice) {
    return !notice->IsClosing() && TellOfTheSame(notice->GetRewardParams(), rewardParams);
  });
  if (same == _rewardItemSideBaseViews.end()) return false;
  (*same)->UpdateAmountToShow(rewardParams.StartAmount, rewardParams.AddAmount);
  (*same)->ShowIcon(display);
  return true;
}

// A notice that still waits for its place begins with the latest count and picture.
bool RewardSmallView::TryUpdateWaiting(const std::shared_ptr<RewardItemBaseParams>& rewardParams,
                                       const RewardDisplayParams& display) {
  // Two waiting donation packages with the same item stay two, each with a view of its own.
  if (!IsNotice(rewardParams->RewardType())) return false;
  const auto same = std::ranges::find_if(_rewardsToCreate, [&](const RewardDisplayPayload& waiting) {
    return TellOfTheSame(*waiting.RewardItemParams.front(), *rewardParams);
  });
  // The waiting entry is overwritten where it stands, so it keeps its turn in the queue.
  if (same == _rewardsToCreate.end()) return false;
  *same = {display, {rewardParams}};
  return true;
}

void RewardSmallView::CreateRewardView(const std::shared_ptr<RewardItemBaseParams>& rewardParams,
                                       const RewardDisplayParams& display) {
  if (Floats(rewardParams->RewardType())) CreateFloating(rewardParams, display);
  if (IsNotice(rewardParams->RewardType())) CreateNotice(rewardParams, display);
}

void RewardSmallView::CreateFloating(const std::shared_ptr<RewardItemBaseParams>& rewardParams,
                                     const RewardDisplayParams& display) {
  const Handle<IRewardFloatingView> view = _rewardFloatingViewFactory->Create(rewardParams);
  _activeFloatingRewardViews.push_back(view);
  // This comes before SetPosition, which looks for room among the children of the new parent.
  view->SetParent(display.IsOverDialogs ? *_overDialogs : Owner());
  if (display.ShouldOverridePosition) view->SetPosition(display.OverridePosition);
  view->OnAnimationCompleted.Add<&RewardSmallView::HandleFloatingGone>(*this);
}

void RewardSmallView::CreateNotice(const std::shared_ptr<RewardItemBaseParams>& rewardParams,
                                   const RewardDisplayParams& display) {
  const Handle<IRewardItemSideView> notice = _rewardItemSideViewFactory->Create(rewardParams, display);
  if (!notice) return;
  notice->SetParent(*_window);
  notice->SetSiblingIndex(0);
  // Asked before the push, while an empty list still means that this notice is the first. Later
  // ones get leave to close when HandleNoticeGone finds them in front.
  if (_rewardItemSideBaseViews.empty()) notice->AllowClose();
  _rewardItemSideBaseViews.push_back(notice);
  // The captured pointer serves only to find the entry by address and is never followed.
  notice->OnCompletedAnimation.Add(*this, [this, gone = notice.Get()] { HandleNoticeGone(gone); });
}

void RewardSmallView::HandleFloatingGone(IRewardFloatingView& view) {
  std::erase_if(_activeFloatingRewardViews, [&](const auto& other) { return other.Get() == &view; });
  CloseIfEmpty();
}

// Not all that wait need the slot: a parcel floats, and other kinds show nothing.
void RewardSmallView::HandleNoticeGone(const IRewardItemSideView* notice) {
  std::erase_if(_rewardItemSideBaseViews, [&](const auto& other) { return other.Get() == notice; });
  while (HasFreeSlot() && !_rewardsToCreate.empty()) {
    // Taken out before its view is made, so that the queue no longer holds it if creating leads
    // back here.
    const RewardDisplayPayload next = std::move(_rewardsToCreate.front());
    _rewardsToCreate.pop_front();
    CreateRewardView(next.RewardItemParams.front(), next.RewardDisplayParams);
  }
  // The one in front may have its leave already, so AllowClose can reach the same notice twice.
  if (!_rewardItemSideBaseViews.empty()) _rewardItemSideBaseViews.front()->AllowClose();
  CloseIfEmpty();
}

// The queue needs no look as long as at least one slot is allowed: with no notice showing, nothing
// is left waiting.
void RewardSmallView::CloseIfEmpty() {
  if (!_isDestroyed && _activeFloatingRewardViews.empty() && _rewardItemSideBaseViews.empty()) OnCloseRequested();
}

void RewardSmallView::AdWatched() { throw std::logic_error("An ad shouldn't be watched on small rewards"); }

void RewardSmallView::DestroySelf() {
  // Set first, with the queue emptied next, so that a view that reports its end during the loops
  // neither brings in a new one nor asks to close.
  _isDestroyed = true;
  _rewardsToCreate.clear();
  // The loop runs over a list taken out of the member, so handlers that erase from the member
  // don't disturb it.
  for (const auto& notice : std::exchange(_rewardItemSideBaseViews, {}))
    if (notice) notice->DestroySelf();
  for (const auto& view : std::exchange(_activeFloatingRewardViews, {}))
    if (view) view->DestroySelf();
}
