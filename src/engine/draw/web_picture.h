#pragma once
#include <memory>
#include <string>

#include "engine/core/run/callback.h"
#include "engine/draw/sprite.h"

class HttpClient;

// Pictures that anybody may have made. One is decoded only when it has at most 8 MB and its header says PNG or JPEG of
// at most 4096 pixels a side; for any other the answer, in a later frame, is none and a warning.
//
//   WebPicture::Download(_http, post.ImageURL, {*this, [this](auto sprite) { _picture->SetPicture(sprite); }});
namespace WebPicture {

using Answer = Callback<std::shared_ptr<const Sprite>>;
enum class Redirects { Anywhere, WithinSite };

void Download(HttpClient& http, const std::string& address, Answer then, Redirects redirects = Redirects::Anywhere);

}  // namespace WebPicture
