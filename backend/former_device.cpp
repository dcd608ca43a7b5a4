#include "backend/former_device.h"

#include "engine/outside/crypto.h"

std::string FormerDevice::DigestOf(const ApiCall& call) { return Sha256(call.Request.Header("former-device-id")); }

std::string FormerDevice::TakeAccounts(ApiCall& call, const std::string& id) {
  std::string current = id;
  for (const auto& [type, service] : {std::pair(2, "facebook"), {9, "apple"}}) {
    const Identities::Account before{type, Crypto::Md5(call.Request.Header("former-device-id") + service)},
        now{type, Crypto::Md5(call.Request.Header("device-id") + service)};
    if (id == before.Key) current = now.Key;
    for (const auto& taken :
         call.Database.Ask("UPDATE OR IGNORE accounts SET type = ?1, account_id = ?2 WHERE type IN (?1, -?1) "
                           "AND account_id = ?3 AND (?4 OR user IN (SELECT user FROM tokens WHERE digest = ?5)) "
                           "RETURNING user, (SELECT user_id FROM users WHERE id = user)",
                           {type, now.Key, before.Key, call.IsFromOwner, call.TokenDigest()})) {
      call.Known.Set(now, {taken.Text(1), taken.Number(0)});
      call.Known.Renew(before);
    }
  }
  return current;
}

void FormerDevice::Forget(ApiCall& call) {
  call.Database.Ask("DELETE FROM former_devices WHERE digest = ? AND user = ?", {DigestOf(call), call.User});
  call.Database.Ask("DELETE FROM devices WHERE digest = ? AND user = ?", {DigestOf(call), call.User});
}
