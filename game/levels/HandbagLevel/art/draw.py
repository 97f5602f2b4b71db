#!/usr/bin/env python3
"""Draws the bag in all its states, on one viewBox, and the tools. 100 units are one of the level."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CREAM, STEEL, TEAL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
FADED = ("#cfa39a", "#e2c0b6", "#b5867f", "#8a5f5a")
GRIMY = ("#a58877", "#b99f8c", "#8b6e60", "#644c43")
CHERRY = ("#e8385a", "#ff7189", "#c02146", "#8c1534")
PALE = ("#ff9fb0", "#ffc9d2", "#ee7d93", "#c4566e")
GOLD = ("#ffcf4a", "#fff0ad", "#e5a224", "#a86e12")
TARNISH = ("#55705c", "#718a70", "#41584a", "#2f4137")
FILLER = ("#efe6d2", "#fffaf0", "#d3c4a6", "#a39273")
BODY = "M-175-70H175Q205-70 210-40L240 195Q244 245 195 245H-195Q-244 245-240 195L-210-40Q-205-70-175-70Z"
FLAP = "M-175-72H175Q207-72 211-40L218 30Q220 72 170 84Q70 104 0 128Q-70 104-170 84Q-220 72-218 30L-211-40Q-207-72-175-72Z"
CORNERS = [f"M{s * 236} 172Q{s * 176} 180 {s * 168} 245H{s * 195}Q{s * 244} 245 {s * 240} 195Z" for s in (-1, 1)]
CRACKS = [[(-170, -25), (-142, 2), (-120, -8), (-98, 28), (-72, 36)],
          [(78, -28), (104, 4), (130, -4), (146, 30), (172, 40)],
          [(-140, 150), (-112, 182), (-88, 170), (-62, 204)],
          [(52, 200), (82, 174), (104, 186), (142, 146)]]


def sheet():
    return Drawing(500, 540)


def through(points):
    return "M" + "L".join(f"{x:.0f} {y:.0f}" for x, y in points)


def spots(count, seed, margin=20):
    chance = random.Random(seed)
    for _ in range(count):
        y = chance.uniform(-70 + margin, 245 - margin)
        half = 206 + (y + 70) * 0.11 - margin
        yield round(chance.uniform(-half, half)), round(y), chance.random()


def stitches(d, path, color):
    d.lines.append(f'<path d="{path}" fill="none" stroke="{color}" stroke-width="3.5" stroke-linecap="round" '
                   'stroke-dasharray="6 8"/>')


def fittings(d, metal):
    for corner in CORNERS:
        d.piece(corner, metal, -330, 330, 4)
    for x in (-128, 128):
        slab(d, x, -62, 36, 44, 11, metal, 4).fill(oval(x, -54, 6), metal[3])
    d.piece(oval(0, 108, 43), metal, -43, 43, 5).fill(oval(0, 108, 32), metal[2])
    d.piece("M0 132C-44 104-18 74 0 97C18 74 44 104 0 132Z", metal, -20, 50, 3)
    return d.gleam("M-34 96Q-27 77-8 72", 4, 0.8 if metal is GOLD else 0.15)


def leather(d, hide, thread, gloss):
    d.piece(BODY, hide, -240, 240)
    for way in (-1, 1):
        for start in range(-420, 421, 70):
            line = [(start + way * (y - 108), y) for y in range(50, 241, 2)]
            line = [(x, y) for x, y in line if abs(x) < 200 + (y + 70) * 0.1]
            if len(line) > 1:
                ends = line[0], line[-1]
                d.line(through((x, y + 3) for x, y in ends), hide[1], 3, 0.6).line(through(ends), hide[3], 3, 0.5)
    d.group("translate(0 12)", lambda d: d.fill(FLAP, hide[3], 0.45)).piece(FLAP, hide, -218, 260, 5)
    stitches(d, "M-172-54H172Q191-54 194-36L201 30Q202 58 166 67Q70 86 0 109Q-70 86-166 67Q-202 58-201 30"
                "L-194-36Q-191-54-172-54", thread)
    d.fill("M-170-36H-40L-104 58L-160 48Q-184 42-182 22L-178-26Z", "#ffffff", gloss * 0.25)
    d.fill("M-20-36H8L-62 68L-86 62Z", "#ffffff", gloss * 0.2).gleam("M-214 104L-220 150", 8, gloss * 0.6)
    return fittings(d, GOLD)


def handle(d):
    arch = [(round(-128 * math.cos(a) * (1 + 0.16 * math.sin(a))), round(-78 - 168 * math.sin(a)))
            for a in (math.pi * i / 40 for i in range(41))]
    d.line(through(arch), WOOD[3], 30).line(through(arch), WOOD[0], 23)
    d.line(through((x - 3, y - 4) for x, y in arch), WOOD[1], 7)
    for i in range(4, 40, 4):
        (x, y), (u, v) = arch[i], arch[i + 1]
        turn = math.degrees(math.atan2(v - y, u - x))
        d.group(f"translate({x} {y}) rotate({turn:.0f})", lambda d: d.line("M0-13V13", WOOD[3], 7).line("M0-12V12", WOOD[2], 3))
    return d


def scarf(d):
    def knot(d):
        for path in ("M0 0C-30 40-62 70-58 132L-32 114L-14 138C-20 80 4 40 0 0Z", "M0 0C26 30 46 60 52 108L28 96L12 118C14 70-4 40 0 0Z",
                     "M0 0C-40-66-92-40-78 0C-70 30-30 20 0 0Z", "M0 0C30-66 88-52 78-8C72 24 30 18 0 0Z", oval(0, 0, 16)):
            d.piece(path, CREAM, -80, 110, 4)
        for x, y in ((-56, -14), (-36, -20), (-48, 6), (56, -24), (36, -18), (52, 0), (-34, 70), (-40, 100), (26, 60), (34, 84)):
            d.fill(oval(x, y, 6), TEAL[2])
    return d.group("translate(-138 -100) rotate(10)", knot)


def bubbles(d, count, seed, size):
    for x, y, r in spots(count, seed):
        r = round(size * (0.4 + r))
        d.fill(oval(x + 2, y + 3, r), "#c3dcef").fill(oval(x, y, r), "#f4faff").fill(oval(x - r // 3, y - r // 3, r // 3 + 1), "#ffffff")
    return d


def bag():
    leather(handle(sheet()), FADED, FADED[1], 0.2).save("bag")
    leather(sheet(), CHERRY, "#ffd9a8", 1).save("bag-painted")
    scarf(sheet()).save("scarf")
    scarf(leather(handle(sheet()), CHERRY, "#ffd9a8", 1)).save("icon")

    d = sheet().fill(BODY, GRIMY[2], 0.5)
    for x, y, r in spots(17, 4, 48):
        for u, v, size in ((0, 0, 1), (22, 10, 0.7), (-16, 16, 0.55), (34, -22, 0.2)):
            d.fill(oval(x + u, y + v, round((18 + r * 16) * size), round((14 + r * 12) * size)), "#654a33", 0.45)
    for x, y, r in spots(60, 5):
        d.fill(oval(x, y, round(2 + r * 4)), "#4e3a2a", 0.55)
    d.save("dirt")

    d = sheet().fill(BODY, "#40202c", 0.42).fill("M-170-50H-30L-96 62L-190 46L-196-30Q-192-50-170-50Z", "#dff4ff", 0.2)
    d.fill("M-8-50H24L-50 74L-76 68Z", "#dff4ff", 0.2).gleam("M176 60L196 190", 10, 0.3).gleam("M-206 110L-220 200", 10, 0.4)
    for x, y, r in spots(80, 6):
        r = round(4 + r * 8)
        d.fill(oval(x, y + 2, r, r + 2), "#4b9cc6", 0.5).fill(oval(x, y, r, r + 2), "#c9f0ff", 0.85).fill(oval(x - 2, y - 3, r // 3), "#ffffff")
    d.save("wet")
    bubbles(bubbles(sheet().fill(BODY, "#e2f0fb"), 130, 7, 22), 70, 8, 9).save("foam")

    d = fittings(sheet(), TARNISH)
    for x, y in ((-18, 92), (20, 122), (14, 88), (-208, 214), (204, 206), (-190, 232), (216, 226)):
        d.fill(oval(x, y, 8, 6), "#7fc7a4")
    d.save("tarnish")

    cracks, glue, filler, dust = sheet(), sheet(), sheet(), sheet()
    chance = random.Random(9)
    for crack in CRACKS:
        path = through(crack)
        cracks.line(path, "#f0dcd0", 19).line(path, "#54322f", 10)
        for x, y in crack[1:-1]:
            cracks.line(f"M{x} {y}l{chance.randint(-12, 12)} {chance.choice((-17, 17))}", "#54322f", 4)
        glue.line(path, "#d9cdb4", 44).line(path, "#fffdf4", 38).gleam(through((x - 3, y - 8) for x, y in crack), 6, 1)
        # Dry glue: a flat smear that has run a little, and cracked.
        runs = "".join(f"M{x} {y}v{length}" for (x, y), length in zip(crack[1:], (26, 36, 22, 30)))
        for color, width in ((FILLER[3], 7), (FILLER[0], 0)):
            filler.line(path, color, 40 + width).line(runs, color, 20 + width)
        filler.gleam(through((x - 2, y - 11) for x, y in crack), 6, 0.9).line(path, FILLER[2], 4)
        dust.line(path, "#fff6e2", 70, 0.4).line(path, "#fff6e2", 44, 0.5)
        for x, y in crack:
            filler.line(f"M{x} {y}l{chance.randint(-9, 9)} {chance.choice((-13, 13))}", FILLER[2], 4)
            for _ in range(14):
                dust.fill(oval(x + chance.randint(-30, 30), y + chance.randint(-30, 30), chance.randint(2, 5)), chance.choice(("#ffffff", "#fbefcf", "#e9d8b4")))
    for name, d in (("cracks", cracks), ("glue", glue), ("filler", filler), ("dust", dust)):
        d.save(name)

    d = sheet().line("M134-104Q176-130 192-104", "#7a5c48", 3)
    d.group("translate(192 -108) rotate(-18)", lambda d: d.piece("M0 0L27 20V82H-27V20Z", CREAM, -27, 27, 4)
            .fill(oval(0, 16, 4), CREAM[3]).fill(oval(0, 52, 17), CHERRY[0])).save("ticket")


def tools():
    d = Drawing(150, 240).piece("M-38-100L14-74V-36L-38-10Z", STEEL, -40, 20, 4)
    d.piece("M0-68Q48-70 52-20L58 88Q58 114 30 114Q4 114 4 88L10-20Q10-38 0-42Z", TEAL, 0, 58, 5).gleam("M22-10L17 80", 6, 0.5)
    slab(d, -44, -55, 20, 120, 8, BLUE, 4).gleam("M-47-104V-8", 4).fill(oval(31, 94, 7), TEAL[3]).save("shaver")

    for name, cotton in (("bud", WHITE), ("bud-dirty", ("#93a58c", "#cdd6c2", "#667e68", "#4a5e4e"))):
        d = slab(Drawing(80, 240), 0, 0, 20, 150, 8, BLUE, 4).gleam("M-3-44V44", 4)
        head = "M0-116C34-116 32-70 12-52H-12C-32-70-34-116 0-116Z"
        d.piece(head, cotton, -26, 26, 4).line("M-16-92Q0-84 18-96M-14-74Q0-66 15-78", cotton[2], 3)
        d.group("scale(1 -1)", lambda d: d.piece(head, WHITE, -26, 26, 4)).save(name)

    for name in ("glue-brush", "glue-brush-loaded"):
        d = Drawing(90, 240).piece("M-22-48L-30-104Q0-120 30-104L22-48Z", WOOD, -30, 30, 4)
        d.line("M-12-54L-16-102M0-54V-106M12-54L16-102", WOOD[3], 2.5)
        if name != "glue-brush":
            d.piece("M-35-100Q-32-118 0-117Q32-118 35-100L32-74Q24-62 16-76Q6-54-6-74Q-26-58-32-78Z", WHITE, -35, 35, 4)
        d.piece("M-20-24H20L25 88Q25 116 0 116T-25 88Z", BLUE, -25, 25, 5).gleam("M-9-6L-12 84", 6, 0.5)
        slab(d, 0, -36, 50, 32, 6, STEEL, 4).save(name)

    d = Drawing(150, 140).piece("M-64-34V40C-64 74 64 74 64 40V-34Z", YELLOW, -64, 64, 5)
    d.piece(oval(0, -34, 66, 28), STEEL, -66, 66, 5).fill(oval(0, -33, 56, 21), "#fffdf4").line("M-26-34Q0-46 22-34Q6-24-6-32", "#e4dac2", 4)
    d.fill("M-50-22Q-48 16-38 14T-28-12Z", "#fffdf4").fill("M8 6C18 22 26 28 26 37C26 58-10 58-10 37C-10 28-2 22 8 6Z", "#fffdf4").save("glue-pot")

    d = slab(Drawing(170, 190), 0, 0, 156, 176, 16, ("#c9793f", "#df9a5f", "#a95f2d", "#74401c"))
    chance = random.Random(2)
    for _ in range(170):
        d.fill(oval(chance.randint(-70, 70), chance.randint(-80, 80), 2), chance.choice(("#74401c", "#f7d6a0")))
    slab(d, 0, 26, 116, 76, 30, TEAL).gleam("M-36 6H16", 7, 0.5).save("sandpaper")

    for name in ("jar", "jar-open"):
        d = slab(Drawing(150, 220), 0, 48, 132, 112, 28, CHERRY).gleam("M-50 20V70", 8, 0.5)
        slab(d, 4, 52, 76, 60, 12, CREAM, 0).fill("M-20 44H28L33 72H-25Z", CHERRY[0]).line("M-8 44C-8 24 16 24 16 44", WOOD[3], 4)
        # It paints with the sponge in its mouth, which is full of colour as soon as it is held.
        d.piece("M-48-20C-74-122 74-122 48-20Z", PALE if name == "jar" else CHERRY, -56, 56, 5).gleam("M-32-52Q-28-78-4-82", 7, 0.6)
        slab(d, 0, -16, 112, 24, 8, GOLD)
        d.save(name)

    d = Drawing(560, 290).fill(box(0, 6, 548, 274, 30), "#000000", 0.14).fill(box(0, -2, 548, 274, 30), "#f6e7cd")
    stitches(d, box(0, -2, 522, 248, 20), "#cfae7f")
    d.line("M-236 100H236" + "".join(f"M{x} 100v{-18 if x % 5 == 0 else -9}" for x in range(-230, 231, 23)), "#dfc59c", 3)
    for x, y, thread in ((-214, -62, CHERRY), (-168, -74, TEAL)):
        slab(d, x, y, 32, 52, 4, thread, 0).line(f"M{x - 15} {y - 10}l30 4M{x - 15} {y + 6}l30 4", thread[2], 2)
        slab(slab(d, x, y - 28, 42, 10, 4, WOOD, 0), x, y + 28, 42, 10, 4, WOOD, 0)
    for x, y in ((222, -84), (196, -56), (228, -38)):
        d.piece(oval(x, y, 13), GOLD, x - 13, x + 13, 2).fill(oval(x - 4, y, 2) + oval(x + 4, y, 2), GOLD[3])
    d.save("mat")


bag()
tools()
