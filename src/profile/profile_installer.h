#pragma once

class Container;

// What the player's profile brings into a scene, for the composition roots.
void AddProfileComponents();
