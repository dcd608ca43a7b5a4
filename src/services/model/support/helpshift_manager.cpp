/*
 * Opens the help centre's question form with the player's id and the details of an error attached.
 * Initialise has to come first, since it looks up the services that the other methods use.
 * InitialiseHelpshift can be repeated after that.
 */
#include "services/model/support/helpshift_manager.h"

#include "app/state/persistence_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/data/text.h"
#include "engine/outside/phone/i_help_centre_service.h"

void HelpshiftManager::Initialise(Container& container) {
  _persistenceManager = &container.Get<PersistenceManager>();
  _localisationManager = &container.Get<ILocalisationManager>();
  _helpCentre = &container.Get<IHelpCentreService>();
  InitialiseHelpshift();
}

void HelpshiftManager::InitialiseHelpshift() {
  _configuration = {{"enableInAppNotification", "yes"}};
  // Taken off before it is added, so that repeated calls leave one subscription instead of one
  // more each time.
  _localisationManager->OnLanguageChanged.Remove<&HelpshiftManager::UpdateHelpshiftLanguage>(*this);
  _localisationManager->OnLanguageChanged.Add<&HelpshiftManager::UpdateHelpshiftLanguage>(*this);
}

void HelpshiftManager::ShowSupportConversation(const std::string& errorMessage, const std::string& errorLog,
                                               const std::string& callstack) {
  IHelpCentreService::Metadata metadata{{"UserID", ToText(_persistenceManager->UserID())},
                                        {"ErrorMessage", errorMessage},
                                        {"ErrorLog", errorLog},
                                        {"Callstack", callstack}};
  // With only an error message given, the log and the call stack are dropped and the form gets
  // UserID and ErrorMessage.
  std::erase_if(metadata, [](const auto& entry) { return entry.second.empty(); });
  _helpCentre->ShowQuestionForm(metadata);
}
