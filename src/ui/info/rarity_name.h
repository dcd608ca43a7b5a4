/*
 * Makes a rarity's text key from its enum name: None gives "NONE_NAME".
 */
#pragma once
#include <string>

#include "content/rows/rarities.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"

inline std::string RarityNameKey(Rarities rarity) { return ToUpper(NameOf(rarity)) + "_NAME"; }
