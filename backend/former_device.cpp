#include "backend/former_device.h"

#include "engine/outside/crypto.h"

namespace {

struct SignInService {
  int32_t Type;
  const char* Name;

  std::string UserOf(const std::string& device) const { return Crypto::Md5(device + Name); }
};
constexpr SignInService Services[] = {{2, "facebook"}, {9, "apple"}};

void TakeUser(ApiCall& call, const SignInService& service) {
  const Identities::Account before{service.Type, service.UserOf(call.Request.Header("former-device-id"))},
      now{service.Type, service.UserOf(call.Request.Header("device-id"))};
  for (const auto& taken :
       call.Database.Ask("UPDATE OR IGNORE accounts SET account_id = ?1 WHERE type = ?2 AND account_id = ?3 "
                         "AND user IN (SELECT user FROM former_devices WHERE digest = ?4) AND ?5 IN (0, user) "
                         "RETURNING user, (SELECT user_id FROM users WHERE id = user)",
                         {now.Key, now.Type, before.Key, FormerDevice::DigestOf(call), call.User})) {
    call.Known.Set(now, {taken.Text(1), taken.Number(0)});
    call.Known.Renew(before);
  }
}

}  // namespace

std::string FormerDevice::DigestOf(const ApiCall& call) { return Sha256(call.Request.Header("former-device-id")); }

std::string FormerDevice::TakeAccount(ApiCall& call, int32_t type, const std::string& id) {
  for (const SignInService& service : Services) {
    const std::string now = service.UserOf(call.Request.Header("device-id"));
    if (service.Type != type || (id != now && id != service.UserOf(call.Request.Header("former-device-id")))) continue;
    TakeUser(call, service);
    return now;
  }
  return id;
}

void FormerDevice::TakePlayer(ApiCall& call) {
  for (const SignInService& service : Services) TakeUser(call, service);
  call.Database.Ask("DELETE FROM former_devices WHERE digest = ? AND user = ?", {DigestOf(call), call.User});
  call.Database.Ask("DELETE FROM devices WHERE digest = ? AND user = ?", {DigestOf(call), call.User});
}
