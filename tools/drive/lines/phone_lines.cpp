#include <map>

#include "engine/core/errors.h"
#include "engine/outside/phone/local/local_rewarded_video_service.h"
#include "engine/scene/objects/scene.h"
#include "tools/drive/script.h"

namespace {

void SteerVideos(const std::string& word) {
  using enum LocalRewardedVideoService::Ending;
  static const std::map<std::string, LocalRewardedVideoService::Ending> endings{{"ok", Rewarded},
                                                                                {"close-first", ClosedFirst},
                                                                                {"skip", Skipped},
                                                                                {"fail", Failed},
                                                                                {"fail-only", FailedWithoutClose}};
  auto& videos = Scenes::App().Get<LocalRewardedVideoService>();
  if (word == "none") return videos.SetAvailable(false);
  if (!endings.contains(word)) throw InvalidOperationError("No video ends like this: " + word);
  videos.Next = endings.at(word);
  videos.SetAvailable(true);
}

void AddPhoneLines(Script& script) {
  script.Add("phone", "video ok|close-first|skip|fail|fail-only|none",
             "what the phone's services do from now on; a video lasts 3 s, and there is none in the first 10 s",
             [](const Words& words) {
               if (words[0] != "video") throw InvalidOperationError("The phone has no such service: " + words[0]);
               SteerVideos(words[1]);
             });
}

const Script::Lines phoneLines(AddPhoneLines);

}  // namespace
