#pragma once
#include "engine/motion/skeleton_view.h"
#include "world/view/interfaces/i_zone_action_spot_collect_views.h"
#include "world/view/spots/zone_action_spot_view.h"

class RecipeData;
class RecipeManager;

// What oven and workbench share: a rig that shows how their queue stands, an icon that changes when something is done,
// and the flight of what is collected.
class ZoneActionSpotMachineView : public ZoneActionSpotView, public virtual IZoneActionSpotMachineView {
 public:
  SpriteRef NormalAttention, NotifyAttention;  // the icon while nothing waits, and while something does

  void SetZoneActionSpot(const ZoneActionSpot& spot, Callback<> onComplete) override;
  void UpdateAttention() override;
  bool AnythingToClaim() const;
  void UpdateUI();  // nothing before the recipes and the rigs are there

  void OnStart() override;

 protected:
  void Watch(RecipeManager& recipeManager);
  void LoadRig(SkeletonView& view, const std::string& name);
  void HandleButtonsChanged() override { UpdateAttention(); }
  Task FlyOut(std::vector<InventoryItem> items);
  Skeleton& Machine() const { return *_spine->GetSkeleton(); }

  virtual bool WantsAttention() const = 0;  // while nothing is done
  virtual void ShowState() = 0;
  virtual void EndCollecting() = 0;

  Maybe<RecipeManager> _recipeManager;
  Maybe<const RecipeData> _recipeData;
  Handle<SkeletonView> _spine;
  int32_t _rigsLoading = 0;

 private:
  Task WaitForRecipes();

  Template _collectAnimation;
  Handle<Object> _collectAnimations;  // their parent
  DESCRIBE_MORE(ZoneActionSpotView, _spine, _collectAnimation, _collectAnimations, NormalAttention, NotifyAttention)
};
