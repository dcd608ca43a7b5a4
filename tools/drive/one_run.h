#pragma once
#include <functional>

#include "app/roof/program.h"

class Script;

// One run of the game in a process that plays several, one after the other. Each has a seed of its own, out of that of
// the options and the run's number. `play` ends it with the line `quit`. Throws where the game has logged an exception.
//
//   PlayOneRun(options, 1, [](Script& script) { script.Do("enter"), script.Do("quit"); });
void PlayOneRun(Program::Options options, int32_t number, const std::function<void(Script&)>& play);

// Each run loads the same pictures anew. Memory that went back to the system would cost more than all the playing.
void KeepFreedMemory();
