#pragma once
#include "engine/draw/Picture.h"

namespace TofuLevel {

// Shows a bowl of its own, which tilts and empties into the target for two seconds. Hidden otherwise.
class PourAnimation : public Component {
 public:
  virtual void PlayAnim() = 0;

  Event<> OnStartAnimation;
  Event<> OnEndAnimation;

 protected:
  // The destinations belong to the target, and stay full.
  void Pour(SceneObject& bowl, Picture& liquid, const std::vector<Ref<Picture>>& destinations);

 private:
  std::vector<Ref<Picture>> _flows;  // the stream, frame by frame
  Vec3 _sauceBowlPosition{1.13f, 2.72f, 0};
  float _rotationZ = 35;

  BOOST_DESCRIBE_CLASS(PourAnimation, (Component), (PlayAnim, OnStartAnimation, OnEndAnimation), (),
                       (_flows, _sauceBowlPosition, _rotationZ))
};

class PourLiquidAnimation : public PourAnimation {
 public:
  void PlayAnim() override { Pour(*_bowlTf, *_liquidInBowlSr, _liquidDestination); }

 private:
  Ref<SceneObject> _bowlTf;
  Ref<Picture> _liquidInBowlSr;
  std::vector<Ref<Picture>> _liquidDestination;

  BOOST_DESCRIBE_CLASS(PourLiquidAnimation, (PourAnimation), (), (),
                       (_bowlTf, _liquidInBowlSr, _liquidDestination))
};

class PourVinegarAnimation : public PourLiquidAnimation {
  BOOST_DESCRIBE_CLASS(PourVinegarAnimation, (PourLiquidAnimation), (), (), ())
};

class PourSauceAnimation : public PourAnimation {
 public:
  void PlayAnim() override { Pour(*_sauceBowlTf, *_sauceInBowlSr, {_sauceInPlateSr, _sauceTofuSr}); }

 private:
  Ref<SceneObject> _sauceBowlTf;
  Ref<Picture> _sauceInBowlSr;
  Ref<Picture> _sauceInPlateSr;
  Ref<Picture> _sauceTofuSr;

  BOOST_DESCRIBE_CLASS(PourSauceAnimation, (PourAnimation), (), (),
                       (_sauceBowlTf, _sauceInBowlSr, _sauceInPlateSr, _sauceTofuSr))
};

// The sound of water, milk, vinegar and curd, from the start of their pour to its end.
void StartPourSound();
void StopPourSound();

}  // namespace TofuLevel
