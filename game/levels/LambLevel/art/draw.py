#!/usr/bin/env python3
"""Draws the rack of lamb from the yard to the table, with the level's own tools."""
import math
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from roast.draw import (CRUST, FAT, HERB, RAW, ROAST, bits, blob, bulb, put, rosemary, sear, specks, strewn,
                        tomato)
from tools.draw import BLUE, CORAL, CREAM, GREEN, STEEL, WHITE, WOOD, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
BONE = ("#fbf0da", "#fffdf6", "#e9d3ae", "#ad8c5e")
MUD = ("#8d6844", "#a9835a", "#74512f", "#573a20")
GLAZE = ("#d9661f", "#f29a3e", "#b94a16", "#853010")
DOWN = ("#f6f3f1", "#ffffff", "#dad4da", "#a197a6")
QUILL = "#c9ad8c"
WATER = ("#8fd8f7", "#dff6ff", "#5ab8ec", "#3d95cf")
RIBS = [(x, round(x / 26)) for x in range(-250, 300, 104)]
BODY = "M-330-60C-300-130-180-112 0-116S310-130 350-60C392 30 400 200 330 262C240 316-220 316-310 270C-390 220-376 40-330-60Z"
CHOP = ("M62-38C10-60-70-46-108 10C-146 70-138 168-80 212C-24 250 56 240 98 190C134 144 128 54 108 0C100-24 84-34 62-38Z")
RIB = "M96-14C114 40 112 96 84 142"


def bone(d, top, bottom):
    d.piece(f"M-19 {bottom}V{top + 40}C-44 {top + 10}-20 {top - 12} 0 {top + 4}C20 {top - 12} 44 {top + 10} 19 {top + 40}V{bottom}Z", BONE, -24, 28)
    d.gleam(f"M-7 {top + 40}V{bottom - 30}", 6, 0.9)


def rack(d):
    for x, angle in RIBS:
        put(d, lambda d: bone(d, -230, 20), x, -100, angle)
    d.piece(BODY, RAW, -420, 420, 9)
    for x, angle in RIBS:
        put(d, lambda d: d.piece("M-46 50Q-34-10-22-34Q0-46 22-34Q34-10 46 50Z", RAW, -50, 60, 0)
            .line("M-34 0Q-28-24-22-34Q0-46 22-34Q28-24 34 0", RAW[3], 5), x, -108, angle)
    d.piece("M-270-10C-150-50 220-56 344-20C378 60 380 170 330 220C220 262-100 262-190 240Z", FAT, -300, 420, 0)
    for x in range(-190, 200, 92):
        d.line(f"M{x}-14l150 236M{x + 150}-20l-130 244", "#eba79c", 7, 0.8)
    d.piece(blob(-246, 128, 138, 176, 3, 9, 0.04), FAT, -380, -100, 7).piece(blob(-248, 140, 108, 138, 5, 9, 0.07), RAW, -360, -120, 0)
    d.line("M-310 110q26-24 52-6t52-14M-306 180q30 14 54-4t52 10M-262 56l12 46M-256 226l24 14", FAT[0], 6, 0.8)
    d.gleam("M-80-16Q80-34 220-24", 12, 0.9).gleam("M-326 90Q-316 44-284 26", 10, 0.45)


def chop(d, state="roast"):
    """A round eye of meat on the side of its rib, which reaches far out."""
    meat, fat, rib = {"raw": (RAW, FAT, BONE), "glazed": (GLAZE, CRUST, CRUST), "roast": (ROAST, CRUST, CRUST)}[state]
    if state != "glazed":
        put(d, lambda d: bone(d, -222, 40), 84, -8, -14)
    put(d, lambda d: d.piece(CHOP, (meat[2], meat[0], meat[3], meat[3]), -120, 150), 5, 13)
    d.piece(CHOP, fat, -130, 130, 6)
    put(d, lambda d: d.piece(CHOP, meat, -130, 130, 0), 4, 16, 0, 0.8)
    d.line(RIB, rib[3], 36).line(RIB, rib[0], 26).line("M92-8C106 42 104 90 82 128", rib[1], 7, 0.9)
    if state == "raw":
        d.line("M-88 120Q-50 60 4 50T66-2", FAT[0], 10)
        d.line("M-70 166q30-20 56 0t52-10M-30 96q26 20 54 4M-50 10q26-18 50-10", FAT[0], 5, 0.75)
    else:
        if state == "roast":
            sear(d, -18, 100, 82, 96, 0.46, 11)
        specks(bits(d, strewn(7, 66, 84, 3, -18, 96), 11), strewn(15, 72, 92, 6, -18, 92), HERB[0], 3)
    d.gleam("M-108 96Q-106 40-66 4", 9, 0.55)


def board(d):
    d.fill(oval(10, 40, 440, 205), "#000000", 0.18).piece(oval(0, 22, 430, 205), (BLUE[2], BLUE[0], BLUE[3], BLUE[3]), -430, 430)
    d.piece(oval(0, 0, 430, 205), BLUE, -500, 600).fill(oval(0, 2, 378, 168), "#fffaf0")
    d.line(oval(0, 0, 405, 187), "#ffffff", 5, 0.7)


def garnish(d):
    for x, y, turn in strewn(16, 310, 112, 4):
        put(d, lambda d: d.piece(blob(0, 0, 66, 44, turn, 12, 0.25), GREEN, -60, 60, 5).line("M-36 0H36", GREEN[1], 4), x, y, turn % 50 - 25)
    for x, y in ((-305, 40), (300, 50), (-110, 132)):
        put(d, tomato, x, y, x, 0.85)
    put(d, lambda d: d.piece("M-70 0A70 62 0 0 0 70 0Z", YELLOW, -70, 70).fill("M-56 4A56 46 0 0 0 56 4Z", YELLOW[1])
        .line("M0 4V46M0 4L-36 34M0 4L36 34", "#ffffff", 4), 120, 112, -10)


def feast(d, chops=3):
    def on_plate(d):
        board(d)
        garnish(d)
        for i, (x, y, angle) in enumerate(((-150, -90, 22), (150, -90, -22), (0, -60, 0))):
            if i >= 3 - chops:
                put(d, chop, x, y, angle, 0.8)
            else:
                put(d, lambda d: bone(d, -110, 90), x * 1.2, 10, 60 + x / 3, 0.8)
        put(d, rosemary, 250, 90, 64, 0.5)
    put(d, on_plate, 0, 40)


def lather(d):
    d.fill(BODY, "#e4f3fd")
    for x, y, turn in [(x * 1.1, -190 - x % 3 * 24, 5) for x, _ in RIBS] + strewn(64, 350, 195, 2, 8, 84):
        r = 34 + turn % 26
        d.line(oval(x, y, r), "#9fcdec", 6).fill(oval(x, y, r), "#ffffff").fill(oval(x + 8, y + 10, r - 16), "#e9f5fe")


def knife(d, sharp):
    steel = STEEL if sharp else ("#a9a9a6", "#c2c0b8", "#8d8d8c", "#66625e")
    edge = "C-40-200-84-120-84 44" if sharp else "C0-224-30-196-48-164l16 16l-28 12Q-72-100-77-70l20 14l-23 14L-84 44"
    d.piece(f"M56-244{edge}H60Z", steel, -110, 62)
    if sharp:
        d.fill("M56-244C-40-200-84-120-84 44H-54C-54-100-24-190 56-244Z", "#ffffff").fill("M-24-60L52-124V-90L-30-20Z", "#ffffff", 0.7)
    else:
        d.fill(blob(10, -120, 28, 36, 1) + blob(-22, -10, 32, 24, 2) + blob(36, -44, 13, 16, 3), "#b9794a", 0.75)
    d.piece(box(26, 146, 72, 200, 30), CORAL, -10, 62).piece(box(24, 52, 84, 26, 9), STEEL, -16, 66, 6)
    specks(d.gleam("M6 90V200", 8, 0.45), ((30, 106, 0), (30, 156, 0), (30, 206, 0)), STEEL[1], 8)


def yard():
    put(Drawing(840, 720), rack).save("rack")
    d = Drawing(840, 720)
    for x, y, turn in strewn(15, 285, 150, 7, 6, 90):
        d.fill(blob(x, y, 66 + turn % 24, 52 + turn % 17, turn, 10, 0.3), MUD[turn % 3], 0.92)
    specks(d, strewn(40, 320, 165, 3, 6, 90), MUD[3], 5, 0.6).save("mud")
    put(Drawing(840, 720), lather).save("lather")
    d = Drawing(840, 720).fill(BODY, "#c9b48c", 0.45)
    specks(d, strewn(70, 335, 180, 5, 6, 90), "#efe0b8", 3, 0.8).save("dust")
    d = Drawing(840, 720)
    for x, y, turn in strewn(13, 310, 160, 9, 6, 90):
        put(d, drop, x, y, 0, 0.3 + turn / 900)
    d.save("wet")
    put(Drawing(100, 140), drop).save("drop")

    for name, draw, scale in ("feather", feather, 0.86), ("leaf", leaf, 1):
        put(Drawing(220, 220), draw, 0, 0, 45, scale).save(name)
    d = Drawing(900, 900).line("M-262 440L0 150L322 440M0 150V-450", "#8a6234", 17).line("M-262 440L0 150L322 440M0 150V-450", "#e2bd7e", 9)
    d.piece(oval(0, 150, 26, 22), WOOD, -26, 26).save("twine")

    d = Drawing(1000, 440).piece("M-470-90L-410 130C-300 226 300 226 410 130L470-90Z", WOOD, -470, 470, 9)
    d.line("".join(f"M{x} -40L{x * 0.88:.0f} {196 - x * x / 2600:.0f}" for x in range(-360, 400, 120)), WOOD[3], 5, 0.6)
    d.line("M-430 60C-300 160 300 160 430 60", STEEL[3], 34).line("M-430 60C-300 160 300 160 430 60", STEEL[0], 22)
    d.piece(oval(0, -90, 474, 116), WOOD, -600, 900, 9).fill(oval(0, -90, 436, 92), WOOD[3]).piece(oval(0, -74, 416, 76), WATER, -600, 420, 0)
    d.line(oval(20, -72, 170, 28) + oval(20, -72, 290, 50), "#ffffff", 6, 0.55).save("tub")

    # Its hose reaches to the ground, wherever it is held.
    hose = "M0-1000" + "c70 80 70 170 0 250s-70 170 0 250" * 4
    d = Drawing(200, 2000).line(hose, STEEL[3], 42).line(hose, STEEL[0], 30)
    for y in range(-980, 990, 36):
        x = round(53 * math.sin((y + 1000) / 250 * math.pi))
        d.line(f"M{x - 15} {y}h30", STEEL[3], 5)
    d.save("hose")
    # Jets in rings: without them it would be a ladle.
    d = Drawing(300, 480)
    d.piece(box(0, 50, 64, 210, 26), BLUE, -32, 32).piece(box(0, 142, 76, 34, 12), STEEL, -38, 38, 6).gleam("M-14-10V96", 8, 0.5)
    d.piece(oval(0, -112, 128, 118), BLUE, -128, 128, 8).piece(oval(0, -112, 102, 94), STEEL, -102, 102, 5)
    for count, reach in ((1, 0), (7, 34), (13, 72)):
        for i in range(count):
            turn = i * 2 * math.pi / count
            d.fill(oval(round(reach * math.cos(turn)), round(-112 + reach * 0.92 * math.sin(turn)), 8), BLUE[3])
    d.save("shower")


def feather(d):
    """Curved, with split vanes and a tuft of down, or it looks like a leaf."""
    down = "M-6 66Q-34 62-44 80M-6 78Q-28 78-34 98M-4 66Q22 58 34 72M-4 78Q16 76 24 92"
    d.line(down, DOWN[3], 17).line(down, DOWN[1], 9)
    vane = ("M42-124C-2-116-50-76-62-22L-40-20L-64-2C-66 26-56 48-40 62L-26 46L-26 72C-6 80 20 74 34 54L20 40L44 36"
            "C58 6 64-30 60-58L40-54L60-76C60-98 54-114 42-124Z")
    d.piece(vane, DOWN, -60, 60, 7)
    for x, y in ((25, -84), (16, -58), (8, -32), (2, -6), (-3, 20), (-6, 44)):
        d.line(f"M{x - 34} {y - 12}Q{x - 12} {y - 8} {x} {y + 10}Q{x + 8} {y - 14} {x + 28} {y - 24}", DOWN[2], 5)
    d.line("M38-112C8-50-10 20-6 126", QUILL, 8).line("M30-90C6-40-8 20-7 60", "#fff6e6", 3)


def leaf(d):
    d.line("M0 70V126", GREEN[3], 12)
    d.piece("M0-120C70-74 78 18 0 88C-78 18-70-74 0-120Z", GREEN, -62, 62, 8)
    d.fill("M0-120C70-74 78 18 0 88Z", GREEN[2], 0.5)
    d.line("M0-84V96M-30-50L0-24L30-50M-34-8L0 20L34-8", GREEN[1], 7)


def drop(d):
    d.piece("M0-62C16-22 42 0 42 24C42 76-42 76-42 24C-42 0-16-22 0-62Z", WATER, -42, 42, 6).gleam("M-22 14Q-26 32-14 42", 8, 0.9)


def kitchen():
    for state in ("raw", "glazed", "roast"):
        put(Drawing(280, 520), lambda d: chop(d, state)).save(f"chop-{state}")
    for state in ("raw", "glazed"):
        d = Drawing(860, 580)
        for x, angle in ((-280, 5), (0, 0), (280, -5)):
            put(d, lambda d: chop(d, state), x, 0, angle, 1.04)
        d.save(f"chops-{state}")
    put(Drawing(190, 500), lambda d: knife(d, False)).save("knife-dull")
    put(Drawing(190, 500), lambda d: knife(d, True)).save("knife-sharp")
    d = Drawing(520, 220).piece(box(0, 0, 500, 200, 34), WOOD, -250, 250)
    d.piece(box(0, 8, 420, 136, 18), ("#4d7f86",) * 3 + ("#31565e",), -210, 210).piece(box(0, -6, 420, 124, 18), ("#79b2b4", "#a9d6d2", "#5f989e", "#31565e"), -210, 210, 4)
    specks(d, strewn(40, 190, 48, 2, 0, -6), "#ffffff", 2, 0.5).save("whetstone")

    d = Drawing(640, 240)
    for x, y, turn in strewn(46, 260, 78, 5):
        put(d, lambda d: d.piece("M0 24Q-12 0 0-24Q12 0 0 24Z", HERB, -9, 9, 3), x, y, turn)
    d.save("herbs")
    bits(Drawing(640, 240), strewn(44, 220, 66, 8), 20).save("garlic-bits")
    d = Drawing(640, 240).fill(blob(0, 0, 130, 46, 2), "#ffffff", 0.8)
    specks(d, strewn(70, 210, 68, 3), "#ffffff", 4).save("salt")
    d = Drawing(640, 240).line("M-220 10C-220-80 230-80 220 6C200 76-130 70-130 6C-120-36 120-36 110 4C90 32-30 28-30 4", GLAZE[1], 13, 0.8)
    specks(bits(d, strewn(16, 250, 74, 2), 12), strewn(34, 265, 80, 6), HERB[2], 4).save("swirl")

    d = Drawing(660, 190).piece(box(0, 0, 640, 170, 30), CREAM, -600, 900)
    put(d, bulb, -258, 0, 0, 0.22)
    put(d, rosemary, -188, 4, 14, 0.32)
    put(d, lambda d: d.piece("M-12-62H12V-26Q34-14 34 10V60H-34V10Q-34-14-12-26Z", YELLOW, -34, 34, 5).fill(box(0, 22, 66, 34, 4), GREEN[0]), -50, 0)
    put(d, lambda d: d.piece("M-24-22H24L34 54H-34Z", WHITE, -34, 34, 5).piece("M-26-22C-26-66 26-66 26-22Z", STEEL, -26, 26, 5), 100, 0)
    put(d, lambda d: d.piece(box(0, 24, 16, 84, 7), WOOD, -8, 8, 5).piece(oval(0, -34, 25, 32), WOOD, -25, 25, 5), 245, 0, 20)
    d.line("".join(f"M{x} -14l14 14l-14 14" for x in (-130, 18, 168)), "#c98b47", 8).save("recipe")

    put(Drawing(900, 480), board).save("platter")
    put(Drawing(900, 480), garnish).save("garnish")
    for left in (1, 2, 3):
        put(Drawing(900, 600), lambda d: feast(d, left)).save("icon" if left == 3 else f"feast-{left}")
    d = Drawing(1800, 1700).piece(box(0, 0, 1800, 1700, 20), WOOD, -1400, 1400, 0).fill(box(0, -835, 1800, 30, 4), WOOD[1])
    d.line("".join(f"M-900 {y}H900" for y in range(-660, 850, 210)), WOOD[3], 6, 0.45)
    d.fill("M-330-850H330L560 850H-560Z", "#fff6e6").line("M-290-850L-505 850M290-850L505 850", CORAL[0], 20)
    d.line("M-255-850L-455 850M255-850L455 850", BLUE[0], 8).save("table")


yard()
kitchen()
