#pragma once
#include "game/framework/UIBase.h"

// Lets the player pick a number of stars for the game. It keeps and sends nothing.
class RateUsPopup : public UIBase {
 public:
  void OnChooseStar(int star);
  void RateForUs(int rateCount);

  void OnFirstFrame() override;
  void OnShow() override;

 private:
  Task ChooseStar();
  Task Rate(int rateCount);

  Ref<SceneObject> _popupPanel;
  std::vector<Ref<Button>> _btnArray;
  std::vector<Ref<Picture>> _imgArray;
  Image _goldStar;
  Image _silverStar;
  std::string _androidId;
  std::string _iosId;
  Ref<Button> _btnRate;
  int _rateCount = 0;

  BOOST_DESCRIBE_CLASS(RateUsPopup, (UIBase), (OnChooseStar, RateForUs), (),
                       (_popupPanel, _btnArray, _imgArray, _goldStar, _silverStar, _iosId, _btnRate))
};
