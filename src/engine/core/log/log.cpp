/*
 * Takes log lines from any thread, writes them and tells the listeners. A line goes to LogOutput
 * first, which under one lock hands it to the innermost recorder or else prints it to the file,
 * the terminal or both. Then OnLine is raised, at once on the main thread and through a post from
 * others. The lock is free by then, so a listener may log in turn. LogFile begins and ends the
 * file; a LogRecorder takes the lines for its lifetime.
 */
#include "engine/core/log/log.h"

#include <cxxabi.h>
#include <fcntl.h>

#include <algorithm>
#include <cstdio>
#include <mutex>

#include "engine/core/data/type_name.h"
#include "engine/core/log/log_file.h"
#include "engine/core/log/stack_trace.h"
#include "engine/core/run/main_thread.h"

Event<const LogLine&> Log::OnLine;

// Where lines go before anybody listens: the file and the terminal, or the innermost recorder.
struct LogOutput {
  static constexpr long LargestFile = 4 << 20;

  // Guards the members below. Print, BeginFile and EndFile don't take it themselves: their callers
  // hold it, and it can't be taken twice.
  static inline std::mutex lock;
  static inline LogRecorder* recorder = nullptr;
  static inline std::string path;
  static inline std::FILE* file = nullptr;

  static void Write(const LogLine& line, bool isAdvice = false) {
    const std::lock_guard held(lock);
    if (recorder) return recorder->_lines.push_back(line);
    // Checked before the line is written, so a file may pass 4 MiB by its last line.
    if (file && std::ftell(file) > LargestFile) BeginFile();
    if (file) Print(line, file);
    if (!file || isAdvice || line.level == LogLevel::Exception) Print(line, stderr);
  }

  static void Print(const LogLine& line, std::FILE* to) {
    static constexpr const char* Marks[] = {"", "Warning: ", "Error: ", "Exception: "};
    std::fprintf(to, "%s%s\n", Marks[static_cast<int>(line.level)], line.text.c_str());
    if (!line.trace.empty()) std::fprintf(to, "%s\n", line.trace.c_str());
    std::fflush(to);  // a crash leaves its last lines
  }

  // Keeps one older log, as rename replaces the last ".old". If the new one can't be opened, file
  // stays null and lines go to the terminal.
  static void BeginFile() {
    EndFile();
    std::rename(path.c_str(), (path + ".old").c_str());
    const int opened = open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    if (opened >= 0) file = fdopen(opened, "w");
  }

  static void EndFile() {
    if (file) std::fclose(std::exchange(file, nullptr));
  }
};

LogFile::LogFile(std::string path) {
  const std::lock_guard held(LogOutput::lock);
  LogOutput::path = std::move(path);
  LogOutput::BeginFile();
}

LogFile::~LogFile() {
  const std::lock_guard held(LogOutput::lock);
  LogOutput::EndFile();
}

namespace {

// An exception_ptr shows what it holds only when thrown again, so it must not be null.
LogLine LineOf(const std::exception_ptr& error) {
  try {
    std::rethrow_exception(error);
  } catch (const std::exception& thrown) {
    return {LogLevel::Exception, thrown.what(), StackTrace::Of(thrown)};
  } catch (...) {
    const std::string type = ReadableName(abi::__cxa_current_exception_type()->name());
    return {LogLevel::Exception, "Thrown without a text: " + type, ""};
  }
}

// A listener that fails can't be told to the listeners.
void Raise(const LogLine& line) {
  Log::OnLine.RaiseAll(
      [](const std::exception_ptr& error, std::string_view handler) {
        LogOutput::Write(
            {LogLevel::Error, "A listener to the log failed: " + std::string(handler) + ": " + LineOf(error).text, ""});
      },
      line);
}

void Write(LogLine line, bool isAdvice = false) {
  LogOutput::Write(line, isAdvice);
  if (MainThread::IsCurrent())
    Raise(line);
  else
    MainThread::Post([line = std::move(line)] { Raise(line); });
}

}  // namespace

void Log::Plain(std::string_view text) { Write({LogLevel::Plain, std::string(text), ""}); }
void Log::Warning(std::string_view text) { Write({LogLevel::Warning, std::string(text), ""}); }
void Log::Advise(std::string_view text, LogLevel level) { Write({level, std::string(text), ""}, true); }
void Log::Error(std::string_view text) { Write({LogLevel::Error, std::string(text), ""}); }
void Log::Exception(std::string_view text) { Write({LogLevel::Exception, std::string(text), StackTrace::Here()}); }
void Log::Exception(const std::exception_ptr& error) { Write(LineOf(error)); }

LogRecorder::LogRecorder() {
  const std::lock_guard held(LogOutput::lock);
  // Recorders form a stack and must end in the reverse order of their start.
  _outer = std::exchange(LogOutput::recorder, this);
}

LogRecorder::~LogRecorder() {
  const std::lock_guard held(LogOutput::lock);
  LogOutput::recorder = _outer;
}

std::vector<LogLine> LogRecorder::Lines() const {
  const std::lock_guard held(LogOutput::lock);
  return _lines;
}

bool LogRecorder::Contains(LogLevel level, std::string_view part) const {
  // Lines takes the lock and gives a copy, so the search runs without holding it.
  const auto lines = Lines();
  return std::any_of(lines.begin(), lines.end(), [&](const LogLine& line) {
    return line.level == level && line.text.find(part) != std::string::npos;
  });
}
