#include "game/services/ReviewClient.h"

#include "engine/base/Device.h"
#include "game/services/outside/Phone.h"

CONTENT_TYPE(ReviewClient);

Task ReviewClient::RequestReview() {
  _isAnswered = false;
  IReviewService::Instance().Request({this, [this](const std::optional<std::string>& review) {
                                        _review = review;
                                        _isAnswered = true;
                                      }});
  co_await Until([this] { return _isAnswered; });
  if (!_review) {
    OpenStore();
    co_return;
  }
  _isAnswered = false;
  IReviewService::Instance().Launch(*_review, {this, [this](bool isGood) {
                                                 _isGood = isGood;
                                                 _isAnswered = true;
                                               }});
  co_await Until([this] { return _isAnswered; });
  _review.reset();
  if (!_isGood) OpenStore();
}

void ReviewClient::OpenStore() { Device::OpenAddress("market://details?id=" + Device::PackageName()); }
