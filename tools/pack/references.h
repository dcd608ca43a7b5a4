#pragma once
#include <filesystem>
#include <functional>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/outside/bundle.h"
#include "tables.h"

// Everything that content can refer to by name, and the check that what it refers to is there. What a
// column's texts are stands in its table; a new column or table needs nothing here.
class References {
 public:
  References();
  // Of content that is packed already, without its texts.
  static References OfPacked(const std::filesystem::path& assets, const std::filesystem::path& output);

  void AddBundle(const std::filesystem::path& file);
  void AddTable(const SourceTable& table);
  void AddTexts(const SourceTexts& texts);
  void AddSounds(const std::filesystem::path& events);
  void AddBuffs(const std::filesystem::path& settings);
  void AddTheme(const std::filesystem::path& settings);
  void AddRig(const std::filesystem::path& rig);

  // Each problem as "file:line: what is missing".
  std::vector<std::string> Check(const SourceTable& table) const;
  std::vector<std::string> Check(const SourceTexts& texts) const;

  // What a text of this kind refers to and isn't there, or nothing. The record may say more of it.
  std::string Missing(const std::string& kind, const std::string& text, const Document& record = {}) const;
  std::string MissingReward(const std::string& type, const std::string& text) const;

  // All that a text of this kind could be: a table's ids, "sound", "bundle" or "picture in BUNDLE".
  using Names = std::set<std::string, std::less<>>;
  const Names& NamesOf(const std::string& kind) const;
  SharedBytes ReadFile(const std::string& bundle, const std::string& name) const;  // nothing where it isn't there

 private:
  void AddColumns(const std::string& column, const Document& value);
  using Report = std::function<void(const std::string& text, const std::string& problem)>;
  void CheckRecord(const SourceTable& table, const std::string& column, const Document& record,
                   const Report& report) const;
  std::string MissingAsset(const std::string& what, const std::string& bundles, const std::string& text,
                           const Document& record) const;
  std::string MissingInRule(const std::string& text) const;
  std::string MissingRow(const std::string& tables, const std::string& text) const;

  std::map<std::string, Names, std::less<>> _tables, _pictures, _files;  // by table, Table.column or bundle
  std::map<std::string, std::shared_ptr<const Bundle>> _bundles;
  Names _texts, _sounds, _bundleIds;
};
