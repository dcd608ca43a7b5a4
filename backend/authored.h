#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/core/data/document.h"

// What the server's operators write: the files in backend/content, read when the server starts.
struct Authored {
  // An event that comes round again and again, so that there is always something going on. Its rows of
  // the game's event schedule take turns.
  class EventCycle {
   public:
    struct Run {
      std::string ID, Row;         // the row's and the run's number: never used again
      int64_t Start = 0, End = 0;  // Unix seconds
    };

    std::string Event;             // how counters name it
    std::vector<std::string> IDs;  // of the rows
    std::string First;             // when the first run began
    int32_t Days = 7, Every = 7;   // how long a run takes, and how long after its start the next begins
    std::string Name, Type = "event", Description, Teaser, BuffIcon;

    Run Latest(int64_t now) const;  // under way or over
    // From half a year ago to eight weeks ahead: who comes back late finds the old event over, and who stays
    // offline finds the next ones.
    std::vector<Run> Around(int64_t now) const;

    void AfterLoad();

   private:
    Run GetRun(int64_t number) const;
    int64_t NumberAt(int64_t time) const;

    int64_t _first = 0;
    DESCRIBE(Event, IDs, First, Days, Every, Name, Type, Description, Teaser, BuffIcon)
  };

  struct Post {
    struct Text {
      std::string Language, Title, Body, Button;
      DESCRIBE(Language, Title, Body, Button)
    };
    struct Reward {
      std::string ItemTypeString, ItemID;
      int32_t ItemCount = 1;
      DESCRIBE(ItemTypeString, ItemID, ItemCount)
    };

    std::string Day;            // "10-06": it comes round with the year
    std::vector<Text> Texts;    // English first
    std::string Link, Picture;  // an address or a path on this server, and a file in pictures/
    std::vector<Reward> Rewards;

    std::string Date;  // when it came round last: "2026-10-06"
    int32_t ID = 0;    // newer posts have higher ones

    std::string LinkAt(const std::string& server) const { return Link.starts_with('/') ? server + Link : Link; }
    DESCRIBE(Day, Texts, Link, Picture, Rewards)
  };

  struct Letter {
    struct Translation {
      std::string Language, Message;
      DESCRIBE(Language, Message)
    };
    std::string ID;   // each player gets it once
    int32_t Day = 0;  // after the player's first; 0 is at once
    std::string Sender, Message;
    std::vector<Translation> Translations;  // of the message
    std::string Gift = "N";                 // "HC", "SC", "TYPE|ID" or "N" for nothing
    int32_t Amount = 1;

    const std::string& MessageIn(std::string_view language) const;
    DESCRIBE(ID, Day, Sender, Message, Translations, Gift, Amount)
  };

  struct Coupon {
    std::string Code;         // players may type it in any letter case
    std::string Until;        // empty: no end
    int32_t Uses = 0;         // by all players together; 0: no limit
    Authored::Letter Letter;  // brings the gift; needs no ID
    DESCRIBE(Code, Until, Uses, Letter)
  };

  // What all players count together, anew in each run of its event.
  struct Counter {
    std::string Key, Event;
    double PerDay = 0;  // what the others add
    DESCRIBE(Key, Event, PerDay)
  };

  explicit Authored(const std::string& folder);  // throws std::runtime_error with the name of the file that is wrong
  const EventCycle& Cycle(const std::string& event) const;
  std::vector<Post> NewsAt(int64_t now) const;  // the newest last

  Document Settings;
  std::vector<EventCycle> Events;
  std::vector<Post> News;
  std::vector<Letter> Letters;
  std::vector<Coupon> Coupons;
  std::vector<Counter> Counters;
};
