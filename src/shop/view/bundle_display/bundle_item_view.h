#pragma once
#include <string_view>

#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "ui/widgets/stub_factory.h"

// One picture of a BundleDisplayView, with a word below it or without.
// Nothing in the game uses it yet.
class BundleItemView : public Component {
 public:
  using Factory = StubFactory<BundleItemView>;

  Event<> OnInspectRequested;

  void SetElements(SpriteRef icon, std::string_view name);
  void SetElements(SpriteRef icon) { SetIconOnly(std::move(icon)); }
  void SetIconOnly(SpriteRef icon);

  void Initialise(Container& container) override;

 private:
  Handle<Image> _image;
  Handle<Label> _name;
};
