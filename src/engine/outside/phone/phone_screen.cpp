/*
 * Logs what a screen of the phone would say, then hands it to OnShow's listeners.
 */
#include "engine/outside/phone/phone_screen.h"

#include "engine/core/log.h"

namespace PhoneScreen {

Event<const std::string&, const std::string&> OnShow;

void Show(const std::string& title, const std::string& text) {
  Log::Plain("[" + title + "] " + text);
  OnShow(title, text);
}

}  // namespace PhoneScreen
