#pragma once

class Container;

// What tutorials and guidance bring into a scene, for the composition roots.
void InstallTutorialModels(Container& scene);
void InstallGuidance(Container& scene);  // of the sanctuary and the live stream
void AddTutorialComponents();            // for scene files
