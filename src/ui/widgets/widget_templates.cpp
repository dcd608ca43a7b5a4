/*
 * Makes widgets available in two ways. Install binds factories that copy a scene's templates, and
 * AddWidgetComponents registers component types for scene files. Badges and tooltips also get a
 * factory behind an interface, which hides the view's class from callers.
 */
#include "ui/widgets/widget_templates.h"

#include "engine/scene/files/component_types.h"
#include "ui/animated/point_to_point_animation_helper.h"
#include "ui/animated/scale_in_out_view.h"
#include "ui/animated/spine_ui_view.h"
#include "ui/animated/ui_unlock_fader.h"
#include "ui/buttons/press_actions.h"
#include "ui/buttons/refuses_tapping_on.h"
#include "ui/carousel/carousel_auto_scroll.h"
#include "ui/options/select_option_list_item_view.h"
#include "ui/options/select_option_list_view.h"
#include "ui/options/slider_view.h"
#include "ui/widgets/badge_view.h"
#include "ui/widgets/faders.h"
#include "ui/widgets/hidden_when_clipped.h"
#include "ui/widgets/icon_and_value.h"
#include "ui/widgets/multi_reward_display.h"
#include "ui/widgets/resting_picture.h"
#include "ui/widgets/segmented_progress_bar.h"
#include "ui/widgets/sprite_asset_bundle_fixer.h"
#include "ui/widgets/star_progress_bar.h"
#include "ui/widgets/tab_view.h"
#include "ui/widgets/tap_and_hold_view.h"
#include "ui/widgets/tooltip_view.h"
#include "ui/widgets/ui_text_line_image_view.h"
#include "ui/widgets/widgets_show.h"

void WidgetTemplates::Install(Container& container) {
  // Nothing is copied yet: the binding keeps the template and a Handle to the parent, and each
  // call of the factory makes one copy.
  BindTemplateFactory<BadgeView>(container, _badge, Owner());
  BindTemplateFactory<TooltipView>(container, _tooltip, Owner());
  BindTemplateFactory<TapAndHoldView>(container, _tapAndHold, Owner());
  container.Bind<InGameBadgeViewFactory, IBadgeViewFactory>();
  // The constructor of InGameTooltipViewFactory asks the container for TooltipView::Factory, so
  // this binding depends on the one for TooltipView above.
  container.Bind<InGameTooltipViewFactory, ITooltipViewFactory>();
}

void AddWidgetComponents() {
  ComponentTypes::Add<ScaleInOutView, UIUnlockFader, PointToPointAnimationHelper, SpineUIView>();
  ComponentTypes::Add<Carousel, DotDisplay, CarouselAutoScroll, HiddenWhenClipped>();
  ComponentTypes::Add<SelectOptionListView, SelectOptionListItemView, SliderView>();
  // TooltipView, BadgeView and TapAndHoldView need both steps: registered here for scene files,
  // bound in Install for code that makes copies.
  ComponentTypes::Add<TabView, BadgeView, TooltipView, SpriteFader, TextFader, TapAndHoldView, WidgetTemplates>();
  ComponentTypes::Add<SegmentedProgressBar, StarProgressBar, IconAndValue, SpriteAssetBundleFixer, UITextLineImageView,
                      RestingPicture, MultiRewardDisplay, PressActions, RefusesTappingOn, WidgetsShow>();
}
