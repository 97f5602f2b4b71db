#!/usr/bin/env python3
"""Draws the coffee kitchen and the office. 100 units are one of the level; a prop's states share one size."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CORAL, CREAM, GREEN, PINK, STEEL, TEAL, WHITE, WOOD, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
JUTE = ("#dcae72", "#f0cf9c", "#bd8a4e", "#8f6234")
CUFF = ("#ecc892", "#f9e3ba", "#d1a467", "#8f6234")
RED = ("#e8574f", "#ff8f80", "#c43f40", "#932c30")
MINT = ("#5fcbb0", "#a5ecd8", "#3ca68f", "#277a6a")
GLAZE = ("#ffc94a", "#ffe69a", "#eea22a", "#b87418")
WALNUT = ("#8a5636", "#b47c52", "#6b3f26", "#4a2a18")
SLATE = ("#55607a", "#7d89a6", "#3f485f", "#2d3447")
SHADE = "#3b2a3f"
ROAST, CREMA, MILK = "#4a2814", "#c98543", "#fff3dc"


def at(d, x, y, draw, scale=1, turn=0):
    return d.group(f"translate({x:.0f} {y:.0f}) rotate({turn:.0f}) scale({scale})", draw)


def bean(d, x, y, turn, size=30, color="#7a4526"):
    place = f'transform="translate({x:.0f} {y:.0f}) rotate({turn:.0f})"'
    d.lines.append(f'<ellipse {place} rx="{size}" ry="{size * 0.72:.0f}" fill="{color}" stroke="#3d1f0f" '
                   'stroke-width="3"/>')
    d.lines.append(f'<path {place} d="M{-size + 3} 1Q{-size // 3} {-size // 4} 0 0T{size - 3} -1" fill="none" '
                   f'stroke="#dba772" stroke-width="{size / 8:.1f}" stroke-linecap="round"/>')


def beans(d, top, bottom, is_inside, size=30):
    """Row upon row, wherever there is room. The same place always has the same bean."""
    for row, y in enumerate(range(top, bottom, int(size * 1.15))):
        for x in range(-300 + row % 2 * size, 300, int(size * 1.75)):
            dice = random.Random(x * 1000 + y)
            if is_inside(x, y):
                bean(d, x + dice.uniform(-7, 7), y + dice.uniform(-6, 6), dice.uniform(-70, 70), size,
                     dice.choice(("#7a4526", "#8f5530", "#69391e", "#9c6238")))


def specks(d, count, x, y, rx, ry):
    dice = random.Random(count)
    for color in ("#4a2814", "#a56c3e"):
        places = [(dice.uniform(0, math.tau), dice.random() ** 0.5) for _ in range(count)]
        d.line("".join(f"M{x + rx * r * math.cos(a):.0f} {y + ry * r * math.sin(a):.0f}h1" for a, r in places),
               color, 7)


def paw(d, color):
    d.fill("M0-14C26-14 50 22 34 38C24 47 12 38 0 38S-24 47-34 38C-50 22-26-14 0-14Z", color)
    for x, y in ((-46, -14), (-18, -42), (18, -42), (46, -14)):
        d.fill(oval(x, y, 14, 18), color)


# ---- The bag

def sack_face(d):
    d.line("".join(f"M{x} {y}h34M{x + 10} {y - 12}v26M{x + 24} {y - 12}v26" for x, y in
                   ((-262, 120), (-238, 300), (214, 90), (226, 270), (-150, 396), (130, 398), (-204, 24))),
           JUTE[2], 5, 0.8)
    d.line("M-292 352Q0 432 292 352", "#3f9a86", 16, 0.85).line("M-276 382Q0 456 276 382", "#3f9a86", 6, 0.85)
    d.piece(oval(0, 170, 160, 150), CREAM, -160, 260, 6).line(oval(0, 170, 138, 128), "#3f9a86", 7)
    for side in (-1, 1):
        at(d, 0, 150, lambda d: d.fill("M0 0Q-44-50 0-104Q44-50 0 0Z", GREEN[2]), 0.9, side * 38)
    bean(d, -42, 196, -55, 62, "#8f5530")
    bean(d, 48, 204, 40, 56)


def bag():
    belly = "C-350 110-340 330-304 410Q-322 452-280 452Q0 490 280 452Q322 452 304 410C340 330 350 110 "
    size = (720, 980)
    d = Drawing(*size).fill(oval(14, 440, 340, 48), SHADE, 0.16)
    d.piece("M-96-200C-130-280-210-330-196-386Q-150-424-100-392Q-56-450 0-408Q60-452 104-394Q160-424 198-382"
            "C206-326 130-280 96-200Z", CUFF, -200, 200)
    d.line("M-50-226Q-66-320-100-388M0-230V-402M52-226Q70-320 104-390", CUFF[2], 8)
    d.piece(f"M-96-200C-150-150-240-130-276-30{belly}276-30C240-130 150-150 96-200Z", JUTE, -320, 320)
    d.line("M-60-170Q-100-110-150-70M0-166Q-8-110-20-60M62-170Q100-116 140-74", JUTE[2], 8)
    sack_face(d)
    d.save("bag")

    d = Drawing(*size).fill(oval(14, 440, 340, 48), SHADE, 0.16).piece(oval(0, -170, 316, 132), CUFF, -316, 316)
    d.fill(oval(0, -164, 276, 104), "#8a5c30").fill(oval(0, -136, 256, 78), ROAST).save("bag-back")
    for scoops, height in enumerate((205, 160, 115, 75)):
        d = Drawing(*size)
        d.fill(f"M-250-130Q0 {-130 - height * 1.7:.0f} 250-130Q0-10-250-130Z", ROAST)
        beans(d, -330, -50, lambda x, y: -125 - height * (1 - (x / 262) ** 2) < y < -30 - (x / 26) ** 2)
        d.save(f"bag-beans-{scoops}")
    d = Drawing(*size).piece(f"M-290-100{belly}290-100Q0 20-290-100Z", JUTE, -320, 320)
    sack_face(d)
    d.fill("M-300-60Q0 90 300-60L304-30Q0 116-304-30Z", JUTE[3], 0.25)
    d.piece("M-316-172Q-300-150-276-164C-270-30 270-30 276-164Q300-150 316-172Q344-110 312-60C220 50-220 50-312-60"
            "Q-344-110-316-172Z", CUFF, -330, 330)
    d.line("".join(f"M{x} {-12 - (x / 34) ** 2:.0f}l22 {-x / 26:.0f}" for x in range(-270, 260, 46)), CUFF[3], 5, 0.6)
    d.save("bag-front")

    d = Drawing(240, 300)  # half of it, from the knot to the left
    for path in ("M110-96Q40-92-4-108", "M110-62Q40-58-6-76", "M110-76C20-190-70-90 0-44Q50-24 110-76",
                 "M108-70Q90 30 30 96"):
        d.line(path, RED[3], 34).line(path, RED[0], 26).line(path, RED[1], 7, 0.8)
    d.piece("M30 84L-8 126L26 140L46 98Z", RED, -8, 46, 5).piece(oval(96, -76, 20, 30), RED, 70, 130, 5).save("rope")


def scoop():
    d = Drawing(500, 240).piece("M-40-34L210-46Q242-44 242-14T210 16L-40 14Z", TEAL, -40, 300)
    d.gleam("M30-22L170-30", 8, 0.5).fill(oval(208, -15, 11), TEAL[3])
    d.piece("M-242-20C-242 130-18 130-18-20Z", STEEL, -242, -18).piece(oval(-130, -20, 112, 48), STEEL, -242, 60)
    d.fill(oval(-130, -18, 96, 36), STEEL[2]).gleam("M-214 36Q-196 68-164 76", 8).save("scoop")
    d = Drawing(500, 240)
    at(d, -130, 0, lambda d: beans(d, -78, 0, lambda x, y: abs(x) < 88 + (y + 22) * 0.9, 26)).save("scoop-beans")
    d = Drawing(140, 300)
    for x, y, turn in ((10, -118, 20), (-30, -66, 80), (32, -30, -40), (-14, 22, 10), (30, 74, 60), (-28, 116, -30)):
        bean(d, x, y, turn, 27)
    d.save("falling-beans")


# ---- The blender

def blender():
    size = (660, 1040)
    jug = "M-228-380L-172 170Q0 226 172 170L228-380"
    d = Drawing(*size).fill(oval(12, 474, 286, 44), SHADE, 0.16)
    d.line("M-216-290C-340-310-326-40-190 10", MINT[3], 54).line("M-216-290C-340-310-326-40-190 10", MINT[0], 42)
    d.piece("M-190 190H190Q236 300 252 440Q254 470 220 478Q0 514-220 478Q-254 470-252 440Q-236 300-190 190Z",
            MINT, -250, 250)
    d.gleam("M-176 260Q-206 340-214 420", 14, 0.5).piece(oval(0, 366, 112, 108), CREAM, -112, 200, 5)
    d.line("M150 340h46M154 372h48M158 404h50", MINT[3], 10, 0.6)
    d.piece("M-196 150V200Q0 276 196 200V150Z", STEEL, -196, 196)
    d.fill(jug + "Z", "#eaf8ff", 0.85).fill(oval(0, -380, 228, 56), "#cfe7f5")
    d.line(oval(0, -380, 228, 56), "#6f9fbd", 9).fill(oval(0, 160, 170, 36), "#c3dbea")
    d.piece("M0 140L-104 84L-76 146L0 164L76 146L104 84Z", STEEL, -100, 100, 5)
    d.piece(box(0, 144, 40, 60, 14), SLATE, -20, 20, 4).save("blender")
    d = Drawing(*size).line(jug, "#6f9fbd", 9).line("M-228-380A228 56 0 0 0 228-380", "#6f9fbd", 9)
    d.gleam("M-180-290L-146 60", 22, 0.55).gleam("M-140-280L-132-190", 10, 0.5)
    d.gleam("M128-220h50M140-130h30M112-40h50M124 50h30", 8, 0.85).save("blender-glass")

    def heap(top, color):
        half = 168 + (170 - top) / 10
        return Drawing(*size).fill(f"M{-half} {top}Q0 {top - 80} {half} {top}L168 168Q0 220-168 168Z", color)

    for spoonfuls, top in enumerate((50, -90, -230), 1):
        d = heap(top, ROAST)
        beans(d, -262, 180, lambda x, y: y > top - 46 + abs(x) / 4 and abs(x) < 142 + (170 - y) / 10)
        d.save(f"blender-beans-{spoonfuls}")
    d = heap(-140, "#74452a").fill("M-198-140Q0-220 198-140Q0-80-198-140Z", "#8f5a36")
    specks(d, 110, 0, 10, 168, 176)
    d.save("blender-ground")
    d = Drawing(*size).fill("M-198-140L-212-290Q-150-230-80-264T60-256T212-296L198-140Z", "#a9764c", 0.4)
    specks(d, 26, 0, -226, 190, 60)
    d.save("blender-dust")
    d = heap(110, "#74452a")
    specks(d, 24, 0, 138, 150, 40)
    d.save("blender-rest")

    d = Drawing(520, 260).piece("M-246 20V52C-240 132 240 132 246 52V20Z", CORAL, -246, 246)
    d.piece(oval(0, 20, 246, 62), CORAL, -200, 420).gleam("M-196 14Q-160-16-90-24", 10, 0.55)
    d.piece("M-34 22V-40H34V22Q0 40-34 22Z", CREAM, -34, 34, 5).piece(oval(0, -62, 74, 50), CREAM, -74, 74, 6)
    d.save("lid")
    d = Drawing(200, 200).piece(oval(0, 0, 88), CORAL, -88, 88)
    d.gleam("M-26-30A42 42 0 1 0 26-30M0-50V-4", 14, 1).save("power")
    Drawing(260, 260).line(oval(0, 0, 104), "#fff27a", 40, 0.45).line(oval(0, 0, 100), "#fffbd0", 14).save("glow")


def cloth():
    """Checked, and narrower at the back. Some beans have missed the blender."""
    def patch(left, right, top, bottom):
        corners = ((left, top), (right, top), (right, bottom), (left, bottom))
        return "M" + "L".join(f"{u * (500 + 120 * v):.0f} {v * 700 - 360:.0f}" for u, v in corners) + "Z"

    d = Drawing(1300, 760).fill(patch(-1, 1.02, 0.02, 1.03), SHADE, 0.14).fill(patch(-1, 1, 0, 1), "#fffaf0")
    for stripe in range(0, 11, 2):
        d.fill(patch(stripe / 5.5 - 1, (stripe + 1) / 5.5 - 1, 0, 1), "#8fabe0", 0.35)
    for stripe in range(0, 9, 2):
        d.fill(patch(-1, 1, stripe / 9, (stripe + 1) / 9), "#8fabe0", 0.35)
    d.line(patch(-1, 1, 0, 1), "#8fabe0", 8).save("cloth")
    d = Drawing(1300, 760)
    for x, y, turn in ((-450, -170, 30), (-470, 60, -20), (-410, 104, 50), (-486, 136, 10), (-380, 260, -40),
                       (440, -110, -30), (480, -56, 40), (410, 170, 20), (484, 206, -50), (420, 250, 0)):
        bean(d.fill(oval(x + 5, y + 14, 34, 20), SHADE, 0.16), x, y, turn, 34)
    d.save("spilt-beans")


# ---- The machine

def machine():
    d = Drawing(940, 1180).fill(oval(14, 544, 452, 44), SHADE, 0.16)
    slab(d, 0, 130, 720, 620, 30, (RED[2], RED[0], RED[3], RED[3]))
    slab(d, 0, 130, 560, 560, 24, SLATE)
    d.gleam("M-230 120L-110-20M-230 210L-40-10", 18, 0.1).fill(box(0, -110, 716, 110, 4), SHADE, 0.22)
    wand = "M340-150V-40L404 60V220"
    d.line(wand, STEEL[3], 30).line(wand, STEEL[0], 20).piece(box(404, 226, 42, 74, 16), SLATE, 384, 424, 4)
    slab(d, 0, 504, 860, 112, 36, RED, 7).piece("M-350 366H350L412 470Q416 488 390 488H-390Q-416 488-412 470Z",
                                                STEEL, -500, 420)
    d.line("".join(f"M{x * 0.86:.0f} 388L{x} 466" for x in range(-350, 351, 70)), STEEL[3], 10, 0.6)
    slab(d, 0, -130, 290, 110, 22, STEEL, 7).fill(box(0, -80, 230, 22, 10), SLATE[3])
    slab(d, 0, -530, 720, 60, 24, STEEL, 7)
    slab(d, 0, -334, 880, 372, 84, RED, 8).gleam("M-396-400Q-394-476-320-482H-200", 16, 0.5)
    d.line("M-430-206H430", CREAM[0], 14)
    d.piece(oval(-240, -356, 100), STEEL, -340, -140).fill(oval(-240, -356, 80), "#fffaf0")
    d.line("M-296-336A58 58 0 0 1-240-414", MINT[0], 14).line("M-224-412A58 58 0 0 1-184-336", GLAZE[0], 14)
    d.line("M-240-350L-274-392", RED[2], 9).fill(oval(-240, -350, 13), SLATE[0])
    at(d, 0, -392, lambda d: paw(d, CREAM[0]), 1.05)
    for x in (-54, 0, 54):
        d.fill(oval(x, -276, 18), RED[3])
    slab(d, 256, -360, 216, 256, 44, CREAM).fill(box(256, -360, 44, 200, 22), SLATE[3]).save("machine")

    d = Drawing(200, 80)
    for x in (-54, 0, 54):
        d.fill(oval(x, 0, 32), "#d8ff9a", 0.45).fill(oval(x, 0, 18), "#c6ff6e")
    d.save("lamps")
    d = Drawing(220, 200).fill(box(4, 22, 190, 110, 50), SHADE, 0.25)
    slab(d, 0, 0, 190, 116, 54, MINT, 7).gleam("M-34-20H26V2Q26 28 4 28H-12Q-34 28-34 2Z", 9, 1).fill("M-34-20H26V2Q26 28 4 28H-12Q-34 28-34 2Z", "#ffffff")
    d.gleam("M28-12Q50-14 46 2Q42 14 26 12", 8, 1).save("lever")

    def holder(d):
        d.piece("M30-14H-90V22H30Z", STEEL, -90, 90, 5)
        d.piece("M-60-22L-236-40Q-274-38-274 4T-236 48L-60 30Z", SLATE, -330, -20).gleam("M-232-16L-100-6", 9, 0.4)
        d.piece("M116 70H164L156 120H124Z", STEEL, 116, 164, 5)
        d.piece("M16-36L32 52Q140 118 248 52L264-36Z", STEEL, 16, 264).gleam("M54 14L60 44", 10)
        return d.piece(oval(140, -36, 128, 44), STEEL, 16, 400).fill(oval(140, -34, 108, 32), STEEL[3])

    holder(Drawing(560, 260)).save("holder")
    d = holder(Drawing(560, 260)).fill("M32-34Q80-110 140-112T248-34Q230-2 140-2T32-34Z", "#74452a")
    d.fill("M60-56Q96-104 140-106Q170-100 180-84Q110-84 60-56Z", "#8f5a36")
    specks(d, 18, 140, -46, 76, 36)
    d.save("holder-full")


# ---- The cup

def cup_back(d):
    for color, width in ((GLAZE[3], 50), (GLAZE[0], 38)):
        d.line("M176-44C290-84 280 90 130 92", color, width)
    d.piece(oval(0, -90, 196, 80), WHITE, -196, 300, 6).fill(oval(0, -88, 178, 66), "#bcc7d8")
    return d.fill(oval(16, -58, 134, 35), "#dfe6f0")


def cup_front(d):
    d.piece("M-80 140V160Q0 188 80 160V140Z", GLAZE, -80, 80, 6)
    d.piece("M-196-90A196 80 0 0 0 196-90C200 70 130 158 0 158S-200 70-196-90Z", GLAZE, -196, 196, 6)
    d.line("M-190-84A191 74 0 0 0 190-84", "#ffffff", 13).gleam("M-164-4Q-152 66-108 102", 13, 0.6)
    return at(d, 0, 72, lambda d: paw(d, WALNUT[0]), 0.95)


def coffee(d):
    return d.fill(oval(0, -82, 172, 60), ROAST)


def crema(d):
    d.fill(oval(0, -82, 172, 60), "#8a4c22").fill(oval(0, -81, 156, 52), "#b06c30")
    return d.fill(oval(-4, -81, 128, 41), CREMA)


def heart(d):
    shape = "M0 44C-150-6-90-66 0-22C90-66 150-6 0 44Z"
    d.fill(shape, MILK)
    return at(d, 0, 0, lambda d: d.line(shape, CREMA, 9), 0.58)


def saucer(d):
    d.fill(oval(8, 28, 292, 98), SHADE, 0.16).piece(oval(0, 12, 288, 98), TEAL, -288, 288, 6)
    d.piece(oval(0, 0, 290, 98), WHITE, -290, 420, 0).line(oval(0, 0, 272, 88), TEAL[0], 12)
    return d.fill(oval(0, 6, 150, 46), WHITE[2])


def biscuit(d):
    d.piece(oval(0, 8, 62, 34), JUTE, -62, 62, 4).piece(oval(0, 0, 62, 32), WOOD, -62, 110, 0)
    for x, y in ((-30, -6), (4, -16), (30, 2), (-4, 12)):
        d.fill(oval(x, y, 9, 6), WALNUT[2])


def finished(d):
    crema(cup_back(d))
    return cup_front(at(d, 0, -82, heart))


def sipped(d):
    cup_back(d).line("M-166-92A168 50 0 0 1 166-92", CREMA, 7, 0.5)
    d.fill(oval(0, -56, 150, 44), "#8a4c22").fill(oval(0, -54, 128, 35), CREMA)
    return cup_front(at(d, 0, -57, heart, 0.72))


def set_saucer(d):
    return at(at(saucer(d), -192, 26, biscuit, 1, 10), -130, 58, biscuit, 0.9)


def cups():
    size = (560, 380)
    cup_front(cup_back(Drawing(*size))).save("cup")
    cup_front(coffee(cup_back(Drawing(*size)))).save("cup-full")
    crema(Drawing(*size)).save("crema")
    cup_front(Drawing(*size)).save("cup-front")
    finished(Drawing(*size)).save("cup-done")
    sipped(Drawing(*size)).save("cup-sipped")
    Drawing(200, 70).fill(oval(0, 0, 98, 34), ROAST).line(oval(0, 0, 40, 13), "#8a4c22", 4).save("pool")
    heart(Drawing(240, 120)).save("heart")
    turns = ((a / 3, 8 + a * 2.9) for a in range(46))
    spiral = "M" + "L".join(f"{r * math.cos(a):.0f} {r * math.sin(a):.0f}" for a, r in turns)
    Drawing(300, 300).line(spiral, MILK, 13, 0.7).save("swirl")
    saucer(Drawing(620, 260)).save("saucer")
    set_saucer(Drawing(620, 260)).save("saucer-set")
    d = at(Drawing(620, 600), 0, 170, set_saucer)
    at(d, 0, 24, finished)
    d.line("".join(f"M{x} -170q-30-30 0-58t0-56" for x in (-80, 0, 80)), "#d9b99b", 16).save("icon")


# ---- Sugar

def cube(d):
    d.piece("M0-56L54-30V30L0 58L-54 30V-30Z", WHITE, -54, 54, 6).fill("M0-4L54-30V30L0 58Z", "#d5deec")
    d.fill("M0-4L-54-30V30L0 58Z", "#eef2f9").line("M-34 4h1M-18 26h1M22 20h1M38 0h1M-6-32h1M16-28h1", "#b9c6da", 5)
    return d


def sugar():
    cube(Drawing(130, 130)).save("cube")
    d = Drawing(460, 440).fill(oval(8, 184, 190, 32), SHADE, 0.16).piece(oval(0, -50, 190, 66), PINK, -190, 300)
    d.fill(oval(0, -48, 168, 52), PINK[3])
    for x, y, turn in ((-60, -90, -12), (66, -92, 14), (0, -146, 6), (-104, -40, 10), (104, -40, -8), (0, -44, -4)):
        at(d, x, y, cube, 1, turn)
    d.piece("M-190-50A190 66 0 0 0 190-50C240 110 150 198 0 198S-240 110-190-50Z", PINK, -210, 210)
    d.line("M-186-44A187 62 0 0 0 186-44", "#ffffff", 12)
    for x, y in ((-140, 66), (-70, 128), (0, 76), (70, 128), (140, 66)):
        d.fill(oval(x, y, 19), "#ffffff", 0.85)
    d.save("sugar-pot")

    def arm(d):
        d.piece("M-18-226Q-70-60-92 150L-112 214Q-84 250-58 218L-64 150Q-34-40 12-220Z", STEEL, -112, 0)
        d.piece("M-46-130L-4-122L-42 60L-90 52Z", TEAL, -90, 0, 6).gleam("M-38-104L-68 34", 7, 0.5)

    d = Drawing(260, 520)
    arm(d)
    d.save("tongs-back")
    d = Drawing(260, 520).group("scale(-1 1)", arm).piece(oval(0, -220, 32), STEEL, -32, 32)
    d.piece(oval(0, -220, 11), GLAZE, -11, 11, 4).save("tongs-front")

    d = Drawing(200, 320).piece("M-66 140L10-20L30-10L-40 148Q-56 154-66 140Z", STEEL, -66, 30, 5)
    at(d, 18, -10, lambda d: d.grip(0, 230, 38, CORAL), 0.66, 205).save("spoon-in-cup")
    d = Drawing(400, 420).fill(oval(6, 24, 186), SHADE, 0.16).piece(oval(0, 8, 184), MINT, -400, 184)
    d.piece(oval(0, -10, 180), MINT, -180, 300).gleam("M-140-56Q-120-130-50-154", 14, 0.5)
    for turn in (0, 180):
        at(d, 0, -10, lambda d: d.gleam("M-92-26A96 96 0 0 1 76-58M84-106L80-54L28-58", 24, 1), 1, turn)
    d.save("stir")


# ---- The office

def office():
    d = Drawing(1100, 900)
    slab(d, 0, 0, 1080, 880, 40, WHITE, 0).fill(box(0, 0, 1010, 810, 20), "#ffd9b0")
    d.fill(box(0, -230, 1010, 350, 20), "#bfe0f7").fill("M-505-90H505V60H-505Z", "#e4ecf0")
    d.fill(oval(-330, -120, 84), "#fff3b8").fill(box(300, -280, 240, 60, 30) + oval(290, -330, 60, 20), "#ffffff", 0.8)
    for x, top, color in ((-430, 20, "#b3b4dd"), (-290, 110, "#9fa6d4"), (-140, -40, "#b3b4dd"), (10, 80, "#9fa6d4"),
                          (150, 0, "#b3b4dd"), (290, -130, "#9fa6d4"), (430, 50, "#b3b4dd")):
        d.fill(f"M{x - 75} 405V{top}h150V405Z", color)
        d.fill("".join(box(x + side, y, 28, 36, 5) for y in range(top + 50, 380, 70) for side in (-32, 32)),
               "#fff3c8", 0.8)
    d.line("M-170-410V410M170-410V410", "#fbfcff", 20).save("city")

    d = Drawing(2000, 1800).fill("M-1000-900H1000V900H-1000Z", "#b47c52").fill("M-1000-900H1000V-866H-1000Z", "#d29c6c")
    d.line("".join(f"M-1000 {y}q500-40 1000 0t1000 0" for y in range(-740, 900, 170)), "#9c6842", 6, 0.5)
    d.fill("M-470-800H470L580 110H-580Z", "#2f6f68").line("M-470-800H470L580 110H-580Z", "#2f6f68", 60)
    d.line("M-462-790H462L566 100H-566Z", "#6fb3a4", 6).save("desk")

    d = Drawing(340, 460).fill(oval(8, 200, 160, 26), SHADE, 0.2)
    dice = random.Random(4)
    for sheet, y in enumerate(range(180, -200, -40)):
        slab(d, dice.randint(-18, 18), y, 280, 38, 8, (CORAL, WHITE, WHITE, GLAZE, WHITE, TEAL, WHITE)[sheet % 7], 4)
    d.save("papers")
    d = Drawing(640, 420).fill("M-236-176H256L312 200H-284Z", SHADE, 0.2).piece("M-246-190H246L298 184H-298Z", WHITE, -300, 500, 5)
    d.line("M-190-130H20M-196-80H-20M-202-30H-50M-210 20H-40M-218 70H-70M-226 120H-60", "#aebdcc", 14)
    for x, height, color in ((50, 70, CORAL), (120, 130, GLAZE), (190, 210, MINT)):
        slab(d, x, 130 - height / 2, 52, height, 8, color, 0)
    d.save("report")


for part in (bag, scoop, blender, cloth, machine, cups, sugar, office):
    part()
