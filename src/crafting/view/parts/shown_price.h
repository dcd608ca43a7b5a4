#pragma once
#include <cstdint>

class ILocalisationManager;
class Label;

// Writes a price beside its picture "Currency". What costs nothing is "Free", and has none.
void ShowPrice(Label& cost, int32_t price, const ILocalisationManager& texts);
