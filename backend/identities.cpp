/*
 * Computes an account's ids by hashing, and keeps a file only for those that were set otherwise.
 * Of looks for that file first, so what Set or Renew wrote wins over the computed ids.
 */
#include "backend/identities.h"

#include "backend/api_call.h"
#include "engine/core/data/text.h"
#include "engine/outside/crypto.h"
#include "engine/outside/files.h"

namespace {

// In hexadecimal digits. An account's key lets one log in, so it can't be told from this.
std::string Digest(const std::string& text) { return Crypto::Md5(Sha256(text)); }

std::string Describe(const Identities::Account& account) { return ToText(account.Type) + " " + account.Key; }

Identities::Identity Derive(const std::string& seed) {
  const std::string userID = Digest("user " + seed);
  // Eight hexadecimal digits reach 4294967295; the remainder plus 1 lies between 1 and 2147483647,
  // so the id is never 0.
  return {userID, std::stoll(userID.substr(0, 8), nullptr, 16) % INT32_MAX + 1};
}

}  // namespace

Identities::Identity Identities::Of(const Account& account) const {
  const auto text = Files::Read(_folder + "/" + Digest(Describe(account)));
  if (!text) return Derive(Describe(account));
  const auto words = Split(*text, " ");
  const auto gameID = words.size() == 2 ? ParseInt64(words[1]) : std::nullopt;
  // A damaged file still counts as an exception: its text joins the seed, which gives steady ids
  // other than the account's computed ones.
  return gameID ? Identity{words[0], *gameID} : Derive(Describe(account) + " " + *text);
}

void Identities::Set(const Account& account, const Identity& identity) const {
  if (Of(account) == identity) return;
  Files::Write(_folder + "/" + Digest(Describe(account)), identity.UserID + " " + ToText(identity.GameID));
}

Identities::Identity Identities::Renew(const Account& account) const {
  const Identity identity = Derive(Crypto::NewGuid());
  Set(account, identity);
  return identity;
}
