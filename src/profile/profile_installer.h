#pragma once

class Container;

// What the player's profile brings into a scene, for the composition roots.
void InstallProfileSharedControllers(Container& scene);  // of every scene
void InstallSettingsWindow(Container& scene);
void InstallProfileControllers(Container& scene);  // of the sanctuary
void AddProfileComponents();
