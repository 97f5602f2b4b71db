#!/usr/bin/env python3
"""Draws the instant noodles' pictures. 100 units are one of the level; all layers of the bowl share its box."""
import random
import sys
from math import cos, pi, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CORAL, CREAM, GREEN, PINK, STEEL, WHITE, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
random.seed(4)
RED = ("#ee4b3e", "#ff8672", "#cf3530", "#9c2426")
PLUM = ("#7a62c9", "#a995ea", "#5f49a8", "#44337f")
MEAT = ("#e2705a", "#f7a088", "#c4513f", "#953829")
NORI = ("#2f5546", "#4d7a62", "#244236", "#182f27")
WATER = ("#79cdf5", "#bfe9ff", "#55b2e8", "#3a93cf")
SHADE = "#2b1f4a"
BOWL = (800, 680)


def put(d, draw, x, y, scale=1, turn=0):
    return d.group(f"translate({x:.0f} {y:.0f}) rotate({turn:.0f}) scale({scale})", draw)


def picture(name, size, draw):
    d = Drawing(*size)
    draw(d)
    d.save(name)


def strewn(count, rx, ry):
    for _ in range(count):
        angle, far = random.uniform(0, 2 * pi), random.random() ** 0.5
        yield round(rx * far * cos(angle)), round(ry * far * sin(angle))


def strand(d, path, width, colors):
    d.line(path, colors[0], width + 6).line(path, colors[1], width).line(path, colors[2], width / 3.5, 0.8)


# ---- The package

def block(d):
    d.fill(box(0, 16, 500, 400, 56), "#c98a2e").fill(box(0, -4, 496, 390, 56), "#dfa645")
    for row in range(13):
        y = 176 - row * 29
        waves = 10 if row in (0, 12) else 11
        path = f"M{-waves * 21 + random.randint(-6, 6)} {y}q10 {random.choice((-26, 26))} 21 0" + "t21 0" * (waves * 2 - 1)
        strand(d, path, 15, ("#cf9230", "#fbd877", "#fff2bf"))


def crimp(d, x):
    teeth = "".join(f"l{14 if x > 0 else -14} 15l{-14 if x > 0 else 14} 15" for _ in range(20))
    d.piece(f"M{x * 0.8:g} -300H{x}{teeth}H{x * 0.8:g}Z", YELLOW, x - 90, x + 60, 5)
    d.line("".join(f"M{x * share:g} -290V290" for share in (0.87, 0.92, 0.97)), YELLOW[2], 4)


def package(d):
    crimp(d, 360)
    d.piece("M-290-300Q0-330 300-300Q322 0 300 300Q0 330-290 300Z", RED, -290, 310)
    for ray in range(12):
        a, b = ray * pi / 6, ray * pi / 6 + 0.26
        d.fill(f"M10 0L{10 + 285 * cos(a):.0f} {285 * sin(a):.0f}L{10 + 285 * cos(b):.0f} {285 * sin(b):.0f}Z", "#ffb35c", 0.35)
    d.fill(oval(10, 0, 222), YELLOW[2]).fill(oval(10, 0, 208), "#fff4d6")
    put(d, served, 10, 34, 0.43)
    d.line("".join(f"M{x} -112q-20-18 0-36t0-36" for x in (-40, 10, 60)), "#f0a868", 10)
    d.gleam("M-250-272Q-60-296 90-288", 12, 0.45).gleam("M-262-230V-90", 10, 0.3)


def sachet(material, sign, is_open):
    def draw(d):
        top = "M-82-84l20 10l22-12l20 12l22-10l20 10l20-12l20 12l20-10" if is_open else "M-82-112H82"
        d.piece(top + "V112H-82Z", material, -82, 82, 6)
        d.fill(box(0, 10, 132, 150, 26), material[1], 0.45).fill(oval(0, 10, 54), "#fffaf0")
        d.line("".join(f"M{x} 96v12" + ("" if is_open else f"M{x} -108v16") for x in range(-70, 71, 14)), material[2], 4)
        sign(d)
        d.gleam("M-66-56V-10", 7, 0.6)
    return draw


def chilli(d):
    d.piece("M12-18C44-10 34 40-36 44C-6 26-8-14 12-18Z", RED, -30, 34, 4).line("M16-16q2-14 14-16", GREEN[2], 8)


def drop(d):
    d.piece("M0-32C16-6 28 6 28 22A28 26 0 0 1-28 22C-28 6-16-6 0-32Z", YELLOW, -28, 28, 4).gleam("M-14 14q-2 14 8 20", 5)


def recipe(d):
    d.fill(box(6, 8, 560, 190, 24), SHADE, 0.15).fill(box(0, 0, 560, 190, 24), "#fffaf0").fill(oval(0, -88, 13), RED[0])
    put(d, block, -190, 0, 0.26)
    put(d, sachet(RED, chilli, False), 10, 4, 0.6)
    put(d, sachet(GREEN, drop, False), 190, 4, 0.6)
    d.line("M-92-16l16 18l-16 18M92-16l16 18l-16 18", "#b9955e", 9)


# ---- The bowl

def bowl(d):
    d.fill(oval(14, 286, 290, 50), SHADE, 0.2)
    d.piece("M-150 250H150V290Q0 336-150 290Z", CREAM, -150, 150, 6)
    d.piece("M-388-90C-388 150-230 288 0 288S388 150 388-90Z", RED, -388, 388)
    for step in range(-4, 5):
        x, y = 330 * sin(step * 0.27), -10 + 208 * cos(step * 0.27)
        put(d, lambda d: d.line("M-22 20V-20H22V12H-6V-4H8", "#ffe2a0", 7), x, y, 1, -step * 10)
    d.piece(oval(0, -90, 390, 232), WHITE, -390, 700, 6)
    d.fill(oval(0, -90, 362, 208), "#ecd9bd").fill(oval(12, -68, 334, 184), "#f9ecd6").fill(oval(10, -20, 200, 104), "#fff7e8")
    d.gleam("M-350 70Q-320 150-262 200", 13, 0.4)


def dry(d):
    d.fill(oval(8, 0, 262, 96), "#b98a4a", 0.35)
    d.group("translate(0 -74) scale(0.96 0.68) rotate(-7)", block)


def seasoning(d):
    d.fill("M-150 10Q-150-50-70-56Q0-90 70-50Q150-46 146 10Q130 66 30 62Q-120 84-150 10Z", "#d9622b", 0.85)
    for x, y in strewn(130, 176, 88):
        d.fill(oval(x, y, random.randint(3, 7)), random.choice(("#b5401f", "#f08a3c", "#c9301f", "#f7b267", "#5c9e48")))


def oil(d):
    path = "M-150 30Q-120-70-84 0T-10 0T64 0T140-20"
    d.line(path, "#c77c0e", 24, 0.85).line(path, "#ffc22e", 16).gleam(path, 4)
    for x, y in strewn(7, 170, 76):
        d.fill(oval(x, y, 13, 10), "#ffc22e").fill(oval(x - 4, y - 3, 4), "#fff6cf")


def broth(d):
    d.fill(oval(0, -72, 348, 188), "#d9772b").fill(oval(4, -66, 336, 178), "#f0993c").fill(oval(10, -56, 290, 146), "#f7b255")
    for x, y in strewn(46, 322, 166):
        d.fill(oval(x, y - 68, random.randint(6, 14), 6), random.choice(("#ffd87a", "#e5622d")), 0.8)


def cooked(d):
    for x, y in sorted(strewn(30, 176, 92), key=lambda place: place[1]):
        def curl(d):
            for r in (80, 61, 42):
                strand(d, f"M{-r} 22C{-r} {-r * 0.8:.0f} {r} {-r * 0.8:.0f} {r} 22q0 12-10 18", 13, ("#dd9a35", "#ffe08a", "#fff6d0"))
        put(d, curl, x, y - 70, 1, random.uniform(-50, 50))


# ---- Toppings: whole, one slice, and a portion

def tomato(d):
    d.piece("M0-112C80-150 172-92 172 0S90 132 0 132S-172 92-172 0S-80-150 0-112Z", RED, -172, 172)
    d.piece("M0-116l34-22l-6 30l52 4l-42 22l18 36l-48-24l-34 34l-2-42l-54-8l48-22l-10-30Z", GREEN, -80, 80, 5)
    d.line("M0-104q0-24 12-36", GREEN[3], 12).gleam("M-134-10Q-130-62-90-82", 16, 0.55)


def tomato_slice(d):
    d.piece(oval(0, 0, 72), RED, -72, 72, 5).fill(oval(0, 0, 61), "#ff8266")
    for part in range(5):
        put(d, lambda d: d.fill("M0-14L-24-46Q0-62 24-46Z", "#d9382b").fill(oval(-7, -40, 4, 6) + oval(7, -40, 4, 6), "#ffe08a"), 0, 0, 1, part * 72)


def sausage(d):
    d.piece("M-176-14l-22-12v56l22-12M176-14l22-12v56l-22-12", MEAT, -200, 200, 5).piece(box(0, 0, 364, 140, 68), MEAT, -182, 182)
    d.gleam("M-124-40H70", 15, 0.5).line("M-120 48H124", MEAT[2], 14, 0.6)


def sausage_slice(d):
    d.piece(oval(0, 0, 64), MEAT, -64, 64, 5).fill(oval(0, 0, 54), "#fbb3a3")
    for x, y in strewn(9, 42, 42):
        d.fill(oval(x, y, 5, 4), "#ffe6dc")


def egg(d):
    d.piece("M-166 0C-166-80-90-124-20-124C80-124 168-66 168 0S80 124-20 124C-90 124-166 80-166 0Z",
            ("#fffaf0", "#ffffff", "#ecdcc4", "#b99c78"), -166, 168)
    d.line("M-70 98Q50 112 132 40", "#ecdcc4", 18, 0.8).gleam("M-126-24Q-112-76-50-92", 16, 1)


def egg_slice(d):
    d.piece(oval(0, 0, 62, 74), ("#fffdf7", "#ffffff", "#f1e6d4", "#c9ae88"), -62, 62, 5)
    d.fill(oval(0, 8, 39), "#ffc53d").fill(oval(2, 10, 27), "#ff9f24").gleam("M-18 0q4-12 16-14", 6)


def greens(d):
    for y, turn in ((-50, -6), (50, 6), (0, 0)):
        def stalk(d):
            d.line("M-176 0l-20-14M-176 0h-24M-176 0l-20 14", "#c9ae78", 5)
            d.piece("M-150-27H170l26 14l-20 13l20 16l-26 11H-150a27 27 0 0 1 0-54Z", ("#7ccb5c", "#fbffe9", "#3f9c48", "#3a7f3c"), -170, 190, 5)
            d.gleam("M-120-12H140", 6, 0.5)
        put(d, stalk, 0, y, 1, turn)


def greens_slice(d):
    for x, y in ((-14, -50), (22, -14), (-22, 16), (14, 52)):
        d.fill(oval(x, y, 30, 27), GREEN[3]).fill(oval(x, y - 1, 26, 23), "#86d465").fill(oval(x, y - 1, 16, 14), "#eafbd0").fill(oval(x, y, 8, 7), "#9bd878")


def portion(piece):
    def draw(d):
        for x, y in ((-46, -22), (46, -16), (0, 26)):
            put(d, piece, x, y, 1, x / 3)
    return draw


def nori(d):
    for x, turn in ((-34, -14), (34, 10)):
        put(d, lambda d: slab(d, 0, 0, 120, 164, 8, NORI).line("".join(f"M-48 {y}h96" for y in range(-60, 70, 20)), NORI[1], 3, 0.6), x, 0, 1, turn)


def swirl(d):
    edge = "".join(f"A15 15 0 0 1 {60 * cos(i * pi / 7):.0f} {60 * sin(i * pi / 7):.0f}" for i in range(1, 15))
    for x, y in ((-42, -18), (40, 20)):
        put(d, lambda d: d.piece(f"M60 0{edge}Z", WHITE, -60, 120, 5)
            .line("M0 0a8 8 0 0 1 16 0a17 17 0 0 1-34 0a26 26 0 0 1 52 0a35 35 0 0 1-56 28", PINK[2], 9), x, y)


CUT = {"tomato": (tomato, tomato_slice), "sausage": (sausage, sausage_slice), "egg": (egg, egg_slice), "greens": (greens, greens_slice)}
TOPPINGS = {**{name: portion(piece) for name, (_, piece) in CUT.items()}, "nori": nori, "swirl": swirl}
PLACES = {"nori": (140, -226), "tomato": (-110, -186), "sausage": (222, -76), "egg": (-216, -56), "greens": (-44, 36), "swirl": (120, 30)}


def served(d, toppings=PLACES):
    bowl(d), broth(d), cooked(d)
    for name in toppings:
        put(d, TOPPINGS[name], *PLACES[name], 0.88)


def bite(d):
    for x in (-30, -10, 10, 30):
        strand(d, f"M{x} -40q12 25 0 50t0 50t0 {40 + x // 2}", 13, ("#dd9a35", "#ffe08a", "#fff6d0"))
    d.line("M-70-44L130-10M-70-24L130 22", PLUM[3], 15).line("M-70-44L130-10M-70-24L130 22", PLUM[1], 9)


def dish(rx, ry, depth):
    def draw(d):
        d.fill(oval(8, depth + 8, rx - 6, ry), SHADE, 0.2).piece(oval(0, depth, rx - 8, ry - 4), PLUM, -rx, rx, 5)
        d.piece(oval(0, 0, rx, ry), PLUM, -rx, rx * 2, 5).fill(oval(0, 0, rx - 22, ry - 18), "#d9d0f5").fill(oval(4, 8, rx - 40, ry - 34), "#efeafd")
    return draw


def tray(d):
    d.fill(box(4, 12, 836, 296, 50), SHADE, 0.18).piece(box(0, 0, 836, 296, 50), PLUM, -420, 900, 6).fill(box(0, 0, 796, 256, 34), "#e6dffb")
    for row in range(5):
        d.line(f"M-378 {row * 48 - 86}" + "q27-40 54 0" * 14, "#cdc2f2", 6)


def tea(d):
    d.fill(oval(8, 84, 90, 26), SHADE, 0.2).piece("M-84-50C-84 60-60 96 0 96S84 60 84-50Z", PLUM, -84, 84, 5)
    d.piece(oval(0, -50, 85, 46), WHITE, -85, 200, 5).fill(oval(0, -44, 70, 34), "#b5cf6b").gleam("M-58 20Q-54 54-34 68", 8, 0.4)


# ---- The kettle and its corner

GLASS = "M-104-110H84C110-50 122 30 120 110H-140C-142 30-130-50-104-110Z"


def kettle(state):
    def draw(d):
        d.line("M84-96C210-120 200 70 116 84", PLUM[3], 40).line("M84-96C210-120 200 70 116 84", PLUM[0], 29)
        if state == "open":
            put(d, lambda d: d.piece("M0 0Q-80-50-170 0Z", PLUM, -170, 0, 6).piece(oval(-86, -34, 17), YELLOW, -100, -70, 5), 76, -122, 0.8, 62)
        d.piece(GLASS, ("#eef8fd", "#ffffff", "#d5e8f4", "#7f92a7"), -140, 120)
        if state != "open":
            d.group("translate(-10 108)", water)
        d.piece("M-178-134L-100-126H88V-92H-104L-122-66Z", PLUM, -170, 90, 6)
        if state != "open":
            d.piece(oval(-8, -162, 18), YELLOW, -26, 10, 5).piece("M-92-126Q-8-180 80-126Z", PLUM, -92, 80, 6)
        d.piece("M-142 104H122V150Q-10 184-142 150Z", PLUM, -142, 122, 6).fill(oval(-70, 136, 14), PLUM[3])
        slab(d, 30, 138, 70, 36, 17, YELLOW).gleam("M-100-50Q-118 10-118 76", 11, 0.85).line("M60-30h30M70 16h28M76 62h26", "#7f92a7", 5)
    return draw


def bubbles(d):
    for x, y in strewn(20, 96, 66):
        d.line(oval(x - 10, y + 34, random.randint(5, 11)), "#ffffff", 4)


def water(d):
    d.piece("M-106-160Q0-146 106-160C120-110 127-60 126 0H-126C-127-60-120-110-106-160Z", WATER, -126, 126, 0)
    d.fill(oval(0, -160, 106, 12), WATER[1])


def sink(d):
    d.piece(box(0, 170, 400, 230, 50), STEEL, -200, 300, 6).fill(box(0, 174, 352, 182, 36), STEEL[2])
    d.fill(box(4, 204, 330, 116, 34), STEEL[0]).fill(oval(0, 214, 34, 16), STEEL[3])
    pipe = "M-168 60V-220Q-168-300-84-300T0-236"
    d.line(pipe, STEEL[3], 44).line(pipe, STEEL[0], 33).gleam("M-175 30V-220Q-174-290-110-305", 8)
    slab(d, 0, -226, 58, 34, 10, STEEL), slab(d, -168, 56, 74, 44, 14, STEEL), slab(d, -168, -30, 84, 30, 14, WATER)


# What hides the foot of a kettle that stands in it.
def sink_front(d):
    rim = "M-200 190V235Q-200 285-150 285H150Q200 285 200 235V190Q184 244 130 246H-130Q-184 244-200 190Z"
    d.piece(rim, STEEL, -200, 300, 6)


def plug(d):
    d.line("M-18-30V-64M18-30V-64", STEEL[3], 15).line("M-18-30V-64M18-30V-64", STEEL[1], 8)
    slab(d, 0, 48, 30, 44, 10, YELLOW), slab(d, 0, 0, 92, 84, 30, YELLOW).line("M-20-14v30M0-14v30M20-14v30", YELLOW[2], 6)


def socket(d):
    slab(d, 0, 0, 140, 140, 28, WHITE, 6).fill(oval(0, 0, 50), WHITE[2]).fill(box(-18, -4, 13, 36, 6) + box(18, -4, 13, 36, 6), "#4b5568")


# ---- The two backdrops, which one picture shows in turn

def cloth(d):
    d.fill(box(0, 0, 1400, 2400, 0), "#8fd8cd")
    d.line("".join(f"M{v} -1200V1200" for v in range(-700, 701, 140)) + "".join(f"M-700 {v}H700" for v in range(-1190, 1200, 140)), "#ffffff", 46, 0.16)


def counter(d):
    d.fill(box(0, -660, 1400, 1080, 0), "#cdc2f2")
    d.line("".join(f"M{v} -1200V-120" for v in range(-660, 701, 120)) + "".join(f"M-700 {v}H700" for v in range(-1200, -120, 120)), "#ffffff", 7, 0.35)
    d.fill(box(0, 540, 1400, 1320, 0), "#8fd8cd").fill(box(0, -112, 1400, 26, 0), "#c4efe7")
    for x, y in strewn(170, 800, 900):
        if y > -560:
            d.fill(oval(x, y + 500, random.randint(6, 16), 6), random.choice(("#ffffff", "#5fb8ae")), 0.3)


picture("cloth", (1400, 2400), cloth)
picture("counter", (1400, 2400), counter)
picture("block", (520, 440), block)
picture("package", (780, 660), package)
picture("package-end", (120, 620), lambda d: d.group("translate(330 0)", lambda d: crimp(d, -360)))
picture("recipe", (590, 220), recipe)
for name, material, sign in (("spice", RED, chilli), ("oil", GREEN, drop)):
    picture(f"{name}-packet", (180, 240), sachet(material, sign, False))
    picture(f"{name}-open", (180, 240), sachet(material, sign, True))
for layer in (bowl, dry, broth, cooked):
    picture(layer.__name__, BOWL, layer)
picture("spice", (400, 220), seasoning)
picture("oil", (400, 220), oil)
picture("icon", BOWL, served)
picture("eaten-1", BOWL, lambda d: served(d, ("nori", "sausage", "egg", "swirl")))
picture("eaten-2", BOWL, lambda d: served(d, ("nori", "egg", "swirl")))
picture("bite", (280, 340), bite)
for name, (whole, piece) in CUT.items():
    picture(name, (420, 300), whole)
    picture(f"{name}-slice", (160, 170), piece)
for name, draw in TOPPINGS.items():
    picture(f"{name}-portion", (260, 220), draw)
picture("plate", (880, 400), dish(420, 160, 18))
picture("side-bowl", (600, 400), dish(280, 140, 40))
picture("tray", (860, 330), tray)
picture("tea", (210, 230), tea)
for state in ("open", "shut"):
    picture(f"kettle-{state}", (400, 480), kettle(state))
picture("bubbles", (400, 480), bubbles)
picture("water", (260, 360), water)
picture("base", (340, 120), lambda d: d.fill(oval(6, 22, 160, 36), SHADE, 0.2).piece(oval(0, 10, 154, 40), PLUM, -400, 150, 6)
        .piece(oval(0, -6, 154, 40), STEEL, -154, 154, 5).fill(oval(0, -8, 34, 11), STEEL[3]))
picture("sink", (420, 660), sink)
picture("sink-front", (420, 660), sink_front)
picture("plug", (110, 150), plug)
picture("socket", (150, 150), socket)
for name, material in (("green", GREEN), ("red", CORAL)):
    picture(f"lamp-{name}", (60, 60), lambda d: d.fill(oval(0, 0, 29), material[1], 0.5).piece(oval(0, 0, 16), material, -10, 60, 0))
