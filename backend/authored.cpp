/*
 * Loads the operators' files once and then answers questions about time from them: which run of an
 * event is on, and in which year a yearly post last appeared. Loading stops at the first file that
 * is absent or wrong. Runs aren't stored but computed from the first start, so the same time gives
 * the same runs after a restart.
 */
#include "backend/authored.h"

#include <algorithm>
#include <stdexcept>

#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/values/date_time.h"
#include "engine/outside/files.h"

namespace {

constexpr int64_t SecondsPerDay = 24 * 60 * 60;
constexpr int64_t DaysBack = 183, DaysAhead = 56;

template <class Use>
void Read(const std::string& folder, const char* name, const Use& use) {
  const std::string path = folder + "/" + name;
  const auto text = Files::Read(path);
  if (!text) throw std::runtime_error("The server misses " + path);
  // Parsers don't know which file they read, so their errors get the path here.
  try {
    use(*text);
  } catch (const std::exception& error) {
    throw std::runtime_error(path + ": " + error.what());
  }
}

}  // namespace

Authored::Authored(const std::string& folder) {
  const auto into = [](auto& list) { return [&list](const std::string& text) { ReadJson(text, list); }; };
  Read(folder, "settings.json", [this](const std::string& text) { Settings = Document::Parse(text); });
  Read(folder, "events.json", into(Events));
  Read(folder, "news.json", into(News));
  Read(folder, "letters.json", into(Letters));
  Read(folder, "coupons.json", into(Coupons));
  Read(folder, "counters.json", [this](const std::string& text) {
    ReadJson(text, Counters);
    // Looks up each counter's event only to throw if there is none. Events must therefore be read
    // before this file.
    for (const Counter& counter : Counters) Cycle(counter.Event);
  });
}

const std::string& Authored::Letter::MessageIn(std::string_view language) const {
  const auto found = std::ranges::find(Translations, language, &Translation::Language);
  return found == Translations.end() ? Message : found->Message;
}

const Authored::EventCycle& Authored::Cycle(const std::string& event) const {
  const auto cycle = std::ranges::find(Events, event, &EventCycle::Event);
  if (cycle == Events.end()) throw std::runtime_error("There is no event " + event);
  return *cycle;
}

std::vector<Authored::Post> Authored::NewsAt(int64_t now) const {
  const DateTime today = DateTime::FromUnixSeconds(now);
  std::vector<Post> posts = News;
  for (Post& post : posts) {
    // Both sides are zero-padded, so comparing text compares dates. On 2026-03-01 a post of
    // "10-06" is still to come this year, so it gets 2025-10-06 and the ID 20251006.
    const int32_t year = post.Day <= today.ToString("MM-dd") ? today.Year() : today.Year() - 1;
    post.Date = std::to_string(year) + "-" + post.Day;
    post.ID = ParseInt(Replace(post.Date, "-", "")).value();
  }
  std::ranges::sort(posts, {}, &Post::ID);
  return posts;
}

void Authored::EventCycle::AfterLoad() {
  // A run longer than the distance between starts would overlap the next one, and GetRun needs at
  // least one row to choose from.
  if (IDs.empty() || Days <= 0 || Every < Days)
    throw std::runtime_error("The runs of " + Event + " don't fit together");
  _first = DateTime::Parse(First).ToUnixSeconds();
}

Authored::EventCycle::Run Authored::EventCycle::GetRun(int64_t number) const {
  // With three rows and Every at 7, run 4 starts 28 days after the first and uses the row at index
  // 1. The number must not be negative, as it becomes an index.
  const int64_t start = _first + number * Every * SecondsPerDay;
  const std::string& row = IDs[static_cast<std::size_t>(number) % IDs.size()];
  return {row + "_" + std::to_string(number), row, start, start + Days * SecondsPerDay};
}

int64_t Authored::EventCycle::NumberAt(int64_t time) const {
  // Times before the first start give run 0, so Latest may return a run that is yet to begin.
  return std::max<int64_t>(0, (time - _first) / (Every * SecondsPerDay));
}

Authored::EventCycle::Run Authored::EventCycle::Latest(int64_t now) const { return GetRun(NumberAt(now)); }

std::vector<Authored::EventCycle::Run> Authored::EventCycle::Around(int64_t now) const {
  const int64_t from = now - DaysBack * SecondsPerDay, to = now + DaysAhead * SecondsPerDay;
  std::vector<Run> runs;
  // When Every exceeds Days there are gaps, and the run found for the earliest time may have ended
  // already; the check of its end drops it.
  for (int64_t number = NumberAt(from); GetRun(number).Start <= to; ++number)
    if (Run run = GetRun(number); run.End >= from) runs.push_back(std::move(run));
  return runs;
}
