#pragma once
#include <functional>
#include <string>

class Container;

// What the program has to say about the settings.
struct AppOptions {
  std::string Settings;                         // JSON that is laid over them; empty: none
  std::string Server;                           // counts in place of those in the settings; empty: none
  std::function<std::string()> StartOwnServer;  // when nobody names one; answers with its address
  std::string OwnServerKey;                     // without which that one tells nothing
};

// The services that keep their state across scenes.
void InstallApp(Container& app, const AppOptions& options);
