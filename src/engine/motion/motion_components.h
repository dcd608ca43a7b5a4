#pragma once

// Makes what moves known to scene files: figures, clips, state machines, particles.
void AddMotionComponents();
