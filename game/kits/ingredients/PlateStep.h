#pragma once
#include "game/kits/phase/MiniStepBase.h"

namespace Cooking::QoxCommon {

// All that lies on a plate goes into the pot, one by one. One tool lies over the plate and stands for
// whatever is next on it.
class PlateStep : public MiniStepBase {
 public:
  void StartStep() override;

 protected:
  virtual DraggableObject& Tool() const = 0;
  virtual bool IsPlateEmpty() const = 0;
  // The next piece goes from the plate to the tool, back to the plate, or from the tool into the pot.
  virtual void TakeNext() = 0;
  virtual void PutBack() = 0;
  virtual void PutIn() = 0;
  // What follows the last piece; the step is over when it calls back.
  virtual void Cook(Callback<> onComplete) { onComplete(); }
  void Finish() override;

  // It is empty from the release on and glides home, also from the pot. Otherwise it carries a missed piece
  // home, and jumps there from the pot.
  bool _goesHomeEmpty = false;

 private:
  void Take();
  void Drop();
  void LetGo();

  bool _isCarrying = false;

  BOOST_DESCRIBE_CLASS(PlateStep, (MiniStepBase), (), (), ())
};

// For lists of records that have a `Key()` and an object as their `Look()`. Without a key, none is shown.
template <class Record, class Key>
void ShowOnly(const std::vector<Record>& list, std::optional<Key> key) {
  for (const Record& record : list) record.Look().SetActive(record.Key() == key);
}
// The others stay as they are.
template <class Record, class Key>
void ShowFirst(const std::vector<Record>& list, Key key) {
  auto found = std::ranges::find(list, key, &Record::Key);
  if (found != list.end()) found->Look().SetActive(true);
}

}  // namespace Cooking::QoxCommon
