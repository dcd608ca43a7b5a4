#pragma once
#include <map>
#include <string>

#include "engine/core/run/container.h"
#include "engine/outside/system_language.h"

class IHelpCentreService;
class ILocalisationManager;
class PersistenceManager;

// Where a player's conversation with support begins, in every scene: the help desk's form, with who asks and what went
// wrong attached. App-wide.
//
//   _helpshiftManager.ShowSupportConversation(message, _logHandlerManager.GetLogs(), trace);
class HelpshiftManager : public Tracked {
 public:
  void Initialise(Container& container);
  void InitialiseHelpshift();  // also at the start of each scene
  const std::map<std::string, std::string>& GetConfiguration() const { return _configuration; }

  // What is empty is left out.
  void ShowSupportConversation(const std::string& errorMessage, const std::string& errorLog,
                               const std::string& callstack);

  // The help desk has one language and no login, and its articles are opened from the settings.
  void ShowSupportFAQ() {}
  void UpdateHelpshiftLanguage(SystemLanguage) {}
  void LoginPlayer(const std::string&) {}

 private:
  Maybe<PersistenceManager> _persistenceManager;
  Maybe<ILocalisationManager> _localisationManager;
  Maybe<IHelpCentreService> _helpCentre;
  std::map<std::string, std::string> _configuration;
};
