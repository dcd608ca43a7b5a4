/*
 * Reads, completes and compares web addresses with curl's URL parser. Each function fills a Url of
 * its own, whose Take turns down what can't be parsed and every scheme but http and https.
 */
#include "engine/outside/web_address.h"

#include <curl/curl.h>

#include <memory>

#include "engine/core/data/text.h"

namespace {

class Url {
 public:
  // A second address is read as a reference from the first.
  bool Take(const std::string& address) {
    // Curl resolves a relative address against the one the handle already holds, which is how
    // Resolve works with two calls.
    if (curl_url_set(_url.get(), CURLUPART_URL, address.c_str(), CURLU_URLENCODE | CURLU_ALLOW_SPACE) != CURLUE_OK)
      return false;
    const std::string scheme = Part(CURLUPART_SCHEME);
    return scheme == "http" || scheme == "https";
  }

  std::string Whole() const { return Part(CURLUPART_URL); }
  std::string Site() const {
    // The default port is filled in, so https without a port equals https with 443.
    return Part(CURLUPART_SCHEME) + ' ' + ToLower(Part(CURLUPART_HOST)) + ' ' +
           Part(CURLUPART_PORT, CURLU_DEFAULT_PORT);
  }

 private:
  std::string Part(CURLUPart part, unsigned flags = 0) const {
    char* text = nullptr;
    curl_url_get(_url.get(), part, &text, flags);
    // Curl allocates the text and wants it back through curl_free. A missing part reads as empty.
    const std::unique_ptr<char, decltype(&curl_free)> owned(text, curl_free);
    return text ? text : "";
  }

  std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> _url{curl_url(), curl_url_cleanup};
};

}  // namespace

std::optional<std::string> WebAddress::Encode(const std::string& address) {
  Url url;
  return url.Take(address) ? std::optional(url.Whole()) : std::nullopt;
}

std::optional<std::string> WebAddress::Resolve(const std::string& page, const std::string& reference) {
  Url url;
  return url.Take(page) && url.Take(reference) ? std::optional(url.Whole()) : std::nullopt;
}

std::string WebAddress::Unescape(const std::string& part) {
  int size = 0;
  char* const text = curl_easy_unescape(nullptr, part.c_str(), static_cast<int>(part.size()), &size);
  const std::unique_ptr<char, decltype(&curl_free)> owned(text, curl_free);
  // The size is passed on because a decoded "%00" would otherwise end the text early.
  return {text, static_cast<std::size_t>(size)};
}

// An address that can't be read matches nothing, not even itself.
bool WebAddress::IsSameSite(const std::string& a, const std::string& b) {
  Url first, second;
  return first.Take(a) && second.Take(b) && first.Site() == second.Site();
}
