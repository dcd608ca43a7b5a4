#pragma once

class Container;

// What the shop brings into a scene, for the composition roots.
void InstallShopModels(Container& scene);  // these three: of every scene
void InstallShopSharedControllers(Container& scene);
void InstallShopViews(Container& scene);
void InstallShopControllers(Container& sanctuary);
void AddShopComponents();  // for scene files
