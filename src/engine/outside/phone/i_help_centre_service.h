#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"

// The help desk's own screens: articles by category and section, and the form for a question to support.
class IHelpCentreService {
 public:
  struct Article {
    int64_t Id = 0;
    std::string Title, Text;
    DESCRIBE(Id, Title, Text)
  };
  struct Section {
    int64_t Id = 0;
    std::string Name;
    std::vector<Article> Articles;
    DESCRIBE(Id, Name, Articles)
  };
  struct Category {
    int64_t Id = 0;
    std::string Name;
    std::vector<Section> Sections;
    DESCRIBE(Id, Name, Sections)
  };
  using CategoryFilter = std::function<std::vector<Category>(const std::vector<Category>&)>;
  using Metadata = std::map<std::string, std::string>;

  virtual ~IHelpCentreService() = default;
  virtual bool IsInitialised() const = 0;
  virtual void AddHiddenField(int64_t id, const std::string& text) = 0;  // to each ticket; replaces that id's text
  virtual void SetCategoryFilter(CategoryFilter filter) = 0;             // kept until the program ends

  virtual void RequestArticle(int64_t id, Callback<std::optional<Article>> done) = 0;
  virtual void ShowLoading() = 0;  // until something else is shown
  virtual void Show() = 0;         // the categories, and the way to the form
  virtual void ShowSection(int64_t id) = 0;
  virtual void ShowArticle(const Article& article) = 0;
  virtual void ShowQuestionForm(const Metadata& metadata) = 0;  // which goes with this one ticket

  Event<> OnLeft;  // the player is back in the game
};
