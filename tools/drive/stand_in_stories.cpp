/*
 * Redirects the rows of DogYarns to a bundle of its own. The constructor compiles the folder's
 * scripts and notes which scene is in which; the work on the game waits for HandleSceneLoaded,
 * which writes and registers the bundle and then rewrites the rows. The destructor puts the kept
 * rows back.
 */
#include "tools/drive/stand_in_stories.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/stories/story_words.h"
#include "content/tables/database_manager.h"
#include "engine/outside/files.h"
#include "tools/pack/bundle_file.h"
#include "tools/pack/stories/story_folder.h"

namespace {

constexpr const char* ShortScript = "StandIn";

std::string NewBundleID() {
  static int32_t made = 0;
  return "stand-ins-" + ToText(++made);
}

std::string CompileShortStories(const std::vector<DogYarn>& rows) {
  std::string text;
  for (const DogYarn& row : rows) text += "scene " + row.YarnStartNode + "\n  [CloseDialogue]\n";
  return CompileStory({{ShortScript, text}}, MakeStoryGrammar()).Program.Store();
}

void SetRows(DatabaseTableBase& table, const std::vector<DogYarn>& rows) {
  table.ReadText(R"({"DataValid":true,"_items":)" + WriteJson(rows) + "}");
}

}  // namespace

StandInStories::StandInStories(const std::string& folder) : _bundleID(NewBundleID()) {
  const StoryFolder stories = folder.empty() ? StoryFolder() : ReadStoryFolder(folder);
  // Throws before the handler is added, so a faulty folder leaves the game's table untouched.
  if (!stories.Problems.empty()) throw InvalidDataError(stories.Problems.front().ToString());
  for (const StoryScript& script : stories.Scripts) {
    _files[script.Name + ".story"] = script.Story.Program.Store();
    // emplace keeps the first script when two have a scene of the same name.
    for (const StoryScene& scene : script.Story.Program.Scenes) _scriptsByScene.emplace(scene.Name, script.Name);
  }
  Scenes::OnLoaded.Add<&StandInStories::HandleSceneLoaded>(*this);
}

StandInStories::~StandInStories() {
  if (_table) SetRows(*_table, _realRows);
}

std::string StandInStories::ScriptWith(const std::string& scene) const {
  const auto found = _scriptsByScene.find(scene);
  return found == _scriptsByScene.end() ? "" : found->second;
}

// Not before the stage is there, and each time: a restart makes the game forget its tables and bundles.
void StandInStories::HandleSceneLoaded(const Scene& scene) {
  if (scene.Name() != "DogInteractionScene") return;
  DatabaseTable<DogYarn>& table = Scenes::App().Get<DatabaseManager>().DogYarns;
  std::vector<DogYarn> rows;
  for (const DogYarn* row : table.GetAllItemsSynchronous()) rows.push_back(*row);

  if (auto& bundles = Scenes::App().Get<AssetBundleManager>(); !bundles.IsBundleRegistered(_bundleID)) {
    const std::string file = Files::DataFolder() + "/" + _bundleID;
    // Only the start nodes of the rows are used, and replacing leaves those alone, so this works
    // with real and replaced rows alike.
    _files[std::string(ShortScript) + ".story"] = CompileShortStories(rows);
    WriteBundle(file, _files);
    bundles.RegisterBundle({.BundleID = _bundleID, .AssetURL = file}, true);
  }
  if (rows.empty() || rows.front().YarnBundleID == _bundleID) return;
  _table = &table;
  _realRows = rows;
  for (DogYarn& row : rows) {
    const std::string script = ScriptWith(row.YarnStartNode);
    row.YarnBundleID = _bundleID;
    // A row whose start node is in no script of the folder falls back to the short one, which has
    // a scene for every row.
    row.YarnFileName = script.empty() ? ShortScript : script;
  }
  SetRows(table, rows);
}
