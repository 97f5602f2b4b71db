#!/usr/bin/env python3
"""Draws the dumplings' pictures. 100 units are one of the level."""
import random
import sys
from math import cos, pi, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, GREEN, WHITE, WOOD, YELLOW, Drawing, box, hollow, oval, slab

Drawing.folder = Path(__file__).parent
random.seed(9)
FLOUR = ("#ffffff", "#ffffff", "#e6e2e6", "#bdb3b4")
YEAST = ("#dba55c", "#f0c98c", "#bf8540", "#96602c")
DOUGH = ("#fbebc8", "#fffaea", "#ecce98", "#c49f62")
SKIN = ("#fff6e2", "#ffffff", "#efdbb4", "#c9a873")
SACK = ("#e5c795", "#f5e0b8", "#cba76c", "#9a7642")
CANE = ("#e9bf72", "#f8dea2", "#cf9c4c", "#96692c")
CABBAGE = ("#a6dc78", "#e6f8c4", "#74bd58", "#4a9144")
CARROT = ("#ff9436", "#ffc178", "#ec7420", "#b9541a")
OAK = ("#b0703f", "#c98a55", "#9a5d33", "#6e4226")
PORK = ("#f0837f", "#ffb8ae", "#d9626a", "#a84450")
FILLING = {"cabbage": CABBAGE, "carrot": CARROT, "pork": PORK}


def save(name, width, height, draw, *how):
    drawing = Drawing(width, height)
    draw(drawing, *how)
    drawing.save(name)


def at(d, x, y, draw, *how, size=1, angle=0):
    d.group(f"translate({x:.0f} {y:.0f}) rotate({angle:.0f}) scale({size})", lambda d: draw(d, *how))


def spiral(count, rx, ry):
    """Places evenly over an oval, from the back to the front."""
    places = [(((i + 0.5) / count) ** 0.5, i * 2.4) for i in range(count)]
    return sorted(((round(rx * r * cos(a)), round(ry * r * sin(a))) for r, a in places), key=lambda p: p[1])


def heap(d, material, height=110):
    top = 44 - height
    d.piece(f"M-128 44C-90 30-56 {top} 0 {top}S90 30 128 44C90 84-90 84-128 44Z", material, -128, 128, 5)
    for x, y in spiral(16, 76, 22):
        d.fill(oval(x, y + 36, 3.5), material[2] if material is FLOUR else material[3], 0.7)


def sack(d):
    d.piece("M-150-110C-196 0-200 130-160 196Q0 232 160 196C200 130 196 0 150-110Z", SACK, -190, 190)
    d.piece("M-172-130Q-184-80-160-62Q0-4 160-62Q184-80 172-130Z", CORAL, -180, 180, 6)
    d.piece(oval(0, -130, 172, 60), CORAL, -172, 400, 6).fill(oval(0, -128, 150, 46), SACK[3])
    d.fill(oval(0, 94, 76), "#fffaf0").line("M0 150V44", YEAST[2], 7)
    for y in (64, 92, 120):
        d.fill(f"M0 {y + 12}q-34-4-34-32q30 2 34 32q34-4 34-32q-30 2-34 32Z", YELLOW[2])


def crock(d):
    d.piece("M-130-70C-190 20-160 130-100 156Q0 180 100 156C160 130 190 20 130-70Z", BLUE, -160, 160)
    d.piece(oval(0, -74, 146, 56), WHITE, -146, 300, 6).fill(oval(0, -72, 126, 42), BLUE[3]).fill(oval(0, 72, 62), "#fffaf0")
    for x, y in spiral(14, 42, 42):
        d.fill(oval(x, y + 72, 8), YEAST[0])
    d.gleam("M-128 20Q-134 70-108 110", 10, 0.5)


def scoop(d):
    d.piece("M-90-18L196-32a32 32 0 0 1 0 64L-90 18Z", CORAL, -90, 500).gleam("M-10-8L180-16", 7, 0.5)
    d.piece(oval(-140, 0, 96, 70), CORAL, -240, 0)
    d.group("translate(-140 0)", lambda d: hollow(d, -4, 80, 54, CORAL))


def sleeve(d):
    """A pot for the spoon."""
    d.piece(oval(0, 26, 80, 24), GREEN, -80, 80).fill(oval(0, 28, 66, 16), GREEN[3])
    at(d, 0, -10, lambda d: (d.piece(box(0, 40, 36, 260, 16), WOOD, -18, 18).piece(oval(0, -130, 64, 80), WOOD, -64, 64), hollow(d, -132, 50, 64, WOOD)))
    d.piece("M-80 26A80 24 0 0 0 80 26L66 196Q0 222-66 196Z", GREEN, -80, 80).gleam("M-58 66L-50 160", 9, 0.5)
    d.fill(oval(4, 124, 38), "#fffaf0").line("M4 146V104M4 134l-16-14M4 126l16-14", GREEN[2], 9)


def paste(d):
    d.fill(oval(0, 0, 330, 122), "#dcb26e").fill(oval(0, 6, 322, 114), "#f0d194").fill(oval(-20, 10, 250, 80), "#f7e0b0")
    d.line("M0 0a30 10 0 0 1 60 0a70 22 0 0 1-140 0a115 34 0 0 1 230 0a165 46 0 0 1-330 0", "#dcb26e", 9, 0.8)
    for x, y in spiral(12, 230, 52):
        d.line(oval(x, y, 10, 7), "#fff7e0", 4)


def board(d):
    top = "M-400-310H400Q450-310 456-260L510 240Q516 300 456 300H-456Q-516 300-510 240L-456-260Q-450-310-400-310Z"
    d.group("translate(0 40)", lambda d: d.fill(top, OAK[3])).piece(top, OAK, -500, 500, 5)
    d.line("".join(f"M-420 {y}q200-18 420 0t420 0" for y in range(-230, 260, 90)), "#8d532c", 5, 0.5)


def floured_board(d):
    """From above, and ready for the wrappers."""
    slab(d, 0, 30, 890, 1400, 80, (OAK[3],) * 4), slab(d, 0, 0, 890, 1400, 80, OAK)
    d.line("".join(f"M{x} -640q{14 if x % 4 else -18} 320 0 640t0 640" for x in range(-390, 400, 78)), "#8d532c", 5, 0.45)
    for share in (1, 0.9, 0.78):
        d.fill(oval(0, 0, round(400 * share), round(640 * share)), "#fff4e0", 0.09)
    for x, y in spiral(150, 400, 650):
        d.fill(oval(round(x), round(y), random.randint(3, 8)), "#ffffff", 0.6)


def dough(d, wide=1.0, lean=0, is_rough=False):
    def lump(d):
        d.piece("M-220 50C-226-90-120-160 0-160S226-90 220 50C214 176-214 176-220 50Z", DOUGH, -220, 240)
        d.line("M-150 110Q20 160 176 80", DOUGH[2], 18, 0.6).gleam("M-166-20Q-146-96-70-120", 18, 0.9)
        if is_rough:
            for x, y in spiral(13, 170, 100):
                d.line(f"M{x - 24} {y}q24 {random.choice((-24, 24))} 48 0", DOUGH[2], 8).fill(oval(x + 20, y - 22, 15, 7), "#ffffff", 0.9)
    d.group(f"skewX({lean}) scale({wide} {1 / wide:.2f})", lump)
    if lean:
        x = lean * 9
        d.fill(oval(x, 20, 46, 34) + "".join(oval(x + dx, -34 + abs(dx) // 3, 17, 20) for dx in (-46, 0, 46)), DOUGH[2])


def towel(d, is_spread):
    if is_spread:
        d.piece("M-420 0C-380-150-200-190 0-190S380-150 420 0Q440 100 396 170Q300 130 210 200Q100 170 0 226Q-100 170-210 200"
                "Q-300 130-396 170Q-440 100-420 0Z", WHITE, -420, 460)
        d.line("M-406 70Q0 220 406 70", CORAL[0], 24).line("M-408 26Q0 172 408 26", CORAL[0], 9)
        d.line("M-210 190Q-220 100-170 20M210 190Q220 100 170 20M0 214V70", WHITE[3], 6, 0.3)
    else:
        slab(d, 6, 14, 420, 230, 30, WHITE), slab(d, 0, -6, 420, 220, 30, WHITE)
        d.line("M-140-104V92M140-104V92", CORAL[0], 22).line("M-106-110V98M106-110V98", CORAL[0], 8)


def whole(d, name):
    material = FILLING[name]
    if name == "cabbage":
        frill = "".join(f"A44 44 0 0 1 {130 + 130 * sin(i * pi / 6):.0f} {-140 * cos(i * pi / 6):.0f}" for i in range(1, 7))
        d.piece(f"M-270 0C-270-110-60-160 130-140{frill}C-60 160-270 110-270 0Z", material, -200, 260)
        for y in (-84, 84, 0):
            d.fill(f"M-262 {y / 5 - 26:g}Q-80 {y * 1.2 - 40:g} 190 {y * 1.1:g}Q-80 {y * 1.2 + 40:g} -262 {y / 5 + 26:g}Z", "#f8fde6")
            d.line(f"M30 {y * 1.1:g}l60-34M80 {y * 1.1:g}l60 30", "#e6f8c4", 6)
    elif name == "carrot":
        d.line("M200 0l70-60M200 0h80M200 0l70 60", GREEN[3], 32).line("M200 0l70-60M200 0h80M200 0l70 60", GREEN[0], 22)
        d.piece("M-270-22Q-290 0-270 22L150 106C250 110 250-110 150-106Z", material, -400, 260)
        d.line("M-150-36v30M-60 56v-40M30-74v50M120 90v-56", material[3], 7, 0.5).gleam("M-190-20L130-78", 12, 0.5)
    else:
        d.piece("M-250-90Q-200-140 0-122T250-100Q286 0 250 104Q160 140 0 124T-250 100Q-286 0-250-90Z", material, -270, 270)
        for y, width in ((-84, 30), (-6, 18), (66, 22)):
            d.line(f"M-236 {y}Q-120 {y - 30} 0 {y - 6}T238 {y}", "#fff0e6", width)


def strip(d, name):
    material = FILLING[name]
    for x in (-27, 27):
        slab(d, x, x / 4, 44, 270, 18, material).line(f"M{x - 6} -100V{90 + x}", "#fff0e6" if name == "pork" else material[1], 9, 0.8)


def strips(d, name):
    for row in range(6):
        y, material = row * 48 - 120, FILLING[name]
        slab(d, random.randint(-14, 14), y, 520, 42, 16, material).line(f"M-220 {y - 6}H200", material[1], 9, 0.8)


def cube(d, material):
    """Some are paler, of the rib or the fat, and no two are alike."""
    if random.random() < 0.35:
        material = (material[1], "#ffffff", material[0], material[2])
    width, height = random.randint(34, 50), random.randint(32, 46)
    slab(d, 0, 0, width, height, 10, material).fill(box(-3, -6, width - 16, height - 26 if height > 38 else 12, 5), material[1], 0.8)


def dice(d, name):
    for row in range(6):
        for column in range(10):
            at(d, column * 54 - 243 + random.randint(-5, 5), row * 52 - 130, cube, FILLING[name], angle=random.uniform(-25, 25))


def pile(d, *names):
    for i, (x, y) in enumerate(spiral(60, 170, 130)):
        at(d, x, y, cube, FILLING[names[i % len(names)]], size=1.1, angle=random.uniform(-45, 45))


def wrapper(d):
    d.piece(oval(0, 0, 150), SKIN, -150, 190, 5).fill(oval(-10, -10, 112), "#ffffff", 0.4)


def dumpling(d):
    pleats = "".join(f"A30 30 0 0 1 {-140 * cos(i * pi / 7):.0f} {36 - 124 * sin(i * pi / 7):.0f}" for i in range(1, 8))
    d.fill(oval(6, 76, 136, 30), "#5a3a1a", 0.22).piece(f"M-140 36{pleats}C110 112-110 112-140 36Z", SKIN, -140, 170, 6)
    d.fill(oval(0, 42, 92, 36), "#f7c9a0", 0.35).line("M-118 40Q0-84 118 40", SKIN[2], 7)
    for i in range(1, 7):
        x, y = -cos(i * pi / 7), -sin(i * pi / 7)
        d.line(f"M{138 * x:.0f} {36 + 122 * y:.0f}Q{120 * x + 8:.0f} {36 + 84 * y:.0f} {84 * x:.0f} {40 + 52 * y:.0f}", SKIN[3], 5, 0.7)
    d.gleam("M-70 44Q-50 20-20 16", 10, 0.95)


def steamer(d, count):
    d.fill(oval(12, 190, 420, 120), "#2b1a1a", 0.2).piece("M-420-50V110A420 190 0 0 0 420 110V-50Z", CANE, -420, 420)
    d.line("M-418 6A420 200 0 0 0 418 6M-418 70A420 196 0 0 0 418 70", CANE[3], 6, 0.6).line("M-20 176v110M20 176v110", CORAL[2], 10)
    d.piece(oval(0, -50, 420, 220), CANE, -420, 900).fill(oval(0, -50, 384, 192), CANE[3]).fill(oval(0, -32, 366, 172), CANE[2])
    for step in range(12):
        d.fill(oval(round(270 * cos(step * pi / 6)), round(-30 + 116 * sin(step * pi / 6)), 90, 50), CABBAGE[2 - step % 2 * 2])
    d.fill(oval(0, -30, 270, 120), CABBAGE[0])
    for x, y, angle in ((-110, -150, -8), (120, -148, 8), (-236, -44, -16), (238, -42, 16), (0, -54, 0), (-116, 48, -4), (120, 50, 5))[:count]:
        at(d, x, y, dumpling, size=0.84, angle=angle)


def mat(d):
    for x in range(-399, 400, 42):
        slab(d, x, 0, 38, 460, 14, ("#f3dfb4", "#fbeecf", "#e6cb94", "#d3b478"), 4)
    d.line("M-414-196H414M-414 196H414", CORAL[2], 7)


def dip(d):
    d.piece("M-120-10Q-100 76 0 76T120-10Z", BLUE, -120, 120, 5).piece(oval(0, -10, 120, 56), WHITE, -120, 300, 5).fill(oval(0, -4, 98, 40), "#6b3420")
    d.line(oval(-30, -8, 11, 6) + oval(24, 6, 11, 6), CORAL[0], 6).line(oval(34, -18, 10, 5), GREEN[0], 6)


def card(d, *signs):
    d.fill(box(5, 8, 520, 190, 22), "#2b1a1a", 0.15).fill(box(0, 0, 520, 190, 22), "#fff3d9").fill(oval(0, -90, 13), CORAL[2])
    for i, sign in enumerate(signs):
        at(d, i * 176 - 176, 4, sign, size=0.32)
    d.line("M-96-14l16 18l-16 18M80-14l16 18l-16 18" if signs[1] is milk else "M-104 4h32M-88-12v32M80-14l16 18l-16 18", WOOD[3], 8)


def full_sack(d):
    sack(d), at(d, 0, -170, heap, FLOUR, size=1.1)


def milk(d):
    d.piece("M-50-210H50V-150Q112-100 112-30V190Q112 226 76 226H-76Q-112 226-112 190V-30Q-112-100-50-150Z", WHITE, -112, 130)
    slab(d, 0, -214, 124, 36, 14, BLUE), slab(d, 0, 70, 224, 160, 8, BLUE)
    d.fill("M0 14C22 46 38 62 38 84A38 36 0 0 1-38 84C-38 62-22 46 0 14Z", "#ffffff")


def small_bowl(d):
    d.piece("M-210-50Q-190 150 0 150T210-50Z", YELLOW, -210, 210).piece(oval(0, -50, 210, 80), WHITE, -210, 400).fill(oval(0, -42, 180, 58), "#f0d194")


for name, material in (("flour", FLOUR), ("yeast", YEAST)):
    for left, height in ((3, 130), (2, 84), (1, 44)):
        save(f"{name}-{left}", 280, 200, heap, material, height)
save("sack", 420, 460, sack)
save("crock", 360, 360, crock)
save("milk", 250, 480, milk)
save("scoop", 490, 160, scoop)
save("sleeve", 180, 460, sleeve)
save("paste", 700, 280, paste)
save("slab", 1060, 720, board)
save("dough-rough", 640, 420, dough, 1, 0, True)
save("dough", 640, 420, dough)
save("dough-left", 640, 420, dough, 1.16, -10)
save("dough-right", 640, 420, dough, 1.22, 10)
save("towel", 450, 270, towel, False)
save("towel-spread", 880, 470, towel, True)
for name in FILLING:
    save(name, 600, 340, whole, name)
    save(f"{name}-slice", 120, 300, strip, name)
    save(f"{name}-strips", 600, 340, strips, name)
    save(f"{name}-dice", 600, 340, dice, name)
    save(f"{name}-pile", 420, 340, pile, name)
save("filling", 420, 340, pile, *FILLING)
save("wrapper", 320, 320, wrapper)
save("dumpling", 320, 230, dumpling)
for name, count in (("icon", 7), ("steamer-6", 6), ("steamer-5", 5)):
    save(name, 880, 640, steamer, count)
save("mat", 840, 480, mat)
save("dip", 260, 170, dip)
save("card-1", 550, 220, card, full_sack, milk, sleeve)
save("card-2", 550, 220, card, full_sack, crock, small_bowl)
save("floured-board", 890, 1460, floured_board)
