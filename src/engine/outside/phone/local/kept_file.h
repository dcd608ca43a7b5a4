#pragma once
#include <functional>
#include <optional>
#include <string>

#include "engine/core/data/json.h"
#include "engine/core/run/lifetime.h"
#include "engine/core/run/main_thread.h"

// Keeps a described record in a file of the data folder: read when this is made, written off the main thread, once
// for all changes of a frame and at the latest when this ends. It stands after its record among the members.
//
//   Progress _progress;
//   KeptFile _file{"progress.json", _progress};    ...    _file.NoteChange();
class KeptFile : public Tracked {
 public:
  template <class Record>
  KeptFile(const std::string& name, Record& record)
      : KeptFile(
            name, [&record](const std::string& text) { ReadJson(text, record); },
            [&record] { return WriteJson(record, JsonForm::Indented); }) {}
  ~KeptFile();

  void NoteChange();

 private:
  KeptFile(const std::string& name, const std::function<void(const std::string&)>& read,
           std::function<std::string()> toText);
  void Write();

  std::string _path;
  std::function<std::string()> _toText;
  bool _hasChanged = false, _isWriting = false;
  std::optional<BackgroundJobs> _writer;  // from the first change on
};
