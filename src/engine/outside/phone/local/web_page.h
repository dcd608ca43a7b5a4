#pragma once
#include <string>
#include <string_view>
#include <vector>

// What the stand-in for a web view makes of a page: blocks from top to bottom, without styles and scripts.
//
// A link or a button leads nowhere. It posts the values of its attributes whose names begin with "data-message", a
// button each of them followed by the text of the field before it; those of <body> are posted unasked:
//
//   <a data-message="[log]Hello" data-message-2="[open]news">News</a>
//   <input><button data-message="[mail]">Go</button>
struct WebPage {
  using Messages = std::vector<std::string>;
  struct Span {
    std::string Text;
    bool IsBold = false;
  };
  struct Block {
    enum class Kind { Heading, Subheading, Paragraph, ListItem, Picture, Link, Field, Button };
    Kind What = Kind::Paragraph;
    std::vector<Span> Spans = {};  // of a field its hint
    std::string Address = {};      // of a picture, whole; those of other sites are left out
    Messages Posts = {};           // when it is tapped
  };

  static WebPage Parse(std::string_view html, const std::string& address);

  std::vector<Block> Blocks;  // of a very long page only the first
  Messages Posts;
};
