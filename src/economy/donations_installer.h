#pragma once

class Container;

// What the donation box, the strip of buffs and the lucky dig bring, for the composition roots.
void InstallDonationControllers(Container& scene);
void AddDonationComponents();  // for scene files
