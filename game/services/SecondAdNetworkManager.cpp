#include "game/services/SecondAdNetworkManager.h"

#include "engine/base/Trace.h"
#include "engine/touch/Collider.h"
#include "engine/touch/Pointer.h"
#include "game/services/OnlyOne.h"
#include "game/services/RemoteConfigControl.h"

CONTENT_TYPE(SecondAdNetworkManager);

void SecondAdNetworkManager::OnWake() { BecomeOnly(instance, *this); }

void SecondAdNetworkManager::InitialAds() {
  if (!RemoteConfigControl::instance->ad_on_off) return;
  ISecondAdNetwork::Instance().SetEventsOnMainThread(true);
  ISecondAdNetwork::Instance().Initialize({this, &SecondAdNetworkManager::OnInitialized});
}

void SecondAdNetworkManager::OnInitialized(const std::vector<ISecondAdNetwork::Adapter>& adapters) {
  Trace::Write("=============================================== getAdapterStatusMap");
  for (const auto& adapter : adapters)
    Trace::Write("Adapter: " + adapter.name + (adapter.isReady ? " is initialized." : " not ready."));
}

// Tells whether a press reaches an object, for whoever looks for what is in its way.
class CheckClick : public Component {
 public:
  void OnColliderDown() override {
    Trace::Write("============click");
    Ref<Collider> collider = Object().Get<Collider>();
    if (collider && collider->Contains(Pointer::WorldPosition()))
      Trace::Write("================= click COLLIDER");
  }

  BOOST_DESCRIBE_CLASS(CheckClick, (Component), (), (), ())
};
CONTENT_TYPE(CheckClick);
