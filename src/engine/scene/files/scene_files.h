#pragma once
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <unordered_set>

#include "engine/scene/objects/scene.h"

class AssetSource;
class Template;
namespace pugi {
class xml_node;
}

// Builds scenes and copies of templates from their XML files (scenes/NAME.xml, templates/NAME.xml):
//
//   <canvas name="KitchenUI">
//     <KitchenView _bakeButton="MainPanel/BakeButton"/>             a component with its fields
//     <window name="MainPanel" title="KITCHEN_TITLE">               an object made from a template
//       <primaryButton name="BakeButton" anchor="0.5 0" position="0 40"><ButtonView/></primaryButton>
//       <at path="Tag/Icon" active="false"/>                        a part that the template brought
//
// Paths lead from the root of the file in which they stand. What every object takes: name, active,
// position, rotation, scale; and as a rectangle: anchor (both corners), anchors, pivot, size, and
// stretch, its margins in the parent (top right bottom left, or one for all). A template names its
// parameters at its root, each with the fields that it stands for: title="TitleText/LocalisedText.Key". A list of
// records is filled by elements of the field's name inside the component's.
//
// Whatever a file names and isn't there ends the load with the file, the line and the name.
class SceneFiles : public Scenes::Source {
 public:
  explicit SceneFiles(AssetSource& assets);
  ~SceneFiles() override;

  void AddBundle(std::string bundle);  // scenes and templates are looked for in it, too

  void Prepare(const std::string& name);  // of a scene that comes soon: its pictures, in the background
  bool IsReady(const std::string& name) override;
  void Build(const std::string& name, Scene& scene) override;
  Object& BuildTemplate(std::string_view name, Object& parent);
  bool HasScene(std::string_view name);
  std::set<std::string> BundlesOf(const std::string& scene);  // whose pictures it shows at once
  bool HasTemplate(std::string_view name);
  // One of a content bundle, or of the house itself (""), in a later frame and with the pictures that it shows; an
  // empty one if it or one of them isn't there.
  void LoadTemplate(std::string_view bundle, std::string_view name, Callback<Template> then);

 private:
  struct File;
  class Builder;
  File& GetFile(const std::string& path);
  File* FindFile(const std::string& path);
  void CheckElements(const File& file, const pugi::xml_node& element, int32_t level);
  std::string FindParameter(const File& file, std::string_view name);
  void NoteTemplate(const std::string& bundle, const std::string& name);
  void LoadWithPictures(const std::string& bundle, const std::string& name, Callback<Template> then);
  void ForEachSprite(const File& file, std::unordered_set<std::string>& seen,
                     const std::function<void(std::string_view)>& use);

  struct State;
  std::unique_ptr<State> _state;
};
