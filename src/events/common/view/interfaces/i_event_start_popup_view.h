/*
 * Joins a view with the close request that its controller passes on.
 */
#pragma once
#include "ui/i_view.h"

struct IEventStartPopupView : virtual IView, virtual ICloseRequester {};
