#pragma once
#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/callback.h"

// The help desk's own screens: articles by category, and the form for a question to support.
class IHelpCentreService {
 public:
  struct Category {
    int64_t Id = 0;
    std::string Name;
  };
  struct Article {
    int64_t Id = 0;
    std::string Title, Text;
  };

  virtual ~IHelpCentreService() = default;
  virtual bool IsInitialised() const = 0;
  virtual void AddHiddenField(int64_t id, const std::string& text) = 0;  // to each question
  virtual void SetCategoryFilter(std::function<std::vector<Category>(std::vector<Category>)> filter) = 0;

  virtual void RequestArticle(int64_t id, Callback<std::optional<Article>> done) = 0;
  virtual void Show() = 0;  // where the player was last
  virtual void ShowArticle(const Article& article) = 0;
  virtual void ShowSection(int64_t id) = 0;
};

// Stands in where there is no help desk: a few articles that a test may change, all in one category.
class LocalHelpCentreService : public IHelpCentreService {
 public:
  bool Starts = true;
  std::vector<Category> Categories;
  std::vector<Article> Articles;
  std::vector<std::pair<int64_t, std::string>> HiddenFields;

  bool IsInitialised() const override { return Starts; }
  void AddHiddenField(int64_t id, const std::string& text) override { HiddenFields.emplace_back(id, text); }
  void SetCategoryFilter(std::function<std::vector<Category>(std::vector<Category>)> filter) override;
  void RequestArticle(int64_t id, Callback<std::optional<Article>> done) override;
  void Show() override;
  void ShowArticle(const Article& article) override;
  void ShowSection(int64_t id) override;

 private:
  std::function<std::vector<Category>(std::vector<Category>)> _filter;
};
