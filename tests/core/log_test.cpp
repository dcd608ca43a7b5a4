/*
 * Logs lines, thrown values and lines from worker threads, then checks what a LogRecorder kept and
 * what a listener heard. A recorder collects from its construction to the end of its scope, so
 * each test declares one before it logs. Listeners sit on the static Log::OnLine, and a line from
 * another thread reaches them when MainThread::RunPosted runs.
 */
#include "engine/core/log/log.h"

#include <gmock/gmock.h>

#include <thread>

#include "engine/core/run/main_thread.h"

namespace {

// Kept out of line so that it has a stack frame of its own, whose name the trace test looks for.
[[gnu::noinline]] void BurnTheCake() { throw std::runtime_error("the cake is burnt"); }

struct Listener : Tracked {
  std::vector<std::string> heard;
  Listener() { Log::OnLine.Add<&Listener::Hear>(*this); }
  void Hear(const LogLine& line) { heard.push_back(line.text); }
};

TEST(Log, RecordsEachLevelOfItsScope) {
  // Ends with one line, "e": what is logged while the inner recorder lives goes to that one and
  // not to both.
  const LogRecorder outer;
  {
    const LogRecorder log;
    Log::Plain("a");
    Log::Warning("b");
    Log::Error("c");
    Log::Exception("d");
    std::vector<std::pair<LogLevel, std::string>> lines;
    for (const LogLine& line : log.Lines()) lines.emplace_back(line.level, line.text);
    EXPECT_THAT(lines, testing::ElementsAre(std::pair(LogLevel::Plain, "a"), std::pair(LogLevel::Warning, "b"),
                                            std::pair(LogLevel::Error, "c"), std::pair(LogLevel::Exception, "d")));
    EXPECT_TRUE(log.Contains(LogLevel::Warning, "b"));
    EXPECT_FALSE(log.Contains(LogLevel::Error, "b"));
  }
  Log::Plain("e");
  EXPECT_EQ(outer.Lines().size(), 1);
}

TEST(Log, AnExceptionTellsWhereItWasThrownAlsoFromAnotherThread) {
  const LogRecorder log;
  std::exception_ptr error;
  std::thread([&] {
    try {
      BurnTheCake();
    } catch (...) {
      error = std::current_exception();
    }
  }).join();
  // A later throw on this thread must not replace the trace that belongs to the stored exception.
  try {
    throw std::runtime_error("another one since");
  } catch (const std::exception&) {
  }
  Log::Exception(error);
  const LogLine line = log.Lines().front();
  EXPECT_EQ(line.text, "the cake is burnt");
  EXPECT_THAT(line.trace.substr(0, line.trace.find('\n')), testing::HasSubstr("BurnTheCake"));
}

TEST(Log, WhatIsThrownNeedsNoText) {
  const LogRecorder log;
  Log::Exception(std::make_exception_ptr(5));
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "int"));
}

TEST(Log, ListenersHearOnTheMainThread) {
  const LogRecorder log;
  const Listener listener;
  Log::Plain("from here");
  std::thread([] { Log::Plain("from there"); }).join();
  EXPECT_THAT(listener.heard, testing::ElementsAre("from here"));
  MainThread::RunPosted();
  EXPECT_THAT(listener.heard, testing::ElementsAre("from here", "from there"));
}

TEST(Log, AListenerThatFailsIsWrittenDownAndTheOthersHear) {
  const LogRecorder log;
  struct Failing : Tracked {
    void Hear(const LogLine&) { throw std::runtime_error("deaf"); }
  } failing;
  Log::OnLine.Add<&Failing::Hear>(failing);
  const Listener listener;
  Log::Plain("a");
  EXPECT_THAT(listener.heard, testing::ElementsAre("a"));
  // The text puts the failing method's name before the exception's message, and the level is Error
  // rather than Exception.
  EXPECT_TRUE(log.Contains(LogLevel::Error, "Hear: deaf"));
}

}  // namespace
