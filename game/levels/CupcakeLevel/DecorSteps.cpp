#include "game/framework/AudioManager.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/kits/placing/EquipSteps.h"
#include "game/shell/level/CameraController.h"

// Cream and toppings: any goes on any cake, which then wears its picture.
namespace Cooking::LevelCupCake {

class StepDecor : public StepEquipAnySlot {
 public:
  void OnBeginDragCallback() override { AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Pick_Fruit); }

  void OnEndDragCallback() override {
    for (std::size_t item = 0; item < draggables.size(); ++item) {
      if (!draggables[item]->IsDragging()) continue;
      for (bool isAimed : {true, false}) {
        for (std::size_t place = 0; place < slots.size(); ++place) {
          if (slots[place].HasEquipped) continue;
          const Picture& area = *slots[place].TargetSr;
          if (isAimed ? IsOver(item, area) : StepDecor::IsOver(item, area)) return Place(item, place);
        }
      }
    }
  }

 protected:
  virtual bool IsOver(std::size_t item, const Picture& area) const {
    return CameraController::IsWithinBounds(area, draggables[item]->Position(), _expandBounds);
  }
  virtual void Dress(std::size_t item, std::size_t place) {
    slots[place].EquipObject->Get<Picture>()->SetImage(_decorSprites.at(item));
  }

 private:
  void Place(std::size_t item, std::size_t place) {
    draggables[item]->SetInteractable(false);
    draggables[item]->Object().SetActive(false);
    Dress(item, place);
    if (!Fill(slots[place]) && isPickForward && count < std::ssize(draggables))
      draggables[count]->SetInteractable(true);
  }

  std::vector<Image> _decorSprites;  // one for each item
  float _expandBounds = 0;

  BOOST_DESCRIBE_CLASS(StepDecor, (StepEquipAnySlot), (), (), (_decorSprites, _expandBounds))
};
CONTENT_TYPE(StepDecor);

// A bag counts by its tip, or else by its middle, and pipes its cream by itself. No other is taken meanwhile.
class StepPipingCream : public StepDecor {
 public:
  void OnEndDragCallback() override {
    if (!_isAction) StepDecor::OnEndDragCallback();
  }

  // For the end of the piping clip.
  void OnEndAnimCallback() {
    if (_currentPiping) _currentPiping->Object().SetActive(false);
    _isAction = false;
  }

 protected:
  bool IsOver(std::size_t item, const Picture& area) const override {
    return IsIn(area, *_checkPosList.at(item));
  }

  void Dress(std::size_t item, std::size_t place) override {
    StepDecor::Dress(item, place);
    SceneObject& cream = *slots[place].EquipObject;
    Fade(*cream.Get<Picture>(), 1, 0.6f);
    Scale(cream, 1, 1);
    _currentPiping = _pipingAnimations.at(place);
    _currentPiping->SetSkin(_skinNames.at(item));
    _currentPiping->Object().SetActive(true);
    _isAction = true;
  }

 private:
  std::vector<Ref<SceneObject>> _checkPosList;                   // for each bag
  std::vector<Ref<SkeletonAnimationHandler>> _pipingAnimations;  // for each cake
  std::vector<std::string> _skinNames;                           // for each bag
  Ref<SkeletonAnimationHandler> _currentPiping;
  bool _isAction = false;

  BOOST_DESCRIBE_CLASS(StepPipingCream, (StepDecor), (OnEndAnimCallback), (),
                       (_checkPosList, _pipingAnimations, _skinNames, _isAction))
};
CONTENT_TYPE(StepPipingCream);

// Shown, its picture is the same as another's: what is eaten looks as the player made it.
class SamePicture : public Component {
 public:
  void OnEnabled() override { _own->SetImage(_as->Image()); }

 private:
  Ref<Picture> _own = ".";
  Ref<Picture> _as;

  BOOST_DESCRIBE_CLASS(SamePicture, (Component), (), (), (_own, _as))
};
CONTENT_TYPE(SamePicture);

}  // namespace Cooking::LevelCupCake
