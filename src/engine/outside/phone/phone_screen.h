#pragma once
#include <string>

#include "engine/core/event.h"

// Screens that belong to the phone and not to the game, such as its share sheet. The local services say
// here what such a screen would show; the game may put that into a window of its own.
namespace PhoneScreen {

extern Event<const std::string&, const std::string&> OnShow;   // title and text
void Show(const std::string& title, const std::string& text);  // logs it too

}  // namespace PhoneScreen
