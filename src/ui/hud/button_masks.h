/*
 * Tests whether a mask holds every bit asked for; None passes.
 */
#pragma once
#include "ui/hud/button_ids.h"

constexpr bool HasAll(ButtonIDs mask, ButtonIDs buttons) { return (mask & buttons) == buttons; }
