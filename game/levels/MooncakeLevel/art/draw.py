#!/usr/bin/env python3
"""Draws the dough in all its states, the cakes, their boxes and the level's own tools."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import STEEL, WOOD, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
RED = ("#d23a30", "#ea5c48", "#b32725", "#821a1c")
GOLD = ("#f7c548", "#ffe590", "#e3a22c", "#b0741a")
JADE = ("#4fa868", "#7fcb8a", "#378a54", "#25663e")
DOUGH = ("#f6d998", "#fdecc0", "#e9bf70", "#c99a4c")
FLOUR = ("#fffaf0", "#ffffff", "#efe3cf", "#d9c7aa")
SYRUP = ("#e79a28", "#f8c25c", "#cf7a18", "#a85e10")
# Of each kind: its filling, its pressed dough, its crust and its box.
KINDS = {
    "Egg": (("#ffa927", "#ffd261", "#f08614", "#c4650c"), DOUGH, ("#eda233", "#ffd36b", "#cf7c1e", "#94500f"), GOLD),
    "Red_Bean": (("#8f3436", "#b85652", "#6f2329", "#521a20"), ("#f2c79c", "#fce2c2", "#e3a97a", "#bf8252"),
                 ("#d9802c", "#f7b45a", "#b45a1c", "#7d3810"), RED),
    "Matcha": (("#78b04a", "#a9d672", "#588e36", "#3f6c28"), ("#dfdc92", "#f1f0bc", "#c5c06c", "#9c9648"),
               ("#d5a638", "#f0d670", "#aa8226", "#6f5a16"), JADE)}


def polar(r, turn):
    return f"{r * math.sin(turn * math.tau):.1f} {-r * math.cos(turn * math.tau):.1f}"


def scallops(r, count=12, bulge=1.17):
    return f"M{polar(r, 0)}" + "".join(
        f"C{polar(r * bulge, (i + .15) / count)} {polar(r * bulge, (i + .85) / count)} {polar(r, (i + 1) / count)}"
        for i in range(count)) + "Z"


def petals(inner, outer, count, width, offset=0):
    turns = [(i + offset) / count for i in range(count)]
    return "".join(f"M{polar(inner, t)}Q{polar(outer * .8, t - width)} {polar(outer, t)}"
                   f"Q{polar(outer * .8, t + width)} {polar(inner, t)}Z" for t in turns)


def emblem(kind):
    """A sun flower, a plum blossom and four leaves."""
    if kind == "Egg":
        return petals(24, 66, 10, .07) + oval(0, 0, 17)
    if kind == "Red_Bean":
        return "".join(oval(*(round(float(v)) for v in polar(41, i / 5).split()), 21) for i in range(5)) + oval(0, 0, 12)
    return petals(6, 68, 4, .15) + petals(34, 64, 4, .035, .5)


def at(d, x, y, scale, draw):
    return d.group(f"translate({x:.0f} {y:.0f}) scale({scale})", draw)


def cake(d, kind, crust, squash=1, depth=13):
    """About 230 wide. Squashed, it is seen from the front."""
    for y in range(depth, 0, -6):
        at(d, 0, y, f"1 {squash}", lambda g: g.line(scallops(100), crust[3], 6, 1 if y == depth else .45).fill(scallops(100), crust[2]))

    def top(g):
        g.piece(scallops(100), crust, -110, 110, 4).fill(oval(0, 0, 80), crust[2])
        g.line(oval(1, 3, 82), crust[3], 7, .5).line(oval(0, 0, 82), crust[1], 6)
        at(g, 2, 4, 1, lambda e: e.fill(emblem(kind), crust[3], .75))
        g.fill(emblem(kind), crust[1]).fill(oval(0, 0, 9), KINDS[kind][0][0])
        g.gleam("M-88-40Q-74-72-42-87", 7, .6)
    at(d, 0, 0, f"1 {squash}", top)


def baked(kind, squash=1, depth=13):
    return lambda g: cake(g, kind, KINDS[kind][2], squash, depth)


def ball(d, r, material):
    d.piece(oval(0, 0, r), material, -r, r, 6).fill(oval(-r * .22, -r * .26, r * .52, r * .46), material[1], .6)
    return d.gleam(f"M{-r * .62:.0f} {-r * .2:.0f}Q{-r * .55:.0f} {-r * .55:.0f} {-r * .2:.0f} {-r * .64:.0f}", r * .11, .6)


def filling(d, kind):
    material = KINDS[kind][0]
    ball(d, 84, material)
    for x, y in ((30, -34), (46, 18), (-6, 46), (-44, 26), (4, 2)):
        size = (15, 10) if kind == "Red_Bean" else (5, 4)
        d.fill(oval(x, y, *size), material[3], .7).fill(oval(x - 2, y - 3, size[0] * .6, size[1] * .4), material[1])


def lid(d, kind):
    paper = KINDS[kind][3]
    ink = RED[0] if kind == "Egg" else GOLD[1]
    d.fill(box(0, 5, 284, 284, 34), paper[3])
    slab(d, 0, -2, 280, 278, 32, paper).line(box(0, -2, 242, 240, 20), ink, 5).line(scallops(88), ink, 6)
    d.fill(emblem(kind), ink).gleam("M-128-70V-106Q-128-128-106-130H-60", 6, .45)


def small_box(d, kind):
    paper = KINDS[kind][3]
    slab(d, 0, 0, 280, 280, 30, paper).fill(box(0, 0, 240, 240, 20), paper[3]).fill(box(4, 6, 230, 226, 18), paper[2])
    d.fill(scallops(102, 20, 1.08), "#fff3dc")


def kinds():
    for kind, (_, raw, _, _) in KINDS.items():
        for name, size, draw in (
                ("filling", 180, lambda g: filling(g, kind)), ("raw", 260, lambda g: cake(g, kind, raw)),
                ("cake", 260, baked(kind)), ("lid", 300, lambda g: lid(g, kind)), ("box", 300, lambda g: small_box(g, kind))):
            at(Drawing(size, size), 0, 0, 1, draw).save(f"{name}-{kind}")
        d = Drawing(300, 300).piece(scallops(116, 9), DOUGH, -130, 130).fill(oval(3, 5, 88), DOUGH[3], .7)
        d.line("".join(f"M{polar(94, i / 9)}L{polar(116, i / 9)}" for i in range(9)), DOUGH[3], 4, .7)
        at(d, 0, 0, .92, lambda g: filling(g, kind)).save(f"filled-{kind}")


def dust(d, width, height, count, color="#ffffff", opacity=.5):
    for _ in range(count):
        d.fill(oval(round(random.uniform(-width, width) / 2), round(random.uniform(-height, height) / 2), random.choice((3, 4, 7))), color, opacity)
    return d


def board():
    d = Drawing(1090, 960)
    slab(d, 0, 0, 1070, 940, 50, RED, 8).line(box(0, 0, 1010, 880, 30), GOLD[0], 7)
    for x in (-1, 1):
        for y in (-1, 1):
            at(d, x * 450, y * 385, f"{x} {y}", lambda g: g.line("M-110 30H30V-70M-60 30V-6H-6V30M30-30H-6V-6", GOLD[0], 6))
    dust(d, 900, 780, 90, opacity=.3).save("mat")
    for i, (w, h, r) in enumerate(((520, 460, 226), (660, 520, 240), (800, 580, 190), (900, 600, 36)), 1):
        d = Drawing(940, 680).fill(box(8, 30 - i * 4, w, h, r), "#5a1010", .35)
        slab(d, 0, 0, w, h, r, DOUGH, 7).fill(oval(-w * .1, -h * .12, w * .3, h * .26), DOUGH[1], .7 - i * .12)
        d.gleam(f"M{-w * .38:.0f} {-h * .1:.0f}Q{-w * .34:.0f} {-h * .34:.0f} {-w * .14:.0f} {-h * .38:.0f}", 14, .5)
        dust(d, w * .7, h * .66, 12 * i).save(f"dough-{i}")
    d = Drawing(300, 300).fill(box(4, 8, 272, 272, 36), "#5a1010", .35)
    dust(slab(d, 0, 0, 272, 272, 36, DOUGH).fill(oval(2, 3, 76), DOUGH[2], .6), 220, 220, 9).save("piece")

    d = at(Drawing(200, 440), 0, -120, 1, lambda g: g.piece(scallops(80, 18, 1.12), STEEL, -80, 80).line(oval(0, 0, 56), STEEL[2], 5))
    slab(d, 0, -60, 36, 150, 16, GOLD).grip(0, 212, 44, JADE).fill(oval(0, -120, 10), GOLD[3]).save("wheel")

    d = Drawing(300, 560).piece("M-36-20H36L44 226Q0 284-44 226Z", WOOD, -44, 44).fill(oval(0, 220, 12), WOOD[3])
    slab(d, 0, 80, 84, 70, 10, RED).piece(oval(0, -130, 142), WOOD, -142, 142)
    at(d, 0, -130, 1, lambda g: g.fill(scallops(104), WOOD[3]).fill(oval(3, 4, 88), WOOD[2]).fill(emblem("Egg"), WOOD[3]))
    d.save("mould")
    d = Drawing(300, 560).piece("M-36-20H36L44 226Q0 284-44 226Z", WOOD, -44, 44).fill(oval(0, 220, 12), WOOD[3])
    slab(d, 0, 80, 84, 70, 10, RED).piece(oval(0, -130, 142), WOOD, -142, 142).line(oval(0, -130, 112), WOOD[2], 6)
    d.line("M-70-180Q0-200 70-176M-84-130Q0-150 84-124M-66-80Q0-96 66-76", WOOD[2], 5).save("mould-back")


def bowl():
    for i, (w, h) in enumerate(((150, 90), (200, 140), (245, 190)), 1):
        d = Drawing(680, 400).piece(f"M{-w} 80C{-w * .5} 40 -60 {80 - h} 0 {80 - h}S{w * .5} 40 {w} 80Q0 170 {-w} 80Z", FLOUR, -w, w, 4)
        d.line(f"M20 {105 - h}Q50 30 {w * .5} 80", FLOUR[2], 12, .7).save(f"flour-{i}")
    d = Drawing(680, 400).piece(oval(0, 60, 300, 96), SYRUP, -300, 300, 4).gleam("M-250 50Q-220 100-120 122", 9, .5)
    d.save("syrup")
    d = Drawing(680, 400).piece(oval(0, 46, 312, 112), ("#f2c468", "#fadf9c", "#e5a944", "#c98c2c"), -312, 312, 4)
    d.line("M-250 50C-240-40 240-40 240 44S-170 130-170 50 160-10 150 46-80 86-70 48", "#fff0c4", 15)
    d.line("M-210 84Q-60 150 150 112M-120 0Q30-26 190 14", SYRUP[0], 9, .7).save("batter")
    d = Drawing(680, 400).piece("M-250 50C-256-62-130-108 0-108S256-62 250 50C240 170-240 170-250 50Z", DOUGH, -250, 250)
    d.fill(oval(-60, -36, 120, 46), DOUGH[1], .7).line("M-120 70Q0 114 150 44M70-58Q142-42 172 12", DOUGH[2], 10)
    d.gleam("M-196 4Q-176-56-88-78", 13).save("dough-ball")
    Drawing(300, 200).piece("M-140 50C-90 20-50-90 0-90S90 20 140 50Q0 110-140 50Z", FLOUR, -140, 140, 4).save("flour-top")
    d = Drawing(420, 460).piece("M-160-120C-200 0-210 120-180 190Q0 236 180 190C210 120 200 0 160-120Q0-60-160-120Z", JADE, -200, 200)
    d.piece("M-186-160Q0-90 186-160Q204-130 176-100Q0-34-176-100Q-204-130-186-160Z", GOLD, -190, 190).fill(oval(0, 70, 92), FLOUR[0])
    d.line("M0 138V10", GOLD[3], 7)
    for y in (34, 66, 98):
        d.fill(f"M0 {y + 20}q-40-4-40-40q38 4 40 40q2-36 40-40q0 36-40 40Z", GOLD[2])
    d.save("sack")
    Drawing(420, 460).piece(oval(0, -156, 184, 56), GOLD, -190, 190).fill(oval(0, -152, 160, 42), JADE[3]).save("sack-back")


def tray():
    for name, state in (("tray-raw", 1), ("tray-baked", 2)):
        d = Drawing(880, 440).piece("M-350-140H350Q376-140 382-114L428 160Q432 200 396 200H-396Q-432 200-428 160L-382-114Q-376-140-350-140Z", STEEL, -430, 430)
        d.fill("M-346-116H346L392 164H-392Z", "#6b7585").fill("M-330-102H330L370 152H-370Z", "#fff3dc")
        for y, spread, scale in ((-92, 220, .9), (40, 244, 1)):
            for i, kind in enumerate(KINDS):
                d.fill(oval((i - 1) * spread + 6, y + 56, 114 * scale, 56), "#7d4a18", .25)
                at(d, (i - 1) * spread, y, scale, lambda g: cake(g, kind, KINDS[kind][state], .56, 42))
        d.save(name)
    d = Drawing(140, 140).piece(oval(0, 0, 64), GOLD, -64, 64).piece(oval(0, 0, 50), JADE, -50, 50, 4)
    d.line("M-17-18A26 26 0 1 0 17-18M0-32V-2", "#ffffff", 9).save("power")


def cloud(d, x, y, scale, ink=GOLD[0]):
    at(d, x, y, scale, lambda g: g.line("M-90 24H60a26 26 0 0 0 4-52a40 40 0 0 0-76-10a30 30 0 1 0-14 40M-50 48H30", ink, 7))


def cloths():
    """What the tools lie on."""
    for name, height, color, ink in (("gold", 640, "#e6b455", "#f5d488"), ("cream", 540, "#fff3dc", "#f3d9a4"),
                                     ("red", 480, "#c8382f", "#e2693c"), ("wine", 860, "#8a2326", "#ab4530")):
        d = Drawing(1060, height).fill(box(0, 0, 1060, height, 50), GOLD[2]).fill(box(0, -4, 1040, height - 28, 42), color)
        d.line(box(0, -4, 990, height - 78, 26), ink, 7).line(petals(40, height * .3, 10, .07) + oval(0, 0, 26), ink, 6)
        for x, y in ((-1, -1), (1, 1), (-1, 1), (1, -1)):
            cloud(d, x * 350, y * (height / 2 - 130), f"{x} 1", ink)
        d.save(f"cloth-{name}")
    d = Drawing(320, 520).fill(box(0, -110, 290, 150, 60), RED[0]).line("M-90-180Q-80-236 0-236T110-170", RED[0], 30)
    d.line("M-80-40V110M-10-40V110" + oval(-80, 170, 28, 66) + oval(-10, 170, 28, 66), RED[0], 14).save("mixer-shape")


def gift():
    d = Drawing(1020, 740).fill(box(0, 10, 1004, 712, 44), RED[3])
    slab(d, 0, 0, 1000, 704, 42, RED).line(box(0, 0, 964, 668, 30), GOLD[0], 8).fill(box(0, 0, 924, 628, 22), "#6d1519")
    for x in (-300, 0, 300):
        for y in (-150, 150):
            d.fill(box(x, y, 280, 280, 30), "#4d0e14").line(box(x, y, 280, 280, 30), GOLD[2], 5)
    d.save("gift-box")
    d = Drawing(1020, 740).fill(box(0, 10, 1012, 716, 44), RED[3])
    slab(d, 0, 0, 1008, 710, 42, RED).line(box(0, 0, 950, 652, 28), GOLD[0], 10).line(box(0, 0, 912, 614, 18), GOLD[0], 3)
    d.piece(oval(0, 0, 226), GOLD, -226, 226)
    at(d, 0, 0, 1.8, lambda g: g.line(scallops(100), RED[0], 4).line(oval(0, 0, 82), RED[0], 3).fill(emblem("Egg"), RED[0]))
    for x, y, scale in ((-320, -190, "1"), (320, 180, "-1 1"), (330, -150, "-.7 .7"), (-330, 150, ".7")):
        cloud(d, x, y, scale)
    d.gleam("M-484-200V-300Q-484-336-450-338H-300", 8, .4).save("gift-lid")


def half(d, kind="Egg"):
    """A cake cut through, its yolk in the middle."""
    crust = KINDS[kind][2]
    d.piece("M-112-20C-112-96 112-96 112-20Z", crust, -112, 112, 5).line("M-80-26C-70-70 70-70 80-26M-36-26Q0-62 36-26", crust[1], 7)
    slab(d, 0, 24, 228, 100, 20, crust).fill(box(0, 24, 202, 76, 14), "#8f4a2c")
    at(d, 0, 24, 1, lambda g: ball(g, 33, KINDS["Egg"][0]))


def plate(d):
    d.fill(oval(10, 130, 480, 180), "#000000", .18).piece(oval(0, 100, 480, 190), RED, -480, 480)
    d.line(oval(0, 96, 452, 170), GOLD[0], 9).fill(oval(0, 100, 400, 142), RED[2])
    for x, y, kind in ((-230, 0, "Matcha"), (230, 0, "Red_Bean"), (0, -40, "Egg"), (-150, 120, "Red_Bean"), (150, 120, "Egg")):
        d.fill(oval(x + 8, y + 66, 146, 70), RED[3], .6)
        at(d, x, y, 1.28, baked(kind, .58, 42))


def served():
    at(Drawing(1000, 640), 0, 0, 1, plate).save("served")
    at(Drawing(250, 190), 0, 0, 1, half).save("half")
    d = Drawing(640, 640)
    slab(d, 0, 0, 600, 600, 60, RED, 10).line(box(0, 0, 548, 548, 40), GOLD[0], 10)
    at(at(d, -24, -44, 1.95, baked("Egg")), 130, 190, 1.3, half).save("icon")
    d = Drawing(900, 900).fill(oval(0, 0, 440), GOLD[1], .14).fill(oval(0, 0, 390), GOLD[1], .22).fill(oval(0, 0, 340), "#ffeeb0")
    for x, y, r in ((-170, -130, 54), (150, -200, 32), (210, 40, 46), (-220, 90, 28)):
        d.fill(oval(x, y, r), GOLD[0], .3)
    cloud(d, -290, 200, "1.4")
    cloud(d, 300, -170, "-1.2 1.2")
    d.save("moon")


random.seed(8)
for part in (kinds, board, bowl, tray, cloths, gift, served):
    part()
