/*
 * Both calls answer from the record Answer: signing in after the player's consent, the credential
 * check without asking.
 */
#include "engine/outside/phone/local/local_apple_sign_in_service.h"

#include "engine/outside/crypto.h"
#include "engine/outside/device.h"
#include "engine/outside/phone/local/answer_later.h"

// The hash gives the same id in each run as long as the device's secret stays; "apple" sets it
// apart from the Facebook user's id.
LocalAppleSignInService::LocalAppleSignInService(Container& container)
    : LocalSignIn(container),
      Answer{.State = CredentialState::Authorized,
             .UserId = Crypto::Md5(Device::Current().Secret + "apple"),
             .DisplayName = "Player",
             .IdentityToken = "local"} {}

void LocalAppleSignInService::SignIn(Callback<Reply> done) {
  // Answer is copied now, so changing it while the question is open has no effect on this reply.
  Confirm("Apple", Answer.DisplayName,
          [answer = Answer, done](bool goesOn) { done(goesOn ? answer : Reply{.Error = "The player has cancelled"}); });
}

void LocalAppleSignInService::GetCredentialState(const std::string& userId, Callback<Reply> done) {
  Reply answer = Answer;
  if (userId != answer.UserId) answer.State = CredentialState::NotFound;
  AnswerLater(done, answer);
}
