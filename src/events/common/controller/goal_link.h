#pragma once
#include <string>

struct ApplicationSettings;

// Opens a goal's page in the browser. As in the settings, "/pages/roof.html" is one of the game's own server.
void OpenGoalLink(std::string link, const ApplicationSettings& settings);
