#pragma once
#include "content/tables/database_record.h"

// A written quest that a new player gets before any generated one.
struct RoutineForcedQuest : DatabaseRecord {};
