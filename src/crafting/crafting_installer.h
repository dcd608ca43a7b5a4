#pragma once

class Container;

// What the kitchen and the workshop bring into a scene, for the composition roots.
void InstallCraftingModels(Container& scene);
void InstallCraftingControllers(Container& scene);  // in the sanctuary
void AddCraftingComponents();                       // for scene files
