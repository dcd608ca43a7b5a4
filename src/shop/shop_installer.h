#pragma once

// What the shop brings into a scene, for the composition roots.
void AddShopComponents();  // for scene files
