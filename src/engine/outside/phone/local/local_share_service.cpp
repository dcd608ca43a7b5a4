#include "engine/outside/phone/local/local_share_service.h"

#include "engine/outside/files.h"
#include "engine/outside/phone/local/phone_screen.h"
#include "engine/outside/picture_header.h"

LocalShareService::LocalShareService(Container& container) : _screen(container.Get<PhoneScreen>()) {}

// The file is read once: what is sent is what was shown, though the game may write the next one meanwhile.
void LocalShareService::Share(const Request& request, Callback<Reply> done) {
  if (request.File.empty()) return Offer(request, {}, done);
  if (!_reader) _reader.emplace();
  const auto file = std::make_shared<std::string>();
  _reader->Add([file, path = request.File] { *file = Files::Read(path).value_or(""); },
               [=, this](const std::exception_ptr&) {
                 if (!PictureHeader::Read(*file)) return done({Result::NotShared});
                 Offer(request, SharedBytes(file), done);
               });
}

void LocalShareService::Offer(const Request& request, const SharedBytes& picture, const Callback<Reply>& done) {
  _screen.Ask(
      {.Title = request.TargetApp.empty() ? _screen.Say("PHONE_SHARE")
                                          : _screen.Say("PHONE_SHARE_WITH", {request.TargetApp}),
       .Text = request.Text,
       .Picture = picture,
       .Yes = _screen.Say("PHONE_SHARE"),
       .No = _screen.Say("PHONE_CANCEL"),
       .Answered = {*this, [=, this](bool yes) { yes ? Send(request, picture, done) : done({Result::NotShared}); }}});
}

void LocalShareService::Send(const Request& request, const SharedBytes& picture, const Callback<Reply>& done) {
  std::vector<Outbox::File> files{{".txt", request.Text}};
  if (const auto header = PictureHeader::Read(picture))
    files.push_back({header->Format == PictureHeader::Kind::Png ? ".png" : ".jpg", std::string(picture)});
  _outbox.Put("share", std::move(files), {*this, [=, this](bool isWritten) {
                                            if (!isWritten) return done({Result::NotShared});
                                            Shared.push_back(request);
                                            done({Result::Shared, request.TargetApp});
                                          }});
}
