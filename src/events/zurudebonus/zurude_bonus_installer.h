#pragma once

void AddZurudeBonusComponents();  // for scene files
