#pragma once
#include "engine/core/data/described.h"
#include "engine/core/values/date_time.h"

// When a clock that ran ahead is put right, the game has dates that lie ahead, and would wait until the wrong day has
// come. So all that lie ahead come nearer by as much as the clock was ahead, and are now at the earliest. What began
// meanwhile begins now, and what is still to come is as far away as before: the clock's turn itself brings nothing.
//
//   StoredDates::FollowClockBack(_gameServerData, now, TimeSpan::FromHours(5));
namespace StoredDates {

void FollowClockBack(void* record, const Type& type, DateTime now, TimeSpan by);
template <class Record>
void FollowClockBack(Record& record, DateTime now, TimeSpan by) {
  FollowClockBack(&record, TypeOf<Record>(), now, by);
}

}  // namespace StoredDates
