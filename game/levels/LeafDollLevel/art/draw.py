#!/usr/bin/env python3
"""Draws the doll, her leaves and the places. 100 units are one of the level, at the size she has in the hoop."""
import random
import sys
from math import cos, radians, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
GOLD = ("#ffcd3c", "#ffe98a", "#f5a623", "#c27a12")
RED = ("#ee5340", "#ff8f62", "#cf3636", "#962626")
AMBER = ("#f79a3e", "#ffc46b", "#e0752a", "#a8501e")
BARK = ("#a9744a", "#cf9c6a", "#8a5a38", "#5f3c24")
SKIN = ("#fbdcb4", "#fff0d8", "#f0c08c", "#bf8a58")
BLOSSOM = ("#f9a8d4", "#b9a0f5", "#ffd0de", "#a85a9c")
BLADE = "M-136 0C-112-84 20-100 142 0C20 100-112 84-136 0Z"


def at(d, x, y, draw, angle=0, scale=1):
    return d.group(f"translate({x} {y}) rotate({angle}) scale({scale})", draw)


def hem(angle, r):
    """A point of the fan, which opens from the waist."""
    return f"{r * sin(radians(angle)):.0f} {r * cos(radians(angle)) - 128:.0f}"


def frill(r):
    return "".join(f"Q{hem(a + 6.5, r + 22)} {hem(a + 13, r - (14 if a == -13 else 0))}" for a in range(-52, 52, 13))


FAN = f"M-16-128C-30-60-110-30 {hem(-52, 244)}{frill(244)}C110-30 30-60 16-128Z"


def skirt(d):
    d.piece(FAN, GOLD, -190, 190, 6)
    for r, color, opacity in ((206, AMBER[0], 0.45), (226, RED[0], 0.4)):
        back = "".join(f"Q{hem(a - 6.5, r + 20)} {hem(a - 13, r)}" for a in range(39, -52, -13))
        d.fill(f"M{hem(-52, 244)}{frill(244)}L{hem(50, r)}Q{hem(45, r + 20)} {hem(39, r)}{back}Z", color, opacity)
    for step in range(-7, 8):
        angle = step * 6.5
        d.line(f"M{step * 1.5} -120Q{hem(angle * 0.42, 110)} {hem(angle, 234)}", GOLD[3], 1.2 if step % 2 else 2.4, 0.45)
    d.gleam("M-22-74Q-52-34-128 0", 6, 0.6)


def mud(d):
    d.fill(FAN, "#8f7a5a", 0.45)
    for x, y, r in ((-124, 30, 26), (-60, 62, 32), (-30, -14, 26), (44, 14, 34), (124, 36, 25), (22, 82, 22), (4, -72, 16),
                    (84, 70, 18), (-78, 4, 14)):
        blots = [(x, y, r)] + [(x + round(r * 0.8 * cos(a)), y + round(r * 0.7 * sin(a)), round(r * random.uniform(0.3, 0.55)))
                               for a in random.sample(range(7), 5)]
        for blot in blots:
            d.fill(oval(*blot), "#77543a")
        d.fill(oval(x - r // 4, y - r // 4, r // 2, r // 3), "#93704e").fill(oval(x + r // 3, y + r // 3, 3), "#553a26")


def stalk(d):
    d.piece("M-16 66C-10 20-12-20 2-60Q14-72 26-54C12-20 10 20 16 66Z", ("#c9c04a", "#e9e27c", "#a39c34", "#77741f"), -14, 22, 5)
    d.gleam("M-3 40Q-3-10 8-46", 3, 0.6)


def veins(d, color, width):
    d.line("M-134 0H120", color, width * 1.5)
    for x, reach in ((-108, 48), (-66, 54), (-22, 47), (24, 32)):
        d.line(f"M{x + 46} {-reach}Q{x + 14} {-reach * 0.7:.0f} {x} 0Q{x + 14} {reach * 0.7:.0f} {x + 46} {reach}", color, width)


def dots(d, opacity):
    for x, y, r in ((-62, 25, 8), (-18, 26, 9), (26, 21, 7), (72, 13, 5), (-104, 26, 4)):
        d.fill(oval(x, y, r) + oval(x, -y, r), "#ffffff", opacity)


def leaf(d, colors=GREEN):
    d.line("M-130 0H-152", colors[3], 8).piece(BLADE, colors, -136, 142, 5)
    d.fill("M-136 0H142C20 100-112 84-136 0Z", colors[3], 0.12)
    veins(d, colors[1], 2.4)


def painted(d):
    d.piece(BLADE, BLOSSOM, -136, 142, 5.5).fill("M-136 0H142C20 100-112 84-136 0Z", BLOSSOM[3], 0.1)
    veins(d, "#fff3b8", 3)
    dots(d, 0.95)


def wing(d):
    at(d, 0, 0, painted, -35)


def maple(d, colors=RED):
    half = [(0, -92), (15, -60), (30, -66), (25, -22), (54, -52), (58, -34), (88, -40), (76, -8), (90, 2), (48, 34),
            (54, 54), (6, 46)]
    outline = half + [(-x, y) for x, y in reversed(half[1:])]
    d.line("M0 40V70", colors[3], 7).piece("M" + "L".join(f"{x} {y}" for x, y in outline) + "Z", colors, -90, 90, 7)
    d.line("M0 44V-70M0 36L70-26M0 36L-70-26M0 38L40 44M0 38L-40 44", colors[1], 3, 0.8)


def blouse(d):
    d.group("translate(0 -14) scale(1.04 -1.04) translate(0 -4)", maple)
    for y in (-22, 4, 30):
        d.piece(oval(0, y, 7), CREAM, -7, 7, 3)


def hat(d):
    at(d, 50, -26, leaf, -32, 0.3)
    d.line("M0-30Q-2-50-16-58", BARK[3], 15).line("M0-30Q-2-50-16-58", BARK[0], 8)
    d.piece("M-86 40C-92-62 92-62 86 40Q0 14-86 40Z", BARK, -86, 86, 6)
    for y, count in ((-22, 4), (-6, 6), (10, 7)):
        d.line(f"M{-count * 11} {y}" + "q11 16 22 0" * count, BARK[3], 3, 0.6)
    d.line("M-84 42Q0 16 84 42", BARK[3], 20).line("M-84 42Q0 16 84 42", BARK[1], 13)
    for angle in range(0, 360, 60):
        at(d, -54, 18, lambda d: d.piece(oval(13, 0, 11, 8), CREAM, 0, 50, 2), angle)
    d.fill(oval(-54, 18, 8), GOLD[0])


def wand(d):
    d.line("M-44 74L14-20", BARK[3], 13).line("M-44 74L14-20", BARK[1], 7)
    at(d, -24, -2, leaf, -140, 0.22)
    at(d, 32, 22, leaf, 10, 0.22)
    for x, y in ((14, -64), (42, -52), (-6, -42), (44, -22), (14, -14), (21, -39)):
        d.piece(oval(x, y, 16), RED, x - 16, x + 16, 4).fill(oval(x - 5, y - 6, 4), "#ffffff", 0.8)


def twig(d, path, width):
    return d.line(path, BARK[3], width + 6).line(path, BARK[1], width)


def arm(d):
    twig(d, "M0 0Q56 66 128 92", 13).piece(oval(132, 94, 16), SKIN, 116, 148, 5)


def leg(d):
    twig(d, "M0 0Q6 90 0 180", 14).piece("M-14 166H13Q18 182 44 182Q54 180 58 172Q62 206 20 206H-8Q-20 200-14 166Z", GREEN, -16, 58, 5)
    d.fill(oval(56, 170, 7), GOLD[0])


def trunk(d):
    twig(d, "M0-100V100M-28-76H28M-26 100H26", 18)


def head(d):
    for side in (-1, 1):
        for x, y, r in ((76, 48, 20), (74, 18, 26)):
            d.piece(oval(side * x, y, r), AMBER, side * x - r, side * x + r, 5)
    d.piece(oval(0, 0, 72, 68), SKIN, -72, 72, 5)
    d.piece("M-73 8C-84-92 84-92 73 8Q30-2 8-28Q-20 2-73 8Z", AMBER, -73, 73, 4)
    for x in (-28, 28):
        d.fill(oval(x, 19, 8.5, 11), "#4a2f26").fill(oval(x - 3, 14, 3.5), "#ffffff").fill(oval(x * 1.6, 37, 12, 8), "#ff8f8f", 0.65)
    d.fill("M-12 38Q0 42 12 38Q10 54 0 54T-12 38Z", "#c2453d")


def mirrored(draw):
    return lambda d: d.group("scale(-1 1)", draw)


def icon(d):
    for x, y, draw in ((-140, -145, mirrored(wing)), (140, -145, wing), (-26, 100, mirrored(leg)), (26, 100, leg), (0, 0, trunk),
                       (0, 108, skirt), (-30, -76, mirrored(arm)), (30, -76, arm), (0, -35, blouse), (0, -165, head),
                       (0, -238, hat), (198, -40, wand)):
        at(d, x, y, draw)


def hoop(d):
    slab(d, 0, -372, 70, 30, 8, YELLOW).piece(oval(0, 0, 366), WOOD, -366, 366, 6).line(oval(0, 0, 355), WOOD[2], 3)
    d.fill(oval(0, 0, 345), "#33507f").fill(oval(4, 5, 337), "#46699f").fill(oval(0, -20, 270), "#5379b0", 0.5)
    for x, y in ((-280, 10), (-240, 170), (-140, 280), (150, 275), (255, 165), (295, 50), (-125, -285), (130, -288), (-305, -90)):
        d.line(f"M{x - 9} {y}h18M{x} {y - 9}v18", "#ffe9a0", 3.5, 0.7)


def mat(d):
    slab(d, 0, 0, 730, 750, 44, ("#4f9fb0", "#62b3c0", "#458fa3", "#32707f"), 7)
    for i in range(-320, 321, 80):
        d.line(f"M{i}-335V335M-330 {i}H330", "#ffffff", 2.5, 0.2)
    d.line(box(0, 0, 680, 700, 24), "#ffffff", 4, 0.4)


def paper(d):
    slab(d, 0, 0, 730, 750, 16, ("#fff8ee", "#fffdf8", "#fbeedb", "#d9bd94"), 4)
    for x, y, r, colors in ((-310, -30, 12, PINK), (310, 310, 18, PINK), (276, 336, 7, PINK), (300, -20, 13, BLUE), (-300, 320, 10, YELLOW)):
        d.fill(oval(x, y, r), colors[1])


def palette(d):
    d.piece("M0-110C90-120 150-60 146 10C140 90 70 116 10 112C-40 108-10 60-60 60C-170 66-170-96 0-110Z" + oval(-84, 6, 20), WOOD, -140, 146, 6)
    for x, y, colors in ((-40, -58, BLUE), (36, -64, YELLOW), (96, -6, PINK), (54, 62, ("#b9a0f5", "#d8c8ff", "#9a7fe0", "#7458b8"))):
        d.piece(oval(x, y, 30, 27), colors, x - 30, x + 30, 3).gleam(f"M{x - 16} {y - 4}q4-12 16-12", 5)


def acorn(d):
    d.piece("M-30-8C-36 40-10 54 0 60C10 54 36 40 30-8Z", AMBER, -30, 30, 4).line("M0-34l6-18", BARK[3], 8)
    d.piece("M-38 0C-42-50 42-50 38 0Q0 10-38 0Z", BARK, -38, 38, 4).gleam("M-18 14Q-18 30-10 38", 5, 0.5)


def litter(d):
    """Nothing here may look like a part of her dress."""
    for x, y, angle, scale, draw in ((-150, 10, -160, 0.6, lambda d: leaf(d, AMBER)), (-20, -10, 30, 0.7, acorn),
                                     (52, 22, -40, 0.55, acorn), (170, -10, -30, 0.5, leaf)):
        at(d, x, y, draw, angle, scale)


def bough(d):
    twig(d, "M-620-90Q-300 40 0-40T620-20", 16)
    for i in range(34):
        colors = random.choice((RED, AMBER, GOLD))
        at(d, -600 + i * 37, random.randint(-170, -90) if i % 2 else random.randint(-50, 50), lambda d: maple(d, colors),
           random.randint(130, 230), round(random.uniform(0.7, 1), 2))


def sun(d):
    for r, opacity in ((298, 0.25), (262, 0.4), (226, 1)):
        d.fill(oval(0, 0, r), "#fff3b8", opacity)


def toadstool(d):
    d.piece("M-22-10H22L32 90Q0 104-32 90Z", CREAM, -30, 30, 4).piece("M-84 0C-84-110 84-110 84 0Q0 30-84 0Z", CORAL, -84, 84, 5)
    d.fill(oval(-40, -30, 14, 11) + oval(10, -56, 12, 9) + oval(44, -18, 13, 11) + oval(-2, -10, 8, 6), "#fff8ee")


def stump(d):
    d.piece("M-240-40C-236 40-246 80-286 116Q-220 134-180 122Q-90 160 0 140Q100 162 180 122Q230 134 286 116C246 80 236 40 240-40Z", BARK, -250, 250, 6)
    d.line("M-190 20Q-186 70-200 104M-110 40V116M-20 50V120M80 44Q76 90 86 124M176 24Q174 70 190 104", BARK[3], 5, 0.4)
    d.piece(oval(0, -40, 240, 72), WOOD, -240, 240, 6)
    for r in (190, 130, 70):
        d.line(oval(0, -40, r, r * 0.29), WOOD[2], 4)


for name, width, height, draw in (
        ("skirt", 410, 276, skirt), ("mud", 410, 276, mud), ("stalk", 60, 144, stalk), ("leaf", 320, 150, leaf),
        ("leaf-painted", 320, 150, painted), ("wing-right", 260, 200, wing), ("wing-left", 260, 200, mirrored(wing)),
        ("blouse", 200, 190, blouse), ("hat", 200, 136, hat), ("wand", 136, 170, wand), ("arm", 310, 240, arm),
        ("leg", 140, 420, leg), ("trunk", 90, 230, trunk), ("head", 210, 150, head), ("icon", 560, 630, icon),
        ("hoop", 744, 784, hoop), ("mat", 740, 760, mat), ("paper", 740, 760, paper), ("palette", 310, 240, palette),
        ("litter", 520, 240, litter), ("bough", 1360, 540, bough), ("toadstool", 180, 210, toadstool),
        ("stump", 590, 320, stump), ("sun", 600, 600, sun)):
    random.seed(name)
    drawing = Drawing(width, height)
    draw(drawing)
    drawing.save(name)
