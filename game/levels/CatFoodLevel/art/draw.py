#!/usr/bin/env python3
"""Draws the cat's bowls, and all that goes into them."""
import random
import sys
from math import cos, radians, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, STEEL, TEAL, WHITE, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
BOWL = 880, 640
BISCUITS = (("#b9773f", "#d99c5e", "#985c2e", "#74431f"), ("#dc9c4e", "#f0c079", "#bf7c36", "#8d5624"))
TUNA = ("#e8a794", "#f8cdbb", "#cf8472", "#a96152")
SALMON = ("#ff8a55", "#ffab7c", "#ee6c3c", "#c4512a")
PRAWN = ("#ff9c8c", "#ffcdbd", "#f4756a", "#c9504a")
WATER = ("#7fd0f7", "#bdeaff", "#55b2ea", "#3b8cd6")
GLASS = ("#e2f5fc", "#ffffff", "#c1e3f2", "#5f9fc2")
FISH = "M-60 0C-36-42 20-40 40-8L68-32Q58 0 68 32L40 8C20 40-36 42-60 0Z"
DROP = "M0-50C20-20 36-4 36 16C36 60-36 60-36 16C-36-4-20-20 0-50Z"


def at(d, x, y, draw, scale=1, angle=0):
    return d.group(f"translate({x:.0f} {y:.0f}) rotate({angle}) scale({scale})", draw)


def bowl_back(d):
    d.piece(oval(0, -70, 368, 146), CORAL, -368, 368).fill(oval(0, -70, 356, 136), CREAM[1])
    d.piece(oval(0, -68, 334, 120), ("#aebdcc", "#8fa2b6", "#d5e0ea", ""), -334, 334, 0)
    d.fill("M-250 12Q0-130 250 12Q0 96-250 12Z", "#c7d4e0").gleam("M190-150Q270-126 296-84", 10, 0.6)


def bowl_front(d):
    d.piece("M-368-64L-426 120C-440 340 440 340 426 120L368-64A368 140 0 0 1-368-64Z", CORAL, -426, 426)
    d.line("M-346-70A346 129 0 0 0 346-70", CREAM[1], 24).gleam("M-350 30L-378 126", 16, 0.45)
    d.line("M-412 150C-350 304 350 304 412 150", CORAL[2], 12, 0.6)
    for side in (-1, 1):
        at(d, side * 225, 140, paw, 0.9, side * -14)


def paw(d):
    d.fill("M-30 22C-30-16 30-16 30 22Q30 40 0 34Q-30 40-30 22Z", "#ffffff", 0.8)
    for x, y in ((-38, -10), (-15, -30), (15, -30), (38, -10)):
        d.fill(oval(x, y, 11, 14), "#ffffff", 0.8)


def fish_sign(d):
    d.fill(FISH, CREAM[1]).fill(oval(-32, -5, 5), "#6b4a3a")


def biscuit(d):
    shape = random.choice((FISH, FISH, oval(0, 0, 40, 36) + oval(0, 0, 12)))
    d.piece(shape, random.choice(BISCUITS), -50, 50, 8)


def kibble(d):
    d.fill(oval(0, -66, 326, 116), BISCUITS[0][3])
    places = [(cos(i * 2.4) * (i / 95) ** 0.5, sin(i * 2.4) * (i / 95) ** 0.5) for i in range(95)]
    for x, y in sorted(places, key=lambda place: place[1]):
        at(d, x * 296, -72 + y * 106 - 40 * (1 - x * x - y * y), biscuit, 0.6, random.randint(-50, 50))


def tuna(d):
    d.piece("M-130-30V40C-130 110 130 110 130 40V-30Z", TUNA, -130, 130, 6)
    d.line("M-90 20v40M-40 36v40M20 36v44M80 22v40", TUNA[2], 8, 0.7)
    flakes(d)


def flakes(d):
    d.piece(oval(0, -30, 130, 58), TUNA, -60, 260, 5)
    for x, y in ((-84, -34), (-44, -58), (-36, -12), (6, -38), (30, -66), (30, -6), (70, -36)):
        d.line(f"M{x - 12} {y + 4}q18-16 40-4", TUNA[2], 8).line(f"M{x - 10} {y - 4}q18-16 36-4", TUNA[1], 7)


def can(d):
    at(d, 10, -72, lambda d: d.piece(oval(0, 0, 124, 62), STEEL, -124, 124).line(oval(0, -24, 26, 16), STEEL[3], 9), 1, -6)
    d.piece("M-142 0V80C-142 156 142 156 142 80V0Z", TEAL, -142, 142).piece(oval(0, 0, 144, 64), STEEL, -144, 144)
    at(at(d, 0, 24, flakes, 0.93), 0, 100, fish_sign, 0.75)


def bag(d):
    d.piece("M-112-170H112Q106-40 134 150Q136 176 108 176H-108Q-136 176-134 150Q-106-40-112-170Z", YELLOW, -130, 130)
    d.piece(box(0, -160, 236, 44, 10), CORAL, -118, 118, 6).gleam("M-88-110Q-88 0-104 110", 11, 0.5)
    d.fill(oval(0, 62, 92, 84), CREAM[1])
    at(d, 0, -74, lambda d: d.fill(FISH, CORAL[0]).fill(oval(-32, -5, 5), "#ffffff"), 1.05)
    for x, y in ((-10, 18), (-46, 54), (42, 44), (0, 70), (-30, 104), (36, 98)):
        at(d, x, y, biscuit, 0.5, random.randint(-40, 40))


def salmon(d):
    def cut(d):
        d.piece("M-112 0V34Q-108 58-70 60L80 52Q112 46 112 20V-14Z", (SALMON[2], SALMON[0], SALMON[3], SALMON[3]), -112, 150, 6)
        d.piece("M-112 0Q-100-48-50-52L76-58Q120-50 112-12Q104 22 70 24L-70 32Q-114 30-112 0Z", SALMON, -112, 112, 5)
        for x in (-70, -30, 10, 50):
            d.line(f"M{x + 14} -46Q{x - 14} -10 {x + 12} 22", "#ffe6d2", 8)
    at(at(d, 14, -36, cut, 1, -12), -10, 40, cut, 1, -6)


def prawn(d):
    d.piece("M40 62L-34 44L-16 74L-30 106Z", CORAL, -34, 40, 6)
    for angle, r in ((80, 24), (45, 30), (8, 35), (-30, 39), (-70, 42), (-110, 43), (-150, 40)):
        x, y = round(cos(radians(angle)) * 66), round(sin(radians(angle)) * 66)
        d.piece(oval(x, y, r), PRAWN, x - r, x + r, 5).gleam(f"M{x - 12} {y - 12}q8-10 20-8", 6, 0.6)


def prawns(d):
    at(at(d, -40, -18, prawn, 0.85, -15), 46, 26, prawn, 0.85, 5)


def greens(d):
    def floret(d):
        d.piece("M-34 0L-18 74Q0 84 18 74L34 0Z", ("#b5dd85", "#d6efae", "#93c466", "#6a9c48"), -30, 30, 6)
        for x, y, r in ((-26, -44, 34), (26, -44, 34), (-50, -8, 30), (50, -8, 30), (0, -10, 38)):
            d.piece(oval(x, y, r), GREEN, x - r, x + r, 5).fill(oval(x - 8, y - 8, 5) + oval(x + 10, y + 2, 4), GREEN[3], 0.5)
    at(at(d, -50, -10, floret, 0.95, -20), 54, -4, floret, 0.9, 22)
    for x, y in ((-72, 66), (70, 70), (0, 76)):
        d.piece(oval(x, y, 40, 30), ("#ffa030", "#ffbd5e", "#ee8418", "#c4660e"), x - 40, x + 40, 5)
        d.fill(oval(x, y, 19, 13), "#ffd48a")


def pool(color, shade):
    return lambda d: (d.fill(oval(0, 0, 322, 106), shade).fill(oval(4, 7, 308, 96), color)
                      .line(oval(0, 6, 150, 44), shade, 7, 0.7).gleam("M-250-10Q-200-58-90-68", 12, 0.9))


def cow(d):
    for side in (-1, 1):
        d.fill(oval(side * 60, -24, 24, 13), "#5b5560").line(f"M{side * 26}-44l{side * 8}-16", YELLOW[1], 13)
    d.fill(oval(0, -4, 48, 48), "#ffffff").fill("M6-52Q42-46 47-12Q10-16 6-52Z", "#5b5560")
    d.fill(oval(0, 30, 46, 27), "#ffd9c7").fill(oval(-18, -8, 6) + oval(18, -8, 6), "#5b5560")
    d.fill(oval(-16, 30, 6, 8) + oval(16, 30, 6, 8), "#d9836f")


def milk(d):
    shape = "M-46-220H46V-170C46-120 112-100 112-30V210Q112 250 70 250H-70Q-112 250-112 210V-30C-112-100-46-120-46-170Z"
    d.piece(shape, WHITE, -112, 112, 8).piece(box(0, -222, 108, 24, 11), GLASS, -54, 54, 6)
    d.piece("M-112 20Q0 44 112 20V170Q0 196-112 170Z", ("#f78fb8", "#fdc6db", "#e2679b", ""), -112, 112, 0)
    at(d, 0, 108, cow)


def cap(d):
    d.piece(box(0, 0, 126, 76, 18), CORAL, -63, 63).line("M-36-18V20M-12-18V20M12-18V20M36-18V20", CORAL[2], 7)


def jug(water):
    def draw(d):
        d.line("M100-130C220-140 210 100 110 110", BLUE[3], 44).line("M100-130C220-140 210 100 110 110", BLUE[0], 32)
        d.piece("M-160-200H104L124 170Q124 210 84 210H-84Q-124 210-124 170L-108-130Z", GLASS, -124, 124, 9)
        d.piece(water, WATER, -110, 110, 0).gleam("M-84-40L-92 150", 14)
        at(d, 10, 70, lambda d: d.fill(DROP, "#ffffff", 0.9))
    return draw


def dinner(d):
    bowl_back(d)
    kibble(d)
    for x, y, draw in ((0, -190, tuna), (-190, -110, salmon), (195, -115, prawns), (0, -50, greens)):
        at(d, x, y, draw)
    bowl_front(d)
    at(d, 0, 170, fish_sign, 1.5)


random.seed(5)
PICTURES = {
    "bowl": (BOWL, bowl_back), "bowl-front": (BOWL, bowl_front), "kibble": (BOWL, kibble), "icon": (BOWL, dinner),
    "sign-Food": ((150, 120), fish_sign), "sign-drink": ((150, 120), lambda d: d.fill(DROP, "#ffffff")),
    "item-Kibble": ((290, 380), bag), "item-Tuna": ((310, 300), can), "tuna": ((280, 220), tuna),
    "item-Salmon": ((280, 240), salmon), "item-Prawns": ((290, 250), prawns), "item-Greens": ((280, 230), greens),
    "pool-Milk": ((660, 230), pool("#fffdf7", "#efe3cf")), "pool-Water": ((660, 230), pool(WATER[0], WATER[2])),
    "item-Milk": ((250, 520), milk), "cap": ((140, 90), cap),
    "item-Water": ((440, 440), jug("M-98-100H97L112 168Q112 198 82 198H-82Q-112 198-112 168Z")),
    "jug-pouring": ((440, 440), jug("M-146-192L112 168Q112 198 82 198H-82Q-112 198-112 168L-98-132Z")),
}
for name, (size, draw) in PICTURES.items():
    drawing = Drawing(*size, **({"body": CORAL} if name.startswith("bowl") else {}))
    draw(drawing)
    drawing.save(name)
