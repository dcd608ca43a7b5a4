#pragma once
#include <string>
#include <string_view>

#include "engine/scene/files/references.h"

// A picture that a settings file names. It is only fetched when somebody shows it.
struct ThemePicture {
  std::string Name;
  SpriteRef Get() const;  // none without a name; throws when there is no such picture
  explicit operator bool() const { return !Name.empty(); }
};

template <>
struct TextForm<ThemePicture> {
  static bool Read(std::string_view text, ThemePicture& picture, TextSource*) {
    picture.Name = text;
    return true;
  }
};

// Lays settings/NAME.json over a described record, with colours by their names in the theme as in scene files. Throws
// InvalidDataError for a member that the record lacks or can't take.
void ReadThemedSettings(Container& container, std::string_view name, void* record, const Type& type);
template <class T>
void ReadThemedSettings(Container& container, std::string_view name, T& record) {
  ReadThemedSettings(container, name, &record, TypeOf<T>());
}
