/*
 * Lets the game's time pass and sets its clock. Frames, seconds and until all run frames of the
 * length that step sets, while clock changes the date the game believes in and runs a single frame
 * for it to notice.
 */
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/values/date_time.h"
#include "engine/scene/objects/scene.h"
#include "tools/drive/script.h"

namespace {

void AddTimeLines(Script& script) {
  script.Add("frames", "N", "runs N frames", [&script](const Words& words) {
    // Zero or less runs nothing, and a game that ends on the way stops the count early.
    for (int i = words.Int(0); i > 0 && !script.Game().IsOver(); --i) script.RunFrame();
  });
  script.Add("seconds", "S", "runs the frames of S seconds",
             [&script](const Words& words) { script.RunSeconds(words.Number(0)); });
  script.Add("step", "MS", "how long a frame lasts", [&script](const Words& words) {
    if (words.Number(0) < 1) throw InvalidOperationError("A frame lasts a millisecond at least");
    // The line takes milliseconds and the script keeps seconds: 20 becomes 0.02.
    script.SetStep(words.Number(0) / 1000);
  });
  script.Add("clock", "+SECONDS|-SECONDS|DATE",
             "moves the device's clock; a date is written 2026-01-11T21:30 and means local time",
             [&script](const Words& words) {
               // A sign makes it a jump from the present time, and the number keeps that sign: -90
               // goes back a minute and a half.
               const bool isJump = words[0][0] == '+' || words[0][0] == '-';
               const DateTime now = DateTime::UtcNow();
               // The clock is kept in UTC, so a local date is converted before it is set; the
               // answer is local time again.
               DateTime::SetUtcNow(isJump ? now + TimeSpan::FromSeconds(words.Number(0))
                                          : DateTime::Parse(words[0]).ToUniversalTime());
               script.RunFrame();
               return DateTime::Now().ToString("s");
             });
  script.Add("until", "PATH [S]", "runs frames until the object is shown, for S seconds at most (10)",
             [&script](const Words& words) {
               const double longest = words.Number(1, 10);
               // It looks before it runs a frame: an object that is already shown answers with
               // 0.00 s, and even a limit of 0 gets one look. One that exists but is inactive
               // counts as not there yet.
               for (double passed = 0; passed <= longest; passed += script.Step()) {
                 const Handle<Object> object = Scenes::FindObject(words[0]);
                 if (object && object->IsActive()) return Format("after {0:0.00} s", {passed});
                 script.RunFrame();
               }
               throw InvalidOperationError(words[0] + " hasn't come");
             });
}

const Script::Lines timeLines(AddTimeLines);

}  // namespace
