#pragma once
#include <string>

// A plain box of the system's, for what has to be said before there is a window. It waits for the player; without a
// screen it does nothing.
void ShowMessageBox(const std::string& title, const std::string& text);
