/*
 * Lights as many star objects as the level manager reports. It listens just while enabled, and
 * each enabling starts from a full row until the next change arrives.
 */
#include "game/shell/level/LevelManager.h"

// The stars that the running level would earn.
class StarBarPanelUI : public Component {
 public:
  void SetStar(int amount) {
    // With three objects, an amount of 2 lights 0 and 1 and darkens 2. Zero darkens the whole row,
    // and an amount beyond its size lights it all.
    for (int i = 0; i < static_cast<int>(_starObjects.size()); ++i) _starObjects[i]->SetActive(i < amount);
  }

  void OnEnabled() override {
    SetStar(static_cast<int>(_starObjects.size()));
    LevelManager::OnStarsChangedEvent.Add(this, &StarBarPanelUI::SetStar);
  }
  void OnDisabled() override { LevelManager::OnStarsChangedEvent.Remove(this, &StarBarPanelUI::SetStar); }

 private:
  std::vector<Ref<SceneObject>> _starObjects;

  BOOST_DESCRIBE_CLASS(StarBarPanelUI, (Component), (SetStar), (), (_starObjects))
};
CONTENT_TYPE(StarBarPanelUI);
