#pragma once
#include "ui/info/controller/master_info_factory.h"

// Answers the hook with one unlock popup at a time. It joins the scene's master when it is first needed.
class InfoRootController : public ControllerBase, public IInitializable {
 public:
  explicit InfoRootController(Container& container);
  void Initialize() override;

  Handle<ControllerBase> DisplayInfo(UnlockDisplayTypes type, const std::vector<std::string>& strings);
  void CloseOpenPopup();
  bool IsPopupOpen() const { return static_cast<bool>(_popupRoot); }

 private:
  void CleanupController() override { CloseOpenPopup(); }

  Container& _container;
  MasterInfoFactory& _masterInfoFactory;
  Handle<ControllerBase> _popupRoot;
  bool _initialized = false;
};
