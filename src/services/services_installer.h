#pragma once

class Container;

// What the game makes of a phone's services, for the composition roots: videos, achievements and notifications.
void InstallVideoServices(Container& app);
void InstallAchievements(Container& app);
void InstallNotifications(Container& scene);
void InstallVideoCat(Container& sanctuary);

void AddVideoCatComponents();  // for scene files
