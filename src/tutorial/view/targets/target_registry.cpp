/*
 * Lets the verbose logging setting decide whether taken-over ids are logged.
 */
#include "tutorial/view/targets/target_registry.h"

#include "app/settings/application_settings.h"
#include "engine/core/run/container.h"

GuidanceTargetRegistry::GuidanceTargetRegistry(Container& container)
    : TargetRegistry(container.Get<ApplicationSettings>().VerboseDebugLogging()) {}
