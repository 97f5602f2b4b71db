#!/usr/bin/env python3
"""Draws the batter, its tin, the cake in all its states and what goes on top."""
import random
import sys
from math import cos, pi, radians, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, GREEN, STEEL, TEAL, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
ICING = ("#fba3c2", "#ffc9dc", "#ec7ba6", "#d65f8e")
GLAZE = ("#f4608f", "#fb86ab", "#e04678", "#c23564")
CREAM = ("#fffaf3", "#ffffff", "#f7dfdc", "#e3b5bb")
BERRY = ("#ef3b4a", "#ff7470", "#cb2439", "#a3182f")
SPONGE = ("#f7cd74", "#fde4a4", "#e5a94e", "#c4863a")
CRUST = ("#e39a48", "#f2bb68", "#c97a33", "#a9622a")
LILAC = ("#a98be6", "#d2c0f7", "#8767cf", "#6549a8")
SPRINKLES = ("#ffffff", "#ffe173", "#8fe3d4", "#a9d4ff")


def drum(top, bottom, rx, ry, foot=None):
    foot = foot or rx
    return f"M{-rx} {top}L{-foot} {bottom}A{foot} {ry} 0 0 0 {foot} {bottom}L{rx} {top}A{rx} {ry} 0 0 1 {-rx} {top}Z"


def strewn(count, y, rx, ry):
    """Evenly over an oval, like the seeds of a sunflower."""
    for i in range(count):
        far = ((i + 0.5) / count) ** 0.5
        yield round(cos(i * 2.4) * far * rx), round(y + sin(i * 2.4) * far * ry)


def swirl(d, y, rx, ry, color, width):
    points = (f"{cos(t / 5) * rx * t / 85:.0f} {y + sin(t / 5) * ry * t / 85:.0f}" for t in range(6, 86))
    return d.line("M" + "L".join(points), color, width, 0.8)


def put(d, x, y, scale, draw, angle=0):
    return d.group(f"translate({x:.0f} {y:.0f}) rotate({angle}) scale({scale})", draw)


def berry(d):
    for angle in (-62, -30, 0, 30, 62):
        put(d, 0, -46, 1, lambda d: d.piece("M0 0Q-19-22 0-46Q19-22 0 0Z", GREEN, -14, 14, 4), angle)
    d.piece("M0-52C34-70 72-50 68-8C64 36 28 78 0 80C-28 78-64 36-68-8C-72-50-34-70 0-52Z", BERRY, -68, 68, 5)
    for y, xs in ((-20, (-20, 14, 46)), (6, (-38, -4, 30)), (32, (-22, 12)), (56, (-4,))):
        for x in xs:
            d.fill(oval(x, y, 3.6, 6), "#ffe7a3")
    d.piece("M-38-56Q-30-34-14-46Q0-24 14-46Q30-34 38-56Q0-70-38-56Z", GREEN, -38, 38, 3)
    d.gleam("M-52-8Q-54-30-40-38", 9, 0.6)


def rosette(d):
    d.piece("M-62 6C-66-22-40-28-34-32C-26-50-6-48 4-66C16-50 32-48 36-30C62-24 68-4 60 10C44 44-46 44-62 6Z",
            CREAM, -62, 62, 4)
    d.line("M-40 22Q-38-16 0-46M-4 30Q-10-4 4-40M34 24Q38-10 12-40", CREAM[3], 4, 0.55)


def mixing():
    d = Drawing(720, 300).fill(oval(0, 0, 338, 122), "#f3bb3f").fill(oval(0, 4, 322, 110), "#ffd964")
    swirl(d, 4, 290, 92, "#fff0b3", 15)
    for x, y in strewn(26, 2, 310, 104):
        d.fill(oval(x, y, random.randint(5, 11)), "#fff8dc", 0.9)
    d.save("beaten")

    d = Drawing(400, 620)
    for x in (-62, 22):
        d.line(f"M{x} -60V130", STEEL[3], 19).line(f"M{x} -60V130", STEEL[0], 11)
        for half in (50, 20):
            loop = f"M{x} 110C{x - half * 1.7} 240 {x - half} 296 {x} 296C{x + half} 296 {x + half * 1.7} 240 {x} 110Z"
            d.line(loop, STEEL[3], 13).line(loop, STEEL[1], 6)
    handle = "M-84-190C-90-310 150-310 140-170"
    d.line(handle, LILAC[3], 48).line(handle, LILAC[0], 37).gleam("M-66-240Q-40-276 20-279", 8, 0.5)
    d.piece("M-160-60C-176-190-110-212-40-212H110C180-212 186-130 176-60Z", LILAC, -170, 180)
    d.piece(box(8, -52, 344, 50, 24), CREAM, -160, 180, 6).gleam("M-138-110Q-134-172-80-184", 12, 0.55)
    d.line("M90-160V-112M116-160V-112M142-160V-112", LILAC[3], 10)
    d.piece(oval(-20, -138, 40), YELLOW, -60, 20).gleam("M-42-142Q-40-158-24-161", 7).save("beater")


def tin():
    size = 1000, 660
    d = Drawing(*size).piece(oval(0, -130, 480, 165), STEEL, -480, 480)
    d.piece(oval(0, -130, 456, 148), ("#9fb0c2", "#8496ab", "#cbd8e4", ""), -456, 456, 0)
    d.fill("M-300-20Q0-120 300-20Q0 60-300-20Z", "#dbe5ee").save("tin")
    Drawing(*size).fill(oval(0, -128, 457, 149), "#ffffff").save("tin-opening")

    d = Drawing(*size).piece(drum(-130, 130, 472, 160, 450), TEAL, -472, 472)
    for i in range(-6, 7):
        a = i * 0.225
        d.line(f"M{sin(a) * 462:.0f} {-90 + cos(a) * 160:.0f}L{sin(a) * 446:.0f} {104 + cos(a) * 160:.0f}",
               TEAL[1] if i < 0 else TEAL[2], 13, 0.55)
    rim = "M-468-130A468 157 0 0 0 468-130"
    d.line(rim, STEEL[3], 32).line(rim, STEEL[0], 23).gleam("M-420-63Q-330 0-160 16", 8, 0.9)
    d.piece("M0 215C-110 150-70 70 0 118C70 70 110 150 0 215Z", CREAM, -70, 70, 5).save("tin-front")
    shape = "M-480-130A480 165 0 0 1 480-130L450 130A450 160 0 0 1-450 130Z"
    Drawing(*size).fill(shape, "#ffffff").save("tin-shape")

    d = Drawing(*size).fill(oval(0, -84, 470, 158), "#f3bb3f").fill(oval(0, -76, 452, 146), "#ffd964")
    for x, y in strewn(30, -90, 410, 110):
        d.fill(oval(x, y, random.randint(7, 14), 7), "#fff5cc")
    d.save("tin-egg")

    d = Drawing(*size).fill(oval(0, -92, 440, 128), "#e9c988").fill(oval(0, -86, 428, 118), "#fce7b2")
    swirl(swirl(d, -80, 390, 98, "#ebc983", 18), -88, 390, 98, "#fff7dc", 13).save("tin-batter")

    d = Drawing(*size).fill(oval(0, -92, 442, 130), "#ffd964")
    for x, y in strewn(90, -90, 400, 108):
        d.fill(oval(x, y, random.randint(12, 34), random.randint(6, 12)), "#fffaf0", 0.85)
    d.piece("M-290-70C-180-110-100-270 0-270S180-110 290-70C240 30-240 30-290-70Z",
            ("#fffcf5", "#ffffff", "#eadcc8", "#dcc9ae"), -260, 290, 5)
    d.line("M30-225Q70-140 150-80M-10-170Q0-110 30-60", "#eadcc8", 9, 0.7).save("tin-flour")

    # It has risen when it stands 45 below the tin's middle.
    d = Drawing(1000, 900).piece("M-450-260V-160A450 150 0 0 0 450-160V-260Z", SPONGE, -450, 450, 5)
    d.piece("M-454-262C-440-490 440-490 454-262C440-80-440-80-454-262Z", CRUST, -454, 454, 6)
    d.fill(oval(-40, -310, 290, 85), CRUST[1], 0.7).line("M-170-290L-70-315L20-285L150-312", SPONGE[1], 16)
    d.gleam("M-350-300Q-300-370-180-392", 14, 0.4).save("tin-sponge")


def stand(d):
    d.piece("M-70 280H70Q70 370 190 388C190 440-190 440-190 388Q-70 370-70 280Z", TEAL, -150, 150)
    d.piece(oval(0, 176, 432, 168), TEAL, -432, 432).piece(oval(0, 158, 432, 164), CREAM, -432, 600, 5)


def sponge(d):
    d.piece(drum(-110, 140, 358, 132), SPONGE, -358, 358, 4)
    for _ in range(90):
        a = random.uniform(-1.35, 1.35)
        d.fill(oval(round(sin(a) * 352), round(random.uniform(-80, 120) + cos(a) * 132), 6, 4), SPONGE[3], 0.35)
    d.piece(oval(0, -110, 358, 132), CRUST, -358, 358, 4).fill(oval(-24, -120, 250, 84), CRUST[1], 0.7)


def icing(d):
    d.piece(drum(-110, 142, 370, 140), ICING, -370, 370, 5)
    d.line("M-366 70A366 140 0 0 0 366 70", "#ffffff", 12, 0.45)
    d.piece(drum(-112, -80, 373, 141), GLAZE, -370, 370, 0)
    for i in range(-6, 7):
        a = i * 0.215
        x, y, long = sin(a) * 364, -95 + cos(a) * 140, (78, 40, 104, 52)[i % 4]
        d.line(f"M{x:.0f} {y:.0f}v{long}", GLAZE[0] if i < 3 else GLAZE[2], 22 + cos(a) * 20)
        d.gleam(f"M{x - 7:.0f} {y + long - 16:.0f}v14", 6, 0.45)
    d.piece(oval(0, -112, 373, 141), GLAZE, -300, 600, 0).gleam("M-340-90Q-290-10-130 16", 8, 0.45)
    for i, (x, y) in enumerate(strewn(46, -112, 340, 124)):
        d.line(f"M{x} {y}l{random.choice((-11, 11))} {random.randint(-6, 6)}", SPRINKLES[i % 4], 7)
    for i in sorted(range(-8, 9), key=abs, reverse=True):
        put(d, sin(i * 0.19) * 368, 140 + cos(i * 0.19) * 140, 0.56, rosette)
    for x, y in BERRIES:
        put(d, x, y + 42, 0.95, rosette)


def gap(d):
    """Where the first slice is missing: two cut faces, and the stand between them."""
    d.fill("M0 130L-98 282L-108 312H108L98 282Z", CREAM[0])
    for side, crumb in ((-1, SPONGE[2]), (1, SPONGE[0])):
        for top, bottom, color in ((0, 256, crumb), (0, 22, GLAZE[2]), (78, 112, CREAM[0]), (90, 100, BERRY[0]),
                                   (164, 198, CREAM[0]), (176, 186, BERRY[0])):
            d.fill(f"M0 {top - 100}L{side * 98} {top + 26}V{bottom + 26}L0 {bottom - 100}Z", color)
    d.line("M0-98V154", SPONGE[3], 4, 0.6)


def piece_of_cake(d):
    d.piece("M-100-10L100-30V70L-100 90Z", SPONGE, -100, 140, 5)
    d.line("M-95 24L95 4M-95 58L95 38", CREAM[0], 14).line("M-95 24L95 4M-95 58L95 38", BERRY[0], 4)
    d.piece("M-102-8L60-72Q100-60 104-28Z", GLAZE, -100, 100, 5)
    put(d, 50, -68, 0.42, berry)


def star(r):
    return "M" + "L".join(f"{sin(i * pi / 5) * r * (1, 0.55)[i % 2]:.0f} {-95 - cos(i * pi / 5) * r * (1, 0.55)[i % 2]:.0f}"
                          for i in range(10)) + "Z"


def candle(kind):
    def draw(d):
        material = {"Star": YELLOW, "Tall": BLUE, "Heart": LILAC}[kind]
        top, half = (-200, 38) if kind == "Tall" else (-100, 24)
        d.line("M0-180V-236", "#5b4540", 9)
        d.piece(box(0, (top + 235) / 2, half * 2, 235 - top, 16), material, -half, half, 8)
        for y in range(top + 46, 215, 58):
            d.fill(f"M{-half} {y + 18}L{half} {y - 14}v22L{-half} {y + 40}Z", "#ffffff", 0.85)
        if kind == "Star":
            d.piece(star(112), material, -100, 100, 12).gleam("M-62-116L-26-124L-8-160", 10)
        if kind == "Heart":
            d.piece("M0 0C-170-110-80-250 0-170C80-250 170-110 0 0Z", material, -100, 100, 10)
            d.gleam("M-72-124Q-76-164-44-168", 11)
    return draw


def flame(d):
    d.fill(oval(0, -60, 88), "#ffe98a", 0.3)
    d.fill("M0-140C20-96 46-70 44-38C42 14-42 14-44-38C-46-70-16-96 0-140Z", "#ff9d35")
    d.fill("M0-92C12-66 26-50 24-30C22 2-22 2-24-30C-26-50-10-66 0-92Z", "#fff1a6")


def whole(d):
    stand(d)
    icing(d)
    for i, (x, y) in enumerate(BERRIES):
        if i == 2:
            for kind, place in (("Star", -125), ("Tall", 0), ("Heart", 125)):
                put(d, place, -270, 0.6, candle(kind))
                put(d, place, -402, 0.6, flame)
        put(d, x, y - 18, 0.8, berry)


def drawn(name, width, height, draw):
    d = Drawing(width, height)
    draw(d)
    d.save(name)


def spreader(d):
    d.piece(box(0, -110, 112, 290, 52), STEEL, -56, 56).piece(box(0, 40, 36, 70, 8), STEEL, -18, 18)
    d.piece("M-62-110C-84-150-58-170-62-200C-58-270 50-274 62-204C84-170 60-150 62-116C40-70 10-110-6-84C-30-64-54-84-62-110Z",
            ICING, -70, 70, 6)
    d.line("M-30-130Q30-140 30-190Q20-226-14-206", ICING[1], 11).grip(66, 262, 40, TEAL)


def balloons(d):
    for x, y, material in ((-70, -150, YELLOW), (70, -210, LILAC), (20, -20, GLAZE)):
        d.line(f"M{x} {y + 110}Q{x} 200 0 340", "#ffffff", 5)
        d.piece(f"M{x} {y + 100}l-14 26h28Z", material, x - 14, x + 14, 0)
        d.piece(oval(x, y, 90, 110), material, x - 90, x + 90, 0).gleam(f"M{x - 58} {y - 20}q4-48 40-62", 12, 0.6)


BERRIES = [(cos(radians(a)) * 290, -140 + sin(radians(a)) * 102) for a in (235, 305, 180, 0, 125, 55)]
random.seed(3)
mixing()
tin()
for name, draw in (("stand", stand), ("sponge", sponge), ("icing", icing), ("gap", gap)):
    drawn(name, 880, 880, draw)
for kind in ("Star", "Tall", "Heart"):
    drawn(f"candle-{kind}", 240, 500, candle(kind))
drawn("berry", 160, 190, berry)
drawn("flame", 180, 300, flame)
drawn("slice", 220, 220, piece_of_cake)
drawn("spreader", 170, 560, spreader)
drawn("balloons", 340, 700, balloons)
drawn("icon", 900, 960, lambda d: put(d, 0, 40, 1, whole))
