/*
 * Registers the component types of the interface in one call, so that scene files can name them.
 * The lists below hold the themed items, the HUD, the buttons, the small elements and the popups,
 * while widgets, item slots and infos are added through functions of their own. Nothing is created
 * here.
 */
#include "ui/ui_components.h"

#include "engine/scene/files/component_types.h"
#include "ui/buttons/button_view_back_button_trigger.h"
#include "ui/buttons/button_view_selectable.h"
#include "ui/buttons/downstateable_button.h"
#include "ui/buttons/drag_consuming_button_view.h"
#include "ui/buttons/multi_image_button.h"
#include "ui/buttons/silent_button_view.h"
#include "ui/buttons/text_button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/elements/notify_text_view.h"
#include "ui/elements/sound_cue.h"
#include "ui/elements/ui_image_auto_uv.h"
#include "ui/hud/button_deactivator.h"
#include "ui/hud/hud_cover.h"
#include "ui/hud/hud_panel_close_view.h"
#include "ui/hud/input_button_controller.h"
#include "ui/hud/kept_readable.h"
#include "ui/hud/notice_list.h"
#include "ui/hud/offscreen_indicator_ui.h"
#include "ui/hud/panel/game_button_panel_view.h"
#include "ui/hud/section/extensible_hud_section_view.h"
#include "ui/hud/window_dog.h"
#include "ui/info/controller_installer_info.h"
#include "ui/layout/canvas_particle_setup_view.h"
#include "ui/layout/rotation_detector.h"
#include "ui/layout/safe_area_fitter.h"
#include "ui/layout/stretchy_grid_layout.h"
#include "ui/popups/blocker_layer.h"
#include "ui/popups/popup_back_key.h"
#include "ui/popups/popup_beta_reward_view.h"
#include "ui/popups/popup_certificate_view.h"
#include "ui/popups/popup_view.h"
#include "ui/slots/view_installer_item_slots.h"
#include "ui/theme/renderer_adapter.h"
#include "ui/theme/ui_configured_button.h"
#include "ui/theme/ui_configured_icon.h"
#include "ui/theme/ui_configured_menu.h"
#include "ui/theme/ui_configured_panel.h"
#include "ui/theme/ui_configured_slot.h"
#include "ui/theme/ui_configured_text.h"
#include "ui/ui_templates.h"
#include "ui/widgets/widget_templates.h"

// A type is named here as a template argument, so a new one needs its header above as well as its
// place in a list.
void AddUiComponents() {
  // The themed items share the base UIConfiguredItemBase where their header is
  // ui_configured_text.h; that base isn't registered itself.
  ComponentTypes::Add<UIConfiguredGraphic, UIConfiguredText, UIConfiguredRichText, UIConfiguredButton,
                      UIConfiguredCurrencyIcon, UIConfiguredLabelIcon, UIConfiguredMenu, UIConfiguredPanel,
                      UIConfiguredSlot>();
  ComponentTypes::Add<GameButtonPanelView, ExtensibleHUDSectionView, OffscreenIndicatorUI, HUDPanelCloseView, HudCover,
                      KeptReadable, WindowDog, NoticeList, PopupBackKey, CanvasParticleSetupView>();
  // TabView, SpriteFader and the like stand in none of the lists here, so look behind this call
  // before adding a widget to them.
  AddWidgetComponents();
  ComponentTypes::Add<ButtonView, SilentButtonView, TextButtonView, ButtonViewSelectable, DragConsumingButtonView,
                      DownstateableButton, MultiImageButton, ButtonViewBackButtonTrigger, ButtonDeactivator,
                      InputButtonController>();
  // UiTemplates is an installer as well as a component: its two templates are read from the scene
  // file, and its Install then binds the factories that copy them.
  ComponentTypes::Add<LocalisedText, NotifyTextView, SoundCue, RendererAdapter, SafeAreaFitter, StretchyGridLayout,
                      RotationDetector, UIImageAutoUV, UiTemplates>();
  AddItemSlotComponents();
  AddInfoComponents();
  ComponentTypes::Add<BlockerLayer, PopupView, PopupCertificateView, PopupBetaRewardView>();
}
