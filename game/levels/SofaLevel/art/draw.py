#!/usr/bin/env python3
"""Draws the sofa in all its states, and what lives in it. 200 units are one of the level."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, STEEL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab
from tools.grime import blot, foam, stains, web

Drawing.folder = Path(__file__).parent
random.seed(3)
VELVET = ("#2fb3ad", "#6fdad0", "#1f9494", "#176f74")
DEEP = ("#219a9a", "#35b5b0", "#187f85", "#176f74")
BROWN = ("#a8622f", "#cf8a4c", "#84461f", "#552b12")
SIZE = (1040, 860)
CREST = "M-392-200C-400-330-300-335-220-345C-130-355-100-400 0-400S130-355 220-345C300-335 400-330 392-200"
BACK = CREST + "V120H-392Z"
ARMS = [f"M{s * 372} 290V30C{s * 330}-20 {s * 360}-105 {s * 435}-105C{s * 520}-105 {s * 540}-10 {s * 484} 40V290Z"
        for s in (-1, 1)]
SEAT = "M-340 20H340Q385 90 385 160V270H-385V160Q-385 90-340 20Z"
TEARS = [(-215, -190, 20), (150, -90, -25), (-170, 205, -8), (215, 110, 10)]


def woodwork(d, material):
    for x in (-410, 410):
        d.piece(f"M{x - 42} 320h84q10 40-18 60l-6 40h-36l-6-40q-28-20-18-60Z", material, x - 40, x + 40)
    d.piece("M-492 276H492V330H150Q70 335 0 372Q-70 335-150 330H-492Z", material, -700, 700)
    d.line("M-460 294H-90M90 294H460", material[1], 7).line(oval(0, 318, 26, 20), material[3], 6)
    d.line(CREST, material[3], 46).line(CREST, material[0], 34).line(CREST, material[1], 9)
    return d.piece(oval(0, -394, 46, 30), material, -46, 46)


def sofa(d):
    d.piece(BACK, VELVET, -420, 420)
    for row, y in enumerate((-260, -160, -60)):
        for x in range(-225 if row % 2 == 0 else -300, 301, 150):
            d.line(f"M{x - 62} {y - 42}L{x + 62} {y + 42}M{x + 62} {y - 42}L{x - 62} {y + 42}", VELVET[2], 6, 0.6)
            d.fill(oval(x, y + 3, 22), VELVET[2], 0.6).piece(oval(x, y, 12), YELLOW, x - 12, x + 12, 3)
    d.fill("M-392-5H392V120H-392Z", VELVET[3], 0.3).piece(SEAT, DEEP, -400, 400)
    for s in (-1, 1):
        slab(d, s * 188, 200, 372, 120, 44, DEEP, 7)
        d.piece(f"M{s * 3} 30H{s * 320}Q{s * 365} 60 {s * 374} 150Q{s * 374} 178 {s * 330} 178H{s * 40}Q{s * 3} 178 {s * 3} 150Z",
                VELVET, s * 188 - 260, s * 188 + 260).gleam(f"M{s * 188 - 130} 152h170", 10, 0.35)
    for s, arm in zip((-1, 1), ARMS):
        d.piece(arm, VELVET, s * 435 - 90, s * 435 + 80).line(oval(s * 435, -30, 42), VELVET[2], 7)
        d.piece(oval(s * 435, -30, 13), YELLOW, s * 435 - 13, s * 435 + 13, 3).line(f"M{s * 430} 60V250", VELVET[2], 7)
    return woodwork(d, ("#e5a349", "#fbd78c", "#c47f2c", "#8a5420"))


def cushion(d, material):
    d.piece("M-140-135Q0-108 140-135Q114 0 140 135Q0 108-140 135Q-114 0-140-135Z", material, -140, 140, 9)
    d.line("M-112-108l34 30M112-108l-34 30M-112 108l34-30M112 108l-34-30", material[2], 7)
    return d.gleam("M-92-40Q-88-78-40-86", 10, 0.4)


def states():
    sofa(Drawing(*SIZE)).save("sofa")
    d = sofa(Drawing(*SIZE))
    d.group("translate(-210 -60) rotate(-10)", lambda d: cushion(d, YELLOW))
    d.group("translate(210 -60) rotate(10)", lambda d: cushion(d, PINK)).save("icon")
    woodwork(Drawing(*SIZE), ("#8b7f72", "#a89d90", "#6f655b", "#4f473f")).save("worn-wood")

    d = Drawing(*SIZE)
    d.fill("M-372 30C-341-7-351-74-394-98V-178H-372V-200C-378-312-295-314-218-323C-125-333-95-378 0-378S125-333 218-323"
           "C295-314 378-312 372-200V-178H394V-98C351-74 341-7 372 30Z",
           "#7d6a3a", 0.6).fill("M-372 30H372V274H-372Z", "#7d6a3a", 0.6)
    for arm in ARMS:
        d.fill(arm.replace("290", "274"), "#7d6a3a", 0.6)
    stains(d, [(-250, -90, 70), (20, -240, 80), (270, -200, 60), (-40, 90, 60), (-280, 100, 50), (110, 215, 44),
               (435, 130, 36), (-430, 170, 36), (-50, -70, 40)], "#5b4326", 0.6).save("grime")
    places = [(x + random.randint(-20, 20), y + random.randint(-20, 20), 78)
              for y in (-230, -90, 50, 180) for x in (-290, -145, 0, 145, 290)]
    foam(Drawing(*SIZE), places + [(s * 430, y, 55) for s in (-1, 1) for y in (-30, 130)]).save("foam")

    torn, smeared = Drawing(*SIZE), Drawing(*SIZE)
    for x, y, turn in TEARS:
        place = f"translate({x} {y}) rotate({turn})"
        torn.group(place, lambda d: d.piece("M-95 0l35-22 18 8 26-24 24 16 28-12 20 18 39 14-36 22-22-6-26 22-26-16-28 10-18-18Z",
                                            ("#4a3328",) * 3 + ("#12575c",), -9, 9)
                   .fill(oval(-20, 0, 24, 13), "#f3dc9a").fill(oval(20, -2, 20, 12), "#ffefbf"))
        smeared.group(place, lambda d: slab(d, 0, 0, 230, 100, 48, CREAM).line("M-80-18Q0-34 80-14M-70 18Q0 4 76 22", CREAM[2], 7))
    torn.save("tears")
    smeared.save("cream")
    web(web(Drawing(*SIZE), 370, -310, 350, 80, 185), -480, -90, 290, -25, 80).save("webs")
    stains(Drawing(200, 200), [(0, 0, 62)], "#4b4654", 0.85).save("soot")


def soft_things():
    dull = ("#b79b7c", "#d2bb9f", "#9a7f62", "#6c5640")
    d = cushion(Drawing(300, 290, body=dull), dull).line("M-50-100V100M0-104V104M50-100V100", "#ffffff", 14, 0.2)
    slab(stains(d, [(-35, 30, 38)], "#5b4326", 0.45), 48, -30, 66, 60, 6, CREAM)
    d.line("M30-68v16M62-68v16M30-8v16M62-8v16", "#6c5640", 5).save("old-pillow")
    d = cushion(Drawing(300, 290), YELLOW)
    for i in range(6):
        d.fill(oval(round(math.cos(i * math.pi / 3) * 42), round(math.sin(i * math.pi / 3) * 42), 25), "#ffffff")
    d.fill(oval(0, 0, 24), CORAL[0]).save("pillow-daisy")
    heart = "M0 130C-90 80-142 20-142-44C-142-130-40-152 0-80C40-152 142-130 142-44C142 20 90 80 0 130Z"
    d = Drawing(300, 290).piece(heart, PINK, -140, 140, 9).group("scale(0.76)", lambda d: d.line(heart, "#ffffff", 7, 0.7))
    d.gleam("M-116-50Q-112-92-76-98", 10, 0.6).save("pillow-heart")
    d = Drawing(230, 340).line("".join(f"M{x} 120v40" for x in range(-84, 85, 24)), CREAM[3], 10)
    d.piece("M-100 130V-80Q-100-160 0-160T100-80V130Z", CORAL, -100, 100, 8)
    d.line("M-45-140V120M45-140V120M-90-70H90M-90 5H90M-90 80H90", "#fff3dc", 20, 0.5).save("blanket")
    d = Drawing(1160, 620).piece(oval(0, 0, 570, 295), ("#f6e7cf", "#fdf4e3", "#ecd7b6", "#d9bb92"), -570, 570)
    d.line(oval(0, 0, 520, 255), "#eeab8e", 26).line(oval(0, 0, 465, 212), "#a8d8cf", 12)
    d.line(oval(0, 0, 300, 125), "#ecd7b6", 12).save("rug")


def tea_table():
    def cup(d):
        handle = "M44-58C90-66 86-10 36-16"
        d.piece(oval(0, 0, 80, 22), WHITE, -80, 80, 5).line(handle, VELVET[3], 17).line(handle, VELVET[0], 9)
        d.piece("M-54-74Q-56 4 0 4T54-74Z", VELVET, -54, 54, 5).piece(oval(0, -74, 54, 19), WHITE, -54, 54, 4)
        d.fill(oval(0, -72, 44, 13), BROWN[1]).fill(oval(-26, -36, 7) + oval(0, -26, 7) + oval(26, -36, 7), "#ffffff")

    def pot(d):
        handle = "M84-140C180-170 176-40 90-44"
        d.line(handle, CORAL[3], 30).line(handle, CORAL[0], 18)
        d.piece("M-90-40C-156-50-140-120-182-150L-152-164C-116-144-126-110-84-112Z", CORAL, -200, -60)
        d.piece("M-60-4C-140-50-120-176 0-176S140-50 60-4Q0 12-60-4Z", CORAL, -110, 110).gleam("M-82-92Q-78-130-52-146", 10, 0.5)
        d.piece("M-58-164Q0-226 58-164Q0-144-58-164Z", CREAM, -58, 58, 5).piece(oval(0, -204, 16), YELLOW, -16, 16, 5)
        for i in range(6):
            d.fill(oval(round(math.cos(i * math.pi / 3) * 27), round(math.sin(i * math.pi / 3) * 27) - 76, 16), "#ffffff")
        d.fill(oval(0, -76, 15), YELLOW[0])

    def biscuits(d):
        d.piece(oval(0, 0, 108, 36), WHITE, -108, 108, 5)
        for x, y in ((-46, -10), (46, -10), (0, -34)):
            d.piece(oval(x, y, 44, 25), WOOD, x - 44, x + 44, 5).fill(oval(x, y - 4, 19, 10), CORAL[2])

    d = Drawing(760, 640).fill(oval(0, 256, 330, 52), "#5a3a1a", 0.2)
    for x, foot in ((-130, 226), (130, 226), (-240, 272), (240, 272)):
        d.piece(f"M{x - 30} 60h60L{x * 1.08 + 14:.0f} {foot}q-14 14-28 0Z", BROWN, x - 30, x + 30)
    d.piece("M-360 0V34A360 130 0 0 0 360 34V0Z", BROWN, -360, 360).piece(oval(0, 0, 360, 130), (BROWN[1], WOOD[0], BROWN[0], BROWN[3]), -500, 700)
    for i in range(28):
        d.fill(oval(round(math.cos(i * math.pi / 14) * 286), round(math.sin(i * math.pi / 14) * 92), 34, 17), "#fff8ee")
    d.fill(oval(0, 0, 290, 94), "#fff8ee")
    d.group("translate(10 -10)", pot).group("translate(-196 46)", cup).group("translate(176 52)", biscuits).save("tea-table")


def creatures():
    d = Drawing(220, 240)
    for s in (-1, 1):
        d.line(f"M0-20L{s * 70}-36l{s * 22}-22M0 20H{s * 76}l{s * 22} 14M0 50L{s * 64} 74l{s * 14} 30"
               f"M{s * 10}-70Q{s * 20}-116 {s * 64}-110", BROWN[3], 8)
    d.piece(oval(0, 32, 54, 76), BROWN, -54, 54).line("M0-20V104", BROWN[3], 5).gleam("M-32 10q-6 30 4 56", 8, 0.4)
    eyes(d.piece(oval(0, -46, 42, 36), BROWN, -42, 42), -52).save("cockroach")
    fur = ("#6b5a8c", "#9585b8", "#52446f", "#352b4d")
    d = Drawing(260, 220)
    for s in (-1, 1):
        d.line("".join(f"M0 0Q{s * 95} {y - 55} {s * (120 - abs(y) // 3)} {y + 25}" for y in (-50, -10, 30, 66)), fur[3], 11)
    eyes(d.piece(oval(0, 0, 62, 58), fur, -62, 62), -6).line("M-12 30q12-8 24 0", fur[3], 6).save("spider")
    grey = ("#b9bcc9", "#dfe1ea", "#9a9eb0", "#6d7186")
    d = Drawing(300, 170).line("M70 40C130 60 100-30 140-30", PINK[0], 9).fill(oval(-30, 70, 22, 10) + oval(44, 70, 22, 10), PINK[0])
    d.piece("M-128 30Q-80-30-20-34C70-60 120 66 40 66H-40Q-100 62-128 30Z", grey, -128, 90).piece(oval(-44, -34, 38), grey, -80, 0)
    d.fill(oval(-44, -34, 23), PINK[1]).fill(oval(-130, 30, 12), PINK[2]).fill(oval(-88, 14, 8), "#352b4d").save("mouse")
    d = Drawing(200, 210).piece("M-24-10H24L36 86Q0 106-36 86Z", CREAM, -36, 36)
    d.piece("M-92 0C-92-124 92-124 92 0Q0 36-92 0Z", CORAL, -92, 92)
    d.fill(oval(-42, -32, 17) + oval(14, -60, 14) + oval(50, -18, 13) + oval(0, -10, 9), "#fff8ee").save("toadstool")


def toys():
    fur = ("#d99a55", "#f3c488", "#b97a3b", "#82501f")
    d = Drawing(240, 260)
    for s in (-1, 1):
        d.piece(oval(s * 54, -96, 27), fur, s * 54 - 27, s * 54 + 27).fill(oval(s * 56, -98, 13), CREAM[0])
        d.piece(oval(s * 72, 26, 32, 23), fur, s * 72 - 32, s * 72 + 32)
    d.piece(oval(0, 54, 60, 62), fur, -60, 60).fill(oval(0, 62, 34, 38), CREAM[0]).piece(oval(0, -48, 68, 58), fur, -68, 68)
    for s in (-1, 1):
        d.piece(oval(s * 58, 94, 30), fur, s * 58 - 30, s * 58 + 30).fill(oval(s * 58, 96, 16), CREAM[0])
        d.fill(oval(s * 28, -58, 8), BROWN[3]).piece(f"M0 14L{s * 38} 0V32Z", CORAL, -38, 38, 5)
    d.fill(oval(0, -28, 27, 21), CREAM[0]).fill(oval(0, -36, 10, 7), BROWN[3]).line("M-10-22q10 9 20 0", BROWN[3], 4).save("teddy")
    d = Drawing(220, 250).piece("M-4-96H90V40Q92 78 56 94L-44 116C-104 122-116 52-62 38L-4 18Z", YELLOW, -90, 90, 8)
    d.line("M5-48H81M5-10H81", CORAL[0], 17).piece("M-40 31L-62 38C-116 52-104 122-44 116L-22 111Q-50 76-40 31Z", CORAL, -100, -20, 0)
    d.piece("M90 26V40Q92 78 56 94L42 97Q34 40 90 26Z", CORAL, 30, 90, 0)
    slab(d, 43, -98, 108, 42, 12, WHITE).line("".join(f"M{x}-110v24" for x in range(7, 90, 18)), WHITE[2], 5).save("sock")
    end = "M20 70C90 124 130 70 96 50"
    d = Drawing(240, 220).line(end, BLUE[3], 15).line(end, BLUE[0], 8).piece(oval(-16, -8, 90), BLUE, -106, 74, 8)
    d.line("M-84-62Q0-50 62 34M-58-84Q24-66 72 2M-100-34Q-20-26 42 58M-94 32Q-80 0-62-22M-70 62Q-56 20-32-6"
           "M-38 78Q-26 40-6 12M-4 80Q4 56 16 32", BLUE[3], 5, 0.7).gleam("M-52-72Q-24-64-2-50", 7, 0.6).save("wool")


def litter():
    d = Drawing(240, 200).piece("M-10-70C-34-10-54 20-112 34C-70 70-10 50 10 0Z", YELLOW, -110, 10)
    d.piece("M10-70C34-10 60 16 112 22C84 66 20 56-8 0Z", YELLOW, -10, 112)
    d.piece("M-14-70C-44 0-30 60 8 92C40 50 40-10 14-70Z", YELLOW, -36, 36).line("M0-40Q-6 20 6 66", YELLOW[2], 5)
    slab(d, 0, -78, 26, 30, 7, BROWN).fill(oval(-62, 36, 9, 5) + oval(16, 20, 5, 8) + oval(66, 30, 8, 5), BROWN[0], 0.7).save("peel")
    d = Drawing(200, 230).line("M0-70q0-24 14-36", BROWN[3], 10).piece("M-56-48Q0 4-56 58H56Q0 4 56-48Z", CREAM, -40, 40)
    d.piece("M-76-36C-70-90-20-86 0-72C20-86 70-90 76-36Q54-48 38-32Q18-46 0-32Q-18-46-38-32Q-54-48-76-36Z", CORAL, -76, 76)
    d.piece("M-74 50Q-54 62-38 46Q-18 60 0 46Q18 60 38 46Q54 62 74 50C60 110 20 110 0 100C-20 110-60 110-74 50Z", CORAL, -76, 76)
    d.fill(oval(-10, 0, 6, 11) + oval(11, 12, 6, 11), BROWN[3]).gleam("M-54-54q8-14 24-16", 7).save("core")
    d = Drawing(200, 230).piece("M-62-80L-66-24L-38 4L-68 36L-62 92Q0 116 62 92L68 22L42-4L70-34L62-80Z", BLUE, -66, 70)
    d.fill("M-64-26L-36 4L-64 34L0 20L66 22L40-4L66-32L4-14Z", "#ffffff", 0.85).line("M-38 4L6-4L42-4M-20 50l34 14", BLUE[3], 5)
    d.piece(oval(0, -82, 64, 23), STEEL, -64, 64).fill(oval(12, -82, 22, 9), STEEL[3]).gleam("M-44-50v14M-44 52v30", 8, 0.6).save("crushed-can")
    d = Drawing(220, 210).piece("M-90-20L-66-72L-18-70L14-96L62-68L96-30L80 14L92 52L40 92L-8 78L-56 88L-72 40L-98 24Z", WHITE, -98, 96)
    d.fill("M-18-70L-30-14L22 6L62-68L14-40ZM22 6L40 92L-8 78L-30 36ZM80 14L22 6L92 52Z", WHITE[2])
    d.line("M-66-72L-30-14L-90-20M-30-14L22 6L62-68M22 6L80 14M22 6L40 92M-72 40L-30 36L-8 78", WHITE[3], 4).save("paper-ball")


def eyes(d, y):
    for x in (-20, 20):
        d.fill(oval(x, y, 18), "#ffffff").fill(oval(x * 0.85, y + 2, 9), "#2c2233")
    return d


def tools():
    d = Drawing(260, 500).fill(oval(0, -110, 108, 124), "#d9f1ff", 0.7)
    for k in range(-3, 4):
        reach = round(math.sqrt(1 - (k / 3.7) ** 2) * 112)
        d.line(f"M{k * 29} {-110 - reach}v{reach * 2}M{-reach * 0.92:.0f} {-110 + k * 33}h{reach * 1.84:.0f}", STEEL[3], 4)
    d.line(oval(0, -110, 108, 122), BLUE[3], 30).line(oval(0, -110, 108, 122), BLUE[0], 20).grip(28, 240, 42, BLUE)
    d.piece("M14-184L-42-98H-4L-16-36L44-126H6Z", YELLOW, -42, 44).save("racket")
    d, dirty = Drawing(260, 500), Drawing(260, 500)
    for turn in (-34, 34, -17, 17, 0):
        place = f"translate(0 30) rotate({turn})"
        feather = "M0 0C-60-110-50-220 0-268C50-220 60-110 0 0Z" if abs(turn) < 30 else "M0 0C-50-90-40-170 0-205C40-170 50-90 0 0Z"
        d.group(place, lambda d: d.piece(feather, PINK, -44, 44, 5).line("M0-20V-170", PINK[1], 5))
        dirty.group(place, lambda d: d.fill(blot(0, -150, 40), "#77727f", 0.8))
    d.grip(24, 240, 38, YELLOW).save("duster")
    dirty.save("duster-dirt")
    d = Drawing(180, 440).piece("M-16 0H16Q20 50 72 90L80 200H-80L-72 90Q-20 50-16 0Z", STEEL, -80, 80)
    slab(d, 0, 184, 168, 60, 28, CREAM).group("rotate(180)", lambda d: d.grip(0, 214, 40, CORAL)).save("spreader")
    d = Drawing(140, 460).piece("M-26 160H26L16 222L-20 206Z", WOOD, -26, 26).piece("M-50 100H50L32 166H-32Z", WHITE, -50, 50)
    slab(d, 0, -56, 112, 330, 30, ("#e5a349", "#fbd78c", "#c47f2c", "#8a5420"), 7)
    slab(d, 0, -40, 112, 130, 4, CORAL).gleam("M-32-190V80", 10, 0.5).save("pen")
    d = slab(Drawing(340, 280), 0, 36, 300, 190, 60, BLUE, 7).piece(oval(0, -44, 154, 54), WHITE, -154, 154)
    d.piece("M-122-44C-110-84-50-76-30-104Q10-140 26-104C60-84 116-80 122-44Q0 16-122-44Z", CREAM, -122, 122, 5)
    slab(d, 0, 66, 170, 66, 26, WHITE).line("M-50 66q25-22 50 0t50 0", VELVET[0], 10).save("cream-pot")
    d = Drawing(380, 400).piece("M-160-130L-128 160Q0 214 128 160L160-130Z", GREEN, -160, 160)
    d.line("M-84-50L-70 140M0-40V156M84-50L70 140", GREEN[2], 16).piece(oval(0, -130, 176, 58), GREEN, -176, 176)
    d.fill(oval(0, -130, 148, 40), "#28552f").save("bin")


states()
soft_things()
tea_table()
creatures()
toys()
litter()
tools()
