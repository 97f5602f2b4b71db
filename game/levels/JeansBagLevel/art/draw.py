#!/usr/bin/env python3
"""Draws the jeans in all their states, the bag and the tailor's tools. 100 units are one of the template."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CORAL, STEEL, TEAL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab
from tools.food import ball, mat, put, tones
from tools.grime import lather

Drawing.folder = Path(__file__).parent
DENIM, PALE, THREAD = ("#4f86c9", "#6fa3dc", "#3d6cae", "#28497e"), "#b9d6f3", "#ffc85c"
JEANS, BAG = (640, 800), (680, 500)
TOP = "M-206-376Q0-360 206-376Q246-230 252-70H-252Q-246-230-206-376Z"
LEGS = "M-252-70H252Q280 150 296 366Q190 388 78 374L0-20L-78 374Q-190 388-296 366Q-280 150-252-70Z"
WHOLE = "M-206-376Q0-360 206-376Q246-230 252-70Q280 150 296 366Q190 388 78 374L0-20L-78 374Q-190 388-296 366Q-280 150-252-70Q-246-230-206-376Z"
STUDS = ((0, -262), (-112, -280), (112, -280), (-186, -186), (186, -186))


def stitches(d, x1, y1, x2, y2, step=18, width=3.5, color=THREAD):
    count = round(math.hypot(x2 - x1, y2 - y1) / step)
    dx, dy = (x2 - x1) / count, (y2 - y1) / count
    return d.line("".join(f"M{x1 + dx * i:.0f} {y1 + dy * i:.0f}l{dx * 0.55:.1f} {dy * 0.55:.1f}" for i in range(count)), color, width)


def twill(d, places):
    return d.line("".join(f"M{x} {y}l11-11m-3 14l11-11" for x, y in places), "#ffffff", 2, 0.16)


def on_jeans(count, seed, inset=26, apart=0):
    chance, places = random.Random(seed), []
    for _ in range(100 * count):
        if len(places) == count:
            break
        x, y = chance.randint(-290, 290), chance.randint(-372 + inset, 372 - inset)
        outer = 250 + (y + 70) * (0.105 if y > -70 else 0.13)
        if (y + 20) * 0.2 + (inset if y > -20 - inset else 0) < abs(x) < outer - inset and (
                not apart or all(math.hypot(x - u, y - v) > apart for u, v in places)):
            places.append((x, y))
    return places


def top(d):
    twill(d, [p for p in on_jeans(260, 1) if p[1] < -90])
    for side in (1, -1):
        def half(d):
            d.fill(oval(116, -140, 70, 56), PALE, 0.16).fill("M100-304H218L234-204Q110-204 100-304Z", DENIM[2])
            d.line("M234-204Q110-204 100-304", DENIM[3], 5).line("M234-192Q98-192 88-302", THREAD, 3)
            stitches(d, 230, -176, 238, -78)
        d.group(f"scale({side} 1)", half)
    d.line("M0-304V-74", DENIM[3], 5).line("M42-300V-170Q42-130 4-122", THREAD, 3)
    d.piece("M-206-376Q0-360 206-376L221-308Q0-296-221-308Z", DENIM, -300, 220, 5)
    return stitches(stitches(d, -196, -362, 202, -362), -208, -311, 214, -311)


def legs(d):
    twill(d, [p for p in on_jeans(260, 1) if p[1] > -50])
    for side in (1, -1):
        def half(d):
            for rx in (62, 46, 30):
                d.fill(oval(156, 110, rx, rx * 2.4), PALE, 0.1)
            stitches(stitches(d, 238, -62, 280, 322), 18, -6, 84, 326)
            d.piece("M68 322Q190 334 294 314L298 366Q190 390 76 376Z", tones("#9cc2ea"), 60, 300, 5)
        d.group(f"scale({side} 1)", half)
    return d.line("M0-68V-22", DENIM[3], 5).line("M-190 150h70M-196 164h80M-186 178h60", "#eef5fd", 5, 0.8)


LEATHER = tones("#8a4b2a")


def belt_piece(d, buckle=False):
    """Five of them make one strap."""
    d.fill("M-43-21H43V21H-43Z", LEATHER[0]).fill("M-43-21H43V-8H-43Z", LEATHER[1], 0.5).fill("M-43 10H43V21H-43Z", LEATHER[2], 0.7)
    d.line("M-43-21H43M-43 21H43", LEATHER[3], 4).line("M-38-14h9m9 0h9m9 0h9m9 0h9M-38 14h9m9 0h9m9 0h9m9 0h9", "#f0c48f", 2.5)
    if buckle:
        d.piece(box(9, 0, 40, 58, 11) + box(9, 0, 22, 38, 6), YELLOW, -11, 29, 4)
        return d.line("M-6 0H24", STEEL[3], 9).line("M-6 0H24", STEEL[1], 5)
    return d.fill(oval(24, 0, 5), "#3d1e10")


def loop(d):
    """The belt runs under it."""
    d.fill(box(3, 4, 24, 66, 5), "#20102a", 0.25).piece(box(0, 0, 24, 66, 5), DENIM, -12, 12, 4)
    return d.line("M-6-24V24M6-24V24", THREAD, 2.5)


def stud(d):
    ball(d, 0, 0, 22, 22, "#c9803f").line(oval(0, 0, 12), "#7c4722", 3)
    d.fill(oval(10, 9, 7, 5) + oval(-12, 6, 4), "#6aa58c", 0.9)


def worn(d):
    for i in range(-2, 3):
        put(d, i * 84, -336, lambda d: belt_piece(d, i == 0))
    for i in (-1.5, -0.5, 0.5, 1.5):
        put(d, i * 84, -336, loop)
    for x, y in STUDS:
        put(d, x, y, stud)
    return d


def crease(d):
    d.fill("M-98 0Q0 62 98-4Q0 14-98 0Z", DENIM[3], 0.45).fill("M-98 0Q0 14 98-4Q0-22-98 0Z", PALE, 0.3)
    d.fill("M10 4Q50-6 74-34Q48-18 10 4Z", DENIM[3], 0.6)


def jeans():
    worn(legs(top(Drawing(*JEANS).piece(WHOLE, DENIM, -290, 290)))).save("jeans")
    worn(top(Drawing(*JEANS).piece(TOP, DENIM, -290, 290))).save("jeans-top")
    legs(Drawing(*JEANS).piece(LEGS, DENIM, -290, 290)).save("jeans-legs")
    Drawing(*JEANS).fill(WHOLE, "#6b5a3c", 0.3).save("grime")
    d, chance = Drawing(*JEANS), random.Random(4)
    for i, (x, y) in enumerate(on_jeans(17, 9, 56)):
        color = ("#7a5632", "#8d6a3e", "#667a3a")[i % 3]
        for _ in range(6):
            d.fill(oval(x + chance.randint(-26, 26), y + chance.randint(-26, 26), chance.randint(12, 28)), color, 0.6)
        d.fill(oval(x + 40, y - 38, 6) + oval(x - 44, y + 30, 5), color, 0.8)
    d.save("mud")
    # Sprayed on, the soap lies in little heaps; brushed, it is a thick foam.
    d = Drawing(*JEANS).fill(WHOLE, "#e8f6ff", 0.2)
    for i, (x, y) in enumerate(on_jeans(30, 5, 44, 88)):
        lather(d, [(x + u, y + v + i % 3 * u // 4, r) for u, v, r in
                   ((-40, 6, 15), (-18, -6, 22), (8, 4, 24), (32, -4, 18), (-6, 18, 17), (50, 8, 11))], i)
    for x, y in on_jeans(60, 6, 16, 44):
        d.fill(oval(x, y, 9), "#ffffff", 0.5).line(oval(x, y, 9), "#ffffff", 2.5, 0.9)
    d.save("soap")
    lather(Drawing(*JEANS).fill(WHOLE, "#ffffff", 0.75), [(x, y, 36) for x, y in on_jeans(160, 2, 12, 32) if y < 336], 2).save("foam")
    d = Drawing(*JEANS).fill(WHOLE, DENIM[3], 0.2)
    for side in (1, -1):
        for i, y in enumerate((-238, -184, -128, -72, -14, 44, 102, 160, 218, 276)):
            x = 112 + (y + 238) * 0.135 + chance.randint(-8, 8)
            put(d, side * x, y + chance.randint(-8, 8), crease, chance.uniform(0.85, 1), side * (14 if i % 2 else -10))
    d.save("wrinkles")


def cloth(height, seed):
    d, chance = Drawing(680, height + 20), random.Random(seed)
    slab(d, 0, 0, 650, height, 6, DENIM, 5)
    twill(d, [(chance.randint(-310, 290), chance.randint(22 - height // 2, height // 2 - 14)) for _ in range(90)])
    return stitches(slab(d, 296, 0, 58, height, 6, tones("#9cc2ea"), 4), 256, 8 - height // 2, 256, height // 2)


def leg():
    stitches(cloth(190, 1), -310, -72, 250, -72).line("M-90 0h120M-100 16h140M-80 32h100", "#eef5fd", 6, 0.8).save("leg-upper")
    cloth(220, 2).save("leg-strip")
    stitches(cloth(150, 3), -310, 52, 250, 52).save("leg-lower")
    d = cloth(170, 4)
    d.fill(box(0, 42, 646, 82, 4), PALE, 0.3).line("M-322 0H322", DENIM[3], 5).save("strap")
    Drawing(680, 80).line("".join(f"M{x} -17l26 34m0-34l-26 34" for x in range(-300, 290, 44)), THREAD, 7).save("stitches")
    Drawing(100, 100).fill("M-50-50H50V50H-50Z", "#ffffff").save("block")


def body(d):
    d.piece("M-268-214Q0-196 268-214Q320-20 326 170Q326 226 270 226H-270Q-326 226-326 170Q-320-20-268-214Z", DENIM, -330, 330)
    d.group("translate(0 274) scale(1.3)", top)
    return d.fill("M-326 180H326Q322 226 270 226H-270Q-322 226-326 180Z", DENIM[3], 0.3)


def handle(d):
    arch = "M-200 116C-210-172 210-172 200 116"
    d.line(arch, DENIM[3], 58).line(arch, DENIM[0], 48).line(arch, DENIM[1], 20, 0.6)
    for i in range(1, 20):
        t = i / 20
        weights = ((1 - t) ** 3, 3 * t * (1 - t) ** 2, 3 * t * t * (1 - t), t ** 3)
        x, y = (sum(w * v for w, v in zip(weights, axis)) for axis in ((-200, -210, 210, 200), (116, -172, -172, 116)))
        d.line(f"M{x - 7:.0f} {y - 7:.0f}l14 14m0-14l-14 14", THREAD, 4)
    return ball(ball(d, -200, 116, 20, 20, THREAD), 200, 116, 20, 20, THREAD)


def daisy(d):
    for i in range(9):
        put(d, 0, 0, lambda d: d.piece(oval(0, -36, 15, 24), WHITE, -15, 30, 4), 1, i * 40)
    ball(d, 0, 0, 21, 21, "#ffc53d")


def heart(d):
    shape = "M0 52C-90-6-44-78 0-30C44-78 90-6 0 52Z"
    d.line(shape, "#fff6ee", 14).piece(shape, tones("#f4607c"), -56, 56, 3).gleam("M-38-14Q-36-32-20-30", 6)


def rainbow(d):
    for r, color in ((48, "#f4607c"), (36, "#ffc53d"), (24, "#5fd0a8")):
        d.line(f"M{-r} 20a{r} {r} 0 0 1 {2 * r} 0", color, 14)
    for x in (-44, -26, 26, 44):
        d.piece(oval(x, 28, 17), WHITE, x - 17, x + 30, 3)


def star(d):
    shape = "M" + "L".join(f"{(28 if i % 2 else 54) * math.sin(i * math.pi / 5):.0f} {4 - (28 if i % 2 else 54) * math.cos(i * math.pi / 5):.0f}"
                           for i in range(10)) + "Z"
    d.line(shape, "#fff6ee", 14).piece(shape, YELLOW, -50, 50, 4).gleam("M-8-14L-2-30", 5)


PATCHES = {"Daisy": (daisy, -190, 70), "Heart": (heart, 190, 70), "Rainbow": (rainbow, 0, 40), "Star": (star, -200, -100)}


def bag():
    body(Drawing(*BAG)).save("bag")
    handle(Drawing(480, 300)).save("handle")
    put(Drawing(96, 70), 0, 0, belt_piece).save("belt")
    put(Drawing(96, 70), 0, 0, lambda d: belt_piece(d, True)).save("belt-buckle")
    put(Drawing(40, 80), 0, 0, loop).save("loop")
    put(Drawing(52, 52), 0, 0, stud).save("button")
    icon = Drawing(700, 740)
    put(icon, 0, 120, body).group("translate(0 -170)", handle)
    for name, (draw, x, y) in PATCHES.items():
        put(Drawing(130, 130), 0, 0, draw).save(f"patch-{name}")
        put(icon, x, y + 120, draw, 1.3)
    icon.save("icon")


def tools():
    d = Drawing(190, 340).piece("M-20-40H20L28 150Q0 176-28 150Z", TEAL, -28, 28).gleam("M-10 20L-14 130", 6, 0.5)
    d.piece(oval(0, -80, 82), STEEL, -82, 82).piece(oval(0, -80, 62), tones("#bfe6f5"), -62, 62, 4)
    for r, count in ((0, 1), (24, 6), (46, 12)):
        for i in range(count):
            d.fill(oval(round(r * math.cos(i * math.tau / count)), round(r * math.sin(i * math.tau / count)) - 80, 5), "#3b8cd6")
    d.save("shower")

    d = Drawing(220, 320).piece("M0-152C70-100 102 0 100 130Q100 148 80 148H-80Q-100 148-100 130C-102 0-70-100 0-152Z", STEEL, -100, 100)
    d.piece("M0-124C54-80 84 6 82 132H-82C-84 6-54-80 0-124Z", CORAL, -84, 84, 5).gleam("M-62 60Q-60-20-26-74", 8, 0.5)
    slab(d, 0, 50, 52, 170, 25, WHITE).piece(oval(0, -62, 21), YELLOW, -21, 21, 5).line("M0-62V-76", YELLOW[3], 5).save("iron")

    d = Drawing(130, 300).piece("M0-146Q13-60 13 110Q13 138 0 138T-13 110Q-13-60 0-146Z" + oval(0, 108, 4, 15), STEEL, -13, 13, 6)
    d.gleam("M-3-70V70", 3).line("M0 116C50 150 66 80 40 50S40-10 54-20", "#d99418", 9).line("M0 116C50 150 66 80 40 50S40-10 54-20", THREAD, 5)
    d.save("needle")

    d = Drawing(380, 320)
    slab(d, 0, 0, 360, 300, 40, WOOD).fill(box(0, 0, 326, 266, 28), "#7a4a6e")
    for x, color in ((-108, THREAD), (112, "#f78fb8")):
        slab(d, x, 0, 66, 120, 8, tones(color), 4).line("".join(f"M{x - 30} {y}l60 6" for y in range(-48, 50, 14)), tones(color)[2], 3)
        slab(slab(d, x, -66, 84, 18, 7, WOOD, 4), x, 66, 84, 18, 7, WOOD, 4)
    d.save("sewing-tray")
    slab(Drawing(380, 320), 0, 0, 360, 300, 40, WOOD).fill(box(0, 0, 326, 266, 28), "#7a4a6e").save("tray")

    d = Drawing(200, 360).piece("M2-150Q30-130 38-60Q36-10-6 20L-30 0Q-20-40 2-56Z", STEEL, -20, 40, 6)
    d.line("M4-128h10M4-112h12M4-96h14", STEEL[3], 3)
    d.piece("M-32 0L-4 18Q-46 70-40 156Q-56 180-74 156Q-88 60-32 0Z", YELLOW, -80, -10).gleam("M-56 60Q-66 100-62 140", 6, 0.6)
    d.piece(oval(0, -20, 12), STEEL, -12, 12, 4).save("pliers")


def place():
    d = Drawing(760, 840).fill(box(0, 6, 744, 820, 36), "#b98a5a", 0.6).fill(box(0, -2, 744, 820, 36), "#fff1d6")
    d.line("".join(f"M{x} -380V380" for x in range(-300, 301, 75)) + "".join(f"M-345 {y}H345" for y in range(-375, 376, 75)), "#efd6a8", 3)
    d.line("".join(f"M{x} 404v{-20 if x % 75 == 0 else -10}" for x in range(-330, 331, 15)), "#d9a868", 3).save("cutting-mat")
    d = Drawing(780, 860).piece(box(0, 0, 764, 844, 64), YELLOW, -382, 382).fill(box(0, 0, 712, 792, 44), YELLOW[2])
    d.fill(box(4, 6, 692, 770, 38), "#a5e0ee").fill(box(10, 14, 668, 742, 32), "#c6eef6")
    d.line("".join(f"M-310 {y}" + "q40-18 80 0t80 0" * 4 for y in range(-320, 361, 68)), "#ffffff", 6, 0.55)
    for x, y, r in ((306, -210, 22), (322, -166, 13), (296, -130, 9), (-14, 300, 24), (-44, 346, 15), (6, 352, 11), (-316, 90, 15)):
        ball(d, x, y, r, r, "#eefaff")
    d.save("tub")
    mat(Drawing(780, 360), "#f6c9a8", "#fff1d6").save("mat")
    d = Drawing(640, 110).line("M-300 20C-200-50-120 60 0 10S200-40 300 20", "#c98f1c", 44).line("M-300 20C-200-50-120 60 0 10S200-40 300 20", "#ffdd6b", 38)
    d.line("M-260-14v16M-220-20v16M-180-12v16M-140-2v16M-100 6v16M-60 8v16M-20 2v16M20-14v16M60-26v16M100-32v16M140-34v16M180-30v16M220-22v16M260-14v16", "#8a6214", 3)
    d.save("tape")


def notions():
    """What stands before the finished bag, from the front."""
    def spool(color):
        def draw(d):
            d.fill(oval(6, 52, 52, 14), "#4a2018", 0.2).piece(oval(0, 44, 42, 13), WOOD, -42, 42, 4)
            d.piece("M-32-44H32V38Q0 52-32 38Z", tones(color), -32, 32, 4)
            d.line("".join(f"M-31 {y}Q0 {y + 13} 31 {y}" for y in range(-26, 30, 13)), tones(color)[2], 3)
            d.piece(oval(0, -46, 42, 13), WOOD, -42, 42, 4).fill(oval(0, -46, 10, 4), WOOD[3])
        return draw

    def cushion(d):
        d.fill(oval(6, 46, 80, 18), "#4a2018", 0.2)
        ball(d, 0, 6, 72, 50, CORAL[0]).line("M-14-40Q-50 0-26 50M14-40Q50 0 26 50", CORAL[2], 4)
        for x, y, color in ((-58, -62, YELLOW), (-10, -84, TEAL), (46, -70, WHITE)):
            ball(d.line(f"M{x * 0.5} {y * 0.25}L{x} {y}", STEEL[0], 5), x, y, 11, 11, color[0])

    tape = "M-150 50C-90 0-50 90 20 50S130 20 190 60"
    d = Drawing(760, 220).line(tape, "#c98f1c", 34).line(tape, "#ffdd6b", 28)
    d.line("M-124 22v12M-92 24v12M-60 36v12M-26 47v12M8 42v12M42 26v12M76 18v12M110 17v12M144 23v12", "#8a6214", 3)
    put(d, -305, -5, spool(THREAD), 1.2), put(d, -205, 28, spool(TEAL[0]), 1.05), put(d, 270, 20, cushion, 1.15)
    d.save("notions")


if __name__ == "__main__":
    for draw in (jeans, leg, bag, tools, place, notions):
        draw()
