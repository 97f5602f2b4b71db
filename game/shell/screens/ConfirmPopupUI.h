#pragma once
#include "game/framework/UIBase.h"
#include "game/shell/screens/ViewButtons.h"

enum class PopupType { None = 0, Hint = 1, Skip = 2, Quit = 4 };
BOOST_DESCRIBE_ENUM(PopupType, None, Hint, Skip, Quit)

// Marks a picture that belongs to one kind of question.
class ConfirmImageInPopup : public Component {
 public:
  PopupType Type = PopupType::None;
  BOOST_DESCRIBE_CLASS(ConfirmImageInPopup, (Component), (Type), (), ())
};

// Asks yes or no, and does something on yes. The level pauses meanwhile.
class ConfirmPopupUI : public UIBase {
 public:
  void SetShowPopup(const std::string& title, const std::string& content, Callback<> actionShow,
                    PopupType type);

  void OnWake() override;
  void OnShow() override;
  void OnHide() override;

 private:
  void OnYes();
  void OnNo();

  Ref<Label> _titleTMP;
  Ref<Label> _contentTMP;
  std::vector<Ref<Button>> _yesBtn;
  std::vector<Ref<Button>> _noBtn;
  Ref<SceneObject> _tfPanel;
  std::vector<Ref<ConfirmImageInPopup>> _contentImageList;
  Callback<> _actionShow;

  BOOST_DESCRIBE_CLASS(ConfirmPopupUI, (UIBase), (), (),
                       (_titleTMP, _contentTMP, _yesBtn, _noBtn, _tfPanel, _contentImageList))
};
