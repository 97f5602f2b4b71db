#!/usr/bin/env python3
"""Draws the apple from stone to jewel, its board, its gold and the tools. 100 units are one of the level."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CREAM, GREEN, STEEL, WOOD, Drawing, box, mix, oval, slab

Drawing.folder = Path(__file__).parent
STONE = ("#959cb0", "#dfe5f0", "#737a91", "#474c62")
SAND = ("#d9bf94", "#eedcb8", "#bd9f70", "#8a7048")
GOLD = ("#ffc62e", "#fff0a0", "#e8960f", "#a3620a")
RED = ("#e5303f", "#ff7468", "#b3172f", "#7a0f24")
PETAL = ("#ffd83d", "#fff09a", "#f7b01e", "#c97d0c")
SEEDS = ("#8a4f24", "#ad6c35", "#6b3818", "#4a2610")
WALNUT = ("#7d4a2c", "#9c6238", "#63381f", "#3f2211")
TEAL = ("#1d6f78", "#2c8d92", "#155760", "#0d3c45")
BLUE = ("#2f9df0", "#a8e4ff", "#1a68cf", "#12459a")
INK = "#a87b45"
chance = random.Random(7)


def curves(start, *bends):
    points = []
    for a, b, end in bends:
        for t in (i / 16 for i in range(16)):
            points.append(tuple((1 - t) ** 3 * start[k] + 3 * t * (1 - t) ** 2 * a[k] + 3 * t * t * (1 - t) * b[k] +
                                t ** 3 * end[k] for k in (0, 1)))
        start = end
    return points


def turned(points, angle, x=0, y=0, scale=1):
    c, s = math.cos(math.radians(angle)) * scale, math.sin(math.radians(angle)) * scale
    return [(x + u * c - v * s, y + u * s + v * c) for u, v in points]


def ellipse(x, y, rx, ry, angle=0):
    return turned([(rx * math.cos(i * math.pi / 16), ry * math.sin(i * math.pi / 16)) for i in range(32)], angle, x, y)


def path(points):
    return "M" + " ".join(f"{x:.1f} {y:.1f}" for x, y in points) + "Z"


def cut(points, quarter):
    """What lies in the quarter (±1, ±1) around the origin."""
    for axis, side in enumerate(quarter):
        kept = []
        for a, b in zip(points, points[1:] + points[:1]):
            if a[axis] * side >= 0:
                kept.append(a)
            if a[axis] * b[axis] < 0:
                t = a[axis] / (a[axis] - b[axis])
                kept.append((a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t))
        points = kept
    return points


HALF = curves((0, -222), ((70, -300), (320, -310), (320, -40)), ((320, 130), (210, 290), (104, 290)),
              ((56, 290), (40, 268), (0, 268)))
BODY = HALF + [(0, 268)] + [(-x, y) for x, y in HALF[:0:-1]]
BLADE = curves((0, 0), ((20, -36), (70, -36), (100, 0)), ((70, 36), (20, 36), (0, 0)))
LEAF = turned(BLADE, -24, 10, -292, 2)
STEM = "M-15-222Q-14-290-44-346L-8-362Q22-296 15-222Z"
PETALS = [turned(turned(BLADE, 0, 84, 0, 1.22), i * 36 + 18) for i in range(10)]
QUARTERS = [(-1, -1), (1, -1), (-1, 1), (1, 1)]


def sprig(d, material):
    d.piece(STEM, material, -44, 20, 9).piece(path(LEAF), material, 0, 200, 9)
    return d.line("M24-298L160-359M70-319L88-354M96-330L134-326", material[2], 6)


def apple(material):
    return sprig(Drawing(680, 800), material).piece(path(BODY), material, -320, 320, 10)


GLEAMS = [ellipse(-232, -130, 22, 72, 26), ellipse(-268, -16, 11, 20)]


def polished(d):
    for gleam in GLEAMS:
        d.fill(path(gleam), "#ffffff", 0.65)
    return d


def anywhere(reach=0.86):
    x, y = chance.choice(BODY)
    share = math.sqrt(chance.random()) * reach
    return x * share, y * share


def flower(d, quarter=None):
    shapes = [(petal, PETAL) for petal in PETALS] + [(ellipse(0, 0, 76, 76), SEEDS)]
    shapes += [(turned(ellipse(56, 0, 7, 7), i * 30 + 15), PETAL) for i in range(12)]
    for points, material in shapes:
        left, right = round(min(x for x, _ in points)), round(max(x for x, _ in points))
        if points := cut(points, quarter) if quarter else points:
            d.piece(path(points), material, left, right, 7 if right - left > 20 else 0)
    for i in range(10):
        vein = turned([(104, 0), (140, 4), (180, 0), (140, -4)], i * 36 + 18)
        if vein := cut(vein, quarter) if quarter else vein:
            d.fill(path(vein), PETAL[2])
    return d


def quarter(d, which):
    d.piece(path(cut(BODY, which)), RED, -320, 320, 0)
    if which == (-1, -1):
        polished(d)
    return flower(d, which).line(path(cut(BODY, which)), GOLD[3], 10).line(path(cut(BODY, which)), GOLD[0], 5)


def rocks():
    """The body, broken around scattered points."""
    seeds = [(x + y // 118 % 2 * 60 + chance.randint(-24, 24), y + chance.randint(-22, 22))
             for y in range(-236, 300, 118) for x in range(-330, 331, 120)]
    for seed in seeds:
        rock = BODY
        for other in seeds:
            if other == seed or math.dist(seed, other) > 330:
                continue
            # All that lies on this side of the middle, less half a crack.
            way = [(o - s) / math.dist(seed, other) for s, o in zip(seed, other)]
            limit = sum((o + s) / 2 * w for s, o, w in zip(seed, other, way)) - 5
            kept = []
            for a, b in zip(rock, rock[1:] + rock[:1]):
                over = [p[0] * way[0] + p[1] * way[1] - limit for p in (a, b)]
                if over[0] <= 0:
                    kept.append(a)
                if over[0] * over[1] < 0:
                    t = over[0] / (over[0] - over[1])
                    kept.append((a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t))
            rock = kept
        if len(rock) > 2:
            yield rock


def boulder(d, rock):
    """Its sides slope; light falls from the upper left."""
    x, y = (sum(p[k] for p in rock) / len(rock) for k in (0, 1))
    flat = [(x + (u - x) * 0.6 - 4, y + (v - y) * 0.6 - 5) for u, v in rock]
    tone = chance.uniform(-0.25, 0.2)
    d.fill(path(rock), STONE[0])
    for k, (u, v) in enumerate(rock):
        w, z = rock[k - 1]
        light = -((u + w) / 2 - x + (v + z) / 2 - y) / (math.hypot((u + w) / 2 - x, (v + z) / 2 - y) * 1.42 + 1)
        side = path([(u, v), (w, z), flat[k - 1], flat[k]])
        color = mix(STONE[0], STONE[1] if light > 0 else STONE[3], min(1, abs(light)) * 0.75)
        d.line(side, color, 1.5).fill(side, color)
    d.fill(path(flat), mix(STONE[0], STONE[1] if tone > 0 else STONE[2], abs(tone) * 2 + 0.1))


def stages():
    # Gold shines through the cracks.
    d = sprig(Drawing(680, 800), STONE).piece(path(BODY), GOLD, -320, 320, 10)
    for rock in rocks():
        boulder(d, rock)
    d.line(path(BODY), STONE[3], 10).save("apple-stone")

    d = apple(SAND)
    for _ in range(16):
        d.fill(path(ellipse(*anywhere(0.76), chance.randint(30, 58), 24, -18)), chance.choice(SAND[1:3]), 0.6)
    for shade in SAND[1:]:
        d.fill("".join(oval(*map(round, anywhere(0.95)), chance.randint(3, 6)) for _ in range(90)), shade, 0.7)
    d.save("apple-sand")

    polished(apple(GOLD)).save("apple-gold")
    d = polished(Drawing(680, 800).piece(path(BODY), GOLD, -320, 320, 10))
    # Somebody has begun to colour it.
    d.line("M-236 10L-150-150-200 96-60-176-150 176 30-168-70 214 112-176 20 224 184-160 104 206 244-96 190 120", RED[0], 34, 0.6)
    d.save("apple-sketch")
    polished(Drawing(680, 800).piece(path(BODY), RED, -320, 320, 10)).save("apple-red")
    flower(Drawing(460, 460)).save("sunflower")
    for name, extra in (("goal-red", lambda d: d), ("goal-flower", flower)):
        extra(polished(sprig(Drawing(680, 800), GOLD).piece(path(BODY), RED, -320, 320, 10))).save(name)
    holes = "".join(map(path, PETALS)) + oval(0, 0, 76)
    d = Drawing(460, 460).fill(oval(0, 0, 226) + holes, CREAM[1])
    d.line(oval(0, 0, 226) + holes, CREAM[3], 5).save("stencil")

    for number, which in enumerate(QUARTERS, 1):
        Drawing(340, 320).group(f"translate({which[0] * -160} {which[1] * -145})",
                                lambda d: quarter(d, which)).save(f"piece-{number}")
    Drawing(260, 190).group("translate(-76 304)", lambda d: sprig(d, GOLD)).save("piece-5")


def gem(d):
    rim, table = (turned([(r * math.cos(k * math.pi / 4), r * math.sin(k * math.pi / 4)) for k in range(8)], 22.5)
                  for r in (74, 42))
    d.piece(oval(0, 0, 86), GOLD, -86, 86, 7).line(path(rim), BLUE[3], 6)
    for k, shade in enumerate((3, 2, 2, 0, 1, 1, 0, 2)):
        d.fill(path([rim[k], rim[k - 7], table[k - 7], table[k]]), BLUE[shade])
    return d.piece(path(table), BLUE, -42, 60, 0).gleam("M-22-6L-6-24", 8, 0.9)


def crown(d):
    d.piece("M-112 58L-134-44-68 0 0-68 68 0 134-44 112 58Z", GOLD, -130, 130, 8)
    for x, y in ((-132, -50), (0, -72), (132, -50)):
        d.piece(oval(x, y, 17), GOLD, x - 17, x + 17, 6)
    slab(d, 0, 66, 240, 38, 14, GOLD, 7)
    return d.piece(path(turned(BLADE, -90, 0, 36, 0.62)), RED, -16, 16, 5).gleam("M-108-10L-98 32", 7)


def laurel(d):
    d.line("M70 190Q-80 60-24-130", GOLD[3], 18).line("M70 190Q-80 60-24-130", GOLD[0], 10)
    for x, y, way in ((-26, -108, -80), (-38, -40, -90), (-26, 40, -106), (8, 116, -124), (48, 168, -138)):
        for spread in (-38, 38) if y > -100 else (0,):
            d.piece(path(turned(BLADE, way + spread, x, y, 0.98)), GOLD, x - 80, x + 70, 6)
    return d


def coin(d):
    d.piece(oval(0, 0, 78), GOLD, -78, 78, 8).line(oval(0, 0, 61), GOLD[2], 6)
    return d.piece(path(turned(BODY, 0, 0, 6, 0.12)), GOLD, -20, 60, 5).line("M0-20Q0-34 12-40", GOLD[3], 5)


def plain_coin(d):
    d.fill(oval(0, 6, 84), GOLD[3]).fill(oval(0, 0, 78), GOLD[0]).line(oval(0, 0, 56), GOLD[2], 7)
    return d.line("M-62-24Q-50-56-18-65", GOLD[1], 10)


def star(d):
    corners = [turned([(0, -42 if k % 2 else -84)], k * 36, 0, 6)[0] for k in range(10)]
    d.piece(path(corners), GOLD, -80, 80, 8)
    return d.fill("".join(path([(0, 6), corners[k], corners[k + 1]]) for k in range(0, 10, 2)), GOLD[2], 0.6)


def board(d):
    d.piece(box(0, 0, 980, 900, 130), WALNUT, -490, 490, 12)
    for y in range(-380, 400, 76):
        d.line(f"M-440 {y}Q-200 {y + chance.randint(-30, 30)} 0 {y}T440 {y}", WALNUT[2], 5, 0.6)
    return d.line(box(0, 0, 926, 846, 106), GOLD[2], 8)


def treasure():
    gem(Drawing(184, 184)).save("gem"), crown(Drawing(310, 190)).save("crown"), coin(Drawing(170, 170)).save("coin")
    laurel(Drawing(230, 430)).save("laurel"), board(Drawing(1000, 920)).save("board"), star(Drawing(170, 170)).save("star")
    d = board(Drawing(1000, 920))
    d.group("translate(0 60)", lambda d: [sprig(d, GOLD), [quarter(d, which) for which in QUARTERS], gem(d)])
    for mirror in (1, -1):
        d.group(f"scale({mirror} 1) translate(-335 190)", laurel)
    d.group("translate(-360 -320)", star).group("translate(360 -320)", coin)
    d.group("translate(-150 -272) rotate(-18) scale(.86)", crown).save("icon")


def tools():
    d = Drawing(170, 460).piece("M-44-216L44-222 36-150Q18-120 16-10H-16Q-18-120-36-150Z", STEEL, -44, 44)
    d.fill("M-42-214L42-220 38-186H-39Z", STEEL[1]).gleam("M-6-140V-30", 5).grip(-10, 222, 42, WOOD).save("chisel")

    d = Drawing(170, 460).piece("M-36-70Q-84-140-76-200Q0-248 76-200Q84-140 36-70Z", CREAM, -78, 78)
    d.line("M-24-84Q-54-140-52-198M-8-84L-18-212M8-84L18-212M24-84Q54-140 52-198", CREAM[2], 5)
    d.grip(-34, 222, 38, GREEN)
    slab(d, 0, -52, 82, 56, 8, GOLD, 6).save("duster")

    d = Drawing(170, 460).piece("M0-224L38-124V-100H-38V-124Z", CREAM, -38, 38)
    d.piece("M0-224L17-180Q0-172-17-180Z", RED, -17, 17, 5)
    d.piece("M-38-124Q-26-106-13-124Q0-106 13-124Q26-106 38-124V206Q38 222 22 222H-22Q-38 222-38 206Z", RED, -38, 38)
    d.line("M-13-116V170M13-116V170", RED[2], 4).gleam("M-26-90V150", 6, 0.45)
    slab(d, 0, 180, 78, 20, 3, GOLD).save("pencil")

    d = Drawing(170, 460).piece("M-68-196H68Q70-110 22-60Q14-50 14 10H-14Q-14-50-22-60Q-70-110-68-196Z", STEEL, -68, 68)
    d.piece("M-70-186C-84-226-40-230-16-218C20-236 86-226 70-180Q66-140 36-148Q10-118-18-146Q-62-130-70-186Z",
            PETAL, -70, 70).gleam("M-50-190Q-44-208-24-200", 7)
    d.grip(6, 222, 40, BLUE).save("putty-knife")


def place():
    d = Drawing(1000, 1000).fill(oval(8, 14, 478), "#000000", 0.16)
    for k in range(48):
        x, y = turned([(466, 0)], k * 7.5)[0]
        d.fill(oval(round(x), round(y), 19), GOLD[2])
    d.piece(oval(0, 0, 460), TEAL, -460, 460, 10).line(oval(0, 0, 426), TEAL[1], 5).save("cushion")

    d = Drawing(1120, 500).fill(box(4, 10, 1100, 470, 50), "#000000", 0.16)
    d.piece(box(0, 0, 1096, 470, 50), WALNUT, -900, 900, 8)
    d.line("".join(f"M{x} {y}h22" for x in range(-500, 490, 40) for y in (-208, 208)), SAND[0], 5)
    d.line("".join(f"M{x} -180V180" for x in (-318, -106, 106, 318)), WALNUT[2], 5).save("roll")

    d = Drawing(1120, 740).fill(box(4, 10, 1090, 710, 70), "#000000", 0.16)
    d.piece(box(0, 0, 1086, 710, 70), TEAL, -900, 900, 8).line(box(0, 0, 1054, 678, 56), GOLD[2], 5).save("velvet")

    d = Drawing(1600, 1100).fill("M-800 550V-160Q0-660 800-160V550Z", GOLD[3])
    for row in range(12):
        for column in range(13):
            x = (column - 6) * 124 + row % 2 * 60 + chance.randint(-22, 22)
            y = -430 + row * 88 + round(x * x / 2600) + chance.randint(-18, 18)
            thing = gem if (column * 5 + row * 3) % 17 == 0 else star if (column + row * 4) % 13 == 0 else plain_coin
            d.group(f"translate({x} {y}) rotate({chance.randint(-24, 24)}) scale(.95 .72)", thing)
    d.save("hoard")

    d = Drawing(720, 180)
    d.piece("M-336-70H336V70H-336Z", CREAM, -900, 900, 6)
    for x in (-336, 336):
        slab(d, x, 0, 36, 166, 16, SAND)
    d.save("scroll")

    d = Drawing(1500, 2640)
    for x, y, size in ((-470, -700, 260), (520, -480, 230), (-520, 330, 240), (380, 800, 330), (-300, 1160, 260),
                       (260, -1130, 280)):
        shore = [turned([(size * (1 + 0.2 * math.sin(k * 0.39 + x) + 0.1 * math.sin(k * 0.92 + y)), 0)], k * 7.5, x, y)[0]
                 for k in range(48)]
        d.fill(path(shore), "#d3c489", 0.55).line(path(shore), INK, 5, 0.45)
        d.line(f"M{x - 70} {y + 150}l40-64 40 64m-14-22l30-46 44 68", INK, 6, 0.45)
    for i in range(54):
        x, y = (i % 6 - 2.5) * 250 + i // 6 % 2 * 90, (i // 6 - 4) * 290 + chance.randint(-60, 60)
        d.line(f"M{x} {y}q14 16 28 0q14 16 28 0", INK, 5, 0.22)
    for k in range(8):
        d.fill(path(turned([(0, 0), (-20, -24), (0, -130 + k % 2 * 54), (20, -24)], k * 45, 470, 330)), INK, 0.5)
    d.line(oval(470, 330, 86), INK, 4, 0.5).save("map")


stages(), treasure(), tools(), place()
