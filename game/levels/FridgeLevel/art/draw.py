#!/usr/bin/env python3
"""Draws the fridge and the shopping, in the manner of the hand tools. 50 units are one of the level."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import (BLUE, CORAL, CREAM, GREEN, PINK, STEEL, TEAL, WHITE, WOOD, YELLOW, Drawing, box, oval,
                        slab)

Drawing.folder = Path(__file__).parent
MINT = ("#5fcdb4", "#9be8d3", "#43b39c", "#2c8674")
RED = ("#ea4a4a", "#fa8478", "#cc3438", "#962429")
PLUM = ("#8a55c4", "#bb92e8", "#6b3ba6", "#4a2678")
ORANGE = ("#ff9a33", "#ffc474", "#ee7a1c", "#b85612")
FOREST = ("#3f9e55", "#74c876", "#2c8046", "#1f6035")
LIME = ("#b4dd7c", "#dcf3b0", "#8fc45c", "#5c913c")
FLESH = ("#fa5f6c", "#ff9494", "#e84558", "#b72f42")
CARAMEL = ("#a85a28", "#d68a48", "#86421c", "#633014")
GLASS = ("#dff3f7", "#ffffff", "#b9dde6", "#6f9fae")


def ball(d, x, y, r, material, edge=4):
    return d.piece(oval(x, y, r), material, x - r, x + r, edge).fill(oval(x - r * 0.38, y - r * 0.4, r * 0.2), "#ffffff", 0.6)


def strawberry(d, x, y):
    d.piece(f"M{x} {y + 19}c-26-14-24-36 0-34c24-2 26 20 0 34Z", RED, x - 18, x + 18, 4)
    d.fill(f"M{x - 13} {y - 17}l9 1 4-8 4 8 9-1-6 9-7-3-7 3Z", FOREST[0])
    d.fill("".join(oval(x + a, y + b, 1.6) for a, b in ((-8, -1), (0, 1), (8, -1), (-3, 9), (4, 9))), YELLOW[1])


def plate(d, y, half, material):
    d.piece(f"M{-half} {y}q8 20 {half * 0.45:g} 21h{half * 1.1:g}q{half * 0.45 - 8:g} -1 {half * 0.45:g} -21Z", material, -half, half, 4)
    d.piece(oval(0, y, half, 13), WHITE, -half, half, 4)


def cake(d):
    plate(d, 52, 78, PINK)
    d.piece("M-62-22V44a62 14 0 0 0 124 0V-22Z", WOOD, -62, 62, 4).line("M-58 26q58 20 116 0", CREAM[1], 9)
    d.line("M-58 33q58 20 116 0", RED[0], 4)
    d.piece("M-65-22a65 18 0 0 1 130 0V2q-8 16-18 2q-10 26-24 6q-12 16-22 2q-14 24-26 0q-12 12-20-6q-14 14-20-4Z", PINK, -65, 65, 4)
    d.fill(oval(0, -23, 57, 12), PINK[1])
    for x in (-44, -16, 16, 44):
        ball(d, x, -25 if abs(x) > 20 else -19, 10, WHITE, 2)
    strawberry(d, 0, -48)


def eggs(d):
    for x, y, material in ((-32, -10, CREAM), (18, -10, WOOD), (52, -2, CREAM), (-52, 2, WOOD), (-2, 2, CREAM)):
        d.piece(f"M{x} {y - 36}c16 0 24 26 24 40c0 30-48 30-48 0c0-14 8-40 24-40Z", material, x - 24, x + 24, 4)
        d.gleam(f"M{x - 13} {y - 8}q2-12 8-17", 5)
    d.piece("M-78 16H78L70 42q-2 6-10 6H40l-12-12-10 12h-36l-10-12-12 12h-20q-8 0-10-6Z", TEAL, -78, 78, 4)
    slab(d, 0, 17, 160, 13, 6, TEAL, 4).gleam("M-70 15H-20", 3)


def jam(d):
    d.piece("M-34-40H34Q52-30 52-8V48Q52 68 32 68H-32Q-52 68-52 48V-8Q-52-30-34-40Z", RED, -52, 52, 5)
    d.piece("M-38-66H38L42-46 58-26Q44-18 34-28Q18-14 2-28Q-16-14-32-28Q-44-18-58-26L-42-46Z", WHITE, -58, 58, 4)
    d.line("M-24-62l-6 28M-8-62l-2 36M8-62l2 36M24-62l6 28M-36-57H36M-45-35H45", CORAL[1], 6, 0.75).line("M-42-46H42", WOOD[3], 4)
    d.piece(oval(0, 24, 36, 30), CREAM, -36, 36, 0).gleam("M-43-6V30", 5, 0.55)
    strawberry(d, 0, 25)


def cheese(d):
    d.piece("M-74 0L30-50Q68-44 74-14V46L-74 52V34a9 9 0 0 0 0-18Z", YELLOW, -74, 74, 5)
    d.fill("M-74 0L30-50Q68-44 74-14Z", YELLOW[1])
    for x, y, rx, ry in ((-36, 24, 11, 11), (6, 12, 8, 8), (42, 18, 15, 15), (4, 38, 7, 7), (22, -28, 13, 6), (-14, -15, 8, 4)):
        d.fill(oval(x, y, rx, ry), "#dc961c").fill(oval(x + 2, y + 2, rx * 0.75, ry * 0.7), YELLOW[2])


def fish(d):
    plate(d, 30, 80, CORAL)
    d.piece("M-22-24Q-4-56 28-44L22-14ZM40 0L76-32Q70-2 78 26Z", TEAL, -22, 78, 4)
    d.piece("M-76 4C-50-44 20-40 52 0C20 40-48 44-76 4Z", BLUE, -76, 52, 4)
    d.fill("M-72 8Q-10 22 48 3C18 38-46 42-72 8Z", "#e6f5ff").line("M-40-18q12 18 0 40", BLUE[3], 3)
    d.line("M-14-18q8 7 0 14M2-18q8 7 0 14M18-12q8 7 0 14", BLUE[1], 3).fill("M-28 4q22-4 24 14q-16 4-24-14Z", TEAL[2])
    d.fill(oval(-54, -3, 6), "#ffffff").fill(oval(-54, -3, 3.5), "#37405a")
    d.piece("M10 36a20 20 0 0 1 40 0Z", YELLOW, 10, 50, 3).line("M30 34V21M30 34l-10-8M30 34l10-8", YELLOW[1], 3)


def pudding(d):
    plate(d, 48, 66, BLUE)
    d.piece("M-34-18H34L50 42Q0 64-50 42Z", YELLOW, -50, 50, 4).line("M-22 12l-6 34M0 16v34M22 12l6 34", YELLOW[2], 3)
    d.piece("M-35-18a35 11 0 0 1 70 0l5 20q-8 12-14-2q-8 24-18 4q-12 10-20-2q-8 18-16 0q-8 6-12-2Z", CARAMEL, -40, 40, 3)
    d.piece("M-20-20q-6-14 8-16q0-10 12-10t12 10q14 2 8 16q-20 8-40 0Z", WHITE, -22, 22, 3).gleam("M-29-12l-2 10", 4, 0.5)
    ball(d.line("M2-56q2-8 12-11", FOREST[2], 3), 0, -49, 11, RED)


def carrots(d):
    def carrot(d):
        d.piece("M0-32C-26-50-22-74-12-70Q-6-62-4-54C-10-84 12-84 5-54Q10-68 17-68C28-64 18-44 0-32Z", GREEN, -22, 22, 4)
        d.piece("M-20-26Q0-46 20-26C22 0 10 56 3 74Q0 80-3 74C-10 56-22 0-20-26Z", ORANGE, -20, 20, 4)
        d.line("M-18-8h12M6 10h10M-12 28h10M2 46h6", ORANGE[3], 3, 0.6)
    for angle, y in ((-27, 4), (27, 4), (0, 0)):
        d.group(f"translate(0 {y}) rotate({angle} 0 62)", carrot)


def broccoli(d):
    d.piece("M-44 0H44Q18 30 22 68Q0 78-22 68Q-18 30-44 0Z", LIME, -34, 34, 4).line("M-14 18L-4 44M16 18L6 40", LIME[3], 3)
    for x, y, r in ((-28, -38, 27), (26, -40, 28), (0, -48, 25), (-48, -8, 25), (48, -8, 25), (-18, -8, 26), (18, -10, 26)):
        d.piece(oval(x, y, r), FOREST, x - r, x + r, 4)
        d.fill(oval(x - 9, y - 8, 4) + oval(x + 3, y - 13, 3) + oval(x + 1, y, 3), LIME[0], 0.7)


def grapes(d):
    d.line("M0-44Q-2-64-14-72", WOOD[3], 7).piece("M0-52Q20-82 58-62Q42-34 0-52Z", GREEN, 0, 58, 4)
    for y, xs in ((58, (0,)), (32, (-16, 16)), (-26, (-42, 42, -14, 14)), (3, (-32, 32, 0))):
        for x in xs:
            ball(d, x, y, 18, PLUM)


def milk(d):
    slab(d, 0, -96, 76, 16, 3, BLUE, 4)
    d.piece("M-38-90H38L48-54V98Q48 104 42 104H-42Q-48 104-48 98V-54Z", WHITE, -48, 48, 5)
    d.piece("M-38-90H38L48-54H-48Z", BLUE, -48, 48, 3).piece("M-48 54q24-18 48 0t48 0V104H-48Z", BLUE, -48, 48, 0)
    ball(d, 0, -72, 11, WHITE, 3)
    d.piece("M0-38C10-18 24-6 24 10a24 24 0 0 1-48 0C-24-6-10-18 0-38Z", BLUE, -24, 24, 0).gleam("M-13 8q0 12 10 15", 5)


def juice(d):
    d.piece("M-18-90H18V-62C18-44 46-40 46-10V88Q46 106 28 106H-28Q-46 106-46 88V-10C-46-40-18-44-18-62Z", ORANGE, -46, 46, 5)
    slab(d, 0, -94, 46, 24, 6, GREEN, 4)
    slab(d, 0, 26, 92, 68, 3, CREAM, 0).gleam("M-34-16Q-30-34-14-44", 6)
    d.fill(oval(0, 26, 27), ORANGE[2]).fill(oval(0, 26, 22), ORANGE[1]).line("M-20 26h40M-10 9l20 34M10 9l-20 34", CREAM[1], 3)


def ketchup(d):
    d.piece("M-4-104H4L12-70H-12Z", CREAM, -12, 12, 4)
    d.piece("M-22-56H22C34-20 44 10 44 60Q44 104 24 104H-24Q-44 104-44 60C-44 10-34-20-22-56Z", RED, -44, 44, 5)
    slab(d, 0, -62, 50, 22, 6, CREAM, 4).piece(oval(0, 30, 30, 36), CREAM, -30, 30, 0).gleam("M-19-36Q-28-14-32 4", 6, 0.55)
    ball(d, 0, 33, 19, RED, 0).fill("M-14 14l10 1 4-8 4 8 10-1-7 9-7-3-7 3Z", FOREST[0])


def pickles(d):
    slab(d, 0, 12, 104, 138, 24, GLASS)
    d.fill(box(0, 20, 94, 112, 20), "#d9e89a")
    for x, y, angle in ((-26, 22, -5), (27, 24, 6), (0, 16, 3)):
        d.group(f"translate({x} {y}) rotate({angle})", lambda d: slab(d, 0, 0, 28, 98, 14, FOREST, 3).fill(
            "".join(oval(5 * (-1) ** i, i * 15, 2.5) for i in range(-2, 3)), LIME[0]))
    slab(d, 0, -66, 90, 26, 7, YELLOW, 4).line("M-28-72v12M-14-72v12M0-72v12M14-72v12M28-72v12", YELLOW[2], 4)
    d.gleam("M-42-30V30", 6)


def seeds(d, places):
    d.fill("".join(f"M{x} {y - 6}c7 8 4 12 0 12s-7-4 0-12Z" for x, y in places), "#4a2c2c")


def melon(d):
    d.line("M0-68q0-12 14-12", WOOD[3], 6).piece(oval(0, 4, 92, 74), GREEN, -92, 92, 5)
    for x in (-74, -40, 0, 40, 74):
        d.line(f"M{x * 0.2:g} -64L{x * 0.66 - 4:g} -44 {x * 0.8 + 4:g} -28 {x - 4} -8 {x + 4} 12 {x * 0.88 - 4:g} 32 "
               f"{x * 0.66 + 4:g} 50 {x * 0.2:g} 72", FOREST[2], 10)
    d.gleam("M-70-18Q-60-46-30-56", 8, 0.55)


HALF = "M-88-30C-90 92 90 92 88-30Z"
WEDGE = "M0-74L78 42Q0 102-78 42Z"


def half(d):
    d.piece(HALF, GREEN, -88, 88, 5)
    d.line("M-68-4l10 16 2 12 16 20M-32 6l8 14-2 14 10 18M6 8l-4 16 6 12-4 18M42 4l-8 16 2 12-12 18M72-6l-10 18-2 10-12 18", FOREST[2], 9)
    d.piece(oval(0, -28, 88, 34), LIME, -88, 88, 4).piece(oval(0, -28, 77, 27), FLESH, -77, 77, 0)
    seeds(d, ((-48, -28), (-24, -39), (-20, -17), (6, -41), (12, -16), (34, -37), (50, -25)))


def wedge(d):
    d.piece(WEDGE, FOREST, -78, 78, 5).piece("M0-74L71 32Q0 87-71 32Z", LIME, -71, 71, 0)
    d.piece("M0-74L65 23Q0 73-65 23Z", FLESH, -65, 65, 0).gleam("M-5-50L-30-12", 5, 0.5)
    seeds(d, ((2, -22), (-14, 2), (18, 2), (-32, 22), (0, 26), (32, 22)))


def can(d, x, y, material):
    slab(d, x, y, 44, 88, 9, STEEL, 4)
    slab(d, x, y, 48, 72, 6, material, 4).fill(oval(x, y, 14), CREAM[1]).fill(oval(x, y, 8), material[2])
    d.gleam(f"M{x - 17} {y - 28}v14", 4)


def fridge(d):
    d.fill(oval(8, 436, 340, 24), "#3c4a5a", 0.2)
    for x in (-230, 230):
        slab(d, x, 424, 56, 36, 10, STEEL)
    for side in (-1, 1):
        d.group(f"scale({side} 1)", door)
    slab(d, 0, -24, 596, 892, 44, MINT, 7).gleam("M-280-400Q-280-454-226-456H-120", 7, 0.55)
    slab(d, 0, -36, 556, 820, 24, WHITE, 4)
    d.lines.append('<linearGradient id="cold" x1="0%" y1="0%" x2="0%" y2="100%"><stop offset="0" stop-color="#a9dcf3"/>'
                   '<stop offset="1" stop-color="#7dbbe2"/></linearGradient>')
    d.fill(box(0, -36, 532, 796, 16), "url(#cold)")
    d.fill("M-266-420l30 16V330l-30 24ZM266-420l-30 16V330l30 24Z", "#4f8fc0", 0.25)
    d.fill("M-50-430H50L230-256H-230Z", "#fffbe0", 0.25).piece("M-52-434H52q0 18-20 18h-64q-20 0-20-18Z", YELLOW, 0, 300, 0)
    for y in (-245, -55, 135):
        d.fill(f"M-236 {y - 20}H236L266 {y + 4}H-266Z", "#e6f7ff", 0.8).fill(box(0, y + 24, 532, 16, 2), "#3f7fb0", 0.2)
        slab(d, 0, y + 10, 536, 13, 5, WHITE, 3)
    d.fill("M-236 316H236L266 356H-266Z", "#e6f7ff", 0.8).line("M-90 398H90", MINT[3], 7, 0.6)
    can(d, 0, 86, PLUM)


def door(d):
    d.piece("M292-452L444-478Q472-480 472-452V408Q472 436 444 434L292 404Z", MINT, 200, 480, 7)
    d.piece("M308-434L440-456Q454-457 454-442V398Q454 413 440 412L308 388Z", WHITE, 300, 460, 3)
    d.fill("M316-426L446-446V402L316 380Z", "#93cbea").fill("M316-426l14-2V382l-14-2Z", "#4f8fc0", 0.25)
    for y in (-165, 115, 365):
        d.fill(box(381, y + 2, 132, 20, 4), "#e6f7ff", 0.8)
    for x, y, material in ((354, 316, CORAL), (408, 316, YELLOW), (381, 228, PINK)):
        can(d, x, y, material)


def rails(d):
    """The glass before the vegetables and the bottles."""
    def pane(x, y, width, height):
        d.fill(box(x, y, width, height, 8), "#eefaff", 0.5).line(box(x, y, width, height, 8), "#ffffff", 4)
        slab(d, x, y - height / 2, width + 6, 10, 5, WHITE, 3)
    pane(0, 332, 528, 56)
    slab(d, 0, 330, 110, 14, 7, STEEL, 3)
    for x in (-381, 381):
        for y in (-165, 115, 365):
            pane(x, y - 6, 138, 40)


def table(d):
    d.fill(box(0, 0, 1600, 840, 1), "#e3f1e2")
    for x in range(-760, 800, 80):
        d.fill(f"M{x * 0.8 - 16:g} -420h32L{x + 20} 420h-40Z", "#6fc0ae", 0.2)
    for row in range(12):
        d.fill(box(0, -385 + row * 52 + row * row * 1.6, 1600, 22 + row * 2, 1), "#6fc0ae", 0.2)
    d.fill(box(0, -414, 1600, 12, 1), "#ffffff").fill(box(0, -418, 1600, 4, 1), "#c98f80")


# Each with its picture's size and its place in the fridge; the template has the same numbers in its own units.
SHOPPING = [
    (cake, 164, 152, -174, -322), (eggs, 168, 104, 4, -298), (jam, 124, 144, 180, -320),
    (cheese, 156, 112, -176, -112), (fish, 168, 108, 2, -110), (pudding, 140, 144, 180, -128),
    (carrots, 160, 164, -172, 260), (broccoli, 154, 156, 4, 260), (grapes, 128, 160, 176, 256),
    (milk, 104, 216, -381, -270), (juice, 100, 220, 381, -272), (ketchup, 96, 216, -381, 10),
    (pickles, 112, 168, 381, 34), (half, 184, 132, -150, 68), (wedge, 164, 156, 150, 58)]

for thing, width, height, *_ in [*SHOPPING, (melon, 192, 168), (fridge, 960, 980), (rails, 960, 980),
                                (table, 1600, 840)]:
    d = Drawing(width, height)
    thing(d)
    d.save(thing.__name__)

# The bright edge of a piece that isn't in its place yet. It is wider than the piece by 28.
for name, outline, width, height in (("half", HALF + oval(0, -28, 88, 34), 184, 132), ("wedge", WEDGE, 164, 156)):
    Drawing(width + 28, height + 28).line(outline, "#c98f80", 26, 0.6).line(outline, "#ffffff", 20).save(f"{name}-edge")

d = Drawing(960, 980)
fridge(d)
for thing, _, _, x, y in SHOPPING:
    d.group(f"translate({x} {y})", thing)
rails(d)
d.save("icon")
