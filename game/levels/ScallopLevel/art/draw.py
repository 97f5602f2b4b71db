#!/usr/bin/env python3
"""Draws the scallop in all its states, the peanuts and the onion oil, and the level's own tools."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, STEEL, WOOD, Drawing, box, oval

Drawing.folder = Path(__file__).parent
SHELL = ("#f4806c", "#ffb095", "#dc5c5c", "#a63c48")
PEARL = ("#fbe6e2", "#fffaf5", "#ecc9d2", "#d9a3ac")
MEAT = ("#fff3dc", "#fffdf5", "#f1d9b0", "#cfa877")
SEARED = ("#ffe0a0", "#fff4d6", "#eaa548", "#a45f22")
ROE = ("#ff9a4a", "#ffc07e", "#f07a32", "#c85a20")
NUT = ("#e9b46c", "#f9dba4", "#cf9048", "#9c6228")
OIL = ("#f3c93c", "#fde88a", "#dfa825", "#b98518")
STONE = ("#7f8ca3", "#aab5c8", "#626e86", "#454f66")
PALM = ("#6cc465", "#a9e39c", "#4aa550", "#337c3d")
SIZE = (880, 860)  # of all the scallop's states: its hinge is at the top
RIBS = range(-120, 121, 16)


def rim(radius, degrees):
    return f"{radius * math.sin(math.radians(degrees)):.0f} {radius * math.cos(math.radians(degrees)):.0f}"


def outline(radius):
    waves = "".join(f"Q{rim(radius * 1.1, a + 8)} {rim(radius, a + 16)}" for a in RIBS[:-1])
    return f"M-50 {-radius * 0.95:.0f}L{rim(radius, -120)}{waves}L50 {-radius * 0.95:.0f}Z"


def strew(seed, count, rx, ry):
    """Places that fill an oval evenly, with a turn for each; the nearer ones last."""
    chance, places = random.Random(seed), []
    for i in range(count):
        far, angle = math.sqrt((i + 0.5) / count), i * 2.4 + seed + chance.uniform(-0.25, 0.25)
        places.append((round(rx * far * math.cos(angle)), round(ry * far * math.sin(angle)), chance.randrange(180)))
    return sorted(places, key=lambda place: place[1])


def valve(d, material):
    d.piece("M-180-396H180Q204-394 198-368L160-250H-160L-198-368Q-204-394-180-396Z", material, -200, 200, 8)
    d.line("M-170-366L-70-352M170-366L70-352M-160-326L-90-326M160-326L90-326", material[3], 5, 0.5)
    return d.piece(outline(396), material, -400, 400, 9)


def inside(d, material=PEARL):
    valve(d, SHELL).piece(outline(362), material, -380, 380, 0)
    d.line("".join(f"M{rim(240, a)}L{rim(350, a)}" for a in RIBS[1:-1]), material[3], 6, 0.55)
    return d.fill(oval(6, 16, 262, 244), material[2], 0.6).gleam(f"M{rim(316, -104)}Q{rim(350, -78)} {rim(316, -52)}", 12)


def meat(d, material=MEAT):
    d.piece("M150-120C290-40 270 170 110 232Q20 256-40 216Q120 180 150-120Z", ROE, -40, 260, 6)
    d.gleam("M214 20Q218 100 170 156", 9, 0.5)
    d.piece(oval(-14, 26, 184, 172), (material[2],) * 3 + material[3:], -190, 170).piece(oval(-18, 4, 178, 158), material, -190, 190, 0)
    d.line("M-110-50Q-120 20-96 80M-50-100Q-66 0-44 120M14-104Q4 10 20 122M80-70Q76 10 84 86", material[2], 5, 0.7)
    return d.gleam("M-152-30Q-136-104-64-126", 13, 0.85)


def onions(d, seed, count, rx, ry, size=19):
    for i, (x, y, _) in enumerate(strew(seed, count, rx, ry)):
        d.line(oval(x, y, size, size * 0.75), "#2f8a35", size * 0.85).line(oval(x, y - 1, size, size * 0.75), ("#6cc84e", "#a5e070")[i % 2], size * 0.5)
    return d


def nuts(d, seed, count, rx, ry, size):
    """Whole ones from a size of 40; smaller ones are broken."""
    whole, bit = oval(0, 0, size, round(size * 0.66)), f"M{-size} 0L{-size // 3} {-size * 0.7:g}L{size} {-size // 3}L{size // 2} {size * 0.7:g}Z"
    for i, (x, y, turn) in enumerate(strew(seed, count, rx, ry)):
        path, color = whole if size >= 40 else bit, NUT[i % 3 % 2]
        d.group(f"translate({x} {y}) rotate({turn // 2 - 45})", lambda d: d.line(path, NUT[3], max(4, size // 6)).fill(path, color))
        if size >= 40:
            d.line(f"M{x - 22} {y}q20-8 44 0", NUT[2], 4).gleam(f"M{x - 24} {y - 12}q10-8 22-8", 5)
    return d


def topping(d):
    d.fill("M-190-20Q-180-150-30-156Q130-170 176-40Q220 90 90 160Q-20 214-130 140Q-206 80-190-20Z", OIL[0], 0.72)
    return nuts(onions(d, 3, 11, 150, 130, 22), 5, 12, 150, 136, 21).gleam("M-160-40Q-146-110-80-132", 9)


def seared(d):
    meat(d, SEARED).line("M-150 70L-60-120M-70 136L46-124M30 140L120-60", "#8a4616", 20, 0.6)
    return nuts(onions(d, 3, 8, 170, 150, 27), 5, 8, 170, 156, 27)


def grilled(d):
    inside(d, ("#f8dcb4", "#fff1d4", "#e6b57c", "#c98f58")).fill(oval(6, 24, 268, 250), "#e08a2c", 0.85)
    for x, y, r in ((-214, 90, 16), (-150, 190, 12), (-200, -90, 11), (60, -186, 14)):
        d.line(oval(x, y, r), "#fff3c4", 6)
    return seared(d)


def scallops():
    d = valve(Drawing(*SIZE), SHELL)
    for i, a in enumerate(RIBS[:-1]):
        d.fill(f"M0-366L{rim(388, a + 3)}Q{rim(422, a + 8)} {rim(388, a + 13)}Z", SHELL[1], 0.75 if i % 2 else 0.45)
        d.line(f"M0-366L{rim(392, a)}", SHELL[3], 5, 0.5)
    for grown in (0.36, 0.58, 0.78):
        d.group(f"translate(0 {-366 * (1 - grown):.0f}) scale({grown})",
                lambda d: d.line(f"M{rim(396, -118)}A396 396 0 1 0 {rim(396, 118)}", "#fff0dc", 24, 0.4))
    d.gleam("M-90-280Q-220-200-280-90", 14, 0.5).save("lid")

    inside(Drawing(*SIZE)).save("shell")
    meat(inside(Drawing(*SIZE))).save("scallop")
    d = meat(inside(Drawing(*SIZE)))
    for x, y, turn in strew(2, 9, 270, 250):
        d.group(f"translate({x} {y}) rotate({turn})", lambda d: d.fill(
            "M-84 0Q-80-50-24-44Q20-72 58-36Q104-14 72 28Q40 66-10 46Q-70 60-84 0Z", "#a98a58", 0.72))
    for i, (x, y, _) in enumerate(strew(7, 80, 320, 300)):
        d.fill(oval(x, y, 5 + i % 3 * 2), ("#7d6238", "#dcc28c")[i % 2])
    d.line("M-270 130q40-60 80-10t80-10M90-190q30 50 70 20t60 40", "#4d8a4a", 20).save("scallop-sandy")
    topping(Drawing(*SIZE)).save("topping")
    grilled(Drawing(*SIZE)).save("scallop-grilled")
    seared(Drawing(580, 480)).save("bite")

    d = Drawing(900, 900).piece(oval(0, 0, 440), BLUE, -440, 440).fill(oval(0, 0, 392), "#f4fbff")
    for turn in (60, 180, 300):
        d.group(f"rotate({turn}) translate(0 206) scale(.52)", grilled)
    d.save("icon")


def mortar():
    d = Drawing(860, 760).piece(oval(0, 300, 250, 66), STONE, -250, 250, 9)
    d.piece("M-410-130C-410 170-250 310 0 310S410 170 410-130Z", STONE, -410, 410, 9)
    d.line("M-372 50Q0 300 372 50", STONE[1], 12, 0.7)
    for x, y, _ in strew(4, 26, 270, 70):
        d.fill(oval(x, y + 190, 6, 4), STONE[3], 0.45)
    d.piece(oval(0, -130, 410, 230), (STONE[1], "#d0d8e5", STONE[0], STONE[3]), -410, 410, 9)
    d.fill(oval(0, -130, 358, 190), STONE[3]).fill(oval(8, -106, 330, 162), STONE[2])
    d.gleam("M-370-196Q-320-290-170-322", 10, 0.6).save("mortar")
    for stage, (count, size) in enumerate(((24, 50), (44, 34), (80, 23), (150, 16))):
        d = Drawing(680, 340)
        if stage > 1:
            d.fill(oval(0, 4, 290, 128), NUT[0])
        nuts(d, stage, count, 268, 112, size).save(f"peanuts-{stage}")
    d = Drawing(240, 640).piece("M-46-250Q-74-310 0-312T46-250C40-100 104 90 108 220Q108 308 0 308T-108 220C-104 90-40-100-46-250Z",
                                WOOD, -100, 108, 9)
    d.line("M-40-216Q0-200 40-216M-42-180Q0-164 42-180", CORAL[0], 16).line("M20-80Q30 100 56 230M-6 60V250", WOOD[2], 5)
    d.gleam("M-26-100Q-44 60-72 210", 13, 0.55).save("pestle")


def oils():
    for name, count, rx, ry in (("oil-full", 30, 286, 104), ("oil-left", 7, 190, 62)):
        d = Drawing(680, 280).piece(oval(0, 0, rx, ry), OIL, -rx, rx, 4)
        onions(d, 1, count, rx - 34, ry - 22, 16).save(name)
    Drawing(680, 280).fill(oval(0, 0, 300, 108), OIL[0], 0.7).gleam("M-250-20Q-200-76-90-86", 9).save("sauce-1")
    onions(Drawing(680, 280), 2, 12, 180, 60, 17).save("sauce-2")
    onions(Drawing(680, 280), 6, 20, 270, 88, 17).save("sauce-3")
    onions(Drawing(140, 150).piece(oval(0, 0, 58, 68), OIL, -58, 58, 4), 1, 5, 34, 44, 12).save("spoonful")
    d = Drawing(180, 140).piece("M-78-30Q-70-66 0-62T78-30Q86 20 56 30Q44 70 24 36Q0 26-16 40Q-36 66-48 30Q-86 20-78-30Z", OIL, -80, 80, 5)
    nuts(onions(d, 1, 4, 52, 30, 13), 4, 4, 54, 30, 11).save("brushful")
    d = Drawing(640, 640).piece(oval(0, 0, 306), OIL, -306, 306, 6)
    nuts(onions(d, 1, 20, 260, 260, 26), 4, 26, 266, 266, 24).save("sauce-above")


def tools():
    d = Drawing(1800, 1300)
    for y in range(-520, 521, 260):
        d.piece(box(0, y, 1790, 252, 30), ("#8fd3dc", "#a9e2e6", "#79c2d0", "#4f9db0"), -900, 900, 8)
        d.line(f"M-520 {y - 40}q200 20 420 0M80 {y + 50}q240-24 460 4", "#6ab4c4", 6)
    d.save("table")

    d = Drawing(280, 540).piece("M-34-60H34L28 60H-28Z", STEEL, -34, 34).grip(30, 262, 46, CORAL)
    d.piece(oval(0, -140, 124), STEEL, -124, 124).piece(oval(0, -140, 96), BLUE, -96, 96, 5)
    for x, y, _ in strew(1, 19, 78, 78):
        d.fill(oval(x, y - 140, 8), "#eaf8ff")
    d.gleam("M-104-176Q-88-232-36-248", 8).save("shower")

    d = Drawing(560, 560).fill(oval(0, 0, 230), "#8fdcff", 0.4)
    for a in range(0, 360, 20):
        far = 250 if a % 40 else 205
        d.line(f"M{rim(110, a)}L{rim(far - 40, a)}", "#4db6f2", 18, 0.8).gleam(f"M{rim(120, a)}L{rim(far - 56, a)}", 6, 0.9)
        d.line(f"M{rim(far, a)}L{rim(far + 6, a)}", "#7fd2fb", 22)
    d.save("spray")

    d = Drawing(540, 640)
    leaf = "M0-308C110-250 258-190 258-40C258 90 120 150 0 130C-120 150-258 90-258-40C-258-190-110-250 0-308Z"
    d.piece(leaf, PALM, -258, 258, 0)
    for i in range(1, 7):
        d.group(f"translate(0 {100 - i * 15.5:g}) scale({i / 6.6:.2f})",
                lambda d: d.line(leaf, "#fff3c4" if i in (3, 5) else PALM[2], round(130 / i) if i in (3, 5) else round(40 / i)))
    d.line("".join(f"M0 110L{x} {y}" for x, y in ((-240, 10), (-226, -130), (-120, -230), (120, -230), (226, -130), (240, 10))), PALM[3], 4, 0.5)
    d.line(leaf, PALM[3], 14).piece("M0-200L16 120L32 280Q0 330-32 280L-16 120Z", WOOD, -30, 30).save("fan")
    # The air goes up to the embers on both sides.
    d = Drawing(840, 560)
    puffs = "".join(f"M{side * x} {y}q{side * -34}-50 0-100t0-100M{side * x - 30} {y - 172}L{side * x} {y - 204}L{side * x + 30} {y - 172}"
                    for side in (-1, 1) for x, y in ((330, 40), (384, 130)))
    d.line(puffs, "#f08a2c", 25).line(puffs, "#ffffff", 14)
    d.save("waft")


scallops()
mortar()
oils()
tools()
