#pragma once
#include <vector>

#include "events/noticeboard/view/interfaces/i_notice_board_view.h"
#include "ui/popups/popup_base_view.h"

// The board: a row of tabs, the most important first, and below it room for one event's window.
class NoticeBoardBaseView : public PopupBaseView, public virtual INoticeBoardView {
 public:
  void AddStub(INoticeBoardStubView& stub) override;
  Object& GetWindowTransform() const override { return *_eventViewHolder; }

 private:
  Handle<Object> _eventViewHolder, _stubHolder;

  std::vector<Handle<INoticeBoardStubView>> _stubViews;
  DESCRIBE_MORE(PopupBaseView, _eventViewHolder, _stubHolder)
};
