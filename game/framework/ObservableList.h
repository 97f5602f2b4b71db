/*
 * Wraps a vector so that changes made through it raise one event with the new list and the items
 * concerned. Additions go through InsertRange and removals by place through RemoveRange, so their
 * bounds checks and notices live there. Each change is finished before Tell runs, so listeners see
 * the list in its new state. Only SetListWithoutNotify changes it silently.
 */
#pragma once
#include <algorithm>

#include "engine/base/Event.h"
#include "game/framework/IListExtension.h"

// A list that tells every change: the whole list as it is now, and the items concerned.
template <class T>
class ObservableList {
 public:
  using List = std::vector<T>;
  Event<const List&, const List&> OnListChanged;

  ObservableList() = default;
  explicit ObservableList(List initList) : _list(std::move(initList)) {}

  const T& Item(int index) const { return _list.at(index); }
  void SetItem(int index, T value) {
    // Writing an equal value is silent; a bad index throws here, before anything changes.
    if (_list.at(index) == value) return;
    _list[index] = value;
    Tell({std::move(value)});
  }
  const List& ReadOnlyList() const { return _list; }
  int Count() const { return static_cast<int>(_list.size()); }
  bool Contains(const T& value) const { return IndexOf(value) >= 0; }
  int IndexOf(const T& item) const {
    auto found = std::ranges::find(_list, item);
    return found == _list.end() ? -1 : static_cast<int>(found - _list.begin());
  }
  // The action walks the live list, so it must not add or remove items.
  void ForEach(const std::function<void(const T&)>& action) const { std::ranges::for_each(_list, action); }

  // Tells the items that were there before.
  void ForceSetList(List list) { Tell(std::exchange(_list, std::move(list))); }
  void SetListWithoutNotify(List list) { _list = std::move(list); }
  void Clear() {
    _list.clear();
    // Listeners get an empty second list here, not the items that were cleared.
    Tell({});
  }
  void Add(T item) { InsertRange(Count(), {std::move(item)}); }
  void AddRange(List collection) { InsertRange(Count(), std::move(collection)); }
  void Insert(int index, T item) { InsertRange(index, {std::move(item)}); }
  void InsertRange(int index, List collection) {
    // An index equal to Count is allowed and appends.
    if (index < 0 || index > Count()) throw std::out_of_range("There is no place " + std::to_string(index));
    _list.insert(_list.begin() + index, collection.begin(), collection.end());
    Tell(collection);
  }
  // Tells the item even if it wasn't there.
  void Remmove(const T& item) {
    // The argument may refer to an item inside this list, which the erase would overwrite or end,
    // so a copy is kept for the listeners.
    T removed = item;
    // Of several equal items only the first goes.
    if (int index = IndexOf(item); index >= 0) _list.erase(_list.begin() + index);
    Tell({std::move(removed)});
  }
  void RemoveAt(int index) { RemoveRange(index, 1); }
  void RemoveRange(int index, int count) {
    if (index < 0 || count < 0 || index + count > Count())
      throw std::out_of_range("There are not so many items");
    auto first = _list.begin() + index;
    // Copied before the erase, since listeners are told afterwards.
    List removed(first, first + count);
    _list.erase(first, first + count);
    Tell(removed);
  }
  void RemoveAll(const std::function<bool(const T&)>& predicate) {
    List removed;
    // The predicate runs over the list twice, here and in the erase, so it must give the same
    // answers both times.
    std::ranges::copy_if(_list, std::back_inserter(removed), predicate);
    std::erase_if(_list, predicate);
    Tell(removed);
  }

 private:
  void Tell(const List& items) { OnListChanged.Raise(_list, items); }

  List _list;
};
