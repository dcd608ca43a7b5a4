/*
 * Puts the coupon window or a set of sample notices on the screen on demand.
 */
#include "economy/controller/coupon/coupon_window_controller.h"
#include "engine/scene/objects/scene.h"
#include "tools/drive/sample_notices.h"
#include "tools/drive/script.h"

namespace {

void AddNoticeLines(Script& script) {
  script.Add("coupon", "", "opens the window for coupon codes", [&script](const Words&) {
    Scenes::Current().GetContainer().Get<CouponWindowController>().OpenWindow();
    // Runs the game for half a second, so that the window has time to open before the next command
    // looks at it.
    script.RunSeconds(0.5);
  });
  script.Add("notices", "", "lets one notice of each of the nine kinds slide in, also those that nothing sends",
             [&script](const Words&) { ShowSampleNotices(script); });
}

const Script::Lines noticeLines(AddNoticeLines);

}  // namespace
