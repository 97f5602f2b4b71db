#!/usr/bin/env python3
"""Draws the map, its lands and stickers, and the book, and prints their places. 100 units are one of the level."""
import re
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, TEAL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
SEA = ("#4db5e2", "#6fcdee", "#3a9dd4", "#2b7fb5")
PLUM = ("#b596ea", "#d6c4f8", "#9a79d8", "#6c4fae")
LIME = ("#a8d65c", "#cdeb8e", "#8bc248", "#5a8f2e")
PEACH = ("#ffa060", "#ffc592", "#f28743", "#bd5c24")
ICE = ("#f2fbff", "#ffffff", "#d3ecf8", "#7fb2d2")
BROWN = ("#a9704a", "#c99167", "#8c5838", "#5f3a24")
INK = ("#434a63", "#626b88", "#333950", "#23273a")
DEEP = ("#5570d0", "#8199ea", "#4259b4", "#2e3f88")


def points(text):
    return [tuple(map(int, pair.split(","))) for pair in text.split()]


def coast(text):
    """A soft closed line through the points."""
    p = points(text)
    path = "M%d %d" % p[0]
    for i in range(len(p)):
        a, b, c, e = (p[(i + k) % len(p)] for k in (-1, 0, 1, 2))
        path += "C%.0f %.0f %.0f %.0f %d %d" % (b[0] + (c[0] - a[0]) / 6, b[1] + (c[1] - a[1]) / 6,
                                                c[0] - (e[0] - b[0]) / 6, c[1] - (e[1] - b[1]) / 6, *c)
    return path + "Z"


def fir(d, x, y):
    d.line(f"M{x} {y}v9", BROWN[2], 3).fill(f"M{x} {y - 15}l7 10h-3l6 10h-20l6-10h-3Z", GREEN[3])


def peak(d, x, y):
    d.fill(f"M{x} {y - 12}l14 22h-28Z", "#9b8aa6").fill(f"M{x} {y - 12}l14 22h-11Z", "#7d6c8c")
    d.fill(f"M{x} {y - 12}l6 10-4-2-2 4-3-4-3 2Z", "#ffffff")


def palm(d, x, y):
    d.line(f"M{x - 2} {y + 11}q0-10 2-16", BROWN[2], 3)
    d.line(f"M{x - 10} {y}q3-9 10-5q7-4 10 5M{x - 7} {y - 12}q6 0 7 7q1-7 7-7", GREEN[3], 3.5)


def pyramid(d, x, y):
    d.fill(f"M{x} {y - 11}l14 20h-28Z", PEACH[0]).fill(f"M{x} {y - 11}l14 20h-11Z", PEACH[3])


def floe(d, x, y):
    d.line(f"M{x - 14} {y + 4}l9-9 7 7 5-4 8 6", "#a9d5ec", 3.5)


# Each land: its colour, its coasts, and what grows there. All in the map's own units.
LANDS = {
    "north-america": (PEACH, [
        "-290,-205 -262,-232 -225,-222 -190,-232 -160,-218 -165,-194 -148,-178 -138,-200 -115,-198 -96,-165 "
        "-118,-145 -132,-118 -144,-98 -138,-70 -152,-72 -162,-88 -186,-84 -190,-62 -172,-58 -166,-40 -156,-28 "
        "-170,-22 -194,-38 -222,-54 -240,-90 -258,-120 -256,-160 -266,-184 -290,-182",
        "-128,-244 -92,-256 -62,-246 -72,-220 -88,-206 -104,-226"],
        {fir: "-126,-168 -142,-148 -264,-206 -196,-210", peak: "-92,-236", palm: "-208,-66"}),
    "south-america": (LIME, [
        "-156,-10 -132,-24 -102,-14 -84,12 -54,28 -50,52 -64,84 -88,106 -102,136 -120,158 -118,188 -138,184 "
        "-150,146 -144,104 -148,76 -170,48 -176,18"], {peak: "-126,124", palm: "-72,48", fir: "-133,156"}),
    "europe": (PLUM, [
        "-48,-100 -50,-126 -26,-132 -26,-150 -4,-164 8,-176 22,-170 36,-180 32,-200 20,-188 6,-190 -6,-198 6,-226 "
        "36,-246 68,-236 92,-232 96,-190 90,-150 76,-126 54,-126 44,-104 32,-108 22,-122 22,-98 10,-100 -2,-120 "
        "-18,-112 -28,-96", "-48,-196 -34,-192 -28,-168 -48,-160 -46,-176"], {fir: "12,-208", peak: "-4,-140"}),
    "africa": (YELLOW, [
        "-36,-78 -4,-86 16,-76 50,-76 64,-46 82,-20 106,-18 96,12 80,36 80,70 64,100 48,130 22,134 8,98 0,64 2,40 "
        "-8,16 -40,12 -60,-14 -56,-50", "102,62 108,78 98,106 88,100 90,78"],
        {pyramid: "-6,-58 -28,-48", palm: "-36,-12 36,108"}),
    "asia": (PINK, [
        "102,-232 130,-242 170,-256 200,-240 250,-236 290,-222 286,-198 272,-192 268,-164 254,-184 238,-176 248,-146 "
        "238,-122 240,-102 226,-106 230,-78 210,-56 214,-28 200,-20 200,0 186,-12 180,-46 166,-48 150,-12 134,-42 "
        "124,-68 106,-76 118,-56 104,-36 86,-36 72,-66 70,-90 54,-98 62,-114 84,-118 99,-148 105,-190",
        "272,-142 282,-130 274,-102 256,-84 252,-94 266,-114", "218,-4 234,-12 240,6 226,18 214,10",
        "184,14 200,24 224,32 216,40 192,32"],
        {fir: "130,-212 154,-226 214,-214 242,-212", peak: "108,-108 148,-76 172,-80", palm: "150,-42"}),
    "australia": (CORAL, [
        "162,92 188,74 208,56 228,56 236,68 250,48 266,78 286,106 278,142 252,160 230,142 206,140 174,148 160,122",
        "284,160 292,170 274,194 262,196 270,178"], {palm: "268,120"}),
    "antarctica": (ICE, [
        "-176,258 -140,238 -100,236 -78,210 -64,230 -20,226 30,212 90,216 140,206 190,222 220,256 180,264 20,264 "
        "-130,264"], {floe: "-100,250 -40,246 30,240 176,244"}),
}


def land(d, name):
    material, coasts, growth = LANDS[name]
    xs = [x for one in coasts for x, _ in points(one)]
    path = "".join(map(coast, coasts))
    d.group("translate(0 3)", lambda d: d.line(path, material[3], 5).fill(path, material[3]))
    d.piece(path, material, min(xs) - 30, max(xs), 4)
    for draw, places in growth.items():
        for x, y in points(places):
            draw(d, x, y)


def eye(d, x, y, r=3.2):
    d.fill(oval(x, y, r), INK[3]).fill(oval(x - r * 0.3, y - r * 0.35, r * 0.36), "#ffffff")


def part(d, path, material, left=-45, right=45):
    return d.piece(path, material, left, right, 3)


def ball(d, x, y, rx, ry, material):
    return part(d, oval(x, y, rx, ry), material, x - rx, x + rx)


def sitter(d, fur, limbs):
    """A bear of any kind, without its face."""
    for side in (-1, 1):
        ball(d, side * 21, -37, 10, 10, limbs)
    ball(d, 0, 19, 26, 25, fur).fill(oval(0, 23, 15, 16), CREAM[1], 0.6)
    for side in (-1, 1):
        ball(d, side * 24, 11, 8, 13, limbs)
        ball(d, side * 23, 36, 12, 10, limbs).fill(oval(side * 23, 37, 5.5, 4.5), PINK[1])
    ball(d, 0, -18, 29, 24, fur).fill(oval(-20, -9, 4.5, 3) + oval(20, -9, 4.5, 3), PINK[0], 0.8)


def snout(d):
    d.fill(oval(0, -13, 4.5, 3.2), INK[3]).line("M-5-7q3 3 5-2q2 5 5 2", INK[3], 1.6)


def bear(d):
    sitter(d, BROWN, BROWN)
    d.fill(oval(0, -10, 12, 10) + oval(-22, -39, 4.5) + oval(22, -39, 4.5), CREAM[0])
    eye(d, -12, -22), eye(d, 12, -22), snout(d)
    part(d, "M-22 18Q0-2 26 14L42 6V30L26 22Q0 38-22 18Z", BLUE)
    eye(d, -10, 16, 2)
    d.line("M2 12q4 6 0 12M11 13q4 5 0 10", BLUE[1], 2)


def panda(d):
    d.line("M40 42L38-22", GREEN[2], 7).line("M35 20h9M34-2h9", GREEN[3], 2)
    part(d, "M38-20Q32-38 44-46Q50-32 38-20Z", GREEN)
    sitter(d, WHITE, INK)
    for side in (-1, 1):
        d.fill(oval(side * 13, -20, 8, 9), INK[0]).fill(oval(side * 12, -21, 4.2), "#ffffff")
        eye(d, side * 12, -21, 2.8)
    snout(d)
    ball(d, 33, 10, 9, 7, INK)


def toucan(d):
    part(d, "M8 20L34 46L16 48L0 28Z", INK).line("M-34 34H36", BROWN[0], 7)
    part(d, "M-30 33Q-46 28-46 14Q-30 16-30 33Z", GREEN)
    part(d, "M12-44C34-44 36-20 38 4C38 38-10 38-10 0C-10-20-8-44 12-44Z", INK, -10, 38)
    d.fill("M-5-30C4-44 22-36 20-18C18 0 6 8-8 4Z", YELLOW[1]).line("M27-8Q18 12 30 22", INK[1], 3)
    part(d, "M0-40C-22-48-46-36-46-12C-32-22-14-20 0-18Z", PEACH, -46, 10)
    d.fill("M-35-34Q-46-26-46-12L-34-18Z", CORAL[2]).line("M-33-24Q-16-30-1-27", PEACH[3], 1.8)
    d.gleam("M-26-36Q-16-41-7-38", 3).fill(oval(10, -27, 6), BLUE[0]).line("M6 29v7M17 30v6", YELLOW[0], 4)
    eye(d, 10, -27)


def giraffe(d):
    d.line("M-9-46l-2-10M1-46l2-10M33 12q9 4 8 18", BROWN[0], 4).line("M7-34L11 2", BROWN[2], 7)
    part(d, "M-8-30H6L9 4C26 2 36 8 35 24V54H26L23 32H4L1 54H-8L-11 22Z", PEACH, -30, 50)
    part(d, "M6-42Q16-52 22-44Q16-35 6-37Z", PEACH)
    ball(d, -5, -36, 15, 13, PEACH)
    ball(d, -19, -30, 11, 9, CREAM).fill(oval(-24, -32, 1.5), BROWN[3]).line("M-22-26q5 3 9-1", BROWN[3], 1.5)
    d.fill(oval(0, -15, 4) + oval(-2, -2, 4.5) + oval(0, 16, 5.5) + oval(14, 12, 5, 4) + oval(27, 20, 4.5)
           + oval(14, 24, 4.5), BROWN[2]).line("M-6 52h5M28 52h5", BROWN[3], 5)
    eye(d, -5, -39)


def kangaroo(d):
    part(d, "M14 12Q28 36 48 30Q42 48 8 38Z", WOOD)
    part(d, "M-12-34Q-20-54-10-56Q-2-50-4-34ZM0-34Q2-54 12-53Q16-44 7-31Z", WOOD)
    part(d, "M-12-18H6C12-6 26 6 24 26C22 46-26 46-26 18C-26 4-14-4-12-18Z", WOOD, -30, 26)
    ball(d, -15, 11, 8, 8, WOOD).line("M-20 5l-3-7M-11 4l1-7", WOOD[3], 4)
    eye(d, -18, 10, 1.7), eye(d, -12, 10, 1.7)
    part(d, "M-27 16Q-14 21-2 15Q0 34-12 37Q-26 32-27 16Z", CREAM)
    part(d, box(-4, 42, 46, 10, 5), WOOD).line("M3 36Q-2 18 14 16M5-4Q2 6-5 6", WOOD[3], 2.5)
    part(d, "M-4-40C14-40 14-14-4-14Q-30-14-32-24Q-22-38-4-40Z", WOOD, -32, 20)
    d.fill(oval(-30, -24, 4, 3), INK[3]).fill(oval(-3, -21, 4, 2.6), PINK[0]).line("M-24-19q5 2 9-1", WOOD[3], 1.5)
    eye(d, -10, -29)


def penguin(d):
    part(d, "M-20-8Q-40-22-42-14Q-38 4-22 12ZM20-8Q40 6 38 22Q28 22 20 12Z", INK)
    ball(d, -12, 40, 11, 5, PEACH), ball(d, 12, 40, 11, 5, PEACH)
    part(d, "M0-44C24-44 24-14 28 12C32 48-32 48-28 12C-24-14-24-44 0-44Z", INK, -28, 28)
    d.fill("M0-27C8-40 20-30 17-12C30 44-30 44-17-12C-20-30-8-40 0-27Z", WHITE[0]).fill("M-6-19H6L0-11Z", PEACH[2])
    eye(d, -9, -24, 2.8), eye(d, 9, -24, 2.8)
    d.line("M-21-7Q0 2 21-7M12-2l3 18", CORAL[0], 8).line("M10 8l8-1", "#ffffff", 2)


def whale(d):
    d.line("M-14-16V-30M-14-28Q-20-42-30-34M-14-28Q-8-42 2-34", BLUE[1], 6)
    part(d, "M-48 12C-48-24 6-24 18 4Q28 10 30-8Q18-14 20-26Q30-24 35-17Q42-24 51-22Q50-10 41-7C44 28 14 38-14 38"
            "Q-48 38-48 12Z", DEEP, -48, 50)
    d.fill("M-46 21Q-14 30 22 28Q8 37-14 37Q-40 37-46 21Z", BLUE[1]).gleam("M-37 0Q-32-9-20-10", 4, 0.5)
    part(d, "M-6 20Q0 40 12 38Q14 26 6 18", DEEP).fill(oval(-14, 15, 5, 3), PINK[0]).line("M-40 14q7 6 14 2", DEEP[3], 2)
    eye(d, -20, 7)


def ship(d):
    d.line("M0 22V-44", BROWN[2], 4).fill("M1-46l18 5-18 6Z", YELLOW[2])
    part(d, "M5-32Q34-12 34 12H5Z", WHITE).fill("M5-16H22L29-5H5ZM5 3H33L34 12H5Z", CORAL[0])
    part(d, "M-5-28Q-14-4-32 12H-5Z", YELLOW)
    part(d, "M-38 18H38Q32 40 18 40H-18Q-32 40-38 18Z", CORAL)
    d.fill("".join(oval(x, 28, 3.5) for x in (-15, 0, 15)), CREAM[1])


def castle(d):
    slab(d, 0, 2, 24, 44, 2, CREAM, 3)
    part(d, "M-16-18L0-42L16-18Z", BLUE, -16, 16).line("M0-42v-9", BROWN[2], 2).fill("M1-52l12 4-12 4Z", CORAL[0])
    part(d, "M-22 40V8h7v5h7V8h16v5h7V8h7V40Z", CREAM)
    for x in (-27, 27):
        slab(d, x, 18, 18, 44, 2, CREAM, 3).fill(box(x, 10, 6, 11, 3), DEEP[2])
        part(d, f"M{x - 13} -2L{x} -26L{x + 13} -2Z", CORAL, x - 13, x + 13)
    d.fill("M-8 40V28a8 8 0 0 1 16 0V40Z", BROWN[0]).fill(box(0, -6, 7, 12, 3), DEEP[2])


STICKERS = {bear: (-204, -146), toucan: (-116, 48), castle: (54, -186), giraffe: (36, 14), panda: (180, -148),
            kangaroo: (212, 96), penguin: (112, 198), whale: (-232, 96), ship: (-40, 152)}


def sticker(d, draw):
    """With a white rim all round."""
    bare = Drawing(0, 0)
    draw(bare)
    shapes = [(re.search(r' d="([^"]+)"', one)[1], re.search(r'stroke-width="([\d.]+)"', one))
              for one in bare.lines if one.startswith("<path") and "stroke" in one]
    for color, rim in (("#7a8aa0", 9), ("#ffffff", 7)):
        for path, width in shapes:
            d.line(path, color, float(width[1]) + rim)
    draw(d)


def chart(d):
    d.fill(box(0, 0, 636, 580, 6), CREAM[3]).fill(box(0, 0, 630, 578, 6), CREAM[1])
    d.piece(box(0, 0, 604, 544, 14), SEA, -420, 420, 4)
    d.line("".join(f"M{x} -270Q{x * 1.35:g} 0 {x} 270" for x in range(-225, 226, 75))
           + "".join(f"M-300 {y}Q0 {y * 0.8:g} 300 {y}" for y in range(-200, 201, 100)), "#ffffff", 1.5, 0.22)
    for x, y in points("-272,-40 -236,4 -96,-96 -84,-52 262,-40 270,4 134,30 128,124 30,176 -30,80 -30,-236 206,180"):
        d.line(f"M{x - 12} {y}q6-7 12 0q6-7 12 0", "#ffffff", 2.5, 0.55)
    for _, coasts, _ in LANDS.values():
        blank = "".join(map(coast, coasts))
        d.line(blank, "#ffffff", 14, 0.22).line(blank, "#c9a566", 3).fill(blank, "#f3dfae")
    d.line(oval(-244, 206, 28), "#ffffff", 2.5, 0.7)
    for turn in range(0, 360, 45):
        tip = -27 if turn % 90 else -42
        colors = (CORAL[0], CORAL[2]) if turn == 0 else (YELLOW[1], YELLOW[2])
        d.group(f"translate(-244 206) rotate({turn})",
                lambda d: d.fill(f"M0 0L-7-8L0 {tip}Z", colors[0]).fill(f"M0 0L7-8L0 {tip}Z", colors[1]))
    for y in (-290, 290):
        d.fill(box(0, y, 644, 24, 8), BROWN[3]).fill(box(0, y - 1, 640, 19, 7), BROWN[0])
        d.line(f"M-308 {y - 5}H308", BROWN[1], 4)
        for x in (-322, 322):
            ball(d, x, y, 9, 14, YELLOW)


def page(d):
    part(d, "M0-66Q90-100 172-74L194 68Q96 48 0 78Z", CREAM, 200, -20).line("M4 82Q96 56 194 74", CREAM[2], 3)
    d.line("M20-50Q90-78 158-60L174 50Q96 34 20 56Z", TEAL[1], 3)


def book():
    d = Drawing(430, 200)
    part(d, "M-184-66H184Q190-66 191-58L210 80Q211 90 200 90H22Q0 100-22 90H-200Q-211 90-210 80L-191-58Q-190-66-184-66Z",
         TEAL, -200, 210)
    d.fill("M0 78Q96 48 194 68L197 81Q96 66 0 88Q-96 66-197 81L-194 68Q-96 48 0 78Z", CREAM[0])
    d.group("scale(-1 1)", page), page(d)
    d.line("M0-66V78", CREAM[3], 3).fill("M4 30h14V98l-7-8-7 8Z", CORAL[0])
    d.group("translate(-98 -12)", lambda d: earth(d, 42))
    d.line("M50-34Q90-48 140-44M52-14Q90-28 144-24M54 6Q72-1 92-3M54 26Q72 19 92 17", CREAM[2], 5)
    d.fill("M130-10l6 12 14 2-10 10 2 14-12-7-12 7 2-14-10-10 14-2Z", YELLOW[2]).save("book")

    d = Drawing(260, 200)
    part(d, "M-116 50H116V84H-116Q-128 67-116 50Z", TEAL, -120, 120).fill("M-108 58H114V77H-108Z", CREAM[1])
    d.line("M-104 65H112M-104 71H112", CREAM[2], 2).fill("M50 66h14V96l-7-7-7 7Z", CORAL[0])
    part(d, "M-92-72H92Q99-72 100-64L121 46Q122 56 112 56H-112Q-122 56-121 46L-100-64Q-99-72-92-72Z", TEAL, -160, 120)
    d.line("M-72-58H86L102 42H-86Z", YELLOW[0], 3).line("M-84-70L-102 54", TEAL[3], 3)
    d.group("translate(8 -9) scale(1.1 0.85)", lambda d: earth(d, 42)).save("book-shut")


def earth(d, r):
    ball(d, 0, 0, r, r, SEA)
    lands = coast("-30,-24 -12,-36 -4,-24 -14,-10 -8,2 2,10 -8,32 -16,14 -20,-4") + coast("10,-30 26,-28 38,-8 28,0 24,22 14,8 6,-6 14,-14")
    d.group(f"scale({r / 42:g})", lambda d: d.fill(lands, LIME[0]).gleam("M-33-8Q-30-26-14-33", 4, 0.5))


def scenery():
    d = Drawing(120, 180)
    ball(d, 0, 76, 36, 10, BROWN).line("M0 74V40", YELLOW[2], 8).line("M24-76A57 57 0 0 1-24 28", YELLOW[2], 6)
    d.group("translate(0 -24) rotate(22)", lambda d: earth(d, 47)).save("globe")

    d = Drawing(110, 180)
    for x, lean, material in ((-14, -12, CORAL), (2, 2, BLUE), (16, 15, GREEN)):
        d.group(f"translate({x} 40) rotate({lean})", lambda d: (
            slab(d, 0, -46, 14, 92, 1, material, 3).fill("M-8-92L0-116L8-92Z", WOOD[1]).fill("M-3-107L0-117L3-107Z", material[3])))
    part(d, "M-38 2Q0 12 38 2L34 76Q0 92-34 76Z", PLUM, -38, 38).line("M-34 34Q0 46 34 34", CREAM[1], 9).save("pencils")

    d = Drawing(420, 150).line("M-200 70L0-56L200 70", BROWN[2], 5)
    ball(d, 0, -58, 11, 11, YELLOW).save("cord")

    d = Drawing(1000, 130).line("M-500-56Q-250 30 0-56Q250 30 500-56", BROWN[1], 3)
    for i, x in enumerate(range(-465, 500, 62)):
        share = abs(x) / 500
        lean = (1 - 2 * share) * (19 if x > 0 else -19)
        d.group(f"translate({x} {172 * share * (1 - share) - 56:.0f}) rotate({lean:.0f})",
                lambda d: d.fill("M-23 0H23L0 50Z", (CORAL, TEAL, PLUM, BLUE, GREEN)[i % 5][1]))
    d.save("flags")

    d = Drawing(220, 120)
    ball(d, 0, 34, 104, 20, CREAM)
    part(d, "M-68 30C-72-66 72-66 68 30Q0 48-68 30Z", CREAM, -68, 68).line("M0-42V20M-22-38Q-40-10-38 18M22-38Q40-10 38 18", CREAM[2], 3)
    d.line("M-64 22Q0 40 64 22", TEAL[2], 13)
    ball(d, 0, -44, 12, 6, CREAM).save("hat")


whole = Drawing(670, 612)
chart(whole)
whole.save("map")
for name, (_, coasts, _) in LANDS.items():
    xs, ys = zip(*(point for one in coasts for point in points(one)))
    x, y = (min(xs) + max(xs)) // 2, (min(ys) + max(ys)) // 2
    width, height = ((max(way) - min(way)) // 2 * 2 + 18 for way in (xs, ys))
    Drawing(width, height).group(f"translate({-x} {-y})", lambda d: land(d, name)).save(name)
    land(whole, name)
    print(f'{{ "#": "{name}", "at": [{x / 100}, {-y / 100}], "zone": [{width / 100}, {height / 100}] }},')
for draw, (x, y) in STICKERS.items():
    picture = Drawing(120, 130)
    sticker(picture, draw)
    picture.save(draw.__name__)
    whole.group(f"translate({x} {y})", lambda d: sticker(d, draw))
    print(f'{{ "#": "{draw.__name__}", "at": [{x / 100}, {-y / 100}] }},')
whole.save("icon")
book()
scenery()
