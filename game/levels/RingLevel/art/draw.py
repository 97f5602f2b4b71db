#!/usr/bin/env python3
"""Draws the pictures beside this file. 200 units are one of the level."""
import sys
from math import cos, pi, sin
from pathlib import Path
from random import Random

sys.path.insert(0, str(Path(__file__).parents[3] / "art/tools"))
from draw import BLUE, CORAL, CREAM, GREEN, PINK, STEEL, WOOD, YELLOW, Drawing, box, mix, oval, slab

Drawing.folder = Path(__file__).parent
GLASS = ("#8fe0d6", "#dcfbf4", "#55bdb9", "#2f8790")
SILVER = ("#d3dae6", "#ffffff", "#9ca8bd", "#66718a")
DULL = ("#9fa1ab", "#c3c4cb", "#7c7d8b", "#50505f")
IRON = ("#596078", "#8890a8", "#3f445a", "#272a3b")
CLAY = ("#e9dcc6", "#fff7e8", "#c4b092", "#7f6a50")
HOT = ("#ff8a2e", "#ffe070", "#f2542a", "#b5321c")
WARM = ("#d9805e", "#f5b98a", "#ad5a4c", "#743a38")
VELVET = ("#c92f56", "#ec5f80", "#9c1c40", "#65102b")
# The stone's outline; the masks of the template end just outside these edges.
STONE = "M-105-125H105L180-40L0 165L-180-40Z"


def through(points):
    return "M" + "L".join(f"{x:.0f} {y:.0f}" for x, y in points) + "Z"


def around(count, radius, turn=0):
    return [(radius * cos(turn + 2 * pi * i / count), radius * sin(turn + 2 * pi * i / count)) for i in range(count)]


def lumpy(radius, lumps, seed):
    """A circle that misses its radius by up to so much."""
    chance = Random(seed)
    points = [(x * k, y * k) for x, y in around(16, radius) for k in [1 + chance.uniform(-lumps, lumps) / radius]]
    middles = [((a[0] + b[0]) / 2, (a[1] + b[1]) / 2) for a, b in zip(points, points[1:] + points[:1])]
    curves = "".join(f"Q{p[0]:.0f} {p[1]:.0f} {m[0]:.0f} {m[1]:.0f}" for p, m in zip(points, middles))
    return f"M{middles[-1][0]:.0f} {middles[-1][1]:.0f}{curves}Z"


def arc(radius, begin, end):
    a, b = begin * pi / 180, end * pi / 180
    return f"M{radius * cos(a):.0f} {radius * sin(a):.0f}A{radius} {radius} 0 0 1 {radius * cos(b):.0f} {radius * sin(b):.0f}"


def glint(d, x, y, r):
    d.fill(f"M{x} {y - r}Q{x} {y} {x + r} {y}Q{x} {y} {x} {y + r}Q{x} {y} {x - r} {y}Q{x} {y} {x} {y - r}Z", "#ffffff")


def stone(d):
    d.line(STONE, "#3f86bd", 9).fill(STONE, "#bfeaff")
    for facet, color in (("M-105-125L-180-40H-90Z", "#e9f9ff"), ("M-105-125H0L-90-40Z", "#c4edff"),
                         ("M0-125L-90-40H90Z", "#ffffff"), ("M105-125H0L90-40Z", "#a9defb"),
                         ("M105-125L180-40H90Z", "#84c8f2"), ("M-180-40H-90L0 165Z", "#a5dcfa"),
                         ("M-90-40H0V165Z", "#e2f6ff"), ("M90-40H0V165Z", "#b6d8ff"), ("M180-40H90L0 165Z", "#69b3ea")):
        d.fill(facet, color).line(facet, "#ffffff", 3, 0.8)
    glint(d, -92, -92, 40)
    glint(d, 46, 20, 22)


def glass():
    d = Drawing(440, 1120)
    d.piece("M-62-490H62V-340C62-250 196-230 196-90V470Q196 540 126 540H-126Q-196 540-196 470V-90C-196-230-62-250-62-340Z",
            GLASS, -200, 200, 12)
    d.fill("M-36-470H36V-335C36-230 164-210 164-85V430Q0 480-164 430V-85C-164-210-36-230-36-335Z", "#ffffff", 0.22)
    slab(d, 0, -505, 164, 76, 28, GLASS, 10)
    d.piece("M-196 20Q0 60 196 20V310Q0 350-196 310Z", CREAM, -200, 200, 6)
    d.line("M-192 52Q0 92 192 52M-192 280Q0 320 192 280", PINK[0], 12)
    d.fill(oval(0, 186, 72), PINK[0]).fill(oval(-18, 196, 26) + oval(30, 168, 15) + oval(26, 218, 11), "#ffffff", 0.85)
    d.gleam("M-146-10V-84Q-144-160-84-208M-30-440V-350M-146 370V460", 22, 0.8).line("M-130 490Q0 520 130 490", GLASS[2], 10)
    d.save("bottle")

    rough = [(-170, -215), (-40, -180), (90, -235), (150, -150), (245, -95), (205, 20), (190, 120), (70, 165),
             (15, 240), (-90, 160), (-200, 135), (-195, 30), (-250, -70), (-180, -125)]
    d = Drawing(520, 520).piece(through(rough), GLASS, -250, 250, 10)
    for i, (a, b) in enumerate(zip(rough, rough[1:] + rough[:1])):
        d.fill(through([a, b, (-20 + i % 3 * 25, -20 + i % 2 * 30)]), ("#ffffff", GLASS[2], GLASS[0])[i % 3], 0.35)
    d.gleam("M-150-150L-60-120M-190-60L-130 60", 12).save("shard")
    d = Drawing(160, 160).piece("M-60-40L10-70L66 10L-10 68L-24 14Z", GLASS, -60, 66)
    d.fill("M-60-40L10-70L-24 14Z", "#ffffff", 0.5).save("splinter")
    Drawing(200, 100).fill("M-100-50H100V50H-100Z", "#ffffff").save("facet")
    d = Drawing(380, 380)
    stone(d)
    d.save("diamond")


def grindstone():
    d = Drawing(980, 980)
    slab(d, 0, 0, 950, 950, 190, CORAL, 12).gleam("M-430-200V-290Q-425-420-290-430H-180", 14, 0.5)
    for x, y in around(4, 530, pi / 4):
        d.piece(oval(round(x), round(y), 26), STEEL, x - 26, x + 26, 6).line(f"M{x - 13:.0f} {y:.0f}h26", STEEL[3], 6)
    d.fill(oval(0, 0, 440), CORAL[3]).fill(oval(4, 8, 424), IRON[3]).save("grindstone-case")
    d = Drawing(840, 840).line(oval(0, 0, 400), IRON[3], 12).fill(oval(0, 0, 400), "#70738c")
    for radius, color in ((372, "#83869e"), (300, "#787b94"), (220, "#8b8ea6"), (150, "#70738c")):
        d.fill(oval(0, 0, radius), color)
    chance = Random(3)
    for color in ("#c6c9dc", IRON[0]):
        grit = [(chance.uniform(130, 385), chance.uniform(0, 7)) for _ in range(110)]
        d.fill("".join(oval(round(r * cos(a)), round(r * sin(a)), chance.randint(3, 6)) for r, a in grit), color)
    d.gleam("".join(arc(r, a, a + 50) for r, a in ((340, 0), (340, 180), (260, 80), (260, 260), (185, 150))), 9, 0.4)
    d.piece(oval(0, 0, 96), YELLOW, -96, 96, 9).piece(through(around(6, 50)), STEEL, -50, 50).save("grindstone")


def scraps():
    def coin(d):
        d.piece(oval(0, 0, 66), SILVER, -66, 66, 8).line(oval(0, 0, 50), SILVER[2], 5)
        d.fill(through([p for pair in zip(around(5, 36, -pi / 2), around(5, 16, -0.3 * pi)) for p in pair]), SILVER[2])

    def key(d):
        d.piece("M-14-16H14V20H42V40H14V52H36V74H-14Z", SILVER, -20, 42, 8)
        d.piece(oval(0, -38, 42) + oval(0, -42, 16), SILVER, -42, 42, 8)

    def nugget(d):
        d.piece("M-70 10L-44-48L18-62L70-18L58 44L-14 62Z", SILVER, -70, 70, 8)
        d.fill("M-44-48L18-62L30-8L-24 8Z", SILVER[1], 0.8).fill("M30-8L70-18L58 44L-14 62Z", SILVER[2], 0.7)

    def heart(d):
        d.piece("M0 68C-120-14-50-100 0-36C50-100 120-14 0 68Z", SILVER, -70, 70, 8).line("M-48-18Q-42-38-26-34", SILVER[1], 9)

    def thimble(d):
        d.piece("M-50 50L-40-36Q-34-70 0-70T40-36L50 50Z", SILVER, -50, 50, 8)
        d.fill("".join(oval(x, y, 5) for x in (-22, 0, 22) for y in (-38, -14, 10)), SILVER[3], 0.6)
        slab(d, 0, 54, 120, 30, 14, SILVER, 8)

    for number, draw in enumerate((coin, key, nugget, heart, thimble), 1):
        d = Drawing(170, 170, body=SILVER)
        draw(d)
        d.save(f"scrap-{number}")


def casting():
    def pan(material, floor):
        d = Drawing(620, 620).piece("M-215-150L-300 0L-215 150Z", material, -300, 300, 10)
        d.piece(oval(0, 0, 265), material, -265, 265, 10).fill("M-200-46L-272 0L-200 46Z", material[2])
        d.fill(oval(0, 0, 222), material[3]).fill(oval(10, 12, 204), floor)
        return d.gleam(arc(244, 200, 260), 11, 0.6)

    pan(CLAY, "#5d4c48").save("pan")
    pan(("#f0c8a0", "#fff0da", "#dc8c5e", "#8c4a36"), "#e0582e").save("pan-hot")
    # Silver, white with heat, and red where it meets the clay.
    d = Drawing(440, 440).fill(lumpy(210, 5, 1), "#ff7a30").fill(lumpy(196, 6, 1), "#ffc07a")
    d.piece(lumpy(180, 8, 1), ("#e9e6ec", "#ffffff", "#c9c6d6", "#ffe9cf"), -180, 180, 9)
    d.line("M-120 20Q-70-60 10-30T130-50M-90 90Q-20 30 50 70T120 50", "#ffffff", 20, 0.9)
    d.line("M-110 44Q-60-30 14-4T134-24", "#a9a7be", 9, 0.6)
    d.gleam(arc(150, 195, 255), 13, 0.95).save("melt")
    d = Drawing(200, 200).line("M80-70Q-40-80-60 70", HOT[0], 36).line("M80-70Q-40-80-60 70", "#fff3e6", 22).save("pour")
    d = Drawing(860, 860)
    for turn in range(0, 360, 15):
        d.group(f"rotate({turn})", lambda d: d.fill("M-40-310Q-44-350 0-412Q44-350 40-310Z", "#3f8df0", 0.75)
                .fill("M-20-310Q-24-342 0-378Q24-342 20-310Z", "#c4ecff", 0.95))
    d.save("gas")

    d = Drawing(560, 560)
    slab(d, 0, 0, 530, 530, 60, IRON, 10)
    slab(d, 0, 0, 470, 470, 36, ("#c98a5c", "#e0a878", "#b0734a", "#6d432c"), 6)
    d.line(oval(0, 0, 146), "#eec39a", 96).line(oval(0, 0, 146), "#5a3524", 82).line(oval(4, 5, 146), "#764830", 60)
    d.fill("".join(oval(round(x), round(y), 14) for x, y in around(4, 272, pi / 4)), "#6d432c").save("pattern")


def band(material, outer, inner, lumps, count):
    """Hammered flat in so many places; light falls on each from the upper left."""
    base, light, dark, edge = material
    d = Drawing(820, 820)
    chance = Random(count)
    turns = [2 * pi * (i + chance.uniform(-0.22, 0.22)) / count for i in range(count)]
    wide = [(outer - chance.uniform(0, lumps), inner + chance.uniform(0, lumps / 3)) for _ in turns]
    # From the rim to the hole: the outer slope, the flat of the band, the inner slope.
    rings = [[(r * cos(t), r * sin(t)) for t, (o, i) in zip(turns, wide) for r in [o + (i - o) * share]]
             for share in (0, 0.24, 0.78, 1)]
    d.line(through(rings[0]) + through(rings[3]), edge, 20)
    for i in range(count):
        after = (i + 1) % count
        shine = cos((turns[i] + pi / count) - 1.25 * pi)
        for k, lit in enumerate((shine, chance.uniform(-0.35, 0.45) + shine * 0.15, -shine)):
            color = mix(base, light if lit > 0 else dark, min(1, abs(lit)))
            plane = through([rings[k][i], rings[k][after], rings[k + 1][after], rings[k + 1][i]])
            d.line(plane, color, 2).fill(plane, color)
    return d


def polished(d):
    d.piece(oval(0, 0, 362) + oval(0, 0, 238), SILVER, -362, 362, 10)
    d.line(arc(300, 10, 70), SILVER[2], 96, 0.3).line(arc(300, 195, 250) + arc(300, 95, 112), "#ffffff", 90, 0.6)
    d.line(oval(0, 0, 250), SILVER[2], 12).gleam(oval(0, 0, 348), 7, 0.9)


def vine(d):
    def sprig(d):
        d.line("M-78-290Q-40-322 0-300T78-290", "#a8741c", 11).line("M-78-290Q-40-322 0-300T78-290", YELLOW[0], 5)
        for leaf in ("M-44-304Q-44-270-8-270Q-12-300-44-304Z", "M22-292Q24-330 62-326Q58-294 22-292Z"):
            d.line(leaf, "#a8741c", 6).fill(leaf, YELLOW[0])

    for turn in range(0, 360, 30):
        d.group(f"rotate({turn})", sprig)


def setting(d):
    d.piece("M-62 150L-150-10H-104L-40 84H40L104-10H150L62 150Z", YELLOW, -150, 150, 8)
    for side in (-1, 1):
        claw = f"M{side * 56} 140L{side * 178} -22L{side * 164} -66"
        d.line(claw, YELLOW[3], 36).line(claw, YELLOW[0], 24).piece(oval(side * 162, -70, 20), YELLOW, -200, 200)
    d.line("M0 140V30", YELLOW[3], 34).line("M0 140V30", YELLOW[1], 22)
    slab(d, 0, 158, 190, 50, 22, YELLOW, 8).gleam("M-66 150H10")


def ring():
    band(DULL, 392, 232, 40, 10).save("band-0")
    band(HOT, 392, 232, 40, 10).save("band-hot")
    band(HOT, 384, 236, 22, 14).save("band-1")
    band(WARM, 378, 238, 10, 20).save("band-2")
    band(DULL, 372, 238, 3, 30).save("band-3")
    for name, draw, size in (("band-smooth", polished, 820), ("vine", vine, 820), ("setting", setting, 400)):
        d = Drawing(size, size)
        draw(d)
        d.save(name)

    # A short, thick bar on its wooden block: the whole ring rests on it.
    d = Drawing(1080, 900)
    slab(d, 0, 8, 1060, 640, 60, WOOD, 10).line("M-500-180H500M-500 200H500", WOOD[2], 7, 0.6)
    for x in (-490, 490):
        for y in (-250, 266):
            d.piece(oval(x, y, 20), STEEL, x - 20, x + 20, 5)
    slab(d, 0, 24, 880, 850, 70, (IRON[2], IRON[2], IRON[3], IRON[3]), 10)
    slab(d, 0, -6, 880, 820, 70, IRON, 8).line(box(0, -6, 810, 750, 46), IRON[1], 7, 0.5)
    d.gleam("M-400-330Q-396-376-340-380H-120", 14, 0.45).line("M-330 330l60-26M250-340l70 22M330 290l40 30", IRON[3], 6, 0.5)
    d.save("iron-bar")

    d = Drawing(960, 1300)
    slab(d, 0, -130, 880, 1000, 190, VELVET, 12)
    slab(d, 0, -120, 770, 880, 150, ("#71163a", "#8f2450", "#560e2c", YELLOW[2]), 14)
    d.piece("M-400 300H400L455 440H-455Z", VELVET, -455, 455, 12).save("box")
    d = Drawing(960, 1300).piece("M-380 372Q0 350 380 372L410 440H-410Z", ("#fde3ea", "#ffffff", "#eeb4c6", "#c9829b"), -410, 410)
    slab(d, 0, 535, 920, 200, 50, VELVET, 12).line("M-440 452H440", YELLOW[0], 18).gleam("M-400 500V580", 14, 0.35)
    slab(d, 0, 486, 110, 76, 26, YELLOW, 8).save("box-front")

    d = Drawing(800, 1080)
    d.group("translate(0 160)", lambda d: (polished(d), vine(d)))
    d.group("translate(0 -368) scale(1.15)", lambda d: (stone(d), setting(d)))
    d.save("icon")


def tools():
    d = Drawing(280, 520).piece("M-22-170H22L32 200H-32Z", WOOD, -32, 32).grip(40, 250, 42, CORAL)
    d.piece("M-70-222H50L126-196V-164L50-138H-70Z", STEEL, -110, 130, 8)
    slab(d, -96, -180, 62, 112, 16, STEEL, 8).gleam("M-50-204H44").save("hammer")

    d = Drawing(200, 540).piece("M6 258Q-44 258-46 180L-62-120L-30-250Q-8-266-4-240L-30-116L-8 190H6Z", STEEL, -62, 0, 8)
    d.piece("M8 260Q-50 262-52 180L-62 10H-14L-4 190H8Z", BLUE, -62, 4, 8).gleam("M-44 34L-36 170", 8, 0.5).save("tong-arm")

    for name, gape in (("pliers-open", 11), ("pliers-shut", 0)):
        d = Drawing(300, 540)

        def half(d):
            d.piece("M-24-60Q-66-150-16-250H-2V-150L24-70L50 10L20 24Z", STEEL, -50, 50, 8)
            d.piece("M10 6L52-10Q92 110 70 230Q50 256 30 230Q44 110 10 6Z", CORAL, 10, 80, 8)

        for side in (1, -1):
            d.group(f"scale({side} 1) rotate({-gape} 0 -70)", half)
        d.piece(oval(0, -70, 26), YELLOW, -26, 26).save(name)

    d = Drawing(200, 520)
    slab(d, 0, -150, 40, 150, 8, STEEL, 7)
    slab(d, 0, -216, 66, 70, 12, YELLOW, 7)
    slab(d, 58, -76, 60, 36, 12, CORAL, 7)
    slab(d, 0, -70, 84, 70, 16, IRON, 7)
    d.piece("M-76 30Q-76-44 0-44T76 30V226Q76 250 52 250H-52Q-76 250-76 226Z", BLUE, -76, 76, 8).gleam("M-52 30V210", 10, 0.5)
    d.piece("M4 60C60 110 50 186 0 186S-54 130-24 100Q-14 124-2 112Q10 90 4 60Z", HOT, -40, 44, 5).save("torch")
    d = Drawing(120, 220).fill("M0-106C70-10 56 104 0 104S-70-10 0-106Z", "#ff9a2e", 0.85)
    d.fill("M0-40C44 24 36 104 0 104S-44 24 0-40Z", "#6cc8ff").fill("M0 20C24 56 20 104 0 104S-24 56 0 20Z", "#ffffff").save("flame")

    d = Drawing(200, 520)
    slab(d, 0, -90, 30, 120, 6, STEEL, 7)
    d.piece("M-30-60H30L58 10V214Q58 250 24 250H-24Q-58 250-58 214V10Z", GREEN, -58, 58, 8).gleam("M-36 20V200", 9, 0.5)
    slab(d, 4, 70, 36, 70, 16, YELLOW).line("M-20 170H28M-20 192H28M-20 214H28", GREEN[3], 7)
    d.piece(oval(0, -168, 84), CREAM, -84, 84, 8).line("".join(f"M{x * .5:.0f} {y * .5 - 168:.0f}L{x:.0f} {y - 168:.0f}"
                                                               for x, y in around(14, 76)), CREAM[2], 5)
    d.piece(oval(0, -168, 24), STEEL, -24, 24).save("polisher")
    d = Drawing(200, 520).piece("M0-254L14-170H-14Z", STEEL, -14, 14).piece("M-18-176H18L38-100H-38Z", YELLOW, -38, 38)
    d.piece("M-40-104H40Q30-40 46 40V210Q46 250 0 250T-46 210V40Q-30-40-40-104Z", PINK, -46, 46, 8)
    d.line("M-30-72H30M-28-48H28M-30-24H30", PINK[3], 6).gleam("M-26 40V200", 9, 0.5)
    d.line("M8 60Q-14 90 8 120T8 180", "#ffffff", 7).save("engraver")
    d = Drawing(240, 240).gleam("".join(arc(104, a, a + 70) + arc(62, a + 50, a + 110) for a in (0, 120, 240)), 10, 0.9)
    d.save("whirl")
    Drawing(120, 90).line("M-44 0H44M14-30L44 0L14 30", "#c79b74", 15).save("becomes")


def trinkets():
    """What lies at the far edge of a jeweller's bench."""
    d = Drawing(680, 300)
    for i in range(25):
        x, y = round(-300 + i * 17), round(-110 + 170 * sin(i / 24 * pi) + 12 * sin(i / 2))
        d.fill(oval(x + 3, y + 6, 16), "#000000", 0.12).piece(oval(x, y, 15), ("#fff3ee", "#ffffff", "#e8cfd0", "#c9a5ab"), x - 15, x + 15, 3)
    for x, y, r, material in ((-95, -50, 38, GREEN), (190, 50, 46, BLUE), (275, -50, 32, YELLOW)):
        d.fill(oval(x + 5, y + 8, r), "#000000", 0.12)
        d.piece(through([(x + a, y + b) for a, b in around(8, r, 0.4)]), material, x - r, x + r, 4)
        d.fill(through([(x + a, y + b) for a, b in around(8, r * 0.55, 0.4)]), material[1])
    d.save("trinkets")


for part in (glass, grindstone, scraps, casting, ring, tools, trinkets):
    part()
