#pragma once

class Container;

// What the counters, the small rewards, the inventory and the coupons bring, for the composition roots.
void InstallSmallRewardControllers(Container& scene);
