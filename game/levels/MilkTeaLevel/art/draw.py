#!/usr/bin/env python3
"""Draws the shop's machines and papers, the shaker and the cup in their layers, and what goes into them."""
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, STEEL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
JADE = ("#2fa088", "#74cdb6", "#1f7f6c", "#145a4d")
TEA = ("#c4581f", "#e58a3c", "#9c3f16", "#742c10")
COFFEE = ("#53352a", "#7d5540", "#3c241c", "#2a1812")
MILK = ("#fffaf0", "#ffffff", "#efe2cc", "#b9a583")
MIXED = ("#e0a86c", "#f3cc9c", "#c4874c", "#96602c")
CARAMEL = ("#8f4516", "#c47428", "#6b2f0e", "#4c200a")
ICE = ("#d3f0fc", "#ffffff", "#9fd6f0", "#62a9d2")
GLASS = ("#e9f6fa", "#ffffff", "#c8e3ec", "#5f93a6")
PAPER, INK = "#fffdf6", "#6b4a3a"


def at(d, x, y, draw, scale=1, turn=0):
    return d.group(f"translate({x:g} {y:g}) rotate({turn:g}) scale({scale:g})", draw)


def leaf(d):
    d.piece("M-38 38C-56-20-10-48 44-44C50 10 20 56-38 38Z", GREEN, -44, 44, 5).line("M-46 46L18-18", GREEN[3], 6)


def bean(d):
    d.piece(oval(0, 0, 34, 46), COFFEE, -34, 34, 4).line("M4-42C-16-14 16 14-4 42", "#d9b08c", 6)


def drop(d, material=CARAMEL):
    d.piece("M0-50C22-18 36-2 36 16A36 36 0 0 1-36 16C-36-2-22-18 0-50Z", material, -36, 36, 4).gleam("M-20 12Q-20 28-8 34", 6)


def cube(d):
    slab(d, 0, 0, 130, 124, 28, ICE).fill(box(-4, -22, 96, 50, 18), "#ffffff", 0.6).gleam("M-44 14V34", 9, 0.9)


# ---- The two vessels. Each is a cone: the height of its rim, its half width there, and at its floor.

class Vessel:
    def __init__(self, size, top, wide, floor, narrow):
        self.size, self.top, self.wide, self.floor, self.narrow = size, top, wide, floor, narrow

    def half(self, y):
        return round(self.wide + (self.narrow - self.wide) * (y - self.top) / (self.floor - self.top))

    def band(self, top, bottom, inset=0):
        a, b = self.half(top) - inset, self.half(bottom) - inset
        return f"M{-a} {top}A{a} {a // 6} 0 0 0 {a} {top}L{b} {bottom}A{b} {b // 6} 0 0 1 {-b} {bottom}Z"

    def back(self, d):
        d.fill(self.band(self.top, self.floor), "#cfeefa", 0.55).fill(oval(0, self.top, self.wide, self.wide // 6), "#d9eef5", 0.55)
        d.fill(oval(0, self.floor - 8, self.narrow - 6, self.narrow // 6), "#b5dae6", 0.8)

    def front(self, d):
        rim = oval(0, self.top, self.wide, self.wide // 6)
        d.line(self.band(self.top, self.floor), GLASS[3], 11).line(rim, GLASS[3], 20).line(rim, "#f6fdff", 11)
        d.gleam(f"M{44 - self.wide} {self.top + 90}L{40 - self.narrow} {self.floor - 60}", 20, 0.5)

    def liquid(self, d, top, bottom, material):
        a = self.half(top) - 10
        d.piece(self.band(top, bottom, 10), material, -a, a, 0).fill(oval(0, top, a, a // 6), material[1])

    def streaks(self, d, top):
        for x, length in ((-0.78, 190), (-0.42, 300), (-0.02, 170), (0.4, 320), (0.76, 210)):
            a, b = round(x * self.half(top)), round(x * self.half(top + length))
            d.fill(f"M{a - 26} {top + 24}Q{a - 4} {top + 90} {b - 10} {top + length}q10 22 20 0Q{a + 6} {top + 90} {a + 26} {top + 24}Z", "#a85a20", 0.5)

    def drink(self, d, top):
        self.liquid(d, top, self.floor - 8, MIXED)
        d.fill(self.band(self.floor - 70, self.floor - 8, 10), "#a85a20", 0.45).fill(self.band(self.floor - 36, self.floor - 8, 10), CARAMEL[0], 0.6)
        self.streaks(d, top)

    def save(self, name, draw):
        at(Drawing(*self.size), 0, 0, draw).save(name)


SHAKER, CUP = Vessel((520, 740), -320, 230, 310, 172), Vessel((560, 780), -330, 256, 330, 184)


def shaker_front(d):
    SHAKER.front(d)
    d.line("M120-170h60M140-90h34M108-10h60M128 70h34M96 150h60", "#ffffff", 8, 0.85)
    d.piece(SHAKER.band(290, 328, -8), STEEL, -180, 180, 6)


def lid(d):
    d.piece("M-226 80C-220-10-120-30-84-44H84C120-30 220-10 226 80Z", STEEL, -226, 226)
    slab(d, 0, -78, 180, 86, 26, CORAL, 7).gleam("M-170 40Q-140 0-80-14", 12)
    d.piece("M-240 70Q0 110 240 70V116Q0 170-240 116Z", CORAL, -240, 240)


def cup_front(d):
    CUP.front(d)
    d.piece(CUP.band(60, 190, -4), JADE, -220, 220, 6).line(oval(0, 156, 76), JADE[3], 6).fill(oval(0, 156, 76), PAPER)
    at(d, 0, 156, leaf)
    for x in (-170, -122, 122, 170):
        d.fill(oval(x, 166 - abs(x) // 8, 9), YELLOW[0])


def cream(d):
    for y, half in ((112, 256), (40, 206), (-30, 146)):
        d.piece(f"M{-half} {y}C{-half - 10} {y - 96} {half + 10} {y - 110} {half} {y - 6}C{half} {y + 74} {-half} {y + 78} {-half} {y}Z", MILK, -half, half, 5)
        for k in (-0.6, -0.15, 0.3):
            d.line(f"M{half * k:.0f} {y + 42}q{half * 0.26:.0f}-12 {half * 0.36:.0f}-56", MILK[2], 8)
    d.piece("M-84-70C-80-130 0-120 14-176C70-150 96-104 84-70C60-30-60-30-84-70Z", MILK, -84, 84, 5).line("M-10-54Q40-80 30-130", MILK[2], 8)


def nut(d, i):
    d.piece("M-24 0C-18-20 12-18 28 0C12 18-18 20-24 0Z", (WOOD, GREEN, TEA)[i % 3], -24, 28, 4)


def nuts(d):
    random.seed(5)
    for row, (y, count) in enumerate(((-96, 2), (-48, 3), (4, 4), (56, 5), (104, 4))):
        for i in range(count):
            x = (i - (count - 1) / 2) * (60 + row * 8) + random.randint(-10, 10)
            at(d, x, y + random.randint(-12, 12), lambda d: nut(d, i + row), 1, random.randint(0, 180))


def ice(count):
    def draw(d):
        for x, y, turn in ((-76, 20, -14), (84, 50, 16))[:count]:
            at(d, x, y - 70, cube, 1.05, turn)
    return draw


def straw(d):
    slab(d, 0, 0, 50, 420, 14, CORAL)
    for y in range(-170, 190, 70):
        d.fill(f"M-25 {y + 20}L25 {y - 6}v26L-25 {y + 46}Z", "#fff6ea")


def vessels():
    SHAKER.save("shaker", SHAKER.back)
    SHAKER.save("shaker-front", shaker_front)
    SHAKER.save("shaker-inside", lambda d: d.fill(SHAKER.band(-360, 304, 10), "#ffffff"))
    SHAKER.save("shaker-mixed", lambda d: SHAKER.drink(d, -220))
    SHAKER.save("shaker-tilted", lambda d: d.piece("M-226-324L-190-318L166 250L162 304Q0 350-162 304Z", MIXED, -300, 160, 0))
    for name, height, material in (("tea", 330, TEA), ("milk", 210, MILK)):
        d = Drawing(460, height + 60).piece(f"M-230 {30 - height // 2}H230V{height // 2}Q0 {height // 2 + 60}-230 {height // 2}Z", material, -210, 210, 0)
        d.fill(oval(0, 30 - height // 2, 216, 32), material[1] if name == "tea" else "#f7ecd8").save(name)
    d = Drawing(130, 300).piece("M-58-128C-58-152 58-152 58-128C58-100 20-110 22-60C24-10 6 20 22 80C38 150-46 156-28 84"
                                "C-12 30-30-10-18-60C-10-106-58-100-58-128Z", CARAMEL, -40, 70, 0)
    d.gleam("M-36-130H0M-14 96V116", 7, 0.5).save("syrup-swirl")
    at(Drawing(500, 300), 0, 0, lid).save("lid")
    CUP.save("cup", CUP.back)
    CUP.save("cup-front", cup_front)
    CUP.save("cup-inside", lambda d: d.fill(CUP.band(-380, 324, 10), "#ffffff"))
    CUP.save("cup-drink", lambda d: CUP.drink(d, -300))
    for name, size, draw in (("cream", (560, 380), cream), ("nuts", (400, 280), nuts), ("ice-less", (420, 320), ice(1)),
                             ("ice-standard", (420, 320), ice(2)), ("cube", (150, 150), cube), ("straw", (70, 440), straw), ("drop", (90, 120), drop)):
        at(Drawing(*size), 0, 0, draw).save(name)
    at(Drawing(600, 1100), 0, 170, served).save("icon")


def served(d):
    CUP.back(d)
    CUP.drink(d, -300)
    at(d, 0, -120, ice(2))
    cup_front(d)
    at(d, 110, -500, straw, 1, 14)
    at(d, 0, -450, cream)
    at(d, 0, -450, nuts)


# ---- Tools

def milk_bottle(d):
    d.piece("M-52-196H52V-140C60-100 96-90 96-30V180Q96 212 64 212H-64Q-96 212-96 180V-30C-96-90-60-100-52-140Z", WHITE, -96, 96)
    slab(d, 0, -196, 120, 24, 11, WHITE)
    slab(d, 0, 70, 194, 150, 6, BLUE)
    at(d, 0, 72, lambda d: drop(d, WHITE), 1.1)


def syrup_body(d):
    d.piece("M-36-110H36V-84Q86-70 86-20V190Q86 222 56 222H-56Q-86 222-86 190V-20Q-86-70-36-84Z", CARAMEL, -86, 86).gleam("M-62-20V180", 10, 0.35)
    slab(d, 0, -112, 92, 40, 10, YELLOW).fill(box(0, 90, 132, 150, 24), CREAM[0])
    at(d, 0, 92, drop)


def syrup_pump(d):
    slab(d, 0, -156, 26, 76, 6, STEEL).piece("M44-216Q54-180 40-180H-74V-160H-102V-190Q-100-216-70-216Z", YELLOW, -100, 50, 6)


def whipper(d):
    d.piece("M-24-130L-20-200L-10-228L0-208L10-228L20-200L24-130Z", WHITE, -24, 24, 6).line("M30-110Q92-110 88-10", STEEL[3], 20).line("M30-110Q92-110 88-10", STEEL[0], 10)
    d.piece("M-70-50Q-70-134 0-134T70-50Z", STEEL, -70, 70)
    slab(d, 0, 84, 144, 280, 28, CORAL, 7).gleam("M-50-20V190", 10, 0.5).fill(oval(0, 80, 58), CORAL[3], 0.5)
    at(d, 0, 80, cream, 0.2)


def ice_bucket(d):
    d.piece(oval(0, -30, 112, 28), STEEL, 112, -112)
    for x, y, turn in ((-54, -62, -18), (52, -66, 20), (0, -112, 8), (0, -40, -6)):
        at(d, x, y, cube, 0.64, turn)
    d.piece("M-112-30Q0 20 112-30L90 140Q0 176-90 140Z", BLUE, -112, 112).line("M-112-30Q0 20 112-30", STEEL[1], 14)
    d.line("M0 38V118M-35 58L35 98M35 58L-35 98", "#ffffff", 10)


def nut_bowl(d):
    d.piece(oval(0, -10, 108, 34), YELLOW, 108, -108).fill("M-96-10Q0-130 96-10Q0 30-96-10Z", WOOD[3])
    at(d, 0, -40, nuts, 0.52)
    at(d, 4, -30, nuts, 0.5, 8)
    d.piece("M-108-10Q0 50 108-10C104 70 70 100 46 104H-46C-70 100-104 70-108-10Z", YELLOW, -108, 108).gleam("M-80 34Q-70 66-46 80", 8)


def tools():
    for name, size, draw in (("milk-bottle", (220, 440), milk_bottle), ("syrup-body", (220, 460), syrup_body), ("syrup-pump", (220, 460), syrup_pump),
                             ("syrup-bottle", (220, 460), lambda d: (syrup_pump(d), syrup_body(d))), ("whipper", (210, 470), whipper),
                             ("ice-bucket", (240, 340), ice_bucket), ("nut-bowl", (230, 230), nut_bowl)):
        at(Drawing(*size), 0, 0, draw).save(name)
    slab(Drawing(150, 80), 0, 0, 134, 62, 18, BLUE).line("M-40-14V14M-14-14V14M14-14V14M40-14V14", BLUE[3], 5, 0.5).save("milk-cap")


# ---- The shop

def urn(liquid, body, badge):
    def draw(d):
        slab(d, 0, 220, 300, 560, 20, (body[2], body[0], body[3], body[3])).fill(box(0, 240, 250, 470, 24), "#8a9ca8")
        slab(d, 0, 500, 370, 64, 18, STEEL).line("".join(f"M{x} 484v22" for x in range(-140, 141, 40)), STEEL[3], 7)
        slab(d, 0, -300, 330, 340, 40, GLASS, 7).piece(box(0, -270, 306, 270, 28), liquid, -150, 150, 0).fill(oval(0, -398, 150, 16), liquid[1])
        d.gleam("M-126-420V-190", 14, 0.5).fill(oval(0, -270, 74), PAPER)
        at(d, 0, -270, badge)
        slab(d, 0, -510, 80, 44, 18, YELLOW)
        slab(d, 0, -474, 356, 52, 22, body, 7)
        slab(d, 0, 16, 56, 80, 12, STEEL)
        slab(d, 0, -80, 370, 140, 30, body, 7).piece(oval(0, -80, 56), YELLOW, -56, 56)
        at(d, 0, -80, lambda d: drop(d, liquid), 0.66)
    return draw


def ticket(d, width, height, tooth):
    teeth = f"l{-tooth / 2:g} {tooth * 0.4:g}l{-tooth / 2:g} {-tooth * 0.4:g}" * (width // tooth)
    path = f"M{-width // 2} {-height // 2}h{width}v{height - tooth // 2}{teeth}Z"
    return d.line(path, "#d9bf9a", 8).fill(path, PAPER)


def counter():
    random.seed(2)
    d = Drawing(1700, 1500).fill(box(0, 0, 1700, 1500, 0), "#f1dfc6")
    for _ in range(150):
        x, y, r = random.randint(-850, 850), random.randint(-680, 740), random.randint(8, 20)
        d.fill(f"M{x - r} {y}l{r} {-r // 2}l{r} {r // 3}l{-r // 2} {r // 2}Z", random.choice(("#e2b894", "#fffaf0", "#b7d2bd", "#efb3a0")))
    d.fill(box(0, -732, 1700, 36, 0), "#c98b57").fill(box(0, -710, 1700, 10, 0), "#fff6e6").save("counter")


def shop():
    at(Drawing(390, 1080), 0, 0, urn(TEA, CORAL, leaf)).save("urn-tea")
    at(Drawing(390, 1080), 0, 0, urn(COFFEE, ("#7d8da6", "#aebbd0", "#5f6f8a", "#434f66"), bean)).save("urn-coffee")

    d = Drawing(780, 440).piece("M-300-200H300Q336-200 344-166L376-40V170Q376 210 336 210H-336Q-376 210-376 170V-40L-344-166Q-336-200-300-200Z", CORAL, -376, 376, 8)
    d.fill(box(0, -184, 480, 26, 12), CORAL[3]).line("M-368-40H368", CORAL[2], 8)
    slab(d, -150, 80, 320, 150, 22, JADE).line("M-270 56h180M-270 104h110", "#d6fbe9", 16)
    for i in range(6):
        slab(d, 100 + i % 3 * 92, 42 + i // 3 * 80, 70, 56, 16, YELLOW if i == 5 else CREAM)
    d.save("printer")
    d = ticket(Drawing(440, 380), 420, 360, 42).line("M-150-20H150M-150 40H80M-150 100H120", "#cdb9a2", 16)
    at(d, 0, -106, leaf).save("slip")

    d = ticket(Drawing(830, 760), 800, 730, 50).fill(box(0, -285, 800, 160, 0), CORAL[0]).line("M-340 50H340", "#e4d3ba", 6)
    at(d, -280, -70, drop, 1.5)
    at(d, -280, 180, cube, 0.95, -10).save("order")
    d = slab(Drawing(522, 100), 0, 0, 510, 88, 26, (PAPER, "#ffffff", "#f6ead6", "#d9bf9a"))
    at(d, -222, 2, drop, 0.5)
    at(d, 40, 0, cube, 0.34).save("order-small")

    def shaken(d):
        SHAKER.drink(d, -220)
        shaker_front(d)
        at(d, 0, -430, lid)

    steps = ((leaf, 1.5, 0), (milk_bottle, 0.42, 0), (lambda d: (syrup_pump(d), syrup_body(d)), 0.42, 0), (ice_bucket, 0.52, 0),
             (lambda d: at(d, 0, 100, shaken), 0.2, -18), (lambda d: (CUP.drink(d, -300), cup_front(d)), 0.24, 0), (whipper, 0.4, 0), (nut_bowl, 0.66, 0))
    d = slab(Drawing(830, 760), 0, 0, 800, 730, 40, JADE, 8).fill(box(0, 70, 764, 554, 26), PAPER)
    for i, (draw, scale, turn) in enumerate(steps):
        x, y = -285 + i % 4 * 190, -66 + i // 4 * 270
        d.fill(box(x, y, 160, 226, 30), "#f3e6cf")
        at(d, x, y, draw, scale, turn)
        if i % 4 < 3:
            d.line(f"M{x + 88} {y - 16}l16 16l-16 16", JADE[0], 9)
    d.save("recipe")
    slab(Drawing(176, 100), 0, 0, 164, 88, 26, JADE).save("recipe-small")
    Drawing(120, 120).piece(oval(0, 0, 52), CREAM, -52, 52).line("M-20-20L20 20M20-20L-20 20", INK, 12).save("close")

    d = slab(Drawing(1120, 400), 0, 0, 1100, 380, 40, ("#2b7468", "#338475", "#25665c", "#1b4f47"), 8)
    d.fill("".join(oval(x + y // 60 % 2 * 30, y, 7) for x in range(-510, 500, 60) for y in range(-150, 151, 60)), "#ffffff", 0.13).save("bar-mat")

    d = Drawing(220, 380)
    for y in (36, 0, -36, -72):
        d.piece(f"M-62 {y - 100}H62L88 {y + 120}Q0 {y + 144}-88 {y + 120}Z", CREAM, -88, 88, 4)
    d.fill("M-72-90H72L80-20Q0 0-80-20Z", JADE[1]).save("cups")
    d = Drawing(220, 380)
    for x, turn in ((-40, -12), (0, 0), (40, 12)):
        at(d, x, -50, straw, 0.6, turn)
    slab(d, 0, 84, 170, 180, 22, CREAM)
    at(d, 0, 86, leaf, 0.9).save("straws")


vessels()
tools()
counter()
shop()
