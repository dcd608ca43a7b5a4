/*
 * Reads the sources under src/ as plain text and fails when an include or a request for a service
 * breaks the layering. BrokenRule judges one pair of paths and gives the reason, or an empty
 * string when the pair is allowed; one test feeds it made-up pairs, another the pairs that
 * AllIncludes collects. A third test counts the upward includes against a fixed table, and the
 * last compares template arguments found by regex. Paths are relative, so the tests must run from
 * the folder that holds src/.
 */
#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <regex>
#include <set>
#include <sstream>

// Who may include whom (docs/design.md). Paths are written from src/.
namespace {

using Path = std::string_view;

bool Has(Path path, std::string_view part) { return path.find(part) != Path::npos; }
// Compares beginnings of paths, not whole folders, so a folder needs its closing slash here, while
// "app/i_" takes in all that starts that way.
bool IsIn(Path path, std::initializer_list<std::string_view> folders) {
  return std::ranges::any_of(folders, [&](std::string_view folder) { return path.starts_with(folder); });
}

enum class Role { None, Model, Controller, View, ViewInterface };

// By its folder; where there are no such folders, as in ui/, by its name.
Role RoleOf(Path path) {
  // The first match wins, from here down. What has no role is bound by the folder rules of
  // BrokenRule alone.
  if (IsIn(path, {"engine/", "utility/", "app/roof/"})) return Role::None;
  if (Has(path, "/model/")) return Role::Model;
  if (Has(path, "/controller/")) return Role::Controller;
  // This must stand before the "/view/" line, which would match too. An interface of a controller
  // kept here counts as a controller: dogs/view/interfaces/i_book_controller.h is closed to views.
  if (Has(path, "/view/interfaces/")) return Has(path, "_controller.") ? Role::Controller : Role::ViewInterface;
  if (Has(path, "/view/")) return Role::View;
  // By name, ui/buttons/button_view.h is a View, and the same file with i_ in front would be a
  // ViewInterface.
  if (Has(path, "_view.")) return Has(path, "/i_") ? Role::ViewInterface : Role::View;
  return Has(path, "_controller.") ? Role::Controller : Role::None;
}

// What the game hands down to the platform's client and to the content.
bool IsHandedDown(Path path) {
  // "app/i_" covers only headers that lie directly in app/; app/state/i_x.h would not pass.
  return IsIn(path, {"app/i_", "app/analytics/i_analytics.h", "app/settings/application_settings.h"});
}

// Gives the first rule broken, in this order. The results are literals, so the view stays valid
// after the call.
std::string_view BrokenRule(Path file, Path included) {
  // This comes first because the other rules trust the spelling of the path:
  // dogs/model/../view/page.h contains "/model/" and would pass as a model.
  if (Has(included, "..") || !Has(included, "/")) return "includes are written from src/";
  if (IsIn(included, {"app/roof/"}) && !IsIn(file, {"app/roof/", "main.cpp"})) return "nobody knows the roof";
  if (IsIn(included, {"backend/", "tools/", "tests/"}) && !IsIn(file, {"app/roof/"})) return "the game knows only src/";
  if (IsIn(file, {"engine/"}) && !IsIn(included, {"engine/"})) return "the engine knows no game";
  if (IsIn(file, {"utility/"}) && !IsIn(included, {"engine/", "utility/"})) return "utilities know no game";
  // The last entry is the file's own top folder: content/texts/names.cpp yields "content/". So
  // content may include platform, but platform may not include content.
  if (IsIn(file, {"platform/", "content/"}) &&
      !IsIn(included, {"engine/", "utility/", "platform/", file.substr(0, file.find('/') + 1)}) &&
      !IsHandedDown(included))
    return "lower layers know nothing of higher ones";

  // What passes the folders is judged by role. Models may be included from anywhere here, and a
  // controller may include other controllers.
  const Role from = RoleOf(file), to = RoleOf(included);
  if (from == Role::Model && to != Role::Model && to != Role::None) return "a model knows no controller and no view";
  if (from == Role::Controller && to == Role::View) return "a controller knows only the interfaces of views";
  if ((from == Role::View || from == Role::ViewInterface) && to == Role::Controller)
    return "a view knows no controller";
  return "";
}

// Each pair must break some rule; which one isn't compared. Whoever adds a rule adds a pair for it
// here.
TEST(HouseTest, TheRulesCatchWhatTheyAreFor) {
  const std::pair<Path, Path> forbidden[] = {{"engine/core/log/log.cpp", "dogs/model/dog_model.h"},
                                             {"content/texts/names.cpp", "dogs/model/dog_model.h"},
                                             {"dogs/model/dog_model.h", "dogs/controller/book/book_controller.h"},
                                             {"dogs/model/dog_model.h", "dogs/view/interfaces/i_dog_view.h"},
                                             {"dogs/controller/book/pages.cpp", "dogs/view/book/page.h"},
                                             {"ui/hud/input_controller.cpp", "ui/buttons/button_view.h"},
                                             {"dogs/view/book/page.cpp", "ui/i_popup_controller.h"},
                                             {"dogs/view/book/page.cpp", "dogs/view/interfaces/i_book_controller.h"},
                                             {"dogs/dogs_installer.cpp", "app/roof/program.h"},
                                             {"dogs/model/dog_model.h", "dogs/model/../view/page.h"}};
  for (const auto& [file, included] : forbidden) EXPECT_NE(BrokenRule(file, included), "") << file << ": " << included;
}

struct Include {
  std::string File, Included;
};

// Collects only includes in quotes that start in the first column with a single space; those in
// angle brackets name no file of src/ and are passed over.
std::vector<Include> AllIncludes() {
  constexpr std::string_view Start = "#include \"";
  std::vector<Include> includes;
  for (const auto& entry : std::filesystem::recursive_directory_iterator("src")) {
    std::ifstream text(entry.path());
    // Start has 10 characters, so in #include "a/b.h" the name begins at 10, the closing quote
    // stands at 15 and 5 characters are kept. Folders also come out of the iterator; the condition
    // skips them.
    for (std::string line; entry.is_regular_file() && std::getline(text, line);)
      if (line.starts_with(Start))
        includes.push_back({entry.path().lexically_relative("src").string(),
                            line.substr(Start.size(), line.find('"', Start.size()) - Start.size())});
  }
  return includes;
}

TEST(HouseTest, EveryFileKeepsToItsLayer) {
  const std::vector<Include> includes = AllIncludes();
  // Without this, a wrong working folder or a changed pattern could leave nothing to check and the
  // loop below would pass.
  EXPECT_FALSE(includes.empty());
  for (const auto& [file, included] : includes)
    if (const auto rule = BrokenRule(file, included); !rule.empty())
      ADD_FAILURE() << "src/" << file << " includes " << included << ", but " << rule;
}

// Where app and ui reach up into a feature, and how many includes do. No new ones: a feature hands down an interface,
// or joins through an installer. Who ends some lowers the number here.
struct Reach {
  // Both end in a slash and are cut as the test cuts them: From two folders deep, To one. Any
  // other spelling finds nothing.
  Path From, To;
  int32_t Includes;
};
constexpr Reach Reaches[] = {
    {"app/analytics/", "economy/", 1}, {"app/audio/", "world/", 1},       {"app/errors/", "services/", 1},
    {"app/mail/", "economy/", 1},      {"app/settings/", "services/", 1}, {"app/startup/", "services/", 1},
    {"app/state/", "crafting/", 1},    {"app/state/", "dogs/", 1},        {"app/state/", "economy/", 5},
    {"app/state/", "events/", 1},      {"app/state/", "livestream/", 1},  {"app/state/", "profile/", 2},
    {"app/state/", "quests/", 1},      {"app/state/", "services/", 2},    {"app/state/", "shop/", 1},
    {"app/state/", "tutorial/", 1},    {"app/state/", "world/", 1},       {"ui/buttons/", "tutorial/", 1},
    {"ui/hud/", "livestream/", 1},     {"ui/hud/", "quests/", 7},         {"ui/hud/", "tutorial/", 1},
    {"ui/info/", "crafting/", 3},      {"ui/info/", "dogs/", 1},          {"ui/info/", "economy/", 4},
    {"ui/info/", "shop/", 3},          {"ui/items/", "dogs/", 4},         {"ui/items/", "economy/", 7},
    {"ui/items/", "shop/", 1},         {"ui/items/", "tutorial/", 1},     {"ui/popups/", "economy/", 1},
    {"ui/popups/", "services/", 1},    {"ui/popups/", "world/", 2},       {"ui/purchase/", "dogs/", 1},
    {"ui/purchase/", "economy/", 1},   {"ui/purchase/", "quests/", 3},    {"ui/purchase/", "services/", 1},
    {"ui/scenes/", "world/", 1},       {"ui/slots/", "dogs/", 1},         {"ui/slots/", "economy/", 6},
};

// The counts must match exactly, so a removed include fails as well until its number in Reaches is
// lowered.
TEST(HouseTest, AppAndUiReachUpNoFurtherThanTheyDid) {
  const auto folder = [](Path path, int depth) {
    // Each turn moves end behind the next slash: app/state/x.h gives "app/state/" at depth 2 and
    // "app/" at depth 1. For a file directly in app/ the second search finds nothing, npos + 1
    // wraps to 0 and the name is empty, which no row matches.
    std::size_t end = 0;
    while (depth-- > 0) end = path.find('/', end) + 1;
    return std::string(path.substr(0, end));
  };
  std::map<std::pair<std::string, std::string>, std::vector<std::string>> found;
  for (const auto& [file, included] : AllIncludes())
    if (IsIn(file, {"app/", "ui/"}) && !IsIn(file, {"app/roof/"}) &&
        !IsIn(included, {"engine/", "utility/", "platform/", "content/", "app/", "ui/"}))
      found[{folder(file, 2), folder(included, 1)}].push_back(file + " includes " + included);
  for (const auto& [from, to, includes] : Reaches) {
    // Taking the entry out of the map leaves behind only the pairs that have no row, which the
    // last check reports.
    const auto reach = found.extract({std::string(from), std::string(to)});
    const auto now = reach ? std::ssize(reach.mapped()) : 0;
    EXPECT_EQ(now, includes) << from << " reaches into " << to << "\n"
                             << testing::PrintToString(reach ? reach.mapped() : std::vector<std::string>());
  }
  EXPECT_THAT(found, testing::IsEmpty());
}

// The names between the angle brackets of all such calls in a file.
std::set<std::string> TypesIn(const std::string& file, const std::string& call) {
  // A file that can't be read gives an empty text and so an empty set, not an error.
  std::stringstream source;
  source << std::ifstream(file).rdbuf();
  const std::string text = source.str();
  // The list must be the first group, so a call that needs brackets has to use (?:...). The class
  // also matches line breaks, so a list may run over several lines.
  const std::regex calls(call + "<([^>:]*)>"), name("\\w+");  // a factory, A::Factory, hears of nothing
  std::set<std::string> types;
  for (std::sregex_iterator found(text.begin(), text.end(), calls), end; found != end; ++found) {
    // Both iterators point into their strings, so text and list need names that outlive them; a
    // temporary would be gone before the insert.
    const std::string list = (*found)[1];
    types.insert(std::sregex_token_iterator(list.begin(), list.end(), name), {});
  }
  return types;
}

TEST(HouseTest, AMasterMakesItsServicesBeforeTheGameLoads) {
  const std::string base = "src/app/roof/master_game_controller", zone = base + "_zone.cpp";
  // The first file of each row is the master, whose MakeServices counts; a second one only asks.
  // The common base file joins in the loop.
  const std::vector<std::string> masters[] = {{base + "_main.cpp", zone},
                                              {base + "_ls.cpp", zone},
                                              {base + "_dog_interaction.cpp"},
                                              {base + "_yarn_test_scene.cpp"},
                                              {base + "_splash.cpp"}};
  for (std::vector<std::string> files : masters) {
    std::set<std::string> made = TypesIn(files[0], "MakeServices");
    // What the base file makes counts for each master, and so does what it fetches in a
    // "(container.Get" call. The bracket in the pattern keeps out _container.Get, which is a
    // request.
    made.merge(TypesIn(base + ".cpp", "(?:MakeServices|\\(container\\.Get)"));
    files.push_back(base + ".cpp");
    for (const std::string& file : files) {
      const std::set<std::string> asked = TypesIn(file, "(?:_container\\.Get|_container\\.Find|Load)");
      // An empty set means a missing file or a pattern that no longer fits, and would let the loop
      // below pass unseen.
      EXPECT_FALSE(asked.empty()) << file;
      for (const std::string& service : asked)
        EXPECT_TRUE(made.contains(service) || service.ends_with("View"))
            << files[0] << " asks for " << service << ", which no MakeServices<...> names";
    }
  }
}

}  // namespace
