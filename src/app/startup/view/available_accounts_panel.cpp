/*
 * Rebuilds the list of recoverable games: old entries go, each account gets a copy of the template
 * with its texts, and a tap on an entry is passed on as this panel's own event.
 */
#include "app/startup/view/available_accounts_panel.h"

#include <algorithm>

#include "app/startup/view/account_name.h"
#include "content/texts/shown_date.h"
#include "engine/core/log/log.h"
#include "utility/values/date_time_extensions.h"

namespace {

// The game's own player name wins over the user's name; missing and empty names are both passed
// over.
std::string NameOf(const RecoveredUserData::Entry& account) {
  if (const auto& name = account.userGame.Public.PlayerName; name && !name->empty()) return *name;
  if (const auto& name = account.user.username; name && !name->empty()) return *name;
  return "Unknown";
}

}  // namespace

void AvailableAccountsPanel::ShowAccounts(const std::vector<RecoveredUserData::Entry>& accounts) {
  AccountsListPanel->DestroyChildren();
  const auto& texts = GetContainer().Get<ILocalisationManager>();
  const auto dateOf = [&texts](uint32_t unixTime) {
    return ShownDate(DateTimeExtensions::FromUnixEpochToLocal(unixTime), texts);
  };
  for (const RecoveredUserData::Entry& account : accounts) {
    const std::string name = AccountName(NameOf(account), texts);
    Log::Plain("found account " + name);
    AvailableAccountPanel& panel = *_account.Copy(*AccountsListPanel).Get<AvailableAccountPanel>();
    const UserGame& game = account.userGame;
    panel.SetDetails(game.id, name, ToText(game.Public.level), dateOf(game.created_on), dateOf(game.updated_on));
    panel.OnAccountSelected.Add(*this, [this](uint32_t id) { OnAccountSelected(id); });
  }
  constexpr float Spacing = 16;
  // Needs at least one account, since the first entry gives the height for all.
  const float account = AccountsListPanel->Children().front()->GetRect()->Size().y + Spacing;
  // With entries 100 high, two accounts give 116 * 2 - 16 = 216, and six are held at four: 448.
  _list->SetSize({_list->Size().x, account * std::min(4.f, static_cast<float>(accounts.size())) - Spacing});
}
