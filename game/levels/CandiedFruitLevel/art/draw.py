#!/usr/bin/env python3
"""Draws the fruit, plain and glazed, the stall's things, and the market in the snow."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CREAM, GREEN, STEEL, WHITE, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
RED = ("#e23a3f", "#f67a70", "#b8222f", "#851523")
PINE = ("#2f8f74", "#63bb9c", "#23735f", "#175244")
BAMBOO = ("#f3cf8c", "#fdeabf", "#dcab5e", "#9c6a2c")
COPPER = ("#e08a52", "#fbc596", "#b45f32", "#7d3c1e")
STRAW = ("#ecc461", "#fbe59c", "#cc9a3c", "#9a6c24")
GLASS = ("#e4f3fb", "#ffffff", "#c4e0f0", "#6f9dbd")
SNOW, SNOW_SHADE = "#fbfdff", "#cfe0f4"
PLACES = (170, 25, -120, -265)  # of the pieces on a stick, in the order of threading
HEART = "M0-80C34-80 80-30 80 26C80 70 40 78 0 72C-40 78-80 70-80 26C-80-30-34-80 0-80Z"


def at(d, x, y, draw, scale=1, turn=0):
    return d.group(f"translate({x:g} {y:g}) rotate({turn:g}) scale({scale:g})", draw)


def ball(d, path, light, plain, shade, edge):
    d.gradients += 1
    d.lines += [f'<radialGradient id="g{d.gradients}" gradientUnits="userSpaceOnUse" cx="-26" cy="-28" r="125">',
                *(f'<stop offset="{o}" stop-color="{c}"/>' for o, c in ((0, light), (0.5, plain), (1, shade))),
                "</radialGradient>"]
    d.line(path, edge, 6).fill(path, f"url(#g{d.gradients})")


# ---- Fruit. Plain it is dull; under the glaze it is deeper in colour.

def haw(d, glazed=False):
    ball(d, oval(0, 0, 82, 74), *(("#ff5a48", "#e0141f", "#8e0a1c") if glazed else ("#e2675a", "#c93e3e", "#9c2a33")), "#7d1522")
    for x, y in ((-50, 10), (-24, 34), (8, 8), (40, -24), (52, 18), (22, 44), (-14, -22), (14, -40), (-48, -24)):
        d.fill(oval(x, y, 3.2), "#ffd9b0", 0.75)
    d.fill(oval(0, -62, 20, 7), "#7d1522", 0.6)


def strawberry(d, glazed=False):
    ball(d, HEART, *(("#ff7462", "#f52a30", "#b50f24") if glazed else ("#f58a7c", "#e65852", "#c23a40")), "#951b28")
    for y, xs in ((-48, (-12, 14)), (-20, (-36, 0, 36)), (10, (-54, -18, 18, 54)), (38, (-36, 0, 36))):
        for x in xs:
            d.fill(oval(x, y + 2, 6, 8), "#b5202c", 0.5).fill(oval(x, y, 3.4, 5.6), "#ffe9a6")
    d.piece("M0 62L-22 52L-26 64L-54 62L-36 78L0 84L36 78L54 62L26 64L22 52Z", GREEN, -54, 54, 4)


def raspberry(d, glazed=False):
    light, plain = ("#ff6a92", "#dc1450") if glazed else ("#e67f9b", "#c9466c")
    d.fill(oval(0, 2, 70, 68), "#7c1238")
    for y, xs in ((50, (-42, 0, 42)), (18, (-60, -20, 20, 60)), (-18, (-44, 0, 44)), (-52, (-21, 21))):
        for x in xs:
            d.line(oval(x, y, 23), "#7c1238", 5).fill(oval(x, y, 23), plain).fill(oval(x - 5, y - 6, 11), light)


FRUITS = {"Haw": haw, "Strawberry": strawberry, "Raspberry": raspberry}


def stick(d):
    d.piece("M0-424L14-372V412Q0 428-14 412V-372Z", BAMBOO, -14, 14, 6)
    d.piece("M0 305C-70 250-76 350 0 312C76 350 70 250 0 305ZM-3 312L-40 372L-18 370L0 322L18 370L40 372L3 312Z", RED, -56, 56, 5)
    d.piece(oval(0, 308, 15), RED, -15, 15, 4)


def glaze(d, fruit, places=PLACES):
    for y in places:
        at(d, 0, y, lambda d: d.line(oval(0, 0, 90, 82), "#e08a1e", 5).fill(oval(0, 0, 90, 82), "#ffc457"))
    d.piece("M30 236Q62 226 62 222Q56 250 58 272A13 13 0 0 1 34 272Q38 252 30 236Z", YELLOW, 30, 62, 3)
    for y in places:
        def piece(d):
            fruit(d, True)
            d.gleam("M-64-8Q-58-46-26-58", 14, 0.92).fill(oval(-66, 16, 6), "#ffffff", 0.9)
            d.line("M68 14Q60 50 26 62", "#ffd98a", 8, 0.85).fill(oval(-16, -22, 30, 18), "#ffffff", 0.16)
            d.fill("M48-66L53-49L70-44L53-39L48-22L43-39L26-44L43-49Z", "#ffffff", 0.95 if y in PLACES[1::2] else 0)
        at(d, 0, y, piece)


def skewer(fruit, places=PLACES):
    return lambda d: (stick(d), glaze(d, fruit, places))


def fruit_pictures():
    at(Drawing(860, 130), 0, 0, stick, turn=90).save("stick")
    bare, glazed = Drawing(760, 860), Drawing(760, 860)
    for x, (name, fruit) in zip((-260, 0, 260), FRUITS.items()):
        at(Drawing(180, 180), 0, 0, fruit).save(f"fruit-{name}")
        at(Drawing(200, 860), 0, 0, skewer(fruit)).save(f"skewer-{name}")
        at(bare, x, 0, stick)
        for y in PLACES:
            at(bare, x, y, fruit)
        at(glazed, x, 0, lambda d: glaze(d, fruit))
        heap = Drawing(280, 280)
        for i in range(6):
            at(heap, round(80 * math.cos(i * 1.047)), round(80 * math.sin(i * 1.047)), fruit, 0.6, i * 70)
        at(heap, 0, 0, fruit, 0.72).save(f"heap-{name}")
    bare.save("skewers-bare")
    glazed.save("skewers-glaze")
    for left in (4, 3, 2):
        at(Drawing(200, 860), 0, 0, skewer(haw, PLACES[:left])).save(f"bite-{left}")


# ---- The bench, from above

def flake(d, x, y, r, color, width=5, opacity=1):
    d.line("".join(f"M{x - r * math.cos(a):.0f} {y - r * math.sin(a):.0f}L{x + r * math.cos(a):.0f} {y + r * math.sin(a):.0f}"
                   for a in (0.52, 1.57, 2.62)), color, width, opacity)


def bench():
    d = Drawing(880, 960)
    slab(d, 0, 0, 864, 944, 60, RED, 8).fill(box(0, 0, 800, 880, 36), RED[2]).fill(box(3, 4, 786, 866, 30), "#eef5fb")
    for x in (-260, 0, 260):
        d.fill(box(x, 0, 200, 820, 70), "#d5e4f2")
    for i in range(-4, 5):
        for x, y in ((-416, i * 98), (416, i * 98), (i * 90, -456), (i * 90, 456)):
            d.fill(oval(x, y, 6), "#ffffff", 0.85)
    d.save("tray")

    d = Drawing(1600, 800).fill(box(0, 8, 1600, 770, 0), "#1f3350", 0.2).fill(box(0, 0, 1600, 760, 0), "#3f8a7c")
    for y in (-330, 330):
        d.line(f"M-800 {y + 14}" + "l25-28l25 28" * 32, "#e9f6f1", 9, 0.75)
    for row, y in enumerate((-200, 0, 200)):
        for x in range(-800 + row % 2 * 100, 801, 200):
            flake(d, x, y, 38, "#e9f6f1", 11, 0.28)
    d.save("runner")

    d = Drawing(1600, 2700)
    random.seed(3)
    drifts = []
    for side in (-1, 1):
        drifts += [oval(side * random.randint(640, 700), y, random.randint(130, 190), 150) for y in range(-1300, 1301, 170)]
        drifts += [oval(side * 800, y, 200, 260) for y in range(-1300, 1301, 260)]
        drifts += [oval(side * x, -1080 + random.randint(-20, 30), 170, 190) for x in range(90, 700, 190)]
    for path in drifts:
        d.line(path, SNOW_SHADE, 22)
    for path in drifts:
        d.fill(path, SNOW)
    d.fill(box(0, -1230, 1600, 340, 0), SNOW)
    for x, y in ((-250, -800), (30, -770), (270, -810), (-110, -830), (160, -850)):
        flake(d, x, y, 22, "#ffffff", 6, 0.6)
    d.save("drifts")

    d = Drawing(240, 240)
    flake(d, 0, 0, 100, "#ffffff", 16)
    d.save("flake")


# ---- The stove, from the front

def pan():
    size = (1060, 560)
    d = Drawing(*size)
    for side in (-1, 1):
        handle = f"M{side * 400}-120C{side * 540}-150 {side * 540} 10 {side * 400} 0"
        d.line(handle, YELLOW[3], 40).line(handle, YELLOW[0], 28)
    d.piece("M-420-70C-410 150-260 236 0 236S410 150 420-70Z", COPPER, -420, 420, 8)
    for i in range(-5, 6):
        d.fill(oval(i * 62, 178 - i * i * 3.9, 17, 11), COPPER[1], 0.45)
    d.piece(oval(0, -70, 424, 196), (COPPER[1], "#ffe3c4", COPPER[0], COPPER[3]), -424, 424, 8)
    d.fill(oval(0, -70, 394, 172), "#7f4426").fill(oval(8, -48, 360, 148), "#a35a32").fill(oval(10, -16, 250, 104), "#bd7142")
    d.gleam("M-366 56Q-330 130-250 166", 12, 0.55).save("pan")

    d = Drawing(520, 260).piece("M-240 50C-170 10-90-116 0-116S170 10 240 50C200 136-200 136-240 50Z", WHITE, -120, 240, 0)
    random.seed(1)
    for _ in range(60):
        y = random.randint(-80, 95)
        d.fill(box(round(random.uniform(-1, 1) * min(y + 110, 170)), y, 8, 8, 2), "#c3d0e2")
    d.save("sugar")

    for name, rim, plain, light, bubbles in (("water", "#9fd2ea", "#c4e8f6", "#f2fbff", 0), ("syrup-thin", "#ecdfb4", "#f8f0d2", "#fffdf0", 14),
                                             ("syrup-gold", "#efb840", "#fdd566", "#fff0b0", 22), ("syrup-amber", "#cf7416", "#f5a02a", "#ffd070", 30)):
        d = Drawing(740, 300).fill(oval(0, 0, 362, 142), rim).fill(oval(0, 6, 340, 128), plain)
        d.line("M-220 20C-200-70 190-80 210 0C220 70-90 80-100 14C-100-26 70-30 80 6", light, 12, 0.55)
        for _ in range(bubbles):
            a, r, s = random.uniform(0, 6.3), random.uniform(0.3, 1), random.randint(9, 23)
            x, y = round(300 * r * math.cos(a)), round(104 * r * math.sin(a))
            d.line(oval(x, y, s, s * 0.75), rim, 5).fill(oval(x, y, s, s * 0.75), light).fill(oval(x - s // 3, y - s // 3, 4), "#ffffff")
        d.gleam("M-300-10Q-270-76-150-100", 10).save(name)


def tools():
    d = Drawing(260, 440).piece("M-62-190H62V-140Q118-120 118-60V176Q118 212 80 212H-80Q-118 212-118 176V-60Q-118-120-62-140Z", GLASS, -118, 118)
    d.piece(box(0, 60, 208, 276, 28), WHITE, -104, 104, 0).piece(box(0, 50, 238, 160, 8), RED, -118, 118, 5)
    for x, y in ((-30, 76), (30, 76), (0, 24)):
        slab(d, x, y, 52, 48, 9, WHITE, 3)
    d.gleam("M-92-50Q-92-96-56-112", 12, 0.9).save("sugar-jar")
    d = slab(Drawing(170, 90), 0, 0, 156, 72, 18, YELLOW)
    d.line("M-50-18V18M-25-18V18M0-18V18M25-18V18M50-18V18", YELLOW[3], 5, 0.5).save("sugar-lid")

    d = Drawing(240, 480).piece("M-44-220H44L36-130C50-80 108-60 108 20V196Q108 232 70 232H-70Q-108 232-108 196V20C-108-60-50-80-36-130Z", GLASS, -108, 108)
    d.piece("M-72-46H72Q96-20 96 24V192Q96 220 66 220H-66Q-96 220-96 192V24Q-96-20-72-46Z", BLUE, -96, 96, 0)
    slab(d, 0, -218, 108, 24, 11, GLASS).fill(oval(0, 96, 64), "#ffffff")
    d.piece("M0 50C20 78 32 92 32 108A32 32 0 0 1-32 108C-32 92-20 78 0 50Z", BLUE, -32, 32, 4).gleam("M-80 20V180", 10, 0.6).save("water-bottle")

    for name, hair in (("brush", CREAM), ("brush-wet", ("#f7a62e", "#ffd678", "#dc7f18", "#a85a10"))):
        d = Drawing(180, 480).piece("M-64-96L-80-214Q0-250 80-214L64-96Z", hair, -80, 80)
        d.line("M-38-110L-48-206M-12-110L-15-216M14-110L17-216M40-110L50-206", hair[2], 5)
        d.piece("M-64-70H64Q60-20 24 0L36 196C38 246-38 246-36 196L-24 0Q-60-20-64-70Z", RED, -60, 60)
        slab(d, 0, -84, 140, 46, 10, STEEL).gleam("M-12 20L-18 180", 8, 0.5).save(name)

    d = Drawing(700, 560)
    for side in (-1, 1):
        handle = f"M{side * 240}-70C{side * 360}-80 {side * 360} 80 {side * 240} 70"
        d.line(handle, YELLOW[3], 34).line(handle, YELLOW[0], 23)
    d.piece(oval(0, 0, 266), COPPER, -266, 266, 8).fill(oval(0, 0, 236), "#8f4b28").fill(oval(4, 6, 216), "#d57b18").fill(oval(6, 10, 200), "#f5a02a")
    d.line("M-130 20C-130-130 140-130 140 10C140 130-60 130-60 20C-60-40 50-40 50 20", "#ffd070", 14, 0.7).gleam("M-168-30Q-150-124-60-158", 14)
    for x, y, r in ((110, -110, 18), (-110, 120, 22), (150, 110, 12), (0, 170, 14)):
        d.line(oval(x, y, r), "#cf7416", 5).fill(oval(x, y, r), "#ffd070")
    d.save("pan-above")


# ---- The market

def fir(d):
    for y, half in ((0, 90), (-70, 70), (-135, 50)):
        d.fill(f"M{-half} {y}L0 {y - 120}L{half} {y}Z", "#4f8d92")
        d.fill(f"M{-half * 0.62:g} {y - 46}L0 {y - 122}L{half * 0.62:g} {y - 46}q{-half * 0.3:g} 22 {-half * 0.62:g} 2q{-half * 0.3:g} 22 {-half * 0.62:g} -2Z", SNOW)


def hut(wall, cloth):
    def draw(d):
        d.fill("M-130 0V-220L0-320L130-220V0Z", wall).fill(box(0, -120, 200, 110, 8), "#ffe2a0").fill(oval(0, -240, 22), "#ffe2a0")
        for i in range(-3, 3):
            d.fill(f"M{i * 40} -196h40v40a20 20 0 0 1-40 0Z", cloth if i % 2 else "#fff6ea")
        for x in (-60, -20, 20, 60):
            d.fill(oval(x, -80, 15), cloth, 0.7)
        d.line("M-150-212L0-326L150-212", SNOW_SHADE, 46).line("M-150-220L0-334L150-220", SNOW, 40)
    return draw


def market():
    d = Drawing(1700, 1000).fill("M-850 330Q-500 130-150 280T500 220T850 260V500H-850Z", "#dbe7f8")
    for x, scale in ((-760, 1.3), (-570, 1.5), (-190, 1.25), (195, 1.4), (590, 1.3), (770, 1.5)):
        at(d, x, 420, fir, scale)
    for x, wall, cloth, scale in ((-390, "#b58a86", "#e2726e", 1.05), (0, "#8c94bd", "#63ad9c", 0.9), (400, "#c29a7c", "#e2726e", 1.1)):
        at(d, x, 440, hut(wall, cloth), scale)
    d.fill("M-850 430Q-600 390-400 430T0 430T400 430T850 420V500H-850Z", SNOW).save("market")

    d = Drawing(1700, 130)
    edge = "M-850-50H850V10" + "q-50 60-110 14q-50 30-102.5-14" * 8 + "Z"
    at(d, 0, 10, lambda d: d.fill(edge, SNOW_SHADE)).fill(edge, SNOW).save("snow-edge")

    d = Drawing(1700, 1700).fill(box(0, 0, 1700, 1700, 0), "#f1f7fe")
    random.seed(8)
    for y in range(-760, 800, 130):
        for x in range(-800, 800, 420):
            d.line(f"M{x + random.randint(0, 260)} {y + random.randint(0, 50)}q70-34 160 0", SNOW_SHADE, 10, 0.7)
    d.save("snow")

    d = Drawing(260, 400).fill(oval(0, 180, 120, 18), SNOW_SHADE).piece(oval(0, 90, 105, 96), WHITE, -60, 105, 4).piece(oval(0, -60, 72), WHITE, -40, 72, 4)
    d.line("M-58 0Q0 30 58 0M36 16L50 70", RED[0], 24).fill("M0-62L52-50L0-42Z", "#f59a3c")
    d.fill(oval(-24, -76, 7) + oval(22, -76, 7) + oval(0, 70, 8) + oval(0, 112, 8), "#56617c")
    d.fill("M-50-112L-38-180H38L50-112Z", "#56617c").line("M-68-112H68", "#56617c", 14).save("snowman")


def straw(d):
    d.piece("M-190-190C-240-80-240 80-170 170L-190 220L-120 196L-90 232L-40 204L0 238L40 204L90 232L120 196L190 220L170 170"
            "C240 80 240-80 190-190Q0-270-190-190Z", STRAW, -225, 225)
    for i in range(-8, 9):
        d.line(f"M{i * 21} {-205 + i * i // 3 + i % 3 * 16}Q{i * 30} 0 {i * 19} {196 - i % 2 * 26}", STRAW[1 + i % 2], 5, 0.9)
    for y, half in ((-70, 220), (100, 204)):
        band = f"M{-half} {y}Q0 {y + 56} {half} {y}"
        d.line(band, RED[3], 32).line(band, RED[0], 23)


def stand():
    d = Drawing(520, 1000).fill(oval(0, 455, 190, 34), SNOW_SHADE)
    slab(d, 0, 200, 60, 500, 12, COPPER).fill("M-120 470Q0 390 120 470Z", SNOW)
    at(d, 0, -240, straw).save("stand")

    d = Drawing(1080, 560).fill(oval(0, 240, 520, 36), SNOW_SHADE)
    runner = "M-480 236H420Q520 236 510 150"
    d.line(runner, YELLOW[3], 28).line(runner, YELLOW[0], 18).line("M-320 190V232M300 190V232", YELLOW[3], 26)
    d.piece("M-420-250H420Q446-250 450-224L490 170Q492 204 460 204H-460Q-492 204-490 170L-450-224Q-446-250-420-250Z", PINE, -490, 490)
    d.fill("M-416-226H416L456 160H-456Z", "#e4eef8")
    d.line("M-426-100H426M-440 30H440", "#c7d9ec", 6).save("sledge")

    d = Drawing(760, 960)
    for turn, fruit in zip((-24, 24, 0), (haw, raspberry, strawberry)):
        at(d, turn * 8, -90 + abs(turn) * 1.6, skewer(fruit), 0.88, turn)
    at(d, 0, 300, straw, 0.72).save("icon")

    d = Drawing(420, 300).piece("M-160 80C-160-100 160-100 160 80Z", RED, -160, 160).piece(oval(0, -84, 46), WHITE, -46, 46, 4)
    for x in (-80, 0, 80):
        flake(d, x, 10 + abs(x) // 6, 20, "#ffffff", 6)
    d.piece("M-176 66Q0 24 176 66Q196 100 176 128Q0 86-176 128Q-196 100-176 66Z", WHITE, -176, 176, 4).save("hat")


fruit_pictures()
bench()
pan()
tools()
market()
stand()
