#pragma once

// The stage is ten units high, and what is drawn for a screen 1920 high fills it.
inline constexpr float StagePixelsPerUnit = 192;
