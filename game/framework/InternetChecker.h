#pragma once
#include "game/framework/MonoSingleton.h"

namespace Framework {

// Tells when the network comes and goes, while somebody runs its check.
class InternetChecker : public MonoSingleton<InternetChecker> {
 public:
  static inline Event<bool> OnStatusChanged;

  bool InternetStatus() const { return _internetStatus; }
  // Looks once a second of real time, for ever.
  Task CRInternetCheck();

 private:
  void SetInternetStatus(bool status);

  bool _internetStatus = false;

  BOOST_DESCRIBE_CLASS(InternetChecker, (MonoSingleton<InternetChecker>), (), (), ())
};

}  // namespace Framework
