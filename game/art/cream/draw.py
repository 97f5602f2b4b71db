#!/usr/bin/env python3
"""Draws what both ice cream kitchens show, and lends them vessels, bowls and scatters in their own colours."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from tools.draw import BLUE, STEEL, WHITE, Drawing, box, oval, slab


def mix(color, other, share):
    pairs = ((int(color[i:i + 2], 16), int(other[i:i + 2], 16)) for i in (1, 3, 5))
    return "#" + "".join(f"{round(a + (b - a) * share):02x}" for a, b in pairs)


def tones(color, dark="#4a2418"):
    """A material from one colour."""
    return color, mix(color, "#ffffff", 0.38), mix(color, dark, 0.17), mix(color, dark, 0.45)


def put(d, x, y, draw, scale=1, turn=0):
    return d.group(f"translate({x:.0f} {y:.0f}) rotate({turn:.0f}) scale({scale:.2f})", draw)


def ball(d, x, y, rx, ry, material, edge=5):
    return d.piece(oval(x, y, rx, ry), material, x - rx, x + rx, edge)


def spots(count, rx, ry, seed, x=0, y=0):
    """Places spread evenly over an oval, from the back to the front, each with an angle."""
    dice, found = random.Random(seed), []
    for i in range(count):
        far, angle = math.sqrt((i + 0.5) / count), i * 2.4 + seed + dice.uniform(-0.3, 0.3)
        found.append((round(x + rx * far * math.cos(angle)), round(y + ry * far * math.sin(angle)), dice.randrange(360)))
    return sorted(found, key=lambda spot: spot[1])


def outline(points):
    return "M" + "L".join(f"{x:.0f} {y:.0f}" for x, y in points) + "Z"


def blob(x, y, rx, ry, waves=7, depth=0.07):
    turns = (i * math.tau / 120 for i in range(120))
    return [(x + rx * math.cos(a) * (1 + depth * math.sin(waves * a)),
             y + ry * math.sin(a) * (1 + depth * math.sin(waves * a))) for a in turns]


def frill(x, y, rx, ry, lobes=14):
    """The ruffled foot of a scoop."""
    turns = (i * math.tau / 260 for i in range(260))
    swell = lambda a: 22 * abs(math.sin(lobes * a / 2 - 1.3 * math.sin(2 * a)))
    return [(x + (rx + swell(a)) * math.cos(a), y + (ry + swell(a)) * math.sin(a)) for a in turns]


def spiral(rx, ry, turns, start=0.0, x=0, y=0):
    steps = int(turns * 40)
    return "M" + "L".join(f"{x + rx * i / steps * math.cos(start + i * math.tau / 40):.0f} "
                          f"{y + ry * i / steps * math.sin(start + i * math.tau / 40):.0f}" for i in range(2, steps))


# ---- Vessels are open, on a sheet of 360 by 500, and pour from (0, -215).

SHAPES = {  # outline, half the mouth, height of the label
    "carton": ("M-62-205H62L128-110V216Q128 238 106 238H-106Q-128 238-128 216V-110Z", 50, 60),
    "bottle": ("M-46-210H46V-140C46-90 124-80 124 10V196Q124 238 82 238H-82Q-124 238-124 196V10C-124-80-46-90-46-140Z", 54, 85),
    "jar": ("M-92-200H92V-160Q158-140 158-60V170Q158 238 90 238H-90Q-158 238-158 170V-60Q-158-140-92-160Z", 102, 45),
    "tin": ("M-134-190H134V204C134 250-134 250-134 204Z", 136, 35),
    "shaker": ("M-84-130H84L130 190Q136 238 88 238H-88Q-136 238-130 190Z", 0, 80),
    "jug": ("M-92-200H92C60-110 132-40 132 90Q132 238 50 238H-50Q-132 238-132 90C-132-40-60-110-92-200Z", 94, 80),
    "bag": ("M-104-195H104Q84-130 118-70Q170 90 146 206Q140 238 104 238H-104Q-140 238-146 206Q-170 90-118-70Q-84-130-104-195Z", 108, 70),
}


def vessel(shape, body, food, emblem, label="#fffaf0"):
    path, mouth, height = SHAPES[shape]
    d, body, food = Drawing(360, 500), tones(body), tones(food)
    if shape == "jug":
        handle = "M-76-130C-200-150-176 40-120 60"
        d.line(handle, body[3], 34).line(handle, body[1], 22)
    d.piece(path, body, -150, 150, 10)
    if shape == "carton":
        d.fill("M-62-205H62L128-110H-128Z", "#ffffff", 0.45).line("M-126-110H126", body[3], 5, 0.6)
        d.fill("M-128 180q32-30 64 0t64 0t64 0t64 0V216Q128 238 106 238H-106Q-128 238-128 216Z", "#ffffff", 0.85)
    elif shape == "tin":
        d.line("M-130-140Q0-96 130-140M-130 180Q0 224 130 180", "#ffe3a1", 14)
    elif shape == "bag":
        d.line("M-96-128Q0-98 96-128", "#fff1d0", 14).line("M-120 190l14 30M118 184l-12 34", body[3], 5, 0.5)
    elif shape == "shaker":
        d.piece("M-92-120V-150C-92-250 92-250 92-150V-120Q0-98-92-120Z", STEEL, -92, 92, 9)
        for x, y, _ in spots(7, 58, 26, 1, 0, -176):
            d.fill(oval(x, y, 7), STEEL[3])
    else:
        for x in range(-72, 73, 36):
            d.fill(oval(x, 206 - abs(x) // 9, 8), "#ffffff", 0.6)
    if mouth:
        ball(d, 0, -202, mouth, 14 + mouth // 6, WHITE if shape in ("carton", "bottle", "jar") else body, 9)
        d.fill(oval(0, -202, mouth - 13, 4 + mouth // 6), food[2]).fill(oval(3, -199, mouth - 20, mouth // 6), food[0])
    d.gleam(f"M-104 {height - 70 if shape != 'shaker' else 90}Q-112 {height + 20} -106 {height + 90}", 12, 0.5)
    d.line(oval(8, height, 92), body[3], 8, 0.5).fill(oval(8, height, 92), label)
    return put(d, 8, height, emblem, 1.25)


def drop(color):
    return lambda d: d.piece("M0-56C20-22 40-4 40 18A40 38 0 0 1-40 18C-40-4-20-22 0-56Z", tones(color), -40, 40, 5).gleam(
        "M-22 12Q-24 32-8 40", 7)


def glass(d):
    """Of milk."""
    d.piece("M-48-60H48L36 50Q0 66-36 50Z", tones("#a9d8f8"), -48, 48, 6)
    d.fill("M-39-24Q0-36 39-24L31 45Q0 56-31 45Z", "#ffffff").gleam("M-34-48L-30-30", 7)


def cubes(d):
    for x, y in ((-26, 20), (26, 24), (0, -24)):
        slab(d, x, y, 48, 46, 9, WHITE, 6)


def chocolate(d):
    for x, y in ((-23, -23), (23, -23), (-23, 23), (23, 23)):
        slab(d, x, y, 44, 44, 5, tones("#6f3d24"), 6).fill(box(x - 2, y - 2, 26, 26, 3), "#96603e")


def bowl(body, inside, rim, pattern):
    """On a sheet of 900 by 640; what it holds lies around (0, -92), on a sheet of 760 by 300."""
    d = Drawing(900, 640)
    ball(d, 0, 262, 200, 44, rim, 8)
    d.piece("M-420-110C-420 130-270 272 0 272S420 130 420-110Z", body, -420, 420, 10)
    pattern(d)
    d.gleam("M-372 40Q-340 130-270 184", 16, 0.45)
    ball(d, 0, -110, 424, 188, rim, 9)
    d.piece(oval(0, -110, 395, 163), (inside[0], inside[2], inside[1], inside[3]), -395, 395, 5)
    return d.fill(oval(0, -30, 220, 74), inside[1], 0.7).gleam("M200-222Q300-196 346-150", 12, 0.5)


def liquid(color, streak=None, turns=2.6):
    d, material = Drawing(760, 300), tones(color, "#7a4420")
    ball(d, 0, 0, 372, 143, material, 5)
    d.line(spiral(330, 120, turns, y=5), material[2], 16, 0.55).line(spiral(330, 120, turns), streak or material[1], 17, 0.9)
    return d.gleam("M-316-34Q-270-94-150-116", 11, 0.6)


def snowflake(d):
    for turn in range(0, 360, 60):
        put(d, 0, 0, lambda d: d.line("M0 0V-70M-19-60L0-42L19-60", "#ffffff", 12), 1, turn)


def main():
    Drawing.folder = Path(__file__).parent
    d = Drawing(280, 290)
    ball(d, 0, 8, 130, 130, ("#e9c6a6",) * 4, 0).fill(oval(0, -4, 130), "#fff8ee")
    put(ball(d, 0, -4, 108, 108, BLUE, 6), 0, -4, snowflake).gleam("M-84-40Q-68-80-30-94", 9, 0.6).save("chill-button")
    d = Drawing(700, 700)
    for start in (0, 2.1, 4.2):
        d.gleam(spiral(330, 330, 0.9, start), 26, 0.4)
    d.save("whirl")


if __name__ == "__main__":
    main()
