#pragma once

class Container;

// What the dogs bring into a scene, for the composition roots.
void InstallDogModels(Container& scene);
void InstallDogsOfZone(Container& scene);      // of any scene that shows a zone
void InstallDogControllers(Container& scene);  // of the sanctuary
void InstallDogBehaviours(Container& scene);   // likewise; a live stream has others
