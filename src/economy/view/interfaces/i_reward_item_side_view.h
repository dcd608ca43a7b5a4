#pragma once
#include "ui/i_view.h"

// A small notice of a reward, beside the presentation.
struct IRewardItemSideView : virtual IView {};
