/*
 * Gathers the warnings that hold at the moment the panel is created and writes them one to a line;
 * a setting that changes later does not alter the text.
 */
#include "debug/view/readouts/debug_warning_panel.h"

#include "app/analytics/analytics_manager.h"
#include "app/settings/application_settings.h"

void DebugWarningPanel::OnCreate() {
  const auto& settings = GetContainer().Get<ApplicationSettings>();
  std::vector<std::string> warnings;
  if (settings.EnableDeveloperFeatures) warnings.emplace_back("Development Build");
  if (settings.UseStagingServer()) warnings.emplace_back("Staging");
  if (!GetContainer().Get<AnalyticsManager>().ShouldSendAnalytics()) warnings.emplace_back("Analytics Disabled");
  WarningText->SetText(Join(warnings, "\n"));
}
