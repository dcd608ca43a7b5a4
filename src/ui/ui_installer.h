#pragma once

class Container;

// What the interface brings into a scene, for the composition roots.
void InstallUiModels(Container& scene);
void InstallUiSharedControllers(Container& scene);
void InstallUiControllers(Container& scene);  // of the sanctuary
