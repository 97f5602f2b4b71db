#!/usr/bin/env python3
"""Draws the steaks, their vegetables and the finished plate."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from roast.draw import (CLOVE, CRUST, FAT, RAW, ROAST, SKIN, bits, blob, put, rosemary, sear, specks, strewn,
                        tomato)
from tools.draw import WHITE, WOOD, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
PEEL = ("#c99152", "#e3b678", "#a9713a", "#75481f")
FLESH = ("#fbe9a0", "#fff7cf", "#f0d272", "#bd9438")
GOLDEN = ("#f6bf45", "#ffe08a", "#e0952a", "#9c5a1c")
SPEAR = ("#7cc24f", "#b4e27f", "#56a03e", "#33702f")
SEARED = ("#5fa83c", "#98cf5c", "#428632", "#285a25")
CUT = "M-150-20C-156-90-90-128-14-124C50-122 78-96 120-76C172-48 168 30 124 70C84 106 20 102-30 104C-110 108-146 50-150-20Z"


def steak(d, cooked=True):
    meat, fat = (ROAST, CRUST) if cooked else (RAW, FAT)
    put(d, lambda d: d.piece(CUT, (meat[2], meat[0], meat[3], meat[3]), -160, 200), 0, 22)
    d.piece(CUT, fat, -150, 170, 6)
    put(d, lambda d: d.piece(CUT, meat, -160, 170, 0), -4, 5, 0, 0.89)
    if cooked:
        sear(d, -2, -6, 124, 90, 0.42, 12)
        specks(d, strewn(16, 110, 76, 2), "#2f160a", 2)
    else:
        d.line("M20-100Q-6-50 24-14T14 86M24-14Q70-10 122-36", FAT[0], 9)
        d.line("M-108-30q24-22 50-12t36-18M-100 24q26 12 44-4t44 8M-62 66q20-14 44-4M56 26q20 14 48-2M52-62q14 14 34 10"
               "M-58-42l8 24M48 62l22-8", FAT[0], 4.5, 0.75)
    d.gleam("M-116-42Q-100-84-50-94", 9, 0.45)


def potato(d):
    d.piece(blob(0, 0, 225, 160, 8, 8, 0.1), PEEL, -220, 230, 9).gleam("M-160-40Q-130-104-50-114", 16, 0.4)
    specks(d, strewn(26, 170, 110, 3), PEEL[3], 3, 0.35)
    d.line("M-90 20q12 10 24 0M50-60q12 10 24 0M96 50q12 10 24 0M-14 84q10 8 20 0", PEEL[3], 7, 0.8)


def wedges(d, material=GOLDEN):
    def wedge(d):
        d.piece("M-92 0Q0 104 92 0Q0-36-92 0Z", PEEL, -90, 90, 6).piece("M-88-2Q0 76 88-2Q0-44-88-2Z", material, -90, 90, 0)
        d.line("M-76-2Q0 14 76-2", material[3 if material is GOLDEN else 2], 5, 0.6).gleam("M-44-10L0-15", 6)
        if material is GOLDEN:
            specks(d, strewn(5, 50, 16, 1, 0, 8), "#3f7d38", 3)
    for x, y, angle in ((-54, -78, -24), (62, -60, 32), (-74, 0, 14), (70, 26, -22), (0, -22, -50), (-14, 66, 6)):
        put(d, wedge, x, y, angle)


def spears(d, material=SEARED, length=120):
    def spear(d):
        d.piece(box(0, 20, 34, length * 2, 12), material, -17, 17, 6).fill(oval(0, length + 12, 12, 6), "#e4f4bd")
        put(d, lambda d: d.piece("M0-60C32-24 28 8 0 22C-28 8-32-24 0-60Z", SEARED, -22, 22, 6)
            .line("M-14-18L0-4L14-18M-8-36L0-26L8-36", SEARED[3], 4), 0, 20 - length)
        for y in range(80 - length, length, 56):
            d.line(f"M-12 {y}l24-12", "#3d3a16", 8, 0.6) if material is SEARED else d.fill(f"M-9 {y}L0 {y - 20}L9 {y}Z", material[3], 0.6)
    for x, y, angle in ((-66, 8, -6), (66, 10, 7), (-22, -4, -2), (22, 2, 2)):
        put(d, spear, x, y, angle)


def garlic_butter(d):
    d.piece(oval(0, 10, 92, 78), GOLDEN, -90, 90, 6).piece(oval(0, -6, 90, 72), CLOVE, -200, 70, 5)
    bits(d, strewn(9, 56, 42, 2, 0, -6), 19, GOLDEN)
    specks(d, strewn(13, 70, 54, 7, 0, -6), "#4a9a48", 4)


def china(d):
    d.fill(oval(10, 20, 506), "#000000", 0.2).piece(oval(0, 0, 505), WHITE, -500, 700)
    d.line(oval(0, 0, 472), "#9c2f45", 26).line(oval(0, 0, 444), "#e2b452", 7)
    d.fill(oval(0, 0, 400), "#e9e6ea").fill(oval(8, 12, 388), "#fffdfa").gleam("M-440-170Q-380-320-240-404", 9)


def trimmings(d):
    d.piece("M-330 150C-280 330 60 390 290 230C100 310-150 290-240 130Q-300 80-330 150Z", ("#8c2a2c", "#b04a3a", "#6e1c24", "#55141c"), -330, 300, 4)
    d.gleam("M-296 160Q-250 260-130 298", 8, 0.4)
    for x, y in ((-340, -40), (352, -28)):
        put(d, tomato, x, y, x)


def mill(d):
    walnut = ("#8a5233", "#b97c50", "#6b3a24", "#46240f")
    d.piece(oval(0, -232, 24), YELLOW, -24, 24).piece(box(0, 218, 130, 44, 14), YELLOW, -65, 65)
    d.piece("M-56-70H56C30 20 60 90 84 170Q88 204 56 204H-56Q-88 204-84 170C-60 90-30 20-56-70Z", walnut, -85, 85)
    d.piece(oval(0, -150, 80, 70), walnut, -80, 80).piece(box(0, -78, 132, 30, 14), YELLOW, -66, 66)
    d.gleam("M-52-160Q-46-190-20-198", 10).gleam("M-26 0Q-34 90-56 160", 10, 0.4)
    d.piece(oval(6, 130, 42), WHITE, -42, 70, 4)
    for x, y in ((-10, 140), (22, 140), (6, 113)):
        d.fill(oval(x, y, 13), "#3a2420")


def pepper(d):
    specks(d, strewn(110, 330, 330, 4), "#2a1812", 3)


STEAKS = ((-185, 95, -62), (0, 135, -72), (185, 105, -82))


def dish(d, steaks=3):
    china(d)
    trimmings(d)
    put(d, wedges, -160, -205, 0, 1.1)
    put(d, spears, 165, -200, 62, 1.05)
    for x, y, angle in STEAKS[:steaks]:
        put(d, steak, x, y, angle, 1.05)
    if steaks > 1:
        put(d, garlic_butter, 0, 110, 0, 0.8)
    pepper(d)
    put(d, rosemary, 150, 290, 66, 0.7)


def main():
    put(Drawing(340, 290), lambda d: steak(d, False)).save("steak-raw")
    put(Drawing(340, 290), steak).save("steak")
    bits(Drawing(340, 290), strewn(15, 105, 72, 6), 15).save("steak-garlic")
    specks(specks(Drawing(340, 290), strewn(46, 122, 88, 9), "#ffffff", 3), strewn(17, 112, 80, 5), "#3a2420", 2).save("steak-salt")
    put(Drawing(480, 360), potato).save("potato")
    put(Drawing(340, 280), lambda d: wedges(d, FLESH)).save("wedges-raw")
    put(Drawing(340, 280), wedges).save("wedges")
    put(Drawing(560, 240), lambda d: spears(d, SPEAR, 220), angle=90).save("asparagus")
    put(Drawing(340, 220), lambda d: spears(d, SPEAR), angle=90).save("spears-raw")
    put(Drawing(340, 220), spears, angle=90).save("spears")
    put(Drawing(220, 190), garlic_butter).save("garlic-butter")
    d = Drawing(200, 200).piece(oval(0, 0, 92, 80), SKIN, -90, 90)
    d.piece(blob(0, 0, 42, 38, 2, 12, 0.4), CRUST, -40, 60, 4).save("garlic-root")

    d = Drawing(300, 220).piece(box(0, 14, 270, 170, 26), (YELLOW[2], YELLOW[0], YELLOW[2], YELLOW[3]), -135, 135)
    d.piece(box(0, -12, 270, 160, 26), ("#ffe680", "#fff6c4", "#ffd95e", YELLOW[3]), -135, 135, 4)
    d.line("M-40-50q14 36 0 76M0-50q14 36 0 76M40-50q14 36 0 76", YELLOW[2], 7, 0.7).gleam("M-108-20V-62H-70", 10).save("butter")
    d = Drawing(560, 560).fill(blob(0, 0, 268, 268, 4, 14, 0.06), "#f3b93c", 0.85).fill(blob(-8, -8, 215, 210, 6, 11), "#ffd966", 0.8)
    for x, y, turn in strewn(34, 235, 235, 8):
        d.line(oval(x, y, 5 + turn % 9), "#fff5cc", 4, 0.85)
    d.gleam("M-200-70Q-170-160-80-196", 13, 0.6).save("melted-butter")

    Drawing(120, 120).piece(oval(0, 0, 54), WHITE, -54, 80).save("timer")
    Drawing(120, 120).line(oval(0, 0, 32), "#ff8a3d", 22).save("timer-ring")
    d = Drawing(520, 600).piece(box(0, 0, 500, 580, 70), WOOD, -260, 300, 9).line(box(0, 0, 440, 520, 48), WOOD[2], 10)
    d.line("M-140-200Q-120-60-150 90M-20-140Q0 20-24 210M120-210Q140-80 116 60", WOOD[2], 4, 0.7).save("rest-board")

    put(Drawing(1060, 1060), china).save("plate")
    put(Drawing(1060, 1060), trimmings).save("trimmings")
    put(Drawing(1060, 1060), pepper).save("pepper")
    put(Drawing(200, 530), mill).save("mill")
    put(Drawing(1060, 1060), dish).save("icon")
    for left in (1, 2, 3):
        Drawing(1060, 760).group("scale(1 0.68)", lambda d: dish(d, left)).save(f"dish-{left}")

    top = "M-900-470C-700-770 700-770 900-470V700H-900Z"
    d = Drawing(1800, 1400).piece(top, ("#9c2f45", "#b8475a", "#7e2238", "#641a2e"), -900, 900, 0)
    d.line("M-900-430C-700-730 700-730 900-430", "#e2b452", 8).line("M-900 60Q0 260 900 60M-900 90Q0 290 900 90", "#e2b452", 7).save("table")

    d = Drawing(200, 560).piece("M-84 250Q0 190 84 250Q0 286-84 250ZM-14 130H14V226H-14Z", YELLOW, -80, 80)
    d.piece(box(0, 0, 60, 260, 12), CLOVE, -30, 30).piece(box(0, 130, 110, 28, 12), YELLOW, -55, 55)
    d.fill(oval(0, -180, 90), "#ffe9a0", 0.25).piece("M0-236C44-176 32-136 0-136S-44-176 0-236Z", YELLOW, -30, 30, 0).save("candle")


main()
