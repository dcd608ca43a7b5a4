/*
 * Reads scene and template files in XML, builds objects with components from them and loads the
 * pictures they show beforehand. FindFile looks through the bundles, parses and checks a file and
 * keeps it; a Builder then walks its elements, makes the objects and queues settings, which it
 * applies when the file's objects and components exist. ForEachSprite walks the same files without
 * building, so that Prepare and LoadTemplate know what to load. Build takes over the pictures that
 * Prepare gathered and keeps them while the scene lives.
 */
#include "engine/scene/files/scene_files.h"

#include <algorithm>
#include <map>
#include <pugixml.hpp>
#include <unordered_map>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/frame.h"
#include "engine/core/run/main_thread.h"
#include "engine/draw/asset_source.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/files/component_types.h"
#include "engine/scene/files/i_authored.h"
#include "engine/scene/files/references.h"
#include "engine/scene/files/theme.h"
#include "engine/scene/layout/rect_transform.h"

// Held by pointer in the map, so that references to it stay valid while more files are added. The
// text is kept beside the parsed document because Fail counts lines in it.
struct SceneFiles::File {
  std::string path;
  SharedBytes text;
  pugi::xml_document document;
  bool isChecked = false;

  pugi::xml_node Root() const { return document.document_element(); }
  [[noreturn]] void Fail(pugi::xml_node at, std::string_view what) const {
    const std::string_view before =
        text.View().substr(0, static_cast<std::size_t>(std::max<std::ptrdiff_t>(at.offset_debug(), 0)));
    throw InvalidDataError(Format("{0}:{1}: {2}", {path, std::count(before.begin(), before.end(), '\n') + 1, what}));
  }
};

struct SceneFiles::State : Tracked {
  explicit State(AssetSource& source) : assets(source) {}
  AssetSource& assets;
  std::vector<std::string> bundles{""};
  std::unordered_map<std::string, std::unique_ptr<File>> files;  // also those that aren't there

  struct Pictures : Tracked {  // from the question whether they are there to the scene's end
    int32_t missing = 0;
    std::vector<std::shared_ptr<const Sprite>> loaded;
  };
  std::unordered_map<std::string, std::unique_ptr<Pictures>> pictures;     // of scenes that come soon
  std::vector<std::pair<Handle<Scene>, std::unique_ptr<Pictures>>> shown;  // also by later copies of their templates
  void FreeEnded() {
    std::erase_if(shown, [](const auto& kept) { return !kept.first; });
  }

  // By bundle and name: the templates that were found, with what they show.
  std::map<std::pair<std::string, std::string>, std::vector<std::string>> bundledTemplates;
};

namespace {

// The root is level 0, so level 100 still passes and 101 fails.
constexpr int32_t MostLevels = 100;  // of elements in a file

// The first letter decides: recipeCard is an object, Label a component. The cast is needed because
// islower is undefined for a negative char.
bool IsObject(pugi::xml_node element) {
  return element.type() == pugi::node_element && std::islower(static_cast<unsigned char>(element.name()[0]));
}
bool IsComponent(pugi::xml_node element) { return element.type() == pugi::node_element && !IsObject(element); }

std::string TemplatePath(std::string_view name) { return Format("templates/{0}.xml", {name}); }

// "Strap/Label.Text": what a parameter or an attribute stands for.
struct Target {
  std::string_view path, component, field;
  // Here the dot is at 11 and the slash at 5, which gives path Strap, component Label and field
  // Text. Without a slash, npos + 1 wraps to 0 and the component starts at the beginning. The
  // three are views into the text, which has to outlive them.
  explicit Target(std::string_view text) {
    const std::size_t dot = text.rfind('.'), slash = text.substr(0, dot).rfind('/');
    field = text.substr(std::min(dot, text.size() - 1) + 1);
    if (slash != std::string_view::npos) path = text.substr(0, slash);
    component = text.substr(slash + 1, dot - slash - 1);
  }
};

struct Bundled {  // "Furniture:Sofa"
  std::string_view bundle, name;
  // With the colon at 9 the name is Sofa and the bundle the 14 - 4 - 1 = 9 letters before it.
  // Without a colon npos + 1 wraps to 0, so the name is the whole text and the bundle stays empty.
  explicit Bundled(std::string_view text) : name(text.substr(text.find(':') + 1)) {
    if (name.size() < text.size()) bundle = text.substr(0, text.size() - name.size() - 1);
  }
};

Maybe<const Theme> FindTheme() { return Scenes::App().Find<const Theme>(); }

// A theme can rename only pictures without a bundle. Building and loading ahead both take names
// through here, so that they ask for the same picture.
Bundled PictureNamed(std::string_view text) {
  Bundled picture(text);
  if (const Maybe<const Theme> theme = picture.bundle.empty() ? FindTheme() : nullptr)
    picture.name = theme->PictureName(picture.name);
  return picture;
}

const Type* FindFields(std::string_view component) {
  const Maybe<const ComponentType> type = ComponentTypes::Find(component);
  return type ? &type->GetFields() : nullptr;
}

const Type* FindFieldType(const Type* record, std::string_view name) {
  const Maybe<const Type::Field> field = record ? record->FindField(name) : nullptr;
  return field ? field->type : nullptr;
}

// Reads into a value of its own first, so a text that can't be read changes nothing and the caller
// may try another form.
template <class T>
bool Keep(std::string_view text, const auto& use) {
  T value{};
  if (!ReadText(text, value)) return false;
  use(value);
  return true;
}

using PlaceAttribute = bool (*)(Object& object, std::string_view text);
RectTransform& RectOf(Object& object) { return object.GetOrAdd<RectTransform>(); }

const std::unordered_map<std::string_view, PlaceAttribute> placeAttributes{
    {"name",
     [](Object& object, std::string_view text) {
       object.Name = text;
       return !text.empty();
     }},
    {"active",
     [](Object& object, std::string_view text) {
       return Keep<bool>(text, [&](bool isActive) { object.SetActive(isActive); });
     }},
    {"shown",
     [](Object& object, std::string_view text) {
       // Any text shows the object, even "false"; only an empty one hides it, such as an empty
       // parameter value passed on to Badge/Object.shown.
       object.SetActive(!text.empty());
       return true;
     }},  // a part that only some copies have
    {"position",
     [](Object& object, std::string_view text) {
       // Attributes act one after another, so a size or anchor before the position gives the
       // object a rect and makes the position an anchored one. Without a rect, three numbers are
       // tried before two.
       if (object.GetRect())
         return Keep<Vector2>(text, [&](Vector2 position) { object.GetRect()->SetAnchoredPosition(position); });
       return Keep<Vector3>(text, [&](Vector3 position) { object.SetLocalPosition(position); }) ||
              Keep<Vector2>(text, [&](Vector2 position) { object.SetLocalPosition(position); });
     }},
    {"rotation",
     [](Object& object, std::string_view text) {
       return Keep<float>(text, [&](float degrees) { object.SetLocalRotation(degrees); });
     }},
    {"scale",
     [](Object& object, std::string_view text) {
       return Keep<float>(text, [&](float scale) { object.SetLocalScale(scale); }) ||
              Keep<Vector2>(text, [&](Vector2 scale) { object.SetLocalScale({scale.x, scale.y, 1}); });
     }},
    {"anchor",
     [](Object& object, std::string_view text) {
       return Keep<Vector2>(text, [&](Vector2 at) { RectOf(object).SetAnchors(at, at); });
     }},
    {"anchors",
     [](Object& object, std::string_view text) {
       return Keep<Rect>(text, [&](Rect corners) {
         RectOf(object).SetAnchors({corners.x, corners.y}, {corners.width, corners.height});
       });
     }},
    {"pivot",
     [](Object& object, std::string_view text) {
       return Keep<Vector2>(text, [&](Vector2 pivot) { RectOf(object).SetPivot(pivot); });
     }},
    {"size",
     [](Object& object, std::string_view text) {
       return Keep<Vector2>(text, [&](Vector2 size) { RectOf(object).SetSizeDelta(size); });
     }},
    {"stretch",
     [](Object& object, std::string_view text) {
       // One number is the margin of all sides. Four are read as a Rect and passed on backwards,
       // height first and x last.
       return Keep<float>(text, [&](float margin) { RectOf(object).Stretch(margin, margin, margin, margin); }) ||
              Keep<Rect>(
                  text, [&](Rect m) { RectOf(object).Stretch(m.height, m.width, m.y, m.x); });  // top right bottom left
     }},
};

}  // namespace

// Builds one file: first all objects with their components, then the fields, which may refer to any
// of them. A template inside it is a file of its own and complete before it is changed here.
class SceneFiles::Builder : public SceneTexts {
 public:
  Builder(SceneFiles& files, const File& file) : _files(files), _file(file) {}

  Object& BuildIn(Object& parent) {
    Object& root = Build(_file.Root(), &parent);
    SetFields();
    return root;
  }

  void BuildIn(Scene& scene) {
    _scene = &scene;
    // A scene root may hold several objects and isn't one itself, so _root stays empty and paths
    // are sought in the whole scene. Any other root is built as a single object.
    if (_file.Root().name() == std::string_view("scene"))
      for (const pugi::xml_node element : _file.Root().children()) Build(element, nullptr);
    else
      Build(_file.Root(), nullptr);
    SetFields();
  }

  Handle<Object> FindObject(std::string_view path) const override {
    // Paths in a template start at its own root, so each copy refers to its own parts. An empty
    // path means that root.
    if (!_root) return _scene->Find(path);
    return path.empty() ? _root : _root->Find(path);
  }

  std::shared_ptr<const Sprite> FindSprite(std::string_view name) const override {
    const Bundled sprite = PictureNamed(name);
    return _files._state->assets.GetSprite(sprite.bundle, sprite.name);
  }

  Template FindTemplate(std::string_view name) const override {
    return _files.HasTemplate(name) ? Template(_files, std::string(name)) : Template();
  }

 private:
  struct Setting {  // a component's element, or one field of a template's part
    pugi::xml_node element;
    Component* component;
    const ComponentType* type;
    // Copied because it is cut from a temporary list of targets, while the value can be a view
    // into the parsed file, which stays. An empty field means the whole element.
    std::string field;
    std::string_view value;
  };

  Object& Build(pugi::xml_node element, Object* parent) {
    if (!IsObject(element)) _file.Fail(element, "An object was expected");
    const bool isPlain = element.name() == std::string_view("object");
    Object& object = isPlain ? Create(element, parent) : BuildTemplate(element, parent);
    if (element == _file.Root()) _root = &object;
    // Under a parent with a rect the object gets one as well, and before Fill, so that its
    // position attribute is read as an anchored position.
    if (parent && parent->GetRect() && !object.GetRect()) object.Add<RectTransform>().SetAnchoredPosition({});
    Fill(object, element, isPlain ? nullptr : &_files.GetFile(TemplatePath(element.name())));
    return object;
  }

  Object& Create(pugi::xml_node element, Object* parent) const {
    return parent ? Object::Create(element.name(), *parent) : Object::Create(element.name(), *_scene);
  }

  Object& BuildTemplate(pugi::xml_node element, Object* parent) {
    const File* const file = _files.FindFile(TemplatePath(element.name()));
    if (!file) _file.Fail(element, Format("There is no template \"{0}\"", {element.name()}));
    if (parent) return Builder(_files, *file).BuildIn(*parent);
    // Building into a scene returns no object, so the new one is found by counting: with 3 roots
    // before, it is at index 3.
    const std::size_t before = _scene->Roots().size();
    Builder(_files, *file).BuildIn(*_scene);
    return *_scene->Roots().at(before);
  }

  // What an element says of an object that is there: its place, the template's parameters, and what
  // lies in it.
  void Fill(Object& object, pugi::xml_node element, const File* madeFrom) {
    // A place attribute wins over a parameter of the same name, and a parameter may have several
    // targets, divided by commas. What is neither fails, unless a template's root declares it or
    // it is the path of an "at".
    for (const pugi::xml_attribute attribute : element.attributes()) {
      const std::string_view name = attribute.name(), value = attribute.value();
      if (const auto place = placeAttributes.find(name); place != placeAttributes.end()) {
        if (!place->second(object, value)) _file.Fail(element, Format("{0}=\"{1}\" can't be read", {name, value}));
      } else if (const std::string targets = madeFrom ? _files.FindParameter(*madeFrom, name) : ""; !targets.empty()) {
        for (const std::string& target : Split(targets, ",")) SetParameter(object, element, Trim(target), value);
      } else if (!IsDeclaration(element) && !(name == "path" && element.name() == std::string_view("at"))) {
        _file.Fail(element, Format("{0} has no parameter \"{1}\"", {element.name(), name}));
      }
    }
    for (const pugi::xml_node child : element.children()) {
      // Children are taken in order, so an "at" can reach a part built above it. It has to be
      // asked for before IsObject, because its name begins with a small letter, too.
      if (IsComponent(child))
        AddComponent(object, child);
      else if (child.name() == std::string_view("at"))
        Change(object, child);
      else if (IsObject(child))
        Build(child, &object);
    }
  }

  // A template's root names its parameters among its attributes.
  bool IsDeclaration(pugi::xml_node element) const {
    return element == _file.Root() && _file.path.starts_with("templates/");
  }

  void Change(const Object& object, pugi::xml_node element) {
    const Handle<Object> part = object.Find(element.attribute("path").value());
    if (!part) _file.Fail(element, Format("There is no part \"{0}\"", {element.attribute("path").value()}));
    Fill(*part, element, nullptr);
  }

  void AddComponent(Object& object, pugi::xml_node element) {
    const Maybe<const ComponentType> type = ComponentTypes::Find(element.name());
    if (!type) _file.Fail(element, Format("There is no component {0}", {element.name()}));
    // A component of the class that a template already put there is changed, not doubled. Record
    // also accepts derived classes, as it casts dynamically.
    Component* component = FindComponent(object, *type);
    if (!component) {
      auto made = type->Make();
      component = made.get();
      object.Add(std::move(made), type->Hooks);
    }
    _settings.push_back({element, component, type.Get(), {}, {}});
  }

  static Component* FindComponent(const Object& object, const ComponentType& type) {
    for (const auto& component : object.Components())
      if (type.Record(*component)) return component.get();
    return nullptr;
  }

  // With title declared as "Strap/Label.Text", title="Soup" puts Soup into the field Text of the
  // Label on the part Strap. The component must already be there. Targets on Object act at once,
  // the others wait for SetFields.
  void SetParameter(Object& object, pugi::xml_node element, std::string_view text, std::string_view value) {
    const Target target(text);
    const Handle<Object> part = target.path.empty() ? Handle(&object) : object.Find(target.path);
    if (!part) _file.Fail(element, Format("{0}: there is no part \"{1}\"", {element.name(), target.path}));
    if (target.component == "Object") {
      const auto place = placeAttributes.find(target.field);
      if (place == placeAttributes.end() || !place->second(*part, value))
        _file.Fail(element, Format("{0}=\"{1}\" can't be read", {target.field, value}));
      return;
    }
    const Maybe<const ComponentType> type = ComponentTypes::Find(target.component);
    Component* const component = type ? FindComponent(*part, *type) : nullptr;
    if (!component)
      _file.Fail(element, Format("{0}: \"{1}\" has no {2}", {element.name(), target.path, target.component}));
    _settings.push_back({element, component, type.Get(), std::string(target.field), value});
  }

  void SetFields() {
    // Applied in the order they were queued, so a later setting of the same field holds. An
    // element's parameters are queued before its children, so a component or an "at" inside it has
    // the last word over them.
    for (const Setting& setting : _settings) {
      // Checked only now, because the Canvas may stand after the camera's object in the file and
      // be added later.
      if (dynamic_cast<Camera*>(setting.component) && Canvas::Of(setting.component->Owner()))
        _file.Fail(setting.element, "A camera can't lie in a canvas, which follows its camera");
      const Type& type = setting.type->GetFields();
      void* const record = setting.type->Record(*setting.component);
      if (setting.field.empty())
        SetFields(setting.element, *setting.component, record, type);
      else
        SetField(setting.element, record, type, setting.field, setting.value);
      // Called after every setting, so a component with two parameters set gets it twice, each
      // time with the fields set so far.
      if (auto* const authored = dynamic_cast<IAuthored*>(setting.component)) authored->OnAuthored();
    }
    _settings.clear();
  }

  void SetFields(pugi::xml_node element, Component& component, void* record, const Type& type) {
    for (const pugi::xml_attribute attribute : element.attributes()) {
      // This belongs to the component itself and not to its described fields, so it is taken out
      // before the lookup.
      if (attribute.name() == std::string_view("enabled")) {
        if (!Keep<bool>(attribute.value(), [&](bool isEnabled) { component.SetEnabled(isEnabled); }))
          _file.Fail(element, Format("enabled=\"{0}\" can't be read", {attribute.value()}));
      } else
        SetField(element, record, type, attribute.name(), attribute.value());
    }
    SetLists(element, record, type);
  }

  // A list is written anew by the first element of its name.
  void SetLists(pugi::xml_node element, void* record, const Type& type) {
    // Three elements of one name give three entries whatever the list held before: the first
    // empties it and takes index 0, the next two append at 1 and 2. A list that isn't mentioned
    // keeps its entries. The set is new for each call, so a list inside an entry starts anew, too.
    std::unordered_set<std::string_view> begun;
    for (const pugi::xml_node item : element.children()) {
      if (item.type() != pugi::node_element) continue;
      const Maybe<const Type::Field> field = type.FindField(item.name());
      if (!field || field->type->kind != Kind::List || !field->type->resize)
        _file.Fail(item, Format("{0} has no list {1}", {element.name(), item.name()}));
      void* const list = static_cast<std::byte*>(record) + field->offset;
      const std::size_t index = begun.insert(item.name()).second ? 0 : field->type->size(list);
      field->type->resize(list, index);
      field->type->resize(list, index + 1);
      // The entry is filled before the next round, whose resize may move it.
      void* const entry = const_cast<void*>(field->type->at(list, index));
      for (const pugi::xml_attribute attribute : item.attributes())
        SetField(item, entry, *field->type->element, attribute.name(), attribute.value());
      SetLists(item, entry, *field->type->element);
    }
  }

  void SetField(pugi::xml_node element, void* record, const Type& type, std::string_view name, std::string_view value) {
    const Maybe<const Type::Field> field = type.FindField(name);
    if (!field) _file.Fail(element, Format("{0} has no field {1}", {type.name, name}));
    void* const place = static_cast<std::byte*>(record) + field->offset;
    try {
      // The theme is asked first, so its names win over the plain text. What the readers throw
      // knows no place in the file, so it is thrown again with path and line; the Fail below lies
      // outside the try and isn't wrapped twice.
      if (ReadFromTheme(value, place, *field->type) || ReadText(value, place, *field->type, this)) return;
    } catch (const std::exception& error) {
      _file.Fail(element, Format("{0}.{1}: {2}", {type.name, name, error.what()}));
    }
    _file.Fail(element,
               Format("{0}.{1}=\"{2}\": there is no such thing, or it can't be read", {type.name, name, value}));
  }

  // Only floats and colours can come from the theme. A name it doesn't know returns false, and the
  // caller reads the value as text.
  bool ReadFromTheme(std::string_view name, void* place, const Type& type) const {
    if (!_theme) return false;
    if (type.kind == Kind::Float) {
      const Maybe<const float> size = _theme->FindSize(name);
      if (size) *static_cast<float*>(place) = *size;
      return static_cast<bool>(size);
    }
    const Maybe<const Color> color = &type == &TypeOf<Color>() ? _theme->FindColor(name) : nullptr;
    if (color) *static_cast<Color*>(place) = *color;
    return static_cast<bool>(color);
  }

  SceneFiles& _files;
  const File& _file;
  const Maybe<const Theme> _theme = FindTheme();
  Scene* _scene = nullptr;
  Handle<Object> _root;
  std::vector<Setting> _settings;
};

SceneFiles::SceneFiles(AssetSource& assets) : _state(std::make_unique<State>(assets)) {
  Scenes::OnChanged.Add(*_state, [this] {
    // A dropped load would leave missing above 0 for good; without the entry IsReady prepares the
    // scene anew.
    _state->pictures.clear();  // their loads have been dropped
    _state->FreeEnded();
  });
}
SceneFiles::~SceneFiles() = default;

void SceneFiles::AddBundle(std::string bundle) {
  if (std::ranges::count(_state->bundles, bundle) == 0) _state->bundles.push_back(std::move(bundle));
  // Forgets the paths that weren't found, as the new bundle may have them. Files that were found
  // stay, since references to them may be in use.
  std::erase_if(_state->files, [](const auto& file) { return !file.second; });
}

SceneFiles::File* SceneFiles::FindFile(const std::string& path) {
  if (const auto known = _state->files.find(path); known != _state->files.end()) return known->second.get();
  std::unique_ptr<File> found;
  // The bundles are asked in the order they were added, and the first that has the file wins.
  for (const std::string& bundle : _state->bundles) {
    const SharedBytes text = _state->assets.GetFile(bundle, path);
    if (!text) continue;
    found = std::make_unique<File>();
    found->path = path;
    found->text = text;
    if (const auto result = found->document.load_buffer(text.View().data(), text.View().size()); !result) {
      const std::string_view before = text.View().substr(0, static_cast<std::size_t>(result.offset));
      throw InvalidDataError(
          Format("{0}:{1}: {2}", {path, std::count(before.begin(), before.end(), '\n') + 1, result.description()}));
    }
    break;
  }
  // Stored before the check, because the check comes back here for the templates inside. If a
  // contains b and b contains a, the second search for a finds the stored file with isChecked
  // false and fails, where it would otherwise go on without end. A file that fails is taken out
  // again, so the next search reads it anew.
  File* const file = (_state->files[path] = std::move(found)).get();
  try {
    if (file) CheckElements(*file, file->Root(), 0);
  } catch (...) {
    _state->files.erase(path);
    throw;
  }
  if (file) file->isChecked = true;
  return file;
}

// Whoever walks through files and the templates in them comes to an end.
void SceneFiles::CheckElements(const File& file, const pugi::xml_node& element, int32_t level) {
  if (level > MostLevels) file.Fail(element, "Too many elements lie in each other");
  // The lookup by name gives the first attribute of that name, so a second one differs from it.
  // The parser itself accepts both.
  for (const pugi::xml_attribute attribute : element.attributes())
    if (element.attribute(attribute.name()) != attribute)
      file.Fail(element, Format("{0} is given twice", {attribute.name()}));
  // Names without a template file, such as "object" and "at", pass here; the builder fails on
  // unknown ones.
  if (IsObject(element))
    if (const File* const madeFrom = FindFile(TemplatePath(element.name())); madeFrom && !madeFrom->isChecked)
      file.Fail(element, Format("The template \"{0}\" contains itself", {element.name()}));
  for (const pugi::xml_node child : element.children()) CheckElements(file, child, level + 1);
}

SceneFiles::File& SceneFiles::GetFile(const std::string& path) {
  if (File* const file = FindFile(path)) return *file;
  throw InvalidDataError(Format("There is no file {0}", {path}));
}

// What a template made from another one doesn't declare itself, that one may know.
std::string SceneFiles::FindParameter(const File& file, std::string_view name) {
  // If card declares title and this root is made from card with title="Soup", card answers first,
  // so Soup counts as a value and not as a target. Place attributes don't count as parameters, and
  // an unknown name gives an empty text.
  const pugi::xml_node root = file.Root();
  const File* const madeFrom =
      root.name() == std::string_view("object") ? nullptr : &GetFile(TemplatePath(root.name()));
  if (madeFrom)
    if (std::string inherited = FindParameter(*madeFrom, name); !inherited.empty()) return inherited;
  return placeAttributes.contains(name) ? "" : root.attribute(std::string(name).c_str()).value();
}

// Only asks the bundles whether they have the file, without parsing it, so a broken scene counts
// as there, too.
bool SceneFiles::HasScene(std::string_view name) {
  const std::string path = Format("scenes/{0}.xml", {name});
  return std::ranges::any_of(_state->bundles, [&](const std::string& bundle) {
    return static_cast<bool>(_state->assets.GetFile(bundle, path));
  });
}

bool SceneFiles::HasTemplate(std::string_view name) { return FindFile(TemplatePath(name)) != nullptr; }

Object& SceneFiles::BuildTemplate(std::string_view name, Object& parent) {
  return Builder(*this, GetFile(TemplatePath(name))).BuildIn(parent);
}

void SceneFiles::Build(const std::string& name, Scene& scene) {
  // Taken out before the build, so if that fails the pictures are let go. There are none if the
  // scene wasn't prepared.
  auto pictures = _state->pictures.extract(name);
  Builder(*this, GetFile(Format("scenes/{0}.xml", {name}))).BuildIn(scene);
  if (pictures) _state->shown.emplace_back(&scene, std::move(pictures.mapped()));
}

// --- the pictures that a scene shows at once

// Also those of the templates that its components will make copies of.
void SceneFiles::ForEachSprite(const File& file, std::unordered_set<std::string>& seen,
                               const std::function<void(std::string_view)>& use) {
  // A file is walked once however often it is used. That also ends the walk when a template's
  // field names the template itself, which CheckElements doesn't look at.
  if (!seen.insert(file.path).second) return;
  // The type of a field decides what its text means: one picture, several divided by commas, or a
  // template whose pictures are needed, too. Null, for an unknown field, is passed over.
  const auto take = [&](const Type* type, std::string_view value) {
    if (value.empty()) return;
    if (type == &TypeOf<SpriteRef>()) use(value);
    if (type == &TypeOf<std::vector<SpriteRef>>())
      for (const std::string& sprite : Split(value, ",", false)) use(Trim(sprite));
    if (type == &TypeOf<Template>() && HasTemplate(value)) ForEachSprite(GetFile(TemplatePath(value)), seen, use);
  };
  const auto walkRecord = [&](const auto& self, pugi::xml_node element, const Type* record) -> void {
    for (const pugi::xml_attribute field : element.attributes())
      take(FindFieldType(record, field.name()), field.value());
    for (const pugi::xml_node item : element.children())
      if (const Type* const list = FindFieldType(record, item.name())) self(self, item, list->element);
  };
  const auto walk = [&](const auto& self, pugi::xml_node element) -> void {
    if (IsComponent(element)) return walkRecord(walkRecord, element, FindFields(element.name()));
    if (const File* const madeFrom = IsObject(element) ? FindFile(TemplatePath(element.name())) : nullptr) {
      ForEachSprite(*madeFrom, seen, use);
      for (const pugi::xml_attribute attribute : element.attributes()) {
        // The value given to a parameter is judged by the type of the field it goes to. An
        // attribute that isn't a parameter gives an empty target, for which no fields are found.
        const std::string parameter = FindParameter(*madeFrom, attribute.name());
        const Target target(std::string_view(parameter).substr(0, parameter.find(',')));
        take(FindFieldType(FindFields(target.component), target.field), attribute.value());
      }
    }
    for (const pugi::xml_node child : element.children()) self(self, child);
  };
  walk(walk, file.Root());
}

void SceneFiles::Prepare(const std::string& name) {
  _state->FreeEnded();
  // On the heap from the start, because the callbacks keep a reference to it while it moves into
  // the map only at the end.
  auto made = std::make_unique<State::Pictures>();
  State::Pictures& pictures = *made;
  std::unordered_set<std::string> seen;
  ForEachSprite(GetFile(Format("scenes/{0}.xml", {name})), seen, [&](std::string_view text) {
    const Bundled sprite = PictureNamed(text);
    if (_state->assets.IsSpriteReady(sprite.bundle, sprite.name))
      return pictures.loaded.push_back(_state->assets.GetSprite(sprite.bundle, sprite.name));
    // Counted before the load is asked for, so an answer that came at once would still bring it
    // back to 0. A null picture counts as arrived, too, and doesn't hold up the scene.
    ++pictures.missing;
    _state->assets.LoadSprite(sprite.bundle, sprite.name, {pictures, [&pictures](std::shared_ptr<const Sprite> loaded) {
                                                             --pictures.missing;
                                                             pictures.loaded.push_back(std::move(loaded));
                                                           }});
  });
  _state->pictures[name] = std::move(made);
}

std::set<std::string> SceneFiles::BundlesOf(const std::string& scene) {
  // The program's own pictures appear as an empty name, and a scene that isn't there gives an
  // empty set.
  std::set<std::string> bundles;
  std::unordered_set<std::string> seen;
  if (HasScene(scene))
    ForEachSprite(GetFile(Format("scenes/{0}.xml", {scene})), seen,
                  [&](std::string_view text) { bundles.emplace(PictureNamed(text).bundle); });
  return bundles;
}

bool SceneFiles::IsReady(const std::string& name) {
  // The first question starts the loads, so callers ask again until it is true. After Build has
  // taken the pictures, a further question prepares them anew.
  if (!_state->pictures.contains(name)) Prepare(name);
  return _state->pictures.at(name)->missing == 0;
}

// --- templates of content bundles

void SceneFiles::LoadTemplate(std::string_view bundleID, std::string_view templateName, Callback<Template> then) {
  const std::string bundle(bundleID), name(templateName);
  if (_state->bundledTemplates.contains({bundle, name})) return LoadWithPictures(bundle, name, std::move(then));
  const auto read = [=, this](const SharedBytes& text) {
    if (text) Frame::Guard([&] { NoteTemplate(bundle, name); });
    // Asks the map and not the text, as NoteTemplate may have returned without an entry.
    if (_state->bundledTemplates.contains({bundle, name}))
      LoadWithPictures(bundle, name, then);
    else
      then({});
  };
  _state->assets.LoadFile(bundle, TemplatePath(name), {*_state, read});
}

// While its bundle is open: the templates that it is made of may lie there, too.
void SceneFiles::NoteTemplate(const std::string& bundle, const std::string& name) {
  AddBundle(bundle);
  if (!HasTemplate(name)) return;  // a change of scene has closed the bundle since the file was asked for
  std::unordered_set<std::string> seen;
  std::vector<std::string> sprites;
  // The walk also brings the template and those inside it into the kept files, so copies can be
  // built after the bundle is closed.
  ForEachSprite(GetFile(TemplatePath(name)), seen, [&](std::string_view sprite) { sprites.emplace_back(sprite); });
  _state->bundledTemplates[{bundle, name}] = std::move(sprites);
}

void SceneFiles::LoadWithPictures(const std::string& bundle, const std::string& name, Callback<Template> then) {
  const auto loaded = std::make_shared<std::vector<std::shared_ptr<const Sprite>>>();
  const Callback<> answer{*_state, [this, name, loaded, then = std::move(then)] {
                            then(std::ranges::count(*loaded, nullptr) == 0 ? Template(*this, name) : Template());
                          }};
  const std::vector<std::string>& sprites = _state->bundledTemplates.at({bundle, name});
  // With no picture to load nothing would call the answer, so it is posted instead.
  if (sprites.empty()) return MainThread::Post(answer);
  for (const std::string& sprite : sprites) {
    const Bundled bundled = PictureNamed(sprite);
    // Each load adds an entry, a null one included, so with 3 names the third arrival answers. A
    // single null among them makes the answer an empty template.
    _state->assets.LoadSprite(bundled.bundle, bundled.name, [loaded, answer, count = sprites.size()](auto picture) {
      loaded->push_back(std::move(picture));
      if (loaded->size() == count) answer();
    });
  }
}
