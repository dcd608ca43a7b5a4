/*
 * Leads players from the former id of their device to the present one. TakeEarlierFile has to run
 * first: it marks the old accounts and makes the table former_devices, without which the other
 * queries fail. Logins then find players through that table, TakeAccounts moves linked accounts to
 * their new keys, and Forget ends the former id's use for the player who is logged in.
 */
#include "backend/former_device.h"

#include "engine/outside/crypto.h"

namespace {

std::string DigestOf(const ApiCall& call) { return Sha256(call.Request.Header("former-device-id")); }

}  // namespace

void FormerDevice::TakeEarlierFile(ServerDatabase& database) {
  // The missing table shows that the types aren't negated yet; without that test a second start
  // would turn -2 back into 2. One transaction keeps both steps together.
  database.Run(R"(
    BEGIN IMMEDIATE;
    UPDATE accounts SET type = -type WHERE type <> 6
      AND NOT EXISTS (SELECT 1 FROM sqlite_master WHERE name = 'former_devices');
    CREATE TABLE IF NOT EXISTS former_devices AS SELECT digest, user FROM devices;
    COMMIT)");
  if (database.Ask("SELECT 1 FROM pragma_table_info('users') WHERE name = 'save_branch'").empty())
    database.Run("ALTER TABLE users ADD COLUMN save_branch TEXT NOT NULL DEFAULT ''");
}

// A game that began without a network goes on with it until the next login.
int64_t FormerDevice::PlayerOfToken(ApiCall& call) {
  const auto rows = call.Database.Ask(
      "SELECT user FROM tokens WHERE digest = ? AND device IN (SELECT digest FROM former_devices WHERE user = "
      "tokens.user)",
      {call.TokenDigest()});
  return rows.empty() ? 0 : rows[0].Number(0);
}

std::vector<ServerDatabase::Row> FormerDevice::PlayersOf(ApiCall& call) {
  // Former devices sort behind present ones: subtracting the highest rowid turns 1 to 5 into -4 to
  // 0, while those in devices are positive.
  return call.Database.Ask(
      "SELECT known.user, MIN(account_id) FROM (SELECT user, rowid AS latest FROM devices WHERE digest = ?1 "
      "AND digest NOT IN (SELECT digest FROM former_devices) "
      "UNION ALL SELECT user, rowid - (SELECT MAX(rowid) FROM former_devices) FROM former_devices "
      "WHERE digest = ?2 AND ?3) AS known "
      "JOIN accounts ON accounts.user = known.user AND type = 6 GROUP BY known.user ORDER BY MAX(latest) DESC",
      {call.Device, DigestOf(call), call.IsFromOwner});
}

std::string FormerDevice::TakeAccounts(ApiCall& call, int32_t type, const std::string& id) {
  std::string current = id;
  for (const auto& [service, name] : {std::pair(2, "facebook"), {9, "apple"}}) {
    const Identities::Account before{service, Crypto::Md5(call.Request.Header("former-device-id") + name)},
        now{service, Crypto::Md5(call.Request.Header("device-id") + name)};
    if (id == before.Key) current = now.Key;
    // OR IGNORE leaves a row alone when the new key already has an account, and then the
    // identities don't change either.
    for (const auto& taken :
         call.Database.Ask("UPDATE OR IGNORE accounts SET type = ?1, account_id = ?2 WHERE type IN (?1, -?1) "
                           "AND account_id = ?3 AND (?4 OR user IN (SELECT user FROM tokens WHERE digest = ?5)) "
                           "RETURNING user, (SELECT user_id FROM users WHERE id = user)",
                           {service, now.Key, before.Key, call.IsFromOwner, call.TokenDigest()})) {
      // The new key takes over the player's ids, and the former key becomes somebody new, or it
      // would still lead to this player without the database.
      call.Known.Set(now, {taken.Text(1), taken.Number(0)});
      call.Known.Renew(before);
    }
  }
  // Whoever shows no more than the former id keeps the account then, and the next build gets in.
  Require(call.Database.Ask("SELECT 1 FROM accounts WHERE type = ? AND account_id = ?", {-type, current}).empty(),
          ApiError::UserInMaintenance);
  return current;
}

void FormerDevice::Forget(ApiCall& call) {
  call.Database.Ask("DELETE FROM former_devices WHERE digest = ? AND user = ?", {DigestOf(call), call.User});
  // TakeEarlierFile copied the rows, so both go. One left here would count as a present device
  // once former_devices no longer lists it.
  call.Database.Ask("DELETE FROM devices WHERE digest = ? AND user = ?", {DigestOf(call), call.User});
}
