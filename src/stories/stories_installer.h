#pragma once

class Container;

// What the dogs' stories bring, for the composition roots.
void AddStoryComponents();
void InstallStoryServices(Container& app);
void InstallStorySharedControllers(Container& scene);  // of every scene
void InstallStoryControllers(Container& scene);        // of a scene from which stories begin
void InstallStorySceneControllers(Container& scene);   // of the scene in which they are played
