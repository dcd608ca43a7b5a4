#pragma once

class Container;

// What the stage and its dialogue box bring into the story scene, for the composition roots.
void AddStageComponents();  // for scene files
void InstallStageControllers(Container& scene);
