#pragma once

class Container;

// What the live stream brings, for the composition roots.
void InstallLiveStreamData(Container& app);
void InstallLiveStreamModels(Container& scene);
void InstallLiveStreamEntrance(Container& sanctuary);  // the way to a stream
void InstallLiveStreamPlay(Container& studio);         // what both stream scenes have
void InstallLiveStreamBehaviours(Container& studio);
