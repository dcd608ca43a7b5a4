/*
 * Converts between the stored file time and a date, keeping the last result so that repeated reads
 * cost nothing.
 */
#include "utility/serializable/serializable_date_time.h"

#include <exception>

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

namespace {

constexpr int64_t MaxFileTime = DateTime::MaxTicks - DateTime::FileTimeOffset;

}  // namespace

DateTime SerializableDateTime::DateTime() const {
  if (_isCached) return _dateTimeCache;
  try {
    // Later file times would pass the last date, so both number and date are capped.
    if (_iDT > MaxFileTime) {
      _iDT = MaxFileTime;
      _dateTimeCache = ::DateTime::MaxValue();
    } else {
      _dateTimeCache = ::DateTime::FromFileTimeUtc(_iDT);
    }
    // Not reached after a failure, so the next read tries again.
    _isCached = true;
  } catch (const std::exception& error) {
    Log::Plain(Format("Error trying to convert {0} to a DateTime:\n{1}", {_iDT, error.what()}));
    Log::Plain(Format("{0}\n{1}", {_iDT, MaxFileTime}));
  }
  return _dateTimeCache;
}

SerializableDateTime& SerializableDateTime::operator=(::DateTime dateTime) {
  _dateTimeCache = dateTime;
  _isCached = true;
  // The earliest date lies before 1601, where file times begin, so the number stays as it was.
  if (dateTime != ::DateTime::MinValue()) _iDT = dateTime.ToFileTimeUtc();
  return *this;
}

std::string SerializableDateTime::ToString() const {
  return Format("SerializableDateTime({0})", {_dateTimeCache.ToString()});
}
