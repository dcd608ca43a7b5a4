/*
 * Declares the launch screen as its users see it: slots are addressed by type and index, and taps
 * come back as events. The info view at the top and the slots below are separate components, tied
 * together here. DisplayInfo sets up both and has to precede the calls that fill or select slots.
 */
#pragma once
#include <vector>

#include "engine/scene/drawing/alpha_group.h"
#include "livestream/view/interfaces/i_live_stream_launch_ui_view.h"
#include "livestream/view/launch/live_stream_launch_info_view.h"
#include "livestream/view/launch/live_stream_launch_item_choice_view.h"
#include "ui/popups/popup_base_view.h"

// The screen before a stream: its cast, the slots for what the player takes along, and the button that starts it.
class LiveStreamLaunchUIView : public PopupBaseView, public virtual ILiveStreamLaunchUIView {
 public:
  void DisplayInfo(const LiveStreamRef& stream) override;
  // Each list needs one entry for every slot of its kind, with empty items for empty slots;
  // otherwise that kind is left unchanged.
  void DisplayItems(const std::vector<InventoryItem>& toys, const std::vector<InventoryItem>& foods) override;
  // Gives -1 if the position is out of reach of every slot of that type.
  int32_t GetIndexForPosition(DogItemTypes type, Vector2 position) const override;
  Handle<ILiveStreamLaunchItemSelectView> GetItemSelectView() override;
  void SetItemsValid(bool valid) override;
  // An index outside the list stands for no slot, on either side.
  void SetSelection(DogItemTypes type, int32_t slot, DogItemTypes oldType, int32_t oldSlot) override;

  void OnCreate() override;

 private:
  using Slots = std::vector<Handle<LiveStreamLaunchItemChoiceView>>;

  Slots MakeSlots(Object& parent, int32_t count, int32_t quantity, GuidanceTargetName target, Event<int32_t>& tapped);
  const Slots& SlotsOf(DogItemTypes type) const;
  Handle<LiveStreamLaunchItemChoiceView> FindSlot(DogItemTypes type, int32_t index) const;
  // Runs from within DisplayInfo, when dogs are missing.
  void BarStart();

  Handle<LiveStreamLaunchInfoView> _infoView;
  Handle<AlphaGroup> _itemSelectGroup;
  Handle<Object> _foodSelectButton, _toySelectButton, _foodSelectContent, _toySelectContent;
  Handle<Object> _itemSelectPanel, _cupboardHint, _restingDogs, _streamingUnavilable, _streamingUnavailablePanel;
  Handle<ButtonView> _startStreamingButton;

  // The place in the list is the index that taps report and that the methods above take.
  Slots _foodSelects, _toySelects;
  DESCRIBE_MORE(PopupBaseView, _infoView, _itemSelectGroup, _foodSelectButton, _toySelectButton, _foodSelectContent,
                _toySelectContent, _itemSelectPanel, _cupboardHint, _restingDogs, _streamingUnavilable,
                _streamingUnavailablePanel, _startStreamingButton)
};
