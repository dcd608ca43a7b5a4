#pragma once

// For the start of a program that shows pictures. Left to itself, the heap keeps the room of every page that was ever
// decoded; now a large block goes back to the system as soon as it's free.
void GiveLargeBlocksBack();

// What many small blocks have left behind, as after a scene's end; takes some milliseconds.
void GiveFreedMemoryBack();
