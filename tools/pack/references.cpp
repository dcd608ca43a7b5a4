/*
 * Gathers the names that packed content defines into sets, then walks the rows of a table and
 * tells the texts that aren't in the set their column asks for. The Add methods fill the sets, so
 * they have to run before a check; what wasn't added is told as missing. A row goes from Check
 * through CheckRecord to Missing, which reads the column's kind as a small language and passes the
 * rest to the lookups for assets, rewards, pack rules and rows. In the Missing functions an empty
 * result means that nothing is missing, and other text is the end of "there is no ...".
 */
#include "references.h"

#include <algorithm>

#include "bundle_rules.h"
#include "command_checker.h"
#include "content/rows/quests/quest_instance.h"
#include "content/rows/rewards/reward_types.h"
#include "content/stories/tutorial_ids.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/draw/atlas.h"
#include "engine/outside/bundle.h"
#include "engine/story/compiler/wording.h"
#include "source_file.h"
#include "ui/hud/button_ids.h"

namespace {

// Where the rewards of a kind are listed; the others (coins, gems ...) name nothing.
constexpr std::pair<RewardTypes, std::string_view> RewardTables[] = {
    {RewardTypes::Item, "DogItem"},
    {RewardTypes::Dog, "DogDescription"},
    {RewardTypes::Furniture, "FurnitureDefinition"},
    {RewardTypes::DogSkin, "SkinDefinitions"},
    {RewardTypes::Recipe, "Recipes"},
    {RewardTypes::UnlockRecipe, "Recipes"},
    {RewardTypes::MaterialGacha, "MaterialGachaBoxData"},
    {RewardTypes::RandomPool, "RandomPoolRewards"},
    {RewardTypes::Bundle, "RewardBundles"},
    {RewardTypes::Buff, "buff"},
};

std::string Quoted(std::string_view text) { return "\"" + std::string(text) + "\""; }

// "picture in dogitems" -> "picture", "dogitems"
std::pair<std::string, std::string> Cut(const std::string& kind, std::string_view at) {
  // Without the separator the first half stays empty and the whole kind comes second, so callers
  // test the first half to learn whether it was there.
  const std::size_t found = kind.find(at);
  return found == kind.npos ? std::pair(std::string(), kind)
                            : std::pair(kind.substr(0, found), kind.substr(found + at.size()));
}

std::string MissingAmong(const std::string& what, const std::string& text, const References::Names& names) {
  return names.contains(text) ? "" : what + " " + Quoted(text) + Suggestion(text, names);
}

constexpr std::string_view OneOf = "one of ";

// "one of Red Blue" gives "Red" and "Blue". The kind has to begin with OneOf, since its length is
// cut off unseen.
References::Names WordsOf(const std::string& kind) {
  const std::vector<std::string> words = Split(kind.substr(OneOf.size()), " ");
  return {words.begin(), words.end()};
}

References::Names NamesIn(const Document& record) { return {record.Names().begin(), record.Names().end()}; }

// A column without a dot comes back whole, because npos + 1 is 0.
std::string LastPart(const std::string& column) { return column.substr(column.rfind('.') + 1); }

// Takes the text through the quest's own reading and cloning, so the answer follows what a quest
// accepts; an exception from either step means no.
bool IsEndTime(const std::string& text) {
  try {
    QuestInstance quest;
    ReadJson(R"({"EndTimeString":)" + WriteJson(text) + "}", quest);
    quest.Clone(DateTime::UtcNow());
    return true;
  } catch (const std::exception&) {
    return false;
  }
}

}  // namespace

References::References() {
  // Buttons are known from the enum in code, so a column can be of the kind "button" though no
  // table has that name.
  for (const Type::Name& button : TypeOf<ButtonIDs>().names) _tables["button"].emplace(button.text);
}

References References::OfPacked(const std::filesystem::path& assets, const std::filesystem::path& output) {
  References references;
  for (const auto& bundle : FindFiles(output, "*/Android/*")) references.AddBundle(bundle);
  for (const auto& table : FindFiles(assets, "tables/*.json")) references.AddTable(ReadTable(table));
  references.AddSounds(assets / "sounds/events.json");
  references.AddBuffs(assets / "settings/buffs.json");
  return references;
}

// The file name is the key as it stands, while lookups turn theirs to lower case: a bundle's file
// needs a lower-case name to be found.
void References::AddBundle(const std::filesystem::path& file) {
  const auto bundle = Bundle::Open(file.string());
  const std::string name = file.filename().string();
  _bundles[name] = bundle;
  _bundleIds.insert(name);
  // Both sets are made even if nothing goes in, so a bundle without pictures still counts as one
  // that was searched.
  Names &pictures = _pictures[name], &files = _files[name];
  for (const std::string& asset : bundle->Names()) {
    // An asset can be named in full or by its stem: "dogs/Hat.png" is also found as "Hat".
    files.insert({asset, std::filesystem::path(asset).stem().string()});
    if (!asset.ends_with(".atlas")) continue;
    AtlasDescription atlas;
    ReadJson(bundle->Read(asset), atlas);
    for (const AtlasSprite& sprite : atlas.Sprites) pictures.insert(sprite.Name);
  }
}

void References::AddTable(const SourceTable& table) {
  // This reference stays good while AddColumns puts more sets into the map, as a std::map doesn't
  // move its elements.
  Names& ids = _tables[table.Name()];
  for (const SourceRow& row : table.rows) {
    ids.insert(row.values["ID"].AsText());
    AddColumns(table.Name(), row.values);
  }
}

// Files the texts of a row under "Table.column", so that a kind can name a column as if it were a
// table. Lists keep the column's name: Skins ["a", "b"] in DogDescription puts both under
// "DogDescription.Skins". Numbers are passed over.
void References::AddColumns(const std::string& column, const Document& value) {
  if (value.GetKind() == Document::Kind::Text) _tables[column].insert(value.AsText());
  for (std::size_t i = 0; i < value.Size(); ++i)
    AddColumns(value.IsList() ? column : column + "." + value.Names()[i], value.Items()[i]);
}

void References::AddTexts(const SourceTexts& texts) {
  // English decides which keys exist; Check compares the other languages with it.
  if (texts.Language() != "English") return;
  for (const auto& [key, text] : texts.texts) _texts.insert(key);
}

void References::AddSounds(const std::filesystem::path& events) {
  const Document list = Document::Parse(ReadSource(events));
  for (const Document& event : list.Items()) _sounds.insert(event["Path"].AsText());
}

void References::AddBuffs(const std::filesystem::path& settings) {
  // The set is made before the file is read. Without it a game with no buffs would be told that
  // the table "buff" is missing rather than the buff.
  Names& ids = _tables["buff"];
  const Document kinds = Document::Parse(ReadSource(settings, "{}"));
  for (const Document& kind : kinds.Items())
    for (const Document& buff : kind.Items()) ids.insert(buff["BuffID"].AsText());
}

void References::AddTheme(const std::filesystem::path& settings) {
  const Document theme = Document::Parse(ReadSource(settings, "{}"));
  // The theme's pictures and colours are kept like two more bundles, so "picture in theme" needs
  // no case of its own. A second theme would replace the first.
  _pictures["theme"] = NamesIn(theme["Pictures"]);
  _pictures["colours"] = NamesIn(theme["Colors"]);
}

void References::AddRig(const std::filesystem::path& rig) {
  const Document file = Document::Parse(ReadSource(rig));
  // The names of all rigs go into one set, so a skin counts as there if any rig that was added has
  // it.
  _tables["skin"].merge(NamesIn(file["skins"]));
  _tables["animation"].merge(NamesIn(file["animations"]));
}

std::vector<std::string> References::Check(const SourceTable& table) const {
  std::vector<std::string> problems;
  Names seen, told;
  for (const SourceRow& row : table.rows) {
    const auto report = [&](const std::string& text, const std::string& problem) {
      if (!told.insert(problem).second) return;  // a slip in "all" would be told for each row after it
      // The search starts at the top for each problem, since rows are checked by column and not in
      // the order of the source.
      std::size_t position = 0;
      const int line = table.source.empty() ? row.line : LineOf(table.source, text, position);
      problems.push_back(Format("{0}:{1}: {2}", {table.path.string(), line, problem}));
    };
    const std::string id = row.values["ID"].AsText();
    // Rows without an ID may be many; they are not held against each other.
    if (!id.empty() && !seen.insert(id).second) report(id, "a second row " + Quoted(id));
    CheckRecord(table, "", row.values, report);
  }
  return problems;
}

void References::CheckRecord(const SourceTable& table, const std::string& column, const Document& record,
                             const Report& report) const {
  for (std::size_t i = 0; i < record.Size(); ++i) {
    const std::string name = column + record.Names()[i];
    const Document& value = record.Items()[i];
    // A single value is treated as a list of one, so lists and plain values share the code below.
    for (const Document& item : value.IsList() ? value.Items() : std::vector{value}) {
      if (item.IsRecord()) CheckRecord(table, name + ".", item, report);
      // The column's own entry goes before the one for its whole level: "Rewards.Type" is looked
      // up first, then "Rewards.*".
      auto kind = table.columns.find(name);
      if (kind == table.columns.end()) kind = table.columns.find(column + "*");
      // An ID that "columns" doesn't mention is fine, as it defines a name rather than refers to
      // one. If it is mentioned, it is checked like the others.
      if (item.GetKind() != Document::Kind::Text || (kind == table.columns.end() && LastPart(name) == "ID")) continue;
      const std::string text = item.AsText();
      if (kind == table.columns.end())
        report(text, "\"columns\" doesn't say what " + Quoted(name) + " is");
      else if (const std::string missing = text.empty() ? "" : Missing(kind->second, text, record); !missing.empty())
        report(text, name + ": there is no " + missing);
    }
  }
}

std::string References::Missing(const std::string& kind, const std::string& text, const Document& record) const {
  if (kind == "free") return "";
  // The order of these cuts sets what binds tighter: "A unless B and C" means "A unless B", and
  // also C. The first half that fails is the one told.
  if (const auto [first, second] = Cut(kind, " and "); !first.empty()) {
    const std::string missing = Missing(first, text, record);
    return missing.empty() ? Missing(second, text, record) : missing;
  }
  // Once the other column of the same record has a text, this one may say anything.
  if (const auto [wanted, column] = Cut(kind, " unless "); !wanted.empty())
    return record[column].AsText().empty() ? Missing(wanted, text, record) : "";
  // Puts the text into a pattern and checks the result. For "picture Icon_* in dogitems" and
  // "Bone", start is 7 and end is 14, so the name is "Icon_Bone" and the kind left over is
  // "picture in dogitems".
  if (const std::size_t star = kind.find('*'); star != kind.npos) {
    const std::size_t start = kind.rfind(' ', star), end = std::min(kind.find(' ', star), kind.size());
    const std::string name = Replace(kind.substr(start + 1, end - start - 1), "*", text);
    return Missing(kind.substr(0, start) + kind.substr(end), name, record);
  }
  if (kind == "text") return MissingAmong("English text", text, _texts);
  if (kind == "sound") return MissingAmong("sound", text, _sounds);
  if (kind == "bundle") return MissingAmong("bundle", ToLower(text), _bundleIds);
  if (kind == "reward") return ParseEnum<RewardTypes>(text) ? "" : "kind of reward " + Quoted(text);
  if (kind == "command") return MissingInCommand(text, *this);
  if (kind == "colour") return Color::TryFromHex(text) ? "" : MissingAmong(kind, text, NamesOf("picture in colours"));
  // The part behind the bar must be both a skin of some dog and a picture; a text without a bar is
  // taken whole.
  if (kind == "outfit")  // "DOG001|Hat04"
    return Missing("DogDescription.Skins and picture in dogitems", text.substr(text.find('|') + 1), record);
  if (kind == "pack rule") return MissingInRule(text);
  if (kind == "end time") return IsEndTime(text) ? "" : "end time " + Quoted(text);
  if (kind.starts_with(OneOf))
    return WordsOf(kind).contains(text) ? "" : Quoted(text) + " among " + kind.substr(OneOf.size());
  // The record at hand is the innermost one, so of "reward by Rewards.Type" just "Type" is looked
  // up in it.
  if (kind.starts_with("reward by ")) return MissingReward(record[LastPart(kind.substr(10))].AsText(), text);
  if (const auto [what, bundles] = Cut(kind, " in "); !what.empty()) return MissingAsset(what, bundles, text, record);
  return MissingRow(kind, text);
}

// The returned set belongs to this object, or is a shared empty one for an unknown kind, so
// callers can hold the reference. Kinds joined by "or" aren't split here and give the empty set.
const References::Names& References::NamesOf(const std::string& kind) const {
  static const Names none;
  if (kind == "sound") return _sounds;
  if (kind == "bundle") return _bundleIds;
  const auto [what, where] = Cut(kind, " in ");
  const auto& lists = what.empty() ? _tables : what == "picture" ? _pictures : _files;
  const auto found = lists.find(what.empty() ? kind : ToLower(where));
  return found == lists.end() ? none : found->second;
}

SharedBytes References::ReadFile(const std::string& bundle, const std::string& name) const {
  const auto found = _bundles.find(ToLower(bundle));
  return found == _bundles.end() ? SharedBytes() : found->second->Read(name);
}

std::string References::MissingAsset(const std::string& what, const std::string& bundles, const std::string& text,
                                     const Document& record) const {
  const auto& assets = what == "picture" || what == "chunks" ? _pictures : _files;
  const auto isIn = [&](const Names& names) {
    if (what == "skeleton") return names.contains(text + "_SkeletonData");
    // In a sorted set the names that begin with a text follow right behind where it would stand,
    // so one look at the first is enough for "chunks".
    const auto first = names.lower_bound(text);  // "ZONE_GARDEN01x01"
    return first != names.end() && (*first == text || (what == "chunks" && first->starts_with(text)));
  };
  std::string searched;
  Names near;
  for (const std::string& named : Split(bundles, " or ")) {
    // A word that is a column of this record stands for the bundle written there; otherwise it is
    // the bundle's own name.
    const std::string bundle = record[LastPart(named)].AsText(named);  // a column's or the one said
    const auto found = assets.find(ToLower(bundle));
    if (found != assets.end() && isIn(found->second)) return "";
    if (found != assets.end()) near.insert(found->second.begin(), found->second.end());
    searched += (searched.empty() ? "" : " or ") + Quoted(bundle);
  }
  return what + " " + Quoted(text) + " in " + searched + Suggestion(text, near);
}

// A type that has no table here, such as coins, gives nothing. So does an unknown one: the kind
// "reward" on the type's own column tells that.
std::string References::MissingReward(const std::string& type, const std::string& text) const {
  for (const auto& [reward, table] : RewardTables)
    if (type == NameOf(reward)) return MissingRow(std::string(table), text);
  return "";
}

// In the rule by which a shop pack starts or ends.
std::string References::MissingInRule(const std::string& text) const {
  // "L12" and a date name no content, so there is nothing to look up.
  if ((text.starts_with('L') && ParseInt(text.substr(1))) || DateTime::TryParse(text)) return "";
  const std::vector<std::string> parts = Split(text, "@");
  if (parts.size() == 1 || parts[1] == "bought")
    return MissingRow("ShopPack or Y+DogYarn or F+DogDescription", parts[0]);
  // In "A@b@C" A must be a tutorial and C, if given, a shop pack. The middle part isn't checked,
  // and a missing tutorial is told before a missing pack.
  const std::string missing = MissingAmong("tutorial", parts[0], {std::begin(TutorialIDs), std::end(TutorialIDs)});
  return missing.empty() && parts.size() > 2 ? MissingRow("ShopPack", parts[2]) : missing;
}

std::string References::MissingRow(const std::string& tables, const std::string& text) const {
  Names known;
  for (const std::string& name : Split(tables, " or ")) {
    // These words are tested at the end, with the collected ids. They can follow a table, as in
    // "Recipes or one of none"; a kind that begins with them is answered in Missing.
    if (name.starts_with(OneOf)) {
      known.merge(WordsOf(name));
      continue;
    }
    const auto [prefix, rows] = Cut(name, "+");  // "SHOP_+DogItem"
    const auto table = _tables.find(rows);
    // An unknown table ends the search at once, even if a later one might have the text, so a slip
    // in "columns" shows itself.
    if (table == _tables.end()) return "table " + Quoted(rows);
    if (text.starts_with(prefix) && table->second.contains(text.substr(prefix.size()))) return "";
    // Ids are collected with their prefix, so that suggestions look the way the author has to
    // write them.
    for (const std::string& id : table->second) known.insert(prefix + id);
  }
  return MissingAmong(tables, text, known);
}

std::vector<std::string> References::Check(const SourceTexts& texts) const {
  const std::string file = ReadSource(texts.path);
  std::vector<std::string> problems;
  Names seen;
  // Kept from key to key, so a repeated key gets the line of its second place. This needs the
  // texts in the order of the file.
  std::size_t position = 0;
  for (const auto& [key, text] : texts.texts) {
    const std::string place = texts.path.string() + ":" + std::to_string(LineOf(file, key, position)) + ": ";
    if (!seen.insert(key).second) problems.push_back(place + "a second text " + Quoted(key));
    if (!_texts.contains(key)) problems.push_back(place + "there is no English text " + Quoted(key));
    for (std::size_t start = 0; (start = text.find("[[", start)) != text.npos; start += 2) {
      // In "Hi [[NAME]]!" start is 3 and the end 9, which leaves 4 letters, "NAME". Without a "]]"
      // the part runs to the end of the text and is looked up like that.
      const std::string part = text.substr(start + 2, text.find("]]", start) - start - 2);
      if (part != "BR" && !_texts.contains(part))
        problems.push_back(place + "there is no English text " + Quoted(part));
    }
  }
  return problems;
}
