#!/usr/bin/env python3
"""Draws the pasta level: the food from above in all its states, the table, the little car and the served dish."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CORAL, STEEL, TEAL, WHITE, YELLOW, Drawing, box, hollow, oval

Drawing.folder = Path(__file__).parent
TOMATO = ("#ee4b3b", "#ff8a70", "#cf3329", "#a5271f")
CARROT = ("#fb9233", "#ffbc6b", "#e8741d", "#b85612")
BASIL = ("#4db153", "#8edc7d", "#35913f", "#256d31")
PASTA = ("#fbd777", "#fff0b5", "#eab84c", "#c98f2c")
MEAT = ("#9c5634", "#c57f52", "#7d4026", "#5c2c1a")
SAUCE = ("#dc4429", "#f4744a", "#c0321f", "#9c2517")
CHEESE = ("#fff2c2", "#fffbe8", "#f5dc8f", "#d6b258")
NAVY = ("#3f78c9", "#86b4ef", "#2f5fa8", "#224680")
MINT = ("#6fd3bd", "#b4f0e0", "#4bb5a0", "#2f8977")


def disc(d, x, y, r, material, edge=5):
    return d.piece(oval(round(x), round(y), round(r)), material, round(x - r), round(x + r), edge)


def at(d, x, y, draw, angle=0, scale=1):
    d.group(f"translate({x:.0f} {y:.0f}) rotate({angle:.0f}) scale({scale:g})", draw)


def strew(d, draw, count, rx, ry=None, seed=1, scale=1, inner=0):
    """Evenly over an oval, like the seeds of a sunflower."""
    chance = random.Random(seed)
    for i in reversed(range(count)):
        share, turn = math.sqrt(inner + (1 - inner) * (i + 0.4) / count), i * 2.4 + seed
        at(d, rx * share * math.cos(turn), (ry or rx) * share * math.sin(turn), draw, chance.uniform(0, 360), scale)


def blob(r, bumps=9, depth=0.05):
    points = [(r * (1 + depth * math.sin(bumps * t) + depth * 0.6 * math.sin(4 * t + 1)), t)
              for t in (i * math.tau / 72 for i in range(72))]
    return "M" + "L".join(f"{q * math.cos(t):.0f} {q * math.sin(t):.0f}" for q, t in points) + "Z"


def leaf(d):
    d.piece("M0 60C-62 30-50-40 0-76C50-40 62 30 0 60Z", BASIL, -46, 46, 5)
    d.line("M0 66V-52M0 22L-24-2M0 22L24-2M0-10L-17-30M0-10L17-30", BASIL[1], 4, 0.8)


def tomato_slice(d):
    disc(d, 0, 0, 100, TOMATO, 6).fill(oval(0, 0, 88), "#ff7d62")
    for i in range(5):
        at(d, 0, 0, lambda d: d.fill("M0-20C-30-36-50-66-24-76Q0-83 24-76C50-66 30-36 0-20Z", "#d93a2b")
           .fill(oval(-13, -59, 5, 8) + oval(13, -59, 5, 8) + oval(0, -42, 4, 7), "#ffdf8e"), i * 72)
    d.gleam("M-84-36Q-70-72-32-87", 5, 0.6)


def carrot_slice(d):
    disc(d, 0, 0, 70, CARROT, 6).fill(oval(0, 0, 58), "#ffa64a").fill(blob(30, 8, 0.1), "#ffcb82")


def cube(d):
    d.piece(box(0, 0, 56, 56, 12), CARROT, -28, 28, 5).fill(box(-4, -5, 36, 32, 8), CARROT[1], 0.7)


def fleck(d):
    d.fill("M-19-9L3-16L20-2L8 14L-14 11Z", BASIL[3]).fill("M-16-8L3-13L16-2L5 9L-12 7Z", BASIL[0])
    d.line("M-8-3L6-5", BASIL[1], 4)


def shred(d):
    d.line("M-22 4Q0-8 22 2", CHEESE[3], 14).line("M-22 3Q0-9 22 1", CHEESE[0], 10)


def meatball(d):
    d.piece(blob(64, 11, 0.025), MEAT, -64, 64, 6)
    d.fill(oval(20, 22, 9, 6) + oval(-22, 28, 7, 5) + oval(32, -16, 6) + oval(-2, 0, 5), MEAT[3], 0.4)
    d.fill(oval(-30, -6, 6, 4) + oval(8, -34, 7, 4), MEAT[1]).gleam("M-42-22Q-34-42-14-47", 8, 0.45)


def noodle(d, path, width=17):
    d.line(path, PASTA[3], width + 5).line(path, PASTA[0], width).line(path, PASTA[1], width * 0.3, 0.8)


def nest(d, r, seed=3):
    """Loose loops below, and a twirl on top."""
    chance = random.Random(seed)
    d.fill(oval(0, 0, round(r * 0.9)), PASTA[3])
    for ring, count, size in ((0.6, 13, 0.36), (0.52, 11, 0.4), (0.25, 7, 0.42), (0.05, 4, 0.3), (0, 2, 0.14)):
        for i in range(count):
            def strands(d, q=r * size * chance.uniform(0.85, 1.08), off=r * ring):
                for s in (q, q - 19):
                    noodle(d, f"M{off - s * 0.5:.0f} {-s * 0.86:.0f}A{s:.0f} {s:.0f} 0 1 1 {off - s * 0.5:.0f} {s * 0.86:.0f}")
            at(d, 0, 0, strands, i * 360 / count + chance.uniform(-12, 12))


def sauce(d, r, balls):
    d.piece(blob(r, 7, 0.035), SAUCE, -r, r, 6)
    d.line(f"M{-r * 0.7:.0f} 0A{r * 0.7:.0f} {r * 0.7:.0f} 0 0 1 {r * 0.3:.0f} {-r * 0.64:.0f}"
           f"M{r * 0.72:.0f} 10A{r * 0.7:.0f} {r * 0.7:.0f} 0 0 1 {-r * 0.2:.0f} {r * 0.68:.0f}", SAUCE[1], 12, 0.7)
    strew(d, cube, r // 11, r * 0.86, seed=5, scale=0.48)
    for i in range(balls):
        turn = i * math.tau / balls + 0.4
        x, y = r * 0.58 * math.cos(turn), r * 0.58 * math.sin(turn)
        d.fill(oval(round(x + 4), round(y + 7), round(min(68, r * 0.33))), SAUCE[3], 0.6)
        at(d, x, y, meatball, 0, round(min(1, r / 205), 2))


def sprig(d):
    for angle in (-65, 55, 175):
        at(d, 0, 0, lambda d: at(d, 0, -52, leaf, 0, 0.8), angle)


def picture(name, width, height, draw):
    d = Drawing(width, height)
    draw(d)
    d.save(name)


def board():
    def whole(d):
        d.fill(oval(8, 14, 124, 118), "#7a4a20", 0.2)
        d.piece("M0-116C70-130 126-70 124 4C122 76 66 120 0 118C-66 120-122 76-124 4C-126-70-70-130 0-116Z", TOMATO, -124, 124, 7)
        d.gleam("M-92-24Q-84-72-40-88", 15, 0.6)
        for i in range(5):
            at(d, 0, -6, lambda d: d.fill("M0 4Q-22-22 0-58Q22-22 0 4Z", BASIL[2]).line("M0-8V-38", BASIL[1], 3), i * 72 + 15)
        disc(d, 0, -6, 12, BASIL, 4)
    picture("tomato", 320, 320, whole)
    picture("tomato-slices", 320, 320, lambda d: [at(d, x, y, tomato_slice, x, 0.98) for x, y in ((50, -46), (0, 0), (-50, 46))])

    def carrot(d):
        d.fill("M-250-80L380 0Q410 26 376 44L-240 122Z", "#7a4a20", 0.18)
        for angle in (-122, -58, -90):
            at(d, -270, 0, lambda d: at(d, 0, -72, leaf, 0, 1.1), angle)
        d.piece("M-220-104C-40-100 220-62 380-24Q412 0 380 24C220 62-40 100-220 104C-316 104-316-104-220-104Z", CARROT, -420, 460, 7)
        d.fill("M-270 60C-60 76 220 40 394 6Q390 20 380 24C220 62-40 100-220 104Q-256 102-270 60Z", CARROT[2], 0.7)
        d.gleam("M-226-72C-80-70 100-50 240-28", 14, 0.45)
        d.line("M-170 96q-12-30-6-56M-40-90q-12 24-8 46M90 70q-10-20-6-40M230-52q-8 16-6 30", CARROT[3], 5, 0.5)
    picture("carrot-whole", 880, 280, carrot)
    picture("carrot-slices", 180, 300, lambda d: [at(d, x, y, carrot_slice) for x, y in ((8, -68), (-8, 0), (8, 68))])
    picture("carrot-row", 720, 320, lambda d: strew(d, cube, 40, 310, 120))
    picture("carrot-dice", 320, 320, lambda d: strew(d, cube, 15, 116))

    def bunch(d):
        for x, y, angle in ((250, 0, 90), (170, -84, 55), (170, 84, 125), (40, -104, 35), (40, 104, 145), (110, 0, 90),
                            (-90, -84, 35), (-90, 84, 145), (-30, 0, 90), (-170, 0, 85)):
            d.line(f"M-350 {y // 8}Q-200 0 {x} {y}", BASIL[2], 10)
            at(d, x, y, leaf, angle, 1.35)
        d.piece(box(-296, 0, 26, 56, 8), CORAL, -310, -282, 4)
    picture("herbs", 760, 440, bunch)
    picture("herbs-row", 760, 440, lambda d: strew(d, fleck, 90, 290, 115, scale=1.25))
    picture("herbs-chopped", 320, 320, lambda d: strew(d, fleck, 44, 122, scale=1.25))
    picture("cover", 10, 10, lambda d: d.fill("M-5-5H5V5H-5Z", "#ffffff"))


def stove():
    def sticks(d, spread, band):
        for i in (*range(-9, 0), *range(9, -1, -1)):
            at(d, 0, i * band, lambda d: noodle(d, "M-350 0H350", 11), i * spread)
    def bundle(d):
        sticks(d, 0.12, 7)
        for x, color in ((-44, BASIL), (0, WHITE), (44, TOMATO)):
            d.piece(box(x, 0, 44, 152, 5), color, x - 40, x + 40, 3)
    picture("spaghetti", 740, 200, bundle)
    picture("spaghetti-fan", 740, 740, lambda d: sticks(d, 5, 2))
    picture("noodles", 600, 600, lambda d: nest(d, 275))
    picture("twirl", 280, 280, lambda d: nest(d, 118))

    def water(d, tones):
        disc(d, 0, 0, 300, tones, 0)
        d.line(oval(0, 0, 296), tones[3], 8, 0.5).line(oval(0, 0, 190) + oval(0, 0, 100), "#ffffff", 6, 0.3)
        d.gleam("M-246-70Q-216-196-96-238", 16, 0.6)
    picture("water", 610, 610, lambda d: water(d, ("#93d6f2", "#c6edfb", "#6fbfe6", "#4d9fd0")))
    def boiling(d):
        water(d, ("#bfe2e6", "#e6f6f2", "#9ccfdc", "#7db5c8"))
        strew(d, lambda d: d.fill(oval(0, 0, 18), "#ffffff", 0.7).fill(oval(22, 12, 9), "#ffffff", 0.8), 40, 272, inner=0.6)
    picture("water-boiling", 610, 610, boiling)

    def colander(d):
        d.piece(box(0, 0, 480, 110, 40) + box(0, 0, 440, 60, 22), YELLOW, -240, 240, 6)
        disc(d, 0, 0, 200, TEAL, 7)
        hollow(d, 0, 178, 178, TEAL)
        strew(d, lambda d: d.fill(oval(0, 0, 8), TEAL[3]), 56, 156)
    picture("colander", 500, 420, colander)

    def server(d):
        for angle in (-84, -50, -17, 17, 50, 84):
            at(d, 0, -140, lambda d: d.piece(box(0, -76, 24, 54, 12), STEEL, -14, 14, 6), angle)
        d.piece("M0-216C50-216 72-180 72-140C72-98 46-72 24-58Q13-50 13-20V30H-13V-20Q-13-50-24-58C-46-72-72-98-72-140C-72-180-50-216 0-216Z", STEEL, -70, 74)
        hollow(d, -140, 58, 62, STEEL)
        d.fill(oval(0, -138, 14, 22), STEEL[3]).grip(20, 234, 38, CORAL)
    picture("server", 230, 500, server)
    picture("oil", 520, 520, lambda d: d.fill(blob(225, 5), "#f2c83c", 0.75).fill(blob(170, 4), "#ffe27a", 0.6)
            .gleam("M-170-40Q-150-140-60-166", 12, 0.7))
    picture("meatballs", 320, 320, lambda d: [at(d, x, y, meatball) for x, y in ((-62, -52), (62, -58), (-58, 66), (66, 60))])
    picture("pan-tomato", 600, 600, lambda d: strew(d, tomato_slice, 8, 200, scale=0.8))
    picture("pan-carrot", 600, 600, lambda d: strew(d, cube, 24, 240, seed=4, scale=0.85))
    picture("pan-meat", 600, 600, lambda d: [at(d, 160 * math.cos(t), 160 * math.sin(t), meatball)
                                            for t in (i * math.tau / 5 + 0.4 for i in range(5))])
    picture("pan-sauce", 600, 600, lambda d: sauce(d, 276, 5))


def toppings(d):
    strew(d, shred, 26, 150, seed=2)


def table():
    picture("sauce", 440, 440, lambda d: sauce(d, 195, 5))
    picture("cheese", 320, 320, lambda d: strew(d, shred, 70, 120))
    picture("cheese-strewn", 600, 600, toppings)
    picture("herbs-strewn", 600, 600, lambda d: strew(d, fleck, 26, 250, seed=6, scale=0.75))
    picture("basil", 260, 260, sprig)

    def lid(d):
        d.fill(oval(0, 0, 400), "#e4f6ff", 0.2).line(oval(0, 0, 388), CORAL[3], 56).line(oval(0, 0, 388), CORAL[0], 44)
        d.line(oval(0, 0, 392), CORAL[1], 8)
        d.line(oval(0, 0, 340), "#ffffff", 5, 0.6).gleam("M-300-90Q-270-240-130-288", 22, 0.65).gleam("M300 110Q280 190 220 236", 12, 0.5)
        d.fill(oval(10, 14, 68), "#3b2a40", 0.16)
        disc(d, 0, 0, 64, CORAL)
        disc(d, 0, -4, 40, CORAL).gleam("M-22-10Q-18-26-2-30", 9, 0.8)
    picture("lid", 840, 840, lid)

    def tiles(d):
        d.fill("M-100-100H100V100H-100Z", "#fdf1cf").fill(box(0, 0, 194, 194, 8), "#f9dd92")
        for i in range(4):
            at(d, 0, 0, lambda d: d.fill("M0-12Q-24-40 0-68Q24-40 0-12Z", "#fdeebd")
               .fill("M97 97H58A39 39 0 0 1 97 58Z", "#bcd3d6").fill(oval(34, 34, 6), "#fdeebd"), i * 90)
    picture("tiles", 200, 200, tiles)
    picture("cloth", 200, 200, lambda d: d.fill("M-100-100H100V100H-100Z", "#e9f3d9")
            .fill("M-50-100H50V100H-50Z", "#8cc47c", 0.4).fill("M-100-50H100V50H-100Z", "#8cc47c", 0.4))


def dish(d, left):
    """The bowl from the front; `left` is the share of the pasta that is still in it."""
    d.fill(oval(10, 250, 300, 44), "#3b2a40", 0.2)
    d.piece("M-410-20C-400 160-260 262 0 262S400 160 410-20Z", NAVY, -410, 410, 8)
    d.piece(oval(0, -20, 412, 190), WHITE, -412, 412, 8).fill(oval(0, -16, 380, 168), NAVY[1])
    for x in range(-3, 4):
        d.fill(oval(x * 92, 216 - x * x * 8, 11), "#ffffff", 0.9)
    for lift, r in ((-6, 375), (-56, 300))[:2 if left > 0.7 else 1]:
        d.group(f"translate(0 {lift}) scale({0.4 + 0.6 * left:g} {0.2 + 0.26 * left:g})", lambda d: nest(d, r, -lift))
    top = -100 if left > 0.7 else -26
    d.group(f"translate(0 {top}) scale({left:g} {left * 0.5:g})", lambda d: sauce(d, 215, 0))
    for x, y in ((-70, -56), (84, -50), (-146, -4), (146, 4), (0, 26))[:round(5 * left ** 1.4)]:
        at(d, x, top + y * left, meatball, 0, 0.92)
    d.group(f"translate(0 {top - 6}) scale({left:g} {left * 0.6:g})",
            lambda d: (toppings(d), strew(d, fleck, 20, 270, seed=6, scale=0.8)))
    if left == 1:
        at(d, 6, -176, sprig, 0, 0.8)


def story():
    picture("icon", 840, 600, lambda d: dish(d, 1))
    picture("dish-tasted", 840, 600, lambda d: dish(d, 0.88))
    picture("dish-half", 840, 600, lambda d: dish(d, 0.74))

    def car(d):
        d.fill(oval(0, 176, 400, 26), "#3b2a40", 0.2)
        d.fill("M130-70L96-214Q150-214 236-70Z", "#d9f3ff", 0.7).line("M130-70L96-214Q150-214 236-70", STEEL[3], 10)
        d.piece("M-390 90C-400-40-340-104-230-104Q-180-104-160-66H130Q330-96 384 10Q404 60 392 100Q388 124 350 124H-360Q-388 124-390 90Z", CORAL, -400, 400, 8)
        d.gleam("M-340-20Q-316-72-246-74", 14, 0.55).line("M-140-60V60Q-140 90-110 90H80Q112 90 112 60V-60", CORAL[3], 5, 0.6)
        d.piece(box(-90, -18, 54, 16, 8), STEEL, -120, -60, 4)
        disc(d, 352, 6, 28, YELLOW)
        for x in (-230, 236):
            d.piece(box(x * 1.6, 104, 76, 32, 15), STEEL, -400, 400, 5).fill(oval(x, 110, 92, 88), CORAL[2]).fill(oval(x, 116, 76), "#4a4558")
            disc(d, x, 116, 46, WHITE).fill(oval(x, 116, 18), STEEL[2])
    picture("car", 860, 440, car)

    def stall(d):
        d.piece(box(0, 20, 600, 260, 16), MINT, -300, 300, 6)
        for x in range(-240, 241, 120):
            d.fill(box(x, 26, 56, 236, 4), "#ffffff", 0.55)
        d.piece(box(0, -120, 660, 46, 18), CHEESE, -330, 330, 6)
        disc(d, 0, 16, 104, WHITE)
        at(d, 0, 16, lambda d: (nest(d, 130), sauce(d, 70, 3)), 0, 0.68)
    picture("stall", 680, 320, stall)


board()
stove()
table()
story()
