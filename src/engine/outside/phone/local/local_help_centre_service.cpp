#include "engine/outside/phone/local/local_help_centre_service.h"

#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/outside/phone/local/answer_later.h"

namespace {
constexpr char Help[] = "PHONE_HELP", Contact[] = "PHONE_CONTACT";
}

LocalHelpCentreService::LocalHelpCentreService(PhoneScreen& screen, std::vector<Category> categories)
    : _screen(screen), _categories(std::move(categories)) {}

void LocalHelpCentreService::SetInitialised(bool isInitialised) {
  _isInitialised = isInitialised;
  if (isInitialised && _waiting) Present(*std::exchange(_waiting, std::nullopt));
}

void LocalHelpCentreService::RequestArticle(int64_t id, Callback<std::optional<Article>> done) {
  for (const Category& category : _categories)
    for (const Section& section : category.Sections)
      for (const Article& article : section.Articles)
        if (article.Id == id) return AnswerLater(done, article);
  AnswerLater(done, std::nullopt);
}

// --- articles

void LocalHelpCentreService::ShowLoading() { Present({.Title = _screen.Say(Help), .IsLoading = true}); }

void LocalHelpCentreService::Show() {
  PhoneScreen::Page page{.Title = _screen.Say(Help)};
  for (const Category& category : _filter ? _filter(_categories) : _categories)
    page.Rows.push_back(
        {.Title = _screen.Say(category.Name), .Tapped = {*this, [this, category] { ShowCategory(category); }}});
  page.Rows.push_back(ContactRow({*this, [this] { Show(); }}));
  Present(std::move(page));
}

void LocalHelpCentreService::ShowCategory(const Category& category) {
  PhoneScreen::Page page{.Title = _screen.Say(category.Name), .Back = {*this, [this] { Show(); }}};
  for (const Section& section : category.Sections)
    page.Rows.push_back(
        {.Title = _screen.Say(section.Name), .Tapped = {*this, [this, id = section.Id] { ShowSection(id); }}});
  Present(std::move(page));
}

void LocalHelpCentreService::ShowSection(int64_t id) {
  for (const Category& category : _categories) {
    const auto section = std::ranges::find(category.Sections, id, &Section::Id);
    if (section == category.Sections.end()) continue;
    PhoneScreen::Page page{.Title = _screen.Say(section->Name),
                           .Back = {*this, [this, &category] { ShowCategory(category); }}};
    for (const Article& article : section->Articles)
      page.Rows.push_back(
          {.Title = _screen.Say(article.Title), .Tapped = {*this, [this, &article] { ShowArticle(article); }}});
    page.Rows.push_back(ContactRow({*this, [this, id] { ShowSection(id); }}));
    return Present(std::move(page));
  }
  Show();
}

void LocalHelpCentreService::ShowArticle(const Article& article) {
  PhoneScreen::Page page{.Title = _screen.Say(article.Title), .Text = _screen.Say(article.Text)};
  for (const Category& category : _categories)
    for (const Section& section : category.Sections)
      if (std::ranges::count(section.Articles, article.Id, &Article::Id) > 0)
        page.Back = {*this, [this, id = section.Id] { ShowSection(id); }};
  Present(std::move(page));
}

// --- tickets

PhoneScreen::Row LocalHelpCentreService::ContactRow(Callback<> back) {
  return {.Title = _screen.Say(Contact),
          .Text = _screen.Say("PHONE_CONTACT_TEXT"),
          .Tapped = {*this, [this, back = std::move(back)] { ShowForm({}, back); }}};
}

void LocalHelpCentreService::ShowForm(Ticket ticket, Callback<> back, const std::string& textKey) {
  const auto send = [this, ticket, back](const std::string& question) {
    if (!Trim(question).empty()) Send({question, _hiddenFields, ticket.Metadata}, back);
  };
  Present({.Title = _screen.Say(Contact), .Text = _screen.Say(textKey), .Send = {*this, send}, .Back = back});
}

void LocalHelpCentreService::Send(Ticket ticket, const Callback<>& back) {
  Present({.Title = _screen.Say(Contact), .IsLoading = true});
  const auto answer = [this, ticket, back](bool isWritten) {
    if (isWritten) Sent.push_back(ticket);
    if (!_isOpen) return;
    if (!isWritten) return ShowForm(ticket, back, "PHONE_NOT_SENT");
    Present({.Title = _screen.Say(Contact), .Text = _screen.Say("PHONE_SENT"), .Back = back});
  };
  _outbox.Put("ticket", {{".json", WriteJson(ticket, JsonForm::Indented)}}, {*this, answer});
}

// --- the screen

void LocalHelpCentreService::Present(PhoneScreen::Page page) {
  if (!_isInitialised) _waiting = std::exchange(page, {.Title = _screen.Say(Help), .IsLoading = true});
  page.Left = {*this, [this] { HandleLeft(); }};
  _isOpen = true;
  _screen.ShowPage(std::move(page));
}

void LocalHelpCentreService::HandleLeft() {
  _isOpen = false;
  _waiting.reset();
  OnLeft();
}
