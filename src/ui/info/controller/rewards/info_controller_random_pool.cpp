/*
 * Once the view has come, splits the ID at the slash to tell a whole pool from one of its threads.
 */
#include "ui/info/controller/rewards/info_controller_random_pool.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "ui/info/view/interfaces/i_popup_info_views.h"

void InfoController_RandomPool::ShowView(const std::string& id) {
  Open<IPopupInfoRandomPoolView>([id](IPopupInfoRandomPoolView& view) {
    const std::vector<std::string> parts = Split(id, "/");
    // "POOL_SHED" is one part and shows all threads. An ID with two slashes gives three parts and
    // is likewise passed on whole.
    if (parts.size() != 2) return view.SetItemInformation(id, IPopupInfoRandomPoolView::AllThreads);
    // "POOL_SHED/1" arrives here as the pool "POOL_SHED" and the thread 1.
    if (const auto threadIndex = ParseInt(parts[1])) return view.SetItemInformation(parts[0], *threadIndex);
    Log::Error("cannot parse thread index from " + id + ", should be in format \"<pool>/<thread>\"");
  });
}
