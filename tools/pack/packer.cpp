/*
 * Packs in steps that stop at the first one with problems: find what has changed, look for damaged
 * files, make the bundles in the cache, check the content, install. _folders ties them together:
 * FindChanges fills it with one cache folder for each rule, MakeRules sees that these exist, and
 * ReadSources and Install read the bundles from them. A folder is named by the key of its rule's
 * sources, so unchanged sources lead to a folder that is already there. The key of everything is
 * kept in the output as a stamp, and a run that finds the same key there ends at once.
 */
#include "packer.h"

#include <algorithm>
#include <set>
#include <thread>

#include "bundle_file.h"
#include "bundle_maker.h"
#include "content/bundles/bundle_manifest.h"
#include "content/downloads/encryption_manager.h"
#include "content/downloads/json_data_utility.h"
#include "content/downloads/manifest_item_data.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/outside/crypto.h"
#include "engine/outside/files.h"
#include "engine/outside/folder_lock.h"
#include "engine/outside/packed_files.h"
#include "event_schedule.h"
#include "favorites_checker.h"
#include "figure_checker.h"
#include "furniture_templates.h"
#include "live_stream_checker.h"
#include "parallel.h"
#include "reach_checker.h"
#include "references.h"
#include "scene_checker.h"
#include "source_file.h"
#include "stories/story_checker.h"
#include "translation_checker.h"

namespace {

namespace fs = std::filesystem;

constexpr std::string_view Platform = "Android", Resources = "resources";
constexpr const char* Columns = "columns.json";  // of files that aren't tables
constexpr const char* Rigs = "rigs/**/rig.json";
constexpr std::size_t KeptVersions = 4;  // of each rule in the cache: branches take turns

// A file that can't be read counts as empty. So an output without a stamp never matches a key,
// which is an MD5 and not empty.
std::string Read(const fs::path& path) { return Files::Read(path.string()).value_or(""); }

std::vector<fs::path> List(const fs::path& folder) {
  return {fs::directory_iterator(folder), fs::directory_iterator()};
}

// The server reads these as they are; a slip there would keep it from starting.
fs::path ServerContent(const fs::path& assets) { return (assets / "../backend/content").lexically_normal(); }

// A running game may have the old file open; it keeps it.
void Replace(const fs::path& path, const fs::path& by) {
  // The sizes are compared first, which spares reading most files that differ. An equal file is
  // left untouched.
  if (fs::exists(path) && fs::file_size(path) == fs::file_size(by) && Read(path) == Read(by)) return;
  const fs::path beside = path.string() + ".new";
  // Copied under another name in the same folder and then renamed, so the path leads to either the
  // whole old file or the whole new one. A ".new" left by a killed run is overwritten.
  fs::copy_file(by, beside, fs::copy_options::overwrite_existing);
  fs::rename(beside, path);
}

// Others may pack from the same cache, as ./play beside ./test.
std::unique_ptr<FolderLock> AwaitTurn(const fs::path& cache) {
  // Asks again every 10 milliseconds, without a limit, until the folder is free.
  for (;;) {
    if (auto turn = FolderLock::Take(cache.string())) return turn;
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
  }
}

// The text of a data file before encryption. Its name decides the form: the schedule, texts if it
// begins with "LocalisationDLC_", and otherwise a table.
std::string StoredFormOf(const fs::path& dataFile, const fs::path& assets) {
  const std::string name = dataFile.stem().string();
  if (name == SourceSchedule::Name) return SourceSchedule(dataFile, assets).ToStoredForm();
  return name.starts_with("LocalisationDLC_") ? ReadTexts(dataFile).ToStoredForm() : ReadTable(dataFile).stored;
}

void DeleteOldVersions(const fs::path& folder) {
  std::vector<fs::path> versions = List(folder);
  if (versions.size() <= KeptVersions) return;
  // Newest first, so the loop deletes what comes after the first four: of six versions, the two
  // oldest go. MakeRule renews the time of a version whenever it is used, so the one in use stays.
  std::ranges::sort(versions, std::greater(), [](const fs::path& version) { return fs::last_write_time(version); });
  for (std::size_t i = KeptVersions; i < versions.size(); ++i) fs::remove_all(versions[i]);
}

}  // namespace

Packer::Packer(fs::path assets, fs::path output, fs::path cache)
    : _assets(std::move(assets)), _output(std::move(output)), _cache(std::move(cache)) {}

std::vector<std::string> Packer::Run() {
  // The text is kept beside the parsed rules because MakeRules looks up line numbers in it.
  const std::string rules = ReadSource(_assets / "bundles.json");
  ReadJson(rules, _rules);
  const fs::path stamp = _output / "packed";
  // Also fills _folders, without which none of the later steps would find a bundle.
  const std::string key = FindChanges();
  if (Read(stamp) == key) return {};
  std::vector<std::string> damaged = FindDamagedFiles(_assets);
  std::ranges::move(FindDamagedFiles(ServerContent(_assets)), std::back_inserter(damaged));
  if (!damaged.empty()) return damaged;
  // Held until Run returns, and not just while bundles are made: Check and Install still read from
  // the cache, where another packer might delete versions.
  const auto turn = AwaitTurn(_cache);

  std::vector<std::string> problems = MakeRules(rules);
  // Checked only when all bundles were made, since ReadSources lists their folders.
  if (problems.empty()) problems = Check();
  if (!problems.empty()) return problems;
  fs::remove(stamp);  // a killed installation must not pass for the last one
  Install();
  // Written last, so that an installation that failed or was killed is done again by the next run.
  Files::Write(stamp.string(), key);
  return {};
}

// Where each rule's bundles belong, given its sources as they are now; and a key for all of them.
std::string Packer::FindChanges() {
  std::vector<std::string> keys(_rules.Bundles.size());
  // The list has its full size beforehand and each index writes only its own place, so the threads
  // need no lock.
  ForEachInParallel(keys.size(), [&](std::size_t i) { keys[i] = KeyOf(_rules.Bundles[i], _assets); });
  _folders.clear();
  std::string all;
  for (std::size_t i = 0; i < keys.size(); ++i) {
    _folders.push_back(_cache / _rules.Bundles[i].Name / keys[i]);
    all += keys[i];
  }
  // From here on come the files that no rule's key has to cover but that change the data files or
  // the outcome of the checks. They alter the stamp's key without making any bundle anew.
  std::vector<std::string> patterns = _rules.DataFiles;
  patterns.insert(patterns.end(), {std::string(SourceSchedule::Tunings), Columns});
  for (const std::string& pattern : patterns)
    for (const fs::path& file : FindFiles(_assets, pattern)) all += file.filename().string() + Read(file);
  for (const fs::path& file : FindFiles(ServerContent(_assets), "**/*.json")) all += Read(file);
  for (const fs::path& file : FindFiles(_assets / "../tools/pack", "**/*")) all += Read(file);  // the checks, too
  all += Read("/proc/self/exe");  // and the classes that they know
  return Crypto::Md5(all);
}

std::vector<std::string> Packer::MakeRules(const std::string& source) const {
  // One place for each rule. Errors are caught within the work, so a rule that fails doesn't keep
  // the others from being made, and one run tells of them all.
  std::vector<std::string> errors(_rules.Bundles.size());
  ForEachInParallel(errors.size(), [&](std::size_t i) {
    try {
      MakeRule(_rules.Bundles[i], _folders[i]);
    } catch (const std::exception& error) {
      errors[i] = error.what();
    }
  });
  std::vector<std::string> problems;
  // Starts with the empty text, so that rules without an error are passed over like errors already
  // told.
  std::set<std::string> told{""};
  std::size_t position = 0;
  for (std::size_t i = 0; i < errors.size(); ++i) {
    const std::string& name = _rules.Bundles[i].Name;
    // Looked up for rules without an error as well, and before the `continue`, so the search goes
    // along with the rules.
    const int line = LineOf(source, R"(Name": ")" + name, position);
    if (!told.insert(errors[i]).second) continue;  // one slip may spoil several bundles
    // An error that begins with the assets' path already says where it is and only gets the
    // bundle's name added. Any other is placed at the rule's line in bundles.json.
    problems.push_back(errors[i].starts_with(_assets.string())
                           ? Format("{0} (for the bundle {1})", {errors[i], name})
                           : Format("{0}:{1}: {2}: {3}", {(_assets / "bundles.json").string(), line, name, errors[i]}));
  }
  return problems;
}

void Packer::MakeRule(const BundleRule& rule, const fs::path& folder) const {
  // The folder's name is the key of the sources, so if it exists, its bundles are up to date.
  if (!fs::exists(folder)) {
    const fs::path beside = folder.parent_path() / "new";
    fs::remove_all(beside);  // half made by a packer that was killed
    fs::create_directories(beside);
    MakeBundles(rule, _assets, beside);
    // Only a finished folder gets its final name; otherwise a half made one would pass for
    // complete in the next run.
    fs::rename(beside, folder);
  }
  // Also for a folder that was there already: DeleteOldVersions goes by the last use and not by
  // the making.
  fs::last_write_time(folder, fs::file_time_type::clock::now());
  DeleteOldVersions(folder.parent_path());
}

// Gathers all names that content may refer to. The tables and texts are left with the caller,
// which checks them one by one afterwards.
References Packer::ReadSources(std::vector<SourceTable>& tables, std::vector<SourceTexts>& texts) const {
  References references;
  for (const BundleRule& rule : _rules.Bundles) {
    for (const std::string& pattern : rule.Tables)
      for (const fs::path& file : FindFiles(_assets, pattern))
        references.AddTable(tables.emplace_back(ReadTable(file)));
    for (const std::string& pattern : rule.Texts)
      for (const fs::path& file : FindFiles(_assets, pattern)) references.AddTexts(texts.emplace_back(ReadTexts(file)));
  }
  // Each member names a file and describes how to make a table of it, so that such files pass
  // through the same checks as real tables.
  const Document columns = Document::Parse(ReadSource(_assets / Columns, "{}"));
  for (const std::string& name : columns.Names())
    references.AddTable(
        tables.emplace_back(MakeTable(_assets / name, columns[name], Document::Parse(ReadSource(_assets / name)))));
  // Reads the bundles made by MakeRules, so those have to be there by now.
  for (const fs::path& folder : _folders)
    for (const fs::path& bundle : List(folder)) references.AddBundle(bundle);
  references.AddSounds(_assets / "sounds/events.json");
  references.AddBuffs(_assets / "settings/buffs.json");
  references.AddTheme(_assets / "settings/theme.json");
  for (const fs::path& rig : FindFiles(_assets, Rigs)) references.AddRig(rig);
  return references;
}

std::vector<std::string> Packer::Check() const {
  std::vector<SourceTable> tables;
  std::vector<SourceTexts> texts;
  const References references = ReadSources(tables, texts);
  std::vector<std::string> problems;
  // Each check returns its own list; they are joined in the order of the calls, and none stops the
  // ones after it.
  const auto add = [&](std::vector<std::string> found) { std::ranges::move(found, std::back_inserter(problems)); };
  for (const fs::path& rig : FindFiles(_assets, Rigs)) add(CheckFigures(rig.parent_path()));
  for (const SourceTable& table : tables) {
    add(references.Check(table));
    add(CheckColumns(table));
  }
  add(CheckReach(tables, references, _assets));
  // Without a table of dogs there is nothing to compare the favorites with, so that check is left
  // out.
  if (const auto dogs = std::ranges::find(tables, "DogDescription", &SourceTable::Name); dogs != tables.end())
    add(CheckFavorites(_assets / "settings/dog_favorites.json", *dogs, references));
  for (const std::string& pattern : _rules.DataFiles)
    for (const fs::path& file : FindFiles(_assets, pattern))
      if (file.stem() == SourceSchedule::Name) add(SourceSchedule(file, _assets).Check(references, tables));
  for (const SourceTexts& area : texts) add(references.Check(area));
  add(CheckTranslations(texts, _assets / "settings/application.json"));
  for (const BundleRule& rule : _rules.Bundles)
    if (!rule.Stories.empty())
      add(CheckStories(_assets / rule.Stories, StoryContent(_assets, rule.Name, references), StoriesWanted::All));
  // The furniture's templates are made from data and have to be added before the checks below:
  // CheckLiveStreams asks the scenes whether a template exists.
  SceneChecker scenes(references, _assets);
  for (const BundleRule& rule : _rules.Bundles)
    if (!rule.Furniture.empty())
      for (auto& [name, text] : MakeFurnitureTemplates(_assets / rule.Furniture, rule.Name))
        scenes.AddTemplate(_assets / rule.Furniture / name, std::move(text));
  add(scenes.Check());
  add(CheckLiveStreams(_assets / "settings/live_streams.json", references, scenes));
  for (const SourceTable& table : tables)
    if (table.Name() == "FurnitureDefinition") add(scenes.CheckSeats(table));
  return problems;
}

void Packer::Install() const {
  const fs::path version = _output / PackedFiles::ContentVersion, bundles = version / Platform;
  fs::create_directories(bundles);

  BundleManifest manifest;
  // Starts with the manifest's own bundle, which bears the platform's name and is in none of the
  // folders; the sweep below would delete it otherwise.
  std::set<fs::path> installed{bundles / Platform};
  for (const fs::path& folder : _folders)
    for (const fs::path& bundle : List(folder)) {
      const std::string name = bundle.filename().string();
      // This one goes beside the version's folder and isn't listed in the manifest.
      if (name == Resources) {
        Replace(_output / name, bundle);
        continue;
      }
      Replace(bundles / name, bundle);
      installed.insert(bundles / name);
      manifest.Bundles.push_back({name, Crypto::Md5(Read(bundle)), static_cast<int32_t>(fs::file_size(bundle))});
    }
  // A folder is listed in no particular order; sorting keeps the manifest the same for the same
  // bundles.
  std::ranges::sort(manifest.Bundles, {}, &BundleManifest::Entry::Name);
  WriteBundle(bundles / Platform, {{"manifest.json", WriteJson(manifest)}});
  // Removes bundles that no rule makes any more. List returns a finished vector, so deleting
  // doesn't disturb the loop.
  for (const fs::path& file : List(bundles))
    if (!installed.contains(file)) fs::remove(file);

  JsonHelper::Wrapper<ManifestItemData> dataFiles{std::vector<ManifestItemData>()};
  for (const std::string& pattern : _rules.DataFiles)
    for (const fs::path& file : FindFiles(_assets, pattern)) {
      const std::string name = file.stem().string();
      const std::string text = StoredFormOf(file, _assets);
      const std::string stored = EncryptionManager::Encrypt(text);
      Files::Write((version / file.filename()).string(), stored);
      // Two sums: the first of the plain text, the second of the encrypted form that is written to
      // the file.
      dataFiles.Items->push_back({name, name, "json", Crypto::Md5(text), Crypto::Md5(stored)});
    }
  // Written after the files that it lists, and encrypted like them.
  Files::Write((version / "_manifest.json").string(), EncryptionManager::Encrypt(WriteJson(dataFiles)));
}
