/*
 * Turns the JSON tables and texts that authors write into the form the game reads, and keeps line
 * numbers for messages. ReadTable lays each row over the values shared in its list, fills in
 * placeholders and parses the result again, so the rows to check and the stored text agree. Until
 * then a row is a list of names with values already written as JSON. CheckColumns compares the
 * finished rows with the game's row types.
 */
#include "tables.h"

#include <algorithm>
#include <span>

#include "content/tables/database_manager.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/story/compiler/wording.h"
#include "source_file.h"

namespace {

// The members of a row as JSON, in the order in which they came.
using Members = std::vector<std::pair<std::string, std::string>>;

// A name that is there already keeps its position and gets the new value whole; nested records
// aren't merged.
void Lay(const Document& record, Members& over) {
  for (std::size_t i = 0; i < record.Names().size(); ++i) {
    const std::string& name = record.Names()[i];
    const auto same = std::ranges::find(over, name, &Members::value_type::first);
    if (same == over.end())
      over.emplace_back(name, record.Items()[i].ToJson());
    else
      same->second = record.Items()[i].ToJson();
  }
}

// "{ID}_NAME" and the like: one column's text within another.
void FillIn(Members& members) {
  // Goes over a copy, as the loop rewrites the members. What is inserted is thus a column's text
  // as it was before any filling.
  for (const auto& [name, value] : Members(members)) {
    if (!value.starts_with('"')) continue;
    // The quotes come off but the escapes stay, because the text lands inside other JSON. With the
    // ID "DOG001", "{ID}_NAME" becomes "DOG001_NAME".
    for (auto& [other, json] : members)
      if (other != name) json = Replace(json, "{" + name + "}", std::string_view(value).substr(1, value.size() - 2));
  }
}

Members Complete(const Document& row, const Members& all) {
  Members members;
  // Only holds the first position: an empty value isn't JSON, and Lay replaces it with the row's
  // own ID.
  if (row["ID"].Exists()) members.emplace_back("ID", "");  // comes first
  for (const auto& member : all) members.push_back(member);
  Lay(row, members);
  FillIn(members);
  return members;
}

// By which a row is found again in its file.
std::string FirstText(const Document& row) {
  if (row["ID"].Exists()) return row["ID"].AsText();
  const auto found = std::ranges::find(row.Items(), Document::Kind::Text, &Document::GetKind);
  return found == row.Items().end() ? "" : found->AsText();
}

std::string ToJson(const Members& members) {
  std::string json;
  for (const auto& [name, value] : members) json += (json.empty() ? "{" : ",") + WriteJson(name) + ":" + value;
  return json.empty() ? "{}" : json + "}";
}

std::string ToJson(std::span<const SourceRow> rows) {
  std::string json;
  for (const SourceRow& row : rows) json += (json.empty() ? "[\n" : ",\n") + row.values.ToJson();
  return json.empty() ? "[]" : json + "]";
}

void CheckNames(const Document& value, const Type& type, const std::function<void(const std::string&)>& report) {
  if (value.IsList() && type.element)
    for (const Document& item : value.Items()) CheckNames(item, *type.element, report);
  // Names are checked only where the type is a Record too; any other record is passed over with
  // all it holds.
  if (!value.IsRecord() || type.kind != Kind::Record) return;
  for (std::size_t i = 0; i < value.Size(); ++i) {
    const std::string& name = value.Names()[i];
    if (const auto field = type.FindField(name))
      CheckNames(value.Items()[i], *field->type, report);
    else
      report("there is no column \"" + name + "\"" +
             Suggestion(name, type.fields | std::views::transform(&Type::Field::name)));
  }
}

}  // namespace

SourceTable MakeTable(const std::filesystem::path& path, const Document& columns, const Document& records) {
  SourceTable table{path};
  table.source = ReadSource(path);
  for (const std::string& column : columns.Names()) table.columns[column] = columns[column].AsText();
  // A single record counts as a list of one.
  for (const Document& record : records.IsList() ? records.Items() : std::vector{records})
    table.rows.push_back({1, record});
  return table;
}

SourceTable ReadTable(const std::filesystem::path& path) {
  const std::string text = ReadSource(path);
  const Document file = Document::Parse(text);
  SourceTable table{path};
  Members stored;
  std::size_t position = 0;
  for (std::size_t i = 0; i < file.Size(); ++i) {
    const std::string& name = file.Names()[i];
    const Document& part = file.Items()[i];
    if (name == "columns") {
      for (std::size_t column = 0; column < part.Size(); ++column)
        table.columns[part.Names()[column]] = part.Items()[column].AsText();
      continue;
    }
    // Called for its effect on `position`, not for its result. The rows below search on with the
    // same position, so these calls have to follow the order of the file.
    if (part.IsList()) LineOf(text, name, position);
    const std::size_t first = table.rows.size();
    Members all;
    for (const Document& row : part.IsList() ? part.Items() : std::vector<Document>()) {
      // An "all" entry isn't a row itself. It holds for the rows after it until the next one,
      // which replaces it entirely; a new list starts with none.
      if (row["all"].Exists()) {
        all.clear();
        Lay(row["all"], all);
      } else {
        table.rows.push_back({LineOf(text, FirstText(row), position), Document::Parse(ToJson(Complete(row, all)))});
      }
    }
    // The list "rows" is wrapped as "_items" and assigned, so it replaces what earlier parts have
    // stored; parts after it are appended beside it.
    if (name == "rows")
      stored = {{"DataValid", "true"}, {"_items", ToJson(std::span(table.rows).subspan(first))}};
    else
      stored.emplace_back(name, part.IsList() ? ToJson(std::span(table.rows).subspan(first)) : part.ToJson());
  }
  table.stored = ToJson(stored);
  return table;
}

std::vector<std::string> CheckColumns(const SourceTable& table) {
  std::vector<std::string> problems;
  DatabaseManager database;
  for (const DatabaseTableBase* known : database.Tables()) {
    const auto type = known->RowType();
    if (!type || known->AssetName() != table.Name()) continue;
    // The rows are already complete, so an unknown name from an "all" entry is reported for every
    // row that took it over, at that row's line.
    for (const SourceRow& row : table.rows)
      CheckNames(row.values, *type, [&](const std::string& problem) {
        problems.push_back(table.path.string() + ":" + std::to_string(row.line) + ": " + problem);
      });
  }
  return problems;
}

SourceTexts ReadTexts(const std::filesystem::path& path) {
  const Document file = Document::Parse(ReadSource(path));
  SourceTexts texts{path};
  for (std::size_t i = 0; i < file.Names().size(); ++i)
    texts.texts.emplace_back(file.Names()[i], file.Items()[i].AsText());
  return texts;
}

std::string SourceTexts::Area() const {
  const std::string name = path.stem().string();
  return name.substr(0, name.find('_'));
}

std::string SourceTexts::Language() const {
  const std::string name = path.stem().string();
  // Splits at the first underscore, so "Shop_Chinese_Simplified" gives "Chinese_Simplified".
  // Without one, npos + 1 is 0 and the whole name is returned.
  return name.substr(name.find('_') + 1);
}

std::string SourceTexts::ToStoredForm() const {
  std::string json;
  for (const auto& [key, text] : texts)
    json += (json.empty() ? R"({"_dict":[)" : ",\n") + std::string(R"({"K":)") + WriteJson(key) + R"(,"V":)" +
            WriteJson(text) + "}";
  return json.empty() ? R"({"_dict":[]})" : json + "]}";
}
