#!/usr/bin/env python3
"""Draws the box, its plates, their dirt and foam, and the level's own tools. 100 units are one of the level."""
import random
import sys
from math import cos, radians, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from cleaning.draw import splat
from tools.draw import BLUE, CORAL, GREEN, PINK, STEEL, TEAL, WHITE, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
VIOLET = ("#9466d6", "#bb97ee", "#7549b8", "#52308c")
VELVET = ("#5b3896", "#6d47ab", "#472a7c", "#38205f")
GOLD = ("#f7c95a", "#ffedb0", "#dfa132", "#a9701c")
GLASS = ("#cdeaf8", "#f0faff", "#a9d3ee", "#7fb0d4")
TIN = ("#b9c6d6", "#e6edf5", "#93a3b8", "#62738c")
# The three powders, and the one that takes paint.
RED = ("#e8404f", "#f77f84", "#c92a3f", "#94182e")
ROSE = ("#fb93c0", "#ffc4de", "#ee6ea6", "#bb447c")
IVORY = ("#fff5e2", "#ffffff", "#f0dcb8", "#bfa070")
POWDERS = {"Red": RED, "Pink": ROSE, "White": IVORY}
WELLS = ((-91, -52), (91, -52), (0, 105))
SOAP = ("#a5e36b", "#d6f7a8", "#7ccb4e", "#4f9a35")
GRIME = ("#b08a5c", "#9a7650", "#7d5c3c")


def polar(angle, r, x=0, y=0):
    return round(x + r * sin(radians(angle)), 1), round(y - r * cos(radians(angle)), 1)


def lit(d, path, material, r, edge=4, sunk=False):
    """A round part around the middle, lit from the upper left; a hollow has its light on the other side."""
    d.gradients += 1
    way = -r * 0.7 if sunk else r * 0.7
    d.lines.append(f'<linearGradient id="g{d.gradients}" gradientUnits="userSpaceOnUse" '
                   f'x1="{-way:.0f}" y1="{-way:.0f}" x2="{way:.0f}" y2="{way:.0f}">')
    d.lines += [f'<stop offset="{at}" stop-color="{material[i]}"/>' for at, i in ((0, 1), (0.45, 0), (1, 2))]
    d.lines.append("</linearGradient>")
    if edge:
        d.line(path, material[3], edge)
    return d.fill(path, f"url(#g{d.gradients})")


def at(d, x, y, draw, more=""):
    return d.group(f"translate({x} {y}){more}", draw)


def arc(r, start, end):
    return "M{} {}A{r} {r} 0 0 1 {} {}".format(*polar(start, r), *polar(end, r), r=r)


def scallops(r, count, bulge):
    return "M{} {}".format(*polar(0, r)) + "".join(
        "A{b} {b} 0 0 1 {} {}".format(*polar(360 * (i + 1) / count, r), b=bulge) for i in range(count)) + "Z"


def blob(x, y, r, rough=0.25, count=9):
    points = [polar(360 * i / count, r * random.uniform(1 - rough, 1 + rough), x, y) for i in range(count)]
    half = [f"{(a[0] + b[0]) / 2:.0f} {(a[1] + b[1]) / 2:.0f}" for a, b in zip(points, points[1:] + points)]
    return f"M{half[-1]}" + "".join(f"Q{p[0]:.0f} {p[1]:.0f} {h}" for p, h in zip(points, half)) + "Z"


def strewn(count, r, y=0, squash=1):
    """Places that fill a disc evenly."""
    for i in range(count):
        px, py = polar(i * 137.5 + random.uniform(-14, 14), r * ((i + 0.5) / count) ** 0.5)
        yield round(px), round(y + py * squash)


def pearl(d, x, y, r):
    d.fill(oval(x, y, r), "#c9b3c9").fill(oval(x - r / 8, y - r / 8, r * 0.82), "#fff4f6")
    d.fill(oval(x - r / 4, y - r / 4, r / 4), "#ffffff")


def star(x, y, r):
    return f"M{x} {y - r}Q{x} {y} {x + r} {y}Q{x} {y} {x} {y + r}Q{x} {y} {x - r} {y}Q{x} {y} {x} {y - r}Z"


HEART = "M0 40C-62 2-50-42-22-42Q-7-42 0-25Q7-42 22-42C50-42 62 2 0 40Z"


def rose(d, material, r):
    for size, count, turn in ((1, 7, 0), (0.72, 5, 30), (0.44, 4, 10)):
        petals = scallops(round(r * size * 0.8), count, round(r * size * 2.75 / count, 1))
        d.group(f"rotate({turn})", lambda d: d.line(petals, material[3], 3, 0.7))
        d.group(f"rotate({turn})", lambda d: lit(d, petals, material, r * size, 0))
    d.line(f"M0 0q{r / 9:.0f} {-r / 9:.0f} {r / 7:.0f} {r / 20:.0f}t{-r / 5:.0f} {r / 8:.0f}t{-r / 10:.0f} {-r / 4:.0f}",
           material[3], 2.5, 0.7)


def shell(d):
    lit(d, scallops(216, 28, 30), GOLD, 220)
    lit(d, oval(0, 0, 208), VIOLET, 208, 3)
    d.gleam(arc(199, -78, -22), 5, 0.5)


def base(d):
    d.fill(oval(5, 10, 226), "#3a1f55", 0.22)
    d.piece(box(0, -219, 130, 26, 10), GOLD, -65, 65, 4).piece(box(0, 222, 70, 24, 11), GOLD, -35, 35, 4)
    shell(d)
    for x, y in WELLS:
        at(d, x, y, lambda d: lit(lit(d, oval(0, 0, 92), GOLD, 92, 2), oval(0, 0, 87), VELVET, 87, 0, True)
           .line(arc(82, -120, 30), VELVET[3], 9, 0.6))
    for angle in (0, 120, 240):
        for turn, size in ((-11, 6), (11, 6), (0, 12)):
            x, y = polar(angle + turn, 176 if turn else 164)
            d.fill(oval(x, y, size + 3), GOLD[0])
            pearl(d, x, y, size)
    d.fill(star(0, 0, 13), GOLD[1])


def lid(d):
    shell(d)
    for i in range(36):
        pearl(d, *polar(i * 10, 180), 9)
    d.line(oval(0, 0, 160), GOLD[0], 4)
    for i in range(12):
        d.group(f"rotate({i * 30})", lambda d: d.fill("M0-156Q-30-128-16-96H16Q30-128 0-156Z", VIOLET[1], 0.45)
                .fill(star(*polar(15, 143), 8), GOLD[1]))
    lit(d, scallops(106, 16, 24), GOLD, 110, 3)
    lit(d, oval(0, 0, 99), ("#fff1f0", "#ffffff", "#f6d9e2", GOLD[3]), 99, 2)
    for angle in (-60, 60, 180):
        d.group(f"rotate({angle})", lambda d: d.piece("M0-30Q-34-62 0-94Q34-62 0-30Z", GREEN, -20, 20, 3)
                .line("M0-40V-82", GREEN[3], 2, 0.6))
    for angle, material in ((0, ROSE), (120, ROSE), (240, ROSE)):
        at(d, *polar(angle, 64), lambda d: rose(d, material, 26))
    rose(d, RED, 54)


def mirror(d):
    shell(d)
    lit(d, oval(0, 0, 180), GOLD, 180, 3)
    lit(d, oval(0, 0, 171), GLASS, 171, 3)
    d.gleam("M-128 20L-10-132", 30, 0.55).gleam("M-96 56L34-110", 9, 0.55).gleam("M70 120L128 46", 14, 0.4)
    for i in range(24):
        pearl(d, *polar(i * 15, 194), 6)


def grime(d, r, count, y=0, squash=1):
    """Few splashes of mud, between which the thing can be seen."""
    d.fill(oval(0, y, r, r * squash), "#c4ab86", 0.3)
    for x, py in strewn(count * 3 // 5, r * 0.8, y, squash):
        size = random.uniform(0.8, 1.3) * (9 + r * 0.09)
        d.fill(splat(x, py, size, random), GRIME[1], 0.92, "nonzero")
        d.fill(oval(round(x - size * 0.2), round(py - size * 0.25), round(size * 0.4), round(size * 0.28)), GRIME[0])


def foam(d, r, count, y=0, squash=1):
    size = 13 + r * 0.085
    puffs = [(x, py, round(size * random.uniform(0.8, 1.25))) for x, py in strewn(count, r - size, y, squash)]
    for x, py, s in puffs:
        d.fill(oval(x, py + 1, s + 2), "#9ccbe8")
    for x, py, s in reversed(puffs):
        d.fill(oval(x, py, s), "#dceffb").fill(oval(x - 2, py - 3, s - 4), "#ffffff")
    for x, py in strewn(count // 4, r - size, y, squash):
        s = random.randint(5, 12)
        d.fill(oval(x, py, s), random.choice(("#cdeafc", "#f3dcf7"))).line(oval(x, py, s), "#9ccbe8", 1.5)
        d.fill(oval(x - s // 3, py - s // 3, s // 3), "#ffffff")


def the_box():
    for name, draw in (("base", base), ("lid", lid), ("mirror", mirror)):
        d = Drawing(480, 480)
        draw(d)
        d.save(name)
    Drawing(480, 480).fill(oval(0, 0, 170), "#ffffff").save("glass")
    for name, draw, count in (("dirt", grime, 20), ("foam", foam, 84)):
        d = Drawing(480, 480)
        draw(d, 218, count)
        d.save(f"lid-{name}")
        d = Drawing(480, 700)  # the base and the open lid
        draw(d, 184, count // 2, -218, 0.58)
        draw(d, 218, count, 110)
        d.save(f"box-{name}")
    d = Drawing(480, 480)
    for x, y in WELLS:
        for px, py in strewn(4, 46):
            crust = blob(x + px, y + py, 22, 0.45)
            d.line(crust, "#7a5218", 4).fill(crust, "#c9983c").fill(blob(x + px - 4, y + py - 4, 9), "#e8c56e")
    d.save("old-glue")
    d = Drawing(190, 190)
    coil = "M" + "L".join("{} {}".format(*polar(a, 6 + a / 14)) for a in range(0, 820, 12))
    d.line(coil, "#e0b866", 17).line(coil, "#fff3cf", 13)
    at(d, -2, -2, lambda d: d.gleam(coil, 3, 0.9)).save("glue")


def pan(d):
    lit(lit(d, oval(0, 0, 86), TIN, 70, 4), oval(0, 0, 77), TIN, 77, 2, True)
    d.line(oval(0, 0, 54), TIN[2], 2).line(oval(0, 0, 30), TIN[2], 2).gleam(arc(82, -80, -10), 3, 0.9)


def pressed(d, material):
    lit(d, oval(0, 0, 77), material, 110, 2)
    for i in range(24):
        d.line("M{} {}L{} {}".format(*polar(i * 15, 58), *polar(i * 15, 72)), material[2], 3)
    at(d, 2, 3, lambda d: d.fill(scallops(50, 12, 15), material[3], 0.3))
    if material is ROSE:
        lit(d, scallops(50, 12, 15), material, 70, 0)
        at(d, 2, 6, lambda d: d.fill(HEART, material[3], 0.5), " scale(0.85)")
        at(d, 0, 3, lambda d: lit(d, HEART, material, 36, 2).gleam("M-33-16Q-32-30-20-31", 5), " scale(0.85)")
    elif material is RED:
        rose(d, material, 56)
    else:
        lit(d, scallops(50, 12, 15), material, 70, 0)
        for i in range(8):
            d.group(f"rotate({i * 45})", lambda d: d.piece(oval(0, -28, 10, 19), material, -10, 10, 2.5))
        lit(d, oval(0, 0, 11), GOLD, 11, 2)
    for x, y in strewn(16, 72):
        d.fill(star(x, y, random.choice((2, 3, 5))), "#ffffff", 0.85)


def crumbs(d, material, count, r, least, most):
    for x, y in strewn(count, r):
        size = random.uniform(least, most)
        d.fill(blob(x + 1, y + 2, size, 0.3, 6), material[3], 0.6).fill(blob(x, y, size, 0.3, 6), random.choice(material[:2]))


def plates():
    d = Drawing(190, 190).fill(oval(2, 4, 89), "#2c1a45", 0.25)
    pan(d)
    d.save("pan")
    d = Drawing(190, 190).fill(oval(0, 0, 87), "#a89c80", 0.25)
    d.save("pan-film")
    for name, draw, count in (("dirt", grime, 8), ("foam", foam, 22)):
        d = Drawing(190, 190)
        draw(d, 84, count)
        d.save(f"pan-{name}")
    for name, material in POWDERS.items():
        d = Drawing(190, 190).line(oval(0, 0, 66), material[3], 13).line(oval(0, 0, 66), material[0], 10)
        d.gleam("M-36 10L4-38", 12, 0.6).gleam("M-14 22L26-26", 5, 0.6).fill(star(52, -58, 17), "#ffffff").save(f"clean-{name}")

        d = Drawing(190, 190).fill(blob(0, 0, 73, 0.07, 14), material[3], 0.75)
        crumbs(d, material, 60, 72, 3, 8)
        d.save(f"dust-{name}")
        d = Drawing(190, 190).line(oval(0, 0, 68), material[2], 15, 0.85)
        for x, y in strewn(7, 52):
            d.fill(blob(x, y, 21, 0.4), material[0], 0.8)
        d.save(f"stain-{name}")

        d = Drawing(190, 190)
        lit(d, blob(0, 0, 73, 0.07, 16), (material[2], material[0], material[2], material[3]), 70, 2)
        crumbs(d, material, 26, 60, 7, 15)
        d.save(f"heap-{name}")
        d = Drawing(190, 190)
        pressed(d, material)
        d.save(f"powder-{name}")

        shard = "M0 38L-13 24L-12 13L-27 1L-36-19Q-22-32-4-31L2-25L8-31Q25-29 36-19L25-5L24 8L10 19Z"
        d = Drawing(100, 100)
        at(d, 1, 4, lambda d: d.fill(shard, material[3]))
        lit(d, shard, material, 44, 3).line("M2-25L-3-12L4-3M-27 1L-15-4", material[3], 1.5, 0.6)
        d.line("M-25-18Q-17-23-9-23", material[1], 4).fill(star(14, -12, 4), "#ffffff", 0.8).save(f"shard-{name}")

        d = Drawing(240, 240).fill(oval(4, 8, 108), "#2c1a45", 0.2)
        lit(d, scallops(101, 14, 30), material, 110, 5)
        lit(d, oval(0, 0, 86), ("#dcd6ee", "#f7f5fd", "#b3a9d3", material[3]), 86, 3, True)
        d.fill(oval(3, 4, 56), "#ffffff", 0.3).gleam(arc(96, -75, -20), 5).save(f"cup-{name}")
        d = Drawing(240, 240)
        lit(d, oval(0, 0, 78), material, 100, 2)
        coil = "M" + "L".join("{} {}".format(*polar(a, 4 + a / 14)) for a in range(0, 900, 12))
        at(d, 2, 3, lambda d: d.line(coil, material[2], 9))
        d.line(coil, material[1], 7, 0.8)
        for x, y in strewn(10, 70):
            d.fill(star(x, y, 5), "#ffffff", 0.9)
        d.save(f"mix-{name}")
        d = Drawing(120, 160).piece("M-42-66Q0-84 42-66Q20-30 22 40Q44 62 0 68Q-44 62-22 40Q-20-30-42-66Z", material, -30, 30, 3)
        d.line("M-14-54Q-6-10-8 36M12-46Q6-10 8 20", material[1], 4).save(f"flow-{name}")
    Drawing(100, 100).line(shard, "#ffe98a", 15, 0.6).line(shard, "#ffffff", 9).save("shard-glow")


def tools():
    # The tweezers' arms lie to the right of their hinge, in the middle.
    for name, side in (("arm-back", -1), ("arm-front", 1)):
        def arm(d):
            d.piece("M0-4Q100-30 150-28Q190-24 226-9Q228-5 224-5Q180-11 148-10Q90-8 0 8Z", STEEL, -200, 300, 3.5)
            d.piece("M50-16Q100-32 140-30L140-8Q96-6 52 3Z", TEAL, 20, 170, 3.5)
            d.line("M84-20v8M100-23v9M116-24v9", TEAL[3], 2.5)
        d = Drawing(480, 80).group(f"scale(1 {-side})", arm)
        d.piece(box(6, 0, 34, 26, 12), GOLD, -10, 24, 3.5).save(name)

    d = Drawing(160, 480).piece(box(0, 0, 26, 340, 12), PINK, -13, 13)
    for side in (1, -1):
        d.group(f"scale(1 {side})", lambda d: d.piece("M-15-110C-60-150-50-232 0-232S60-150 15-110Z", WHITE, -46, 46)
                .line("M-30-190Q0-176 34-200M-30-160Q0-146 34-170M-18-132Q0-124 22-140", WHITE[2], 5))
    d.gleam("M-4-90V90", 5).save("swab")

    d = Drawing(240, 460).piece("M-26-170H26V-120H-26Z", WHITE, -26, 26)
    d.piece("M-16-170L-9-222Q0-228 9-222L16-170Z", PINK, -16, 16).piece(box(0, -140, 92, 50, 12), PINK, -46, 46)
    d.piece("M-40-114H40C50-70 106-60 106 30V170Q106 220 56 220H-56Q-106 220-106 170V30C-106-60-50-70-40-114Z", SOAP, -106, 106)
    d.piece(oval(0, 86, 76, 86), WHITE, -100, 160, 0).gleam("M-38-74Q-78-36-84 14", 12, 0.6)
    for x, y, r in ((-14, 104, 38), (32, 62, 24), (-22, 40, 14)):
        d.piece(oval(x, y, r), BLUE, x - r, x + r, 4).fill(oval(x - r / 2.5, y - r / 2.5, r / 4), "#ffffff")
    d.save("soap")
    drop = "M0-56C16-26 42-8 42 18C42 70-42 70-42 18C-42-8-16-26 0-56Z"
    Drawing(100, 124).fill(drop, "#ffffff").save("drop")
    d = Drawing(40, 100).piece("M-4-48H4Q5 10 12 36Q0 54-12 36Q-5 10-4-48Z", SOAP, -10, 10, 2)
    d.save("soap-jet")
    d = Drawing(240, 240)
    lit(d, blob(0, 0, 92, 0.22, 11), SOAP, 110, 4).gleam(arc(58, -80, -20), 9)
    for x, y in strewn(7, 70):
        d.fill(oval(x, y, 9), "#ffffff", 0.45).line(oval(x, y, 9), "#ffffff", 2)
    d.save("puddle")
    d = Drawing(320, 300)
    for x, y in strewn(9, 96):
        d.fill(blob(x - 8, y - 10, 30, 0.4), "#7d6444", 0.4)
    for x, y in strewn(12, 100):
        d.fill(oval(x - 8, y - 14, random.randint(9, 19)), "#ffffff", 0.9)
    d.save("cloth-dirt")

    def motor(d):
        d.piece(box(0, 110, 104, 250, 50), TEAL, -52, 52).piece(box(0, -10, 70, 36, 12), GOLD, -35, 35, 6)
        d.piece(oval(0, 70, 22), CORAL, -22, 22, 5).gleam("M-30 110V186", 10, 0.5).line("M-12 170H22M-12 192H22", TEAL[3], 6, 0.6)
    d = Drawing(160, 480).piece(box(0, -70, 16, 130, 6), STEEL, -8, 8, 6)
    for half in (24, 58):
        d.line(oval(0, -170, half, 60), STEEL[3], 14).line(oval(0, -170, half, 60), STEEL[0], 8)
    motor(d)
    d.save("mixer")

    d = Drawing(300, 300)
    # Fluffy to its edge, with a strap for the fingers: nobody shall take it for a stamp.
    down = ("#ffe3ea", "#ffffff", "#f9c3d2", "#d78aa2")
    lit(d, scallops(118, 17, 24), down, 140, 7)
    for r, count, tone in ((112, 26, down[2]), (88, 20, down[1]), (60, 14, down[2]), (34, 8, down[1])):
        tufts = ("M{} {}L{} {}".format(*polar(360 * i / count, r - 20), *polar(360 * i / count + 7, r + 10)) for i in range(count))
        d.line("".join(tufts), tone, 9, 0.8)
    d.line("M-112 26Q0-34 112 26", down[3], 46, 0.5).line("M-112 18Q0-42 112 18", TEAL[3], 44)
    d.line("M-112 18Q0-42 112 18", TEAL[0], 34).line("M-100 6Q0-48 100 6", TEAL[1], 6)
    d.save("puff")

    d = Drawing(190, 480).piece("M-24-130L-7-230Q0-238 7-230L24-130Z", WHITE, -24, 24)
    d.piece("M-44-100Q-72-90-72-40L-84 200H84L72-40Q72-90 44-100Z", CORAL, -80, 80).piece(box(0, -118, 84, 44, 10), GOLD, -42, 42)
    d.piece(box(0, 212, 176, 36, 8), STEEL, -88, 88).piece(box(0, 56, 112, 160, 30), WHITE, -70, 120, 0)
    at(d, 0, 54, lambda d: d.piece(drop, GOLD, -42, 42, 4).gleam("M-24 14Q-24 32-12 38", 6))
    d.gleam("M-52-50L-54-20", 9, 0.5).save("glue-tube")


def scenery():
    d = Drawing(120, 320).piece("M-26-30V-110Q-24-130 26-152V-30Z", RED, -26, 26, 5).gleam("M-13-50V-108", 6, 0.5)
    d.piece(box(0, -6, 68, 70, 6), GOLD, -34, 34, 5).piece(box(0, 88, 84, 130, 12), VIOLET, -42, 42, 5)
    d.gleam("M-24 44V130", 7, 0.5).save("lipstick")
    d = Drawing(420, 240)
    for i in range(26):
        x, y = polar(i * 360 / 26, 1000)
        pearl(d, round(x * 0.18), round(y * 0.08 + 22 * sin(x / 330)), 17)
    d.save("pearls")
    d = Drawing(240, 320).piece(box(0, -76, 56, 60, 8), GOLD, -28, 28, 5).piece(oval(0, -120, 38, 32), GLASS, -38, 38, 5)
    at(d, 0, 46, lambda d: lit(lit(d, scallops(98, 10, 50), GLASS, 100, 5), oval(0, 0, 78), ROSE, 80, 0)
       .gleam(arc(62, -80, -20), 9).group("scale(0.7)", lambda d: d.fill(HEART, "#ffffff", 0.8)))
    d.save("perfume")
    d = Drawing(280, 190).piece(box(0, 0, 260, 170, 60), PINK, -130, 130, 5).line(box(0, 0, 190, 104, 36), PINK[1], 7)
    at(d, 70, -40, lambda d: foam(d, 50, 6))
    d.save("soap-bar")
    d = Drawing(200, 200, body=TEAL)
    lit(lit(d, oval(0, 0, 92), GLASS, 92, 5), oval(0, 0, 74), TEAL, 80, 2)
    for x, y in strewn(22, 66):
        d.fill(star(x, y, random.choice((5, 8, 11))), "#ffffff", 0.8)
    d.save("glitter")
    d = Drawing(560, 560).fill(scallops(258, 32, 27), "#fffaf4").line(oval(0, 0, 240), "#f3d5dc", 3)
    for i in range(32):
        d.fill(oval(*polar((i + 0.5) * 11.25, 258), 7), "#f3c3d0")
    d.save("doily")
    d = Drawing(540, 560).fill(box(4, 8, 520, 530, 185), "#1d5a6b", 0.15).piece(box(0, 0, 520, 530, 185), ("#7dd3c6", "#97e0d4", "#6cc5b8", "#57ada2"), -260, 260, 4)
    d.gleam(box(0, 0, 484, 494, 167), 12, 0.55).gleam(box(0, 0, 452, 462, 151), 4, 0.55)
    for x in range(-198, 200, 33):
        reach = 210 - max(0, abs(x) - 70) ** 2 // 180
        d.gleam(f"M{x} {-reach}V{reach}", 9, 0.1)
    d.save("towel")
    d = Drawing(540, 540).fill(box(4, 8, 520, 510, 60), "#5a3a2a", 0.15).piece(box(0, 0, 520, 510, 60), GOLD, -260, 260, 4)
    d.piece(box(0, 0, 496, 486, 50), ("#5fa8b8", "#72b9c6", "#5299ab", "#3f7f90"), -250, 250, 3)
    for x in range(-200, 201, 80):
        for y in range(-200, 201, 80):
            d.fill(star(x, y, 10), "#ffffff", 0.16)
    d.save("mat")
    d = Drawing(200, 140)
    for side in (1, -1):
        d.group(f"scale({side} 1)", lambda d: d.piece("M0 0C40-84 100-66 90 0C100 66 40 84 0 0Z", VIOLET, 0, 120, 5)
                .line("M24-6L56-20M24 6L56 20", VIOLET[3], 4, 0.6))
    pearl(d, 0, 0, 22)
    d.save("bow")
    d = Drawing(120, 80)
    for size in (1, 0.8, 0.6):
        d.fill(oval(0, 0, 58 * size, 38 * size), "#ff5f8f", 0.3)
    d.fill(star(18, -10, 12), "#ffffff").save("blush")


def icon():
    def whole(d):
        at(d, 0, -220, mirror, " scale(0.84 0.52)")
        at(d, 0, 110, base)
        for (x, y), material in zip(WELLS, POWDERS.values()):
            at(d, x, y + 110, lambda d: (pan(d), pressed(d, material)))
    d = Drawing(480, 700)
    whole(d)
    d.save("icon")


random.seed(4)
for draw in (the_box, plates, tools, scenery, icon):
    draw()
