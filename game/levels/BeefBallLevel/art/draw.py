#!/usr/bin/env python3
"""Draws the beef on its way from chunks to fried balls, the grinder, the spices and the garnish."""
import random
import sys
from math import cos, pi, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CORAL, CREAM, GREEN, STEEL, WHITE, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
BEEF = ("#dc4f58", "#f2858a", "#bb3544", "#8f2533")
MARINATED = ("#c4553f", "#e2876a", "#a33e2f", "#772a20")
MINCE = ("#e2766c", "#f5a79a", "#c85651", "#9c3c3b")
FRIED = ("#ad5f2b", "#dc9550", "#86431d", "#5e2c13")
WALNUT = ("#8a5634", "#b98256", "#6a3d22", "#482714")
ENAMEL = ("#3f8fd8", "#8cc4f3", "#2b6db4", "#1e4f88")


def put(d, draw, x, y, angle=0, scale=1):
    return d.group(f"translate({x:.0f} {y:.0f}) rotate({angle:.0f}) scale({scale})", draw)


def strewn(count, rx, ry, seed=1):
    """Places all over an oval, those at the back first."""
    chance = random.Random(seed)
    places = [(((i + 0.5) / count) ** 0.5, i * 2.4 + seed) for i in range(count)]
    return sorted(((round(rx * r * cos(a)), round(ry * r * sin(a)), chance.uniform(-1, 1)) for r, a in places), key=lambda p: p[1])


def chunk(d, tones):
    body = "M-84-34Q-80-58-50-64L34-72Q62-72 80-46Q92-20 86 26Q82 52 52 60L-30 70Q-62 70-80 44Q-90 10-84-34Z"
    d.line(body, tones[3], 8).fill(body, tones[2])
    d.fill("M-80-32Q-76-55-48-60L34-68Q60-68 76-44Q84-8 50 8L-30 20Q-78 16-80-32Z", tones[0])
    d.line("M-56-30q24 14 44-4t52-8M-14-32q6 22 32 24M-50 42q30 10 50-2t50-8", "#ffe3d8", 5, 0.7)
    return d.line("M-58-46L0-55", tones[1], 9).gleam("M-56-46l18-3", 6, 0.7)


def mince(d, rx, ry, count):
    d.fill(oval(0, 0, rx + 8, ry + 10), MINCE[3])
    for x, y, turn in strewn(count, rx - 10, ry - 4):
        strand = f"M{x - 30} {y + turn * 12:.0f}q{14} {-26 * turn - 8:.0f} 30 {-10 * turn:.0f}t30 {-8 * turn:.0f}"
        d.line(strand, MINCE[3], 23).line(strand, MINCE[0] if turn > -0.4 else MINCE[2], 17).line(strand, MINCE[1], 5, 0.8)
    return d


def star(reach):
    corners = [(reach * (1 if i % 2 == 0 else 0.5), i * pi / 5) for i in range(10)]
    return "M" + "L".join(f"{r * sin(a):.0f} {-r * cos(a):.0f}" for r, a in corners) + "Z"


# What the paws press into the balls, so that no two are alike.
PRINTS = (
    oval(0, 18, 27, 22) + oval(-34, -6, 11, 14) + oval(-13, -26, 11, 14) + oval(13, -26, 11, 14) + oval(34, -6, 11, 14),
    "M0 42C-62 0-44-40-20-38Q-6-38 0-20Q6-38 20-38C44-40 62 0 0 42Z",
    star(46),
    "M-46 0Q-10-38 24-4L46-24V24L24 4Q-10 38-46 0Z",
    "M14-44A44 44 0 1 0 14 44A50 50 0 0 1 14-44Z",
    "".join(oval(round(25 * sin(k * 1.257)), round(-25 * cos(k * 1.257)), 17) for k in range(5)),
)


def stamped(d, tones, number):
    path = PRINTS[number - 1]
    ball(d, tones)
    put(d, lambda d: d.line(path, tones[1], 10, 0.8), 3, 9)
    return put(d, lambda d: d.line(path, tones[3], 8).fill(path, tones[3]), 0, 5)


def ball(d, tones):
    rim = "M" + " ".join(f"{(r := 92 + sin(i * pi * 3 / 32) + 0.7 * sin(i * pi * 5 / 32)) * cos(i * pi / 32):.1f} {r * sin(i * pi / 32):.1f}" for i in range(64)) + "Z"
    d.line(rim, tones[3], 7).fill(rim, tones[2]).fill(oval(-7, -9, 78), tones[0])
    d.fill(oval(-18, -22, 54), tones[1], 0.35).fill(oval(-26, -32, 32), tones[1], 0.5)
    for x, y, turn in strewn(24, 76, 76, 4):
        d.line(f"M{x} {y}q5 {turn * 7:.0f} 10 {turn * 4:.0f}", tones[3] if turn > 0 else tones[1], 5, 0.55)
    return d.gleam("M-60-28Q-52-54-28-62", 10, 0.65).gleam("M-10-66h3", 9, 0.65)


def beef():
    for name, tones in (("beef", BEEF), ("beef-mixed", MARINATED)):
        d = Drawing(700, 380)
        for x, y, turn in strewn(15, 250, 76, 2):
            put(d, lambda d: chunk(d, tones), x, y - 34 + abs(x) * 0.12, turn * 24, 0.84)
        if tones is MARINATED:
            for x, y, turn in strewn(70, 270, 100):
                d.fill(oval(x, y - 20, 4), "#3c2318" if turn > 0 else "#ffe9b0")
        d.save(name)
    chunk(Drawing(200, 170), MARINATED).save("chunk")
    mince(Drawing(620, 340), 260, 120, 110).save("mince")
    mince(Drawing(260, 220), 84, 66, 22).save("lump")
    for number in range(1, 7):
        stamped(Drawing(200, 200), MINCE, number).save(f"ball-raw-{number}")
        stamped(Drawing(200, 200), FRIED, number).save(f"ball-{number}")
    d = Drawing(200, 300)
    for i, x in enumerate((-56, 52, -28, 26, 0)):
        strand = f"M{70 + x * 0.2:.0f} {-100 + x * 0.6:.0f}Q{x * 0.8 - 10:.0f} {-110 + x * 0.5:.0f} {x * 0.8 - 14:.0f}-10t{6 - i * 3} {110 + i % 3 * 12}"
        d.line(strand, MINCE[3], 27).line(strand, MINCE[0], 20).line(strand, MINCE[1], 6)
    d.save("strands")


def mill(d, is_shut):
    d.piece("M-54-90Q-30-10-66 90Q-92 150-88 196Q0 232 88 196Q92 150 66 90Q30-10 54-90Z", WALNUT, -88, 88)
    d.piece(oval(0, -138, 72, 58), WALNUT, -72, 72)
    if is_shut:
        d.piece(oval(0, -206, 20), STEEL, -20, 20, 5)
    else:
        d.fill(oval(0, -180, 40, 15), "#33241e").fill(oval(-18, -190, 9) + oval(6, -194, 10) + oval(24, -184, 8), "#5a4238")
    slab(d, 0, -84, 124, 22, 10, STEEL).gleam("M-44-150q8-22 30-28M-32 20Q-40 80-60 140", 10, 0.45)
    return d.piece(oval(0, 130, 44), CREAM, -44, 44, 4).fill(oval(-14, 138, 11) + oval(14, 140, 11) + oval(0, 114, 11), "#33241e")


def spices():
    for name, color, size, seed in (("pepper", "#33241e", 6, 3), ("salt", "#ffffff", 6, 8)):
        d = Drawing(500, 220)
        for x, y, turn in strewn(60, 220, 84, seed):
            d.fill(oval(round(x + turn * 18), y, round(size + turn * 2, 1)), color)
        d.save(name)
    d = Drawing(420, 220)
    for x, y, turn in strewn(13, 150, 56, 5):
        put(d, lambda d: d.piece("M-30 6Q-26-22 4-20Q24-18 34-4Q20 22-6 22Q-26 22-30 6Z", CREAM, -30, 34, 5), x, y, turn * 70)
        put(d, lambda d: d.line(oval(0, 0, 11), "#3f9a44", 8).line(oval(0, -1, 11), GREEN[1], 3), x * -0.9 + 14, y + 18)
    d.save("garlic")
    for name in ("mill", "mill-open"):
        mill(Drawing(220, 460), name == "mill").save(name)
    Drawing(240, 290).fill("M-58-126L-80-49L-96 39L-100 83Q-100 110-80 116L-46 124L22-126Z", "#fffdf9").save("salt-aslant")
    d = Drawing(160, 190).piece("M0-84C26-40 68-6 68 30C68 102-68 102-68 30C-68-6-26-40 0-84Z", YELLOW, -68, 68)
    d.gleam("M-40 30q0-24 18-44", 11).save("oil-drop")


def grinder():
    Drawing(420, 140).piece(oval(0, 0, 200, 58), STEEL, -200, 200).fill(oval(0, 2, 178, 44), "#4b566b").save("hopper")
    Drawing(420, 140).piece("M-200 0A200 58 0 0 0 200 0L178 2A178 44 0 0 1-178 2Z", STEEL, -200, 200).save("hopper-rim")
    d = Drawing(800, 900).fill(oval(70, 408, 230, 34), "#50301e", 0.2)
    d.piece("M10 90H130Q120 270 170 330Q260 350 260 390Q70 440-120 390Q-120 350-30 330Q20 270 10 90Z", ENAMEL, -80, 220)
    d.gleam("M40 190Q36 290-10 346", 12, 0.45)
    slab(d, 270, 30, 110, 56, 14, STEEL)
    d.piece("M-130-330Q-120-272 70-272T270-330Q250-190 180-110V-40H-40V-110Q-110-190-130-330Z", STEEL, -130, 270)
    d.gleam("M-74-262Q-50-190-8-136", 14)
    slab(d, 30, 30, 450, 236, 80, ENAMEL, 7).gleam("M-110-52H150", 14, 0.5)
    d.line("M-70-10q-20 56 0 120M190-20q20 60 0 120", ENAMEL[2], 9).piece(oval(60, 44, 58), CREAM, 2, 118, 5)
    d.fill(oval(60, 60, 24, 19) + oval(31, 34, 10) + oval(49, 18, 10) + oval(71, 18, 10) + oval(89, 34, 10), CORAL[0])
    slab(d, -190, 30, 80, 260, 30, STEEL, 7).piece(oval(-224, 30, 50, 124), STEEL, -274, -150)
    for x, y, _ in strewn(13, 30, 92):
        d.fill(oval(x - 226, y + 30, 7, 11), "#4b566b")
    d.save("grinder")
    d = Drawing(300, 560).line("M-100 0V-200H-20", STEEL[3], 44).line("M-100 0V-200H-20", STEEL[0], 30).piece(oval(-100, 0, 38), STEEL, -138, -62)
    slab(d, 40, -200, 196, 100, 48, CORAL, 7).gleam("M-14-226H80", 11, 0.6).save("crank")
    Drawing(300, 560).line("M60-110Q110 0 60 110M10-80Q44 0 10 80", "#ffffff", 12, 0.7).save("whirl")


def cucumber(d):
    for x, y in ((-44, 12), (0, -8), (44, 12)):
        d.fill(oval(x, y, 60), "#2c7d3a").fill(oval(x, y, 52), "#bfe89a").fill(oval(x, y, 33), "#e6f7cc")
        d.line("".join(f"M{x + 12 * cos(k):.0f} {y + 12 * sin(k):.0f}L{x + 24 * cos(k):.0f} {y + 24 * sin(k):.0f}" for k in range(6)), "#9fce78", 6)


def tomato(d):
    for x, y in ((-32, 10), (32, -8)):
        d.fill(oval(x, y, 72), "#c42c25").fill(oval(x, y, 65), "#f4553f")
        for k in range(5):
            a, b = round(x + 35 * cos(k * 1.257)), round(y + 35 * sin(k * 1.257))
            d.fill(oval(a, b, 17), "#d3352a").fill(oval(a - 4, b, 4) + oval(a + 6, b - 4, 4), "#ffd77a")


def herbs(d):
    for angle in (-64, 64, -30, 30, 0):
        put(d, lambda d: d.piece("M0 0C-56-40-40-110 0-146C40-110 56-40 0 0Z", GREEN, -40, 40, 5).line(
            "M0 6V-120M0-40l-20-22M0-40l20-22M0-74l-16-18M0-74l16-18", GREEN[3], 4, 0.6), 0, 62, angle, 0.85)


def carrot(d):
    for x, y in ((-48, 22), (48, 22), (0, -26)):
        petals = [oval(round(x + 30 * sin(k * 1.257)), round(y - 30 * cos(k * 1.257)), 24) for k in range(5)]
        d.line("".join(petals), "#c95e14", 7)
        for petal in petals:
            d.fill(petal, "#ff9330")
        d.fill(oval(x, y, 20), "#ffc274")


def dip(d):
    d.piece(oval(0, 0, 88), WHITE, -88, 88).line(oval(0, 0, 78), ENAMEL[0], 5).fill(oval(0, 0, 68), "#c5301c").fill(oval(3, 4, 61), "#ee5326")
    for x, y, _ in strewn(12, 46, 46):
        d.fill(oval(x, y, 4), "#ffe08a")
    d.gleam("M-46-14q6-26 30-32", 7)


def lettuce(d):
    for k in range(8):
        put(d, lambda d: d.piece("M0 0L-96-150q-26-40 8-56q0-44 42-36q20-36 48-14q34-20 48 14q44-4 40 38q30 18 4 56Z",
                                 ("#9bd968", "#c6ef96", "#78c04e", "#559c3a"), -100, 100, 5).line("M0 0V-220M0-130l-50-56M0-130l50-56", "#e0f7bd", 6), 0, 0, k * 45)


def dish():
    garnish = (cucumber, tomato, herbs, carrot, dip)
    for i, draw in enumerate(garnish, 1):
        put(Drawing(230, 200), draw, 0, 0).save(f"garnish-{i}")
    put(Drawing(540, 540), lettuce, 0, 0).save("lettuce")
    d = Drawing(760, 600).fill(oval(0, 86, 372, 208), ENAMEL[3]).fill(oval(0, 72, 372, 208), ENAMEL[0]).fill(oval(0, 72, 336, 180), "#fff8ee")
    d.group("translate(0 50) scale(1.25 0.66)", lettuce)
    put(put(d, herbs, -230, -60, -35), carrot, 240, -10)
    for number, (x, y) in enumerate(((0, -160), (-84, -56), (84, -56), (-160, 56), (160, 56), (0, 70)), 1):
        put(d, lambda d: stamped(d, FRIED, number), x, y, 0, 0.98)
    put(put(d, cucumber, -130, 176, 10, 0.9), tomato, 130, 176, 0, 0.85).save("icon")


beef()
spices()
grinder()
dish()
