#!/usr/bin/env python3
"""Draws the picture, whole and cut into nine pieces, and the room and the garden. 100 units are one of the level."""
import random
import sys
from math import cos, pi, radians, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, TEAL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
LEAF = ("#3f9e5a", "#6cc06f", "#2f8350", "#236841")
BARK = ("#a87247", "#c99763", "#8a5834", "#6b4226")
SHADOW = "#3a2c20"
CELL = 130


def path(ring):
    return "M" + " ".join(f"{x:.1f} {y:.1f}" for x, y in ring) + "Z"


def disc(x, y, rx, ry=None, turn=0):
    ry, c, s = ry or rx, cos(radians(turn)), sin(radians(turn))
    steps = min(72, 10 + int(max(rx, ry)))
    points = ((rx * cos(2 * pi * i / steps), ry * sin(2 * pi * i / steps)) for i in range(steps))
    return [(x + a * c - b * s, y + a * s + b * c) for a, b in points]


def rect(left, top, right, bottom):
    return [(left, top), (right, top), (right, bottom), (left, bottom)]


def cut(ring, convex):
    """What of a ring lies in a convex one, which goes clockwise."""
    for (ax, ay), (bx, by) in zip(convex, convex[1:] + convex[:1]):
        depths = [(bx - ax) * (y - ay) - (by - ay) * (x - ax) for x, y in ring]
        kept = []
        for i, (point, depth) in enumerate(zip(ring, depths)):
            last, before = ring[i - 1], depths[i - 1]
            if (depth >= 0) != (before >= 0):
                share = before / (before - depth)
                kept.append(tuple(a + (b - a) * share for a, b in zip(last, point)))
            if depth >= 0:
                kept.append(point)
        ring = kept
    return ring


# ---- The picture: convex shapes only, so that each can be cut to a piece's outline.


def motif():
    shapes = []

    def put(color, *rings):
        shapes.extend((color, ring) for ring in rings)

    def ball(material, x, y, rx, ry=None, turn=0):
        ry = ry or rx
        body = disc(x, y, rx, ry, turn)
        put(material[3], disc(x, y, rx + 2, ry + 2, turn))
        put(material[2], body)
        put(material[0], cut(disc(x - rx * 0.12, y - ry * 0.12, rx, ry, turn), body))

    def egg(material, stripe, x, y, r):
        ball(material, x, y, r, r * 1.28)
        shell = disc(x, y, r, r * 1.28)
        put(stripe, cut(rect(x - r, y - r * 0.22, x + r, y + r * 0.3), shell))
        put("#ffffff", *(disc(x + r * dx, y + r * dy, r * 0.13) for dx, dy in
                         ((-0.45, -0.58), (0, -0.7), (0.45, -0.58), (-0.45, 0.66), (0, 0.78), (0.45, 0.66))))
        put(CORAL[0], *(disc(x + r * dx, y + r * 0.04, r * 0.14) for dx in (-0.62, -0.2, 0.2, 0.62)))

    def tulip(material, x, y):
        put(LEAF[2], rect(x - 2, y, x + 2, y + 52), disc(x - 9, y + 38, 5, 17, -28), disc(x + 9, y + 40, 5, 15, 30))
        ball(material, x, y - 3, 9, 16)
        ball(material, x - 7, y, 8, 16, -16)
        ball(material, x + 7, y, 8, 16, 16)

    put("#6cc3f2", rect(-200, -200, 200, 200))
    for radius, color in ((232, CORAL[0]), (216, "#ffa94d"), (200, YELLOW[0]), (184, GREEN[0]), (168, "#9a7be0"),
                          (152, "#a9e0fb")):
        put(color, disc(0, 72, radius))
    put(YELLOW[1], *(disc(-148 + 40 * cos(i * pi / 5), -150 + 40 * sin(i * pi / 5), 9, 4, i * 36) for i in range(10)))
    ball(YELLOW, -148, -150, 26)
    put("#ffffff", disc(116, -150, 22), disc(144, -162, 26), disc(168, -146, 20), disc(140, -140, 40, 14))
    put("#8fd672", disc(-130, 130, 190, 92))
    put("#6cc465", disc(130, 150, 220, 108))
    put("#56b35b", disc(-10, 236, 300, 92), disc(0, 160, 84, 16))
    for s in (-1, 1):
        ball(PINK, -140 + 14 * s, -22, 13, 17, 30 * s)
        ball(YELLOW, -140 + 11 * s, -2, 9)
    put("#6b4a3a", disc(-140, -13, 3.5, 16))

    fur = ("#fffaf2", "#ffffff", "#ecdccb", "#b3947c")
    for s in (-1, 1):
        ball(fur, 33 * s, -112, 22, 60, 11 * s)
        put(PINK[1], disc(33 * s, -108, 11, 44, 11 * s))
    ball(fur, 0, 92, 62, 66)
    ball(fur, 0, -14, 66, 56)
    for s in (-1, 1):
        put("#4a3028", disc(25 * s, -20, 7.5, 10))
        put("#ffffff", disc(25 * s - 2, -24, 3))
        put(PINK[1], disc(43 * s, 2, 11, 7))
        put("#8a6552", disc(7 * s, 6, 8.5))
        put(fur[0], disc(7 * s, 3, 8.7))
    put(PINK[2], disc(0, -3, 8, 5.5))
    egg(TEAL, YELLOW[0], 0, 100, 38)
    for s in (-1, 1):
        ball(fur, 43 * s, 84, 19, 13, -30 * s)
        ball(fur, 48 * s, 154, 27, 17, -14 * s)
        put(PINK[1], disc(48 * s, 155, 12, 8, -14 * s))

    tulip(CORAL, -164, 62)
    tulip(PINK, -112, 50)
    tulip(YELLOW, 160, 14)
    tulip(CORAL, 112, 22)
    egg(PINK, "#ffffff", -156, 154, 21)
    egg(BLUE, YELLOW[0], -110, 146, 19)
    ball(YELLOW, 140, 150, 31, 27)
    ball(YELLOW, 130, 114, 21)
    put(YELLOW[2], disc(148, 150, 16, 10, -20))
    put("#4a3028", disc(124, 110, 3.4))
    put("#f07f22", [(98, 117), (112, 110), (112, 122)])
    return shapes


def outline(number):
    """A piece where it lies in the picture. Knobs and sockets take turns."""
    row, column = divmod(number, 3)
    half, ring = CELL / 2, []
    for side, (nx, ny) in enumerate(((0, -1), (1, 0), (0, 1), (-1, 0))):
        points = [(-half, 0)]
        if 0 <= column + nx < 3 and 0 <= row + ny < 3:
            way = 1 if (row + column + side) % 2 else -1
            knob = [(15 * sin(a), 14 + 15 * cos(a)) for a in (radians(-130 + 20 * i) for i in range(14))]
            points += [(along, out * way) for along, out in [(-17, 0), (-11.5, 1), *knob, (11.5, 1), (17, 0)]]
        ring += [((column - 1) * CELL + nx * (half + out) - ny * along, (row - 1) * CELL + ny * (half + out) + nx * along)
                 for along, out in points]
    return ring


def paint(d, ring):
    for color, shape in motif():
        part = cut(ring, shape)
        if abs(sum(ax * by - ay * bx for (ax, ay), (bx, by) in zip(part, part[1:] + part[:1]))) > 1:
            d.fill(path(part), color)
    return d


def piece(number):
    ring = outline(number)
    move = f"translate({(1 - number % 3) * CELL} {(1 - number // 3) * CELL})"
    return lambda d: d.group(move, lambda d: paint(d, ring).line(path(ring), "#5d4636", 7).line(path(ring), "#fffaf0", 3.5))


def frame(d):
    slab(d, 0, 0, 436, 436, 20, CORAL)
    d.line(box(0, 0, 414, 414, 11), CORAL[1], 3)
    for at in range(-180, 181, 30):
        d.fill(oval(at, -207, 4) + oval(at, 207, 4) + oval(-207, at, 4) + oval(207, at, 4), CREAM[1])
    return d.line(box(0, 0, 392, 392, 2), CORAL[3], 4).fill(box(0, 0, 390, 390, 2), "#fff6e4")


def jigsaw():
    square = rect(-195, -195, 195, 195)
    paint(Drawing(390, 390), square).save("picture")
    paint(frame(Drawing(444, 444)), square).save("icon")
    frame(Drawing(444, 444)).save("frame")
    cuts = Drawing(390, 390)
    for number in range(9):
        piece(number)(Drawing(196, 196)).save(f"piece-{number + 1}")
        cuts.line(path(outline(number)), "#b08a68", 2.5)
    cuts.save("cuts")
    Drawing(200, 700).fill("M-60-350H20V350H-60ZM40-350H64V350H40Z", "#ffffff", 0.6).save("shine")


# ---- The room


def blossom(d, x, y, r, color):
    for i in range(5):
        d.fill(oval(round(x + r * sin(i * 0.4 * pi), 1), round(y - r * cos(i * 0.4 * pi), 1), r * 0.75), color)
    d.fill(oval(x, y, r * 0.6), YELLOW[0])


def window():
    d = Drawing(520, 310)
    slab(d, 0, -6, 468, 284, 14, WHITE, 4)
    glass = rect(-218, -132, 218, 120)
    d.fill(path(glass), "#8fd4f7")
    for color, shape in (("#ffffff", disc(-120, -84, 48, 16)), ("#ffffff", disc(-126, -98, 24)),
                         ("#ffffff", disc(40, -60, 40, 13)), ("#a5de82", disc(-120, 130, 210, 96)),
                         ("#7cc96a", disc(150, 150, 230, 104)), (BARK[0], rect(132, -10, 148, 76)),
                         (PINK[1], disc(140, -34, 58, 46)), (PINK[0], disc(158, -18, 30, 20)),
                         (LEAF[0], disc(-150, 100, 50, 36)), (LEAF[0], disc(-96, 112, 40, 28))):
        d.fill(path(cut(shape, glass)), color)
    slab(d, 0, 138, 510, 26, 10, WOOD, 4).save("window")

    d = Drawing(232, 268).fill(box(0, 0, 212, 246, 4), "#e6f6ff", 0.35)
    d.fill("M-90 20L20-110H60L-90 66ZM-60 100L90-76V-56L-42 100Z", "#ffffff", 0.4)
    d.line("M0-120V120M-104 0H104", TEAL[3], 11).line("M0-120V120M-104 0H104", TEAL[0], 7)
    d.piece(box(0, 0, 226, 262, 8) + box(0, 0, 190, 226, 4), TEAL, -113, 113, 4).save("sash")
    slab(Drawing(30, 84), 0, 0, 22, 76, 11, YELLOW, 4).gleam("M-3-26V10", 4).save("handle")

    d = Drawing(300, 160)
    d.line("M-140-20H40C110-20 100-84 56-66M-110 14H96C150 14 146-34 112-26M-136 46H10C66 46 60 84 28 72", "#ffffff", 7)
    d.save("gust")

    d = Drawing(440, 70).fill(oval(0, 22, 216, 12), SHADOW, 0.15)
    for x in (-130, 130):
        slab(d, x, 0, 30, 52, 8, BARK, 4)
    slab(d, 0, -14, 410, 26, 10, BARK, 4).save("rest")


def carton():
    d = Drawing(420, 280).fill(oval(6, 122, 204, 16), SHADOW, 0.18)
    d.piece("M-156-128H156L188-60H-188Z", (BLUE[3], BLUE[3], BLUE[3], BLUE[3]), -188, 188, 6).save("box-back")
    d = Drawing(420, 280)
    slab(d, 0, 32, 380, 188, 16, BLUE, 6)
    for x in range(-150, 151, 60):
        d.fill(oval(x, 104, 8), "#ffffff", 0.7)
    d.group("translate(0 26) scale(0.6) rotate(-8)", lambda d: d.fill(path(outline(4)), "#ffffff")).save("box")
    d = Drawing(440, 250).piece("M-160-36H160Q170-36 174-28L206 44H-206L-174-28Q-170-36-160-36Z",
                                (YELLOW[1], CREAM[1], YELLOW[0], YELLOW[3]), -206, 206, 6)
    slab(d, 0, 74, 416, 66, 12, YELLOW, 6).fill("M-22-36H22L28 42V107H-28V42Z", CORAL[0])
    for s in (-1, 1):
        d.piece(f"M0-6C{40 * s} -110 {130 * s} -96 {112 * s} -36C{100 * s} 4 {40 * s} 8 0-6Z", CORAL, -116, 116, 5)
        d.line(f"M{22 * s} -16Q{46 * s} -44 {74 * s} -44", CORAL[3], 5, 0.6)
    slab(d, 0, -12, 44, 44, 16, CORAL, 5).save("lid")

    d = Drawing(550, 236).fill(box(3, 6, 536, 220, 26), SHADOW, 0.18)
    slab(d, 0, 0, 532, 220, 24, BLUE).fill(box(0, 0, 510, 198, 15), "#fff6e4").save("tray")


# ---- The garden


def crown(d, material, puffs):
    for x, y, r in puffs:
        d.fill(oval(x, y, r + 3), material[3])
    for x, y, r in puffs:
        d.fill(oval(x, y, r), material[2]).fill(oval(x - r * 0.08, y - r * 0.1, r * 0.86), material[0])
        d.fill(oval(x - r * 0.3, y - r * 0.42, r * 0.36, r * 0.24), material[1], 0.6)


def garden():
    d = Drawing(220, 160).fill(oval(4, 66, 104, 13), SHADOW, 0.18)
    crown(d, LEAF, ((-28, -28, 46), (32, -22, 44), (-66, 28, 40), (66, 30, 38), (0, 24, 48)))
    for x, y, color in ((-70, 20, "#ffffff"), (-36, -42, PINK[1]), (44, -30, "#ffffff"), (70, 38, PINK[1]), (-16, 48, "#ffffff")):
        blossom(d, x, y, 6, color)
    d.save("bush")

    d = Drawing(320, 360).fill(oval(0, 168, 80, 11), SHADOW, 0.15)
    d.piece("M-34 170Q-14 110-20 30L-64-30-46-40-4 4 40-44 56-30 20 34Q16 110 36 170Z", BARK, -34, 36, 4)
    crown(d, ("#fbc4d8", "#ffe6ef", "#f3a3c2", "#dd85a9"),
          ((-40, -116, 56), (44, -112, 58), (-100, -54, 54), (102, -50, 52), (-34, -40, 52), (36, -44, 50)))
    chance = random.Random(4)
    for x, y in ((-110, -50), (-60, -130), (0, -90), (64, -126), (112, -44), (50, -30), (-44, -36), (-70, -84), (76, -80)):
        blossom(d, x, y, chance.choice((5, 6.5)), "#ffffff")
    d.save("tree")

    d = Drawing(260, 260)
    slab(d, 0, 50, 200, 150, 6, CREAM, 4)
    d.piece("M-124-14L-84-108Q-82-112-76-112H76Q82-112 84-108L124-14Z", CORAL, -124, 124, 4)
    for y, half in ((-88, 80), (-62, 90), (-36, 100)):
        d.line(f"M{-half} {y}" + f"q{half / 7:.1f} 14 {half / 3.5:.1f} 0" * 7, CORAL[3], 3, 0.5)
    slab(d, -32, 44, 92, 68, 4, TEAL, 3).fill(box(-54, 44, 36, 54, 2), "#6b4a3a").fill(box(-10, 44, 36, 54, 2), "#d5f0ff")
    slab(d, 58, 78, 46, 94, 8, BARK, 3).fill(oval(46, 82, 4), YELLOW[0]).save("cottage")

    d = Drawing(130, 70)
    for i, x in enumerate(range(-48, 49, 8)):
        d.fill(f"M{x * 0.7 - 7:.0f} 32Q{x * 0.8:.0f} 0 {x * 1.25:.0f} {-32 + i % 3 * 10}Q{x * 0.8 + 9:.0f} 4 {x * 0.7 + 7:.0f} 32Z",
               (LEAF[0], LEAF[1], LEAF[2])[i % 3])
    d.save("tuft")

    d = Drawing(130, 170).fill(oval(2, 75, 44, 8), SHADOW, 0.15)
    for x, y, material in ((-38, -26, CORAL), (38, -22, YELLOW), (0, -44, PINK)):
        d.line(f"M{x * 0.3} 24Q{x * 0.8} 0 {x} {y}", LEAF[0], 5)
        d.piece(f"M{x - 18} {y - 32}l11 9 7-13 7 13 11-9c9 50-45 50-36 0Z", material, x - 18, x + 18, 3)
    d.piece("M-36 26H36L28 76H-28Z", TEAL, -36, 36, 4)
    slab(d, 0, 24, 82, 16, 6, TEAL, 4).save("tulips")


jigsaw()
window()
carton()
garden()
