#pragma once
#include "events/noticeboard/view/interfaces/i_notice_board_stub_view.h"

struct INoticeBoardView : virtual IView, virtual ICloseRequester {
  virtual void AddStub(INoticeBoardStubView& stub) = 0;
  virtual Object& GetWindowTransform() const = 0;  // where an event's window goes
};

// An event's window on the board.
struct INoticeBoardWindowView : virtual IView {
  virtual void SetParent(Object& parent) = 0;
};
