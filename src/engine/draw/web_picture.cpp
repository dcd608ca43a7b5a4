/*
 * Fetches a picture over HTTP and hands it to Texture::Load, with Checked in the place of the file
 * reader. So the checks run on the decoding thread, before the decoder sees the bytes, and what
 * they throw becomes the warning and the empty answer.
 */
#include "engine/draw/web_picture.h"

#include "engine/core/log/errors.h"
#include "engine/outside/http.h"
#include "engine/outside/picture_header.h"
#include "engine/outside/web_address.h"

namespace {

constexpr uint32_t MostPixelsASide = 4096;

SharedBytes Checked(const std::shared_ptr<const HttpReply>& reply, bool isWelcome) {
  if (!reply->IsSuccess()) throw InvalidDataError(reply->Status ? std::to_string(reply->Status) : reply->Error);
  if (!isWelcome) throw InvalidDataError("It comes from another site");
  const auto header = PictureHeader::Read(reply->Body);
  if (!header) throw InvalidDataError("It is neither PNG nor JPEG");
  if (std::max(header->Width, header->Height) > MostPixelsASide) throw InvalidDataError("It is too large");
  return {reply->Body, reply};
}

}  // namespace

void WebPicture::Download(HttpClient& http, const std::string& address, Answer then, Redirects redirects) {
  const auto decode = [=](HttpReply received) {
    if (!then) return;
    const auto reply = std::make_shared<const HttpReply>(std::move(received));
    const bool isWelcome = redirects == Redirects::Anywhere || WebAddress::IsSameSite(address, reply->Url);
    // The address stands where a file's name would: the reader takes the bytes from the reply, and
    // the address just names the picture in the warning.
    Texture::Load(
        address, [=](const std::string&) { return Checked(reply, isWelcome); },
        [then](std::shared_ptr<Texture> texture) { then(texture ? Sprite::Of(std::move(texture)) : nullptr); });
  };
  http.Send({.Url = WebAddress::Encode(address).value_or(""), .MostBytes = MostWebBytes}, decode);
}
