/*
 * Sorts the scene's views by layer, initialises them, and makes missing screens from their
 * templates. OnInit comes before any showing, since it gives the views their canvas groups.
 * Lookups walk the layer lists, and LoadView adds its result to them, so the next lookup finds it
 * there.
 */
#include "game/framework/UIManager.h"

#include "engine/canvas/CanvasPlace.h"
#include "engine/scene/Content.h"
#include "engine/touch/Pointer.h"

void UIManager::OnInit() {
  if (std::exchange(_isInitiated, true)) return;
  // All are listed before the first is initialised, so a view's OnInit can already fetch the
  // others.
  for (const auto& view : _arrViews) ViewsOf(view->GetLayer()).push_back(view);
  for (const auto& view : _arrViews) view->OnInit(this);
}

Ref<UIBase> UIManager::LoadView(const std::string& name) {
  std::string file = _uiRootPath + name + ".json";
  try {
    SceneObject& object = Content::Make(file, &Object());
    Ref<ScreenBase> screen = object.Get<ScreenBase>();
    if (!screen) {
      World::Destroy(object);
      Log::Error("Can't find the template " + name + " in the folder " + _uiRootPath);
      return {};
    }
    // A scene that doesn't name a parent for each layer gets all loaded views under the manager itself.
    auto layer = static_cast<std::size_t>(screen->GetLayer());
    // The layer's number is the index: Screen 0, Popup 1, AlwaysOnTop 2.
    if (_layerRectTransforms.size() == 3 && _layerRectTransforms[layer]) {
      object.SetParent(&*_layerRectTransforms[layer], false);
    }
    object.SetLocalPosition({});
    CanvasPlace& place = object.GetOrAdd<CanvasPlace>();
    place.SetFull({});
    place.Update();
    screen->OnInit(this);
    ViewsOf(screen->GetLayer()).push_back(screen);
    return screen;
  } catch (const std::exception& fault) {
    Log::Error(std::string("Error : ") + fault.what());
    return {};
  }
}

std::vector<Ref<UIBase>>& UIManager::ViewsOf(EUILayer layer) {
  for (auto& [one, views] : _dicViews) {
    if (one == layer) return views;
  }
  // Adding a layer may move the others' lists, so a returned reference is for immediate use.
  return _dicViews.emplace_back(layer, std::vector<Ref<UIBase>>()).second;
}

void UIManager::OnRelease() {
  for (const auto& view : _arrViews) view->OnRelease();
}

bool UIManager::IsPointerOverUIObject() const { return Pointer::IsOverUi(); }

CONTENT_TYPE(UIManager);
