#pragma once

class Container;

// What tutorials and guidance bring into a scene, for the composition roots.
void InstallTutorialServices(Container& app);
void InstallTutorialModels(Container& scene);
void InstallTutorials(Container& scene);  // of every scene
void InstallGuidance(Container& scene);   // of the sanctuary and the live stream
void AddTutorialComponents();             // for scene files
