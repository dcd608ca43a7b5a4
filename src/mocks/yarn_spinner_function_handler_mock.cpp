/*
 * Registers story functions with a runner, so that a story can run without the game behind it.
 * Most come from a table that gives a name, an argument count and a fixed answer. The few that
 * need code of their own are added one by one after it.
 */
#include "mocks/yarn_spinner_function_handler_mock.h"

#include "engine/story/story_runner.h"

namespace {

struct FixedFunction {
  const char* name;
  int32_t argumentCount;
  // An entry that names no answer, such as AdoptDog, returns a default StoryValue.
  StoryValue answer = {};
};

const FixedFunction FixedFunctions[] = {
    {"GetLoyalty", 1, 0},
    {"AdoptDog", 1},
    {"UnlockDogItem", 1},
    {"UnlockPettingAction", 1},
    {"UnlockStoryElement", 2},
    {"UnlockDogBreed", 1},
    {"UnlockDogPersonality", 1},
    {"UnlockDogFav", 2},
    {"UnlockDogDescription", 1},
    {"UnlockDogCoat", 1},
    {"UnlockDogSex", 1},
    {"UnlockDogAdoption", 1},
    {"IsCurrentSkin", 2, true},
    {"IsSpriteInScene", 1, true},
    {"AddQuest", 1},
    {"GetMotto", 0, "Test"},
    {"GetSanctuaryName", 0, "Test"},
    {"SetQuestYarnCompleted", 2},
    {"IsQuestYarnCompleted", 2, true},
    {"UnlockYarn", 1},
    {"LockYarn", 1},
    {"IsYarnLocked", 1, 0},
    {"IsSkinUnlocked", 2, true},
    {"IsBlogPostUnlocked", 2, true},
    {"GetCurrentSkin", 1, ""},
    {"StartTutorial", 1},
    {"IsItemInInventory", 1, 0},
    {"IncrementInventory", 2, false},
    {"GetHC", 0, 0},
    {"GetSC", 0, 0},
    {"IncrementHC", 1, true},
    {"GetCurrentZone", 0, "null"},
    {"SetCurrentZone", 1},
    {"GetVariable", 1, "null"},
    {"SetVariable", 2},
    {"GiveReward", StoryRunner::AnyCount},
    {"PlaySound", 1, 0},
    {"PlayOneShotSound", 1},
    {"StopSound", 1},
    {"PlayMusic", 1},
    {"StopMusic", 0},
};

// Throws so that a story which depends on such an answer stops, instead of following a made-up
// branch.
StoryValue Refuse(StoryArguments) { throw NotImplementedError(__func__); }

StoryValue ChooseRandomString(StoryArguments values) {
  // The function is registered for any count of arguments, so zero can arrive, and there would be
  // nothing to index.
  if (values.empty()) throw NotImplementedError(__func__);
  return values[Random::Shared().Next(static_cast<int32_t>(values.size()))].AsText();
}

}  // namespace

void YarnSpinnerFunctionHandlerMock::YarnFunctionLoader(StoryRunner& runner) {
  // Each lambda holds a reference to its table entry. That stays valid after this method returns
  // because the table has static storage; a local table would leave the references dangling.
  for (const FixedFunction& function : FixedFunctions)
    runner.AddFunction(function.name, function.argumentCount, [&function](StoryArguments) { return function.answer; });
  runner.AddFunction("ObserveQuestEvent", 1, &Refuse);
  runner.AddFunction("IsTimeOfDay", 1, &Refuse);
  runner.AddFunction("ChooseRandomString", StoryRunner::AnyCount, &ChooseRandomString);
  runner.AddFunction(
      "Debug", 1, [](StoryArguments values) { Log::Plain("#YARN# <color=cyan>" + values[0].AsText() + "</color>"); });
}
