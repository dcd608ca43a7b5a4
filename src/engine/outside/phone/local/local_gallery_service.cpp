/*
 * The player's permission decides whether pictures become files. RequestPermission asks while
 * there is no answer, OpenAppSettings reverses the answer later, and both store it through
 * SetPermission. SaveImage never asks: without a granted permission it answers with nothing.
 */
#include "engine/outside/phone/local/local_gallery_service.h"

#include "engine/outside/files.h"
#include "engine/outside/phone/local/answer_later.h"
#include "engine/outside/phone/local/phone_screen.h"

LocalGalleryService::LocalGalleryService(Container& container) : _screen(container.Get<PhoneScreen>()) {}

void LocalGalleryService::SetPermission(Permission permission) {
  // An empty value means that the player hasn't answered yet, which false wouldn't tell from a
  // refusal.
  _kept.IsAllowed =
      permission == Permission::ShouldAsk ? std::nullopt : std::optional(permission == Permission::Granted);
  _file.NoteChange();
}

IGalleryService::Permission LocalGalleryService::GetPermission() const {
  if (!_kept.IsAllowed) return Permission::ShouldAsk;
  return *_kept.IsAllowed ? Permission::Granted : Permission::Denied;
}

void LocalGalleryService::RequestPermission(Callback<Permission> done) {
  // An answer once given is final here, so the question doesn't come back after a refusal; only
  // the settings page or SetPermission changes it.
  if (_kept.IsAllowed) return AnswerLater(done, GetPermission());
  _screen.Ask({.Title = _screen.Say("PHONE_ALLOW_PICTURES", {_screen.AppName()}),
               .Yes = _screen.Say("PHONE_ALLOW"),
               .No = _screen.Say("PHONE_DONT_ALLOW"),
               .Answered = {*this, [this, done](bool yes) {
                              SetPermission(yes ? Permission::Granted : Permission::Denied);
                              done(GetPermission());
                            }}});
}

void LocalGalleryService::OpenAppSettings() {
  const bool isGranted = GetPermission() == Permission::Granted;
  // A tap stores the opposite of what the page shows and opens the page anew, as its texts were
  // fixed when it was built: "allowed" becomes "not allowed", and the next tap turns it back.
  const auto change = [this, isGranted] {
    SetPermission(isGranted ? Permission::Denied : Permission::Granted);
    OpenAppSettings();
  };
  _screen.ShowPage({.Title = _screen.Say("PHONE_SETTINGS"),
                    .Text = _screen.Say("PHONE_SETTINGS_TEXT", {_screen.AppName()}),
                    .Rows = {{.Title = _screen.Say("PHONE_SAVE_PICTURES"),
                              .Text = _screen.Say(isGranted ? "PHONE_ALLOWED" : "PHONE_NOT_ALLOWED"),
                              .Tapped = {*this, change}}}});
}

void LocalGalleryService::SaveImage(SharedBytes png, const std::string& album, const std::string& fileName,
                                    Callback<std::optional<std::string>> done) {
  if (GetPermission() != Permission::Granted || IsFull) return AnswerLater(done, std::nullopt);
  const std::string path = Files::DataFolder() + "/gallery/" + album + "/" + fileName;
  if (!_writer) _writer.emplace();
  // The job holds its own path and png, since it runs after this call has returned. An exception
  // from the write reaches the second function as error and becomes an empty answer.
  _writer->Add([path, png] { Files::Write(path, png); },
               [path, done](const std::exception_ptr& error) { done(error ? std::nullopt : std::optional(path)); });
}
