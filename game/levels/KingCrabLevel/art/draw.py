#!/usr/bin/env python3
"""Draws the level's own tools and its net, and lays the crab's pictures out on the sand and on the platter."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, GREEN, STEEL, WOOD, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
CHINA = ("#fbfcff", "#ffffff", "#e3ebf5", "#b9cbe0")


def tools():
    d = Drawing(130, 480).piece("M-46-228Q-36-238-28-226L-18-170Q0-150 18-170L28-226Q36-238 46-228"
                                "C56-150 40-124 17-108V10H-17V-108C-40-124-56-150-46-228Z", STEEL, -50, 50)
    d.gleam("M-6-104V-24", 6).grip(-4, 234, 48, YELLOW).save("pick")

    teeth = "".join(f"L{x - 13}-222Q{x}-244 {x + 13}-222L{x + 15}-150q14 18 28 0" for x in (-58, 0))
    d = Drawing(180, 480).piece(f"M-76-140{teeth}L45-222Q58-244 71-222L76-140C76-84 20-84 18-44V20H-18V-44"
                                "C-20-84-76-84-76-140Z", STEEL, -76, 76)
    d.gleam("M-60-136Q-56-108-28-96", 7).grip(10, 234, 46, GREEN).save("fork")

    d = Drawing(280, 460).piece(box(0, -30, 46, 160, 8), WOOD, -23, 23).grip(10, 224, 44, CORAL)
    d.piece(box(0, -150, 220, 124, 18), WOOD, -110, 110).line("M-60-150q50-12 110 0M-40-120q40 8 90-2", WOOD[2], 5)
    for x in (-106, 106):
        d.piece(box(x, -150, 52, 146, 18), STEEL, x - 26, x + 26)
    d.gleam("M-62-192H30", 9, 0.6).save("mallet")


def lay(d, name, x, y, turn="", scale="1"):
    """Another picture of this folder, with its origin at this place."""
    lines = (Drawing.folder / f"{name}.svg").read_text().strip().splitlines()[1:-1]
    d.group(f"translate({x} {y}) rotate({turn or 0}) scale({scale})", lambda d: d.lines.extend(lines))


def lemon(d):
    d.piece("M-62 0A62 58 0 0 0 62 0Z", YELLOW, -62, 62, 5).fill("M-52 2A52 47 0 0 0 52 2Z", "#fff8d6")
    d.fill("M-46 6A46 39 0 0 0 46 6Z", "#ffe270").line("M0 6V45M0 6L-32 33M0 6L32 33", "#fff8d6", 5)


def leaf(d):
    d.piece("M0 0C-70-10-84-60-62-84C-74-120-40-140-22-130C-10-160 30-156 36-128C70-132 82-96 64-76"
            "C84-40 50-6 0 0Z", GREEN, -80, 80, 5)
    d.line("M0-10V-120M0-50l-36-36M0-66l34-32", GREEN[1], 5)


def platter():
    d = Drawing(900, 620).fill(oval(8, 112, 436, 194), "#3b2a3f", 0.16)
    d.piece(oval(0, 96, 432, 196), BLUE, -432, 432, 6).piece(oval(0, 84, 428, 190), CHINA, -428, 428, 0)
    d.line(oval(0, 84, 404, 174), BLUE[0], 8).fill(oval(0, 92, 360, 148), CHINA[2])
    for turn in range(0, 360, 36):
        d.group(f"translate(0 76) scale(1.5 .64) rotate({turn}) translate(0 -98)", leaf)
    for side in (-1, 1):
        lay(d, "claw-open", side * 112, -150, side * 14, f"{-side} 1")
        for x, y, turn in ((208, -48, 48), (232, 22, 70), (226, 92, 94)):
            d.group(f"translate({side * x} {y}) rotate({side * turn})", lambda d: (
                lay(d, "leg", 0, 24, scale=".72"), lay(d, "leg-meat", 0, -124, scale=".72 .56")))
    lay(d, "inside", 0, 56, scale="1.08 .86")
    lay(d, "meat-heap", 0, 30, scale="1.08 .92")
    lay(d, "roe-heap", 0, -22, scale=".56 .5")
    d.group("translate(28 -66) rotate(30) scale(.36)", leaf)
    d.group("translate(-176 170) rotate(16)", lemon).group("translate(176 170) rotate(-16)", lemon)
    d.save("platter")


def catch():
    """The crab as it lies on the sand, seen from a little above."""
    d = Drawing(720, 440)
    for side in (-1, 1):
        lay(d, "claw", side * 120, -84, side * 12, f"{-side * 0.85} .85")
        for y, turn in ((-50, -22), (0, -4), (40, 14)):
            d.group(f"translate({side * 100} {y + 30}) scale({side * 0.78} .78) rotate({turn})",
                    lambda d: lay(d, "limb", 0, -60))
    lay(d, "body", 0, 70, scale=".9 .74")
    d.save("catch")


tools()
catch()
platter()
Drawing(200, 200).line("M-100 0L0-100 100 0 0 100Z", "#ffffff", 5, 0.16).fill(
    "".join(oval(x, y, 8) for x, y in ((-100, 0), (100, 0), (0, -100), (0, 100))), "#ffffff", 0.16).save("net")
