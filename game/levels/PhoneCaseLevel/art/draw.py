#!/usr/bin/env python3
"""Draws the case, its tapes, pearls and charms. 240 units are one of the level."""
import math
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, PINK, STEEL, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
AQUA = ("#62d3d8", "#b4f0ee", "#3cb7c4", "#23889a")
NAVY = ("#34549f", "#6685cb", "#274184", "#1a2c5e")
SHELL = ("#fff4ea", "#ffffff", "#f0dccb", "#b98f78")
PEARLS = {"white": ("#f6f0f4", "#ffffff", "#d3c5dc", "#9c8aab"), "rose": ("#fbb9cd", "#ffe6ee", "#e88cab", "#b65d7e"),
          "aqua": ("#a8e6e8", "#e6ffff", "#6cc2cf", "#3f8f9f")}
EYE = "#3a2f4d"
BODY = box(0, 0, 600, 1160, 96)


def ring(count, radius):
    return [(round(radius * math.sin(2 * math.pi * i / count)), round(-radius * math.cos(2 * math.pi * i / count)))
            for i in range(count)]


def star(x, y, size, waist=0.5):
    tips, dents = ring(10, size)[::2], ring(10, size * waist)[1::2]
    return "M" + "L".join(f"{x + a} {y + b}" for pair in zip(tips, dents) for a, b in pair) + "Z"


def back(d):
    return d.piece(BODY, SHELL, -300, 300, 10)


def rim(d):
    d.line(box(0, 0, 584, 1144, 88), SHELL[3], 26).line(box(0, 0, 584, 1144, 88), SHELL[0], 17)
    d.gleam("M-256-200V380", 12, 0.4)
    slab(d, -124, -450, 256, 132, 36, ("#454a68", "#646a8c", "#353953", SHELL[0]), 14)
    for x, y in ((-184, -450), (-64, -450)):
        d.piece(oval(x, y, 36), STEEL, x - 36, x + 36, 5).fill(oval(x, y, 30), "#262a44")
        d.fill(oval(x, y, 15), "#46559a").fill(oval(x - 10, y - 11, 7), "#ffffff", 0.85)
    d.piece(oval(-184, -344, 17), YELLOW, -201, -167, 4)
    for y in (-480, 490):
        d.line(oval(312, y, 19), YELLOW[3], 16).line(oval(312, y, 19), YELLOW[0], 9)
    return d


def waves(d):
    d.fill("M-100-100H100V100H-100Z", AQUA[0])
    for y in (-60, 40):
        d.line(f"M-100 {y}" + "q25 34 50 0" * 4, "#ffffff", 9, 0.85)
    d.line("M-100-14" + "q25 34 50 0" * 4, AQUA[2], 7, 0.7)
    return d


def night(d):
    d.fill("M-102-100H102V100H-102Z", NAVY[0])
    for x, y in ((-44, -50), (44, 50)):
        d.fill(star(x, y, 22), YELLOW[1]).fill(oval(-x, y, 7), "#ffffff", 0.7)
    return d


def gold(d):
    d.fill("M-44-44H44V44H-44Z", YELLOW[0]).fill("M-44-44H-35V44H-44ZM35-44H44V44H35Z", YELLOW[2])
    return d.fill("M0-28L19 0L0 28L-19 0Z", "#fffbe8")


def roll(name, tape, mark):
    d = Drawing(300, 300).piece("M0-134H144L134-116L144-98L134-80L144-62H0Z", tape, -60, 150, 6)
    d.piece(oval(0, 0, 134) + oval(0, 0, 58), tape, -134, 134).line(oval(0, 0, 66), CREAM[0], 15)
    for x, y in ring(9, 104):
        mark(d, x, y)
    d.save(f"roll-{name}")


def pearl(d, color):
    d.line(oval(0, 0, 69), color[3], 6).fill(oval(0, 0, 69), color[2]).fill(oval(-6, -7, 59), color[0])
    d.fill(oval(-16, -19, 36), color[1], 0.7).fill(oval(-24, -28, 15, 12), "#ffffff")
    return d.gleam("M14 54Q44 44 54 14", 7, 0.6)


def cord(d, path):
    return d.line(path, "#96602c", 15).line(path, YELLOW[0], 8)


def string(d):
    return cord(d, "M444-400C530-120 530 300 366 462L326 486").piece(oval(336, 482, 15), YELLOW, 320, 352, 5)


def clasp(d):
    return cord(d, "M444-400Q420-470 328-480").piece(oval(426, -432, 24), YELLOW, 402, 450, 6)


def face(d, x, y, apart):
    for side in (-1, 1):
        d.fill(oval(x + side * apart, y, 9, 11), EYE).fill(oval(x + side * apart - 3, y - 4, 3), "#ffffff")
        d.fill(oval(x + side * (apart + 17), y + 19, 12, 8), "#ff7f9f", 0.6)
    return d.line(f"M{x - 11} {y + 12}Q{x} {y + 25} {x + 11} {y + 12}", EYE, 5)


def sticker(d, path, material, half):
    return d.line(path, "#ffffff", 26).piece(path, material, -half, half)


def whale(d):
    for color, width in (("#ffffff", 32), (BLUE[2], 13)):
        d.line("M-40-50Q-40-120-78-104M-40-50Q-36-126 0-104", color, width)
    sticker(d, "M-136 40C-140-80 40-90 62 10Q84 30 90-10Q56-26 60-66Q90-62 102-40Q116-60 140-58Q142-20 120-6"
               "C124 90 50 122-30 122S-134 96-136 40Z", BLUE, 140)
    d.fill("M-122 80Q-30 100 76 88Q36 119-30 119T-122 80Z", "#e9f7ff").gleam("M-108 6Q-94-26-62-34", 9, 0.6)
    return face(d, -44, 34, 34)


def shell(d):
    sticker(d, "M-44 118L-38 80C-110 40-146-20-104-48C-106-96-66-108-46-96C-30-132 30-132 46-96C66-108 106-96 104-48"
               "C146-20 110 40 38 80L44 118Z", PINK, 125)
    d.line("M-24 74L-98-42M-10 70L-44-90M10 70L44-90M24 74L98-42", PINK[2], 7).gleam("M-14-90Q0-102 14-92", 8)
    return d.group("translate(0 60) scale(0.52)", lambda d: pearl(d, PEARLS["white"]))


def starfish(d):
    arms = star(0, 10, 116, 0.52)
    d.line(arms, "#ffffff", 54).line(arms, CORAL[3], 35).line(arms, "#ff9a62", 28).fill(arms, "#ff9a62")
    for x, y in ring(5, 96) + ring(5, 70):
        d.fill(oval(x, y + 10, 7), "#ffe2b8")
    return face(d, 0, 4, 22)


def jellyfish(d):
    arms = "".join(f"M{x} 10q-20 30 0 54t0 52" for x in (-63, -21, 21, 63))
    violet = ("#c3a0f2", "#e6d5ff", "#a47ce0", "#7551b3")
    d.line(arms, "#ffffff", 44).line(arms, violet[3], 24).line(arms, violet[1], 16)
    sticker(d, "M-108 16C-120-166 120-166 108 16" + "q-27 36-54 0" * 4 + "Z", violet, 110)
    return face(d.gleam("M-74-46Q-62-88-24-98", 10), 0, -34, 30)


def finished(d):
    def at(x, y, draw, scale=1):
        d.group(f"translate({x} {y}) scale({scale})", draw)
    d.fill(BODY, AQUA[0])
    for y in range(-400, 401, 200):
        at(-200, y, waves), at(200, y, waves)
    d.fill("M-102-580H102V580H-102Z", NAVY[0])
    for y in range(-400, 401, 200):
        at(0, y, night)
    for y in (-216, 408):
        for x in range(-252, 253, 84):
            d.group(f"translate({x} {y}) rotate(90)", gold)
    clasp(string(rim(d)))
    for i, (x, y) in enumerate(((366, 462), (452, 340), (492, 198), (504, 52), (498, -94), (478, -238))):
        at(x, y, lambda d: pearl(d, list(PEARLS.values())[i % 3]))
    at(132, -396, starfish, 0.85), at(-120, -24, jellyfish, 0.85), at(108, 132, whale), at(-108, 384, shell, 0.9)


def main():
    back(Drawing(612, 1172)).save("back")
    rim(Drawing(720, 1200)).save("rim")
    waves(Drawing(200, 200)).save("tape-waves")
    night(Drawing(204, 200)).save("tape-night")
    gold(Drawing(88, 88)).save("tape-gold")
    roll("waves", AQUA, lambda d, x, y: d.line(f"M{x - 18} {y - 4}q9 14 18 0q9 14 18 0", "#ffffff", 6))
    roll("night", NAVY, lambda d, x, y: d.fill(star(x, y, 17), YELLOW[1]))
    roll("gold", YELLOW, lambda d, x, y: d.fill(f"M{x} {y - 17}l13 17l-13 17l-13-17Z", "#fffbe8"))
    for name, color in PEARLS.items():
        pearl(Drawing(148, 148), color).save(f"pearl-{name}")
    string(Drawing(1200, 1200)).save("string")
    clasp(Drawing(1200, 1200)).save("clasp")
    Drawing(40, 150).piece("M0-70Q14-10 12 56Q0 78-12 56Q-14-10 0-70Z", STEEL, -12, 12).save("needle")
    for charm in (whale, shell, starfish, jellyfish):
        charm(Drawing(310, 300)).save(charm.__name__)

    d = Drawing(1080, 460)
    slab(d, 0, 0, 1068, 448, 90, ("#fff4ea", "#ffffff", "#f0dccb", "#b9707a"), 8)
    d.fill(box(0, 0, 1016, 396, 68), "#8e3f62").fill(box(4, 7, 1004, 380, 64), "#b0567c")
    d.line(box(2, 4, 960, 336, 48), "#d98bab", 4, 0.7).save("tray")
    Drawing(920, 1200).group("translate(-130 0)", finished).save("icon")


main()
