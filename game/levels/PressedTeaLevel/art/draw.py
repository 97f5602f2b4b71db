#!/usr/bin/env python3
"""Draws the old tea tree, the hearth, the press, and the tea cake in all its states."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tea.draw import CANE, FRESH, at, blossom, crown, curl, leaf, polar, strew
from tools.draw import Drawing, box, oval

Drawing.folder = Path(__file__).parent
BARK = ("#8a5a44", "#b07f5f", "#6b4234", "#4a2c26")
RED = ("#d9452f", "#f27c5c", "#b53222", "#7d2018")
GOLD = ("#f7c548", "#ffe79a", "#dfa02a", "#a06d16")
STONE = ("#a9b2bd", "#d3d9e0", "#87919f", "#5a6373")
TEA = ("#7d6a30", "#b9a152", "#5c4c24", "#382d18")
TIPS = ("#c9b064", "#ecdca0", "#a08842", "#5c4c24")
PAPER = ("#fdf3dc", "#fffcf2", "#ecd9b0", "#b99a66")


def tree():
    d = Drawing(1080, 1100).fill(oval(20, 480, 330, 52), "#5a2a1a", 0.25)
    d.piece("M-210 490C-90 450-70 380-90 280C-110 200-220 160-300 60L-230 20C-170 100-90 120-40 160L-20 0H60L50 170"
            "C120 130 190 90 240 10L305 60C230 190 110 220 90 310C80 400 110 450 220 490Q100 510 50 480"
            "Q0 525-50 484Q-120 512-210 490Z", BARK, -140, 140, 9)
    d.line("M-40 440Q-10 350-36 250M36 430Q20 340 44 260M4 230V170", BARK[2], 9)
    d.line("M-88 322Q0 350 86 322", RED[0], 26).line("M50 336l26 76M50 336l-14 84", RED[1], 18)
    for x, y, rx, ry, count in ((0, -290, 290, 180, 46), (-260, -90, 205, 170, 34), (260, -90, 205, 170, 35),
                                (0, -80, 250, 180, 42)):
        crown(d, x, y, rx, ry, count)
    d.save("tree")

    d = Drawing(2000, 700)
    for i, (color, edge) in enumerate((("#d98f6a", "#f0b488"), ("#e0a052", "#f7cd7c"), ("#c9b04e", "#ecd97c"),
                                       ("#d6923f", "#f2c06a"))):
        y, way = -270 + i * 135, 70 if i % 2 else -70
        top = f"M-1000 {y}Q-660 {y + way} -330 {y}T330 {y}T1000 {y}"
        d.fill(f"{top}V{y + 200}H-1000Z", color).line(top, edge, 16)
        d.line(f"M-1000 {y + 60}Q-660 {y + 60 + way} -330 {y + 60}T330 {y + 60}T1000 {y + 60}", "#7f8f3c", 30, 0.5)
    d.save("terraces")

    d = Drawing(1600, 1500)
    grass = "M-800 150Q-500 110-300 250T200 300T800 130V750H-800Z"
    d.fill(grass, "#b9b457").line(grass, "#cfcb72", 12)
    for x, y, size in ((430, -270, 1), (500, -240, 0.6), (-470, 60, 0.8), (60, -210, 0.5)):
        at(d, x, y, 0, size, lambda d: d.fill(oval(6, 26, 64, 16), "#5a2a1a", 0.2)
           .piece("M-58 24C-64-44 50-56 58 24Q0 40-58 24Z", ("#d9b99a", "#ecd6bd", "#bf9a7a", "#a57f60"), -58, 58, 4))
    for x, y in ((-660, 160), (-480, 190), (-330, 270), (-120, 350), (110, 330), (330, 300), (520, 200), (680, 170),
                 (250, -300), (-60, -90), (520, -90)):
        d.line(f"M{x} {y}q-8-34-34-52M{x} {y}q0-44 6-74M{x} {y}q14-30 40-44", "#8f9a40", 11)
        if y > 0:
            blossom(d, x + 56, y + 34, 24, ("#fff3dc", RED[1])[x % 20 // 10])
    d.save("meadow")


def hearth():
    d = Drawing(1200, 1200).fill(oval(10, 20, 578), "#20141a", 0.3).fill(oval(0, 0, 566), "#b8a79c")
    for i in range(18):
        brick = "M-90-552Q0-566 90-552L74-456Q0-466-74-456Z"
        at(d, 0, 0, i * 20, 1, lambda d: d.line(brick, "#4a3c40", 6).fill(brick, ("#8c7c7c", "#9d8c88", "#7d6e72")[i % 3]))
    d.fill(oval(0, 0, 456), "#4a2420").save("hearth")

    d = Drawing(340, 460)
    for x, y, angle in ((-92, -10, 6), (92, -16, -6), (0, 16, 0)):
        at(d, x, y, angle, 1, lambda d: d.piece(box(0, 0, 100, 380, 40), BARK, -50, 50)
           .line("M-18-150V-20M20-80V90", BARK[3], 6, 0.5).piece(oval(0, 156, 48, 38), PAPER, -200, 20, 6)
           .line(oval(0, 156, 24, 18), PAPER[3], 5))
    d.save("logs")


def drum(d, y, rx, ry, height, tones):
    """A flat round thing from the front and a little above; y is the middle of its top."""
    d.piece(f"M{-rx} {y}v{height}a{rx} {ry} 0 0 0 {2 * rx} 0v{-height}Z", (tones[2], tones[0], tones[3], tones[3]), -rx, rx)
    return d.piece(oval(0, y, rx, ry), tones, -rx, rx * 2, 6)


def mixed(d, count, rx, ry, length, y=0):
    return strew(strew(d, count, rx, ry, length, TEA, curl, y=y), count // 5, rx * 0.95, ry * 0.95, length * 0.85, TIPS, curl, y=y)


def press():
    d = Drawing(1040, 1160).fill(oval(10, 500, 505, 70), "#301818", 0.25)
    d.piece("M-440 220H440L490 440H-490Z", (BARK[1], "#c99a76", BARK[0], BARK[3]), -490, 490)
    d.piece(box(0, 470, 990, 80, 18), BARK, -495, 495)
    for x in (-400, 400):
        d.piece(box(x, -80, 66, 820, 14), RED, x - 33, x + 33).piece(box(x, 310, 100, 60, 14), GOLD, x - 50, x + 50)
    d.piece("M-500-560Q-440-520 0-520T500-560L470-455H-470Z", RED, -500, 500).line("M-430-482H430", GOLD[0], 9)
    drum(d, 270, 335, 108, 60, STONE).fill(oval(0, 270, 295, 88), STONE[3]).fill(oval(4, 278, 284, 78), PAPER[0])
    d.save("press")

    d = Drawing(940, 460).piece(box(0, -10, 800, 48, 12), BARK, -400, 400)
    for x in (-400, 400):
        d.piece(box(x, -10, 104, 96, 20), GOLD, x - 52, x + 52)
    drum(d, -30, 290, 88, 130, STONE).line("M-288 56A290 88 0 0 0 288 56", STONE[1], 7, 0.6)
    for x in range(-200, 201, 100):
        leaf(d, x, 100 - x * x // 1700, 60, 54, (STONE[0], STONE[1], STONE[3], STONE[3]))
    grip = "M-110-34V-130Q-110-180-60-180H60Q110-180 110-130V-34"
    d.fill(oval(-110, -26, 48, 20), GOLD[2]).fill(oval(110, -26, 48, 20), GOLD[2])
    d.line(grip, RED[3], 66).line(grip, RED[0], 52).gleam("M-118-70V-130Q-116-186-56-190H20", 10, 0.5).save("stone")

    d = Drawing(680, 440).fill("M-270 90C-200-20-120-130 0-130S200-20 270 90A270 74 0 0 1-270 90Z", TEA[3])
    mixed(mixed(mixed(d, 45, 255, 60, 95, 85), 30, 180, 60, 95, 10), 16, 105, 55, 95, -80).save("loose")
    d = Drawing(680, 440)
    strew(drum(d, 10, 236, 74, 80, TEA), 46, 262, 72, 90, TEA, curl, y=70)
    mixed(d, 60, 250, 66, 88, 5).save("half")
    d = Drawing(680, 440)
    drum(d, 62, 280, 84, 34, TEA)
    at(d, 0, 62, 0, 1, lambda d: d.group("scale(.74 .22)", face)).save("pressed")


def face(d):
    """The cake from above, with the slip that is pressed into it."""
    d.piece(oval(0, 0, 372), TEA, -372, 372, 10)
    mixed(d, 190, 330, 330, 84).line(oval(0, 0, 364), TEA[3], 16, 0.6).gleam("M-320-110A340 340 0 0 1-110-320", 16, 0.25)
    d.piece(box(0, 0, 190, 190, 14), PAPER, -95, 95, 5).line(box(0, 0, 154, 154, 8), RED[0], 7)
    leaf(d, 0, -2, 30, 120, RED)


def seal(d):
    d.fill(oval(0, 0, 236), RED[0]).line(oval(0, 0, 214), GOLD[0], 8).fill(oval(0, 0, 168), PAPER[1])
    for i in range(20):
        d.fill(oval(*polar(191, i * 18), 8), GOLD[1])
    d.fill(oval(62, -70, 40), GOLD[0]).fill("M-160 50L-70-50L-10 20L40-20L160 50A168 168 0 0 1-160 50Z", "#f0b488")
    d.line("M0 140V20", FRESH[3], 11)
    for x, y, angle, length in ((0, -16, 0, 140), (-60, 56, -55, 140), (60, 56, 55, 140)):
        leaf(d, x, y, angle, length, FRESH)


def parcel(d):
    d.piece(oval(0, 0, 390), PAPER, -390, 390, 9)
    for i in range(24):
        at(d, 0, 0, i * 15, 1, lambda d: d.fill("M0-386Q40-320 24-230L62-226Q70-310 40-384Z", PAPER[2], 0.7)
           .line("M0-386Q40-320 24-230", PAPER[3], 4, 0.6))
    d.line("M-388 0H388M0-388V388", RED[2], 44).line("M-388 0H388M0-388V388", GOLD[0], 10)
    seal(d)
    bow = "M0-330C-150-450-190-290 0-330C190-290 150-450 0-330L-80-240M0-330L80-240"
    d.line(bow, GOLD[3], 30).line(bow, GOLD[0], 20).piece(oval(0, -330, 28), GOLD, -28, 28)


def cake():
    d = Drawing(780, 780)
    face(d)
    d.save("cake")
    d = Drawing(840, 840)
    parcel(d)
    d.save("parcel")
    d = Drawing(620, 560).piece("M-296-256Q0-276 296-256Q306 0 296 170L200 266Q0 274-296 256Q-306 0-296-256Z", PAPER, -296, 296)
    d.line(box(0, 0, 530, 460, 16), RED[1], 6, 0.6)
    at(d, 0, 0, 0, 0.8, seal).piece("M296 170Q240 180 204 170Q214 220 200 266Z", PAPER[::-1][1:] + PAPER[3:], 200, 296).save("paper")

    def stand(d):
        d.piece("M-250 400Q-200 300-290 230L-240 210Q-150 330 0 330T240 210L290 230Q200 300 250 400Z", RED, -290, 290)
        d.piece(box(0, 410, 620, 56, 20), RED, -310, 310).line("M-270 410H270", GOLD[0], 8)
    d = Drawing(840, 900)
    at(d, 0, -50, 0, 0.94, parcel)
    stand(d)
    d.save("gift")
    d = Drawing(1600, 560).piece("M-620-200H620L720 250H-720Z", ("#c9a56e", "#d9b984", "#b8935e", "#8a6a44"), -720, 720, 6)
    d.line("".join(f"M{x}-194L{x * 1.16:.0f} 244" for x in range(-600, 601, 30)), "#a5804e", 4, 0.6)
    d.line("M-630-160H630M-708 200H708", RED[2], 14)
    for x, count in ((-430, 4), (440, 3)):
        d.fill(oval(x + 8, 96, 170, 56), "#301818", 0.25)
        for i in range(count):
            at(d, x, 44 - i * 50, 0, 1, lambda d: drum(d, 0, 150, 50, 38, PAPER))
        top = 94 - count * 50
        d.line(f"M{x} {top - 46}V126", RED[0], 14).fill(oval(x, top, 76, 26), RED[0]).fill(oval(x, top, 50, 16), PAPER[1])
    d.save("stock")

    d = Drawing(1600, 800)
    for x, y, tones, tail in ((-440, -90, GOLD, "q150 60 60 190t130 170"), (450, 130, CANE, "q-170-30-70-200t-30-200")):
        d.line(f"M{x} {y}{tail}", tones[3], 20).line(f"M{x} {y}{tail}", tones[0], 13)
        d.fill(oval(x + 8, y + 12, 104), "#501810", 0.25).piece(oval(x, y, 100), tones, x - 100, x + 100, 5)
        d.line("".join(oval(x, y, r) for r in (46, 64, 82)), tones[2], 5).fill(oval(x, y, 26), BARK[2])
    for x, y, angle in ((-470, 230, 30), (-400, 280, 100), (480, -190, -40), (60, 60, 70), (-90, -70, -30), (130, 250, 10)):
        leaf(d, x, y, angle, 100, TIPS)
    d.save("twine")

    d = Drawing(1000, 840)
    at(d, 170, 70, 0, 0.85, face)
    at(d, -110, -10, -10, 0.96, parcel).save("icon")


tree()
hearth()
press()
cake()
