/*
 * Runs the game's server inside this process and lets its owner disturb it. The listener hands
 * each request to Serve, which remembers it, takes a matching fault, has Carry produce the reply
 * and then waits out the fault's delay. Carry chooses between content, pictures, pages, the shelf
 * site and the API. Listener threads and the owner's calls share the clock, the faults, the
 * waiting replies and the remembered requests, all under one lock. That lock is not held while a
 * reply is being made.
 */
#include "backend/backend.h"

#include <fnmatch.h>

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <filesystem>
#include <list>
#include <mutex>

#include "backend/backend_api.h"
#include "backend/content_folder.h"
#include "backend/event_schedule_files.h"
#include "backend/server_listener.h"
#include "backend/shelf_site.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"

using namespace std::chrono_literals;

namespace {

constexpr std::size_t RememberedBytes = 8 << 20;

// Remember adds this sum and later subtracts it, so it may count only what stays unchanged in a
// remembered request. Status is written later, but its size is part of the fixed sizeof.
std::size_t BytesOf(const Backend::Request& request) {
  std::size_t bytes = sizeof request + request.Path.size() + request.Body.size();
  for (const auto& header : request.Headers) bytes += sizeof header + header.first.size() + header.second.size();
  return bytes;
}

// Data folders mostly begin with ports of their own, and so keep them when several games run.
int PortFor(const std::string& dataFolder) {
  // Made absolute first, so that a relative path and its absolute form give the same number, from
  // 0 to 9999.
  return static_cast<int>(std::hash<std::string>()(std::filesystem::absolute(dataFolder).string()) % 10'000);
}

std::vector<Authored::EventCycle> OfferedEvents(const Authored& authored, const Backend::Options& options) {
  // No list means all events, while an empty list means none. An unknown name throws in Cycle and
  // so stops the server from starting.
  if (!options.Events) return authored.Events;
  std::vector<Authored::EventCycle> offered;
  for (const std::string& event : *options.Events) offered.push_back(authored.Cycle(event));
  return offered;
}

}  // namespace

struct Backend::Server {
  explicit Server(const Options& options);
  ~Server();

  ServerReply Serve(Request received, const ServerQuery& query, const HasClientGone& hasGone);
  ServerReply Carry(const Request& request, const ServerQuery& query);
  std::shared_ptr<Request> Remember(Request received);
  Fault TakeFault(const std::string& request);
  void Wait(double seconds, const HasClientGone& hasGone);
  DateTime Now() const { return Clock ? *Clock : DateTime::UtcNow(); }  // under the lock

  BackendApi Api;
  ContentFolder Content, Pictures, Pages;
  ShelfSite Site;
  // Its constructor takes Content and the events of Api, so both must be declared above it.
  EventScheduleFiles Schedule;

  std::mutex Lock;  // for what follows, down to the listener
  std::condition_variable Changed;
  std::optional<DateTime> Clock;
  std::list<Fault> Faults;
  std::list<DateTime> Due;  // of each reply that waits
  // Shared, because Serve still writes the status of a request that may have been dropped from
  // here meanwhile.
  std::deque<std::shared_ptr<Request>> Seen;
  std::size_t SeenBytes = 0;
  bool IsEnding = false;

  std::string Address;
  ServerListener Listener;  // ends first: its threads use all the rest
};

Backend::Server::Server(const Options& options)
    : Api(options.DataFolder, options.AuthoredFolder),
      Content(options.ContentFolder),
      Pictures(options.AuthoredFolder + "/pictures"),
      Pages(options.AuthoredFolder + "/pages"),
      Site(options.AuthoredFolder + "/site"),
      Schedule(Content, OfferedEvents(Api.Content(), options)),
      Listener(Api.Port() ? Api.Port() : PortFor(options.DataFolder), options.Key,
               [this](Request request, const ServerQuery& query, const HasClientGone& hasGone) {
                 return Serve(std::move(request), query, hasGone);
               }) {
  // The port is known only once the listener exists. The address must be complete before Start,
  // since Carry reads it without the lock.
  Address = "http://127.0.0.1:" + std::to_string(Listener.Port());
  Api.SetAddress(Address, Listener.Port());
  Listener.Start();
}

Backend::Server::~Server() {
  // Wakes the replies that wait, so that ending the listener needn't sit out their delays. The
  // lock is free again before the members are destroyed, which the woken threads need to leave
  // Wait.
  const std::lock_guard lock(Lock);
  IsEnding = true;
  Changed.notify_all();
}

ServerReply Backend::Server::Serve(Request received, const ServerQuery& query, const HasClientGone& hasGone) {
  const std::shared_ptr<Request> request = Remember(std::move(received));
  const Fault fault = TakeFault(request->Method + " " + request->Path);
  ServerReply reply;
  // A fault with a status, errors or a body replaces the reply, and the request is never carried
  // out. Errors alone go out with status 200. A lost request isn't carried out either, but a lost
  // reply is: the player's data changes though the client hears nothing.
  if (fault.Status || !fault.Errors.empty() || fault.Body)
    reply = {.Status = fault.Status ? fault.Status : 200,
             .Body = fault.Body.value_or("{\"errors\":" + WriteJson(fault.Errors) + "}")};
  else if (fault.Happens != Mishap::RequestLost)
    reply = Carry(*request, query);

  // The request has taken effect by now; only its reply is late.
  Wait(fault.Delay, hasGone);
  if (fault.Happens == Mishap::RequestLost || fault.Happens == Mishap::ReplyLost) return {.IsLost = true};
  reply.IsCutShort = fault.Happens == Mishap::ReplyCutShort;
  if (fault.Happens == Mishap::ReplyGarbled) {
    // Garbling reaches only what is in Body, so a reply that comes from a file must be read first.
    // Flipping all bits keeps the length: 0x61 becomes 0x9E.
    reply.ReadFile();
    for (char& byte : reply.Body) byte = static_cast<char>(~byte);
  }
  // Requests may be copying this request at the same moment. Lost replies returned above and leave
  // the status as it was.
  const std::lock_guard lock(Lock);
  request->Status = reply.Status;
  return reply;
}

ServerReply Backend::Server::Carry(const Request& request, const ServerQuery& query) {
  // Only the clock needs the lock. One time serves the whole request, even if SetClock is called
  // meanwhile.
  std::unique_lock lock(Lock);
  const DateTime now = Now();
  lock.unlock();

  const std::string_view path = request.Path;
  const auto file = [&](std::string_view root, const ContentFolder& folder) {
    return folder.Read(path.substr(root.size()), request.Header("Range"));
  };
  if (request.Method == "GET" && path == "/")
    return {.Body = "The server is awake. Most of the dogs aren't.\n", .Type = "text/plain"};
  if (constexpr std::string_view Root = "/content/"; request.Method == "GET" && path.starts_with(Root)) {
    // Files that depend on the date come before those of the same path in the content folder.
    auto dated = Schedule.Read(path.substr(Root.size()), now.ToUnixSeconds());
    return dated ? std::move(*dated) : file(Root, Content);
  }
  if (request.Method == "GET" && path.starts_with("/pictures/")) return file("/pictures/", Pictures);
  if (constexpr std::string_view Root = "/pages/"; request.Method == "GET" && path.starts_with(Root)) {
    // "de-DE,de;q=0.9" gives "de", so "/pages/help.html" is first looked for as "de/help.html".
    // Only the first language counts, and any status but 404 is final.
    const std::string language = request.Header("Accept-Language").substr(0, 2);
    ServerReply own = Pages.Read(language + "/" + std::string(path.substr(Root.size())), request.Header("Range"));
    return own.Status == 404 ? file(Root, Pages) : std::move(own);  // English stands in for all others
  }
  if (constexpr std::string_view Root = "/shelf"; request.Method == "GET" && path.starts_with(Root))
    return Site.Read(Address, path.substr(Root.size()), query, Api.Content().NewsAt(now.ToUnixSeconds()));

  // Whatever matched no path above goes to the API, including requests to those paths with a
  // method other than GET.
  BackendApi::Reply reply = Api.Answer(request, now);
  return {.Status = reply.Status, .Body = std::move(reply.Body)};
}

std::shared_ptr<Backend::Request> Backend::Server::Remember(Request received) {
  auto request = std::make_shared<Request>(std::move(received));
  const std::lock_guard lock(Lock);
  Seen.push_back(request);
  SeenBytes += BytesOf(*request);
  // Drops the oldest until the rest fits. A request larger than the whole limit drops itself too,
  // which leaves the sum at 0 and ends the loop before an empty queue is read.
  for (; SeenBytes > RememberedBytes; Seen.pop_front()) SeenBytes -= BytesOf(*Seen.front());
  return request;
}

Backend::Fault Backend::Server::TakeFault(const std::string& request) {
  const std::lock_guard lock(Lock);
  // The first match in order of adding wins. Without flags, * also matches slashes, so "POST *"
  // covers every path.
  const auto fault = std::ranges::find_if(
      Faults, [&](const Fault& known) { return fnmatch(known.Requests.c_str(), request.c_str(), 0) == 0; });
  if (fault == Faults.end()) return {};
  Fault taken = *fault;
  // A fault with Times 2 serves two requests and is then erased, hence the copy above. With 0 it
  // stays until ClearFaults.
  if (fault->Times > 0 && --fault->Times == 0) Faults.erase(fault);
  return taken;
}

void Backend::Server::Wait(double seconds, const HasClientGone& hasGone) {
  if (seconds <= 0) return;
  std::unique_lock lock(Lock);
  // A list keeps this iterator valid while other replies come and go, and lets ClearFaults move
  // the due time.
  const auto due = Due.insert(Due.end(), Now().AddSeconds(seconds));
  while (!IsEnding && *due > Now() && !hasGone()) Changed.wait_for(lock, 5ms);
  Due.erase(due);
}

Backend::Backend(const Options& options) {
  Options complete = options;
  if (complete.AuthoredFolder.empty()) complete.AuthoredFolder = AUTHORED_FOLDER;
  _server = std::make_unique<Server>(complete);
}
Backend::~Backend() = default;

const std::string& Backend::Address() const { return _server->Address; }

void Backend::Add(Fault fault) {
  const std::lock_guard lock(_server->Lock);
  _server->Faults.push_back(std::move(fault));
}

void Backend::ClearFaults() {
  const std::lock_guard lock(_server->Lock);
  _server->Faults.clear();
  // Replies already waiting have taken their fault, so they are released by making them overdue.
  // The rest of their fault still happens.
  std::ranges::fill(_server->Due, DateTime::MinValue());
  _server->Changed.notify_all();
}

void Backend::SetClock(DateTime now) {
  const std::lock_guard lock(_server->Lock);
  // Time stands still at this moment until the next call.
  _server->Clock = now;
  _server->Changed.notify_all();
}

int Backend::LateReplies() const {
  const std::lock_guard lock(_server->Lock);
  // A reply that is due but whose thread hasn't woken yet is no longer counted.
  return static_cast<int>(
      std::ranges::count_if(_server->Due, [now = _server->Now()](DateTime due) { return due > now; }));
}

std::vector<Backend::Request> Backend::Requests() const {
  const std::lock_guard lock(_server->Lock);
  std::vector<Request> requests;
  for (const auto& request : _server->Seen) requests.push_back(*request);
  return requests;
}

void Backend::ForgetRequests() {
  const std::lock_guard lock(_server->Lock);
  _server->Seen.clear();
  _server->SeenBytes = 0;
}

std::string Backend::Request::Header(std::string_view name) const {
  // HTTP header names ignore case. If a name occurs twice, the first one counts.
  const auto header =
      std::ranges::find_if(Headers, [&](const auto& known) { return EqualsIgnoreCase(known.first, name); });
  return header == Headers.end() ? "" : header->second;
}
