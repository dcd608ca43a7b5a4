/*
 * Steers the local versions of the phone's services and reports what the game told them. With
 * words, Steer picks a function by the first one, and that function mostly maps the second to a
 * setting through Choose. Without words, Report reads the records of the same services and puts
 * them into lines. The services come from the app's container, not from the current scene's.
 * Opened addresses are gathered by a wrapper around the device's browser, which is set up when the
 * command is registered.
 */
#include <map>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/outside/device.h"
#include "engine/outside/phone/local/local_apple_sign_in_service.h"
#include "engine/outside/phone/local/local_facebook_service.h"
#include "engine/outside/phone/local/local_gallery_service.h"
#include "engine/outside/phone/local/local_games_service.h"
#include "engine/outside/phone/local/local_help_centre_service.h"
#include "engine/outside/phone/local/local_notification_service.h"
#include "engine/outside/phone/local/local_rewarded_video_service.h"
#include "engine/outside/phone/local/local_share_service.h"
#include "engine/outside/phone/local/local_web_view.h"
#include "engine/scene/objects/scene.h"
#include "tools/drive/script.h"

namespace {

template <class Service>
Service& Phone() {
  return Scenes::App().Get<Service>();
}

// Maps the word at index to its meaning, or throws an error that lists the words it knows. The map
// sorts its keys, so for videos the list reads close-first, fail, fail-only, none, ok, skip.
template <class Meaning>
Meaning Choose(const Words& words, std::size_t index, const std::map<std::string, Meaning>& choices) {
  // The size is tested first, so a missing word gets the same answer as an unknown one.
  if (index < words.size() && choices.contains(words[index])) return choices.at(words[index]);
  std::vector<std::string> known;
  for (const auto& choice : choices) known.push_back(choice.first);
  throw InvalidOperationError("One of these has to follow: " + Join(known, ", "));
}

// --- what comes next

void SteerVideos(const Words& words) {
  using enum LocalRewardedVideoService::Ending;
  auto& videos = Phone<LocalRewardedVideoService>();
  const auto ending = Choose<std::optional<LocalRewardedVideoService::Ending>>(words, 1,
                                                                               {{"ok", Rewarded},
                                                                                {"close-first", ClosedFirst},
                                                                                {"skip", Skipped},
                                                                                {"fail", Failed},
                                                                                {"fail-only", FailedWithoutClose},
                                                                                {"none", std::nullopt}});
  // The word none has no ending: it leaves Next as it was and only makes videos unavailable. Each
  // of the other words sets Next and makes them available again, so ok is enough to undo none.
  if (ending) videos.Next = *ending;
  videos.SetAvailable(ending.has_value());
}

void SteerNotifications(const Words& words) {
  using enum INotificationService::Permission;
  Phone<LocalNotificationService>().SetPermission(
      Choose<INotificationService::Permission>(words, 1, {{"ask", Pending}, {"allow", Allowed}, {"deny", Denied}}));
}

void SteerGames(const Words& words) {
  using enum IGamesService::SignInStatus;
  Phone<LocalGamesService>().SetSignInAnswer(
      Choose<IGamesService::SignInStatus>(words, 1, {{"ok", Success}, {"fail", InternalError}, {"cancel", Cancelled}}));
}

void SteerSignIn(const Words& words) {
  using enum LocalSignIn::Choice;
  // One choice serves both services. The assignment runs from right to left: the Apple service is
  // set first, then the Facebook service gets the same value.
  Phone<LocalFacebookService>().Player = Phone<LocalAppleSignInService>().Player =
      Choose<LocalSignIn::Choice>(words, 1, {{"ask", Ask}, {"ok", GoOn}, {"cancel", Cancel}});
}

void SteerGallery(const Words& words) {
  using enum IGalleryService::Permission;
  // Both allow and full grant the permission; they differ only in the flag set below.
  Phone<LocalGalleryService>().SetPermission(Choose<IGalleryService::Permission>(
      words, 1, {{"ask", ShouldAsk}, {"allow", Granted}, {"deny", Denied}, {"full", Granted}}));
  // Choose has thrown already if the second word is missing, so words[1] exists here. A choice
  // other than full sets the flag back to false.
  Phone<LocalGalleryService>().IsFull = words[1] == "full";
}

// Replaces the whole list instead of adding to it, so apps without a package leaves none
// installed. Word 0 is the service's name, which is why the copy starts at 1.
void SteerApps(const Words& words) { Phone<LocalShareService>().InstalledApps = {words.begin() + 1, words.end()}; }

void SteerHelp(const Words& words) {
  Phone<LocalHelpCentreService>().SetInitialised(Choose<bool>(words, 1, {{"on", true}, {"off", false}}));
}

void SteerWeb(const Words& words) {
  using enum LocalWebViewService::Behaviour;
  auto& web = Phone<LocalWebViewService>();
  const auto next = Choose<std::optional<LocalWebViewService::Behaviour>>(
      words, 1, {{"ok", Works}, {"silent", Silent}, {"crash", Crashes}, {"post", std::nullopt}});
  // The word post stands for a message, not a behaviour: the text from word 2 on is handed over at
  // once, and Next stays as it was.
  if (!next) return web.OnPost(words.From(2));
  web.Next = *next;
  // A crash is raised right away, besides being kept in Next.
  if (next == Crashes) web.OnCrash();
}

void Steer(const Words& words) {
  // The map's values are functions, so Choose also rejects an unknown service with a list of the
  // known ones. The chosen function gets all the words and reads its own from index 1 on: for web
  // crash, word 0 picks SteerWeb and word 1 picks Crashes.
  Choose<void (*)(const Words&)>(words, 0,
                                 {{"video", SteerVideos},
                                  {"notifications", SteerNotifications},
                                  {"games", SteerGames},
                                  {"signin", SteerSignIn},
                                  {"gallery", SteerGallery},
                                  {"apps", SteerApps},
                                  {"help", SteerHelp},
                                  {"web", SteerWeb}})(words);
}

// --- what the services were told

std::string Report(const std::vector<std::string>& opened) {
  // Nothing is cleared in this function, so a report repeats what earlier ones told, unlike the
  // log command. The lines are grouped by service in a fixed order, and a service without records
  // adds none, except for the app key.
  const auto& videos = Phone<LocalRewardedVideoService>().Told;
  std::vector<std::string> lines{"app key: " + videos.AppKey};
  for (const auto& [key, value] : videos.MetaData) lines.push_back(key + ": " + value);
  for (const std::string& placement : videos.Placements) lines.push_back("placement: " + placement);
  // FireTime counts Unix seconds and is told in local time.
  for (const auto& due : Phone<LocalNotificationService>().GetScheduled())
    lines.push_back(Format("notification: {0} {1}: {2}",
                           {DateTime::FromUnixSeconds(due.FireTime).ToLocalTime().ToString("s"), due.Title, due.Text}));
  const auto& games = Phone<LocalGamesService>();
  // Only achievements with some progress are listed; an entry at 0 percent is left out.
  for (const auto& entry : games.GetEntries())
    if (const double percent = games.GetPercent(entry.Id); percent > 0)
      lines.push_back(Format("achievement: {0} ({1}) {2} %", {entry.Title, entry.Id, percent}));
  for (const auto& share : Phone<LocalShareService>().Shared)
    lines.push_back(Format("share: {0} | {1} | {2}", {share.Text, share.File, share.TargetApp}));
  for (const auto& ticket : Phone<LocalHelpCentreService>().Sent)
    lines.push_back("ticket: " + ticket.Question + ' ' + WriteJson(ticket.HiddenFields));
  for (const std::string& address : Phone<LocalWebViewService>().Requested) lines.push_back("loaded: " + address);
  for (const std::string& address : opened) lines.push_back("opened: " + address);
  return Join(lines, "\n");
}

void AddPhoneLines(Script& script) {
  // Shared by the browser's wrapper and the command, since both are used after this function has
  // returned.
  const auto opened = std::make_shared<std::vector<std::string>>();
  // The capture copies the present browser before the assignment replaces it. The wrapper notes
  // the address and then passes it on to that copy, so addresses still open as before; looking up
  // Browser at call time instead would make the wrapper call itself.
  Device::Current().Browser = [opened, browser = Device::Current().Browser](const std::string& address) {
    opened->push_back(address);
    browser(address);
  };
  // Steer returns nothing, so the steering branch yields "ok" after it, and both branches give a
  // text. A wrong word throws inside Steer, and then no "ok" is returned.
  script.Add("phone", "[SERVICE] [WORD...]",
             "alone, what the phone's services were told; else what they do from now on:\n"
             "  video ok|close-first|skip|fail|fail-only|none   (5 s long, none in the first 10 s)\n"
             "  games ok|fail|cancel   (the silent sign-in; after fail the manual one asks, after cancel it doesn't)\n"
             "  notifications ask|allow|deny, signin ask|ok|cancel, gallery ask|allow|deny|full\n"
             "  apps PACKAGE..., help on|off, web ok|silent|crash, web post TEXT",
             [opened](const Words& words) { return words.empty() ? Report(*opened) : (Steer(words), "ok"); });
}

const Script::Lines phoneLines(AddPhoneLines);

}  // namespace
