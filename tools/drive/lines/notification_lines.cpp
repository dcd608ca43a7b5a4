/*
 * Sets the scheduler's notifications from a script: the first word is read as on or off and handed
 * straight to the current scene's scheduler.
 */
#include "engine/scene/objects/scene.h"
#include "services/model/notifications/i_push_notification_scheduler.h"
#include "tools/drive/script.h"

namespace {

void AddNotificationLines(Script& script) {
  script.Add("notifications", "on|off", "the player's switch; they are scheduled at `focus off`",
             [](const Words& words) {
               Scenes::Current().GetContainer().Get<IPushNotificationScheduler>().EnableNotifications(words.IsOn(0));
             });
}
const Script::Lines notificationLines(AddNotificationLines);

}  // namespace
