#pragma once

void AddShopViewComponents();  // of the window, its entries and the popups that show a pack, for scene files
