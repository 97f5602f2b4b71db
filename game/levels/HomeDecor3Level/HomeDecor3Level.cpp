#include "game/kits/condition/ConditionStep.h"
#include "game/kits/decor/Decoration.h"
#include "game/kits/decor/Parcel.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/LevelManager.h"

namespace HomeDecor3Level {

class HomeDecor3Step;

// A decoration that counts for its room.
class DecorSortingItem : public Decoration<Component, DecorSortingItem> {
 public:
  void Init(HomeDecor3Step& step);
  void OnBeginDrag() override;
  void OnEndDrag() override;

 private:
  using Base = Decoration<Component, DecorSortingItem>;

  void CountPlacement() override;

  Ref<HomeDecor3Step> _conditionStep;

  BOOST_DESCRIBE_CLASS(DecorSortingItem, (Base), (), (), ())
};
CONTENT_TYPE(DecorSortingItem);

// The box that holds one room's things.
class StepDelivelyBox : public Parcel {
 public:
  void Init(HomeDecor3Step& step);

 private:
  bool IsEmpty() const override;
  void GiveOne() override;

  Ref<HomeDecor3Step> _homeDecorStep;

  BOOST_DESCRIBE_CLASS(StepDelivelyBox, (Parcel), (), (), ())
};
CONTENT_TYPE(StepDelivelyBox);

// One room: the camera goes there, its box comes, and it is over when all its things are in place. Its object
// is shown from the beginning, since it packs the box when it wakes.
class HomeDecor3Step : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    _deliveryBox->Object().SetActive(true);
    for (const auto& wall : {_srExtraWall1, _srExtraWall2}) {
      if (wall) Fade(*wall, 1, 0.5f);
    }
    ConditionStep::StartStep();
    auto& camera = CameraController::Instance();
    camera.DoPosition(_camPos.x, _camPos.y, 0.5f);
    camera.SetSizeWithTween(_camSize, 1, 1, {this, [this] { _deliveryBox->Enter(_boxYPos); }});
    _deliveryBox->Init(*this);
    _pulledOutItem = 0;
  }

  virtual void PullOutItem() {
    if (_pulledOutItem >= std::ssize(_sortingItemList)) return _deliveryBox->MoveOut();
    _sortingItemList[_pulledOutItem++]->JumpOutAmong(_sortingItemList, [this] { return RandomSafePos(); });
  }
  virtual bool IsAllItemPullOut() const { return _pulledOutItem == std::ssize(_sortingItemList); }
  virtual Vec3 RandomSafePos() const { return RandomLandingPlace(*_limitTopLeft, *_limitBottomRight); }

  int DoneObjectCount() const { return _doneObjectCount; }
  // A room that is done reports nothing more, which would end the next one.
  void SetDoneObjectCount(int count) {
    _doneObjectCount = count;
    if (count == std::ssize(_sortingItemList) && !IsStepCompleted()) Count();
  }
  void PlayPickUpSound() { _pickUpSound->Play(); }
  void PlayCorrectSound() { _correctPositionSound->Play(); }

  void OnWake() override {
    for (const auto& wall : {_srExtraWall1, _srExtraWall2}) {
      if (wall) wall->SetAlpha(0);
    }
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(10, false);
    _boxYPos = _deliveryBox->Object().LocalPosition().y;
    // Packed before the box is lifted, or the things would come out of the sky.
    for (const auto& thing : _sortingItemList) {
      thing->Init(*this);
      thing->HideOnBox(*_deliveryBox);
    }
    _deliveryBox->Lift();
  }

 private:
  std::vector<Ref<DecorSortingItem>> _sortingItemList;
  int _doneObjectCount = 0;
  Ref<PlaySound> _pickUpSound;
  Ref<PlaySound> _correctPositionSound;
  Ref<StepDelivelyBox> _deliveryBox;
  Ref<SceneObject> _limitTopLeft;
  Ref<SceneObject> _limitBottomRight;
  Ref<Picture> _srExtraWall1;
  Ref<Picture> _srExtraWall2;
  Vec2 _camPos;
  float _camSize = 0;
  int _pulledOutItem = 0;
  float _boxYPos = 0;

  BOOST_DESCRIBE_CLASS(HomeDecor3Step, (Vessar::ConditionStep),
                       (SetDoneObjectCount, PlayPickUpSound, PlayCorrectSound), (),
                       (_sortingItemList, _doneObjectCount, _pickUpSound, _correctPositionSound, _deliveryBox,
                        _limitTopLeft, _limitBottomRight, _srExtraWall1, _srExtraWall2, _camPos, _camSize,
                        _pulledOutItem))
};
CONTENT_TYPE(HomeDecor3Step);

void DecorSortingItem::Init(HomeDecor3Step& step) { _conditionStep = step; }

void DecorSortingItem::OnBeginDrag() {
  Scale(*this, 1.1f, 0.5f);
  _conditionStep->PlayPickUpSound();
  Base::OnBeginDrag();
}

void DecorSortingItem::OnEndDrag() {
  Scale(*this, 1, 0.5f);
  Base::OnEndDrag();
}

void DecorSortingItem::CountPlacement() {
  _conditionStep->SetDoneObjectCount(_conditionStep->DoneObjectCount() + 1);
  _conditionStep->PlayCorrectSound();
}

void StepDelivelyBox::Init(HomeDecor3Step& step) {
  _homeDecorStep = step;
  Seal();
}

bool StepDelivelyBox::IsEmpty() const { return _homeDecorStep->IsAllItemPullOut(); }

void StepDelivelyBox::GiveOne() { _homeDecorStep->PullOutItem(); }

// Where the camera goes to show all rooms at once.
class HouseView : public Component {
 public:
  void Show(float size, float seconds) {
    CameraController::Instance().DoPosition(Position().x, Position().y, seconds);
    CameraController::Instance().SetSizeWithTween(size, seconds);
  }

  BOOST_DESCRIBE_CLASS(HouseView, (Component), (Show), (), ())
};
CONTENT_TYPE(HouseView);

// A town house, furnished from the top down.
class HomeDecor3Level : public GameLevel {
 public:
  void EndLevel() override {
    GameLevel::EndLevel();
    LevelManager::Instance().WinLevel(1.5f);
  }

  BOOST_DESCRIBE_CLASS(HomeDecor3Level, (GameLevel), (), (), ())
};
CONTENT_TYPE(HomeDecor3Level);

}  // namespace HomeDecor3Level
