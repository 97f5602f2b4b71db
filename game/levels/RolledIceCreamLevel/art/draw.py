#!/usr/bin/env python3
"""Draws all pictures of the level. 100 units are one of the level's."""
import sys
from math import cos, pi, sin
from pathlib import Path
from random import Random

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CORAL, GREEN, PINK, STEEL, TEAL, WOOD, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
BERRY = ("#5563cf", "#8e9df0", "#3c449f", "#2a2f78")
PUREE = ("#7a3ea8", "#a468cf", "#5e2c8a", "#48206e")
ICE = ("#cfa6ee", "#ecd8fb", "#ad7fda", "#8352b5")
WHIP = ("#fffaf0", "#ffffff", "#f3dfc4", "#cfae88")
STONE = ("#eef1f6", "#ffffff", "#c3cbdb", "#8590ab")
LEAF = ("#56b365", "#84d288", "#3d9654", "#2c7545")
RED = ("#f4485a", "#ff8b90", "#d22d48", "#a01f39")
COCOA = ("#7a4a32", "#a06c4c", "#5e3524", "#46261a")
STRIP, LONG = 105, 300  # a strip of the sheet


def at(d, x, y, draw, angle=0, scale=1):
    return d.group(f"translate({x:.0f} {y:.0f}) rotate({angle:.0f}) scale({scale})", draw)


def blob(x, y, rx, ry, bumps, depth, seed):
    """A round shape with a wavy edge."""
    dice, n = Random(seed), bumps * 2
    reach = [1 - depth * (i % 2) * dice.uniform(0.5, 1) for i in range(n)]
    points = [(x + rx * r * cos(2 * pi * i / n), y + ry * r * sin(2 * pi * i / n)) for i, r in enumerate(reach)]
    middle = lambda i: "{:.0f} {:.0f}".format(*((a + b) / 2 for a, b in zip(points[i - 1], points[i % n])))
    return f"M{middle(0)}" + "".join(f"Q{px:.0f} {py:.0f} {middle(i + 1)}" for i, (px, py) in enumerate(points)) + "Z"


def specks(d, x, y, rx, ry, count, color, size, seed, opacity=1):
    dice, path = Random(seed), ""
    for _ in range(count):
        turn, far = dice.uniform(0, 2 * pi), dice.random() ** 0.5
        r = round(size * dice.uniform(0.6, 1.2), 1)
        path += oval(round(x + rx * far * cos(turn)), round(y + ry * far * sin(turn)), r, round(r * 0.8, 1))
    d.fill(path, color, opacity)


def spiral(rx, ry, turns=2.6, start=0.0):
    steps = [i / 160 for i in range(13, 161)]
    return "M" + "L".join(f"{rx * t * cos(start + t * turns * 2 * pi):.1f} {ry * t * sin(start + t * turns * 2 * pi):.1f}"
                         for t in steps)


def berry(d):
    d.piece(oval(0, 0, 44, 42), BERRY, -44, 44, 6).fill("M40 10A42 40 0 0 1-26 32Q22 38 40 10Z", BERRY[3], 0.35)
    d.fill(oval(8, -14, 19, 15), BERRY[1], 0.6)
    d.fill("M8-28l5 8 10 0-6 8 3 9-11-3-9 5 0-10-8-6 11-3Z", BERRY[3]).gleam("M-32-2Q-32-20-18-29", 7, 0.65)


def leaf(d, material=LEAF):
    d.piece("M0 0C-40-22-34-76 0-104C34-76 40-22 0 0Z", material, -30, 30, 4)
    d.line("M0-6V-84M0-30L-15-46M0-30L15-46M0-52L-12-66M0-52L12-66", material[3], 2.5, 0.5)


def garden():
    at(Drawing(100, 96), 0, 0, berry).save("berry")

    d, dice = Drawing(560, 540), Random(4)
    d.fill(oval(6, 246, 130, 22), "#4a3560", 0.18)
    d.piece("M-112 130H112L92 238Q0 266-92 238Z", CORAL, -112, 112, 6).piece(box(0, 140, 244, 40, 16), CORAL, -122, 122, 6)
    d.fill(blob(0, -50, 236, 176, 9, 0.12, 1), LEAF[3])
    for ring, count, material in ((1, 24, LEAF), (0.72, 18, LEAF), (0.42, 11, GREEN), (0.12, 5, GREEN)):
        for i in range(count):
            turn = 2 * pi * (i + dice.uniform(-0.2, 0.2)) / count
            at(d, 180 * ring * sin(turn), -50 - 122 * ring * cos(turn), lambda d: leaf(d, material),
               turn * 180 / pi + dice.uniform(-22, 22), 0.88)
    for x, y in ((-80, -190), (215, -80), (-222, -20), (96, -186), (-10, 86), (-70, -48), (80, -40)):
        d.fill("".join(oval(round(x + 9 * sin(i * 1.257)), round(y - 9 * cos(i * 1.257)), 5) for i in range(5)), "#fff4f8")
        d.fill(oval(x, y, 4), YELLOW[0])
    d.save("bush")

    def back(d):
        d.piece(oval(0, -60, 182, 80), (STONE[1],) * 3 + STONE[3:], -182, 182, 6).fill(oval(0, -60, 160, 63), STONE[3])
        return d.fill(oval(6, -50, 150, 53), STONE[2]).fill(oval(14, -32, 104, 33), STONE[0], 0.6)

    def front(d):
        d.piece("M-98 104H98L112 134Q0 172-112 134Z", STONE, -112, 112, 6)
        d.piece("M-182-60A182 80 0 0 0 182-60C182 60 120 130 0 130S-182 60-182-60Z", STONE, -182, 182, 6)
        d.fill("M-182-60A182 80 0 0 0 182-60H160A160 63 0 0 1-160-60Z", STONE[1])
        d.line("M-166 14Q0 100 166 14", BERRY[0], 7).gleam("M-140 52Q-118 88-84 102", 9)
        for x, y in ((-84, 72), (0, 88), (84, 72)):
            at(d, x + 6, y, leaf, 75, 0.32)
            at(d, x, y, berry, 0, 0.33)
        return d

    back(Drawing(400, 320)).save("mortar-back")
    front(Drawing(400, 320)).save("mortar-front")
    d = Drawing(400, 320).piece(blob(0, -66, 162, 80, 10, 0.1, 3), PUREE, -160, 160, 4)
    for color, size, count in ((PUREE[1], 15, 12), (BERRY[3], 11, 14), (BERRY[0], 9, 10), ("#e9d0fa", 3, 20)):
        specks(d, 0, -68, 128, 54, count, color, size, size)
    d.save("mash")
    d = Drawing(400, 320).piece(oval(0, -54, 154, 56), PUREE, -150, 150, 4)
    at(d, 0, -54, lambda d: d.line(spiral(120, 42, 2.2), PUREE[1], 6, 0.8))
    specks(d, 0, -54, 130, 42, 22, PUREE[3], 3.5, 2)
    d.gleam("M-122-66Q-96-92-46-98", 7, 0.55).save("puree")
    d = Drawing(60, 200).piece("M8-96Q28-100 26-84C10-50 12 20 13 80Q28 84 24 92Q0 102-24 92Q-28 84-13 80C-16 0-26-70 8-96Z",
                               PUREE, -20, 20, 3)
    d.gleam("M-5-56Q-9-10-5 40", 4, 0.5).save("puree-stream")

    d = Drawing(110, 270).piece("M-22-104C-34-140 34-140 22-104C14-60 24 0 44 66C62 150-62 150-44 66C-24 0-14-60-22-104Z",
                                WOOD, -44, 46, 6)
    d.line("M-18-72Q0-64 18-72M-19-54Q0-46 19-54", TEAL[2], 9).gleam("M-12-10Q-18 30-29 76", 8, 0.55)
    d.line("M10 10Q16 50 22 92", WOOD[2], 3).save("pestle")


def stall():
    d, dice = Drawing(760, 1400), Random(2)
    d.fill(box(0, -480, 760, 440, 0), "#fdf0d5")
    d.fill("".join(box(x, -480, 30, 440, 0) for x in range(-330, 360, 60)), "#f9e3b8")
    d.fill(box(0, 210, 760, 980, 0), "#ffd9cf").fill(box(0, -276, 760, 18, 0), "#fff1ea")
    for color in ("#ffffff", "#f7b8ad", "#e9c3ea", "#fff0c4"):
        for _ in range(42):
            d.fill(blob(dice.randint(-365, 365), dice.randint(-250, 690), dice.randint(5, 12), dice.randint(4, 8), 3, 0.4,
                        dice.random()), color, 0.7)
    d.fill(box(3, 369, 540, 246, 26), "#8a4a50", 0.12).fill(box(0, 364, 540, 246, 26), "#e3cdf3")
    d.fill("".join(box(x, 364, 30, 246, 0) for x in range(-210, 211, 60)), "#ffffff", 0.3)
    d.fill("".join(box(0, y, 540, 30, 0) for y in range(274, 455, 60)), "#ffffff", 0.3)
    d.line(box(0, 364, 540, 246, 26), "#c9a8ec", 6)
    for x, y, angle in ((-246, 462, 40), (250, 262, -130), (-300, 570, 70), (150, 560, -60), (-90, 600, 20)):
        at(d, x, y, sprig, angle, 0.55)
    for i, x in enumerate(range(-380, 380, 76)):
        d.fill(f"M{x}-700h76v282a38 38 0 0 1-76 0Z", "#8a6a40", 0.12)
        d.fill(f"M{x}-700h76v270a38 38 0 0 1-76 0Z", "#fffaf2" if i % 2 else "#a583dd")
    d.save("stall")

    d = Drawing(560, 500).fill(box(4, 40, 544, 416, 40), "#8a4a50", 0.18)
    d.piece(box(0, 130, 524, 206, 34), (TEAL[2], TEAL[0], TEAL[2], TEAL[3]), -262, 262, 6)
    d.piece(box(0, -30, 524, 400, 38), ("#6fd8cf", "#a5ece4", "#52c6be", TEAL[3]), -262, 262, 6)
    d.piece(box(0, -30, 484, 364, 28), STEEL, -242, 242, 5).fill(box(0, -30, 460, 340, 20), "#6f93bd")
    d.piece(box(2, -26, 454, 330, 18), ("#9cc0e4", "#b4d3ef", "#8bb1da", ""), -226, 226, 0)
    d.fill("M-220 20L-40-190H30L-220 100ZM-220 120L50-190H70L-206 130Z", "#ffffff", 0.16)

    def flake(d):
        for angle in (0, 60, 120):
            at(d, 0, 0, lambda d: d.gleam("M0-22V22M-7-19L0-12L7-19M-7 19L0 12L7 19", 3.5, 0.75), angle)

    for x, y, scale in ((-186, -152, 1), (180, 98, 1.1), (190, -156, 0.6), (-182, 102, 0.65), (-140, -166, 0.45)):
        at(d, x, y, flake, 10, scale)
    d.fill(box(0, 202, 110, 40, 12), "#1b4d63")
    at(d, -26, 202, flake, 0, 0.66).line("M4 212V207M18 212V200M32 212V192", "#9fe9ff", 8)
    d.line("".join(f"M{x} 190V214" for x in range(-216, -110, 20)), TEAL[3], 7)
    for x, material in ((150, YELLOW), (204, CORAL)):
        d.piece(oval(x, 202, 17), material, x - 17, x + 17, 4).gleam(f"M{x} 202l6-9", 4, 0.9)
    d.save("freezer")

    d = Drawing(420, 300).piece(blob(0, 0, 208, 146, 5, 0.34, 8), WHIP, -196, 260, 5)
    # A puddle: where the stream fell it is drawn out in one fold, and drops lie beside it.
    d.line("M-128 34C-150-60 30-110 104-40C150 20 30 78-44 40C-86 10-20-34 40-12", WHIP[2], 20, 0.75)
    d.line("M-122 26C-140-62 32-112 100-46C142 12 28 68-42 32", "#ffffff", 9, 0.9).gleam("M-160-24Q-140-80-76-100", 12, 0.95)
    for x, y, r in ((-186, 118, 12), (-160, 134, 7), (190, -112, 10)):
        d.piece(oval(x, y, r, r * 0.8), WHIP, x - r, x + r, 4)
    d.save("cream")
    d = Drawing(240, 170).fill(blob(0, 14, 108, 62, 8, 0.14, 6), "#f0cf94")
    d.piece("M-84 22C-50 0-30-56 0-56S50 0 84 22C60 66-60 66-84 22Z", ("#eebb6e", "#fadfa8", "#d89a48", "#c98a3c"), -70, 80, 3)
    specks(d, 0, 18, 112, 60, 70, "#c98a3c", 2.4, 1)
    specks(d, 0, 6, 60, 44, 50, "#fffaf0", 2.6, 2)
    d.save("sugar")

    d = Drawing(420, 300).piece(box(0, 0, 392, 276, 70), PUREE, -260, 300, 5)
    for color, width, turn in ((PUREE[1], 24, 0), (ICE[1], 9, 0), (PUREE[2], 7, 180)):
        at(d, 0, 0, lambda d: d.line(spiral(176, 124, 2.5), color, width, 0.85), turn)
    specks(d, 0, 0, 176, 118, 46, BERRY[3], 5, 8)
    d.gleam("M-172-50Q-168-106-110-118", 8, 0.5).save("marble")


def frozen(d, strips, length=LONG, gap=0):
    """So many strips side by side, or what is left of them from their far end."""
    width, top = strips * STRIP - gap - 4, -LONG / 2 + 2
    d.fill(box(0, top + (length - 4) / 2, width, length - 4, 12), ICE[3])
    d.fill(box(0, top + (length - 9) / 2, width - 5, length - 14, 10), ICE[0])
    for strip in range(strips):
        dice, x = Random(7), (strip - (strips - 1) / 2) * STRIP
        for i in range(44):
            side = -1 if strip % 2 else 1
            px, py = round(x + side * dice.uniform(-30, 30)), round(top + 16 + (i * 61 + strip * 37) % 256)
            if py > top + length - 24:
                continue
            if i % 4 == 0:
                d.line(f"M{px - 12} {py}q12-8 24 0", ICE[1], 6, 0.8)
            elif i % 4 == 1:
                d.line(f"M{px - 10} {py}q10 7 20 0", ICE[2], 5, 0.7)
            elif i % 4 == 2:
                d.fill(oval(px, py, 2 + i % 3, 2 + i % 2), BERRY[2] if i % 3 else PUREE[0])
    return d


def lying_roll(d, r, start=0.0):
    d.fill(box(2, 7, 96, 2 * r, 12), "#3c2a70", 0.25)
    at(d, -4, 0, lambda d: d.piece(box(0, 0, 2 * r, 84, 12), ICE, r * 0.9, -r, 5), -90)
    d.line(f"M-40 {r * 0.45:.0f}q12 6 22 0t22 0t22 0", ICE[3], 3, 0.6).gleam(f"M-34 {-r * 0.55:.0f}H10", r / 6)
    specks(d, -12, 0, 26, r * 0.6, 7, PUREE[0], 2.6, r)
    d.piece(oval(32, 0, r * 0.46, r), (ICE[1], ICE[1], ICE[0], ICE[3]), 14, 50, 4)
    return at(d, 32, 0, lambda d: d.line(spiral(r * 0.4, r * 0.9, r / 15, start), PUREE[0], 3.2))


def sheet():
    for strips in (2, 3, 4):
        frozen(Drawing(strips * STRIP + strips % 2, LONG), strips, gap=8 * (strips < 4)).save(f"sheet-{strips}")
    frozen(Drawing(106, LONG), 1, gap=8).save("strip")
    for stage, (y, r) in enumerate(((70, 18), (5, 26), (-60, 33)), 1):
        d = frozen(Drawing(106, LONG), 1, LONG // 2 + y, 8)
        d.gleam(f"M-30 {y + r + 16}V136M0 {y + r + 26}V128M30 {y + r + 16}V140", 5, 0.3)
        at(d, 0, y, lambda d: lying_roll(d, r)).save(f"rolling-{stage}")
    for name, start in (("roll-turning-1", -4), ("roll-turning-2", -2), ("roll", 0)):
        lying_roll(Drawing(106, 100), 41, start).save(name)

    d = Drawing(110, 260).piece("M-46-122H46Q50-122 50-114L40-52Q36-34 12-24V10H-12V-24Q-36-34-40-52L-50-114Q-50-122-46-122Z",
                                STEEL, -50, 50, 5)
    d.gleam("M-40-114H40", 5, 0.9).gleam("M-34-98L-28-56", 5)
    at(d, 0, 0, lambda d: d.grip(0, 224, 50, YELLOW), 0, 0.55).save("scraper")


def standing_roll(d):
    d.piece("M-40 0V66A40 22 0 0 0 40 66V0Z", ICE, -40, 40, 3)
    d.line("M16 24q6 12 0 22t0 22t0 16", ICE[3], 2, 0.6).gleam("M-28 28V62", 5, 0.55)
    specks(d, 0, 54, 30, 26, 12, PUREE[0], 1.8, 3)
    d.piece(oval(0, 0, 40, 27), (ICE[1], "#f8eeff", ICE[0], ICE[3]), -40, 40, 3)
    return d.line(spiral(36, 24, 3), ICE[2], 5.5).line(spiral(36, 24, 3), PUREE[2], 2.4)


def cup_back(d):
    return d.piece(oval(0, 14, 108, 40), WHIP, -108, 108, 3).fill(oval(0, 15, 100, 34), "#e5c9a0").fill(oval(4, 24, 88, 25), WHIP[2])


def cup_front(d):
    d.piece("M-106 18A106 38 0 0 0 106 18L84 108C70 134-70 134-84 108Z", YELLOW, -106, 106, 3)
    d.line("M-86 46L-71 112M-56 54L-47 120M56 54L47 120M86 46L71 112", "#fffaf0", 11, 0.75)
    d.line("M-104 14A104 37 0 0 0 104 14", WHIP[3], 11).line("M-104 14A104 37 0 0 0 104 14", WHIP[0], 8)
    d.fill(oval(0, 91, 30, 27), "#fffaf0")
    at(d, 2, 86, leaf, 55, 0.24)
    at(d, -9, 94, berry, 0, 0.3)
    return at(d, 11, 98, berry, 20, 0.26)


def whip(d):
    for path in ("M-48 12C-64 44-20 46 0 44S64 42 48 10Z", "M-40-8C-62 26-10 26 14 20S58 2 38-14Z",
                 "M-26-22C-46 6-6 4 12-2S36-20 22-28C14-34 8-38 8-48C-4-42-14-30-26-22Z"):
        d.piece(path, WHIP, -50, 54, 2.5)
    d.line("M-20-16Q0-10 22-22M-34 6Q0 16 38-4M-40 28Q0 38 44 20", PUREE[0], 3.5, 0.9)
    for i, (x, y) in enumerate(((-8, -26), (10, -10), (-24, -2), (26, 8), (-6, 20), (-32, 18), (16, 34), (-18, 38), (36, 30))):
        at(d, x, y, lambda d: d.line("M-3 0H3", (PINK[2], TEAL[0], YELLOW[2])[i % 3], 3), i * 50)
    return d


def strawberry(d):
    d.piece("M0-30C40-42 50-6 30 22Q12 48 0 46Q-12 48-30 22C-50-6-40-42 0-30Z", RED, -42, 42, 5)
    d.fill("".join(oval(x, y, 2, 3) for x, y in ((-22, -6), (0, -4), (22, -6), (-12, 12), (12, 12), (0, 30))), YELLOW[1])
    return d.piece("M0-20L-12-14L-14-24L-30-26L-16-36L-4-36L0-46L6-36L18-36L30-26L14-24L12-14Z", LEAF, -30, 30, 3)


def cherry(d):
    d.line("M0-10Q2-34 18-44", LEAF[3], 5)
    at(d, 10, -36, leaf, -75, 0.36).piece("M0-14C40-30 48 44 0 46C-48 44-40-30 0-14Z", RED, -30, 34, 5)
    return d.gleam("M-22 14Q-22 0-12-4", 6)


def cookie(d):
    d.piece(blob(0, 0, 45, 45, 9, 0.08, 2), WOOD, -44, 44, 5)
    for i, (x, y) in enumerate(((-18, -16), (10, -24), (22, 2), (-2, 2), (-22, 14), (6, 26))):
        d.fill(blob(x, y, 8, 7, 3, 0.3, i), COCOA[2])
    return d


def macaron(d):
    d.piece("M-42 12H42C48 44-48 44-42 12Z", PINK, -44, 44, 5).piece(box(0, 4, 80, 18, 8), WHIP, -40, 40, 4)
    return d.piece("M-42-6C-48-48 48-48 42-6Q0 6-42-6Z", PINK, -44, 44, 5).gleam("M-28-16Q-22-28-6-29", 5)


def sprig(d):
    at(d, 0, 10, leaf, -32, 0.58)
    at(d, 0, 10, leaf, 36, 0.56)
    at(d, -20, 18, berry, -20, 0.56)
    return at(d, 20, 20, berry, 20, 0.56)


def serving():
    cup_back(Drawing(240, 280)).save("cup-back")
    cup_front(Drawing(240, 280)).save("cup-front")
    at(Drawing(90, 124), 0, -30, standing_roll).save("roll-standing")
    whip(Drawing(120, 104)).save("whip")
    for decoration in (strawberry, cherry, cookie, macaron, sprig):
        decoration(Drawing(100, 100)).save(decoration.__name__)

    d = Drawing(90, 130).piece("M-10 36H10L5 60H-5Z", STEEL, -10, 10, 3)
    d.piece("M-8-44L-20-60Q0-66 20-60L8-44C52-36 40-4 11 40H-11C-40-4-52-36-8-44Z", TEAL, -38, 38, 3)
    d.piece("M-31-8Q0 4 31-8Q24 14 10 36H-10Q-24 14-31-8Z", WHIP, -30, 30, 0).gleam("M-26-22Q-24-32-14-35", 4)
    d.line("M-10-44H10", PINK[2], 6).save("piping-bag")

    d = Drawing(240, 284)

    def whole(d):
        cup_back(d)
        for x, y in ((-40, -56), (40, -60), (-42, -12), (42, -14)):
            at(d, x, y, standing_roll)
        at(cup_front(d), 0, -96, whip)
        for x, y, decoration in ((-76, -84, cookie), (76, -86, macaron), (-88, 4, strawberry), (88, 4, cherry), (0, 14, sprig)):
            at(d, x, y, decoration, x / 6, 0.52)
    at(d, 0, 8, whole).save("icon")


def story():
    for name, sky, ground in (("noon", "#ffd98f", "#f3bd72"), ("idea", "#c9ecfb", "#a5db8e")):
        d = Drawing(520, 380).fill(box(0, 0, 520, 380, 30), "#a583dd").fill(box(0, 0, 504, 364, 24), sky)
        d.fill("M-252 100Q-100 60 40 90T252 84V158Q252 182 228 182H-228Q-252 182-252 158Z", ground).save(f"story-{name}")
    d = Drawing(520, 380).fill(box(0, 0, 520, 380, 30), "#c9b0f0")
    for x in range(-2, 3):
        for y in range(-1, 2):
            at(d, x * 98, y * 116 + (x % 2) * 30 - 15, berry, x * 30 + y * 50, 0.5)
    d.save("story-cover")


if __name__ == "__main__":
    for draw in (garden, stall, sheet, serving, story):
        draw()
