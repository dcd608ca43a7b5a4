/*
 * Turns the path of a page into its HTML. Read takes a language off the front of the path and
 * hands the rest to a Writer made for that one request, which chooses the page, gathers its values
 * and fills patterns from the inside out: pieces, then the page, then the frame around it. A path
 * that names no page becomes a 404.
 */
#include "backend/shelf_site.h"

#include <algorithm>
#include <optional>

#include "engine/core/data/text.h"
#include "engine/outside/files.h"

namespace {

using Values = std::map<std::string, std::string>;

std::string Escaped(std::string text) {
  // The ampersand has to come first. Otherwise the "&" of the entities put in here would be
  // escaped again, and "<" would end as "&amp;lt;".
  for (const auto& [sign, entity] :
       {std::pair{"&", "&amp;"}, {"<", "&lt;"}, {">", "&gt;"}, {"\"", "&quot;"}, {"'", "&#39;"}})
    text = Replace(text, sign, entity);
  return text;
}

// Those that the games ask for. Where there are no words in one, its pages are English.
bool IsLanguage(std::string_view step) {
  // English isn't among them because it has no step of its own: /en/home is read as a page of two
  // steps, and there is none.
  constexpr std::string_view Languages[] = {"fr", "it", "de", "es", "zh-cn", "ja", "ko"};
  return std::ranges::count(Languages, step) > 0;
}

// Writes the pages for one request.
class Writer {
 public:
  // The title decides for the whole language: if words.json has none in it, everything is written
  // in English.
  Writer(std::string folder, std::string server, const std::string& language, const ServerQuery& query)
      : _folder(std::move(folder)),
        _server(std::move(server)),
        _words(Document::Parse(File("words.json"))),
        _language(_words["title"][language].Exists() ? language : "en"),
        _query(query) {}

  // Empty when the path names no page. The names of the patterns are all written out in this
  // class, so no step of an address becomes part of a file name.
  std::optional<std::string> Page(const std::vector<std::string>& path, const std::vector<Authored::Post>& news) const {
    const std::string page = Join(path, "/");
    if (page.empty()) return Framed("root", {});
    if (page == "home") return Framed("home", {{"games", Games()}});
    if (page == "news") return Framed("news", {{"posts", Posts(news)}});
    if (page == "about" || page == "subscribe") return Framed(page, {});
    // A topic has a page if words.json lists its id under its kind.
    if (path.size() != 2 || !_words[path[0]][path[1]].Exists()) return std::nullopt;
    if (path[0] == "games") return Framed("game", Topic("games", path[1]));
    if (path[0] == "corners") return Framed("corner", Topic("corners", path[1]));
    return std::nullopt;
  }

 private:
  std::string Framed(const std::string& page, const Values& values) const {
    return Filled("frame", {{"page", page}, {"language", _language}, {"content", Filled(page, values)}});
  }

  // The query lists names, not ids, with commas between them. They are compared with the names in
  // the language of the page, so a name from another language finds nothing.
  std::string Games() const {
    const auto asked = _query.find("unclaimed");
    const auto unclaimed = Split(asked == _query.end() ? "" : asked->second, ",");
    std::string games;
    for (const std::string& id : _words["games"].Names())
      if (const Values game = Topic("games", id); std::ranges::count(unclaimed, game.at("name")))
        games += Filled("pieces/game", game);
    return games.empty() ? Filled("pieces/no-games", {}) : games;
  }

  std::string Posts(const std::vector<Authored::Post>& news) const {
    std::string posts;
    for (const Authored::Post& post : news) {
      // The text in the page's language, or else the post's first one. A post without texts makes
      // at(0) throw.
      const auto own = std::ranges::find(post.Texts, _language, &Authored::Post::Text::Language);
      const Authored::Post::Text& text = own == post.Texts.end() ? post.Texts.at(0) : *own;
      Values values{{"name", text.Title},
                    {"text", text.Body},
                    {"date", post.Date},
                    {"file", post.Picture},
                    {"address", post.LinkAt(_server)}};
      // The pieces are filled from the values gathered so far and then become values of the post.
      // What is missing is set to an empty text, as Filled would look up an absent name in
      // words.json.
      values["picture"] = post.Picture.empty() ? "" : Filled("pieces/picture", values);
      values["link"] = post.Link.empty() ? "" : Filled("pieces/link", values);
      posts.insert(0, Filled("pieces/post", values));  // the newest first
    }
    return posts;
  }

  // The texts by language and the name stand side by side in one record, so the topic itself is
  // read like a word.
  Values Topic(const std::string& kind, const std::string& id) const {
    const Document& topic = _words[kind][id];
    return {{"id", id}, {"name", Said(topic["name"])}, {"text", Said(topic)}};
  }

  // Words that differ by language are a record with a text for each; a plain text serves for all.
  std::string Said(const Document& words) const {
    return words.IsRecord() ? words[_language].AsText() : words.AsText();
  }

  // In one pass: what is put in is never read for places.
  std::string Filled(const std::string& file, Values values) const {
    // Links that start with this stay in the reader's language: with "fr" it ends in /shelf/fr, in
    // English in /shelf.
    values["site"] = _server + "/shelf" + (_language == "en" ? "" : "/" + _language);
    const std::string pattern = File(file + ".html");
    std::string html;
    std::size_t done = 0;
    // In "Hi {{name}}!" open is 3 and close 9, so the name is the 4 characters from 5 on, and done
    // moves to 11, where "!" is left for the end. With three braces close is the first two of the
    // closing ones, and done still passes the third.
    for (std::size_t open; (open = pattern.find("{{", done)) != pattern.npos;) {
      const std::size_t braces = pattern[open + 2] == '{' ? 3 : 2, close = pattern.find("}}", open);
      // Without an end to the place, the rest goes out as it stands.
      if (close == pattern.npos) break;
      const std::string name = pattern.substr(open + braces, close - open - braces);
      const std::string value = values.contains(name) ? values[name] : Said(_words[name]);
      html += pattern.substr(done, open - done) + (braces == 3 ? value : Escaped(value));
      done = close + braces;
    }
    return html + pattern.substr(done);
  }

  std::string File(const std::string& name) const { return Files::Read(_folder + "/" + name).value(); }

  // The order of these counts, since members are initialized in it: File needs _folder to read
  // _words, and _language is chosen by _words.
  std::string _folder, _server;
  Document _words;
  std::string _language;
  // Only referred to, so the query has to outlive the writer.
  const ServerQuery& _query;
};

}  // namespace

ServerReply ShelfSite::Read(const std::string& server, std::string_view path, const ServerQuery& query,
                            const std::vector<Authored::Post>& news) const {
  // Asked first, because the Writer reads this file as soon as it is made.
  if (!Files::Exists(_folder + "/words.json")) return {.Status = 404};
  auto steps = Split(path, "/", false);
  std::string language = "en";
  // Of fr/games/ID, "fr" is taken off and games/ID remains. If nothing remains, the page is the
  // root.
  if (!steps.empty() && IsLanguage(steps[0])) {
    language = steps[0];
    steps.erase(steps.begin());
  }
  auto page = Writer(_folder, server, language, query).Page(steps, news);
  if (!page) return {.Status = 404};
  return {.Body = std::move(*page), .Type = "text/html; charset=utf-8"};
}
