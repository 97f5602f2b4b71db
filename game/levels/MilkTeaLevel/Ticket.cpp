/*
 * Shows the customer's order and then the recipe, each as a sheet that shrinks into a corner spot
 * when it has been read. ReceiveOrder prints the ticket, types the drawn order on it and copies
 * the text to a second pair of labels. SubcribeButtonEvent shows the recipe and then connects the
 * buttons that open and close both sheets. Both steps share SheetStep::FileAway, and end only in
 * the callback they give it.
 */
#include "engine/base/Random.h"
#include "engine/canvas/Widgets.h"
#include "game/framework/DelayedCallExtension.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/phase/StepBase.h"
#include "game/levels/MilkTeaLevel/CustomerOrder.h"

namespace Tovari::MilkTeaLevel {

// A step that shows a sheet, and then files it away in a small spot of the screen.
class SheetStep : public StepBase {
 protected:
  // Afterwards it waits, hidden, where it is shown large.
  void FileAway(Ref<SceneObject> sheet, Callback<> onFiled) {
    // The sheet and the callback are captured by value, as this runs long after FileAway has
    // returned. Position and scale are restored only after hiding, so the jump back isn't seen.
    auto putBack = [this, sheet, onFiled] {
      sheet->SetActive(false);
      sheet->SetPosition(_tfInforBig->Position());
      sheet->SetScale(_tfInforBig->Scale());
      onFiled();
    };
    Move(*sheet, _tfInforSmall->Position(), 0.5f);
    // Move and scale run side by side for the same 0.5 seconds, so following the end of one is
    // enough.
    Scale(*sheet, _tfInforSmall->Scale(), 0.5f).OnComplete({this, putBack});
  }

  Ref<SceneObject> _tfCustomerOrderShow;

 private:
  Ref<SceneObject> _tfInforSmall;
  Ref<SceneObject> _tfInforBig;

  BOOST_DESCRIBE_CLASS(SheetStep, (StepBase), (), (_tfCustomerOrderShow), (_tfInforSmall, _tfInforBig))
};
CONTENT_TYPE(SheetStep);

// The ticket is printed and the order typed on it.
class ReceiveOrder : public SheetStep {
 public:
  void StartStep() override {
    SheetStep::StartStep();
    Run(Receive());
  }

 private:
  // The parts run strictly one after another: a second of printing, then the typing, then the
  // filing, which calls Keep. The ticket's text stays hidden until the paper is out.
  Task Receive() {
    LoopSounds::Of(*this).Play(ESound::MilkTea_Printer);
    co_await MoveY(*_tfFax, _tfFaxMoveTo->Position().y, 1);
    LoopSounds::Of(*this).Stop(ESound::MilkTea_Printer);
    _tfCustomerOrderShow->SetActive(true);
    co_await TypingOrderEffect();
    FileAway(_tfCustomerOrderShow, {this, &ReceiveOrder::Keep});
  }

  Task TypingOrderEffect() {
    LoopSounds::Of(*this).Play(ESound::MilkTea_Typing);
    co_await Type(_customerOrder->GetSyrupOrder().SyrupOrder, _txtSyrupShow);
    co_await Type(_customerOrder->GetIceCubeOrder().IceCubeOrder, _txtIceCubeShow);
    LoopSounds::Of(*this).Stop(ESound::MilkTea_Typing);
  }

  // The text is taken by value so that the coroutine owns it across its pauses. Each character
  // waits 0.05 to 0.2 seconds, so a text of 10 takes between 0.5 and 2 seconds.
  Task Type(std::string text, Ref<Label> label) {
    for (char character : text) {
      label->SetText(label->Text() + character);
      co_await Seconds(Random::Range(0.05f, 0.2f));
    }
  }

  // Runs when the ticket has been filed, so the labels are sure to hold the complete text.
  void Keep() {
    _txtSyrupLabel->SetText(_txtSyrupShow->Text());
    _txtIceCubeLabel->SetText(_txtIceCubeShow->Text());
    EndStep();
  }

  Ref<CustomerOrder> _customerOrder;
  Ref<SceneObject> _tfFax;
  Ref<SceneObject> _tfFaxMoveTo;
  Ref<Label> _txtSyrupShow;
  Ref<Label> _txtIceCubeShow;
  Ref<Label> _txtSyrupLabel;
  Ref<Label> _txtIceCubeLabel;

  BOOST_DESCRIBE_CLASS(ReceiveOrder, (SheetStep), (), (),
                       (_customerOrder, _tfFax, _tfFaxMoveTo, _txtSyrupShow, _txtIceCubeShow, _txtSyrupLabel,
                        _txtIceCubeLabel))
};
CONTENT_TYPE(ReceiveOrder);

// The recipe is shown for a moment. From then on buttons bring it and the order back.
class SubcribeButtonEvent : public SheetStep {
 public:
  void InitStep() override { HideRecipe(); }

  void StartStep() override {
    SheetStep::StartStep();
    ShowRecipe();
    // The recipe stays for 1 second and takes another 0.5 to shrink.
    Framework::DelayedCallExtension::InvokeDelay(*this, 1, [this] {
      FileAway(_tfRecipeShow, {this, &SubcribeButtonEvent::Listen});
    });
  }

  void ShowRecipe() { _tfRecipeShow->SetActive(true); }
  void HideRecipe() { _tfRecipeShow->SetActive(false); }
  void ShowCustomerOrder() { _tfCustomerOrderShow->SetActive(true); }
  void HideCustomerOrder() { _tfCustomerOrderShow->SetActive(false); }

 private:
  // The buttons are connected only now, because a click during the filing could hide or show the
  // recipe in the middle of its movement.
  void Listen() {
    _btnShowRecipe->OnClick.Add(this, &SubcribeButtonEvent::ShowRecipe);
    _btnHideRecipe->OnClick.Add(this, &SubcribeButtonEvent::HideRecipe);
    _btnShowOrder->OnClick.Add(this, &SubcribeButtonEvent::ShowCustomerOrder);
    _btnHideOrder->OnClick.Add(this, &SubcribeButtonEvent::HideCustomerOrder);
    EndStep();
  }

  Ref<Button> _btnShowOrder;
  Ref<Button> _btnHideOrder;
  Ref<Button> _btnShowRecipe;
  Ref<Button> _btnHideRecipe;
  Ref<SceneObject> _tfRecipeShow;

  BOOST_DESCRIBE_CLASS(SubcribeButtonEvent, (SheetStep), (), (),
                       (_btnShowOrder, _btnHideOrder, _btnShowRecipe, _btnHideRecipe, _tfRecipeShow))
};
CONTENT_TYPE(SubcribeButtonEvent);

}  // namespace Tovari::MilkTeaLevel
