#!/usr/bin/env python3
"""Draws the chestnut pony and its stable. 100 units are one of a level with a camera of 10."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from stable.draw import SHOE, Horse, around, heart
from tools.draw import CORAL, CREAM, GREEN, PINK, STEEL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
CARROT = ("#fb9436", "#ffbb70", "#e87620", "#b05215")
OAK = ("#b97c4a", "#d59d69", "#9c6236", "#6e4122")

Horse(coat=("#cf7f43", "#e6a066", "#b06430", "#7a4120"), mane=("#ffe3a1", "#fff4cf", "#efc46e", "#b88a3c"),
      muzzle=("#f8d3b8", "#ffe9d8", "#e9b494", "#a8694c"), sock=CREAM, horn=("#7d5c48", "#9c7a62", "#624635", "#402c20"),
      shoe=STEEL, tack=CORAL, wrap=PINK, mud=("#77502f", "#94693f", "#5f3d22", "#452b17")).save(seed=4)

# A stool with a quilted cushion, for the hoof.
d = Drawing(960, 420).fill(oval(0, 170, 450, 36), "#5a3a1a", 0.22)
for x in (-330, 330):
    slab(d, x, 90, 84, 170, 16, OAK, 7)
slab(d, 0, 10, 860, 64, 20, OAK, 7)
slab(d, 0, -84, 900, 160, 76, CORAL, 7).gleam("M-400-112Q-384-140-330-142", 12, 0.5)
for x in range(-390, 391, 60):
    d.fill(oval(x, -38, 8), "#fff6dc")
d.save("stool")

d = Drawing(340, 420).fill(oval(0, 184, 150, 22), "#5a3a1a", 0.22).fill(oval(0, -14, 140, 34), OAK[3])
for x, angle in ((-62, -20), (58, 18), (0, -2)):
    d.group(f"translate({x} -30) rotate({angle})", lambda d: d.line("M0-90L-26-150M0-90V-166M0-90L26-150", GREEN[2], 20)
            .piece("M-36-76C-36-112 36-112 36-76L20 60H-20Z", CARROT, -36, 36, 6).line("M-30-56h24M8-24h20", CARROT[3], 5))
d.piece("M-142-14Q0 44 142-14L114 168Q0 208-114 168Z", WOOD, -142, 142).line("M-72 10L-58 182M0 16V188M72 10L58 182", WOOD[2], 6)
d.line("M-134 36Q0 90 134 36M-119 130Q0 176 119 130", STEEL[3], 16).save("carrots")

# A window on the meadow, with a lucky shoe over it.
d = Drawing(420, 520)
arch = "M-170 220V0A170 170 0 0 1 170 0V220Z"
d.line(arch, CREAM[2], 48).fill(arch, "#cdeefc").fill(oval(70, -30, 46), "#fff0a8")
d.fill("M-170 110Q-70 40 30 110T170 100V220H-170Z", GREEN[1]).fill("M-170 180Q20 110 170 170V220H-170Z", GREEN[0])
d.line(arch + "M0-170V220M-170 40H170", CREAM[1], 22)
slab(d, 0, 234, 410, 36, 12, CREAM).group("translate(0 -206) scale(0.13)", lambda d: d.piece(SHOE, YELLOW, -368, 368, 40)).save("stable-window")

# The low wall of the stall.
d = Drawing(1800, 420)
for x in range(-825, 826, 150):
    slab(d, x, 10, 150, 390, 4, WOOD, 5).fill(heart(x, -70, 20), WOOD[3], 0.6)
d.fill(box(0, -176, 1800, 60, 4), OAK[0]).fill(box(0, -198, 1800, 16, 4), OAK[1]).fill(box(0, 186, 1800, 46, 4), OAK[0]).save("stall")


def flower(d, x, y, r, material):
    for i in range(5):
        d.piece(oval(*around(x, y, r * 0.6, i / 5 + x / 300), round(r * 0.46)), material, x - r, x + r, 4)
    d.piece(oval(x, y, round(r * 0.36)), YELLOW, x - r, x + r, 4)


# The flowers at the pony's feet, and those round its neck.
d = Drawing(1600, 300)
for i, x in enumerate(range(-750, 751, 125)):
    y = -60 + i * 37 % 70
    d.line(f"M{x} {y}V130", GREEN[3], 9).piece(f"M{x} 140q-70-20-66-96q56 20 66 96q10-76 66-96q4 76-66 96Z", GREEN, x - 66, x + 66, 4)
    flower(d, x, y, 52, (WHITE, PINK, CORAL)[i % 3])
d.save("flower-bed")
d = Drawing(560, 300)
chain = ((-186, -70), (186, -70), (-142, 4), (142, 4), (-76, 54), (76, 54), (0, 72))
for x, y in chain:
    d.group(f"translate({x} {y}) rotate({-x // 3 + 24})", lambda d: d.piece("M0 0Q-40 46 0 78Q40 46 0 0Z", GREEN, -24, 24, 4))
for i, (x, y) in enumerate(chain):
    flower(d, x, y, 48, (PINK, WHITE)[(i // 2 + 1) % 2])
d.save("daisy-chain")
