#pragma once
#include <string>

#include "engine/core/run/callback.h"

// The end of a purchase: whether the pack was delivered and, if not, the key of a text that says why. The key is empty
// where the player knows already.
using PurchaseCallback = Callback<bool, const std::string&>;
