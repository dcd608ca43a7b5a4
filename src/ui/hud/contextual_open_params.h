#pragma once
#include <string>

// Where in a window the player wants to begin, in words that the window understands: the shop's section
// "HC", a dog's page.
struct ContextualOpenParams {
  std::string SubMenu, SubSubMenu, ItemID;
};
