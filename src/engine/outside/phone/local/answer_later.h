#pragma once
#include "engine/core/run/callback.h"
#include "engine/core/run/main_thread.h"

// A phone's services never answer inside the call, and those that stand in for them don't either.
template <class... Args>
void AnswerLater(const Callback<Args...>& done, std::type_identity_t<Args>... answer) {
  MainThread::Post([done, answer...] { done(answer...); });
}
