/*
 * Keeps tabs in falling priority; a newcomer follows its equals, so adding 3 to 5, 3, 1 gives
 * index 2.
 */
#include "events/noticeboard/view/notice_board_base_view.h"

void NoticeBoardBaseView::AddStub(INoticeBoardStubView& stub) {
  stub.SetParent(*_stubHolder);
  const auto place =
      std::ranges::find_if(_stubViews, [&](const auto& other) { return other->GetPriority() < stub.GetPriority(); });
  stub.SetSiblingIndex(static_cast<int32_t>(place - _stubViews.begin()));
  _stubViews.emplace(place, &stub);
}
