#!/usr/bin/env python3
"""Draws the bowl and its plants, all from above. 100 units are one of the level."""
import random
import sys
from math import cos, radians, sin, sqrt
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CORAL, STEEL, WOOD, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
# Leaves lie along x, so theirs are: the middle, the foot, the tip and the edge.
ROSE = ("#f7b3c8", "#b8749f", "#ff7fa5", "#b34a78")
FROST = ("#a5dbe0", "#4f93ab", "#e3f6f3", "#3f7f98")
PLUM = ("#9a4a92", "#b6d964", "#6f2f72", "#4a1d52")
ZEBRA = ("#3fa06c", "#1f6a4e", "#74cc86", "#17553f")
EMBER = ("#ffd166", "#9fc65a", "#f2594b", "#b5432f")
LIME = ("#b9e36e", "#5fa544", "#e6f59a", "#4c8a38")
LILAC = ("#c3b0f0", "#7d6bc0", "#ecdcff", "#6553a8")
CLAY = ("#e98a5f", "#f8b48a", "#cf6a45", "#9c4a30")
STONES = ("#fffaf0", "#f1e4d0", "#dcd6d2", "#f6d3bd")


def polar(r, angle):
    return round(r * cos(radians(angle)), 1), round(r * sin(radians(angle)), 1)


def spoon_leaf(r, w):
    return (f"M0 0C{r * .3:.0f} {-w * .5:.0f} {r * .62:.0f} {-w * 1.35:.0f} {r * .87:.0f} {-w * .55:.0f}"
            f"Q{r * .93:.0f} {-w * .2:.0f} {r:.0f} 0Q{r * .93:.0f} {w * .2:.0f} {r * .87:.0f} {w * .55:.0f}"
            f"C{r * .62:.0f} {w * 1.35:.0f} {r * .3:.0f} {w * .5:.0f} 0 0Z")


def round_leaf(r, w):
    return (f"M0 0L{r - w * 1.2:.0f} {-w:.0f}C{r + w * .4:.0f} {-w * 1.2:.0f} {r + w * .4:.0f} {w * 1.2:.0f} "
            f"{r - w * 1.2:.0f} {w:.0f}Z")


def spike(r, w):
    return f"M0 {-w * .6:.0f}Q{r * .4:.0f} {-w * 1.5:.0f} {r:.0f} 0Q{r * .4:.0f} {w * 1.5:.0f} 0 {w * .6:.0f}Z"


def rosette(d, radius, counts, width, shape, colors, mark=None):
    """Rings of leaves from the outside in; each ring shades the one below."""
    for ring, count in enumerate(counts):
        r = radius * (1 - ring / (len(counts) + 0.25))
        w = r * width * (counts[0] / count) ** 0.7
        turns = [f"rotate({(i + ring * 0.5) * 360 / count - 90:.0f})" for i in range(count)]
        for turn in turns if ring else []:
            d.group(f"translate(2 3) {turn}", lambda d: d.fill(shape(r + 4, w + 2), colors[3], 0.3))

        def leaf(d):
            d.piece(shape(r, w), colors, round(r * 0.3), round(r), 3.5)
            if mark:
                return mark(d, r, w)
            d.gleam(f"M{r * .62:.0f} {-w * .5:.0f}Q{r * .76:.0f} {-w * .6:.0f} {r * .86:.0f} {-w * .25:.0f}", r / 34 + 1, 0.5)
        for turn in turns:
            d.group(turn, leaf)
    d.fill(oval(0, 0, radius * 0.045), colors[0])


def stripes(d, r, w):
    for share in (0.42, 0.53, 0.64, 0.75):
        half = w * (1.02 - share) * 1.15
        d.gleam(f"M{r * share:.0f} {-half:.0f}q4 {half:.0f} 0 {2 * half:.0f}", 3, 0.85)


def red_tip(d, r, w):
    d.fill(f"M{r * .78:.0f} {-w * .72:.0f}Q{r * .88:.0f} {-w * .5:.0f} {r:.0f} 0Q{r * .88:.0f} {w * .5:.0f} "
           f"{r * .78:.0f} {w * .72:.0f}Q{r * .86:.0f} 0 {r * .78:.0f} {-w * .72:.0f}Z", "#e0526a")


def cactus(d):
    ribs = ("#62bd72", "#9be08e", "#3f9c5e", "#27703f")
    for i in range(12):
        def rib(d):
            d.piece("M0 0L84-23C104-18 104 18 84 23Z", ribs, 10, 100, 3.5).line("M30 0H92", ribs[1], 5, 0.7)
            for x in (56, 74, 92):
                d.line(f"M{x - 5}-5l10 10m0-10l-10 10", "#fff6d0", 1.8).fill(oval(x, 0, 2.6), "#ffffff")
        d.group(f"rotate({i * 30})", rib)
    rosette(d, 46, (9, 7), 0.27, spoon_leaf, ("#ffd84f", "#f59a2c", "#fff0a0", "#cf8a1c"))
    d.fill(oval(0, 0, 9), CORAL[0]).fill(oval(-2, -3, 3), CORAL[1])


PLANTS = {
    "rose": (290, lambda d: rosette(d, 140, (10, 10, 8, 6, 5), 0.27, spoon_leaf, ROSE)),
    "frost": (230, lambda d: rosette(d, 110, (6, 6, 5, 3), 0.4, spoon_leaf, FROST)),
    "plum": (230, lambda d: rosette(d, 108, (15, 15, 11, 8), 0.16, round_leaf, PLUM)),
    "zebra": (250, lambda d: rosette(d, 122, (8, 8, 5), 0.2, spike, ZEBRA, stripes)),
    "cactus": (210, cactus),
    "ember": (160, lambda d: rosette(d, 75, (7, 7, 4), 0.27, round_leaf, EMBER)),
    "chick": (160, lambda d: rosette(d, 76, (11, 11, 8, 5), 0.24, spoon_leaf, LIME, red_tip)),
}
# As they stand in the template.
PLACES = [("zebra", -1.42, -1.42), ("cactus", 1.45, -1.45), ("frost", 1.42, 1.42), ("plum", -1.42, 1.42),
          ("ember", 0, 2.25), ("ember", 0, -2.25), ("chick", -2.25, 0), ("chick", 2.25, 0), ("rose", 0, 0)]


def pebble(d, x, y, r, color):
    def stone(d):
        d.fill(oval(1, 2, r + 1, round(r * 0.78) + 1), "#3a2418", 0.3).fill(oval(0, 0, r, round(r * 0.78)), color)
        d.fill(oval(-r // 4, -r // 4, r // 3, r // 5), "#ffffff", 0.5)
    d.group(f"translate({x} {y}) rotate({random.randint(-50, 50)})", stone)


def bowl(d):
    glaze = ("#3fa9b5", "#8adbdc", "#26849a", "#1b6478")
    d.piece(oval(0, 0, 344), glaze, -344, 344)
    for i in range(36):
        d.group(f"rotate({i * 10})", lambda d: d.fill(oval(325, 0, 4) if i % 2 else "M314 0q11-12 22 0q-11 12-22 0Z", "#fff8ee", 0.9))
    d.fill(oval(0, 0, 306), glaze[3]).fill(oval(0, 0, 301), "#d9b692").fill(oval(10, 12, 284), "#ecd2b0")
    d.fill(oval(8, 10, 226), "#dfbf9b").fill(oval(12, 15, 218), "#f7e5c8").line(oval(12, 15, 150), "#ecd2b0", 4)
    d.gleam("M60 272Q200 238 258 118", 10, 0.45).gleam("M-316-120Q-270-240-150-303", 5, 0.6)
    for i in range(46):
        x, y = polar(sqrt(i + 0.5) * 23, i * 137.5)
        pebble(d, round(x + 10), round(y + 12), random.randint(17, 22), random.choice(("#c9bfb8", "#e0a37c", "#aeb4bc", "#cf8f6a")))


def crumbs(d, count, rx, ry):
    for i in range(count):
        x, y = (round(v * r + random.uniform(-5, 5)) for v, r in zip(polar(100 * sqrt((i + .5) / count), i * 137.5), (rx / 100, ry / 100)))
        color, size = random.choice((("#53341f", 8), ("#53341f", 5), ("#8d6242", 7), ("#8d6242", 5), ("#e9d8bd", 2.5)))
        d.fill(oval(x, y, size, size * 0.75), color)


def soil(d):
    d.fill(oval(0, 0, 302), "#4d301e").fill(oval(6, 8, 290), "#6d472d").fill(oval(-10, -10, 220), "#7a5236", 0.6)
    crumbs(d, 260, 284, 284)


def gravel(d):
    for r, count in ((232, 44), (260, 52), (287, 62)):
        for i in range(count):
            pebble(d, *polar(r + random.randint(-3, 3), i * 360 / count), random.randint(13, 17), random.choice(STONES))


def trowel(d):
    d.piece("M0-196C44-160 66-100 62-30Q60-4 12 4V60H-12V4Q-60-4-62-30C-66-100-44-160 0-196Z", STEEL, -62, 62, 6)
    d.piece("M0-160Q22-158 30-132Q50-118 46-90Q58-62 44-40Q30-16 0-22Q-30-14-44-42Q-58-64-46-90Q-48-120-28-134Q-22-158 0-160Z",
            ("#6d472d", "#8d6242", "#53341f", "#40281a"), -50, 50, 4)
    d.group("translate(0 -84)", lambda d: crumbs(d, 22, 34, 52)).grip(44, 194, 36, CORAL)


def tray(d):
    slab(d, 0, 0, 640, 560, 40, WOOD, 7)
    d.fill(box(0, 0, 604, 524, 26), WOOD[3]).fill(box(3, 4, 594, 512, 24), "#fdf3df")
    for x in (-200, 0, 200):
        for y in (-172, 0, 172):
            d.fill(oval(x + 3, y + 5, 62), "#e6d2b0").piece(oval(x, y, 58), CLAY, x - 58, x + 58, 4)
            d.fill(oval(x, y, 46), "#53341f").fill(oval(x + 3, y + 4, 40), "#6d472d")


def wing(d):
    sun = ("#ffb13d", "#ffe27a", "#ff8a3d", "#7a4326")
    d.piece("M4 2C50-4 74 24 62 52C48 78 12 62 4 2Z", sun, 0, 70, 6)
    d.piece("M4-4C16-60 70-84 88-62C102-36 66 10 4-4Z", sun, 0, 90, 6)
    d.line("M8-6L60-44M8-5L56-20M8 6L36 38", sun[3], 2, 0.5)
    d.fill(oval(72, -52, 8) + oval(72, -30, 5) + oval(46, 44, 7), "#fffaf0")


def butterfly(d):
    d.group("scale(-1 1)", wing)
    wing(d)
    d.line("M0-22V34", "#6b4a3a", 13).line("M-2-28Q-6-50-18-58M2-28Q6-50 18-58", "#6b4a3a", 3).fill(oval(0, -26, 9), "#6b4a3a")


def ladybird(d):
    d.fill(oval(0, -24, 15, 12), "#40302e").piece(oval(0, 3, 26, 28), CORAL, -26, 26, 4).line("M0-24V30", "#40302e", 3)
    for side in (-1, 1):
        d.fill(oval(side * 12, -8, 5) + oval(side * 15, 10, 5), "#40302e").fill(oval(side * 7, -30, 3), "#ffffff")


def runner(d):
    """Square, as it is scaled to the screen's width."""
    d.fill("M-400-196H400V208H-400Z", "#6b4a3a", 0.1).fill("M-400-200H400V200H-400Z", "#fff8ee")
    for y in (-176, 176):
        d.line(f"M-400 {y}H400", "#8fd0c4", 12).line(f"M-400 {y * 0.89:.0f}H400", "#8fd0c4", 4)


def pot(d):
    d.piece(oval(0, 0, 96), CLAY, -96, 96, 5).fill(oval(0, 0, 80), "#53341f")
    rosette(d, 88, (8, 8, 6, 4), 0.32, spoon_leaf, LILAC)


def icon(d):
    for part in (bowl, soil, gravel):
        part(d)
    for name, x, y in PLACES:
        d.group(f"translate({x * 100:.0f} {-y * 100:.0f})", PLANTS[name][1])


def save(name, width, height, draw):
    random.seed(name)
    d = Drawing(width, height)
    draw(d)
    d.save(name)


for name, (size, draw) in PLANTS.items():
    save(name, size, size, draw)
for part in (bowl, soil, gravel, icon):
    save(part.__name__, 700, 700, part)
for part, size in ((trowel, (140, 410)), (tray, (650, 570)), (butterfly, (200, 160)), (ladybird, (60, 76)),
                   (runner, (800, 800)), (pot, (200, 200))):
    save(part.__name__, *size, part)
