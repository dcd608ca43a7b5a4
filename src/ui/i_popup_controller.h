#pragma once
#include <cstdint>
#include <string>

#include "engine/core/callback.h"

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

struct PopupDialog {
  std::string Title;  // keys of localised texts
  std::string Message;
  bool SkipMessageLocalisation = false;  // the message is a text as it stands
  PopupImg Img = PopupImg::None;
  Callback<> OnCloseTap = {};
};

// Shows message dialogs, one after another.
class IPopupController {
 public:
  virtual ~IPopupController() = default;
  virtual bool IsPopupOpen() const = 0;
  virtual void ShowDialog(PopupDialog dialog) = 0;
};
