/*
 * Fills the loading bar and its text together from one tween in percent; the bar wants a fraction,
 * so 50 becomes 0.5.
 */
#include "game/shell/start/LoadingUI.h"

#include "engine/motion/Tween.h"

CONTENT_TYPE(LoadingUI);

Task LoadingUI::RunLoadingAnimation(float loadingLength) {
  co_await Animate(*this, 0, 100, loadingLength, [this](float percent) {
    _loadingBarImage->SetFillAmount(percent / 100);
    _loadingTMP->SetText(fmt::format("Loading {:.0f}%", percent));
  });
}
