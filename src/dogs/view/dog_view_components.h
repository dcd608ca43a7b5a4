#pragma once

// Makes the views of dogs, crates, needs and loyalty known to scene files.
void AddDogViewComponents();
