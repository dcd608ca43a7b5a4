#pragma once

// The things of the game's tables that tutorials teach with.
inline constexpr const char* TUTORIAL_DOG = "DOG001";
inline constexpr const char* SECOND_DOG = "DOG006";  // Bagel, who brings the live streams
inline constexpr const char* TUTORIAL_START_ZONE = "ZONE_INDOOR_UNPACKING";
inline constexpr const char* TUTORIAL_END_ZONE = "ZONE_INDOOR";
inline constexpr const char* TUTORIAL_BOX_FURNITURE = "Special_Box2x2";

inline constexpr const char* TreatItemID = "FOOD_BISCUITS_T0";
inline constexpr const char* TreatRecipeID = "RECIPE_BISCUITS_T0";
inline constexpr const char* ToyItemID = "TOY_BALL_T0";
inline constexpr const char* WORKSHOP_RECIPE_ID = "RECIPE_SOFA_USED3X2";
