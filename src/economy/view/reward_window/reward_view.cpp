/*
 * Runs the reward window from the first reward to the request to close. AddReward queues rewards
 * and, unless a run is under way, loads the rig; its callback starts Animate. That makes the
 * entries from the queue, plays the rig's part for the display type while the window grows, and
 * then shows the collect button. The buttons pass on requests, to close or to double, and
 * AdWatched updates the entries that can be doubled. _isAnimating keeps one run at a time.
 */
#include "economy/view/reward_window/reward_view.h"

#include "economy/model/rewards/reward_item_params.h"
#include "economy/view/big_rewards/reward_rig_view.h"
#include "economy/view/reward_window/reward_item_view_factory.h"
#include "engine/core/log/log.h"
#include "engine/motion/tween.h"
#include "engine/scene/drawing/label.h"
#include "ui/buttons/button_view.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

constexpr float GrowTime = 0.566f, ParcelWait = 1.5f, LidTime = 0.1f, BalloonTime = 2.666f;

// Decides both the list that an entry goes to and whether AdWatched reaches it: SC is an item,
// while Loyalty goes with the unlocks.
bool CanBeDoubled(RewardTypes type) {
  return type == RewardTypes::HC || type == RewardTypes::SC || type == RewardTypes::Item;
}

}  // namespace

void RewardView::Initialise(Container&) {
  _rig = Owner().Find("RewardSpineGraphic")->Get<RewardRigView>();
  _rewardWindow = Owner().Find("RewardWindow");
  _itemHolder = _rewardWindow->Find("RewardItems");
  _unlockListHolder = _rewardWindow->Find("RewardUnlockList");
  _collectButtonFrame = _rewardWindow->Find("CollectButtonFrame");
  _freeButtonFrame = _rewardWindow->Find("FreeButtonFrame");

  const auto onTap = [this](std::string_view button, void (RewardView::*handle)()) {
    // Ties the handler to this view. The close and collect buttons share one handler, so both ask
    // to close.
    _rewardWindow->Find(button)->Get<ButtonView>()->OnButtonTap.Add(*this, [=, this](auto&) { (this->*handle)(); });
  };
  onTap("CloseButton", &RewardView::HandleCollectButtonPress);
  onTap("CollectButtonFrame/CollectButton", &RewardView::HandleCollectButtonPress);
  onTap("FreeButtonFrame/FreeButton", &RewardView::HandleFreeButtonPress);
  // Both stay hidden at first: CreateEntries decides on the free button, and the end of Animate
  // brings the collect button.
  _collectButtonFrame->SetActive(false);
  _freeButtonFrame->SetActive(false);
}

void RewardView::AddReward(std::shared_ptr<RewardItemBaseParams> rewardParams,
                           const RewardDisplayParams& rewardDisplayParams) {
  if (!_rewardDisplayParams) _rewardDisplayParams = rewardDisplayParams;
  _rewardItems.push_back(std::move(rewardParams));
  if (!rewardDisplayParams.Title.empty()) SetRewardTitle(rewardDisplayParams.Title);
  // Gives back the old value: the first call gets false and goes on, while a call during the run
  // gets true and leaves its reward in the queue.
  if (std::exchange(_isAnimating, true)) return;

  RewardDisplayParams look{_rewardDisplayParams->DisplayType};  // a parcel is always the plain one here
  if (look.DisplayType == RewardDisplayTypes::DOG) look.SetDogID(_rewardDisplayParams->TargetID);
  // The callback ignores its flag, so the animation starts whichever value it gets.
  _rig->Load(look, {*this, [this](bool) { Start(Animate()); }});
}

void RewardView::SetRewardTitle(std::string_view title) {
  _rewardWindow->Find("TitleHolder/TitleText")->Get<Label>()->SetText(ToUpper(title));
}

Task RewardView::Animate() {
  // Shrunk to nothing before the entries are made, so that they are first seen when GrowWindow
  // scales it up.
  _rewardWindow->SetLocalScale(0);
  co_await NextFrame();
  CreateEntries();
  co_await PlayLook();
  // From here on an AddReward starts a new run instead of just queueing.
  _isAnimating = false;
  co_await NextFrame();
  ShowCollectButton();
}

void RewardView::CreateEntries() {
  const RewardItemViewFactory& factory = Owner().GetContainer().Get<RewardItemViewFactory>();
  // Takes the queue and leaves it empty, so a later run doesn't make entries for the same rewards
  // again.
  for (const auto& reward : std::exchange(_rewardItems, {})) {
    const Handle<IRewardItemView> entry = factory.Create(*reward);
    // Some kinds have no entry; they are passed over without a trace in the window.
    if (!entry) continue;
    const bool isItem = CanBeDoubled(reward->RewardType());
    entry->SetParent(isItem ? *_itemHolder : *_unlockListHolder);
    if (isItem) _rewardItemViews.push_back(entry);
    _toAnimate.push_back(entry);
  }
  _itemHolder->SetActive(!_rewardItemViews.empty());
  _unlockListHolder->SetActive(!_unlockListHolder->Children().empty());
  // Offered when there is something to double, except in the shop's display.
  _freeButtonFrame->SetActive(!_rewardItemViews.empty() &&
                              _rewardDisplayParams->DisplayType != RewardDisplayTypes::SHOP);
}

Task RewardView::PlayLook() {
  switch (_rewardDisplayParams->DisplayType) {
    // The window starts to grow after 1.5 + 0.1 = 1.6 s, and the open loop begins 0.566 s later,
    // at 2.166 s.
    case RewardDisplayTypes::PARCEL:
      _rig->Play("Closed", Repeat::Once);
      co_await Seconds(ParcelWait);
      _rig->Play("Open", Repeat::Once);
      co_await Seconds(LidTime);
      GrowWindow();
      co_await Seconds(GrowTime);
      _rig->Play("Open_Idle", Repeat::Loop);
      break;
    case RewardDisplayTypes::LEVELUP:
      _rig->Play("Baloon", Repeat::Once);
      GrowWindow();
      // Waits for the balloon and not for the window, which is full size after 0.566 of these
      // 2.666 s.
      co_await Seconds(BalloonTime);
      _rig->Play("Idle", Repeat::Loop);
      break;
    default:
      GrowWindow();
      co_await Seconds(GrowTime);
  }
}

void RewardView::GrowWindow() {
  Tween::Scale(*_rewardWindow, 1, GrowTime, Ease::OutBack);
  // Emptied as it is read, so an entry animates once. The tasks run side by side and aren't
  // awaited, so the look's timing doesn't depend on them.
  for (const Handle<IRewardItemView>& entry : std::exchange(_toAnimate, {})) Start(entry->Animate());
}

void RewardView::HandleCollectButtonPress() {
  Log::Plain("RewardUI request to close in view");
  OnCloseRequested();
}

void RewardView::HandleFreeButtonPress() {
  Log::Plain("RewardUI request double rewards");
  // Hidden before the request goes out, so that a second tap can't follow at once.
  _freeButtonFrame->SetActive(false);
  OnFreeButtonPressed();
}

void RewardView::AdWatched() {
  // Changes what is shown and no amounts; currency entries reveal their double text here.
  for (const Handle<IRewardItemView>& entry : _rewardItemViews) entry->ShowDouble();
}

void RewardView::DestroySelf() {
  Owner().GetContainer().Get<ISceneLoader>().UnloadUIAsync(UIScene::RewardBigUI, nullptr);
}
