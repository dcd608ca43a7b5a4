#pragma once
#include <string>

class Container;

// The services that keep their state across scenes. `server` is the address of a back end that counts
// in place of the one in the settings; empty: none.
void InstallApp(Container& app, const std::string& server);
