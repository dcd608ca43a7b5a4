#pragma once
#include <string>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"

class PhoneScreen;

// What the stand-ins for other accounts share: the question whether to go on as this user. Where the container has no
// PhoneScreen, nobody is asked and the answer is yes.
class LocalSignIn : public Tracked {
 public:
  enum class Choice { Ask, GoOn, Cancel };
  Choice Player = Choice::Ask;

 protected:
  explicit LocalSignIn(Container& container);
  void Confirm(const std::string& service, const std::string& userName, Callback<bool> goesOn);  // in a later frame

 private:
  Maybe<PhoneScreen> _screen;
};
