#!/usr/bin/env python3
"""Draws the food in all its states, the jar, the rack and the fan."""
import math
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CORAL, CREAM, GREEN, WOOD, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
RAW = {"Pork": ("#f58b92", "#fdb5b4", "#e26c7b", "#b9485c"), "Carrot": ("#ff9330", "#ffb865", "#f0741c", "#c4550f"),
       "Okra": ("#62b845", "#98d96c", "#459a38", "#2d7229")}
SAUCED = {"Pork": ("#c95a30", "#ec8f50", "#a43f22", "#762912"), "Carrot": ("#f57c1f", "#ffa846", "#d95a14", "#a13f0c"),
          "Okra": ("#6fa632", "#a5c951", "#548526", "#3b611b")}
SAUCE = ("#b5301c", "#e05a33", "#8f2214", "#6d190e")
HONEY = ("#f7b32f", "#ffd873", "#e28f1a", "#b86e12")
CHAR = "#4a1f10"
PIECE = (220, 170)
ROWS = (148, 6, -136, -278)  # where the pieces sit on a stick


def polar(radius, degrees, squash=1):
    return round(radius * math.sin(math.radians(degrees)), 1), round(-radius * math.cos(math.radians(degrees)) * squash, 1)


def pentagon(radius):
    corners = [polar(radius, 72 * i, 0.8) for i in range(5)]
    sides = [polar(radius * 0.9, 72 * i + 36, 0.8) for i in range(5)]
    return "M{} {}".format(*corners[0]) + "".join(
        "Q{} {} {} {}".format(*sides[i], *corners[(i + 1) % 5]) for i in range(5)) + "Z"


def piece(d, kind, sauced=False):
    colors = (SAUCED if sauced else RAW)[kind]
    if kind == "Pork":
        fat = "#f6bd78" if sauced else "#fff0e6"
        d.piece("M-66-68Q0-74 68-66Q96-62 96-34Q100 4 95 40Q92 68 62 69Q0 74-66 68Q-96 64-96 36Q-100 0-95-38Q-92-66-66-68Z",
                colors, -96, 96)
        d.fill("M-95-30Q-50-44 0-30T96-32V-14Q50 0 0-13T-97-10Z", fat).line("M-88 28Q-44 16 0 28T88 26", fat, 9)
        d.line("M-60 50l26-3M30 50l28-2M-20 6l30 2", colors[2], 4)
    elif kind == "Carrot":
        d.piece(oval(0, 6, 88, 68), (colors[2],) * 3 + colors[3:], -88, 88).piece(oval(0, -5, 86, 64), colors, -88, 88, 0)
        d.fill(oval(0, -5, 46, 34), colors[1]).fill(oval(0, -5, 22, 16), "#ffd692")
        d.line("".join("M{} {}L{} {}".format(*polar(56, a, 0.74), *polar(72, a, 0.74)) for a in range(15, 360, 40)), colors[1], 4)
    else:
        d.group("translate(0 6)", lambda d: d.piece(pentagon(98), colors, -90, 90))
        pale = "#e2dc8e" if sauced else "#dff3b4"
        d.group("translate(0 4)", lambda d: d.fill(pentagon(76), pale))
        for a in range(0, 360, 72):
            x, y = polar(42, a, 0.8)
            d.fill(oval(x, y + 4, 20, 16), colors[0]).fill(oval(x, y + 4, 11, 9), "#fffbe8")
    if sauced:
        d.fill("M-58-44Q-10-66 52-46Q70-30 52-24Q40 4 28-22Q0-32-18-18Q-32 10-42-22Q-72-26-58-44Z", SAUCE[0], 0.55)
        d.gleam("M40 48Q60 42 68 26", 5, 0.5)
    return d.gleam("M-66-28Q-60-48-34-53", 7, 0.75 if sauced else 0.5)


def marks(d, kind):
    reach = 50 if kind == "Pork" else 40
    for x in (-44, 0, 44):
        half = reach if x == 0 or kind == "Pork" else reach - 12
        d.line(f"M{x - half * 0.4:g} {half + 2}L{x + half * 0.4:g} {2 - half}", CHAR, 20, 0.22)
        d.line(f"M{x - half * 0.4:g} {half + 2}L{x + half * 0.4:g} {2 - half}", CHAR, 10, 0.85)
    for x, y, turn in ((-24, -24, 30), (22, 22, -40), (-62, 14, 80), (28, -36, 100), (60, 6, 20), (-18, 38, 140)):
        d.group(f"translate({x} {y}) rotate({turn})", lambda d: d.fill(oval(0, 0, 7, 3.6), "#fff3d0"))
    return d


def stick(d):
    d.piece("M0-416L13-366V290H-13V-366Z", WOOD, -13, 13, 6).gleam("M-4-356V250", 4, 0.6)
    return d.piece(box(0, 336, 54, 152, 24), CORAL, -27, 27, 6).gleam("M-11 286V380", 7, 0.5)


def pieces():
    for kind in RAW:
        piece(Drawing(*PIECE), kind).save(f"raw-{kind}")
        piece(Drawing(*PIECE), kind, True).save(f"sauced-{kind}")
        marks(Drawing(*PIECE), kind).save(f"marks-{kind}")
        d = Drawing(840, 440)
        for i, turn in enumerate((-12, 8, -6, 14)):
            d.group(f"translate({i * 150 - 225} {i % 2 * 80 - 40}) rotate({turn}) scale(1.1)", lambda d: piece(d, kind))
        d.save(f"sliced-{kind}")
    stick(Drawing(220, 840)).save("stick")

    d = Drawing(220, 840)
    for y in ROWS:
        d.fill(oval(0, y + 2, 84, 62), HONEY[0], 0.42)
        d.fill(f"M-60 {y + 40}Q0 {y + 70} 60 {y + 40}Q62 {y + 92} 46 {y + 90}Q34 {y + 88} 32 {y + 68}Q-40 {y + 80}-60 {y + 40}Z",
               HONEY[0], 0.9)
        d.gleam(f"M-64 {y - 12}Q-56 {y - 40}-22 {y - 46}", 9, 0.85).fill(oval(44, y + 24, 7), "#ffffff", 0.8)
    d.save("glaze")


def wholes():
    d, meat = Drawing(840, 440), RAW["Pork"]
    d.piece("M-290-160Q0-184 290-158Q350-150 352-90Q362 0 350 100Q344 160 284 162Q0 182-290 160Q-350 154-352 96"
            "Q-362 0-350-100Q-344-154-290-160Z", meat, -352, 352, 9)
    d.fill("M-348-104Q-342-152-290-157Q0-180 290-155Q346-148 349-100Q250-76 140-104T-90-102T-348-104Z", "#fff0e6")
    d.fill("M-354-24Q-230-56-110-26T130-28T354-30V6Q240 30 124 4T-110 8T-355 14Z", "#fff0e6")
    d.line("M-340 88Q-230 62-110 90T130 86T340 84", "#ffe2da", 17)
    d.line("M-280-66l70-8M-40-58l80 2M190-56l80-4M-250 46l60-4M30 46l90-2M-130 130l80 4M180 128l70-4", meat[2], 6)
    d.gleam("M-318-64Q-326 0-318 56", 10, 0.5).save("whole-Pork")

    d, root = Drawing(840, 440), RAW["Carrot"]
    for turn in (-38, 38, 0):
        d.group(f"translate(-280 0) rotate({turn})", lambda d: (
            d.piece("M0 0Q-40-52-84-40Q-110-50-116-22Q-144 0-116 22Q-110 50-84 40Q-40 52 0 0Z", GREEN, -140, 0, 6),
            d.line("M-6 0H-104", GREEN[1], 6)))
    d.piece("M-220-140Q60-128 360-44Q420 0 360 44Q60 128-220 140Q-304 132-304 0Q-304-132-220-140Z", root, -500, 420, 9)
    d.fill("M-296 60Q0 96 386 10Q382 32 360 42Q60 126-220 137Q-280 132-296 60Z", root[2], 0.7)
    d.line("M-236-60q-10 36 0 66M-96 30q-8 36 2 66M-70-112q-10 26-4 52M84-30q-8 30 0 54M250-56q-8 22-2 40M262 22v26", root[3], 6, 0.55)
    d.gleam("M-240-104Q20-96 220-54", 13, 0.45).save("whole-Carrot")

    d, pod = Drawing(840, 440), RAW["Okra"]
    d.piece("M-310-26Q-360-30-384-62L-410-30Q-380 24-310 28Z", GREEN, -410, -310)
    d.piece("M-270-112C-60-140 200-118 404-26Q414-14 400-8C200 100-60 136-270 112Z", pod, -520, 420, 9)
    d.fill("M-270 48C-40 62 200 42 400-12C200 98-60 134-270 110Z", pod[2])
    d.fill("M-270-48C-40-66 200-60 400-22C200-114-60-137-270-110Z", pod[1], 0.7)
    d.line("M-262-48C-40-66 200-60 390-22M-262 48C-40 62 200 42 390-12", pod[3], 5, 0.6)
    d.piece("M-262-116Q-334-96-334 0Q-334 96-262 116Q-240 84-256 58Q-234 28-252 0Q-234-28-256-58Q-240-84-262-116Z",
            ("#a9d670", "#cdea9c", "#86bb55", "#4c8434"), -334, -240)
    d.gleam("M-210-92Q0-108 170-82", 10, 0.5).save("whole-Okra")

    d = Drawing(40, 300).fill("M0-150Q18-140 16 0Q18 140 0 150Q-16 140-14 0Q-16-140 0-150Z", "#fff4e0")
    d.fill("M-2-150Q8-140 6 0Q8 140-2 150Q-16 140-14 0Q-16-140-2-150Z", "#6b2f1e", 0.85).save("slit")


def sauces():
    """Both lie over three skewers, 270 apart."""
    lines, smear = Drawing(800, 640), Drawing(800, 640)
    for x in (-270, 0, 270):
        wave = f"M{x - 50} -280" + "".join(f"Q{x + side * 130} {-245 + i * 70} {x} {-210 + i * 70}"
                                            for i, side in enumerate((1, -1) * 4))
        lines.line(wave, SAUCE[3], 25).line(wave, SAUCE[0], 18).line(wave, SAUCE[1], 5, 0.8)
        for y in (-234, -78, 78, 234):
            smear.group(f"translate({x} {y})", lambda d: (
                d.piece("M-84-40Q-60-74 0-68T88-38Q102 4 86 42Q50 76-6 68T-88 38Q-100 0-84-40Z", SAUCE, -96, 96, 0),
                d.line("M-62-8Q0-30 66-12M-56 26Q0 8 62 24", SAUCE[1], 7), d.gleam("M-60-36Q-40-52-8-52", 7)))
    lines.save("squiggles")
    smear.save("smear")


def things():
    glass = "M-170-410H170V-350Q226-320 226-250V350Q226 420 150 420H-150Q-226 420-226 350V-250Q-226-320-170-350Z"
    d = Drawing(480, 900).fill(glass, "#e6f6fc", 0.7).fill(oval(0, -410, 176, 30), "#c5e3f0")
    d.piece(box(0, 60, 424, 690, 60), HONEY, -212, 212, 0).fill(oval(0, -270, 206, 30), HONEY[1]).save("jar")
    d = Drawing(480, 900).fill("M-212-270Q0-214 212-270V346Q212 406 150 406H-150Q-212 406-212 346Z", HONEY[0], 0.5)
    d.line(glass.replace("M-170-410H170V", "M170-410V").replace("Z", "V-410"), "#7fb6cf", 11)
    d.line("M-178-408Q0-356 178-408", "#7fb6cf", 26).line("M-178-408Q0-356 178-408", "#eefaff", 14)
    d.line("M-178-412Q0-458 178-412", "#9ccbdf", 9).gleam("M-178-210V250M-178 300V330", 20, 0.55)
    for x, y, r in ((150, -120, 12), (170, 40, 8), (140, 230, 14), (-120, 330, 9)):
        d.line(oval(x, y, r), "#fff3c4", 4, 0.8)
    d.save("jar-front")

    d = Drawing(640, 240).piece(box(0, 30, 620, 160, 30), ("#4f9fd8", "#7fc0ec", "#3b82bd", "#285f92"), -310, 310)
    d.piece(box(0, -50, 620, 110, 40), ("#8ccaf2", "#b5e0fb", "#74b7e6", "#285f92"), -310, 310)
    for x in (-200, 0, 200):
        d.fill(oval(x, -50, 42, 20), "#23507c").fill(oval(x, 58, 14), "#fff6e0")
    d.save("rack")

    d = Drawing(520, 640).piece(box(0, 200, 60, 220, 26), WOOD, -30, 30)
    leaf = "M0-306C170-306 250-200 250-90C250 40 130 130 0 140C-130 130-250 40-250-90C-250-200-170-306 0-306Z"
    d.piece(leaf, CORAL, -250, 250, 9).group("translate(0 -8) scale(.9)", lambda d: d.piece(leaf, CREAM, -250, 300, 0))
    for a in range(-75, 76, 15):
        x, y = polar(372 - abs(a) ** 2 / 25, a)
        d.line(f"M0 110L{x * 0.86:.0f} {y + 110:.0f}", CREAM[2], 5)
    d.piece("M0-210C20-160 84-130 84-62C84-10 44 16 0 16S-84-10-84-62Q-84-104-52-130Q-46-100-30-96Q-36-160 0-210Z", CORAL, -84, 84, 0)
    d.piece("M2-110Q48-64 42-30Q36 4 0 4T-42-30Q-40-66 2-110Z", YELLOW, -42, 42, 0)
    d.piece("M-64 132Q0 40 64 132Q0 156-64 132Z", WOOD, -64, 64, 6).save("fan")

    d = Drawing(1800, 1300)
    top = -645
    for depth in (100, 125, 155, 185, 215, 245, 265):  # the nearer a plank, the wider it looks
        y = top + depth / 2
        d.piece(box(0, y, 1800, depth - 4, 8), ("#c98b52", "#d9a067", "#bd7d47", "#8f5a2e"), -900, 900, 6)
        d.line(f"M{depth * 2 - 900} {y - 14}q200 16 420 0M{500 - depth * 2} {y + 20}q240 -18 520 2", "#a96c3a", 5, 0.6)
        top += depth
    d.save("table")

    blue = ("#4f9fd8", "#8cc4ea", "#3c86c2", "#2a68a0")
    d = Drawing(410, 700).piece(box(0, 0, 398, 688, 50), blue, -199, 199, 8)
    d.fill(box(0, 0, 358, 648, 34), blue[3]).fill(box(3, 5, 352, 638, 32), blue[1])
    d.gleam("M-130-230L-80-280M-130-190L-104-216", 7).save("narrow-tray")

    # What shows below the dish when it is seen from the front.
    d = Drawing(1040, 1400).fill(oval(14, 190, 470), "#a96c3a")
    d.piece("M-470 0C-470 390-270 610 0 610C270 610 470 390 470 0Z", ("#dc4a3c", "#f0604f", "#bd382e", "#9c2c24"), -470, 470, 8)
    d.line("M-340 385Q-200 548 0 548Q200 548 340 385", "#ffd76e", 14).save("dish-side")

    d = Drawing(200, 600).piece(box(0, 0, 190, 590, 34), ("#fffaf0", "#ffffff", "#f6ead6", "#d9b48c"), -95, 95, 8)
    d.line("M0-262V268", WOOD[2], 10).line("M0 232V268", CORAL[0], 24).save("card")


def lime(d):
    for turn in (35, 80):
        d.group(f"rotate({turn})", lambda d: (d.piece("M0-40Q-40-80 0-116Q40-80 0-40Z", RAW["Okra"], -30, 30, 5)))
    d.piece(oval(0, 0, 80), ("#f9d53f", "#ffe980", "#ecb724", "#c08f14"), -80, 80, 6).fill(oval(0, 0, 68), "#fffbe0")
    d.fill(oval(0, 0, 60), "#ffe56e").line("".join("M0 0L{} {}".format(*polar(62, a)) for a in range(0, 360, 45)), "#fffbe0", 6)
    return d.gleam("M-44-24Q-36-40-22-46", 6)


def lettuce(d):
    frill = "M{} {}".format(*polar(300, 0)) + "".join(
        "Q{} {} {} {}".format(*polar(372, a + 10), *polar(300, a + 20)) for a in range(0, 360, 20)) + "Z"
    d.piece(frill, ("#a6dc72", "#c9ee9a", "#88c75c", "#62a545"), -330, 330, 6)
    return d.line("".join("M{} {}Q{} {} {} {}".format(*polar(60, a), *polar(180, a + 12), *polar(292, a + 10))
                          for a in range(0, 360, 40)), "#dcf5b8", 8)


def grilled(d, order):
    stick(d)
    for y, kind in zip(ROWS, order):
        d.group(f"translate(0 {y})", lambda d: marks(piece(d, kind, True), kind))
    return d


def dish():
    lime(Drawing(240, 240)).save("lemon")
    lettuce(Drawing(700, 700)).save("lettuce")
    d = Drawing(880, 880).piece(oval(0, 0, 430), CORAL, -430, 430).fill(oval(0, 0, 372), "#fffaf0")
    lettuce(d)
    for x, order in ((-200, "Pork Carrot Pork Okra"), (0, "Carrot Pork Okra Pork"), (200, "Pork Okra Carrot Pork")):
        d.group(f"rotate(24) translate({x} 20) scale(.92)", lambda d: grilled(d, order.split()))
    d.group("translate(-300 170) scale(.9)", lime).group("translate(290 240) scale(.9)", lime).save("icon")


pieces()
wholes()
sauces()
things()
dish()
