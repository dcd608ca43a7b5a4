/*
 * Numbers the seasons from 0 for Undefined, with Halloween and Christmas among them.
 */
#pragma once
#include <cstdint>

enum class Seasons : int32_t { Undefined, Summer, Autumn, Winter, Spring, Halloween, Christmas };
