#pragma once

void AddCommunityGoalsComponents();  // for scene files
