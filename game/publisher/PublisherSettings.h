#pragma once
#include <string>

#include <boost/describe.hpp>

// The hosts, keys and switches of the publisher layer, from settings.json beside this file.
struct PublisherSettings {
  // "https://logs.example.com"; where one is empty, nothing is sent.
  std::string eventLogHost;
  std::string configHost;

  // What the remote switches of the event log are until the publisher says otherwise.
  bool shouldNotSendLogToServer = false;
  bool testing = false;
  bool testHttpV2 = false;

  // Pages that tell whether the device is online: in Persian, in Chinese, and everywhere else.
  std::string probePagePersian;
  std::string probePageChinese;
  std::string probePage;

  std::string attributionDevKey;
  std::string attributionAppID;

  // Tests change it before the layer starts.
  static PublisherSettings& Instance();
};
BOOST_DESCRIBE_STRUCT(PublisherSettings, (),
                      (eventLogHost, configHost, shouldNotSendLogToServer, testing, testHttpV2,
                       probePagePersian, probePageChinese, probePage, attributionDevKey, attributionAppID))
