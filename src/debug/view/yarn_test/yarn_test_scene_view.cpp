/*
 * Passes the chosen story to one of two callbacks, depending on IsDogYarn.
 */
#include "debug/view/yarn_test/yarn_test_scene_view.h"

void YarnTestSceneView::ShowSelections() {
  if (IsDogYarn) return OnYarnSelected(SelectedYarnID, StartNode);
  OnCustomYarnSelected(
      {.YarnID = YarnFilename, .NodeID = StartNode, .AssetBundleID = AssetBundleID, .EventUniqueID = EventUniqueID});
}
