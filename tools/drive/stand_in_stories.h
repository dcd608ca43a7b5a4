#pragma once
#include <map>
#include <string>
#include <vector>

#include "content/rows/dogs/dog_yarn.h"
#include "engine/core/run/lifetime.h"

class DatabaseTableBase;
class Scene;

// Puts other scripts in place of the game's stories: those of a folder, and for every row of DogYarn that has none
// there, one that closes at once. So what is about other things gets past a dog's story, whatever its writer does.
// The game finds them as it finds its own: by rows that name a bundle.
class StandInStories : public Tracked {
 public:
  explicit StandInStories(const std::string& folder);  // "" for none; throws with the first problem of its scripts
  ~StandInStories();

  const std::string& BundleID() const { return _bundleID; }
  std::string ScriptWith(const std::string& scene) const;  // empty when none has it

 private:
  void HandleSceneLoaded(const Scene& scene);

  std::string _bundleID;
  std::map<std::string, std::string> _files;  // of the bundle
  std::map<std::string, std::string> _scriptsByScene;
  std::vector<DogYarn> _realRows;  // once they were replaced
  Handle<DatabaseTableBase> _table;
};
