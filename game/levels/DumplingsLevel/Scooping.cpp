/*
 * Carries loads from a source to the bowl with a spoon until it has poured often enough. During a
 * drag each frame looks for a source within reach and fills the spoon; a release at the bowl runs
 * Tip, which empties it, sends it home and counts. The flag _isCanCheckInteracBowl links the two
 * halves: from the scoop to the end of the pour it forbids another scoop, and it is what lets a
 * drop count. SpoonPhase2 adds a second source by overriding TryScooping and PourCount.
 */
#include "engine/motion/TweenPlayer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/picking/HandlePickStepItem.h"
#include "game/shell/level/VibrationManager.h"

namespace Dumplings {

// Fills when it passes the flour, and tips when it is dropped on the bowl: three times.
class SpoonItem : public HandlePickStepItem {
 public:
  Event<bool> OnDoneStepSugar;

  void OnFrame() override {
    HandlePickStepItem::OnFrame();
    if (IsDragging() && !_isCanCheckInteracBowl) TryScooping();
  }

  void OnColliderUp() override {
    if (!IsDragging()) return;
    UnRaiseSortingOder();
    OnEndDrag.Raise();
    _grip.LetGo();
    ScaleBack();
    // The spoon goes home if it is too far from its spot, empty, or already tipping. At a distance
    // of 1.2 with _distance at 1, even a full one goes back.
    if (DistanceToSpot() > _distance || !_isCanCheckInteracBowl || _isInterac) return ReturnToStartPosition();
    _isInterac = true;
    OnInterac();
  }

  void OnInterac() override { Run(Tip()); }

 protected:
  // What the spoon carries, and the heap that it will be in the bowl.
  struct Load {
    Ref<Picture> inSpoon;
    Ref<Picture> inBowl;
  };
  static constexpr int kScoops = 3;  // of each source

  virtual int PourCount() const { return kScoops; }
  virtual void TryScooping() {
    // The count before the scoop picks the heap: scoops 1, 2 and 3 take heaps 0, 1 and 2, and then
    // the source is used up. The list of heaps therefore needs three entries.
    if (!Reaches(*_positionSugarInterac) || _countBagFlour >= kScoops) return;
    Scoop({_flourInSpoon, _listFlourInBowl.at(_countBagFlour)});
    ChangeSpriteRenderer(_countBagFlour++, *_srFlourInBag, _listSpriteBagFlour);
  }

  bool Reaches(const SceneObject& source) const { return WayTo(*this, source) <= _distance; }

  void Scoop(Load load) {
    _isCanCheckInteracBowl = true;
    // Kept for Tip, which runs after the release and must fade the same pair of pictures.
    _load = load;
    _scoopAnimation->Restart();
    Fade(*load.inSpoon, 1, 0.2f);
    AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Wiping);
  }

  static void ChangeSpriteRenderer(int count, Picture& renderer, const std::vector<Image>& sprites) {
    // Counts 0 and 1 choose the next picture, and 2, the third scoop, hides the source. Two images
    // are enough.
    count < 2 ? renderer.SetImage(sprites.at(count)) : renderer.Object().SetActive(false);
  }

  bool _isCanCheckInteracBowl = false;  // it is full

 private:
  Task Tip() {
    SetInteractable(false);
    _isCanpick = true;
    Log::Info("Rotation");
    Tween turn = Turn(*this, 20, 0.3f).Ease(EEase::InBack);
    // Raised as the tilt begins, since the turn is waited for only further down.
    OnDoneStepSugar.Raise(true);
    Log::Info("On Interac In Bowl");
    co_await turn;
    Log::Info("Rotation Done ");
    _isInterac = false;
    AudioManager::Instance().PlaySound(ESound::SFX_Kimbap_drop_item);
    VibrationManager::Instance().Vibrate(50);
    // Not waited for: the spoon is empty after 0.2 seconds, while the heap takes 0.5, and only
    // then does the spoon turn back and leave.
    Fade(*_load.inSpoon, 0, 0.2f);
    co_await Fade(*_load.inBowl, 1, 0.5f);
    Turn(*this, 0, 0.2f);
    ReturnToStartPosition();
    _isCanpick = false;
    // Cleared before the spoon can be picked up again, or the next drag would find it full and
    // never scoop.
    _isCanCheckInteracBowl = false;
    CheckDone();
    SetInteractable(true);
  }

  void CheckDone() {
    Log::Info("Count Done  : " + std::to_string(++_countInterac));
    if (_countInterac >= PourCount()) OnCompleteStep.Raise();
  }

  Ref<Picture> _flourInSpoon;
  Ref<SceneObject> _positionSugarInterac;
  Ref<TweenPlayer> _scoopAnimation;
  std::vector<Ref<Picture>> _listFlourInBowl;
  Ref<Picture> _srFlourInBag;
  std::vector<Image> _listSpriteBagFlour;  // after the first scoop and the second
  int _countBagFlour = 0;
  // Pours from all sources together, counted when they are done. _countBagFlour counts the flour
  // alone, when it is taken.
  int _countInterac = 0;
  Load _load;

  BOOST_DESCRIBE_CLASS(SpoonItem, (HandlePickStepItem), (OnDoneStepSugar), (_isCanCheckInteracBowl),
                       (_flourInSpoon, _positionSugarInterac, _scoopAnimation, _listFlourInBowl,
                        _srFlourInBag, _listSpriteBagFlour, _countBagFlour))
};
CONTENT_TYPE(SpoonItem);

// Three spoons of yeast as well, in any order.
class SpoonPhase2 : public SpoonItem {
 protected:
  // Three scoops from each of two sources make six pours. This has to agree with the limits in
  // both versions of TryScooping.
  int PourCount() const override { return 2 * kScoops; }
  void TryScooping() override {
    SpoonItem::TryScooping();
    // The flour is tried first. If it has just filled the spoon, the flag is set and the yeast is
    // left alone, so one frame never scoops twice even with both sources within reach.
    if (_isCanCheckInteracBowl || !Reaches(*_positionYeastInterac) || _countYeast >= kScoops) return;
    Scoop({_yeastInSpoon, _lisYeastInBowl.at(_countYeast)});
    ChangeSpriteRenderer(_countYeast++, *_srYeast, _listSpriteYeast);
  }

 private:
  Ref<Picture> _yeastInSpoon;
  Ref<SceneObject> _positionYeastInterac;
  std::vector<Ref<Picture>> _lisYeastInBowl;
  Ref<Picture> _srYeast;
  std::vector<Image> _listSpriteYeast;
  int _countYeast = 0;

  BOOST_DESCRIBE_CLASS(SpoonPhase2, (SpoonItem), (), (),
                       (_yeastInSpoon, _positionYeastInterac, _lisYeastInBowl, _srYeast, _listSpriteYeast,
                        _countYeast))
};
CONTENT_TYPE(SpoonPhase2);

}  // namespace Dumplings
