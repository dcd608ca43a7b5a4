#pragma once
#include <memory>
#include <vector>

#include "tools/drive/keeper/visit.h"

// All that a keeper does in a visit, the most urgent first.
std::vector<std::unique_ptr<Activity>> DailyRound(Visit& visit);
