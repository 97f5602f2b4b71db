#!/usr/bin/env python3
"""Draws the shaved ice and what goes onto it. 100 units are one of the level."""
import sys
from math import cos, pi, sin, sqrt
from pathlib import Path
from random import Random

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, GREEN, STEEL, TEAL, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
SNOW = ("#f6fcff", "#ffffff", "#cfe6f8", "#93bfe2")
CUBE = ("#bfe7fb", "#f0fbff", "#8fcdf2", "#5ea6d8")
GLAZE = ("#3f8fe0", "#8cc8fa", "#2b6cc0", "#20508f")
MILK = ("#ffedb8", "#fff9e0", "#f7d98b", "#e0b65e")
BERRY = ("#f2475a", "#ff8a8f", "#d12c46", "#a01f38")
MANGO = ("#ffb92e", "#ffdf7e", "#f2951c", "#c97614")
# From raw to cooked down.
BEANS = (("#c9473f", "#ee8a78", "#a83232", "#7a2226"), ("#b53c3c", "#df7d70", "#962c31", "#6e1f26"),
         ("#9c3238", "#cc6a66", "#7f252f", "#5c1a24"), ("#8a2c39", "#bd5a5f", "#6e202f", "#501624"))
DISH, JUG, POT, CUP = (700, 860), (460, 560), (660, 300), (340, 300)
HEIGHTS = (10, 60, 115, 165, 215, 265, 315, 360)  # three stages are poured, five scooped


def spots(count, rx, ry, seed):
    """Evenly over an oval, the farthest first."""
    shift = Random(seed).uniform
    turns = [(sqrt((i + 0.5) / count), i * 2.4 + seed) for i in range(count)]
    return sorted(((round(rx * r * cos(a) + shift(-4, 4)), round(ry * r * sin(a)), round(shift(-60, 60)))
                   for r, a in turns), key=lambda spot: spot[1])


def put(d, x, y, angle, size, thing):
    return d.group(f"translate({x} {y}) rotate({angle}) scale({size})", thing)


def fluff(points):
    """A line through the points that bulges between them."""
    return "".join(f"A34 34 0 0 1 {x:.0f} {y:.0f}" for x, y in points)


def flakes(d, places):
    for i, (x, y, angle) in enumerate(places):
        color = "#ffffff" if i % 3 == 0 else "#b5d8f3"
        d.line(f"M{x - 11} {y}q11 {-11 + angle // 8} 22 {angle // 8}", color, 5, 0.9)


def heap(d, half, height, material=SNOW, depth=0.28):
    steps = round((half * 2 + height * 1.3) / 44)
    ridge = [(-half * cos(pi * i / steps) * (1 - height / half * 0.12 * sin(pi * i / steps)),
              -(height + half * 0.1) * sin(pi * i / steps) ** 1.15) for i in range(1, steps)] + [(half, 0)]
    d.piece(f"M{-half} 0{fluff(ridge)}A{half} {half * depth:.0f} 0 0 1 {-half} 0Z", material, -half, half, 6)
    flakes(d, [(x, y - round(height * 0.38), a) for x, y, a in
               spots(round(half * (height + 70) / 1900), half * 0.7, height * 0.48 + half * 0.08, 3)])


def bean(material):
    def draw(d):
        d.fill(oval(1, 2, 25, 18), material[3]).fill(oval(0, 0, 23, 16), material[0])
        d.fill(oval(-4, -4, 15, 8), material[1], 0.7).line("M-8-7H2", "#ffffff", 3.5, 0.75)
    return draw


def strawberry(d):
    shape = "M0 56C-30 44-52 4-46-22C-40-50-10-44 0-40C10-44 40-50 46-22C52 4 30 44 0 56Z"
    d.piece(shape, BERRY, -48, 48, 6)
    for x, y in ((-26, -14), (0, -12), (26, -14), (-15, 10), (15, 10), (0, 32)):
        d.fill(oval(x, y, 3, 5), "#ffe9a0")
    d.piece("M0-30L-16-22L-15-35L-36-38L-17-48L-20-62L0-52L20-62L17-48L36-38L15-35L16-22Z", GREEN, -36, 36, 5)


def mango(d):
    slab(d, 0, 0, 62, 58, 13, MANGO).fill(box(-2, -15, 50, 20, 9), MANGO[1], 0.8).gleam("M-18-16H-4", 5)


def cube(d):
    slab(d, 0, 0, 104, 100, 22, CUBE, 6).fill(box(-4, -8, 76, 64, 16), "#ffffff", 0.45).gleam("M-32 4V-28H4", 9, 0.95)


# ---- The dessert. Its middle is that of the bowl's rim; toppings lie on a heap of the given height.

def bowl_back(d):
    d.fill(oval(14, 312, 210, 46), "#6b4a3a", 0.18)
    d.piece("M-60 220Q-60 270-150 290A150 38 0 0 0 150 290Q60 270 60 220Z", GLAZE, -150, 150)
    d.piece(oval(0, 0, 326, 100), ("#f4fbff", "#ffffff", "#d5e8f7", GLAZE[3]), -326, 326)
    d.piece(oval(0, 2, 304, 86), (GLAZE[1], GLAZE[0], "#bfe2fd", GLAZE[2]), -304, 304, 0)


def bowl_front(d):
    d.piece("M-326 0A326 100 0 0 0 326 0C320 160 190 256 0 256S-320 160-326 0Z", GLAZE, -326, 326)
    for i in range(-3, 4):
        put(d, i * 82, round(168 - i * i * 7.2), -i * 9, 1 - abs(i) * 0.08,
            lambda d: d.line("M0-24V24M-21-12L21 12M-21 12L21-12", "#ffffff", 7, 0.9))
    d.line("M-315 0A315 93 0 0 0 315 0", "#f4fbff", 21).gleam("M-286 96Q-262 160-200 200", 11, 0.45)


def milk(d, height):
    for y, half in ((0.62, 196), (0.4, 238)):
        y = round(-height * y)
        path = f"M{-half} {y}q30 60 {half * 0.4:.0f} 34t{half * 0.4:.0f} 26t{half * 0.4:.0f} 2" \
               f"t{half * 0.4:.0f} -14T{half} {y}"
        d.line(path, MILK[3], 29).line(path, MILK[0], 22).line(path, MILK[1], 7)


def paste(d, height):
    def draw(d):
        d.piece("M-140 24C-130-60-60-84 0-84S130-60 140 24Q146 74 116 70Q100 66 92 56Q80 112 48 100Q30 90 24 74"
                "Q-10 70-22 82Q-50 124-74 84Q-84 56-104 62Q-146 78-140 24Z", BEANS[3], -140, 140)
        for x, y, angle in spots(26, 112, 60, 2):
            put(d, x, y - 6, angle, 0.9, bean(BEANS[1]))
    put(d, 0, -height + 36, 0, 1, draw)


def fruit(d, height):
    for i in (-3, 3, -2, 2, -1, 1, 0):
        put(d, i * 82, 34 - i * i * 7, i * 11, 1.1 if i % 2 else 1.12, strawberry if i % 2 else mango)
    if height == HEIGHTS[-1]:
        put(d, 0, -height + 4, 8, 1.05, strawberry)


def dessert(height):
    d = Drawing(*DISH)
    bowl_back(d)
    heap(d, 288, height)
    for layer in (milk, paste, fruit):
        layer(d, height)
    bowl_front(d)
    return d


def dish():
    for name, draw in (("bowl", bowl_back), ("bowl-front", bowl_front)):
        put(Drawing(*DISH), 0, 0, 0, 1, draw).save(name)
    for i, height in enumerate(HEIGHTS):
        put(Drawing(*DISH), 0, 24 if i == 0 else 0, 0, 1, lambda d: heap(d, min(288, 220 + i * 40), height)).save(f"ice-{i + 1}")
    for layer in (milk, paste, fruit):
        put(Drawing(*DISH), 0, 0, 0, 1, lambda d: layer(d, HEIGHTS[-1])).save(f"topping-{layer.__name__}")
    dessert(HEIGHTS[-1]).save("icon")
    dessert(320).save("eaten-1")
    dessert(270).save("eaten-2")


# ---- In the blender's jug

def snow_in_jug(name, left, right):
    """Up to these heights at its two walls."""
    def wall(y):
        return round(212 - (y + 280) * 0.135)
    top = [(-wall(left) + (wall(left) + wall(right)) * i / 8, left + (right - left) * i / 8 - 16 * sin(pi * i / 8))
           for i in range(1, 9)]
    d = Drawing(*JUG).piece(f"M{-wall(left)} {left}{fluff(top)}L144 216Q0 272-144 216Z", SNOW, -190, 190, 6)
    level = (left + right) // 2
    flakes(d, [(x, y + (level + 230) // 2, a) for x, y, a in spots((240 - level) // 13, 125, (210 - level) * 0.42, 5)])
    d.save(name)


def jug():
    d = Drawing(*JUG)
    for x, y, angle in ((-72, 176, 8), (66, 180, -10), (-4, 104, 30), (-104, 66, -14), (102, 70, 16), (-50, -20, 12),
                        (62, -26, -22), (-120, -104, -10), (120, -110, 20), (0, -124, 38)):
        put(d, x, y, angle, 1, cube)
    d.save("cubes")
    for name, left, right in (("full", -180, -180), ("tipped-1", -250, -40), ("tipped-2", -250, 10)):
        snow_in_jug(f"snow-{name}", left, right)
    for i, level in enumerate((-40, 15, 70, 120, 170)):
        snow_in_jug(f"snow-{i + 1}", level, level)

    d = Drawing(520, 200, body=CORAL)
    slab(d, -20, 6, 130, 34, 10, STEEL)
    d.piece(box(140, 6, 226, 76, 36), CORAL, 30, 250).gleam("M62-12H180", 9, 0.55).fill(oval(218, 6, 11), CORAL[3])
    d.piece("M-252-24C-250 122-52 122-50-24Z", STEEL, -250, -50).piece(oval(-151, -24, 102, 44), STEEL, -250, 0)
    d.fill(oval(-151, -22, 88, 33), STEEL[2]).gleam("M-222 36Q-204 62-176 68").save("scoop")
    put(Drawing(220, 260), 0, 0, 0, 1, lambda d: heap(d, 88, 84, depth=0.38)).save("scoopful")


# ---- In the pot

def pot():
    for i, material in enumerate(BEANS):
        d = Drawing(*POT)
        if i:
            d.fill(oval(0, 0, 326, 134), ("#dd9088", "#b5534f", "#74222f")[i - 1])
        for x, y, angle in spots(70 + i * 6, 250 + i * 14, 92 + i * 5, i + 1):
            put(d, x, y, angle, 0.95 + i * 0.11, bean(material))
        for x, y, _ in spots(i * 3, 230, 70, 9 + i):
            d.fill(oval(x, y, 21, 15), material[1], 0.85).gleam(f"M{x - 11} {y - 2}q4-8 13-8", 4)
        d.save(f"beans-{i + 1}")
    put(Drawing(*POT), 0, 14, 0, 1, sugar).save("sugar")


def sugar(d):
    d.piece("M-128 0Q-60-40-22-84Q0-102 22-84Q60-40 128 0A128 42 0 0 1-128 0Z",
            ("#fffaf2", "#ffffff", "#f0dfcd", "#d3b99f"), -128, 128, 5)
    for x, y, _ in spots(22, 74, 36, 4):
        d.fill(box(x, y - 12, 6, 6, 1), "#dcc5ac")


# ---- What the paw is given

def cup(name, material, contents):
    d = Drawing(*CUP).piece(oval(0, -20, 158, 54), (material[2], material[3], material[0], material[3]), -158, 158)
    put(d, 0, -20, 0, 1, contents)
    d.piece("M-158-20A158 54 0 0 0 158-20C154 70 110 112 66 124V134Q0 154-66 134V124C-110 112-154 70-158-20Z",
            material, -158, 158)
    d.line("M-153-20A153 50 0 0 0 153-20", "#fffaf0", 13).gleam("M-126 44Q-110 82-76 98", 9, 0.55).save(name)


def pile(things, count, size):
    def draw(d):
        for i, (x, y, angle) in enumerate(spots(count, 116, 50, 6)):
            put(d, x, y - 22 + abs(x) // 6, angle // 2, size, things[i % len(things)])
    return draw


def ingredients():
    cup("cup-beans", YELLOW, pile([bean(BEANS[0])], 44, 1))
    cup("cup-sugar", BLUE, sugar)
    cup("cup-paste", YELLOW, lambda d: paste(d, 56))
    cup("cup-fruit", TEAL, pile([strawberry, mango], 9, 0.9))
    d = Drawing(*CUP).line("M84-56C176-80 176 70 90 66", TEAL[3], 32).line("M84-56C176-80 176 70 90 66", TEAL[0], 21)
    d.piece("M-146-112L-80-116H88C80-50 118 10 108 90Q102 142 0 142T-108 90C-116 20-90-20-96-56Z", TEAL, -120, 116)
    d.piece("M-146-112Q-100-128-60-134C20-150 88-134 88-112C88-84-30-76-84-92Z", MILK, -146, 88, 7)
    d.fill(oval(0, 36, 60), "#fffaf0").piece("M0-8C14 18 32 30 32 48C32 88-32 88-32 48C-32 30-14 18 0-8Z", MILK, -32, 32)
    d.gleam("M-84 20Q-92 70-78 102", 9, 0.55).save("cup-milk")
    for name, things, size in (("beans", [bean(BEANS[0])], 1), ("fruit", [strawberry, mango], 0.8),
                               ("snow", [lambda d: d.piece(oval(0, 0, 30), SNOW, -30, 30, 5)], 1)):
        d = Drawing(200, 400)
        for i, (x, y, angle) in enumerate(spots({"beans": 16, "fruit": 4, "snow": 26}[name], 42, 160, 7)):
            put(d, x, y, angle, size, things[i % len(things)])
        d.save(f"falling-{name}")


def trimmings():
    d = Drawing(200, 260).piece(box(0, 60, 24, 130, 12), CORAL, -12, 12).piece(oval(0, -10, 70, 40), CORAL, -70, 70)
    put(d, 0, -24, 0, 0.7, lambda d: heap(d, 88, 84))
    for x, y in ((-14, -84), (16, -78), (0, -64)):
        put(d, x, y, x, 0.7, bean(BEANS[1]))
    d.save("bite")
    d = Drawing(440, 220).piece(oval(0, 50, 210, 48), WOOD, -210, 210)
    d.piece("M-104 44C-110-110 110-110 104 44Q0 78-104 44Z", (WOOD[1], "#fdeccb", WOOD[0], WOOD[3]), -104, 104)
    d.piece("M-103 8Q0 40 103 8L104 44Q0 78-104 44Z", CORAL, -104, 104, 4).save("sun-hat")

    for name, side in (("to-stove", 1), ("to-counter", -1)):
        d = Drawing(240, 240).fill(oval(0, 8, 112), "#e9c6a6").fill(oval(0, -2, 112), "#fff8ee")
        if side > 0:
            slab(d, 0, -36, 160, 16, 8, YELLOW)
            slab(d, 0, -22, 118, 74, 20, TEAL).piece(oval(0, -58, 60, 20), BEANS[1], -60, 60)
        else:
            put(d, 0, -28, 0, 0.2, lambda d: (bowl_back(d), heap(d, 288, 300), bowl_front(d)))
        d.group(f"scale({side} 1)", lambda d: d.line("M-44 62H44M20 40L46 62L20 84", "#ff8a3d", 19)).save(name)

    # The shared paws, with an arm that ends behind the cat it belongs to.
    for name in ("open", "holding"):
        paw = (Path(__file__).parents[3] / f"art/cast/paw-{name}.svg").read_text()
        (Drawing.folder / f"reach-{name}.svg").write_text(paw.replace("400 1620", "400 820", 1))

    d = Drawing(640, 180).fill(oval(0, 14, 300, 66), "#6b4a3a", 0.22)
    d.piece(oval(0, 0, 236, 50), ("#5d6178", "#8c91a8", "#43465a", "#2e3040"), -236, 236)
    d.fill(oval(0, -6, 190, 34), "#34374a").save("burner")


for part in (dish, jug, pot, ingredients, trimmings):
    part()
