#!/usr/bin/env python3
"""Draws the band's cellar, its instruments and its trash. 100 units are one of the level; y points down."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, STEEL, TEAL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
RED = ("#ee4b55", "#ff8d88", "#c93247", "#8a2036")
BRASS = ("#ffc83d", "#fff0ae", "#e59a1f", "#a36612")
ORANGE = ("#ff9440", "#ffbd7d", "#ec7426", "#a84c16")
DARK = ("#40395a", "#5f5780", "#2f2945", "#1f1b30")
BROWN = ("#8a5236", "#a96c48", "#6e3d28", "#4a281a")
CARD = ("#dcae78", "#efcd9f", "#c4915a", "#8c6035")
FITTING = ("#7f8db5", "#a9b5d6", "#5f6c96", "#1a2140")
LIGHTS = ("#ff7fb5", "#ffdd66", "#6fe8e0", "#b69bff")


def disc(d, x, y, r, material, edge=5, ry=None):
    return d.piece(oval(x, y, r, ry), material, x - r, x + r, edge)


def around(count, r, start=0):
    turns = (math.radians(start + 360 * i / count) for i in range(count))
    return [(round(r * math.sin(a), 1), round(-r * math.cos(a), 1)) for a in turns]


def star(x, y, r, points=5, inner=0.48):
    corners = zip(around(points, r), around(points, r * inner, 180 / points))
    return "M" + "L".join(f"{x + a:.1f} {y + b:.1f}" for pair in corners for a, b in pair) + "Z"


def rod(d, path, width=5, material=STEEL):
    d.line(path, material[3], width + 4).line(path, material[0], width)


def fade(d, path, color, top, bottom, first, last):
    """One colour, whose opacity changes downwards."""
    d.gradients += 1
    d.lines += [f'<linearGradient id="g{d.gradients}" gradientUnits="userSpaceOnUse" x1="0" y1="{top}" x2="0" y2="{bottom}">',
                f'<stop offset="0" stop-color="{color}" stop-opacity="{first}"/>',
                f'<stop offset="1" stop-color="{color}" stop-opacity="{last}"/>', "</linearGradient>"]
    d.fill(path, f"url(#g{d.gradients})")


# ---- The instruments

def drum(d):
    rod(d, "M-52 50L-74 80M52 50L74 80", 6)
    disc(d, 0, 0, 78, RED)
    disc(d, 0, 0, 66, STEEL, 3)
    disc(d, 0, 0, 61, CREAM, 0)
    for turn in range(0, 360, 45):
        d.group(f"rotate({turn + 22})", lambda d: slab(d, 0, -72, 10, 19, 4, STEEL, 3))
    d.line(star(0, 3, 48), TEAL[2], 7).fill(star(0, 3, 48), TEAL[0])
    d.fill("M0 0C10 0 19 12 16 19C12 26 6 21 0 21S-12 26-16 19C-19 12-10 0 0 0Z", "#ffffff")
    d.fill(oval(-18, -1, 5, 6) + oval(-7, -11, 5.5, 7) + oval(7, -11, 5.5, 7) + oval(18, -1, 5, 6), "#ffffff")
    d.gleam("M-50-20Q-42-42-20-50", 5)


def shell(d, top, bottom, half):
    def band(a, b, w):
        return f"M{-w} {a}V{b}A{w} 15 0 0 0 {w} {b}V{a}A{w} 15 0 0 1 {-w} {a}Z"
    d.piece(band(top, bottom, half), RED, -half, half, 5).gleam(f"M{-half + 20} {top + 24}V{bottom}", 7, 0.35)
    for x, sag in ((-0.82, 7), (-0.3, 14), (0.3, 14), (0.82, 7)):
        rod(d, f"M{x * half:.0f} {top + sag}V{bottom + sag - 3}", 2)
        slab(d, round(x * half), (top + bottom) / 2 + sag, 8, 16, 4, STEEL, 3)
    d.piece(band(bottom - 5, bottom + 2, half + 2), STEEL, -half, half, 3)
    d.piece(band(top, top + 7, half + 2), STEEL, -half, half, 3)
    disc(d, 0, top, half + 2, STEEL, 3, 16)
    disc(d, 0, top, half - 4, CREAM, 0, 12)


def snare(d):
    rod(d, "M0 0V66M0 34L-36 68M0 34L36 68M0 18L-28 2M0 18L28 2", 6)
    slab(d, 0, 32, 16, 13, 4, DARK, 3)
    shell(d, -44, -8, 49)
    rod(d, "M-18-44L40-68M20-44L-36-69", 4, WOOD)


def tom(d):
    rod(d, "M-48-10V44L-52 68M48-10V44L52 68M0 30V60", 5)
    shell(d, -52, 28, 47)


def cymbal(d):
    def plate(d):
        disc(d, 0, 4, 62, BRASS, 5, 23)
        for r in (50, 38, 26):
            d.line(oval(0, 3, r, r * 0.35), BRASS[2], 2)
        d.fill("M0 0L-52-7L-34-14ZM0 2L52 16L32 23Z", "#ffffff", 0.55)
        d.piece("M-16 2C-14-18 14-18 16 2Q0 9-16 2Z", BRASS, -16, 16, 3)
        slab(d, 0, -16, 10, 12, 3, RED, 3)
    d.group("rotate(10)", plate)


def tambourine(d):
    disc(d, 0, 0, 40, PINK)
    disc(d, 0, 0, 29, CREAM, 3)
    for x, y in around(6, 13):
        d.fill(oval(x, y, 7), TEAL[0])
    d.fill(oval(0, 0, 7), YELLOW[2])
    for x, y in around(6, 38, 30):
        disc(d, x, y, 9, BRASS, 3).fill(oval(x, y, 2.5), BRASS[3])


def amp(d):
    rod(d, "M-22-54Q-20-66 0-66T22-54", 5, DARK)
    slab(d, -38, 63, 20, 10, 3, DARK, 3)
    slab(d, 38, 63, 20, 10, 3, DARK, 3)
    slab(d, 0, 3, 116, 118, 13, ORANGE)
    slab(d, 0, -36, 96, 22, 5, WHITE, 3)
    for x in (-36, -18, 0, 18):
        d.fill(oval(x, -36, 6.5), DARK[0]).line(f"M{x} -36l{x / 12 + 1:g} -4", "#ffffff", 2)
    d.fill(oval(37, -36, 4.5), RED[0])
    slab(d, 0, 17, 96, 70, 7, CARD, 3)
    d.line("".join(f"M{x} -15V49" for x in range(-42, 43, 7)), CARD[1], 2, 0.7)
    disc(d, 0, 17, 29, DARK, 4).line(oval(0, 17, 20), DARK[1], 3)
    disc(d, 0, 17, 9, STEEL, 0).gleam("M-53-10V40", 3, 0.5)


def sax(d):
    rod(d, "M0 60V78M-28 86L0 76L28 86", 5, DARK)
    rod(d, "M-42-80L-30-77", 7, DARK)
    rod(d, "M-30-77Q-10-76-11-54", 9, BRASS)
    d.piece("M-19-58H-3L0 34Q4 46 10 34L10 0Q9-10 4-18L48 4Q38 8 37 20L35 44C32 82-28 82-28 40Z", BRASS, -28, 44, 5)
    d.group("rotate(27 27 -8)", lambda d: disc(d, 27, -8, 26, BRASS, 4, 12).fill(oval(27, -8, 19, 7), BRASS[3]))
    d.line("M-26 42L0 36M10 38L35 44", BRASS[3], 3, 0.6).gleam("M-16 54Q-8 66 6 65", 4).gleam("M18 12V28", 4)
    rod(d, "M-24-40L-30 26", 2, BRASS)
    for i in range(5):
        disc(d, -11 - i * 0.6, -42 + i * 16, 6, WHITE, 3)


def neck(d, bottom, head):
    for y in (-124, -113, -102):
        rod(d, f"M-18 {y}H18", 4)
    d.piece(f"M-8-96H8L10 {bottom}H-10Z", BROWN, -10, 10, 4)
    d.piece("M-13-130Q0-136 13-130L12-100L8-92H-8L-12-100Z", head, -13, 13, 4)
    d.line("".join(f"M-8 {y}H8" for y in range(-84, bottom, 13)), CREAM[2], 1.6)


def guitar(d):
    d.piece("M-30-12C-44-6-42 22-34 42C-28 58-52 72-50 100C-48 140 48 140 50 100C52 74 28 60 34 44C42 26 42 6 32 4"
            "C24 4 26 28 10 26H-10C-26 24-20-14-30-12Z", TEAL, -50, 50, 5)
    d.piece("M-12 30H12Q26 34 30 22Q30 36 24 48C22 66 42 82 38 104Q30 112 18 94H-14C-28 84-14 60-18 44Z", WHITE, -20, 60, 0)
    neck(d, 40, WOOD)
    for y in (54, 74):
        slab(d, 0, y, 26, 9, 4, DARK, 2)
    slab(d, 0, 99, 28, 11, 3, STEEL, 3)
    d.line("M-5-110V98M0-120V98M5-110V98", "#ffffff", 1.1, 0.85).gleam("M-41 90Q-42 112-26 120", 5, 0.6)
    d.fill(oval(25, 84, 4) + oval(31, 98, 4), ORANGE[0])


def acoustic(d):
    body = "M0-8C46-10 44 24 35 44C32 58 54 70 53 98C50 142-50 142-53 98C-54 70-32 58-35 44C-44 24-46-10 0-8Z"
    d.piece(body, ORANGE, -53, 53, 5)
    d.group("translate(0 9) scale(0.84 0.86)", lambda d: d.piece(body, YELLOW, -70, 60, 0))
    d.fill("M10 36Q32 50 26 72Q14 80 2 60Z", RED[2]).line(oval(0, 44, 20), TEAL[2], 4).fill(oval(0, 44, 16), BROWN[3])
    neck(d, 28, ORANGE)
    slab(d, 0, 96, 44, 11, 5, BROWN, 2)
    d.line("M-5-110V96M0-120V96M5-110V96", "#ffffff", 1.1, 0.85).gleam("M-38 88Q-40 108-26 116", 5, 0.6)


def keys(d):
    slab(d, 0, 0, 166, 68, 11, PINK)
    slab(d, 0, 12, 148, 36, 3, WHITE, 3)
    for i in range(1, 12):
        x = round(-74 + i * 148 / 12, 1)
        d.line(f"M{x} -5V29", WHITE[3], 1.5)
        if i % 7 not in (0, 3):
            d.fill(box(x, 5, 8, 22, 2), DARK[2])
    slab(d, 0, -20, 44, 15, 3, DARK, 0).line("M-16-20l5-4l6 8l6-8l6 8l5-4h4", LIGHTS[2], 2)
    for x, material in ((-66, YELLOW), (-50, TEAL), (-34, WHITE)):
        disc(d, x, -20, 5.5, material, 2)
    d.line("M36-25H70M36-20H70M36-15H70", PINK[3], 2)


def record(d):
    slab(d, 0, 0, 98, 112, 6, WHITE)
    slab(d, 0, 0, 82, 96, 2, RED, 2)
    disc(d, 0, -8, 34, BRASS, 3).line(oval(0, -8, 27) + oval(0, -8, 20), BRASS[2], 1.6)
    d.fill("M0-8L-29-24L-17-36ZM0-8L29 8L17 20Z", "#ffffff", 0.55).fill(oval(0, -8, 11), TEAL[2]).fill(oval(0, -8, 2.5), "#ffffff")
    slab(d, 0, 37, 40, 10, 2, BRASS, 0)


def ball(d):
    d.line(oval(0, -58, 6), STEEL[2], 4)
    disc(d, 0, 6, 58, ("#8d8fc4",) * 3 + ("#62659c",))
    dice = random.Random(4)

    def at(row, column):
        up, side = math.radians(row * 20 - 90), math.radians(column * 20 - 90)
        return f"{58 * math.cos(up) * math.sin(side):.1f} {6 + 58 * math.sin(up):.1f}"
    tones = ("#ffffff", "#eef4ff", "#d5e2fa", "#b9c8f0", "#a3abe0")
    for row in range(9):
        for column in range(9):
            tone = tones[max(0, min(4, (row + column) // 3 - dice.randrange(2)))]
            corners = ((0.06, 0.06), (0.06, 0.94), (0.94, 0.94), (0.94, 0.06))
            d.fill("M" + "L".join(at(row + a, column + b) for a, b in corners) + "Z",
                   dice.choice(("#ffb7d6", "#a5f0ea", "#ffeaa3")) if dice.random() < 0.22 else tone)
    d.fill(star(-24, -18, 21, 4, 0.22), "#ffffff")


# ---- The trash

def can(d):
    d.piece("M-19-28H19L25-20V2L17 10L25 18V42L19 49H-19L-25 42V6L-18-4L-25-12V-20Z", BLUE, -25, 25, 5)
    slab(d, 0, 48, 40, 6, 3, STEEL, 3).line("M-18-4L-8-8M17 10L10 18", BLUE[3], 2.5).gleam("M-18 16V36", 4)
    d.fill(oval(0, 12, 14), "#ffffff").fill(oval(0, 12, 11.5), YELLOW[0])
    d.line("".join(f"M0 12l{x} {y}" for x, y in around(6, 11)), "#ffffff", 1.6)
    disc(d, 0, -28, 20, STEEL, 4, 7).fill(oval(3, -28, 8, 3.5), DARK[0])
    rod(d, "M3-29L7-47L27-50", 4, RED)
    d.line("M4-35l1-3M12-48h2M21-49h1", "#ffffff", 4)


def banana(d):
    d.piece("M-6-6C-14 14-30 22-50 12C-44 36-8 36 4 10Z", YELLOW, -60, 10, 5)
    d.piece("M8-6C16 12 32 18 50 8C46 34 10 36-2 10Z", YELLOW, -10, 50, 5)
    d.piece("M-4-30H6C18-12 22 16 2 38C-20 20-16-12-4-30Z", YELLOW, -16, 18, 5)
    slab(d, 1, -33, 10, 10, 3, BROWN, 3).line("M1-14Q4 6 2 24", YELLOW[2], 3)
    d.fill(oval(-6, 6, 3) + oval(8, -4, 2) + oval(-30, 24, 2.5) + oval(32, 21, 3), BROWN[1])


def paper(d):
    d.piece("M-34-10L-22-30L-2-28L12-36L30-22L29-6L37 10L22 30L4 28L-12 35L-30 20L-28 6Z", WHITE, -34, 37, 5)
    d.fill("M29-6L8 2L4 28L22 30L37 10ZM-22-30L-8-8L-28 6L-34-10Z", WHITE[2])
    d.line("M-22-30L-8-8L8 2L29-6M-8-8L-28 6M8 2L4 28M12-36L6-16L-8-8M-14 12L-12 35", WHITE[3], 2.2)
    d.line("M-6 14V0M20-14V-24", DARK[1], 2).fill(oval(-9, 14, 4, 3) + oval(17, -14, 4, 3), DARK[1])


def core(d):
    d.line("M0-26Q0-36 7-41", BROWN[0], 5)
    d.piece("M-22-16Q-4 2-22 22H22Q4 2 22-16Z", CREAM, -20, 20, 5)
    d.piece("M-28-14C-28-34-8-34 0-28C8-34 28-34 28-14Q20-18 14-12Q6-18 0-12Q-8-18-14-12Q-20-18-28-14Z", RED, -28, 28, 4)
    d.piece("M-27 21C-24 42-8 40 0 37C8 40 24 42 27 21Q20 25 14 19Q6 25 0 19Q-8 25-14 19Q-20 25-27 21Z", RED, -27, 27, 4)
    d.fill(oval(-4, 2, 2.5, 4.5) + oval(4, 6, 2.5, 4.5), BROWN[2])


def pizza(d):
    d.piece("M-40-2L-46-40L14-42L22-32L28-41L46-38L40-2Z", CARD, -46, 46, 5).fill(oval(-12, -22, 12, 8) + oval(14, -16, 6, 4), CARD[2])
    d.piece("M-40-2H40L52 28V38H-52V28Z", CARD, -52, 52, 5).fill("M-36 2H36L45 26H-45Z", CARD[1]).line("M-52 28H52", CARD[3], 2.5)
    d.fill(oval(14, 15, 18, 7), ORANGE[1]).fill(oval(22, 13, 4, 2.5) + oval(6, 18, 3, 2), RED[0])
    rod(d, "M-32 19Q-28 7-10 7", 7, WOOD)


def trash_bin(d):
    d.piece(oval(8, -58, 54, 34), GREEN, -46, 62, 5).fill(oval(8, -56, 42, 25), GREEN[2])
    d.piece("M-60-32L-48 78Q0 100 48 78L60-32Z", GREEN, -60, 60, 5)
    d.line("M-42-2L-36 70M42-2L36 70", GREEN[2], 5).gleam("M-51-8L-47 34", 4, 0.5)
    disc(d, 0, -32, 63, STEEL, 5, 22).fill(oval(0, -32, 54, 16), "#234a37").fill(oval(4, -26, 42, 9), "#173326")

    def arrow(d):
        d.line("M-12-10L0-24L8-13", "#ffffff", 6).fill("M1-8L17-2L17-19Z", "#ffffff")
    for turn in (0, 120, 240):
        d.group(f"translate(0 36) rotate({turn})", arrow)
    slab(d, 0, 86, 40, 10, 4, STEEL, 4)


# ---- The cellar

def bricks(d):
    d.fill(box(0, 0, 300, 240, 0), "#27345a")
    dice = random.Random(2)
    for row in range(8):
        tones = [dice.choice(("#33446f", "#364876", "#30406a", "#3a4d7c")) for _ in range(4)]
        for column in range(5):
            d.fill(box(-150 + 37.5 * (row % 2) + 75 * column, -105 + 30 * row, 71, 26, 4), tones[column % 4])


BULBS = [(x, round(-400 + 42 * math.sin(math.pi * (x % 225) / 225))) for x in range(-428, 450, 45)]
SPOTS = ((-150, -14, 0), (150, 14, 2))


def stage(d):
    fade(d, "M-450-90H450V40H-450Z", "#161d3a", -90, 40, 0, 0.5)
    d.fill("M-450 35H450V155H-450Z", "#a8683f").line("M-450 58H450M-450 86H450M-450 119H450", "#8f5533", 2.5)
    d.fill("M-450 28H450V40H-450Z", "#1f2747")
    d.fill("M-180 50H180L212 146H-212Z", "#6a3f86").line("M-172 58H172L198 138H-198Z", "#9068ad", 4)
    d.fill("M-450 155H450V202H-450Z", "#4a2f4f").fill("M-450 152H450V163H-450Z", "#dba069")
    for x in range(-420, 450, 60):
        d.fill(oval(x, 182, 8), "#35203a").fill(oval(x, 182, 5.5), "#c79a6a")


def room(d):
    fade(d, "M-450-790H450V-380H-450Z", "#161d3a", -790, -380, 0.8, 0)
    d.fill("M-450 200H450V790H-450Z", "#f3dcc0")
    rows = (200, 246, 302, 370, 452, 552, 672, 800)
    for row, (far, near) in enumerate(zip(rows, rows[1:])):
        a, b = 70 + (far - 200) * 0.14, 70 + (near - 200) * 0.14
        d.fill("".join(f"M{i * a:.0f} {far}h{a:.0f}L{(i + 1) * b:.0f} {near}h{-b:.0f}Z"
                       for i in range(-8 + row % 2, 8, 2)), "#e9c9ab")
    fade(d, "M-450 200H450V260H-450Z", "#4a2f4f", 200, 260, 0.35, 0)
    # The rug is a record.
    d.fill(oval(4, 404, 272, 148), "#4a2f4f", 0.15).fill(oval(0, 396, 270, 146), "#a79bc9")
    for r in (250, 222, 194, 166, 138):
        d.line(oval(0, 396, r, round(r * 0.54)), "#9789bd", 4)
    d.fill("M0 396L-232 334L-152 282ZM0 396L232 458L152 510Z", "#ffffff", 0.14)
    d.fill(oval(0, 396, 92, 50), "#f2b3bd").fill(oval(0, 396, 10, 6), "#f3dcc0")
    stage(d)
    d.line("M" + "L".join(f"{x} {-410 + 42 * math.sin(math.pi * (x % 225) / 225):.0f}" for x in range(-450, 451, 15)), "#1a2140", 3)
    for i, (x, y) in enumerate(BULBS):
        d.fill(oval(x, y, 7, 9), LIGHTS[i % 4], 0.55)
    d.line("M-300-790V-570M300-790V-570M0-540V-478", "#7f8db5", 4)
    d.line("M-450-570" + "l25 36l25-36" * 18, "#6b79a3", 5).line("M-450-570H450M-450-534H450", "#8f9dc4", 8)
    for x, turn, light in SPOTS:
        def lamp(d):
            d.piece("M-18-18Q0-32 18-18L27 32H-27Z", FITTING, -27, 27, 4)
            disc(d, 0, 32, 28, DARK, 3, 11).fill(oval(0, 33, 22, 7), LIGHTS[light], 0.6)
        d.line(f"M{x} -534V-510", "#8f9dc4", 7).group(f"translate({x} -496) rotate({turn})", lamp)
    # Shelf, pegs and the cymbal's stand.
    d.line("M-150-228v14M-30-228v14", "#1a2140", 7)
    slab(d, -90, -231, 184, 11, 4, WOOD, 3)
    for x, y in ((-255, -284), (255, -284)):
        slab(d, x, y, 40, 12, 5, WOOD, 3)
    disc(d, 146, -158, 5, WOOD, 3)
    d.line("M-136-92L-192-20V84M-192 60L-210 92M-192 60L-172 92", "#9aa8c6", 5)
    # The switch's pipe runs up to the truss.
    rod(d, "M-150-172H-188Q-200-172-200-184V-530", 6, (FITTING[2],) + FITTING[1:])
    for y in (-205, -330, -460):
        d.fill(box(-200, y, 18, 7, 3), FITTING[0])
    # Only wide screens show the curtains.
    for side in (1, -1):
        def curtain(d):
            d.fill("M350-790H450V150H372Q366 20 396-60Q340-200 350-790Z", "#a83255")
            d.line("M380-790Q374-240 412-60Q394 30 398 146M420-790Q416-240 430-60V146", "#87264a", 9).line("M396-60H450", BRASS[2], 11)
        d.group(f"scale({side} 1)", curtain)


def light(d):
    for x, turn, color in SPOTS:
        d.group(f"translate({x} -496) rotate({turn})", lambda d: (
            fade(d, "M-22 33H22L104 650Q0 690-104 650Z", LIGHTS[color], 33, 680, 0.6, 0.06), d.fill(oval(0, 33, 22, 7), "#ffffff")))
    for i, (x, y) in enumerate(BULBS):
        color = LIGHTS[i % 4]
        d.fill(oval(x, y, 22), color, 0.16).fill(oval(x, y, 14), color, 0.3).fill(oval(x, y, 7, 9), color).fill(oval(x, y, 3.5, 5), "#ffffff")
    for x in range(-420, 450, 60):
        d.fill(oval(x, 182, 15), LIGHTS[1], 0.3).fill(oval(x, 182, 7), "#fff6cf")


def specks(d):
    dice = random.Random(7)
    for ring in range(1, 9):
        for x, y in around(ring * 5, ring * 58, dice.randrange(60)):
            d.fill(oval(x, y, 2.5 + ring * 0.6), dice.choice(LIGHTS), 0.5)


def switch(d):
    """In the steel of lamps and truss, and screwed on: what is colourful here can be carried."""
    slab(d, 0, 0, 48, 58, 5, FITTING, 4)
    for x, y in ((-17, -22), (17, -22), (-17, 22), (17, 22)):
        d.fill(oval(x, y, 2.6), FITTING[3])
    d.fill(box(0, 0, 24, 38, 5), FITTING[3]).fill(box(0, 0, 19, 33, 3), FITTING[1]).fill(box(0, 8, 19, 17, 3), "#dfe6f7")
    d.fill(oval(0, 8, 4.5), LIGHTS[1])


def icon(d):
    d.fill(box(0, 0, 440, 400, 44), "#364876")
    for x, color in ((-130, 0), (130, 2)):
        fade(d, f"M{x - 14} -200h28L{x * 0.5 + 130} 130h-260Z", LIGHTS[color], -200, 130, 0.7, 0.1)
    d.fill("M-220 120H220V156A44 44 0 0 1 176 200H-176A44 44 0 0 1-220 156Z", "#c98852").line("M0-198V-170", STEEL[2], 4)
    for place, draw in (("0 -116) scale(0.95", ball), ("-150 -66) rotate(-14) scale(0.88", guitar),
                        ("150 -66) rotate(14) scale(0.88", acoustic), ("-140 108", snare), ("140 108", tom),
                        ("0 84) scale(1.2", drum)):
        d.group(f"translate({place})", draw)


for draw, size in {drum: (166, 172), snare: (110, 148), tom: (116, 148), cymbal: (132, 64), tambourine: (100, 100),
                   amp: (124, 144), sax: (108, 184), guitar: (108, 272), acoustic: (112, 272), keys: (172, 76),
                   record: (104, 118), ball: (124, 136), can: (68, 112), banana: (108, 84), paper: (80, 80),
                   core: (64, 90), pizza: (110, 92), trash_bin: (134, 192), bricks: (300, 240), room: (900, 1580),
                   light: (900, 1000), specks: (960, 960), switch: (54, 64), icon: (440, 400)}.items():
    drawing = Drawing(*size)
    draw(drawing)
    drawing.save(draw.__name__.replace("_", "-"))
