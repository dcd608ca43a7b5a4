#pragma once
#include <string>

#include "engine/core/run/clock.h"
#include "engine/core/run/event.h"
#include "engine/scene/files/references.h"
#include "ui/slots/hold_source.h"

// On the picture of a pack: when it is held, whoever knows what is in the pack opens its popup.
//
//   <PackPopupSource _displaySprite="package" _headerLocalisationKey="..." _bodyLocalisationKey="..."/>
class PackPopupSource : public HoldSource {
 public:
  Event<const SpriteRef&, const std::string&, const std::string&> OnShowInfoRequested;  // with header and body

  void ShowInfo() override { OnShowInfoRequested(_displaySprite, _headerLocalisationKey, _bodyLocalisationKey); }

 private:
  double Now() const override { return Clock::UnscaledTime(); }  // also while a stream is paused

  SpriteRef _displaySprite;
  std::string _headerLocalisationKey, _bodyLocalisationKey;
  DESCRIBE_MORE(HoldSource, _displaySprite, _headerLocalisationKey, _bodyLocalisationKey)
};
