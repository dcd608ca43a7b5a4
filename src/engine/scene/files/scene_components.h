#pragma once

// Makes the engine's cameras, canvases, pictures, layout groups and widgets known to scene files.
void AddSceneComponents();
