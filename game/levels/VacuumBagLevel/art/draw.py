#!/usr/bin/env python3
"""Draws the winter things, loose and sealed, their bags, the machine and the suitcase, all from above."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, GREEN, PINK, STEEL, TEAL, WHITE, WOOD, YELLOW, CREAM, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
BAG = (560, 620)
PLUM = ("#8f6ad0", "#bda2ee", "#7451b6", "#533689")
FILM = "#4590c8"


def mirrored(d, draw):
    draw(d)
    return d.group("scale(-1 1)", draw)


def jacket(d):
    def half(g):
        for x, y in ((-182, 96), (-180, 30), (-170, -36), (-148, -96)):
            slab(g, x, y, 92, 88, 40, CORAL)
        slab(g, -184, 150, 66, 30, 12, CREAM)
        for y in (160, 88, 16, -56, -116):
            slab(g, -72, y, 146, 90, 38, CORAL).gleam(f"M-116 {y + 2}h50", 10, 0.4)
    mirrored(d, half).piece(oval(0, -160, 100, 56), CORAL, -100, 100).fill(oval(0, -162, 62, 28), CORAL[3])
    for x, y in ((-84, -166), (84, -166), (-68, -138), (68, -138), (-36, -120), (36, -120), (0, -114)):
        d.piece(oval(x, y, 27), CREAM, x - 27, x + 27, 4)
    return slab(d.line("M0-86V200", YELLOW[0], 11), 0, -56, 22, 44, 9, YELLOW)


def sweater(d):
    d.piece("M-60-190Q-160-180-190-110Q-228-10-224 130H-150L-140 20V180H140V20L150 130H224Q228-10 190-110Q160-180 60-190Z",
            GREEN, -220, 220)
    d.fill("M-190-96H190L213-10H-213Z", CREAM[1]).line("M-180-38" + "l30-32 30 32" * 6, CORAL[0], 13)
    d.line("M-140 20V-6M140 20V-6", GREEN[3], 6)
    for x in range(-100, 101, 50):
        d.line("".join(f"M{x - 11} {y}l11 13 11-13" for y in (24, 64, 104, -140)), GREEN[1], 7)
    for x, y, width in ((0, 180, 290), (-187, 144, 82), (187, 144, 82), (0, -184, 150)):
        slab(d, x, y, width, 54, 20, GREEN)
        d.line("".join(f"M{x + k} {y - 15}v30" for k in range(-width // 2 + 20, width // 2 - 10, 21)), GREEN[2], 6)
    return d


def quilt(d):
    slab(d, 6, 26, 430, 370, 60, CREAM, 7)
    slab(d, 0, -10, 430, 390, 60, PLUM, 7)
    for row in range(3):
        for column in range(3):
            x, y, patch = column * 130 - 130, row * 118 - 128, (PINK, CREAM, PLUM, CREAM)[(row + column) % 4]
            slab(d, x, y, 122, 110, 34, patch, 4).gleam(f"M{x - 40} {y - 10}q0-24 26-26", 7, 0.5)
            d.fill(f"M{x} {y + 26}C{x - 58} {y - 14} {x - 14} {y - 40} {x} {y - 12}C{x + 14} {y - 40} {x + 58} {y - 14} {x} {y + 26}Z",
                   PINK[0] if patch is CREAM else patch[1])
    return d


def hat(d):
    d.piece("M-190 110C-200-190 200-190 190 110Z", YELLOW, -190, 190)
    d.line("".join(f"M{x * 0.3:g}-100Q{x} -50 {x} 100" for x in range(-140, 141, 56)), YELLOW[2], 8)
    d.line("M-166 20" + "l28-30 28 30" * 6, TEAL[0], 16)
    slab(d, 0, 146, 430, 124, 50, TEAL, 7).line("".join(f"M{x} 108v76" for x in range(-170, 171, 34)), TEAL[2], 10)
    for x, y in ((-42, -160), (42, -160), (-26, -124), (26, -124), (0, -184), (0, -152)):
        d.piece(oval(x, y, 38), TEAL, x - 38, x + 38, 0 if y == -152 else 5)
    return d


THINGS = {"jacket": jacket, "sweater": sweater, "quilt": quilt, "hat": hat}


def closure(d, y, width):
    slab(d, 0, y, width, 30, 10, BLUE).line(f"M{-width / 2 + 16} {y}h{width - 32}", "#ffffff", 5, 0.8)
    return slab(d, -width / 2 + 70, y, 60, 50, 14, YELLOW)


def sealed(d, thing):
    edge = "M-225-250Q-110-232 0-244T225-250Q208-120 220 0T222 250H-222Q-206 130-218 0T-225-250Z"
    d.fill(edge, "#d8effc", 0.93).line(edge, FILM, 7).group("translate(0 -18) scale(.82 .86)", thing)
    d.fill(edge, "#e6f6ff", 0.2)
    for creases in ("M-206-226l70 62-8 34M-212-90l56 14 22 30M-204 60l50-8M-200 200l66-54 34-4M-50-230l14 54",
                    "M206-226l-60 70-36 6M208-60l-58 20M204 90l-52-14-20-30M198 204l-56-48M70-232l-12 46M20 216l8-50"):
        d.line(creases, FILM, 9, 0.45).gleam(creases, 5, 0.95)
    return closure(d.fill("M-60-190h60L-170 110V10Z", "#ffffff", 0.25), 244, 456)


def bags():
    edge = "M-230-292Q0-312 230-292Q262-290 264-256Q282 0 262 290H-262Q-282 0-264-256Q-262-290-230-292Z"
    d = Drawing(*BAG).fill(edge, "#dff3ff", 0.5).line(edge, FILM, 9).line(box(0, -8, 492, 530, 30), "#ffffff", 7, 0.7)
    d.fill("M-200-262h110L-238-20V-200Z M-54-262h34L-238 100V44Z", "#ffffff", 0.3).gleam("M228 60Q230 170 190 220", 14)
    d.piece(oval(196, -220, 36), WHITE, 160, 232).piece(oval(196, -220, 19), BLUE, 177, 215, 4)
    closure(d, 280, 536).save("bag")
    # Laid over the bag's closure, which gapes for what is to be packed.
    lips = "M-262 272Q0 110 262 272Q0 350-262 272Z"
    d = Drawing(*BAG).fill(lips, "#2c5f8c", 0.92).fill("M-200 262Q0 160 200 262Q0 210-200 262Z", "#17395c", 0.55)
    d.line(lips, BLUE[3], 30).line(lips, BLUE[0], 20).line(lips, "#ffffff", 5, 0.8)
    slab(d, -236, 272, 50, 60, 14, YELLOW).save("bag-mouth")
    d = Drawing(*BAG).fill(edge, "#ffffff", 0.62).line(box(0, -8, 492, 530, 30), FILM, 7, 0.35)
    d.line(oval(196, -220, 30), FILM, 12, 0.45).fill(box(0, 272, 500, 24, 10), BLUE[0], 0.4)
    d.fill(box(-198, 266, 60, 44, 14), YELLOW[0], 0.6).save("bag-spot")
    for name, thing in THINGS.items():
        thing(Drawing(470, 460)).save(name)
        sealed(Drawing(*BAG), thing).save(f"{name}-sealed")


def machine():
    for name, light, bars in (("machine-off", CORAL, 0), ("machine-on", GREEN, 5)):
        d = slab(Drawing(880, 420), 0, 10, 860, 390, 90, PLUM, 9)
        slab(d, 0, -8, 820, 330, 76, WHITE, 6)
        slab(d, 0, -150, 760, 96, 34, STEEL, 7).fill(box(0, -160, 690, 26, 12), PLUM[3]).gleam("M-330-124H60", 8)
        d.fill(box(-250, 30, 230, 130, 26), PLUM[3])
        for i in range(5):
            d.fill(box(-330 + i * 40, 56 - i * 7, 28, 34 + i * 14, 7), GREEN[1] if i < bars else PLUM[2])
        d.line("".join(f"M170 {y}h170" for y in (-20, 14, 48, 82)), STEEL[2], 15)
        d.piece(oval(0, 36, 108), STEEL, -108, 108).piece(oval(0, 36, 88), light, -88, 88)
        d.line("M-26 4A44 44 0 1 0 26 4M0-16V32", "#ffffff", 15).save(name)


def suitcase(d):
    d.line("M-130 540V596H130V540", WOOD[3], 46).line("M-130 540V596H130V540", WOOD[0], 32)
    slab(d, 0, 0, 960, 1100, 90, CORAL, 10)
    for x in (-1, 1):
        slab(d, x * 300, 548, 90, 54, 14, YELLOW)
        for y in (-1, 1):
            d.piece(oval(x * 428, y * 498, 46), YELLOW, x * 428 - 46, x * 428 + 46)
    d.line(box(0, 0, 914, 1054, 72), CORAL[1], 6).fill(box(0, 0, 876, 1016, 56), CORAL[3]).fill(box(3, 5, 860, 996, 52), CREAM[2])
    for x in (-214, 214):
        for y in (-246, 250):
            d.fill(box(x + 3, y + 2, 404, 472, 40), CREAM[0]).line(box(x + 3, y + 2, 376, 444, 30), CREAM[1], 6)
    return d


def luggage():
    suitcase(Drawing(980, 1260)).save("suitcase")
    d = suitcase(Drawing(980, 1260))
    for (x, y), thing in zip(((-214, -246), (214, -246), (-214, 250), (214, 250)), THINGS.values()):
        d.group(f"translate({x} {y}) scale(.84)", lambda g: sealed(g, thing))
    d.save("icon")
    window = box(0, 0, 800, 940, 60)
    d = Drawing(980, 1260).piece(box(0, 0, 960, 1100, 90) + window, CORAL, -480, 480, 10)
    d.line(box(0, 0, 884, 1024, 74), CREAM[1], 6).line(window, CORAL[1], 10).fill(window, "#e6f6ff", 0.16)
    d.fill("M-380-330V-120L-110-450H-260Z M-380-20V60L0-450H-60Z M120 450H330L380 390V150Z", "#ffffff", 0.2)
    for x in (-1, 1):
        slab(slab(d, x * 300, 522, 110, 100, 20, YELLOW), x * 300, 536, 54, 36, 10, WOOD, 0)
        for y in (-1, 1):
            d.piece(oval(x * 428, y * 498, 46), YELLOW, x * 428 - 46, x * 428 + 46)
    d.save("lid")
    d = slab(Drawing(980, 110), 0, 0, 950, 50, 12, WOOD).line("M-460-14H460M-460 14H460", WOOD[1], 4)
    d.line(box(0, 0, 96, 80, 18), YELLOW[3], 22).line(box(0, 0, 96, 80, 18) + "M0 0h48", YELLOW[0], 13).save("strap")
    d = slab(Drawing(420, 240), 0, 0, 400, 220, 26, WHITE, 7).fill(box(-60, 0, 240, 180, 16), BLUE[1])
    d.fill("M-176 86L-100-50L-56 20L-16-24L56 86Z", BLUE[2]).fill("M-100-50L-130 4L-104-8L-86 8L-74-8Z", "#ffffff")
    d.fill(oval(20, -52, 20), YELLOW[0]).line("M90-60h80M90-20h60M90 20h80", CORAL[0], 13).save("ticket")


def mats():
    d = Drawing(1600, 370).fill(box(0, 0, 1600, 370, 10), "#46689a")
    for y in (-170, 170):
        d.fill(box(0, y, 1600, 30, 4), "#f3b8a8").line(f"M-800 {y + 6}" + "l20-12 20 12" * 40, "#fff4e2", 5)
    for i, x in enumerate(range(-720, 721, 120)):
        flake = "M-30 0H30M-15-26L15 26M15-26L-15 26"
        d.group(f"translate({x} {i % 2 * 120 - 60})", lambda g: g.line(flake, "#5679aa", 8))
    d.save("runner")
    d = Drawing(1100, 900).line("".join(f"M-540 {y}H540" for y in range(-350, 351, 35)), "#fff4e2", 13)
    d.fill(box(3, 8, 1020, 860, 70), "#000000", 0.12).fill(box(0, 0, 1020, 860, 70), "#f2bf5c")
    for step in range(0, 600, 140):
        d.line(box(0, 0, 950 - step, 790 - step, 50), "#f8d383", 26)
    d.save("rug")


mats()
bags()
machine()
luggage()
