/*
 * Turns one rule into one or more zip bundles: sources are read, converted or painted into a map
 * from entry name to contents, and that map is written in one go at the end. Rigs are painted
 * once; their figures then go together into one bundle or singly into bundles of their own.
 * Pictures gather on atlases and join the map when these are built, after figures, tableaux and
 * picture rules have added theirs. KeyOf walks the same rule without making anything and hashes
 * its sources, so an input that MakeBundle learns to read must be listed there too.
 */
#include "bundle_maker.h"

#include <algorithm>
#include <map>

#include "bundle_file.h"
#include "bundle_pictures.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/outside/crypto.h"
#include "engine/outside/files.h"
#include "figure_pictures.h"
#include "furniture_templates.h"
#include "parallel.h"
#include "source_file.h"
#include "stories/story_folder.h"
#include "tableaux.h"
#include "tables.h"

namespace {

namespace fs = std::filesystem;
using Contents = std::map<std::string, std::string>;

// The code that makes bundles, beside assets/: when it changes, the same sources make other bundles.
constexpr const char* Makers[] = {"tools/pack/!(main|packer|references|source_file|event_schedule|*_checker).*",
                                  "src/engine/motion/skeleton*", "src/engine/draw/page_file.cpp",
                                  "src/engine/draw/atlas.h"};
// They count just for rules with Stories, so a change to the story compiler leaves the other keys
// alone. The first pattern of Makers doesn't reach them, as it stays at its own level.
constexpr const char* StoryMakers[] = {"tools/pack/stories/story_@(folder|marks|translation).*",
                                       "src/engine/story/**/*", "src/content/stories/*"};

// The system's folder comes first, and the first file of that name at any depth wins. With the
// error code a folder that doesn't exist counts as empty instead of throwing, so the other one is
// still tried.
fs::path FindFont(const std::string& name, const fs::path& assets) {
  std::error_code isMissing;
  for (const fs::path& folder : {fs::path("/usr/share/fonts"), assets / "../node_modules"})
    for (const auto& entry : fs::recursive_directory_iterator(folder, isMissing))
      if (entry.path().filename() == name) return entry.path();
  throw InvalidDataError("The font " + name + " isn't installed: run tools/install");
}

// Subfolders are for authors: "templates/ui/items/slot.xml" is "templates/slot.xml" of its bundle.
std::string NameOf(const fs::path& file, const fs::path& assets) {
  // The first step of the relative path is joined to the filename, so equal filenames in two
  // subfolders collide; MakeBundle refuses that for Files.
  return (*fs::relative(file, assets).begin() / file.filename()).string();
}

std::vector<PaintedFigure> PaintRigs(const fs::path& assets, const std::string& folders) {
  std::vector<PaintedFigure> figures;
  for (const fs::path& rig : FindFiles(assets, folders + "/rig.json")) {
    try {
      for (PaintedFigure& figure : PaintFigures(rig.parent_path())) {
        // Entry names and atlas names are made from the id, so two figures with one id would mix
        // in the same bundle.
        if (std::ranges::count(figures, figure.id, &PaintedFigure::id))
          throw InvalidDataError("another rig of the bundle has a figure " + figure.id);
        figures.push_back(std::move(figure));
      }
    } catch (const std::exception& error) {
      // Errors of the parsers end here too and leave as InvalidDataError, which is what callers
      // are promised.
      throw InvalidDataError(Locate(rig, error.what()));
    }
  }
  if (figures.empty()) throw InvalidDataError("There is no rig in " + folders);
  return figures;
}

void AddFigure(const BundleRule& rule, const PaintedFigure& figure, const fs::path& assets, Contents& files,
               BundlePictures& pictures) {
  // Parts and portraits go to separate atlases, "ID" and "ID_portraits". A rule without skeletons
  // still gets its portraits.
  if (rule.HasSkeletons) {
    files[figure.id + "_SkeletonData.json"] = figure.skeleton;
    AddParts(figure, rule.FigureScale, pictures.GetAtlas(figure.id));
  }
  for (const PortraitRule& portrait : rule.Portraits)
    if (portrait.Only.empty() || std::ranges::count(portrait.Only, figure.id))
      AddPortrait(figure, portrait, assets, pictures.GetAtlas(figure.id + "_portraits"));
}

void MakeBundle(const BundleRule& rule, const std::vector<PaintedFigure>& figures, const fs::path& assets,
                const fs::path& path) {
  Contents files;
  for (const std::string& pattern : rule.Files)
    for (const fs::path& file : FindFiles(assets, pattern))
      if (!files.emplace(NameOf(file, assets), ReadSource(file)).second)
        throw InvalidDataError(file.string() + " has the name of another file of the bundle");
  for (const std::string& pattern : rule.Tables)
    for (const fs::path& file : FindFiles(assets, pattern)) files[file.filename().string()] = ReadTable(file).stored;
  for (const std::string& pattern : rule.Texts)
    for (const fs::path& file : FindFiles(assets, pattern))
      files["localisation/" + file.filename().string()] = ReadTexts(file).ToStoredForm();
  // This has to follow Files: try_emplace keeps an entry that is already in the map.
  if (!rule.Furniture.empty())
    for (const auto& [name, text] : MakeFurnitureTemplates(assets / rule.Furniture, rule.Name))
      files.try_emplace("templates/" + name + ".xml", text);  // one that is written by hand comes first
  if (!rule.Stories.empty())
    for (const StoryScript& script : ReadStoryFolder(assets / rule.Stories).Scripts)
      files[script.Name + ".story"] = script.Story.Program.Store();
  for (const std::string& font : rule.Fonts) files["fonts/" + font] = ReadSource(FindFont(font, assets));
  BundlePictures pictures(assets);
  for (const PaintedFigure& figure : figures) AddFigure(rule, figure, assets, files, pictures);
  if (!rule.Tableaux.empty()) Tableaux(assets, rule.Tableaux).AddTo(pictures, figures);
  for (const PictureRule& picture : rule.Pictures) pictures.Add(picture, rule.Name);
  // The atlases enter the map here, so whatever adds pictures has to run before.
  pictures.Build(files);
  WriteBundle(path, files);
}

}  // namespace

void MakeBundles(const BundleRule& rule, const fs::path& assets, const fs::path& folder) {
  std::vector<PaintedFigure> figures;
  if (!rule.Figures.empty()) figures = PaintRigs(assets, rule.Figures);
  // "{figure}.zip" with the figure DOG001 gives "dog001.zip": the id is filled in first and then
  // the whole name is lowered.
  if (!rule.Name.starts_with("{figure}")) return MakeBundle(rule, figures, assets, folder / rule.Name);

  // Each call has its own Contents and BundlePictures and just reads the rule and the figures,
  // which lets them run side by side.
  ForEachInParallel(figures.size(), [&](std::size_t i) {
    MakeBundle(rule, {figures[i]}, assets, folder / ToLower(Replace(rule.Name, "{figure}", figures[i].id)));
  });
}

std::string KeyOf(const BundleRule& rule, const fs::path& assets) {
  std::vector<fs::path> sources;
  for (const char* maker : Makers) std::ranges::move(FindFiles(assets / "..", maker), std::back_inserter(sources));
  const auto add = [&](const std::string& pattern) {
    std::ranges::move(FindFiles(assets, pattern), std::back_inserter(sources));
  };
  for (const auto& patterns : {rule.Files, rule.Tables, rule.Texts}) std::ranges::for_each(patterns, add);
  if (!rule.Furniture.empty()) add(rule.Furniture);
  if (!rule.Stories.empty()) {
    add(rule.Stories + "/**/*.@(story|json)");
    for (const char* maker : StoryMakers)
      std::ranges::move(FindFiles(assets / "..", maker), std::back_inserter(sources));
  }
  for (const std::string& font : rule.Fonts) sources.push_back(FindFont(font, assets));
  if (!rule.Figures.empty())
    for (const std::string pattern : {"/*.json", "/parts/*"}) add(rule.Figures + pattern);
  if (!rule.Tableaux.empty())
    std::ranges::move(Tableaux::SourcesOf(assets, rule.Tableaux), std::back_inserter(sources));
  for (const PortraitRule& portrait : rule.Portraits)
    if (!portrait.Behind.empty()) add(portrait.Behind);
  for (const PictureRule& picture : rule.Pictures) {
    for (const std::string& pattern : picture.From) add(pattern);
    // The package.json beside the icons carries the set's version, so another version changes the
    // key without the icons being hashed.
    if (!picture.Icons.empty()) sources.push_back(BundlePictures::EmojiFile(assets).replace_filename("package.json"));
  }
  // The whole rule is part of the text, so a changed scale or name counts as much as a changed
  // source.
  std::string text = WriteJson(rule);
  // Folder name and filename go in beside the hash, so a renamed source changes the key, while the
  // place of the whole tree doesn't matter. A file that can't be read counts as an empty one.
  for (const fs::path& source : sources)
    text += (source.parent_path().filename() / source.filename()).string() +
            Crypto::Md5(Files::Read(source.string()).value_or(""));
  return Crypto::Md5(text);
}
