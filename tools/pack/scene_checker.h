#pragma once
#include <filesystem>
#include <map>
#include <memory>
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "references.h"

// Checks what scene and template files refer to outside themselves: templates, texts, pictures and
// sounds. What lies inside (parts, components, fields) the scene loader checks, which knows them all.
class SceneChecker {
 public:
  SceneChecker(const References& references, const std::filesystem::path& assets);
  std::vector<std::string> Check() const;  // "file:line: what is missing"

  bool HasTemplate(const std::string& name) const { return _templates.contains(name); }
  void AddTemplate(const std::filesystem::path& path,
                   std::string text);  // one that was made, unless there is one of its name
  std::vector<std::string> CheckSeats(
      const SourceTable& furniture) const;  // each row's template has its number of them

 private:
  struct File {
    std::filesystem::path path;
    std::string text;
    pugi::xml_document document;
  };

  File& AddFile(const std::filesystem::path& path, std::string text);
  void Check(const File& file, const pugi::xml_node& element, std::vector<std::string>& problems) const;
  std::vector<std::string> FieldsBehind(const pugi::xml_node& element, const std::string& attribute) const;
  std::string Missing(const std::string& field, const std::string& value) const;

  const References& _references;
  std::vector<std::unique_ptr<File>> _files;
  std::map<std::string, pugi::xml_node> _templates;  // their roots
};
