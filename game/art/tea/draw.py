#!/usr/bin/env python3
"""Draws what the tea-making levels share: leaves, the drying tray, the pan. They draw their own with its helpers."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from tools.draw import CORAL, STEEL, WOOD, Drawing, box, oval

FRESH = ("#7cc94f", "#b4e67a", "#57a83e", "#2f7532")
DEEP = ("#3f9650", "#66b864", "#2f7d46", "#1f5c38")
DRIED = ("#a3a648", "#cfcb72", "#7f8636", "#535a26")
CANE = ("#f3d9a0", "#fdf0cb", "#dfb873", "#a87a3c")


def polar(radius, degrees, squash=1):
    return round(radius * math.cos(math.radians(degrees))), round(radius * squash * math.sin(math.radians(degrees)))


def at(d, x, y, angle, scale, draw):
    return d.group(f"translate({x:.0f} {y:.0f}) rotate({angle:.0f}) scale({scale:.2f})", draw)


def leaf(d, x, y, angle, length, tones):
    def draw(d):
        shape = "M0-50C30-26 30 24 0 50C-30 24-30-26 0-50Z"
        d.line(shape, tones[3], 6).fill(shape, tones[0]).fill("M0-50V50C-30 24-30-26 0-50Z", tones[1], 0.7)
        d.line("M0-34V56M0-6L12-20M0-6L-12-20M0 18L14 2M0 18L-14 2", tones[2], 3)
    at(d, x, y, angle, length / 100, draw)


def curl(d, x, y, angle, length, tones):
    """A leaf that heat has rolled up."""
    def draw(d):
        shape = "M6-50C26-30 4-12 17 8C24 26 6 42-8 50C-2 32-22 22-15 0C-22-22-2-32 6-50Z"
        d.line(shape, tones[3], 6).fill(shape, tones[0]).line("M3-34C-12-14-2-4-6 12", tones[1], 6)
        d.line("M10-22Q2-8-10-6M12 10Q4 24-6 26", tones[2], 4)
    at(d, x, y, angle, length / 100, draw)


def strew(d, count, rx, ry, length, tones, kind=leaf, x=0, y=0):
    """Evenly over an oval, from its rim inwards."""
    chance = random.Random(count)
    for i in reversed(range(count)):
        dx, dy = polar(rx * math.sqrt((i + 0.5) / count), i * 137.5, ry / rx)
        kind(d, x + dx, y + dy, chance.uniform(0, 360), length * chance.uniform(0.85, 1.15), tones)
    return d


def blossom(d, x, y, size, petal="#ffffff", heart="#ffd04d"):
    for i in range(5):
        dx, dy = polar(size * 0.55, i * 72 - 90)
        d.fill(oval(x + dx, y + dy, round(size * 0.46)), petal)
    d.fill(oval(x, y, round(size * 0.32)), heart)


def crown(d, x, y, rx, ry, count, tones=DEEP):
    """A bush's foliage, whose leaves point outwards."""
    d.fill(oval(x, y, rx, ry), tones[3])
    chance = random.Random(count)
    for i in reversed(range(count)):
        dx, dy = polar(rx * math.sqrt((i + 0.5) / count), i * 137.5, ry / rx)
        shade = (tones[2], tones[0], tones[3], tones[3]) if dy + dx * 0.3 > ry * 0.3 else tones
        leaf(d, x + dx, y + dy, math.degrees(math.atan2(dx, ry * 0.7 - dy)) + chance.uniform(-25, 25), 125, shade)


def leaves():
    d = Drawing(80, 124, food=FRESH)
    leaf(d, 0, 0, 0, 100, FRESH)
    d.save("leaf")
    d = Drawing(150, 150, food=FRESH).line("M0 66V0", FRESH[3], 9)
    for x, y, angle, length in ((0, -26, 0, 76), (-32, 14, -52, 84), (32, 14, 52, 84)):
        leaf(d, x, y, angle, length, FRESH)
    d.save("shoot")
    for name, kind in (("dried", leaf), ("roasted", curl)):
        d = Drawing(160, 160, food=DRIED)
        for x, y, angle in ((-30, -12, -35), (32, -6, 25), (0, 26, 80)):
            kind(d, x, y, angle, 98, DRIED)
        d.save(name)
    for name, tones, kind, count in (("spread", FRESH, leaf, 120), ("spread-dried", DRIED, curl, 150)):
        d = Drawing(860, 860, food=tones).fill(oval(0, 0, 365 if kind is leaf else 310), tones[3])
        strew(d, count, *[365 if kind is leaf else 325] * 2, 108, tones, kind).save(name)
    d = Drawing(480, 480).fill(oval(12, 18, 200), "#5a3a1a", 0.25).fill(oval(0, 0, 150), FRESH[3])
    strew(strew(d, 30, 165, 165, 112, DEEP), 16, 105, 105, 112, FRESH, x=-10, y=-14).save("heap")


def yard():
    d = Drawing(1040, 1040, body=CORAL).fill(oval(8, 16, 500), "#40201a", 0.2)
    d.piece(oval(0, 0, 490), CORAL, -490, 490, 9).fill(oval(0, 0, 440), CANE[2]).fill(oval(6, 8, 428), CANE[0])
    for way in (45, -45):
        rows = [(v, round(math.sqrt(420**2 - v * v))) for v in range(-400, 401, 50)]
        at(d, 4, 6, way, 1, lambda d: [d.line(f"M{-w} {v}H{w}", CANE[1 if way < 0 else 2], 9, 0.8) for v, w in rows])
    d.line(oval(0, 0, 440), CORAL[3], 7)
    for i in range(20):
        at(d, 0, 0, i * 18, 1, lambda d: d.line("M-8-486L-2-444M8-486L14-444", CANE[1], 9))
    d.save("tray")

    d = Drawing(480, 480).fill(oval(8, 14, 222), "#40201a", 0.18).piece(oval(0, 0, 218), CANE, -218, 218, 6)
    d.fill(oval(0, 0, 186), CANE[2]).line(oval(0, 0, 186), CANE[3], 4)
    for i in range(28):
        at(d, 0, 0, i * 360 / 28, 1, lambda d: d.line("M-6-214L6-190", CANE[3], 4, 0.6))
    for i in range(24):
        blossom(d, *polar(150 * math.sqrt((i + 0.5) / 24), i * 137.5), 34, ("#fffaf0", "#ffdbe8")[i % 2])
    d.save("blossoms")

    d = Drawing(300, 500, body=CORAL).piece(box(0, -30, 36, 240, 10), WOOD, -18, 18).grip(30, 244, 40, CORAL)
    for x in range(-116, 117, 58):
        d.piece(f"M{x - 13}-150V-224Q{x}-256 {x + 13}-224V-150Z", STEEL, x - 13, x + 13)
    d.piece(box(0, -146, 286, 54, 24), CORAL, -143, 143).gleam("M-116-156H40", 9, 0.5).save("rake")

    d = Drawing(2400, 3000).fill("M-1200-1500H1200V1500H-1200Z", "#ffd45e", 0.2)
    for i in range(9):
        at(d, -170, -710, -58 + i * 13, 1, lambda d: d.fill("M0 0L-110 2200H110Z", "#fff08a", 0.62))
    for radius, color, opacity in ((190, "#fff3a8", 0.7), (140, "#ffc41f", 1), (108, "#ffe14d", 1)):
        d.fill(oval(-170, -710, radius), color, opacity)
    d.save("sunlight")


def stove():
    d = Drawing(1040, 860, body=CORAL)
    for side in (-1, 1):
        handle = f"M{side * 380}-105C{side * 530}-120 {side * 530} 120 {side * 380} 105"
        d.line(handle, CORAL[3], 52).line(handle, CORAL[0], 38)
    d.piece(oval(0, 0, 412), CORAL, -412, 412, 9).fill(oval(0, 0, 380), "#8391a3")
    for i, color in enumerate(("#aab6c4", "#c3cdd8", "#d6dee6", "#e3e9ef")):
        d.fill(oval(6 + i * 4, 8 + i * 4, 364 - i * 62), color)
    d.gleam("M330 60A335 335 0 0 1 120 318", 14, 0.6).gleam("M-376-120A396 396 0 0 1-150-366", 10, 0.6).save("pan")

    d = Drawing(1100, 1100)
    for color, reach in (("#f4602e", 1), ("#ffa22e", 0.93), ("#ffe36e", 0.86)):
        for i in range(26):
            at(d, 0, 0, i * 360 / 26, reach * (1 if i % 2 else 0.95),
               lambda d: d.fill("M-50-380C-70-460-6-480 8-545C50-490 64-440 50-380Z", color))
    d.save("flames")


if __name__ == "__main__":
    Drawing.folder = Path(__file__).parent
    leaves()
    yard()
    stove()
