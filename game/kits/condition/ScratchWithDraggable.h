#pragma once
#include "game/kits/common/CardBinding.h"

namespace Vessar {

// Lets the draggable on its object work on cards while it is held. The brushes stay where the template put
// them on the tool, wherever the tool was taken.
class ScratchWithDraggable : public CardBinding {
 public:
  void OnWake() override;

  BOOST_DESCRIBE_CLASS(ScratchWithDraggable, (CardBinding), (), (), ())
};

}  // namespace Vessar

namespace CleanHeadphone {

// The same, from the moment that a step calls `Setup`. The brushes follow the finger, unless `SetOffSet`
// moves them.
class ScratchWithDraggable : public CardBinding {
 public:
  void Setup();
  void SetOffSet() { DontCenterScratchOffset(_offset); }
  // Shows or hides the cards.
  void SetActiveScratchCards(bool isActive);
  void ClearInstantly();  // all of it is back
  void FillInstantly();   // all of it is gone
  const std::vector<Ref<ScratchCard>>& CardList() const { return _cardList; }

  void OnWake() override { Cards::SetInput(_cardList, false); }

 protected:
  Vec3 _offset;

  BOOST_DESCRIBE_CLASS(ScratchWithDraggable, (CardBinding),
                       (Setup, SetOffSet, SetActiveScratchCards, ClearInstantly, FillInstantly), (_offset),
                       ())
};

}  // namespace CleanHeadphone
