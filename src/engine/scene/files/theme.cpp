/*
 * Reads colours, sizes, picture names and font families from two settings files at construction
 * and then answers lookups by name. Fonts are made when first asked for and kept by family in
 * _families, which holds only fonts of the current language. So a new language empties that cache,
 * and a newly added font file drops its own family from it.
 */
#include "engine/scene/files/theme.h"

#include "engine/core/data/json.h"

namespace {

struct ThemeSettings {
  std::map<std::string, std::string> Colors, Pictures;
  std::map<std::string, float> Sizes;
  DESCRIBE(Colors, Sizes, Pictures)
};

template <class Map>
Maybe<const typename Map::mapped_type> In(const Map& map, std::string_view name) {
  const auto found = map.find(name);
  return found == map.end() ? nullptr : &found->second;
}

}  // namespace

Theme::Theme(Container& container) : _assets(container.Get<AssetSource>()) {
  ThemeSettings settings;
  ReadJson(_assets.GetFile("", "settings/theme.json").View(), settings);
  for (const auto& [name, hex] : settings.Colors) _colors.emplace(name, Color::FromHex(hex));
  _sizes.insert(settings.Sizes.begin(), settings.Sizes.end());
  _pictures.insert(settings.Pictures.begin(), settings.Pictures.end());

  FontSettings fonts;
  ReadJson(_assets.GetFile("", "settings/fonts.json").View(), fonts);
  // Copied before fonts is moved from below; AddFont builds on this family later.
  if (!fonts.Families.empty()) _mainFamily = fonts.Families.front();
  _fonts = std::make_unique<Fonts>(std::move(fonts),
                                   [&assets = _assets](const std::string& file) { return assets.GetFile("", file); });
}

Maybe<const Color> Theme::FindColor(std::string_view name) const { return In(_colors, name); }
Maybe<const float> Theme::FindSize(std::string_view name) const { return In(_sizes, name); }

std::shared_ptr<const Sprite> Theme::GetPicture(std::string_view name) const {
  return _assets.GetSprite("", PictureName(name));
}

// The view points into the theme or, for an unknown name, at the caller's own text, so it must not
// outlive either.
std::string_view Theme::PictureName(std::string_view name) const {
  const Maybe<const std::string> meant = In(_pictures, name);
  return meant ? std::string_view(*meant) : name;
}

std::shared_ptr<Font> Theme::GetFont(std::string_view family) const {
  const auto known = _families.find(family);
  if (known != _families.end()) return known->second;
  const auto added = _addedFonts.find(family);
  // An added family wins over one of the same name among the theme's own.
  Fonts& fonts = added == _addedFonts.end() ? *_fonts : *added->second;
  return _families.emplace(family, fonts.Get(family, _language)).first->second;
}

void Theme::AddFont(const std::string& family, SharedBytes file) {
  // The first file given for a family stays; later ones are ignored.
  if (_addedFonts.contains(family)) return;
  FontFamily added{family, _mainFamily.Faces};
  added.Faces.insert(added.Faces.begin(), FontFace{.File = family, .Languages = {}});
  _addedFonts[family] =
      std::make_unique<Fonts>(FontSettings{{added}}, [&assets = _assets, family, file](const std::string& name) {
        return name == family ? file : assets.GetFile("", name);
      });
  // A font cached under this name before would otherwise hide the added one.
  _families.erase(family);
}

void Theme::SetLanguage(std::string_view language, float lineGap) {
  // Set before the early return, so that a new gap counts even if the language stays.
  _lineGap = lineGap;
  if (_language == language) return;
  _language = language;
  _families.clear();
}
