#pragma once
#include <map>
#include <vector>

#include "events/noticeboard/controller/i_notice_board_controller.h"
#include "ui/hud/i_input_triggerable.h"
#include "ui/hud/section/i_extensible_hud_button_element.h"

class InputController;
class NoticeboardUIController;

// Knows the events that want a tab on the board, keeps the board's button in the HUD while there is one, and opens
// the board for the router. The SubMenu of the opening is an event's id. Every scene has one, with or without a HUD.
class NoticeBoardController : public ControllerBase, public INoticeBoardController, public IInputTriggerable {
 public:
  explicit NoticeBoardController(Container& container);

  void RegisterEvent(std::string eventID, int32_t priority, CreateStub stubFactory, CreateWindow windowFactory,
                     std::function<bool()> setAlert) override;
  void DeregisterEvent(const std::string& eventID) override;

  void Open(const ContextualOpenParams& openParams) override;
  void Close() override;
  bool IsOpen() const override { return static_cast<bool>(_noticeboardUIController); }
  void Hide();  // and the router knows that nothing is open

  void Tick();

 private:
  struct NoticeBoardEventData {
    std::string ID;
    CreateStub CreateStubFunction;
    CreateWindow CreateWindowFunction;
    std::function<bool()> SetAlert;
    int32_t Priority = 0;

    bool WantsAttention() const { return CreateWindowFunction && SetAlert && SetAlert(); }
  };
  enum class Among { All, Alerting };

  void SetupController() override;
  Maybe<const NoticeBoardEventData> Find(const std::string& eventID) const;
  Maybe<const NoticeBoardEventData> MostImportant(Among among) const;

  void CreateLeftButton(const Callback<Handle<IExtensibleHUDElement>>& createdCallback);
  void UpdateAttention();
  void HandleLeftButtonClick();

  void Show();
  void RefreshStubs();
  void AddStub(const std::string& eventID, INoticeBoardStubView& stub);
  void PresentWantedEvent();
  void PresentEventWindowByID(const std::string& eventID);
  void UpdateStubAlerts();

  Container& _container;
  IExtensibleHUDSectionData& _leftPanel;
  Handle<InputController> _inputController;

  std::vector<NoticeBoardEventData> _noticeBoardEventData;  // in the order of registration
  Handle<IExtensibleHUDNotifiableButtonElement> _leftPanelButton;
  float _timer = 0;

  Handle<NoticeboardUIController> _noticeboardUIController;  // while the board is open
  ContextualOpenParams _openParams;
  std::map<std::string, Handle<INoticeBoardStubView>> _stubViews;  // by event
};
