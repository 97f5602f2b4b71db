#pragma once
#include "game/kits/phase/DragAndDropByEventTrigger.h"

namespace Tovari::MilkTeaLevel {

// It also knows wrong places, which count only while it touches no right one.
class Shaker : public DragAndDropByEventTrigger {
 public:
  void SetCallbackWrong(Callback<> action) { _onWrong = std::move(action); }
  void CheckCollider() override;
  void RemoveAllEvent() override;

 private:
  Callback<> _onWrong;
  OverlapFilter _wrongContactFilter;
  std::vector<Ref<Collider>> _wrongResult;

  BOOST_DESCRIBE_CLASS(Shaker, (DragAndDropByEventTrigger), (), (), (_wrongContactFilter))
};

}  // namespace Tovari::MilkTeaLevel
