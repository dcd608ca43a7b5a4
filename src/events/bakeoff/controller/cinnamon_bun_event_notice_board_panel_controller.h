/*
 * Declares the panel controller that the notice board hosts, together with the pass window and the
 * purchase it leads to. The board side drives it through the overridden setup, parent and cleanup
 * methods, while the private handlers answer the views.
 */
#pragma once
#include "events/bakeoff/controller/zurude_pass_purchase.h"
#include "events/bakeoff/view/interfaces/i_cinnamon_bun_notice_board_panel_view.h"
#include "events/bakeoff/view/interfaces/i_pass_purchase_view.h"
#include "events/common/controller/event_window.h"
#include "events/noticeboard/controller/notice_board_window_controller.h"

class GuidanceController;

// The bake-off's window on the board: Tobin's introduction, the collecting of tiers, and the window of the pass.
class CinnamonBunEventNoticeBoardPanelController : public NoticeBoardWindowController {
 public:
  CinnamonBunEventNoticeBoardPanelController(Container& container, CinnamonBunEvent& event);

  void SetViewParent(Object& parent) override;
  // True from SetupViews until CleanupViews, even before the view has a parent.
  bool ViewIsShowing() const { return static_cast<bool>(_view); }

 private:
  void SetupController() override;
  void SetupViews() override;
  void UpdateNextDeliveryItemDisplay();
  void TriggerTutorial();
  void ShowHelp();
  void Collect(int32_t tier, Vector3 freePosition, Vector3 bonusPosition);

  void OpenPassWindow();
  void TakePassView(const Handle<IPassPurchaseView>& view);
  void HandlePassPurchased();
  void GoToShop();
  void CleanupViews() override;

  Container& _container;
  CinnamonBunEvent& _event;
  GuidanceController& _guidance;
  // Null before SetupViews and after CleanupViews; SetViewParent and the display updates use it
  // unchecked.
  Handle<ICinnamonBunNoticeBoardPanelView> _view;
  EventWindow<IPassPurchaseView> _passWindow;
  ZurudePassPurchase _purchase;
};
