/*
 * Compares the engine's JSON with Boost.JSON on one made-up saved game. Each type is described
 * twice, with DESCRIBE for WriteJson and ReadJson and with Boost's macro for value_from and
 * value_to, so a new field has to go into both lists. FullState builds the game, store times the
 * writing, and read checks that both sides restore the same content before it times them.
 */
#include "engine/core/data/json.h"

#include <boost/describe.hpp>
#include <boost/json.hpp>
#include <stdexcept>

#include "benchmarks/bench.h"

// A saved game of 500 KB in the forms that the real one is stored in, described for both sides.
namespace {

// A value in a record of its own, as in {"_d": 15}. Boost's description stands inside the class
// here, because the macro used outside takes a finished type and not a template.
template <class T>
struct Observable {
  T _d{};
  DESCRIBE(_d)
  BOOST_DESCRIBE_CLASS(Observable, (), (_d), (), ())
};
// A list wrapped in a record, {"_items": [...]}.
template <class T>
struct ItemList {
  std::vector<T> _items;
  DESCRIBE(_items)
  BOOST_DESCRIBE_CLASS(ItemList, (), (_items), (), ())
};
struct Date {
  // Beyond 2^53, from where a double can't hold every whole number, so this calls for true 64-bit
  // integers.
  int64_t _iDT = 133'000'000'000'000'000;
  DESCRIBE(_iDT)
};
BOOST_DESCRIBE_STRUCT(Date, (), (_iDT))
struct Count {
  std::string K;
  int32_t V = 0;
  DESCRIBE(K, V)
};
BOOST_DESCRIBE_STRUCT(Count, (), (K, V))
struct Item {
  // Keys and values belong together by their index, as "durability" and "12" in FullState.
  std::string id;
  int32_t quantity = 0;
  std::vector<std::string> keys, values;
  DESCRIBE(id, quantity, keys, values)
};
BOOST_DESCRIBE_STRUCT(Item, (), (id, quantity, keys, values))
struct Furniture {
  std::string FurnitureID;
  float x = 0, y = 0;
  bool IsFlipped = false;
  int32_t Layer = 0;
  DESCRIBE(FurnitureID, x, y, IsFlipped, Layer)
};
BOOST_DESCRIBE_STRUCT(Furniture, (), (FurnitureID, x, y, IsFlipped, Layer))
struct Dog {
  std::string DogID, SkinID;
  Observable<int32_t> Level, XP;
  Observable<float> Loyalty;
  Date AdoptionTime, LastPetting, LastGreeting;
  int32_t FeedCharges = 0, PettingCharges = 0;
  float LoyaltyPerMinute = 0;
  bool IsActive = false;
  Item HeldItem;
  std::vector<std::string> UnlockedSkins, SeenStories;
  DESCRIBE(DogID, SkinID, Level, XP, Loyalty, AdoptionTime, LastPetting, LastGreeting, FeedCharges, PettingCharges,
           LoyaltyPerMinute, IsActive, HeldItem, UnlockedSkins, SeenStories)
};
BOOST_DESCRIBE_STRUCT(Dog, (),
                      (DogID, SkinID, Level, XP, Loyalty, AdoptionTime, LastPetting, LastGreeting, FeedCharges,
                       PettingCharges, LoyaltyPerMinute, IsActive, HeldItem, UnlockedSkins, SeenStories))
struct GameState {
  int64_t SaveVersion = 15;
  ItemList<Dog> Dogs;
  ItemList<Count> Inventory;
  std::vector<Furniture> Furnitures;
  std::vector<Item> Queue;
  std::vector<std::string> Letters;
  DESCRIBE(SaveVersion, Dogs, Inventory, Furnitures, Queue, Letters)
};
BOOST_DESCRIBE_STRUCT(GameState, (), (SaveVersion, Dogs, Inventory, Furnitures, Queue, Letters))

GameState FullState() {
  // Everything follows from the loop counters, so each call gives the same state and the same
  // text.
  GameState state;
  const auto named = [](const char* kind, int number) { return kind + std::to_string(number); };
  for (int i = 0; i < 350; ++i) {
    Dog dog{.DogID = named("DOG_", i),
            .SkinID = named("SKIN_", i),
            .Level = {i % 20},
            .XP = {i * 37},
            .Loyalty = {i * 0.37f}};
    dog.HeldItem = {named("TOY_", i), 1, {"durability"}, {"12"}};
    // The comma makes both calls the body of the loop. All dogs get the same six skins, but their
    // stories differ: dog 3 has STORY_0, STORY_3 and so on to STORY_15.
    for (int skin = 0; skin < 6; ++skin)
      dog.UnlockedSkins.push_back(named("SKIN_", skin)), dog.SeenStories.push_back(named("STORY_", i * skin));
    state.Dogs._items.push_back(dog);
  }
  for (int i = 0; i < 2000; ++i) state.Inventory._items.push_back({named("ITEM_SOFT_BISCUIT_", i), i * 3});
  // Fractions and negative numbers, which take more work to write and read than small whole ones.
  for (int i = 0; i < 1800; ++i)
    state.Furnitures.push_back({named("FURNITURE_BASKET_", i), i * 0.1f, -i * 1.7f, i % 2 == 0, i});
  // The accented letter takes two bytes in UTF-8, so the texts aren't pure ASCII.
  for (int i = 0; i < 500; ++i) state.Queue.push_back({named("DISH_", i), i, {"quality", "cook"}, {"3", "Ren\u00e9e"}});
  // The line break and the quotes have to be escaped in writing and restored in reading.
  for (int i = 0; i < 400; ++i)
    state.Letters.push_back("Dear friend,\nthe \"old lady\" sleeps well and eats everything. Letter " +
                            std::to_string(i));
  return state;
}

}  // namespace

// The reference keeps its tree in an arena, as its authors advise; both sides begin with nothing.
MEASURE(store) {
  // Built once, outside of what is timed.
  const GameState state = FullState();
  return ByTurns([&] { WriteJson(state); },
                 [&] {
                   boost::json::monotonic_resource arena;
                   // Two steps: the state becomes a tree in the arena, and the tree becomes text.
                   boost::json::serialize(boost::json::value_from(state, &arena));
                 });
}

// Both sides keep their memory from one text to the next: the system may take longer to hand it out than they to read.
MEASURE(read) {
  const std::string text = WriteJson(FullState());
  // 16 MiB for a text of about 500 KB. Each run's arena starts at the front of it again and would
  // turn to the heap only if it were full.
  std::vector<unsigned char> room(16 << 20);
  const auto ours = [&] {
    GameState state;
    ReadJson(text, state);
    return state;
  };
  const auto theirs = [&] {
    boost::json::monotonic_resource arena(room.data(), room.size());
    // value_to copies everything into a GameState of its own, so the result may outlive the tree
    // and its arena.
    return boost::json::value_to<GameState>(boost::json::parse(text, &arena));
  };
  // Writing the results again compares whole states without an operator for it, and covers both
  // readers: a field that either of them dropped would change the text.
  if (WriteJson(ours()) != text || WriteJson(theirs()) != text)
    throw std::logic_error("What was read isn't what was stored");
  return ByTurns(ours, theirs);
}
