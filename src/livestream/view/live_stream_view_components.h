#pragma once

void AddLiveStreamViewComponents();  // of the HUD's button and the four windows, for scene files
