#pragma once
#include <filesystem>
#include <functional>
#include <string>
#include <utility>
#include <vector>

// Requests over HTTP and HTTPS. Certificates are always checked.
namespace Http {

struct Request {
  std::string method = "GET";
  std::string address = {};
  std::vector<std::pair<std::string, std::string>> headers = {};
  std::string body = {};
  double timeoutSeconds = 30;
  bool http2 = false;  // asks for version 2.0 instead of 1.1, over HTTPS
};

struct Reply {
  int status = 0;  // 0 when no answer came
  std::string body;
  std::string error;  // why no answer came; empty when one did
  bool IsGood() const { return error.empty() && status >= 200 && status < 300; }
};

// Waits for the answer: for worker threads only.
Reply Send(const Request& request);

// Fetches a file of at most 16 MB without holding up the game: writes beside `goal` and renames. Any thread
// may ask; both functions are called on the main thread. `onDone` gets an empty text when the file is there,
// otherwise the reason.
void Download(std::string address, std::filesystem::path goal, std::function<void(float)> onProgress,
              std::function<void(const std::string&)> onDone);

// Ends every open request, and returns when no download runs any more; later ones fail at once. Called when
// the app quits.
void AbortAll();
// Takes requests again, for a game that starts anew in the same program.
void Allow();
// Hands what has finished to the main thread. The engine calls it once a frame.
void Update();

}  // namespace Http
