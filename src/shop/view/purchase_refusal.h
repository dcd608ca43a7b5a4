#pragma once
#include <string>

class Object;

// Tells why something wasn't bought, at the height of its view and across the whole window, which no list clips.
// The reason is a text key; without one nothing is seen.
void ShowRefusal(const std::string& reason, Object& view);
