/*
 * Lays a parsed settings file over a described record by walking both together: records member by
 * member, lists item by item, and the rest as text. Colours are tried by their theme names before
 * they are read as text. A picture only keeps its name here, and is looked up in the theme when
 * Get is called.
 */
#include "ui/theme/themed_settings.h"

#include "engine/core/data/document.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/scene/files/theme.h"
#include "engine/scene/objects/scene.h"

namespace {

void Read(const Theme& theme, const std::string& path, const Document& value, void* place, const Type& type) {
  if (value.IsRecord()) {
    for (const std::string& name : value.Names()) {
      const Maybe<const Type::Field> field = type.FindField(name);
      if (!field) throw InvalidDataError(Format("{0} has no member {1}", {path, name}));
      // The field's offset leads to the member's own place. Members that the file leaves out
      // aren't touched and keep their defaults.
      Read(theme, path + "/" + name, value[name], static_cast<std::byte*>(place) + field->offset, *field->type);
    }
  } else if (value.IsList() && type.resize) {
    // Sized first, so that each item has a place to be read into.
    type.resize(place, value.Size());
    for (std::size_t i = 0; i < value.Size(); ++i)
      Read(theme, path, value[i], const_cast<void*>(type.at(place, i)), *type.element);
  } else if (const auto color = &type == &TypeOf<Color>() ? theme.FindColor(value.AsText()) : nullptr) {
    *static_cast<Color*>(place) = *color;
  } else if (!ReadText(value.AsText(), place, type)) {
    // The path names the member, as in settings/icons.json/HCSprite; items of a list share the
    // list's path.
    throw InvalidDataError(Format("{0}: {1} can't be read", {path, value.ToJson()}));
  }
}

}  // namespace

SpriteRef ThemePicture::Get() const {
  if (Name.empty()) return {};
  const SpriteRef picture = Scenes::App().Get<Theme>().GetPicture(Name);
  if (!picture) throw InvalidDataError(Format("There is no picture \"{0}\"", {Name}));
  return picture;
}

void ReadThemedSettings(Container& container, std::string_view name, void* record, const Type& type) {
  const std::string path = Format("settings/{0}.json", {name});
  const SharedBytes file = container.Get<AssetSource>().GetFile("", path);
  Read(container.Get<Theme>(), path, Document::Parse(file.View()), record, type);
}
