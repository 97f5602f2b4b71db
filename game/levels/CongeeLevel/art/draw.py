#!/usr/bin/env python3
"""Draws the congee's clay pot, what goes into it, the steamer and the pears. 100 units are one of the template."""
import math
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import STEEL, Drawing, box, oval
from tools.food import ball, bowl, cube, mat, plate, pool, put, strewn, tones, wall

Drawing.folder = Path(__file__).parent
POT, SURFACE = (1080, 760), -62
CLAY, BAMBOO, CONGEE, CHINA = "#d9764a", "#e8bd72", "#fff0cc", "#4f86c6"
RAW_PEAR, STEAMED_PEAR = "#c3d857", "#f4c94a"


def grain(d):
    d.fill(oval(1, 2, 14, 7), "#c9b48c").fill(oval(0, 0, 13, 6), "#fffdf6")


def pumpkin(d):
    cube(d, 27, "#ffa12e")


def date(d):
    ball(d, 0, 0, 36, 24, "#b3302c").line("M-16 4Q0 10 20 2M-6-8Q6-4 20-9", "#7c1c1e", 3, 0.7)


def goji(d):
    ball(d, 0, 0, 19, 9, "#f4502e")


# Each with how many lie in its dish, and in the pot.
INGREDIENTS = {"Rice": (grain, 150, 190), "Pumpkin": (pumpkin, 11, 9), "Dates": (date, 11, 6), "Goji": (goji, 48, 20)}


def spread(d, name, count, y, rx, ry, seed, scale=1):
    for x, dy, angle, _ in strewn(count, rx, ry, seed):
        put(d, x, y + dy, INGREDIENTS[name][0], scale, angle * 0.6)
    return d


def dish():
    return bowl(Drawing(360, 280), -30, 168, 84, 128, CHINA, rim="#eaf3fb").line("M-128 58Q0 128 128 58", "#ffffff", 7, 0.8)


def ingredients():
    dish().save("dish")
    for seed, (name, (_, heaped, afloat)) in enumerate(INGREDIENTS.items()):
        d = dish().fill(oval(0, -30, 134, 60), "#e2cfa8")
        spread(d, name, heaped, -42, 116, 56, seed).save(f"dish-{name}")
        spread(Drawing(240, 300), name, heaped // 3 + 1, 0, 70, 115, seed).save(f"falling-{name}")
        spread(Drawing(*POT), name, afloat, SURFACE, 325, 130, seed * 2 + 1, 1.1).save(f"afloat-{name}")


def pot():
    d = Drawing(*POT)
    for side in (-1, 1):
        ear = f"M{side * 420} -90C{side * 545} -120 {side * 545} 40 {side * 410} 40"
        d.line(ear, tones(CLAY)[3], 46).line(ear, CLAY, 34)
    bowl(d, -90, 445, 215, 345, CLAY, "#7a4433", "#eda06e", 0.75)
    d.line("M-385 128Q0 372 385 128", "#fbdcae", 9)
    for i in range(-4, 5):
        d.fill(oval(i * 78, 208 - i * i * 5.6, 13, 11), "#fbdcae")
    pool(d, SURFACE, 388, 166, "#8fb9c4").gleam("M-290-110Q-220-172-90-188", 10, 0.5).save("pot")

    d = pool(Drawing(*POT), SURFACE, 390, 168, CONGEE)
    spread(d, "Rice", 210, SURFACE, 360, 150, 3, 1.15)
    for turn in ("M-300-40Q-250-170 20-170", "M300-90Q280 50-10 56", "M-140-50Q-90-120 60-106", "M150-70Q110 0-40-6"):
        d.line(turn, "#f7d996", 16, 0.75).gleam(turn, 5, 0.7)
    for name, count, seed in (("Pumpkin", 9, 4), ("Dates", 6, 7), ("Goji", 18, 2)):
        for x, y, angle, _ in strewn(count, 320, 126, seed):
            d.fill(oval(x, SURFACE + y + 8, 38 if count < 10 else 22, 24 if count < 10 else 10), "#f7cf86", 0.8)
            put(d, x, SURFACE + y, INGREDIENTS[name][0], 0.95, angle * 0.6)
    d.save("congee")


def steamer():
    def front(d):
        d.piece("M-440-70V60A440 190 0 0 0 440 60V-70A440 190 0 0 1-440-70Z", tones(BAMBOO), -440, 440)
        for y in (-38, 32):
            d.line(f"M-438 {y}A440 190 0 0 0 438 {y}", "#b9853f", 6)
        for x in (-330, -170, 0, 170, 330):
            y = 190 * math.sqrt(1 - (x / 440) ** 2)
            d.line(f"M{x - 9} {y - 22:.0f}l18 36m0-36l-18 36", "#8a5a2b", 6)
        return d.line("M-428-70A428 180 0 0 0 428-70", "#f8dfa8", 24)

    d = Drawing(*POT).piece(box(0, 130, 1010, 50, 24), tones("#55606e"), -500, 500)
    d.piece(wall(80, 425, 150, 345, 0.85), STEEL, -425, 425).piece(oval(0, -70, 440, 190), tones("#f8dfa8"), -440, 900)
    d.fill(oval(0, -70, 414, 168), "#b9853f").fill(oval(0, -30, 385, 140), "#d6a558")
    for x in range(-330, 331, 55):
        half = 138 * math.sqrt(1 - (x / 385) ** 2)
        d.line(f"M{x} {-30 - half:.0f}v{2 * half:.0f}", "#9a6a30", 9)
    front(d).save("steamer")
    front(Drawing(*POT)).save("steamer-front")

    d = Drawing(920, 600).piece("M-445 20V90A445 190 0 0 0 445 90V20Z", tones(BAMBOO), -445, 445)
    d.piece("M-445 20C-430-330 430-330 445 20A445 190 0 0 1-445 20Z", tones("#f0cb86"), -445, 445)
    for i in range(-5, 6):
        x = i * 82
        d.line(f"M0-170Q{x * 0.9:.0f} -150 {x} {20 + 184 * math.sqrt(1 - (x / 445) ** 2):.0f}", "#c9964c", 6, 0.8)
    for rx, y in ((190, -140), (310, -90), (395, -35)):
        d.line(f"M{-rx} {y}A{rx} {rx * 0.43:.0f} 0 0 0 {rx} {y}", "#fbe6b6", 16)
    d.line("M-440 24A440 186 0 0 0 440 24", "#b9853f", 12)
    d.line("M-70-160C-70-300 70-300 70-160", "#8f2f26", 38).line("M-70-160C-70-300 70-300 70-160", "#e0584a", 27).save("lid")


def pear(d, color):
    """Hollowed out, with its top leaning on the rim behind."""
    def top(d):
        d.line("M0-70Q0-105 18-125", "#7a4a26", 13)
        d.piece("M6-92C-20-140-70-135-96-112C-66-78-26-74 6-92Z", tones("#58ad52"), -96, 6, 4)
        d.piece("M-92 40C-62 5-62-78 0-78S62 5 92 40Q0 80-92 40Z", tones(color), -92, 92, 6).gleam("M-44-10Q-38-52-14-60", 9, 0.6)

    put(d, 26, -128, top, 1, 14)
    d.fill(oval(8, 186, 135, 30), "#5a4020", 0.2)
    d.piece("M-124-60C-134-10-168 20-168 84C-168 170-80 200 0 196C80 200 168 170 168 84C168 20 134-10 124-60Z", tones(color), -168, 168, 6)
    d.fill(oval(78, 100, 58, 56), "#f58a3c", 0.22).gleam("M-118 24Q-144 70-130 116", 14, 0.55)
    for x, y, _, _ in strewn(22, 125, 70, 2):
        d.fill(oval(x, y + 100, 3), tones(color)[3], 0.45)
    d.piece(oval(0, -60, 126, 64), tones("#fff6d2"), -126, 300, 5)
    return d.fill(oval(0, -60, 104, 49), "#c9a050").fill(oval(6, -48, 88, 36), "#e6c77c")


def serving(d):
    ball(d, 0, -68, 107, 56, CONGEE)
    spread(d, "Rice", 30, -68, 88, 42, 1, 0.8)
    put(d, -42, -80, pumpkin, 0.8, -15)
    put(d, 32, -88, date, 1, 20)
    for x, y, angle in ((-6, -44, 10), (58, -52, -30), (-66, -48, 30)):
        put(d, x, y, goji, 1, angle)
    return d


def begun(d):
    """The spoon stands in what is left."""
    pear(d, STEAMED_PEAR)
    handle = "M-2-44Q-60-110-128-196"
    d.line(handle, tones(CHINA)[3], 38).line(handle, CHINA, 28).line("M-40-100Q-76-140-118-192", "#ffffff", 6, 0.5)
    d.fill(oval(4, -42, 88, 32), "#f3dda6").fill(oval(4, -40, 78, 26), CONGEE)
    spread(d, "Rice", 12, -40, 62, 18, 1, 0.8)
    return put(d, 44, -42, goji, 1, 20)


# The template fills them at the same places.
PEARS = ((-318, -40), (318, -40), (0, 50))


def platter(filled):
    d = plate(Drawing(1080, 760), 140, 530, 215, CHINA, "#eaf3fb")
    for i, (x, y) in enumerate(PEARS):
        put(d, x, y, lambda d: serving(pear(d, STEAMED_PEAR)) if i in filled else begun(d) if filled else pear(d, STEAMED_PEAR))
    return d


def pears():
    d = bowl(Drawing(800, 560), 60, 385, 140, 268, CHINA, "#eaf3fb")
    for x, y in ((-205, -16), (205, -16), (0, 34)):
        put(d, x, y, lambda d: pear(d, RAW_PEAR), 0.74)
    d.save("pear-bowl")
    d = Drawing(220, 200).fill(oval(0, 0, 104, 92), CONGEE)
    put(spread(d, "Rice", 30, 0, 84, 74, 1, 1.1), -20, 10, goji, 1.5, 30)
    put(d, 34, -26, pumpkin, 0.9, 20).save("ladleful")
    serving(Drawing(360, 300)).save("serving")
    for name, filled in (("platter", ()), ("icon", (0, 1, 2)), ("platter-2", (0, 1))):
        platter(filled).save(name)
    d = Drawing(300, 200).piece("M-20-20L128-72Q150-66 138-48L20 30Z", tones(CHINA), -20, 140, 5)
    put(ball(d, -50, 20, 88, 52, "#eaf3fb"), -50, 52, serving, 0.65).save("bite")


def cloth():
    """Printed with pear blossom."""
    def sprig(d):
        d.line("M-70 30Q-10 10 70-26", "#d3c29c", 6)
        for x, y in ((-52, 2), (48, 6), (24, -40)):
            put(d, x, y, lambda d: d.fill("M-26 0Q0-22 26 0Q0 22-26 0Z", "#c5d8b0"), 1, x)
        for angle in range(0, 360, 72):
            put(d, 0, 0, lambda d: d.fill(oval(0, -19, 13, 16), "#fffdf8"), 1, angle)
        d.fill(oval(0, 0, 8), "#f0cf8a")

    d = mat(Drawing(1100, 560), "#efe2c4", "#7fae8e")
    for i in range(11):
        put(d, (i - 5) * 82, (-155, 0, 150)[i % 3], sprig, 1, i * 67)
    d.save("mat")


ingredients()
pot()
steamer()
pears()
cloth()
