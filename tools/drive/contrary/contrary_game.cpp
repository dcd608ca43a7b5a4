/*
 * Runs the game again and again with one character and one diary until the last lessons are
 * learnt. Both live outside the loop, so random draws, time and visits carry on from run to run.
 */
#include "tools/drive/contrary/contrary_game.h"

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/values/date_time.h"
#include "tools/drive/contrary/contrary_player.h"
#include "tools/drive/one_run.h"
#include "tools/drive/script.h"

ContraryGame::ContraryGame(Program::Options options)
    : _options(std::move(options)), _character(_options.Seed.value_or(1)) {
  // The folder belongs to this object, so all runs of one game find the same saved data.
  if (_options.DataFolder.empty()) _options.DataFolder = _ownFolder.emplace().Path;
}

std::string ContraryGame::Play() {
  constexpr int32_t MostRuns = 60;
  Finger::IsCareful = true;
  Diary diary;
  for (bool isOver = false; !isOver;) {
    if (diary.Visits == MostRuns)
      throw InvalidOperationError(Format("The lessons aren't over after {0} runs of the game", {MostRuns}));
    // The run gets the number before the increase, the player sees the one after: 0 and 1 for the
    // first run.
    PlayOneRun(_options, diary.Visits++, [&](Script& script) {
      ContraryPlayer(script, _character, diary).LookIn();
      // Asked before quitting, while the game whose data it reads is still there.
      isOver = ContraryPlayer::HasLearntAll();
      script.Do("quit");
    });
  }
  return Format("{0}. Has learnt all after {1:0} minutes in {2} runs of the game",
                {_character.ToString(), diary.SoFar.Seconds / 60, diary.Visits});
}
