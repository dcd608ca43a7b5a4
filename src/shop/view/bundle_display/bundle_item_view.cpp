/*
 * Finds its parts by name, so the template needs children called Image and Text and a button on
 * its own object, whose taps it passes on as OnInspectRequested.
 */
#include "shop/view/bundle_display/bundle_item_view.h"

#include "ui/buttons/i_button_view.h"

void BundleItemView::Initialise(Container&) {
  _image = Owner().Find("Image")->Get<Image>();
  _name = Owner().Find("Text")->Get<Label>();
  Owner().Get<IButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) { OnInspectRequested(); });
}

void BundleItemView::SetElements(SpriteRef icon, std::string_view name) {
  _image->SetPicture(std::move(icon));
  _name->SetText(name);
}

void BundleItemView::SetIconOnly(SpriteRef icon) {
  _image->SetPicture(std::move(icon));
  _name->Owner().SetActive(false);
}
