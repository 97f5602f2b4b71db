#pragma once
#include "engine/draw/Picture.h"
#include "engine/draw/Shapes.h"
#include "game/framework/UIBase.h"

// Covers the start of the game. The bar is a matter of time, it measures nothing.
class LoadingUI : public UIBase {
 public:
  Task RunLoadingAnimation(float loadingLength);

 private:
  Ref<Label> _loadingTMP;
  Ref<Picture> _loadingBarImage;

  BOOST_DESCRIBE_CLASS(LoadingUI, (UIBase), (), (), (_loadingTMP, _loadingBarImage))
};
