#pragma once
#include <string>

#include "backend/api_call.h"

// Devices once had an id that everybody on their machine can work out, and so had the users of their sign-in services:
// the accounts of those now have a type below zero, and nobody logs in with them. Games still name that device, as
// "former-device-id", and their players find what they have there: all of it on a server of their own, and elsewhere
// what the token of an earlier login shows to be theirs. Who logs in takes it along, and from then on only the device's
// secret leads there.
namespace FormerDevice {

std::string DigestOf(const ApiCall& call);

std::string TakeAccounts(ApiCall& call, const std::string& id);  // the id by which this account is known now
void Forget(ApiCall& call);                                      // for who has just logged in

}  // namespace FormerDevice
