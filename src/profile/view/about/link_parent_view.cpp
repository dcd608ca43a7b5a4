/*
 * Sets a group's height by whether a link in the given row shows its badge, and keeps the width.
 */
#include "profile/view/about/link_parent_view.h"

#include <algorithm>

#include "engine/scene/layout/rect_transform.h"

void LinkParentView::FitHeight(const Object& topRow, float plain, float withBadge) {
  // A row without links counts as having no badge.
  const bool hasBadge = std::ranges::any_of(topRow.GetAllInChildren<SocialLinkView>(),
                                            [](const auto& link) { return link->IsIncentiveShowing(); });
  RectTransform& rect = *Owner().GetRect();
  rect.SetSizeDelta({rect.SizeDelta().x, hasBadge ? withBadge : plain});
}
