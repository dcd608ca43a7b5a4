/*
 * Holds a furniture view's parts, which its template fills in through the description at the end,
 * and the state it gets at run time. Initialise must come first, since SetFurniture uses the map
 * and the furniture view found there; OnStart then connects the switch to the location.
 */
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/touch/touch.h"
#include "engine/scene/touch/touch_box.h"
#include "utility/scene/i_sortable_game_object.h"
#include "world/view/camera/drag_enabler.h"
#include "world/view/interfaces/i_furniture_item_view.h"

class MapManager;
struct IFurnitureView;

// A piece of furniture where it stands. Its templates are made by the packer (tools/pack/furniture_templates.h).
class FurnitureItemView : public Component,
                          public virtual IFurnitureItemView,
                          public ISortableGameObject,
                          public IClickHandler {
 public:
  // One drawn layer of the piece. Sorting and the blocked tint reach only the layers listed this
  // way.
  struct RendererData {
    Handle<SpriteView> Renderer;
    int32_t SortingOrder = 0;  // above the piece's own
    DESCRIBE(Renderer, SortingOrder)
  };

  // A second call would add the listeners again.
  void SetFurniture(std::shared_ptr<FurnitureLocation> piece);  // once, before its start

  int32_t InstanceID() const override;
  void LoadFurniture(Maybe<const FurnitureDefinition> row) override;
  void SetSelected(bool isSelected) override;
  // The qualified call passes by any override, so the whole rectangle counts here, even the empty
  // corners that FurnitureCollider refuses.
  bool CheckWithinBounds(Vector2 world) const override { return _collider->TouchBox::IsTouchedAt(world); }
  void SetSpriteBlocked(bool isBlocked) override;
  void RandomDelayPlayAnimation(std::string clip) override;
  std::vector<Handle<Object>> DogSpots() const override { return _dogSpots; }
  std::string ToString() const override;
  // A collectable box lives on for 0.3 seconds while it folds.
  void DestroySelf() override;

  int32_t SortOrder() const override;
  // Shares the piece's sort position and differs from SortOrder only in the render order.
  int32_t SortOrderFront() const;  // of what lies over a seated dog
  Object& Transform() const override { return Owner(); }
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override;

  void Initialise(Container& container) override;
  void OnStart() override;
  void OnClick(Touch& touch) override;

 private:
  void FitAroundPicture();
  void Place();
  void UpdateSortingOrder();
  void HandleSwitched(bool isOn);
  // Both arguments go unused, as Place reads the position from the location.
  void HandlePositionChanged(FurnitureLocation& piece, Vector2 cell);
  Task PlayAfter(float seconds, std::string clip);
  void StopAnimation();

  // The selection frame may be missing: that is logged, and selecting then only switches dragging.
  Handle<SpriteView> _spriteRenderer, _furnitureSelectionBox;
  Handle<TouchBox> _collider;  // beside the sprite
  Handle<ClipPlayer> _animClips;
  Handle<DragEnabler> _dragEnabler;
  bool _isAlignedLeft = false;  // it is drawn for a mirrored zone
  std::vector<RendererData> _renderData;
  std::vector<Handle<Object>> _dogSpots;

  Handle<MapManager> _mapManager;
  Handle<IFurnitureView> _furnitureView;
  std::shared_ptr<FurnitureLocation> _furnitureLocation;
  // Read from the map in LoadFurniture and compared with _isAlignedLeft whenever the piece is
  // placed.
  bool _isZoneLeftAligned = false;
  // The wait before a clip, kept so that it can be stopped.
  TaskRun _delayedAnimation;

  DESCRIBE_AS("_spriteRenderer", _spriteRenderer, "_furnitureSelectionBox", _furnitureSelectionBox, "_collider",
              _collider, "_animClips", _animClips, "_dragEnabler", _dragEnabler, "_isAlignedLeft", _isAlignedLeft,
              "_renderData", _renderData, "DogSpots", _dogSpots)
};
