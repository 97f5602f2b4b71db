#!/usr/bin/env python3
"""What goes with roast meat: garlic in all its states, rosemary, tomatoes, and the look of meat itself."""
import math
import sys
from pathlib import Path
from random import Random

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from tools.draw import Drawing, box, oval

RAW = ("#e2505a", "#f37f7f", "#c73a4b", "#96283a")
FAT = ("#fdeadb", "#fff8f0", "#f3cfba", "#cf9482")
ROAST = ("#a95a2c", "#cf8341", "#84401f", "#552610")
CRUST = ("#e5a553", "#f7cd84", "#c47d34", "#70391a")
SKIN = ("#f6ecf0", "#ffffff", "#ddc6d8", "#9c7c9c")
CLOVE = ("#fff3c4", "#fffdf0", "#f0d98f", "#b8964a")
HERB = ("#4f9f58", "#86cc7c", "#37804a", "#245c38")
TOMATO = ("#ee4a3a", "#ff8468", "#cf3029", "#96211f")


def blob(x, y, rx, ry, seed, points=9, wobble=0.16):
    """A closed, uneven curve."""
    dice = Random(seed)
    corners = []
    for i in range(points):
        turn, reach = math.tau * i / points, 1 + dice.uniform(-wobble, wobble)
        corners.append((x + math.cos(turn) * rx * reach, y + math.sin(turn) * ry * reach))
    middles = [((a + c) / 2, (b + e) / 2) for (a, b), (c, e) in zip(corners, corners[1:] + corners[:1])]
    curves = "".join(f"Q{a:.0f} {b:.0f} {c:.0f} {e:.0f}" for (a, b), (c, e) in zip(corners, middles))
    return f"M{middles[-1][0]:.0f} {middles[-1][1]:.0f}{curves}Z"


def strewn(count, rx, ry, seed, x=0, y=0):
    """Places all over an oval, evenly, from the back to the front, each with an angle."""
    dice = Random(seed)
    places = []
    for i in range(count):
        reach, turn = math.sqrt((i + 0.5) / count), i * 2.4 + dice.uniform(-0.35, 0.35)
        places.append((round(x + math.cos(turn) * rx * reach), round(y + math.sin(turn) * ry * reach), dice.randrange(180)))
    return sorted(places, key=lambda place: place[1])


def put(d, draw, x=0, y=0, angle=0, scale=1):
    return d.group(f"translate({x} {y}) rotate({angle}) scale({scale})", draw)


def specks(d, places, color, size, opacity=1):
    return d.fill("".join(oval(x, y, size + turn % 3, size) for x, y, turn in places), color, opacity)


def bits(d, places, size, material=CLOVE):
    for x, y, turn in places:
        path = box(0, 0, size + turn % 7, size, size // 3)
        put(d, lambda d: d.line(path, material[3], size / 5).fill(path, material[turn % 3]), x, y, turn)
    return d


def sear(d, x, y, rx, ry, gap, width):
    """The crossed marks of the grill, within an oval."""
    for side, opacity in ((1, 0.8), (-1, 0.5)):
        for step in range(-3, 4):
            away = step * gap
            if abs(away) < 0.9:
                half = math.sqrt(1 - away * away)
                ends = [(x + side * (away + way) * 0.707 * rx, y + (away - way) * 0.707 * ry) for way in (-half, half)]
                d.line("M" + "L".join(f"{a:.0f} {b:.0f}" for a, b in ends), "#45200e", width, opacity)


def clove(d, material=CLOVE):
    d.piece("M14-104C30-60 66-20 62 36C58 92 6 108-26 96C-72 76-66 10-36-30C-18-54 0-76 14-104Z", material, -64, 64)
    d.line("M12-76C26-20 30 40 4 88", material[2], 5).gleam("M-28 0Q-44 30-34 58", 9, 0.9)


def bulb(d):
    d.piece("M-46 150L-56 186L-22 170L-8 194L12 170L46 188L42 150Z", CRUST, -60, 90)
    d.piece("M-30-190L-4-176L28-194C26-110 190-96 196 40C198 130 110 170 0 168C-110 170-198 130-196 40"
            "C-190-96-26-110-30-190Z", SKIN, -170, 200, 9)
    for side in (-1, 1):
        d.line(f"M{side * 8}-140C{side * 30}-60 {side * 104} 30 {side * 40} 164", SKIN[3], 6, 0.6)
        d.line(f"M{side * 40}-96C{side * 130}-40 {side * 170} 70 {side * 100} 152", SKIN[3], 6, 0.5)
        d.line(f"M{side * 104} 10Q{side * 118} 70 {side * 84} 124M{side * 18} 40Q{side * 22} 100 {side * 12} 140", "#c48ec0", 8, 0.5)
    d.gleam("M-120-36Q-164 6-164 56", 14, 0.95)


def rosemary(d):
    d.line("M0 170Q-10 0 4-150", "#7a5a34", 10)
    for y in range(120, -160, -34):
        for angle in (-42 - y % 11, 40 + y % 13):
            put(d, lambda d: d.piece("M0 0Q-15-44 0-84Q15-44 0 0Z", HERB, -9, 9, 4), -3, y, angle, 1 + y / 700)
    put(d, lambda d: d.piece("M0 0Q-13-30 0-60Q13-30 0 0Z", HERB, -9, 9, 4), 3, -140)


def tomato(d):
    d.piece(oval(0, 0, 50, 47), TOMATO, -50, 50, 6).gleam("M-32-6Q-30-24-16-30", 8)
    d.line("M6-14l-18-4M6-14l4-18M6-14l19 0M6-14l8 16M6-14l-11 13", HERB[2], 7)


def garlic():
    put(Drawing(420, 420), bulb).save("garlic")
    three = ((-125, 10, -24), (125, 14, 22), (0, -6, 0))
    for name, material in (("garlic-cloves", SKIN), ("garlic-peeled", CLOVE)):
        d = Drawing(440, 320)
        for x, y, angle in three:
            put(d, lambda d: clove(d, material), x, y, angle, 1.1)
        d.save(name)
    for name, count, size in (("garlic-cracked", 9, 84), ("garlic-chopped", 26, 48)):
        bits(Drawing(440, 320), strewn(count, 160, 100, 3), size).save(name)
    d = Drawing(440, 320).piece(blob(0, 8, 185, 128, 5), CLOVE, -400, 150)
    bits(d, strewn(85, 175, 120, 4), 25).save("garlic-minced")


if __name__ == "__main__":
    Drawing.folder = Path(__file__).parent
    garlic()
    put(Drawing(180, 420), rosemary).save("rosemary")
