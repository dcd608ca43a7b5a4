#pragma once

class Container;

// What the events bring into every scene, for the composition roots. The rest lies in each event's own scene.
namespace LTEventInstaller {

void Install(Container& scene);
void AddComponents();  // for scene files, of all kinds of events

}  // namespace LTEventInstaller
