#pragma once
#include "engine/outside/phone/i_apple_sign_in_service.h"
#include "engine/outside/phone/local/local_sign_in.h"

// Stands in where there is no such component: answers with one user, whom a test may change.
class LocalAppleSignInService : public IAppleSignInService, public LocalSignIn {
 public:
  explicit LocalAppleSignInService(Container& container);

  Reply Answer;  // the same on this device every time

  void SignIn(Callback<Reply> done) override;
  void GetCredentialState(const std::string& userId, Callback<Reply> done) override;
};
