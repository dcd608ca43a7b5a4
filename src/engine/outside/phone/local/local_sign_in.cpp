#include "engine/outside/phone/local/local_sign_in.h"

#include "engine/outside/phone/local/answer_later.h"
#include "engine/outside/phone/local/phone_screen.h"

LocalSignIn::LocalSignIn(Container& container) : _screen(container.Find<PhoneScreen>()) {}

void LocalSignIn::Confirm(const std::string& service, const std::string& userName, Callback<bool> goesOn) {
  if (Player != Choice::Ask || !_screen) return AnswerLater(goesOn, Player != Choice::Cancel);
  _screen->Ask({.Title = _screen->Say("PHONE_SIGN_IN_WITH", {service}),
                .Text = _screen->Say("PHONE_GO_ON_AS", {_screen->AppName(), userName}),
                .Yes = _screen->Say("PHONE_GO_ON"),
                .No = _screen->Say("PHONE_CANCEL"),
                .Answered = std::move(goesOn)});
}
