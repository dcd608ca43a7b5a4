#pragma once

void AddBakeOffComponents();  // for scene files
