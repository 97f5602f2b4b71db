#pragma once
#include "game/framework/MonoSingleton.h"
#include "game/framework/UIBase.h"

// Knows every view of its scene and shows, hides or fetches one by its class. A screen that isn't there is
// made from its template; a popup never is.
class UIManager : public MonoSingleton<UIManager> {
 public:
  void Initiate() override { OnInit(); }
  // Registers the scene's views and hides them. A second call changes nothing.
  void OnInit();

  // The first view that is a T; empty where there is none to be had.
  template <class T>
  Ref<T> Get() {
    for (const auto& [layer, views] : _dicViews) {
      for (const auto& view : views) {
        if (T* found = dynamic_cast<T*>(view.OrNull())) return *found;
      }
    }
    return dynamic_cast<T*>(LoadView(FullTypeName<T>()).OrNull());
  }
  template <class T>
  Ref<T> Show() {
    Ref<T> view = GetOrComplain<T>();
    if (view) view->OnShow();
    return view;
  }
  template <class T>
  Ref<T> Hide() {
    Ref<T> view = GetOrComplain<T>();
    if (view) view->OnHide();
    return view;
  }

  void OnRelease();
  // Whether the finger is over the interface, so that a level leaves the touch alone.
  bool IsPointerOverUIObject() const;

 private:
  template <class T>
  Ref<T> GetOrComplain() {
    Ref<T> view = Get<T>();
    if (!view) Log::Error("Invalid screen " + FullTypeName<T>());
    return view;
  }
  Ref<UIBase> LoadView(const std::string& name);
  std::vector<Ref<UIBase>>& ViewsOf(EUILayer layer);

  std::vector<Ref<UIBase>> _arrViews;
  std::vector<Ref<SceneObject>> _layerRectTransforms;  // the parent of each layer's views, in order
  std::vector<std::pair<EUILayer, std::vector<Ref<UIBase>>>> _dicViews;  // layers as they came up
  std::string _uiRootPath = "game/screens/";
  bool _isInitiated = false;

  BOOST_DESCRIBE_CLASS(UIManager, (MonoSingleton<UIManager>), (), (),
                       (_arrViews, _layerRectTransforms, _uiRootPath))
};
