#!/usr/bin/env python3
"""Draws the car, the level's own tools, the floor's things and the litter. 100 units are one of the level."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, STEEL, TEAL, WHITE, YELLOW, Drawing, box, oval, slab
from tools.grime import lather

Drawing.folder = Path(__file__).parent
PAINT = ("#ffc933", "#ffe48c", "#eba31f", "#b87514")
GLASS = ("#58b4e6", "#9bdcf8", "#3a8cc9", "#2f5478")
RUBBER = ("#4a4462", "#6b6488", "#37314d", "#2a2440")


def disc(d, x, y, r, material, edge=5):
    return d.piece(oval(x, y, r), material, x - r, x + r, edge)


def car_from_above():
    """Mud and suds follow this outline."""
    d = Drawing(538, 740)
    for side in (-1, 1):
        for y in (-194, 208):
            slab(d, side * 230, y, 56, 116, 22, RUBBER)
        d.piece(oval(side * 236, -90, 29, 20), PAINT, side * 236 - 29, side * 236 + 29, 5)
    d.piece("M-94-350H94C181-350 226-308 228-230V240C226 314 182 350 103 350H-103C-182 350-226 314-228 240V-230"
            "C-226-308-181-350-94-350Z", PAINT, -228, 228, 6)
    for x in (-30, 30):
        d.fill(f"M{x - 19}-350h38V350h-38Z", "#fffaf0")
    for side in (-1, 1):
        d.line(f"M{side * 104}-286Q{side * 138}-230 {side * 140}-186", PAINT[2], 5)
        disc(disc(d, side * 156, -286, 35, STEEL), side * 156, -286, 25, WHITE, 0)
        slab(d, side * 150, 308, 80, 26, 13, CORAL, 4)
        d.piece(f"M{side * 204}-72L{side * 172}-22V150L{side * 204} 190Z", GLASS, -260, 260, 6)
        d.line(f"M{side * 168} 60H{side * 208}", PAINT[0], 12)
    d.piece("M-187-108C-171-166-129-180 0-180S171-166 187-108L159-48C117-64 70-68 0-68S-117-64-159-48Z", GLASS, -187, 187)
    d.fill("M-116-165L-58-177-96-62-140-54ZM-30-179H-4L-44-67H-70Z", "#ffffff", 0.45)
    d.line("M-110-176l76 30M20-180l76 30", RUBBER[2], 6)
    d.piece("M-159 182C-117 196-58 200 0 200S117 196 159 182L182 230C140 254 82 260 0 260S-140 254-182 230Z", GLASS, -182, 182)
    d.fill("M-100 196L-66 199-92 254-132 246Z", "#ffffff", 0.45)
    slab(d, 0, 66, 304, 220, 50, PAINT, 4).fill("M-49-44h38V176h-38ZM11-44h38V176H11Z", "#fffaf0")
    slab(d, 0, 42, 190, 110, 26, GLASS, 6).fill("M-56-11H-22L-50 95H-80Z", "#ffffff", 0.4)
    d.gleam("M-208-130V-226Q-206-250-198-262M-134 110V10Q-132-24-104-28M-212 220v30q4 26 16 40", 9).save("car")


# What foam leaves open, so that a car is seen under it: x, y, half width and height.
WINDOWS = ((0, -114, 176, 62), (0, 42, 88, 50), (0, 220, 166, 34), (-156, -286, 30, 30), (156, -286, 30, 30),
           (-194, 50, 16, 104), (194, 50, 16, 104), (-150, 308, 36, 10), (150, 308, 36, 10))
BELOW = ((0, -236, 92, 48), (-108, -6, 44, 92), (108, 60, 30, 104), (0, 222, 110, 26), (10, 40, 22, 110),
         (-216, 10, 10, 96), (216, 10, 10, 96))


# Inside, the seats' backs.
SEATS = tuple((x, y, 50, 40) for x in (-117, 117) for y in (-58, 158))


def foam(name, windows, size=(538.2, 820), area=(206, 322), **colors):
    """Both layers lie on the same places."""
    chance, places = random.Random(3), []
    for row, y in enumerate(range(-area[1], area[1] + 18, 40)):
        for x in range(-area[0] + row % 2 * 20, area[0] + 10, 40):
            u, v = x + chance.randint(-7, 7), y + chance.randint(-7, 7)
            room = min(math.hypot(max(abs(u - a) - w, 0), max(abs(v - b) - h, 0)) for a, b, w, h in windows)
            if room > 10 and not (abs(u) > 180 and abs(v) > 296):
                places.append((u, v, min(36, room + 6)))
    lather(Drawing(*size), places, 3, **colors).save(name)


def car_from_the_front():
    d = Drawing(700, 540)
    for side in (-1, 1):
        slab(d, side * 214, 190, 112, 150, 36, RUBBER)
        d.piece(oval(side * 298, -60, 44, 30), PAINT, side * 298 - 44, side * 298 + 44, 6)
    d.piece("M-256-30L-212-196Q-196-256-130-256H130Q196-256 212-196L256-30Z", PAINT, -256, 256)
    d.fill("M-49-256h38v50h-38ZM11-256h38v50H11Z", "#fffaf0")
    d.piece("M-218-50L-184-182Q-176-218-134-218H134Q176-218 184-182L218-50Z", GLASS, -218, 218)
    d.fill("M-112-216H-44L-108-52H-176ZM-18-216H8L-56-52H-82Z", "#ffffff", 0.45)
    d.line("M-120-54l84-34M30-54l84-34", RUBBER[2], 7)
    d.piece("M-300 60C-300-14-250-52-170-52H170C250-52 300-14 300 60V150Q300 196 250 196H-250Q-300 196-300 150Z",
            PAINT, -300, 300)
    d.fill("M-49-50h38L-13 90H-63ZM11-50h38L63 90H13Z", "#fffaf0").gleam("M-276 30Q-262-24-180-30H-110", 11)
    slab(d, 0, 108, 230, 70, 32, RUBBER).line("M-86 94H86M-92 110H92M-80 126H80", STEEL[2], 5)
    for side in (-1, 1):
        disc(disc(d, side * 204, 62, 58, STEEL, 6), side * 204, 62, 44, CREAM, 4).fill(oval(side * 204 - 12, 48, 17), "#ffffff")
        slab(d, side * 222, 142, 56, 20, 10, CORAL, 4)
    slab(d, 0, 186, 640, 50, 25, STEEL, 6).gleam("M-290 176H-120", 7)
    slab(d, 0, 188, 140, 54, 10, WHITE).fill("M0 206C-40 180-16 160 0 178C16 160 40 180 0 206Z", CORAL[0])
    d.save("car-front")


def pistol(d, material):
    d.line("M-14 70C-70 70-62 130 0 128", material[3], 14).line("M-14 70C-70 70-62 130 0 128", material[0], 7)
    d.piece("M-22 50H30L42 138Q42 156 22 156H0Q-16 156-16 138Z", RUBBER, -22, 42, 5)
    d.line("M2 98h24M4 116h24M6 134h24", RUBBER[1], 5)
    slab(d, 0, 24, 84, 112, 30, material, 6).gleam("M-26 44V0", 7)


def tools():
    d = Drawing(130, 320)
    slab(d, 0, -76, 24, 110, 6, STEEL).piece("M-17-112L-30-148Q0-160 30-148L17-112Z", CORAL, -30, 30, 5)
    slab(d, 0, -36, 46, 22, 8, CORAL)
    pistol(d, BLUE)
    d.fill("M4 0C10 12 19 20 19 30a15 15 0 0 1-30 0C-11 20-2 12 4 0Z", "#ffffff").save("washer")

    d = Drawing(130, 320, body=PINK)
    slab(d, 0, -92, 30, 44, 8, STEEL)
    pistol(d, PINK)
    # A bottle of soap, and foam at its nozzle: nobody shall take it for a vacuum cleaner.
    slab(d, 0, -44, 112, 76, 34, WHITE).piece("M-50-48Q-24-60 0-48T50-48V-38Q48-12 20-12H-20Q-48-12-50-38Z", PINK, -50, 50, 0)
    d.fill(oval(-20, -28, 8) + oval(12, -34, 6), "#ffffff", 0.85)
    puff = ((-30, -124, 20), (32, -122, 19), (-12, -138, 19), (16, -138, 17), (0, -116, 21))
    for grown, color in ((4, PINK[3]), (0, "#ffffff")):
        for x, y, r in puff:
            d.fill(oval(x, y, r + grown), color)
    d.fill(oval(-26, -120, 8) + oval(24, -128, 6) + oval(2, -112, 6), PINK[1])
    d.fill(oval(4, 24, 15) + oval(-17, 50, 8) + oval(13, 56, 10), "#ffffff", 0.85).save("foamer")

    d = Drawing(190, 320)
    # A ribbed hose from the nozzle's neck into the body.
    hose = "M0-84C-30-60 30-10 0 24"
    d.line(hose, RUBBER[3], 44).line(hose, RUBBER[1], 34)
    for i in range(1, 10):
        t = i / 10
        x, y = 90 * t * (1 - t) * (2 * t - 1), -84 * (1 - t) ** 3 - 180 * t * (1 - t) ** 2 - 30 * t * t * (1 - t) + 24 * t ** 3
        d.line(f"M{x - 14:.0f} {y - 2:.0f}Q{x:.0f} {y + 5:.0f} {x + 14:.0f} {y - 2:.0f}", "#a39cc4", 4)
    d.piece("M-86-136Q-86-154-66-154H66Q86-154 86-136C86-100 34-108 22-80H-22C-34-108-86-100-86-136Z", TEAL, -86, 86, 5)
    slab(d.gleam("M-66-138H-10", 7), 0, -82, 56, 18, 7, STEEL, 4)
    for side in (-1, 1):
        slab(d, side * 66, 112, 30, 64, 12, RUBBER)
    slab(d, 0, 84, 128, 140, 58, CORAL, 6).gleam("M-48 84Q-48 44-24 32", 8)
    slab(d, 0, 16, 60, 20, 8, STEEL, 4)
    disc(d, 0, 70, 32, GLASS).fill(oval(-10, 72, 7) + oval(10, 58, 5) + oval(12, 82, 6), "#8a5a34", 0.8)
    d.line("M-26 120H26M-18 134H18", CORAL[3], 6).save("vacuum")

    d = Drawing(150, 130).fill("M-20 62L-68-24Q0-84 68-24L20 62Z", "#d9f3ff", 0.7)
    d.line("M-14 58L-48-22M-5 58L-17-42M5 58L17-42M14 58L48-22", "#ffffff", 6, 0.9)
    d.fill(oval(-62, -40, 8) + oval(-26, -56, 7) + oval(24, -57, 6) + oval(60, -42, 9), "#ffffff", 0.9).save("water")


def scenery():
    d = disc(disc(Drawing(140, 140), 0, 0, 64, STEEL), 0, 0, 52, STEEL, 3)
    d.line("M-30-24v48M-10-38v76M10-38v76M30-24v48", STEEL[3], 9).save("drain")
    d = Drawing(420, 300)
    for coil in (oval(0, 0, 130, 116), oval(6, 2, 100, 88), "M-130 0C-130 130 60 160 190 96"):
        d.line(coil, "#5f9fb5", 26).line(coil, "#8cc6d8", 17)
    d.line("M178 102l18-9", STEEL[3], 28).line("M178 102l18-9", STEEL[0], 19).save("hose")


def bin_from_above():
    d = Drawing(280, 280).fill(oval(0, 0, 124), "#1d5f48").fill(oval(10, 12, 92), "#27775a").fill(oval(14, 18, 64), "#2f8f6b")
    for turn in (0, 120, 240):
        d.group(f"translate(14 18) rotate({turn})", lambda d: d.line("M-28-20Q-6-46 22-28m-4-15l6 16-17 3", "#a5f0d2", 7))
    d.save("bin-back")
    d = Drawing(280, 280).piece(oval(0, 0, 134) + oval(0, 0, 108), GREEN, -134, 134, 6)
    d.gleam("M-116-34A121 121 0 0 1-40-114", 8).save("bin-front")


def litter():
    d = Drawing(130, 130).piece("M-30-50H30L34-12 24 4 34 20 30 50H-30L-34 16-22-2-34-18Z", YELLOW, -34, 34, 5)
    slab(slab(d, 0, -52, 58, 14, 6, STEEL), 0, 52, 58, 14, 6, STEEL).piece(oval(0, 0, 16), GREEN, -16, 16, 4).save("can")
    d = Drawing(130, 130).line("M4-36L10-56 30-60", CORAL[2], 8).piece("M-36-28H36L26 60H-26Z", WHITE, -36, 36, 5)
    slab(d.piece("M-33 0H33L29 34H-29Z", TEAL, -33, 33, 0), 0, -30, 84, 16, 7, WHITE).save("cup")
    d = Drawing(130, 130).piece("M-48-16L-30-44 0-42 22-52 46-26 42 0 52 22 24 46-4 42-28 50-46 24-40 6Z", WHITE, -48, 52, 5)
    d.line("M-30-44L-12-12-40 6M-12-12L18-20 22-52M18-20L14 14 52 22M14 14L-14 18-28 50M-14 18L-12-12", STEEL[2], 4).save("paper")
    d = Drawing(130, 130).line("M0-44Q0-58 10-60", "#7a5230", 7).piece("M-32-26Q-2 4-32 32H32Q2 4 32-26Z", CREAM, -32, 32, 5)
    d.piece("M-40-22C-40-56 40-56 40-22Q0-32-40-22ZM-40 30Q0 38 40 30C36 68-36 68-40 30Z", GREEN, -40, 40, 5)
    d.fill(oval(-5, 2, 3, 6) + oval(6, 6, 3, 6), "#7a5230").save("core")
    d = Drawing(130, 130).piece("M-26 0L-60-26-54 0-60 26ZM26 0L60-26 54 0 60 26Z", YELLOW, -60, 60, 5)
    d.piece(oval(0, 0, 36, 28), PINK, -36, 36, 5).line("M-16-20Q-4 0-16 20M8-24Q22 0 8 24", "#ffffff", 7).save("wrapper")
    d = Drawing(130, 130).piece("M-16-56H34V16Q34 32 20 40L-20 58C-50 66-58 28-34 18L-16 8Z", BLUE, -50, 34, 5)
    slab(d.line("M-12-22H30M-12-4H30", "#ffffff", 7), 9, -48, 56, 22, 6, CORAL).save("sock")


for side, seen in (("", WINDOWS), ("low-", BELOW)):
    foam(f"{side}suds", seen, white="#ffc3dc", shade="#ff96c2", edge="#f277ab", bubbles=("#ff9cc6", "#ffe3ef", "#ffb0d2"))
    foam(f"{side}lather", seen)
INSIDE = {"size": (572, 624), "area": (228, 250)}
foam("foam", SEATS, **INSIDE, white="#b5eafd", shade="#74cdf0", edge="#52b0dc", bubbles=("#8fdcf8", "#e6f9ff", "#a6e4fa"))
foam("lather-inside", SEATS, **INSIDE)
for draw in (car_from_above, car_from_the_front, tools, scenery, bin_from_above, litter):
    draw()
