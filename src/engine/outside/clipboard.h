#pragma once
#include <string>

// Text that the player can insert into other programs.
namespace Clipboard {

bool SetText(const std::string& text);  // false where there is none

}  // namespace Clipboard
