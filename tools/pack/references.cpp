#include "references.h"

#include <algorithm>

#include "bundle_rules.h"
#include "command_checker.h"
#include "content/rows/quests/quest_instance.h"
#include "content/rows/rewards/reward_types.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/draw/atlas.h"
#include "engine/outside/bundle.h"
#include "engine/outside/files.h"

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
  const std::size_t found = kind.find(at);
  return found == kind.npos ? std::pair(std::string(), kind)
                            : std::pair(kind.substr(0, found), kind.substr(found + at.size()));
}

std::string LastPart(const std::string& column) { return column.substr(column.rfind('.') + 1); }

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

References References::OfPacked(const std::filesystem::path& assets, const std::filesystem::path& output) {
  References references;
  for (const auto& bundle : FindFiles(output, "*/Android/*")) references.AddBundle(bundle);
  for (const auto& table : FindFiles(assets, "tables/*.json")) references.AddTable(ReadTable(table));
  references.AddSounds(assets / "sounds/events.json");
  references.AddBuffs(assets / "settings/buffs.json");
  return references;
}

void References::AddBundle(const std::filesystem::path& file) {
  const auto bundle = Bundle::Open(file.string());
  const std::string name = file.filename().string();
  _bundles[name] = bundle;
  _bundleIds.insert(name);
  Names &pictures = _pictures[name], &files = _files[name];
  for (const std::string& asset : bundle->Names()) {
    files.insert(std::filesystem::path(asset).stem().string());
    if (!asset.ends_with(".atlas")) continue;
    AtlasDescription atlas;
    ReadJson(bundle->Read(asset), atlas);
    for (const AtlasSprite& sprite : atlas.Sprites) pictures.insert(sprite.Name);
  }
}

void References::AddTable(const SourceTable& table) {
  Names& ids = _tables[table.Name()];
  for (const SourceRow& row : table.rows) {
    ids.insert(row.values["ID"].AsText());
    for (const std::string& column : row.values.Names())
      if (const Document& value = row.values[column]; value.GetKind() == Document::Kind::Text)
        _tables[table.Name() + "." + column].insert(value.AsText());
  }
}

void References::AddTexts(const SourceTexts& texts) {
  if (texts.Language() != "English") return;
  for (const auto& [key, text] : texts.texts) _texts.insert(key);
}

void References::AddSounds(const std::filesystem::path& events) {
  const Document list = Document::Parse(Files::Read(events.string()).value());
  for (const Document& event : list.Items()) _sounds.insert(event["Path"].AsText());
}

void References::AddBuffs(const std::filesystem::path& settings) {
  Names& ids = _tables["buff"];
  const Document kinds = Document::Parse(Files::Read(settings.string()).value_or("{}"));
  for (const Document& kind : kinds.Items())
    for (const Document& buff : kind.Items()) ids.insert(buff["BuffID"].AsText());
}

std::vector<std::string> References::Check(const SourceTable& table) const {
  std::vector<std::string> problems;
  Names seen;
  for (const SourceRow& row : table.rows) {
    const auto report = [&](const std::string& problem) {
      problems.push_back(table.path.string() + ":" + std::to_string(row.line) + ": " + problem);
    };
    const std::string id = row.values["ID"].AsText();
    if (!id.empty() && !seen.insert(id).second) report("a second row " + Quoted(id));
    CheckRecord(table, "", row.values, report);
  }
  return problems;
}

void References::CheckRecord(const SourceTable& table, const std::string& column, const Document& record,
                             const std::function<void(std::string)>& report) const {
  for (std::size_t i = 0; i < record.Size(); ++i) {
    const std::string name = column + record.Names()[i];
    const Document& value = record.Items()[i];
    for (const Document& item : value.IsList() ? value.Items() : std::vector{value}) {
      if (item.IsRecord()) CheckRecord(table, name + ".", item, report);
      const auto kind = table.columns.find(name);
      if (item.GetKind() != Document::Kind::Text || (kind == table.columns.end() && LastPart(name) == "ID")) continue;
      if (kind == table.columns.end())
        report("\"columns\" doesn't say what " + Quoted(name) + " is");
      else if (const std::string text = item.AsText(); !text.empty())
        if (const std::string missing = Missing(kind->second, text, record); !missing.empty())
          report(name + ": there is no " + missing);
    }
  }
}

std::string References::Missing(const std::string& kind, const std::string& text, const Document& record) const {
  if (kind == "free") return "";
  if (const auto [first, second] = Cut(kind, " and "); !first.empty()) {
    const std::string missing = Missing(first, text, record);
    return missing.empty() ? Missing(second, text, record) : missing;
  }
  if (const auto [wanted, column] = Cut(kind, " unless "); !wanted.empty())
    return record[column].AsText().empty() ? Missing(wanted, text, record) : "";
  if (const std::size_t star = kind.find(" *"); star != kind.npos) {
    const std::size_t end = std::min(kind.find(' ', star + 1), kind.size());
    return Missing(kind.substr(0, star) + kind.substr(end), text + kind.substr(star + 2, end - star - 2), record);
  }
  if (kind == "text") return _texts.contains(text) ? "" : "English text " + Quoted(text);
  if (kind == "sound") return _sounds.contains(text) ? "" : "sound " + Quoted(text);
  if (kind == "bundle") return _files.contains(ToLower(text)) ? "" : "bundle " + Quoted(text);
  if (kind == "reward") return ParseEnum<RewardTypes>(text) ? "" : "kind of reward " + Quoted(text);
  if (kind == "command") return MissingInCommand(text, *this);
  if (kind == "end time") return IsEndTime(text) ? "" : "end time " + Quoted(text);
  if (kind.starts_with("one of "))
    return std::ranges::count(Split(kind, " "), text) ? "" : Quoted(text) + " among the words that may stand here";
  if (kind.starts_with("reward by ")) return MissingReward(record[LastPart(kind.substr(10))].AsText(), text);
  if (const auto [what, bundles] = Cut(kind, " in "); !what.empty()) return MissingAsset(what, bundles, text, record);
  return MissingRow(kind, text);
}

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
    const auto first = names.lower_bound(text);  // "ZONE_GARDEN01x01"
    return first != names.end() && (*first == text || (what == "chunks" && first->starts_with(text)));
  };
  std::string searched;
  for (const std::string& named : Split(bundles, " or ")) {
    const std::string bundle = record[LastPart(named)].AsText(named);  // a column's or the one said
    const auto found = assets.find(ToLower(bundle));
    if (found != assets.end() && isIn(found->second)) return "";
    searched += (searched.empty() ? "" : " or ") + Quoted(bundle);
  }
  return what + " " + Quoted(text) + " in " + searched;
}

std::string References::MissingReward(const std::string& type, const std::string& text) const {
  for (const auto& [reward, table] : RewardTables)
    if (type == NameOf(reward)) return MissingRow(std::string(table), text);
  return "";
}

std::string References::MissingRow(const std::string& tables, const std::string& text) const {
  for (const std::string& name : Split(tables, " or ")) {
    const auto table = _tables.find(name);
    if (table == _tables.end()) return "table " + Quoted(name);
    if (table->second.contains(text)) return "";
  }
  return tables + " " + Quoted(text);
}

std::vector<std::string> References::Check(const SourceTexts& texts) const {
  const std::string file = Files::Read(texts.path.string()).value();
  std::vector<std::string> problems;
  Names seen;
  std::size_t position = 0;
  for (const auto& [key, text] : texts.texts) {
    const std::string place = texts.path.string() + ":" + std::to_string(LineOf(file, key, position)) + ": ";
    if (!seen.insert(key).second) problems.push_back(place + "a second text " + Quoted(key));
    if (!_texts.contains(key)) problems.push_back(place + "there is no English text " + Quoted(key));
    for (std::size_t start = 0; (start = text.find("[[", start)) != text.npos; start += 2) {
      const std::string part = text.substr(start + 2, text.find("]]", start) - start - 2);
      if (part != "BR" && !_texts.contains(part))
        problems.push_back(place + "there is no English text " + Quoted(part));
    }
  }
  return problems;
}
