#!/usr/bin/env python3
"""Draws the attic and its things beside this file."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path[0] = str(Path(__file__).resolve().parents[3] / "art/decor")
from draw import *

NIGHT, SNOW, WALL = "#2c3a7c", "#f2f7ff", "#8f80d2"


def moon(x, y, r):
    with moved(x, y, -20, r / 40):
        shape("M8 -40C-50 -40 -50 40 8 40Q24 40 34 28C-14 34 -14 -34 34 -28Q24 -40 8 -40Z", GLOW, 1)


with picture("room"):
    box(205, -640, 78, 200, "#b9675f")
    for y in (-600, -572, -544):
        line(f"M208 {y}H280", "#e3a79a", 2.5)
    box(193, -662, 102, 36, SNOW, 17)
    shape("M-392 272V-310L0 -650L392 -310V272Z", tone(WALL, -0.16), 1)
    shape("M-350 92V-300L0 -604L350 -300V92Z", gradient(tone(WALL, -0.08), tone(WALL, 0.22)), 1)
    for row in range(9):
        for x in range(-315 + row % 2 * 45, 330, 90):
            y = -50 - row * 56
            if y > -570 + abs(x) * 0.87:
                star(x, y, 9, WHITE, 0.22)
    box(-350, -14, 700, 106, "#6d62b4", 0, 1)
    for x in range(-315, 350, 35):
        line(f"M{x} -8V86", "#5a509f", 2)
    box(-350, -22, 700, 13, "#cfc6f5", 0, 1)
    box(-350, 78, 700, 14, "#cfc6f5", 0, 1)
    shape("M-392 272V92H392V272Z", tone(WALL, -0.16), 1)
    floor(92, 272, 350, 392, 12, 1, ["#c98f62", "#d29a6b", "#c2875b"])
    disc(0, -412, 108, CREAM)
    disc(0, -412, 91, gradient(NIGHT, "#5673c4"), 1)
    moon(-36, -450, 27)
    for x, y, r in ((42, -460, 9), (62, -432, 5), (-58, -386, 6), (24, -436, 4), (-24, -392, 4)):
        star(x, y, r, GLOW, 1)
    shape("M-76 -362Q-30 -384 10 -362Q44 -380 78 -365Q50 -321 0 -321Q-48 -321 -76 -362Z", "#cfdcfa", 1)
    rod("M0 -503V-321M-91 -412H91", CREAM, 5)
    for x in (-408, 386):
        box(x, -320, 22, 600, WALNUT)
    box(-412, 268, 824, 32, WALNUT, 8)
    rod("M-424 -284L0 -652L424 -284", "#c9575c", 36)
    line("M-408 -276L0 -630L408 -276", "#8f3f4c", 9)
    line("M-432 -304L0 -679L432 -304", SNOW, 30)
    for side in (-1, 1):
        for x in range(40, 430, 55):
            oval(side * x, -668 + x * 0.868, 25, 17, SNOW, 1)
    for x, rx in ((-370, 70), (-270, 60), (385, 58), (300, 50), (-60, 70), (40, 50)):
        oval(x, 304, rx, 15, SNOW, 1)

with picture("fir"):
    ground(0, 0, 80)
    box(-12, -50, 24, 52, WALNUT)
    for y, half in ((-40, 105), (-120, 85), (-200, 62)):
        shape(f"M{-half} {y}Q0 {y + 26} {half} {y}L0 {y - 150}Z", "#3d7f8c", 1)
        line(f"M{-half + 6} {y - 2}Q0 {y + 22} {half - 6} {y - 2}", SNOW, 13)
    shape("M-27 -286Q0 -272 27 -286L0 -354Z", SNOW, 1)

with picture("rug", 0, 212):
    for angle in range(0, 360, 12):
        oval(222 * sin(radians(angle)), 42 * cos(radians(angle)), 21, 10, CREAM)
    for rx, ry, color in ((222, 42, PINK), (184, 33, CREAM), (160, 28, GOLD), (112, 19, CREAM), (88, 14, TEAL)):
        oval(0, 0, rx, ry, color, 1)
    line(ellipse(0, 0, 203, 37), WHITE, 2, 0.6)

with picture("bed"):
    ground(0, 190, 170)
    shape("M-140 60V-92Q-90 -96 -62 -132Q0 -190 62 -132Q90 -96 140 -92V60Z", CREAM)
    shape("M-118 50V-72Q-76 -78 -48 -114Q0 -158 48 -114Q76 -78 118 -72V50Z", "#8ed6d0")
    star(0, -106, 21, GOLD)
    for side in (-1, 1):
        box(side * 142 - 11, -112, 22, 200, CREAM, 8)
        disc(side * 142, -122, 16, GOLD)
        box(side * 146 - 12, 160, 24, 34, OAK)
    box(-168, 140, 336, 34, CREAM, 10)
    shape("M-126 22H126Q138 22 142 36L164 118V138Q164 150 150 150H-150Q-164 150 -164 138V118L-142 36"
          "Q-138 22 -126 22Z", "#6f9be8")
    line("M-156 120H156", "#5279c9")
    for x in range(-100, 101, 50):
        line(f"M{x} 32L{x * 1.2} 112", "#9dbdf5", 8)

with picture("pillows", 0, -4):
    for side, color in ((-1, PINK), (1, GOLD)):
        cushion(side * 66, 0, 122, 80, color, side * 4)
        for x, y in ((-30, 12), (0, -10), (30, 12), (0, 24), (36, -16)):
            disc(side * 66 + x, y, 5, WHITE, 0.8)

with picture("quilt"):
    shape("M-144 40H144L176 122V164Q176 176 162 176H-162Q-176 176 -176 164V122Z", CORAL)
    patches = [CORAL, CREAM, TEAL, GOLD, PINK]
    edges = [(58, 146), (88, 158), (124, 172), (168, 172)]
    for row, ((top, far), (low, near)) in enumerate(zip(edges, edges[1:])):
        for column in range(7):
            a, b, color = column / 3.5 - 1, (column + 1) / 3.5 - 1, patches[(column + row * 2) % 5]
            patch = through((a * far, top), (b * far, top), (b * near, low), (a * near, low))
            shape(patch, tone(color, -0.07 if row == 2 else 0.08), 1)
            line(patch, WHITE, 2, 0.6)
            mark = heart if color == CREAM else star
            mark((a + b) * (far + near) / 4, (top + low) / 2, 9, CORAL if color == CREAM else WHITE, 0.75)
    gleam("M-168 122H168", 4)
    box(-153, 30, 306, 30, CREAM, 14)
    for x in range(-132, 133, 22):
        disc(x, 46, 3.5, CORAL, 1)

with picture("nightstand", -268, 150):
    ground(0, 0, 72)
    rod("M-42 -30L-50 -2M42 -30L50 -2", WALNUT, 9)
    box(-62, -138, 124, 114, TEAL, 10)
    box(-70, -150, 140, 18, CREAM, 8)
    box(-50, -124, 100, 40, tone(TEAL, 0.4))
    disc(0, -104, 8, GOLD)
    box(-50, -76, 100, 44, tone(TEAL, -0.4), 5, 1)
    box(-40, -48, 74, 14, CORAL, 3)
    box(-34, -62, 62, 14, GOLD, 3)

with picture("lamp", -268, 2):
    shape("M-15 -80H15Q16 -36 28 -14Q32 0 16 0H-16Q-32 0 -28 -14Q-16 -36 -15 -80Z", CREAM)
    oval(0, -76, 58, 12, GLOW)
    shape("M-68 -84C-66 -166 66 -166 68 -84Q68 -74 52 -77Q0 -86 -52 -77Q-68 -74 -68 -84Z", CORAL)
    for x, y, r in ((-40, -102, 10), (-4, -126, 12), (36, -106, 11), (2, -97, 6)):
        oval(x, y, r, r * 0.8, CREAM, 1)
    rod("M38 -74V-48", GOLD, 1)
    disc(38, -44, 5, GOLD)

with picture("chest", 272, 168):
    ground(0, 0, 88)
    for x in (-54, 54):
        disc(x, -12, 13, WALNUT)
    box(-80, -116, 160, 102, GOLD, 10)
    box(-66, -96, 132, 68, SKY, 8)
    for r, color in ((46, CORAL), (36, GOLD), (26, CREAM)):
        line(f"M{-r} -42C{-r} {-42 - r * 1.25} {r} {-42 - r * 1.25} {r} -42", color, 10)
    for x in (-44, -28, 28, 44):
        disc(x, -41, 11, WHITE, 1)
    box(-87, -132, 174, 26, CORAL, 11)
    gleam("M-72 -123H-10", 4)

with picture("teddy", 272, 40):
    FUR, MUZZLE = "#cf9058", "#fbe0b8"
    oval(0, -38, 36, 38, FUR)
    oval(0, -32, 21, 24, MUZZLE, 1)
    for side in (-1, 1):
        with moved(side * 37, -50, side * -32):
            oval(0, 0, 13, 24, FUR)
        disc(side * 36, -17, 19, FUR)
        disc(side * 36, -15, 10, MUZZLE, 1)
        disc(side * 31, -130, 16, FUR)
        disc(side * 31, -130, 8, PINK, 1)
    oval(0, -102, 42, 36, FUR)
    oval(0, -91, 17, 13, MUZZLE, 1)
    oval(0, -96, 6, 4.5, INK, 1)
    line("M-7 -87Q0 -81 7 -87", INK, 2)
    for side in (-1, 1):
        disc(side * 17, -108, 4.5, INK, 1)
        disc(side * 28, -94, 6, PINK, 0.8)
        shape(f"M0 -66L{side * 23} -76V-54Z", TEAL)
    disc(0, -66, 6, TEAL)

with picture("shelf", 258, -190):
    for x in (-52, 52):
        box(x - 7, 10, 14, 40, CREAM)
    for x in range(-70, 71, 28):
        disc(x, 18, 14, PINK)
    box(-88, 0, 176, 18, CREAM, 7)

with picture("books", 258, -188):
    for x, height, color in ((-78, 92, TEAL), (-55, 78, GOLD), (-32, 86, PINK)):
        box(x, -height, 23, height, color, 4)
        line(f"M{x + 5} {14 - height}H{x + 18}M{x + 5} {22 - height}H{x + 18}M{x + 5} -14H{x + 18}", CREAM)
    with moved(40, 0):
        shape("M-16 -48Q-42 -30 -36 0L-12 -18H12L36 0Q42 -30 16 -48Z", CORAL)
        shape("M-16 -14C-32 -56 -22 -92 0 -114C22 -92 32 -56 16 -14Z", CREAM)
        shape("M-17 -88Q-11 -103 0 -114Q11 -103 17 -88Z", CORAL)
        disc(0, -62, 12, SKY)
        box(-4, -36, 8, 36, CORAL, 3)

with picture("painting", -254, -250):
    line("M-34 -54L0 -82L34 -54", CREAM)
    disc(0, -82, 5, GOLD)
    box(-72, -58, 144, 116, GOLD, 10)
    box(-59, -45, 118, 90, gradient("#d8f1ff", "#a5dcfa"), 5, 1)
    shape("M-46 14C-48 -24 14 -26 20 8Q30 8 32 -6Q22 -12 24 -22Q36 -18 37 -12Q42 -20 52 -18Q50 -8 43 -4"
          "Q42 34 -10 32Q-44 32 -46 14Z", "#5b8fe0")
    disc(-28, 8, 3, INK, 1)
    line("M-16 -18V-30M-16 -27Q-22 -38 -28 -31M-16 -27Q-10 -38 -4 -31", WHITE)
    shape("M-59 28Q-44 20 -30 28Q-15 36 0 28Q15 20 30 28Q45 36 59 28V45H-59Z", TEAL, 1)

with picture("lights", 0, -286):
    rod("M-158 0Q0 76 158 0", CREAM, 2)
    for i in range(7):
        x = -138 + i * 46
        y, drop = 38 * (1 - (x / 158) ** 2), (18, 38)[i % 2]
        line(f"M{x} {y}V{y + drop}", CREAM, 2.5)
        star(x, y + drop + 10, 22, (GOLD, PINK, GOLD, SKY)[i % 4])
        disc(x, y + drop + 10, 6, WHITE, 0.8)
    for x in (-158, 158):
        disc(x, 0, 6, GOLD)

with picture("slippers", -286, 246):
    for x, angle in ((-33, 8), (33, -8)):
        with moved(x, 0, angle):
            oval(0, -16, 26, 28, PINK)
            for side in (-1, 1):
                oval(side * 12, -36, 8, 21, WHITE)
                oval(side * 12, -38, 3.5, 13, PINK, 1)
            oval(0, -4, 30, 21, WHITE)
            for side in (-1, 1):
                disc(side * 11, -7, 3, INK, 1)
            oval(0, 1, 5, 3.5, CORAL, 1)

with picture("icon"):
    paste(*(name for name in drawn if name != "fir"))

with picture("yard"):
    for y, color, side in ((400, "#b6c4f0", 1), (590, "#c2cef5", -1), (790, "#d3dcfa", 1)):
        with moved(0, y, mirror=side):
            shape(f"M-780 30Q-520 -70 -220 0Q60 66 330 -10Q560 -66 780 10V{1340 - y}H-780Z", color, 1)
    tracks("#8f9fd9", 0.55, *((-40 - i * 17 + i % 2 * 44 + i * i, 350 + i * 62, 10 - i) for i in range(14)))
    for i in range(34):
        star(-700 + i * 331 % 1400, 350 + i * 173 % 900, 5 + i % 3 * 2, WHITE, 0.6)

with picture("snowman"):
    ground(0, 0, 70)
    rod("M-44 -104L-96 -140M-78 -128L-100 -122M44 -104L94 -132", WALNUT, 4)
    for y, r in ((-60, 62), (-144, 45)):
        disc(0, y, r, "#dfe8fb", 1)
        disc(-5, y - 5, r - 7, WHITE, 1)
    rod("M-36 -112Q0 -96 36 -112M20 -104L28 -64", CORAL, 13)
    shape("M-38 -170C-34 -216 34 -216 38 -170Q0 -180 -38 -170Z", TEAL)
    disc(0, -208, 11, CREAM)
    shape("M0 -148L26 -140L0 -136Z", "#ff9a3d")
    for x, y in ((-15, -153), (15, -154), (-4, -74), (-4, -48)):
        disc(x, y, 4.5, INK, 1)
