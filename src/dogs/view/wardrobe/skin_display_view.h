#pragma once
#include <string>

#include "engine/core/run/event.h"
#include "engine/scene/drawing/image.h"
#include "ui/widgets/stub_factory.h"

// The picture of one thing to wear, as a button.
//
//   container.Get<SkinDisplayView::Factory>().Create(*_content, skin).OnChangeSkinRequested.Add(...);
class SkinDisplayView : public Component {
 public:
  using Factory = StubFactory<SkinDisplayView>;

  Event<const std::string&> OnChangeSkinRequested;

  void SetElements(std::string skin);  // also the name of its picture in the bundle of skins

  void Initialise(Container& container) override;

 private:
  std::string _skin;
  Handle<Image> _icon;
};
