#pragma once
#include <string>

// Text that the player carries from one program to another.
namespace Clipboard {

bool SetText(const std::string& text);  // false where there is none
std::string GetText();

}  // namespace Clipboard
