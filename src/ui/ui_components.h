#pragma once

void AddUiComponents();  // for scene files
