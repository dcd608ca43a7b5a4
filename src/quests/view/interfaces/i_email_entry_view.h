#pragma once
#include <string>
#include <string_view>

#include "ui/i_view.h"

class Object;
struct EmailEntry;

// One bubble of a conversation.
struct IEmailEntryView : virtual IView {
  virtual const EmailEntry& GetEntry() const = 0;
  virtual std::string ViewID() const = 0;  // its entry's

  virtual void SetParent(Object& parent) = 0;
  virtual void SetAsReply() = 0;
  virtual void UpdateDialogueBoxText(std::string_view text) = 0;  // as it stands
  virtual void ToggleViewVisible(bool isVisible) = 0;
  virtual void ShowDots() = 0;  // its sender is typing
  virtual void ShowFullMessage() = 0;
};
