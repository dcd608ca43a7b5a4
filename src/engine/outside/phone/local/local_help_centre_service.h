#pragma once
#include "engine/outside/phone/i_help_centre_service.h"
#include "engine/outside/phone/local/outbox.h"
#include "engine/outside/phone/local/phone_screen.h"

// Stands in where there is no help desk: pages on the phone's screen with the articles that it is given, and a form
// whose tickets go to the outbox.
class LocalHelpCentreService : public IHelpCentreService, public Tracked {
 public:
  struct Ticket {
    std::string Question;
    std::map<std::string, std::string> HiddenFields;  // by their ids
    IHelpCentreService::Metadata Metadata;
    DESCRIBE(Question, HiddenFields, Metadata)
  };

  // The categories' names, titles and texts are keys.
  LocalHelpCentreService(PhoneScreen& screen, std::vector<Category> categories);

  void SetInitialised(bool isInitialised);  // while it isn't, a page that is asked for keeps loading
  std::vector<Ticket> Sent;                 // in this run

  bool IsInitialised() const override { return _isInitialised; }
  void AddHiddenField(int64_t id, const std::string& text) override { _hiddenFields[std::to_string(id)] = text; }
  void SetCategoryFilter(CategoryFilter filter) override { _filter = std::move(filter); }
  void RequestArticle(int64_t id, Callback<std::optional<Article>> done) override;
  void ShowLoading() override;
  void Show() override;
  void ShowSection(int64_t id) override;
  void ShowArticle(const Article& article) override;
  void ShowQuestionForm(const Metadata& metadata) override { ShowForm({.Metadata = metadata}, nullptr); }

 private:
  void ShowCategory(const Category& category);
  void ShowForm(Ticket ticket, Callback<> back, const std::string& textKey = "PHONE_QUESTION");
  void Send(Ticket ticket, const Callback<>& back);
  void Present(PhoneScreen::Page page);
  void HandleLeft();
  PhoneScreen::Row ContactRow(Callback<> back);

  PhoneScreen& _screen;
  const std::vector<Category> _categories;
  CategoryFilter _filter;
  std::map<std::string, std::string> _hiddenFields;
  bool _isInitialised = true, _isOpen = false;
  std::optional<PhoneScreen::Page> _waiting;  // for the initialisation
  Outbox _outbox;
};
