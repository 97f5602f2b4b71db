#pragma once
#include <string>
#include <vector>

#include "engine/motion/ClipData.h"

// A character with a stock of acts, written like clips under the key `acts`, and of `skins` among them. Every
// act starts from the pose of the template and blends in from the one before, so any may follow any other.
//
//   "Cat": {"like": "props/cast/cat", "skin": "cook", "act": "sleep",     // what it does when left alone
//           "clips": {"intro": {"length": 5, ".": {"act": [[0, "yawn"], [2.4, "talk"]]}}}}
//
// A clip's track `act` directs it, from its own object or any other; it stands still while that clip does.
// Each act is also a clip of the object's `ClipPlayer`. After a clip it carries on by itself.
class Actor : public Component {
 public:
  // What is put on a joint when the character wakes, so that a template needn't spell the way down to it.
  struct Mount {
    Ref<SceneObject> Thing;
    Ref<SceneObject> Joint;
    BOOST_DESCRIBE_CLASS(Mount, (), (Thing, Joint), (), ())
  };

  // Begins an act of its own accord.
  void Act(const std::string& act);
  // Shows an act at a time, and stays so until it is shown another or carries on.
  void Direct(const std::string& act, float seconds);
  void CarryOn() { _isDirected = false; }

  const ClipSet& Acts() const { return _acts; }
  void SetActs(ClipSet acts, std::string first);

  void OnWake() override;
  void OnEnabled() override;
  void OnFrame() override;

 private:
  struct Pose {
    Vec3 place;
    Vec3 angles;
    Vec3 scale;
    float alpha = 1;
    Image image;
    bool isActive = true;
  };
  // An object that some act changes.
  struct Joint {
    Ref<SceneObject> object;
    Pose rest;
    Pose before;  // when the present act began
    Pose shown;
    bool fades = false;
    bool changesPicture = false;
  };

  void FindJoints();
  void Show();
  static void Follow(const ClipTrack& track, float seconds, bool loops, Pose& pose);
  static void Take(Joint& joint, const Pose& pose);

  ClipSet _acts;
  std::vector<Mount> _mounts;
  std::string _act;

  float _time = 0;
  bool _isDirected = false;
  const ClipData* _shown = nullptr;
  bool _blends = false;
  std::vector<Joint> _joints;

  BOOST_DESCRIBE_CLASS(Actor, (Component), (Act), (), (_acts, _mounts, _act))
};
