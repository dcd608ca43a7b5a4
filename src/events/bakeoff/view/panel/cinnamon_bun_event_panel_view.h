/*
 * Joins the tier nodes, the runners and the delivery timers into one notice board window. The
 * model comes in through DisplayInfo and the end time through SetEndTime, and OnUpdate needs both
 * to tell whether another delivery is still to come. Taps leave as events of the interface, so
 * whoever listens decides what they lead to.
 */
#pragma once
#include "engine/scene/widgets/scroll_area.h"
#include "events/bakeoff/view/interfaces/i_cinnamon_bun_notice_board_panel_view.h"
#include "events/bakeoff/view/panel/bake_off_node_view.h"
#include "events/noticeboard/view/notice_board_window_view.h"
#include "ui/elements/localised_text.h"

// The track with its runners, and the next delivery. While it is open it takes deliveries by itself.
class CinnamonBunEventPanelView : public NoticeBoardWindowView, public virtual ICinnamonBunNoticeBoardPanelView {
 public:
  void DisplayInfo(ICinnamonModelData& modelData) override;
  void SetDeliveryIcon(const RewardBundleItem& deliveryItem) override {
    _deliverySlot->SetItemInformation(deliveryItem);
  }
  void SetEndTime(DateTime endTime) override { _endTime = endTime; }
  void RefreshVisuals() override;

  void OnCreate() override;
  void OnUpdate() override;

 private:
  void BuildTrack();
  // Runs when the model reports a claim; at() throws for a tier that has no node.
  void RefreshNode(int32_t tier) { _nodes.at(tier)->RefreshInformation(); }
  Task PlaceRunnersLater();
  void PlaceRunners();
  void PlacePlayer();

  Handle<LocalisedText> _title;
  Handle<Label> _deliveryTimer, _endTimer;
  Handle<ItemSlot> _deliverySlot;
  Handle<ButtonView> _guidanceButton, _howToPlayButton;
  Handle<ButtonView> _purchaseZurudePassButton, _purchaseZurudePassButtonInScrollView;
  Handle<Object> _lastDelivery, _nodeContent, _followerFast, _followerSlow, _playerIcon, _runnerStart, _runnerEnd;
  Handle<ScrollArea> _scrollView;
  Handle<ProgressBar> _startProgress;

  // Empty until DisplayInfo; OnUpdate leaves the timers alone till then.
  Maybe<ICinnamonModelData> _modelData;
  // The index is the tier, which RefreshNode and PlacePlayer rely on.
  std::vector<Handle<BakeOffNodeView>> _nodes;
  DateTime _endTime;
  // Seconds until the next refresh of the timers.
  float _updateTimer = 0;
  DESCRIBE(_title, _deliveryTimer, _endTimer, _deliverySlot, _lastDelivery, _guidanceButton, _howToPlayButton,
           _purchaseZurudePassButton, _purchaseZurudePassButtonInScrollView, _nodeContent, _followerFast, _followerSlow,
           _playerIcon, _runnerStart, _runnerEnd, _scrollView, _startProgress)
};
