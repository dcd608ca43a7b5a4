/*
 * Passes a tap on the view's button on as the NOTICEBOARD button of the shared InputController, so
 * that whatever answers that button needs to know nothing of this view.
 */
#pragma once
#include "app/controllers/controller_base.h"
#include "ui/hud/input_controller.h"
#include "world/view/interfaces/i_zone_action_spot_view.h"

// The notice board on the sanctuary's wall.
class EventPanelZoneController : public ControllerBase {
 public:
  explicit EventPanelZoneController(Container& container) : _inputController(container.Get<InputController>()) {}

  void SetView(const Handle<IZoneActionSpotEventPanelView>& view) {
    view->OnButtonTap.Add(*this, [this](auto&) { _inputController.TriggerButton(ButtonIDs::NOTICEBOARD); });
  }

 private:
  InputController& _inputController;
};
