#pragma once
#include <vector>

#include "app/startup/view/available_account_panel.h"
#include "engine/scene/files/references.h"
#include "engine/scene/layout/rect_transform.h"
#include "platform/records/user_data.h"

// The games that were played on this device, to choose from.
class AvailableAccountsPanel : public Component {
 public:
  void ShowAccounts(const std::vector<RecoveredUserData::Entry>& accounts);

  Event<uint32_t> OnAccountSelected;  // the game's id

 private:
  Handle<Object> AccountsListPanel;
  Handle<RectTransform> _list;  // as high as it needs, and no higher than four of them
  Template _account;
  DESCRIBE(AccountsListPanel, _list, _account)
};
