#!/usr/bin/env python3
"""Draws the cake in all its states, what goes into it, and the beach hut. 100 units are one of the level."""
import random
import sys
from math import cos, radians, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, GREEN, STEEL, TEAL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
SPONGE = ("#f8cf6c", "#ffe7a3", "#e5a948", "#c9893a")
CRUST = ("#dd9440", "#f2b966", "#bd7130", "#9a5723")
CHOCOLATE = ("#6b3a24", "#8d5336", "#4e2817", "#3d1e11")
CREAM = ("#fff8e8", "#ffffff", "#efdcba", "#d8bd92")
BATTER = ("#ffe7a6", "#fff5d2", "#f3cd78", "#dcae55")
ORANGE = ("#ff9d2e", "#ffc266", "#f07f16", "#cf6410")
BROWN_SUGAR = ("#cf8c47", "#e9b675", "#ad6a2e", "#8d5220")
SHELL = ("#f3c79b", "#fde6cb", "#dfa672", "#b9804e")
BERRY = ("#5a63c4", "#8f99e8", "#41479c", "#2e3275")
CANDLES = {"blue": BLUE, "yellow": YELLOW, "green": GREEN}


def on(angle, rx, ry, y=0):
    """A point of an oval; 90 degrees is its front."""
    return round(rx * cos(radians(angle))), round(y + ry * sin(radians(angle)))


def place(d, x, y, draw, scale=1, angle=0):
    return d.group(f"translate({x} {y}) rotate({angle}) scale({scale})", draw)


def drum(rx, ry, top, bottom, foot=None):
    foot = foot or rx
    return f"M{-rx} {top}A{rx} {ry} 0 0 0 {rx} {top}L{foot} {bottom}A{foot} {ry} 0 0 1 {-foot} {bottom}Z"


def specks(d, seed, count, x, y, rx, ry, colors, size=4):
    dice = random.Random(seed)
    for color in colors:
        spots = [on(dice.uniform(0, 360), rx * far, ry * far, y)
                 for far in (dice.random() ** 0.5 for _ in range(count))]
        d.fill("".join(oval(x + u, v, size, size * 0.75) for u, v in spots), color)


# ---- The cake: all of its pictures share one box

CAKE, RX, RY, TOP, FOOT = (900, 760), 370, 150, -90, 160
SLICE = (62, 112)  # the angles between which the first slice is taken


def pores(d, seed, top, bottom, count):
    dice = random.Random(seed)
    for color, opacity in ((SPONGE[3], 0.4), (SPONGE[1], 0.9)):
        spots = [on(dice.uniform(14, 166), RX - 6, RY, dice.uniform(top, bottom)) for _ in range(count)]
        d.fill("".join(oval(x, y, dice.randint(4, 8), 4) for x, y in spots), color, opacity)


def sponge(d):
    d.fill(oval(10, FOOT + 14, RX + 16, RY + 4), "#5a3a20", 0.18)
    d.piece(drum(RX, RY, TOP, FOOT), SPONGE, -RX, RX, 6).piece(drum(RX, RY, FOOT - 22, FOOT), CRUST, -RX, RX, 0)
    pores(d, 1, TOP + 14, FOOT - 34, 70)
    d.piece(oval(0, TOP, RX, RY), CRUST, -RX, RX, 5).piece(oval(0, TOP, RX - 12, RY - 7), BATTER, -RX, RX * 2, 0)
    specks(d, 2, 70, 0, TOP, RX - 34, RY - 20, ("#efc468", "#fffbe6"), 6)


def dome(d):
    d.piece(f"M{-RX} {TOP}A{RX} {RY} 0 0 0 {RX} {TOP}C{RX + 14}-250 190-335 0-335S{-RX - 14}-250 {-RX} {TOP}Z",
            CRUST, -RX, RX, 6)
    d.fill(oval(-40, -190, 250, 105), CRUST[1], 0.45).fill(oval(-70, -215, 150, 60), "#ffd58c", 0.4)
    crack = "M-190-170L-110-196L-50-176L30-214L100-190L180-204L110-160L36-176L-44-138L-112-168Z"
    d.line(crack, CRUST[2], 9).fill(crack, BATTER[0]).gleam("M-300-180Q-260-262-140-292", 14, 0.35)
    specks(d, 3, 26, 0, -90, 300, 110, (CRUST[2],), 4)


def glaze(d):
    lengths = (60, 118, 66, 140, 84, 58, 132, 74, 112, 56)
    edges = [on(180 - 180 * i / len(lengths), RX + 5, RY + 2, TOP + 34) for i in range(len(lengths) + 1)]
    path, shine = f"M{-RX - 5} {TOP}L{edges[0][0]} {edges[0][1]}", ""
    for (x0, y0), (x1, y1), length in zip(edges, edges[1:], lengths):
        x, y, r = (x0 + x1) // 2, (y0 + y1) // 2 + length - 26, min(24, (x1 - x0) * 3 // 10)
        path += (f"Q{x - r} {y0} {x - r} {y}a{r} {r} 0 0 0 {2 * r} 0Q{x + r} {y1} {x1} {y1}")
        shine += f"M{x - r // 3} {y - 16}v18" if r > 14 else ""
    d.piece(f"{path}L{RX + 5} {TOP}Z", CHOCOLATE, -RX, RX, 4).gleam(shine, 7, 0.3)
    d.piece(oval(0, TOP, RX + 5, RY + 4), ("#77422a", "#965b3b", "#5d311d", ""), -RX, RX, 0)
    d.fill(oval(-50, TOP - 20, 220, 76), "#a86b47", 0.35).gleam("M-270-110Q-230-172-90-192", 15, 0.35)
    d.gleam("M-50-196h40", 13, 0.35).gleam("M-330-14Q-220 56-60 62", 7, 0.2)


def rosette(d):
    d.fill(oval(4, 20, 50, 20), "#2c1408", 0.25)
    d.piece("M-46 8C-52-16-30-24-26-30C-22-46-4-48 4-68C12-50 28-44 29-29C40-22 52-12 46 8C36 34-36 34-46 8Z",
            CREAM, -46, 50, 4)
    d.line("M2-56Q-2-22-30 14M6-48Q14-14 0 24M24-28Q34-6 26 16", CREAM[2], 5).gleam("M-34-6Q-30-18-18-26", 6, 1)


def whole(_):
    return True


def top_cream(d, keeps=whole):
    for angle in sorted(range(10, 370, 20), key=lambda a: sin(radians(a))):
        if keeps(angle):
            place(d, *on(angle, RX - 46, RY - 20, TOP), rosette, round(0.86 + 0.1 * sin(radians(angle)), 2))


def foot_cream(d, keeps=whole):
    for angle in sorted(range(0, 181, 12), key=lambda a: sin(radians(a))):
        if keeps(angle):
            place(d, *on(angle, RX + 6, RY + 4, FOOT - 4), rosette, 0.9)


def orange(d):
    d.piece("M-92 30A92 92 0 0 1 92 30Q0 44-92 30Z", ORANGE, -92, 92, 6)
    d.fill("M-80 29A80 80 0 0 1 80 29Q0 40-80 29Z", "#fff3d4")
    for angle in range(184, 356, 35):
        (x0, y0), (x1, y1), (x, y) = on(angle, 72, 72, 28), on(angle + 30, 72, 72, 28), on(angle + 15, 10, 10, 28)
        d.fill(f"M{x} {y}L{x0} {y0}A72 72 0 0 1 {x1} {y1}Z", "#ffab38")
        d.line("M{} {}L{} {}".format(*on(angle + 15, 38, 38, 28), *on(angle + 15, 58, 58, 28)), "#ffd98c", 6)


def berries(d):
    for x, y in ((0, -26), (-42, 14), (42, 16)):
        d.piece(oval(x, y, 42, 39), BERRY, x - 42, x + 42, 5).fill(oval(x + 6, y - 12, 12, 8), BERRY[3])
        d.gleam(f"M{x - 28} {y}q0-16 12-23", 7, 0.55)


def leaf(d):
    d.piece("M0 0C10-40 60-44 84-22C70 10 26 22 0 0Z", GREEN, 0, 84, 4).line("M6-2Q40-12 70-20", GREEN[1], 4)


FRUIT = {"left": (-180, -78, orange, 0.95, -14), "right": (180, -78, orange, 0.95, 14),
         "middle": (0, -42, berries, 0.8, 0)}


def fruit(d, name):
    x, y, draw, scale, angle = FRUIT[name]
    place(d.fill(oval(x + 6, y + 32, 84, 20), CHOCOLATE[3], 0.4), x, y, draw, scale, angle)


def sprinkles(d):
    dice = random.Random(7)
    for color in ("#ffd04d", "#8be3dc", "#ffffff", "#ff9d2e"):
        spots = [on(dice.uniform(0, 360), 270 * far, 92 * far, TOP - 4)
                 for far in (dice.random() ** 0.5 for _ in range(15))]
        d.line("".join(f"M{x} {y}l{dice.randint(-13, 13)} {dice.randint(4, 8)}" for x, y in spots), color, 7)
    place(d, -128, -44, leaf, 0.8, 14)
    place(d, 128, -40, leaf, 0.8, 196)


def candle(d, colors):
    """It stands on the origin."""
    d.line("M0-208q0-14 5-24", CHOCOLATE[3], 7)
    slab(d, 0, -105, 50, 210, 14, colors, 6)
    d.fill("".join(f"M-24 {y}l48-24v18l-48 24Z" for y in (-166, -116, -66)), "#ffffff", 0.9)
    d.piece(oval(0, -4, 38, 15), WHITE, -38, 38, 5)


def flame(d):
    d.fill(oval(0, 0, 78), "#ffe27a", 0.2).fill(oval(0, 4, 54), "#ffe27a", 0.3)
    d.fill("M2-62C12-34 32-14 32 12C32 52-32 52-32 12C-32-14-8-30 2-62Z", "#ff9d2e")
    d.fill("M1-26C8-8 18 2 18 18C18 42-18 42-18 18C-18 2-6-8 1-26Z", "#fff2a8")


def cut_face(d, angle, tone):
    x, y = on(angle, RX + 3, RY + 2)
    for top, bottom, color in ((TOP, FOOT, tone), (TOP, TOP + 24, CHOCOLATE[2]), (FOOT - 18, FOOT, CRUST[0])):
        d.fill(f"M0 {top}L{x} {top + y}V{bottom + y}L0 {bottom}Z", color)
    dice = random.Random(angle)
    spots = [(dice.uniform(0.1, 0.92), dice.uniform(TOP + 40, FOOT - 34)) for _ in range(30)]
    d.fill("".join(oval(round(x * t), round(y * t + v), 5, 4) for t, v in spots), SPONGE[3], 0.4)


def finished(d, is_cut=False):
    def keeps(angle):
        return not is_cut or not SLICE[0] < angle < SLICE[1]

    sponge(d)
    glaze(d)
    sprinkles(d)
    if is_cut:
        (x0, y0), (x1, y1) = (on(angle, RX + 24, RY + 22, FOOT) for angle in SLICE)
        d.fill(f"M0 {FOOT}L{x0} {y0 - 20}V{y0}Q20 {FOOT + RY + 52} {x1} {y1}V{y1 - 20}Z", "#fdf3e6")
        cut_face(d, SLICE[0], SPONGE[1])
        cut_face(d, SLICE[1], SPONGE[0])
        specks(d, 5, 7, 10, 262, 80, 36, (SPONGE[2], CHOCOLATE[0]), 6)
    foot_cream(d, keeps)
    top_cream(d, keeps)
    for x, y, colors in ((-105, -125, BLUE), (0, -150, YELLOW), (105, -125, GREEN)):
        place(d, x, y, lambda d: candle(d, colors), 0.9)
    for name in ("left", "right") if is_cut else FRUIT:
        fruit(d, name)


def cake():
    def collar(d):
        d.piece(drum(RX + 5, RY + 2, 66, FOOT + 2), ("#fdf6ea", "#ffffff", "#e6d6bf", "#c4ad8d"), -RX, RX, 5)
        d.line("".join("M{} {}v84".format(*on(a, RX + 5, RY + 2, 72)) for a in range(14, 170, 8)), "#7dbbe8", 9, 0.7)

    layers = {"sponge": sponge, "dome": dome, "collar": collar, "glaze": glaze, "cream-top": top_cream,
              "cream-foot": foot_cream, "sprinkles": sprinkles, "cake": finished,
              "cake-cut": lambda d: finished(d, True)}
    for name, draw in layers.items():
        place(Drawing(*CAKE), 0, 0, draw).save(name)
    for name in FRUIT:
        place(Drawing(*CAKE), 0, 0, lambda d: fruit(d, name)).save(f"fruit-{name}")
    for name, colors in CANDLES.items():
        place(Drawing(90, 260), 0, 112, lambda d: candle(d, colors)).save(f"candle-{name}")
    place(Drawing(200, 130), 0, 14, orange).save("orange")
    place(Drawing(180, 140), 0, 4, berries).save("berries")
    place(Drawing(160, 160), 0, 0, flame).save("flame")

    d = Drawing(900, 840).piece(oval(0, 232, 444, 180), BLUE, -444, 444).fill(oval(0, 228, 412, 160), "#fdf3e6")
    place(d, 0, 40, finished)
    for x, y in ((-105, -325), (0, -350), (105, -325)):
        place(d, x, y, flame, 0.8)
    d.save("icon")

    d = Drawing(220, 200).piece("M-100-20L96-44V62L-100 86Z", SPONGE, -100, 96, 5)
    specks(d, 4, 16, 0, 32, 80, 30, (SPONGE[2],), 5)
    d.piece("M-100-20L50-78Q90-70 96-44V-16Q80 20 66-14L-100 2Z", CHOCOLATE, -100, 96, 5)
    place(d, 48, -52, rosette, 0.62).save("slice")

    d = Drawing(560, 260).piece("M-250 50C-290 0-190 0-160-10C-100-60 120-60 170-6C290-10 290 70 200 76C170 130 60 96 20 104"
                                "C-60 130-130 100-160 84Q-230 90-250 50Z", CHOCOLATE, -250, 250)
    for x, y, angle in ((-90, 0, -24), (80, 6, 18), (0, -34, 4)):
        place(d, x, y, lambda d: slab(d, 0, 0, 130, 84, 20, SPONGE), 1, angle)
    for x, y in ((-176, 46), (10, 56), (176, 40)):
        place(d, x, y, rosette, 0.8)
    place(d, 20, -60, lambda d: candle(d, BLUE), 0.55, 66).save("splat")


# ---- In the mixing bowl, on the box of `kitchen/bowl`

BOWL = (804, 572)


def pool(d, material, rx=338, ry=132, y=-70):
    return d.piece(oval(0, y, rx, ry), material, -rx, rx * 1.3, 0)


def yolk(d):
    d.fill(oval(0, 8, 96, 46), "#fff0b8", 0.85).piece(oval(0, 0, 52, 38), ("#ffb62b", "#ffd35e", "#f2921a", "#e0840f"), -52, 52, 4)
    d.gleam("M-32-8Q-26-22-8-25", 8, 0.8)


def heap(d, material):
    d.piece("M-120 0C-80-20-44-104 0-104S80-20 120 0C90 44-90 44-120 0Z", material, -120, 120, 4)
    specks(d, 9, 16, 0, -16, 66, 40, (material[3], material[1]), 3.5)


def milk(d):
    pool(d, ("#fffdf6", "#ffffff", "#ebe8e2", "")).line("M-270-50Q-250-10-170 8M200-140Q270-116 290-80", "#dfe6ee", 7)


YOLKS = ((-150, -26), (10, -6), (165, -34))


def swirl(d, y=-70, size=1):
    def draw(d):
        path = "M-20 4C10-24 90-10 70 22C40 62-130 50-140 0C-140-70 170-80 200 0C220 96-240 110-262 6"
        d.line(path, BATTER[2], 17).group("translate(-3 -9)", lambda d: d.line(path, BATTER[1], 10))
    place(d, 10, y, draw, size)


def bowl():
    place(Drawing(*BOWL), 0, 0, milk).save("milk")
    place(Drawing(200, 120), 0, 0, yolk).save("yolk")
    for name, material in (("sugar", WHITE), ("brown-sugar", BROWN_SUGAR), ("flour", CREAM)):
        place(Drawing(250, 150), 0, 34, lambda d: heap(d, material)).save(name)
    d = place(Drawing(*BOWL), 0, 0, milk)
    place(d, 105, -110, lambda d: heap(d, WHITE), 1.04)
    place(d, -115, -108, lambda d: heap(d, BROWN_SUGAR), 0.88)
    for x, y in YOLKS:
        place(d, x, y, yolk)
    d.save("mixture")
    d = pool(Drawing(*BOWL), BATTER, 348, 146, -82)
    swirl(d, -84)
    specks(d, 6, 12, 0, -84, 310, 120, (BATTER[1],), 7)
    d.save("batter")
    d = Drawing(300, 130).piece(oval(0, 6, 136, 50), BATTER, -136, 136, 4)
    swirl(d, 0, 0.44)
    d.save("whirl")

    for name, side in (("shell-left", -1), ("shell-right", 1)):
        d = Drawing(240, 180)
        d.piece(f"M0-78L14-46L-12-16L14 16L-12 46L0 78C{side * 130} 78 {side * 130}-78 0-78Z", SHELL, -110, 110, 5)
        d.gleam(f"M{side * 34}-54Q{side * 58}-48 {side * 70}-30", 8, 0.6).save(name)
    d = Drawing(170, 220).piece("M0-104C46-104 80-24 80 26C80 130-80 130-80 26C-80-24-46-104 0-104Z", SHELL, -80, 80, 6)
    specks(d, 8, 7, 14, 30, 46, 50, (SHELL[2],), 4)
    d.gleam("M-50-10Q-44-56-18-76", 12, 0.7).save("egg")


# ---- Tools

def carton(name, colors, badge):
    d = Drawing(260, 440).piece("M-112-96H112V196Q112 212 96 212H-96Q-112 212-112 196Z", WHITE, -112, 150)
    d.piece("M-112 130Q-56 100 0 130T112 130V196Q112 212 96 212H-96Q-112 212-112 196Z", colors, -112, 112, 0)
    d.piece("M-112-96L-84-170H84L112-96Z", colors, -112, 112).gleam("M-90-70V90", 9, 0.9)
    slab(d, 0, -180, 64, 40, 8, WHITE)
    badge(d)
    d.save(name)


def tin(d, filling=None):
    d.piece(drum(330, 120, -50, 90, 312), STEEL, -330, 330).line("M-322 20A322 120 0 0 0 322 20", STEEL[2], 7)
    d.piece(oval(0, -50, 340, 126), STEEL, -340, 500).fill(oval(0, -50, 314, 108), STEEL[3])
    d.fill(oval(0, -14, 270, 71), STEEL[2]).gleam("M-276 50V124", 14)
    slab(d, 130, 132, 54, 84, 14, CORAL)
    if filling:
        filling(d)


def tin_batter(d):
    pool(d, BATTER, 308, 98, -41)
    swirl(d, -48, 0.86)


def tools():
    carton("milk-carton", BLUE, lambda d: d.piece("M0-66C20-24 54 0 54 36C54 104-54 104-54 36C-54 0-20-24 0-66Z", BLUE, -54, 54, 0)
           .gleam("M-30 30q0 24 18 34", 9))

    def cubes(d):
        d.fill(oval(0, 14, 88), CORAL[1])
        for x, y in ((-33, 42), (33, 42), (0, -20)):
            slab(d, x, y, 58, 58, 10, WHITE)
    carton("sugar-carton", CORAL, cubes)
    d = slab(Drawing(120, 90), 0, 0, 106, 76, 18, YELLOW, 7)
    d.line("M-30-20V22M-10-20V22M10-20V22M30-20V22", YELLOW[2], 6).save("cap")

    d = Drawing(320, 340).piece("M-120-120Q-150-100-150-60V120Q-150 162 0 162T150 120V-60Q150-100 120-120Z",
                                ("#e4f3f8", "#ffffff", "#c3dfeb", "#7fa9c0"), -150, 150)
    d.piece("M-136-56Q0-20 136-56V116Q136 148 0 148T-136 116Z", BROWN_SUGAR, -136, 136, 0)
    specks(d, 3, 34, 0, 52, 122, 78, (BROWN_SUGAR[3], BROWN_SUGAR[1]), 3.5)
    d.piece(oval(0, -120, 124, 42), WHITE, -124, 124, 6).fill(oval(0, -118, 106, 31), BROWN_SUGAR[2])
    d.gleam("M-118-50V100", 13, 0.6).save("jar")
    d = Drawing(290, 160).piece(drum(136, 44, -18, 28), TEAL, -136, 136).piece(oval(0, -18, 136, 44), TEAL, -60, 400, 5)
    d.piece(oval(0, -42, 32, 28), YELLOW, -32, 32, 5).gleam("M-108-20q14-20 52-26", 8, 0.6).save("lid")

    d = Drawing(460, 140).piece("M-80-14H60V14H-80Z", STEEL, -200, 200)
    slab(d, 112, 0, 220, 62, 30, CORAL, 7).gleam("M34-12H180", 8, 0.5).piece(oval(-140, 0, 84, 60), STEEL, -224, -56)
    d.fill(oval(-140, 0, 68, 45), STEEL[2]).fill(oval(-132, 6, 56, 36), STEEL[0]).save("spoon")

    place(Drawing(700, 440), 0, 0, tin).save("tin")
    place(Drawing(700, 440), 0, 0, tin_batter).save("tin-batter")
    place(Drawing(700, 440), 0, 0, lambda d: tin(d, tin_batter)).save("tin-full")
    d = Drawing(700, 440).piece("M-308-44C-330-250 330-250 308-44C290 88-290 88-308-44Z", CRUST, -308, 308, 5)
    crack = "M-150-90L-80-116L-30-96L36-130L140-112L86-84L36-96L-30-64L-86-90Z"
    d.fill(oval(-40, -100, 190, 68), CRUST[1], 0.5).line(crack, CRUST[2], 8).fill(crack, BATTER[0]).save("tin-risen")

    d = Drawing(400, 300).line("M110-60C210-70 200 70 100 70", CORAL[3], 38).line("M110-60C210-70 200 70 100 70", CORAL[0], 26)
    d.piece("M-178-104L-110-96H124C150 40 130 140 0 140S-140 50-124-30Z", CORAL, -150, 140)
    d.piece("M-178-104Q-130-112-96-122C0-156 128-130 126-96C120-44-70-44-116-72Z", CREAM, -178, 300, 6)
    d.fill("M-156-100L-90-110C0-138 110-120 108-96C100-60-70-58-108-84Z", CHOCOLATE[0]).gleam("M-60-106Q-20-120 30-116", 7, 0.4)
    place(d, 0, 40, lambda d: slab(d, 0, 0, 92, 104, 10, CHOCOLATE).line("M0-48V48M-42-17H42M-42 17H42", CHOCOLATE[3], 5), 1, 10)
    d.gleam("M-104-20Q-112 50-76 96", 11, 0.5).save("sauce")

    d = Drawing(240, 480).piece("M-30 150H30L10 230H-10Z", STEEL, -30, 30).line("M-8 226L-12 180M8 226L12 180", STEEL[3], 4)
    d.piece("M-24-150L-66-226Q0-246 66-226L24-150Z", TEAL, -66, 66)
    d.piece("M-32 156C-60 70-112-20-108-84C-100-176 100-176 108-84C112-20 60 70 32 156Z", CREAM, -108, 108, 8)
    d.fill("M-104-44Q0-4 104-44L93-4Q0 34-93-4ZM-76 42Q0 70 76 42L62 78Q0 100-62 78Z", TEAL[0])
    slab(d, 0, -158, 76, 28, 12, YELLOW).gleam("M-80-80Q-72-116-40-128", 11, 1).save("piping-bag")

    d = slab(Drawing(120, 120), 0, 0, 110, 110, 55, GREEN, 8)
    d.gleam("M-17-19A28 28 0 1 0 17-19M0-32V-2", 10, 1).save("start")
    Drawing(100, 100).fill(oval(0, 0, 44), GREEN[2]).gleam("M-22 2L-6 18L24-16", 13, 1).save("tick")


# ---- The beach hut

def hut():
    d = slab(Drawing(920, 640), 0, 0, 880, 600, 40, ("#fffaf0", "#ffffff", "#f0e6d6", "#d9c9b0"))
    d.fill(box(0, 0, 820, 540, 20), "#d5effa").fill(oval(250, -110, 58), "#fff0b0")
    d.fill("M-410 70H410V250Q410 270 390 270H-390Q-410 270-410 250Z", "#8fd2e8").fill("M-410 70H410V104H-410Z", "#7cc4e2")
    d.gleam("M-370 140h70M-200 190h90M40 136h80M300 170h70M-350 226h60M200 230h80", 7, 0.6)
    d.fill("M-350 60h110l-20 26h-72Z", "#f5a08c").fill("M-298 52V-50L-240 52ZM-306 52V-24L-346 52Z", "#ffffff")
    d.fill("M-200-60a30 30 0 0 1 20-50a46 46 0 0 1 86-8a32 32 0 0 1 24 58Z", "#ffffff", 0.85)
    d.line("M300-10q16-16 30 0q14-16 30 0", "#8fa9bd", 5)
    for i in range(10):
        d.fill(f"M{-450 + 90 * i}-316h90v96a45 40 0 0 1-90 0Z", "#fffaf0" if i % 2 else "#f8b09c")
    slab(d, 0, 296, 910, 36, 14, WOOD, 4).save("hatch")

    d = Drawing(1100, 480).line("".join(f"M-544 {y}H544" for y in range(-200, 210, 25)), "#fffaf0", 9)
    d.fill(box(0, 10, 1030, 450, 24), "#7cbcbc").fill(box(0, 0, 1030, 450, 24), "#a9dedb")
    d.fill("".join(f"M{x - w} -225h{2 * w}v450h{-2 * w}Z" for x, w in ((-440, 20), (-385, 7), (385, 7), (440, 20))), "#fffaf0", 0.8)
    d.save("towel")

    d = Drawing(300, 400).piece("M-66 110V50C-170-10-140-100-74-44C-100-240 140-240 120-30L96 110Z", CORAL, -140, 124)
    d.line("M-50-110L96 30M0-160L110-50M-56-30L60 86M70-140L-56-10M106-70L-46 84", CORAL[1], 5, 0.7)
    slab(d, 15, 140, 196, 84, 24, CREAM).save("mitt")

    d = Drawing(1800, 1400).fill("M-900-640Q0-760 900-640V700H-900Z", "#f7d08a")
    d.line("".join(f"M{x}-676L{x * 2} 700" for x in range(-700, 701, 200)), "#e3b168", 8)
    d.line("M-900-628Q0-748 900-628", "#fde7b8", 22).fill(oval(0, -130, 600, 290), "#35a9b4")
    d.line(oval(0, -130, 572, 268), "#fffaf0", 9).save("table")

    d = Drawing(640, 760)
    for x in (-40, 90):
        d.line(f"M{x} 270V340", ORANGE[2], 24).piece(f"M{x + 24} 326Q{x + 34} 368 {x} 368H{x - 84}Q{x - 70} 330 {x + 24} 326Z", ORANGE, x - 84, x + 30, 5)
    d.piece("M-150-110C-270 40-220 296 20 296C220 296 300 170 300-10Q230 60 150 30Q40 0 30-110Z", YELLOW, -220, 300)
    d.piece(oval(-66, -170, 156, 146), YELLOW, -222, 120)
    d.piece("M-10 110C60 60 150 110 210 96C200 230 10 260-10 110Z", ("#f7bf3a", "#ffd765", "#eba52c", "#cf9020"), -10, 210, 5)
    d.piece("M-170-160C-220-176-250-150-306-150C-320-90-200-70-160-104Q-146-134-170-160Z", ORANGE, -306, -150, 6)
    d.line("M-296-128Q-220-108-166-128", ORANGE[3], 5).fill(oval(-116, -196, 20, 25), "#4a3028").fill(oval(-122, -205, 7), "#ffffff")
    d.fill(oval(-60, -130, 32, 21), "#ff9f8a", 0.7)
    d.piece("M-166-50Q-60 0 46-66L60-24Q-20 30-110 22L-150 86L-190 10Z", BLUE, -190, 60, 6)
    d.piece("M-170-290C-170-390 40-390 44-290Z", WHITE, -170, 44, 6)
    slab(d, -62, -288, 244, 46, 20, BLUE).save("duck")


cake()
bowl()
tools()
hut()
