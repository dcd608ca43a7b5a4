#pragma once

class Container;

// The services that hold the rules of the features. Each scene has its own; what they know stands in the saved
// game. A feature's function is called at its place here.
void InstallModels(Container& scene);
