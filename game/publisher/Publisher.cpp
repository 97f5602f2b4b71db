#include "game/publisher/Publisher.h"

#include "engine/base/Http.h"
#include "game/publisher/Attribution.h"
#include "game/publisher/ForceUpdate.h"
#include "game/publisher/LogSendService.h"
#include "game/publisher/PlayServices.h"
#include "game/publisher/PublisherSettings.h"
#include "game/publisher/ZDataPool.h"
#include "game/publisher/ZDeviceInfoRepo.h"
#include "game/publisher/ZThreadService.h"
#include "game/publisher/ZWorkers.h"

namespace Publisher {
namespace {

template <class Interface, class Service>
void Add() {
  ZGenerics::Add<Interface>([] { return std::make_shared<Service>(); });
}

}  // namespace

void StartBeforeScenes() {
  Add<IZInit, ZenhalAdvertisingId>();
  Add<IZInit, ZenhalSDKInit>();
  Add<IZInit, ZenhalConfig::ZConfigInit>();
  Add<IPioneerService, ZThreadService>();
  ZGenerics::Add<ITerminalService>(
      [] { return std::shared_ptr<ITerminalService>(&ZDataPool::Instance(), [](auto*) {}); });

  PublisherSettings::Instance();
  ZFile::OnStart();
  ZDeviceInfoRepo::Init();
  ZenhalMain::Init();
}

void StartAfterScene() {
  ZThreadService::Init();
  ZAction::InitZAction();
  PlayTimeCheckService::Init();
  RetentionCheckService::Init();
  AnalyticConfigs::AssignEvent();
  CorePopupForceUpdate::Init();
  // Reads what earlier runs left to send: here, not in the frame of the first message.
  LogSendService::Instance();
}

void End() {
  // An answer that is on its way spares the next run a repetition.
  ZSingleton<ZWorkers>::Instance().Finish(std::chrono::seconds(1));
  Http::AbortAll();
  ZSingleton<ZWorkers>::Instance().End();
  ZSingletons::End();
  Http::Allow();
}

}  // namespace Publisher
