/*
 * Walks through the favourites in the order of the file and gathers problems instead of stopping
 * at the first. Each dog's own list comes first, then the shared favourites, and last the table's
 * dogs that had no list. LineOf gets the same _position throughout, so the walk must keep to the
 * file's order, and Report writes whichever _line was set last.
 */
#include "favorites_checker.h"

#include <algorithm>
#include <set>

#include "source_file.h"

namespace {

struct Kind {
  std::string ID, Display, Key, Table, Prefix;  // its values are rows of the table, and begin with the prefix
};
// Food and toys share a key and a table, so only the prefix tells them apart.
const Kind Kinds[] = {{"food_fav", "FoodShape", "shape", "DogItemCategories", "Food_"},
                      {"toy_fav", "ToyShape", "shape", "DogItemCategories", "Toy_"},
                      {"flav_fav", "Flavor", "flavor", "DogItem", "FLAV_"},
                      {"color_fav", "Color", "color", "DogItem", "COLOR_"}};

class Checker {
 public:
  Checker(const std::filesystem::path& path, const References& references)
      : _path(path.string()), _text(ReadSource(path, "{}")), _references(references) {}

  std::vector<std::string> Check(const SourceTable& dogs) {
    const Document settings = Document::Parse(_text);
    for (const Document& dog : settings["dogFavorites"].Items()) CheckDog(dog);
    for (const Document& favorite : settings["sharedFavorites"].Items()) CheckShared(favorite);
    // A dog without a list has no place in the file, so it is reported at the first line.
    _line = 1;
    for (const SourceRow& row : dogs.rows)
      if (const std::string id = row.values["ID"].AsText(); !_dogs.contains(id)) Report(id + " has no favourites");
    return _problems;
  }

 private:
  void CheckDog(const Document& dog) {
    const std::string id = dog["_dogID"].AsText();
    _line = LineOf(_text, id, _position);
    if (const std::string missing = _references.Missing("DogDescription", id); !missing.empty())
      Report("there is no " + missing);
    // The set serves twice: a failed insertion reveals a second list, and Check later looks for
    // the dogs that aren't in it.
    if (!_dogs.insert(id).second) Report("a second list for " + id);
    const std::vector<Document>& favorites = dog["_favorites"].Items();
    // Exactly one is wanted, so both a missing and a doubled favourite are reported.
    for (const Kind& kind : Kinds)
      if (std::ranges::count(favorites, kind.ID, [](const Document& one) { return one["FavoriteID"].AsText(); }) != 1)
        Report(id + " needs one \"" + kind.ID + "\"");
    for (const Document& favorite : favorites) CheckOwn(favorite);
  }

  void CheckOwn(const Document& favorite) {
    const std::string id = CheckValue(favorite);
    // Other ids are allowed and have only their value checked. A "food_fav" whose value is an
    // existing "Toy_" row passes CheckValue, as it fits the toy kind, and is caught here.
    const Kind* kind = std::ranges::find(Kinds, id, &Kind::ID);
    if (kind != std::end(Kinds) &&
        (!IsOfKind(favorite, *kind) || favorite["FavoriteDisplay"].AsText() != kind->Display))
      Report(id + " is a " + kind->Key + " that begins with " + kind->Prefix + ", shown as " + kind->Display);
  }

  // No dog keeps a note of having shown one of these.
  void CheckShared(const Document& favorite) {
    const std::string id = CheckValue(favorite);
    if (!favorite["YarnOnlyDiscover"].AsBool()) Report(id + " would be discovered at every meal: set YarnOnlyDiscover");
  }

  // Comes first in CheckOwn and CheckShared, because it sets the line that their own reports use.
  std::string CheckValue(const Document& favorite) {
    const std::string id = favorite["FavoriteID"].AsText(), value = favorite["FavoriteValue"].AsText();
    _line = LineOf(_text, id, _position);
    // Key, prefix and table must fit within one and the same kind; Missing gives an empty text for
    // a row that exists.
    const bool exists = std::ranges::any_of(Kinds, [&](const Kind& kind) {
      return IsOfKind(favorite, kind) && _references.Missing(kind.Table, value).empty();
    });
    if (!exists) Report("there is no " + favorite["FavoriteKey"].AsText() + " \"" + value + "\"");
    return id;
  }

  static bool IsOfKind(const Document& favorite, const Kind& kind) {
    return favorite["FavoriteKey"].AsText() == kind.Key && favorite["FavoriteValue"].AsText().starts_with(kind.Prefix);
  }

  void Report(const std::string& problem) { _problems.push_back(_path + ":" + std::to_string(_line) + ": " + problem); }

  const std::string _path, _text;
  const References& _references;
  std::size_t _position = 0;
  int _line = 1;
  std::set<std::string> _dogs;
  std::vector<std::string> _problems;
};

}  // namespace

std::vector<std::string> CheckFavorites(const std::filesystem::path& file, const SourceTable& dogs,
                                        const References& references) {
  return Checker(file, references).Check(dogs);
}
