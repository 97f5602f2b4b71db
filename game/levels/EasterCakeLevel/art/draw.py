#!/usr/bin/env python3
"""Draws the purple tart in all its states, its ingredients, and the spring things around it."""
import sys
from math import cos, pi, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, SAUCE, STEEL, WHITE, WOOD, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
RAW = ("#b9835a", "#d6a67c", "#9c6843", "#7a4c2e")
BAKED = ("#8d5534", "#b57a4e", "#6f3f26", "#522b19")
LILAC = ("#c3a0ee", "#e2cdfb", "#a982df", "#8a62c4")
PURPLE = ("#9662dc", "#bb92f2", "#7a48c0", "#5d339c")
MINT = ("#8fe0b8", "#d2f7e2", "#5fc698", "#3c9c72")
GLASS = ("#e6f5fb", "#ffffff", "#c6e4f2", "#7db4cf")
TART = (800, 560)


def ring(count, rx, ry, y=0, start=0.0):
    """Places around an oval, the far ones first."""
    turns = [2 * pi * (i + start) / count for i in range(count)]
    return sorted(((round(rx * cos(t)), round(y + ry * sin(t))) for t in turns), key=lambda p: p[1])


def fluted(d, material, rx=350):
    d.piece(f"M{-rx} -50L{30 - rx} 70A{rx - 30} 180 0 0 0 {rx - 30} 70L{rx} -50Z", material, -rx, rx)
    for x, y in ring(30, rx, 196, -50):
        if y > -40:
            d.line(f"M{x} {y}L{x * 0.91:.0f} {y * 0.92 + 104:.0f}", material[2], 12)
            d.line(f"M{x - 14} {y}L{x * 0.91 - 13:.0f} {y * 0.92 + 98:.0f}", material[1], 6, 0.6)
    return d


def hollow(d, material):
    d.fill(oval(0, -50, 322, 176), material[2]).piece(oval(0, -14, 276, 138), material, -300, 340, 0)
    return d


def crimp(d, material):
    for x, y in ring(30, 332, 184, -52, 0.5):
        d.piece(oval(x, y, 36, 27), material, x - 36, x + 36, 5).gleam(f"M{x - 18} {y - 8}q10-9 22-7", 5, 0.3)
    return d


def filling(d, material):
    d.piece(oval(0, -50, 312, 170), material, -380, 360, 0)
    d.line("M-20-50C30-84 110-52 60-16C-10 22-160-6-140-70C-110-146 150-160 210-70C250 10 110 76-40 66", material[1], 13, 0.5)
    return d.gleam("M-250-70Q-220-160-90-180", 14, 0.45).gleam("M-256-30v4", 14, 0.45)


def tart(d):
    return crimp(filling(fluted(d, BAKED), PURPLE), BAKED)


def rosette(d, material):
    for y, rx, ry in ((26, 64, 36), (0, 50, 30), (-24, 34, 23)):
        d.piece(oval(0, y, rx, ry), material, -rx, rx, 4)
        for k in (-0.6, -0.1, 0.45):
            d.line(f"M{rx * k:.0f} {y + ry * 0.8:.0f}q{rx * 0.3:.0f} -6 {rx * 0.36:.0f} {-ry * 0.7:.0f}", material[2], 4)
    return d.piece("M-20-32Q-10-50 8-66Q8-48 20-32Q0-20-20-32Z", material, -20, 20, 3)


def egg(d, x, y, size, turn, material, painted=True):
    def draw(d):
        d.piece("M0-66C32-66 52-14 52 16C52 82-52 82-52 16C-52-14-32-66 0-66Z", material, -52, 52, 5)
        if painted:
            d.line("M-46 8l15-13 15 13 16-13 16 13 15-13 15 13", "#ffffff", 8)
            for dot in ((-24, 36), (0, 44), (24, 36), (-12, -30), (14, -30)):
                d.fill(oval(*dot, 6), "#ffffff")
        d.gleam("M-30-20Q-24-42-12-50", 7, 0.6)
    return d.group(f"translate({x} {y}) rotate({turn}) scale({size})", draw)


def sweets(d):
    for place in ((-4, -46, 1.1, 0, YELLOW), (-76, -12, 0.95, -22, PINK), (72, -10, 0.95, 22, BLUE), (0, 22, 0.8, 6, GREEN)):
        egg(d, *place)
    return d


def nest(d):
    d.fill(oval(6, 50, 160, 70), PURPLE[3], 0.4).piece(oval(0, 30, 146, 68), WOOD, -146, 146).fill(oval(0, 18, 110, 44), WOOD[3])
    sweets(d)
    for i, (x, y) in enumerate(ring(22, 126, 50, 36)):
        if y > 20:
            d.line(f"M{x - 30} {y - 6 + i % 3 * 5}q30 {18 - i % 2 * 8} 60 {i % 3 * -6}", WOOD[3], 15)
            d.line(f"M{x - 30} {y - 6 + i % 3 * 5}q30 {18 - i % 2 * 8} 60 {i % 3 * -6}", WOOD[i % 2], 10)
    return d


def cake():
    tin = fluted(Drawing(*TART), STEEL, 366).piece(oval(0, -52, 374, 208), STEEL, -374, 374)
    hollow(tin, STEEL).save("tin")
    for name, material in (("raw", RAW), ("baked", BAKED)):
        d = hollow(Drawing(*TART), material)
        for x, y in ring(10, 170, 80, -14) + ring(4, 64, 30, -14):
            d.fill(oval(x, y, 8, 5), material[3])
        crimp(d, material).save(f"crust-{name}")
        crimp(filling(Drawing(*TART), LILAC if material is RAW else PURPLE), BAKED).save(f"filling-{name}")
    tart(Drawing(*TART)).save("tart")
    d = Drawing(*TART).fill("M0 30L-104 128L-98 246Q0 262 98 246L104 128Z", CREAM[1]).fill("M-104 128Q0 190 104 128V150H-104Z", CREAM[1])
    for side, shade in ((-1, 2), (1, 1)):
        d.fill(f"M0 30L{side * 104} 128V206L0 108Z", LILAC[shade]).fill(f"M0 108L{side * 104} 206L{side * 100} 246L0 142Z", BAKED[shade])
    d.save("gap")
    d = Drawing(200, 180).piece("M-90 10L80-20V60L-90 76Z", LILAC, -90, 80, 5).piece("M-90 56L80 36V64L-90 80Z", BAKED, -90, 80, 4)
    d.piece("M-90 10L30-56L80-20Z", PURPLE, -90, 80, 5).group("translate(26 -44) scale(.55)", lambda d: rosette(d, CREAM)).save("slice")
    for name, material in (("White", CREAM), ("Mint", MINT)):
        rosette(Drawing(140, 140), material).save(f"rosette-{name}")
        Drawing(140, 90).piece(oval(0, 0, 56, 34), material, -56, 56, 0).save(f"spot-{name}")
        d = Drawing(220, 460).piece("M-22-150L-10-220H10L22-150Z", STEEL, -22, 22).line("M-4-214l-4 50M6-214l4 50", STEEL[3], 3)
        d.piece("M-20 150L-62 216Q0 232 62 216L20 150Z", material, -60, 60)
        d.piece("M-24-156H24C50-70 104 10 100 80C96 140 40 150 20 160H-20C-40 150-96 140-100 80C-104 10-50-70-24-156Z", material, -100, 100)
        d.gleam("M-30-80Q-72 10-72 80", 12).piece(box(0, 158, 70, 26, 12), PURPLE, -35, 35, 5)
        d.fill(oval(8, 52, 58), PURPLE[0]).group("translate(8 52) scale(.66)", lambda d: rosette(d, material)).save(f"bag-{name}")
    nest(Drawing(360, 280)).save("nest")
    sweets(Drawing(300, 260)).save("sweets")
    d = Drawing(860, 600).piece(oval(0, 80, 420, 212), YELLOW, -420, 420)
    for x, y in ring(34, 384, 188, 76):
        d.fill(oval(x, y, 30, 20), CREAM[1])
    d.fill(oval(0, 76, 380, 186), CREAM[1]).save("mat")
    d = tart(Drawing(*TART))
    for i, (x, y) in enumerate(sorted(ring(8, 250, 130, -66), key=lambda p: p[1])):
        d.group(f"translate({x} {y})", lambda d: rosette(d, CREAM if x and y != -66 else MINT))
    d.group("translate(0 -110)", nest).save("icon")


def jug(d, material=None):
    d.line("M76-60C150-70 150 60 70 56", GLASS[3], 26).line("M76-60C150-70 150 60 70 56", GLASS[0], 15)
    d.piece("M-116-104Q0-130 86-100L78 92Q0 128-78 92L-84-66Z", GLASS, -100, 86)
    if material:
        d.piece("M-76-44H77L71 87Q0 118-71 87Z", material, -76, 76, 0).fill(oval(0, -44, 76, 17), material[1])
    return d.line("M-112-102Q0-66 84-98M34-10h30M44 20h20M34 50h28", GLASS[3], 5).gleam("M-56-50L-52 70", 11)


def butter(d):
    d.piece("M-100-14L-56-62H104V14L64 62H-100Z", YELLOW, -100, 104).fill("M-100-14L-56-62H104L64-14Z", YELLOW[1])
    return d.fill("M64-14L104-62V14L64 62Z", YELLOW[2]).line("M10-14V60M10-14L52-60", YELLOW[2], 5).gleam("M-84 2H-20")


def ingredients():
    for name, material in (("water", BLUE), ("milk", CREAM), ("juice", ("#6a4fc4", "#9a84e6", "#4f389f", "")), ("empty", None)):
        jug(Drawing(300, 260), material).save(f"jug-{name}")
    butter(Drawing(230, 150)).save("butter")
    rosette(Drawing(140, 140), WHITE).save("cream")
    d = Drawing(260, 190)
    for x, y, turn in ((0, -24, 0), (-66, 10, -18), (66, 12, 18)):
        egg(d, x, y, 0.95, turn, ("#f3c592", "#fde6c6", "#dfa568", "#b57c43"), False)
    d.save("eggs")
    d = Drawing(260, 130)
    for x, y in ((0, -26), (-66, 14), (60, 20)):
        d.piece(oval(x, y, 50, 35), YELLOW, x - 50, x + 50, 4).gleam(f"M{x - 28} {y - 6}q8-14 24-15")
    d.save("yolks")
    d = Drawing(250, 180)
    for x, y in ((0, -36), (-58, 14), (56, 12), (0, 36)):
        d.piece(oval(x, y + 8, 58, 42), BAKED, x - 58, x + 58, 4).piece(oval(x, y - 2, 52, 36), PURPLE, x - 52, x + 52, 0)
        d.line(oval(x, y - 2, 28, 18), LILAC[0], 5, 0.7)
    d.save("yam")
    d = Drawing(220, 170)
    for x, y in ((-46, 30), (46, 34), (0, -30)):
        d.piece(box(x, y, 84, 78, 14), WHITE, x - 42, x + 42, 6).fill(box(x + 22, y + 4, 26, 60, 10), WHITE[2])
    d.save("sugar")
    for frame, sway in enumerate((10, -9), 1):
        d = Drawing(100, 400, food=SAUCE)
        d.piece(f"M-6-198H26C{10 + sway} -90 {22 - sway} 60 14 170Q48 176 40 190H-40Q-48 176-14 170"
                f"C{-14 - sway} 60 {sway - 30} -120-6-198Z", SAUCE, -24, 24, 3)
        d.gleam(f"M-4 {sway * 7 - 40}v70", 5).save(f"stream-{frame}")
    d = Drawing(300, 300).piece("M0-138C90-144 140-70 138 4C140 90 70 142-4 138C-90 140-142 70-138-4C-140-80-80-136 0-138Z", RAW, -150, 150)
    d.line("M-60 70Q20 110 84 30M20-70Q70-60 80-20M-40 0q30 26 60 4", RAW[2], 9).gleam("M-96-24Q-84-90-20-100", 14, 0.35).save("dough-ball")
    d = Drawing(600, 330).piece(oval(0, 10, 290, 150), (RAW[2], RAW[2], RAW[3], RAW[3]), -290, 290).piece(oval(0, -6, 288, 148), RAW, -330, 330, 0)
    for x, y in ring(7, 170, 80) + ring(3, 60, 30):
        d.fill(oval(x, y, 16, 6), "#ffffff", 0.3)
    d.gleam("M-230-30Q-190-110-60-122", 12, 0.3).save("dough-flat")


def tulip(d, material):
    d.line("M0 0V70", GREEN[2], 7).fill("M0 70Q-40 56-38 20Q-6 36 0 70Q6 40 36 28Q36 60 0 70Z", GREEN[0])
    d.fill("M-26-44L-12-30L0-48L12-30L26-44C36 22-36 22-26-44Z", material[0])


def scenery():
    d = Drawing(1140, 860).fill(box(0, 8, 1100, 820, 70), "#5d339c", 0.12).fill(box(0, 0, 1100, 820, 70), "#f3ecff")
    for x in range(-440, 441, 110):
        d.line(f"M{x} -380V380", "#ede3fd", 44)
    d.line(box(0, 0, 1070, 790, 56), LILAC[0], 12)
    for i, x in enumerate(range(-440, 441, 110)):
        d.lines.append('<g opacity="0.3">')
        material = (CORAL, YELLOW, PINK, BLUE)[i % 4]
        egg(d, x, 330, 0.55, 0, material) if i % 2 else d.group(f"translate({x} 310) scale(.85)", lambda d: tulip(d, material))
        d.lines.append("</g>")
    d.lines.append('<g opacity="0.25">')
    d.piece("M-110 110C-150-60 60-70 110 40C130 110 60 116-110 110Z", LILAC, -130, 130, 0).fill(oval(-128, 70, 32), "#ffffff")
    for turn in (-24, 8):
        d.group(f"translate(96 -50) rotate({turn})", lambda d: d.fill(oval(0, -64, 24, 74), LILAC[0]).fill(oval(0, -64, 10, 50), PINK[1]))
    d.fill(oval(106, -16, 66, 56), LILAC[0]).fill(oval(128, -24, 7), PURPLE[3]).lines.append("</g>")
    d.save("runner")

    def cloth(left, right, far, near):
        """A patch of the blanket, which widens towards us: across from -1 to 1, and from 0 to 1 in depth."""
        corners = ((left, far), (right, far), (right, near), (left, near))
        return "M" + "L".join(f"{u * (470 + 520 * v):.0f} {v * 1440 - 720:.0f}" for u, v in corners) + "Z"
    d = Drawing(2000, 1500).line(cloth(-1, 1, 0, 1), "#ee9dbb", 22).fill(cloth(-1, 1, 0, 1), "#fff4f7")
    for i in range(7):
        d.fill(cloth((4 * i - 13) / 13, (4 * i - 11) / 13, 0, 1), "#f6a9c5", 0.35)
    for i in range(9):
        d.fill(cloth(-1, 1, (2 * i / 17) ** 1.25, ((2 * i + 1) / 17) ** 1.25), "#f6a9c5", 0.35)
    d.save("blanket")
    d = Drawing(270, 440).piece(box(0, 6, 250, 416, 20), CREAM, -400, 300).piece(oval(0, -200, 14), CORAL, -14, 14, 4)
    for y in (-56, 74):
        d.line(f"M-104 {y}H104", CREAM[2], 4)
    for y in (-120, 10):
        d.fill(f"M-8 {y - 12}l18 12-18 12Z", CREAM[3])
    d.save("card")
    d = Drawing(300, 420)
    for x, turn, material in ((-52, -20, CORAL), (52, 20, YELLOW), (0, 0, PINK)):
        def flower(d):
            d.line("M0-60V150", GREEN[2], 9).piece("M4 130C-50 90-44 20-50-10C-4 20 6 80 4 130Z", GREEN, -50, 4, 0)
            d.piece("M-40-146L-20-126L0-152L20-126L40-146C58-42-58-42-40-146Z", material, -40, 40, 5).gleam("M-24-108q0 24 10 34", 7)
        d.group(f"translate({x} 20) rotate({turn})", flower)
    d.piece("M-84 64H84L62 188Q0 210-62 188Z", WHITE, -84, 84).piece(box(0, 64, 188, 32, 14), LILAC, -94, 94)
    for x in (-42, 0, 42):
        d.fill(oval(x, 132, 11), LILAC[0])
    d.gleam("M-62 92l10 72", 9).save("tulips")
    d = Drawing(260, 420)
    for side in (-1, 1):
        d.group(f"translate({side * 26} -70) rotate({side * 10})", lambda d: d.piece(
            "M-20 0C-46-60-30-126 0-130C30-126 46-60 20 0Z", WHITE, -34, 34).fill("M-7-14C-22-56-12-104 0-106C12-104 22-56 7-14Z", PINK[1]))
    d.piece("M-62 26C-124 90-116 204 0 204S124 90 62 26Z", WHITE, -104, 104)
    for side in (-1, 1):
        d.piece(oval(side * 50, 188, 40, 20), WHITE, side * 50 - 40, side * 50 + 40, 5)
    d.piece(oval(0, -22, 82, 70), WHITE, -82, 82).fill(oval(-32, -26, 8, 11), PURPLE[3]).fill(oval(32, -26, 8, 11), PURPLE[3])
    d.fill(oval(-50, 0, 14, 9), PINK[1]).fill(oval(50, 0, 14, 9), PINK[1]).fill(oval(0, -8, 9, 7), PINK[0])
    d.line("M-14 8q7 8 14 0q7 8 14 0", PURPLE[3], 4)
    for side in (-1, 1):
        d.piece(f"M0 56L{side * 52} 34Q{side * 60} 56 {side * 52} 80Z", PURPLE, -52, 52, 5)
    d.piece(oval(0, 57, 14), PURPLE, -14, 14, 5).save("rabbit")
    d = Drawing(420, 700)
    for side in (-1, 1):
        d.group(f"scale({side} 1) translate(56 -134) rotate(13)", lambda d: d.piece(
            "M-24 0C-70-80-40-190 0-194C40-190 70-80 24 0Z", WHITE, -50, 50).fill("M-8-20C-36-80-20-156 0-160C20-156 36-80 8-20Z", PINK[1]))
    d.line("M-140-92Q0-176 140-92", PURPLE[0], 22).save("ears")


if __name__ == "__main__":
    cake()
    ingredients()
    scenery()
