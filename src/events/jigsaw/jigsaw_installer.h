#pragma once

void AddJigsawComponents();  // for scene files
