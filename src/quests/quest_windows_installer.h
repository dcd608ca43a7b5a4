#pragma once

class Container;

// What the player sees of quests, for the composition roots.
void InstallTaskFeedback(Container& scene);  // in every scene
void InstallQuestWindows(Container& scene);  // of the sanctuary
void AddQuestWindowComponents();
