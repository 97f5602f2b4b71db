/*
 * Serves HTTP over loopback sockets with one thread that lets guests in and one more for each
 * guest, which reads a single request, asks for the answer, carries it out and closes. One mutex
 * guards the requests, the guests and the closed flag, and is also held while the answer is made,
 * so answers come one at a time. To end, the destructor shuts the sockets down, which wakes the
 * waiting threads, and then joins them.
 */
#include "tests/publisher/TestServer.h"

#include <arpa/inet.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <mutex>
#include <set>
#include <stdexcept>
#include <thread>

namespace {

// Reads until the text holds `size` bytes; false when the other side has gone.
bool ReadTo(int socket, std::string& text, std::size_t size) {
  char part[4096];
  // One recv may bring more than was asked for. The surplus stays in the text, so callers must
  // pass the same text on to the next read.
  while (text.size() < size) {
    ssize_t count = recv(socket, part, sizeof part, 0);
    if (count <= 0) return false;
    text.append(part, static_cast<std::size_t>(count));
  }
  return true;
}

bool ReadRequest(int socket, TestServer::Request& request) {
  std::string text;
  std::size_t headEnd;
  while ((headEnd = text.find("\r\n\r\n")) == std::string::npos) {
    // Asking for one byte more than there is waits for the next portion, whatever its size.
    if (!ReadTo(socket, text, text.size() + 1)) return false;
  }
  std::size_t lineEnd = text.find("\r\n");
  std::size_t afterMethod = text.find(' ');
  request.method = text.substr(0, afterMethod);
  // The path lies between the first and the last space of the line: in "POST /a HTTP/1.1" these
  // are at 4 and 7, so two characters from 5 on.
  request.path = text.substr(afterMethod + 1, text.rfind(' ', lineEnd) - afterMethod - 1);
  // Each pass takes the line after lineEnd. The last header ends at headEnd, which ends the loop;
  // without headers it doesn't begin.
  while (lineEnd < headEnd) {
    std::size_t start = lineEnd + 2;
    lineEnd = text.find("\r\n", start);
    std::size_t colon = text.find(':', start);
    std::string name = text.substr(start, colon - start);
    // Header names may come in any case, and the lookup of content-length below needs one
    // spelling.
    for (char& letter : name) letter = static_cast<char>(std::tolower(letter));
    request.headers[name] = text.substr(colon + 2, lineEnd - colon - 2);
  }
  std::size_t size =
      request.headers.contains("content-length") ? std::stoul(request.headers["content-length"]) : 0;
  std::size_t bodyStart = headEnd + 4;
  // Part of the body may have come with the head, so the count includes what is already there.
  if (!ReadTo(socket, text, bodyStart + size)) return false;
  request.body = text.substr(bodyStart, size);
  return true;
}

}  // namespace

struct TestServer::Inside {
  std::function<Answer(const Request&)> answer;
  int door = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
  int port = 0;
  mutable std::mutex guard;
  std::vector<Request> requests;
  std::set<int> guests;
  bool closed = false;
  std::vector<std::jthread> threads;

  void Listen() {
    while (true) {
      int guest = accept4(door, nullptr, nullptr, SOCK_CLOEXEC);
      // Taken after accept, so that nobody is locked out while the door waits.
      std::scoped_lock lock(guard);
      if (guest < 0 || closed) return;
      guests.insert(guest);
      threads.emplace_back([this, guest] { Serve(guest); });
    }
  }

  void Serve(int guest) {
    Request request;
    if (ReadRequest(guest, request)) {
      // Held through the answer, which therefore must not call Requests(): that would wait for
      // this same mutex.
      std::unique_lock lock(guard);
      requests.push_back(request);
      Answer reply = answer(request);
      // Released before replying, or a guest that is kept waiting would hold up all others.
      lock.unlock();
      if (reply.manner == Manner::Answer) {
        std::string text =
            "HTTP/1.1 " + std::to_string(reply.status) +
            " Said\r\nConnection: close\r\nContent-Length: " + std::to_string(reply.body.size()) +
            (reply.location.empty() ? "" : "\r\nLocation: " + reply.location) + "\r\n\r\n" + reply.body;
        // Without MSG_NOSIGNAL a guest that has already gone could end the whole test process with
        // SIGPIPE.
        send(guest, text.data(), text.size(), MSG_NOSIGNAL);
      } else if (reply.manner == Manner::KeepWaiting) {
        char nothing;
        recv(guest, &nothing, 1, 0);  // until either side gives up
      }
    }
    std::scoped_lock lock(guard);
    // Both under one lock, so the destructor can't shut down a number that was closed and given
    // out again.
    guests.erase(guest);
    close(guest);
  }
};

TestServer::TestServer(std::function<Answer(const Request&)> answer) : _inside(std::make_unique<Inside>()) {
  _inside->answer = std::move(answer);
  // The port stays 0, which lets the system choose a free one; getsockname then tells which.
  sockaddr_in place{};
  place.sin_family = AF_INET;
  place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  socklen_t size = sizeof place;
  auto* address = reinterpret_cast<sockaddr*>(&place);
  if (bind(_inside->door, address, size) != 0 || listen(_inside->door, 64) != 0 ||
      getsockname(_inside->door, address, &size) != 0) {
    throw std::runtime_error("the test server can't open its door");
  }
  _inside->port = ntohs(place.sin_port);
  _inside->threads.emplace_back([this] { _inside->Listen(); });
}

TestServer::~TestServer() {
  {
    std::scoped_lock lock(_inside->guard);
    _inside->closed = true;
    shutdown(_inside->door, SHUT_RDWR);
    for (int guest : _inside->guests) shutdown(guest, SHUT_RDWR);
  }
  _inside->threads.front().join();  // lets nobody in any more, so the list of threads stays as it is
  // The lock is free again by now, as each Serve needs it to finish.
  for (std::size_t i = 1; i < _inside->threads.size(); ++i) _inside->threads[i].join();
  close(_inside->door);
}

std::string TestServer::Address() const { return "http://127.0.0.1:" + std::to_string(_inside->port); }

std::vector<TestServer::Request> TestServer::Requests() const {
  std::scoped_lock lock(_inside->guard);
  return _inside->requests;
}
