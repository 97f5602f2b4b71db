#pragma once
#include "game/kits/common/Cards.h"

class ToolDrag;

// Binds scratch cards to the tool that works on them.
class CardBinding : public Component {
 public:
  // Moves the brush of every card away from the finger.
  void DontCenterScratchOffset(Vec3 offset) { Cards::SetBrushOffset(_cardList, offset); }

  void OnFrame() override;
  void OnDisabled() override;

 protected:
  // From now on the cards take the finger while the tool is held.
  void SwitchInputWith(ToolDrag& tool);
  // The same, and the brushes stay where the template put them on the tool, wherever it is taken.
  void LinkTo(ToolDrag& tool);
  virtual void SetAtWork(bool isAtWork);

  std::vector<Ref<ScratchCard>> _cardList;

 private:
  Ref<ToolDrag> _tool;
  bool _isAtWork = false;

  BOOST_DESCRIBE_CLASS(CardBinding, (Component), (DontCenterScratchOffset), (_cardList), ())
};
