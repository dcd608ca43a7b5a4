#include "ui/widgets/resting_picture.h"

#include <algorithm>

#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/widgets/scroll_area.h"

void RestingPicture::OnLateUpdate() {
  const bool hasRoom = HasRoom();
  for (Object* child : Owner().Children()) child->SetActive(hasRoom);
}

// A list may have several columns, of which one is shown.
bool RestingPicture::HasRoom() const {
  const float top = Owner().GetRect()->WorldBounds().MaxY();
  const Object& columns = *Owner().Parent()->Get<ScrollArea>()->Content->Owner().Parent();
  return std::ranges::none_of(columns.Children(), [top](const Object* column) {
    return column->IsActive() && column->GetRect()->WorldBounds().y < top;
  });
}
