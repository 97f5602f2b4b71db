#!/usr/bin/env python3
"""Draws the town house and the things of its three rooms beside this file; each room counts from its middle."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path[0] = str(Path(__file__).resolve().parents[3] / "art/decor")
from draw import *

PLASTER, SLATE, RED, FIR = "#f3c9a8", "#5f7fb8", "#e8524d", "#2f9d95"


def walls(color):
    box(-378, -258, 756, 506, tone(color, -0.14), 0, 1)
    box(-340, -258, 680, 380, gradient(tone(color, -0.04), tone(color, 0.16)), 0, 1)


def tiles(top, low, size, color):
    for y in range(top, low, size):
        for x in range(-340, 340, size):
            box(x + 1.5, y + 1.5, size - 3, size - 3, color, 0, 0.3)


def panes(x, y, width, height):
    box(x - 10, y - 10, width + 20, height + 20, CREAM, 8)
    box(x, y, width, height, gradient("#8fd0fa", "#dcf3ff"), 3, 1)
    for dx, dy, r in ((0.22, 0.3, 11), (0.33, 0.26, 15), (0.43, 0.31, 10)):
        disc(x + width * dx, y + height * dy, r, WHITE, 1)
    line(f"M{x + width / 2} {y}V{y + height}M{x} {y + height / 2}H{x + width}", CREAM, 7)
    box(x - 18, y + height + 4, width + 36, 13, CREAM)


def roof():
    box(210, -470, 70, 130, CLAY)
    box(200, -484, 90, 22, CREAM)
    shape("M-425 -276L-320 -430H320L425 -276Z", SLATE)
    for row in range(4):
        half = 300 + row * 25
        for x in range(-half, half, 50):
            line(f"M{x} {-412 + row * 34}Q{x + 25} {-380 + row * 34} {x + 50} {-412 + row * 34}", WHITE, 3, 0.25)
    shape("M-90 -280V-390L0 -462L90 -390V-280Z", PLASTER)
    rod("M-104 -380L0 -466L104 -380", RED, 15)
    disc(0, -362, 44, CREAM)
    disc(0, -362, 33, SKY, 1)
    line("M0 -395V-329M-33 -362H33", CREAM, 5)
    box(-428, -286, 856, 28, CREAM, 10)


def beams():
    for x in (-400, 376):
        box(x, -262, 24, 520, CREAM, 3)
    box(-408, 246, 816, 28, CREAM, 7)


# ---- The house

with picture("roof"):
    roof()

with picture("storey"):
    box(-380, -260, 760, 510, PLASTER, 0, 1)
    for i in range(26):
        box(-360 + i * 197 % 670, -240 + i * 89 % 450, 48, 18, CLAY, 4, 0.22)
    for x in (-230, 0, 230):
        panes(x - 48, -130, 96, 190)
        for side in (-1, 1):
            box(x + side * 80 - 18, -138, 36, 206, FIR)
        for i in range(5):
            leaf(x - 48 + i * 24, 78, i * 20 - 40, 36)
            blossom(x - 48 + i * 24, 62 + i % 2 * 8, 14, (RED, PINK)[i % 2])
        box(x - 64, 76, 128, 32, WALNUT)
    beams()


def dust_sheet():
    """What things are unpacked on."""
    shape("M-350 330Q0 316 350 332Q376 520 410 742Q200 764 0 748Q-200 766 -408 744Q-384 520 -350 330Z", "#cfe0e6", 1)
    line("M-320 360Q-300 420 -330 500M300 356Q270 400 310 450M-60 730Q0 700 70 726", "#b9ced6", 5)
    line("M-328 350Q0 336 328 352Q352 520 384 724Q200 742 0 728Q-200 744 -382 726Q-360 520 -328 350Z", WHITE, 4, 0.6)
    for color, steps in ((PINK, range(5)), (GOLD, range(5, 10))):
        tracks(color, 0.55, *((-320 + i * 68, 660 - i * 28 + i % 2 * 44, 66) for i in steps))


with picture("deck"):
    for x in (-410, 386):
        box(x, 760, 24, 620, STEEL)
    rod("M-398 820L398 1340M398 820L-398 1340", STEEL, 12)
    floor(276, 790, 410, 500, 9, 1, ["#d9ab78", "#e0b583", "#d2a26f"])
    dust_sheet()
    box(-506, 786, 1012, 34, GOLD)
    for x in range(-490, 480, 70):
        shape(f"M{x} 818L{x + 24} 788H{x + 54}L{x + 30} 818Z", CREAM, 1)

with picture("dust-sheet"):
    dust_sheet()

with picture("street"):
    box(-1000, 190, 2000, 1300, gradient("#a9d98a", "#7cc070"), 0, 1)
    floor(274, 800, 420, 560, 9, 7, ["#e6dfd6", "#ddd4ca", "#ece6de"])
    tracks("#b9ab9c", 0.5, *((-40 - i * 16 + i % 2 * 46, 330 + i * 62, 12) for i in range(8)))
    for i in range(44):
        x, y = -760 + i * 137 % 1520, 830 + i * 61 % 300
        leaf(x, y + 14, 50, 26, LEAF)
        blossom(x, y, 14, (WHITE, PINK, GLOW)[i % 3])
    for side in (-1, 1):
        for x, y, r in ((470, 190, 86), (580, 210, 70), (690, 190, 90), (810, 210, 76)):
            disc(side * x, y, r, LEAF, 1)
            disc(side * x - 14, y - 18, r * 0.66, "#6cc274", 1)
            for angle in (20, 140, 250):
                blossom(*around(side * x, y, r * 0.5, angle + x), 13, PINK)

# ---- The bathroom

with picture("bathroom"):
    walls("#58b9dc")
    for i in range(22):
        line(ellipse(-315 + i * 173 % 640, -236 + i * 67 % 160, 7 + i % 3 * 3, 7 + i % 3 * 3), WHITE, 2.5, 0.3)
    box(-340, -48, 680, 170, "#3f9cc9", 0, 1)
    tiles(-48, 122, 34, "#b8ecff")
    box(-340, -58, 680, 12, CREAM, 0, 1)
    floor(122, 248, 340, 378, 14, 4, ["#86b4dc", "#b4d3ec"])
    panes(-100, -226, 96, 104)
    rod("M-290 120V-170Q-290 -216 -250 -216Q-214 -216 -214 -186", GOLD, 8)
    shape("M-246 -162Q-242 -192 -214 -192Q-186 -192 -182 -162Z", GOLD)
    beams()

with picture("tub", -140, 200):
    ground(0, 0, 165)
    for side in (-1, 1):
        with moved(side * 104, 0, mirror=side):
            shape("M-20 -36H14Q12 -16 28 -8Q32 2 16 2Q-10 0 -20 -36Z", GOLD)
    shape("M-168 -136H168C164 -50 136 -22 80 -22H-80C-136 -22 -164 -50 -168 -136Z", PINK)
    gleam("M-144 -104Q-136 -60 -104 -46", 8)
    for x in (-60, 0, 60):
        heart(x, -70, 15, WHITE, 0.8)
    box(-182, -148, 364, 26, WHITE, 13)

with picture("foam", -140, 58):
    for x, y, r in ((-112, -40, 30), (112, -36, 28), (-70, -34, 30), (-140, -14, 24), (142, -12, 22), (76, -24, 28),
                    (-100, -10, 26), (-48, -10, 26), (-4, -10, 25), (40, -8, 26), (108, -6, 24), (-108, 20, 14),
                    (44, 22, 11)):
        disc(x, y, r, "#e4f4ff")
        disc(x - r * 0.15, y - r * 0.15, r * 0.72, WHITE, 1)
    for x, y, r in ((-128, -90, 13), (-98, -106, 8), (134, -84, 10)):
        disc(x, y, r, "#f0dcff")
        disc(x - r * 0.3, y - r * 0.3, r * 0.3, WHITE, 1)

with picture("duck", -44, 22):
    shape("M46 -52Q54 0 4 0Q-42 0 -38 -28Q-32 -48 0 -42Q30 -34 46 -52Z", "#ffd83d")
    shape("M-36 -66Q-60 -68 -56 -56Q-48 -48 -34 -52Z", CORAL)
    disc(-16, -62, 25, "#ffd83d")
    disc(-24, -67, 4, INK, 1)
    shape("M-6 -28Q12 -32 30 -32Q26 -8 8 -12Q-6 -14 -6 -28Z", GOLD)

with picture("washstand", 244, 170):
    ground(0, 0, 92)
    rod("M-62 -24V-2M62 -24V-2", GOLD, 9)
    box(-82, -130, 164, 112, CORAL, 9)
    for side in (-1, 1):
        box(side * 37 - 33, -114, 66, 84, tone(CORAL, 0.25))
        disc(side * 14, -74, 6, GOLD)
    box(-90, -142, 180, 18, CREAM, 7)
    rod("M-8 -170V-196Q-8 -210 6 -210Q18 -210 18 -198", GOLD, 6)
    shape("M-56 -178H44Q42 -140 10 -140H-22Q-54 -140 -56 -178Z", WHITE)
    rod("M62 -166L58 -196M72 -166L78 -192", PINK, 3)
    box(54, -172, 27, 31, LIME)

with picture("mirror", 240, -142):
    for angle in range(0, 360, 24):
        disc(*around(0, 0, 66, angle), 16, GOLD)
    disc(0, 0, 64, GOLD)
    disc(0, 0, 55, gradient("#eaf9ff", "#b5e0f5"), 1)
    line("M-32 2L0 -34M-18 22L22 -24", WHITE, 9)

with picture("towels", 86, -110):
    rod("M-58 0H58", GOLD, 6)
    for x, height, color in ((-50, 124, LILAC), (2, 98, CREAM)):
        box(x, -9, 48, height, color, 8)
        line(f"M{x + 4} {height - 28}H{x + 44}M{x + 4} {height - 40}H{x + 44}", CORAL if x > 0 else WHITE, 5)

with picture("bathmat", 150, 212):
    for i in range(6):
        line(f"M{-104 - i * 2} {-21 + i * 8.4}H{116 + i * 3}", CREAM, 4)
    shape("M-90 -27H102L120 27H-102Z", GOLD)
    line("M-83 -18H94L107 18H-92Z", CREAM)
    for x in (-46, 6, 58):
        oval(x - 4, 0, 14, 8, CORAL, 1)
        shape(f"M{x + 6} 0L{x + 19} -8V8Z", CORAL, 1)

# ---- The kitchen

with picture("kitchen"):
    walls("#f5bd4a")
    for x in range(-330, 330, 48):
        box(x, -258, 22, 210, WHITE, 0, 0.16)
    box(-340, -48, 680, 170, "#7cb888", 0, 1)
    tiles(-48, 122, 34, "#e8ffe0")
    floor(122, 248, 340, 378, 12, 3, ["#d98a68", "#efc9a4"])
    panes(150, -200, 140, 126)
    for side in (-1, 1):
        with moved(220, 0, mirror=side):
            shape("M22 -216H90V-76H66Q72 -130 22 -216Z", RED)
            for x, y in ((48, -196), (74, -186), (68, -156), (80, -124), (78, -94)):
                disc(x, y, 4, WHITE, 1)
    rod("M122 -218H318", WALNUT, 6)
    beams()

with picture("fridge", -262, 164):
    ground(0, 0, 82)
    rod("M-48 -16V-2M48 -16V-2", STEEL, 11)
    box(-74, -304, 148, 292, RED, 30)
    line("M-73 -204H73", tone(RED, -0.35), 4)
    rod("M52 -260V-224M52 -184V-130", CREAM, 6)
    gleam("M-56 -226V-268Q-56 -286 -36 -288", 7)
    with moved(-14, -128, -7):
        box(-28, -34, 56, 68, CREAM, 3)
        heart(0, 4, 17, PINK)
        disc(0, -33, 7, TEAL)
    star(4, -248, 15, GOLD)

with picture("cooker", -84, 164):
    ground(0, 0, 90)
    rod("M-60 -16V-2M60 -16V-2", INK, 9)
    box(-82, -152, 164, 140, CREAM, 10)
    box(-86, -162, 172, 15, "#5d6478")
    for x in (-54, -18, 18, 54):
        disc(x, -129, 9, RED)
    box(-62, -98, 124, 72, "#5d6478", 10)
    box(-53, -89, 106, 54, gradient("#ffd27a", "#f28a3c"), 6, 1)
    shape("M-32 -42C-38 -78 38 -78 32 -42Z", WALNUT)
    line("M-16 -60L-10 -52M-2 -63L4 -54M12 -61L18 -53", CREAM)
    rod("M-58 -108H58", GOLD, 4)

with picture("pot", -84, 4):
    rod("M-44 -48H-62V-36H-44M44 -48H62V-36H44", FIR, 4)
    shape("M-48 -60H48V-16Q48 0 32 0H-32Q-48 0 -48 -16Z", TEAL)
    for x in (-28, 0, 28):
        blossom(x, -28, 11, CREAM)
    disc(0, -84, 9, GOLD)
    shape("M-53 -58Q-44 -80 0 -80Q44 -80 53 -58Z", TEAL)
    gleam("M-34 -67Q-24 -73 -8 -74", 4)

with picture("pans", -90, -226):
    rod("M-92 0H92", WALNUT, 8)
    for x, drop, r, color in ((-58, 76, 34, CLAY), (10, 66, 26, SLATE)):
        rod(f"M{x} 4V{drop}", INK, 6)
        disc(x, drop, r, color)
        disc(x, drop, r - 8, tone(color, -0.18), 1)
        gleam(f"M{x - r * 0.5} {drop}Q{x - r * 0.5} {drop - r * 0.5} {x} {drop - r * 0.5}", 4)
    rod("M54 4V72M80 4V56", STEEL, 3)
    oval(54, 82, 14, 15, STEEL)
    box(70, 46, 21, 32, RED)

with picture("table", 196, 232):
    ground(0, -2, 130)
    rod("M-70 -80V-26M70 -80V-26", tone(WALNUT, -0.15), 11)
    rod("M-100 -80L-106 -4M100 -80L106 -4", WALNUT, 14)
    shape("M-110 -150H110L136 -112V-70H-136V-112Z", WHITE)
    for x in range(-120, 121, 40):
        shape(through((x * 0.82 - 8, -149), (x * 0.82 + 8, -149), (x + 10, -112), (x + 10, -71), (x - 10, -71),
                      (x - 10, -112)), "#4f8fe0", 0.5)
    for y, half, height in ((-140, 118, 10), (-120, 131, 10), (-96, 135, 15)):
        box(-half, y, 2 * half, height, "#4f8fe0", 0, 0.45)
    box(-135, -112, 270, 41, SLATE, 0, 0.12)

with picture("cake", 236, 108):
    shape("M-26 0Q-6 -6 -6 -22H6Q6 -6 26 0Z", TEAL)
    oval(0, -24, 62, 10, TEAL)
    box(-50, -82, 100, 58, "#b5744c", 9)
    line("M-47 -42H47", CREAM, 7)
    shape("M-52 -64V-76Q-52 -90 -36 -90H36Q52 -90 52 -76V-64Q42 -50 32 -66Q22 -48 10 -66Q0 -52 -10 -66"
          "Q-22 -48 -32 -66Q-42 -50 -52 -64Z", PINK)
    for x in (-30, 0, 30):
        shape(f"M{x - 12} -90Q{x - 10} -112 {x} -114Q{x + 10} -112 {x + 12} -90Q{x} -82 {x - 12} -90Z", RED)
        disc(x - 3, -100, 2, CREAM, 1)

with picture("lamp", 70, -256):
    line("M0 0V60", INK, 4)
    disc(0, 116, 17, GLOW)
    box(-10, 50, 20, 20, GOLD, 4)
    shape("M-50 114C-48 48 48 48 50 114Z", FIR)
    line("M-48 112H48", CREAM, 6)
    gleam("M-32 96Q-26 78 -10 74")

# ---- The living room

with picture("lounge"):
    walls("#c9626c")
    for row in range(5):
        for x in range(-310 + row % 2 * 32, 330, 64):
            shape(through((x, -244 + row * 52), (x + 9, -230 + row * 52), (x, -216 + row * 52),
                          (x - 9, -230 + row * 52)), GLOW, 0.22)
    box(-340, 24, 680, 98, "#8e4652", 0, 1)
    for x in range(-330, 330, 84):
        line(through((x, 42), (x + 70, 42), (x + 70, 106), (x, 106)), "#b4636c")
    box(-340, 16, 680, 11, "#f0c9b4", 0, 1)
    floor(122, 248, 340, 378, 13, 1, ["#a9714e", "#b47c57", "#a06947"])
    box(132, -258, 196, 390, "#b9a39c", 0, 1)
    for row in range(13):
        for x, width in (((134, 62), (199, 62), (264, 62)), ((134, 30), (167, 62), (232, 62), (297, 29)))[row % 2]:
            box(x, -256 + row * 30, width, 26, tone("#cdb9ae", (x + row) % 3 * 0.1), 5, 1)
    shape("M158 134V36C158 -36 302 -36 302 36V134Z", gradient("#3d2a33", "#5e3a3a"), 1)
    line("M154 132V36C154 -42 306 -42 306 36V132", CREAM, 11)
    box(116, -66, 228, 22, WALNUT)
    box(118, 130, 224, 20, "#d9cbc2")
    beams()

with picture("rug", 0, 210):
    oval(0, 0, 226, 33, GOLD)
    oval(0, 0, 200, 26, CREAM, 1)
    oval(0, 0, 150, 17, CORAL, 1)
    for angle in range(0, 360, 18):
        oval(176 * sin(radians(angle)), 21.5 * cos(radians(angle)), 6, 2.6, FIR, 1)
    oval(0, 0, 80, 8, GOLD, 1)

with picture("sofa", -86, 184):
    ground(0, 0, 170)
    rod("M-130 -24L-136 -2M130 -24L136 -2", OAK, 11)
    shape("M-146 -70V-150Q-146 -190 -100 -190Q0 -216 100 -190Q146 -190 146 -150V-70Z", FIR)
    for x in range(-96, 97, 48):
        line(f"M{x} -176V-104", tone(FIR, -0.2), 2.5, 0.6)
        disc(x, -150, 4.5, tone(FIR, -0.35), 1)
    box(-150, -64, 300, 44, FIR, 12)
    for side in (-1, 1):
        box(side * 62 - 62, -96, 124, 42, TEAL, 17)
        box(side * 146 - 24, -126, 48, 104, TEAL, 22)
        gleam(f"M{side * 146 - 11} -96Q{side * 146 - 11} -114 {side * 146 + 4} -114")

with picture("cushions", -86, 56):
    cushion(-84, 0, 78, 74, GOLD, -10)
    heart(-84, 2, 18, CORAL, 1)
    cushion(84, 0, 78, 74, CREAM, 10)
    blossom(84, 2, 21, PINK)
    with moved(0, 22):
        box(-46, -16, 92, 32, PINK, 15)
        line("M-26 -13V13M26 -13V13", CREAM, 5)

with picture("fire", 230, 132):
    shape("M-40 -24C-66 -56 -40 -74 -36 -98Q-24 -88 -20 -76Q-18 -110 4 -132Q8 -102 24 -84Q30 -94 38 -100"
          "C44 -74 66 -54 40 -24Z", "#ff8a3d")
    shape("M-22 -24C-38 -50 -10 -62 0 -92C10 -64 38 -50 22 -24Z", "#ffd84d", 1)
    oval(0, -36, 11, 17, CREAM, 1)
    for side in (-1, 1):
        with moved(0, -18, side * 12, mirror=side):
            box(-54, -11, 108, 22, WALNUT, 10)
            oval(46, 0, 9, 10, OAK)

with picture("clock", 230, -64):
    shape("M-50 0V-12Q-36 -16 -36 -50C-36 -102 36 -102 36 -50Q36 -16 50 -12V0Z", FIR)
    disc(0, -52, 28, GOLD)
    disc(0, -52, 22, CREAM, 1)
    line("M0 -68V-52L11 -45", INK, 3.5)
    for x in (-78, 78):
        box(x - 8, -66, 16, 46, CREAM, 4)
        shape(f"M{x - 16} 0L{x - 5} -14L{x - 13} -24H{x + 13}L{x + 5} -14L{x + 16} 0Z", GOLD)
        shape(f"M{x} -94C{x + 16} -72 {x + 6} -68 {x} -68C{x - 6} -68 {x - 16} -72 {x} -94Z", "#ffab3d")

with picture("floor-lamp", -300, 200):
    ground(0, 0, 44)
    rod("M0 -240V-8", GOLD, 7)
    shape("M-36 0Q-30 -20 0 -20Q30 -20 36 0Z", GOLD)
    disc(0, -130, 9, GOLD)
    for x in range(-48, 49, 16):
        disc(x, -232, 7, CORAL)
    shape("M-30 -324H30L56 -238H-56Z", GLOW)
    line("M-14 -320L-26 -242M14 -320L26 -242", GOLD, 2.5)

with picture("painting", -86, -146):
    box(-104, -66, 208, 132, GOLD, 9)
    box(-90, -52, 180, 104, gradient("#9fd8fa", "#ffe6c4"), 3, 1)
    disc(46, -20, 17, "#fff3a8", 1)
    shape("M-90 30L-40 -34L4 20L30 0L90 40V52H-90Z", "#8b8fd6", 1)
    shape("M-56 -14L-40 -34L-23 -13L-34 -18L-42 -10Z", WHITE, 1)
    shape("M-90 34Q-40 12 10 34Q50 18 90 28V52H-90Z", LIME, 1)
    for x in (-66, 48, 68):
        shape(f"M{x - 11} 42L{x} 8L{x + 11} 42Z", MOSS, 1)

with picture("icon"):
    roof()
    paste("lounge", "rug", "floor-lamp", "sofa", "cushions", "fire", "clock", "painting")
