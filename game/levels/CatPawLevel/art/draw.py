#!/usr/bin/env python3
"""Draws the paw in all its states, on one viewBox, and the tools. 100 units are one of the level."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, PINK, STEEL, TEAL, WHITE, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
FUR = ("#fff6e8", "#ffffff", "#f1dcc0", "#c9a988")
DAMP = ("#e6ddd0", "#f1ebe2", "#d0c3b2", "#ab9882")
MUDDY = ("#c7ab88", "#d8c1a2", "#ae8f6b", "#80634a")
PAD = ("#ff8fa8", "#ffb9c8", "#f06c8e", "#d4557a")
DRY = ("#cdaaa6", "#dcc2bc", "#b9928f", "#9a7473")
SOILED = ("#9c776c", "#ae8b7e", "#86625a", "#664840")
LILAC = ("#a98be0", "#cdb9f2", "#8a69cc", "#62469e")
HORN = ("#ffe9b0", "#fff8e0", "#e9c377", "#96703a")
HAIR = ("#f5e6cb", "#fff8ea", "#dcc39c", "#8f7352")
PAW = ("M-128 330C-126 250-128 200-160 150C-215 130-240 70-214 24C-240-40-216-132-146-128C-140-218-30-232 0-172"
       "C30-232 140-218 146-128C216-132 236-40 204 20C206 90 170 130 150 165C128 210 126 250 128 330Z")
BIG_PAD = "M0-22C44-22 58 14 88 40C132 80 100 140 52 130C24 124 20 120 0 120S-24 124-52 130C-100 140-132 80-88 40C-58 14-44-22 0-22Z"
BEANS = ((-152, -42, -24), (-62, -118, -8), (62, -118, 8), (152, -42, 24))


def sheet():
    return Drawing(500, 680)


def spots(count, seed):
    chance = random.Random(seed)
    for _ in range(count):
        turn, far = chance.uniform(0, math.tau), math.sqrt(chance.random())
        yield round(180 * far * math.cos(turn)), round(170 * far * math.sin(turn)), chance.random()


def pads(d, skin):
    d.piece(BIG_PAD, skin, -110, 110, 5)
    for x, y, turn in BEANS:
        def bean(d):
            d.piece("M0-52C28-52 42-14 42 12C42 58-42 58-42 12C-42-14-28-52 0-52Z", skin, -42, 42, 5)
            if skin is PAD:
                d.gleam("M-24-4Q-21-28-8-35", 9, 0.85).fill(oval(-24, 14, 4), "#ffffff", 0.8)
            if skin is DRY:
                d.line("M-20-20l14 12l-6 14l18 12M-6-8l20-10M-24 22l12-16", skin[3], 3).line("M14 6l10 4M-4-34l8 2", "#f7eee8", 4)
        d.group(f"translate({x} {y}) rotate({turn})", bean)
    if skin is PAD:
        d.gleam("M-58 40Q-36 2-12-2", 13, 0.85).fill(oval(-74, 60, 7), "#ffffff", 0.8).gleam("M50 112Q80 114 88 92", 6, 0.4)
    if skin is DRY:
        d.line("M-70 70l26-10l14 18l30-14l20 20l28-8l24 18M0 64l-8-28l18-22M-30 78l-10 28M20 84l8 22M48 76l6-28", skin[3], 3.5)
        d.line("M-44 36l12-6M26 30l10 8M-70 100l12 4M62 106l12-2", "#f7eee8", 5)
    return d


def paw(fur, skin):
    d = sheet().piece(PAW, fur, -230, 230)
    d.line("M0-172V-120M-146-128Q-122-112-112-80M146-128Q122-112 112-80M-214 24Q-196 36-176 38", fur[3], 5, 0.7)
    d.fill("M-140 178Q0 230 140 178L132 206Q0 256-132 206Z", fur[2], 0.6)
    d.line("M-40 170l10 16l10-14l12 18l10-16M110 130l10 12l6-16M-150 84l6 16l10-10", fur[3], 3.5, 0.5)
    return pads(d, skin)


def tuft(d):
    d.piece("M-20 14C-40 4-50-16-46-42C-40-30-32-26-26-26C-32-48-24-66-6-80C-10-62-4-52 2-46C6-58 18-66 34-66"
            "C24-54 24-42 24-32C32-38 42-38 52-34C38-24 40 4 20 14Q0 22-20 14Z", HAIR, -50, 50, 3)
    return d.line("M-12 6Q-26-4-32-18M-3 4Q-16-22-15-50M6 4Q6-24 14-46M14 6Q22-14 32-24", HAIR[2], 3)


def states():
    paw(DAMP, PAD).save("paw")
    paw(FUR, PAD).save("paw-clean")
    pads(sheet(), DRY).save("pads-dry")

    d = sheet()
    for x, y, r in [*spots(60, 1), *((x, y, r * 0.2) for x, y, r in spots(40, 2))]:
        r = round(9 + r * 24)
        d.fill(oval(x + 1, y + 2, r + 2), "#a9d3f0").fill(oval(x, y, r), "#eef8ff").fill(oval(x - r // 3, y - r // 3, r // 3), "#ffffff")
    d.save("suds")

    d = paw(MUDDY, SOILED)
    for x, y, r in spots(22, 3):
        for u, v, size in ((0, 0, 1), (16, 10, 0.7), (-14, 12, 0.5), (26, -18, 0.2)):
            d.fill(oval(x + u, y + v, round((12 + r * 14) * size)), "#65462c", 0.5)
    d.save("paw-dirty")

    d, chance = sheet(), random.Random(4)
    tufts = [(0, -70, 0), (0, -130, 0), (-100, -60, -30), (100, -60, 30), (-62, -16, -30), (62, -16, 30), (0, -10, 0),
             (-126, 44, -70), (126, 44, 70), (-118, 110, -115), (118, 110, 115), (-50, 140, -165), (46, 140, 165)]
    for x, y, turn in tufts:
        size = chance.uniform(0.85, 1.05)
        d.group(f"translate({x} {y}) rotate({turn}) scale({chance.choice((-size, size)):.2f} {size:.2f})", tuft)
    d.save("hair")

    Drawing(70, 110).piece("M-21 50C-28 0-10-36 26-50C12-20 16 14 21 50Z", HORN, -24, 24, 5).gleam("M-11 26Q-12-6 4-26", 4).save("claw")
    # What is left of the same horn: rosy at its root, and rounded.
    Drawing(60, 60).piece("M-20 28C-22 4-14-20 6-22C20-20 20 8 21 28Z", HORN, -24, 24, 5).fill(
        "M-16 28C-17 12-10 2 2 2C14 2 16 14 17 28Z", "#f5a3a8", 0.75).gleam("M-8 4Q-6-10 4-14", 4).save("claw-short")
    Drawing(640, 260).fill("M-320 50L320-130V-50L-320 130Z", "#ffffff", 0.8).fill("M-320 10L320-130V-118L-320 30Z", "#ffffff", 0.5).save("shine")
    bow(Drawing(220, 130)).save("bow")
    d = paw(FUR, PAD)
    d.size = (500, 540)
    d.lines = ['<g transform="translate(0 -50) scale(0.94)">', *d.lines, "</g>"]
    d.group("translate(0 175)", bow).save("icon")


def bow(d):
    for side in (-1, 1):
        d.group(f"scale({side} 1)", lambda d: d.piece("M0 0C40-60 104-70 102-6C104 62 40 54 0 0Z", CORAL, 0, 104, 5)
                .line("M24-6L60-20M24 6L60 16", CORAL[3], 4, 0.6))
    return d.piece(oval(0, 0, 25), YELLOW, -25, 25, 5).line("M0 8V22M-14 6H14", YELLOW[3], 4)


def tools():
    for name, turn in (("scissors", 15), ("scissors-closed", 2)):
        d = Drawing(140, 230)
        for side in (-1, 1):
            d.group(f"translate(0 -14) scale({side} 1) rotate({-turn})", lambda d: d
                    .piece("M-14 12C-22-30-16-70 2-96L8 14Z", STEEL, -20, 10, 4)
                    .piece("M-6 14H10C12 44 36 52 36 88C36 128-18 128-18 90Q-16 60-6 14Z" + oval(9, 89, 14, 19), CORAL, -18, 36, 4))
        d.piece(oval(0, -14, 9), YELLOW, -9, 9, 3).save(name)

    for name, lamp in (("epilator", "#8d9db3"), ("epilator-on", "#7dff7a")):
        d = slab(Drawing(110, 230), 0, -84, 86, 40, 7, STEEL, 4).line("".join(f"M{x}-110V-88" for x in range(-36, 37, 12)), STEEL[3], 6)
        d.piece("M-46-70H46C50-20 34 10 34 76C34 122-34 122-34 76C-34 10-50-20-46-70Z", YELLOW, -46, 46, 5).gleam("M-30-52Q-28-10-21 20", 6, 0.6)
        slab(d, 0, -14, 28, 56, 13, WHITE, 3).fill(oval(0, -28 if name != "epilator" else 0, 10), CORAL[0]).fill(oval(0, 44, 8), lamp).save(name)

    d = Drawing(120, 230).piece("M-14-20H14C14 10 38 30 38 74C38 124-38 124-38 74C-38 30-14 10-14-20Z", LILAC, -38, 38, 5)
    d.piece(oval(0, -50, 50), LILAC, -50, 50, 5)
    d.line("".join(f"M0-50l{40 * math.cos(i * math.tau / 22):.0f} {40 * math.sin(i * math.tau / 22):.0f}" for i in range(22)), "#ffe9a0", 6)
    d.fill(oval(0, -50, 12), YELLOW[2]).fill(oval(0, 72, 31), "#fff8ee").group("translate(0 70) scale(0.58)", mud)
    for x, y, r in ((-42, -78, 13), (-24, -94, 16), (2, -100, 11), (44, -26, 11), (32, -12, 8)):
        d.fill(oval(x, y, r + 2), "#a9d3f0").fill(oval(x, y, r), "#f4faff")
    d.save("brush")
    d = Drawing(170, 170)
    for i in range(11):
        x, y, r = round(60 * math.cos(i * 0.571)), round(60 * math.sin(i * 0.571)), 12 + i * 5 % 11
        d.fill(oval(x, y, r + 2), "#a9d3f0").fill(oval(x, y, r), "#f4faff")
    d.save("bubbles")

    def print_of(d, y, color):
        d.fill(oval(0, y + 6, 12, 10) + "".join(oval(x, y + v, 5) for x, v in ((-16, -5), (-6, -13), (6, -13), (16, -5))), color)
        return d

    d = Drawing(110, 230).piece("M-16-44H16C22-20 44-16 44 12V92Q44 110 26 110H-26Q-44 110-44 92V12C-44-16-22-20-16-44Z", BLUE, -44, 44, 5)
    slab(slab(d, 0, -52, 46, 24, 6, STEEL, 4), 0, -86, 42, 46, 10, WHITE, 4).fill(oval(-8, -90, 7), BLUE[3])
    d.line("M-30-96L-48-108M-32-88H-51M-30-80L-48-68", BLUE[0], 5)
    slab(d, 0, 52, 72, 84, 14, WHITE, 0).group("translate(0 52) scale(0.68)", rinsing).save("spray")

    d = Drawing(110, 230).piece("M-24-40V-80C-24-112 24-112 24-80V-40Z", PAD, -24, 24, 4).gleam("M-12-60V-84", 6)
    slab(d, 0, 44, 88, 132, 16, PINK).fill(oval(0, 48, 39), "#fff8ee").group("translate(0 49) scale(0.62)", balm).save("cream")
    slab(Drawing(110, 230), 0, -32, 66, 26, 6, YELLOW, 4).save("cream-collar")
    d = Drawing(110, 230).fill(box(0, -78, 62, 68, 22), "#ffffff", 0.4).line(box(0, -78, 62, 68, 22), PINK[2], 3)
    d.gleam("M20-92V-58", 5).save("cream-cap")

    Drawing(1000, 600).fill(box(0, 0, 1000, 600, 0), "#f3c98f").fill(box(0, -288, 1000, 24, 0), "#fbe0b4").save("table")
    d = Drawing(640, 300).fill(box(0, 6, 616, 276, 28), "#c9975a").fill(box(0, 0, 616, 276, 28), TEAL[2]).fill(box(0, 0, 596, 256, 20), "#dff6f1")
    for x in range(-240, 241, 120):
        d.group(f"translate({x} 0) scale(1.7)", lambda d: print_of(d, 0, "#bfe8e0"))
    d.save("mat")


def mud(d):
    for x, y, r in ((0, 0, 28), (22, 16, 18), (-24, 14, 16), (-8, -24, 15), (34, -22, 8), (-38, -18, 6), (0, 42, 7)):
        d.fill(oval(x, y, r), "#7a5636")
    return d.gleam("M-14-6Q-10-16 0-16", 5, 0.3)


def rinsing(d):
    for x, y, r in ((-22, 26, 21), (24, 28, 17), (2, 36, 14)):
        d.fill(oval(x, y, r + 3), "#6db4e3").fill(oval(x, y, r), "#dff1ff").fill(oval(x - r // 3, y - r // 3, r // 3), "#ffffff")
    for x, y in ((-28, -40), (0, -52), (28, -38)):
        d.fill(f"M{x} {y}c5 12 12 16 12 24c0 16-24 16-24 0c0-8 7-12 12-24Z", BLUE[2])
    return d


def balm(d):
    return d.group("translate(0 2) scale(0.27)", lambda d: pads(d, PAD))


def troubles():
    d = slab(Drawing(160, 170), 0, 72, 84, 20, 8, TEAL, 3)
    d.piece(oval(0, -4, 76), TEAL, -76, 76, 4).fill(oval(0, -4, 64), "#fff8ee").save("frame")
    d = Drawing(120, 120).piece("M-21 44C-28 0-10-36 26-50C12-20 16 14 21 44Z", HORN, -24, 24, 5)
    d.line("M-46 12h14M-22 12h14M4 12h14M30 12h14", CORAL[2], 6).save("trouble-claw")
    Drawing(120, 120).group("translate(0 28)", tuft).save("trouble-hair")
    for name, sign in (("mud", mud), ("suds", rinsing), ("dry", balm)):
        sign(Drawing(120, 120)).save(f"trouble-{name}")


states()
troubles()
tools()
