#!/usr/bin/env python3
"""Draws the fruit in all its states, the orchard and the syrup. 100 units are one of the level, unless it scales them."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import GREEN, STEEL, TEAL, WHITE, WOOD, Drawing, box, oval

Drawing.folder = Path(__file__).parent
RIND = ("#ff8c14", "#ffb84a", "#ee6a0a", "#c25a0a")
PULP = ("#ffb02e", "#ffd873", "#f78f1c", "#d9730f")
RED = ("#f2394a", "#ff8078", "#cf1f3c", "#9e1530")
PURPLE = ("#9451c9", "#c797ea", "#6a32a3", "#4b2079")
LEAF = ("#4fb252", "#8fdc78", "#338f45", "#256e38")
BARK = ("#b07a4c", "#cf9c6a", "#8f5c38", "#744728")
WATER = ("#8fd6f7", "#d6f3ff", "#5db8ea", "#4a9fd4")
AMBER = ("#ffb52e", "#ffe08a", "#ea8c14", "#c8720c")
SKEWERS = (("grape", "segment", "grape", "berry"), ("segment", "grape", "grape", "berry"),
           ("grape", "berry", "grape", "segment"))
SLOTS = (270, 50, -170, -390)


def ball(d, path, material, x, y, r, edge=6):
    """A round thing with its light at the upper left."""
    d.gradients += 1
    name = f"g{d.gradients}"
    d.lines.append(f'<radialGradient id="{name}" gradientUnits="userSpaceOnUse" cx="{x - r * 0.3:.0f}" '
                   f'cy="{y - r * 0.35:.0f}" r="{r * 1.4:.0f}">')
    for offset, color in ((0, material[1]), (0.5, material[0]), (1, material[2])):
        d.lines.append(f'<stop offset="{offset}" stop-color="{color}"/>')
    d.lines.append("</radialGradient>")
    if edge:
        d.line(path, material[3], edge)
    return d.fill(path, f"url(#{name})")


def put(d, draw, x, y, scale=1, angle=0):
    return d.group(f"translate({x:.0f} {y:.0f}) rotate({angle:.0f}) scale({scale:.2f})", draw)


def around(radius, degrees):
    return round(radius * math.cos(math.radians(degrees))), round(radius * math.sin(math.radians(degrees)))


def specks(count, radius, size):
    return "".join(oval(*around(radius * math.sqrt((i + 0.5) / count), i * 137.5), size) for i in range(count))


def leaf(d, material=LEAF):
    d.piece("M0 0C-44-26-40-84 0-120C40-84 44-26 0 0Z", material, -36, 36, 4).line("M0-6V-92", material[2], 4)


def star(d, x, y, r):
    d.fill(f"M{x} {y - r}Q{x} {y} {x + r} {y}Q{x} {y} {x} {y + r}Q{x} {y} {x - r} {y}Q{x} {y} {x} {y - r}Z", "#ffffff")


# ---- The fruit: each about 230 across.

OUTLINES = {
    "berry": "M0-92C50-114 108-96 108-34C108 30 48 116 0 116S-108 30-108-34C-108-96-50-114 0-92Z",
    "grape": oval(0, 0, 104, 110),
    "segment": "M-128-62Q-122-92-88-86Q0-66 88-86Q122-92 128-62C138 30 76 104 0 104S-138 30-128-62Z",
}


def rind(d):
    ball(d, oval(0, 0, 114, 110), RIND, 0, 0, 114, 4).fill(specks(90, 104, 1.5), RIND[3], 0.3)
    d.gleam("M-88-24Q-82-62-50-82", 10, 0.55).fill(oval(0, -78, 9, 6), RIND[3], 0.6)


def orange_stem(d):
    put(put(d, leaf, 0, 14, 0.72, 62), leaf, 0, 14, 0.55, -66).piece(box(0, 8, 15, 48, 7), BARK, -8, 8, 4)


def orange(d):
    rind(d)
    put(d, orange_stem, 0, -102, 0.8)


def peeled(d):
    for half, turn in ((106, 1), (106, -1), (76, 1), (76, -1), (38, 1), (38, -1)):
        reach = half * 1.36 * turn
        lobe = f"M0-86C{reach * 0.8:.0f} -130 {reach * 1.14:.0f} 96 0 102Z"
        d.line(lobe, "#e9a64a" if half > 100 else "#fffaea", 5)
        ball(d, lobe, ("#ffbb45", "#ffdf94", "#ff9d26"), half * turn * 0.6, 0, 90, 0)
    d.line("M0-86V100", "#fff1cf", 3).fill(oval(0, -85, 12, 6), "#fff6df").gleam("M-80-30Q-76-56-60-70", 6, 0.6)
    d.line("M-18-50l-4 30l5 22M20-20l3 34l-6 26M-50 0l4 30M52-44l6 30M82-10l-2 28M-80 14l8 26", "#fff1cf", 1.6, 0.8)


def segment(d):
    ball(d, OUTLINES["segment"], PULP, 0, 0, 125).line("M-104-74Q0-50 104-74", "#fff1cf", 13)
    for angle in range(15, 170, 25):
        (x, y), (u, v) = around(40, angle), around(108, angle)
        d.line(f"M{x} {y - 44}L{u} {v * 1.15 - 44:.0f}", "#ffe6a3", 7, 0.8)
    d.line("M112-20Q96 74 10 91", PULP[2], 9, 0.7)


def berry(d):
    ball(d, OUTLINES["berry"], RED, 0, 0, 112, 5)
    for y, count in ((-56, 5), (-24, 6), (8, 5), (40, 4), (68, 3), (92, 2)):
        for i in range(count):
            x = (i - (count - 1) / 2) * (33 - max(y, 0) / 9)
            d.fill(oval(round(x), y + 1, 6, 8), RED[2], 0.7).fill(oval(round(x), y, 3, 5), "#ffe9a0")
    d.fill(oval(0, -84, 18, 7), "#ffd6cc").gleam("M-92-44Q-88-78-58-86", 8, 0.55)


def calyx(d):
    for angle in (-88, 88, -128, 128, 180):
        put(d, leaf, 0, 0, 0.62 if abs(angle) < 100 else 0.5, angle)
    d.piece("M-9 4Q-8-26 2-44L16-38Q6-22 9 4Z", LEAF, -9, 16, 4)


def strawberry(d):
    berry(d)
    put(d, calyx, 0, -90)


def grape(d):
    ball(d, OUTLINES["grape"], PURPLE, 0, 0, 108).gleam("M-72-26Q-66-66-30-82", 15, 0.55)
    d.line("M82 30Q68 76 24 92", PURPLE[1], 8, 0.5).fill(oval(0, -98, 9, 5), PURPLE[3])


GRAPES = ((-200, -90), (0, -70), (200, -90), (-102, 100), (102, 100), (0, 276))


def stalk(d):
    twigs = "M14-310Q-10-270 0-220V190" + "".join(f"M0 {y - 150}Q{x * 0.8:.0f} {y - 150} {x} {y - 60}" for x, y in GRAPES)
    d.line(twigs, "#5c7a2e", 24).line(twigs, "#92b64c", 14)
    put(put(d, leaf, 4, -262, 1.5, 76), leaf, 0, -262, 1.2, -70)


def bunch(d):
    stalk(d)
    for x, y in GRAPES:
        put(d, grape, x, y, 0.97)


def glaze(d, kind):
    """The same fruit under clear candy."""
    outline = OUTLINES[kind]
    put(d, lambda d: d.line(outline, "#e89a24", 7).fill(outline, "#ffd772"), 0, 0, 1.14)
    d.piece("M42 100Q58 110 54 134Q56 156 70 156T84 132Q80 104 92 66Z", AMBER, 42, 92, 4)
    FRUIT[kind](d)
    d.fill(outline, "#ffc83d", 0.14).gleam("M-96-10Q-100-70-52-84", 17, 0.9).gleam("M-86 22l3 8", 13, 0.9)
    d.gleam("M82 20Q68 66 30 92", 8, 0.7).fill(oval(-30, -36, 22, 15), "#ffffff", 0.45)
    star(d, 74, -66, 34)


FRUIT = {"berry": berry, "grape": grape, "segment": segment}


def stick(d, top=-600):
    d.piece(f"M0 {top}L15 {top + 60}V590Q0 604-15 590V{top + 60}Z", WOOD, -15, 15, 6).gleam(f"M-5 {top + 80}V570", 4, 0.5)
    d.piece("M0 460C-90 390-104 520 0 470C104 520 90 390 0 460Z", TEAL, -70, 70, 5).piece(oval(0, 465, 18), TEAL, -18, 18, 5)


def candy(d, kinds):
    for kind, y in zip(kinds, SLOTS):
        put(d, lambda d: glaze(d, kind), 0, y)


def skewer(kinds):
    return lambda d: (stick(d), candy(d, kinds))


def save(name, width, height, draw):
    d = Drawing(width, height)
    draw(d)
    d.save(name)


def fruit():
    for name, draw in (("rind", rind), ("peeled", peeled), ("berry", berry), ("grape", grape)):
        save(name, 240, 240, draw)
    save("segment", 280, 240, segment)
    save("orange", 240, 290, orange)
    save("strawberry", 240, 280, strawberry)
    save("orange-stem", 170, 90, orange_stem)
    save("calyx", 170, 130, calyx)
    save("stalk", 640, 780, stalk)
    save("bunch", 640, 780, bunch)
    save("berry-candied", 280, 320, lambda d: glaze(d, "berry"))
    save("stick", 320, 1220, stick)
    for number, kinds in enumerate(SKEWERS, 1):
        save(f"candy{number}", 320, 1220, lambda d: candy(d, kinds))
        save(f"skewer{number}", 320, 1220, skewer(kinds))
        save(f"bare{number}", 320, 1220, lambda d: (stick(d), [put(d, FRUIT[kind], 0, y) for kind, y in zip(kinds, SLOTS)]))
    save("skewer2-bitten", 320, 1220, lambda d: (stick(d, -380), candy(d, SKEWERS[1][:3])))

    def taster(draw):
        return lambda d: put(d.piece(box(0, 110, 18, 260, 9), WOOD, -9, 9, 5), draw, 0, -100)
    save("taster", 280, 500, taster(berry))
    save("taster-candied", 280, 500, taster(lambda d: glaze(d, "berry")))

    def fan(d):
        for kinds, side in zip(SKEWERS, (-1, 0, 1)):
            put(d, skewer(kinds), side * 250, abs(side) * 40, 1, side * 17)
    save("icon", 1080, 1240, fan)


def melon(d):
    dome = "M-400 130C-400-260 400-260 400 130C300 220-300 220-400 130Z"
    d.piece(oval(0, 135, 520, 135), WHITE, -520, 520).line(oval(0, 135, 490, 118), TEAL[0], 12)
    d.piece("M-404 110V140C-300 250 300 250 404 140V110Z", RED, -500, 500, 5)
    ball(d.line("M-396 136C-300 222 300 222 396 136", "#f4fbdc", 22), dome, GREEN, 0, 0, 380)
    for x in range(-330, 331, 110):
        d.line(f"M{x * 0.2:.0f} -146Q{x * 0.95:.0f} -110 {x} {178 - x * x / 3600:.0f}", GREEN[3], 30, 0.55)
    d.gleam("M-310-10Q-260-90-170-120", 16, 0.5)


# ---- The orchard

def foliage(d, x, y, rx, ry, count, seed, size=1):
    chance = random.Random(seed)
    quiet = ("#63bb62", "#8ad37a", "#4fa857", "#459a50")
    for color, shift, share in (("#3f9850", 14, 1), ("#52ad5a", -8, 0.92)):
        for angle in range(0, 360, 30):
            u, v = around(75, angle)
            d.fill(oval(round(x + u * rx * share / 100), round(y + shift + v * ry * share / 100), round(min(rx, ry) * 0.36)), color)
        d.fill(oval(x, y + shift, round(rx * 0.8), round(ry * 0.8)), color)
    for i in range(count):
        u, v = around(92 * math.sqrt((i + 0.5) / count), i * 137.5)
        put(d, lambda d: leaf(d, quiet), x + u * rx / 100, y + v * ry / 100, size * chance.uniform(0.6, 0.85),
            i * 137.5 + chance.uniform(50, 130))


def blossom(d):
    for angle in range(0, 360, 72):
        d.fill(oval(*around(20, angle), 15), "#fffdf5")
    d.fill(oval(0, 0, 11), "#ffd04d")


def orchard():
    d = Drawing(900, 1100).fill(oval(10, 510, 190, 34), "#3f9850", 0.35)
    d.piece("M-90 516Q-40 440-46 200L-170 0H-100L0 130L90-10H160L46 210Q44 440 96 516Q0 540-90 516Z", BARK, -80, 90)
    d.line("M-12 270Q-4 340-14 420M20 380V470", BARK[2], 7)
    foliage(d, 0, -160, 400, 350, 56, 1)
    for x, y in ((-220, -260), (140, -360), (270, -130), (-60, -400), (-280, -30)):
        put(d, blossom, x, y)
    d.save("tree")

    d = Drawing(700, 1000)
    for x in (-230, 240):
        d.fill(oval(x, 474, 70, 18), "#3f9850", 0.35).piece(box(x, 70, 40, 810, 10), WHITE, x - 20, x + 20, 5)
    d.piece(box(0, -260, 640, 40, 12), WHITE, -400, 400, 5)
    d.line("M270 470C170 380 300 300 226 200S290 20 230-70S250-220 120-300", BARK[2], 20)
    foliage(d, 0, -330, 300, 130, 24, 2)
    for y, angle in ((250, -70), (110, 60), (-40, -80), (370, 60)):
        put(d, leaf, 244, y, 0.7, angle)
    d.line("M-170-210q-30 50 0 70t10-30q-40 20-20 90", "#6fae4a", 7).save("vine")

    d = Drawing(1240, 440).fill(oval(0, 190, 610, 26), "#3f9850", 0.35)
    for x in (-390, 0, 390):
        foliage(d, x, -70, 200, 120, 14, x, 0.9)
    d.piece(box(0, 100, 1180, 180, 18), ("#f6dfb4", "#fdf0d2", "#e6c58e", "#c19a5e"), -590, 590)
    d.line("M-586 100H586M-540 14V186M540 14V186", "#d9b67c", 6)
    for x in (-390, 0, 390):
        put(put(d, leaf, x - 20, -50, 0.9, -120), leaf, x + 20, -50, 0.9, 120)
        put(d, blossom, x + 120, -110, 1.1)
    d.save("bed")

    d = Drawing(2000, 700)
    for x, y in ((-720, 0), (720, 0), (-270, -110), (270, -110)):
        foliage(d, x, y, 290, 230, 20, x)
        put(put(d, blossom, x - 60, y + 150), blossom, x + 130, y + 90, 0.8)
    d.save("boughs")

    d = Drawing(1280, 500).piece(box(0, 0, 1250, 470, 150), WOOD, -900, 900)
    d.fill(box(0, 0, 1150, 376, 110), WOOD[3]).fill(box(4, 6, 1136, 360, 106), "#fff6e6")
    d.line("".join(f"M{x} -160V172" for x in range(-480, 481, 80)) + "".join(f"M-540 {y}H548" for y in range(-114, 130, 80)),
           "#8fd3f4", 30, 0.25)
    ends = [(side * (450 + u), v + lift) for side in (-1, 1) for lift, first in ((-60, -80), (60, 0))
            for u, v in (around(150, angle) for angle in range(first, first + 90, 20))]
    for x, y in [(x, y) for x in range(-430, 431, 43) for y in (-210, 210)] + ends + [(-600, 0), (600, 0)]:
        put(d, lambda d: d.piece(oval(0, 0, 33, 19), WOOD, -30, 30, 4), x, y, 1, math.degrees(math.atan2(y * 6, x)) + 55)
    d.save("hamper")


# ---- The syrup

def mug(d):
    d.piece(box(150, 0, 130, 60, 28), TEAL, 90, 215).piece("M-118-50L-172 0L-118 50Z", TEAL, -170, 0)
    d.piece(oval(0, 0, 136), TEAL, -136, 136).fill(oval(0, 0, 116), "#f4fbff").fill("M-108-30L-150 0L-108 30Z", "#f4fbff")


def kitchen():
    save("mug-empty", 440, 290, mug)
    d = Drawing(440, 290)
    mug(d)
    ball(d, oval(0, 0, 100), WATER, 0, 0, 100, 4).line(oval(0, 0, 56) + oval(0, 0, 24), "#ffffff", 5, 0.5)
    d.gleam("M-78-20Q-70-62-30-78", 10).save("mug")
    d = Drawing(440, 290).piece("M-70-136L120-110Q190 0 120 110L-70 136Z", TEAL, -70, 170).piece(box(70, 0, 170, 54, 26), TEAL, 0, 150)
    d.piece(oval(-70, 0, 82, 136), TEAL, -150, 10).fill(oval(-74, 0, 64, 116), "#f4fbff").gleam("M10-100L104-88", 9, 0.5)
    d.piece("M-84-104C-130-80-130-40-172-22V22C-130 40-130 80-84 104Q-50 0-84-104Z", WATER, -170, -60, 4).save("mug-tilted")
    for frame in range(3):
        d = Drawing(460, 300)
        for ring in range(3):
            d.line(oval(-80, 0, 40 + ring * 38 + frame * 12), "#ffffff", 7, 0.7 - ring * 0.2)
        d.piece(f"M224-24Q60 {-44 + frame * 8} -80-34C-130-30-130 30-80 34Q60 {16 + frame * 8} 224 24Z", WATER, -200, 260, 4)
        d.gleam(f"M{170 - frame * 45} -8h-50M{50 - frame * 45} 6h-34", 7)
        for angle in range(frame * 25, 360, 72):
            x, y = around(66 + frame * 14, angle)
            d.fill(oval(x - 80, y, 10), "#e6f8ff")
        d.save(f"stream{frame + 1}")

    def liquid(name, material, bubbles, size):
        d = ball(Drawing(600, 600), oval(0, 0, 290), material, 0, 0, 290, 5)
        d.line("M-170 30C-170-170 170-190 160 10C150 150-70 140-60 10Q-40-70 40-30", material[1], 14, 0.55)
        for i in range(bubbles):
            x, y = around(250 * math.sqrt((i + 1) / bubbles), i * 137.5)
            r = size + i * 7 % 13
            ball(d, oval(x, y, r), material, x, y, r, 3).fill(oval(x - r // 3, y - r // 3, r // 4 + 1), "#ffffff", 0.9)
        d.gleam("M-252-50Q-230-190-100-240", 16, 0.55).save(name)
    liquid("water", WATER, 5, 4)
    liquid("syrup1", ("#e9f1ee", "#ffffff", "#c9dde0", "#b3cbd2"), 14, 6)
    liquid("syrup2", ("#ffe48f", "#fff7d1", "#f7c95a", "#e3ae3c"), 24, 9)
    liquid("syrup3", AMBER, 30, 13)

    heap = "M0-112C50-120 70-84 96-62S122 20 98 56S40 118-8 112S-84 88-102 44S-112-40-82-72S-40-108 0-112Z"
    d = ball(Drawing(250, 250), heap, ("#ffffff", "#ffffff", "#dde3f0", "#b9c4da"), 0, 0, 112, 4)
    d.fill(specks(70, 98, 2.4), "#b9c4da", 0.7).save("sugar")

    def cube(d):
        d.piece("M0-52L50-28V30L0 54L-50 30V-28Z", WHITE, -50, 50, 6).fill("M0-4L50-28V30L0 54Z", "#cfd9ea")
        d.line("M-48-27L0-4V52M0-4L48-27", WHITE[3], 4)
    save("cubes", 220, 200, lambda d: put(put(put(d, cube, -52, 38), cube, 52, 38), cube, 0, -40))

    d = Drawing(2000, 1500).fill(box(0, 0, 2000, 1500, 20), "#a9dcf7").fill(box(0, -725, 2000, 50, 10), "#d9f1fd")
    d.fill("".join(oval(x + row % 2 * 90, -630 + row * 125, 24, 17) for row in range(11) for x in range(-945, 900, 180)),
           "#ffffff", 0.55).save("cloth")

    d = Drawing(220, 460).line("M0-10C-90-30-92-100-88-190M0-10C90-30 92-100 88-190", TEAL[3], 34)
    d.line("M0-10C-90-30-92-100-88-190M0-10C90-30 92-100 88-190", TEAL[0], 26).piece(box(0, -180, 170, 50, 10), STEEL, -85, 85)
    d.fill(box(0, -180, 130, 12, 5), STEEL[3]).grip(0, 220, 42, TEAL).save("peeler")


if __name__ == "__main__":
    fruit()
    orchard()
    kitchen()
    save("melon", 1060, 560, melon)
