/*
 * Stands in for a zone's view: whoever waits for zone data or a background image is answered
 * inside the call.
 */
#pragma once
#include "world/view/interfaces/i_zone_view.h"

class ZoneViewMock : public Tracked, public virtual IZoneView {
 public:
  void SetZoneData(const ZoneDefinition&, Callback<> onComplete) override { onComplete(); }
  void SetBackgroundImage(const std::string&, const std::string&, Callback<> onComplete) override { onComplete(); }
  void HideForegroundItems(bool) override {}
  Rect GetCameraBounds() const override { return {}; }
};
