#pragma once

// For the leak sanitizer, before the first window: the graphics driver loses memory whenever it is unloaded, so a
// window that nobody sees keeps it to the end.
void KeepGraphicsDriver();
