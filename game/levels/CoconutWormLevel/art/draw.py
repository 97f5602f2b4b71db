#!/usr/bin/env python3
"""Draws the riverbank, the bamboo, the worms from raw to grilled, and the level's own tools."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, GREEN, STEEL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab
from tools.food import grub

Drawing.folder = Path(__file__).parent
CANE = ("#9ccb4e", "#cbe882", "#76ab38", "#4f7f28")
LEAF = ("#3f9d58", "#68bd6c", "#2e8449", "#21683a")
RAW = ("#fdeec4", "#fffbe8", "#efd08e", "#c79c56")
MUDDY = ("#e6cf9c", "#f3e4bc", "#cfae72", "#9a7440")
GRILLED = ("#e8a24a", "#fbd08a", "#cb7830", "#84441c")
HUSK = ("#8d5a34", "#ad7748", "#6f4225", "#52301a")
pick = random.uniform


def at(d, x, y, angle, scale, draw):
    return d.group(f"translate({x:.0f} {y:.0f}) rotate({angle:.0f}) scale({scale})", draw)


def specks(d, width, height, count, colors, size, opacity=1):
    for _ in range(count):
        d.fill(oval(round(pick(-width, width) / 2), round(pick(-height, height) / 2), round(pick(size / 2, size), 1)),
               random.choice(colors), opacity)
    return d


def worm(d, skin):
    grub(d, skin, "#7d3b1c" if skin is GRILLED else "#a4552a")
    if skin is GRILLED:
        d.line("M-62-34L-42 38M10-40L32 40", "#6b3412", 11, .7)
    if skin is MUDDY:
        specks(d, 170, 60, 9, (HUSK[0], HUSK[1]), 10, .75)
    return d


def stick(d):
    """Upright and 840 long, its point at the top."""
    d.piece("M0-420L13-360V340H-13V-360Z", WOOD, -13, 13, 6)
    return slab(d, 0, 335, 46, 160, 18, CORAL).line("M-20 295H20M-20 375H20", CORAL[3], 4)


SLOTS = (-270, -130, 10, 150)


def skewer(d, skin, slots=SLOTS, spice=()):
    stick(d)
    for y in slots:
        at(d, 0, y, 0, 1.05, lambda g: specks(worm(g, skin), 170, 64, 22 if spice else 0, spice, 5))
    return d


PEPPER, CHILLI = ("#3b2f2a", "#4c8a35", "#5fa540"), ("#d8281c", "#f0482c", "#fff2d0")


def worms():
    for name, skin in (("worm", RAW), ("worm-dirty", MUDDY)):
        worm(Drawing(260, 140), skin).save(name)
    stick(Drawing(280, 860)).save("stick")
    skewer(Drawing(280, 860), RAW).save("skewer-raw")
    skewer(Drawing(280, 860), GRILLED).save("skewer-grilled")
    skewer(Drawing(280, 860), GRILLED, spice=PEPPER).save("skewer-pepper")
    skewer(Drawing(280, 860), GRILLED, SLOTS[1:], CHILLI).save("skewer-bitten")
    specks(Drawing(260, 140), 170, 70, 30, PEPPER, 6).save("pepper")
    specks(Drawing(260, 140), 170, 70, 30, CHILLI, 6).save("chilli")


def frond(d, color=LEAF):
    """From its stalk at the origin, 520 to the right."""
    for i in range(1, 14):
        x, reach = i * 36, 150 * math.sin((i + 2) / 17 * math.pi)
        y = x * x / 3600
        for side in (-1, 1):
            d.fill(f"M{x - 20} {y:.0f}q10 {side * reach * .7:.0f} 90 {side * reach:.0f}q-24 {-side * reach * .6:.0f} -54 {-side * reach:.0f}Z",
                   color[(i + (side > 0)) % 2 * 2 if side > 0 else i % 2])
    d.line("M0 0Q260 0 520 76", color[3], 8)


def banana_leaf(d, width, height):
    slab(d, 0, 0, width, height, 90, LEAF, 8).line(f"M{-width / 2 + 10} 0H{width / 2 - 10}", LEAF[1], 14)
    for x in range(-width // 2 + 70, width // 2 - 90, 56):
        d.line(f"M{x + 50} {-height / 2 + 24}Q{x + 30} -60 {x} 0Q{x + 30} 60 {x + 50} {height / 2 - 24}", LEAF[1], 4, .5)
    return d


def lotus(d):
    d.fill("M0 0L62-30A70 70 0 1 0 68 14Z", LEAF[1]).line("M0 0L-50-30M0 0L-40 44M0 0L6-58M0 0L24 52", LEAF[0], 4)
    for i in range(7):
        at(d, -16, -10, i * 51, 1, lambda g: g.fill("M0 0Q-20-24 0-44Q20-24 0 0Z", "#ffb3cf"))
    d.fill(oval(-16, -10, 9), YELLOW[0])


def shore(d, y, color, opacity=1):
    d.fill(f"M-1200 -1400V{y}" + "q150 50 300 0t300 0" * 6 + "V-1400Z", color, opacity)


def bank():
    """From above: the work on the left, and 1400 further on the place where it is served."""
    d = Drawing(3600, 2800, pixels=["1200"])  # sand and water need no more

    def scene(g):
        for y, color in ((-590, "#dfbf84"), (-625, "#f2fdfa"), (-642, "#8fe0d8"), (-730, "#5fcbd0"), (-900, "#45b7cc")):
            shore(g, y, color)
        for _ in range(46):
            g.gleam(f"M{pick(-900, 2200):.0f} {pick(-1350, -720):.0f}q22 14 44 0t44 0", 7, .45)
        for x, y in ((-170, -790), (190, -860), (20, -1080), (820, -780), (1250, -730), (1580, -770)):
            at(g, x, y, pick(0, 360), 1, lotus)
        for _ in range(50):
            x, y, r = round(pick(-900, 2200)), round(pick(-520, 1350)), round(pick(10, 24))
            g.fill(oval(x + 3, y + 5, r, r * .7), "#cfae78").fill(oval(x, y, r, r * .7), random.choice(("#fff4dc", "#d9cdb8")))
        for x, y, angles in ((-760, -560, (-30, 15, 60)), (760, -560, (130, 170, 40, 0)), (-700, 1150, (-75, -40, -5)),
                             (700, 1160, (-160, -125, -85, -50)), (2000, 900, (-170, -135)), (2060, -520, (130, 170))):
            for angle in angles:
                at(g, x, y, angle, .95, frond)
    at(d, -600, 0, 0, 1, scene).save("bank")
    banana_leaf(Drawing(1070, 800), 1050, 780).save("leaf")
    d = Drawing(1040, 560)
    slab(d, 0, 0, 1020, 540, 30, ("#d99c58", "#e2aa68", "#cf904e", "#a86c34"))
    for x in range(-450, 451, 60):
        for y in range(-210, 211, 60):
            d.line(f"M{x - 18} {y}h36" if (x + y) // 60 % 2 else f"M{x} {y - 18}v36", "#ecbf80", 16, .7)
    d.line(box(0, 0, 990, 510, 20), CORAL[0], 10).save("mat")


def palm(d):
    d.line("M0 0Q-30-500 90-900", HUSK[0], 64).line("M-12 0Q-42-500 78-900", HUSK[1], 24)
    for angle in (-60, -15, 25):
        at(at(d, 90, -900, angle, .85, frond), 90, -900, -angle, "-.85 .85", frond)
    for x, y in ((50, -860), (128, -856), (88, -826)):
        d.piece(oval(x, y, 40), CANE, x - 40, x + 40, 5)


def view():
    """From the front, for the first and the last scene."""
    d = Drawing(1700, 2800)
    d.lines += ['<linearGradient id="sky" x2="0" y2="50%">', '<stop offset="0" stop-color="#6cc6f2"/>',
                '<stop offset="1" stop-color="#e2f8f6"/>', "</linearGradient>"]
    d.fill("M-850-1400H850V1400H-850Z", "url(#sky)").fill(oval(0, -760, 150), "#fff6c4", .5).fill(oval(0, -760, 105), "#ffe680")
    for x in range(-850, 900, 130):
        d.fill(oval(x, -190, 110, round(pick(70, 140))), random.choice(("#7cc68a", "#63b77c")))
    d.fill("M-850-170H850V300H-850Z", "#5fcbd0").fill("M-850-170H850V-130H-850Z", "#45b0b8")
    for _ in range(22):
        d.gleam(f"M{pick(-850, 800):.0f} {pick(-100, 90):.0f}q22 12 44 0t44 0", 6, .55)
    for y, color in ((130, "#f2fdfa"), (150, "#f3d9a2")):
        d.fill(f"M-900 1400V{y}" + "q150 50 300 0t300 0" * 3 + "V1400Z", color)
    at(d, 0, 760, 0, 1, lambda g: specks(g, 1700, 1100, 110, ("#e2c184", "#fff0cc"), 10))
    at(at(d, -520, 290, 0, 1, palm), 530, 250, 0, "-.9 .9", palm)
    for x, angle in ((-720, -70), (-720, -30), (720, -150), (720, -115)):
        at(d, x, 1130, angle, 1, frond)
    d.save("view")


def bamboo():
    def cane(d, left, right):
        d.line(box((left + right) / 2, 0, right - left, 440, 50), CANE[3], 10).fill(box((left + right) / 2, 0, right - left, 440, 50), CANE[0])
        return d.line(f"M{left + 50} 180H{right - 50}", CANE[2], 66).line(f"M{left + 50}-130H{right - 50}", CANE[1], 60, .8)
    d = cane(Drawing(1060, 500), -520, 520)
    for x in (-462, 462):
        slab(d, x, 0, 40, 476, 20, ("#d9dc84", "#f0f0b0", "#b8bc5c", CANE[3]))
    d.fill(box(0, 0, 860, 384, 50), "#f6ecb8").fill(box(0, 0, 824, 348, 40), HUSK[2]).fill(box(6, 12, 806, 318, 36), HUSK[1])
    specks(d, 760, 290, 60, (HUSK[0], "#c99860"), 7).save("bamboo")
    d = cane(Drawing(1060, 500), -436, 436).gleam("M-380-150H60M110-150h60", 12, .6)
    d.line("M-380-40H-60M40 20H380M-300 80H120", CANE[2], 4, .7).fill(oval(220, -50, 24, 18), HUSK[2]).fill(oval(-190, 110, 18, 13), HUSK[2])
    d.save("bamboo-top")


def lather(d):
    """Foam over the whole tray, a little grey with the mud that it lifts."""
    d.fill(box(0, 0, 700, 460, 150), "#efe6d4")
    for i in reversed(range(130)):
        angle, reach, size = i * 2.4, (i / 130) ** .5, 30 + i * 11 % 26
        x, y = (round(half * reach * math.copysign(abs(way) ** .6, way)) for half, way in ((368, math.cos(angle)), (250, math.sin(angle))))
        d.fill(oval(x, y, size), ("#ddcfb2", "#c6dae6", "#e6dac2")[i % 3]).fill(oval(x - 3, y - 4, size - 5), "#fffdf8")
    for x, y, size in ((-250, -120, 34), (-90, 60, 44), (110, -90, 40), (270, 80, 32), (-240, 130, 26), (20, -190, 24), (150, 170, 30)):
        d.fill(oval(x, y, size), "#a9dcf3", .55).line(oval(x, y, size), "#8cc6e6", 5).fill(oval(x - size * .35, y - size * .35, size * .24), "#ffffff")
    return d


def washing():
    specks(lather(Drawing(860, 620)), 640, 400, 34, (HUSK[0], HUSK[1]), 10, .5).save("foam")
    d = specks(Drawing(860, 620), 640, 420, 60, ("#e3ebf2",), 42)
    specks(specks(d, 640, 420, 90, ("#ffffff",), 34), 780, 540, 320, ("#ffffff", "#eef3f8"), 9).save("soda")
    for name, is_open in (("soda-box", False), ("soda-box-open", True)):
        d = Drawing(300, 440)
        if is_open:
            d.piece("M-120-150L-144-206L-40-196L-20-150Z", YELLOW, -140, -20).fill(oval(-66, -156, 48, 20), "#ffffff")
        slab(d, 0, 26, 250, 364, 20, BLUE).fill("M-125-110H125V-70H-125Z", YELLOW[0]).fill(oval(0, 60, 92), "#ffffff")
        for x, y, r in ((-26, 76, 36), (34, 36, 24), (38, 94, 16), (-24, 12, 12)):
            d.fill(oval(x, y, r), BLUE[1]).line(oval(x, y, r), BLUE[2], 5).fill(oval(x - r * .3, y - r * .3, r * .24), "#ffffff")
        d.save(name)
    d = Drawing(240, 480)
    slab(d, 0, 80, 104, 290, 36, YELLOW).line("M-36 90H36M-36 126H36M-36 162H36", YELLOW[3], 7, .6)
    d.piece("M-44-50L-104-180H104L44-50Z", CORAL, -104, 104).piece(oval(0, -184, 108, 42), STEEL, -108, 108)
    for x in range(-72, 73, 36):
        d.fill(oval(x, -194, 6) + oval(x * .7, -172, 6), STEEL[3])
    d.save("nozzle")
    way = "M0-1200C0-900 70-800 40-400S-50 400 0 1200"
    Drawing(200, 2400).line(way, BLUE[3], 62).line(way, BLUE[0], 50).gleam(way, 10, .35).save("hose")
    d = Drawing(400, 320)
    for i in range(-4, 5):
        x, y = i * 40, -130 + i * i * 5
        d.line(f"M{i * 17} 150Q{i * 26} {y / 2:.0f} {x} {y}", ("#ffffff", "#a3d6fb")[i % 2], 13 - abs(i), .85)
        d.fill(oval(x + i * 3, y - 18, 8, 11), "#ffffff", .9)
    d.save("spray")


def fire():
    d = Drawing(420, 320)
    slab(d, 0, 0, 400, 300, 22, YELLOW).fill(box(0, -96, 380, 88, 14), "#7a3a2a")
    at(d, 0, -96, 0, 1, lambda g: specks(g, 350, 64, 70, ("#b8694a", "#4f241a"), 4))
    d.fill("M0-36C50 10 70 50 56 90S-56 140-60 80Q-60 50-34 24Q-24 50-12 46Q-20 0 0-36Z", CORAL[0])
    d.fill("M0 56Q40 100 14 116T-24 96Q-20 76 0 56Z", YELLOW[1]).save("matchbox")
    specks(Drawing(800, 660), 700, 560, 60, ("#3a2014", "#8a4512"), 20, .45).save("soot")
    for name, spice in (("pepper", PEPPER), ("chilli", CHILLI)):
        for tilt, heap in (("", "M-92-30H92V160H-92Z"), ("-tilted", "M-92-100L92 140V160H-92Z")):
            d = Drawing(240, 400)
            slab(d, 0, 36, 216, 290, 44, WHITE).fill(heap, spice[1])
            at(d, -40 if tilt else 0, 96 if tilt else 66, 0, 1, lambda g: specks(g, 90 if tilt else 166, 110 if tilt else 166, 50, spice, 7))
            slab(d, 0, -140, 184, 92, 34, GREEN if name == "pepper" else CORAL).gleam("M-80-60V120", 10, .5)
            d.fill("".join(oval(x, -158, 8) for x in (-48, -16, 16, 48)), "#3b2f2a", .7).save(f"jar-{name}{tilt}")


def lime(d):
    d.piece(oval(0, 0, 70), GREEN, -70, 70).fill(oval(0, 0, 60), "#f2fbd4").fill(oval(0, 0, 53), "#bfe26a")
    d.line("M-53 0H53M-27-46L27 46M27-46L-27 46", "#f2fbd4", 5)


def dip(d):
    d.piece(oval(0, 0, 128), HUSK, -128, 128).fill(oval(0, 0, 112), "#fffaf0").fill(oval(0, 0, 88), "#e9772c")
    for x, y in ((-34, -20), (30, -34), (14, 34), (-40, 36)):
        d.line(oval(x, y, 14), "#c81f16", 8)
    d.gleam("M-66-24Q-56-58-24-68", 8, .5)


def coconut(d):
    """A young one, opened, with a straw."""
    d.piece(oval(0, 0, 124), CANE, -124, 124).fill(oval(0, 0, 88), "#f3e6bc").fill(oval(0, 0, 70), "#ffffff")
    d.fill(oval(2, 3, 52), "#d9eeea").line("M0 6L70-96L120-104", CORAL[0], 18).gleam("M-104-30Q-90-84-40-102", 9, .5)


def trimmings(d):
    at(at(at(d, -330, 290, 0, 1, dip), 330, 320, 0, 1, lime), 380, 200, 20, .8, lime)
    for x, y, angle in ((-370, -230, 20), (-390, -90, -10), (380, -200, 170)):
        at(d, x, y, angle, 1, lambda g: g.piece("M-22-60Q30-70 26-20T-30 90Q-8 10-22-60Z", ("#e8382a", "#ff7058", "#c81f16", "#8f150f"), -26, 26, 5)
           .line("M2-62q0-20 16-26", CANE[0], 12))


def platter(d):
    d.fill(oval(10, 18, 490), "#000000", .15).piece(oval(0, 0, 490), WOOD, -490, 490).line(oval(0, 0, 466), WOOD[3], 22, .35)
    banana_leaf(d, 720, 680)


def icon():
    """Few things, and big: it is seen as small as a coin."""
    d = Drawing(1030, 1030).fill(oval(8, 16, 490), "#000000", .15)
    d.piece(oval(0, 0, 490), LEAF, -490, 490, 10).line("M-330 330L330-330", LEAF[1], 16)
    at(at(d, 300, 300, 0, 1.2, coconut), -330, -290, 30, 1.3, lime)
    at(d, -10, 0, 36, 1.3, stick)
    for way in (-250, -30, 190):
        at(d, -10 - way * .59, way * .81, 36, 1.85, lambda g: specks(worm(g, GRILLED), 150, 64, 20, CHILLI, 6))
    return d


def dish():
    at(at(Drawing(600, 300), -150, 0, -70, 1, coconut), 150, 10, 10, 1, coconut).save("coconuts")
    d = at(at(Drawing(1040, 560), -370, 110, 0, .85, dip), -380, -130, 0, .9, lime)
    at(at(d, -290, -180, 30, .65, lime), 360, -120, 0, .95, coconut).save("sides")
    at(Drawing(1030, 1030), 0, 0, 0, 1, platter).save("platter")
    at(Drawing(1030, 1030), 0, 0, 0, 1, trimmings).save("trimmings")
    icon().save("icon")
    skewer(Drawing(280, 860), GRILLED, spice=CHILLI).save("skewer-chilli")


for part in (worms, bank, view, bamboo, washing, fire, dish):
    random.seed(5)  # for each, so that a change to one leaves the others as they are
    part()
