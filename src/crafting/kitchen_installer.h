#pragma once

class Container;

// What the kitchen's window brings into the sanctuary, for the composition roots.
void InstallKitchenControllers(Container& scene);
void AddKitchenComponents();  // for scene files; with the parts that the workshop shares
