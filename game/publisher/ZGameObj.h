#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/scene/World.h"
#include "game/publisher/Sequence.h"
#include "game/publisher/ZEvent.h"
#include "game/publisher/ZSingleton.h"

// A service that takes part in the start of the publisher layer: its routine runs to its end before the next.
class IZInit {
 public:
  virtual ~IZInit() = default;
  virtual Sequences::Routine Init() = 0;
};

// Told before the game continues.
class IPioneerService {
 public:
  virtual ~IPioneerService() = default;
  virtual void OnPreContinue() = 0;
};

// Told after the game has stopped.
class ITerminalService {
 public:
  virtual ~ITerminalService() = default;
  virtual void OnPostStop() = 0;
};

// The services of each kind, in the order in which they are told.
class ZGenerics {
 public:
  template <class Interface>
  using Maker = std::function<std::shared_ptr<Interface>()>;

  template <class Interface>
  static void Add(Maker<Interface> maker) {
    Makers<Interface>().push_back(std::move(maker));
  }
  // New ones at each call. One that can't be made is left out.
  template <class Interface>
  static std::vector<std::shared_ptr<Interface>> GetInstances() {
    std::vector<std::shared_ptr<Interface>> services;
    for (const auto& maker : Makers<Interface>()) {
      try {
        services.push_back(maker());
      } catch (const std::exception&) {
      }
    }
    return services;
  }

 private:
  template <class Interface>
  static std::vector<Maker<Interface>>& Makers() {
    return ZSingleton<std::vector<Maker<Interface>>>::Instance();
  }
};

// The publisher layer's place in the world: an object that outlives all scenes. It turns pause, loss of focus
// and the end of the app into one stop, and what follows into one continue.
class ZGameObj : public Component {
 public:
  // Made on first use.
  static ZGameObj& Instance();
  // The component of this type on the same object.
  template <class T>
  static T& AddIfNotExist() {
    return Instance().Object().GetOrAdd<T>();
  }

  static ZEvent& OnGameStop();
  static ZEvent& OnGameContinue();
  static ZEvent& OnUpdate();  // once a frame
  static bool ApplicationRunning();

  // Advances the sequence once a frame until it has ended; the first time inside this call.
  void RunSequence(std::shared_ptr<Sequences::Sequence> sequence);
  // Calls the function when the engine's wait is over.
  void RunAfter(Sequences::YieldInstruction instruction, std::function<void()> function);

  void OnWake() override;
  void OnFrame() override;
  void OnAppFocus(bool focused) override;
  void OnAppPause(bool paused) override;
  void OnAppQuit() override;

 private:
  void CheckGameStop();
  void CheckGameContinue();
  Task Advance(std::shared_ptr<Sequences::Sequence> sequence);
  Task WaitFor(Sequences::YieldInstruction instruction, std::function<void()> function);

  bool _gameStop = false;
  std::optional<std::vector<std::shared_ptr<IPioneerService>>> _pioneerServices;
  std::optional<std::vector<std::shared_ptr<ITerminalService>>> _terminalServices;

  BOOST_DESCRIBE_CLASS(ZGameObj, (Component), (), (), ())
};
