#!/usr/bin/env python3
"""Draws the blue-and-white china, the potted tea bush and the two tables."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tea.draw import DEEP, at, blossom, crown, curl, leaf, polar, strew
from tools.draw import Drawing, box, oval

Drawing.folder = Path(__file__).parent
CHINA = ("#f7faff", "#ffffff", "#cbd9f0", "#4a66ad")
COBALT = ("#3f66c9", "#7c9ce8", "#2f4fa6", "#233c85")
GOLD = ("#f7c548", "#ffe79a", "#dfa02a", "#a06d16")
TEA = ("#a8552f", "#d98a52", "#7f3a22", "#4f2418")
BREW = ("#d9702a", "#f5a347", "#b5481e", "#8f3416")
COPPER = ("#ee9a68", "#ffd0ac", "#cf6f42", "#8f4326")
WATER = ("#8fd3f4", "#d3f0ff", "#5fb4e6", "#8f4326")


def painting(d):
    """A spray of blue flowers, as on every piece of the set."""
    for side in (-1, 1):
        d.line(f"M0 10Q{side * 110} 70 {side * 215}-20", COBALT[0], 7)
        for x, y, angle in ((100, 66, 125), (108, -8, 45), (208, 26, 110)):
            leaf(d, side * x, y, side * angle, 62, (COBALT[1], "#b9ccf5", COBALT[0], COBALT[0]))
        blossom(d, side * 190, -34, 38, COBALT[0], GOLD[1])
    blossom(d, 0, 0, 84, COBALT[0])
    blossom(d, 0, 0, 50, "#b9ccf5", GOLD[0])


def loop(d, path, width, tones):
    return d.line(path, tones[3], width + 14).line(path, tones[0], width).line(path, tones[1], width // 4, 0.8)


def bush():
    d = Drawing(1080, 1100).fill(oval(20, 500, 290, 44), "#30406a", 0.22)
    d.piece(box(0, 490, 340, 44, 18), COBALT, -170, 170).piece("M-280 170C-290 360-220 470-150 480H150C220 470 290 360 280 170Z", CHINA, -280, 280)
    at(d, 0, 345, 0, 0.88, painting).piece(box(0, 190, 610, 70, 30), COBALT, -305, 305)
    crown(d, 0, -160, 450, 290, 130)
    for i in range(11):
        x, y = polar(410 if i % 2 else 300, i * 33 + 10, 0.68)
        blossom(d, x + 3, y - 155, 44, "#d9799f", "#d9799f")
        blossom(d, x, y - 160, 42, "#ffdbe8")
    d.save("bush")

    d = Drawing(1600, 700)
    for x, y, size in ((-470, 190, 1), (-260, 270, 0.7), (500, -200, 0.75)):
        def seedling(d):
            d.fill(oval(8, 92, 110, 24), "#30406a", 0.18).piece("M-100-30H100L76 84Q0 104-76 84Z", CHINA, -100, 100, 5)
            d.piece(box(0, -30, 220, 34, 14), COBALT, -110, 110, 5)
            blossom(d, 0, 38, 34, COBALT[1], GOLD[1])
            for dx, dy, angle in ((-70, -74, -60), (70, -74, 60), (-36, -98, -25), (36, -98, 25), (0, -112, 0)):
                leaf(d, dx, dy, angle, 120, DEEP)
        at(d, x, y, 0, size, seedling)
    for x, y in ((-60, 200), (120, 290), (470, 250), (230, -250), (-30, -130), (-640, -100), (660, 90)):
        blossom(d, x + 3, y + 4, 28, "#d9a0ae", "#d9a0ae")
        blossom(d, x, y, 27, "#fff4f8")
    d.save("seedlings")


def pot(d):
    loop(d, "M240-120C440-220 460 110 230 140", 46, COBALT)
    d.piece("M-230 150C-380 120-340-40-420-160Q-400-196-350-180C-300-120-310-40-230-30Z", CHINA, -420, -200)
    d.line("M-418-162Q-392-192-352-180", GOLD[2], 16).piece(box(0, 258, 330, 50, 22), COBALT, -165, 165)
    d.piece("M-170-200C-350-110-340 170-160 246Q0 276 160 246C340 170 350-110 170-200Z", CHINA, -300, 300)
    d.line("M-226-146Q0-50 226-146", COBALT[0], 26).line("M-206 208Q0 268 206 208", COBALT[1], 10)
    for x in range(-200, 201, 50):
        d.fill(oval(x, -76 - x * x // 1060, 11), COBALT[1])
    at(d, 0, 76, 0, 1, painting).gleam("M-252-70Q-282-10-270 60", 18, 0.9)
    d.piece(oval(0, -200, 186, 70), GOLD, -186, 186).fill(oval(0, -200, 166, 55), "#8fa3d1").fill(oval(6, -188, 150, 42), "#c3d1ee")


def lid(d):
    d.piece(oval(0, 36, 184, 64), COBALT, -184, 184).piece("M-160 30C-140-76 140-76 160 30C120 92-120 92-160 30Z", CHINA, -160, 160)
    for x, y in ((-96, 22), (0, 42), (96, 22)):
        blossom(d, x, y, 26, COBALT[0], GOLD[1])
    d.piece(oval(0, -62, 40, 38), GOLD, -40, 40).gleam("M-20-68Q-16-84-2-86", 8)


def whole(d):
    pot(d)
    at(d, 0, -236, 0, 1, lid)


def cup(d):
    d.piece(oval(0, 170, 350, 96), CHINA, -350, 350).line(oval(0, 170, 322, 80), COBALT[0], 14).fill(oval(8, 176, 180, 44), CHINA[2])
    loop(d, "M230-70C380-110 350 90 170 96", 30, COBALT)
    d.piece("M-262-120C-256 70-170 150-100 176Q0 204 100 176C170 150 256 70 262-120Z", CHINA, -262, 262)
    at(d, 0, 82, 0, 0.74, painting)
    d.piece(oval(0, -120, 264, 112), GOLD, -264, 264).fill(oval(0, -120, 248, 99), "#d3def3").fill(oval(8, -96, 200, 72), "#eef3fc")


def tea(d):
    d.piece(oval(0, -110, 230, 86), BREW, -230, 230, 5).line(oval(0, -108, 140, 48), BREW[1], 6, 0.7)
    d.gleam("M-190-122Q-160-166-70-178", 11, 0.6)


def china():
    for name, size, draw in (("pot", (880, 700), pot), ("teapot", (880, 700), whole), ("lid", (400, 220), lid),
                             ("cup", (720, 560), cup), ("cup-tea", (720, 560), tea),
                             ("cup-full", (720, 560), lambda d: (cup(d), tea(d)))):
        d = Drawing(*size)
        draw(d)
        d.save(name)
    strew(Drawing(340, 130).piece(oval(0, 4, 160, 50), BREW, -160, 160, 0), 7, 120, 22, 56, TEA, curl).save("brew")
    d = Drawing(1000, 860)
    at(d, 50, -70, 0, 1, whole)
    at(d, -230, 250, 0, 0.62, lambda d: (cup(d), tea(d))).save("icon")


def kettle():
    d = Drawing(560, 480)
    loop(d, "M-100-70C-130-270 190-270 160-70", 30, COBALT)
    d.piece("M-120 130C-220 100-210 10-266-56Q-250-84-220-76C-180-30-170 10-110 20Z", COPPER, -266, -100)
    d.piece("M-90-90C-170-30-190 100-170 180Q30 240 230 180C250 100 230-30 150-90Z", COPPER, -180, 240)
    d.line("M-172 156Q30 214 232 156", COPPER[3], 8, 0.6).piece(oval(30, -90, 122, 36), COPPER, -92, 200)
    d.piece(oval(30, -122, 26), COBALT, 4, 56).gleam("M-90-30Q-134 30-134 110", 16, 0.6)
    d.piece(oval(40, 66, 72), GOLD, -32, 112).save("kettle")
    d = Drawing(560, 480).piece(oval(40, 66, 56), WATER, -16, 96, 5)
    d.fill("M40 28C80 76 66 100 40 100S0 76 40 28Z", "#ffffff", 0.9).save("kettle-water")


def tables():
    top = "M-1000 0Q-900-700 0-700T1000 0V1000H-1000Z"
    d = Drawing(2040, 2040).fill(top, "#dfb27c").line("M-1000 0Q-900-700 0-700T1000 0", "#f5d7a8", 26)
    for y, half in ((-520, 690), (-290, 880), (-20, 980), (290, 990), (640, 990)):
        d.line(f"M{-half} {y}H{half}", "#c9975e", 7, 0.7).line(f"M{y // 2 - 200} {y + 90}q160-24 340 0", "#edc795", 8)
    d.piece("M-640-40H640L720 450H-720Z", ("#84cfc2", "#97d9cd", "#76c4b7", "#5aa89c"), -720, 720, 6)
    d.line("M-646 0H646M-712 404H712", CHINA[0], 14).line("M-650 26H650M-708 378H708", CHINA[0], 5)
    for i, x in enumerate(range(-600, 601, 150)):
        blossom(d, x, 130 + i % 2 * 150, 34, "#b0e4da", "#ffffff")
    d.fill(oval(0, -300, 450, 165), "#5878cf").line(oval(0, -300, 420, 146), "#c3d1ee", 8).save("table")

    d = Drawing(2040, 2040).fill(top, "#f5a9c0").line("M-1000 0Q-900-700 0-700T1000 0", "#fdd3e0", 26)
    for row in range(7):
        for x in range(-770 + row % 2 * 110, 771, 220):
            if row or abs(x) < 500:
                blossom(d, x, -560 + row * 230, 22, "#fdd3e0", "#fff3c4")
    for i in range(30):
        x, y = polar(490, i * 12, 0.44)
        d.fill(oval(x, y - 300, 58, 36), "#fff6f4")
    d.fill(oval(0, -300, 495, 218), "#fff6f4")
    for i in range(30):
        x, y = polar(480, i * 12, 0.44)
        d.fill(oval(x, y - 300, 16, 10), "#f5a9c0")
    d.save("cloth")

    d = Drawing(520, 320).piece(oval(0, 70, 246, 78), CHINA, -246, 246).line(oval(0, 70, 222, 64), COBALT[0], 10)
    for x, y, tones in ((0, -40, ("#c9a8f0", "#e6d3fb", "#a983dc", "#7c58b0")), (-92, 46, ("#9fdcb0", "#d0f2d8", "#74bf8c", "#4a9464")),
                        (92, 52, ("#ffd76e", "#ffeeb0", "#edb63f", "#b5801c"))):
        d.piece(box(x, y + 26, 164, 46, 22), tones, x - 82, x + 82, 6).fill(box(x, y + 4, 154, 24, 11), "#fffaf0")
        d.piece(f"M{x - 82} {y - 8}C{x - 90} {y - 76} {x + 90} {y - 76} {x + 82} {y - 8}Q{x} {y + 8} {x - 82} {y - 8}Z", tones, x - 82, x + 82, 6)
    d.save("sweets")


bush()
china()
kettle()
tables()
