#!/usr/bin/env python3
"""Draws the shoe in all its states, the yard and the washing things. 200 units are one of the level."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, STEEL, TEAL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab
from tools.grime import foam, stains

Drawing.folder = Path(__file__).parent
random.seed(5)
SIZE = (940, 720)
CANVAS = ("#f2564b", "#ff8f7c", "#d23f3d", "#992a2c")
ROCK = ("#8f97a8", "#c3c9d6", "#6d7588", "#454b5c")
UPPER = "M-420 210C-430 90-340 60-240 36C-110 0-10-110 40-270Q60-310 110-290Q230-240 350-290Q400-304 400-250C390-100 440 40 425 210Z"
TONGUE = "M-10-130C-10-220-10-300 40-335Q100-352 130-280L100-130Z"
SOLE = "M-440 190Q0 214 436 190Q452 260 436 316Q430 338 390 338H-330Q-450 330-452 250Q-452 206-440 190Z"


def shoe(d, has_inside=True):
    if has_inside:
        d.piece(TONGUE, WHITE, -10, 130).piece("M100-290Q230-340 370-292Q240-200 100-290Z", (CANVAS[3],) * 4, 0, 9)
    d.piece(UPPER, CANVAS, -420, 430, 9).line("M70-282Q220-222 384-278", YELLOW[0], 26)
    d.piece("M425 210C436 110 418 30 406-30Q300 20 290 210Z", YELLOW, 290, 430)
    d.line("M-150 190C-120 90 60 10 140-220M-126 192C-96 104 80 26 162-214", CANVAS[1], 5)
    d.piece("M-420 210C-430 90-340 60-250 38Q-190 110-200 214Z", WHITE, -420, -190).gleam("M-385 150Q-370 100-310 82", 14, 1)
    for x, y in ((230, -170), (330, -130), (190, -60), (280, -40), (110, 50), (220, 70), (10, 140), (150, 150)):
        d.fill("".join(oval(x + dx, y + dy, 12) for dx, dy in ((-17, 0), (17, 0), (0, -17), (0, 17))), "#fff3dc")
        d.fill(oval(x, y, 10), YELLOW[0])
    for x, y in ((-150, 62), (-78, 22), (-18, -34), (28, -98), (64, -166)):
        d.piece(oval(x, y, 18), STEEL, x - 18, x + 18, 5)
        d.line(f"M{x} {y}l-50-52", WHITE[3], 28).line(f"M{x} {y}l-50-52", "#ffffff", 20)
    bow = "M10-220C-80-320-170-250-110-215Q-60-195 10-220Q-70-180-130-110M10-220C60-230 150-160 120-110Q70-100 10-220"
    d.line(bow, WHITE[3], 24).line(bow, "#ffffff", 16)
    d.piece(SOLE, WHITE, -600, 500, 9).line("M-440 240Q0 262 438 240", TEAL[0], 14)
    return d.line("".join(f"M{x} 300v30" for x in range(-320, 401, 48)), WHITE[2], 12)


def states():
    shoe(Drawing(*SIZE)).save("icon")
    shoe(Drawing(*SIZE), has_inside=False).save("front")
    d = Drawing(*SIZE).fill(TONGUE, "#8f6030", 0.5).fill(UPPER, "#8a5a2c", 0.42).fill(SOLE, "#85602f", 0.6)
    stains(d, [(-300, 140, 46), (60, 100, 66), (270, -170, 50), (330, 110, 46), (130, -60, 36)], "#5e4020", 0.6).save("stains")
    d = Drawing(*SIZE).fill("M-448 230Q-420 130-350 170T-220 160T-80 170T70 150T230 160T432 130Q456 260 436 320Q430 342 390 342H-330Q-456 334-448 230Z", "#6f4a2a")
    stains(d, [(-290, 110, 66), (-60, 90, 74), (170, 30, 96), (320, -150, 64), (140, -170, 50), (330, 90, 60)], "#7b5330", 1)
    stains(d, [(x, 260, 40) for x in range(-340, 400, 140)], "#956a40", 1).save("mud")
    places = [(-320, 130, 70), (-170, 130, 70), (0, 110, 90), (170, 100, 90), (330, 110, 70), (90, -50, 80), (290, -40, 80),
              (140, -200, 70), (310, -210, 66)] + [(x, 265, 60) for x in range(-350, 400, 140)]
    random.seed(8)
    foam(shoe(Drawing(*SIZE)), places).save("soapy")
    random.seed(8)
    foam(Drawing(*SIZE), places).save("suds")
    d = Drawing(220, 190).piece("M-96 10L-60-66L20-86L88-40L100 36L40 84L-56 76Z", ROCK, -96, 100, 9)
    d.fill("M-60-60L18-80L44-26L-30 0L-88 8Z", ROCK[1], 0.7).line("M-30 0L44-26L92 30M-30 0L-8 70", ROCK[2], 6).save("stone")
    d.line("M-4-84L22-40L-16-8L26 30L-4 82M-16-8L-64 26M22-40L62-34", ROCK[3], 12).save("stone-cracked")


def yard():
    d = Drawing(1080, 380)
    for x in (-400, 400):
        slab(d, x, 70, 80, 220, 14, WOOD, 7)
    d.piece("M-470-180H470L530-60H-530Z", WOOD, -700, 900).line("M-488-140H488M-508-100H508", WOOD[2], 5)
    slab(d, 0, -36, 1064, 56, 14, (WOOD[2], WOOD[0], WOOD[2], WOOD[3]), 7).save("bench")
    def on_mat(across, y):
        return f"{across * (480 + y * 0.17):.0f} {y}"

    def patch(left, right, top, bottom):
        return f"M{on_mat(left, top)}L{on_mat(right, top)}L{on_mat(right, bottom)}L{on_mat(left, bottom)}Z"

    d = Drawing(1080, 560).fill(patch(-1.01, 1.02, -226, 256), GREEN[3], 0.25)
    d.line("".join(f"M{on_mat(k / 20, 230)}L{on_mat(k / 20, 268)}" for k in range(-20, 21)), CREAM[1], 10)
    d.piece(patch(-1, 1, -240, 240), CREAM, -500, 1200)
    for k in range(-5, 6, 2):
        d.fill(patch((k - 0.5) / 6.5, (k + 0.5) / 6.5, -240, 240), "#ff9f8a", 0.26)
    for top, bottom in ((-186, -128), (-66, 2), (76, 156)):
        d.fill(patch(-1, 1, top, bottom), "#ff9f8a", 0.26)
    d.line(patch(-0.975, 0.975, -228, 228), "#f58f7c", 22).save("mat")
    d = Drawing(1600, 420).line("M-800-190Q0-10 800-190", "#ffffff", 8)
    for x, material in ((-220, YELLOW), (-70, YELLOW), (180, PINK)):
        y = round(-100 - 90 * (x / 800) ** 2)
        if material is YELLOW:
            d.piece(f"M{x - 36} {y}h72v150q0 30-30 44l-60 26q-50 0-30-50l48-36Z", material, x - 80, x + 40, 5).line(f"M{x - 28} {y + 40}h56", "#ffffff", 14)
        else:
            slab(d, x, y + 110, 210, 220, 12, material).line(f"M{x - 96} {y + 160}h192M{x - 96} {y + 190}h192", "#ffffff", 10, 0.8)
        slab(d, x, y, 18, 54, 6, WOOD)
    d.save("washing")


def tub():
    size = (1020, 760)
    d = Drawing(*size).piece("M-480-110L-410 250C-330 400 330 400 410 250L480-110Z", YELLOW, -480, 480, 9)
    d.line("M-428 170C-330 320 330 320 428 170", "#ffffff", 26, 0.7).piece(oval(0, -110, 500, 255), YELLOW, -500, 700, 9)
    d.fill(oval(0, -110, 455, 218), YELLOW[2]).fill(oval(0, -100, 440, 200), YELLOW[3], 0.35).save("tub")
    d = Drawing(*size).fill(oval(0, -72, 428, 178), "#e4eef2").fill(oval(12, -62, 390, 152), "#ffffff")
    d.line("M-300-80q60-70 200-84M120 40q130-16 190-80M-120-50q110-50 230-10", "#d5e2e9", 10).save("water")
    # A low heap that crumbles into the water.
    d = Drawing(360, 200).fill(oval(0, 52, 174, 44), "#ffffff", 0.5)
    rim = [(round(150 * math.cos(i / 7 * math.pi)), round(52 + 26 * math.sin(i / 7 * math.pi)), 26) for i in range(8)]
    heap = rim + [(-104, 22, 34), (-62, -2, 38), (-16, -20, 42), (34, -14, 40), (78, 6, 36), (114, 28, 30), (-40, 40, 52), (40, 42, 52), (0, 20, 52)]
    for color, grown in ((WHITE[3], 4), (WHITE[2], 0)):
        d.fill("".join(oval(x, y, r + grown, (r + grown) * 0.8) for x, y, r in heap), color)
    d.fill("".join(oval(x - 5, y - 6, r - 5, (r - 5) * 0.8) for x, y, r in heap), "#ffffff")
    for _ in range(22):
        d.fill(oval(random.randint(-80, 80), random.randint(-10, 66), 6), random.choice((BLUE[0], PINK[0])))
    d.save("powder")
    # Two rows, so that the sole sinks into them.
    lather = [(x, 30 - abs(x) / 6, 46 - abs(x) / 14) for x in range(-407, 408, 74)]
    lather += [(x, 74 - abs(x) / 6, 50 - abs(x) / 14) for x in range(-370, 371, 74)]
    foam(Drawing(*size), lather).save("lather")


def tools():
    d = slab(Drawing(300, 480), 0, 40, 56, 300, 14, WOOD, 7).grip(40, 234, 42, TEAL)
    slab(d, 0, -150, 270, 140, 36, BLUE, 7).line("M-86-212V-88M86-212V-88", BLUE[2], 8).gleam("M-60-192H40", 10, 0.6).save("mallet")
    d = Drawing(220, 480).grip(-40, 232, 46, GREEN).piece("M-34-50L-96-190H96L34-50Z", YELLOW, -96, 96)
    d.piece(oval(0, -192, 100, 38), STEEL, -100, 100)
    d.fill("".join(oval(x, y, 6) for x, y in ((-60, -192), (-28, -206), (-28, -180), (0, -192), (28, -206), (28, -180), (60, -192))), STEEL[3])
    d.save("nozzle")
    d = Drawing(240, 260)
    for x in range(-100, 101, 33):
        d.line(f"M{x * 0.55:.0f} 120Q{x * 0.7:.0f} 0 {x}-116", BLUE[1], 13, 0.85).line(f"M{x * 0.55:.0f} 120Q{x * 0.7:.0f} 0 {x}-116", "#ffffff", 4)
    d.save("jet")
    d = Drawing(280, 440).piece("M-40-200H40V-150Q124-110 124-30V180Q124 210 90 210H-90Q-124 210-124 180V-30Q-124-110-40-150Z" + box(66, -30, 40, 90, 18), PINK, -124, 124)
    slab(d, 0, 104, 196, 150, 26, WHITE).fill("M0 46Q60 120 30 150Q0 170-30 150Q-60 120 0 46Z", BLUE[0]).gleam("M-92 0Q-92-80-40-112", 12, 0.6).save("bleach")
    slab(Drawing(120, 80), 0, 0, 108, 66, 14, BLUE).line("M-28-20v40M0-20v40M28-20v40", BLUE[2], 6).save("cap")
    d = slab(Drawing(300, 400), 0, 10, 270, 360, 16, BLUE, 7).piece("M-134-168L-110-194H-20L0-168Z", WHITE, -134, 0)
    foam(d.fill(oval(0, 10, 108), YELLOW[0]), [(0, 10, 60)]).line("M-126 156H126", CORAL[0], 28).save("packet")
    for name in ("ladle", "ladle-dipped"):
        d = Drawing(260, 560)
        if name == "ladle":
            d.piece(oval(0, 178, 78, 94), WOOD, -78, 78).fill(oval(0, 184, 54, 68), WOOD[2])
        else:
            d.line(oval(0, 170, 110, 40), "#ffffff", 10, 0.8).fill(oval(0, 170, 80, 28), WOOD[2], 0.5)
        slab(d, 0, 40, 46, 240, 16, WOOD).group("rotate(180)", lambda d: d.grip(40, 270, 42, CORAL)).save(name)


states()
yard()
tub()
tools()
