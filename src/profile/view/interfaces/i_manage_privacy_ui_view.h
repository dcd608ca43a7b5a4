/*
 * Puts a privacy choice and reports the answer through two events.
 */
#pragma once
#include "ui/i_view.h"

struct IManagePrivacyUIView : virtual IView, virtual ICloseRequester {
  Event<> OnAllowTapped, OnDenyTapped;
};
