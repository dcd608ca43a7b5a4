#pragma once

class Container;

// What the dogs' stories bring into a scene, for the composition roots.
void InstallStoryControllers(Container& scene);  // of the sanctuary
