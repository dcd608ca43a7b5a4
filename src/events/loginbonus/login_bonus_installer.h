#pragma once

void AddLoginBonusComponents();  // for scene files
