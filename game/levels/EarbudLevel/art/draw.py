#!/usr/bin/env python3
"""Draws the case from all sides, its earbuds, its dirt and the desk. 100 units are one of the level."""
import random
import sys
from math import cos, radians, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from cleaning.draw import MUD, blob, drops, foam, in_oval, stains, star
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, STEEL, TEAL, WHITE, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
NAVY = ("#3d4a72", "#5b6a98", "#2c3658", "#1f2742")
WAX = ("#f2b82e", "#fcdc72", "#d3921f", "#9a6314")
LINT = ("#ddd8ea", "#f3f0fa", "#bdb4d4", "#8f84ad")
INK = ("#7a5fb0", "#9a84c8", "#5f4693", "#463272")
BODY = "M-250-40H250V60C250 170 190 210 100 210H-100C-190 210-250 170-250 60Z"
LID = "M-250-40V-60C-250-170-190-210-100-210H100C190-210 250-170 250-60V-40Z"


def sheet():
    """All views from the front share it."""
    return Drawing(560, 760)


def body(d):
    d.piece(BODY, TEAL, -250, 250, 8).fill("M-236 120C-200 190-150 186-100 186H100C170 186 226 160 246 60V90C236 176 180 206 100 206"
                                            "H-100C-170 206-216 180-236 120Z", TEAL[2], 0.7)
    return d.gleam("M-218 0V60Q-216 104-196 130", 14, 0.55).piece(box(0, -40, 508, 18, 8), YELLOW, -254, 254, 5)


def face(d, light):
    d.fill("M-62-31H62Q54 6 0 6T-62-31Z", TEAL[2]).fill(box(0, 76, 150, 44, 22), TEAL[3])
    for x in (-44, 0, 44):
        d.fill(oval(x, 76, 12), light)
    return d


def lint(d, places, r):
    """Pale puffs with a hair or two, unlike the brown film and the yellow wax below them."""
    rng = random.Random(1)
    for x, y in places:
        size, turn = r * rng.uniform(0.8, 1.15), rng.randint(0, 90)

        def puffs(grown, dx=0, dy=0):
            return "".join(oval(round(x + dx + cos(radians(turn + i * 72)) * size * 0.5), round(y + dy + sin(radians(turn + i * 72)) * size * 0.42),
                                round(size * (0.5 + i % 2 * 0.12) + grown)) for i in range(5))
        d.line(f"M{x - size * 1.3:.0f} {y + rng.randint(-9, 9)}q{size * 0.5:.0f} {rng.randint(-26, -12)} {size * 1.3:.0f} 0t{size * 1.2:.0f} -6", LINT[3], 3)
        for path, color in ((puffs(3), LINT[3]), (puffs(0), LINT[2]), (puffs(-2, -2, -3), LINT[0]), (puffs(-7, -4, -6), LINT[1])):
            for part in path.split("M")[1:]:
                d.fill("M" + part, color)
        d.line(f"M{x - size * 0.4:.0f} {y + size * 0.2:.0f}q{size * 0.4:.0f} {size * 0.4:.0f} {size * 0.8:.0f} -4", LINT[2], 3)
    return d


def shut():
    d = sheet().fill(oval(8, 206, 230, 26), "#000000", 0.14).piece(LID, TEAL, -250, 250, 8)
    return body(d.gleam("M-214-84Q-204-168-110-178H-50", 16, 0.6))


def bud(d):
    d.piece(oval(-52, -72, 30, 34), CORAL, -82, -22, 6).piece(box(22, 36, 56, 190, 28), WHITE, -6, 50)
    d.piece(oval(8, -68, 64, 62), WHITE, -56, 72).piece(oval(16, -68, 34), CORAL, -18, 50, 4).fill(star(16, -67, 19), "#ffffff")
    d.piece(box(22, 108, 56, 18, 5), YELLOW, -6, 50, 4).line("M22 30V66", STEEL[2], 8)
    return d


def from_the_front():
    d = face(shut(), TEAL[2])  # what it holds is printed on its lid
    for side in (-1, 1):
        d.group(f"translate({side * 42} -106) scale({side * 0.42} 0.42)", bud)
    d.save("case")
    d = face(shut(), "#c9ff7a")
    for x, y, r, color in ((-150, 100, 40, YELLOW[0]), (160, 40, 28, "#ffffff"), (150, 136, 20, PINK[1]), (-120, -110, 22, "#ffffff")):
        d.line(star(x, y, r), color, 8).fill(star(x, y, r), color)
    d.line("M70-96V-160L130-172V-108", "#ffffff", 11).fill(oval(54, -94, 21, 16) + oval(114, -106, 21, 16), "#ffffff").save("case-new")
    d = shut().piece(box(0, -40, 190, 66, 18), STEEL, -95, 95).line("M-90-40H90M-40-70V-10M40-70V-10", STEEL[3], 4)
    d.piece(oval(0, 70, 36), TEAL, -36, 36, 5).fill(box(0, 168, 84, 26, 13), NAVY[2]).line("M-22 168H22", STEEL[2], 6).save("case-back")
    # Few and large, so that the case shows between them.
    spots = [(-180, -90), (185, -80), (-120, 30), (130, 20), (-170, 120), (-40, 150), (80, 140), (190, 110)]
    d = stains(sheet().fill(box(0, 0, 470, 390, 150), MUD[1], 0.16), spots, 44)
    lint(d, [(-110, -140), (-205, 20), (120, -140), (30, 80)], 22).save("front-dirt")
    d = stains(sheet().fill(box(0, 0, 470, 390, 150), MUD[1], 0.16), spots + [(10, -120)], 44, 6)
    stains(d, [(-110, 100), (120, -130), (130, 90)], 40, 3, INK, 0.9).line("M-190-90q50-70 70-20t70-50", INK[2], 8).save("back-dirt")

    d = sheet().fill(oval(8, 206, 230, 26), "#000000", 0.14).piece(box(0, -200, 490, 260, 110), TEAL, -245, 245, 8)
    d.fill(box(0, -196, 440, 212, 90), CREAM[2]).fill(box(4, -190, 428, 198, 86), CREAM[0])
    d.fill(oval(-110, -200, 78, 66) + oval(110, -200, 78, 66), CREAM[2]).piece(box(0, -62, 496, 84, 40), CREAM, -248, 248)
    d.fill(oval(-110, -60, 84, 28) + oval(110, -60, 84, 28), NAVY[0]).save("open-back")
    face(body(sheet()), TEAL[2]).save("open-front")
    bud(Drawing(180, 280)).save("earbud")


def icon():
    """Both earbuds rise from the open case."""
    def case(d):
        d.piece(box(0, -170, 490, 220, 100), TEAL, -245, 245, 8).fill(box(0, -166, 440, 172, 80), TEAL[3])
        d.piece(box(0, -62, 496, 84, 40), CREAM, -248, 248).fill(oval(-110, -64, 84, 24) + oval(110, -64, 84, 24), NAVY[0])
        face(body(d), "#c9ff7a")
    d = Drawing(600, 600).group("translate(0 136) scale(0.74)", case)
    for side in (-1, 1):
        d.group(f"scale({side} 1) translate(158 -104) rotate(16) scale(1.42)", lambda d: bud(
            d.line(box(22, 36, 56, 190, 28) + oval(8, -68, 64, 62), NAVY[1], 12)))
    d.save("icon")


def from_above():
    """The tray lies across; the close-up shows the same pictures turned and enlarged."""
    def tray():
        return Drawing(520, 340)

    d = tray().fill(box(-6, 6, 490, 310, 124), "#000000", 0.15).piece(box(0, 0, 480, 300, 120), TEAL, -240, 240, 6)
    d.line(box(0, 0, 446, 266, 104), YELLOW[0], 8).piece(box(0, 0, 428, 248, 96), CREAM, -300, 300, 3)
    for side in (-1, 1):
        x = side * 108
        d.line(oval(x, 0, 76, 84), CREAM[2], 10).fill(oval(x, 0, 74, 82), NAVY[2]).fill(oval(x - 4, 4, 66, 74), NAVY[0])
        d.fill(oval(x - 8, 10, 46, 50), NAVY[1], 0.6).fill(oval(x + side * 18, -8, 30), NAVY[3])
        d.fill(oval(x + side * 18 - 10, -8, 6) + oval(x + side * 18 + 10, -8, 6), YELLOW[0])
    d.fill(oval(0, -84, 9), GREEN[0]).piece(oval(0, 76, 16), CREAM, -16, 16, 3).save("tray")
    lint(tray(), in_oval(0, 0, 190, 108, 17), 23).save("lint")
    stains(tray().fill(box(0, 0, 428, 248, 96), MUD[0], 0.2), in_oval(0, 0, 190, 105, 12), 15, 7, opacity=0.5).save("film")
    foam(tray(), in_oval(0, 0, 192, 108, 64), 29).save("suds")
    rng = random.Random(5)
    d = Drawing(170, 170)
    lumps = [(x, y, blob(x, y, 25, rng, 0.12)) for x, y in [(0, 0), *in_oval(0, 0, 50, 56, 8)]]
    for x, y, lump in lumps:
        d.line(lump, WAX[3], 6)
    for x, y, lump in lumps:
        d.fill(lump, WAX[0])
    for x, y, lump in lumps:
        d.fill(blob(x - 3, y - 4, 15, rng, 0.12), WAX[1], 0.8).fill(oval(x - 8, y - 9, 4), "#ffffff", 0.9)
    d.save("wax")
    stains(Drawing(260, 280), [(-70, -84), (-5, -102), (60, -100), (-88, 60), (-40, 98), (40, 102), (96, 30), (96, -40)], 21, 9).save("smears")

    def lid():
        return Drawing(520, 240)

    d = lid().fill(box(-6, 6, 490, 200, 90), "#000000", 0.15).piece(box(0, 0, 480, 190, 86), TEAL, -240, 240, 6)
    d.piece(box(0, 0, 436, 148, 68), CREAM, -300, 300, 3).fill(oval(-108, 0, 74, 52) + oval(108, 0, 74, 52), CREAM[2])
    d.piece(box(0, -98, 170, 36, 12), STEEL, -85, 85, 5).line("M-36-114V-82M36-114V-82", STEEL[3], 3).save("lid")
    stains(lid().fill(box(0, 0, 436, 148, 68), MUD[1], 0.3), in_oval(0, 0, 185, 50, 9), 28, 4).save("lid-dirt")
    drops(foam(lid(), in_oval(0, 0, 195, 58, 40), 31, 2), in_oval(0, 0, 180, 50, 8)).save("lid-suds")


def tools():
    d = Drawing(340, 440).piece("M-6-90H92L78 190Q76 214 44 214T10 190Z", PINK, -6, 92).piece(box(42, 30, 26, 64, 12), WHITE, 29, 55, 4)
    d.piece("M-130-180L40-208C180-216 180-40 40-48L-130-80Z", PINK, -130, 150).piece(box(-138, -130, 46, 124, 14), NAVY, -161, -115)
    d.piece(oval(62, -128, 50), WHITE, 12, 112, 5).line("M36-148H88M28-128H96M36-108H88", STEEL[2], 7).gleam("M-96-164L0-180", 10, 0.6)
    d.save("dryer")
    d = Drawing(300, 540).piece(box(0, 0, 270, 510, 44), NAVY, -135, 135).piece(box(0, 0, 236, 470, 30), TEAL, -300, 200, 0)
    d.fill(oval(0, -70, 86), TEAL[1]).fill(oval(-34, -34, 21, 16) + oval(34, -46, 21, 16), "#ffffff").line("M-16-36V-112L52-124V-48", "#ffffff", 12)
    d.line("M-84 80H84", TEAL[3], 9).line("M-84 80H-10", "#ffffff", 9).fill(oval(0, 150, 38), "#ffffff").fill("M-11 130L20 150L-11 170Z", TEAL[3])
    d.fill("M-78 136V164L-56 150ZM78 136V164L56 150Z", "#ffffff").gleam("M-104-210H-40", 8, 0.5).save("phone")
    d = Drawing(120, 500).piece(box(0, 0, 34, 360, 12), BLUE, -17, 17).piece(box(0, 30, 62, 170, 28), BLUE, -31, 31)
    d.line("M-16-10H16M-16 16H16M-16 42H16M-16 68H16", BLUE[2], 6)
    for turn in (0, 180):
        d.group(f"rotate({turn})", lambda d: d.piece("M0-244C56-244 48-160 20-136H-20C-48-160-56-244 0-244Z", WHITE, -42, 42)
                .line("M-26-206q24 14 52-4M-24-178q22 12 46-4", WHITE[2], 4))
    d.save("stick")


def grounds():
    """Each fills all that any screen shows."""
    d = Drawing(920, 1600).fill("M-460-800H460V800H-460Z", "#ffc9a3")
    for y in range(-800, 800, 200):
        d.fill(f"M-460 {y}H460v200H-460Z", "#ffffff", 0.14 if y % 400 else 0.03).line(f"M-460 {y}H460", "#eeac80", 4)
        d.line(f"M{y % 370 - 400} {y + 70}q120-16 260 0M{y % 290} {y + 140}q90 12 220-4", "#eeac80", 3, 0.6)
    d.fill(box(3, -83, 636, 640, 60), "#e59a6c").fill(box(0, -90, 636, 640, 60), "#fff1d8").line(box(0, -90, 596, 600, 44), "#ffd9ae", 6)

    def pad(d):
        d.fill(box(4, 6, 230, 280, 12), "#000000", 0.1).fill(box(0, 0, 230, 280, 12), "#fffaf0")
        d.line("".join(f"M-90 {y}H90" for y in range(30, 111, 20)), "#bcd3e8", 3)
        for x, y in ((-56, 100), (0, 80), (56, 90)):
            d.fill(oval(x, y, 13, 10), NAVY[1]).line(f"M{x + 11} {y}v-50", NAVY[1], 4)
    d.group("translate(-60 -600) rotate(-10)", pad)
    for turn in range(0, 360, 45):
        d.group(f"translate(170 -590) rotate({turn})", lambda d: d.piece("M0 0C-44-40-20-84 0-104C20-84 44-40 0 0Z", GREEN, -30, 30, 3))
    d.fill(oval(170, -590, 20), GREEN[1]).save("desk")

    d = Drawing(920, 1600).fill("M-460-800H460V800H-460Z", "#f7a98a")
    d.line("".join(f"M{x} -800V800" for x in range(-450, 460, 75)) + "".join(f"M-460 {y}H460" for y in range(-750, 800, 75)),
           "#ffffff", 3, 0.25).save("work-mat")


for draw in (from_the_front, icon, from_above, tools, grounds):
    draw()
