#!/usr/bin/env python3
"""Draws the customer's hair from tangled to red, her chair, and the salon's tools."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from person.draw import HAIR_BOX, IRIS, SKIN, Hair, both, drop, portrait, star
from tools.draw import BLUE, CREAM, STEEL, TEAL, WHITE, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
DARK = ("#4d3a48", "#85708a", "#392a38", "#20161f")
FOAM = ("#dcd2fa", "#ffffff", "#bfb0ee", "#8f7cce")
BLOND = ("#f5dc9a", "#fff6d6", "#e3bf70", "#b08a42")
RED = ("#ee3b55", "#ff97a0", "#c92446", "#8a1434")
BOB = Hair(length=300, wave=12, flare=36, fringe="swept")


def styled(d, tones, shine, hair=BOB, buns=(-255, 255)):
    """The bob with its two buns."""
    for x in buns:
        d.piece(oval(x, -335, 122), tones, x - 130, x + 130)
        d.line(f"M{x - 96} -325a96 96 0 1 1 96 86M{x - 58} -325a60 60 0 1 1 58 50M{x - 22} -330a26 26 0 1 1 24 22",
               tones[2], 9)
        d.line(f"M{x - 66} -376q20-36 62-40", tones[1], 14, 0.8)
    return hair.draw(d, tones, shine)


def nape(d, tones):
    return d.fill("M-280-100H280L270 230Q0 280-270 230Z", tones[3])


def knot(d, x, y, r):
    """A matted ball: strands are pulled into it from above and below, and cross in all directions."""
    chance = random.Random(x)

    def at(turn, reach):
        return f"{x + math.cos(turn) * reach * r:.0f} {y + math.sin(turn) * reach * r:.0f}"

    def strand(path, color):
        d.line(path, "#20161f", 12).line(path, color, 6)

    for way in (-1.57, 1.57):
        for spread in (-0.34, -0.1, 0.14, 0.36):
            turn = way + spread
            strand(f"M{at(way, 0.6)}Q{at(way - spread, 1.2)} {at(turn, chance.uniform(1.4, 1.7))}", "#8a7780")
    d.fill(oval(x + 6, y + 10, r + 6), "#20161f", 0.5).fill(oval(x, y, r), "#392a38")
    for k in range(20):
        turn = k * 2.4
        across = turn + chance.uniform(1.9, 3)
        strand(f"M{at(turn, 1)}Q{at((turn + across) / 2, chance.uniform(0.2, 1.2))} {at(across, 1)}",
               ("#d9c3b4", "#a88f8a", "#c4aa9e")[k % 3])


def hair():
    tangled = Hair(length=320, wave=24, flare=60, mess=26, fringe="swept")
    d = styled(Drawing(*HAIR_BOX), ("#62505a", "#8a7780", "#4d3d47", "#2b2029"), 0.1, tangled, buns=())
    for x, y, r in ((-150, -265, 66), (120, -290, 58), (285, -90, 68), (-300, -50, 62), (-305, 180, 72), (310, 165, 64)):
        knot(d, x, y, r)
    d.save("hair-tangled")
    styled(Drawing(*HAIR_BOX), DARK, 0.5).save("hair-dark")
    d = styled(Drawing(*HAIR_BOX), FOAM, 0.7)
    for x, y in BOB.spots(44, 4):
        d.fill(oval(x, y, 7 + x % 9), "#ffffff", 0.85)
    d.save("hair-cream")
    styled(Drawing(*HAIR_BOX), BLOND, 0.5).save("hair-blond")
    styled(Drawing(*HAIR_BOX), RED, 0.7).save("hair-red")
    nape(Drawing(*HAIR_BOX), ("", "", "", "#5a2f35")).save("hair-back")

    d = nape(Drawing(*HAIR_BOX), RED)
    d.piece("M-270 470Q-250 270-60 250V190H60V250Q250 270 270 470Q0 530-270 470Z", TEAL, -250, 250)
    portrait(d, dict(zip(SKIN + IRIS, ("#fde0cb", "#ffeddf", "#f6cbb1", "#dda58a", "#7a4a2b", "#b98350", "#4a2a18"))))
    styled(d, RED, 0.7)
    d.group("translate(-215 -250)", daisy).group("translate(215 -250)", butterfly).save("icon")


def butterfly(d):
    both(d, lambda d: d.piece("M4 4C90-10 96 86 44 80Q10 70 4 4Z", TEAL, -20, 90, 6)
         .piece("M4-4C30-110 110-90 92-30Q76 16 4 8Z", BLUE, -20, 100, 6)
         .fill(oval(60, -40, 15) + oval(48, 46, 10), "#ffffff", 0.9))
    return d.piece(box(0, 4, 24, 96, 12), YELLOW, -12, 12, 5)


def daisy(d):
    for turn in range(0, 360, 45):
        d.group(f"rotate({turn})", lambda d: d.piece(oval(0, -56, 24, 36), WHITE, -40, 60, 5))
    return d.piece(oval(0, 0, 32), YELLOW, -32, 32, 5).gleam("M-16-6Q-12-18 0-18", 7)


def things():
    butterfly(Drawing(200, 200)).save("butterfly-clip")
    daisy(Drawing(200, 200)).save("daisy")
    d = Drawing(200, 200).piece(star(0, 6, 92), YELLOW, -80, 80, 9)
    d.piece(oval(0, 6, 24), BLUE, -24, 24, 5).gleam("M-12-30L0-56", 8).save("star-clip")

    d = Drawing(900, 800).piece(box(0, 20, 860, 740, 200), TEAL, -430, 430, 10)
    d.line(box(0, 20, 780, 660, 165), TEAL[1], 7).save("chair")
    d = Drawing(900, 460).piece("M-74-196Q0-140 74-196C330-150 400-20 430 220H-430C-400-20-330-150-74-196Z", CREAM, -430, 430)
    both(d, lambda d: d.line("M50-120Q80 40 84 210M150-110Q230 20 250 210M270-70Q340 40 366 210", "#ff9f8a", 24, 0.8))
    d.piece("M-80-216Q0-166 80-216L92-172Q0-112-92-172Z", WHITE, -90, 90).save("cape")

    d = Drawing(920, 560).piece(box(0, -240, 200, 60, 24), STEEL, -100, 100)
    d.piece("M-430 190C-460-370 460-370 430 190Z", BLUE, -430, 430, 10).gleam("M-350 20Q-310-130-170-180", 26, 0.55)
    d.piece(box(0, -10, 400, 170, 84), ("#d9f1ff", "#ffffff", "#b5ddf7", BLUE[3]), -200, 200)
    for x in (-90, 0, 90):
        d.line(f"M{x} 40q-30-26 0-50t0-50", BLUE[0], 16)
    d.piece(box(0, 206, 900, 110, 54), WHITE, -450, 450, 10)
    for x in range(-360, 361, 90):
        d.fill(oval(x, 206, 18), YELLOW[0] if x % 180 else RED[0])
    d.save("hood")

    def upright(d):
        d.piece("M-9 0L-40-80V-270H40V-80L9 0Z", WHITE, -40, 40).piece("M-4-10L-29-82V-220H29V-82L4-10Z", RED, -30, 30, 0)
        d.gleam("M-16-96V-250", 8).piece("M-38-290C-100-460 100-460 38-290Z", RED, -60, 60)
        d.piece(box(0, -280, 112, 44, 12), YELLOW, -56, 56).gleam("M-26-340Q-34-384-8-396", 10, 0.6)
    Drawing(420, 380).group("translate(-189 152) rotate(50)", upright).save("dropper")
    Drawing(140, 200).piece(drop(0, 30, 58), RED, -58, 58).gleam("M-32 28Q-32 52-12 62", 11).save("drop")


if __name__ == "__main__":
    hair()
    things()
