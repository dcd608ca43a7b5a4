/*
 * Opens help screens as soon as the help centre has started. Both ways in go through StartZendesk,
 * which runs the request at once when _isReady is set, or else keeps it in _onInitComplete and
 * lets WaitForHelpDesk poll behind the loading page. An article is then fetched by number, and
 * _isArticleWanted decides whether its answer still matters.
 */
#include "profile/view/help/zendesk_config_template.h"

#include <map>

#include "engine/core/log/log.h"
#include "services/model/support/zendesk_manager.h"

namespace {

// Serves both the search and the naming of the copy: a second FindOrCreate finds the first one's
// holder by it.
const std::string HolderName = "ZendeskConfigObject";

// As the game's account at the help desk numbers them: four fields of a ticket, a category, and where help begins.
const std::map<std::string, int64_t> ZendeskArticles = {
    {"gameName", 17975321296793}, {"gameVersion", 17975453509017}, {"deviceInfo", 17975529816857},
    {"userID", 17911893780889},   {"FAQCategory", 18288926500249}, {"default", 18288926500249}};

}  // namespace

ZendeskConfigTemplate& ZendeskConfigTemplate::Factory::FindOrCreate() const {
  if (const Handle<Object> holder = Parent->Find(HolderName)) {
    Log::Plain(HolderName + " already exists in scene");
    return *holder->Get<ZendeskConfigTemplate>();
  }
  Log::Plain("Adding " + HolderName + " to scene");
  Object& holder = Prefab.Copy(*Parent);
  holder.Name = HolderName;
  return *holder.Get<ZendeskConfigTemplate>();
}

void ZendeskConfigTemplate::OnCreate() {
  _helpCentre = &GetContainer().Get<IHelpCentreService>();
  _helpCentre->OnLeft.Add(*this, [this] { _isArticleWanted = false; });
  _leaveButton->OnButtonTap.Add<&ZendeskConfigTemplate::StopWaiting>(*this);
  _faqButton->OnButtonTap.Add(*this, [this](IButtonView&) { OpenFAQ(); });
}

void ZendeskConfigTemplate::OpenHelpDesk() {
  StartZendesk({*this, [this] { _helpCentre->Show(); }});
}

void ZendeskConfigTemplate::OpenArticle(const std::string& articleName) {
  StartZendesk({*this, [this, id = GetArticleIDFromName(articleName)] { RequestArticle(id); }});
}

void ZendeskConfigTemplate::StartZendesk(Callback<> onInitComplete) {
  if (_isReady) return onInitComplete();
  // One request is kept at a time: a later one replaces it, and the wait starts anew.
  _onInitComplete = std::move(onInitComplete);
  LoadingPagePrefab->SetActive(true);
  _wait.Stop();
  _wait = Start(WaitForHelpDesk());
}

Task ZendeskConfigTemplate::WaitForHelpDesk() {
  while (!_helpCentre->IsInitialised()) {
    Log::Plain("Zendesk: not initialised");
    co_await Seconds(0.1);
  }
  _isReady = true;
  LoadingPagePrefab->SetActive(false);
  // Fields and filter go in before a screen opens, and once for this component, since _isReady
  // skips the wait from then on.
  SetSomeCustomFields();
  _helpCentre->SetCategoryFilter(GetCategoriesOverride);
  Log::Plain("Zendesk: initialised");
  // The member is emptied before the call, so the request runs once and may itself store another.
  std::exchange(_onInitComplete, {})();
}

void ZendeskConfigTemplate::StopWaiting(IButtonView&) {
  // The stored request stays behind but can't run: only the wait calls it, and StartZendesk
  // replaces it before the next wait.
  _wait.Stop();
  LoadingPagePrefab->SetActive(false);
}

void ZendeskConfigTemplate::SetSomeCustomFields() {
  Log::Plain("Zendesk: custom fields added");
  const auto& getters = GetContainer().Get<ZendeskManager>().GetFields;
  for (const char* name : {"userID", "gameName", "gameVersion", "deviceInfo"})
    _helpCentre->AddHiddenField(GetArticleIDFromName(name), getters.contains(name) ? getters.at(name)() : "unknown");
}

void ZendeskConfigTemplate::RequestArticle(int64_t id) {
  const auto show = [this, id](const std::optional<IHelpCentreService::Article>& article) {
    // An answer that comes after the player has left must not open a screen again.
    if (!_isArticleWanted) return;
    if (article)
      _helpCentre->ShowArticle(*article);
    else
      _helpCentre->ShowSection(id);
  };
  // Set before the request goes out, as the answer is dropped without it.
  _isArticleWanted = true;
  _helpCentre->ShowLoading();
  _helpCentre->RequestArticle(id, {*this, show});
}

int64_t ZendeskConfigTemplate::GetArticleIDFromName(const std::string& articleName) {
  // An unknown name such as "abc" is logged and gives the number of "default", 18288926500249, so
  // callers get a usable id in any case.
  if (ZendeskArticles.contains(articleName)) return ZendeskArticles.at(articleName);
  Log::Plain("Zendesk: article " + articleName + " not found");
  return ZendeskArticles.at("default");
}

std::vector<IHelpCentreService::Category> ZendeskConfigTemplate::GetCategoriesOverride(
    const std::vector<IHelpCentreService::Category>& categories) {
  auto shown = categories;
  // Works on a copy and keeps the one category numbered as "FAQCategory"; if the list lacks it,
  // the result is empty.
  std::erase_if(shown, [](const auto& category) { return category.Id != GetArticleIDFromName("FAQCategory"); });
  return shown;
}

void ViewInstaller_HelpDesk::Install(Container& scene) {
  scene.BindMade<ZendeskConfigTemplate::Factory>([factory = ZendeskConfigTemplate::Factory{_holder, &Owner()}] {
    return std::make_shared<ZendeskConfigTemplate::Factory>(factory);
  });
}
