#include "engine/outside/phone/local/local_sign_in.h"

#include "engine/outside/phone/local/answer_later.h"
#include "engine/outside/phone/local/phone_screen.h"

LocalSignIn::LocalSignIn(Container& container) : _screen(container.Find<PhoneScreen>()) {}

void LocalSignIn::Confirm(const std::string& service, const std::string& userName, Callback<bool> goesOn) {
  if (Player != Choice::Ask || !_screen) return AnswerLater(goesOn, Player != Choice::Cancel);
  _screen->Ask({.Title = "Sign in with " + service,
                .Text = "Go on to " + _screen->AppName + " as " + userName + "?",
                .Yes = "Go on",
                .No = "Cancel",
                .Answered = std::move(goesOn)});
}
