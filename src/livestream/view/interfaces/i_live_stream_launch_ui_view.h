#pragma once
#include <vector>

#include "livestream/model/levels/live_stream_data_instance.h"
#include "livestream/view/interfaces/i_live_stream_launch_item_select_view.h"

// The screen before a stream: who takes part, and the slots for its treats and toys. An empty stack is an empty slot.
struct ILiveStreamLaunchUIView : virtual IView, virtual ICloseRequester {
  Event<int32_t> OnFoodSelectRequested, OnToySelectRequested;  // a slot was tapped
  Event<> OnStartStreamingRequested;

  virtual void DisplayInfo(const LiveStreamRef& stream) = 0;
  virtual void DisplayItems(const std::vector<InventoryItem>& toys, const std::vector<InventoryItem>& foods) = 0;
  virtual int32_t GetIndexForPosition(DogItemTypes type, Vector2 position) const = 0;  // of the slot there, or -1
  virtual Handle<ILiveStreamLaunchItemSelectView> GetItemSelectView() = 0;             // a new picker
  virtual void SetItemsValid(bool valid) = 0;
  virtual void SetSelection(DogItemTypes type, int32_t slot, DogItemTypes oldType, int32_t oldSlot) = 0;
};
