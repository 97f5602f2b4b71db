#!/usr/bin/env python3
"""Draws the glasshouse and its things beside this file."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path[0] = str(Path(__file__).resolve().parents[3] / "art/decor")
from draw import *

CANE, BRICK, BERRY = "#efc078", "#d98a6c", "#ea5f94"


def arch(half, top):
    return (f"M{-half} 92V-290C{-half} {top + 130} {-half * 0.45} {top + 40} 0 {top}"
            f"C{half * 0.45} {top + 40} {half} {top + 130} {half} -290V92")


def hanger(color):
    line("M0 -128V-100M0 -100L-42 0M0 -100L42 0M0 -100V0", WALNUT, 3.5)
    disc(0, -100, 6, CORAL)
    line(ellipse(0, -135, 7, 7), WALNUT, 3.5)
    for angle in range(-75, 76, 25):
        leaf(angle * 0.3, 6, angle, 56, (LEAF, LIME)[angle % 2])
    shape("M-48 0H48C48 66 -48 66 -48 0Z", color)
    line("M-40 16L-27 28L-13 16L0 28L13 16L27 28L40 16", CREAM, 3.5)


with picture("room"):
    shape(arch(394, -640) + "V272H-394V92Z", gradient("#4fb3b8", "#86d2be"), 1)
    for x, y, r in ((-290, -70, 100), (-170, -30, 90), (280, -90, 108), (150, -30, 90), (0, -10, 90)):
        disc(x, y, r, "#57b79c", 1)
    for x, y in ((-340, -130), (-60, -300), (170, -340), (-220, -380)):
        line(f"M{x} {y}L{x + 70} {y - 90}M{x + 34} {y}L{x + 76} {y - 54}", WHITE, 13, 0.16)
    RIB = "#d9f5ea"
    for half in (135, 270):
        line(arch(half, -634), RIB, 7, 0.7)
    line("M-390 -290H390M-390 -150H390M-330 -462H330", RIB, 7, 0.7)
    box(-394, 0, 788, 272, tone(BRICK, -0.14), 0, 1)
    box(-352, 0, 704, 92, "#f0c7ac", 0, 1)
    for row in range(3):
        for x in range(-352 + row % 2 * 32, 290, 64):
            box(x + 2, 8 + row * 28, 60, 24, tone(BRICK, (x // 64 + row) % 3 * 0.08), 4, 1)
    box(-394, -10, 788, 16, CREAM)
    floor(92, 272, 352, 394, 11, 4, ["#8dbdb0", "#b9d9c8"])
    for side in (-1, 1):
        with moved(0, 0, mirror=side):
            rod("M398 276V-290C398 -510 178 -604 0 -644", "#fffdf6", 19)
    rod("M0 -650V-690", CREAM, 7)
    disc(0, -652, 19, GOLD)
    with moved(0, -706):
        shape("M-40 -16L-16 -6Q0 -8 4 -18C12 -36 34 -28 32 -10Q28 16 0 16Q-26 14 -40 -16Z", GOLD)
        shape("M31 -20L44 -15L32 -10Z", CORAL)
        disc(21, -18, 2.5, INK, 1)
    box(-414, 268, 828, 32, "#e9dccb", 8)
    for side, count in ((-1, 15), (1, 9)):
        for i in range(count):
            x, y = side * (400 + 9 * sin(i * 2.1)), 284 - i * 38
            leaf(x, y, 55 if i % 2 else -55, 38, (LEAF, MOSS)[i % 2])
            if i % 2 == 0:
                blossom(x, y - 8, 16, (PINK, BERRY)[i % 4 // 2])

with picture("mat", 20, 222):
    shape("M-170 -42H170L196 40H-196Z", CORAL)
    for i in range(-12, 13):
        line(f"M{i * 15.6} 42V49", CREAM, 4)
    line("M-166 -31H166M-184 30H184", CREAM, 5)
    for x in range(-140, 141, 56):
        shape(through((x, -21), (x + 26, 0), (x * 1.06, 21), (x - 26, 0)), GOLD, 1)
        oval(x, 0, 9, 6, TEAL, 1)

with picture("chair", -10, 190):
    ground(0, 0, 96)
    shape("M-62 -100C-210 -220 -130 -372 0 -372C130 -372 210 -220 62 -100Z", tone(CANE, -0.2))
    for angle in range(-90, 91, 15):
        x, y = around(0, -240, 128, angle)
        line(f"M{angle * 0.5} -104L{x} {y}", tone(CANE, 0.3))
    for angle in range(-112, 113, 16):
        x, y = around(0, -240, 112, angle)
        disc(x, y, 14, CANE)
        disc(x, y, 6, CREAM, 1)
    rod("M-42 -100C-146 -210 -96 -334 0 -334C96 -334 146 -210 42 -100", CANE, 5)
    rod("M-62 -100C-210 -220 -130 -372 0 -372C130 -372 210 -220 62 -100", CANE, 11)
    shape("M-76 -84H76Q44 -44 74 -6Q0 12 -74 -6Q-44 -44 -76 -84Z", CANE)
    for x in range(-48, 33, 16):
        line(f"M{x} -74L{x + 16} -6M{x + 16} -74L{x} -6", tone(CANE, -0.28), 2.5)
    rod("M-58 -42Q0 -32 58 -42M-74 -6Q0 12 74 -6", CANE, 7)
    oval(0, -88, 88, 24, CREAM)
    rod("M-104 -148Q-112 -110 -86 -84M104 -148Q112 -110 86 -84", CANE, 12)

with picture("cushion", -10, 42):
    for x in (-60, 60):
        for y in (-50, 50):
            disc(x, y, 9, GOLD)
    cushion(0, 0, 118, 100, BERRY)
    blossom(0, 3, 31, CREAM)

with picture("table", 232, 236):
    ground(0, -2, 72)
    rod("M0 -110V-44M0 -50Q-10 -8 -46 -4Q-62 -8 -52 -22M0 -50Q10 -8 46 -4Q62 -8 52 -22M0 -44V0", MOSS, 7)
    for x in range(-80, 81, 20):
        disc(x, -86 - x * x / 620, 13, CREAM)
    shape("M-90 -128H90L93 -98Q0 -72 -93 -98Z", "#8fa8f0")
    for x in range(-72, 73, 24):
        disc(x, -97 - x * x / 620, 4, WHITE, 0.9)
    oval(0, -128, 90, 21, "#b4c6fa")

with picture("tea", 232, 114):
    oval(0, -4, 78, 13, GOLD)
    with moved(-18, -6):
        rod("M26 -50C58 -60 56 -14 28 -18", PINK, 6)
        shape("M-28 -16Q-50 -22 -58 -60L-46 -60Q-42 -42 -28 -42Z", PINK)
        shape("M-20 0C-52 -20 -38 -64 0 -64C38 -64 52 -20 20 0Z", CREAM)
        shape("M-21 -60Q0 -84 21 -60Z", PINK)
        disc(0, -76, 6, GOLD)
        blossom(0, -30, 16, BERRY)
    cup(48, -2, TEAL)

with picture("stand", -266, 196):
    ground(0, 0, 96)
    rod("M-52 -250L-84 -2M52 -250L84 -2M-52 -250Q0 -290 52 -250", CORAL, 11)
    for y, half in ((-176, 82), (-44, 100)):
        box(-half, y, 2 * half, 18, CREAM)

with picture("tulips", -266, 154):
    for i, x in enumerate(range(-56, 57, 28)):
        y = -74 - i % 2 * 14
        line(f"M{x} -30V{y}", MOSS, 4)
        leaf(x, -28, 32 if i % 2 else -32, 40, LEAF, 0.24)
        with moved(x, y):
            shape("M-14 -22L-6 -14L0 -25L6 -14L14 -22C20 12 -20 12 -14 -22Z", (BERRY, GOLD, CORAL)[i % 3])
    box(-72, -36, 144, 36, "#6f94e8")
    line("M-66 -18H66", CREAM, 2.5, 0.5)
    heart(0, -18, 11, CREAM, 1)

with picture("cacti", -266, 22):
    rod("M-34 -62Q-62 -60 -60 -88M-34 -72Q-10 -70 -10 -98", LEAF, 12)
    box(-48, -124, 28, 90, LEAF, 14)
    line("M-34 -112V-46", LIME)
    blossom(-34, -126, 13, GOLD)
    pot(-34, 0, 52, 44, CLAY)
    oval(38, -56, 29, 27, LIME)
    line("M38 -78V-38M27 -76Q15 -58 25 -38M49 -76Q61 -58 51 -38", MOSS, 2.5)
    blossom(40, -84, 16, BERRY)
    pot(38, 0, 56, 38, GOLD)

with picture("lemon-tree", 276, 130):
    ground(0, 0, 56)
    rod("M0 -60Q-10 -130 0 -220M-3 -170L-34 -220M-3 -180L34 -226", WALNUT, 11)
    disc(0, -272, 72, MOSS)
    for r, pace, color in ((56, 24, MOSS), (36, 36, LEAF), (6, 60, LIME)):
        for angle in range(0, 360, pace):
            leaf(*around(0, -272, r, angle), angle + 20, 44, color)
    for x, y in ((-52, -290), (6, -332), (54, -284), (-22, -230), (38, -226), (0, -276)):
        with moved(x, y, x * 0.4):
            shape("M0 -18C19 -16 19 12 4 17L0 22L-4 17C-19 12 -19 -16 0 -18Z", "#ffe04a")
            gleam("M-7 -1Q-7 -8 -3 -10", 3)
    pot(0, 0, 96, 78, CLAY)

with picture("ivy", -205, -322):
    hanger(GOLD)
    for x, count in ((-48, 5), (46, 4), (-24, 2)):
        line(f"M{x} 0V{count * 22}", MOSS)
        for i in range(count):
            leaf(x, 4 + i * 22, 130 if i % 2 else -130, 32, (LIME, LEAF)[i % 2], 0.5)

with picture("petunias", 190, -322):
    hanger(CLAY)
    for i, (x, y) in enumerate(((-54, 4), (-30, -18), (2, -28), (32, -18), (56, 4), (-6, -2), (-60, 36), (58, 38),
                                (-52, 66))):
        leaf(x, y, 150 + i * 47, 32)
        blossom(x, y, 19, (BERRY, PINK, "#9a72e0")[i % 3])

with picture("birdcage", 0, -330):
    line("M0 -134V-96", WALNUT, 3.5)
    disc(0, -92, 9, GOLD)
    DOME = "M-58 70V-16C-58 -108 58 -108 58 -16V70"
    shape(DOME + "Z", CREAM, 0.55)
    for half in (20, 40):
        line(f"M{-half} 70V-16C{-half} -108 {half} -108 {half} -16V70", tone(GOLD, -0.15))
    rod(DOME, GOLD, 4)
    rod("M-56 44H56", WALNUT, 3)
    leaf(-12, 24, -118, 38, "#4f7fe0", 0.26)
    shape("M-24 16Q-14 6 -12 -8C-6 -36 32 -30 28 0Q30 42 0 42Q-20 40 -24 16Z", SKY)
    oval(12, 22, 12, 15, CREAM, 1)
    leaf(4, 10, -120, 30, "#4f7fe0")
    shape("M27 -12L41 -5L28 1Z", CORAL)
    disc(15, -9, 3.5, INK, 1)
    box(-66, 64, 132, 20, CORAL, 8)

with picture("can", -200, 266):
    ground(0, -2, 48)
    rod("M-30 -62C-76 -70 -70 -12 -34 -16", GOLD, 7)
    rod("M30 -18L68 -62", GOLD, 10)
    with moved(72, -66, 42):
        oval(0, 0, 19, 9, CORAL)
    shape("M-32 -74H32L39 -8Q39 0 30 0H-30Q-39 0 -39 -8Z", GOLD)
    oval(0, -74, 32, 7, tone(GOLD, -0.25))
    blossom(0, -34, 18, WHITE)

with picture("icon"):
    paste(*drawn)

with picture("path"):
    floor(0, 1300, 330, 600, 7, 13, ["#efe2cb", "#e8d9bf", "#f3e9d6"])
    for side in (-1, 1):
        for i in range(16):
            x, y = side * (352 + i * 16.5 + i % 2 * 14), 66 + i * 78
            for angle in (-50, 0, 50):
                leaf(x, y, angle, 44)
            blossom(x, y - 30, 17, (WHITE, PINK, GOLD)[i % 3])
