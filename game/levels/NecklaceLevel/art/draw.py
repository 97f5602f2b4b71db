#!/usr/bin/env python3
"""Draws the mussels, the pearls, the jeweller's tools and the gift. 100 units are one of the template."""
import math
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from cleaning.draw import stains
from tools.draw import BLUE, CORAL, GREEN, PINK, STEEL, WOOD, YELLOW, Drawing, box, oval, slab
from tools.food import ball, mat, mix, put, strewn, tones

Drawing.folder = Path(__file__).parent
# The right half of a mussel, with its hinge along the left edge.
HALF = (380, 580)


def fluted():
    """Its outline, and the ends of the ribs that run from the hinge to the fluted edge."""
    ends = [(round(172 * math.cos(turn)), round(270 * math.sin(turn))) for turn in (math.radians(a) for a in range(-112, 113, 28))]
    edge = "".join(f"Q{round((x + u) * 0.55)} {round((y + v) * 0.55)} {u} {v}" for (x, y), (u, v) in zip(ends, ends[1:]))
    (x, y), (u, v) = ends[0], ends[-1]
    return f"M-184-132L-156-140Q-130-226 {x} {y}{edge}Q-130 226-156 140L-184 132Z", ends[1:-1]


SHELL, RIBS = fluted()
MUSSEL, VELVET, GOLD = tones("#5b5fae"), "#a3284e", tones("#f2c14e")
SLOTS = ((-190, 10), (-112, 108), (0, 146), (112, 108), (190, 10))
TINTS = ("#ffffff", "#ffd9e4", "#ffe49a", "#e4dcff", "#dcf6f4")


def ruffled(width, height, depth):
    turns = [math.radians(a) for a in range(0, 360, 4)]
    return "M" + "L".join(f"{(width + depth * math.cos(18 * t)) * math.cos(t):.0f} {(height + depth * math.cos(18 * t)) * math.sin(t):.0f}"
                          for t in turns) + "Z"


def shrunk(d, scale, draw, x=0):
    return d.group(f"translate({x} 0) scale({scale}) translate({-x} 0)", draw)


def mussel():
    d = Drawing(*HALF, body=MUSSEL).piece(SHELL, MUSSEL, -180, 190)
    for scale in (0.8, 0.58, 0.36):
        shrunk(d, scale, lambda d: d.line(SHELL, MUSSEL[2], 9 / scale, 0.6), -182)
    for x, y in RIBS:
        d.line(f"M-158 {y * 0.16:.0f}Q{x * 0.3 - 60:.0f} {y * 0.8:.0f} {x} {y}", MUSSEL[3], 7, 0.6)
        d.line(f"M-150 {y * 0.16 + 12:.0f}Q{x * 0.3 - 52:.0f} {y * 0.8 + 14:.0f} {x - 8} {y + 14}", MUSSEL[1], 6, 0.6)
    d.gleam("M-116-176Q-90-226-50-240", 12, 0.5)
    for x, y, r in ((70, 150, 20), (104, 118, 13), (44, 186, 11)):
        ball(d, x, y, r, r, "#efe3cd").fill(oval(x, y, r * 0.35), "#9c8a70")
    d.save("shell")

    d = Drawing(*HALF, body=MUSSEL).piece(SHELL, MUSSEL, -180, 190)
    shrunk(d, 0.94, lambda d: d.piece(SHELL, ("#e8e2fb", "#d3f3f1", "#fbd7ea", "#ffffff"), -180, 180, 3))
    for x, y in RIBS:
        d.line(f"M{x * 0.6:.0f} {y * 0.6:.0f}L{x * 0.93:.0f} {y * 0.93:.0f}", "#ffffff", 9, 0.8)
    shrunk(d, 0.76, lambda d: d.piece(SHELL, tones("#fbbfa0"), -180, 180, 4))
    for y in (-90, 90):
        d.fill(oval(0, y + 3, 60), "#e8967c").fill(oval(3, y + 8, 50), "#f2a98c")
    d.save("inside")

    # Soft flesh with a ruffled edge, and two pearls shimmering through it.
    d = Drawing(280, 440).piece(ruffled(118, 182, 7), tones("#f08f8c"), -124, 124, 5)
    d.fill(ruffled(98, 160, 4), "#f9b4a8").fill(oval(-8, -8, 78, 134), "#fdcabd", 0.7)
    for y in (-82, 82):
        d.fill(oval(4, y + 6, 50), "#e68a86", 0.55).fill(oval(0, y, 46), "#fff1f0").fill(oval(5, y + 6, 36), "#f4dcee", 0.8)
        d.gleam(f"M-26 {y - 6}q6-22 26-24", 7)
    d.save("cover")
    d = Drawing(130, 200).piece(oval(0, 0, 54, 90), tones("#f08a3c"), -54, 54, 5)
    d.line("M-40-44Q0-30 40-44M-48 0Q0 14 48 0M-40 44Q0 58 40 44", "#cf6a28", 5).gleam("M-24-56Q-14-72 0-74", 6).save("muscle")


def pearl(d, color="#ffffff"):
    d.fill(oval(0, 0, 48), mix(color, "#6d6290", 0.7))
    for r in range(46, 17, -4):
        d.fill(oval((r - 46) * 0.5, (r - 46) * 0.6, r), mix(color, "#9d92c4", ((r - 14) / 32) ** 2 * 0.6))
    return gloss(d)


def gloss(d):
    """The lights once more, to lie over a tinted pearl."""
    d.fill("M41 6Q38 38 4 42Q30 30 41 6Z", "#ffffff", 0.6).fill(oval(-15, -18, 19, 17), "#ffffff", 0.35)
    return d.fill(oval(-17, -20, 11, 9), "#ffffff").fill(oval(-29, -4, 3.5), "#ffffff", 0.9)


def hole(d):
    return d.fill(oval(4, 4, 10), "#ffffff").fill(oval(3, 3, 7.5), "#54486e")


def chain(d):
    loop = "M0-196C150-196 230-110 190 10C170 90 90 146 0 146S-170 90-190 10C-230-110-150-196 0-196Z"
    d.line(loop, GOLD[3], 10).line(loop, GOLD[0], 6)
    for side in (1, -1):
        for x, y, r in ((199, -62, 0.36), (188, -98, 0.33), (166, -130, 0.3), (138, -155, 0.27), (106, -173, 0.25), (74, -186, 0.22)):
            put(d, side * x, y, pearl, r)
    d.line(oval(-13, -196, 14) + oval(13, -196, 14), GOLD[0], 6).line("M0 146V206", GOLD[0], 6)
    return d.piece("M0 196C44 236 22 258 0 258S-44 236 0 196Z", tones("#4fd0d6"), -26, 26, 5).gleam("M-10 238Q-10 228-4 220", 4)


def pearls():
    pearl(Drawing(100, 100)).save("pearl")
    hole(pearl(Drawing(100, 100))).save("pearl-drilled")
    hole(Drawing(100, 100)).save("hole")
    gloss(Drawing(100, 100)).save("gloss")
    Drawing(100, 100).line("M-6-6L12 12M12-6L-6 12", "#54486e", 5).save("aim")
    crust(Drawing(100, 100)).save("crust")
    wet(Drawing(100, 100)).save("wet")
    # Clean and dry, but without a shine yet.
    d = Drawing(100, 100).fill(oval(0, 0, 48), "#c9c6d6", 0.72).fill(oval(-8, -10, 32, 30), "#e6e4ee", 0.6)
    scratches(d, "#7d7796").save("rough")
    silt(Drawing(420, 420)).save("silt")
    chain(Drawing(460, 530)).save("chain")

    d = Drawing(320, 200)
    for i in range(7):
        side = (i - 3) / 3
        middle = abs(i - 3) < 3
        put(d, 122 * side, 52 - 62 * side * side, lambda d: pearl(d, TINTS[i - 1] if middle else "#ffffff"),
            0.52 if middle else 0.36)
    d.save("worn")


def crust(d):
    """A little sandy, with no lumps that could be taken for more pearls, and their gleam still to be seen."""
    d.fill(oval(0, 0, 48), "#f3e4c4", 0.35)
    for x, y, r in ((-30, 20, 4), (-14, 34, 5), (8, 30, 3.5), (24, 30, 4.5), (36, 10, 4), (10, 10, 3), (-4, 18, 3), (28, -14, 3), (6, -34, 3.5)):
        d.fill(oval(x, y, r), "#a08a60", 0.8)
    return d.fill(oval(-17, -20, 13, 11), "#ffffff", 0.95)


def scratches(d, color):
    return d.line("M-30 6L-8-16M-22 18L6-10M-2 26L26-2M10 34L32 12M4-24L16-36", color, 3, 0.55)


def wet(d):
    """Clean water on a pearl: a film that shines, and drops."""
    d.fill("M-40-20C-30-52 26-54 40-22C18-34-14-36-40-20Z", "#ffffff", 0.75).line("M-34 22Q-8 46 28 30", "#ffffff", 5, 0.7)
    for x, y, r in ((-20, 12, 8), (18, 0, 10), (2, 26, 6), (32, 16, 5), (-6, -8, 5)):
        d.fill(f"M{x} {y - r * 1.6:.0f}Q{x + r * 1.6:.0f} {y + r * 0.4:.0f} {x} {y + r}Q{x - r * 1.6:.0f} {y + r * 0.4:.0f} {x} {y - r * 1.6:.0f}Z", "#4fb4e2")
        d.fill(oval(x - r * 0.2, y + r * 0.2, r * 0.35), "#ffffff")
    return d


def silt(d):
    """Crust and mud on each of the five pearls in the basin, and weed that has caught on them."""
    for i, (x, y) in enumerate(((0, -110), (-105, -32), (105, -32), (-64, 90), (64, 90))):
        put(d, x, y, crust, 1.26)
        around = [(x + round(30 * math.cos(turn)), y + round(30 * math.sin(turn))) for turn in (i, i + 2.1, i + 4.2)]
        stains(d, around, 42, i, opacity=0.85)
    for x, y, turn in ((-56, -84, 60), (68, -86, -50), (0, 12, 10), (-100, 34, -20), (108, 40, 30), (2, 112, 84)):
        put(d, x, y, weed, 1, turn)
    return d


def weed(d):
    leaf = "M-4 66C-30 40 10 24-12 0S8-36-6-70C26-40 0-24 16-2S0 36 12 64Z"
    return d.piece(leaf, GREEN, -24, 24, 5).line("M2 56C-10 38 14 22 2 0S12-30 0-54", GREEN[3], 3, 0.6)


def tools():
    d = Drawing(130, 380).piece("M-34-184H34L14-110V30H-14V-110Z", STEEL, -30, 34).fill("M-32-182H32L26-160H-26Z", STEEL[1])
    d.grip(10, 180, 34, YELLOW).save("crowbar")
    d = Drawing(100, 380).piece("M16-186C-24-160-30-110-14-80V0H14V-80Z", STEEL, -26, 18).gleam("M4-160Q-12-134-10-104", 4)
    d.grip(-20, 180, 28, GREEN).save("scalpel")
    d = Drawing(190, 300)
    for width, color in ((38, BLUE[3]), (31, BLUE[0])):
        d.line("M-36 0L-42-104M-6 0V-124M24 0L30-110M46 10L64-74M-40 44L-72-14", color, width)
        d.fill(box(4, 30, 82 + width, 92 + width, 40), color)
    slab(d, 4, 112, 112, 52, 14, tones("#ffffff")).gleam("M-46-96L-42-40M-11-116V-50M26-102L22-50", 6, 0.5).save("glove")
    d = Drawing(220, 300)
    slab(slab(d, 0, 0, 200, 280, 22, tones("#6f7686")), 0, 60, 130, 130, 30, WOOD)
    for x, y, _, i in strewn(90, 88, 60, 1):
        d.fill(oval(x, y - 70, 2.5), "#dfe4ee" if i % 2 else "#414654")
    d.line("M-36 30H36M-36 60H36M-36 90H36", WOOD[2], 6).save("sandpaper")
    for name, light in (("drill", "#7f92a7"), ("drill-running", "#8dff7a")):
        d = Drawing(150, 400).piece("M0-196L9-180V-100H-9V-180Z", STEEL, -9, 9, 4).line("M-8-166l16-10M-8-146l16-10M-8-126l16-10", STEEL[3], 3)
        slab(d.piece("M-16-116H16L36-56H-36Z", STEEL, -36, 36), 0, 64, 112, 252, 44, CORAL, 7).gleam("M-36-10V130", 9, 0.5)
        d.line("M-16 110H24M-16 130H24M-16 150H24", CORAL[3], 6).piece(oval(4, 10, 19), tones(light), -15, 23, 5)
        if name != "drill":
            d.line("M-26-176q-14 22 0 44M26-176q14 22 0 44M-44-184q-20 30 0 60M44-184q20 30 0 60", "#ffffff", 5)
        d.save(name)


def cushion(d, width, height, frame, velvet):
    slab(d, 0, 0, width, height, 44, frame, 7).fill(box(0, 0, width - 44, height - 44, 28), tones(velvet)[3])
    return d.fill(box(4, 6, width - 54, height - 58, 26), velvet).fill(oval(-10, -10, width * 0.36, height * 0.34), "#ffffff", 0.06)


def ribbon(d):
    for side in (1, -1):
        d.group(f"scale({side} 1)", lambda d: d.piece("M0 0L44 78L58 54L84 56Z", GOLD, 0, 84, 4)
                .piece("M0 0C40-76 116-50 98 0C88 34 40 22 0 0Z", GOLD, 0, 110, 5).fill(oval(54, -10, 20, 9), GOLD[3], 0.5))
    ball(d, 0, 0, 20, 20, GOLD[0])


def shut_box(d):
    cushion(d, 540, 560, tones("#f78fa8"), VELVET).line(box(0, 0, 496, 516, 28), GOLD[0], 9)
    d.fill("M-244-60L-40-254H60L-244 36ZM-244 70L96-254H124L-244 98Z", "#ffffff", 0.13)
    return put(d, -206, -222, ribbon, 0.85, -40)


def places():
    d = Drawing(800, 680, body=WOOD)
    slab(d, 0, 0, 780, 660, 90, WOOD, 8).line(box(0, 0, 720, 600, 66), WOOD[2], 6)
    d.line("M-330-190Q0-220 330-184M-340-40Q0-10 340-50M-340 110Q0 80 340 120M-310 230Q0 250 310 222", WOOD[2], 5, 0.5).save("board")
    mat(Drawing(840, 430), "#fdf3e4", "#f29c8a").save("mat")
    cushion(Drawing(760, 480), 740, 460, WOOD, "#27476e").save("tray")
    cushion(Drawing(640, 580), 620, 560, WOOD, "#27476e").save("pad")
    cushion(Drawing(600, 620), 540, 560, tones("#f78fa8"), VELVET).save("box")
    shut_box(Drawing(600, 620)).save("box-shut")
    d = Drawing(300, 300).piece(oval(0, 0, 144), tones("#f7a08c"), -144, 144).fill(oval(0, 0, 122), "#d9705f")
    d.fill(oval(5, 6, 114), "#e8836f").save("dish")
    d = Drawing(700, 700).piece(oval(0, 0, 340), tones("#f7a08c"), -340, 340).fill(oval(0, 0, 304), "#d9705f")
    d.fill(oval(0, 0, 280), "#58b4dc").fill(oval(8, 10, 262), "#7cccea").line(oval(0, 0, 228), "#ffffff", 5, 0.4)
    for i in range(22):
        ball(d, round(266 * math.cos(i * i)), round(266 * math.sin(i * i)), 10 + i % 3 * 5, 10 + i % 3 * 5, "#f2fbff")
    d.save("basin")
    slab(Drawing(420, 300), 0, 0, 400, 280, 22, tones("#fff8ee")).line(box(0, 0, 368, 248, 14), GOLD[0], 5).save("card")

    d = Drawing(260, 260, body=PINK)
    for angle in (40, 160, 280):
        put(d, 0, 0, lambda d: d.piece("M0-50Q50-90 0-126Q-50-90 0-50Z", GREEN, -26, 26, 4), 1, angle)
    for scale, count in ((1, 7), (0.68, 6), (0.4, 5)):
        for i in range(count):
            put(d, 0, 0, lambda d: d.piece(oval(0, -56, 40, 42), PINK, -40, 50, 4), scale, i * 360 / count + scale * 50)
    ball(d, 0, 0, 15, 15, "#ffe49a").save("rose")

    d = chain(shut_box(Drawing(600, 620)))
    for (x, y), color in zip(SLOTS, TINTS):
        put(d, x, y, lambda d: pearl(d, color), 1.15)
    d.save("icon")


if __name__ == "__main__":
    for draw in (mussel, pearls, tools, places):
        draw()
