#pragma once
#include "engine/scratch/ScratchCard.h"
#include "game/levels/CrabLevel/CrabLevel.h"

// What both crabs are carved with. `T` is the kinds of props of the step.
namespace Tovari::CrabLevel {

// Meat is done when this share of it is carved.
constexpr float kCarved = 0.95f;

inline bool IsSameShare(float a, float b) { return std::abs(a - b) <= 1e-6f * std::max(a, b); }

// A prop that is a scratch card, and hears of it while it is shown.
template <class T>
class Scraped : public LevelObject<T> {
 public:
  void SetInteractable(bool canInteractable) override { _scratchCardManager->SetInput(canInteractable); }

  void OnEnabled() override { _scratchCardManager->OnProgress.Add(this, &Scraped::OnScraped); }
  void OnDisabled() override { _scratchCardManager->OnProgress.Remove(this, &Scraped::OnScraped); }

 protected:
  // In every frame in which the brush lies on it.
  virtual void OnScraped(float progress) = 0;

 private:
  Ref<ScratchCard> _scratchCardManager = ".";

  BOOST_DESCRIBE_CLASS(Scraped, (LevelObject<T>), (), (), (_scratchCardManager))
};

// Meat disappears once it is carved.
template <class T>
class CarvedMeat : public Scraped<T> {
 public:
  Event<> OnRemoving;
  float RemoveProgress() const { return _removeProgress; }

  void OnDisabled() override {
    Scraped<T>::OnDisabled();
    AudioManager::Instance().StopSound(ESound::CrabLevel_Knife);
  }

 protected:
  void OnScraped(float progress) override {
    if (IsSameShare(progress, _removeProgress)) return;
    _removeProgress = progress;
    AudioHelper::PlaySoundIfNotPlaying(ESound::CrabLevel_Knife);
    OnRemoving.Raise();
    if (progress >= kCarved) this->SetActive(false);
  }

 private:
  float _removeProgress = 0;

  BOOST_DESCRIBE_CLASS(CarvedMeat, (Scraped<T>), (OnRemoving), (), ())
};

// Meat takes the finger only while the blade lies on it.
template <class Meat>
class Blade : public Component {
 public:
  void OnPickUpKnife() { _currentMeatInteracting = {}; }
  void OnDropKnife() {
    if (Ref<Meat> meat = std::exchange(_currentMeatInteracting, {})) meat->SetInteractable(false);
  }

  void OnTriggerEnter(Collider& other) override {
    Ref<Meat> meat = other.Object().Get<Meat>();
    if (!meat) return;
    _currentMeatInteracting = meat;
    meat->SetInteractable(true);
  }
  void OnTriggerExit(Collider& other) override {
    if (other.Object().Get<Meat>() == _currentMeatInteracting) OnDropKnife();
  }

 private:
  Ref<Meat> _currentMeatInteracting;

  BOOST_DESCRIBE_CLASS(Blade, (Component), (), (), ())
};

template <class T, class Head>
class CarvingKnife : public DraggedObject<T> {
 public:
  void SetInteractable(bool canInteractable) override {
    _head->Object().SetActive(canInteractable);
    DraggedObject<T>::SetInteractable(canInteractable);
    if (canInteractable) _onSetInteract.Raise();
  }

 protected:
  void OnPickUp() override {
    this->Object().SetAngle(-45);
    _head->OnPickUpKnife();
  }
  void OnDrop() override {
    this->Object().SetAngle(0);
    _head->OnDropKnife();
  }

 private:
  Ref<Head> _head;
  Event<> _onSetInteract;

  BOOST_DESCRIBE_CLASS(CarvingKnife, (DraggedObject<T>), (), (), (_head, _onSetInteract))
};

// The carved meat, which grows with the bar and is carried to a cup.
template <class T>
class Pile : public DraggedObject<T> {
 public:
  Event<> OnFull;

  void SetInteractable(bool canInteractable) override {
    DraggedObject<T>::SetInteractable(canInteractable);
    _boxCollider2D->SetEnabled(canInteractable);
  }

 protected:
  void Grow(float share) {
    this->Object().SetScale(share);
    _progressBar->SetProgress(share);
  }
  void BecomeFull() {
    Grow(1);
    SetInteractable(true);
    OnFull.Raise();
  }

  Ref<ProgressBar> _progressBar;

 private:
  Ref<Collider> _boxCollider2D = ".";

  BOOST_DESCRIBE_CLASS(Pile, (DraggedObject<T>), (OnFull), (_progressBar), (_boxCollider2D))
};

// Shows what was put into it, and takes nothing more until its collider is switched on again.
inline void FillCup(SceneObject& cup, Image filled) {
  AudioManager::Instance().PlaySound(ESound::CrabLevel_PutItem);
  cup.Get<Collider>()->SetEnabled(false);
  cup.Get<Picture>()->SetImage(filled);
}

}  // namespace Tovari::CrabLevel
