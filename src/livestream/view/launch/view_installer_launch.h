/*
 * Binds the templates to their factories in the container, from which the launch views then create
 * their parts. It has to run before the launch screen is filled, as slots, picker and tiles are
 * all fetched through these factories.
 */
#pragma once
#include "livestream/view/launch/live_stream_dog_display.h"
#include "livestream/view/launch/live_stream_launch_item_choice_view.h"
#include "livestream/view/launch/live_stream_launch_item_select_view.h"

// The templates of which the launch screen makes its slots, its picker and its dogs.
class ViewInstaller_Launch : public Installer {
 public:
  void Install(Container& container) override {
    LiveStreamLaunchItemChoiceView::Factory::Bind(container, _itemChoiceView);
    LiveStreamLaunchItemSelectView::Factory::Bind(container, _itemSelectView);
    LiveStreamLaunchItemSelectStub::Factory::Bind(container, _itemSelectStub);
    LiveStreamDogDisplay::Factory::Bind(container, _dogDisplay);
  }

 private:
  Template _itemChoiceView, _itemSelectView, _itemSelectStub, _dogDisplay;
  DESCRIBE(_itemChoiceView, _itemSelectView, _itemSelectStub, _dogDisplay)
};
