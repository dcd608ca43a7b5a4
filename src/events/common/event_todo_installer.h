#pragma once

void AddEventTodoComponents();  // for scene files
