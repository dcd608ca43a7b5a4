#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/data/document.h"

// The data tables and texts as authors write them (assets/tables/README.md).

struct SourceRow {
  int line = 0;
  Document values;  // with what its table says for all rows
};

struct SourceTable {
  std::filesystem::path path;
  std::map<std::string, std::string> columns;  // what their texts are
  std::vector<SourceRow> rows;                 // of all its lists
  std::string stored;                          // what the game reads
  std::string source;                          // of one that isn't written row by row

  std::string Name() const { return path.stem().string(); }
};
SourceTable ReadTable(const std::filesystem::path& path);  // throws InvalidDataError
// Other records whose texts are checked like a table's: a setting or an event's tuning.
SourceTable MakeTable(const std::filesystem::path& path, const Document& columns, const Document& records);
// Each column that the game doesn't read, as "file:line: what is wrong": it would say nothing.
std::vector<std::string> CheckColumns(const SourceTable& table);

struct SourceTexts {
  std::filesystem::path path;
  std::vector<std::pair<std::string, std::string>> texts;  // key and text, in order

  std::string Area() const;      // "Shop" of "Shop_English.json"
  std::string Language() const;  // "English"
  std::string ToStoredForm() const;
};
SourceTexts ReadTexts(const std::filesystem::path& path);  // throws InvalidDataError
