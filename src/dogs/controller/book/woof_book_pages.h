#pragma once

// What a ContextualOpenParams may ask of the dog book, for the dog in its ItemID.
namespace WoofBookPages {
inline constexpr const char* Wardrobe = "WOOF_BOOK_WARDROBE";  // as the sub-menu
inline constexpr const char* Profile = "WOOF_BOOK_DETAIL_PROFILE";
inline constexpr const char* Friendship = "WOOF_BOOK_DETAIL_FRIENDSHIP";  // as the sub-sub-menu
}  // namespace WoofBookPages
