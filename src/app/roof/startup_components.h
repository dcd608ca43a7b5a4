#pragma once

void AddStartupComponents();  // for scene files
