#pragma once
#include "engine/scene/Describe.h"

// Asks the player to rate the game, or leads him to the store where the device can't.
class ReviewClient : public Component {
 public:
  void StartRequestReview() {
    if (!_request) _request = StartRoutine(RequestReview());
  }

 private:
  Task RequestReview();
  void OpenStore();

  Running _request;
  bool _isAnswered = false;
  bool _isGood = false;
  std::optional<std::string> _review;  // between the request and its end

  BOOST_DESCRIBE_CLASS(ReviewClient, (Component), (StartRequestReview), (), ())
};
