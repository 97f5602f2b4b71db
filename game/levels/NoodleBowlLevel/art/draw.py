#!/usr/bin/env python3
"""Draws the pictures beside this file. 100 units are one of the prop room; all that lies in the wok shares its box."""
import sys
from math import cos, radians, sin
from pathlib import Path
from random import Random

sys.path.insert(0, str(Path(__file__).parents[3] / "art/tools"))
from draw import CORAL, STEEL, WHITE, WOOD, Drawing, box, oval

Drawing.folder = Path(__file__).parent
COBALT = ("#3f6fd0", "#7fa6f0", "#2c50a8", "#213c80")
EGG = ("#ffd84f", "#ffeb94", "#f6b830", "#d9921c")
PALE = ("#fbecc0", "#fffbe8", "#d9bd7e")
GLAZED = ("#f3b248", "#ffe09a", "#b8691f")
IN_WOK = (760, 760)


def polar(r, degrees):
    return round(r * cos(radians(degrees))), round(r * sin(radians(degrees)))


def spots(count, radius):
    """Evenly over a disc, from its edge inwards."""
    return [polar(radius * ((i + 0.4) / count) ** 0.5, i * 137.5) for i in reversed(range(count))]


def blob(r, waves, depth):
    step = 360 / waves
    return "M%d %d" % polar(r, 0) + "".join(
        "Q%d %d %d %d" % (*polar(r + depth * (1.5 + sin(i * 2.3) * 0.6), (i + 0.5) * step), *polar(r, (i + 1) * step))
        for i in range(waves)) + "Z"


def strand(d, path, tones, width=17):
    d.line(path, tones[2], width + 6).line(path, tones[0], width).line(path, tones[1], width * 0.25, 0.8)


def noodles(d, tones, radius, bundles):
    dice = Random(4)
    d.fill(oval(0, 0, radius - 12), tones[2])
    for i in range(3):
        strand(d, blob(radius - 22 - i * 21, 9 + i, 14), tones)
    for x, y in spots(bundles, radius - 105):
        turn = dice.uniform(0, 360)
        for r in (88, 66, 44):
            (ax, ay), (bx, by) = polar(r, turn), polar(r, turn + 205)
            strand(d, f"M{x + ax} {y + ay}A{r} {r} 0 1 1 {x + bx} {y + by}", tones)


def omelette(d):
    d.fill(blob(262, 17, 13), "#d98c2b").piece(blob(246, 13, 14), EGG, -260, 260, 0)
    for i, (x, y) in enumerate(spots(17, 215)):
        d.fill(oval(x, y, 20 + i * 7 % 22, 13 + i * 5 % 12), ("#eda030", "#fff3b8")[i % 2], 0.6)
    d.gleam("M-190-70Q-160-160-70-190", 14, 0.6)


def beaten(d, r):
    d.piece(blob(r, 8, 16), EGG, -r, r, 5)
    d.line(f"M0 0q50-50 80 10t-80 100t-{r * 0.5:.0f}-130t{r * 0.7:.0f}-120", "#fff0ac", 13, 0.8)
    for i, (x, y) in enumerate(spots(22, r - 22)):
        d.line(oval(x, y, 5 + i % 3 * 3), "#fffbe0", 3)


# ---- One piece of each topping


def flat(d, path, color, edge):
    return d.line(path, edge, 7).fill(path, color)


def carrot(d):
    flat(d, blob(25, 5, 16), "#ff8a2b", "#cf5d14").fill(oval(0, 0, 13), "#ffbb6e")


def mushroom(d):
    flat(d, oval(0, 0, 38), "#8f5836", "#55301c").fill(oval(-7, -8, 25), "#ab7048")
    d.line("M-20 0H20M-10-17L10 17M10-17L-10 17", "#fbe9cb", 7)


def prawn(d):
    flat(d, "M22 20L26 48L0 42Z", "#f0533c", "#b93a28")
    curl = "M-22 22A31 31 0 1 1 22 22"
    d.line(curl, "#cc4f34", 33).line(curl, "#ff9772", 26).line("M-40 2L-22 0M-24-32L-14-17M12-39L8-21M38-12L21-7", "#fff0e2", 6)


def greens(d):
    flat(d, oval(0, -20, 32, 38), "#3fa54a", "#24702f")
    flat(d, "M-4-12Q-26 52 0 52T4-12Z", "#d8f2b0", "#7dbb5e").line("M0-10V-46M0-16L-17-31M0-16L17-31", "#b8e796", 4)


def corn(d):
    flat(d, box(0, 0, 22, 25, 9), "#ffd934", "#d59a12").fill(oval(-3, -4, 5), "#fff5b5")


def beef(d):
    flat(d, box(0, 0, 92, 52, 24), "#96492f", "#5c2a1a").fill(box(0, 0, 72, 32, 15), "#d97a6c")
    d.line("M-24 4q12-14 24-3t24-5", "#f9cdbb", 4)


def egg(d):
    flat(d, oval(0, 0, 37), "#ffe066", "#d9921c").line("M0 0q12-8 13 5t-19 14t-16-25t30-19", "#e39d25", 6)


def cabbage(d):
    strand(d, "M-42 6q22-26 42-8t42-6", ("#a554bd", "#f0d3f7", "#682c80"), 13)


def tofu(d):
    flat(d, box(0, 0, 46, 46, 9), "#e9b765", "#a9702c").fill(box(-4, -4, 34, 34, 7), "#fff0cc")


def peas(d):
    flat(d, oval(0, 0, 14), "#7fd04c", "#42922e").fill(oval(-4, -4, 5), "#d2f5a8")


def chilli(d):
    flat(d, oval(0, 0, 20, 17), "#ee3b30", "#a51f1c").fill(oval(0, 0, 11, 9), "#ffb08a").fill(oval(2, 0, 4), "#fff6d8")


def onion(d):
    d.line(oval(0, 0, 12), "#2f8a3a", 13).line(oval(0, 0, 12), "#8fe070", 7)


# How many pieces make a portion. The first ten lie around the wok, the last two are strewn over its middle.
TOPPINGS = [(carrot, 6), (greens, 4), (prawn, 3), (mushroom, 4), (corn, 24), (cabbage, 9), (tofu, 6), (beef, 4),
            (peas, 19), (egg, 4), (chilli, 8), (onion, 13)]


def portion(d, index, radius=None, share=1):
    piece, count = TOPPINGS[index]
    for i, (x, y) in enumerate(spots(round(count * share), radius or (58 if count > 7 else 49))):
        d.group(f"translate({x} {y}) rotate({i * 47 % 90 - 45})", piece)


def topping(d, index):
    if index >= 10:
        return d.group(f"rotate({index * 70})", lambda d: portion(d, index, 140, 0.8))
    d.group("translate(%d %d)" % polar(262, index * 36 - 90), lambda d: portion(d, index))


def blossom(d):
    for turn in range(-90, 270, 72):
        d.fill(oval(*polar(23, turn), 15), COBALT[0])
    d.fill(oval(0, 0, 11), "#ffd04d")


def dish(d, toppings):
    """The bowl that it is served in, from the front."""
    d.piece(box(0, 335, 330, 70, 26), COBALT, -165, 165)
    d.piece("M-440-90C-440 190-260 335 0 335S440 190 440-90Z", WHITE, -440, 440)
    for x, y in ((-335, 150), (-180, 232), (0, 260), (180, 232), (335, 150)):
        d.group(f"translate({x} {y}) scale({1 - abs(x) / 900:.2f})",
                blossom)
    d.piece(oval(0, -90, 440, 272), COBALT, -440, 440).fill(oval(0, -90, 412, 248), "#e6ecf6")
    d.fill(oval(0, -80, 396, 232), "#c9772c")

    def food(d):
        noodles(d, GLAZED, 340, 17)
        for index in toppings:
            topping(d, index)

    d.group("translate(0 -92) scale(1.14 0.7)", food)


def draw(name, size, paint):
    d = Drawing(*size)
    paint(d)
    d.save(name)


def wok(d):
    d.fill(oval(12, 22, 412), "#1b2244", 0.25)
    for side in (-1, 1):
        grip = f"M{side * 380} -95H{side * 440}q{side * 45} 0 {side * 45} 45V50q0 45 {side * -45} 45H{side * 380}"
        d.line(grip, STEEL[3], 26).line(grip, STEEL[0], 17)
        d.piece(box(side * 484, 0, 46, 130, 20), WOOD, side * 484 - 23, side * 484 + 23)
    d.piece(oval(0, 0, 405), COBALT, -405, 405).fill(oval(0, 0, 378), "#dfe6f2").fill(oval(0, 0, 368), "#2e3044")
    d.fill(oval(12, 14, 340), "#3c3f56").fill(oval(10, 12, 240), "#484c66")
    for r in (290, 180, 100):
        d.line(oval(10, 12, r), "#ffffff", 4, 0.06)
    d.gleam("M325 60Q295 250 110 315", 16, 0.2).gleam("M-372-120Q-315-300-140-365", 9, 0.6)


def oil(d):
    d.fill(blob(235, 7, 26), "#f5a623", 0.7).fill(blob(195, 6, 26), "#ffc94a", 0.45)
    d.gleam("M-175-50Q-150-140-60-172", 14).gleam("M120 140q30-18 46-50", 9, 0.5)


def strainer(d):
    d.piece(box(0, 20, 26, 200, 8), STEEL, -13, 13).grip(90, 284, 38, CORAL)
    d.piece(oval(0, -150, 136), STEEL, -136, 136).fill(oval(0, -150, 116), STEEL[2]).fill(oval(7, -143, 104), STEEL[0])
    for x, y in spots(30, 96):
        d.fill(oval(x, y - 150, 8), "#66788f")


def saucer(d, paint):
    d.piece(oval(0, 0, 112), WHITE, -112, 112, 5).line(oval(0, 0, 102), "#f2a488", 5)
    d.group("scale(0.98)", paint)


def flames(d):
    """A crown that licks out from under the wok."""
    for turn in range(0, 360, 12):
        reach = 492 if turn % 24 else 468
        d.group(f"rotate({turn})", lambda d: d.fill(f"M390-36Q440-34 {reach} 0Q440 34 390 36Z", "#ff8a3c")
                .fill(f"M390-22Q430-20 {reach - 28} 0Q430 20 390 22Z", "#ffdf6b"))


def sprigs(d):
    def sprig(d):
        for x in (-34, 0, 34):
            strand(d, f"M0 40Q0-80 {x} {-200 + abs(x)}", ("#5cbb52", "#b8e796", "#2f7d38"), 18)
        strand(d, "M0 30V170", ("#f4fbe2", "#ffffff", "#a9c788"), 32)

    d.group("translate(-38 0) rotate(-7)", sprig).group("translate(40 14) rotate(8)", sprig)


def raw_eggs(d):
    d.fill(blob(240, 7, 22), "#f6e7b0").fill(blob(205, 6, 20), "#fdf4d2").gleam("M-190-60Q-160-160-60-190", 12, 0.9)
    for x, y in (polar(108, a) for a in (-80, 40, 160)):
        d.fill(oval(x, y, 78), "#ee9418").fill(oval(x - 4, y - 5, 69), "#ffb62b").fill(oval(x - 25, y - 28, 20, 14), "#ffe9a8")


def mat(d):
    d.fill(box(6, 12, 1060, 590, 40), "#7a3a28", 0.2).fill(box(0, 0, 1060, 590, 40), "#34508f")
    for row in range(8):
        for column in range(11 - row % 2):
            x, y = -450 + column * 90 + row % 2 * 45, -215 + row * 66
            d.line(f"M{x - 40} {y}a40 40 0 0 1 80 0M{x - 22} {y}a22 22 0 0 1 44 0", "#ffffff", 5, 0.17)
    d.line(box(0, 0, 1026, 556, 28), "#c9d8f7", 5, 0.6)


def hanging(d):
    for i, x in enumerate((-52, 52, -30, 30, -10, 10)):
        strand(d, f"M{x} -130q{x // 4} 50 0 100t0 80t{x // 5} {60 + i * 17 % 40}", GLAZED)
    d.group("translate(-14 -40)", onion).group("translate(26 40)", chilli)


def chopsticks(d):
    for lift in (0, 1):
        d.piece(f"M-880 {150 - lift * 26}L900 {-60 - lift * 110}v52L-880 {164 - lift * 26}Z", CORAL, -900, 900, 6)
    for x in (-812, -708, -790, -730, -770, -750):
        strand(d, f"M{x} 160q-8-40 2-66", GLAZED)


draw("wok", (1040, 880), wok)
draw("oil", IN_WOK, oil)
draw("eggs", (600, 600), raw_eggs)
draw("beaten", IN_WOK, lambda d: beaten(d, 255))
draw("omelette", IN_WOK, omelette)
draw("noodles", IN_WOK, lambda d: noodles(d, PALE, 325, 17))
draw("noodles-fried", IN_WOK, lambda d: noodles(d, GLAZED, 325, 17))
draw("nest", (500, 500), lambda d: noodles(d, PALE, 232, 6))
draw("sauce", IN_WOK, lambda d: d.fill(oval(0, 0, 362), "#c9772c").line(oval(0, 0, 350), "#f3b248", 8, 0.7))
draw("strainer", (290, 590), strainer)
draw("rolls", (220, 220), lambda d: portion(d, 9))
draw("flames", (1000, 1000), flames)
draw("sprigs", (250, 450), sprigs)
draw("mat", (1080, 620), mat)
draw("hanging", (160, 340), hanging)
draw("chopsticks", (1820, 360), chopsticks)
draw("icon", (900, 760), lambda d: dish(d, range(12)))
draw("dish-tasted", (900, 760), lambda d: dish(d, [n for n in range(12) if n != 2]))
for n in range(12):
    draw(f"saucer-{n + 1}", (232, 232), lambda d: saucer(d, lambda d: portion(d, n)))
    draw(f"topping-{n + 1}", IN_WOK, lambda d: topping(d, n))
