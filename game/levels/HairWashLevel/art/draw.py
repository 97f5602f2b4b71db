#!/usr/bin/env python3
"""Draws the girl's hair from tangled to curled, what is caught in it, and the things of the bathroom."""
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from person.draw import HAIR_BOX, Hair, both, comb, drop, portrait, star
from tools.draw import BLUE, CORAL, GREEN, PINK, STEEL, TEAL, WHITE, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
COPPER = ("#e57f35", "#ffbd73", "#c96226", "#8f3f17")
DULL = ("#b07c50", "#c7996c", "#93633e", "#664228")
WET = ("#94471f", "#c97a45", "#743415", "#4c210d")
DAMP = ("#bf632a", "#e5975a", "#a14d1f", "#6e3112")
VIOLET = ("#a583e8", "#d0bbf8", "#8562cf", "#5c419c")
SKY = ("#3f9df0", "#93ceff", "#2a7bd4", "#1b569e")
FADED = ("#9aa3a8", "#c0c7c9", "#7c868d", "#505a61")
MUD = "#5c4330"
STRAIGHT, CURLED = Hair(), Hair(wave=27, flare=34, length=470)


def sheet():
    return Drawing(*HAIR_BOX)


def splat(d, x, y, r):
    for dx, dy, share in ((0, 0, 1), (.8, .4, .55), (-.7, .5, .5), (.1, 1, .36), (-1.3, -.8, .2)):
        d.fill(oval(round(x + dx * r), round(y + dy * r), round(r * share)), MUD)
    return d.fill(oval(x - r // 3, y - r // 3, r // 3, r // 5), "#84654a")


def suds(d, places):
    for x, y, r in places:
        d.fill(oval(x, y, r + 5), "#86bfe6")
    for x, y, r in places:
        d.fill(oval(x, y, r), "#e2f2fd").fill(oval(x - r // 8, y - r // 7, r * 5 // 6), "#ffffff")
    for x, y, r in places[::5]:
        d.fill(oval(x, y, r // 3), "#fbdcf0").line(oval(x, y, r // 3), "#a9d3ee", 4)
    return d


def water(d, x, y, r):
    d.piece(drop(x, y, r), ("#9fdcfb", "#e4f7ff", "#6fc0ee", "#3f8fc4"), x - r, x + r, 4)
    return d.fill(oval(x - r // 3, y - r // 5, r // 4, r // 3), "#ffffff")


def hair():
    tangled = Hair(wave=22, flare=40, mess=26, length=470)
    d = tangled.draw(sheet(), DULL, 0.1)
    for i, (x, y) in enumerate(tangled.spots(30, 3)):
        if i % 2:
            splat(d, x, y, 18 + i % 5 * 4)
        else:
            d.line(f"M{x - 30} {y}c50-60 90 20 30 24s-40-70 14-50s0 80-34 56", DULL[3], 5, 0.8)
    d.save("hair-tangled")
    d = STRAIGHT.draw(sheet(), DULL, 0.12)
    for x, y in STRAIGHT.spots(70, 5):
        d.fill(oval(x, y, 4 + x % 5), MUD, 0.35)
    d.save("hair-dull")
    d = STRAIGHT.draw(sheet(), WET, 0.7)
    for x, y in STRAIGHT.spots(34, 6):
        water(d, x, max(y, -330), 12 + x % 7)  # none may show above the dull hair that lies on it
    d.save("hair-wet")
    STRAIGHT.draw(sheet(), DAMP, 0.35).save("hair-damp")
    Hair(wave=16, flare=60, wind=-50).draw(sheet(), DAMP, 0.35).save("hair-blown-1")
    Hair(wave=-16, flare=85, wind=-20).draw(sheet(), DAMP, 0.35).save("hair-blown-2")
    Hair(wave=10, flare=64, mess=34, length=480).draw(sheet(), COPPER, 0.2).save("hair-fluffy")
    STRAIGHT.draw(sheet(), COPPER, 0.55).save("hair-smooth")
    curls(sheet()).save("hair-curled")
    sheet().fill("M-290-100H290L270 370Q0 420-270 370Z", WET[2]).save("hair-back")
    chance = random.Random(1)
    suds(sheet(), [(x, y, chance.randint(36, 60)) for x, y in STRAIGHT.spots(190, 7)]).save("foam")

    d = Drawing(540, 540)
    both(d, lambda d: [d.fill(oval(x, y, 4), "#c9794a", 0.7) for x, y in ((112, 84), (136, 98), (152, 80), (118, 108))])
    d.save("freckles")
    d = Drawing(340, 220).piece("M-140-10C-150-70-60-60-40-70C-20-120 50-100 50-66C120-80 160-30 130 10Q120 80 96 70"
                                "T70 24Q30 30 26 80Q0 116-22 80Q-24 24-70 26Q-84 70-106 56T-140-10Z", PINK, -150, 150)
    d.gleam("M-110-26Q-80-46-44-40M-14-70Q6-84 24-66", 12).save("shampoo-blob")

    d = Drawing(*HAIR_BOX).fill("M-290-100H290L270 370Q0 420-270 370Z", WET[2])
    d.piece("M-250 480Q-240 270-60 250V190H60V250Q240 270 250 480Q0 540-250 480Z", YELLOW, -250, 250)
    curls(portrait(d, {})).group("translate(190 -320) rotate(22) scale(1.05)", lambda d: bow(d, SKY)).save("icon")


def curls(d):
    CURLED.draw(d, COPPER, 0.7)
    for side in (1, -1):
        for x, y, r in ((350, 330, 52), (225, 400, 48), (305, 430, 56)):
            d.piece(oval(side * x, y, r), COPPER, side * x - r, side * x + r, 6)
            d.line(f"M{side * x - 38} {y}a38 38 0 1 1 38 36a24 24 0 1 1 18-40q2 16-14 14", COPPER[2], 7)
            d.line(f"M{side * x - 26} {y - 16}q10-16 28-16", COPPER[1], 9)
    return d


def bow(d, silk):
    both(d, lambda d: d.piece("M6 6Q60 40 98 104L60 98L44 128Q14 80-10 20Z", silk, -20, 110)
         .piece("M14-14C60-100 156-120 152-20C160 76 70 66 14 18Z", silk, -60, 170)
         .fill("M20-4Q60-44 92-30Q70-8 88 14Q50 22 20 8Z", silk[2]).gleam("M70-58Q100-82 124-66", 9, 0.5))
    both(d, lambda d: [d.fill(oval(x, y, 9), "#ffffff", 0.85) for x, y in ((122, -32), (118, 18), (58, 74))])
    return d.piece(box(0, 0, 58, 70, 24), silk, -30, 30).gleam("M-10-18V8", 8, 0.5)


def pieces():
    bow(Drawing(330, 280), SKY).save("bow")
    d = bow(Drawing(330, 280), FADED).line("M146-50l-34 12 22 12-26 14M-150 10l30-10-14-18", FADED[3], 6)
    splat(splat(d, -84, -34, 24), 80, 22, 17).save("bow-old")
    d = Drawing(180, 180).piece("M-58 58C-90-30-10-76 72-72C80 10 30 90-58 58Z", GREEN, -70, 70)
    d.line("M-76 76L48-48M-26 26L-30-22M-26 26L22 32M6-6L4-42M6-6L42-2", GREEN[3], 6).save("leaf")
    curl = "M-34 76C-70 10 40 30 36-24C32-66-30-56-18-24S60-30 54-76"
    Drawing(180, 180).line(curl, "#566070", 22).line(curl, "#e9eef5", 14).gleam(curl, 5).save("grey-hair")
    d = Drawing(200, 180).piece("M-90-10Q-60 14-10 0H60C104 40 70 82 10 82C-60 82-92 50-90-10Z", YELLOW, -90, 90)
    d.piece(oval(76, -28, 20, 11), CORAL, 56, 96, 5).piece(oval(28, -38, 44), YELLOW, -16, 72)
    d.fill(oval(44, -48, 7), "#3d2626").line("M-44 30Q-10 70 22 34", YELLOW[2], 8).save("rubber-duck")
    Drawing(180, 180).group("rotate(-35) scale(0.36)", comb).save("combing")
    suds(Drawing(200, 180), [(-42, 26, 44), (44, 30, 42), (0, -26, 52)]).save("lather")
    Drawing(180, 180).piece(drop(0, 26, 54), PINK, -54, 54).gleam("M-30 24Q-30 46-12 56", 10).save("soap")
    d = Drawing(180, 180)
    for x, y in ((-56, -34), (0, -44), (56, -34), (-30, 54), (30, 54)):
        water(d, x, y, 21)
    d.save("rain")
    d = water(Drawing(180, 180), 0, 20, 44).line(oval(0, 0, 80), CORAL[0], 13)
    d.line("M-56 56L56-56", CORAL[0], 13).save("no-drops")
    for name, strand in (("sleek", "M{}-70q-14 70 0 140"), ("waves", "M{}-70q-34 24 0 46t0 46t0 46")):
        d = Drawing(180, 180)
        for x in (-46, 0, 46):
            d.line(strand.format(x), COPPER[3], 26).line(strand.format(x), COPPER[0], 19)
        d.fill(star(56, -46, 32, 0.3, 4), YELLOW[0]).save(name)
    d = Drawing(180, 180)
    d.line("M-76-20H20a26 26 0 1 0-24-34M-60 14H56a22 22 0 1 0-18-32M-76 46H10a18 18 0 1 1-16 26", BLUE[0], 12).save("wind")


def tools():
    d = comb(Drawing(190, 490))
    d.line("M-60-200c60 20-40 50 20 70s-60 40-10 90M-30-190c-60 50 50 60-20 110", DULL[3], 6)
    splat(splat(d, -30, -150, 18), -44, -60, 14).save("comb-used")
    Drawing(140, 140).piece(oval(0, 0, 64), WHITE, -64, 120).save("badge")

    d = Drawing(220, 440).piece(box(0, -84, 84, 50, 10), YELLOW, -42, 42)
    d.piece("M-50-66H50Q98-56 98 10V176Q98 212 62 212H-62Q-98 212-98 176V10Q-98-56-50-66Z", PINK, -98, 98)
    d.fill(box(0, 84, 140, 160, 40), "#fffaf0").piece(drop(0, 102, 38), PINK, -38, 38, 0)
    d.gleam("M-76 0Q-74-36-46-44", 10).save("shampoo")
    d = Drawing(220, 440).piece(box(0, -130, 28, 90, 6), WHITE, -14, 14)
    d.piece("M44-200Q56-200 56-166H-66V-150H-98Q-104-200-56-200Z", YELLOW, -100, 56).save("pump")

    d = Drawing(220, 460).grip(-40, 224, 38, GREEN).piece(oval(0, -122, 100), GREEN, -100, 100)
    d.fill(oval(0, -122, 82), "#e9fbe2")
    for x, y in ((0, 0), (52, 0), (-52, 0), (26, 46), (-26, 46), (26, -46), (-26, -46)):
        d.piece(oval(x, y - 122, 19), YELLOW, x - 19, x + 19, 5)
    suds(d, [(70, -188, 22), (40, -204, 16), (88, -160, 14)]).save("scalp-brush")

    d = Drawing(230, 480).line("M0 190V232", STEEL[3], 34).line("M-12 216h24M-12 230h24", STEEL[1], 7)
    d.grip(-30, 206, 36, BLUE).piece(oval(0, -128, 104), STEEL, -104, 104).piece(oval(0, -128, 80), BLUE, -120, 120, 5)
    for x in range(-56, 57, 28):
        for y in range(-56, 57, 28):
            if x * x + y * y < 4500:
                d.fill(oval(x, y - 128, 7), "#ffffff")
    for x, y in ((-72, 20), (74, 28), (-78, 96), (78, 104)):
        water(d, x, y, 17)
    d.gleam("M-88-156Q-74-204-30-218").save("shower")

    d = Drawing(240, 400).line("".join(f"M{x} 160v30" for x in range(-72, 109, 20)), CORAL[2], 9)
    d.piece("M-70-160H84Q104-20 114 166Q20 178-80 166Z", (CORAL[2], CORAL[2], *CORAL[2:]), -100, 110)
    d.line("".join(f"M{x} 100l-2 36" for x in range(-102, 89, 21)), "#fff6ea", 10)
    d.piece("M-84-160Q-84-186-56-184Q0-172 58-184Q86-186 86-158Q80-20 96 104Q44 122-6 108T-112 108Q-84-20-84-160Z", CORAL, -130, 130)
    d.line("M-96 46Q-50 36-6 46T84 44M-100 76Q-54 66-6 76T87 74", "#fff6ea", 13)
    d.line("M-44-166Q-38-100-52-30M40-166Q34-120 44-70", CORAL[2], 7)
    d.line("".join(f"M{x + y % 40 // 2} {y}q6 9 12 0" for x in range(-68, 50, 36) for y in range(-140, 21, 20)), CORAL[1], 4, 0.8)
    d.save("towel")
    d = Drawing(240, 400)
    for x, y, r in ((-36, -110, 46), (34, -30, 50), (-46, 30, 32), (46, -130, 24)):
        d.fill(oval(x, y, r), MUD, 0.3).fill(oval(x + 6, y + 6, r // 2), MUD, 0.25)
    d.save("towel-stains")

    d = Drawing(380, 440).piece("M30-60H116L134 180Q134 212 96 212T60 180Z", VIOLET, 30, 134)
    d.piece(box(88, 60, 26, 64, 12), YELLOW, 74, 102, 5).piece("M-120-168L-180-180V-56L-120-68Z", STEEL, -180, -100)
    d.piece("M-126-176L70-210C210-214 210-22 70-26L-126-60Z", VIOLET, -130, 190)
    d.piece(oval(80, -118, 56), WHITE, 24, 136, 5).line("M52-142h56M42-118h76M52-94h56", VIOLET[0], 9)
    d.gleam("M-100-156L10-176", 12, 0.55).save("dryer")

    d = Drawing(220, 480).grip(10, 234, 38, YELLOW).piece(oval(0, -110, 96, 122), YELLOW, -96, 96)
    d.piece(oval(0, -110, 74, 100), CORAL, -74, 90, 4)
    for row, y in enumerate(range(-180, -30, 28)):
        for x in range(-42 + row % 2 * 14, 50, 28):
            d.line(f"M{x} {y + 8}l-3-12", CORAL[3], 5).fill(oval(x - 3, y - 5, 6), "#ffffff")
    d.save("hair-brush")

    d = Drawing(170, 490).piece(box(0, -110, 74, 230, 20), STEEL, -37, 37).piece(box(0, -218, 80, 44, 18), PINK, -40, 40)
    for y in (-160, -112, -64):
        d.line(f"M-40 {y + 16}Q0 {y + 16} 40 {y - 12}", COPPER[3], 28).line(f"M-40 {y + 16}Q0 {y + 16} 40 {y - 12}", COPPER[0], 20)
    d.line("M26 20L68 80", PINK[3], 22).grip(4, 238, 46, PINK).fill(oval(0, 80, 11), YELLOW[0]).save("curler")


if __name__ == "__main__":
    hair()
    pieces()
    tools()
