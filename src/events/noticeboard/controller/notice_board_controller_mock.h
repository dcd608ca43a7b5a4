#pragma once
#include "engine/core/log/log.h"
#include "events/noticeboard/controller/i_notice_board_controller.h"

// For a container that must offer a board and has none.
class NoticeBoardControllerMock : public INoticeBoardController {
 public:
  void RegisterEvent(std::string, int32_t, CreateStub, CreateWindow, std::function<bool()>) override {
    Log::Plain("Registering event in controller");
  }
  void DeregisterEvent(const std::string&) override { Log::Plain("Deregistering event in controller"); }
};
