#pragma once
#include <string>
#include <string_view>

#include "engine/core/data/described.h"

// The stored form of described objects. Reading lays the text over the object: members that the
// text has replace the current values, all others stay, and the object keeps its place in memory.
// Whole numbers may come as 5.0 or "5" and stop at their field's limits; null empties a text or list.

enum class JsonForm {
  Stored,    // a missing text is ""
  Indented,  // the same for people to read
  Sent,      // to a server: a missing text is null
};

std::string WriteJson(const void* object, const Type& type, JsonForm form = JsonForm::Stored);
// Throws InvalidDataError, and changes nothing, when the text is not JSON or holds no record for a record.
void ReadJson(std::string_view text, void* object, const Type& type);

template <class T>
std::string WriteJson(const T& object, JsonForm form = JsonForm::Stored) {
  return WriteJson(&object, TypeOf<T>(), form);
}
template <class T>
void ReadJson(std::string_view text, T& object) {
  ReadJson(text, &object, TypeOf<T>());
}
