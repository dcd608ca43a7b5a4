#pragma once

class Container;

// What the counters, the small rewards, the inventory and the coupons bring, for the composition roots.
void InstallSmallRewardControllers(Container& scene);  // of every scene
void InstallSmallRewardViews(Container& scene);
void InstallCounterControllers(Container& sanctuary);
void AddCounterComponents();  // for scene files
