#pragma once

// Makes the bridges from clips to effects and actions known to scene files.
void AddUtilityComponents();
