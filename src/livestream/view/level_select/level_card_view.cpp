/*
 * Shows a stream as a card with its prizes and reports when it is clicked. SetElements stores the
 * stream and then calls the virtual ShowStream, where a derived card can lay out its prizes
 * differently with the same two helpers, AddTile and AddOverrideDisplay.
 */
#include "livestream/view/level_select/level_card_view.h"

#include "engine/scene/files/scene_files.h"
#include "ui/info/view/pack_popup_source.h"

namespace {

constexpr float TimeBetweenTiles = 0.2f;

}  // namespace

void LevelCardView::SetElements(LiveStreamRef stream) {
  _levelBlob = std::move(stream);
  _buttonView->OnButtonTap.Add(*this, [this](IButtonView&) { OnClicked(_levelBlob); });
  GuaranteedRewardParent->DestroyChildren();
  // Without a generated level the card stays clickable but shows no prizes.
  if (_levelBlob->GennedLevel) ShowStream();
}

void LevelCardView::ShowStream() {
  // Wraps around: index 4 with 3 looks takes look 1. The check also prevents a division by zero.
  if (!_looks.empty()) _looks[_levelBlob->ThreadIndex % _looks.size()]->SetActive(true);
  float delay = 0;
  for (const LiveStreamRewardThread& thread : _levelBlob->RewardPool.RewardThreads) {
    if (thread.OverrideRewardDisplay.empty())
      AddTile(thread).StartAnimation(std::exchange(delay, delay + TimeBetweenTiles));
    else
      AddOverrideDisplay(thread);
  }
}

LiveStreamRewardThreadStub& LevelCardView::AddTile(const LiveStreamRewardThread& thread) {
  auto& tile = GetContainer().Get<LiveStreamRewardThreadStub::Factory>().Create(*GuaranteedRewardParent);
  tile.Populate(thread.Rewards, thread.GoalToBeMet);
  return tile;
}

void LevelCardView::AddOverrideDisplay(const LiveStreamRewardThread& thread) {
  std::vector<InventoryItem> items;
  for (const LiveStreamRewardWeighting& reward : thread.Rewards) items.emplace_back(reward.ID, reward.Quantity);
  const Template display(GetContainer().Get<SceneFiles>(), thread.OverrideRewardDisplay);
  // The items move into the handler, which keeps them for as long as it is connected; the source
  // adds picture and texts.
  display.Copy(*GuaranteedRewardParent)
      .GetInChildren<PackPopupSource>()
      ->OnShowInfoRequested.Add(*this, std::bind_front(&LevelCardView::ShowPack, this, std::move(items)));
}
