/*
 * Swaps objects or pictures when the type of level changes. Both components subscribe to
 * LevelManager in OnWake and search a list, filled from the content, for the first entry with the
 * new type. They differ for a type that isn't listed: the objects are all switched off, while the
 * picture keeps its last image.
 */
#include "engine/draw/Picture.h"
#include "game/shell/level/LevelManager.h"

struct EventObjectItem {
  ::LevelType LevelType = ::LevelType::None;
  Ref<SceneObject> EventObject;
  BOOST_DESCRIBE_CLASS(EventObjectItem, (), (LevelType, EventObject), (), ())
};

// Shows one object for each type of level.
class EventObjectChanger : public Component {
 public:
  void OnWake() override {
    LevelManager::Instance().OnChangeLevelType.Add(this, &EventObjectChanger::OnChangeLevelType);
  }

 private:
  void OnChangeLevelType(::LevelType levelType) {
    // All go off before one goes on, so an object listed for two types still ends up visible.
    for (const auto& item : ListObject) item.EventObject->SetActive(false);
    auto found = std::ranges::find(ListObject, levelType, &EventObjectItem::LevelType);
    if (found != ListObject.end()) found->EventObject->SetActive(true);
  }

  std::vector<EventObjectItem> ListObject;

  BOOST_DESCRIBE_CLASS(EventObjectChanger, (Component), (), (), (ListObject))
};
CONTENT_TYPE(EventObjectChanger);

struct EventImageItem {
  ::LevelType LevelType = ::LevelType::None;
  Image EventSprite;
  BOOST_DESCRIBE_CLASS(EventImageItem, (), (LevelType, EventSprite), (), ())
};

// Gives its object's picture another image for each type of level.
class EventImageChanger : public Component {
 public:
  void OnWake() override {
    // Looked up once, on the component's own object. Without a picture there, later changes are
    // ignored.
    _currentImg = Object().Get<Picture>();
    LevelManager::Instance().OnChangeLevelType.Add(this, &EventImageChanger::OnChangeLevelType);
  }

 private:
  void OnChangeLevelType(::LevelType levelType) {
    auto found = std::ranges::find(ListObject, levelType, &EventImageItem::LevelType);
    if (found != ListObject.end() && _currentImg) _currentImg->SetImage(found->EventSprite);
  }

  std::vector<EventImageItem> ListObject;
  Ref<Picture> _currentImg;

  BOOST_DESCRIBE_CLASS(EventImageChanger, (Component), (), (), (ListObject))
};
CONTENT_TYPE(EventImageChanger);
