#!/usr/bin/env python3
"""Draws the canvas, the moon picture in its three coats, and the tools. 100 units are one of the level."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CORAL, CREAM, GREEN, PINK, STEEL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
RADIUS = 375
SHEET = ("#f9c79b", "#fdd9b6", "#f2b583", "#c98650")
TAPE = ("#f2708c", "#f9a3b5", "#de5274", "#ad3655")
NIGHT = ("#4c55c4", "#8790ea", "#383e9f", "#272b78")
GOLD = ("#e9ad45", "#fbd985", "#cf8c2c", "#93591a")
INK = "#231c45"
MAT = ("#4f9c8d", "#9bd4c6", "#3f8678", "#2c6458")


def polygon(points):
    return "M" + "L".join(f"{x:.0f} {y:.0f}" for x, y in points) + "Z"


def around(count, radius, x=0, y=0):
    turns = [2 * math.pi * i / count for i in range(count)]
    return [(x + radius(i) * math.sin(a), y - radius(i) * math.cos(a)) for i, a in enumerate(turns)]


def star(x, y, size):
    return polygon(around(10, lambda i: size * (0.48 if i % 2 else 1), x, y))


def cutting_mat(d):
    """What the sheet lies on: its grid counts centimetres."""
    slab(d, 0, 0, 1290, 1150, 40, MAT, 12).line(box(0, 0, 1226, 1086, 18), MAT[1], 5)
    for at in range(-600, 601, 60):
        d.line(f"M{at}-543V543", MAT[1], 2 if at % 300 else 5, 0.35)
        if abs(at) < 540:
            d.line(f"M-613 {at}H613", MAT[1], 2 if at % 300 else 5, 0.35)
    return d


def canvas(d):
    slab(d, 0, 0, 1052, 1052, 16, ("#fffdf6", "#ffffff", "#f5efe0", "#b9ab8e"), 8)
    for at in range(-500, 501, 25):
        d.line(f"M{at} -516V516M-516 {at}H516", "#e9e0ca", 2, 0.35)
    return d


def sheet(d, hole=""):
    d.piece(box(0, 0, 952, 952, 8) + hole, SHEET, -476, 476, 7)
    return d.gleam("M-456 440V-456H440", 6, 0.4)


def sky(d):
    rough = random.Random(4)
    d.lines.append('<linearGradient id="sky" gradientUnits="userSpaceOnUse" x1="0" y1="-400" x2="0" y2="400">')
    for offset, color in ((0, "#2f3796"), (0.4, "#5560cf"), (0.72, "#a583dd"), (1, "#fba9bd")):
        d.lines.append(f'<stop offset="{offset}" stop-color="{color}"/>')
    d.lines.append("</linearGradient>")
    d.fill(oval(0, 0, RADIUS), "url(#sky)")
    for y in range(-320, 330, 34):
        half = math.sqrt(350 ** 2 - y ** 2)
        left, right = -half * rough.uniform(0.2, 1), half * rough.uniform(0.2, 1)
        d.line(f"M{left:.0f} {y}Q0 {y - 16} {right:.0f} {y}", "#ffffff", rough.randint(8, 20), 0.06)
    return d


def moon(d):
    d.fill(oval(10, -40, 246), "#fff2b0", 0.2)
    d.piece(oval(10, -40, 216), ("#ffe580", "#fff6c4", "#fdcf58", ""), -206, 226, 0)
    for x, y, r in ((-110, -120, 32), (130, -130, 22), (160, -30, 34), (-140, -20, 18), (40, -208, 16)):
        d.fill(oval(x, y, r), "#f3bd48", 0.45)
    for x, y, size in ((-268, -160, 30), (-150, -285, 22), (190, -268, 28), (296, -110, 22), (-312, -10, 20),
                       (300, 40, 26), (20, -326, 18)):
        d.fill(star(x, y, size), "#ffe580").line(star(x, y, size), "#ffe580", 6)
    return d


def ink(d):
    """A cat on a bough in blossom, against the moon."""
    d.fill("M-345 150C-220 100-90 112 30 104S200 70 290 84C200 92 150 134 30 146S-200 160-320 200Z", INK)
    d.line("M-230 140Q-236 80-200 40M170 104Q220 130 250 176M-150 150Q-160 200-200 236", INK, 14)
    d.fill("M-62 116C-104 70-72 0-38-40H48C86 0 112 70 72 112Z", INK).fill(oval(5, -78, 74, 60), INK)
    ears = "M-64-96L-60-166L-12-130ZM74-96L70-166L22-130Z"
    d.fill(ears, INK).line(ears, INK, 10).line("M40 110C70 170 10 200 26 250S100 280 96 236", INK, 26)
    d.line("M-62-70L-116-82M-62-58L-114-50M72-70L126-82M72-58L124-50", INK, 5)
    d.line("M-42-84Q-28-70-14-84M24-84Q38-70 52-84", "#ffe580", 6).fill("M-3-66H13L5-56Z", "#f78fb8")
    for x, y, r in ((-200, 36, 30), (-262, 104, 24), (250, 176, 30), (276, 84, 24), (-200, 236, 28), (-128, 140, 20),
                    (176, 96, 20)):
        for px, py in around(5, lambda i: r * 0.62, x, y):
            d.fill(oval(round(px), round(py), r * 0.5), "#ffd3e2")
        d.fill(oval(x, y, r * 0.3), "#ee6a9a")
    return d


def frame(d):
    d.piece(box(0, 0, 1132, 1132, 26) + box(0, 0, 940, 940, 8), GOLD, -566, 566, 8)
    d.line(box(0, 0, 1084, 1084, 16), GOLD[1], 12).line(box(0, 0, 972, 972, 10), GOLD[2], 14)
    d.line("M-460 460V-460H460", "#6b4a3a", 16, 0.14)
    for along in range(-420, 421, 60):
        for x, y in ((along, -514), (along, 514), (-514, along), (514, along)):
            d.fill(oval(x + 2, y + 3, 13), GOLD[3], 0.5).fill(oval(x, y, 12), "#ffeab0")
    for x in (-514, 514):
        for y in (-514, 514):
            d.piece(star(x, y, 52), YELLOW, x - 50, x + 50, 8)
    return d


def picture(d):
    return ink(moon(sky(d)))


def strip(d):
    teeth = [(i % 2 * 12, -44 + i * 11) for i in range(9)]
    outline = polygon([(-508 + x, y) for x, y in teeth] + [(508 - x, -y) for x, y in teeth])
    d.line(outline, TAPE[3], 3).fill(outline, TAPE[0])
    for i, x in enumerate(range(-460, 461, 46)):
        d.fill(oval(x, 18 if i % 2 else -18, 9), "#ffffff", 0.75)
    return d


def compass(d):
    """The needle's point and the pencil's are one radius apart."""
    d.line("M-160 150L-187 226", STEEL[3], 12).line("M-160 150L-187 226", STEEL[1], 4)
    d.piece("M-34-150L10-130L-140 172L-176 156Z", STEEL, -170, 10)
    d.piece("M34-150L-10-130L106 76L140 58Z", STEEL, -10, 140)

    def pencil(d):
        d.piece("M-27-70H27L0 0Z", CREAM, -27, 27, 6).fill("M-11-26H11L0 3Z", INK)
        slab(d, 0, -170, 54, 204, 6, YELLOW, 6).line("M-9-260V-74M10-260V-74", YELLOW[2], 4)
        slab(d, 0, -286, 54, 44, 14, PINK, 6)
        slab(d, -10, -164, 88, 44, 12, CORAL, 6)
    d.group("translate(187 226) rotate(-14)", pencil)
    slab(d, 0, -196, 38, 70, 14, CORAL, 6).line("M-8-218V-190M8-218V-190", CORAL[3], 4)
    return d.piece(oval(0, -134, 54), CORAL, -54, 54).piece(oval(0, -134, 20), STEEL, -20, 20, 5)


def pot(name, paint):
    d = Drawing(250, 250).piece(oval(0, 0, 118), WHITE, -118, 118).line(oval(0, 0, 103), WHITE[2], 6)
    d.fill(oval(0, 0, 90), paint[3]).piece(oval(3, 4, 84), paint, -100, 90, 0)
    d.piece("M40 70Q80 70 84 92Q88 120 64 116Q40 112 40 70Z", paint, 0, 110, 0)
    d.line("M-10 10Q20-20 34 10Q30 50-16 44", paint[2], 7).gleam("M-60-10Q-54-50-16-60", 11, 0.6).save(name)


def tools():
    compass(Drawing(420, 480)).save("compass")
    pot("pot-night", NIGHT)
    pot("pot-moon", YELLOW)

    d = Drawing(280, 280).piece("M-128-128H128V70L70 128H-128Z", SHEET, -128, 128)
    d.piece("M128 70Q90 80 68 66Q80 96 70 128Z", CREAM, 60, 130, 6).gleam("M-110 90V-110H90", 6, 0.5).save("paper")

    d = Drawing(270, 290).piece("M-122 14V-136L-106-126L-90-136L-74-126L-58-136V14Z", TAPE, -150, -50, 6)
    d.piece(oval(0, 14, 122) + oval(0, 14, 58), TAPE, -122, 122).line(oval(0, 14, 66), CREAM[0], 14)
    for x, y in around(12, lambda i: 98, 0, 14):
        d.fill(oval(round(x), round(y), 9), "#ffffff", 0.8)
    d.save("roll")

    d = Drawing(300, 300).piece(oval(0, 0, 142), CREAM, -142, 142, 8).fill(oval(0, 8, 112), CORAL[3])
    d.piece(oval(0, -4, 110), CORAL, -110, 110, 0).save("button")

    d = Drawing(1300, 500)
    slab(d, 0, 0, 1288, 488, 60, WOOD, 8)
    d.fill(box(0, 0, 1240, 440, 42), WOOD[2]).fill(box(4, 6, 1228, 424, 38), "#8f9cc6")
    rough = random.Random(2)
    for x, y, paint in ((-540, 150, NIGHT), (-270, -150, YELLOW), (60, 160, PINK), (330, -140, GREEN),
                        (560, 130, YELLOW), (-60, -60, NIGHT), (-330, 120, PINK), (300, 90, CORAL)):
        d.fill(oval(x, y, rough.randint(24, 40), 26), paint[1], 0.5).fill(oval(x + 46, y - 26, 10), paint[1], 0.5)
    d.save("tray")


def main():
    cutting_mat(Drawing(1300, 1160)).save("cutting-mat")
    canvas(Drawing(1060, 1060)).save("canvas")
    sheet(Drawing(960, 960)).save("sheet")
    sheet(Drawing(960, 960), oval(0, 0, RADIUS)).save("stencil")
    Drawing(760, 760).piece(oval(0, 0, RADIUS), SHEET, -476, 476, 9).save("disc")
    d = Drawing(760, 760).line(oval(0, 0, RADIUS), SHEET[3], 12, 0.3).line("M-36 0H36M0-36V36", SHEET[3], 9)
    d.save("sketch")
    for name, coat in (("sky", sky), ("moon", moon), ("ink", ink)):
        coat(Drawing(900, 900)).save(name)
    frame(Drawing(1140, 1140)).save("frame")
    frame(picture(canvas(Drawing(1140, 1140)))).save("icon")
    d = Drawing(880, 880)
    picture(slab(d, 0, 0, 860, 860, 20, WHITE, 14)).piece(oval(0, -392, 44), CORAL, -44, 44, 12).save("model")

    strip(Drawing(1020, 92)).save("strip")
    Drawing(92, 1020).group("rotate(90)", strip).save("strip-down")
    underside = ("#ffe3e9", "#ffffff", TAPE[1], TAPE[3])
    Drawing(150, 110).piece("M-60-46Q0-60 66-50Q50 0 70 40Q0 36-60 46Q-76 0-60-46Z", underside, 70, -70, 5).save("curl")
    d = Drawing(1020, 92).fill(box(0, 0, 1012, 84, 10), TAPE[0], 0.22).line(box(0, 0, 1012, 84, 10), TAPE[2], 5, 0.7)
    d.save("strip-place")
    d = Drawing(960, 960).fill(box(0, 0, 940, 940, 10), SHEET[0], 0.45).line(box(0, 0, 940, 940, 10), SHEET[2], 9)
    d.save("sheet-place")
    d = Drawing(600, 260).line("M-280 126L0-96L280 126", "#a8763e", 10).piece(oval(0, -100, 22), GOLD, -22, 22)
    d.save("cord")
    tools()


main()
