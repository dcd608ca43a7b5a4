#pragma once
#include "debug/view/interfaces/i_yarn_test_scene_view.h"
#include "engine/scene/objects/object.h"

// Says which story the test scene plays. It shows nothing: the choice is made in the scene's file.
class YarnTestSceneView : public Component, public virtual IYarnTestSceneView {
 public:
  bool IsDogYarn = true;
  std::string StartNode;
  std::string SelectedYarnID;                              // a row of DogYarn, if IsDogYarn
  std::string YarnFilename, AssetBundleID, EventUniqueID;  // otherwise any script

  void ShowSelections() override;
  void DestroySelf() override { Owner().Destroy(); }

 private:
  DESCRIBE(IsDogYarn, SelectedYarnID, StartNode, YarnFilename, AssetBundleID, EventUniqueID)
};

// The place for the test scene's templates, of which it has none.
class ViewInstaller_YarnTestScenePrefabs : public Installer {
 public:
  void Install(Container&) override {}
  DESCRIBE()
};
