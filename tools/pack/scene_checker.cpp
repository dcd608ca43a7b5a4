/*
 * Parses scene and template files, then walks their elements and looks up the templates, texts,
 * pictures and sounds that they name. An attribute is first traced to the component fields it
 * sets, through the templates an object is made from, and the field decides what its value must
 * refer to. Templates that are made rather than read have to be added before Check, or objects
 * that use them are told as missing. The lookups go to the References given at the start, which
 * must outlive this object.
 */
#include "scene_checker.h"

#include <algorithm>
#include <cctype>

#include "bundle_rules.h"
#include "engine/core/data/text.h"
#include "source_file.h"

namespace {

// Objects begin with a lower-case letter, components don't. The cast is needed because islower is
// undefined for negative chars, which letters beyond ASCII can be.
bool IsObject(const pugi::xml_node& element) { return std::islower(static_cast<unsigned char>(element.name()[0])); }

// These names need no template.
bool IsBuiltIn(const std::string& name) { return name == "scene" || name == "object" || name == "at"; }

std::string AfterLast(const std::string& text, char letter) { return text.substr(text.rfind(letter) + 1); }

}  // namespace

SceneChecker::SceneChecker(const References& references, const std::filesystem::path& assets)
    : _references(references) {
  for (const char* pattern : {"scenes/**/*.xml", "templates/**/*.xml"})
    for (const std::filesystem::path& path : FindFiles(assets, pattern)) {
      // Scenes are kept for Check but can't be made into objects, so just the files under
      // templates get a name.
      const File& file = AddFile(path, ReadSource(path));
      if (!std::string_view(pattern).starts_with("scenes"))
        _templates[path.stem().string()] = file.document.document_element();
    }
}

SceneChecker::File& SceneChecker::AddFile(const std::filesystem::path& path, std::string text) {
  // Files lie on the heap because the nodes in _templates point into their documents, which must
  // not move when the list grows. The text is kept to count lines in later.
  File& file = *_files.emplace_back(new File{path, std::move(text), {}});
  file.document.load_buffer(file.text.data(), file.text.size());
  return file;
}

void SceneChecker::AddTemplate(const std::filesystem::path& path, std::string text) {
  // The whole last part of the path is the name, not its stem: a made template has the path
  // "some.json/NAME". A template that is there already wins.
  const std::string name = path.filename().string();
  if (!_templates.contains(name)) _templates[name] = AddFile(path, std::move(text)).document.document_element();
}

std::vector<std::string> SceneChecker::CheckSeats(const SourceTable& furniture) const {
  std::vector<std::string> problems;
  for (const SourceRow& row : furniture.rows) {
    const auto found = _templates.find(row.values["PrefabID"].AsText());
    // A furniture without a template has no seats to compare, so it is passed over here.
    if (found == _templates.end()) continue;
    // pugixml answers for a missing child or attribute with an empty text, so a template without
    // this component needs no test.
    const auto seats = Split(found->second.child("FurnitureItemView").attribute("DogSpots").value(), ",", false);
    if (const int32_t wanted = row.values["DogSpots"].AsInt(); std::ssize(seats) != wanted)
      problems.push_back(Format("{0}:{1}: DogSpots is {2}, but the template \"{3}\" has {4}",
                                {furniture.path.string(), row.line, wanted, found->first, std::ssize(seats)}));
  }
  return problems;
}

std::vector<std::string> SceneChecker::Check() const {
  std::vector<std::string> problems;
  for (const auto& file : _files) Check(*file, file->document.document_element(), problems);
  return problems;
}

void SceneChecker::Check(const File& file, const pugi::xml_node& element, std::vector<std::string>& problems) const {
  const auto report = [&](const std::string& missing) {
    const std::filesystem::path source = file.path.parent_path();
    if (source.extension() == ".json") {  // made of an entry there
      // Locate takes the line from the first quoted name, so the entry's name has to come first in
      // the message.
      problems.push_back(Locate(source, Format("\"{0}\": there is no {1}", {file.path.filename().string(), missing})));
      return;
    }
    const auto start = file.text.begin(), end = start + std::max<std::ptrdiff_t>(0, element.offset_debug());
    problems.push_back(file.path.string() + ":" + std::to_string(1 + std::count(start, end, '\n')) + ": there is no " +
                       missing);
  };
  const std::string name = element.name();
  if (IsObject(element) && !IsBuiltIn(name) && !_templates.contains(name)) report("template \"" + name + "\"");
  for (const pugi::xml_attribute& attribute : element.attributes())
    for (const std::string& field : FieldsBehind(element, attribute.name()))
      if (const std::string missing = Missing(field, attribute.value()); !missing.empty()) report(missing);
  for (const pugi::xml_node& child : element.children())
    if (child.type() == pugi::node_element) Check(file, child, problems);
}

// The fields that an attribute sets, as "Image.Picture": a component's own, or those for which the
// template of an object has this parameter.
std::vector<std::string> SceneChecker::FieldsBehind(const pugi::xml_node& element, const std::string& attribute) const {
  if (!IsObject(element)) return {element.name() + ("." + attribute)};
  std::vector<std::string> fields;
  auto madeFrom = _templates.find(element.name());
  // Climbs from a template to the one its root is made from, until one has the parameter. A target
  // such as "Body/Image.Picture" gives "Image.Picture"; an attribute that no template knows gives
  // no fields and goes unchecked.
  while (madeFrom != _templates.end() && fields.empty()) {
    const pugi::xml_node& root = madeFrom->second;
    for (const std::string& target : Split(root.attribute(attribute.c_str()).value(), ",", false))
      fields.push_back(AfterLast(std::string(Trim(target)), '/'));
    madeFrom = _templates.find(root.name());
  }
  return fields;
}

std::string SceneChecker::Missing(const std::string& field, const std::string& value) const {
  // Sounds are known by their value, whatever the field, so this stands before the tests of the
  // field.
  if (value.starts_with("event:/")) return _references.Missing("sound", value);
  if (value.empty()) return "";
  if (field == "LocalisedText.Key") return _references.Missing("text", value);
  if (!field.ends_with(".Picture") && field != "Button.Pressed" && field != "Button.Off") return "";
  const std::size_t colon = value.find(':');  // "furniture:GridCell"
  // "furniture:GridCell" looks for GridCell in the bundle furniture. Without a colon the whole
  // value is searched for in resources, then in the theme.
  return _references.Missing("picture in " + (colon == value.npos ? "resources or theme" : value.substr(0, colon)),
                             value.substr(colon + 1));
}
