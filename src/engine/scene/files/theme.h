#pragma once
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/run/container.h"
#include "engine/core/values/values.h"
#include "engine/draw/asset_source.h"
#include "engine/draw/text/fonts.h"

// The look of everything on a canvas, from one file: colours, sizes and pictures by name, and the
// fonts. Scene files write these names in place of values: Tint="ink" Size="heading" Picture="coin".
// It stands in the app's container.
class Theme : public Tracked {
 public:
  explicit Theme(Container& container);  // settings/theme.json and settings/fonts.json

  Maybe<const Color> FindColor(std::string_view name) const;
  Maybe<const float> FindSize(std::string_view name) const;
  std::shared_ptr<const Sprite> GetPicture(std::string_view name) const;  // by the theme's name or its own
  std::string_view PictureName(std::string_view name) const;              // its own
  std::shared_ptr<Font> GetFont(std::string_view family) const;
  // A font file from a content bundle becomes a family; letters that it lacks come from the first of the theme's own.
  void AddFont(const std::string& family, SharedBytes file);

  // Whose letters the fonts prefer where languages share them, and how much more room than Latin ones they need
  // between their lines; labels follow in the next frame.
  void SetLanguage(std::string_view language, float lineGap = 1);
  float LineHeight(float latin) const { return latin > 1 ? latin + (latin - 1) * (_lineGap - 1) : latin; }

 private:
  template <class Value>
  using ByName = std::map<std::string, Value, std::less<>>;

  AssetSource& _assets;
  ByName<Color> _colors;
  ByName<float> _sizes;
  ByName<std::string> _pictures;
  FontFamily _mainFamily;
  std::unique_ptr<Fonts> _fonts;
  ByName<std::unique_ptr<Fonts>> _addedFonts;
  std::string _language = "en";
  float _lineGap = 1;
  mutable ByName<std::shared_ptr<Font>> _families;  // in that language
};
