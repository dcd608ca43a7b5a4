#pragma once

class Container;

// What quests and progress bring into a scene, for the composition roots.
void InstallQuestModels(Container& scene);
void InstallQuestControllers(Container& scene);  // of the sanctuary
void AddQuestComponents();
