/*
 * Keeps those who need views for a zone's spots apart from the classes that build them. The method
 * called chooses the kind, and its return type is that kind's own interface, so the caller needs
 * no cast.
 */
#pragma once
#include "world/view/interfaces/i_zone_action_spot_collect_views.h"
#include "world/view/interfaces/i_zone_action_spot_wallpaper_view.h"

// Each makes a new view in the zone, which waits for its row.
struct IZoneActionSpotViewFactory {
  virtual ~IZoneActionSpotViewFactory() = default;

  virtual Handle<IZoneActionSpotView> Create() = 0;
  virtual Handle<IZoneActionSpotKitchenCollectView> CreateKitchenCollectView() = 0;
  virtual Handle<IZoneActionSpotWorkshopCollectView> CreateWorkshopCollectView() = 0;
  virtual Handle<IZoneActionSpotDonationCollectView> CreateDonationCollectView() = 0;
  virtual Handle<IZoneActionSpotEventPanelView> CreateEventPanelView() = 0;
  virtual Handle<IZoneActionSpotWallpaperView> CreateWallpaperView() = 0;
};
