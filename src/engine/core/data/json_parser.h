#pragma once
#include <simdjson.h>

#include <atomic>
#include <memory>
#include <string_view>

// Reads one JSON text; what it answers lasts as long as the parser. It works in some ten times the text's size of
// memory, and to get that anew from the system can take longer than the reading. So one set is kept for the next text.
class JsonParser {
 public:
  JsonParser() : _parser(Kept().exchange(nullptr)) {
    if (!_parser) _parser = std::make_unique<simdjson::dom::parser>();
  }
  JsonParser(const JsonParser&) = delete;
  ~JsonParser() {
    constexpr std::size_t Largest = 1 << 20;  // of the texts whose room is kept
    if (_parser->capacity() > Largest) return;
    // Of two that have read at the same time the roomier one stays.
    std::unique_ptr<simdjson::dom::parser> other(Kept().exchange(nullptr));
    if (other && other->capacity() > _parser->capacity()) _parser.swap(other);
    delete Kept().exchange(_parser.release());
  }

  simdjson::simdjson_result<simdjson::dom::element> Parse(std::string_view text) {
    return _parser->parse(text.data(), text.size());
  }

 private:
  static std::atomic<simdjson::dom::parser*>& Kept() {
    static std::atomic<simdjson::dom::parser*> kept;
    return kept;
  }

  std::unique_ptr<simdjson::dom::parser> _parser;
};
