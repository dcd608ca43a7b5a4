#pragma once
#include "engine/scene/objects/component.h"

// Marks an object as a row of the friendship path.
class WoofBookFriendshipRowView : public Component {};
