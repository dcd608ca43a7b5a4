#pragma once
#include <functional>

#include "content/downloads/dlc_settings.h"
#include "engine/core/run/container.h"

namespace UDLCInstaller {

// The services for downloaded data files, and the build's settings for all downloaded content.
void InstallBindings(Container& app, const DLCSettings& settings, std::function<bool()> isOnline);

}  // namespace UDLCInstaller
