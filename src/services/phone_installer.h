#pragma once

class Container;

// The services that stand in for a phone's own, each under its interface, and the screen that they share.
void InstallPhone(Container& app);
