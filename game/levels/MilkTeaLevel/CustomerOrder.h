#pragma once
#include "engine/scene/Describe.h"

namespace Tovari::MilkTeaLevel {

struct SyrupInfor {
  std::string SyrupOrder;  // as it is typed on the ticket
  int Quantity = 0;        // pumps
  BOOST_DESCRIBE_CLASS(SyrupInfor, (), (SyrupOrder, Quantity), (), ())
};

struct IceCubeInfor {
  std::string IceCubeOrder;
  int Quantity = 0;
  BOOST_DESCRIBE_CLASS(IceCubeInfor, (), (IceCubeOrder, Quantity), (), ())
};

// What can be ordered, and what this customer wants.
class CustomerOrder : public Component {
 public:
  void RandomOrder();
  const SyrupInfor& GetSyrupOrder() const { return _syrupOrderList.at(_syrupOrderIndex); }
  const IceCubeInfor& GetIceCubeOrder() const { return _iceCubeOrderList.at(_iceCubeOrderIndex); }
  // The most that any order takes. One of none still takes one.
  int MostPumps() const;
  int MostCubes() const;

  void OnWake() override;

 private:
  std::vector<SyrupInfor> _syrupOrderList;
  std::vector<IceCubeInfor> _iceCubeOrderList;
  int _syrupOrderIndex = 0;
  int _iceCubeOrderIndex = 0;

  BOOST_DESCRIBE_CLASS(CustomerOrder, (Component), (), (), (_syrupOrderList, _iceCubeOrderList))
};

}  // namespace Tovari::MilkTeaLevel
