/*
 * Keeps the list of registered events and derives the HUD button, the tabs and the shown window
 * from it. The first event adds the button and the last to leave removes it. Opening creates a
 * child controller for the board; once that has loaded, each event is asked for its tab and the
 * wanted one for its window. Tabs and windows may arrive late, so their callbacks have to cope
 * with a board that has closed. Every id in _stubViews must belong to a registered event, which is
 * why deregistering closes the board.
 */
#include "events/noticeboard/controller/notice_board_controller.h"

#include "app/commands/command_manager.h"
#include "engine/core/log/log.h"
#include "engine/core/run/every.h"
#include "events/noticeboard/controller/noticeboard_ui_controller.h"
#include "ui/hud/input_controller.h"

namespace {

constexpr const char* ElementID = "NoticeBoard";
constexpr int32_t ElementPriority = 1;
constexpr float AttentionInterval = 5;  // seconds

}  // namespace

NoticeBoardController::NoticeBoardController(Container& container)
    : _container(container), _leftPanel(container.Get<IExtensibleHUDSectionData>()) {}

void NoticeBoardController::SetupController() {
  // The router is optional; without it the board still opens through Open or the command, but a
  // tap on the HUD button does nothing.
  if (const auto router = _container.Find<InputController>()) {
    _inputController = &*router;
    router->RegisterMenu(ButtonIDs::NOTICEBOARD, *this);
  }
  const auto show = [this](const auto&, const Callback<>& onComplete) {
    Open({});
    // Reports completion straight away, while the board may still be loading.
    onComplete();
  };
  _container.Get<CommandManager>().AddCommand(*this, "shownoticeboard", show, "Shows the Notice Board");
}

// --- the events

void NoticeBoardController::RegisterEvent(std::string eventID, int32_t priority, CreateStub stubFactory,
                                          CreateWindow windowFactory, std::function<bool()> setAlert) {
  if (eventID.empty()) return Log::Warning("#NOTICEBOARD# eventID was null, not registering");
  if (!stubFactory) return Log::Warning("#NOTICEBOARD# stubFactory was null, not registering");
  if (!windowFactory) return Log::Warning("#NOTICEBOARD# windowFactory was null, not registering");
  // Ids must be unique, since lookups, tabs and removal all go by id alone.
  if (Find(eventID)) return Log::Error("Tried to add duplicate item " + eventID);
  _noticeBoardEventData.push_back(
      {std::move(eventID), std::move(stubFactory), std::move(windowFactory), std::move(setAlert), priority});
  // True only for the event that ends an empty list, so the button is added once however many
  // follow.
  if (_noticeBoardEventData.size() == 1)
    _leftPanel.AddElement(ElementID, {*this, [this](auto, auto created) { CreateLeftButton(created); }},
                          ElementPriority);
}

void NoticeBoardController::DeregisterEvent(const std::string& eventID) {
  if (IsDestroyed()) return;  // with the scene, and so are the events
  std::erase_if(_noticeBoardEventData, [&](const auto& event) { return event.ID == eventID; });
  // Clears the tabs along with the board; a tab left without its event would make UpdateStubAlerts
  // dereference a null lookup.
  Hide();
  if (!_noticeBoardEventData.empty()) return;
  _leftPanel.RemoveElement(ElementID);
  _leftPanelButton = nullptr;
}

Maybe<const NoticeBoardController::NoticeBoardEventData> NoticeBoardController::Find(const std::string& eventID) const {
  const auto found = std::ranges::find(_noticeBoardEventData, eventID, &NoticeBoardEventData::ID);
  return found == _noticeBoardEventData.end() ? nullptr : &*found;
}

// Of equals the one that came first.
Maybe<const NoticeBoardController::NoticeBoardEventData> NoticeBoardController::MostImportant(Among among) const {
  // With priorities 2, 5 and 5 the second event wins, as the third is not strictly greater. The
  // alert is asked only of events that could still win.
  const NoticeBoardEventData* best = nullptr;
  for (const NoticeBoardEventData& event : _noticeBoardEventData)
    if ((!best || event.Priority > best->Priority) && (among == Among::All || event.WantsAttention())) best = &event;
  return best;
}

// --- the HUD's button

void NoticeBoardController::CreateLeftButton(const Callback<Handle<IExtensibleHUDElement>>& createdCallback) {
  const auto factory = _container.Find<IExtensibleHUDNotifiableButtonElement::Factory>();
  if (!factory) return createdCallback(nullptr);
  _leftPanelButton = (*factory)();
  _leftPanelButton->OnClick.Add<&NoticeBoardController::HandleLeftButtonClick>(*this);
  // Sets the badge now instead of leaving it until the next tick interval.
  UpdateAttention();
  createdCallback(_leftPanelButton);
}

void NoticeBoardController::Tick() {
  if (Every(AttentionInterval, _timer)) UpdateAttention();
}

void NoticeBoardController::UpdateAttention() {
  if (_leftPanelButton) _leftPanelButton->ShowAttention(static_cast<bool>(MostImportant(Among::Alerting)));
}

void NoticeBoardController::HandleLeftButtonClick() {
  const auto event = MostImportant(Among::Alerting);
  // Goes through the router so that it knows which menu is open. With no alerting event the id is
  // empty, and the board falls back to the most important event of all.
  if (_inputController) _inputController->TriggerButton(ButtonIDs::NOTICEBOARD, {.SubMenu = event ? event->ID : ""});
}

// --- the board

void NoticeBoardController::Open(const ContextualOpenParams& openParams) {
  // Stored in every case: if the board is still loading, nothing more happens here and the loading
  // callback uses the newest parameters.
  _openParams = openParams;
  if (!_noticeboardUIController)
    Show();
  else if (_noticeboardUIController->IsLoaded())
    PresentWantedEvent();
}

void NoticeBoardController::Show() {
  if (_inputController && _inputController->CurrentUI != ButtonIDs::EXIT) _inputController->CloseAllMenus();
  const auto board = _container.Make<NoticeboardUIController>();
  // Set before the board is initialised, because the loading callback works through this handle.
  _noticeboardUIController = board.get();
  board->OnCloseRequested.Add<&NoticeBoardController::Hide>(*this);
  board->OnLoadingComplete.Add(*this, [this] {
    // Tabs are requested first, so those that answer at once are already there when the window
    // marks its own as active.
    RefreshStubs();
    PresentWantedEvent();
  });
  InitialiseChildController(*board);
}

void NoticeBoardController::RefreshStubs() {
  _stubViews.clear();
  // Loops over a copy, so a factory that registers or deregisters an event cannot invalidate the
  // iteration.
  for (const NoticeBoardEventData& event : std::vector(_noticeBoardEventData))
    event.CreateStubFunction(
        [this, board = _noticeboardUIController, id = event.ID](Handle<INoticeBoardStubView> stub) {
          // A tab that arrives after its board has closed is destroyed, since nobody else would
          // take it.
          if (stub) board ? AddStub(id, *stub) : stub->DestroySelf();
        });
  UpdateStubAlerts();
}

void NoticeBoardController::AddStub(const std::string& eventID, INoticeBoardStubView& stub) {
  stub.OnStubTapped.Add(*_noticeboardUIController, [this, eventID] { PresentEventWindowByID(eventID); });
  // Must come before the board's AddStub, which sorts by this priority. The event has to be
  // registered still, as the lookup is not checked.
  stub.SetPriority(Find(eventID)->Priority);
  _noticeboardUIController->AddStub(stub);
  _stubViews[eventID] = &stub;
}

void NoticeBoardController::PresentWantedEvent() {
  // An id that is not registered shows nothing; it does not fall back to another event.
  if (!Trim(_openParams.SubMenu).empty()) return PresentEventWindowByID(_openParams.SubMenu);
  if (const auto event = MostImportant(Among::All)) return PresentEventWindowByID(event->ID);
  Log::Warning("#NOTICEBOARD# no events registered to show");
}

void NoticeBoardController::PresentEventWindowByID(const std::string& eventID) {
  const auto event = Find(eventID);
  if (!event) return;
  const auto show = [this, eventID](std::shared_ptr<NoticeBoardWindowController> window) {
    _noticeboardUIController->ShowWindow(*window);
    UpdateStubAlerts();
    for (const auto& [id, stub] : _stubViews) stub->ShowActive(id == eventID);
  };
  // The answer is tied to the board and not to this controller, as it uses the board without
  // checking for it.
  event->CreateWindowFunction({*_noticeboardUIController, show});
}

void NoticeBoardController::UpdateStubAlerts() {
  for (const auto& [id, stub] : _stubViews) stub->ShowAlert(Find(id)->WantsAttention());
}

// Close only tears the board down; this also brings the router's close button into line, for
// closings that did not start there.
void NoticeBoardController::Hide() {
  if (!_noticeboardUIController) return;
  Close();
  if (_inputController && _inputController->CurrentUI == ButtonIDs::NOTICEBOARD)
    _inputController->ToggleCloseButton(false);  // the tap has been heard, and nothing else is open
}

void NoticeBoardController::Close() {
  _stubViews.clear();
  // The handle is emptied before Destroy, so anything that asks during the teardown finds the
  // board closed.
  if (_noticeboardUIController) std::exchange(_noticeboardUIController, nullptr)->Destroy();
}
