/*
 * What the error window can be told to show, and the wishes of the player that it reports back as
 * events.
 */
#pragma once
#include <cstdint>
#include <string_view>

#include "ui/i_view.h"

/* The virtual bases are shared with a window class that inherits them virtually too. */
struct IErrorView : virtual IView, virtual ICloseRequester {
  virtual void ShowFriendlyMessage() = 0;
  virtual void ShowError(std::string_view errorMessage, std::string_view stackTrace) = 0;
  virtual void ShowUserID(uint32_t userID) = 0;
  virtual void ShowClipboardButton(bool enabled) = 0;
  virtual void ShowSupportButton(bool enabled) = 0;
  virtual void ShowVersion(std::string_view version, std::string_view dlcVersion) = 0;

  Event<> OnCopyRequested, OnContactSupportRequested;
};
