#pragma once
#include "engine/draw/Picture.h"
#include "game/framework/MonoSingleton.h"

namespace Cooking {

// One bar of a level. It shows and hides as a whole.
class ProgressBar : public Component {
 public:
  Ref<SceneObject> _progressObj;
  Ref<Picture> _progress;  // its fill shows how far something is

  BOOST_DESCRIBE_CLASS(ProgressBar, (Component), (_progressObj, _progress), (), ())
};

}  // namespace Cooking

// The bars of a level, by their number.
class ProgressLevel : public MonoSingleton<ProgressLevel> {
 public:
  void SetActiveProgress(int index, bool isActive);
  void FillProgress(int index, float value);
  // As a movement, in game time.
  void SetDoFillAmount(int index, float end, float duration);

 private:
  std::vector<Ref<Cooking::ProgressBar>> _listProgress;

  BOOST_DESCRIBE_CLASS(ProgressLevel, (MonoSingleton<ProgressLevel>),
                       (SetActiveProgress, FillProgress, SetDoFillAmount), (), (_listProgress))
};
