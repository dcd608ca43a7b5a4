#pragma once
#include <string>
#include <string_view>

// Secrets that outlive a run, such as the bearer token. The data folder holds them encrypted only;
// their key lies in the user's configuration folder, so that a copy of the data folder tells nothing.
namespace CredentialStore {

void Set(std::string_view name, std::string_view secret);
std::string Get(std::string_view name);  // "" when there is none, or when it can't be read on this device
void Delete(std::string_view name);

}  // namespace CredentialStore
