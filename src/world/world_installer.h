#pragma once

class Container;

// What the sanctuary's zones bring into a scene, for the composition roots.
void InstallWorldServices(Container& app);
void InstallWorldModels(Container& scene);
void InstallWorldSharedControllers(Container& scene);
void InstallZoneControllers(Container& scene);   // of any scene that shows a zone
void InstallWorldControllers(Container& scene);  // of the sanctuary
void InstallWorldViews(Container& scene);        // likewise: factories; what lies in the scene's file is bound there
void AddWorldComponents();
