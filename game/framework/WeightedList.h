/*
 * Keeps items and weights in two parallel lists and derives from them the tables that a draw
 * reads. Each changing method first settles the weights, then edits both lists at the same place,
 * and ends in Recalculate, which also refreshes the total, the minimum and the maximum. Next only
 * reads, so a change that skipped Recalculate would leave it drawing from stale tables.
 */
#pragma once
#include <numeric>
#include <span>

#include <fmt/ranges.h>

#include "engine/base/Random.h"
#include "engine/scene/Describe.h"

namespace Framework {

// What happens to a weight below one.
enum class WeightErrorHandlingType { SetWeightToOne, ThrowExceptionOnAdd };

template <class T>
struct WeightedListItem {
  T _item;
  int _weight;
};

// Draws items at random, the heavier the more often, in constant time (Vose's alias method). Every change
// builds the tables anew.
template <class T>
class WeightedList {
 public:
  // Consulted when a weight is set; changing it leaves the stored weights as they are.
  WeightErrorHandlingType BadWeightErrorHandling = WeightErrorHandlingType::SetWeightToOne;

  WeightedList() = default;
  // Takes the weights as they are: an item of weight 0 is never drawn.
  explicit WeightedList(const std::vector<WeightedListItem<T>>& listItems) {
    for (const auto& [item, weight] : listItems) {
      _list.push_back(item);
      _weights.push_back(weight);
    }
    Recalculate();
  }

  // A default T from an empty list.
  T Next() const {
    if (_list.empty()) return T{};
    int i = Random::Range(0, Count());
    // The first number picks a place, the second chooses between that place's own item and its
    // alias. With equal weights the tables hold only zeros, so the first pick has to stand alone.
    if (_areAllProbabilitiesIdentical || Random::Range(0, _totalWeight) < _probabilities[i]) return _list[i];
    return _list[_alias[i]];
  }

  int TotalWeight() const { return _totalWeight; }
  int MinWeight() const { return _minWeight; }
  int MaxWeight() const { return _maxWeight; }
  int Count() const { return static_cast<int>(_list.size()); }
  const std::vector<T>& Items() const { return _list; }
  const T& operator[](int index) const { return _list.at(index); }
  auto begin() const { return _list.begin(); }
  auto end() const { return _list.end(); }
  bool Contains(const T& item) const { return IndexOf(item) >= 0; }
  // Finds the first of equal items, so the methods that take an item reach only that one.
  int IndexOf(const T& item) const {
    auto found = std::ranges::find(_list, item);
    return found == _list.end() ? -1 : static_cast<int>(found - _list.begin());
  }
  int GetWeightAtIndex(int index) const { return _weights.at(index); }
  // For an item that isn't in the list the index is -1, and at() throws out_of_range.
  int GetWeightOf(const T& item) const { return GetWeightAtIndex(IndexOf(item)); }
  std::string ToString() const {
    std::vector<std::string> entries;
    for (int i = 0; i < Count(); ++i) entries.push_back(fmt::format("{}:{}", _list[i], _weights[i]));
    return fmt::format("WeightedList<{}>: TotalWeight:{}, Min:{}, Max:{}, Count:{}, {{{}}}", NameOfItem(),
                       _totalWeight, _minWeight, _maxWeight, Count(), fmt::join(entries, ", "));
  }

  void Add(T item, int weight) { Insert(Count(), std::move(item), weight); }
  void Add(const std::vector<WeightedListItem<T>>& listItems) {
    // The weights are settled in a list of their own first: a refused one throws before either
    // member list has changed.
    std::vector<int> weights;
    for (const auto& one : listItems) weights.push_back(FixWeight(one._weight));
    for (const auto& one : listItems) _list.push_back(one._item);
    _weights.insert(_weights.end(), weights.begin(), weights.end());
    Recalculate();
  }
  void Insert(int index, T item, int weight) {
    if (index < 0 || index > Count()) throw std::out_of_range("There is no such place in the list");
    // Settled before both insertions, so a refused weight can't leave one list longer than the
    // other.
    weight = FixWeight(weight);
    _list.insert(_list.begin() + index, std::move(item));
    _weights.insert(_weights.begin() + index, weight);
    Recalculate();
  }
  void Remove(const T& item) { RemoveAt(IndexOf(item)); }
  void RemoveAt(int index) {
    if (index < 0 || index >= Count()) throw std::out_of_range("There is no such item in the list");
    _list.erase(_list.begin() + index);
    _weights.erase(_weights.begin() + index);
    Recalculate();
  }
  void Clear() {
    _list.clear();
    _weights.clear();
    Recalculate();
  }

  void SetWeight(const T& item, int newWeight) { SetWeightAtIndex(IndexOf(item), newWeight); }
  void SetWeightAtIndex(int index, int newWeight) {
    _weights.at(index) = FixWeight(newWeight);
    Recalculate();
  }
  void SetWeightOfAll(int weight) {
    if (IsStrict() && weight <= 0) throw std::invalid_argument("Weight cannot be non-positive.");
    std::ranges::fill(_weights, FixWeight(weight));
    Recalculate();
  }
  void AddWeightToAll(int weight) {
    // The lightest item decides for all. With weights 2 and 5, adding -2 throws here before
    // anything has changed; in the lenient mode they become 1 and 3.
    if (IsStrict() && weight + _minWeight <= 0) {
      throw std::invalid_argument(fmt::format(
          "Subtracting {} from all items would set weight to non-positive for at least one element.",
          -weight));
    }
    for (int& one : _weights) one = FixWeight(one + weight);
    Recalculate();
  }
  void SubtractWeightFromAll(int weight) { AddWeightToAll(-weight); }

 private:
  static std::string NameOfItem() {
    return std::is_same_v<T, std::string> ? "String" : NameOfType(typeid(T));
  }
  bool IsStrict() const { return BadWeightErrorHandling == WeightErrorHandlingType::ThrowExceptionOnAdd; }
  int FixWeight(int weight) const {
    if (weight > 0) return weight;
    if (IsStrict()) throw std::invalid_argument("Weight cannot be non-positive");
    return 1;
  }

  // Each place gets an equal chance, and a light item's place is filled up by a heavier one.
  // Weights 1, 2, 3 have total 6 and scale to 3, 6, 9. Place 0 keeps 3 of 6 and takes item 2 as
  // its alias, which leaves item 2 with 6. So item 0 is drawn in 1/6 of cases, item 1 in 2/6, and
  // item 2 in 1/3 + 1/6 = 3/6.
  void Recalculate() {
    int count = Count();
    _totalWeight = std::accumulate(_weights.begin(), _weights.end(), 0);
    _minWeight = _weights.empty() ? 0 : std::ranges::min(_weights);
    _maxWeight = _weights.empty() ? 0 : std::ranges::max(_weights);
    _areAllProbabilitiesIdentical = _minWeight == _maxWeight;
    _probabilities.assign(count, 0);
    _alias.assign(count, 0);
    // An empty list also stops here, with minimum and maximum both 0.
    if (_areAllProbabilitiesIdentical) return;

    std::vector<int> scaled, small, large;
    for (int i = 0; i < count; ++i) {
      // Multiplying by the count makes the total the average, so whole numbers do without
      // rounding. The product has to fit an int: with 1000 items a weight may reach 2147483.
      scaled.push_back(_weights[i] * count);
      (scaled[i] < _totalWeight ? small : large).push_back(i);
    }
    while (!small.empty() && !large.empty()) {
      int less = small.back(), more = large.back();
      small.pop_back();
      large.pop_back();
      _probabilities[less] = scaled[less];
      _alias[less] = more;
      // The heavier item pays for what the light one lacked, and may turn light itself.
      scaled[more] += scaled[less] - _totalWeight;
      (scaled[more] < _totalWeight ? small : large).push_back(more);
    }
    // The rest average exactly the total, so no small one can be left over. These places always
    // draw their own item.
    for (int i : large) _probabilities[i] = _totalWeight;
  }

  std::vector<T> _list;
  std::vector<int> _weights;
  // For each place: below this share of the total weight its own item is drawn, else the alias.
  std::vector<int> _probabilities;
  // An index into _list; it stays 0 where a place needs no alias.
  std::vector<int> _alias;
  int _totalWeight = 0;
  int _minWeight = 0;
  int _maxWeight = 0;
  bool _areAllProbabilitiesIdentical = true;
};

}  // namespace Framework
