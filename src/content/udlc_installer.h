#pragma once
#include <functional>

#include "content/dlc_settings.h"
#include "engine/core/container.h"

namespace UDLCInstaller {

// The services for downloaded content, with the build's settings for it.
void InstallBindings(Container& app, const DLCSettings& settings, std::function<bool()> isOnline);

}  // namespace UDLCInstaller
