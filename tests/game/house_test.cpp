#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>
#include <set>
#include <sstream>

// Who may include whom (docs/design.md). Paths are written from src/.
namespace {

using Path = std::string_view;

bool Has(Path path, std::string_view part) { return path.find(part) != Path::npos; }
bool IsIn(Path path, std::initializer_list<std::string_view> folders) {
  return std::ranges::any_of(folders, [&](std::string_view folder) { return path.starts_with(folder); });
}

enum class Role { None, Model, Controller, View, ViewInterface };

// By its folder; where there are no such folders, as in ui/, by its name.
Role RoleOf(Path path) {
  if (IsIn(path, {"engine/", "utility/", "app/roof/"})) return Role::None;
  if (Has(path, "/model/")) return Role::Model;
  if (Has(path, "/controller/")) return Role::Controller;
  if (Has(path, "/view/")) return Has(path, "/interfaces/") ? Role::ViewInterface : Role::View;
  if (Has(path, "_view.")) return Has(path, "/i_") ? Role::ViewInterface : Role::View;
  return Has(path, "_controller.") ? Role::Controller : Role::None;
}

// What the game hands down to the platform's client and to the content.
bool IsHandedDown(Path path) {
  return IsIn(path, {"app/i_", "app/analytics/i_analytics.h", "app/settings/application_settings.h"});
}

std::string_view BrokenRule(Path file, Path included) {
  if (Has(included, "..") || !Has(included, "/")) return "includes are written from src/";
  if (IsIn(included, {"app/roof/"}) && !IsIn(file, {"app/roof/", "main.cpp"})) return "nobody knows the roof";
  if (IsIn(included, {"backend/", "tools/", "tests/"}) && !IsIn(file, {"app/roof/"})) return "the game knows only src/";
  if (IsIn(file, {"engine/"}) && !IsIn(included, {"engine/"})) return "the engine knows no game";
  if (IsIn(file, {"utility/"}) && !IsIn(included, {"engine/", "utility/"})) return "utilities know no game";
  if (IsIn(file, {"platform/", "content/"}) &&
      !IsIn(included, {"engine/", "utility/", "platform/", file.substr(0, file.find('/') + 1)}) &&
      !IsHandedDown(included))
    return "lower layers know nothing of higher ones";

  const Role from = RoleOf(file), to = RoleOf(included);
  if (from == Role::Model && to != Role::Model && to != Role::None) return "a model knows no controller and no view";
  if (from == Role::Controller && to == Role::View) return "a controller knows only the interfaces of views";
  if ((from == Role::View || from == Role::ViewInterface) && to == Role::Controller)
    return "a view knows no controller";
  return "";
}

TEST(HouseTest, TheRulesCatchWhatTheyAreFor) {
  const std::pair<Path, Path> forbidden[] = {{"engine/core/log/log.cpp", "dogs/model/dog_model.h"},
                                             {"content/texts/names.cpp", "dogs/model/dog_model.h"},
                                             {"dogs/model/dog_model.h", "dogs/controller/book/book_controller.h"},
                                             {"dogs/model/dog_model.h", "dogs/view/interfaces/i_dog_view.h"},
                                             {"dogs/controller/book/pages.cpp", "dogs/view/book/page.h"},
                                             {"ui/hud/input_controller.cpp", "ui/buttons/button_view.h"},
                                             {"dogs/view/book/page.cpp", "ui/i_popup_controller.h"},
                                             {"dogs/dogs_installer.cpp", "app/roof/program.h"},
                                             {"dogs/model/dog_model.h", "dogs/model/../view/page.h"}};
  for (const auto& [file, included] : forbidden) EXPECT_NE(BrokenRule(file, included), "") << file << ": " << included;
}

TEST(HouseTest, EveryFileKeepsToItsLayer) {
  constexpr std::string_view Include = "#include \"";
  int32_t includes = 0;
  for (const auto& entry : std::filesystem::recursive_directory_iterator("src")) {
    const std::string file = entry.path().lexically_relative("src").string();
    std::ifstream text(entry.path());
    for (std::string line; entry.is_regular_file() && std::getline(text, line);) {
      if (!line.starts_with(Include)) continue;
      ++includes;
      const std::string included = line.substr(Include.size(), line.find('"', Include.size()) - Include.size());
      if (const auto rule = BrokenRule(file, included); !rule.empty())
        ADD_FAILURE() << "src/" << file << " includes " << included << ", but " << rule;
    }
  }
  EXPECT_GT(includes, 0);
}

// The names between the angle brackets of all such calls in a file.
std::set<std::string> TypesIn(const std::string& file, const std::string& call) {
  std::stringstream source;
  source << std::ifstream(file).rdbuf();
  const std::string text = source.str();
  const std::regex calls(call + "<([^>]*)>"), name("\\w+");
  std::set<std::string> types;
  for (std::sregex_iterator found(text.begin(), text.end(), calls), end; found != end; ++found) {
    const std::string list = (*found)[1];
    types.insert(std::sregex_token_iterator(list.begin(), list.end(), name), {});
  }
  return types;
}

TEST(HouseTest, AMasterMakesItsServicesBeforeTheGameLoads) {
  const std::string base = "src/app/roof/master_game_controller.cpp";
  for (const std::string& file : {base, std::string("src/app/roof/master_game_controller_main.cpp")}) {
    std::set<std::string> made = TypesIn(file, "MakeServices");
    made.merge(TypesIn(base, "(?:MakeServices|\\(container\\.Get)"));
    const std::set<std::string> asked = TypesIn(file, "(?:_container\\.Get|_container\\.Find|Load)");
    EXPECT_FALSE(asked.empty());
    for (const std::string& service : asked)
      EXPECT_TRUE(made.contains(service)) << file << " asks for " << service << ", which no MakeServices<...> names";
  }
}

}  // namespace
