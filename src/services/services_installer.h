#pragma once

class Container;

// What connects the game to the services of a phone, for the app's composition root.
void InstallVideoServices(Container& app);
