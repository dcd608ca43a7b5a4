/*
 * Joins the schedule's rows with the tunings of their events, checks both and writes them as one
 * JSON text. The constructor reads all files, and TuningOf then links a row to the tuning whose
 * name equals its ID. Check reports links missing on either side; ToStoredForm follows each link
 * without testing it, so it needs a schedule in which every row has its tuning.
 */
#include "event_schedule.h"

#include <algorithm>

#include "bundle_rules.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "references.h"
#include "source_file.h"

namespace {

constexpr std::pair<const char*, const char*> Overrides[] = {{"ShopPackOverrides", "ShopPack"},
                                                             {"RewardBundleOverrides", "RewardBundles"}};

SourceTable ReadTuning(const std::filesystem::path& path) {
  const Document file = Document::Parse(ReadSource(path));
  if (!file["tuning"].IsRecord())
    throw InvalidDataError(path.string() + R"(: a tuning is written {"columns": {...}, "tuning": {...}})");
  return MakeTable(path, file["columns"], file["tuning"]);
}

// The tuning and the references are copies: what is added here for one tuning is unknown when the
// next is checked.
std::vector<std::string> CheckTuning(SourceTable tuning, References references,
                                     const std::vector<SourceTable>& tables) {
  tuning.columns.emplace("ShopPacks", "ShopPack");
  for (const auto& [member, name] : Overrides) {
    const auto table = std::ranges::find(tables, name, &SourceTable::Name);
    if (table == tables.end()) continue;
    // Columns of the table apply to the overriding rows under a dotted name: X of ShopPack becomes
    // "ShopPackOverrides.X".
    for (const auto& [column, kind] : table->columns) tuning.columns.emplace(member + ("." + column), kind);
    // Rows that the tuning brings count as rows of the table itself, so they have to be added
    // before the check.
    SourceTable brought{table->path};
    for (const Document& row : tuning.rows[0].values[member].Items()) brought.rows.push_back({0, row});
    references.AddTable(brought);
  }
  references.AddTable(tuning);
  return references.Check(tuning);
}

}  // namespace

SourceSchedule::SourceSchedule(const std::filesystem::path& file, const std::filesystem::path& assets)
    : _schedule(ReadTable(file)) {
  for (const std::filesystem::path& path : FindFiles(assets, std::string(Tunings)))
    _tunings.push_back(ReadTuning(path));
}

const SourceTable* SourceSchedule::TuningOf(const SourceRow& row) const {
  const auto tuning = std::ranges::find(_tunings, row.values["ID"].AsText(), &SourceTable::Name);
  return tuning == _tunings.end() ? nullptr : &*tuning;
}

std::vector<std::string> SourceSchedule::Check(const References& references,
                                               const std::vector<SourceTable>& tables) const {
  std::vector<std::string> problems = references.Check(_schedule);
  for (const SourceRow& row : _schedule.rows)
    if (!TuningOf(row))
      problems.push_back(Format("{0}:{1}: there is no tuning events/{2}.json",
                                {_schedule.path.string(), row.line, row.values["ID"].AsText()}));
  for (const SourceTable& tuning : _tunings) {
    // Compares addresses, so of two tunings with one name only the first, which TuningOf finds,
    // counts as used.
    if (std::ranges::none_of(_schedule.rows, [&](const SourceRow& row) { return TuningOf(row) == &tuning; }))
      problems.push_back(tuning.path.string() + ":1: the schedule has no row \"" + tuning.Name() + "\"");
    std::ranges::move(CheckTuning(tuning, references, tables), std::back_inserter(problems));
  }
  return problems;
}

std::string SourceSchedule::ToStoredForm() const {
  std::string rows;
  for (const SourceRow& row : _schedule.rows) {
    std::string json = row.values.ToJson();
    // Goes in before the closing brace: {"ID":"A"} becomes {"ID":"A","LTEventTuningData":"{...}"}.
    // The comma relies on the row having at least its ID.
    json.insert(json.size() - 1, R"(,"LTEventTuningData":)" + WriteJson(TuningOf(row)->rows[0].values.ToJson()));
    rows += (rows.empty() ? "" : ",\n") + json;
  }
  return R"({"_items":[)" + rows + "]}";
}
