/*
 * Wraps log lines in a colour tag before they go to Log. The concrete logger passes itself as T,
 * so the static calls can reach its one instance through T::Instance() and ask it for the colour:
 * CoreLogger::Info("ready") writes "<color=#ecbd77> ready </color>".
 */
#pragma once
#include <optional>
#include <string>

#include <fmt/core.h>

#include "engine/base/Log.h"
#include "game/publisher/ZSingleton.h"

// Loggers that mark their lines with a colour of their own. T is the concrete logger.
template <class T>
class ZenhalLog : public ZSingleton<T> {
 public:
  virtual ~ZenhalLog() = default;
  virtual std::optional<std::string> GetColor() const = 0;

  static void Info(const std::string& value) { Log::Info(Colored(value)); }
  static void Warning(const std::string& value) { Log::Warning(Colored(value)); }
  static void Error(const std::string& value) { Log::Error(Format(value)); }
  // An error that only wraps another one isn't written.
  static void Warning(const std::exception& fault) {
    if (!IsWrapper(fault)) Warning(std::string(fault.what()));
  }
  static void Error(const std::exception& fault) {
    if (!IsWrapper(fault)) Error(std::string(fault.what()));
  }

 private:
  // std::throw_with_nested throws an object that derives from both types, so this sideways cast
  // finds it and gives null for a plain exception.
  static bool IsWrapper(const std::exception& fault) {
    return dynamic_cast<const std::nested_exception*>(&fault);
  }
  static std::string Format(const std::string& value) {
    return fmt::format("<color={0}> {1} </color>", T::Instance().GetColor().value_or(""), value);
  }
  // A logger without a colour gets its text back unchanged.
  static std::string Colored(const std::string& value) {
    return T::Instance().GetColor() ? Format(value) : value;
  }
};

class CoreLogger : public ZenhalLog<CoreLogger> {
 public:
  std::optional<std::string> GetColor() const override { return "#ecbd77"; }
};

class AnalyticLogger : public ZenhalLog<AnalyticLogger> {
 public:
  std::optional<std::string> GetColor() const override { return "#35adcf"; }
};
