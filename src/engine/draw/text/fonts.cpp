/*
 * Hands out one shared Font for each pair of family and language, and opens each face of a file
 * once for all of them. Fonts are remembered only weakly and made anew after their last user has
 * gone. Typefaces and pages live in State, which each Font keeps alive, even beyond Fonts itself.
 */
#include "engine/draw/text/fonts.h"

#include <algorithm>
#include <map>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/draw/text/font.h"
#include "engine/draw/text/typeface.h"

struct Fonts::State {
  FontSettings settings;
  ReadFile readFile;
  GlyphPages pages;
  // Fonts hold pointers to these typefaces; a map leaves them in place when others are added. They
  // are given a reference to pages, which is declared earlier and so destroyed later.
  std::map<std::pair<std::string, int32_t>, Typeface> faces;
  // Weak, since a font owns the State: otherwise each would keep the other for ever.
  std::map<std::pair<std::string, std::string>, std::weak_ptr<Font>> fonts;

  // Those that are made for other languages last.
  std::vector<Font::Face> FacesFor(const FontFamily& family, const std::string& language) {
    std::vector<Font::Face> chosen;
    const auto isForOthers = [&](const FontFace& face) {
      return !face.Languages.empty() && std::ranges::find(face.Languages, language) == face.Languages.end();
    };
    // Two passes keep the order of the settings within each group: for "ja", faces for zh-Hans,
    // for all and for ja come out as all, ja, zh-Hans.
    for (const bool others : {false, true})
      for (const FontFace& face : family.Faces)
        if (isForOthers(face) == others) chosen.push_back({&Open(face), face.Scale});
    return chosen;
  }

  Typeface& Open(const FontFace& face) {
    return faces.try_emplace({face.File, face.Index}, pages, face.File, face.Index, readFile).first->second;
  }
};

Fonts::Fonts(FontSettings settings, ReadFile readFile) : _state(std::make_shared<State>()) {
  const auto hasNone = [](const FontFamily& family) { return family.Faces.empty(); };
  // Get falls back on the first family, and Font on its first face, without checking that they
  // exist.
  if (settings.Families.empty() || std::ranges::any_of(settings.Families, hasNone))
    throw InvalidDataError("The font settings name no font, or none for a family");
  _state->settings = std::move(settings);
  _state->readFile = std::move(readFile);
}

Fonts::~Fonts() = default;

std::shared_ptr<Font> Fonts::Get(std::string_view family, std::string_view language) {
  const auto [known, isNew] = _state->fonts.try_emplace({std::string(family), std::string(language)});
  std::shared_ptr<Font> font = known->second.lock();
  if (font) return font;
  const auto& families = _state->settings.Families;
  auto found = std::ranges::find(families, family, &FontFamily::Name);
  if (found == families.end()) {
    // The entry stays when its font has gone, so the warning comes once for each pair, not each
    // time the font is made again.
    if (isNew) Log::Warning("There is no font family \"" + std::string(family) + "\"");
    found = families.begin();
  }
  const std::string code(language);
  font = std::make_shared<Font>(_state->FacesFor(*found, code), code, _state);
  known->second = font;
  return font;
}
