#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/run/callback.h"

// The picture of a message dialog.
enum class PopupImg : int32_t {
  None,
  Happy,
  Sad,
  Certificate,
  Mack,
  Leo,
  Construction,
  Gift,
  ReviewWink,
  ReviewAttention
};

struct PopupButton {
  std::string ButtonText;  // a key
  Callback<> OnClickCallback = {};
  bool SkipLocalisation = false;  // it is a text as it stands
};

// What a message dialog says, by keys of localised texts, and what it offers. Each button closes it.
struct PopupDialog {
  std::string Title;
  std::string Message;
  bool SkipMessageLocalisation = false;  // the message is a text as it stands
  PopupImg Img = PopupImg::None;
  std::vector<PopupButton> Buttons = {};  // the last one is the proposal; the first, if the last is "CANCEL"
  bool ShowCloseButton = true;
  bool DimBackground = true;
  Callback<> OnCloseTap = {};  // when it has gone, however it was closed
};
