#pragma once

class Container;

// What rewards, items and currencies bring, for the composition roots.
void InstallEconomyServices(Container& app);
void InstallEconomyModels(Container& scene);
void InstallEconomySharedControllers(Container& scene);
