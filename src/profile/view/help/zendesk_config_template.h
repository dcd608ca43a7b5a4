#pragma once
#include <string>
#include <vector>

#include "engine/outside/phone/i_help_centre_service.h"
#include "engine/scene/objects/object.h"
#include "ui/buttons/button_view.h"

// Holds the way to the help desk's screens, once in a scene: waits behind a loading page until the help desk is ready,
// tells it what goes with a ticket, and opens what was last asked for.
//
//   container.Get<ZendeskConfigTemplate::Factory>().FindOrCreate().OpenArticle("default");
class ZendeskConfigTemplate : public Component {
 public:
  struct Factory {
    Template Prefab;
    Handle<Object> Parent;
    ZendeskConfigTemplate& FindOrCreate() const;
  };

  void OpenHelpDesk();  // at its beginning
  void OpenFAQ() { OpenArticle("default"); }
  void OpenArticle(const std::string& articleName);  // or the section of that id

  static int64_t GetArticleIDFromName(const std::string& articleName);
  static std::vector<IHelpCentreService::Category> GetCategoriesOverride(
      const std::vector<IHelpCentreService::Category>& categories);

  void OnCreate() override;

 private:
  void StartZendesk(Callback<> onInitComplete);
  Task WaitForHelpDesk();
  void SetSomeCustomFields();
  void RequestArticle(int64_t id);
  void StopWaiting(IButtonView&);

  Maybe<IHelpCentreService> _helpCentre;
  Callback<> _onInitComplete;
  TaskRun _wait;
  bool _isReady = false;
  bool _isArticleWanted = false;  // no longer when the player has left before it came

  Handle<Object> LoadingPagePrefab;
  Handle<ButtonView> _leaveButton, _faqButton;
  DESCRIBE(LoadingPagePrefab, _leaveButton, _faqButton)
};

class ViewInstaller_HelpDesk : public Installer {
 public:
  void Install(Container& scene) override;

 private:
  Template _holder;
  DESCRIBE(_holder)
};
