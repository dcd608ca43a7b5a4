#pragma once
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/button.h"
#include "services/view/phone/phone_part_view.h"

// A notification or an achievement: it comes down from the top, and goes by itself or at a tap. A small one stands in
// the corner, where it leaves the game's currencies free.
class PhoneBannerView : public PhonePartView {
 public:
  PhoneBannerView() : PhonePartView(&PhoneScreen::OnBannerChanged) {}
  void OnUpdate() override;

 private:
  void Connect(Container& container) override;
  bool Show() override;

  Handle<Button> _card;
  Handle<Label> _sender, _title, _text;
  float _age = 0, _seconds = 0;
  DESCRIBE(_card, _sender, _title, _text)
};
