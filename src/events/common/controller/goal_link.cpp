/*
 * Completes a link that starts with a slash with the chosen server's address, then opens it if it
 * begins with http in either case, and otherwise just logs it.
 */
#include "events/common/controller/goal_link.h"

#include "app/settings/application_settings.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/outside/device.h"

void OpenGoalLink(std::string link, const ApplicationSettings& settings) {
  if (link.starts_with('/'))
    link.insert(0, settings.UseStagingServer() ? settings.StagingServerURL : settings.ServerURL);
  if (ToLower(link).starts_with("http"))
    Device::Current().OpenAddress(link);
  else
    Log::Plain("Unhandled Goal LinkURL:" + link);
}
