#!/usr/bin/env python3
"""Draws the tree in its stages, what it wears, and the gardener's tools."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from person.draw import drop, star
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, STEEL, TEAL, WHITE, WOOD, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
FIR = ("#2f9e5f", "#62c781", "#1f7d4e", "#145a3a")
YOUNG = ("#55b85e", "#93dc86", "#3a9750", "#256b3b")
THIRSTY = ("#a9b256", "#cfd282", "#8a9544", "#606a30")
RED = ("#e63c48", "#ff8d86", "#bf2638", "#86182a")
BARK = ("#96603a", "#b98252", "#774728", "#53301a")
TREE_BOX, FOOT = (900, 1000), 480  # every stage stands on this y
BAUBLES = (RED, YELLOW, BLUE, PINK)


def fir(d, height, half, tiers, tones, wild=0):
    chance = random.Random(tiers)
    d.piece(box(0, FOOT - 70, 24 + 8 * tiers, 150, 12), BARK, -30, 30)
    step = (height - 85) / (tiers + 0.45)
    for i in range(tiers):
        low, w = FOOT - 95 - i * step, half * (1 - 0.8 * i / tiers)
        top, neck = low - step * 1.45, 0 if i == tiers - 1 else w * 0.3
        count = max(3, round(w / 52))
        hem = ""
        for k in range(1, count + 1):
            x, sag = w - 2 * w * k / count, 30 * math.sin(math.pi * k / count)
            hem += f"Q{x + w / count:.0f} {low + sag + 52 + chance.uniform(-wild, wild):.0f} {x:.0f} {low + sag - 6:.0f}"
        path = (f"M{neck:.0f} {top:.0f}Q{w * .5:.0f} {low - step * .4:.0f} {w:.0f} {low - 6:.0f}{hem}"
                f"Q{-w * .5:.0f} {low - step * .4:.0f} {-neck:.0f} {top:.0f}Z")
        if i:
            d.group("translate(0 20) scale(.93 1)", lambda d: d.fill(path, tones[3], 0.4))
        d.piece(path, tones, round(-w * .8), round(w * .8), 8)
        for k in range(count * 3):
            up = chance.uniform(0, 0.55)
            x = w * (2 * (k + .5) / (count * 3) - 1) * (0.84 - up * 0.8)
            lean = x / w * 22
            d.line(f"M{x - 11 + lean:.0f} {low - up * step + 8:.0f}l{11 - lean:.0f} -24l{11 + lean:.0f} 24",
                   tones[1] if k % 2 else tones[2], 6, 0.75)
    return d


def tub(d):
    d.piece("M-228-90L-190 110Q0 176 190 110L228-90Z", RED, -228, 228)
    d.fill("M-216-29Q0 43 216-29L205 29Q0 101-205 29Z", CREAM[0])
    for x in range(-160, 161, 80):
        d.fill(star(x, 36 - x * x / 1200, 21), RED[0])
    return d.piece(oval(0, -92, 244, 74), CREAM, -244, 244).fill(oval(0, -92, 216, 56), "#5b3a26")


def bauble(d, tones, x=0, y=0):
    d.piece(box(x, y - 52, 28, 24, 6), YELLOW, x - 14, x + 14, 5).piece(oval(x, y, 50), tones, x - 50, x + 50, 6)
    d.line(f"M{x - 42} {y + 6}l14 14 14-12 14 16 14-16 14 12 14-14", "#ffffff", 7, 0.9)
    return d.gleam(f"M{x - 30} {y - 16}q6-16 22-20", 9)


def string(d, swags, bulbs, wire, width):
    for a, b, c in swags:
        d.line(f"M{a[0]} {a[1]}Q{b[0]} {b[1]} {c[0]} {c[1]}", wire, width)
        count = round(abs(c[0] - a[0]) / 72) + 1
        for k in range(count if bulbs else 0):
            t = (k + .5) / count
            x, y = (round((1 - t) ** 2 * p + 2 * t * (1 - t) * q + t * t * r) for p, q, r in zip(a, b, c))
            tones = bulbs[k % len(bulbs)]
            d.fill(oval(x, y + 18, 33), "#fff3b0", 0.28).piece(oval(x, y + 18, 14, 20), tones, x - 8, x + 24, 4)
            d.fill(oval(x - 3, y + 14, 5, 8), "#ffffff", 0.9)
    return d


SWAGS = (((-88, -270), (10, -200), (128, -215)), ((-185, -60), (10, 30), (200, -38)), ((-290, 170), (30, 290), (318, 215)))


def lights(d):
    return string(d, SWAGS, (YELLOW, PINK, BLUE, CORAL), "#fbeccd", 8)


def topper(d):
    d.piece(star(0, 8, 118), YELLOW, -100, 100, 10).fill(star(0, 8, 66), YELLOW[1])
    return d.gleam("M-20-38L-2-78", 9)


def tree():
    for stage, shape in enumerate(((490, 245, 3, THIRSTY), (650, 305, 3, YOUNG), (800, 355, 4, YOUNG),
                                   (920, 385, 5, FIR, 30), (920, 390, 5, FIR))):
        fir(Drawing(*TREE_BOX), *shape).save(f"tree-{stage}")
    tub(Drawing(510, 350)).save("tub")
    d = Drawing(510, 350).fill(oval(0, -92, 216, 56), "#cfa574")
    d.line("M-190-96l50 8 24-22M-140-88l30 30 60-6M190-100l-56 10-30-24M134-90l-24 32-70 4", "#8f6640", 6).save("dry-soil")
    d = Drawing(140, 90)
    for i, (x, y) in enumerate(((-46, 22), (-16, 26), (16, 26), (46, 22), (-30, 0), (0, 2), (30, 0), (-14, -22), (14, -22))):
        d.piece(oval(x, y, 17), (WHITE, TEAL, YELLOW)[i % 3], x - 17, x + 17, 4)
    d.save("pellets")

    d = Drawing(220, 130)
    for x, y in ((-84, 26), (-56, 14), (-30, -8), (0, -4), (26, 16)):
        d.piece(oval(x, y, 23), YELLOW, x - 23, x + 23, 6).fill(oval(x, y - 8, 7), CORAL[0])
    d.line("M56-24l-8-28M76-24l12-26", CORAL[3], 6).piece(oval(64, 6, 36), CORAL, 28, 100, 6)
    for x in (52, 78):
        d.fill(oval(x, 0, 10), "#ffffff").fill(oval(x + 2, 1, 5), "#3d2626")
    d.line("M54 20q11 10 22 0", CORAL[3], 5).save("caterpillar")
    d = Drawing(240, 170).line("M-110 30Q0 20 96-30", BARK[0], 13)
    for x in range(-70, 91, 22):
        needles = f"M{x + 26} {-34 - x * .3:.0f}L{x} {8 - x * .32:.0f}l34 28"
        d.line(needles, THIRSTY[3], 15).line(needles, "#c9dd66", 9)
    d.save("sprig")

    for i, tones in enumerate(BAUBLES, 1):
        bauble(Drawing(120, 140), tones, 0, 6).save(f"bauble-{i}")
    lights(Drawing(*TREE_BOX)).save("lights")
    topper(Drawing(260, 250)).save("topper")
    d = Drawing(900, 1360).group("translate(0 490)", tub)
    d.group("translate(0 -90)", lambda d: lights(fir(d, 920, 390, 5, FIR)))
    for i, (x, y) in enumerate(((-60, -200), (100, -170), (-130, 30), (120, 50), (-230, 270), (0, 280), (230, 280))):
        bauble(d, BAUBLES[i % 4], x, y)
    d.group("translate(0 -550)", topper).save("icon")


def present(d, x, y, width, height, paper, ribbon):
    d.piece(box(x, y, width, height, 10), paper, x - width / 2, x + width / 2)
    top = y - height // 2
    d.piece(box(x, top + 10, width + 20, 40, 8), paper, x - width / 2, x + width).line(f"M{x} {top}V{y + height // 2 - 12}", ribbon[0], 24)
    return d.piece(f"M{x} {top - 10}c-70-80-90 10 0 0c70-80 90 10 0 0Z", ribbon, x - 60, x + 60, 6)


def tools():
    d = Drawing(400, 320).line("M110-60C220-90 210 90 120 90", BLUE[3], 30).line("M110-60C220-90 210 90 120 90", BLUE[0], 19)
    d.piece("M-40 110L-156-56L-134-72L-36 30Z", BLUE, -160, -30).piece("M-192-58L-132-122L-116-58L-134-42Z", YELLOW, -190, -110)
    d.piece("M-44-80H116L136 124Q40 166-62 124Z", BLUE, -60, 136).piece(oval(36, -80, 82, 24), BLUE, -46, 118)
    d.fill(oval(36, -80, 66, 14), BLUE[3]).fill(drop(38, 52, 34), "#ffffff", 0.9).gleam("M-28-30L-38 96", 10, 0.5).save("can")

    d = Drawing(260, 360).fill("M-112-128L-60-166L-50-110Z", BARK[3])
    d.piece("M-66-160H100L96-110Q128 20 108 164Q0 178-108 164Q-126 20-104-120Z", YELLOW, -115, 115)
    d.line("M-56-134H94", YELLOW[2], 8).fill(oval(0, 30, 78), "#fffaf0").fill("M-48 76Q0 44 48 76Q0 104-48 76Z", BARK[0])
    d.line("M0 64V16", GREEN[3], 8).piece("M0 26C-50 34-58-10-54-20C-20-24 0-4 0 26C0-10 24-34 56-30C58 0 40 30 0 26Z", GREEN, -56, 56, 5)
    d.save("plant-food")

    def half(d):
        d.piece("M-24 20C-40-60-26-150 4-200Q14-100 20 24Z", STEEL, -40, 20).gleam("M-16-40Q-18-100-8-140", 6)
        d.piece("M-8 30H24C28 64 84 76 84 138C84 220 0 220 0 146Z" + oval(42, 142, 21, 36), CORAL, -8, 84)
    for frame, angle in enumerate((15, 8, 0)):
        d = Drawing(290, 430)
        for side in (-1, 1):
            d.group(f"scale({side} 1) rotate({-angle})", half)
        d.piece(oval(0, 0, 14), YELLOW, -14, 14, 6).save(f"shears-{frame}")

    loops = [((-120, y), (0, y + 90), (120, y)) for y in (-110, -30, 50)]
    d = Drawing(310, 340).piece(box(0, 0, 230, 310, 30), FIR, -115, 115)
    string(d, loops, (YELLOW, PINK, BLUE, CORAL), "#fbeccd", 9).save("reel")
    d = Drawing(330, 310)
    for i, (x, y) in enumerate(((-46, -78), (52, -80), (-96, -14), (0, -16), (96, -14))):
        bauble(d, BAUBLES[i % 4], x, y)
    d.piece("M-152 16H152L132 144H-132Z", WOOD, -150, 150).line("M-142 60H142M-136 102H136", WOOD[2], 6)
    d.piece(star(0, 82, 38), RED, -38, 38, 4).save("bauble-box")
    d = present(Drawing(300, 330), 0, 80, 240, 150, BLUE, YELLOW)
    present(d, 10, -50, 150, 110, YELLOW, RED).save("presents")


def room():
    d = Drawing(1100, 380).fill(oval(0, 8, 540, 176), "#d9c3a5").fill(oval(0, 0, 540, 176), "#fff6e6")
    d.line(oval(0, 0, 496, 150), FIR[1], 14).line(oval(0, 0, 456, 128), RED[1], 8).save("rug")
    d = Drawing(340, 460).piece(box(0, 0, 310, 430, 26), WHITE, -150, 300).fill(box(0, 0, 266, 386, 12), "#39508f")
    d.fill("M-133 130Q-40 80 30 126T133 110V193H-133Z", "#e6f0ff").fill(oval(-66, -120, 32), "#fff3b0")
    chance = random.Random(3)
    for _ in range(30):
        d.fill(oval(chance.randint(-122, 122), chance.randint(-180, 100), chance.randint(3, 7)), "#ffffff", 0.85)
    d.line("M0-195V195M-135-20H135", "#fbfcff", 14).piece(box(0, 212, 332, 28, 10), WHITE, -160, 160, 5).save("night-window")
    d = Drawing(340, 300).piece(box(0, -124, 330, 30, 10), WOOD, -165, 165)
    for x, tones in ((-70, RED), (80, FIR)):
        d.piece(f"M{x - 36}-70h76v130q0 40-50 60q-70 16-70-26q0-24 44-44Z", tones, x - 70, x + 40)
        d.line(f"M{x - 30}-10h64M{x - 30} 24h64", "#fff6e6", 10).piece(box(x + 2, -84, 96, 48, 16), WHITE, x - 46, x + 60, 5)
    d.save("stockings")


if __name__ == "__main__":
    tree()
    tools()
    room()
