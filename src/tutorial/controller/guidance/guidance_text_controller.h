#pragma once
#include <functional>

#include "app/controllers/controller_base.h"

class ISceneLoader;
struct GuidanceData;
struct IGuidanceTextUIView;

// Keeps the line of help, which is only hidden between two lines.
class GuidanceTextController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<GuidanceTextController>(const GuidanceData&)>;

  GuidanceTextController(Container& container, const GuidanceData& guidance);

  Event<const GuidanceData&> OnGuidanceRequested;  // the page that belongs to the line

  void SetGuidance(Maybe<const GuidanceData> guidance);  // none hides it
  Maybe<const GuidanceData> Guidance() const { return _guidance; }
  void ShowWayToButtons(bool isNeeded);  // in place of the line, as long as the buttons that it tells of are hidden

 private:
  void SetupViews() override;
  void ShowView(Handle<IGuidanceTextUIView> view);
  void ShowLine();
  void CleanupViews() override;

  ISceneLoader& _sceneLoader;
  Maybe<const GuidanceData> _guidance;
  bool _areButtonsMissed = false;
  Handle<IGuidanceTextUIView> _view;
};
