#!/usr/bin/env python3
"""Draws the strawberry cone with its toasted meringue, the eight ingredients, and the freezer."""
import math
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from cream.draw import SHAPES, ball, blob, bowl, chocolate, cubes, drop, frill, glass, liquid, outline, put, snowflake, spiral, spots, tones, vessel
from tools.draw import BLUE, CREAM, GREEN, STEEL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
RED, PINK, WAFFLE = tones("#ee4458"), tones("#ff93ae", "#b02050"), tones("#efb560")


def strawberry(d):
    d.piece("M0 54C-40 36-56-8-42-30Q-24-48 0-38Q24-48 42-30C56-8 40 36 0 54Z", RED, -48, 48, 5)
    for x, y, _ in spots(10, 30, 32, 1, 0, 4):
        d.fill(oval(x, y, 2.5, 4), "#ffe9a0")
    d.piece("M0-56L9-42L34-44L18-28L0-20L-18-28L-34-44L-9-42Z", GREEN, -30, 30, 4)


def leaf(d):
    d.piece("M0 54C-56 20-40-30 0-56C40-30 56 20 0 54Z", GREEN, -40, 40, 5).line("M0 46V-30M0 20L-20 0M0 4L20-16", GREEN[3], 4)


def lemon(d):
    ball(d, 0, 0, 52, 52, tones("#ffe03d")).fill(oval(0, 0, 43), "#fffbe0").fill(oval(0, 0, 37), "#ffe96e")
    d.line("M-38 0H38M-19-33L19 33M19-33L-19 33", "#fffbe0", 5)


def comb(d):
    for x, y in ((-25, 16), (25, 16), (0, -27)):
        d.piece(f"M{x} {y - 28}l24 14v28l-24 14l-24-14v-28Z", tones("#ffb62e"), x - 24, x + 24, 6)


def berries(d):
    for x, y in ((0, -22), (-26, 20), (26, 20)):
        ball(d, x, y, 28, 27, tones("#6a62c9")).fill(oval(x + 4, y - 8, 7, 5), "#37306e")


# By id: name, vessel, its colour, what it pours, its sign, and where that lands in the bowl.
INGREDIENTS = (
    ("milk", "carton", "#4aa3ee", "#fffdf6", glass, (70, 0, 240, 104)),
    ("honey", "jar", "#f7962a", "#ffb62e", comb, (110, 20, 190, 80)),
    ("mint", "bottle", "#4fb85c", "#9fe0a0", leaf, (130, -24, 180, 76)),
    ("cocoa", "tin", "#80492c", "#80492c", chocolate, (-120, 24, 190, 80)),
    ("lemon", "bottle", "#ffe03d", "#fff08a", lemon, (-130, -22, 180, 76)),
    ("strawberry", "jar", "#ee4458", "#ff7f9a", strawberry, (-40, 0, 300, 120)),
    ("berries", "jug", "#8a6fd0", "#a58be0", berries, (90, 40, 190, 74)),
    ("sugar", "bag", "#f4f6fb", "#ffffff", cubes, (-90, -36, 190, 74)),
)


def ingredients():
    for name, shape, body, food, sign, (x, y, rx, ry) in INGREDIENTS:
        vessel(shape, body, food, sign, "#9fd4f5" if name == "sugar" else "#fffaf0").save(name)

        # A riddle on the note: shape and colour are left to go by.
        d, (path, _, height), shade = Drawing(360, 500), SHAPES[shape], "#aab4ca" if name == "sugar" else body
        d.line(path, "#ffffff", 26).fill(path, shade).fill(oval(8, height, 98), "#fffaf0")
        mark = f"M-24 {height - 22}C-24 {height - 66} 44 {height - 66} 40 {height - 22}C38 {height + 2} 8 {height + 2} 8 {height + 28}"
        d.line(mark, "#6b4a3a", 21).fill(oval(8, height + 60, 13), "#6b4a3a").save(f"{name}-blur")

        d, material = Drawing(760, 300), tones(food)
        d.piece(outline(blob(x, y, rx, ry, 7, 0.06)), material, x - rx, x + rx, 3)
        d.line(spiral(rx * 0.8, ry * 0.75, 2, 0, x, y), material[1], 12, 0.8)
        if name not in ("milk", "honey"):
            for px, py, turn in spots(rx // 45, rx * 0.75, ry * 0.6, 2, x, y):
                put(d, px, py, sign, 0.55, turn // 4 - 45)
        d.save(f"{name}-poured")
    for number, (color, streak, turns) in enumerate((("#ffd9c4", "#f2566e", 5), ("#ffb3bd", "#fff3e0", 4), ("#ff93ae", None, 3))):
        d = liquid(color, streak, turns)
        for x, y, turn in spots(9, 290, 96, number):
            put(d, x, y, strawberry, 0.5 - number * 0.08, turn)
        d.save(f"stirred-{number}")


def kitchen():
    def seeds(d):
        for x, y, _ in spots(22, 300, 66, 2, 0, 168):
            d.fill(oval(x, y - abs(x) // 6, 8, 13), "#ffe9a0")
    bowl(RED, tones("#cfe6d2", "#20503a"), GREEN, seeds).save("bowl")

    d = Drawing(700, 340).fill(oval(8, 140, 340, 28), "#20405a", 0.22)
    d.piece("M-200-100H200C290-100 320 30 320 110Q320 146 280 146H-280Q-320 146-320 110C-320 30-290-100-200-100Z", CREAM, -320, 320, 9)
    ball(d, 0, -104, 260, 54, STEEL, 8)
    slab(d, 0, 52, 350, 136, 66, RED, 6).fill(box(0, 52, 322, 110, 54), "#fffdf6")
    put(put(d, -244, 66, strawberry, 0.7, -15), 244, 66, strawberry, 0.7, 15)
    d.line(oval(116, 58, 14) + "M130 44V78Q128 96 106 90", "#6b4a3a", 7).save("scale")

    d = Drawing(1120, 130).fill(box(6, 30, 1090, 66, 24), "#20405a", 0.2)
    slab(d, 0, 8, 1090, 76, 18, WOOD, 7).fill(box(0, -18, 1090, 66, 18), WOOD[1]).line("M-480-22H-200M60-10H420", WOOD[0], 5)
    d.save("shelf")

    d = Drawing(1000, 560)
    d.piece(outline(frill(0, 0, 420, 226, 28)), WHITE, -430, 430, 6)
    for step in range(28):
        d.fill(oval(round(380 * math.cos(step * math.tau / 28)), round(196 * math.sin(step * math.tau / 28)), 14, 10), PINK[0])
    for x, y in ((-410, 180), (-330, 220), (420, -170), (400, 190)):
        put(d, x, y, strawberry, 0.9, x / 9)
    put(d, -420, -170, leaf, 0.9, -50).save("doily")

    for name, width, height in (("note", 300, 280), ("recipe", 820, 1060)):
        d = Drawing(width, height)
        slab(d, 0, 10, width - 20, height - 40, 26, ("#fffaf0", "#ffffff", "#fbefd8", "#d9a87c"), 8)
        if name == "note":
            for y in (-58, -16):
                d.fill(oval(-84, y, 13), RED[0]).line(f"M-50 {y}H90", "#e9c6a6", 12)
        else:
            d.line("M-350-160H350M-350 100H350M0-400V350", "#f3d9bd", 6)
            ball(d, 0, 436, 66, 66, GREEN, 7).line("M-28 436l20 22 38-44", "#ffffff", 16)
        put(d, 0, -height / 2 + 50, strawberry, 0.8).save(name)


def tools():
    d = Drawing(260, 520).piece("M-20-60H20V60Q96 90 96 170C96 276-96 276-96 170Q-96 90-20 60Z", WOOD, -96, 96, 9)
    ball(d, 0, 168, 70, 66, tones("#d69a55"), 0).gleam("M40 150Q50 196 10 216", 8, 0.5)
    put(d, 0, 0, lambda d: d.grip(10, 246, 46, GREEN), 1, 180).save("spoon")

    d = Drawing(400, 500)
    slab(d, 70, 80, 190, 316, 50, RED, 9)
    slab(d, 70, 216, 220, 46, 20, tones("#4d5566"), 7)
    slab(d, -80, -150, 200, 60, 14, STEEL, 8)
    slab(d, -160, -150, 56, 80, 12, YELLOW, 7)
    slab(d, 70, -130, 170, 140, 44, tones("#4d5566"), 8)
    ball(d, 166, -140, 24, 38, YELLOW).fill(oval(74, 70, 64), "#fffaf0").gleam("M-2-20V160", 11, 0.5)
    put(d, 74, 72, drop("#ff9838"), 0.9).save("torch")
    d = Drawing(300, 140)
    for size, color, alpha in ((1, "#ff9838", 0.75), (0.78, "#ffe27a", 0.9), (0.5, "#5db8ff", 1), (0.28, "#e8f7ff", 1)):
        put(d, 146, 0, lambda d: d.fill("M0-18C-80-84-190-40-290 0C-190 40-80 84 0 18Z", color, alpha), size)
    d.save("flame")


def freezer():
    mint = tones("#6fd3b8", "#14504a")
    for name in ("open", "shut"):
        d = Drawing(1000, 1200).fill(oval(10, 550, 480, 44), "#20405a", 0.22)
        for x in (-360, 360):
            slab(d, x, 536, 90, 60, 20, tones("#4d5566"))
        if name == "open":
            slab(d, 0, -370, 860, 420, 50, mint, 9)
            slab(d, 0, -360, 770, 330, 30, WHITE, 5).line("M-300-440H300M-300-370H300M-300-300H300", "#cfe3f2", 14)
            slab(d, 0, -576, 240, 36, 16, STEEL)
        slab(d, 0, 310, 930, 440, 50, mint, 9)
        top = "M-390-180H390Q430-180 436-140L470 110Q474 160 424 160H-424Q-474 160-470 110L-436-140Q-430-180-390-180Z"
        d.piece(top, WHITE, -470, 470, 9)
        if name == "open":
            put(d, 0, -10, lambda d: d.piece(top, BLUE, -470, 470, 6), 0.86)
            for x, y, turn in spots(34, 350, 100, 3, 0, -16):
                put(d, x, y, lambda d: slab(d, 0, 0, 62, 56, 14, ("#dff2ff", "#ffffff", "#b5dcf7", "#8cc2ea")), 1, turn)
        else:
            put(d, 0, -24, lambda d: d.piece(top, mint, -470, 470, 9).gleam("M-390-120L-414 70", 14, 0.5))
            put(slab(d, 0, 140, 240, 40, 18, STEEL), 0, -30, snowflake, 1.5)
        d.fill("M-462 430q58-50 116 0t115 0t116 0t115 0t116 0t115 0t116 0t115 0V480Q462 528 414 528H-414Q-462 528-462 480Z", "#ffffff", 0.8)
        put(put(d, -310, 300, strawberry, 1.4, -15), 310, 300, strawberry, 1.4, 15).save(f"freezer-{name}")


def cone(name, toasted=True, bitten=None):
    """All of the ice is made of points, so that a bite can press them down to its line."""
    def edge(x):
        return -9999 if bitten is None else bitten + 0.28 * x + 44 * abs(math.sin(x / 38))

    def part(points, material, half, flesh):
        if all(y < edge(x) + 12 for x, y in points):
            return
        kept = [(x, y) for x, y in points if y >= edge(x)]
        left, right = min(x for x, _ in kept), max(x for x, _ in kept)
        inside = [(min(max(x, left), right), y) for x, y in points]
        d.piece(outline((x, max(y, edge(x))) for x, y in inside), material, -half, half, 7)
        cut = [(x, edge(x) + 12) for x, y in inside if y < edge(x) and left + 16 < x < right - 16]
        if len(cut) > 1:
            d.line(outline(sorted(cut))[:-1], flesh, 18)

    def whole(x, y):
        return y > edge(x) + 50

    d = Drawing(700, 1400)
    d.piece("M-216 150H216L26 670Q0 704-26 670Z", WAFFLE, -216, 216, 9)
    for i in range(1, 6):
        for side in (-1, 1):
            x, share = 216 - i * 72, i / 6
            d.line(f"M{side * x} 156L{side * (208 - 204 * share):.0f} {156 + 530 * share:.0f}", WAFFLE[3], 7, 0.45)
    for y, half, material, flesh in ((60, 262, PINK, "#ffd3de"), (-170, 226, tones("#ffb9c6", "#b02050"), "#ffeef1")):
        part(blob(0, y, half, 178, 0, 0), material, half, flesh)
        part(frill(0, y + 116, half - 2, 50), material, half, flesh)
        for x, py, turn in spots(16, half * 0.82, 104, y, 0, y + 36):
            if whole(x, py):
                put(d, x, py, lambda d: d.fill("M-12-6Q4-14 14-2Q8 12-8 9Z", RED[0]), 1.1, turn)
        if whole(-half + 70, y - 40):
            d.gleam(f"M{-half + 36} {y + 10}q6-36 28-56", 14, 0.6)
    meringue = ("#fbe6bd", "#fffaf0", "#e3a85e", "#a8682e") if toasted else ("#fffdf8", "#ffffff", "#e9e4e6", "#b5a8b0")
    for x, y, half, height in ((0, -290, 222, 84), (4, -380, 174, 72), (0, -460, 120, 60), (6, -526, 66, 50)):
        part([(px, py - 0.1 * px) for px, py in blob(x, y, half, height, 0, 0)], meringue, half, "#ffffff")
        for step in range(-2, 3):
            px, py = x + step * half * 0.34, y + height * 0.3 - abs(step) * 8 - step * half * 0.034
            if whole(px, py - 20):
                ridge = f"M{px - 12:.0f} {py + height * 0.3:.0f}q22-10 26 {-height * 0.6:.0f}"
                d.line(ridge, "#d98a3a" if toasted else "#e3dde2", half // 8 + 4, 0.7)
                if toasted:
                    d.line(ridge, "#8f4a1e", half // 22 + 2, 0.75)
    if bitten is None:
        put(d, 10, -600, strawberry, 1.35, 12)
    d.save(name)


def stand():
    d = Drawing(620, 420).fill(oval(8, 170, 290, 38), "#20405a", 0.22)
    ball(d, 0, 150, 250, 46, GREEN, 8)
    d.piece("M-180-170Q0-120 180-170C180-20 60 30 50 90Q60 130 130 146Q0 180-130 146Q-60 130-50 90C-60 30-180-20-180-170Z", RED, -180, 180, 9)
    for x, y, _ in spots(11, 104, 54, 1, 0, -60):
        d.fill(oval(x, y, 7, 11), "#ffe9a0")
    d.line("M-180-170Q0-120 180-170", GREEN[3], 36).line("M-180-170Q0-120 180-170", GREEN[0], 24).save("stand")


ingredients()
kitchen()
tools()
freezer()
stand()
cone("icon")
cone("cone-white", toasted=False)
for number, line in enumerate((-480, -350, -215), 1):
    cone(f"cone-bite-{number}", bitten=line)
