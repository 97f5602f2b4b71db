#!/usr/bin/env python3
"""Draws the bubble tea's pictures beside this file. 100 of their units are one of the world; y points down."""
import sys
from math import cos, pi, sin, sqrt
from pathlib import Path
from random import Random

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).parents[3] / "art" / "tools"))
from draw import CORAL, GREEN, PINK, STEEL, TEAL, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent

# Plain, light, shade, edge.
WOOL = "#fff6e6", "#ffffff", "#ecd9bd", "#b8946c"
SOAKED = "#d9a266", "#efc894", "#b87c42", "#7d4c24"
PLUM = "#9670d6", "#c3a8f2", "#7753b8", "#553a8c"
CARD = "#e2ab6c", "#f3cb94", "#c88c4c", "#8f5c2a"
MILK = "#fffaf0", "#ffffff", "#f0e0c8", "#cdb08a"
LATTE = "#e0ad78", "#f5d3a6", "#c58a52", "#9a6435"
BREWS = (("#f7dc8c", "#fdf0bf", "#ecc266", "#d0a040"), ("#eda246", "#f9c97c", "#d47f28", "#ad5f18"),
         ("#b9541f", "#e0853c", "#8e3812", "#6b280c"))
MANGO = "#ffb62e", "#ffdf80", "#f0901a", "#c46d0c"
BERRY = "#f4506c", "#ff9aa8", "#d42f50", "#a11c3a"
GLASS_EDGE = "#6f9fbd"


class Vessel:
    """A tapering glass, seen from a little above."""

    def __init__(self, top, bottom, wide, narrow):
        self.top, self.bottom, self.wide, self.narrow = top, bottom, wide, narrow

    def half(self, y):
        return round(self.wide + (self.narrow - self.wide) * (y - self.top) / (self.bottom - self.top))

    def between(self, top, bottom, wall=14):
        a, b = self.half(top) - wall, self.half(bottom) - wall
        return f"M{-a} {top}A{a} {a * .18:.0f} 0 0 0 {a} {top}L{b} {bottom}A{b} {b * .2:.0f} 0 0 1 {-b} {bottom}Z"

    def mouth(self, y, wall=14):
        return oval(0, y, self.half(y) - wall, round((self.half(y) - wall) * .18))

    def liquid(self, d, top, material, bottom=None):
        d.piece(self.between(top, bottom or self.bottom - 22), material, -self.wide, self.wide, 0)
        return d.fill(self.mouth(top), material[1]).line(self.mouth(top, 18), "#ffffff", 5, .45)

    def back(self, d):
        d.fill(self.between(self.top, self.bottom, 0), "#eaf8ff", .62).fill(self.mouth(self.top, 0), "#d3ecfa", .7)
        d.fill(self.mouth(self.bottom - 22), "#ffffff", .5)
        return d.line(self.mouth(self.top, 0), GLASS_EDGE, 16).line(self.mouth(self.top, 0), "#f6fcff", 8)

    def front(self, d):
        t, b, w = self.top, self.bottom, self.wide
        d.fill(self.between(b - 22, b, 0), "#d3ecfa", .85).line(self.between(t, b, 0), GLASS_EDGE, 8)
        rim = f"M{-w} {t}A{w} {w * .18:.0f} 0 0 0 {w} {t}"
        d.line(rim, GLASS_EDGE, 16).line(rim, "#f6fcff", 8)
        d.gleam(f"M{46 - self.half(t + 110)} {t + 110}L{42 - self.half(b - 190)} {b - 190}", 24, .5)
        d.gleam(f"M{42 - self.half(b - 140)} {b - 140}L{42 - self.half(b - 100)} {b - 100}", 22, .5)
        return d.gleam(f"M{self.half(t + 90) - 30} {t + 90}L{self.half(b - 60) - 28} {b - 60}", 8, .4)


CUP, GLASS = Vessel(-360, 350, 290, 220), Vessel(-400, 450, 320, 235)


def cup():
    return Drawing(700, 900)


def glass():
    return Drawing(900, 1440)


def pearl(d, x, y, r, wet=True):
    dark, plain = ("#2c150e", "#54291a") if wet else ("#553528", "#7d5440")
    x, y = round(x), round(y)
    d.fill(oval(x, y, r), dark).fill(oval(x - r * .1, y - r * .12, r * .8), plain)
    d.fill(oval(x - r * .35, y - r * .4, r * .24, r * .17), "#ffffff", .9 if wet else .3)


def cube(d, x, y, size, angle, material):
    def draw(d):
        slab(d, 0, 0, size, size, size // 5, material)
        d.fill(box(0, -size * .26, size * .84, size * .32, size // 8), material[1], .85)
        d.gleam(f"M{-size * .28:.0f} {-size * .28:.0f}h{size * .2:.0f}", 6, .9)
    d.group(f"translate({x:.0f} {y:.0f}) rotate({angle:.0f})", draw)


def leaves(d, x, y, rx, ry, count, seed=1):
    luck = Random(seed)
    d.fill(oval(x, y, rx * .92, ry * .88), "#3f4a22")
    for _ in range(count):
        turn, far = luck.uniform(0, 2 * pi), sqrt(luck.random())
        leaf(d, x + cos(turn) * far * rx * .9, y + sin(turn) * far * ry * .9, luck)


def leaf(d, x, y, luck):
    color = luck.choice(("#5b7030", "#74893a", "#48592a", "#8c7a36", "#93a850"))
    d.group(f"translate({x:.0f} {y:.0f}) rotate({luck.randrange(180)})",
            lambda d: d.fill("M-27 0Q0-21 27 0Q0 17-27 0Z", color).line("M-18 0H16", "#2f3a18", 2.5, .6))


def socks():
    def leg(d):
        d.piece("M-40-500H200Q206-200 186 40H-26Q-46-200-40-500Z", WOOL, -40, 200)
        for y, material in ((-350, CORAL), (-250, YELLOW), (-150, TEAL), (-50, CORAL)):
            inset = (y + 350) * .03
            d.piece(f"M{-38 + inset} {y}Q80 {y + 22} {199 - inset} {y}v44Q80 {y + 66} {-37 + inset} {y + 44}Z",
                    material, -40, 200, 0)
        slab(d, 80, -462, 256, 110, 24, CORAL, 7)
        return d.line("".join(f"M{x} -498v72" for x in range(-18, 190, 28)), CORAL[2], 6)

    def foot(d):
        d.piece("M-26 40H186Q180 170 198 260Q214 350 130 396L-60 496Q-170 536-208 446Q-228 376-150 326L-60 266"
                "Q-20 236-26 40Z", WOOL, -200, 220)
        d.piece("M192 226Q224 346 130 396L96 414Q50 290 192 226Z", CORAL, 40, 210, 0)
        d.piece("M-60 496Q-170 536-208 446Q-228 376-150 326L-136 317Q-50 380-44 488Z", CORAL, -220, -30, 0)
        d.piece("M-23 110Q80 130 183 110v40Q80 172-25 150Z", TEAL, -40, 200, 0)
        return d.line("".join(f"M{x} {y}l9 12l9-12" for x, y in ((30, 220), (70, 200), (0, 310), (-30, 360), (24, 380))),
                      WOOL[2], 5).gleam("M-182 420Q-182 384-150 360", 12, .5)

    def tears(d):
        for y in (-310, -215, -120):
            d.group(f"translate(80 {y}) rotate(-14)", lambda d: d.piece(
                "M-104 0L-66-16L-50-8L-22-30L2-18L34-30L54-12L104 0L60 18L40 12L14 32L-12 18L-40 28L-60 10Z",
                ("#7a4a58", "#8d5a68", "#5f3644", "#ffffff"), -100, 100, 10).line(
                "M-36-18q-6 20 2 40M2-18q8 20-2 38M42-22q-8 18 0 34", WOOL[0], 4))
        return d.line("M196-200q34 16 18 46t14 48M-34-110q-32 12-20 40t-16 40", CORAL[0], 7)

    foot(leg(Drawing(480, 1100))).save("sock")
    tears(Drawing(480, 1100)).save("sock-tears")
    tears(leg(Drawing(480, 1100))).save("sock-leg")
    foot(Drawing(480, 1100)).save("sock-foot")
    d = Drawing(520, 560)
    d.group("translate(0 -270)", lambda d: foot(d).piece(oval(80, 40, 106, 26), WOOL, -30, 190).fill(
        oval(80, 42, 90, 16), WOOL[3])).save("sock-piece")

    d = Drawing(1700, 300).line("M-850-70Q0 70 850-70", "#8f5c2a", 14).line("M-850-73Q0 67 850-73", "#e8c48e", 6)
    d.save("line")
    d = slab(Drawing(60, 150), 0, 0, 44, 136, 14, YELLOW).line("M0-60V-14M0 20V62", YELLOW[3], 5)
    slab(d, 0, 2, 52, 16, 7, STEEL, 4).save("peg")

    def bag(d, material, toe):
        d.piece("M-270-350C-230-200-130-170-124-20Q-124 40-160 90C-214 180-120 250-40 196L96 110Q150 74 134 0"
                "C124-170 230-200 270-350Z", material, -260, 260)
        d.piece("M-152 80C-218 176-120 250-40 196L-26 187Q-60 100-152 80Z", toe, -200, 0, 0)
        d.piece("M134-4Q150 74 96 110L66 129Q30 30 134-4Z", toe, 30, 150, 0)
        d.line("M-160-168Q0-120 162-168", TEAL[0], 32, .9 if material is WOOL else .4)
        return d.line("M-170-280Q-120-220-100-190M150-280Q110-220 96-190M-50-90V10M40-90V-20", material[2], 7)

    def cuff(d):
        d.piece(oval(0, -362, 302, 60), WOOL, -300, 300).piece(oval(0, -360, 268, 42), WOOL[2:] * 2, -400, 300, 0)
        d.piece("M-302-358A302 58 0 0 0 302-358L296-296A296 58 0 0 1-296-296Z", WOOL, -300, 300)
        ribs = "".join(f"M{x} {-346 + 58 * sqrt(1 - (x / 302) ** 2):.0f}v38" for x in range(-270, 280, 36))
        return d.line(ribs, WOOL[2], 6)

    def wet(d):
        bag(d, SOAKED, ("#c8603e", "#e0845c", "#a8482c", ""))
        luck = Random(4)
        for _ in range(16):
            leaf(d, luck.uniform(-80, 80), luck.uniform(-80, 80), luck)
        return d

    bag(cup(), WOOL, CORAL).save("strainer-dry")
    wet(cup()).save("strainer-wet")
    cuff(cup()).save("strainer-cuff")
    d = cup()
    leaves(d, 0, -372, 220, 48, 90)
    d.save("strainer-leaves")
    d = cuff(wet(cup()))
    leaves(d, 0, -372, 220, 48, 90)
    for x, y in ((-110, 270), (-90, 350), (40, 230)):
        d.fill(f"M{x} {y}q30 44 0 50q-30-6 0-50Z", BREWS[2][1])
    d.save("strainer-out")


def brewing():
    CUP.back(cup()).save("cup")
    d = CUP.front(cup())
    for i, y in enumerate(range(-170, 260, 70)):
        d.line(f"M{CUP.half(y) - 56} {y}h{-70 if i % 2 == 0 else -40}", PLUM[0], 8, .85)
    d.save("cup-front")
    d, luck = cup(), Random(2)
    for x, y in ((-130, 296), (130, 296), (-44, 314), (48, 316), (-84, 226), (92, 228), (4, 240)):
        cube(d, x, y, 82, luck.uniform(-16, 16), ("#f3d5a0", "#fff2d6", "#e0b574", "#b5854a"))
    d.save("sugar")
    for i, top in enumerate((180, 50, -70)):
        d = CUP.liquid(cup(), top, BREWS[i])
        for x, y, r in ((-120, 280, 9), (90, 250, 12), (150, 300, 7), (20, 320, 8)):
            d.line(oval(x, y, r), BREWS[i][1], 4)
        d.save(f"tea-{i + 1}")
    d = CUP.liquid(CUP.liquid(cup(), -70, BREWS[2]), -130, LATTE, 20)
    d.fill("M-236 10C-230 190-150 190-140 90C-130 50-90 60-84 130C-76 270 20 270 24 140C30 70 80 70 90 110"
           "C110 220 226 190 236 10Z", LATTE[0])
    CUP.liquid(d, -260, MILK, -120)
    d.fill("M-240-120C-230 20-170 30-156-40C-140-80-100-60-96-10C-84 130 0 120 6-10C14-70 70-60 80-30"
           "C110 60 220 40 236-120Z", MILK[0]).save("tea-milky")

    def mixed(d):
        CUP.liquid(CUP.liquid(d, -210, LATTE), -270, ("#f9e6c8", "#fff6e4", "#ecd0a4", ""), -205)
        luck = Random(3)
        for _ in range(26):
            d.line(oval(luck.randint(-190, 190), luck.randint(-290, 290), luck.randint(6, 14)), "#fff6e4", 4, .7)
        return d
    mixed(cup()).save("tea-mixed")
    CUP.front(mixed(CUP.back(cup()))).save("cup-full")

    d = Drawing(660, 400)
    slab(d, 0, -120, 170, 110, 34, YELLOW, 7).line("M-44-150v50M0-150v50M44-150v50", YELLOW[2], 7)
    d.piece("M-290 70C-270-50-150-90 0-90S270-50 290 70Q0 170-290 70Z", CORAL, -290, 290)
    d.piece("M-310 56A310 56 0 0 0 310 56V122A310 60 0 0 1-310 122Z", CORAL, -380, 300)
    d.gleam("M-226 30Q-190-36-96-52", 18, .55).gleam("M-280 112Q-220 140-130 148", 9, .4).save("cover")

    d = Drawing(420, 560)
    slab(d, 0, 40, 380, 450, 70, TEAL, 8).gleam("M-150-60V190", 18, .45)
    d.piece(oval(0, -170, 172, 58), YELLOW, -170, 170).fill(oval(0, -170, 150, 44), "#27524c")
    d.piece(oval(0, 70, 118, 124), WOOL, -120, 200, 6)
    d.piece("M-8 140C-90 100-60 10 30-20C80 50 70 120-8 140Z", GREEN, -60, 70, 5).line("M-20 164Q0 90 24 10", GREEN[3], 7)
    d.line("M-186 216Q0 250 186 216", YELLOW[0], 12).save("caddy")
    d = Drawing(340, 240)
    leaves(d, 0, 0, 135, 56, 80)
    d.save("caddy-leaves")
    d = Drawing(420, 300).piece("M-186-10V60A186 58 0 0 0 186 60V-10Z", YELLOW, -186, 186)
    d.piece(oval(0, -14, 186, 62), YELLOW, -100, 400).piece(oval(0, -56, 44, 42), CORAL, -44, 44)
    d.gleam("M-150-20Q-120-50-70-56", 10).save("caddy-lid")
    d = Drawing(220, 160)
    leaves(d, 0, 0, 66, 42, 34)
    d.save("spoonful")


def pantry():
    def front(d):
        d.piece("M-440 0H440V470Q440 500 410 500H-410Q-440 500-440 470Z", CARD, -600, 440, 8)
        slab(d, 0, 250, 420, 300, 40, WOOL, 6)
        for x, y in ((-84, 310), (0, 316), (84, 310), (-42, 240), (44, 242), (0, 170)):
            pearl(d, x, y, 43)
        return d.line("M-360 440v-90m-26 28l26-30l26 30M360 440v-90m-26 28l26-30l26 30", CARD[3], 11, .6)
    lit = CARD[1], CARD[1], CARD[0], CARD[3]
    d = front(Drawing(1200, 1100)).piece("M-370-400H370L440 0H-440Z", lit, -440, 440, 8)
    d.piece("M-396-256H396L415-144H-415Z", PLUM, -600, 600, 0).gleam("M-360-240H-120", 7, .35).save("box")
    d = Drawing(1200, 1100).piece("M-370-400L-400-540H400L370-400Z", lit, -440, 440, 8)
    for side in (1, -1):
        d.group(f"scale({side} 1)", lambda d: d.piece("M370-400L520-470L590-90L440 0Z", CARD, 300, 600, 8))
    d.piece("M-370-400H370L440 0H-440Z", ("#9c6836", "#7d4f26", "#b57d44", CARD[3]), -440, 440, 8).save("box-inside")
    front(Drawing(1200, 1100)).piece("M-440 0H440L480 76H-480Z", lit, -440, 440, 8).save("box-front")

    d = Drawing(520, 180).piece("M-250 40L-170-30H-60V40Z", STEEL, -250, -40).line("M-150-30L-190 40M-110-30L-150 40", STEEL[2], 4)
    slab(d, 70, 4, 350, 116, 46, CORAL, 8).gleam("M-60-30H190", 9, .5)
    slab(d, 70, 10, 230, 30, 14, STEEL)
    slab(d, 30, 10, 76, 56, 16, YELLOW).save("cutter")

    shape = "M-90-250C-140-160-330-80-340 170C-346 380-280 440 0 440S346 380 340 170C330-80 140-160 90-250Z"
    d, luck = Drawing(760, 960).fill(shape, "#ffe9f1", .85), Random(5)
    for row, half in enumerate((20, 100, 170, 225, 260, 280, 285, 280, 265, 200)):
        count = half // 37 + 1
        for i in range(count):
            x = -half + 2 * half * i / (count - 1) if count > 1 else 0
            pearl(d, x + luck.uniform(-7, 7), -160 + row * 61 + luck.uniform(-8, 8), 40, False)
    d.fill(shape, "#ffffff", .1).line(shape, "#d9709c", 9).gleam("M-170-80C-260-10-296 80-296 190", 20, .55)
    d.piece(oval(40, 170, 140, 110), PINK, -100, 190).line(oval(40, 170, 120, 90), "#ffffff", 6)
    d.fill("M40 226C-60 160 0 92 40 140C80 92 140 160 40 226Z", "#ffffff")
    d.piece(oval(0, -250, 92, 24), PINK, -90, 90).fill(oval(0, -250, 78, 15), "#553528")
    for x in (-44, 44, 0):
        pearl(d, x, -266, 28, False)
    d.save("bag")
    d = Drawing(480, 360).piece("M-94 150C-100 50-170-20-210-100Q-150-160-100-116Q-50-180 0-126Q50-180 100-116"
                                "Q150-160 210-100C170-20 100 50 94 150Q0 180-94 150Z",
                                ("#ffdbe9", "#fff3f8", "#f7b7d0", "#d9709c"), -200, 200, 9)
    d.line("M-100-100L-44 70M0-110V70M100-100L44 70", "#ee9fbf", 7).save("bag-top")
    d = Drawing(480, 260)
    for side in (1, -1):
        d.group(f"scale({side} 1)", lambda d: d.piece("M0 0L110 110L120 64L164 66Z", PLUM, 0, 200).piece(
            "M0 0C90-120 230-80 200 0C180 60 80 40 0 0Z", PLUM, -60, 260).fill(oval(124, -18, 44, 15), PLUM[3]))
    slab(d, 0, 0, 76, 70, 24, PLUM, 7).save("bow")


def topping(d, kind, x, y, luck):
    if kind == "berry":
        x, y = round(x), round(y)
        d.piece(oval(x, y, 35), BERRY, x - 35, x + 35, 4).fill(oval(x - 12, y - 13, 10, 7), "#ffffff", .85)
    else:
        cube(d, x, y, 66, luck.uniform(-28, 28), MANGO if kind == "mango" else GREEN)


TOPPINGS = {"jelly": (-120, 120, 0, -180, 60), "mango": (-190, -60, 180, 70, -10), "berry": (200, -200, 110, -110, 10)}


def pearls(d, wet):
    luck = Random(6)
    for row, count in enumerate((5, 6, 5, 5)):
        for i in range(count):
            x, y = (i - (count - 1) / 2) * (72 if row else 80) + luck.uniform(-6, 6), 215 + row * 68
            wall = GLASS.half(y) - 62  # they lie within the glass
            x = max(-wall, min(wall, x))
            pearl(d, x, y - x * x / 1300 + luck.uniform(-7, 7), 38, wet)
    return d


def floating(d, kind, top):
    """Toppings gather at the surface, each kind a little higher than the one before."""
    index = list(TOPPINGS).index(kind)
    luck = Random(index)
    for x in TOPPINGS[kind]:
        topping(d, kind, x, top - index * 42 + luck.uniform(-16, 16), luck)
    return d


def tea(d, top):
    GLASS.liquid(d, top, LATTE)
    for x, high in ((-170, 330), (-70, 430), (50, 360), (160, 450)):  # streaks of syrup
        tip = max(400 - high, top + 70)
        d.fill(f"M{x - 40} 400Q{x - 50} {tip + 130} {x + 10} {tip}Q{x} {tip + 130} {x + 44} 400Z", "#96501e", .5)
    return d


def filled(d, top, cream=False):
    tea(d, top)
    if cream:
        GLASS.liquid(d, top - 70, MILK, top + 10)
        w = GLASS.half(top) - 20
        d.fill(f"M{-w} {top}q20 130 70 70t80 30t90-10t100 20t90-40t{2 * w - 430} -70Z", MILK[0])
    pearls(d, True)
    luck, first = Random(8), top + (135 if cream else 80)
    for row in range(3):
        y = first + (115 - first) * row / 2
        for i in range(5 - row % 2):
            x = (i - (4 - row % 2) / 2) * GLASS.half(y) * .37
            topping(d, list(TOPPINGS)[(i + row * 2) % 3], x, y + luck.uniform(-24, 24), luck)
    return d


def crown(d):
    for y, half in ((-410, 290), (-470, 215), (-525, 130)):
        d.piece(f"M{-half} {y}C{-half - 10} {y - 90} {half + 10} {y - 90} {half} {y}C{half} {y + 62} {-half} {y + 62} {-half} {y}Z",
                MILK, -half, half, 5)
    d.line("M-210-440q40 50 80 30t80-60t60 60t80-50t90 40M-90-530q40 40 70 10t90-10", "#c9772c", 11, .9)
    for kind, x, y in (("mango", -170, -470), ("jelly", 190, -430), ("berry", -20, -585)):
        topping(d, kind, x, y, Random(x))
    return d


def lemon(d):
    d.piece(oval(0, 0, 140), YELLOW, -140, 140).fill(oval(0, 0, 122), "#fffbe0")
    for i in range(8):
        d.group(f"rotate({i * 45})", lambda d: d.fill("M0-14L-37-102Q0-118 37-102Z", "#ffdf4a").gleam("M-6-60L-12-90", 5))
    return d


def straw(d):
    d.line("M100-490L190-660", PLUM[3], 66).line("M100-490L190-660", PLUM[0], 54)
    return d.line("M104-545L150-540M130-594L176-589M156-643L202-638", "#ffffff", 14, .85)


def garnish(d):
    return straw(d).group("translate(-290 -390) scale(.92)", lemon)


def serving():
    GLASS.back(glass()).save("glass")
    GLASS.front(glass()).save("glass-front")
    pearls(glass(), False).save("pearls-dry")
    pearls(glass(), True).save("pearls-wet")
    for i, top in enumerate((250, 100, -40)):
        tea(glass(), top).save(f"poured-{i + 1}")
    filled(glass(), -160).save("topped-1")
    filled(glass(), -280).save("topped-2")
    crown(filled(glass(), -310, True)).save("topped-3")
    garnish(glass()).save("garnish")
    lemon(Drawing(300, 300)).save("lemon")

    def whole(d):
        return garnish(GLASS.front(crown(filled(GLASS.back(d), -310, True))))
    whole(glass()).save("drink")
    Drawing(900, 1240).group("translate(40 95)", whole).save("icon")
    d = GLASS.back(glass()).line("M-130 -56L100-490", PLUM[3], 66).line("M-130 -56L100-490", PLUM[0], 54)
    garnish(GLASS.front(filled(d, -130, True))).save("drink-sipped")

    for kind in TOPPINGS:
        floating(glass(), kind, -50).save(f"{kind}-in")
        for name, size, places in (("heap", (330, 240), ((0, -62), (-62, -26), (60, -28), (0, -6), (-104, 22), (104, 20), (-38, 40), (38, 42))),
                                   ("load", (220, 200), ((0, -32), (-36, 22), (36, 22)))):
            d, luck = Drawing(*size), Random(7)
            for x, y in places:
                topping(d, kind, x, y, luck)
            d.save(f"{kind}-{name}")


def beach():
    for name, colors, sun, sea, sand in (
            ("day", ("#6cc4f4", "#a8e0fa", "#e6f8ff"), (400, -780, "#fff3b0"), "#4db4e4", "#f9e4b4"),
            ("evening", ("#8f78d8", "#ff9fb0", "#ffd08a"), (-330, -70, "#fff6d0"), "#8f8fdc", "#f6c9a0")):
        d = Drawing(1600, 2800)
        d.lines.append('<linearGradient id="sky" gradientUnits="userSpaceOnUse" x1="0" y1="-1100" x2="0" y2="0">')
        d.lines += [f'<stop offset="{i / 2}" stop-color="{color}"/>' for i, color in enumerate(colors)]
        d.lines.append("</linearGradient>")
        d.fill("M-800-1400H800V1400H-800Z", "url(#sky)")
        d.fill(oval(*sun[:2], 200), sun[2], .3).fill(oval(*sun[:2], 130), sun[2])
        for x, y in ((-180, -800), (430, -560), (560, -1050)):
            d.fill(f"M{x - 150} {y}a50 50 0 0 1 50-60a80 80 0 0 1 150-10a56 56 0 0 1 90 70Z", "#ffffff", .65)
        d.fill("M-800 0H800V400H-800Z", sea).line("M-700 60h150M-420 110h200M420 50h170M560 140h130", sun[2], 10, .7)
        shore = "M-800 230Q-500 150-200 220T400 220T1000 200V1400H-800Z"
        d.line(shore, "#ffffff", 44, .8).fill(shore, sand).save(f"sky-{name}")
    d = Drawing(1500, 1000).piece("M-700-40V20A700 380 0 0 0 700 20V-40Z", TEAL, -900, 700)
    d.piece(oval(0, -40, 700, 380), ("#8fe0d6", "#c4f3ec", "#6ccabf", TEAL[3]), -700, 700)
    d.line(oval(0, -40, 630, 330), "#ffffff", 10, .6).save("table")


for draw in (socks, brewing, pantry, serving, beach):
    draw()
