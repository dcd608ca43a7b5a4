#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/core/run/callback.h"
#include "events/noticeboard/controller/notice_board_window_controller.h"
#include "events/noticeboard/view/interfaces/i_notice_board_stub_view.h"

// The notice board as events see it. They register while they run; both factories may answer later.
//
//   _noticeBoard.RegisterEvent(id, priority, {*this, [this](auto created) { created(_stubFactory()); }},
//                              {*this, [this](auto created) { created(_container.Make<PanelController>()); }},
//                              wantsAlert);
struct INoticeBoardController {
  using CreateStub = Callback<Callback<Handle<INoticeBoardStubView>>>;
  using CreateWindow = Callback<Callback<std::shared_ptr<NoticeBoardWindowController>>>;

  virtual ~INoticeBoardController() = default;
  virtual void RegisterEvent(std::string eventID, int32_t priority, CreateStub stubFactory, CreateWindow windowFactory,
                             std::function<bool()> setAlert) = 0;
  virtual void DeregisterEvent(const std::string& eventID) = 0;  // closes the board, whichever event it shows
};
