#pragma once
#include "engine/draw/Effect.h"
#include "engine/scratch/ScratchCard.h"
#include "game/kits/common/PickJudge.h"
#include "game/kits/condition/Draggable.h"

namespace Vessar {
class Tearable;
}

namespace Tovari {

class Paper;
class Statue;

namespace Painting {

// Whether this is the tip of a brush in the hand. What slides in or glides home touches nothing.
bool IsHeldBrush(const Collider& collider);

// A clay panda gets a white ground, three colours and a varnish, and becomes a key ring. The steps of the
// template call these operations at their starts and ends.
class PaintingController : public Component {
 public:
  // 1 is the ground, 2 to 4 are the colours, 5 is the varnish.
  int CurrentStep() const { return _currentStep; }

  void OnStartLevel();
  void OnEndStep1();
  void StartStep2();
  void OnDonePainStep234();
  // For each of the three colours.
  void EndStep2();
  void OnStartStep5();
  void OnEndStep5();

 private:
  void StartStep1();
  void BringBrush();
  Task StartNextStep();
  Task OnDoneLevel();
  Task PlayAnimationWin();

  Ref<SceneObject> _satueLevel;
  Ref<SceneObject> _itemStep1;
  Ref<SceneObject> _paperClick;
  Ref<SceneObject> _colorStep2;
  std::vector<Ref<SceneObject>> _listBurstStep;
  Ref<SceneObject> _sprayItem;
  Ref<Picture> _spriteStatue;
  std::vector<Image> _listSpritePaint;  // by the number of the step that is done
  Ref<Paper> _paper;
  Ref<Statue> _statue;
  Ref<SceneObject> _keyChain;
  Ref<SceneObject> _keyChainPositon;
  Ref<SceneObject> _shinny;
  Ref<SceneObject> _shinnyPos;
  Ref<SceneObject> _pandaDone;
  Ref<SceneObject> _pandaPosDone;
  Ref<SceneObject> _pandaDoneAnimation;
  Ref<Effect> _fxBlink;
  int _currentStep = 0;
  int _countBrush = 0;
  int _countStepSame = 0;

  BOOST_DESCRIBE_CLASS(PaintingController, (Component),
                       (OnStartLevel, OnEndStep1, StartStep2, OnDonePainStep234, EndStep2, OnStartStep5,
                        OnEndStep5),
                       (),
                       (_satueLevel, _itemStep1, _paperClick, _colorStep2, _listBurstStep, _sprayItem,
                        _spriteStatue, _listSpritePaint, _paper, _statue, _keyChain, _keyChainPositon,
                        _shinny, _shinnyPos, _pandaDone, _pandaPosDone, _pandaDoneAnimation, _fxBlink))
};

// One step's brush, beside its draggable.
class ItemPainting : public Component {
 public:
  Event<> OnPickColorCorrect;

  int IndexItemStep() const { return _indexItemStep; }
  // It was taken: wrong while it is still wrapped.
  void CheckPickBrush();
  // Its colour was touched, by whichever brush.
  void CheckColorByIndex();
  // It leaves the hand, shakes and goes home.
  void OnPickWrong();
  void OnMoveTransform();

  void OnWake() override;

 private:
  Vec2 _postion;  // its home, in its parent's space
  Ref<PaintingController> _paintingController;
  Ref<Paper> _paper;
  Ref<Vessar::Draggable> _draggable = ".";
  Ref<Picture> _painBrush;
  Image _paintBrushSprite;
  Ref<Collider> _boxCollider;  // the dry tip
  int _indexItemStep = 0;
  PickJudge _judge;
  Tween _moveTween;

  BOOST_DESCRIBE_CLASS(ItemPainting, (Component),
                       (OnPickColorCorrect, CheckPickBrush, CheckColorByIndex, OnMoveTransform), (),
                       (_postion, _paintingController, _paper, _draggable, _painBrush, _paintBrushSprite,
                        _boxCollider, _indexItemStep))
};

}  // namespace Painting

// Takes paint from a brush with the right colour, and refuses any other.
class Statue : public Component {
 public:
  void OnCollisonColor(bool value) { _isPain = value; }
  // The coat that is painted next; it is switched off until a brush comes.
  void SetScratchCard(ScratchCard& card) { _scratchCard = card; }

  void OnTriggerEnter(Collider& other) override;

 private:
  Ref<Painting::PaintingController> _painController;
  Ref<ScratchCard> _scratchCard;
  std::vector<Ref<Painting::ItemPainting>> _listItemPainting;  // from step 1
  bool _isPain = false;                                        // the brush carries the right colour

  BOOST_DESCRIBE_CLASS(Statue, (Component), (OnCollisonColor, SetScratchCard), (),
                       (_painController, _scratchCard, _listItemPainting, _isPain))
};

// Takes the tap that unwraps a step's brush, and then shows the note that tells its colour.
class Paper : public Component {
 public:
  bool IsClickPaper() const { return _isClickPaper; }
  void SetIsClickPaper(bool value) { _isClickPaper = value; }
  void SetCurrentPaper(int value);
  // Rewards the tap and begins the tear, once for each paper.
  void ShowHeart();
  void OnDonePlayAnimationPaper();
  void OnFadeLayerPaper(float value);

  void OnFirstFrame() override { OnFadeLayerPaper(0); }
  void OnColliderDown() override;

 private:
  Ref<Picture> _paperSprite;
  Ref<Painting::PaintingController> _paintingController;
  std::vector<Image> _listSprite;
  std::vector<Ref<SceneObject>> _listPaperClick;
  std::vector<Ref<Vessar::Tearable>> _listTerable;  // from step 2
  int _currentStepPaper = 0;
  bool _isClickPaper = false;
  bool _isShowHeart = false;

  BOOST_DESCRIBE_CLASS(Paper, (Component), (OnDonePlayAnimationPaper), (),
                       (_paperSprite, _paintingController, _listSprite, _listPaperClick, _listTerable,
                        _isClickPaper))
};

}  // namespace Tovari

namespace Vessar {

// A wrapper that tears open once it was tapped: by itself, and faster under a finger that pulls down. Its
// strip comes off when the tear is through and the finger presses.
class Tearable : public Component {
 public:
  Event<> OnDoneTearPaper;

  void OnPlayAnimationPaper();
  // Shows the wrapper as it is left.
  void OnEndStep();

  void OnFrame() override;
  void OnDisabled() override;

 private:
  Task MoveUpRoutine();
  void Pull(Vec3 pointer);
  void TearBy(float share);
  void DropPaperPiece();
  void OnEndPaper();

  float _speed = 40;
  float _range = 0.05f;
  float moveDuration = 10;
  Ref<SceneObject> _maskTransform;
  Ref<SceneObject> _endTransformMask;
  Ref<SceneObject> _pieceTransform;
  Ref<SceneObject> _endTransformPiece;
  Ref<Tovari::Paper> _paper;
  Ref<SceneObject> _paperAni;
  Ref<SceneObject> _tearPaperAni;
  bool _isPaper = false;  // pulling does nothing
  Vec3 _offset;           // where the finger was a frame ago
  bool _isOpening = false;
  bool _isDragging = false;
  bool _isDoneScratch = false;
  bool _canPlaySound = true;

  BOOST_DESCRIBE_CLASS(Tearable, (Component), (OnDoneTearPaper, OnEndStep), (),
                       (_speed, _range, moveDuration, _maskTransform, _endTransformMask, _pieceTransform,
                        _endTransformPiece, _paper, _paperAni, _tearPaperAni, _isPaper))
};

}  // namespace Vessar
