#!/usr/bin/env python3
"""Draws the four doughnuts in all their states, the dough, the fryer and the small things around them."""
import random
import sys
from math import cos, hypot, pi, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CORAL, GREEN, PINK, STEEL, WHITE, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
RAW = ("#fbe6b8", "#fff6dc", "#efcd8e", "#d3a562")
GOLD = ("#e9a04a", "#f8c777", "#cf7d2e", "#a85a1e")
BURNT = ("#54372b", "#70503e", "#3d2720", "#2a1a16")
LILAC = ("#a98be8", "#d3c2f8", "#8868d0", "#5f45a0")
SKY = ("#6cc3f0", "#b3e4fb", "#459fdc", "#2f78b0")
DARK = ("#4a4766", "#6a678a", "#38354f", "#2a283d")
GLAZES = {"Round": ("#7a4429", "#a06542", "#5f321d", "#492414"), "Heart": ("#ff7fae", "#ffb5d1", "#ee5a93", "#cc3f77"),
          "Flower": ("#b08cf0", "#d5c0fb", "#9068dc", "#714cba"), "Star": ("#63d6bd", "#a6f0de", "#3dbb9f", "#27977f")}
CANDY = ("#ffffff", "#ffe14d", "#ff5d6c", "#4db8ff", "#8be36b", "#ff9d42")
N = 90
TURNS = [2 * pi * i / N for i in range(N)]


def polygon(points):
    return "M" + " ".join(f"{x:.1f} {y:.1f}" for x, y in points) + "Z"


def radii(shape):
    """The outline's distance from the middle, clockwise from the top."""
    if shape == "Round":
        return [138] * N
    if shape == "Flower":
        r = [112 + 40 * abs(cos(3 * a)) ** 0.8 for a in TURNS]
    elif shape == "Star":
        r = [1 / (1 / 178 + (1 / 100 - 1 / 178) * (1 - abs((a * 5 / pi) % 2 - 1))) for a in TURNS]
    else:
        def inside(x, y):
            return hypot(abs(x) - 66, y + 42) < 88 or (-42 < y and abs(x) < min(130, (158 - y) * 0.93))
        r = [max(k for k in range(60, 190) if inside(k * sin(a), -k * cos(a))) for a in TURNS]
    for _ in range(3 if shape == "Star" else 2):
        r = [(r[i - 1] + 2 * r[i] + r[(i + 1) % N]) / 4 for i in range(N)]
    return r


RADII = {shape: radii(shape) for shape in GLAZES}


def points(shape, t, wave=0, shift=0):
    """A ring between the hole (0) and the outline (1)."""
    ring = [36 + (r - 36) * t + wave * (sin(9 * a) + 0.6 * sin(14 * a + 1)) for r, a in zip(RADII[shape], TURNS)]
    return [(r * sin(a) - shift, -r * cos(a) - shift) for r, a in zip(ring, TURNS)]


def band(shape, inner, outer, wave=0, shift=0):
    return polygon(points(shape, outer, wave, shift)) + polygon(points(shape, inner, 0, shift))


def arc(shape, t, first, last):
    return polygon(points(shape, t)[first:last])[:-1]


def donut(d, shape, tones):
    d.fill(band(shape, -0.02, 1.02, shift=-2), tones[3]).fill(band(shape, 0.02, 0.98), tones[2])
    d.fill(band(shape, 0.12, 0.88, shift=3), tones[0])
    for k in range(3):
        d.fill(band(shape, 0.24 + k * 0.08, 0.76 - k * 0.08, shift=5), tones[1], 0.3)
    return d.gleam(arc(shape, 0.62, 70, 83), 9, 0.35)


def glaze(d, shape):
    plain, light, shade, dark = GLAZES[shape]
    d.fill(band(shape, 0.08, 0.83, 4, -2), dark).fill(band(shape, 0.1, 0.82, 4), shade)
    d.fill(band(shape, 0.18, 0.75, 3, 2), plain)
    for k in range(2):
        d.fill(band(shape, 0.3 + k * 0.09, 0.64 - k * 0.07, shift=4), light, 0.3)
    return d.gleam(arc(shape, 0.58, 71, 82), 10, 0.8).gleam(arc(shape, 0.58, 85, 87), 10, 0.8).gleam(arc(shape, 0.24, 26, 42), 5, 0.55)


def grain(d, x, y, i, chance):
    a = chance.uniform(0, pi)
    stroke = f"M{x - 7 * cos(a):.0f} {y - 7 * sin(a):.0f}l{14 * cos(a):.0f} {14 * sin(a):.0f}"
    d.line(stroke, "#50301e", 9.5, 0.2).line(stroke, CANDY[i % 6], 7)


def sprinkles(d, shape):
    chance = random.Random(3)
    for i in range(36):
        grain(d, *points(shape, (0.3, 0.66, 0.48)[i % 3] + chance.uniform(-0.04, 0.04))[i * N // 36], i + i // 6, chance)
    return d


def finished(d, shape):
    return sprinkles(glaze(donut(d, shape, GOLD), shape), shape)


def doughnuts():
    for shape, sauce in GLAZES.items():
        for state, tones in (("raw", RAW), ("golden", GOLD), ("burnt", BURNT)):
            donut(Drawing(340, 340), shape, tones).save(f"{state}-{shape}")
        glaze(Drawing(340, 340), shape).save(f"glaze-{shape}")
        sprinkles(Drawing(340, 340), shape).save(f"sprinkles-{shape}")
        finished(Drawing(340, 340), shape).save(f"done-{shape}")
        Drawing(340, 340).fill(band(shape, 0, 1.04), RAW[3]).fill(band(shape, 0.03, 1), SKY[2]).save(f"hole-{shape}")
        d = Drawing(380, 380)
        for ring in (polygon(points(shape, 1)), oval(0, 0, 38)):
            d.group("translate(3 10)", lambda d: d.line(ring, sauce[3], 30))
            d.line(ring, sauce[2], 30).line(ring, sauce[0], 19)
        d.line("M-110 0H-46M46 0H110", sauce[2], 16).gleam(arc(shape, 1, 68, 84), 7).save(f"cutter-{shape}")
        d = Drawing(260, 260).piece(oval(0, 0, 122), WHITE, -122, 122).fill(oval(0, 0, 102), sauce[2])
        d.fill(oval(4, 5, 93), sauce[0]).line("M0 0q22-14 26 12t-34 32-44-48 56-52 62 40", sauce[1], 11, 0.8)
        d.gleam("M-74-24Q-64-62-28-74", 9).save(f"cup-{shape}")
    # A paper case in the colour of the glaze that belongs on it.
    frill = polygon([((186 + 9 * cos(18 * a)) * sin(a), (186 + 9 * cos(18 * a)) * cos(a)) for a in TURNS])
    d = Drawing(400, 400, body=PINK).line(frill, PINK[2], 6).fill(frill, PINK[0])
    d.line("".join(f"M{150 * sin(a):.0f} {150 * cos(a):.0f}L{186 * sin(a):.0f} {186 * cos(a):.0f}" for a in TURNS[::5]), PINK[1], 6)
    d.fill(oval(0, 0, 150), PINK[1]).save("case")
    d = Drawing(640, 640)
    for shape, x, y, a in (("Round", -148, -148, 0), ("Star", 148, -140, 12), ("Flower", -148, 148, 0), ("Heart", 146, 146, -10)):
        d.group(f"translate({x} {y}) rotate({a})", lambda d: finished(d, shape))
    d.save("icon")


def specks(d, count, rx, ry, color, size, opacity=1, y=0):
    chance = random.Random(count)
    for _ in range(count):
        a, r = chance.uniform(0, 2 * pi), chance.random() ** 0.5
        d.fill(oval(round(rx * r * cos(a)), round(y + ry * r * sin(a)), round(size * chance.uniform(0.5, 1), 1)), color, opacity)
    return d


def dough():
    def lump(rx, ry, power, shift=0):
        def far(a):
            return (abs(cos(a)) ** power + abs(sin(a)) ** power) ** (-1 / power) * (1 + 0.012 * sin(7 * a) + 0.01 * cos(4 * a))
        return polygon([(rx * far(a) * cos(a) - shift, ry * far(a) * sin(a) - shift) for a in TURNS])
    d = Drawing(360, 360).fill(lump(168, 164, 2.1, -3), RAW[3]).fill(lump(163, 159, 2.1), RAW[2]).fill(lump(146, 142, 2.1, 9), RAW[0])
    d.fill(lump(104, 98, 2, 26), RAW[1], 0.5).fill(lump(62, 56, 2, 40), RAW[1], 0.7)
    specks(d.line("M40 96q50-14 70-62M-20 116q20 4 38 0", RAW[2], 7), 40, 110, 110, "#ffffff", 5, 0.8).save("dough-ball")
    d = Drawing(920, 780).fill(lump(442, 372, 5, -4), RAW[3]).fill(lump(438, 368, 5), RAW[2]).fill(lump(428, 357, 5, 4), "#f7dda6")
    specks(d.fill(lump(330, 270, 3, 30), RAW[0], 0.7), 120, 400, 330, "#ffffff", 6, 0.6).save("dough-sheet")
    d = Drawing(1080, 880).fill(box(0, 10, 1060, 850, 70), SKY[3]).fill(box(0, -4, 1060, 850, 70), SKY[0])
    d.line(box(0, -4, 1000, 790, 46), SKY[1], 7).fill(oval(-40, -20, 360, 270), "#ffffff", 0.14).fill(oval(30, 20, 280, 220), "#ffffff", 0.14)
    d.line("".join(f"M{x} 390v{-34 if x % 100 == 0 else -18}" for x in range(-400, 401, 50)), SKY[1], 6)
    specks(d, 260, 470, 360, "#ffffff", 6, 0.55).save("board")
    d = Drawing(680, 300).piece(oval(0, 16, 328, 122), RAW, -500, 330, 5).fill(oval(0, -14, 240, 104), RAW[0])
    d.line("M-6-30q56-18 60 10t-84 30-92-48 128-46 160 62-170 84-220-50", RAW[2], 15)
    d.line("M-6-38q56-18 60 10t-84 30-92-48 128-46 160 62-170 84-220-50", RAW[1], 10).save("batter")


def fryer():
    d = Drawing(760, 520).piece("M-290-240H290Q322-240 326-206L366 200Q368 240 330 240H-330Q-368 240-366 200L-326-206Q-322-240-290-240Z", STEEL, -360, 360)
    d.fill("M-280-208H280Q294-208 296-192L332 240H-332L-296-192Q-294-208-280-208Z", STEEL[3])
    d.fill("M-290-160H290L330 240H-330Z", "#b56a14").save("fryer-back")
    d = Drawing(760, 520).fill("M-290-160H290L330 240H-330Z", "#ffc93c", 0.18)
    chance = random.Random(2)
    for _ in range(34):
        d.line(oval(chance.randint(-275, 275), chance.randint(-140, 190), r := chance.randint(6, 13), r * 0.7), "#fff3c0", 3, 0.7)
    d.save("oil")
    d = Drawing(760, 540)
    for x in (-270, 270):
        slab(d, x, 240, 100, 50, 20, DARK)
    slab(d, 0, 0, 730, 480, 50, PINK, 7)
    slab(d, 0, -234, 744, 50, 22, STEEL, 6).gleam("M-330-240H60", 8).gleam("M-338-170V150", 12, 0.45)
    d.fill(box(0, -112, 620, 130, 50), PINK[3]).fill(box(0, -116, 612, 122, 46), "#fff8ee")
    d.fill(box(-140, -112, 280, 70, 30), "#ffdf8a").fill(box(160, -112, 240, 70, 30), "#e2483c").fill(box(0, -112, 200, 70, 1), "#4cc95e")
    d.gleam("M-255-132H255", 8, 0.4)
    for x in (-215, 215):
        d.fill(oval(x, 90, 84), PINK[1]).line("".join(f"M{x + 68 * sin(a):.0f} {90 - 68 * cos(a):.0f}h1" for a in TURNS[::9]), PINK[3], 9)
    d.save("fryer-front")
    Drawing(80, 140).piece("M0-50L30 40Q32 62 0 62T-30 40Z", DARK, -30, 30, 0).line("M0-50L30 40Q32 62 0 62T-30 40Z", "#ffffff", 6).save("pointer")
    slab(Drawing(170, 240), 0, 0, 156, 226, 44, WHITE, 7).fill(box(0, 0, 116, 186, 32), DARK[0]).save("switch-slot")
    d = Drawing(130, 130)
    slab(d, 0, 0, 116, 112, 30, YELLOW, 7).line("M-20-16A28 28 0 1 0 20-16M0-32V0", "#8a5410", 10).save("switch")
    d = Drawing(700, 560)
    rim = "M-250-190H250Q270-190 272-170L300 160Q302 184 278 184H-278Q-302 184-300 160L-272-170Q-270-190-250-190Z"
    d.fill(rim, DARK[0], 0.35).line("".join(f"M{x * 0.92:.0f}-188L{x * 1.02:.0f} 182" for x in range(-270, 271, 30)), STEEL[2], 4)
    d.line("".join(f"M{-282 - y * 0.08:.0f} {y}H{282 + y * 0.08:.0f}" for y in range(-160, 180, 28)), STEEL[2], 4)
    d.line(rim + "M-60-190V-240M60-190V-240", STEEL[3], 18).line(rim + "M-60-190V-240M60-190V-240", STEEL[1], 9)
    slab(d, 0, -248, 220, 52, 24, LILAC).gleam("M-80-258H30", 7, 0.6).save("net")


def cloth():
    """It lies under all that waits, wider towards the player."""
    d = Drawing(1130, 700).fill("M-470-322H470L556 330H-556Z", "#3d5590", 0.45)
    d.fill("M-470-336H470L552 312Q556 322 540 322H-540Q-556 322-552 312Z", "#fff4df")
    for x in range(-4, 5):
        d.fill(f"M{x * 104 - 20}-336h40L{x * 122 + 24} 322h-48Z", "#fbd3dd", 0.55)
    d.line("M-452-310H452L530 296H-530Z", "#f39ab6", 7, 0.8).save("cloth")


def small_things():
    d = Drawing(200, 200)
    slab(d, 0, 0, 186, 186, 40, WHITE, 7).fill(oval(0, 0, 64), WHITE[2]).fill(oval(-26, 0, 12) + oval(26, 0, 12), DARK[0]).save("outlet")
    d = Drawing(180, 260)
    for x in (-28, 28):
        slab(d, x, -84, 20, 76, 9, STEEL)
    d.piece("M-74-60H74V0Q72 56 26 72L18 120H-18L-26 72Q-72 56-74 0Z", YELLOW, -74, 74).line("M-30-6H30M-24 22H24", YELLOW[2], 9).save("plug")
    Drawing(180, 260).piece(oval(0, 0, 66), YELLOW, -66, 66).piece(box(0, 50, 40, 120, 16), YELLOW, -20, 20).save("plug-in")
    d = Drawing(240, 140).line("M-90 20L50-8", STEEL[3], 36).line("M-90 20L50-8", STEEL[0], 24).piece(oval(-84, 20, 30), STEEL, -114, -54)
    d.piece(oval(56, -8, 54), GREEN, 2, 110).gleam("M26-18q6-22 28-26").save("lever")
    d = Drawing(140, 140).piece(oval(0, 0, 64), WHITE, -64, 64).piece(oval(0, 0, 50), CORAL, -50, 50, 4)
    d.line("M-17-14A24 24 0 1 0 17-14M0-28V0", "#ffffff", 9).save("power")
    d = Drawing(220, 380)
    slab(d, 0, 36, 176, 290, 46, ("#e6f4fb", "#ffffff", "#c8e2f0", "#7fb0cc"), 7)
    chance = random.Random(5)
    for i in range(88):
        grain(d, -63 + i % 8 * 18 + chance.randint(-4, 4), -50 + i // 8 * 20 + chance.randint(-5, 5), chance.randrange(6), chance)
    d.gleam("M-66-70V130", 10, 0.6).piece("M-94-90V-130Q-90-180 0-180T94-130V-90Z", CORAL, -94, 94)
    d.fill("".join(oval(x, y, 8) for x, y in ((-44, -138), (0, -154), (44, -138), (-20, -118), (22, -118))), CORAL[3]).save("shaker")
    d = Drawing(200, 200)
    for i in range(20):
        grain(d, chance.randint(-80, 80), chance.randint(-80, 80), i, chance)
    d.save("falling")
    d = Drawing(200, 200)
    for a in range(0, 360, 72):
        d.group(f"rotate({a})", lambda d: d.piece("M0 0Q-52-50 0-92Q52-50 0 0Z", RAW, -40, 40, 5))
    d.fill(oval(0, 0, 22), YELLOW[2]).save("vanilla")


doughnuts()
dough()
fryer()
cloth()
small_things()
