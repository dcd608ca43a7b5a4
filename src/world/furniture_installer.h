#pragma once

class Container;

// What placed furniture and decorate mode bring into a scene; the world's installer calls these.
void InstallFurnitureControllers(Container& scene);  // wherever a zone is shown
void InstallDecorateControllers(Container& scene);   // in the sanctuary
void InstallFurnitureViews(Container& scene);
void AddFurnitureComponents();
