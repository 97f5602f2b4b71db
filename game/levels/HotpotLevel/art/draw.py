#!/usr/bin/env python3
"""Draws the hotpot's pictures into this folder. Each has its origin in the middle."""
import random
from math import cos, pi, sin
from pathlib import Path


def save(name, width, height, body):
    head = f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{-width / 2:g} {-height / 2:g} {width} {height}">'
    Path(__file__).with_name(name + ".svg").write_text(f"{head}\n{body}</svg>\n")


def oval(x, y, rx, ry, fill, alpha=1):
    return f'<ellipse cx="{x:.0f}" cy="{y:.0f}" rx="{rx:.0f}" ry="{ry:.0f}" fill="{fill}" opacity="{alpha}"/>\n'


def shape(d, fill, edge=None):
    rim = f' stroke="{edge}" stroke-width="6" stroke-linejoin="round"' if edge else ""
    return f'<path d="{d}" fill="{fill}"{rim}/>\n'


def line(d, colour, width, alpha=1):
    return (f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width}" opacity="{alpha}" '
            'stroke-linecap="round" stroke-linejoin="round"/>\n')


def put(body, x, y, angle=0, scale=1, flat=1):
    return f'<g transform="translate({x:.0f} {y:.0f}) scale({scale} {scale * flat:g}) rotate({angle:.0f})">\n{body}</g>\n'


def through(points):
    return "M" + " ".join(f"{x:.0f} {y:.0f}" for x, y in points)


def around(count, rx, ry, start=0):
    return [(rx * cos(start + 2 * pi * i / count), ry * sin(start + 2 * pi * i / count)) for i in range(count)]


def strewn(count, rx, ry):
    """Evenly over an oval, from the back to the front."""
    spots = [(((i + 0.5) / count) ** 0.5, i * 2.4) for i in range(count)]
    return sorted(((rx * r * cos(a), ry * r * sin(a)) for r, a in spots), key=lambda spot: spot[1])


random.seed(3)

# ---- The pot and its soup

POT = ('<linearGradient id="side" gradientUnits="userSpaceOnUse" x1="-450" y1="0" x2="450" y2="0">\n'
       '<stop offset="0" stop-color="#4fb9ae"/>\n<stop offset="0.3" stop-color="#33a29b"/>\n'
       '<stop offset="1" stop-color="#1b6f78"/>\n</linearGradient>\n')
POT += oval(14, 312, 385, 104, "#4a2a1a", 0.22)
for side in (-1, 1):
    handle = f"M{side * 430} -10C{side * 525} -20 {side * 525} 110 {side * 415} 120"
    POT += line(handle, "#c97d18", 38) + put(line(handle, "#ffc94f", 26), 0, -4)
POT += shape("M-450 0C-456 250-290 392 0 392S456 250 450 0Z", "url(#side)", "#17606b")
POT += line("M-392 214C-310 322-160 356 0 356S310 322 392 214", "#ffd679", 9)
for a in range(40, 141, 20):
    x, y = 450 * cos(a * pi / 180), 305 * sin(a * pi / 180)
    POT += "".join(oval(x + dx, y + dy, 8, 7, "#fff3dc") for dx, dy in around(5, 12, 11, -pi / 2))
    POT += oval(x, y, 6, 6, "#ffc94f")
POT += line("M-418 140Q-402 178-376 204", "#ffffff", 14, 0.45)
POT += oval(0, 6, 456, 258, "#d9b98f") + oval(0, -2, 454, 254, "#fff6e4")
POT += oval(0, 0, 424, 230, "#d8bf9d") + oval(10, 12, 410, 216, "#ecd9bc")
save("pot", 1040, 840, POT)


def soup(dark, plain, light, beads):
    body = oval(0, 30, 404, 200, dark) + oval(4, 38, 392, 190, plain) + oval(0, 40, 300, 135, light, 0.5)
    for x, y in around(17, 350, 165):
        r = random.uniform(9, 19)
        x, y = x + random.uniform(-16, 16), y + 38 + random.uniform(-9, 9)
        body += oval(x, y, r, r * 0.6, beads, 0.8) + oval(x - r / 3, y - 2, r / 3, r / 5, "#ffffff", 0.7)
    return body + line("M-340 -20Q-290 -92-180 -122", "#ffffff", 11, 0.45)


CHILI = (shape("M-40 -10Q10 -22 48 12Q0 16-40 10Z", "#c9201f") + line("M-28 -4Q0 -9 20 0", "#ff7b62", 4)
         + line("M-40 0l-14 -7", "#3f9b4b", 9))
RED = soup("#c53a1c", "#e8582a", "#f7863c", "#ffb640") + put(CHILI, -180, 185, 20) + put(CHILI, 335, 85, 130)
save("water", 1040, 840, soup("#7dbfd9", "#a3d8ea", "#c9ecf5", "#e4f7fc"))
save("broth", 1040, 840, soup("#cf8c2c", "#e6a940", "#f3c566", "#ffdf87"))
save("broth-red", 1040, 840, RED)

# ---- Noodles


def noodle(points, width=13):
    return line(through(points), "#d9a03a", width + 6) + line(through(points), "#ffe9a3", width)


BLOCK = oval(0, 14, 146, 116, "#b97a22") + oval(0, -4, 144, 112, "#d9a03a")
for y in range(-98, 95, 21):
    half = int(136 * (1 - ((y + 4) / 108) ** 2) ** 0.5)
    BLOCK += noodle([(x, y + 7 * sin(x / 9 + y)) for x in range(-half, half, 5)], 11)
save("noodle-block", 310, 270, BLOCK)
NEST = ""
for x, y in strewn(9, 175, 62):
    for r in (98, 76, 54, 32):
        start = random.uniform(2.4, 3.2)
        arc = [start + step * 0.2 for step in range(23)]
        NEST += noodle([(x + r * cos(a), y + r * 0.55 * sin(a) + 3 * sin(a * 7)) for a in arc])
save("noodles", 600, 280, NEST)

# ---- Meat


def steak(edge, flesh, fat, specks=None, seared=None):
    outline = "M-98 -6C-102 -52-44 -70 4 -60C52 -72 104 -44 100 2C98 48 50 66 6 56C-40 72-94 46-98 -6Z"
    body = put(shape(outline, edge, edge), 0, 12) + shape(outline, fat, edge) + put(shape(outline, flesh), -2, 3, 0, 0.86)
    body += line("M-62 -14q24 -16 44 0t46 -6M-44 24q22 -12 40 0t52 -8M30 -34q18 2 30 16M-18 -14l-6 26", fat, 5, 0.8)
    if seared:
        body += line("M-58 22l34 -56M-14 36l44 -72M34 34l32 -52", seared, 12, 0.8)
    if specks:
        body += "".join(oval(x, y, 5, 3, specks) for x, y in strewn(11, 76, 42))
    return body + line("M-74 -22q12 -22 42 -24", "#ffffff", 6, 0.5)


def pile(piece, turn=0):
    spots = sorted(around(5, 165, 50, turn - pi / 2), key=lambda spot: spot[1])
    return "".join(put(piece, x, y, random.uniform(-22, 22), 1.12, 0.8) for x, y in spots)


RAW = steak("#c63c50", "#f2687a", "#ffe6e0")
SOAKED = steak("#8f2d26", "#cf4f3c", "#f5bf98", "#fff0c4")
FRIED = steak("#5e2f18", "#a65c2c", "#dd9c54", "#fff0c4", "#542812")
save("meat-raw", 600, 280, pile(RAW))
for number in (1, 2, 3):
    save(f"meat-stir-{number}", 600, 280, pile(steak("#ab353b", "#e25c5a", "#fad2bc", "#7a3a22"), number * 0.42))
save("meat-held", 230, 170, SOAKED)
for name, piece in (("meat-done", SOAKED), ("fried-2", steak("#80382a", "#c0674a", "#eebd90", "#fff0c4")),
                    ("fried-3", steak("#6e3520", "#b36438", "#e6ad70", "#fff0c4", "#8a4524")), ("fried-4", FRIED)):
    random.seed(8)  # they lie alike, to fade into each other
    save(name, 600, 280, pile(piece))
save("swirl", 600, 280, line("M-270 10Q-250 -80-90 -104M270 -10Q250 80 90 104", "#fff6e4", 11, 0.8))

# ---- Vegetables and toppings, raw and cooked


def cabbage(cooked):
    dark, leaf = ("#6f9c34", "#b4cf5c") if cooked else ("#5da63c", "#a9dd6b")
    frill = [(x, y - 24) for x, y in around(11, 56, 52)]
    body = "".join(oval(x, y, 29, 29, dark) for x, y in frill) + "".join(oval(x, y, 24, 24, leaf) for x, y in frill)
    body += oval(0, -24, 58, 54, leaf) + shape("M-36 96Q-44 30 0 -70Q44 30 36 96Q0 108-36 96Z", "#f8fbdc", "#c4d98a")
    return body + line("M-16 10l-38 -30M16 10l38 -30M-8 -24l-26 -36M8 -24l26 -36", "#f8fbdc", 7)


def greens(cooked):
    dark, leaf = ("#1f6a34", "#348c42") if cooked else ("#25803f", "#45ad55")
    blade = (shape("M0 -4C-58 -10-50 -92 0 -104C50 -92 58 -10 0 -4Z", leaf, dark)
             + shape("M-5 -40Q-8 30-22 70Q-20 98 0 98T22 70Q8 30 5 -40Z", "#dff3b8", "#8fc26a")
             + line("M0 -30v-54M0 -36l-22 -22M0 -36l22 -22", "#bfe79a", 5))
    return put(blade, -24, 6, -20, 0.92) + put(blade, 24, 6, 20, 0.92) + blade


def enoki(cooked):
    dark, stalk = ("#c4914c", "#f6dca6") if cooked else ("#c9ab7c", "#fff6e0")
    body = ""
    for x, y in strewn(20, 66, 36):
        d = f"M{x * 0.35:.0f} 92Q{x * 0.4:.0f} 20 {x:.0f} {y - 54:.0f}"
        body += line(d, dark, 13) + line(d, stalk, 8) + oval(x, y - 54, 15, 13, dark) + oval(x - 1, y - 56, 12, 10, stalk)
    return body


def onion(cooked):
    skin, flesh = ("#a8557c", "#f6dcc8") if cooked else ("#8e3a86", "#fdf0fa")
    body = oval(0, 20, 84, 76, skin)
    for r in (82, 62, 43, 24):
        body += oval(0, 8, r, r * 0.9, skin) + oval(0, 8, r - 7, r * 0.9 - 6, flesh)
    return body


def carrot(cooked):
    dark, plain = ("#c95410", "#ff9a2e") if cooked else ("#d9661a", "#ff8f3a")
    flower = lambda fill, r: "".join(oval(x, y, r, r, fill) for x, y in around(5, 32, 32, -pi / 2))
    piece = put(flower(dark, 29), 0, 7) + flower(plain, 26) + oval(0, 0, 30, 30, plain) + oval(0, 0, 17, 17, "#ffcb7d")
    return put(piece, -28, -20, 10, 0.92) + put(piece, 26, 18, -12)


def mushroom(cooked):
    dark, cap = ("#3f2214", "#6e3d22") if cooked else ("#59341f", "#8d5835")
    body = oval(0, 10, 80, 68, "#e9cfa6") + oval(0, 0, 82, 68, dark) + oval(-4, -5, 74, 60, cap)
    for angle in (15, 75, 135):
        body += put(shape("M-50 0Q0 -17 50 0Q0 17-50 0Z", "#fbe9c8"), -2, -4, angle, 1, 0.85)
    return body + line("M-62 -22q10 -22 32 -30", "#ffffff", 6, 0.35)


def tofu(cooked):
    top, left, right = ("#ffedc2", "#f4cd8a", "#e0a862") if cooked else ("#fffdf4", "#f4e8cc", "#e0cda6")
    cube = (shape("M0 -52L54 -28V26L0 54L-54 26V-28Z", left, "#c4a06a") + shape("M0 -2L52 -27V25L0 52Z", right)
            + shape("M0 -50L52 -27L0 -2L-52 -27Z", top))
    return put(cube, 32, -20, 0, 0.92) + put(cube, -28, 18)


def meat(cooked):
    piece = FRIED if cooked else steak("#6e3520", "#b36438", "#e6ad70", "#fff0c4", "#7a3c1e")
    return put(piece, 0, -26, -10, 0.8) + put(piece, 2, 22, 6, 0.82)


for kind, height, drawings in (
        ("vegetable", 220, {"Cabbage": cabbage, "Vegetable": greens, "Enoki": enoki, "Onion": onion}),
        ("topping", 170, {"Carrot": carrot, "Mushroom": mushroom, "Meat": meat, "Tofu": tofu})):
    for name, draw in drawings.items():
        save(f"{kind}-{name}", 190, height, draw(False))
        save(f"{kind}-{name}-cooked", 190, height, draw(True))

EGG = (oval(0, 8, 76, 56, "#cfae84") + oval(0, 0, 74, 52, "#fffdf6") + oval(6, 1, 39, 31, "#f59a1b")
       + oval(4, -2, 32, 24, "#ffbe33") + oval(-6, -10, 11, 6, "#fff0b8"))
save("egg-half", 160, 136, EGG)
RING = oval(0, 3, 19, 15, "#2c8038") + oval(0, 0, 18, 13, "#6fcb52") + oval(0, 0, 10, 6, "#e4f8c4")
save("spring-onion", 300, 170, "".join(put(RING, x, y, random.uniform(-30, 30), 1.2) for x, y in strewn(34, 120, 56)))
CHOPPED = "".join(put(RING, x, y, random.uniform(-30, 30), 0.9) for x, y in strewn(17, 290, 120))
save("spring-onion-strewn", 640, 300, CHOPPED)

# ---- Seasoning

teeth = [(-110 + 20 * i, 10 * (i % 2)) for i in range(12)]
packet = through([(x, y - 140) for x, y in teeth] + [(-x, 140 - y) for x, y in teeth]) + "Z"
save("sachet", 240, 300,
     shape(packet, "#ee5340", "#b52e28") + shape("M-107 -104H-74Q-88 0-74 104H-107Z", "#ff8468")
     + shape("M107 -104H80Q94 0 80 104H107Z", "#d23c33") + line("M-104 -108H104M-104 108H104", "#ffd679", 9)
     + oval(0, 0, 76, 76, "#ffc94f") + oval(0, 0, 67, 67, "#fff6e4") + put(CHILI, 0, -16, 20, 1.05)
     + put(CHILI, -2, 22, 30, 0.85))
FLASK = ("M-44 -206Q0 -220 44 -206L30 -130C34 -80 104 -50 104 60C104 130 90 190 66 206Q0 220-66 206"
         "C-90 190-104 130-104 60C-104 -50-34 -80-30 -130Z")
save("sake", 224, 440,
     shape(FLASK, "#f6f8ff", "#6f86bd") + shape("M40 -80C130 10 100 170 64 203Q40 210 10 210C80 160 84 20 40 -80Z", "#d5dcf2")
     + shape("M-98 116q25 -30 49 0q25 -30 49 0q25 -30 49 0q25 -30 49 0Q88 186 65 204Q0 218-65 204Q-88 186-98 116Z", "#3f6fc4")
     + line("M-74 158q19 -20 37 0q19 -20 37 0q19 -20 37 0q19 -20 37 0", "#bcd6ff", 7)
     + "".join(oval(x, y + 20, 19, 19, "#ff9fb4") for x, y in around(5, 25, 25, -pi / 2)) + oval(0, 20, 11, 11, "#ffd76e")
     + line("M-30 -128Q0 -118 30 -128", "#e0483a", 13) + oval(0, -205, 45, 12, "#3f6fc4") + oval(0, -205, 32, 7, "#24427e"))
save("sake-bubbles", 224, 440, "".join(oval(x, y + 10, 9, 9, "#9cc4f5", 0.7) for x, y in strewn(9, 70, 70)))
save("oil-drop", 80, 110, shape("M0 -48C20 -16 34 0 34 18A34 32 0 0 1-34 18C-34 0-20 -16 0 -48Z", "#f7b62a", "#d98c14")
     + line("M-18 14q0 14 10 20", "#fff3c4", 7))

# ---- The finished pot, laid out as in the level

save("icon", 1040, 710, put(
    POT + RED + put(NEST, 0, 45) + put(cabbage(True), -275, -50, -28) + put(greens(True), -105, -105, -10)
    + put(enoki(True), 85, -110, 10) + put(onion(True), 265, -50, 0, 1, 0.9) + put(carrot(True), -275, 85)
    + put(mushroom(True), 265, 80) + put(meat(True), -90, 25) + put(tofu(True), 100, 20)
    + put(EGG, -85, 155, 8) + put(EGG, 85, 155, -8) + put(CHOPPED, 0, 40), 0, -72))
save("bite", 300, 300,
     line("M-30 -62L140 -112", "#c12d23", 14)
     + "".join(noodle([(x + 6 * sin(y / 14 + x), y) for y in range(-76, 110 - abs(x), 8)]) for x in (-30, 30, -10, 10))
     + line("M-56 -46L142 -70", "#e0483a", 14))
