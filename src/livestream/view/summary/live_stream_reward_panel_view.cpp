/*
 * Lays out the prizes of a finished stream and keeps in _selected what will be claimed. A fixed
 * prize is written there once, while a choice overwrites its own entry whenever its carousel
 * settles on another tile. Claim and close both send that list; the outcome decides which of the
 * buttons show.
 */
#include "livestream/view/summary/live_stream_reward_panel_view.h"

#include <algorithm>

#include "livestream/view/summary/live_stream_reward_stub.h"
#include "ui/buttons/refuses_tapping_on.h"
#include "ui/carousel/carousel.h"

void LiveStreamRewardPanelView::OnCreate() {
  for (const Handle<ButtonView>& button : {_claimButton, _closeButton})
    button->OnButtonTap.Add(*this, [this](IButtonView&) { OnCloseRequested(_selected); });
  _tryAgainButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnTryAgainRequested(); });
  _doubleButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnDoubleRewardsRequested(); });
}

void LiveStreamRewardPanelView::SetParams(const LiveStreamResult& result, const std::vector<RewardedThread>& rewards,
                                          bool canDouble) {
  // Tiles of an earlier call go first, or a second call would add to them.
  spawnNormalIn->DestroyChildren();
  spawnPlayerSelectIn->DestroyChildren();
  // One entry for each thread, empty ones included, so an index here is also an index into the
  // rewards.
  _selected.assign(rewards.size(), {});
  for (std::size_t i = 0; i < rewards.size(); ++i) {
    const RewardedThread& thread = rewards[i];
    if (thread.Items.empty()) continue;
    _selected[i] = thread.Items.front();
    if (thread.PlayerSelects)
      AddChoice(thread, i);
    else
      GetContainer().Get<LiveStreamRewardStub::Factory>().Create(*spawnNormalIn, _selected[i], thread.GoalIndex);
  }
  for (const Handle<Object>& place : {spawnNormalIn, spawnPlayerSelectIn}) place->SetActive(!place->Children().empty());
  _claimButton->Owner().Get<RefusesTappingOn>()->SetEnabled(spawnPlayerSelectIn->IsActiveSelf());  // it chooses
  // After the tiles are made, since it looks for a caption in each choice.
  ShowOutcome(result.Success(), canDouble);
}

// The first one, which counts until another is chosen, begins in the middle.
void LiveStreamRewardPanelView::AddChoice(const RewardedThread& thread, std::size_t index) {
  Carousel& carousel = *_carousel.Copy(*spawnPlayerSelectIn).GetInChildren<Carousel>();
  std::vector<InventoryItem> items = thread.Items;
  const std::ptrdiff_t middle = std::ssize(items) / 2;
  // The first item moves to the middle: A B C D E with middle 2 becomes D E A B C, and A stands at
  // 2.
  std::ranges::rotate(items, items.end() - middle);
  for (const InventoryItem& item : items) {
    Object& tile =
        GetContainer().Get<LiveStreamRewardStub::Factory>().Create(carousel.Owner(), item, thread.GoalIndex).Owner();
    // Read before AddItem, so it is the index which this tile is about to get.
    const auto place = static_cast<float>(carousel.Count());
    tile.GetOrAdd<Button>().Clicked.Add(carousel, [&carousel, place] { carousel.SetIndex(place); });
    // Item and index are captured by value, as the callback outlives the loop.
    carousel.AddItem(*tile.GetRect(), {*this, [=, this] { _selected[index] = item; }});
  }
  carousel.SetIndex(static_cast<float>(middle));
}

void LiveStreamRewardPanelView::ShowOutcome(bool isWon, bool canDouble) {
  _titleText->SetKeyAndUpdate(isWon ? "LS_SUMMARY_GOODSTREAM" : "LS_SUMMARY_BADSTREAM");
  _rewardContent->Alpha = isWon ? 1 : 0.5f;
  for (Object* choice : spawnPlayerSelectIn->Children()) choice->Find("Caption")->SetActive(isWon);
  _claimButton->SetVisible(isWon);
  _doubleButton->SetVisible(isWon && canDouble);
  _tryAgainButton->SetVisible(!isWon);
  _closeButton->SetVisible(!isWon);
  if (!isWon) StreamFailedDisplayed();
}

void LiveStreamRewardPanelView::SetRewardsDoubled(bool doubled) {
  // Hidden whatever the answer was, so the offer is made once.
  _doubleButton->SetVisible(false);
  if (doubled) _onDoubledEvent();
}
