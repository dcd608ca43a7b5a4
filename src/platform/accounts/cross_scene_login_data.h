#pragma once
#include <string>

// What a login may leave for the scenes after it. It stands in the app's container.
struct CrossSceneLoginData {
  bool DLCLoaded = false;
  std::string UserID;
};
