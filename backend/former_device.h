#pragma once
#include <cstdint>
#include <string>

#include "backend/api_call.h"

// Devices once had an id that everybody on their machine can work out, and so had the users of their sign-in services.
// Games still name it, as "former-device-id", so that players find what they have there. Nothing new comes to it, and
// who logs in takes their own along: from then on only the device's secret leads there.
namespace FormerDevice {

std::string DigestOf(const ApiCall& call);

// By which id an account is known now, if it is that of a user of this device's services.
std::string TakeAccount(ApiCall& call, int32_t type, const std::string& id);
void TakePlayer(ApiCall& call);  // who has just logged in

}  // namespace FormerDevice
