#pragma once
#include <string>
#include <vector>

#include "backend/api_call.h"

// Devices once had an id that everybody on their machine can work out, and so had the users of their sign-in services:
// the accounts of those now have a type below zero, and nobody logs in with them. Games still name that device, as
// "former-device-id", and their players find what they have there: all of it on a server of their own, and elsewhere
// what the token of an earlier login shows to be theirs. Who logs in takes it along, and from then on only the device's
// secret leads there.
//
// Once nobody has a game from then, this can go, and with it what else serves those builds: in the client
// `former-device-id`, `LoginRequest::earlierToken`, the former ids of the local sign-in services, the account file
// without a check or with a token in it, and the game without a history, which `AccountApi::SaveUser` takes too.
namespace FormerDevice {

void TakeEarlierFile(ServerDatabase& database);

int64_t PlayerOfToken(ApiCall& call);                       // that this device got under its former id; 0 for none
std::vector<ServerDatabase::Row> PlayersOf(ApiCall& call);  // also of its former id: the user, and a guest's key

// The id by which this account is known now. Refuses one that only an earlier build would still name.
std::string TakeAccounts(ApiCall& call, int32_t type, const std::string& id);
void Forget(ApiCall& call);  // for who has just logged in

}  // namespace FormerDevice
