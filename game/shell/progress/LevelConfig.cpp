/*
 * Builds the table of levels from a JSON file and answers lookups by id or by folder. At wake-up
 * each usable row becomes an entry, whose icon, hearts and hints come from the level's own folder
 * or, for a download, from the row itself. A download starts without a template, which
 * OnBundleLoaded fills in once there is a bundle; from then on LevelTemplate::Make builds both
 * kinds. A level outside the table gets a single trial entry beside it, which IdOf fills and Find
 * hands out.
 */
#include "game/shell/progress/LevelConfig.h"

#include <nlohmann/json.hpp>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/scene/Content.h"
#include "game/framework/IListExtension.h"
#include "game/shell/Define.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/progress/UserData.h"

CONTENT_TYPE(LevelConfigSO);

// The object made from the template must itself carry a GameLevel, since that component is what
// the caller gets a reference to.
GameLevel& LevelTemplate::Make(SceneObject& parent) const {
  SceneObject& level = isDownloaded ? Content::MakeForeign(file, &parent) : Content::Make(file, &parent);
  return *level.Get<GameLevel>();
}

// With null the entry keeps what it had. Template and hints are checked separately, so a bundle
// without the template still replaces the hints.
void LevelConfig::OnBundleLoaded(const AssetBundle* levelBundle) {
  if (!levelBundle) {
    return Log::Error(fmt::format("AssetBundle: Failed to load bundle for level {}", LevelId));
  }
  if (levelBundle->HasLevel(LevelTemplateName())) {
    LevelTemplate = {.file = levelBundle->File().string(), .isDownloaded = true};
  } else {
    Log::Error(fmt::format("AssetBundle: Failed to load level template {} from bundle", LevelTemplateName()));
  }
  // Cleared first, so that loading a bundle again doesn't double the hints. A missing picture
  // leaves no gap: if the second of three names fails, the third becomes HintIcons[1].
  HintIcons.clear();
  for (const std::string& name : HintIconStrings) {
    if (Image icon = levelBundle->LoadPicture(name)) {
      HintIcons.push_back(icon);
    } else {
      Log::Error("AssetBundle: Failed to load hint icon " + name + " from bundle");
    }
  }
}

bool LevelConfig::LoadFromDevice() {
  if (!IsAssetBundleLevel) return true;
  const AssetBundle* bundle = nullptr;
  if (!AssetBundleLoader::IsBundleAvailableInLocalPath(LevelTemplateName(), &bundle)) return false;
  OnBundleLoaded(bundle);
  return true;
}

namespace {

// By name. There are none where the build couldn't draw.
std::vector<Image> HintsOf(const std::string& level) {
  // Comes before any look at the disk, so the count doesn't depend on which pictures exist.
  if (LevelConfigSO::blankHints > 0) return std::vector<Image>(LevelConfigSO::blankHints);
  std::string folder = LevelConfig::HintFolderOf(level);
  std::vector<std::string> names;
  std::error_code ignored;
  // With the error code a missing folder doesn't throw; the loop just has nothing to visit and the
  // level gets no hints.
  for (const auto& entry : std::filesystem::directory_iterator(Files::Asset(folder), ignored)) {
    if (entry.path().extension() == ".png") names.push_back(folder + "/" + entry.path().filename().string());
  }
  // A directory is listed in no fixed order, so the names are sorted. They compare as text, which
  // puts "10.png" before "2.png".
  std::ranges::sort(names);
  return {names.begin(), names.end()};
}

// A level's icon and hearts. Reading every template whole would hold up the start, so this stops as soon as
// the level's root has told both.
Json FactsOf(const std::string& file) {
  struct Enough {};
  Json facts = Json::object();
  std::string key;
  // The parser calls this for each thing it meets. Depth 1 has the keys of the document itself,
  // and depth 2 those of an object directly inside it, where both facts are looked for. Returning
  // false for what lies deeper keeps it out of the parsed result.
  auto look = [&](int depth, Json::parse_event_t event, Json& value) {
    if (depth != 2) return depth < 2;
    // A key is reported before its value, so it is remembered until the value's own event comes.
    if (event == Json::parse_event_t::key) key = value;
    if (event == Json::parse_event_t::value && (key == "icon" || key == "hearts")) facts[key] = value;
    // Returning false would only drop a value and parsing would go on, so an exception ends it. A
    // repeated key overwrites its fact, so a size of 2 means that both were found.
    if (facts.size() == 2) throw Enough();
    return true;
  };
  try {
    std::ignore = Json::parse(Files::Read(Files::Asset(file)).value_or(""), look, false, true);
  } catch (const Enough&) {
    return facts;
  }
  // Reached when one of the two facts is absent or the text couldn't be parsed.
  return Content::Read(file);
}

std::string TemplateIn(const std::string& folder) { return fmt::format("game/levels/{}/level.json", folder); }

// A line of the table: {"id": 3, "level": "TeaLevel"}, or {"id": 4, "link": "https://…", "icon": …} with the
// facts that a level's folder would tell otherwise.
LevelConfig ReadLine(const Json& line) {
  LevelConfig config;
  config.LevelId = line.at("id");
  std::string folder;
  Json facts = line;
  // A link takes precedence over a folder. `facts` then stays the row itself, and LevelTemplate
  // stays empty.
  if (line.contains("link")) {
    config.IsAssetBundleLevel = true;
    config.BundleLink = line.at("link");
    config.HintIconStrings = line.value("hints", std::vector<std::string>());
  } else {
    folder = "game/levels/" + line.at("level").get<std::string>();
    config.LevelTemplate.file = TemplateIn(line.at("level"));
    config.HintIcons = HintsOf(line.at("level"));
    facts = FactsOf(config.LevelTemplate.file);
  }
  config.LevelIcon = Image::Near(folder, facts.value("icon", ""));
  config.UseHeart = facts.value("hearts", false);
  return config;
}

}  // namespace

void LevelConfigSO::OnWake() {
  for (const Json& line : Json::parse(Files::Read(Files::Asset(_file)).value_or(""), nullptr, true, true)) {
    // A row whose template isn't there is left out, but a download has nothing to check yet and is
    // kept. The ids can therefore have gaps, which IdAfter steps over.
    if (line.contains("link") || std::filesystem::exists(Files::Asset(TemplateIn(line.at("level")))))
      _datas.push_back(ReadLine(line));
  }
}

int LevelConfigSO::IdOf(const std::string& folder) {
  std::string file = TemplateIn(folder);
  for (const LevelConfig& config : _datas) {
    if (config.LevelTemplate.file == file) return config.LevelId;
  }
  // There is one trial entry, so a new trial overwrites the last, also for those who hold a
  // pointer to it from Find.
  _onTrial = ReadLine({{"id", Define::Constant::TRIAL_LEVEL_ID}, {"level", folder}});
  return _onTrial.LevelId;
}

LevelConfig* LevelConfigSO::Find(int levelId) {
  // The trial entry counts only after IdOf has given it a template.
  if (levelId == Define::Constant::TRIAL_LEVEL_ID) return _onTrial.LevelTemplate ? &_onTrial : nullptr;
  auto found = std::ranges::find(_datas, levelId, &LevelConfig::LevelId);
  return found == _datas.end() ? nullptr : &*found;
}

int LevelConfigSO::IdAfter(int levelId) const {
  std::optional<int> next;
  // Takes the smallest id above `levelId`, whatever the order of the rows. With ids 1, 2 and 5, 2
  // leads to 5, and 5 leads to 6, which has no entry.
  for (const LevelConfig& config : _datas) {
    if (config.LevelId > levelId && (!next || config.LevelId < *next)) next = config.LevelId;
  }
  return next.value_or(levelId + 1);
}

LevelConfig& LevelConfigSO::GetLevelConfig(int levelId, int exceptLevelId) {
  if (LevelConfig* config = Find(levelId)) return *config;
  // Each entry has a draw of its own, so that early ones are favoured.
  for (LevelConfig& config : _datas) {
    if (config.LevelId == GetRandomAvailableLevel(exceptLevelId)) return config;
  }
  return _datas.at(0);
}

int LevelConfigSO::GetRandomAvailableLevel(int exceptLevelId) {
  if (auto player = DataManager::Instance().GetData<Tovari::SaveData::UserData>()) {
    const auto& unlocked = player->Levels();
    // The number of tries is bounded because the player may have unlocked nothing but
    // `exceptLevelId`. Find drops stored ids that have no entry.
    for (int attempt = 0; attempt < 6; ++attempt) {
      int levelId = RandomItem(unlocked).LevelId;
      if (levelId != exceptLevelId && Find(levelId)) return levelId;
    }
  }
  return _datas.at(0).LevelId;
}

void LevelConfigSO::SetLevelTemplate(::LevelTemplate levelTemplate, int levelId) {
  if (LevelConfig* config = Find(levelId)) config->LevelTemplate = std::move(levelTemplate);
}
