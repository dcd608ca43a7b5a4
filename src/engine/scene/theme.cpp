/*
 * Answers names with colours, sizes, pictures and fonts. The settings are read once, in the
 * constructor, while fonts are fetched on first request and kept until the language changes.
 */
#include "theme.h"

#include "engine/core/errors.h"
#include "engine/core/json.h"

namespace {

template <class Map>
const auto& In(const Map& map, std::string_view name) {
  const auto found = map.find(name);
  if (found == map.end()) throw MissingKeyError(name);
  return found->second;
}

}  // namespace

Theme::Theme(AssetSource& assets) : _assets(assets) {
  struct Settings {
    std::map<std::string, std::string> Colors, Pictures;
    std::map<std::string, float> Sizes;
    DESCRIBE(Colors, Sizes, Pictures)
  } settings;
  ReadJson(assets.GetFile("", "settings/theme.json").View(), settings);
  for (const auto& [name, hex] : settings.Colors) _colors.emplace(name, Color::FromHex(hex));
  _sizes.insert(settings.Sizes.begin(), settings.Sizes.end());
  _pictures.insert(settings.Pictures.begin(), settings.Pictures.end());

  FontSettings fonts;
  ReadJson(assets.GetFile("", "settings/fonts.json").View(), fonts);
  // The loader holds a reference to assets, which must therefore outlive these fonts.
  _fonts = std::make_unique<Fonts>(std::move(fonts), [&assets](const std::string& file) { return assets.GetFile("", file); });
}

Color Theme::GetColor(std::string_view name) const { return In(_colors, name); }
float Theme::GetSize(std::string_view name) const { return In(_sizes, name); }

std::shared_ptr<const Sprite> Theme::GetPicture(std::string_view name) const {
  // A name that the theme doesn't list is used as the sprite's own name, whereas an unknown colour
  // or size throws.
  const auto found = _pictures.find(name);
  return _assets.GetSprite("", found == _pictures.end() ? name : found->second);
}

std::shared_ptr<Font> Theme::GetFont(std::string_view family) const {
  const auto known = _families.find(family);
  if (known != _families.end()) return known->second;
  return _families.emplace(family, _fonts->Get(family, _language)).first->second;
}

void Theme::SetLanguage(std::string language) {
  _language = std::move(language);
  // Fonts are kept by family alone, so those of the former language would still be found. Whoever
  // holds one already keeps it and has to ask again.
  _families.clear();
}
