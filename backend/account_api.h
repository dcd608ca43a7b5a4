#pragma once
#include "backend/api_call.h"

// Players, the ways in which they log in, and their saved games.
namespace AccountApi {

// Fills in the call's user; refuses with status 401 whoever isn't logged in on this device.
void Identify(ApiCall& call);

std::string Login(ApiCall& call);
std::string RecoverUser(ApiCall& call);
std::string AddAccount(ApiCall& call);
std::string EraseData(ApiCall& call);
std::string GetUser(ApiCall& call);
std::string SaveUser(ApiCall& call);

}  // namespace AccountApi
