#pragma once
#include <string>

class Container;
struct SkinDefinition;

// The picture of an outfit in its bundle: the locked one until its dog lives in the sanctuary.
std::string SkinIconName(const SkinDefinition& skin, Container& container);
