#pragma once
#include <cstdint>
#include <string>

#include "engine/core/run/callback.h"

// Signing in with Apple, as the phones' own component offers it. Answers arrive in a later frame.
class IAppleSignInService {
 public:
  enum class CredentialState : int32_t { Revoked, Authorized, NotFound };
  struct Reply {
    CredentialState State = CredentialState::Revoked;
    std::string UserId, Email, DisplayName;
    std::string IdentityToken;  // never logged
    std::string Error;          // when it isn't empty, nothing else counts
  };

  virtual ~IAppleSignInService() = default;
  virtual void SignIn(Callback<Reply> done) = 0;  // asks the player
  virtual void GetCredentialState(const std::string& userId, Callback<Reply> done) = 0;
};
