/*
 * Walks through a record by its type description, down through records, lists, optionals and maps,
 * and moves the dates it meets that lie ahead of now.
 */
#include "app/time/stored_dates.h"

#include "utility/serializable/serializable_date_time.h"

namespace {

const DateTime FirstPossible(2024, 1, 1);                     // a clock that has lost its time shows an earlier day
constexpr TimeSpan LongestWait(100 * TimeSpan::TicksPerDay);  // what lies further ahead is from a wrong clock

void FollowClockBack(SerializableDateTime& date, DateTime now, TimeSpan by) {
  // Without its exception MaxValue would count as too far ahead and become now.
  if (date <= now || date == DateTime::MaxValue()) return;
  const TimeSpan left = date - now - by;
  // With a clock set back from 15:00 to 10:00, 17:00 becomes 12:00 and 13:00 becomes 10:00.
  date = left > TimeSpan() && left < LongestWait ? now + left : now;
}

}  // namespace

void StoredDates::FollowClockBack(void* record, const Type& type, DateTime now, TimeSpan by) {
  if (now < FirstPossible) return;
  if (&type == &TypeOf<SerializableDateTime>())
    return ::FollowClockBack(*static_cast<SerializableDateTime*>(record), now, by);

  // Only the values of a map come here, so dates used as keys stay.
  const auto followElement = [&](const void* element) {
    FollowClockBack(const_cast<void*>(element), *type.element, now, by);
  };
  if (type.kind == Kind::Record) {
    for (const Type::Field& field : type.fields)
      FollowClockBack(static_cast<std::byte*>(record) + field.offset, *field.type, now, by);
  } else if (type.kind == Kind::List || type.kind == Kind::Optional) {
    for (std::size_t i = 0; i < type.size(record); ++i) followElement(type.at(record, i));
  } else if (type.kind == Kind::Map) {
    type.each(record, [&](std::string_view, const void* value) { followElement(value); });
  }
}
