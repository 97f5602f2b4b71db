/*
 * Every line goes through `Write`, which offers it in turn to the terminal, the open file and the
 * listener. All three sit in one `Book` behind one lock, so lines from several threads don't mix,
 * and `Listen` and `WriteTo` swap their target under that same lock.
 */
#include "engine/base/Log.h"

#include <spdlog/logger.h>
#include <spdlog/sinks/basic_file_sink.h>
#include <spdlog/sinks/stdout_color_sinks.h>

#include <mutex>

#include "engine/base/Trace.h"

namespace Log {
namespace {

struct Book {
  std::recursive_mutex guard;  // a listener may log too
  // The `_st` sinks do no locking of their own; `guard` does it for them.
  spdlog::logger console{"console", std::make_shared<spdlog::sinks::stderr_color_sink_st>()};
  std::unique_ptr<spdlog::logger> file;
  Listener listener;

  Book() { console.set_pattern("%^%l%$: %v"); }
};

// Outlives every static object, which may log while it ends.
Book& TheBook() {
  static Book& book = *new Book;
  return book;
}

void Write(Level level, std::string_view text) {
  static constexpr spdlog::level::level_enum kLevels[] = {spdlog::level::info, spdlog::level::warn,
                                                          spdlog::level::err};
  Book& book = TheBook();
  std::scoped_lock lock(book.guard);
  auto spdlogLevel = kLevels[static_cast<int>(level)];
  // The terminal shows only what is wrong.
  if (level != Level::Info && !Trace::IsWriting()) book.console.log(spdlogLevel, text);
  if (book.file) book.file->log(spdlogLevel, text);
  // Calls a copy, since the listener may replace itself through `Listen` while it runs.
  if (Listener listener = book.listener) listener(level, text);
}

}  // namespace

void Info(std::string_view text) { Write(Level::Info, text); }
void Warning(std::string_view text) { Write(Level::Warning, text); }
void Error(std::string_view text) { Write(Level::Error, text); }

void Listen(Listener next) {
  Book& book = TheBook();
  std::scoped_lock lock(book.guard);
  book.listener = std::move(next);
}

void WriteTo(std::string_view path) {
  Book& book = TheBook();
  std::scoped_lock lock(book.guard);
  // Closed before the new one opens, so the same path can be given again. If opening fails, no
  // file is left.
  book.file.reset();
  if (path.empty()) return;
  try {
    bool startsAnew = true;
    auto sink = std::make_shared<spdlog::sinks::basic_file_sink_st>(std::string(path), startsAnew);
    book.file = std::make_unique<spdlog::logger>("file", std::move(sink));
    book.file->set_pattern("%H:%M:%S.%e %l: %v");
    book.file->flush_on(spdlog::level::info);
  } catch (const spdlog::spdlog_ex& fault) {
    // Logging with the lock still held works only because the guard is recursive.
    Warning(fault.what());
  }
}

}  // namespace Log
