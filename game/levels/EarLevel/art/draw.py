#!/usr/bin/env python3
"""Draws the ear in its mirror, the canal under its glass, and the tools. 200 units are one of the level."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, PINK, STEEL, TEAL, WHITE, YELLOW, Drawing, box, oval, slab
from tools.grime import lather

Drawing.folder = Path(__file__).parent
SKIN = ("#fbc9a6", "#ffe0c6", "#f2ae8a", "#d98a68")
HAIR = ("#7a4632", "#9c6244", "#5e3226", "#47251d")
WAX = ("#d9902a", "#f2bb55", "#b56f1c", "#7d4a14")
VELVET = ("#35508f", "#4a69b0", "#293f76", "#1f3060")
HOLES = ((244, -246), (220, 36), (-74, 330))
EAR = ("M-190-130C-190-300-70-385 55-380C215-372 305-250 292-90C282 40 200 120 150 200C110 270 85 365-15 368"
       "C-120 370-165 285-160 190C-158 120-190 20-190-130Z")


def frame(d, material):
    d.piece(oval(0, 0, 545) + oval(0, 0, 505), material, -545, 545, 7).gleam("M-490-190A526 526 0 0 1-190-490", 10)


def ear(d):
    d.piece(oval(0, 0, 520), ("#f6bd98", "#fdd5b6", "#e9a47e", ""), -520, 520, 0)
    for r in range(130, 40, -14):
        d.fill(oval(-385, 140, r * 0.7, r * 0.6), "#ff7f86", 0.07)
    d.piece("M-500-143A520 520 0 1 1 300 425C340 300 250 200 230 60L0-300C-150-330-230-220-262-20C-300-110-300-200-290-260"
            "C-350-190-420-150-500-143Z", HAIR, -500, 500, 0)
    d.line("M-380-280Q-180-500 120-450M-240-290Q-100-440 150-410Q400-320 385 0Q375 160 400 250M280-370Q480-200 455 110", HAIR[1], 13, 0.8)
    d.group("translate(-50 0) scale(1.2)", shell)
    for x, y in HOLES:
        pierced(d, x, y)
    frame(d, YELLOW)


def pierced(d, x, y):
    """A little hole in soft skin."""
    d.fill(oval(x, y, 25), SKIN[3], 0.5).fill(oval(x - 2, y - 3, 22), SKIN[1])
    return d.fill(oval(x, y, 13), "#8a4636").fill(oval(x + 2, y + 3, 9), "#5e2a22")


def shell(d):
    """The rim curls over a deep bowl, and a fold stands in it."""
    d.group("translate(10 20) scale(1.05 1.01)", lambda d: d.fill(EAR, "#7a3a22", 0.28)).piece(EAR, ("#ffd3b1", "#ffe8d3", "#f6b590", "#b9633f"), -250, 330, 10)
    bowl = "M-128-120C-125-250-45-306 55-303C168-296 222-205 207-95C198-5 135 95 78 165C22 212-70 196-104 140Z"
    d.fill(bowl, "#cf7d5b").group("translate(13 16) scale(0.955)", lambda d: d.fill(bowl, "#eda27d"))
    fold = "M-50-175Q60-190 112-100Q140 0 45 125M20-250Q100-220 118-100"
    d.group("translate(8 12)", lambda d: d.line(fold, "#cf7d5b", 56, 0.75)).line(fold, "#fdc8a4", 52)
    d.line("M-40-186Q60-198 108-112M30-258Q84-240 104-190M126-60Q124 20 56 104", "#ffe4cd", 14)
    d.fill("M-122-70C-60-135 50-110 58-25C62 50 0 130-60 130C-130 120-140 20-122-70Z", "#cc7658")
    d.fill("M-112-52C-60-100 32-84 38-14C40 44-10 108-62 108C-116 100-128 20-112-52Z", "#b35f49")
    d.fill(oval(-72, 28, 46, 62), "#86402f").fill(oval(-80, 32, 32, 46), "#54231f")
    d.fill("M-152-70C-100-52-74 0-84 48C-94 96-126 122-152 142Z", "#86402f", 0.55)
    d.fill("M-152-70C-112-50-88 0-98 46C-106 88-132 112-152 142Z", "#ffe1c9").line("M-146-66C-112-48-88 0-98 46C-106 86-130 110-146 134", "#c06a48", 6, 0.7)
    d.gleam("M-142-215Q-100-330 20-347", 20, 0.75).gleam("M268-190Q274-130 262-70", 12, 0.4)
    for r in (84, 66, 48):
        d.fill(oval(-6, 290, r, r * 0.72), "#ff8f8a", 0.1)


def scatter(name, seed, count, rx, ry, draw):
    """Things all over an oval, evenly."""
    d, dice = Drawing(2 * rx + 180, 2 * ry + 180), random.Random(seed)
    for i in range(count):
        far, turn = math.sqrt((i + 0.5) / count), i * 2.4
        draw(d, round(rx * far * math.cos(turn)), round(ry * far * math.sin(turn)), dice)
    d.save(name)


def grime():
    """Dust that lies in the folds; the ear shows through."""
    d, dice = Drawing(480, 680), random.Random(1)
    d.lines.append('<radialGradient id="dust"><stop offset="0" stop-color="#8a5c40" stop-opacity="0.85"/>'
                   '<stop offset="0.65" stop-color="#996a4c" stop-opacity="0.72"/>'
                   '<stop offset="1" stop-color="#a87a5c" stop-opacity="0"/></radialGradient>')
    for x, y, rx, ry, turn in ((-60, -205, 92, 46, -28), (70, -225, 74, 44, 22), (128, -110, 46, 92, 4), (-105, -95, 50, 80, 8),
                               (20, -85, 80, 42, 16), (-30, 30, 74, 60, 0), (92, 60, 48, 92, 24), (-70, 130, 66, 48, 30), (20, 170, 84, 44, -24)):
        d.group(f"translate({x} {y}) rotate({turn})", lambda d: d.fill(oval(0, 0, rx, ry), "url(#dust)"))
        for _ in range(3):
            px, py, r = x + dice.randint(-46, 46), y + dice.randint(-34, 34), dice.randint(5, 10)
            d.fill(oval(px, py, r), "#5f3d2a").fill(oval(px - 1, py - 2, r - 3), "#9c6d4e")
    d.save("grime")


def smear(plain, light, dark):
    """A solid dab with an edge and a gleam, and a crumb beside it."""
    def draw(d, x, y, dice):
        turn, size = dice.randint(0, 359), dice.uniform(0.8, 1.15)
        for dx, dy, r in ((dice.randint(50, 66), 26, 10), (-dice.randint(48, 62), -30, 8)):
            d.fill(oval(x + dx, y + dy, r + 3), dark).fill(oval(x + dx, y + dy, r), plain)
        dab = "M-46-10C-50-44-14-48 4-36C26-52 56-34 46-6C60 16 38 44 12 34C-8 50-44 40-42 18C-54 8-52-4-46-10Z"
        d.group(f"translate({x} {y}) rotate({turn}) scale({size:.2f})", lambda d: d.line(dab, dark, 8).fill(dab, plain))
        d.group(f"translate({x} {y}) scale({size:.2f})", lambda d: d.line("M-26-6Q-22-24-4-26", light, 9))
    return draw


def drop(d, x, y, dice):
    r = dice.randint(30, 50)
    d.piece(oval(x, y, r, r * 0.85), BLUE, x - r, x + r, 0).gleam(f"M{x - r * 0.55:g} {y}q2 {-r * 0.45:g} {r * 0.5:g} {-r * 0.5:g}", 8)


def canal():
    d = Drawing(1110, 1110)
    tones = ("#fbc9a6", "#f8bb9c", "#f3a990", "#ea9483", "#dc7e75", "#c66868", "#a9545b")
    for i, tone in enumerate(tones):
        d.fill(oval(i * 5, i * 3, 520 - i * 58, 520 - i * 55), tone)
        if i:
            r = 500 - i * 56
            d.gleam(f"M{i * 5 + r * 0.9:g} {r * 0.42:g}Q{r * 0.75:g} {r * 0.9:g} {r * 0.25:g} {r + 25}", 9, 0.22)
    for r in range(130, 40, -15):
        d.fill(oval(34, 22, r, r * 1.1), "#74382f", 0.16)
    frame(d, TEAL)
    d.save("canal")
    d = Drawing(200, 200).piece("M-70-30C-70-80-10-90 20-68C70-80 95-20 72 16C84 70 20 92-12 70C-70 84-98 20-70-30Z", WAX, -85, 85)
    d.fill(oval(24, 22, 16) + oval(-26, 34, 10), WAX[2]).gleam("M-48-26Q-42-54-12-56", 10).save("wax")


def earring(d, kind):
    """Its hook is at the origin."""
    d.line("M0 0V60", YELLOW[3], 11).piece(oval(0, 0, 24), YELLOW, -24, 24, 6).fill(oval(-7, -7, 7), "#ffffff")
    star = "M" + "L".join(f"{(34 if i % 2 else 72) * math.sin(i * math.pi / 5):.0f} {108 - (34 if i % 2 else 72) * math.cos(i * math.pi / 5):.0f}" for i in range(10)) + "Z"
    shape, material = ((star, BLUE), ("M0 72C30 26 92 62 62 116Q40 150 0 176Q-40 150-62 116C-92 62-30 26 0 72Z", CORAL),
                       ("M0 40C36 76 62 104 62 130C62 198-62 198-62 130C-62 104-36 76 0 40Z", TEAL))[kind]
    d.line(shape, YELLOW[3], 22).line(shape, YELLOW[0], 14).piece(shape, material, -60, 60, 0).gleam("M-28 112Q-28 96-16 90", 9)


def guest(name, eye, mouth, adorned=False):
    d = Drawing(360, 360).piece(oval(0, 0, 170), WHITE, -170, 170, 8).piece(oval(0, -6, 138, 140), HAIR, -138, 138, 0)
    d.fill(oval(-112, 30, 24, 30) + oval(112, 30, 24, 30), SKIN[2]).piece(oval(0, 28, 108, 112), SKIN, -108, 108, 0)
    d.fill("M-116 10C-130-140 130-140 116 10Q60-10 30-58Q-30 0-116 10Z", HAIR[0]).line(mouth, "#b5483f", 9)
    for side in (-1, 1):
        d.group(f"scale({side} 1)", lambda d: d.line(eye, HAIR[3], 9).fill(oval(68, 72, 20, 13), "#ff7f86", 0.55))
        if adorned:
            d.group(f"translate({side * 118} 52) scale(0.26)", lambda d: earring(d, 2))
    d.save(name)


def tools():
    """They lie with their tips to the left."""
    def lying(name, head, material):
        d = Drawing(560, 200).group("rotate(-90)", lambda d: (d.piece(box(0, -70, 26, 220, 10), STEEL, -13, 13), head(d), d.grip(0, 268, 52, material)))
        d.save(name)

    def bristles(d):
        d.piece(oval(0, -190, 78), PINK, -78, 78)
        for i in range(19):
            d.fill(oval(round(14 * math.sqrt(i) * math.cos(i * 2.4)), round(-190 + 14 * math.sqrt(i) * math.sin(i * 2.4)), 10), "#ffffff")
    lying("scrubber", bristles, PINK)
    lying("puff", lambda d: d.piece(oval(0, -190, 82), YELLOW, -82, 82).fill(oval(-24, -210, 12) + oval(26, -180, 15) + oval(-14, -156, 9), YELLOW[2]), BLUE)
    lying("scoop", lambda d: d.piece(oval(0, -200, 50, 64), STEEL, -50, 50).fill(oval(3, -200, 34, 48), STEEL[2]), CORAL)
    lying("bud", lambda d: d.piece("M0-270C76-266 62-150 18-112H-18C-62-150-76-266 0-270Z", WHITE, -56, 56).line("M-36-220L34-200M-32-180L26-160", WHITE[2], 7), TEAL)
    Drawing(120, 120).fill(oval(0, 0, 46, 38), "#ffffff", 0.85).fill(oval(30, 22, 22), "#ffffff").save("stain")
    for name, side in (("arm-upper", 1), ("arm-lower", -1)):
        d = Drawing(520, 180).group(f"scale(1 {side})", lambda d: d.piece("M-250-16Q-120-84 0-70L240-26Q258-10 240 4L0-22Q-120-40-250-16Z", STEEL, -250, 250)
                                    .piece("M-30-76L240-30Q262-10 240 6L-30-18Z", CORAL, -30, 250).line("M10-58V-30M45-52V-26M80-46V-22", CORAL[3], 6))
        d.save(name)
    d = Drawing(420, 140).piece("M204 0L60-17H-40V17H60Z", STEEL, -40, 200, 6)
    slab(d, -90, 0, 220, 84, 40, CORAL, 7).gleam("M-160-18H-30").fill(oval(-168, 6, 11), CORAL[3]).save("needle")
    Drawing(200, 120).line("M96 0C40-70 20 60-30 20S-70-40-90 0", "#2f86b5", 17).line("M96 0C40-70 20 60-30 20S-70-40-90 0", "#c9efff", 9).save("thread")
    # Crumbs of dirt, stuck in the hole and around it.
    d = pierced(Drawing(120, 120), 0, 0).fill(oval(1, 1, 17), "#3f2a1c")
    for x, y, r in ((-9, -10, 11), (10, -7, 12), (-8, 10, 12), (10, 11, 10), (0, 0, 11), (-23, 3, 6), (20, -20, 5), (3, 25, 6), (26, 8, 4)):
        d.fill(oval(x, y, r), "#4d3625").fill(oval(x - 1, y - 2, max(r - 3, 2)), "#7a5a3c")
    d.fill(oval(-11, -14, 3) + oval(8, -11, 3) + oval(-9, 6, 3), "#a9845c").save("clog")
    Drawing(120, 120).fill("M0-40C56-44 56 44 0 40Q16 0 0-40Z", SKIN[0]).line("M0-40Q16 0 0 40", SKIN[3], 6).save("fold")
    # Where the needle goes: in its colour, and it spins.
    arcs = "".join(f"M{x} {y}A74 74 0 0 1 {u} {v}" for x, y, u, v in ((-26, -69, 60, -43), (73, 12, 7, 74), (-47, 57, -67, -31)))
    Drawing(200, 200).line(arcs, "#ffffff", 27).line(arcs, CORAL[0], 15).save("marker")
    d = Drawing(920, 400)
    slab(d, 0, 0, 900, 380, 90, YELLOW, 8)
    slab(d, 0, 0, 850, 330, 70, VELVET, 5).save("tray")


Drawing(1110, 1110).group("scale(1)", ear).save("ear")
icon = Drawing(1110, 1110).group("scale(1)", ear)
for kind, (x, y) in enumerate(HOLES):
    Drawing(180, 240).group("translate(0 -84)", lambda d: earring(d, kind)).save(f"earring-{kind + 1}")
    icon.group(f"translate({x} {y})", lambda d: earring(d, kind))
icon.save("icon")
grime()
turns = [(math.sqrt((i + 0.5) / 40), i * 2.4) for i in range(40)]
lather(Drawing(550, 780), [(190 * far * math.cos(turn), 305 * far * math.sin(turn), 50) for far, turn in turns], 2).save("foam")
scatter("film", 3, 16, 370, 370, smear("#ffdf7e", "#fff6cf", "#d9a53c"))
scatter("wet", 4, 22, 360, 360, drop)
canal()
tools()
guest("guest-glum", "M44 34V46M26 14L62 22", "M-20 100Q0 86 20 100")
guest("guest-tickled", "M62 26L30 40L62 52", "M-26 96l13-8l13 8l13-8l13 8")
guest("guest-glad", "M26 46Q44 20 62 46", "M-30 86Q0 122 30 86")
guest("guest-proud", "M26 46Q44 20 62 46", "M-34 84Q0 128 34 84Z", adorned=True)
