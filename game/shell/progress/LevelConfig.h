#pragma once
#include <fmt/core.h>

#include "engine/draw/Image.h"
#include "game/framework/GoogleSheetConfigSO.h"
#include "game/shell/progress/AssetBundle.h"

class GameLevel;

// What a level is made from: a template that came with the game, or a downloaded one.
struct LevelTemplate {
  std::string file;
  bool isDownloaded = false;

  explicit operator bool() const { return !file.empty(); }
  GameLevel& Make(SceneObject& parent) const;

  BOOST_DESCRIBE_CLASS(LevelTemplate, (), (file, isDownloaded), (), ())
};

// One level of the table.
struct LevelConfig {
  int LevelId = 0;
  Image LevelIcon;
  bool UseHeart = false;
  bool IsAssetBundleLevel = false;  // delivered as a download
  std::vector<Image> HintIcons;
  ::LevelTemplate LevelTemplate;
  std::string BundleLink;
  std::vector<std::string> HintIconStrings;  // names of the hint pictures in the bundle

  // The bundle's file on the device, and the level's name inside it.
  std::string LevelTemplateName() const { return fmt::format("Level_{}", LevelId); }
  // Where the build puts the hint pictures of the level in this folder of game/levels.
  static std::string HintFolderOf(const std::string& level) { return "build/hints/" + level; }
  void OnBundleLoaded(const AssetBundle* levelBundle);
  // False where the level must be downloaded first.
  bool LoadFromDevice();

  BOOST_DESCRIBE_CLASS(LevelConfig, (),
                       (LevelId, LevelIcon, UseHeart, IsAssetBundleLevel, HintIcons, LevelTemplate,
                        BundleLink, HintIconStrings),
                       (), ())
};

// The level table: every level of the game, in play order. Its rows are one line each in a file, and the rest
// is read from the levels' own folders.
class LevelConfigSO : public Framework::Attributes::GoogleSheetConfigSO<LevelConfig> {
 public:
  // For runs that mustn't depend on which hint pictures were taken: each level gets so many empty ones.
  static inline int blankHints = 0;

  std::vector<LevelConfig>& Levels() { return _datas; }

  // A level that isn't in the table is replaced by one that the player has unlocked, but not by
  // `exceptLevelId`, or else by the first of the table.
  LevelConfig& GetLevelConfig(int levelId, int exceptLevelId);
  int GetRandomAvailableLevel(int exceptLevelId);
  void SetLevelTemplate(::LevelTemplate levelTemplate, int levelId);
  // The id of a level by its folder. One that isn't in the table can be played on trial, and has the id of
  // those.
  int IdOf(const std::string& folder);
  // The entry with this very id, or null.
  LevelConfig* Find(int levelId);
  // The next higher id of the table, so that a gap stops nobody; after the last level one that it lacks.
  int IdAfter(int levelId) const;

  void OnWake() override;

 private:
  std::string _file = "game/levels/levels.json";
  LevelConfig _onTrial;

  BOOST_DESCRIBE_CLASS(LevelConfigSO, (Framework::Attributes::GoogleSheetConfigSO<LevelConfig>), (), (),
                       (_file))
};
