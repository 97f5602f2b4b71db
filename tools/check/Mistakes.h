#pragma once
#include "tools/Sources.h"

// What `workbench check` looks for. Each mistake is one line that begins with its file.
using Mistakes = std::vector<std::string>;

// What the picture's reader would draw otherwise than a browser, or not at all.
Mistakes MistakesOfSvg(const Source& svg);
// Includes against the order of the rooms.
Mistakes MistakesOfCode(const Source& code);
// Types of levels that are global, or whose full name another folder has too.
Mistakes MistakesOfNamespaces(const std::vector<Source>& sources);
// `folders` are those of game/levels: each needs its line, and each line its folder.
Mistakes MistakesOfTable(const Source& table, const std::vector<std::string>& folders);
// What its reader finds, and sounds and skins that don't exist.
Mistakes MistakesOfTemplate(const std::string& file);
// Voices, notes and keys that don't exist, and lines that stand twice. `sounds` are the files of game/sounds.
Mistakes MistakesOfSounds(const std::vector<Source>& sounds);
// Its template, icon, hints and pictures. It plays the level, and wants a process of its own.
Mistakes MistakesOfLevel(const std::string& level);
// Pictures below a folder that nothing in this process has asked for, and that none of the code names.
Mistakes UnusedPictures(const std::string& folder, const std::vector<Source>& code);

inline void Append(Mistakes& all, const Mistakes& more) { all.insert(all.end(), more.begin(), more.end()); }
