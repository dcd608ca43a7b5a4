#pragma once
#include "content/texts/shown_number.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/references.h"
#include "ui/elements/localised_text.h"
#include "ui/slots/item_slot.h"

// A reward with its price in points. Its file says how it looks when it can be claimed, when not, and afterwards.
class ClaimableRewardStub : public Component {
 public:
  using Factory = std::function<Handle<ClaimableRewardStub>()>;

  Event<> OnClicked;

  void SetDisplay(const RewardBundleItem& reward, std::string_view bundle, std::string_view sprite,
                  std::string_view titleKey);
  void SetCost(int32_t cost) { _costLabel->SetText(ShownNumber(cost)); }
  void SetClaimable(bool isClaimable) { isClaimable ? _onClaimable() : _onUnclaimable(); }
  void SetSoldout(bool isSoldout);  // for good
  void ShowPopup();
  void Claim() { OnClicked(); }

 private:
  bool _useSlot = true;  // or the picture
  Handle<ItemSlot> _itemSlot;
  Handle<Image> _image;
  Handle<Label> _costLabel;
  Handle<LocalisedText> _title;  // optional
  Actions _onClaimable, _onUnclaimable, _onSoldout;

  RewardBundleItem _reward;
  DESCRIBE(_useSlot, _itemSlot, _image, _costLabel, _title, _onClaimable, _onUnclaimable, _onSoldout)
  CALLABLE(&ClaimableRewardStub::ShowPopup, &ClaimableRewardStub::Claim)
};
