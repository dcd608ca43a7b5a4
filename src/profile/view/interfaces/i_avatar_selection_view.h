#pragma once
#include <cstdint>
#include <string_view>

#include "content/rows/avatar_color.h"
#include "content/rows/avatar_part.h"
#include "ui/i_view.h"

// The editor's controls: categories, arrows, colours and the dice.
struct IAvatarSelectionView : virtual IView {
  Event<AvatarPartTypes> OnSortTypeRequested;
  Event<> OnRandomiseRequested;
  Event<int32_t> OnChangePartRequested;  // 1 or -1
  Event<const AvatarPart&, const AvatarColor&> OnColorRequested;

  virtual void CreateButtonView(AvatarPartTypes buttonType) = 0;
  virtual void CreateColorView(const AvatarPart& part, const AvatarColor& color) = 0;
  virtual void BubbleUpOnColorRequested(const AvatarPart& part, const AvatarColor& color) = 0;  // as if it were tapped
  virtual void SetSelectedButton(AvatarPartTypes catagory) = 0;
  virtual void RefreshColors() = 0;  // takes all swatches away
  virtual void UpdatePartNumber(std::string_view partNumberText) = 0;
};
