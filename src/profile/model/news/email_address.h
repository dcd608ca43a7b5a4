#pragma once
#include <string>

bool IsEmailAddress(const std::string& text);  // by its form alone
