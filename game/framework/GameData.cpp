#include "game/framework/GameData.h"

#include "game/framework/DataManager.h"

bool GameData::HasData() { return DataManager::Instance().HasData(GetName()); }

Task GameData::ProcessData() { co_await NextFrame(); }

std::string GameData::GetName() { return FullTypeName(typeid(*this)); }

CONTENT_TYPE(GameConfig);
CONTENT_TYPE(GameData);
