#pragma once
#include "events/jigsaw/view/interfaces/i_jigsaw_notice_board_window_view.h"
#include "events/noticeboard/controller/notice_board_window_controller.h"

class JigsawAndRaffleEvent;
struct JigsawAndRaffleSaveData;

// The jigsaw on the notice board: sells its cells, and leads to the to-dos, the raffle, the stories and the post.
class JigsawEventWindowController : public NoticeBoardWindowController {
 public:
  explicit JigsawEventWindowController(Container& container);

  void SetViewParent(Object& parent) override;

 private:
  void SetupController() override;
  void SetupViews() override;
  void ListenToView();
  void UpdateJigsawView(bool animateCells);
  void HandleCouponQuantityChanged(float from, float to);

  void HandleOnJigsawCellTapped(int32_t cell, Vector3 position);
  void Uncover(int32_t cell, Vector3 position);
  void PlayNextStory();
  void EarnCoupons();
  void Share();
  void CleanupViews() override;

  Container& _container;
  JigsawAndRaffleEvent& _event;
  JigsawAndRaffleSaveData& _saveData;
  Handle<IJigsawNoticeBoardWindowView> _view;
};
