/*
 * Compares the top of its own rectangle with the lower edge of the list's rows in each late
 * update, and shows its children while the rows end above it.
 */
#include "ui/widgets/resting_picture.h"

#include <algorithm>

#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/widgets/scroll_area.h"

void RestingPicture::OnLateUpdate() {
  const bool hasRoom = HasRoom();
  // Its own object stays active, so that it can go on measuring while the picture is hidden.
  for (Object* child : Owner().Children()) child->SetActive(hasRoom);
}

bool RestingPicture::HasRoom() const {
  const float top = Owner().GetRect()->WorldBounds().MaxY();
  // Touching counts as room: with the top at 120, rows whose lower edge is at 120 leave the
  // picture shown, and at 119 they hide it.
  const auto isAbove = [top](const Object* rows) { return rows->GetRect()->WorldBounds().y >= top; };
  if (Rows) return isAbove(&*Rows);
  // A list may have several columns, of which one is shown.
  const Object& columns = *Owner().Parent()->Get<ScrollArea>()->Content->Owner().Parent();
  // Hidden columns are passed over, so their length doesn't matter; with no column active the
  // picture is shown.
  return std::ranges::all_of(columns.Children(),
                             [&](const Object* column) { return !column->IsActive() || isAbove(column); });
}
