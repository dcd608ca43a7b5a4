/*
 * Runs the column of panels: SetParams fills them and decides whether there is a level-up panel,
 * OnStart connects them, and each step forward raises _panelIndex. A tween draws _panelsPassed
 * after that index, and OnLateUpdate turns it into a position. SetParams has to come before
 * OnStart, which hooks the level-up panel only if it exists by then.
 */
#include "livestream/view/summary/live_stream_summary_view.h"

#include "app/state/game_server_data.h"
#include "engine/motion/tween.h"
#include "livestream/model/live_stream_manager.h"
#include "livestream/view/viewer_portrait.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

namespace {

// The score is panel 0 and the prizes are panel 1.
constexpr int32_t LevelUpIndex = 2;
constexpr float SlideTime = 0.5f;

}  // namespace

void LiveStreamSummaryView::SetParams(const LiveStreamResult& result, const std::vector<RewardedThread>& rewards,
                                      bool canDouble) {
  _summaryPanel->SetParams(result);
  _rewardPanel->SetParams(result, rewards, canDouble);
  const int32_t level = GetContainer().Get<GameServerData>().SanctuaryData.Level;
  // A boss below the sanctuary's level brings no level-up: with the sanctuary at 5, a won boss of
  // level 5 counts and one of level 4 doesn't.
  if (result.Instance->IsBoss && result.Success() && result.Instance->Level >= level)
    _levelUpPanel = &GetContainer().Get<LiveStreamLevelUpView::Factory>().Create(_content->Owner());
}

void LiveStreamSummaryView::OnStart() {
  ShowPeople();
  HookPanels();
  _rewardPanel->Owner().SetActive(false);  // its buttons count from when it comes
}

void LiveStreamSummaryView::ShowPeople() {
  _avatar->CreateAvatarIfMade();
  _name->SetText(GetContainer().Get<GameServerData>().ProfileData.PlayerName);
  for (const auto& viewer : GetContainer().Get<LiveStreamManager>().CurrentGeneratedLevel().SelectedCharacters)
    ShowViewerPortrait(*viewer, *_portrait.Copy(*_characterPortraits).Get<Image>());
}

// Each panel is as large as the screen, which may get another shape.
void LiveStreamSummaryView::OnLateUpdate() {
  const Vector2 size = _content->Size();
  _summaryPanelRect->SetSize(size);
  _rewardPanelRect->SetSize(size);
  if (_levelUpPanel) _levelUpPanel->Owner().GetRect()->SetSize(size);
  // With a height of 1000 and half a panel passed, the column stands 500 up. The size is read anew
  // each frame, so a change of shape during a slide needs no new tween.
  _content->SetAnchoredPosition({0, size.y * _panelsPassed});
}

void LiveStreamSummaryView::HookPanels() {
  _summaryPanel->OnNextRequested.Add<&LiveStreamSummaryView::NextPanel>(*this);
  _rewardPanel->OnCloseRequested.Add<&LiveStreamSummaryView::HandleClaim>(*this);
  _rewardPanel->OnDoubleRewardsRequested.Add(*this, [this] { OnDoubleRequested(); });
  if (_levelUpPanel) {
    _levelUpPanel->OnCloseRequested.Add(*this, [this] { ILiveStreamSummaryView::OnCloseRequested(_rewardItems); });
    _levelUpPanel->OnPopupRequested.Add(
        *this, [this](UnlockDisplayTypes kind, const auto& ids) { OnPopupRequested(kind, ids); });
  } else {
    // A level-up panel means a won stream, where the button to try again is hidden.
    _rewardPanel->OnTryAgainRequested.Add(*this, [this] { OnTryAgainRequested(); });
  }
}

// A second claim during the slide would move past the panel whose button pays.
void LiveStreamSummaryView::HandleClaim(const std::vector<InventoryItem>& items) {
  // Without a level-up panel the claim ends the summary; otherwise the items wait until that panel
  // closes.
  if (!_levelUpPanel) return ILiveStreamSummaryView::OnCloseRequested(items);
  if (_panelIndex >= LevelUpIndex) return;
  _rewardItems = items;
  NextPanel();
}

void LiveStreamSummaryView::NextPanel() {
  ++_panelIndex;
  _rewardPanel->Owner().SetActive(true);
  Tween::To(*this, &LiveStreamSummaryView::_panelsPassed, static_cast<float>(_panelIndex), SlideTime, Ease::OutBack);
  GetContainer().Get<InteractionEventManager>().ObserveInteraction(
      InteractionIDs::LIVESTREAM_SUMMARY_NEXT_INDEX(ToText(_panelIndex)), 1);
  // This index is reached only through HandleClaim, which goes on only if the panel exists.
  if (_panelIndex == LevelUpIndex) _levelUpPanel->LevelUpDisplayed();
}
