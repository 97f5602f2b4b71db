#!/usr/bin/env python3
"""Draws the jam's kitchen, the cake layer by layer, and its ornaments. 100 units are one of the template."""
import math
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import STEEL, WOOD, Drawing, box, oval
from tools.food import ball, bowl, mat, plate, pool, put, strewn, tones

Drawing.folder = Path(__file__).parent
POT, SURFACE, CAKE = (1060, 720), -72, (1000, 1000)
RED, JAM, GOLD, FIR, CREAM, SPONGE = "#ee3f4c", "#d42645", "#ffcb45", "#45b262", "#fffaf0", "#96593a"
RX, RY = 385, 100  # of the cake


def berry(d, leaves=True):
    d.piece("M0-92C44-92 84-10 80 36C76 84 30 88 0 88S-76 84-80 36C-84-10-44-92 0-92Z", tones(RED), -80, 80, 6)
    for x, y, _, _ in strewn(15, 52, 62, 1):
        d.fill(oval(x, y + 12, 4, 6), "#ffe9a8")
    d.gleam("M-48-10Q-38-52-16-68", 10, 0.6)
    if leaves:
        d.piece("M-66 78L-34 64L-30 44L0 62L30 44L34 64L66 78L26 88L0 102L-26 88Z", tones(FIR), -66, 66, 5)
    return d


def half(d):
    outline = "M0-92C44-92 84-10 80 36C76 84 30 88 0 88S-76 84-80 36C-84-10-44-92 0-92Z"
    d.piece(outline, tones(RED), -140, 140, 6)
    put(d, 0, 6, lambda d: d.fill(outline, "#ff8f8c"), 0.78)
    for x, y in ((50, 50), (56, 14), (42, -22), (24, -52)):
        d.line(f"M{-x} {y}L0 {y * 0.5 + 22}L{x} {y}", "#ffd9d0", 5)
    return d.fill("M0-46C22-10 28 50 0 78C-28 50-22-10 0-46Z", "#fff0e6")


def lemon(d):
    d.piece("M-128-20C-128 70-60 104-18 108Q0 132 18 108C60 104 128 70 128-20Z", tones("#ffd92e"), -128, 128, 6)
    d.piece(oval(0, -20, 128, 76), tones("#ffe566"), -128, 300, 5).fill(oval(0, -20, 116, 66), "#fffbe0").fill(oval(0, -20, 104, 57), "#ffe14d")
    for i in range(8):
        d.line(f"M0-20l{104 * math.cos(i * math.tau / 8 + 0.3):.0f} {57 * math.sin(i * math.tau / 8 + 0.3):.0f}", "#fffbe0", 6)
    return d


def berries(d, count, y, rx, ry, scale, leaves=False):
    for x, dy, angle, _ in strewn(count, rx, ry, 2):
        put(d, x, y + dy, lambda d: berry(d, leaves), scale, angle + (180 if leaves else 0))
    return d


def flake(d, color="#ffffff"):
    for angle in range(0, 360, 60):
        put(d, 0, 0, lambda d: d.line("M0 0V-34M-10-28L0-19L10-28", color, 5), 1, angle)


def kitchen():
    d = Drawing(1000, 620).fill(oval(10, 270, 480, 36), "#302030", 0.2)
    d.piece(box(0, 150, 940, 260, 50), tones("#f6efe2"), -600, 600)
    d.piece("M-370-270H370Q410-270 420-230L470 30Q474 70 430 70H-430Q-474 70-470 30L-420-230Q-410-270-370-270Z", tones("#4a5068"), -700, 700)
    d.line(oval(0, -95, 385, 135), "#7d85a0", 10).fill(box(-170, 172, 330, 140, 30), "#343a50")
    put(d, -400, 172, lambda d: flake(d, "#e0a9a0"))
    d.save("stove")
    Drawing(1000, 620).line(oval(0, -95, 385, 135), "#ff6a3c", 46, 0.4).line(oval(0, -95, 385, 135), "#ffab4d", 16).save("stove-hot")
    for name, color in (("button", RED), ("button-on", "#5fd66e")):
        d = ball(Drawing(200, 200).piece(oval(0, 0, 92), STEEL, -92, 92), 0, 0, 74, 74, color)
        d.gleam("M-22-26A36 36 0 1 0 22-26M0-42V0", 11, 1).save(name)

    d = Drawing(*POT)
    for side in (-1, 1):
        d.piece(box(side * 450, -20, 140, 64, 30), tones(GOLD), side * 450 - 70, side * 450 + 70)
    bowl(d, -105, 425, 200, 325, "#2f9a68", "#f3e8d6", "#fff6e6", 0.85)
    for i in range(-2, 3):
        put(d, i * 150, 215 - i * i * 19, flake, 1.2 - abs(i) * 0.12)
    d.line(oval(0, -40, 290, 105), "#dcc9ac", 6).save("pot")
    pool(Drawing(*POT), -44, 305, 112, "#ffe873").gleam("M-220-70Q-160-120-60-130", 10).save("juice")
    berries(Drawing(*POT), 20, -84, 290, 100, 0.66).save("pot-berries")
    d = berries(pool(Drawing(*POT), SURFACE, 366, 148, JAM), 9, SURFACE, 280, 96, 0.36).fill(oval(0, SURFACE, 350, 138), JAM, 0.5)
    for x, y, _, i in strewn(13, 310, 112, 5):
        ball(d, x, y + SURFACE, 14 + i % 3 * 7, 11 + i % 3 * 5, "#f0566a")
    d.gleam("M-290-100Q-220-176-90-190", 11, 0.5).save("pot-jam")

    lemon(Drawing(280, 270)).save("lemon")
    plate(Drawing(460, 280), -6, 222, 118, RED).save("plate")
    berries(plate(Drawing(480, 340), 36, 232, 116, GOLD), 11, -8, 140, 66, 0.6, True).save("berry-plate")
    plate(Drawing(480, 340), 36, 232, 116, GOLD).save("berry-plate-empty")
    berries(Drawing(320, 340), 6, 0, 90, 110, 0.6).save("berries-falling")
    berry(Drawing(180, 220)).save("berry")
    half(Drawing(180, 200)).save("berry-half")
    d = mat(Drawing(1100, 560), "#3d5a94", "#f3ead6")
    for i in range(17):
        put(d, (i - 8) * 55, (-170, 0, 165)[i % 3], lambda d: flake(d, "#5f7cb5"), 1.1 + i % 2 * 0.4, i * 20)
    d.save("mat")


def band(top, bottom, rx=RX):
    return f"M{-rx} {top}V{bottom}A{rx} {RY} 0 0 0 {rx} {bottom}V{top}A{rx} {RY} 0 0 1 {-rx} {top}Z"


def edge(x, rx=RX):
    return RY * math.sqrt(max(0, 1 - (x / rx) ** 2))


def icing(d, y, color, drips):
    """It covers a layer's top, and runs down its side."""
    path = f"M{-RX} {y}A{RX} {RY} 0 0 1 {RX} {y}v14"
    for i in range(12):
        start, end = RX - i * RX / 6, RX - (i + 1) * RX / 6
        low = drips * (1.2, 0.6, 1)[i % 3] + 14
        path += f"C{start:.0f} {y + edge(start) + low:.0f} {end:.0f} {y + edge(end) + low:.0f} {end:.0f} {y + edge(end) + 14:.0f}"
    d.piece(path + "Z", tones(color), -RX * 1.5, RX * 2, 4).fill(oval(-30, y - 8, RX * 0.72, RY * 0.62), tones(color)[1], 0.35)
    return d.gleam(f"M-310 {y + 10}Q-250 {y + 62} -130 {y + 76}", 9, 0.55)


def sponge(d):
    d.piece(band(-45, 45), tones(SPONGE), -RX, RX, 5).piece(oval(0, -45, RX, RY), tones("#b5744a"), -RX * 2, RX * 2, 5)
    for x, y, _, i in strewn(46, 350, 84, 1):
        d.fill(oval(x, y - 45, 7, 4), SPONGE, 0.7).fill(oval(x, round(edge(x) + i * 23 % 60 - 30), 6, 4), "#633620", 0.6)
    return d


def stand(d):
    d.fill(oval(10, 428, 270, 50), "#302030", 0.2).piece("M-70 280C-60 370-120 380-210 405A210 48 0 0 0 210 405C120 380 60 370 70 280Z", tones(GOLD), -210, 210)
    plate(d, 205, 485, 135, GOLD)
    return d.fill(f"M-395-70A395 {RY} 0 0 1 395-70V195A395 {RY} 0 0 0-395 195Z", "#dff1fb", 0.4).line(f"M-395-70A395 {RY} 0 0 1 395-70", "#ffffff", 6, 0.8)


def glass(d):
    d.fill(band(-70, 195, 395), "#dff1fb", 0.12).line(band(-70, 195, 395), "#eaf7ff", 6, 0.85)
    return d.gleam("M-350 10V190", 14, 0.45).gleam("M-322 30V110", 6, 0.45)


def filling(d):
    d.piece(band(-70, 96), tones(CREAM), -RX * 1.5, RX * 1.8, 4)
    return pool(d, -70, RX, RY, CREAM).line("M-270-70C-250-150 260-150 270-72S-170 0-170-68S150-110 150-70S-50-40-50-70", "#efdfc6", 9)


def cone(d):
    d.piece("M0-200Q8-200 14-184L128 170Q0 222-128 170L-14-184Q-8-200 0-200Z", tones("#eeb866"), -128, 128, 6)
    for y in range(-130, 130, 48):
        near, far = (y + 215) * 0.31, (y + 270) * 0.31
        d.line(f"M{-near:.0f} {y}L{far:.0f} {y + 55}M{near:.0f} {y}L{-far:.0f} {y + 55}", "#bf8238", 5)
    return d


def tree(d):
    for y, reach, count in ((170, 205, 6), (85, 168, 5), (0, 130, 4), (-80, 92, 3), (-150, 54, 2)):
        path = f"M{-reach * 0.35:.0f} {y - 100}H{reach * 0.35:.0f}Q{reach * 0.6:.0f} {y - 30} {reach} {y}" if count > 2 else f"M0 {y - 78}Q20 {y - 30} {reach} {y}"
        for i in range(count):
            end = reach - (i + 1) * 2 * reach / count
            path += f"Q{end + reach / count:.0f} {y + 62 - abs(end + reach / count) * 0.14:.0f} {end:.0f} {y + (reach - abs(end)) * 0.12:.0f}"
        d.piece(path + f"Q{-reach * 0.6:.0f} {y - 30} {-reach * 0.35 if count > 2 else 0:.0f} {y - (100 if count > 2 else 78)}Z", tones(FIR), -reach, reach, 5)
        for i in range(count):
            x = reach - (i + 0.5) * 2 * reach / count
            d.line(f"M{x * 0.6:.0f} {y - 44}Q{x * 0.8:.0f} {y - 10} {x:.0f} {y + 12}", "#a5e6a0", 7, 0.7)
    return d


def star(d):
    points = "L".join(f"{(92, 46)[i % 2] * math.sin(i * math.pi / 5):.0f} {6 - (92, 46)[i % 2] * math.cos(i * math.pi / 5):.0f}" for i in range(10))
    d.piece(f"M{points}Z", tones(GOLD), -90, 90, 9).gleam("M-52-14L-20-20L-4-52", 8)


def baubles(color):
    def draw(d):
        for x, y in ((0, -44), (-46, 38), (46, 38)):
            ball(d, x, y, 42, 42, color)
    return draw


def cane(d):
    hook = "M22 92V-46C22-102-48-102-48-46"
    d.line(hook, "#a8323a", 38).line(hook, "#ffffff", 30)
    d.line("M12 80l20-10M12 44l20-10M12 8l20-10M12-28l20-10M4-66l14-16M-22-76l-6-20M-38-52l-20-6", RED, 13)


def gingerbread(d):
    limbs = "M-58-8H58M0-20V30M-34 76L0 20L34 76"
    d.line(limbs, "#7f4722", 48).fill(oval(0, -56, 43), "#7f4722").line(limbs, "#d8924a", 40).fill(oval(0, -56, 39), "#d8924a")
    d.gleam("M-56-22v28M56-22v28M-44 60l26 16M44 60l-26 16", 6, 1)
    d.fill(oval(-13, -64, 5) + oval(13, -64, 5), "#4a2a18").fill(oval(0, 0, 8), RED).fill(oval(0, 24, 8), FIR)


def holly(d):
    for angle in (-62, 62):
        put(d, 0, 20, lambda d: d.piece("M0 0Q-16-14-36-18Q-22-40-38-62Q-12-70 0-104Q12-70 38-62Q22-40 36-18Q16-14 0 0Z", tones("#2f9a58"), -38, 38, 5).line("M0-8V-84", "#a5e6a0", 4), 1, angle)
    for x, y in ((0, -2), (-22, 32), (22, 32)):
        ball(d, x, y, 23, 23, RED)


def hung(color, places):
    def draw(d):
        for x, y in places:
            ball(d, x, y, 24, 24, color)
    return draw


RED_BAUBLES = hung(RED, ((22, -100), (-62, -6), (76, 76), (-128, 160), (30, 182)))
GOLD_BAUBLES = hung(GOLD, ((-30, -76), (48, 2), (-30, 92), (134, 160), (-52, 184)))


def bag(color):
    d = Drawing(220, 480).piece("M-12-228H12L30-160H-30Z", STEEL, -30, 30, 5)
    d.piece("M0 150L-50 226Q0 240 50 226Z", tones(color), -50, 50, 5)
    d.piece("M-30-164H30C60-70 100 20 98 80C96 140 40 160 0 168C-40 160-96 140-98 80C-100 20-60-70-30-164Z", tones(color), -98, 98, 6)
    return d.gleam("M-26-100Q-66 10-68 80", 12, 0.6).piece(box(0, 168, 70, 26, 12), tones(RED), -35, 35, 4)


def cake():
    for name, size, draw in (("stand", CAKE, stand), ("glass", CAKE, glass), ("sponge", (800, 310), sponge), ("cone", (280, 440), cone),
                             ("jam", (800, 340), lambda d: icing(d, 0, JAM, 26)), ("snow", (800, 380), lambda d: icing(d, 0, CREAM, 52)),
                             ("filling", (800, 420), filling), ("tree", (440, 480), tree),
                             ("hung-Red", (440, 480), RED_BAUBLES), ("hung-Gold", (440, 480), GOLD_BAUBLES)):
        put(Drawing(*size), 0, 0, draw).save(name)
    for name, draw in (("Star", star), ("Red", baubles(RED)), ("Gold", baubles(GOLD)), ("Cane", cane), ("Man", gingerbread), ("Holly", holly)):
        put(Drawing(220, 220), 0, 0, draw).save(f"ornament-{name}")
    bag(CREAM).save("bag-white")
    bag("#6fd07c").save("bag-green")
    d = Drawing(180, 480).piece("M-10-230H10L20-140H-20Z", tones(CREAM), -20, 20, 5).piece("M-72-90Q-66-150 0-152Q66-150 72-90Z", STEEL, -72, 72, 5)
    d.piece(box(0, 66, 150, 324, 20), tones("#7cc8f0"), -75, 75).fill(box(0, 60, 146, 130, 4), "#ffffff").gleam("M-52-70V200", 10, 0.5)
    put(d, 0, 60, lambda d: flake(d, "#4aa0dc"), 1.5).save("sprayer")
    d = Drawing(90, 440).piece(box(0, 0, 34, 420, 16), WOOD, -17, 17, 6)
    d.piece(box(0, -140, 40, 140, 18), tones(RED), -20, 20, 5).gleam("M-18-170l36-12M-18-130l36-12M-18-92l36-12", 8, 1).save("chopstick")


def gap(d):
    """Where a slice is missing: two cut faces, and the stand between them."""
    x, y, left, right = 104, -146, 18, 214
    d.fill(f"M{x} {y + 354}L{left} {197 + edge(left):.0f}A{RX} {RY} 0 0 0 {right} {197 + edge(right):.0f}Z", "#fff8ee")
    for rim, shade in ((left, 0.24), (right, 0.06)):
        def face(top, bottom):
            return f"M{x} {y + top}L{rim} {edge(rim) - 160 + top:.0f}v{bottom - top}L{x} {y + bottom}Z"

        for top, color in ((0, CREAM), (26, "#b5744a"), (96, CREAM), (250, JAM), (282, "#b5744a")):
            d.fill(face(top, 356), color)
        d.fill(face(0, 356), "#4a2418", shade).line(face(0, 356), "#7a4a30", 4, 0.5)
    d.fill(oval(96, 262, 9, 5) + oval(140, 268, 7, 4) + oval(112, 240, 6, 4), SPONGE)


def table():
    d = Drawing(1800, 1500).fill(box(0, 0, 1800, 1500, 0), "#c2434f")
    for i in range(-7, 8):
        for color, width, alpha, at in (("#1f5a44", 70, 0.28, i * 220), ("#ffd98a", 6, 0.4, i * 220 + 110)):
            d.line(f"M{at * 0.75:.0f}-750L{at * 1.2:.0f} 750M-900 {at}H900", color, width, alpha)
    for i in range(-15, 16):
        d.fill(oval(i * 60, -716, 32), "#fff3e0")
    d.fill(box(0, -732, 1800, 36, 0), "#fff3e0").save("table")
    d = Drawing(260, 300).fill(oval(6, 128, 122, 20), "#302030", 0.25).piece(box(0, 50, 200, 160, 14), tones("#5b8fd9"), -100, 100, 5)
    d.piece(box(0, -34, 228, 56, 14), tones("#5b8fd9"), -114, 200, 5).fill(box(0, 34, 40, 192, 2), GOLD)
    d.piece("M0-62C-40-150-120-90-60-64ZM0-62C40-150 120-90 60-64Z", tones(GOLD), -90, 90, 5)
    ball(d, 0, -68, 18, 16, GOLD).save("present")


def icon():
    """All of it, as the template lays it out."""
    def whole(d, is_cut=False):
        stand(d)
        put(d, 0, 150, sponge)
        icing(d, 105, JAM, 26)
        filling(d)
        for x, y in ((-285, 70), (-100, 102), (100, 102), (285, 70)):
            put(d, x, y, half, 0.85)
        glass(d)
        put(d, 0, -115, sponge)
        icing(d, -160, CREAM, 52)
        if is_cut:
            gap(d)
        for draw in (tree, RED_BAUBLES, GOLD_BAUBLES):
            put(d, 0, -375, draw)
        put(d, 0, -630, star, 0.8)
        put(d, -262, -290, cane, 1, -10)
        put(d, 268, -280, gingerbread, 0.95, 8)
        for x, y in ((-310, -185), (310, -185), (-175, -140), (175, -140))[:3 if is_cut else 4]:
            put(d, x, y, berry, 0.64)
        put(d, -40 if is_cut else 0, -100, holly, 0.9)

    put(Drawing(1000, 1220), 0, 120, whole).save("icon")
    put(Drawing(1000, 1220), 0, 120, lambda d: whole(d, True)).save("cut")
    d = Drawing(240, 200).piece(box(0, 20, 190, 140, 14), tones(SPONGE), -95, 95, 5).fill(box(0, 14, 190, 46, 2), CREAM).fill(box(0, 42, 190, 14, 2), JAM)
    put(d.piece(box(0, -48, 200, 30, 14), tones(CREAM), -100, 200, 4), 30, -60, berry, 0.38).save("bite")


def hat():
    d = Drawing(440, 320).piece("M-150 100C-130-60-20-150 70-130S180-30 176 10L120-30Q140 40 150 100Z", tones(RED), -150, 180)
    ball(d.piece(box(0, 108, 350, 76, 36), tones(CREAM), -175, 300, 5), 176, 20, 38, 38, CREAM).save("hat")


def window():
    arch = "M-340 290V-20C-340-400 340-400 340-20V290Z"
    d = Drawing(800, 700).line(arch, "#96404c", 56).line(arch, "#f3dcc8", 40).fill(arch, "#3a4c86")
    d.fill("M-340 290V170Q-200 110-20 190T340 150V290Z", "#7f93c6").fill("M-340 290V240Q-100 190 120 245T340 225V290Z", "#aebde2")
    for x, y, _, i in strewn(34, 290, 215, 4):
        d.fill(oval(x, y - 30, 4 + i % 3 * 2), "#ffffff", 0.55)
    d.fill("M-190-190A52 52 0 1 0-128-122A46 46 0 0 1-190-190Z", "#ffeeb8")
    d.piece(box(0, 310, 780, 44, 18), tones("#f3dcc8"), -390, 700, 4).save("window")


window()
hat()
table()
kitchen()
cake()
icon()
