/*
 * Runs each job in a forked child and gathers the outcomes in the parent. The child sends what its
 * job returned through a pipe and lets what it prints go into a temporary file. The parent waits
 * on the pipes of all running children, and the end of a pipe's data tells it that a child is
 * done. That child is then reaped and reported, and its place is free for the next job.
 */
#include "tools/Apart.h"

#include <poll.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <fstream>
#include <thread>

namespace {

constexpr rlim_t kLongest = 15 * 60;  // seconds of processor time, after which a job is taken to hang

struct Child {
  std::size_t index;
  pid_t process;
  int pipe;
  std::FILE* log;  // what it writes, shown only if it dies
  std::string told;
};

// Asked anew for each job, so that a long run makes way for others, and spreads when they have gone.
std::size_t AtOnce(std::size_t ours) {
  if (const char* jobs = std::getenv("WORKBENCH_JOBS")) return std::max(1, std::atoi(jobs));
  int cores = static_cast<int>(std::thread::hardware_concurrency());
  float average = 0;
  int busy = 0;  // at this moment, with this process and its children
  // The fourth field looks like "9/812", and reading stops at the slash. With 16 cores, 9 busy and
  // 4 jobs of ours, 9 - 1 - 4 = 4 are others, so 12 may run at once.
  std::ifstream("/proc/loadavg") >> average >> average >> average >> busy;
  int others = std::max(0, busy - 1 - static_cast<int>(ours));
  return std::max(2, cores - others);
}

// The end of what was written, which tells of the crash.
std::string TextOf(std::FILE* log) {
  constexpr long kMost = 12000;
  std::fseek(log, 0, SEEK_END);
  long size = std::ftell(log);
  std::string text(static_cast<std::size_t>(std::min(size, kMost)), ' ');
  std::fseek(log, size - static_cast<long>(text.size()), SEEK_SET);
  text.resize(std::fread(text.data(), 1, text.size(), log));
  return text;
}

Child Start(std::size_t index, const std::function<std::string(std::size_t)>& job) {
  int ends[2];
  std::FILE* log = std::tmpfile();
  if (!log || pipe(ends) != 0) throw std::runtime_error("no pipe");
  // Text still in the buffer would be copied into the child too, and could come out twice.
  std::fflush(stdout);
  pid_t process = fork();
  if (process < 0) throw std::runtime_error("no process");
  if (process > 0) {
    // If the parent kept this end, reading would never meet the end of the data, and children
    // started later would inherit it as well.
    close(ends[1]);
    return {index, process, ends[0], log};
  }
  close(ends[0]);
  dup2(fileno(log), STDOUT_FILENO);
  dup2(fileno(log), STDERR_FILENO);
  // SIGXCPU comes at the first limit, by which End tells a hang from a crash; a job that survives
  // it is killed five seconds later.
  rlimit limit{kLongest, kLongest + 5};
  setrlimit(RLIMIT_CPU, &limit);
  std::string trouble;
  try {
    trouble = job(index);
  } catch (const std::exception& fault) {
    trouble = fault.what();
  }
  if (write(ends[1], trouble.data(), trouble.size()) < 0) _exit(3);
  _exit(trouble.empty() ? 0 : 1);
}

JobResult End(const Child& child) {
  close(child.pipe);
  int status = 0;
  waitpid(child.process, &status, 0);
  JobResult result{WIFEXITED(status) && WEXITSTATUS(status) == 0, child.told};
  bool hangs = WIFSIGNALED(status) && WTERMSIG(status) == SIGXCPU;
  if (!result.isGood && result.told.empty())
    result.told = (hangs ? "it hangs:\n" : "it crashed:\n") + TextOf(child.log);
  std::fclose(child.log);
  return result;
}

}  // namespace

void RunApart(std::size_t count, const std::function<std::string(std::size_t)>& job,
              const std::function<void(std::size_t, const JobResult&)>& onDone) {
  std::vector<Child> running;
  for (std::size_t next = 0; next < count || !running.empty();) {
    for (std::size_t most = AtOnce(running.size()); next < count && running.size() < most;)
      running.push_back(Start(next++, job));
    std::vector<pollfd> waiting;
    for (const Child& child : running) waiting.push_back({child.pipe, POLLIN, 0});
    poll(waiting.data(), waiting.size(), -1);
    // Backwards, since erasing moves the later entries, and `waiting` must go on matching
    // `running` for those yet to be looked at.
    for (std::size_t i = running.size(); i-- > 0;) {
      if (!waiting[i].revents) continue;
      Child& child = running[i];
      char text[4096];
      if (ssize_t size = read(child.pipe, text, sizeof text); size > 0) {
        child.told.append(text, static_cast<std::size_t>(size));
        continue;
      }
      onDone(child.index, End(child));
      running.erase(running.begin() + static_cast<std::ptrdiff_t>(i));
    }
  }
}
