#pragma once
#include <string>
#include <vector>

#include "livestream/model/levels/live_stream_data_instance.h"
#include "tutorial/view/interfaces/i_guidance_text_ui_view.h"
#include "ui/i_hud_panel_close_view.h"

struct SpriteRef;

// The window with a level's streams: the boss's card, and those that can be played again and again.
struct ILiveStreamLevelSelectView : virtual IHUDPanelCloseView, virtual ICloseRequester, virtual IGuidanceRequester {
  virtual void Populate(int32_t level) = 0;

  Event<const LiveStreamRef&> OnLevelSelected;
  // What is in a pack of prizes, its picture, and the keys of header and body.
  Event<const std::vector<InventoryItem>&, const SpriteRef&, const std::string&, const std::string&>
      OnShowPackRequested;
};
