#!/usr/bin/env python3
"""Draws the eggs region by region, the pencils and the basket, and prints the regions' places for level.json.

100 units are one of the level."""
import random
import sys
from math import cos, pi, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CREAM, GREEN, TEAL, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
RED = ("#f75c72", "#fd9fab", "#dd3f59", "#a82841")
VIOLET = ("#9a6fe0", "#c7abf5", "#7d50c8", "#583599")
WICKER = ("#d99a52", "#f0c283", "#b97a38", "#875222")
COCOA = ("#8a5236", "#b57a55", "#6b3b26", "#4a2718")
ORANGE = ("#ff9a3d", "#ffc07a", "#f07f22", "#c25e12")
PENCILS = {"red": RED, "yellow": YELLOW, "green": GREEN, "blue": BLUE, "violet": VIOLET}
INK = "#76584a"


def path(*rings):
    return "".join("M" + " ".join(f"{x:.1f} {y:.1f}" for x, y in ring) + "Z" for ring in rings)


def around(x, y, radius, steps):
    """A ring whose radius depends on the angle from straight up."""
    angles = [2 * pi * i / steps for i in range(steps)]
    return [(x + radius(a) * sin(a), y - radius(a) * cos(a)) for a in angles]


def star(x, y, r):
    return around(x, y, lambda a: r * (0.75 + 0.25 * cos(5 * a)), 10)


def blossom(x, y, r, petals=5, steps=40):
    return around(x, y, lambda a: r * (0.62 + 0.38 * abs(cos(petals * a / 2)) ** 0.7), steps)


def heart(x, y, r):
    turns = [2 * pi * i / 48 for i in range(48)]
    return [(x + r * sin(t) ** 3, y - r * (13 * cos(t) - 5 * cos(2 * t) - 2 * cos(3 * t) - cos(4 * t) + 2) / 16)
            for t in turns]


# Each pencil has a sign as well as a colour.
SIGNS = {
    "red": lambda y: path(heart(0, y, 17)),
    "yellow": lambda y: path(star(0, y + 1, 20)),
    "green": lambda y: f"M0 {y - 17}L17 {y + 12}H-17Z",
    "blue": lambda y: f"M0 {y - 19}C22 {y + 6} 12 {y + 17} 0 {y + 17}S-22 {y + 6} 0 {y - 19}Z",
    "violet": lambda y: f"M0 {y - 19}L16 {y}L0 {y + 19}L-16 {y}Z",
}

# ---- Eggs

SHELL = [(195 * sin(t) * (1 - 0.13 * cos(t)) / 1.008, -250 * cos(t)) for t in (2 * pi * i / 160 for i in range(160))]


def holds(rings, point):
    x, y = point
    return sum((ay > y) != (by > y) and x < ax + (y - ay) * (bx - ax) / (by - ay)
               for ring in rings for (ax, ay), (bx, by) in zip(ring, ring[1:] + ring[:1])) % 2 == 1


def border(y, wave):
    """A line across the shell, from left to right. It sags, as on a round thing."""
    return [p for p in ((x, y + wave(x) - x * x / 1500) for x in range(-200, 201)) if holds([SHELL], p)]


def band(upper, lower):
    """The shell between two borders; without one it reaches the egg's end."""
    def side(half, end):
        top, bottom = upper[end][1] if upper else -999, lower[end][1] if lower else 999
        return [p for p in half if top < p[1] < bottom]

    def sparse(line):
        return [p for p in line if p[0] % 5 == 0 or p in (line[0], line[-1])]

    return sparse(upper or []) + side(SHELL[:80], -1) + sparse(lower or [])[::-1] + side(SHELL[80:], 0)


def zigzag(x):
    return abs(x % 70 - 35) - 17


def wave(x):
    return 12 * cos(x * pi / 45)


def scallop(x):
    return 24 * abs(cos(x * pi / 70)) - 12


def dot(d, x, y):
    d.fill(oval(x, y, 11), "#ffffff", 0.9)


def daisy(d, x, y):
    d.fill(path(blossom(x, y, 25)), "#ffffff").fill(oval(x, y, 8), YELLOW[0])


def spark(d, x, y):
    d.fill(path(star(x, y, 17)), "#ffffff", 0.9)


def bead(d, x, y):
    d.fill(oval(x, y, 12), ORANGE[0]).fill(oval(x, y, 5), "#ffffff")


def row(y, gap, count):
    return [(x, round(y - x * x / 1500)) for x in (gap * (i - (count - 1) / 2) for i in range(count))]


def wreath(y, radius, count):
    return [(round(x), round(y)) for x, y in around(0, y, lambda a: radius, count)]


def designs():
    """For each egg its regions: the pencil, the outline with its holes, and the pattern that colouring brings out."""
    a, b, c = border(-125, zigzag), border(-15, zigzag), border(135, scallop)
    yield [("blue", [band(None, a)], dot, row(-170, 56, 4) + row(-214, 56, 1)),
           ("yellow", [band(a, b)], bead, row(-70, 70, 5)),
           ("red", [band(b, c)], daisy, row(62, 74, 5)),
           ("green", [band(c, None)], dot, row(194, 52, 5))]
    a, b = border(-145, scallop), border(160, zigzag)
    petals, middle = blossom(0, 8, 128, 6, 120), around(0, 8, lambda a: 47, 40)
    yield [("violet", [band(None, a)], spark, row(-186, 62, 3)),
           ("blue", [band(a, b), petals], dot, [(s * x, y) for s in (-1, 1) for x, y in
                                                ((84, -112), (142, -62), (152, 8), (158, 72), (92, 118))]),
           ("green", [band(b, None)], dot, row(208, 52, 3)),
           ("red", [petals, middle], dot, wreath(8, 92, 6)),
           ("yellow", [middle], bead, [(0, 8)])]
    a, b, c = border(-150, wave), border(88, wave), border(172, scallop)
    love = heart(0, -34, 98)
    yield [("green", [band(None, a)], daisy, row(-194, 66, 1)),
           ("yellow", [band(a, b), love], bead, [(s * x, y) for s in (-1, 1) for x, y in
                                                 ((128, -92), (140, -30), (150, 34), (88, 40))]),
           ("violet", [band(b, c)], spark, row(134, 66, 5)),
           ("blue", [band(c, None)], dot, row(216, 50, 3)),
           ("red", [love], daisy, [(0, -28)])]


def shade(d, outline):
    """The light of the whole egg, on a part of it."""
    d.gradients += 1
    d.lines += [f'<radialGradient id="g{d.gradients}" gradientUnits="userSpaceOnUse" cx="-60" cy="-70" r="350">',
                '<stop offset="0" stop-color="#ffffff" stop-opacity="0.3"/>',
                '<stop offset="0.45" stop-color="#ffffff" stop-opacity="0"/>',
                '<stop offset="0.55" stop-color="#5a2f3c" stop-opacity="0"/>',
                '<stop offset="1" stop-color="#5a2f3c" stop-opacity="0.26"/>', "</radialGradient>"]
    return d.fill(outline, f"url(#g{d.gradients})").line(outline, INK, 5)


def coloured(d, pencil, rings, pattern, places):
    d.fill(path(*rings), PENCILS[pencil][0])
    for x, y in places:
        pattern(d, x, y)
    shade(d, path(*rings))


def whole(regions):
    def draw(d):
        for region in regions:
            coloured(d, *region)
        d.line(path(SHELL), INK, 9).gleam("M-128-92Q-108-172-56-206", 16, 0.6)
    return draw


def eggs():
    for egg, regions in enumerate(EGGS, 1):
        Drawing(400, 510).group("scale(1)", whole(regions)).save(f"egg-{egg}")
        for number, region in enumerate(regions, 1):
            xs, ys = zip(*region[1][0])
            x, y = round((min(xs) + max(xs)) / 2), round((min(ys) + max(ys)) / 2)
            size = [round((max(v) - min(v)) / 2 + 4) * 2 for v in (xs, ys)]
            outline, move = path(*region[1]), f"translate({-x} {-y})"
            Drawing(*size).group(move, lambda d: shade(d.fill(outline, "#fffdf7"), outline)).save(f"blank-{egg}{number}")
            Drawing(*size).group(move, lambda d: coloured(d, *region)).save(f"colour-{egg}{number}")
            print(f'{egg}{number}: "at": [{x / 100:g}, {-y / 100:g}], "width": {size[0] / 100:g}', region[0])
    Drawing(400, 510).fill(path(SHELL), "#ffffff").save("shell")


# ---- Pencils


def pencils():
    for name, material in PENCILS.items():
        d = Drawing(84, 240).piece("M-36-44L-4-113Q0-119 4-113L36-44V-20H-36Z", CREAM, -36, 36, 5)
        d.piece("M-17-85L-4-113Q0-119 4-113L17-85Q0-77-17-85Z", material, -17, 17, 5)
        d.piece("M-36-44Q-24-28-12-44Q0-28 12-44Q24-28 36-44V116H-36Z", material, -36, 36, 5)
        d.line("M-13-38V114M13-38V114", material[3], 2, 0.3).gleam("M-26-24V104", 5, 0.45)
        d.fill(oval(0, -2, 28), "#ffffff").fill(SIGNS[name](-2), material[2]).save(f"pencil-{name}")
        # Printed on the shell, without a disc: that would be a button to tap.
        d = Drawing(64, 64).group("scale(1.5)", lambda d: d.line(SIGNS[name](0), material[2], 4).fill(
            SIGNS[name](0), material[0]))
        d.save(f"sign-{name}")
    d = Drawing(540, 116).fill(box(4, 6, 524, 100, 26), "#2f4420", 0.18)
    slab(d, 0, 0, 516, 100, 22, CREAM)
    slab(d, 0, -42, 528, 22, 10, WOOD)
    for i, x in enumerate(range(-200, 201, 100)):
        d.fill(path(blossom(x, 12, 22)), list(PENCILS.values())[i][1]).fill(oval(x, 12, 7), "#ffffff")
    d.save("pencil-box")


# ---- Straw, the basket, and what keeps it company


def straws(d, rx, ry, y, count, material, front=False):
    chance = random.Random(count)
    for _ in range(count):
        turn = chance.uniform(0.05, pi - 0.05) if front else chance.uniform(0, 2 * pi)
        reach, length = chance.uniform(0.72, 1), chance.uniform(24, 44)
        px, py = rx * reach * cos(turn), y + ry * reach * sin(turn)
        d.line(f"M{px - length:.0f} {py + chance.uniform(-12, 12):.0f}Q{px:.0f} {py + chance.uniform(-16, 20):.0f} "
               f"{px + length:.0f} {py + chance.uniform(-14, 10):.0f}", chance.choice(material), 6)


def nest():
    """Its back and its front, which the egg sits between."""
    tones = (YELLOW[0], YELLOW[1], YELLOW[2], WICKER[0])
    d = Drawing(500, 220).fill(oval(8, 72, 205, 30), "#2f4420", 0.22).fill(oval(0, -20, 206, 46), WICKER[3])
    straws(d, 196, 50, -22, 150, tones)
    d.fill(oval(0, -10, 176, 34), WICKER[3], 0.7).save("nest")
    d = Drawing(500, 220).fill("M-216-22Q0 52 216-22C216 50 120 88 0 88S-216 50-216-22Z", WICKER[2])
    chance = random.Random(8)
    for i in range(230):
        across, down = chance.uniform(-1, 1), (i / 230) ** 0.8
        x, top = 196 * across * (1 - 0.22 * down), 16 - 36 * across ** 2
        y = top + (70 - 34 * across ** 2) * (1 - down)
        slope, length = -34 * across * (0.4 + down), chance.uniform(22, 40)
        rise = slope * length / 80 + chance.uniform(-7, 7)
        d.line(f"M{x - length:.0f} {y - rise:.0f}Q{x:.0f} {y + 5:.0f} {x + length:.0f} {y + rise:.0f}",
               chance.choice(tones), 6)
    d.save("nest-front")


def bow(d):
    for s in (-1, 1):
        d.piece(f"M0 0L{58 * s} 66L{36 * s} 62L{28 * s} 84Z", RED, -60, 60, 4)
        d.piece(f"M0 0C{40 * s} -62 {92 * s} -44 {84 * s} 0C{80 * s} 36 {36 * s} 30 0 0Z", RED, -85, 85, 4)
        d.line(f"M{14 * s} -3Q{34 * s} -16 {52 * s} -10", RED[3], 4, 0.6)
    slab(d, 0, 0, 32, 36, 12, RED, 4)


def basket_back(d):
    handle = "M-222 70C-250-350 250-350 222 70"
    d.fill(oval(8, 268, 215, 30), "#2f4420", 0.2).line(handle, WICKER[3], 32).line(handle, WICKER[0], 24)
    d.lines.append(f'<path d="{handle}" fill="none" stroke="{WICKER[1]}" stroke-width="24" stroke-dasharray="12 14"/>')
    d.piece(oval(0, 66, 240, 56), WICKER, -240, 240, 5).fill(oval(0, 68, 220, 44), GREEN[3])
    chance = random.Random(3)
    for x in list(range(-204, 205, 7)) * 2:
        d.line(f"M{x} 90q{chance.randint(-9, 9)} -40 {chance.randint(-20, 20)} {-chance.randint(50, 118 - abs(x) // 5)}",
               chance.choice((GREEN[0], GREEN[2], GREEN[3])), 8)
    d.group("translate(0 -246)", bow)


def basket_front(d):
    d.piece("M-236 74Q0 150 236 74C232 180 206 244 170 262Q0 304-170 262C-206 244-232 180-236 74Z",
            (WICKER[2], WICKER[0], WICKER[3], WICKER[3]), -236, 236, 5)
    for line, half in enumerate((226, 218, 204, 184, 158)):
        count = 8 + line % 2
        for i in range(count):
            x = half * ((2 * i + 1) / count - 1)
            y = 142 + line * 31 - x * x / 1450
            d.group(f"translate({x:.0f} {y:.0f}) rotate({-x / 13:.0f})",
                    lambda d: slab(d, 0, 0, round(2 * half / count - 3), 26, 12, WICKER, 2))
    rim = "M-232 72Q0 152 232 72"
    d.line(rim, WICKER[3], 32).line(rim, WICKER[1], 24)
    for x in range(-216, 217, 24):
        d.line(f"M{x - 6} {122 - x * x / 1345:.0f}l12-20", WICKER[2], 4)


def sweet():
    d = Drawing(80, 100).group("scale(0.19)", lambda d: d.piece(path(SHELL), COCOA, -195, 195, 20))
    d.line("M-33 2l11-9 11 9 11-9 11 9 11-9 11 9", CREAM[0], 5).line("M-31 22Q0 34 31 22", RED[1], 5)
    d.gleam("M-20-20Q-16-32-7-37", 5, 0.5).save("sweet")


def chick(d):
    d.line("M-20 56v26m-12 4l12-4 12 4M20 56v26m-12 4l12-4 12 4", ORANGE[2], 6)
    for s in (-1, 1):
        d.piece(f"M{46 * s} -4Q{74 * s} -8 {88 * s} -32Q{96 * s} 20 {48 * s} 38Z", YELLOW, -90, 90, 4)
    d.line("M0-62q-4-16-16-20M2-62q2-18 14-24", YELLOW[2], 7)
    d.piece("M0-66C34-66 48-40 50-14C74 34 44 68 0 68S-74 34-50-14C-48-40-34-66 0-66Z", YELLOW, -60, 60, 4)
    d.fill(oval(-20, -26, 6, 8) + oval(20, -26, 6, 8), "#4a3028").fill(oval(-22, -29, 2.4) + oval(18, -29, 2.4), "#ffffff")
    d.fill(oval(-34, -9, 9, 6) + oval(34, -9, 9, 6), RED[1], 0.8).piece("M-11-14Q0-24 11-14L0 0Z", ORANGE, -11, 11, 3)


def willow():
    """Catkins and tulips in a jug."""
    d = Drawing(220, 400).fill(oval(4, 186, 62, 12), "#2f4420", 0.18)
    for lean, top in ((-80, -120), (-24, -186), (44, -170), (88, -96)):
        d.line(f"M0 70Q{lean * 0.2} -20 {lean} {top}", COCOA[1], 5)
        for i, t in enumerate((0.5, 0.63, 0.76, 0.88, 1)):
            x, y = 2 * t * (1 - t) * lean * 0.2 + t * t * lean, 70 * (1 - t) ** 2 - 40 * t * (1 - t) + t * t * top
            d.piece(oval(round(x + (7 if i % 2 else -7) * (t < 1)), round(y), 8, 12), CREAM, x - 8, x + 20, 2)
    for x, y, material in ((-46, 4, RED), (46, 10, VIOLET), (2, -22, RED)):
        d.line(f"M0 80Q{x * 0.6} 50 {x} {y}", GREEN[2], 6)
        d.piece(f"M{x - 20} {y - 36}l12 10 8-14 8 14 12-10c10 56-50 56-40 0Z", material, x - 20, x + 20, 3)
    d.piece("M-36 62H36Q26 84 42 108C66 146 54 186 34 186H-34C-54 186-66 146-42 108Q-26 84-36 62Z", TEAL, -56, 56, 4)
    d.fill("".join(oval(x, 140 - x * x // 200, 7) for x in (-34, -12, 12, 34)), "#ffffff", 0.8).save("willow")


def icon():
    d = Drawing(500, 610).group("scale(1)", basket_back)
    for regions, place in ((EGGS[0], "-138 22) rotate(-12"), (EGGS[2], "138 22) rotate(12"), (EGGS[1], "0 20")):
        d.group(f"translate({place}) scale(0.405)", whole(regions))
    d.group("scale(1)", basket_front).save("icon")


EGGS = list(designs())
eggs()
pencils()
nest()
Drawing(500, 610).group("scale(1)", basket_back).save("basket")
Drawing(500, 610).group("scale(1)", basket_front).save("basket-front")
Drawing(190, 184).group("scale(1)", chick).save("chick")
sweet()
willow()
icon()
