/*
 * Binds itself in the container as the factory for spot views, so that callers get views by
 * interface and needn't know the concrete classes. Each Create method passes its own template to
 * the one private Copy, which does the work.
 */
#pragma once
#include "engine/scene/files/references.h"
#include "world/view/interfaces/i_zone_action_spot_view_factory.h"

// Makes the spots' views from a template for each kind, as children of its own object.
class InGameZoneActionSpotViewFactory : public Installer, public IZoneActionSpotViewFactory {
 public:
  void Install(Container& container) override { container.BindInstance<IZoneActionSpotViewFactory>(*this); }

  Handle<IZoneActionSpotView> Create() override { return Copy<IZoneActionSpotView>(_spot); }
  Handle<IZoneActionSpotKitchenCollectView> CreateKitchenCollectView() override {
    return Copy<IZoneActionSpotKitchenCollectView>(_kitchenCollect);
  }
  Handle<IZoneActionSpotWorkshopCollectView> CreateWorkshopCollectView() override {
    return Copy<IZoneActionSpotWorkshopCollectView>(_workshopCollect);
  }
  Handle<IZoneActionSpotDonationCollectView> CreateDonationCollectView() override {
    return Copy<IZoneActionSpotDonationCollectView>(_donationCollect);
  }
  Handle<IZoneActionSpotEventPanelView> CreateEventPanelView() override {
    return Copy<IZoneActionSpotEventPanelView>(_eventPanel);
  }
  Handle<IZoneActionSpotWallpaperView> CreateWallpaperView() override {
    return Copy<IZoneActionSpotWallpaperView>(_wallpaper);
  }

 private:
  // Copies the whole template below this object, then looks up the wanted interface on the copy.
  // The template must therefore carry a component that implements View.
  template <class View>
  Handle<View> Copy(const Template& kind) const {
    return kind.Copy(Owner()).Get<View>();
  }

  // A further kind needs a template here, its name in DESCRIBE below and a Create method that asks
  // for the matching interface.
  Template _spot, _kitchenCollect, _workshopCollect, _donationCollect, _eventPanel, _wallpaper;
  DESCRIBE(_spot, _kitchenCollect, _workshopCollect, _donationCollect, _eventPanel, _wallpaper)
};
