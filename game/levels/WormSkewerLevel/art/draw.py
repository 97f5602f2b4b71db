#!/usr/bin/env python3
"""Draws the pictures beside this file, all from the front and a little above. 100 units are one of the prop room."""
import sys
from math import cos, pi, sin
from pathlib import Path
from random import Random

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, PINK, STEEL, WHITE, YELLOW, Drawing, box, oval
from tools.food import grub

Drawing.folder = Path(__file__).parent
BARK = ("#7a4f3a", "#9a6a4a", "#573628", "#3c241c")
CANE = ("#8fcf52", "#c4ec88", "#5fa53c", "#3d7629")
STONE = ("#8d8fae", "#b9b8cf", "#676a8c", "#454868")
DIRTY = ("#eed8a6", "#f8e9c6", "#ccac74", "#7d5c36")
CLEAN = ("#fff0c6", "#fffdf0", "#f0cf8e", "#b98a48")
GRILLED = ("#f7b548", "#ffe29a", "#d67f26", "#5c2a0e")
PLACES = (-210, -30, 150, 330)  # of the worms along a skewer
SKEWER = (980, 270)
PICTURES = {}


def picture(name, width, height):
    def keep(paint):
        PICTURES[name] = (width, height, paint)
        return paint
    return keep


def at(d, x, y, paint, more=""):
    return d.group(f"translate({x:.0f} {y:.0f}) {more}".strip(), paint)


def glow(d, rx, ry, color, strength):
    d.gradients += 1
    d.lines += [f'<radialGradient id="g{d.gradients}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="{rx}">',
                f'<stop offset="0" stop-color="{color}" stop-opacity="{strength}"/>',
                f'<stop offset="1" stop-color="{color}" stop-opacity="0"/>', "</radialGradient>"]
    d.group(f"scale(1 {ry / rx:.2f})", lambda d: d.fill(oval(0, 0, rx), f"url(#g{d.gradients})"))


# ---- The worms


def worm(d, tones):
    d.group("scale(-0.94 1)", lambda d: grub(d, tones, "#8a4520" if tones is GRILLED else "#b8622e"))
    if tones is DIRTY:
        for x, y, r in ((-45, 18, 15), (-20, -24, 9), (18, 22, 18), (52, -14, 13)):
            d.fill(oval(x, y, r, r * 0.75), "#96703f", 0.75)
    if tones is GRILLED:
        d.line("M-34-40L-12 38M34-38L52 30", "#6b3412", 11, 0.7)


picture("worm-dirty", 240, 130)(lambda d: worm(d, DIRTY))
picture("worm", 240, 130)(lambda d: worm(d, CLEAN))


@picture("stick", *SKEWER)
def stick(d):
    d.piece("M-470-13H420L480 0L420 13H-470Z", CREAM, -900, 900, 6).piece(box(-400, 0, 160, 50, 20), CANE, -480, -320)
    d.line("M-430-24V24M-365-24V24", CANE[3], 6).gleam("M-460-12H-340", 6, 0.5)


def skewer(d, tones, places=PLACES):
    stick(d)
    for x in places:
        at(d, x, 0, lambda d: worm(d, tones), "rotate(90) scale(1.08 1.25)")


@picture("spices", *SKEWER)
def spices(d, places=PLACES):
    dice = Random(2)
    for x in places:
        d.fill(oval(x, 8, 54, 84), "#f0602c", 0.2)
        for i in range(26):
            r, a = ((i + 0.5) / 26) ** 0.5, i * 2.4
            color = ("#d92f23", "#d92f23", "#3f9a3a", "#fff6dc")[i % 4]
            d.fill(oval(round(x + 52 * r * cos(a)), round(8 + 84 * r * sin(a)), dice.randint(4, 8), 4), color)


def done(d, places=PLACES):
    skewer(d, GRILLED, places)
    spices(d, places)


picture("skewer", *SKEWER)(lambda d: skewer(d, CLEAN))
picture("skewer-grilled", *SKEWER)(lambda d: skewer(d, GRILLED))
picture("skewer-done", *SKEWER)(done)
picture("skewer-bitten", *SKEWER)(lambda d: done(d, PLACES[::3]))


# ---- The camp


def pine(d, color):
    d.fill(box(0, -20, 30, 60, 4), color)
    for top, half, foot in ((-420, 70, -270), (-340, 100, -160), (-250, 130, -40)):
        d.fill(f"M0 {top}Q{half // 2} {foot - 50} {half} {foot}Q0 {foot + 25} {-half} {foot}Q{-half // 2} {foot - 50} 0 {top}Z", color)


@picture("camp", 1800, 640)
def camp(d):
    d.fill("M-900 220V0Q-650-150-400 40Q-120-130 150 50Q520-170 900 20V220Z", "#444b8f")
    for i, x in enumerate(range(-840, 900, 140)):
        at(d, x, 225, lambda d: pine(d, ("#24466a", "#2b5876")[i % 2]), f"scale({0.45 + abs(x) / 1500 + i % 3 * 0.07:.2f})")
    d.fill("M-900 200Q0 170 900 200V250Q0 280-900 250Z", "#2f6070")

    def tent(d):
        glow(d, 330, 110, "#ffd27a", 0.5)
        d.line("M0-250L-240 10M130-240L330-10", "#d8d2ea", 4)
        d.fill("M0-250L140-240L280-14L160 10Z", "#d9703c").fill("M0-250Q70-90 165 10H-165Q-70-90 0-250Z", "#ffa552")
        d.fill("M0-190Q25-70 80 10H-80Q-25-70 0-190Z", "#fff0a8").line("M0-270V-240", "#fbeccd", 10)

    at(d, -250, 225, tent, "scale(0.95)")


@picture("light", 1400, 1100)
def light(d):
    glow(d, 700, 550, "#ffc46b", 0.6)


@picture("sky", 1800, 900)
def sky(d):
    dice = Random(7)
    d.fill("M-900-450H900V450H-900Z", "#262b60")
    at(d, 0, 420, lambda d: glow(d, 1100, 560, "#7a68b8", 0.8))
    for _ in range(110):
        d.fill(oval(dice.randint(-890, 890), dice.randint(-440, 330), dice.randint(2, 6)), "#fff6d8", 0.7)

    def moon(d):
        glow(d, 150, 150, "#fff6c8", 0.35)
        d.fill("M20-76A78 78 0 1 0 72 32A62 62 0 0 1 20-76Z", "#fff3bd")

    at(d, 190, 160, moon, "scale(0.87)")


@picture("firefly", 80, 80)
def firefly(d):
    glow(d, 40, 40, "#eaff8a", 0.7)
    d.fill(oval(0, 0, 7), "#fbffd0")


@picture("blanket", 1160, 600)
def blanket(d):
    def x(share, y):
        return round(share * (500 + (y + 270) / 9))

    d.fill("M-500-255H500L566 292H-560Z", "#10203a", 0.3)
    for i in range(-14, 15):
        d.line(f"M{x(i / 14.3, 270)} 265v26", "#d9b8d8", 9)
    d.line("M-500-270H500L560 270H-560Z", "#6d3f86", 14).fill("M-500-270H500L560 270H-560Z", "#7f4c98")
    for share in (-0.8, -0.4, 0, 0.4, 0.8):
        d.fill(f"M{x(share - 0.08, -270)} -270H{x(share + 0.08, -270)}L{x(share + 0.08, 270)} 270H{x(share - 0.08, 270)}Z", "#e58fc0", 0.2)
    for y in (-180, -10, 170):
        d.fill(f"M{x(-1, y - 35)} {y - 35}H{x(1, y - 35)}L{x(1, y + 35)} {y + 35}H{x(-1, y + 35)}Z", "#e58fc0", 0.2)
        d.line(f"M{x(-1, y + 70)} {y + 70}H{x(1, y + 70)}", "#ffd98c", 4, 0.35)


@picture("stump", 1100, 860)
def stump(d):
    d.fill(oval(10, 190, 535, 235), "#10203a", 0.35)
    d.piece("M-500-80V90Q-505 180-535 225Q-450 255-400 280Q-200 395 0 385Q220 395 400 280Q460 250 535 225Q505 180 500 90V-80Z", BARK, -500, 500)
    for x in range(-440, 480, 88):
        d.line(f"M{x} {-60 + 330 * (1 - (x / 500) ** 2) ** 0.5:.0f}q10 40 0 85", BARK[3], 8, 0.5)
    d.fill(oval(0, -80, 503, 332), "#5e3b2c").fill(oval(0, -82, 478, 310), "#a9714a").fill(oval(-8, -88, 445, 284), "#b98154")
    for r in (380, 300, 215, 135, 60):
        d.line(oval(-10, -86, r, round(r * 0.63)), "#96603c", 6, 0.6)


@picture("bamboo", 940, 130)
def bamboo(d):
    """One half of the cane, split along its length."""
    d.line("M-455 56V-20Q-455-56-420-56H420Q455-56 455-20V56Z", CANE[3], 8)
    d.fill("M-455 56V-20Q-455-56-420-56H420Q455-56 455-20V56Z", CANE[0]).fill(box(0, -42, 860, 22, 10), CANE[2], 0.6)
    d.fill(box(0, 12, 880, 30, 14), CANE[1], 0.7)
    for x in (-290, 0, 290):
        d.line(f"M{x} -56q14 50 14 110", CANE[3], 16).line(f"M{x - 7} -56q14 50 14 110", "#e6f5b0", 8)


@picture("coconut", 960, 760)
def coconut(d):
    d.piece("M-455-70C-455 220-250 365 0 365S455 220 455-70Z", ("#6fb544", "#a3d868", "#478a35", "#2c5f26"), -455, 455)
    for x in range(-390, 420, 52):
        d.line(f"M{x} {-60 + 290 * (1 - (x / 460) ** 2) ** 0.5:.0f}q{-x // 30} 50 {-x // 7} {105 - abs(x) // 12}", "#c4ec88", 5, 0.5)
    d.line(oval(0, -70, 455, 295), "#2c5f26", 8).fill(oval(0, -70, 455, 295), "#d9c07e").fill(oval(0, -72, 430, 272), "#fffaf0")
    d.fill(oval(0, -70, 388, 238), "#d9cbb8").fill(oval(0, -54, 376, 220), "#5c3c2c").fill(oval(10, -40, 330, 185), "#6e4a34")
    for i in range(46):
        r, a = (i / 46) ** 0.5, i * 2.4
        d.line(f"M{350 * r * cos(a):.0f} {-52 + 200 * r * sin(a):.0f}l{14 * cos(i):.0f} {9 * sin(i):.0f}", "#a97c50", 6)


@picture("basin", 1000, 760)
def basin(d):
    d.fill(oval(14, 190, 440, 185), "#10203a", 0.3)
    d.piece("M-480-50C-470 220-280 345 0 345S470 220 480-50Z", CORAL, -480, 480)
    for x in range(-360, 400, 120):
        d.fill(oval(x, round(-20 + 325 * (1 - (x / 520) ** 2) ** 0.5), 13), "#fff3e0")
    d.piece(oval(0, -50, 485, 315), WHITE, -485, 485).fill(oval(0, -50, 455, 288), "#9dbbd6")
    d.fill(oval(0, -34, 440, 268), "#4aa6d8").fill(oval(12, -22, 390, 232), "#62bce6").gleam("M-385-110Q-320-230-150-268", 11, 0.6)


@picture("foam", 1000, 760)
def foam(d):
    d.fill(oval(0, -40, 420, 255), "#f3e3f6")
    for i in reversed(range(85)):
        r, a, size = (i / 85) ** 0.5, i * 2.4, 28 + i * 11 % 26
        x, y = round(402 * r * cos(a)), round(-42 + 242 * r * sin(a))
        d.fill(oval(x, y, size), ("#e3c9ee", "#cfdcf5", "#f7cfe4")[i % 3]).fill(oval(x - 3, y - 4, size - 6), "#fffbff")


@picture("soap", 220, 420)
def soap(d):
    d.piece(box(0, -160, 90, 80, 18), WHITE, -45, 45).piece("M-50-125H50Q100-100 100-40V165Q100 200 65 200H-65Q-100 200-100 165V-40Q-100-100-50-125Z", PINK, -100, 100)
    d.fill(box(0, 50, 150, 170, 40), "#fffaf5").gleam("M-78-50V-10", 12)
    for x, y, r in ((-20, 70, 34), (30, 20, 22), (36, 88, 14)):
        d.fill(oval(x, y, r), "#8fd3f4").fill(oval(x - r // 3, y - r // 3, r // 4), "#ffffff")


@picture("spice", 240, 400)
def spice(d):
    d.piece(box(0, 45, 210, 290, 50), ("#e2492f", "#f98a5e", "#b8301f", "#7f1f16"), -105, 105).gleam("M-80-50V120", 12, 0.5)
    d.piece("M-92-95V-130Q-92-188 0-188T92-130V-95Z", STEEL, -92, 92).fill(box(8, 55, 130, 150, 30), "#fff3d6")
    for x, y in ((-45, -148), (0, -160), (45, -148), (-22, -124), (22, -124)):
        d.fill(oval(x, y, 8), "#566678")
    d.fill("M18 10Q56 20 40 66T-32 112Q6 76 2 40Q2 14 18 10Z", "#e23428").line("M22 12q0-16 14-18", "#3f9a3a", 10)


@picture("shower", 260, 3000)
def shower(d):
    """Its head lies in the middle of the box, and its hose reaches below any screen."""
    hose = "M0 300C0 520 90 560 60 820S-40 1200 0 1490"
    d.line(hose, BLUE[3], 46).line(hose, BLUE[0], 34).gleam(hose, 7, 0.4)
    d.piece(box(0, 190, 76, 290, 32), YELLOW, -38, 38).line("M-22 220H22M-22 250H22M-22 280H22", YELLOW[2], 8)
    d.piece("M-112-30Q-100 70-36 100H36Q100 70 112-30Z", YELLOW, -112, 112).piece(oval(0, -30, 114, 56), STEEL, -114, 114)
    for i in range(16):
        d.fill(oval(round(90 * (i / 16) ** 0.5 * cos(i * 2.4)), round(-30 + 40 * (i / 16) ** 0.5 * sin(i * 2.4)), 7, 5), "#566678")


@picture("jets", 360, 260)
def jets(d):
    for i in range(-3, 4):
        d.line(f"M{i * 24} 120Q{i * 30} 10 {i * 52} {-110 + abs(i) * 14}", "#4ab4f0", 15, 0.7)
        d.line(f"M{i * 24} 120Q{i * 30} 10 {i * 52} {-110 + abs(i) * 14}", "#eaf9ff", 6)


@picture("hearth", 1100, 820)
def hearth(d):
    d.fill(oval(0, 50, 545, 350), "#10203a", 0.35).fill(oval(0, 0, 470, 310), "#2c2434")
    for turn in (20, -24, 90, 55, -58):
        def log(d):
            d.piece(box(0, 0, 640, 96, 44), BARK, -320, 320).line("M-220-16H-40M30 18H230", BARK[3], 7, 0.6)
            d.fill(oval(280, 0, 30, 42), "#d9a66c").line(oval(280, 0, 13, 20), "#a9714a", 5)
        d.group(f"scale(1 0.78) rotate({turn})", log)
    for i in sorted(range(17), key=lambda i: sin(i * 2 * pi / 17)):
        x, y = round(450 * cos(i * 2 * pi / 17)), round(315 * sin(i * 2 * pi / 17))
        d.piece(box(x, y, 160 + i % 3 * 10, 124, 58), STONE, x - 85, x + 85).fill(oval(x - 22, y - 28, 38, 15), "#ffffff", 0.22)


def bars(d, color, width, opacity=1):
    for x in range(-360, 400, 90):
        half = round(268 * (1 - (x / 425) ** 2) ** 0.5)
        d.line(f"M{x} {-20 - half}v{2 * half}", color, width, opacity)
    d.line(oval(0, -20, 425, 268), color, width + 6, opacity)


@picture("grate", 1100, 820)
def grate(d):
    bars(d, "#4b5670", 14)
    bars(d, "#cdd8e6", 7)


picture("soot", 1100, 820)(lambda d: bars(d, "#3a2418", 10, 0.85))


@picture("flame", 200, 300)
def flame(d):
    tongue = "M8-145C20-70 92-30 92 55C92 115 45 145 0 145S-92 115-92 55C-92 15-72-15-56-40Q-46-10-30-4C-40-60-20-110 8-145Z"
    for size, color in ((1, "#ff6a33"), (0.74, "#ffab38"), (0.44, "#fff0a0")):
        at(d, 0, 140 * (1 - size), lambda d: d.fill(tongue, color), f"scale({size})")


@picture("candle", 300, 300)
def candle(d):
    d.fill(oval(6, 105, 140, 42), "#10203a", 0.3).line(oval(112, 60, 28), YELLOW[2], 14).piece(oval(0, 90, 122, 44), YELLOW, -122, 122)
    d.piece("M-58-90V80Q0 116 58 80V-90Z", CREAM, -58, 58).fill(oval(0, -90, 58, 22), CREAM[1])
    d.line("M-36-80v50M20-76v28", CREAM[1], 18).line("M0-92v-30", "#3c241c", 8)


@picture("icon", 900, 800)
def icon(d):
    d.fill(oval(0, 0, 395), "#343a72")
    for x, y in ((-230, -240), (-90, -330), (200, -270), (310, -130), (-330, -90)):
        d.fill(oval(x, y, 9), "#fff0a8")
    for x, y, size in ((-130, 210, 1), (130, 210, 1), (0, 170, 1.45)):
        at(d, x, y, flame, f"scale({size})")
    for x, y in ((-20, -150), (10, 70)):
        at(d, x, y, done, "rotate(-14) scale(0.86)")


for name, (width, height, paint) in PICTURES.items():
    drawing = Drawing(width, height)
    paint(drawing)
    drawing.save(name)
