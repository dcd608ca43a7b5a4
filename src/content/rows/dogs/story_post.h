#pragma once
#include "content/tables/database_record.h"

// A post that the player can tell on the profile page; all its texts follow from the ID.
struct StoryPost : DatabaseRecord {};
