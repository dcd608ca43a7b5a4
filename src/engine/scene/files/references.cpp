/*
 * Turns the text of a described field into a picture, a template or a list of actions. The readers
 * ask SceneTexts, which knows the file being built, for whatever the text names. An action is
 * resolved to its object and component at once and kept as a closure, which checks by a handle
 * that its target still exists before it acts.
 */
#include "engine/scene/files/references.h"

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/scene/files/component_types.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/objects/scene.h"

Object& Template::Copy(Object& parent, const std::function<void(Container&)>& bind) const {
  SceneFiles& files = *Existing(_files);
  return BuildObject(parent, [&](Object& below) -> Object& { return files.BuildTemplate(_name, below); }, bind);
}

void Actions::operator()() const {
  for (std::size_t i = 0; i < _actions.size(); ++i) _actions[i]();
}

// A null source fails the cast as well, so looking up a name outside a scene file throws and
// doesn't yield an empty value.
const SceneTexts& SceneTexts::From(TextSource* source) {
  const auto* texts = dynamic_cast<const SceneTexts*>(source);
  if (!texts) throw InvalidOperationError("Only a scene file can refer to objects, pictures and templates");
  return *texts;
}

bool TextForm<SpriteRef>::Read(std::string_view text, SpriteRef& sprite, TextSource* source) {
  sprite = text.empty() ? nullptr : SceneTexts::From(source).FindSprite(text);
  // A name without a colon has to be found now, while "zones:snowman" may leave the sprite null
  // and still count as read.
  const bool mayBeMissing = text.find(':') != text.npos;  // with its bundle, which hasn't come; the packer knows it
  return text.empty() || sprite || mayBeMissing;
}

bool TextForm<Template>::Read(std::string_view text, Template& found, TextSource* source) {
  found = SceneTexts::From(source).FindTemplate(text);
  return static_cast<bool>(found);
}

namespace {

// Each object can be told to show and hide itself, whatever components it has.
std::function<void()> ObjectAction(const Handle<Object>& object, std::string_view operation,
                                   std::string_view argument) {
  const std::optional<bool> isActive = ParseBool(argument);
  if (operation != "SetActive" || !isActive)
    throw InvalidDataError("An object only knows SetActive(true) and SetActive(false)");
  return [object, isActive] {
    if (object) object->SetActive(*isActive);
  };
}

// "Panel/Tabs.Select(2)"
std::function<void()> ReadAction(std::string_view text, TextSource* source) {
  // In the example the bracket is at 17, the slash at 5 and the dot at 10, which gives path Panel,
  // owner Tabs, operation Select and argument 2. The target is cut off before the bracket first,
  // so that a dot or slash in the argument isn't taken for its own.
  const std::size_t bracket = std::min(text.find('('), text.size());
  const std::string_view argument =
      bracket == text.size() ? std::string_view() : text.substr(bracket + 1, text.rfind(')') - bracket - 1);
  const std::string_view target = text.substr(0, bracket);
  const std::size_t dot = target.rfind('.'), slash = target.rfind('/');
  if (dot == std::string_view::npos) throw InvalidDataError("An action is written Path/Component.Operation(argument)");
  const std::string_view path = slash == std::string_view::npos ? std::string_view() : target.substr(0, slash);
  const std::string_view owner = target.substr(path.size() + !path.empty(), dot - path.size() - !path.empty());
  const std::string_view operation = target.substr(dot + 1);

  const Handle<Object> object = SceneTexts::From(source).FindObject(path);
  if (!object) throw InvalidDataError(Format("There is no object \"{0}\"", {path}));
  if (owner == "Object") return ObjectAction(object, operation, argument);
  const Maybe<const ComponentType> type = ComponentTypes::Find(owner);
  if (!type) throw InvalidDataError(Format("There is no component {0}", {owner}));
  // The first component that Record accepts is taken. ReadCall gets the argument here, during the
  // build; the closure then holds a bare record pointer, which the handle guards.
  for (const auto& component : object->Components())
    if (void* const record = type->Record(*component))
      return
          [call = ReadCall(type->GetFields(), operation, argument, source), record, alive = Handle(component.get())] {
            if (alive) call(record);
          };
  throw InvalidDataError(Format("\"{0}\" has no {1}", {path, owner}));
}

}  // namespace

bool TextForm<Actions>::Read(std::string_view text, Actions& actions, TextSource* source) {
  actions = {};
  for (const std::string& action : Split(text, ";", false)) actions.Add(ReadAction(Trim(action), source));
  return true;
}
