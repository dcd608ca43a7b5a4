#pragma once
#include "ui/theme/ui_configured_item_base.h"

// Kinds with a C have the slot's own colours, those with an S the theme's.
enum class UISlotType : int32_t {
  CRect_WideBottom,
  CRect_WideBottomWithShadow,
  CRect_Flat,
  CRect_FlatWithOutline,
  SRect_CommonWideBottom,
  SRect_CommonFlatOutline,
  SRect_ItemSlot,
  CRound,
  CRound_WithOutline,
  SRound_Common,
  SRect_CommonFlat
};

// The ground on which an item lies, with its children "Outline" and "Shadow". One that is still pure white when it is
// first shown takes the common colour.
class UIConfiguredSlot : public UIConfiguredItemBase {
 public:
  UISlotType SlotType{};

  void OnCreate() override;

 private:
  void OnSkinUI(const UIConfigurationData& theme) override;
  void SkinShadow(const UIConfigurationData& theme, Color color) const;

  Color _backColor, _outlineColor, _shadowColor;
  DESCRIBE_MORE(UIConfiguredItemBase, SlotType, _backColor, _outlineColor, _shadowColor)
};
