#pragma once
#include "engine/scene/drawing/image.h"
#include "engine/scene/files/references.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/slots/item_slot.h"

struct MaterialGachaBoxData;
class QuestGachaBoxManager;

// The chest on the computer, in its colours, with the stars that it has and still wants. It works by itself:
//
//   <emailGachaBox name="Box"/>
class EmailGachaBoxDisplay : public Component {
 public:
  void Initialise(Container& container) override;

 private:
  void OnCreate() override;
  void Draw();
  void DrawBox(const MaterialGachaBoxData& box);
  void ClaimBox();

  Handle<Object> _lockedGroup, _unlockedGroup, _starContainer, _notificationIcon;
  Handle<ButtonView> _claimButton;
  Template _fullStar, _emptyStar;
  Handle<ItemSlot> _itemSlot;
  Handle<LocalisedText> _boxName;
  Handle<Image> _backing, _pattern, _outline;

  Handle<QuestGachaBoxManager> _boxManager;
  std::string _shownBoxID;
  DESCRIBE(_lockedGroup, _unlockedGroup, _starContainer, _notificationIcon, _claimButton, _fullStar, _emptyStar,
           _itemSlot, _boxName, _backing, _pattern, _outline)
};
