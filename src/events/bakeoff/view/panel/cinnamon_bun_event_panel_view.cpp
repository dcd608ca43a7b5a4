/*
 * Builds a row of tier nodes from the model, places the runners and the player along it, and keeps
 * the timers current. DisplayInfo stores the model and builds the track; the placing follows in a
 * task, because it needs the nodes' final positions. From then on OnUpdate polls the model twice a
 * second and claims a delivery that is due. Claimed rewards come back through the model's event,
 * which refreshes the one node concerned.
 */
#include "events/bakeoff/view/panel/cinnamon_bun_event_panel_view.h"

#include "app/time/time_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/short_time.h"
#include "engine/core/run/clock.h"

namespace {

constexpr float UpdateInterval = 0.5f;  // seconds
constexpr float SlowPace = 0.5f;        // of Tobin's

Vector3 Between(Vector3 from, Vector3 to, float share) { return from + (to - from) * std::clamp(share, 0.f, 1.f); }

}  // namespace

void CinnamonBunEventPanelView::OnCreate() {
  for (const auto& button : {_guidanceButton, _howToPlayButton})
    button->OnButtonTap.Add(*this, [this](IButtonView&) { OnGuidanceRequested(); });
  for (const auto& button : {_purchaseZurudePassButton, _purchaseZurudePassButtonInScrollView})
    button->OnButtonTap.Add(*this, [this](IButtonView&) { OnPassRequested(); });
}

void CinnamonBunEventPanelView::DisplayInfo(ICinnamonModelData& modelData) {
  _modelData = &modelData;
  BuildTrack();
  if (const std::string& key = modelData.Configuration().TitleText; !key.empty()) _title->SetKeyAndUpdate(key);
  // Removed before it is added, so that showing the panel again doesn't subscribe it twice.
  modelData.OnRewardClaimed.Remove<&CinnamonBunEventPanelView::RefreshNode>(*this);
  modelData.OnRewardClaimed.Add<&CinnamonBunEventPanelView::RefreshNode>(*this);
}

void CinnamonBunEventPanelView::BuildTrack() {
  // The list is emptied as the old nodes are destroyed, so a rebuild starts from tier 0 again.
  for (const Handle<BakeOffNodeView>& node : std::exchange(_nodes, {})) node->Owner().Destroy();
  const std::vector<EventRewardTier>& tiers = _modelData->Rewards();
  for (int32_t tier = 0; tier < std::ssize(tiers); ++tier) {
    BakeOffNodeView& node = *_nodes.emplace_back(GetContainer().Get<BakeOffNodeView::Factory>()());
    node.Owner().SetParent(*_nodeContent, Object::Keep::LocalPlace);
    node.SetInformation(tier, *_modelData);
    node.OnCollectRequested.Add(*this, [this](auto... request) { OnCollectRequested(request...); });
  }
  // Without tiers the placing must not start: it indexes the nodes and divides by their number.
  if (tiers.empty()) return;
  _startProgress->SetValue(tiers[0].ScoreToClaim != 0 && _modelData->EventPoints() >= tiers[0].ScoreToClaim ? 1 : 0);
  Start(PlaceRunnersLater());
}

// When the board has slid in and the track is laid out.
Task CinnamonBunEventPanelView::PlaceRunnersLater() {
  co_await Seconds(0.5);
  co_await EndOfFrame();
  PlaceRunners();
  PlacePlayer();
  // Scrolls to the current tier: tier 3 of 12 nodes gives 0.25.
  _scrollView->SetShare({static_cast<float>(_modelData->CurrentNode()) / static_cast<float>(_nodes.size()), 0});
}

void CinnamonBunEventPanelView::PlaceRunners() {
  const float share = _modelData->FractionOfTimeElapsed();
  _followerFast->SetPosition(Between(_runnerStart->Position(), _runnerEnd->Position(), share));
  _followerSlow->SetPosition(Between(_runnerStart->Position(), _runnerEnd->Position(), share * SlowPace));
}

void CinnamonBunEventPanelView::PlacePlayer() {
  const int32_t next = _modelData->CurrentNode();
  const Vector3 from = next == 0 ? _runnerStart->Position() : _nodes[next - 1]->GetNodeLocation();
  // With all tiers reached, the current node is the last and the progress is 0, which would put
  // the player back at the tier before.
  const float share = _modelData->HighestCompletedNode() == next ? 1 : _modelData->ProgressToNextNode();
  _playerIcon->SetPosition(Between(from, _nodes[next]->GetNodeLocation(), share));
}

void CinnamonBunEventPanelView::RefreshVisuals() {
  for (const Handle<BakeOffNodeView>& node : _nodes) node->RefreshInformation();
}

void CinnamonBunEventPanelView::OnUpdate() {
  _updateTimer -= Clock::Delta();
  // Until there is a model the timer just runs further below zero, so the first update with one
  // refreshes at once.
  if (_updateTimer >= 0 || !_modelData) return;
  _updateTimer = UpdateInterval;
  const TimeSpan untilDelivery = _modelData->TimeTillNextDelivery();
  if (untilDelivery <= TimeSpan()) _modelData->ClaimCinnamon();
  const auto& texts = GetContainer().Get<ILocalisationManager>();
  const TimeSpan untilEnd = _endTime - GetContainer().Get<TimeManager>().GetTime();
  // With 3 hours to the delivery and 2 to the end, the timer gives way to the notice.
  const bool isLast = untilDelivery >= untilEnd;  // a later one never comes
  _deliveryTimer->Owner().Parent()->SetActive(!isLast);
  _lastDelivery->SetActive(isLast);
  _deliveryTimer->SetText(ShortTime(untilDelivery, texts));
  _endTimer->SetText(ShortTime(untilEnd, texts));
}
