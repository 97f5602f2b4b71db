#!/usr/bin/env python3
"""Draws the pastel mooncakes, their boxes and the moonlit night. 100 units are one of the level."""
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import STEEL, WOOD, box, oval
from tools.soft import Soft, around, frill

Soft.folder = Path(__file__).parent
DOUGH = ("#fbeed2", "#fffaf0", "#edd5a8", "#c9a875")
ROSE = ("#f9b9cc", "#fee3ec", "#ee93b1", "#c96a8c")
MINT = ("#b2e0b0", "#e2f6dc", "#88c58f", "#5a9c68")
LILAC = ("#cbb8f0", "#ece3fd", "#ab92df", "#7f66b8")
SKY = ("#a9d8f2", "#dcf1fc", "#80bce2", "#5590ba")
BUTTER = ("#fbe394", "#fff6cf", "#efc863", "#bf9738")
PEACH = ("#fcc7a1", "#ffe8d6", "#f2a676", "#c67a4a")
JADE = ("#4fb096", "#8fd9c0", "#338d7a", "#226b5e")
NIGHT = ("#4a4f96", "#6a70b8", "#363a78", "#282b5c")
MOON = ("#fff2bd", "#fffdf0", "#f8dd8e", "#e5c067")
PEARL = ("#fbf8ff", "#ffffff", "#e4dcf3", "#b3a6d0")
FLAVOURS = (ROSE, MINT, LILAC)
SHADOW = "#2a2550"


# ---- Emblems, about 200 across, in one colour with details in another


def rabbit(d, color, detail):
    d.fill(oval(18, 36, 66, 50), color).fill(oval(-44, -6, 40, 35), color).fill(oval(86, 50, 18), color)
    d.line("M-44-30Q-44-70-26-90M-28-26Q-10-58 14-68M-46 74H0", color, 25).fill(oval(-56, -10, 6), detail)
    d.line("M50 66Q20 60 24 32", detail, 6)


def flower(d, color, detail):
    d.blossom(0, 0, 92, color, detail, 6).line("".join(f"M{x // 2} {y // 2}L{x} {y}" for x, y in around(0, 0, 68, 68, 6)), detail, 6)


def crescent(d, color, detail):
    d.fill("M20-90A90 90 0 1 0 86 36A72 72 0 0 1 20-90Z", color).fill(oval(-48, 20, 10) + oval(-12, 58, 7), detail)


def cloud(d, color, detail):
    for x, y, r in ((-56, 18, 40), (0, -14, 54), (56, 18, 40), (0, 22, 36)):
        d.fill(oval(x, y, r), color)
    d.line("M-30 26Q-30-16 4-14Q28-8 18 14Q8 24-2 14", detail, 7)


def star(d, color, detail):
    points = zip(around(0, 4, 84, 84, 5), around(0, 4, 42, 42, 5, -0.15))
    path = "M" + "L".join("{} {}L{} {}".format(*tip, *dent) for tip, dent in points) + "Z"
    d.line(path, color, 18).fill(path, color).fill(oval(0, 4, 12), detail)


def lantern(d, color, detail):
    d.fill(oval(0, -6, 76, 60), color).line("M-24-70H24M-24 58H24M0 60V92M0-70V-90", color, 16)
    d.line(oval(0, -6, 42, 52) + "M0-56V44", detail, 6)


BOXES = ((ROSE, rabbit), (SKY, cloud), (MINT, flower), (LILAC, crescent), (PEACH, lantern), (BUTTER, star))


# ---- Cakes


def cake(d, material, emblem):
    d.dome(frill(0, 10, 150, 150, 14, 1.2), (material[2],) * 3 + material[3:], 0, 0, 160, 7)
    d.dome(frill(0, -4, 148, 146, 14, 1.2), material, 0, 0, 170, 0)
    d.line("".join(f"M{x * 0.86:.0f} {y * 0.86 - 4:.0f}L{x} {y - 4}" for x, y in around(0, 0, 146, 144, 14)), material[2], 6)
    d.line(oval(2, -1, 116), material[1], 8).fill(oval(0, -4, 114), material[2], 0.75)
    d.put(lambda d: emblem(d, material[3], material[3]), 3, 1, 0.95).put(lambda d: emblem(d, material[1], material[2]), 0, -5, 0.95)


def standing_cake(d, material, emblem):
    """From the front and a little above."""
    d.fill(oval(8, 84, 176, 76), SHADOW, 0.18).piece("M-162 0V62C-162 176 162 176 162 62V0Z", material, -200, 150)
    d.line("".join(f"M{x} {y}v58" for x, y in around(0, 4, 152, 84, 14) if y > 0), material[3], 6, 0.5)
    d.put(lambda d: cake(d, material, emblem), scale=(1, 0.6))


def cakes():
    for emblem in (flower, rabbit):
        Soft(360, 360, food=ROSE).put(lambda d: cake(d, ROSE, emblem)).save(f"cake-{emblem.__name__}")
    d = Soft(360, 360).dome(frill(0, 0, 160, 158, 7, 1.14), DOUGH, 0, 0, 170).fill(oval(0, 0, 88), DOUGH[2])
    d.fill(oval(6, 8, 78), DOUGH[0]).gleam("M-128-40Q-110-100-56-124", 10).save("wrapper")
    for number, pleats in enumerate((5, 6, 7), 1):
        d = Soft(360, 360, food=ROSE).ball(0, 0, 146, 142, ROSE)
        d.line("".join(f"M0 0Q{x * 0.5 - y * 0.3:.0f} {y * 0.5 + x * 0.3:.0f} {x} {y}" for x, y in around(0, 0, 84, 84, pleats)), ROSE[2], 8)
        d.ball(0, 0, 20, 20, ROSE, 4).gleam("M-116-30Q-104-88-50-112", 11).save(f"wrapped-{number}")
    d = Soft(220, 220, food=ROSE).dome(frill(0, 0, 92, 90, 9, 1.12), ROSE, 0, 0, 96, 7)
    d.line("M20 30l16-8M-30 36l12 6M36-24l8 12M-4-4l12-4", ROSE[3], 7, 0.5).gleam("M-62-16Q-54-50-22-62", 11).save("filling")

    for name, toasted in (("tray-raw", False), ("tray-baked", True)):
        d = Soft(1200, 620).piece("M-500-110H500L590 240Q596 280 550 280H-550Q-596 280-590 240Z", STEEL, -600, 600, 10)
        d.fill("M-476-84H476L552 240H-552Z", PEARL[0])
        for i in range(6):
            material = FLAVOURS[i % 3]
            if toasted:
                material = (material[0], "#fff3cf", material[2], "#c98f4a")
            d.put(lambda d: standing_cake(d, material, (flower, rabbit)[i % 2]), (i % 3 - 1) * (325, 365)[i // 3],
                  (-130, 80)[i // 3], (1, 1.15) if toasted else 0.88)
        d.save(name)


def dough():
    d = Soft(800, 800).dome(frill(0, 0, 320, 300, 6, 1.17), DOUGH, 0, 0, 340, 9)
    d.line("M-60-120Q40-170 140-90M60 150Q160 120 200 30M-170 90Q-130 150-60 160", DOUGH[2], 12).gleam("M-250-50Q-220-180-100-230", 20).save("dough")
    d = Soft(800, 1100).dome("M-300-470Q0-500 300-468Q384-450 380-300Q396 0 378 320Q380 460 280 472Q0 500-290 474Q-384 460-380 300"
                             "Q-396 0-378-320Q-380-460-300-470Z", DOUGH, 0, 0, 560, 9)
    d.line("M-260-260Q0-290 200-262M-160-20Q60-44 280-16M-270 230Q-40 204 180 236", DOUGH[2], 9, 0.7).gleam("M-330-200Q-340-400-220-424", 14).save("sheet")
    # Rolled by hand: uneven, creased, and dusted with flour.
    flour = random.Random(4)
    d = Soft(460, 1440).piece("M-150-706Q0-726 150-704Q222-690 210-600Q196-420 214-240Q226-60 208 120Q194 300 214 470Q224 690 140 704"
                              "Q0 724-150 706Q-226 690-212 560Q-196 400-214 220Q-226 40-208-140Q-194-320-214-480Q-226-690-150-706Z",
                              DOUGH, -330, 300, 9)
    for y in range(-590, 600, 118):
        d.line(f"M{flour.randint(-170, -110)} {y}Q{flour.randint(-30, 30)} {y + flour.randint(18, 44)} {flour.randint(90, 170)} {y - 12}",
               DOUGH[2], 8, 0.7)
    for _ in range(70):
        d.fill(oval(flour.randint(-180, 180), flour.randint(-670, 670), flour.randint(4, 11)), "#ffffff", 0.85)
    d.save("roll")
    d = Soft(460, 240).piece("M-150-92Q0-112 160-90Q224-70 212 4Q220 84 140 94Q0 112-150 92Q-222 80-212-4Q-220-80-150-92Z", DOUGH, -330, 300, 9)
    d.line("M-130-20Q-20 24 120-26M-60 52Q20 66 90 44", DOUGH[2], 8, 0.7)
    for _ in range(12):
        d.fill(oval(flour.randint(-170, 170), flour.randint(-70, 70), flour.randint(4, 11)), "#ffffff", 0.85)
    d.save("slice")
    d = Soft(640, 260).line("M-260 0C-240-110 250-110 260-6S-170 100-180 6S140-56 150 0S-50 44-60 4", "#fff6d6", 16, 0.9).save("swirl")


def tools():
    def scraper(d):
        d.piece("M-130-30H130V100Q130 130 100 130H-100Q-130 130-130 100Z", STEEL, -130, 130, 8).fill(box(0, 114, 240, 22, 10), STEEL[1])
        d.piece(box(0, -70, 300, 100, 46), ROSE, -150, 150, 8).gleam("M-110-92H40", 10)
    for name, angle, way in (("right", -90, "M-26-40L20 0L-26 40"), ("left", 90, "M26-40L-20 0L26 40"), ("down", 0, "M-40-26L0 20L40-26")):
        d = Soft(340, 340).put(scraper, angle=angle)
        d.put(lambda d: d.line(way, JADE[0], 18), -angle * 0.55, 0 if angle else 50).save(f"cutter-{name}")

    def paddle(d):
        d.dome("M120-54H380Q440-54 440 0T380 54H120Z", WOOD, 260, 0, 200, 8).dome(box(350, 0, 190, 112, 54), JADE, 350, 0, 100, 8)
        d.fill(oval(396, 0, 16), JADE[3]).ball(0, 0, 176, 172, WOOD, 8)

    def hollow(d):
        paddle(d)
        d.put(lambda d: cake(d, (WOOD[2], WOOD[0], "#b0733a", WOOD[3]), flower), scale=0.84)

    def back(d):
        paddle(d)
        d.line(oval(0, 0, 136), WOOD[2], 7).put(lambda d: flower(d, JADE[0], JADE[1])).gleam("M-150-30Q-134-110-60-142", 10, 0.5)
    Soft(900, 900).put(hollow, -130).save("mould")
    Soft(900, 900).put(back, angle=50).save("mould-held")
    d = Soft(900, 900).line("".join(f"M{x * 0.86:.0f} {y * 0.86:.0f}L{x} {y}" for x, y in around(0, 0, 240, 240, 10)), "#ffffff", 14)
    d.put(back, angle=50, scale=0.96).save("mould-pressed")


# ---- Boxes


def small_lid(d, material, emblem):
    d.dome(box(0, -6, 400, 390, 56), material, 0, 0, 260, 7).line(box(0, -6, 350, 340, 36), "#ffffff", 6, 0.8)
    d.fill(oval(0, -6, 132), material[3], 0.75).put(lambda d: emblem(d, "#fffaf0", material[3]), 0, -6, 1.05)


def big_lid(d):
    d.fill(box(0, 14, 1500, 1040, 80), JADE[3]).dome(box(0, -8, 1500, 1030, 80), JADE, 0, 0, 900, 10).line(box(0, -8, 1400, 930, 50), MOON[0], 9)
    d.fill(oval(0, -8, 390), "#ffffff", 0.18).ball(0, -8, 330, 330, MOON).put(lambda d: rabbit(d, JADE[0], MOON[0]), -10, -10, 2.1)
    for x, y, scale in ((-380, 190, 1.7), (400, -190, 1.5), (330, 270, 1)):
        d.put(lambda d: cloud(d, "#ffffff", SKY[0]), x, y, scale)
    for x, y in ((-560, -320), (-450, -230), (-590, -190), (580, 330), (600, 190)):
        d.blossom(x, y, 52, ROSE[0], MOON[0])


def boxes():
    for number, (material, emblem) in enumerate(BOXES, 1):
        d = Soft(430, 430).dome(box(0, 8, 400, 400, 56), material, 0, 0, 260, 8).fill(box(0, 4, 340, 336, 34), material[3], 0.6)
        d.dome(frill(2, 8, 146, 146, 20, 1.12), PEARL, 0, 0, 150, 0).line(oval(2, 8, 108), PEARL[2], 7).save(f"box-{number}")
        Soft(430, 430).put(lambda d: small_lid(d, material, emblem)).save(f"lid-{number}")
        d = Soft(450, 450).fill(box(0, 0, 440, 440, 60), JADE[3]).fill(box(4, 8, 420, 416, 54), JADE[2])
        d.fill(oval(0, 0, 140), material[0], 0.4).put(lambda d: emblem(d, material[1], JADE[2]), scale=1.05).save(f"slot-{number}")
    d = Soft(1520, 1080).fill(box(0, 14, 1490, 1030, 80), JADE[3]).dome(box(0, -4, 1490, 1020, 80), JADE, 0, 0, 900, 10)
    d.line(box(0, -4, 1440, 972, 60), MOON[0], 7).save("gift-box")
    Soft(1520, 1080).put(big_lid).save("gift-lid")
    corners = "".join(f"M{x * 580} {y * 545}H{x * 690}Q{x * 780} {y * 545} {x * 780} {y * 455}V{y * 345}" for x in (-1, 1) for y in (-1, 1))
    sight = corners + "M-120 0H-50M50 0H120M0-120V-50M0 50V120"
    Soft(1640, 1180).line(sight, NIGHT[2], 40).line(sight, "#ffffff", 22).save("sight")

    d = Soft(1300, 760).fill(oval(10, 130, 630, 240), SHADOW, 0.25).ball(0, 110, 630, 250, JADE, 8).ball(0, 86, 630, 246, JADE, 8)
    d.line(oval(0, 86, 590, 220), MOON[0], 7).save("platter")
    for i, (material, emblem) in enumerate(((ROSE, rabbit), (MINT, flower), (LILAC, flower)), 1):
        Soft(400, 340).put(lambda d: standing_cake(d, material, emblem)).save(f"served-{i}")
    d = Soft(900, 860).ball(0, 0, 420, 420, NIGHT, 0).ball(70, -150, 220, 220, MOON, 0).put(lambda d: cloud(d, "#ffffff", SKY[0]), -190, -130, 1.3)
    for x, y, material, emblem in ((-230, 110, MINT, flower), (230, 110, LILAC, flower), (0, 220, ROSE, rabbit)):
        d.put(lambda d: standing_cake(d, material, emblem), x, y, 1.25)
    d.save("icon")


# ---- Places


def moon(d):
    d.fill(oval(0, 0, 390), MOON[0], 0.1).fill(oval(0, 0, 330), MOON[0], 0.16).ball(0, 0, 270, 270, MOON, 0)
    d.put(lambda d: rabbit(d, "#f5dc94", MOON[0]), 20, -20, 1.4).fill(oval(-170, 60, 26) + oval(150, -140, 20) + oval(-90, -190, 16), "#f5dc94")
    d.put(lambda d: cloud(d, LILAC[0], LILAC[1]), -250, 170, 1.3).put(lambda d: cloud(d, LILAC[1], LILAC[0]), 280, 110, 0.9)


def sprig(d):
    d.line("M-200 40Q0-30 200 0", "#7a5a48", 12)
    for x, y, angle in ((-130, -26, 50), (-50, 46, -40), (40, -56, 120), (130, 36, 30), (230, -6, 0)):
        d.put(lambda d: d.dome("M-66 0Q0-50 66 0Q0 50-66 0Z", JADE, 0, 0, 60, 4), x, y, angle=angle)
    for x, y in ((-90, 10), (-10, -8), (20, 22), (90, -16), (-170, 44)):
        d.blossom(x, y, 28, BUTTER[0], "#f2a03c", 4)


def places():
    Soft(800, 800).put(moon).save("moon")
    Soft(620, 260).put(sprig).save("sprig")
    d = Soft(600, 600)
    for x, y in ((-150, -150), (150, 150)):
        d.put(lambda d: d.line("M-80 30H70Q110 0 66-20Q50-70 0-50Q-40-60-44-16Q-100-14-80 30M-10 6Q-6-20 18-10", "#ffffff", 8), x, y)
    d.blossom(150, -150, 20, "#ffffff", "#ffffff", 4).blossom(-150, 150, 20, "#ffffff", "#ffffff", 4).save("clouds")

    chance = random.Random(4)
    d = Soft(1300, 1840).fill(box(8, 22, 1270, 1790, 120), SHADOW, 0.25).dome(box(0, 0, 1270, 1790, 120), NIGHT, 0, 0, 1100, 10)
    d.line(box(0, 0, 1200, 1720, 90), MOON[0], 6, 0.6)
    for _ in range(90):
        d.fill(oval(chance.randint(-560, 560), chance.randint(-820, 820), chance.randint(3, 9)), "#ffffff", 0.3)
    d.save("board")

    d = Soft(1600, 1100).fill(box(0, 0, 1580, 1080, 60), NIGHT[0]).line(box(0, 0, 1510, 1010, 36), MOON[0], 7, 0.6)
    for x, y in around(0, 0, 690, 440, 12, 0.04):
        d.put(lambda d: star(d, NIGHT[1], NIGHT[1]), x, y, 0.3)
    d.line(oval(0, -60, 300), NIGHT[1], 10).put(lambda d: rabbit(d, NIGHT[1], NIGHT[0]), 0, -60, 2)
    for x, y in ((-470, 60), (480, -170)):
        d.put(lambda d: cloud(d, NIGHT[1], NIGHT[0]), x, y, 1.4)
    d.save("mat")

    d = Soft(760, 760).ball(0, 0, 366, 366, JADE, 8).ball(0, 0, 326, 326, NIGHT, 8).put(moon, 0, -10, 0.72)
    d.save("window")


if __name__ == "__main__":
    for draw in (cakes, dough, tools, boxes, places):
        draw()
