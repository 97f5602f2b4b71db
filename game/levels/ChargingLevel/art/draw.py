#!/usr/bin/env python3
"""Draws the charging station and all that belongs in it, from above. 100 units are one of the level."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, STEEL, TEAL, WHITE, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
NIGHT = ("#4b4f96", "#5a5fab", "#414486", "#2b2d61")
GLASS = ("#30344f", "#474d70", "#262940", "#1c1e30")
LILAC = ("#b49af0", "#d9cbfb", "#977ade", "#654aab")
COFFEE = ("#a9704a", "#c99167", "#8c5838", "#5f3a24")
LIT = "#8dff8a"


def disc(d, x, y, r, material, edge=4):
    return d.piece(oval(x, y, r), material, x - r, x + r, edge)


def bolt(d, x, y, size, color):
    return d.group(f"translate({x} {y}) scale({size / 20:g})", lambda d: d.fill("M3-10L-7 2H-1L-3 10L7-2H1Z", color))


def lamp(d, x, y, is_on, r=5):
    if is_on:
        d.fill(oval(x, y, r * 2), LIT, 0.4)
    d.fill(oval(x, y, r + 1.5), GLASS[0], 0.6).fill(oval(x, y, r), LIT if is_on else GLASS[1])


def pale(d, path, material):
    """The shape of what belongs in a port, with a breath of its colour."""
    d.line(path, "#ffffff", 4).fill(path, material[1], 0.9)


def cat_face(d, y, color):
    d.line(f"M-19 {y}q5-7 10 0M9 {y}q5-7 10 0M-7 {y + 8}q4 5 7-1q3 6 7 1", color, 3)
    d.fill(oval(-23, y + 9, 5, 3) + oval(23, y + 9, 5, 3), CORAL[0], 0.55)


PLUGS = [(oval(0, 0, 37), CORAL), (box(0, 0, 70, 70, 14), YELLOW),
         ("M-37-8L-35-39L-14-27Q0-31 14-27L35-39L37-8C50 48-50 48-37-8Z", LILAC)]


def plug(d, i, is_in):
    path, material = PLUGS[i]
    if not is_in:
        slab(d, -14, 42, 10, 30, 4, STEEL, 4), slab(d, 14, 42, 10, 30, 4, STEEL, 4)
    d.piece(path, material, -38, 38, 5)
    if i == 2:
        return cat_face(d.fill("M-30-30l10 6-10 8ZM30-30l-10 6 10 8Z", PINK[1]), 2, material[3])
    d.fill(oval(1, 1, 24) if i == 0 else box(1, 1, 46, 46, 9), material[2]).gleam("M-28-10Q-26-24-13-28", 4)
    bolt(d, 1, 1, 36, "#ffffff")


def strip(d, is_full):
    slab(d, 0, 0, 368, 106, 30, TEAL).line(box(0, 0, 352, 90, 23), TEAL[1], 3, 0.7)
    slab(d, -143, 0, 36, 58, 9, WHITE, 4)
    slab(d, -143, 0, 24, 46, 6, GREEN if is_full else GLASS, 0).line("M-143-15v9", "#ffffff", 3)
    lamp(d, -143, 10, is_full, 4)
    for i, x in enumerate((-68, 28, 124)):
        def socket(d):
            if is_full:
                return plug(d, i, True)
            pale(d, *PLUGS[i])
            d.fill(box(-14, 2, 10, 24, 5) + box(14, 2, 10, 24, 5), GLASS[0])
        d.group(f"translate({x} 0)", socket)


BUD = "M-24-20C-24-50 24-50 24-20V32a10 10 0 0 1-20 0V2C-10 4-24-4-24-20Z"


def bud(d, i):
    material = (BLUE, YELLOW)[i]

    def draw(d):
        d.piece(BUD, material, -24, 24, 5).fill(oval(-7, -20, 10, 12), material[3])
        d.line("M-11-24h8M-12-19h10M-11-14h8", material[1], 2).line("M7 28h14", "#ffffff", 4).gleam("M4-36Q14-33 17-22", 4)
    d.group(f"scale({1 - 2 * i} 1)", draw)


def case(d, is_full):
    slab(d, 0, -56, 134, 48, 23, PINK).fill(box(0, -55, 112, 28, 14), PINK[2])
    slab(d, 0, 22, 144, 118, 38, PINK).fill(box(0, 17, 128, 96, 30), PINK[2])
    slab(d, 0, -37, 48, 10, 4, STEEL, 3)
    lamp(d, 0, 72, is_full, 4)
    for i, x in enumerate((-31, 31)):
        if is_full:
            d.group(f"translate({x} 18)", lambda d: bud(d, i))
        else:
            d.group(f"translate({x} 18) scale({1 - 2 * i} 1)", lambda d: pale(d, BUD, (BLUE, YELLOW)[i]))


BATTERIES = [(-47, 48, 104, GREEN), (6, 40, 90, CORAL), (51, 34, 74, BLUE)]


def battery(d, i):
    _, width, height, material = BATTERIES[i]
    slab(d, 0, -height / 2 - 2, width / 2, 10, 3, STEEL, 3)
    slab(d, 0, 0, width, height, 8, material, 4)
    slab(d, 0, -height / 2 + 11, width, 22, 8, WHITE, 4).line(f"M-5 {11 - height / 2:g}h10m-5-5v10", material[3], 3)
    bolt(d, 1, 11, width * 0.75, "#ffffff").gleam(f"M{7 - width / 2:g} {32 - height / 2:g}V{height / 2 - 10:g}", 3, 0.5)


def charger(d, is_full):
    slab(d, 0, 0, 168, 168, 24, YELLOW).fill(box(0, -12, 154, 128, 16), GLASS[1]).gleam("M-76-62Q-75-77-60-78", 3)
    for i, (x, width, height, material) in enumerate(BATTERIES):
        lamp(d, x, 67, is_full)
        d.line(f"M{x} {height / 2 - 10:g}V46", STEEL[2], 10)
        if is_full:
            d.group(f"translate({x} -10)", lambda d: battery(d, i))
        else:
            pale(d, box(x, -10, width - 4, height - 4, 8), material)


def phone(d, is_on):
    slab(d, 0, 0, 122, 226, 22, CORAL).fill(box(0, 0, 110, 214, 17), GLASS[3])
    slab(d, 0, 0, 102, 204, 13, BLUE if is_on else GLASS, 0)
    if is_on:
        d.fill("M-51 58Q-20 34 8 58Q30 42 51 54V89Q51 102 38 102H-38Q-51 102-51 89Z", GREEN[0])
        d.group("translate(0 48)", lambda d: cat_face(d.piece(PLUGS[2][0], CREAM, -38, 38, 3), 2, COFFEE[3]))
        d.fill(oval(0, -42, 33), "#ffffff", 0.3).line(oval(0, -42, 33), LIT, 7)
        bolt(d, 0, -42, 42, "#ffffff")
    else:
        flat(d, 0, 1.2)
    d.fill("M-51-20L30-102H51V-84L-51 18Z", "#ffffff", 0.09).fill(box(0, -94, 32, 8, 4), GLASS[3])


def flat(d, y, scale):
    d.group(f"translate(-2 {y}) scale({scale})", lambda d: d.line(box(0, 0, 36, 20, 4) + "M22-3v6", STEEL[1], 3).fill(
        box(-10, 0, 8, 13, 2), CORAL[0]))


def watch(d, is_on):
    slab(d, 0, 0, 46, 206, 20, GREEN).fill("".join(oval(0, y, 3.5) for y in (56, 71, 86)), GREEN[3])
    d.line(box(0, -86, 46, 22, 7), STEEL[3], 9).line(box(0, -86, 46, 22, 7) + "M0-96v16", STEEL[1], 5)
    slab(d, 40, -12, 10, 20, 4, STEEL, 3), slab(d, 0, 0, 76, 88, 24, STEEL)
    slab(d, 0, 0, 62, 74, 18, PINK if is_on else GLASS, 0)
    if not is_on:
        return flat(d, 0, 0.95)
    d.fill(oval(0, 0, 25), "#ffffff").line("M0-16V0L11 7", GLASS[0], 4).fill(oval(0, 0, 4), CORAL[0])


def pad(d, is_on):
    slab(d, -58, -52, 46, 18, 8, NIGHT, 4), slab(d, 58, -52, 46, 18, 8, NIGHT, 4)
    d.piece("M-56-52H56C92-52 102-10 104 30C106 68 68 70 52 44Q44 32 30 32H-30Q-44 32-52 44C-68 70-106 68-104 30"
            "C-102-10-92-52-56-52Z", BLUE, -104, 104, 5).gleam("M-92 0Q-86-38-60-43", 5, 0.6)
    d.line("M-76-12h32M-60-28v32", NIGHT[3], 13).line("M-76-13h32M-60-29v32", NIGHT[1], 8)
    for x, y, material in ((62, -30, YELLOW), (45, -13, PINK), (79, -13, CORAL), (62, 4, GREEN)):
        disc(d, x, y, 8, material, 3)
    for x in (-24, 24):
        disc(d, x, 10, 14, NIGHT).line(oval(x, 10, 8), NIGHT[3], 2)
    for x in (-16, 0, 16):
        lamp(d, x, -31, is_on, 4.5)


# Each thing: how it is drawn, its picture's size, and the middle and size of its bay in the station.
DOCKED = {strip: (380, 120, -98, -166, 388, 126), charger: (180, 180, 202, -135, 184, 188),
          phone: (134, 238, -221, 32, 142, 246), watch: (96, 220, 151, 100, 98, 246),
          case: (156, 174, -24, 142, 160, 178), pad: (220, 136, -24, -25, 228, 134)}


def station(d):
    slab(d, 0, 0, 630, 508, 40, WHITE, 6)
    slab(d, 0, 0, 610, 488, 32, NIGHT, 4).gleam("M-310-190V-212Q-308-246-274-249H-200", 3, 0.9)
    for _, _, x, y, width, height in DOCKED.values():
        d.fill(box(x, y + 3, width, height, 26), "#7378c4").fill(box(x, y, width, height, 26), NIGHT[3])
        d.fill(box(x + 2, y + 3, width - 6, height - 8, 23), "#363977")
    for hub in (strip, charger, case):
        bolt(d, *DOCKED[hub][2:4], 60, NIGHT[1])
    d.fill(box(253, 108, 80, 196, 18) + box(253, 3, 30, 12, 4), "#ffffff").fill(box(253, 108, 68, 184, 13), GLASS[0])
    d.fill(box(253, 189, 56, 10, 5), CORAL[0])
    d.line("".join(f"M{x} 182v32" for x in range(-277, -160, 14)), NIGHT[3], 5, 0.6)


def charge(d):
    slab(d, 0, 0, 58, 174, 9, ("#6fe06c", "#b2f78a", "#45c965", ""), 0)
    d.line("M-28-44h56M-28 0h56M-28 44h56", GLASS[0], 2, 0.25)


def cables(d):
    """From the plugs of the strip to the phone, the watch and the pad."""
    for path, material, (x, y) in (
            ("M-166-130C-166-96-221-124-221-88", CORAL, (-221, -86)),
            ("M-70-130C-70-96-24-116-24-84", YELLOW, (-24, -82)),
            ("M26-134C26-84 100-124 100-60S84 20 84 60S88 100 106 100", LILAC, (105, 100))):
        d.line(path, material[3], 11).line(path, material[0], 7).line(path, material[1], 2)
        slab(d, x, y, 18, 18, 5, WHITE, 3)


def desk_things():
    d = Drawing(260, 260)
    for turn in range(0, 360, 45):
        for twist, scale in ((0, 1), (22, 0.66)):
            d.group(f"rotate({turn + twist}) scale({scale})", lambda d: d.piece(
                "M0-10C-44-50-26-100 0-124C26-100 44-50 0-10Z", GREEN, -30, 30, 4).line("M0-20V-100", GREEN[1], 3))
    disc(d, 0, 0, 16, GREEN).save("plant")

    way = "M0 230C0 170 70 190 70 130S0 60 0-20S30-150 30-250"
    d = Drawing(180, 500).line(way, WHITE[3], 16).line(way, WHITE[0], 11)
    slab(d, 0, 234, 36, 28, 7, STEEL, 4).save("lead")

    d = Drawing(660, 430).fill(box(0, 3, 656, 424, 44), "#a9a2da").fill(box(0, -2, 656, 424, 44), "#bdb7ea")
    for row in range(4):
        for x in range(-250 + row % 2 * 50, 251, 100):
            bolt(d, x, row * 92 - 140, 40, "#cbc6f1")
    d.line(box(0, -2, 630, 398, 34), "#d9d5f7", 3).save("mat")

    d = Drawing(200, 160)
    slab(d, 70, 0, 50, 30, 14, CORAL), disc(d, -16, 0, 72, CORAL), disc(d, -16, 0, 58, COFFEE, 3)
    d.fill("M-16 28C-66-6-34-40-16-14C2-40 34-6-16 28Z", CREAM[0]).save("mug")

    d = Drawing(480, 330).line("M-180 60C-190-190 190-190 180 60", TEAL[3], 34).line("M-180 60C-190-190 190-190 180 60", TEAL[0], 24)
    d.gleam("M-150-50Q-110-116-30-127", 7)
    for x in (-188, 188):
        slab(d, x * 0.88, 84, 44, 130, 22, WHITE, 6), slab(d, x * 1.04, 84, 58, 112, 28, TEAL, 6)
        bolt(d, x * 1.04, 84, 48, YELLOW[0])
    d.save("headphones")


def evening():
    d = Drawing(190, 520)
    slab(d, 0, 0, 182, 512, 24, GLASS, 6).line(box(0, 0, 160, 490, 16), GLASS[1], 4)
    for y, r, material in ((-190, 38, YELLOW), (-68, 66, PINK), (120, 66, TEAL)):
        disc(d, 0, y, r, material, 5), disc(d, 0, y, r * 0.74, NIGHT), disc(d, 0, y, r * 0.3, material)
        d.gleam(f"M{-r * 0.56:.0f} {y - r * 0.14:.0f}Q{-r * 0.48:.0f} {y - r * 0.48:.0f} {-r * 0.14:.0f} {y - r * 0.56:.0f}", 4, 0.4)
    d.save("speaker")

    d = Drawing(1000, 1200)
    for x, turn, color in ((-330, -24, PINK), (330, 24, TEAL), (-120, 16, YELLOW), (120, -16, BLUE)):
        d.group(f"translate({x} -560) rotate({turn})", lambda d: d.fill("M-8-40H8L150 1000H-150Z", color[1], 0.2))
    d.save("light-show")


def save(name, width, height, draw):
    picture = Drawing(width, height)
    draw(picture)
    picture.save(name)


for thing, (width, height, *_) in DOCKED.items():
    save(thing.__name__, width, height, lambda d: thing(d, False))
    save(thing.__name__ + "-on", width, height, lambda d: thing(d, True))
for i in range(3):
    save(f"plug{i + 1}", 90, 124, lambda d: plug(d, i, False))
    save(f"plug{i + 1}-in", 90, 124, lambda d: plug(d, i, True))
    save(f"battery{i + 1}", 60, 124, lambda d: battery(d, i))
for i in range(2):
    save(f"bud{i + 1}", 60, 100, lambda d: bud(d, i))
save("station", 640, 518, station)
save("cables", 640, 518, cables)
save("charge", 58, 174, charge)
whole = Drawing(640, 518)
station(whole)
for thing, (_, _, x, y, _, _) in DOCKED.items():
    whole.group(f"translate({x} {y})", lambda d: thing(d, True))
cables(whole.group("translate(253 108)", charge))
bolt(whole, 253, 108, 50, "#ffffff").save("icon")
save("bolt", 40, 50, lambda d: bolt(d, 0, 0, 50, "#ffffff"))
desk_things()
evening()
