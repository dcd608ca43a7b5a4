/*
 * Picks a title and a text by the kind of failure and shows them in a message box, or the bare
 * error if anything goes wrong on the way.
 */
#include "app/roof/start_failure.h"

#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/draw/message_box.h"
#include "engine/outside/device.h"
#include "engine/outside/disk_room.h"
#include "engine/outside/packed_files.h"
#include "utility/serializable/serializable_dictionary.h"

namespace {

SerializableStringDictionary ReadTexts() {
  const auto read = [](SystemLanguage language) {
    return PackedFiles::Resources()->Read(Format("localisation/Core_{0}", {NameOf(language)}));
  };
  const SharedBytes own = read(Device::Current().Language);
  SerializableStringDictionary texts;
  // Without texts in the device's language the English ones are read.
  ReadJson(own ? own : read(SystemLanguage::English), texts);
  return texts;
}

std::string KeyFor(const std::exception& error) {
  if (dynamic_cast<const StartFailure::AlreadyRunning*>(&error)) return "START_RUNNING";
  return DiskRoom::IsLeft() ? "START_FAILED" : "NO_ROOM";
}

}  // namespace

void StartFailure::Show(const std::exception& error) try {
  const SerializableStringDictionary texts = ReadTexts();
  const std::string key = KeyFor(error);
  // AlreadyRunning, for one, leads to START_RUNNING_TITLE and START_RUNNING_DESC. A key without a
  // text throws here and ends in the catch below.
  ShowMessageBox(texts.GetValue(key + "_TITLE").value(),
                 Replace(texts.GetValue(key + "_DESC").value(), "{0}", error.what()));
} catch (const std::exception&) {  // the texts themselves may be what is missing
  ShowMessageBox("Hollowmere", error.what());
}
