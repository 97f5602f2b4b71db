#!/usr/bin/env python3
"""Draws the papaya in layers, and what she is treated with. 100 units are one of the level."""
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import PINK, WHITE, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
SKIN = ("#ffb43c", "#ffd873", "#f58c2a", "#d9741f")
LEAF = ("#62b94e", "#9bdc72", "#429a42", "#2f7a38")
ROSE = ("#ee4466", "#ff8196", "#cc2850", "#a01c40")
PLUM = ("#8f5bd6", "#b98df0", "#6f3fb8", "#522c90")
HAIR = ("#7a3d2a", "#a85e3c", "#5a2a20", "#431d17")
CLAY = ("#8fd6b4", "#c2f0d8", "#6cbf9a", "#4f9f7c")
AQUA = ("#6fcdf0", "#b5e9fb", "#48aede", "#2f86b5")
INK, MUD = "#4a2620", "#7d5630"
BODY = ("M0-520C170-520 262-400 296-240C322-110 432 10 432 210C432 420 240 530 0 530"
        "C-240 530-432 420-432 210C-432 10-322-110-296-240C-262-400-170-520 0-520Z")
FACE = "M0-215C190-215 270-150 305-30C400 170 350 440 0 440C-350 440-400 170-305-30C-270-150-190-215 0-215Z"


def both(d, draw):
    return d.group("scale(1 1)", draw).group("scale(-1 1)", draw)


def layer(name, y, width, height, draw):
    """A cut of the face around this height."""
    Drawing(width, height).group(f"translate(0 {-y})", draw).save(name)


def stalk(d):
    d.piece("M-30-490L-18-580Q10-600 36-576L34-490Q0-478-30-490Z", LEAF, -26, 36)
    d.piece("M20-545C70-630 180-620 230-570C170-510 80-505 20-545Z", LEAF, 20, 230).line("M40-548Q130-575 205-568", LEAF[3], 5, 0.5)


def unripe(d):
    """The green top, which the hair covers."""
    for low, faint in ((-150, 0.16), (-215, 0.25), (-280, 0.45)):
        d.fill(f"M0-520C150-520 236-427 278-310Q230 {low - 90} 170 {low}Q100 {low - 130} 0 {low - 10}Q-100 {low - 130}-170 {low}"
               f"Q-230 {low - 90}-278-310C-236-427-150-520 0-520Z", "#7cc043", faint)


def body(d):
    d.piece(BODY, SKIN, -430, 430, 9)
    both(d, lambda d: d.line("M70-495Q170-400 190-250M372 120Q400 330 240 455", SKIN[3], 9, 0.16))
    d.fill("M420 290C380 450 200 530 0 530C-150 530-280 490-355 405C-150 500 280 500 420 290Z", "#e9702a", 0.35)
    d.gleam("M-215-330Q-185-425-110-458", 26, 0.5).gleam("M-378 170Q-372 80-335 10", 18, 0.35)


def cushion(d):
    """She sits in its dent, seen a little from above."""
    silk = ("#b795ea", "#dcc8fb", "#9470cf", "#6a479f")
    d.piece("M-470 440Q-500 400-440 404Q0 440 440 404Q500 400 470 440Q420 540 478 640"
            "Q500 690 440 680Q0 720-440 680Q-500 690-478 640Q-420 540-470 440Z", silk, -490, 490)
    cord = "M-452 560Q0 640 452 560"
    d.fill(oval(0, 510, 350, 62), silk[3], 0.45).line(cord, YELLOW[3], 20).line(cord, YELLOW[0], 13)
    d.gleam("M-420 440Q-330 448-300 450", 13, 0.5)
    both(d, lambda d: d.line("M300 622Q350 640 420 636M330 655Q370 662 410 660", silk[3], 6, 0.5)
         .piece(oval(466, 668, 24), YELLOW, 440, 490, 5))


def dirt(d):
    dice = random.Random(4)
    for x, y, size in ((-190, -70, 1), (150, -170, 0.8), (240, 130, 1.15), (-230, 230, 1.2), (10, 60, 0.7), (50, 340, 0.9), (-70, -280, 0.65)):
        d.group(f"translate({x} {y}) rotate({dice.randint(-50, 30)}) scale({size})", lambda d: d
                .line("M-70-34Q0-52 62-38L-84 4Q0-8 84 0L-56 40Q0 44 52 36", MUD, 44, 0.75)
                .line("M-56-32Q0-44 40-38M-60 6Q0-4 66 2", "#a37a4c", 7, 0.7).fill(oval(104, -44, 11) + oval(-100, 56, 8), MUD, 0.75))


def headband(d):
    d.piece("M-272-370Q0-470 272-370Q312-310 304-245Q0-345-304-245Q-312-310-272-370Z", PINK, -300, 300)
    both(d, lambda d: d.piece("M0-385C60-500 210-520 200-400C195-310 70-330 0-385Z", PINK, -100, 260).line("M40-392L130-420", PINK[3], 8, 0.5))
    d.piece(oval(0, -385, 46), PINK, -46, 46)
    for x, y in ((-250, -300), (250, -300), (-150, -440), (150, -440), (-130, -318), (130, -318)):
        d.fill(oval(x, y, 13), "#ffffff", 0.85)


def clay(d):
    d.piece(FACE, CLAY, -340, 340, 0)
    for y in range(-120, 380, 95):
        d.line(f"M-220 {y}Q-100 {y - 40} 0 {y - 5}T220 {y - 10}", CLAY[1], 14, 0.6)


def mask(d):
    d.piece(FACE + oval(-160, 20, 88, 52) + oval(160, 20, 88, 52) + oval(0, 280, 100, 42), WHITE, -340, 340, 9)
    d.line("M-40 160Q0 195 40 160", WHITE[3], 8)
    both(d, lambda d: d.fill(oval(240, 185, 56, 36), PINK[1]).line("M90-100Q160-135 220-95", WHITE[2], 12))


def lines(d):
    both(d, lambda d: d.line("M104-92Q160-134 222-102", INK, 24))
    d.fill("M-26 130Q0 114 26 130Q20 160 0 164Q-20 160-26 130Z", "#c65a2c").gleam("M-10 134H8", 6, 0.5)


def liner(d):
    both(d, lambda d: d.fill("M70 24Q76-74 164-78Q250-76 268-2Q220-40 164-44Q100-42 70 24Z", PLUM[1], 0.95)
         .line("M78 26Q96-50 164-54Q232-50 250 14", INK, 13))


def eye(d):
    """Like those of our cats."""
    d.fill(oval(0, 0, 64, 74), "#4a2c2a").fill("M-48 22Q0 53 48 22C40 75-40 75-48 22Z", "#a8663f")
    d.fill(oval(-19, -27, 24), "#ffffff").fill(oval(26, 22, 11), "#ffffff")


def lashes(d):
    both(d, lambda d: d.line("M84 6Q104-50 164-54Q230-50 246 10", "#2e171b", 15)
         .line("M206-42Q226-62 230-84M232-22Q258-34 270-56M245 4Q272 0 290-16", "#2e171b", 13))


def lips(d):
    smile = "M-64 256Q-34 240 0 254Q34 240 64 256Q58 342 0 342Q-58 342-64 256Z"
    d.line(smile, ROSE[3], 30).line(smile, ROSE[0], 22).fill(smile, "#8c1f3c")
    d.fill("M-40 318Q0 276 40 318Q22 340 0 340Q-22 340-40 318Z", "#ffa3b4")
    d.gleam("M-52 252Q-40 246-28 247M-20 345Q0 350 18 345", 6, 0.6)


def blush(d):
    def cheek(d):
        for r in range(88, 30, -10):
            d.fill(oval(262, 170, r, r * 0.66), "#ff5577", 0.13)
        d.gleam("M236 160l-9 20M264 160l-9 20M292 160l-9 20", 8, 0.6)
    both(d, cheek)


def hood(d):
    shape = "M0-670C330-660 470-330 510 0C560 330 480 560 300 600H-300C-480 560-560 330-510 0C-470-330-330-660 0-670Z"
    d.piece(shape, PLUM, -520, 520, 10).group("scale(0.9)", lambda d: d.fill(shape, PLUM[3]).line(shape, YELLOW[0], 16))


def cape(d):
    both(d, lambda d: d.piece("M0 505Q260 500 440 370C520 440 550 560 530 640Q250 760 30 640Z", PLUM, -200, 560, 9)
         .line("M60 622Q260 715 505 622", YELLOW[0], 16))
    d.piece(oval(0, 570, 72), YELLOW, -72, 72).piece(oval(0, 570, 46), ROSE, -46, 46, 4).gleam("M-22 560Q-18 545-4 542")


def hair(d):
    def side(d):
        d.piece("M0-560C220-570 340-420 362-250C385-130 480-70 452 40C440 110 390 130 352 96C390 30 330-20 300-110"
                "C220-190 70-230 0-380Z", HAIR, -250, 460, 8)
        d.line("M50-470Q130-290 290-215M150-490Q290-400 322-230Q345-110 410-30", HAIR[1], 12, 0.7)
    both(d, side).gleam("M-250-380Q-210-460-130-495", 16, 0.25)


def crown(d):
    d.piece("M-170-490L-210-690L-100-600L0-750L100-600L210-690L170-490Q0-530-170-490Z", YELLOW, -200, 200, 9)
    d.line("M-168-512Q0-552 168-512", YELLOW[2], 18).piece(oval(0, -610, 32, 42), ROSE, -32, 32, 5)
    both(d, lambda d: d.piece(oval(120, -568, 19), AQUA, 100, 140, 4).piece(oval(210, -695, 22), WHITE, 190, 232, 5))
    d.piece(oval(0, -752, 25), WHITE, -25, 25, 5)


def earring(d):
    d.line("M0-80V-20", YELLOW[3], 14).piece(oval(0, -82, 28), YELLOW, -28, 28)
    d.piece("M0-40C40 0 68 30 68 56C68 126-68 126-68 56C-68 30-40 0 0-40Z", YELLOW, -68, 68)
    d.piece("M0-12C28 16 48 38 48 58C48 102-48 102-48 58C-48 38-28 16 0-12Z", AQUA, -48, 48, 0).gleam("M-26 58Q-24 38-10 24")


def face():
    for name, y, width, height, draw in (
            ("papaya", 0, 900, 1260, body), ("unripe", 0, 900, 1260, unripe), ("stalk", 0, 900, 1260, stalk),
            ("cushion", 560, 1040, 340, cushion), ("dirt", 50, 800, 840, dirt),
            ("headband", -370, 640, 280, headband), ("clay", 110, 740, 680, clay), ("mask", 110, 740, 680, mask),
            ("lines", 10, 560, 380, lines), ("liner", -20, 640, 140, liner), ("lashes", -40, 640, 160, lashes),
            ("lips", 290, 280, 160, lips), ("blush", 185, 720, 150, blush), ("hood", -30, 1080, 1300, hood),
            ("cape", 540, 1100, 360, cape), ("hair", -220, 940, 720, hair), ("crown", -630, 480, 310, crown),
            ("earring", 0, 160, 240, earring), ("eye-right", 0, 200, 160, eye)):
        layer(name, y, width, height, draw)
    Drawing(200, 160).group("translate(6 0)", eye).save("eye-left")
    d = Drawing(1120, 1540).group("translate(0 30)", lambda d: (hood(d), body(d), blush(d), lines(d), lips(d), liner(d)))
    for x in (-160, 160):
        d.group(f"translate({x} 55)", eye).group(f"translate({x * 2.6:g} 270)", earring)
    d.group("translate(0 30)", lambda d: (lashes(d), hair(d), cape(d), crown(d))).save("icon")
    layer("hood-folded", 20, 1120, 1420, lambda d: (hood(d), cape(d)))
    d = Drawing(200, 200).piece("M-80 40C-95-10-50-30-36-36C-30-66 0-60 10-88C50-60 44-40 44-32C95-15 98 45 60 62Q-30 92-80 40Z", WHITE, -80, 90, 5)
    d.line("M-44-8Q0 18 48-10M-56 36Q0 56 56 30", WHITE[2], 8).save("cream")


def tools():
    for name, stains in (("towel", ()), ("towel-dirty", ((-50, -70, 44), (40, -20, 52), (-30, 40, 30)))):
        d = Drawing(300, 340).piece("M-96-140H112Q136-140 136-110Q126 0 140 104Q20 124-96 104Z", AQUA, -260, 140)
        for x in range(-120, 105, 22):
            d.line(f"M{x} 120l-3 36", WHITE[3], 14).line(f"M{x} 120l-3 36", "#ffffff", 8)
        d.piece("M-96-150Q0-140 108-148Q88-130 92-90Q88 20 110 126Q40 142-10 130Q-80 120-136 132Q-116 10-126-110Q-126-150-96-150Z", AQUA, -60, 220)
        d.line("M-122 72Q-70 62-10 72T96 68", "#ffffff", 18).line("M-126 98Q-70 88-10 98T100 94", "#ffffff", 7)
        for i in range(16):
            d.line(f"M{-98 + i % 4 * 44 + i // 4 % 2 * 20} {-110 + i // 4 * 44}q8 12 16 0", AQUA[2], 5, 0.7)
        for x, y, r in stains:
            d.fill(oval(x, y, r, r * 0.75), MUD, 0.5)
        d.save(name)
    d = Drawing(260, 220).piece("M-120-40Q-118 100 0 100Q118 100 120-40Z", PINK, -120, 120).piece(oval(0, -40, 120, 56), WHITE, -120, 120)
    d.piece(oval(0, -38, 100, 42), CLAY, -100, 100, 0).line("M-50-36Q0-66 44-40Q10-20-10-38", CLAY[1], 9).save("clay-bowl")
    d = Drawing(280, 300)
    slab(d, 0, 45, 250, 190, 50, AQUA, 7).piece(oval(0, -48, 112, 36), WHITE, -112, 112)
    d.piece("M-80-52Q-60-100-10-102Q10-120 6-138Q60-110 50-90Q84-76 80-50Q0-20-80-52Z", WHITE, -80, 90, 5)
    slab(d, 0, 62, 150, 90, 26, WHITE, 0).fill("M0 28Q34 68 22 84Q0 106-22 84Q-34 68 0 28Z", AQUA[2]).save("jar")
    d = Drawing(280, 110)
    slab(d, 0, 0, 262, 80, 28, YELLOW, 7).gleam("M-95-16H10").save("lid")
    d = Drawing(140, 470).piece("M-46-100L0-226L46-100Z", ("#f3d2a2", "#fde9c8", "#dcb078", "#96602c"), -46, 46).fill("M-19-176L0-230L19-176Z", INK)
    slab(d, 0, 55, 94, 330, 16, ("#b9683c", "#dd9260", "#94492a", "#66301c"), 7)
    slab(d, 0, 190, 98, 66, 16, YELLOW).gleam("M-22-80V-10", 9, 0.4)
    slab(d, 0, 60, 84, 84, 20, WHITE, 0).fill("M-34 64Q4 30 36 72Q2 54-30 78Q-38 72-34 64Z", INK).save("pencil")
    d = Drawing(140, 470).fill("M-18-140Q-16-195 0-230Q16-195 18-140Z", "#24141a")
    slab(d, 0, -105, 56, 84, 12, YELLOW).piece("M-36-70H36L52 180Q52 226 0 226Q-52 226-52 180Z", PLUM, -52, 52)
    d.fill("M-32 90Q0 56 32 90Q0 120-32 90Z", "#ffffff").fill(oval(0, 89, 13), INK).gleam("M-18-48L-26 40", 9, 0.5).save("liner-pen")
    d = Drawing(170, 420).piece("M-44-50V-140Q-10-205 36-202Q46-198 46-180V-50Z", ROSE, -44, 46).gleam("M-22-70V-132", 10, 0.5)
    slab(d, 0, -10, 116, 110, 10, YELLOW, 7)
    slab(d, 0, 120, 144, 164, 20, PLUM, 7).gleam("M-44 64V170", 11, 0.4).save("lipstick")
    d = Drawing(260, 330).piece("M0-154C60-150 120-30 120 50C120 190-120 190-120 50C-120-30-60-150 0-154Z", PINK, -120, 120)
    d.fill("M0-150C36-148 66-104 86-60Q0-24-86-60C-66-104-36-148 0-150Z", "#ff5577", 0.55)
    for x, y in ((-50, 30), (20, 10), (60, 70), (-10, 90), (-66, 88), (24, 122)):
        d.fill(oval(x, y, 8), PINK[2], 0.7)
    d.save("blender")
    d = Drawing(420, 260)
    slab(d, 0, 0, 404, 244, 44, PINK, 7).fill(box(0, 0, 364, 204, 30), "#fff4f2").save("case")


def blossom(d):
    for turn in range(0, 360, 72):
        d.group(f"rotate({turn})", lambda d: d.piece("M0 0C-52-30-44-98 4-98C50-94 42-30 0 0Z", ("#fffaf0", "#ffffff", "#fbe3d6", "#dba48f"), -40, 44, 4)
                .fill("M0 0Q-24-22-6-56Q22-30 0 0Z", YELLOW[0]))


def garland():
    d = Drawing(1160, 420)

    def side(d):
        for x, y, turn in ((400, -20, -50), (410, 0, 10), (240, 50, 35), (220, 40, -60), (50, 80, 30)):
            d.group(f"translate({x} {y}) rotate({turn})", lambda d: d.piece("M0 0Q70-66 160 0Q70 66 0 0Z", LEAF, 0, 160, 5).line("M10 0H135", LEAF[3], 4, 0.6))
        d.group("translate(400 -20) scale(0.8)", blossom).group("translate(215 40) rotate(25) scale(0.95)", blossom)
    both(d, side).group("translate(0 65) scale(1.15)", blossom).save("garland")


face()
tools()
garland()
