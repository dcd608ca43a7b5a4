#pragma once
#include "profile/view/interfaces/i_profile_info_view.h"
#include "profile/view/interfaces/i_profile_posts_view.h"
#include "tutorial/view/interfaces/i_guidance_text_ui_view.h"
#include "ui/i_hud_panel_close_view.h"

// Its two panels are made when they are first asked for.
struct IProfileView : virtual IHUDPanelCloseView, virtual ICloseRequester, virtual IGuidanceRequester {
  virtual Handle<IProfileInfoView> GetProfileInfoView() = 0;
  virtual Handle<IProfilePostsView> GetProfilePostsView() = 0;
};
