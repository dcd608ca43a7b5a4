#pragma once

void AddFundraiserComponents();  // for scene files
