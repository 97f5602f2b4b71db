#!/usr/bin/env python3
"""Draws the panda in all its coats, and what it is painted with. 100 units are one of the level."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CORAL, CREAM, STEEL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
CLAY = ("#d99468", "#efb891", "#bf7549", "#8d4f2e")
BLACK = ("#3d3f52", "#686b85", "#2a2b3a", "#1c1c28")
GREEN = ("#58bf4e", "#9be27f", "#3a9d43", "#25702f")
RED = ("#f0445c", "#ff8c98", "#d12a4a", "#98183a")
BLUE = ("#4f9fdc", "#7dbdec", "#3c84c4", "#2a639b")
KRAFT = ("#ffc94d", "#ffe08f", "#f0ab30", "#b97a1a")
COATS = {1: WHITE, 2: BLACK, 3: GREEN, 4: RED}


def ellipse(x, y, rx, ry, turn=0):
    c, s = math.cos(math.radians(turn)), math.sin(math.radians(turn))
    around = [(rx * math.cos(i * math.pi / 28), ry * math.sin(i * math.pi / 28)) for i in range(56)]
    return [(x + u * c - v * s, y + u * s + v * c) for u, v in around]


def behind_head(points):
    """What would lie on the head is pushed out to its edge."""
    reach = [min(1, math.hypot(x / 200, (y + 105) / 152)) for x, y in points]
    return [(x / k, (y + 105) / k - 105) for (x, y), k in zip(points, reach)]


def path(points):
    return "M" + " ".join(f"{x:.0f} {y:.0f}" if x == int(x) else f"{x:.1f} {y:.1f}" for x, y in points) + "Z"


def leaf(x, y, length, turn):
    c, s = math.cos(math.radians(turn)), math.sin(math.radians(turn))
    side = [(t / 12 * length, math.sin((t / 12) ** 0.75 * math.pi) * length * 0.23) for t in range(13)]
    return [(x + u * c - v * s, y + u * s + v * c) for u, v in side + [(u, -v) for u, v in side[-2:0:-1]]]


def heart(x, y, size):
    turns = [i * math.pi / 32 for i in range(64)]
    return [(x + size * math.sin(t) ** 3,
             y - size / 16 * (13 * math.cos(t) - 5 * math.cos(2 * t) - 2 * math.cos(3 * t) - math.cos(4 * t)))
            for t in turns]


def cane(x, y, height):
    return [(x + side * half, y - share * height) for side, order in ((1, 1), (-1, -1))
            for share, half in [(0, 20), (0.05, 26), (0.16, 21), (0.5, 19), (0.84, 21), (0.95, 26), (1, 20)][::order]]


# From back to front, each with the coat that colours it. No part lies under one of an earlier coat.
PARTS = [(1, ellipse(0, 132, 168, 140)), (1, ellipse(0, -105, 198, 150))]
for s in (-1, 1):
    PARTS += [(2, behind_head(ellipse(s * 150, -226, 64, 64))),
              (2, behind_head(ellipse(s * 130, 92, 50, 80, s * 28))),
              (2, ellipse(s * 128, 224, 72, 64, s * -20)), (2, ellipse(s * 82, -98, 45, 58, s * -28))]
PARTS += [(2, ellipse(0, -58, 23, 15))]
for s, canes in ((-1, 2), (1, 3)):
    PARTS += [(3, cane(s * 214, 284 - i * 88, 86)) for i in range(canes)]
    top = 284 - canes * 88
    PARTS += [(3, leaf(s * 214, top + 6, 108, -90 + s * 40)), (3, leaf(s * 214, top + 6, 84, -90 + s * 8))]
PARTS += [(3, leaf(0, -238, 96, turn)) for turn in (168, 12)] + [(3, leaf(0, -240, 68, turn)) for turn in (118, 62)]
PARTS += [(4, heart(0, 112, 92)), (4, ellipse(0, -238, 19, 19))]
for s in (-1, 1):
    PARTS += [(4, ellipse(s * 136, -32, 30, 21, s * -22)), (4, ellipse(s * 128, 240, 31, 25))]
    PARTS += [(4, ellipse(s * 128 + dx, 200 + abs(dx) * 0.36, 12, 13)) for dx in (-34, 0, 34)]


def chalky(material):
    """Paint before its varnish."""
    mix = lambda color: "#" + "".join(f"{round(int(color[i:i + 2], 16) * 0.8 + 214 * 0.2):02x}" for i in (1, 3, 5))
    return mix(material[0]), mix(material[0]), mix(material[2]), mix(material[3])


def part(d, points, material, glossy=False):
    xs, ys = [x for x, _ in points], [y for _, y in points]
    left, right, top, bottom = round(min(xs)), round(max(xs)), round(min(ys)), round(max(ys))
    d.piece(path(points), material, left, right, 8 if right - left > 70 else 5)
    wide, high = right - left, bottom - top
    if glossy and wide > 44 and high > 76 and len(points) != 24:
        d.gleam(f"M{left + wide * .17:.0f} {top + high * .36:.0f}Q{left + wide * .19:.0f} {top + high * .2:.0f} "
                f"{left + wide * .32:.0f} {top + high * .15:.0f}", round(min(wide * 0.075, 15)), 0.75)


def face(d, stage, laughs=False):
    ink, white = (CLAY[3], CLAY[1]) if stage == 0 else (WHITE[3], "#ffffff") if stage == 1 else (BLACK[3], "#ffffff")
    for s in (-1, 1):
        if laughs:
            d.line(f"M{s * 80 - 21} -96Q{s * 80} -128 {s * 80 + 21} -96", white, 10)
            continue
        d.line(oval(s * 76, -104, 21), ink, 4).fill(oval(s * 76, -104, 21), white)
        d.fill(oval(s * 74, -103, 14), ink).fill(oval(s * 74 - 5, -109, 5), white)
    if laughs:
        d.fill("M-26-22Q0-34 26-22Q22 18 0 18T-26-22Z", RED[3]).fill(oval(0, 5, 15, 11), RED[1])
    d.line("M0-44V-34M-34-30Q-17-10 0-34Q17-10 34-30", ink, 6)


def panda(d, stage, laughs=False):
    for coat, points in PARTS:
        colour = COATS[coat if coat <= stage else 1]
        part(d, points, CLAY if stage == 0 else colour if stage == 5 else chalky(colour), stage == 5)
    face(d, stage, laughs)
    return d


def statue():
    for stage in range(6):
        panda(Drawing(600, 600), stage).save(f"panda-{stage}")
    panda(Drawing(600, 600), 5, True).save("panda-laughing")
    for stage in (2, 3, 4):
        coat, over = Drawing(600, 600), Drawing(600, 600)
        for number, points in PARTS:
            if number == stage:
                part(coat, points, chalky(COATS[stage]))
            elif number > stage:
                part(over, points, chalky(WHITE))
        coat.save(f"coat-{stage}")
        if stage == 2:
            face(over, 2)
        if stage < 4:
            over.save(f"over-{stage}")
        d = note().group("translate(0 -38) scale(.32)", lambda d: sketch(d, stage))
        d.line("M-66 112Q-30 92 0 108T66 102", COATS[stage][0], 38).gleam("M-62 102Q-36 88-14 94", 6, 0.4)
        d.save(f"note-{stage}")
    note().line("M-34-38C-34-92 38-92 38-42C38-10 0-12 0 24", CREAM[2], 20).fill(oval(0, 66, 13), CREAM[2]).save("note")


def sketch(d, stage):
    for coat, points in PARTS:
        d.line(path(points), COATS[stage][3] if coat == stage else "#b9b2a6", 12)
        d.fill(path(points), COATS[stage][0] if coat == stage else "#ffffff")


def note():
    d = Drawing(240, 330)
    d.line(box(0, 4, 224, 306, 10), CREAM[3], 5).fill(box(0, 4, 224, 306, 10), CREAM[1])
    return d.fill("M-44-163L46-159 44-135-46-139Z", BLUE[1])


def brushes():
    d = Drawing(120, 340, body=WOOD)
    d.piece("M-24-62C-62-96-34-134 4-166C10-130 64-104 24-62Z", CREAM, -42, 42, 6)
    d.line("M-12-70Q-26-104-6-134M9-70Q21-98 9-126", CREAM[2], 4)
    d.piece("M-24-16H24C38 40 32 110 18 152C12 170-12 170-18 152C-32 110-38 40-24-16Z", WOOD, -31, 31, 6)
    d.gleam("M-14 10Q-19 60-11 120", 7, 0.5)
    d.piece("M-27-68H27L23-38L27-10H-27L-23-38Z", STEEL, -27, 27, 5).line("M-22-38H22M-24-26H24", STEEL[2], 4).save("brush")
    d = Drawing(120, 340, food=RED)
    d.piece("M-39-92C-42-118-22-144 4-166C9-138 40-120 39-92Q28-76 16-92Q2-70-12-90Q-26-74-39-92Z", RED, -40, 40, 6)
    d.gleam("M-23-110Q-18-128-8-138", 6, 0.55).save("brush-wet")

    d = Drawing(190, 380)
    slab(d, 0, -158, 44, 44, 9, WHITE).fill(oval(0, -164, 7), BLACK[0])
    d.piece("M-76-86Q-70-140 0-140T76-86Z", STEEL, -76, 76, 6)
    slab(d, 0, 44, 156, 264, 16, CORAL, 6)
    slab(d, 0, 44, 150, 150, 2, CREAM, 0)
    for x, y, r in ((-8, 52, 52), (42, 2, 22)):
        star = f"M{x} {y - r}Q{x} {y} {x + r} {y}Q{x} {y} {x} {y + r}Q{x} {y} {x - r} {y}Q{x} {y} {x} {y - r}Z"
        d.piece(star, YELLOW, x - r, x + r, 6)
    slab(d, 0, -86, 166, 18, 8, STEEL), slab(d, 0, 174, 166, 18, 8, STEEL)
    d.gleam("M-58-60V150", 9, 0.45).save("varnish")


def pots():
    d = Drawing(170, 170).piece(oval(0, 0, 80), STEEL, -80, 80, 6)
    d.fill(oval(0, 0, 67), STEEL[3]).fill(oval(3, 3, 62), STEEL[2]).save("pot")
    d = Drawing(170, 170, food=RED).piece(oval(0, 0, 63), RED, -90, 70, 5)
    d.fill("M30 50Q58 44 60 62T44 78 30 50Z", RED[0]).line("M26 6C26-26-22-28-24 0S14 26 8 2", RED[2], 6)
    d.gleam("M-46-14Q-40-40-16-47", 8, 0.6).save("paint")


def wrapper():
    def teeth(y, way):
        return "".join(f"L{way * (-84 + i * 14)} {y + i % 2 * 9}" for i in range(13))

    sheet = f"M-84-124{teeth(-124, 1)}{teeth(116, -1)}Z"
    d = Drawing(190, 260).piece(sheet, KRAFT, -84, 84, 5)
    for i in range(15):
        d.fill(oval(-54 + i % 3 * 46 + i // 3 % 2 * 18, -88 + i // 3 * 44, 10), "#ffffff", 0.85)
    d.line("M-72-104V104M72-104V104", KRAFT[2], 3).save("wrapper")
    d = Drawing(190, 260).piece(sheet, (CREAM[1], CREAM[1], CREAM[0], KRAFT[3]), -84, 84, 5)
    for s in (-1, 1):
        edge = "".join(f"L{s * (62 + i * 7 % 5 * 3)} {-116 + i * 18}" for i in range(14))
        d.fill(f"M{s * 84} -122{edge}L{s * 84} 116Z", KRAFT[0])
    d.save("wrapper-torn")
    d = Drawing(190, 70)
    slab(d, 0, 0, 170, 52, 22, CREAM).gleam("M-62-12H40", 6)
    d.piece(oval(70, 0, 17, 26), KRAFT, 53, 87, 4).line("M72-14Q58 0 70 12Q78 4 71-2", KRAFT[3], 3).save("curl")
    Drawing(200, 280).fill(f"M-100-140H100V130{teeth(130, -1)}H-100Z", "#ffffff").save("tear")


def chain(d):
    """Hangs from (0, -100) down to the panda's head at (0, 100)."""
    for y, rx in ((78, 17), (16, 17), (47, 4)):
        d.line(oval(0, y, rx, 25), YELLOW[3], 15).line(oval(0, y, rx, 25), YELLOW[0], 9)
    d.line(oval(0, -52, 52), YELLOW[3], 21).line(oval(0, -52, 52), YELLOW[0], 14)
    return d.gleam("M-50-66Q-42-96-12-103", 5, 0.9)


def ending():
    chain(Drawing(140, 240)).save("chain")
    Drawing(260, 800).fill("M30-400H130L-30 400H-130Z", "#ffffff", 0.6).save("gleam")

    d = Drawing(780, 1120)
    d.line("M-100-410C-110-570 110-570 100-410", YELLOW[3], 48).line("M-100-410C-110-570 110-570 100-410", YELLOW[0], 36)
    for s in (-1, 1):
        slab(d, s * 330, 290, 104, 340, 48, YELLOW, 8)
    d.piece("M-340-120C-340-560 340-560 340-120V440Q340 546 230 546H-230Q-340 546-340 440Z", BLUE, -340, 340, 10)
    d.line("M-296 150V-110C-296-496 296-496 296-110V150", BLUE[3], 14)
    d.line("M-296 150V-110C-296-496 296-496 296-110V150", BLUE[1], 5)
    slab(d, 0, 330, 560, 340, 60, BLUE, 9)
    d.line("M-240 226H240", YELLOW[3], 18).line("M-240 226H240", YELLOW[0], 10)
    slab(d, 226, 266, 30, 76, 12, YELLOW)
    d.line("".join(f"M{x} 470h20" for x in range(-230, 230, 40)), BLUE[1], 6)
    slab(d, 0, -384, 70, 96, 18, RED, 6).fill(oval(0, -404, 10), YELLOW[0]).save("rucksack")

    Drawing(600, 780).group("translate(0 -270)", chain).group("translate(0 85)", lambda d: panda(d, 5, True)).save("icon")


def table():
    d = Drawing(720, 640).fill(box(5, 8, 704, 616, 150), "#000000", 0.12)
    d.line(box(0, 0, 700, 612, 150), BLUE[3], 6).fill(box(0, 0, 700, 612, 150), BLUE[0])
    d.line("".join(f"M{x} -250V250" for x in range(-245, 260, 70)) +
           "".join(f"M-296 {y}H296" for y in range(-210, 220, 70)), "#ffffff", 3, 0.2)
    d.line(box(0, 0, 640, 552, 122), "#ffffff", 4, 0.45).save("mat")

    chance = random.Random(4)
    d = Drawing(1100, 1900)
    for i in range(60):
        x, y = (i % 6 - 2.5) * 180 + chance.randint(-60, 60), (i // 6 - 4.5) * 185 + chance.randint(-60, 60)
        r = chance.randint(8, 22)
        colour = chance.choice([GREEN, RED, BLUE, YELLOW, WHITE])[0]
        d.fill(oval(x, y, r, r - 2) + oval(x + r + 9, y - r, 4) + oval(x - r - 8, y + 9, 3), colour, 0.3)
    d.save("spatters")

    d = Drawing(240, 330)
    for x, turn, colour in ((-48, -12, chalky(BLUE)), (52, 9, chalky(YELLOW))):
        def tube(d):
            d.fill("M-22-92H34L52 134H-38Z", "#000000", 0.1)
            slab(d, 0, -116, 40, 40, 7, colour)
            d.piece("M-14-98H14L32-78L44 124H-44L-32-78Z", WHITE, -44, 44, 5)
            d.piece("M-35-30H35L40 60H-40Z", colour, -40, 40, 0).line("M-40 108H40", WHITE[2], 5)
        d.group(f"translate({x} 0) rotate({turn}) scale(.9)", tube)
    d.save("tubes")


statue(), brushes(), pots(), wrapper(), ending(), table()
