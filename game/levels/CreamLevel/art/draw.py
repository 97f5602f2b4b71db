#!/usr/bin/env python3
"""Draws the chocolate cream, from its eight ingredients to three scoops in a coconut."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from cream.draw import ball, blob, bowl, chocolate, cubes, drop, frill, glass, liquid, outline, put, spiral, spots, tones, vessel
from tools.draw import CREAM, GREEN, STEEL, WHITE, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
ORANGE, HUSK, COCOA, TEAL = tones("#ff9838"), tones("#96603a"), tones("#9a5a36", "#2c1208"), tones("#22a79a")


def blossom(d, material=("#fff2b8", "#fffbe6", "#f7dc82", "#c9a13e")):
    for turn in range(0, 360, 72):
        put(d, 0, 0, lambda d: ball(d, 0, -30, 19, 28, material, 4), 1, turn)
    ball(d, 0, 0, 13, 13, ORANGE, 3)


def vanilla(d):
    blossom(d.line("M-54 44Q0 20 52-44M-40 56Q20 30 60-20", "#4d2c1c", 9))


def egg(d):
    ball(d.piece(outline(blob(0, 0, 56, 50, 5)), WHITE, -56, 56, 5), 2, 0, 26, 26, tones("#ffb81f"), 3)


def nut(d):
    d.piece("M0-30C30-18 36 26 0 28S-30-18 0-30Z", tones("#d98e45"), -28, 28, 5)
    d.fill("M-24 14Q0 2 24 14Q18 28 0 28T-24 14Z", "#f6dcae").gleam("M-12-10L-15 2", 5)


def nuts(d):
    for x, y, turn in ((0, -24, 0), (-27, 20, -30), (27, 22, 25)):
        put(d, x, y, nut, 1, turn)


def shell(d):
    """Half a coconut, 800 wide, with its cut at 0."""
    d.piece("M-390 0C-390 230-220 350 0 350S390 230 390 0Z", HUSK, -390, 390, 12)
    for x, y, turn in spots(46, 290, 86, 3, 0, 200):
        d.line(f"M{x} {y}q{-x // 30} 20 {-x // 12} 40", HUSK[1 if turn % 2 else 3], 7, 0.6)
    ball(d, 0, 0, 392, 128, HUSK, 12)
    ball(d, 0, -3, 368, 112, WHITE, 0).fill(oval(0, -3, 306, 80), "#e7dccb").fill(oval(14, 14, 270, 60), "#f7f0e4")


def flakes(d, places):
    for x, y, turn in places:
        put(d, x, y, lambda d: d.line("M-14 2Q0-7 14 2", "#c9ab8c", 11).line("M-14 0Q0-9 14 0", "#ffffff", 8), 1, turn)
    return d


def ingredients():
    vessel("carton", "#4aa3ee", "#ffffff", glass).save("milk")
    vessel("shaker", "#8a6fd0", "#4d2c1c", vanilla).save("vanilla")
    vessel("jug", "#f7839f", "#fff0c8", drop("#fff0c8"), "#ffd9e0").save("cream")
    vessel("jar", "#ffc22e", "#ffb81f", egg, "#bfe8f5").save("yolks")
    vessel("shaker", "#ee5a4e", "#ffffff", cubes, "#bfe8f5").save("sugar")
    vessel("bottle", "#7a4228", "#5a2e1a", chocolate, "#ffe3a1").save("cacao")
    vessel("bag", "#5fb454", "#d98e45", nuts).save("hazelnuts")
    vessel("tin", "#2f7fc4", "#ffffff", lambda d: put(d, 0, -16, shell, 0.15, -12), "#c9f0d8").save("coconut")


def tools():
    d = Drawing(360, 500)
    for half in (26, 62, 98):
        wire = f"M{-half // 5}-30C-20 30 {-half} 80 {-half} 150C{-half} 266 {half} 266 {half} 150C{half} 80 20 30 {half // 5}-30"
        d.line(wire, "#5c6f85", 17).line(wire, STEEL[1], 9)
    put(d, 0, 0, lambda d: d.grip(30, 236, 46, tones("#ee5a4e")), 1, 180).save("whisk")

    d = Drawing(360, 500)
    for x in (-62, 40):
        for wire in (f"M{x} 0V236", f"M{x} 100C{x - 64} 150 {x - 56} 236 {x} 236S{x + 64} 150 {x} 100"):
            d.line(wire, "#5c6f85", 17).line(wire, STEEL[1], 9)
    grip = "M-84-130C-84-250 130-250 130-130"
    d.line(grip, YELLOW[3], 46).line(grip, YELLOW[0], 34)
    d.piece("M-168-30C-168-130-110-150-40-150H120Q168-150 168-100V-10Q168 20 138 20H-130Q-168 20-168-30Z", tones("#ee5a4e"), -168, 168, 9)
    slab(d, 0, 4, 320, 38, 18, CREAM, 7).line("M76-104V-52M102-104V-52M128-104V-52", "#8f3428", 10)
    d.gleam("M-134-62Q-120-116-50-122", 12, 0.6).save("mixer")


def weighing():
    def petals(d):
        for x, y in ((-290, 96), (-150, 158), (0, 178), (150, 158), (290, 96)):
            put(d, x, y, lambda d: blossom(d, WHITE), 0.85 - abs(x) / 1500, x)
    bowl(ORANGE, tones("#f7c58c"), CREAM, petals).save("bowl")

    d = Drawing(860, 380).fill(oval(10, 150, 420, 38), "#4a2418", 0.2)
    d.piece("M-330-120H330Q360-120 370-90L404 110Q410 160 360 160H-360Q-410 160-404 110L-370-90Q-360-120-330-120Z", TEAL, -400, 400, 9)
    ball(d, 0, -104, 340, 76, STEEL, 8)
    slab(d, 0, 66, 380, 140, 30, CREAM, 6).fill(box(0, 66, 350, 112, 20), "#233f3e")
    ball(ball(d, -290, 70, 40, 40, YELLOW), 290, 70, 40, 40, ORANGE).gleam("M-366-20L-382 90", 10, 0.5)
    d.line(oval(122, 74, 15) + "M137 58V96Q135 114 111 108", "#8fe8c4", 7).save("scale")

    liquid("#fffdf6").save("mix-milk")
    liquid("#ffefc2", "#ffffff").save("mix-cream")
    d = liquid("#ffe29a", "#fff6dc")
    for x, y in ((-150, -30), (-20, -62), (-60, 30)):
        ball(d, x, y, 62, 42, tones("#ffb01f", "#c25a00"), 4).gleam(f"M{x - 36} {y - 8}q8-18 30-20", 8)
    d.save("mix-yolks")
    d = Drawing(760, 300)
    for x, y, turn in spots(110, 320, 116, 2):
        d.fill(oval(x, y, 4 + turn % 4, 3 + turn % 3), "#4d2c1c")
    d.save("mix-vanilla")
    d = Drawing(760, 300).piece("M30 50Q110-10 150-76Q170-96 190-76Q240 0 310 30Q190 110 30 50Z", WHITE, 30, 310, 4)
    for x, y, _ in spots(26, 76, 40, 4, 172, 14):
        d.fill(box(x, y, 8, 8, 2), "#c5d3e6")
    d.save("mix-sugar")
    liquid("#6e3a22", "#ffe9b8", 3.4).save("mix-cacao")
    d = Drawing(760, 300)
    for x, y, turn in spots(17, 290, 96, 5):
        put(d, x, y, nut, 1, turn)
    d.save("mix-nuts")
    flakes(Drawing(760, 300), spots(70, 300, 106, 6)).save("mix-coconut")
    for number, (color, streak, turns) in enumerate((("#74402a", "#f3d9a8", 5), ("#8a5030", "#c9966a", 4), ("#9a5a36", None, 3))):
        d = liquid(color, streak, turns)
        for x, y, turn in spots(14, 300, 104, 7 + number):
            put(d, x, y, nut, 0.7 - number * 0.15, turn)
        d.save(f"stirred-{number}")


def scoop(d, material=COCOA):
    """About 400 wide."""
    ball(d, 0, 0, 176, 164, material, 7)
    d.piece(outline(frill(0, 104, 176, 50)), material, -200, 200, 7).piece(oval(0, 30, 168, 78), material, -176, 176, 0)
    d.line("M-60-60q40-22 84-8M40 10q44-6 76-34M-110 40q30 22 70 20M-20 76q40 8 80-8", material[2], 8, 0.8)
    d.gleam("M-138-30Q-126-100-62-128", 15, 0.4)


def trays():
    def tray(name, top):
        d = Drawing(960, 640).fill(oval(14, 250, 450, 56), "#4a2418", 0.2)
        d.piece("M-446 30L-410 220Q-400 270-340 270H340Q400 270 410 220L446 30Z", ORANGE, -440, 440, 9)
        for x in (-280, -140, 0, 140, 280):
            put(d, x, 196, lambda d: blossom(d, WHITE), 0.75, x)
        slab(d, 0, -40, 920, 320, 90, CREAM, 9)
        slab(d, 0, -40, 856, 262, 66, tones("#8a5236"), 6)
        top(d)
        d.save(name)

    def frost(d):
        d.fill(box(0, -40, 856, 262, 66), "#dff2ff", 0.3).line("M-300-120l70 60 90-10 40 70M330 30l-90-50-20-70M-230-60l-30 80", "#eaf7ff", 6, 0.8)
        for x, y, turn in spots(24, 390, 106, 2, 0, -40):
            put(d, x, y, lambda d: d.gleam("M-14 0H14M-7-12L7 12M7-12L-7 12", 4, 0.85), 0.7 + turn / 500, turn)

    def soft(d):
        for x, y, turn in spots(13, 330, 74, 1, 0, -44):
            ball(d, x, y, 104, 58, COCOA, 5).line(spiral(88, 46, 1.8, turn, x, y), "#d9a87e", 10, 0.9)
        garnish(d)

    def garnish(d):
        for x, y, turn in spots(12, 370, 96, 5, 0, -44):
            put(d, x, y, nut, 0.7, turn)
        flakes(d, spots(30, 380, 104, 3, 0, -44))

    tray("tray-fresh", garnish)
    tray("tray-frozen", frost)
    tray("tray-soft", soft)


def sundae():
    """Its layers, each as a picture of its own, and the whole."""
    def wafers(d):
        def wafer(d):
            slab(d, 0, 0, 58, 440, 18, tones("#f3c77c"), 6)
            d.line("".join(f"M-24 {y}l48-30" for y in range(-160, 210, 56)), "#6e3a22", 14)
        put(put(d, 216, -150, wafer, 1, 20), 286, -90, wafer, 0.9, 33)

    def serving(x, y):
        def draw(d):
            put(d, x, y, scoop, 0.98)
            flakes(d, spots(14, 130, 90, x, x, y - 20))
            put(put(d, x + 70, y + 30, nut, 0.9, x + 20), x - 84, y - 10, nut, 0.8, y)
        return draw

    def topping(d):
        for y, half in ((-280, 104), (-330, 74), (-372, 40)):
            d.piece(outline(frill(0, y, half, half // 4, 8)), WHITE, -half, half + 30, 6)
        ball(d.line("M4-440Q10-500 56-520", GREEN[3], 9), 0, -424, 46, 44, tones("#e5304a"), 6).gleam("M-26-432q4-16 18-20", 8)

    def flower(d):
        for turn in (-100, -30):
            put(d, -290, 226, lambda d: d.piece("M0 0Q-56-80 0-160Q56-80 0 0Z", GREEN, -40, 40, 6), 1, turn)
        put(d, -290, 226, lambda d: blossom(d, tones("#ff7f9c")), 1.7)

    layers = {"shell": lambda d: put(d.fill(oval(10, 500, 330, 44), "#4a2418", 0.22), 0, 170, shell), "wafers": wafers,
              "scoop-top": serving(0, -130), "scoop-left": serving(-150, 70), "scoop-right": serving(150, 80),
              "topping": topping, "flower": flower}
    whole = Drawing(900, 1100)
    for name, draw in layers.items():
        draw(whole)
        layer = Drawing(900, 1100)
        draw(layer)
        layer.save(f"sundae-{name}")
    whole.save("icon")


def scenery():
    d = Drawing(1100, 420)
    ball(d, 0, 0, 350, 170, tones("#fbf0d2"), 8)
    for ring in range(1, 6):
        d.line(oval(0, 0, 62 * ring, 30 * ring), "#e2c88e", 7, 0.7)
    d.line(oval(0, 0, 334, 160), ORANGE[0], 12)
    d.save("mat-bare")
    put(d.fill(oval(-436, 130, 90, 22), "#4a2418", 0.2), -440, 50, shell, 0.25, -8)
    for x, y, draw, scale in ((430, 90, chocolate, 1.2), (480, -30, nut, 1), (410, -70, nut, 0.9), (-420, -110, vanilla, 1)):
        put(d, x, y, draw, scale, x)
    d.save("mat")
    Drawing(100, 100).fill(box(0, 0, 100, 100, 0), "#c8ecf2").save("chill")


ingredients()
tools()
weighing()
trays()
scenery()
sundae()
put(Drawing(440, 400), 0, 0, scoop).save("scoop")
