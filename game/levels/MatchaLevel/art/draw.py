#!/usr/bin/env python3
"""Draws the garden, the tools and the tea in all its states. 100 units are one of the level."""
import random
import sys
from math import cos, pi, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CORAL, CREAM, PINK, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
FRESH = ("#a6e04c", "#d6f58c", "#7cc238", "#4c8a26")
WILTED = ("#86c04a", "#b5de74", "#5f9634", "#3f6c24")
FRIED = ("#7f9c38", "#bcc95e", "#5d7a2b", "#3a521f")
CROWN = ("#2f7d5b", "#4fa172", "#226348", "#184a38")
POWDER = ("#86c23c", "#b4e063", "#66a22e", "#4d8424")
BARK = ("#8c5f4a", "#b58468", "#6f4738", "#513228")
INDIGO = ("#5c62b8", "#9499e0", "#454a98", "#303470")
ROSE = ("#fbe0e2", "#fff6f2", "#efb6c2", "#bb7a90")
BAMBOO = ("#f0d590", "#fdf0c4", "#d9b365", "#a07c3a")
MORTAR, BOWL, MORTAR_FLOOR, SURFACE = (900, 900), (860, 900), (640, 340), (740, 340)
between = random.Random(4).uniform


def at(x, y, angle=0, size=1):
    return f"translate({x:.0f} {y:.0f}) rotate({angle:.0f}) scale({size:.2f})"


def strew(d, count, rx, ry, thing, sizes=(1, 1), y=0):
    """Things in any direction, all over an oval."""
    for i in reversed(range(count)):
        reach = ((i + 0.4) / count) ** 0.5
        d.group(at(rx * reach * cos(i * 2.4), y + ry * reach * sin(i * 2.4), between(0, 360), between(*sizes)), thing)
    return d


def dot(color, opacity=1):
    return lambda d: d.fill(oval(0, 0, 5), color, opacity)


def leaf(material, half=36):
    def draw(d):
        side = f"M0 66C{-half * 1.4:g} 36 {-half * 1.1:g}-30 0-70"
        whole = f"{side}C{half * 1.1:g}-30 {half * 1.4:g} 36 0 66Z"
        d.line(whole, material[3], 5).fill(whole, material[0]).fill(side + "Z", material[1], 0.6)
        d.line("M0 72V-46M0 34L-16 14M0 34L16 14M0 4L-13-14M0 4L13-14", material[2], 3.5)
    return draw


def blossom(d, color="#ffb3cb"):
    for i in range(5):
        d.group(at(0, 0, i * 72), lambda d: d.fill("M0 0C-26-14-20-40-7-44L0-37L7-44C20-40 26-14 0 0Z", color))
    d.fill(oval(0, 0, 11), "#fff3f6").fill(oval(0, 0, 5), "#e2679b")


# ---- The garden

def tree():
    d = Drawing(1060, 1120).fill(oval(20, 516, 270, 38), "#6b4a3a", 0.18)
    d.piece("M-230 384H230L196 500Q190 524 160 524H-160Q-190 524-196 500Z", INDIGO, -230, 230)
    d.piece(oval(0, 384, 250, 50), INDIGO, -250, 250).piece(oval(0, 380, 220, 35), WILTED, -220, 220, 0)
    for x in (-110, 0, 110):
        d.group(at(x, 474 - abs(x) / 14, x, 0.6), blossom)
    d.piece("M-80 390Q-30 350-50 280Q-70 220-240 160L-230 120Q-100 150-40 200Q0 90-30-100H40Q70 60 44 190"
            "Q120 150 240 130L246 166Q90 210 50 280Q40 350 90 390Q0 410-80 390Z", BARK, -90, 90)
    d.line("M-8 360Q-4 290-16 250M14 200Q26 140 20 90", BARK[2], 7)
    for x, y, rx, ry in ((0, -350, 290, 160), (-240, -150, 250, 150), (240, -150, 250, 150), (0, -110, 200, 140),
                         (-280, 70, 205, 115), (280, 70, 205, 115)):
        for i in range(22):
            turn = i * 2 * pi / 22
            d.group(at(x + rx * 0.9 * cos(turn), y + ry * 0.86 * sin(turn), turn * 57.3 + 90, 0.72), leaf(CROWN))
        d.piece(oval(x, y, rx * 0.95, ry * 0.92), CROWN, x - rx * 1.3, x + rx, 0)
        d.group(at(x, y), lambda d: strew(d, 16, rx * 0.8, ry * 0.7, leaf(CROWN), (0.5, 0.66)))
    d.save("tree")
    d = Drawing(220, 220).line("M0 100V20", FRESH[3], 13).line("M0 100V20", FRESH[2], 7)
    d.group(at(0, -40, 0, 0.85), leaf(FRESH, 26)).group(at(-50, 20, -52, 0.92), leaf(FRESH))
    d.group(at(50, 14, 48, 0.92), leaf(FRESH)).save("sprig")
    Drawing(60, 80).piece(box(0, 6, 20, 56, 8), FRESH, -10, 10).piece(oval(0, -20, 14, 9), CREAM, -14, 14, 4).save("stub")


def garden():
    for name, wing in (("bird", 20), ("bird-flying", 95)):
        d = Drawing(300, 260).line("M-10 70V108M-24 110H0M24 70V108M10 110H34", "#c97614", 7)
        d.piece("M60 10L140-30Q150 20 76 54Z", INDIGO, 60, 150).piece("M-84-32L-126-16L-84 0Z", CORAL, -126, -84, 5)
        d.piece("M-92-10C-96-110 50-110 66-20C120 40 60 88 0 86S-90 50-92-10Z", YELLOW, -110, 100)
        d.fill(oval(-22, 46, 48, 32), "#fff8dc").fill(oval(-50, -32, 11), "#4a3230").fill(oval(-53, -36, 4), "#ffffff")
        d.fill(oval(-42, -4, 14, 9), "#ff9f8a", 0.8)
        d.group(at(10, 4, 20 - wing), lambda d: d.piece("M-10-14Q50-34 96 16Q60 56 10 34Q-20 16-10-14Z", INDIGO, -10, 96))
        d.save(name)
    d = Drawing(480, 320).line("M110-60C240-110 240 90 120 70", CORAL[3], 30).line("M110-60C240-110 240 90 120 70", CORAL[0], 19)
    d.piece("M-60 90L-190-50L-166-72L-50 10Z", CORAL, -190, -50)
    d.group(at(-186, -70, 48), lambda d: strew(d.piece(oval(0, 0, 26, 52), YELLOW, -26, 26), 9, 14, 38, dot(YELLOW[3])))
    d.piece("M-56-90H126L146 120Q36 162-76 120Z", CORAL, -76, 146).piece(oval(35, -90, 92, 28), CORAL, -56, 126)
    d.fill(oval(35, -88, 76, 18), "#8fd3f4").group(at(35, 36, 0, 1.2), lambda d: blossom(d, "#fff3f6")).save("can")
    d = Drawing(520, 420)
    for i in range(46):
        x, share = between(-1, 1), between(0.05, 1)
        d.line(f"M{170 - share * (200 - x * 190):.0f} {share * 370 - 195:.0f}l{(x - 1) * 5:.0f} 22", "#8fdcff", 10, 0.9)
    d.save("shower")
    d = Drawing(900, 420).line("M450-150Q200-130 60-60T-380 20M120-90Q-20-160-200-130M260-126Q200 0 80 70", BARK[0], 17)
    for x, y in ((-370, 16), (-270, -20), (-190, 30), (-100, -30), (-190, -130), (-80, -150), (10, -50), (40, -130),
                 (90, 70), (170, 10), (160, -110), (260, -60), (300, -150), (390, -110)):
        d.group(at(x, y, x, between(1, 1.4)), lambda d: blossom(d, "#ff9fbe" if x % 20 else "#fff0f5"))
    d.save("bough")
    d = Drawing(1600, 600).fill("M-800 300Q-300 120-110-250Q0-290 110-250Q300 120 800 300Z", "#b7a6dc")
    d.fill("M-110-250Q0-290 110-250Q160-150 230-70L140-100L90-40L10-100L-70-40L-130-100L-230-70Q-160-150-110-250Z", "#fff6fa")
    d.save("mountain")
    d = Drawing(260, 520).line("M-70-210L0-252L70-210", BARK[1], 5).fill(box(0, 16, 220, 450, 4), "#c3b4e6")
    d.fill(box(0, 10, 170, 330, 4), "#fffaf2").fill(oval(30, -80, 34), "#ffc2c0").fill("M-85 175V130L-20 10L85 150V175Z", "#d9cff0")
    d.line("M-120-210H120M-120 240H120", BARK[1], 16).save("scroll")


# ---- At the stove, from above

def stove():
    for i, (material, half) in enumerate(((FRESH, 36), (WILTED, 30), (FRIED, 21))):
        strew(Drawing(260, 260), 5, 52, 52, leaf(material, half), (0.8, 0.95)).save(f"leaves-{i + 1}")
    strew(Drawing(600, 600), 24, 200, 200, leaf(FRESH), (1.1, 1.3)).save("leaves-heap")
    # The margin is part of the box: the finger that holds the match is farther out than its head.
    for name, is_ready in (("matchbox", False), ("matchbox-ready", True)):
        d = Drawing(640, 560)
        slab(slab(d, 0, 10, 350, 240, 18, BARK), 0, -34, 350, 160, 16, CORAL).fill(oval(0, -34, 62), "#fff8ee")
        d.fill("M4-84C8-56 36-44 36-18C36 24-36 24-36-18C-36-44-8-52 4-84Z", "#ff8a3d").fill(oval(0, -10, 16, 20), "#ffd04d")
        strew(d, 60, 156, 26, dot("#ffd04d" if is_ready else BARK[3]), (0.5, 0.9), 88)
        if is_ready:
            d.line(box(0, 10, 380, 270, 30), "#ffe9a0", 12)
        d.save(name)


# ---- Powder

def mound(d, half, height):
    d.piece(f"M{-half} 0Q{-half * 0.5:g} {-height * 0.4:g} {-half * 0.22:g} {-height * 0.9:g}Q0 {-height * 1.14:g} "
            f"{half * 0.22:g} {-height * 0.9:g}Q{half * 0.5:g} {-height * 0.4:g} {half} 0A{half} {half * 0.34:g} 0 0 1 {-half} 0Z",
            POWDER, -half, half, 4)
    for color in (POWDER[1], POWDER[3]):
        strew(d, half // 9, half * 0.55, height * 0.3 + 10, dot(color, 0.7), (0.4, 0.9), -height * 0.15)
    return d


def mortar():
    d = Drawing(*MORTAR).fill(oval(20, 350, 320, 80), "#2c1a26", 0.25)
    d.piece("M-430-60C-420 170-300 300-210 340V366Q0 440 210 366V340C300 300 420 170 430-60Z", INDIGO, -430, 430)
    for i in range(-3, 4):
        d.line(f"M{i * 96 - 34} {292 - i * i * 14}q34-46 68 0", "#dfe2ff", 9, 0.8)
    d.piece(oval(0, -60, 432, 250), INDIGO, -500, 600)
    d.piece(oval(0, -60, 396, 220), (CREAM[0], CREAM[2], CREAM[1], CREAM[3]), -396, 396, 5)
    for i in range(56):
        x, y = cos(i * pi / 28), sin(i * pi / 28)
        d.line(f"M{x * 380:.0f} {y * 208 - 60:.0f}L{x * 190:.0f} {y * 90 + 10:.0f}", CREAM[2], 5)
    d.fill(oval(0, 10, 190, 90), CREAM[2], 0.6).save("mortar")
    strew(Drawing(*MORTAR_FLOOR), 60, 250, 105, leaf(FRIED, 24), (0.5, 0.7)).save("ground-1")
    d = Drawing(*MORTAR_FLOOR).piece(oval(0, 10, 260, 120), WILTED, -260, 260, 0)
    strew(d, 130, 265, 120, lambda d: d.fill("M-10-6L8-10L12 6L-4 10Z", FRIED[2]), (0.5, 1.2), 10).save("ground-2")
    for name, half, height in (("ground-3", 280, 190), ("left-1", 220, 140), ("left-2", 150, 90), ("left-3", 0, 0)):
        d = strew(Drawing(*MORTAR_FLOOR), 70, 270, 110, dot(POWDER[0], 0.7), (0.5, 1.3), 30)
        (d.group(at(0, 50), lambda d: mound(d, half, height)) if half else d).save(name)
    d = Drawing(200, 640).piece("M-42-270C-42-324 42-324 42-270L84 220C90 336-90 336-84 220Z", BARK, -80, 84)
    d.gleam("M-20-170L-50 210", 12, 0.35).line("M-44-226H44M-46-200H46", CORAL[0], 15).save("pestle")

    d = Drawing(180, 500).piece("M-24-80L-32 216Q0 262 32 216L24-80Z", BAMBOO, -32, 32).line("M-28 80H28", BAMBOO[3], 9)
    d.piece(oval(0, -150, 78, 92), BAMBOO, -78, 78).fill(oval(2, -148, 60, 74), BAMBOO[2])
    d.line("M-29 150H29M-30 174H30", CORAL[0], 13).save("spoon")
    mound(Drawing(160, 160), 64, 66).save("spoonful")

    d = Drawing(800, 560).piece(box(320, 50, 150, 56, 22), BARK, 250, 400).piece(oval(0, -20, 274, 100), BAMBOO, -274, 274)
    d.fill(oval(0, -20, 252, 84), "#b9a98c")
    for i in range(-7, 8):
        x, reach = i * 32, 84 * (1 - (i * 32 / 252) ** 2) ** 0.5
        d.line(f"M{x} {-20 - reach:.0f}V{reach - 20:.0f}", "#f6efdc", 4)
        d.line(f"M{-reach * 3:.0f} {i * 10.7 - 20:.0f}H{reach * 3:.0f}", "#f6efdc", 3)
    d.save("sieve")
    d = Drawing(800, 560).piece("M-274-20A274 100 0 0 0 274-20V160A274 100 0 0 1-274 160Z", BAMBOO, -274, 274)
    d.line("M-264-20A264 92 0 0 0 264-20", BAMBOO[1], 18).line("M-270 40A274 100 0 0 0 270 40M-270 120A274 100 0 0 0 270 120", CORAL[0], 13)
    d.save("sieve-front")
    for i, (half, height) in enumerate(((0, 0), (130, 70), (175, 115), (205, 160))):
        d = Drawing(560, 400)
        (mound(d, half, height) if half else d.fill(oval(0, 0, 4), "#f6efdc")).save(f"sifted-{i}")
    mound(Drawing(560, 400), 270, 170).save("powder")


# ---- The bowl

def bowl(d):
    d.fill(oval(20, 372, 310, 66), "#2c1a26", 0.25).piece("M-170 330V380Q0 440 170 380V330Z", BARK, -170, 170)
    d.piece("M-410-110C-420 60-400 200-310 290C-200 390 200 390 310 290C400 200 420 60 410-110Z", ROSE, -410, 410)
    d.line("M-330 170Q-180 260-40 220T300 190M-40 220Q30 290 130 290", BARK[0], 9)
    for x, y, size in ((-290, 180, 0.9), (-160, 236, 1.2), (-20, 206, 1), (120, 286, 0.9), (170, 190, 1.25), (300, 170, 0.8)):
        d.group(at(x, y, x, size), lambda d: blossom(d, "#f27fa6"))
    d.piece(oval(0, -110, 412, 212), INDIGO, -500, 600).gleam("M-380 40Q-376 90-356 130", 12)
    d.piece(oval(0, -110, 390, 194), (ROSE[0], ROSE[2], ROSE[1], ROSE[3]), -390, 390, 0)
    return d.fill(oval(0, -20, 230, 90), ROSE[2], 0.45)


def tea(d, material, bubbles):
    d.piece(oval(0, 0, 352, 158), material, -420, 420, 5)
    d.line("M-250 10C-240-120 250-120 240 0C230 100-150 100-140 4C-130-60 130-60 120 0Q90 44-20 20", material[1], 15, 0.6)
    for color in (material[1], material[2]):
        strew(d, bubbles, 325, 140, lambda d: d.line(oval(0, 0, 6), color, 3, 0.9), (0.4, 1.5))
    return d


def drink():
    foam = ("#a3d454", "#dcf3a0", "#84ba3e", "#66a22e")
    bowl(Drawing(*BOWL)).save("bowl")
    Drawing(*SURFACE).fill(oval(0, 0, 352, 158), "#b9e2c4", 0.92).gleam("M-280-30Q-230-104-90-122", 12).save("water")
    strew(Drawing(*SURFACE), 40, 210, 86, lambda d: d.fill(oval(0, 0, 22, 17), POWDER[0], 0.9), (0.5, 1.7)).save("afloat")
    for i, (material, bubbles) in enumerate(((("#5d9a35", "#8dc04e", "#47802b", "#2f5f1f"), 0), (WILTED, 30), (foam, 110))):
        tea(Drawing(*SURFACE), material, bubbles).save(f"tea-{i + 1}")
    d = bowl(Drawing(*BOWL)).group(at(0, -76), lambda d: tea(d, foam, 110))
    d.group(at(130, -90) + " scale(1.3 0.8)", blossom).save("icon")
    for i, (y, size) in enumerate(((-56, 0.87), (-36, 0.73))):
        d = bowl(Drawing(*BOWL)).line(oval(0, -76, 346, 152), foam[0], 8, 0.4)
        d.group(at(0, y, 0, size), lambda d: tea(d, foam, 110).group(at(130, -14) + " scale(1.3 0.8)", blossom))
        d.save(f"sipped-{i + 1}")

    d = Drawing(280, 480).piece("M-22 20Q-44 130 0 206Q44 130 22 20Z", BAMBOO, -40, 40, 4)
    for i in (-6, 6, -5, 5, -4, 4, -3, 3, -2, 2, -1, 1, 0):
        tine = f"M{i * 6} 0C{i * 10} 70 {i * 27} 150 {i * 17} {228 - i * i * 0.6:.0f}"
        d.line(tine, BAMBOO[3], 10).line(tine, BAMBOO[1], 5.5)
    slab(d, 0, -112, 84, 240, 20, BAMBOO, 7).line("M-40-130H40", BAMBOO[3], 8).gleam("M-22-206V-156")
    d.line("M-42 8Q0 20 42 8M-48 28Q0 42 48 28", INDIGO[2], 10).save("whisk")

    for count in (3, 2, 1):
        d = Drawing(520, 220).piece(oval(0, 40, 250, 62), INDIGO, -250, 250).line("M-170 6L230 24", WOOD[2], 13)
        for i, material in list(enumerate((FRESH, WHITE, PINK)))[:count]:
            x = 90 - i * 108
            d.piece(oval(x, 4 - i * 5, 58), material, x - 58, x + 58, 5).gleam(f"M{x - 34} {-10 - i * 5}q6-22 28-26")
        d.save(f"dumplings-{count}")
    Drawing(160, 160).piece(oval(0, 0, 56), PINK, -56, 56, 5).gleam("M-34-14q6-22 28-26").save("dumpling")


for part in (tree, garden, stove, mortar, drink):
    part()
