#pragma once

class Container;

// The services that stand in for a phone's own, each under its interface, and the screen that they share.
void InstallPhone(Container& app);
void InstallPhoneDisplay(Container& app);  // their screens, for an app that has scenes
void AddPhoneComponents();
