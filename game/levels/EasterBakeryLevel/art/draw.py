#!/usr/bin/env python3
"""Draws the bakery's machines, and the carrot cake that becomes a vegetable bed."""
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, STEEL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
CARROT = ("#ff9a3d", "#ffc37d", "#ec7a24", "#b9561a")
BATTER = ("#ffc478", "#ffe0ad", "#f4a955", "#d98a3a")
SOIL = ("#7b4a2f", "#9d6844", "#633822", "#472515")
COCOA = ("#a9744e", "#c99a72", "#8c5b39", "#6b4128")
NAVY = ("#4a86d8", "#86b6f2", "#3567b4", "#264b88")
PANE = ("#e3f3fb", "#ffffff", "#c2e0f0", "#76aecb")
MARBLE = ("#c4e0f5", "#f0f8ff", "#a9cdeb", "#6f9fd0")
SHELL = ("#f3c592", "#fde6c6", "#dfa568", "#b57c43")
CAKE, PAN = (900, 640), (640, 400)


def lid_shape(half, back, front, r=30):
    """A flat top seen from a little above: narrower at its far edge."""
    far = round(half * 0.84)
    return (f"M{r - far} {back}H{far - r}Q{far} {back} {far + 5} {back + r}L{half} {front - r}Q{half + 4} {front} {half - r} {front}"
            f"H{r - half}Q{-half - 4} {front} {-half} {front - r}L{-far - 5} {back + r}Q{-far} {back} {r - far} {back}Z")


def specks(d, count, wide, top, bottom, colors, size=7):
    chance = random.Random(count)
    for i in range(count):
        d.fill(oval(chance.randint(-wide, wide), chance.randint(top, bottom), size + i % 3 * 2, size * 0.7), colors[i % len(colors)])
    return d


def at(d, x, y, size, draw, turn=0):
    return d.group(f"translate({x} {y}) rotate({turn}) scale({size})", draw)


def carrot(d):
    for turn in (-30, 30, 0):
        d.group(f"translate(0 -50) rotate({turn})", lambda d: d.piece("M0 0C-30-30-16-70 0-80C16-70 30-30 0 0Z", GREEN, -20, 20, 4))
    d.piece("M-36-36C-36-68 36-68 36-36C34 20 14 70 0 86C-14 70-34 20-36-36Z", CARROT, -36, 36, 5)
    return d.line("M-30-16h22M8 10h20M-18 36h16", CARROT[3], 4, 0.6).gleam("M-20-42q6-6 14-7", 6)


def tuft(d):
    for turn, size in ((-62, 0.8), (62, 0.8), (-32, 1), (32, 1), (0, 1.1)):
        at(d, 0, 44, size, lambda d: d.piece("M0 4C-34-20-22-70 0-98C22-70 34-20 0 4Z", GREEN, -24, 24, 4).line("M0-10V-66", GREEN[1], 5), turn)
    return d


def bloom(d):
    for turn in range(0, 360, 60):
        d.group(f"scale(1 .82) rotate({turn})", lambda d: d.piece(oval(0, -42, 27, 32), YELLOW, -27, 27, 4).line("M0-26v-28", YELLOW[1], 6))
    return d.piece(oval(0, -4, 24, 21), WHITE, -24, 24, 4)


def rabbit(d):
    """Of sugar, and head first in the soil."""
    for side in (-1, 1):
        at(d, side * 46, -64, 1, lambda d: d.piece("M-20 0C-56-70-30-150 0-154C30-150 56-70 20 0Z", WHITE, -40, 40, 5)
           .fill("M-6-14C-28-66-14-124 0-126C14-124 28-66 6-14Z", PINK[1]), side * 14)
    d.piece("M-96 50C-120-130 120-130 96 50Q0 76-96 50Z", WHITE, -100, 100, 5)
    for x, y in ((0, -34), (-18, -16), (18, -16), (0, -6)):
        d.piece(oval(x, y, 19), CREAM, x - 19, x + 40, 2)
    for side in (-1, 1):
        x = side * 70
        d.piece(oval(x, 40, 38, 46), WHITE, x - 38, x + 38, 5).fill(oval(x, 54, 19), PINK[0])
        for dx, y in ((-19, 22), (0, 12), (19, 22)):
            d.fill(oval(x + dx, y, 8), PINK[0])
    return d


def cake(d):
    d.piece(box(0, 150, 780, 260, 36), CARROT, -420, 440)
    specks(d, 60, 360, 100, 262, (CARROT[1], CARROT[2], "#ffe0ad"))
    d.line("M-374 168" + "q31 14 62 0t62 0" * 6, CREAM[1], 26)
    d.piece("M-390 30V84" + "q32 34 65 0" * 12 + "V30Z", SOIL, -390, 390, 5)
    d.piece(lid_shape(392, -250, 60), SOIL, -460, 520)
    # The furrows run away from whoever looks, so that the bed lies flat.
    d.line("".join(f"M{x} 8L{round(x * 0.86)}-224" for x in range(-300, 301, 120)), SOIL[2], 20, 0.7)
    specks(d, 90, 320, -230, 40, (SOIL[1], SOIL[3], COCOA[0]))
    for x in range(-350, 351, 100):
        d.piece(f"M{x - 20} 282V214L{x} 190L{x + 20} 214V282Z", CREAM, x - 20, x + 30, 4)
    return d.line("M-374 246H374", CREAM[3], 17).line("M-374 246H374", CREAM[1], 11)


def garden():
    cake(Drawing(*CAKE)).save("cake")
    tuft(Drawing(200, 160)).save("cream-Green")
    bloom(Drawing(200, 160)).save("cream-Yellow")
    carrot(Drawing(130, 270)).save("carrot-sweet")
    rabbit(Drawing(260, 450)).save("rabbit-sweet")
    d = at(Drawing(400, 420), 0, 20, 0.9, rabbit)
    at(at(d, -130, 50, 0.9, carrot, -16), 130, 50, 0.9, carrot, 16).save("sweets")
    d = cake(Drawing(*CAKE))
    for x, y, draw in ((-270, -200, tuft), (270, -200, tuft), (-300, -10, bloom), (300, -10, bloom), (0, 10, bloom)):
        at(d, x, y, 1, draw)
    at(at(at(d, 0, -110, 0.92, rabbit), -170, -90, 0.9, carrot, -10), 170, -90, 0.9, carrot, 10).save("icon")
    for name, material, sign in (("Green", GREEN, tuft), ("Yellow", YELLOW, bloom)):
        d = Drawing(240, 460).piece("M0-226L26-150H-26Z", STEEL, -26, 26)
        d.piece("M-28-160H28L108 110Q112 160 24 168L54 222H-54L-24 168Q-112 160-108 110Z", material, -108, 108)
        d.gleam("M-22-110L-78 100", 12, 0.55).line("M-28 170H28", NAVY[0], 18).fill(oval(6, 70, 62), "#ffffff")
        at(d, 6, 72, 0.62, sign).save(f"bag-{name}")
    d = Drawing(1040, 520).piece(lid_shape(506, -220, 246, 50), NAVY, -500, 500).piece(lid_shape(500, -236, 222, 50), WHITE, -700, 700, 4)
    d.line(lid_shape(470, -212, 198, 40), BLUE[1], 9).save("platter")
    d = Drawing(200, 150)
    slab(d, 0, 10, 170, 110, 14, CARROT).line("M-80 22H80", CREAM[1], 14)
    slab(d, 0, -40, 176, 40, 14, SOIL).save("piece")


def pan():
    d = Drawing(*PAN).piece("M-296 40L-276 170Q-272 190-246 190H246Q272 190 276 170L296 40Z", CORAL, -296, 296)
    d.piece(lid_shape(308, -180, 66), CREAM, -400, 400).fill(lid_shape(282, -162, 46), STEEL[2]).piece(lid_shape(250, -90, 46), STEEL, -250, 250, 0)
    for x in (-170, 0, 170):
        at(d, x, 130, 0.42, carrot, 60)
    d.save("pan")
    d = Drawing(*PAN).piece(lid_shape(286, -166, 50), (COCOA[2],) * 4, -286, 286, 5).piece(lid_shape(250, -96, 46), COCOA, -250, 250, 0)
    specks(d, 14, 190, -70, 26, (COCOA[3],), 4).save("pan-dough")
    for name, material, back in (("batter", BATTER, -150), ("baked", CARROT, -186)):
        d = Drawing(*PAN).piece(lid_shape(274, back, 42, 46), material, -320, 320, 5)
        specks(d, 30, 200, back + 30, 20, (CARROT[2], material[1]), 5).gleam(f"M-210 -30L-194 {back + 40}H-90", 11, 0.45).save(f"pan-{name}")
    d = Drawing(600, 300).piece(lid_shape(286, -126, 140, 50), (COCOA[3],) * 4, 0, 1).piece(lid_shape(286, -138, 124, 50), COCOA, -340, 340, 0)
    specks(d, 16, 210, -100, 90, (COCOA[1], COCOA[2])).gleam("M-236 40L-214-90H-90", 10, 0.3).save("sheet")
    d = Drawing(300, 240).piece("M-140 50C-150-160 150-160 140 50C130 130-130 130-140 50Z", COCOA, -140, 140)
    specks(d, 12, 90, -50, 80, (COCOA[3],), 6).gleam("M-98-6Q-84-70-24-80", 13, 0.35).save("lump")


def machines():
    d = Drawing(560, 680).piece("M-220 90H220Q256 200 256 290Q256 326 220 326H-220Q-256 326-256 290Q-256 200-220 90Z", NAVY, -256, 256)
    d.gleam("M-196 140Q-218 210-218 270", 14, 0.4).line("M120 190h80M124 220h80M128 250h80M-120 190h-50M-124 220h-50", NAVY[3], 9)
    d.piece(oval(0, 96, 214, 44), STEEL, -214, 214).piece("M-226-270H226L206 60Q0 150-206 60Z", PANE, -226, 226)
    d.piece(oval(0, -270, 226, 46), PANE, -100, 500)
    # The blade: one wing up, one down.
    d.fill("M-10 84V40H10V84Z", STEEL[3]).piece("M4 22Q-50-28-116-16Q-84 36-4 52Z", STEEL, -116, 40, 5)
    d.piece("M-4 26Q70 24 118 60Q60 84 2 54Z", STEEL, -20, 118, 5).piece(oval(0, 38, 18), STEEL, -18, 18, 5).save("processor")
    Drawing(560, 680).gleam("M-190-190L-176 30", 18).line("M130-150h60M150-100h38M126-50h58M146 0h34", PANE[3], 6).save("processor-front")
    # A thick pale rim: wherever it is put down, it lies on that and not in it.
    d = Drawing(490, 200).piece("M-236 22V48A236 48 0 0 0 236 48V22Z", CREAM, -236, 236).piece(oval(0, 22, 236, 46), CREAM, -400, 500, 4)
    d.fill(oval(0, 24, 206, 36), NAVY[3], 0.45).piece("M-200 18C-176-66 176-66 200 18Q0 72-200 18Z", NAVY, -200, 260, 4)
    d.piece(oval(0, -54, 46, 36), CARROT, -46, 46).gleam("M-152 2Q-120-24-70-30", 11, 0.55).save("processor-lid")
    for name, top, material in (("water", -120, BLUE), ("batter", -170, COCOA)):
        d = Drawing(560, 680).piece(f"M-210 {top}H210L200 56Q0 142-200 56Z", material, -210, 210, 0)
        d.fill(oval(0, top, 210, 38), material[1]).save(f"processor-{name}")
    Drawing(170, 170).piece(oval(0, 0, 78), WHITE, -78, 78).piece(oval(0, 0, 60), CARROT, -60, 60, 4).line(
        "M-20-20A30 30 0 1 0 20-20M0-34V-2", "#ffffff", 10).save("switch")
    # The oven's: heat from above and below, the fan, and the clock.
    for name, sign in (("heat", "M-30-30H30M-30 30H30M-18-14q9 7 0 14t0 14M0-14q9 7 0 14t0 14M18-14q9 7 0 14t0 14"),
                       ("fan", "M0 0C-8-20-2-38 16-36C24-24 14-8 0 0C21 3 33 17 22 32C8 33 0 18 0 0C-13 17-31 21-38 4C-32-9-15-8 0 0"),
                       ("clock", oval(0, 0, 34) + "M0-20V0L14 10")):
        Drawing(170, 170).piece(oval(0, 0, 78), WHITE, -78, 78).piece(oval(0, 0, 60), CARROT, -60, 60, 4).line(sign, "#ffffff", 8).save(f"switch-{name}")
    Drawing(170, 170).fill(oval(0, 0, 84), "#fff3a6", 0.7).piece(oval(0, 0, 60), GREEN, -60, 60, 4).line(
        "M-26 2L-6 22L28-20", "#ffffff", 12).save("lit")
    arch = "M-330 310V-10C-330-190 330-190 330-10V310Z"
    d = Drawing(900, 860).piece("M-420 410V-150C-420-500 420-500 420-150V410Z", NAVY, -420, 460)
    d.gleam("M-384-140Q-380-260-280-324", 16, 0.4).line(arch, CREAM[0], 44).fill(arch, "#3a3550")
    d.fill("M-330 310L-260 220H260L330 310Z", "#565070").line("M-220-10H220M-240 40H240", "#565070", 12)
    slab(d, 0, 386, 880, 70, 24, CREAM).save("oven")
    Drawing(900, 860).fill(arch, "#ff9a3d", 0.75).line("M-220-10H220M-240 40H240", "#ffe9a0", 14).save("oven-glow")
    d = Drawing(900, 860).fill(arch, "#bfe4f7", 0.3).line(arch, STEEL[3], 30).line(arch, STEEL[0], 20).gleam("M-260 110L-150-20M-250 190L-90 0", 16, 0.3)
    slab(d, 0, -70, 300, 46, 22, CARROT).save("oven-door")
    d = Drawing(800, 240).piece("M-336-110H336L384 20C400 130-400 130-384 20Z", STEEL, -384, 384)
    d.fill("M-300-90H300L340 14C340 90-340 90-340 14Z", "#9fc6e4")
    slab(d, 0, 92, 320, 42, 20, CARROT).save("oven-flap")


def pantry():
    d = at(Drawing(250, 260), 0, 0, 1, lambda d: slab(d, 0, 0, 160, 230, 12, SOIL), 0)
    for x, y in ((-38, -80), (38, -80), (-38, -24), (38, -24)):
        slab(d, x, y, 58, 42, 6, COCOA, 2)
    d.piece("M-88 6L-40 26L20 0L88 20V120H-88Z", CORAL, -88, 88).fill(oval(0, 70, 44, 26), CREAM[0]).save("chocolate")
    d = Drawing(280, 190).piece("M-134 60L-96-20H100L134 60L60 84L-50 76Z", WHITE, -134, 134, 5)
    slab(d, 0, 6, 190, 96, 16, YELLOW).fill(box(0, -24, 176, 32, 12), YELLOW[1]).line("M46-38V52", YELLOW[2], 5).save("butter")
    d = Drawing(200, 270).piece("M-86-108H86L68 110Q0 138-68 110Z", PANE, -86, 86).piece("M-74-50H74L62 104Q0 128-62 104Z", BLUE, -74, 74, 0)
    d.fill(oval(0, -50, 74, 15), BLUE[1]).line(oval(0, -108, 86, 18), PANE[3], 6).gleam("M-54-70L-44 84", 10).save("water")
    d = Drawing(280, 280)
    at(at(at(d, -56, 10, 1, carrot, -18), 56, 10, 1, carrot, 18), 0, 20, 1.1, carrot).save("carrots")
    d = Drawing(260, 130)
    for i in range(26):
        d.line(f"M{i * 67 % 190 - 110} {i * 29 % 80 - 40}l30 {i % 5 * 6 - 12}", CARROT[i % 3], 13)
    d.save("grated")
    d = Drawing(240, 280)
    for turn in (-20, 20, 0):
        at(d, turn, 0, 1, lambda d: slab(d, 0, 0, 52, 250, 16, COCOA).line("M6-112V112", COCOA[3], 4).fill(oval(0, -110, 16, 8), COCOA[3]), turn)
    slab(d, 0, 10, 124, 34, 12, CORAL).save("cinnamon")
    d = Drawing(900, 440).piece(oval(0, 14, 440, 200), NAVY, -440, 440).piece(oval(0, -8, 436, 198), MARBLE, -600, 700, 4)
    d.line("M-330-60q90 10 130 60t150 50M40-170q20 70 110 84t170 70M-120-130q50 20 60 60M90 130q70-40 150-20", MARBLE[1], 7, 0.7)
    d.line(oval(0, -8, 404, 176), MARBLE[1], 6).save("round-board")
    # Screwed to the wall by two wooden brackets, and as long as the wall.
    d = Drawing(520, 220).fill("M-230-6H230L216 44H-216Z", "#a3622f", 0.28)
    for x in (-150, 150):
        d.piece(f"M{x - 13} 10H{x + 13}V92Q{x} 106 {x - 13} 92Z", WOOD, x - 13, x + 13, 4)
        d.piece(f"M{x - 8} 18H{x + 8}L{x + 6} 60Q{x} 68 {x - 6} 60Z", (WOOD[1],) * 3 + (WOOD[2],), x - 8, x + 8, 3).fill(oval(x, 82, 4), WOOD[3])
    d.piece("M-238-50H238L250-6H-250Z", (WOOD[1], WOOD[1], WOOD[0], WOOD[3]), -250, 250, 4)
    d.piece(box(0, 6, 504, 26, 6), WOOD, -252, 252, 4).save("shelf")
    d = Drawing(230, 230).piece(oval(0, 0, 106), NAVY, -106, 106, 4)
    for x, y in ((-34, 26), (34, 28), (0, -34)):
        d.piece(box(x, y, 62, 58, 10), WHITE, x - 31, x + 31, 4)
    d.save("cubes")
    d = Drawing(230, 230).piece(oval(0, 0, 106), NAVY, -106, 106, 4).piece("M-32-30H32L46 62Q0 84-46 62Z", WHITE, -46, 46, 4)
    d.piece("M-36-28C-40-92 40-92 36-28Z", STEEL, -36, 36, 4).line("M-15-52v1M0-60v1M15-52v1", NAVY[3], 8).save("shaker")
    Drawing(190, 240).piece("M0-110C54-110 86-24 86 26C86 138-86 138-86 26C-86-24-54-110 0-110Z", SHELL, -86, 86).gleam(
        "M-52-24Q-42-66-18-82", 11, 0.6).save("brown-egg")
    d = Drawing(1140, 800).fill(box(0, 0, 1110, 780, 30), "#fffaf0")
    for y in (-340, -310, 310, 340):
        d.line(f"M-546 {y}H546", BLUE[1], 14)
    d.lines.append('<g opacity="0.22">')
    for i in range(15):
        at(d, i % 5 * 220 - 440, i // 5 * 200 - 200, 0.45, carrot, 40 if i % 2 else -40)
    d.lines.append("</g>")
    d.save("towel")


def leftovers():
    """What stays on the towel of each ingredient that has gone into the bowl."""
    def top(d):
        at(d, 0, -44, 0.7, tuft).piece("M-32 10C-32-26 32-26 32 10Q0 24-32 10Z", CARROT, -32, 32, 4)

    def shell(d):
        d.fill(oval(0, -16, 48, 20), CREAM[2]).piece("M-52-16l18 16 16-16 18 18 18-18 16 16 18-16C56 74-56 74-52-16Z", SHELL, -52, 52, 4)
    at(at(Drawing(240, 200), -48, 30, 1, top, -24), 48, 44, 1, top, 22).save("carrot-tops")
    at(at(Drawing(240, 160), -58, 0, 1, shell, -18), 58, 12, 0.95, shell, 24).save("shells")
    d = Drawing(240, 160).piece("M-84-24Q-116 20-108 50Q0 76 108 50Q116 16 84-24Z", NAVY, -110, 110, 5)
    d.piece(oval(0, -24, 90, 28), (NAVY[1], NAVY[1], NAVY[0], NAVY[3]), -90, 90, 5).fill(oval(0, -24, 70, 16), NAVY[3])
    d.line("M-70 20q24 16 50 14M30 36q26 0 44-16", NAVY[2], 6).save("sack")
    d = Drawing(240, 160).line("M-96 30C-40 50 60-50 0-44C-60-40 30 56 96 20", CORAL[3], 22).line("M-96 30C-40 50 60-50 0-44C-60-40 30 56 96 20", CORAL[0], 14)
    specks(d, 9, 90, 44, 68, (COCOA[0], COCOA[2]), 4).save("ribbon")


if __name__ == "__main__":
    for draw in (garden, pan, machines, pantry, leftovers):
        draw()
