#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

// A real HTTP server on this machine. It records what comes in and answers as the test says.
class TestServer {
 public:
  struct Request {
    std::string method;
    std::string path;
    std::map<std::string, std::string> headers;  // names in lower case
    std::string body;
  };
  enum class Manner { Answer, HangUp, KeepWaiting };
  struct Answer {
    int status = 200;
    std::string body = {};
    Manner manner = Manner::Answer;
    std::string location = {};  // where a 301 leads
  };

  // `answer` is called on the server's own threads, one request at a time.
  explicit TestServer(std::function<Answer(const Request&)> answer);
  ~TestServer();

  // "http://127.0.0.1:41234"
  std::string Address() const;
  // What came in so far, whatever the answer was.
  std::vector<Request> Requests() const;

 private:
  struct Inside;
  std::unique_ptr<Inside> _inside;
};
