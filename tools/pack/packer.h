#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "bundle_rules.h"
#include "tables.h"

class References;

// Turns what authors write (assets/) into what the game reads: the resources that are always there, the
// content bundles with their manifest, and the data files that the content server offers. Only what has
// changed is made anew. The cache may serve several outputs; packers that share it take turns.
class Packer {
 public:
  Packer(std::filesystem::path assets, std::filesystem::path output, std::filesystem::path cache);

  // What is wrong with the content, as "file:line: what is missing"; the output then stays as it was.
  std::vector<std::string> Run();

 private:
  std::string FindChanges();
  std::vector<std::string> MakeRules(const std::string& source) const;
  void MakeRule(const BundleRule& rule, const std::filesystem::path& folder) const;
  References ReadSources(std::vector<SourceTable>& tables, std::vector<SourceTexts>& texts) const;
  std::vector<std::string> Check() const;
  void Install() const;

  std::filesystem::path _assets, _output, _cache;
  BundleRules _rules;
  std::vector<std::filesystem::path> _folders;  // of each rule's bundles in the cache
};
