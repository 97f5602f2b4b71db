#pragma once
#include <string>

#include "engine/draw/Shapes.h"
#include "game/publisher/ZGameObj.h"
#include "game/publisher/ZenhalConfig.h"

// Which versions of the app the publisher still wants to see.
class ForceUpdateConfig : public ZenhalConfig {
 public:
  std::string z_core_popupUpdate_url_store_android;  // empty: the app's own page
  std::string z_core_popupUpdate_url_store_ios;
  std::string z_core_popupUpdate_minVersion_android;  // older apps must update
  std::string z_core_popupUpdate_minVersion_ios;
  std::string z_core_popupUpdate_targetVersion_android;  // older apps are asked to
  std::string z_core_popupUpdate_targetVersion_ios;
};
BOOST_DESCRIBE_STRUCT(ForceUpdateConfig, (),
                      (z_core_popupUpdate_url_store_android, z_core_popupUpdate_url_store_ios,
                       z_core_popupUpdate_minVersion_android, z_core_popupUpdate_minVersion_ios,
                       z_core_popupUpdate_targetVersion_android, z_core_popupUpdate_targetVersion_ios))

// Looks once, after the publisher layer has started, whether the app is too old, and asks for an update.
class CorePopupForceUpdate : public Component {
 public:
  static void Init();
  // 1 when `left` is newer, -1 when it is older or no version at all. Only the parts that both have count.
  static int CompareVersion(const std::string& left, const std::string& right);

  void OnWake() override;

 private:
  BOOST_DESCRIBE_CLASS(CorePopupForceUpdate, (Component), (), (), ())
};

// The popup: with one button, which can't be closed, or with two.
class ZenhalPopupForceUpdate : public Component {
 public:
  void ShowOkOnly();
  void ShowOkCancel();
  // Speaks the device's language, if it knows it.
  void UpdateUI();
  void ButtonUpdate();
  void ButtonCancel();
  void OnEnabled() override;

 private:
  Ref<SceneObject> groupOkCancel;
  Ref<SceneObject> groupOk;
  Ref<Label> textTitle;
  Ref<Label> textUpdate;
  Ref<Label> textUpdate1;
  Ref<Label> textCancel;
  Ref<SceneObject> _panel = "Panel";

  BOOST_DESCRIBE_CLASS(ZenhalPopupForceUpdate, (Component), (ButtonUpdate, ButtonCancel), (),
                       (groupOkCancel, groupOk, textTitle, textUpdate, textUpdate1, textCancel, _panel))
};
