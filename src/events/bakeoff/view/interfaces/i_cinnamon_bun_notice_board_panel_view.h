#pragma once
#include "events/bakeoff/model/i_cinnamon_model_data.h"
#include "events/noticeboard/view/interfaces/i_notice_board_view.h"

// The bake-off's window on the notice board.
struct ICinnamonBunNoticeBoardPanelView : virtual INoticeBoardWindowView {
  using Factory = std::function<Handle<ICinnamonBunNoticeBoardPanelView>()>;

  Event<> OnGuidanceRequested, OnPassRequested;
  Event<int32_t, Vector3, Vector3> OnCollectRequested;  // a tier, and where its two rewards are shown

  virtual void DisplayInfo(ICinnamonModelData& modelData) = 0;
  virtual void SetDeliveryIcon(const RewardBundleItem& deliveryItem) = 0;
  virtual void SetEndTime(DateTime endTime) = 0;
  virtual void RefreshVisuals() = 0;  // what is claimed, and what can be
};
