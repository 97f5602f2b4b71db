#!/usr/bin/env python3
"""Draws the pictures beside this file. 200 units are one of the level; what lies in the camera shares its viewBox."""
import sys
from math import cos, pi, sin
from pathlib import Path
from random import Random

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).parents[3] / "art/tools"))
from draw import BLUE, CORAL, CREAM, GREEN, PINK, STEEL, TEAL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
CAMERA = (1000, 860)
SHELL = ("#fbf0dc", "#fffdf6", "#e3cfac", "#8f7654")
LEATHER = ("#f2683c", "#ff9662", "#d44c2a", "#8f2f1a")
DARK = ("#3d4258", "#606883", "#2b2f42", "#1a1c2a")
BOARD = ("#35a86b", "#66cf92", "#238451", "#155634")
COPPER = ("#eaa35a", "#ffd29a", "#c47a34", "#7f4a1c")
RUST = ("#b5602c", "#d98a3e", "#8a4420")
SMUDGE = ("#9c8a5c", "#b8a672", "#7f6f48")
SCORCH = ("#a08a80", "#cbb8aa", "#7d6660")
HOLES = [(x, y) for x in (-360, 360) for y in (-165, 165)]
WIRES = (CORAL[0], YELLOW[0], TEAL[0], BLUE[0])


def at(d, x, y, draw, more=""):
    return d.group(f"translate({x} {y}) {more}".strip(), draw)


def disc(d, x, y, r, material, edge=6):
    return d.piece(oval(x, y, r), material, x - r, x + r, edge)


def blots(seed, count, x, y, width, height, least, most):
    chance = Random(seed)
    for _ in range(count):
        yield (round(x + chance.uniform(-width, width) / 2), round(y + chance.uniform(-height, height) / 2),
               chance.randint(least, most))


def shell(d, side):
    """The housing with what stands on top of it; from behind, that is mirrored."""
    slab(d, -330 * side, -356, 110, 70, 20, CORAL, 8)
    slab(d, -330 * side, -330, 150, 36, 10, STEEL, 7)
    slab(d, 320 * side, -348, 170, 66, 14, STEEL, 7)
    d.line("".join(f"M{320 * side + x} -368v30" for x in range(-60, 61, 20)), STEEL[3], 5)
    d.piece("M-190-320L-140-404Q-132-416-116-416H116Q132-416 140-404L190-320Z", SHELL, -300, 400, 10)
    slab(d, 0, 20, 950, 700, 80, SHELL, 12).gleam("M-446-200V-250Q-444-300-390-304H-220", 12, 0.9)


def face(d):
    shell(d, 1)
    slab(d, 0, -310, 190, 130, 26, DARK, 7)
    slab(d, 0, -310, 146, 90, 16, BLUE, 0).gleam("M-44-286L-10-336M-12-286L8-316", 9)
    slab(d, 300, -250, 200, 90, 18, ("#dff2ff", "#ffffff", "#b0d2ee", STEEL[3]), 9)
    d.line("".join(f"M{x} -282v64" for x in range(230, 380, 20)), "#9dc3e4", 4)
    at(d, -340, -244, badge, "scale(0.4)")
    d.fill("".join(oval(x, y, 8) for x in (-236, -206, -176) for y in (-260, -230)), SHELL[3])


def body():
    d = Drawing(*CAMERA)
    face(d)
    slab(d, 0, 90, 870, 480, 44, DARK, 10)
    for x in (-315, 315):
        d.line(box(x, 90, 196, 400, 26), DARK[1], 8).fill(box(x, 90, 196, 400, 26), "#22253a")
    slab(d, -315, -92, 90, 24, 8, COPPER).line("M-350 282h70l-64-14h58l-52-14h46", STEEL[0], 7)
    d.line("M-335 30h40M-315 10v40M-335 170h40", DARK[1], 10)
    for color, y in zip(WIRES, (-30, 50, 130, 210)):
        d.line(f"M205 {y + 26}Q240 {y} 272 {y}M358 {y}Q390 {y} 420 {y - 22}", color, 20)
        d.line(f"M274 {y}h20M336 {y}h20", COPPER[0], 11)
    for x, y in ((-168, -96), (168, -96)):
        d.line("".join(f"M{x} {y}l{38 * cos(i * pi / 4):.0f} {38 * sin(i * pi / 4):.0f}" for i in range(8)), COPPER[2], 15)
        disc(d, x, y, 30, COPPER, 0).fill(oval(x, y, 9), DARK[3])
    disc(d, 0, 40, 166, STEEL, 8)
    disc(d, 0, 40, 138, ("#7cc8f5", "#d9f3ff", "#5a8fe0", DARK[3]), 9).gleam("M-96 20Q-88-44-26-62", 16)
    d.gleam("M60 124Q92 104 102 70", 9, 0.5).fill(box(0, 268, 270, 90, 20), "#22253a")
    for x in (-84, 84):
        slab(d, x, 268, 40, 96, 10, COPPER)
    d.save("body")


def plate(d):
    slab(d, 0, 0, 900, 510, 54, LEATHER, 10)
    d.fill("".join(oval(x + y // 30 % 2 * 15, y, 4) for x in range(-400, 400, 30) for y in range(-210, 211, 30)), LEATHER[2], 0.6)
    d.lines.append(f'<path d="{box(0, 0, 856, 466, 38)}" fill="none" stroke="#ffd9b0" stroke-width="5" stroke-dasharray="18 13"/>')
    disc(d, 0, 0, 196, STEEL, 8).fill(oval(0, 0, 160), DARK[3]).fill(oval(0, 0, 92), "#5a8fe0")
    for x, y in HOLES:
        disc(d, x, y, 28, STEEL, 5).fill(oval(x, y, 17), DARK[3])


def screw(d):
    disc(d, 0, 0, 60, STEEL, 9).line("M-30 0H30M0-30V30", DARK[0], 15).gleam("M-44-18Q-38-38-18-44", 7, 0.9)


def lens(d):
    disc(d, 0, 0, 218, DARK, 10)
    d.line("".join(f"M{196 * cos(i * pi / 24):.0f} {196 * sin(i * pi / 24):.0f}L{214 * cos(i * pi / 24):.0f} {214 * sin(i * pi / 24):.0f}"
                   for i in range(48)), DARK[1], 6)
    disc(d, 0, 0, 184, STEEL).fill(oval(0, 0, 160), DARK[3])
    disc(d, 0, 0, 136, ("#3f7fd8", "#7fd4f7", "#4a3fa8", DARK[2]), 8).fill(oval(0, 0, 84), "#26307a").fill(oval(0, 0, 44), "#12143a")
    d.fill(oval(-54, -58, 34), "#ffffff", 0.9).fill(oval(52, 56, 15), "#ffffff", 0.6)
    d.line("M10 112Q92 100 112 16", "#d7a6ff", 10, 0.7)


def parts():
    for name, draw, size in (("front", plate, (920, 530)), ("lens", lens, (460, 460)), ("screw", screw, (140, 140))):
        d = Drawing(*size)
        draw(d)
        d.save(name)
    d = Drawing(180, 380)
    slab(d, 0, -166, 64, 34, 10, STEEL, 7)
    slab(d, 0, 12, 156, 336, 26, BLUE, 8).piece("M-78-60V-130Q-78-156-52-156H52Q78-156 78-130V-60Z", YELLOW, -78, 78, 0)
    d.line("M-20-108H20M0-128V-88", YELLOW[3], 10).fill("M14-20L-34 62H-4L-14 130L36 40H6Z", "#ffffff").gleam("M-56-126V140", 10, 0.45)
    d.save("battery")
    d = Drawing(220, 400)
    slab(d, 0, 0, 196, 376, 20, BOARD, 8)
    d.line("M-60-150V-100L-30-70M0-150V-70M60-150V-100L30-70M-30 20V60L-60 90V150M30 20V70", YELLOW[0], 7)
    d.fill("".join(oval(x, y, 12) for x, y in ((-60, -150), (0, -150), (60, -150), (-60, 150))), YELLOW[1])
    d.line("".join(f"M-68 {y}H68" for y in (-56, -35, -14, 7)), STEEL[0], 9)
    slab(d, 0, -24, 100, 104, 10, DARK)
    disc(d, 40, 100, 32, CORAL)
    slab(d, 20, 158, 80, 24, 8, CREAM).save("circuit")

    for name, glass in (("pin", ("#ffe9a0", "#ffffff", "#f5c451", "#a87a1c")), ("pin-burnt", ("#7a5646", "#a9826a", "#40291f", "#ff6a4a"))):
        d = Drawing(110, 250)
        slab(d, 0, 0, 72, 150, 10, glass, 8)
        d.line("M0-60Q22-30 0 0T0 60" if name == "pin" else "M0-60L12-34L-8-18M6 20L-12 36L0 60", CORAL[2], 8)
        for y in (-88, 88):
            slab(d, 0, y, 88, 56, 14, STEEL if name == "pin" else COPPER, 8)
        d.save(name)


def web(d):
    rays = [(cos(i * pi / 8), sin(i * pi / 8)) for i in range(5)]
    d.line("".join(f"M0 0L{250 * x:.0f} {250 * y:.0f}" for x, y in rays), "#f4f1ec", 6)
    for r in (80, 150, 220):
        d.line("".join(f"M{r * a:.0f} {r * b:.0f}Q{r * (a + x) * .42:.0f} {r * (b + y) * .42:.0f} {r * x:.0f} {r * y:.0f}"
                       for (a, b), (x, y) in zip(rays, rays[1:])), "#f4f1ec", 6)


def dirt():
    d = Drawing(*CAMERA)
    for x, y, r in blots(4, 20, 0, 90, 760, 380, 26, 42):
        for a, b, k in blots(x, 5, x, y, r * 1.6, r, r // 2, r * 3 // 4):
            d.fill(oval(a, b, k), "#b9b0a6").fill(oval(a - 4, b - 5, k * 0.6), "#d8d1c8")

    at(d, -420, -136, web)
    at(d, 420, 316, web, "rotate(180)").save("dust")
    for name, place, colors in (("rust", (-315, 90, 130, 330, 24, 44), RUST),
                                ("smudge", (0, 40, 150, 150, 30, 52), SMUDGE),
                                ("scorch", (315, 90, 40, 290, 20, 34), SCORCH)):
        d = Drawing(*CAMERA)
        for i, (x, y, r) in enumerate(blots(7, 26, *place)):
            d.fill(oval(x, y, r if i < 18 else r // 3), colors[i % 3], 0.9)
        d.save(name)
    d = Drawing(*CAMERA)
    for y in (-30, 50, 130, 210):
        slab(d, 315, y, 104, 40, 20, STEEL).gleam(f"M286 {y - 7}h30", 7, 1)
    d.save("solder")
    d = Drawing(*CAMERA)
    for x, y, r in blots(11, 16, 0, -250, 840, 90, 10, 26):
        d.fill(oval(x, y, r * 1.5, r), "#8f7654", 0.3)
    d.save("stains")
    d = Drawing(160, 120, body=("#8b7770", "#b9b0a6"))
    for i, (x, y, r) in enumerate(blots(2, 14, 0, 0, 100, 60, 14, 26)):
        d.fill(oval(x, y, r), ("#8b7770", "#b9b0a6")[i % 3 == 0])
    d.save("grime")


def troubles():
    """For the card: what is to be mended next, and how it looks afterwards. The tool lies over the arrow."""
    def bay(d):
        slab(d, 0, 0, 170, 170, 26, DARK, 7)

    def battery_bay(d):
        bay(d)
        slab(d, 0, -58, 70, 22, 8, COPPER).line("M-24 14H24M0-10V38", STEEL[2], 12)

    def glass(d):
        disc(d, 0, 0, 86, STEEL, 7)
        disc(d, 0, 0, 70, BLUE).gleam("M-48-6Q-44-38-12-46", 10)

    def wires(d):
        bay(d)
        for color, y in zip(WIRES, (-46, 0, 46)):
            d.line(f"M-72 {y}H-34M34 {y}H72", color, 18)

    def joints(d):
        wires(d)
        for y in (-46, 0, 46):
            slab(d, 0, y, 76, 28, 14, STEEL)

    def spots(colors, width):
        def draw(d):
            for i, (x, y, r) in enumerate(blots(7, 14, 0, 0, width, 100, 12, 24)):
                d.fill(oval(x, y, r), colors[i % 3], 0.9)
        return draw

    for name, before, trouble, after in (("dust", bay, lambda d: at(d, -76, -76, web, "scale(0.62)"), bay),
                                         ("rust", battery_bay, spots(RUST, 110), battery_bay),
                                         ("smudge", glass, spots(SMUDGE, 80), glass),
                                         ("scorch", wires, spots(SCORCH, 24), joints)):
        d = Drawing(540, 190)
        at(d, -170, 0, lambda d: (before(d), trouble(d)))
        at(d, 170, 0, after).line("M-40 68H40M18 46L40 68L18 90", "#c79b74", 11)
        d.fill("M236-92Q240-64 266-60Q240-56 236-28Q232-56 206-60Q232-64 236-92Z", YELLOW[0]).save(f"mend-{name}")


def back():
    d = Drawing(*CAMERA)
    shell(d, -1)
    slab(d, 0, -320, 170, 110, 40, DARK, 7)
    slab(d, 0, -320, 100, 60, 22, BLUE, 0)
    slab(d, 0, 56, 900, 580, 54, LEATHER, 10).line("M-300-210V330M300-210V330", LEATHER[3], 16)
    slab(d, 0, -80, 330, 150, 30, DARK, 7).line("M-50-80L-14-44L54-116", GREEN[1], 24)
    for y, material in ((-130, YELLOW), (-30, TEAL), (70, WHITE)):
        disc(d, 378, y, 32, material)
    d.line("".join(f"M-408 {y}h60" for y in range(-140, 80, 36)), LEATHER[3], 11)
    slab(d, 0, 190, 560, 260, 30, DARK, 10).fill(box(0, 194, 520, 224, 22), "#22253a").save("back")
    d = Drawing(640, 300)
    slab(d, 0, 0, 616, 280, 30, SHELL, 10).line("M-70 84H70M-70 108H70", SHELL[2], 10)
    at(d, 0, -34, badge, "scale(0.5)").save("door")
    d = Drawing(260, 500)
    slab(d, 0, 0, 60, 480, 14, DARK, 7)
    d.piece("M60-160H122V60Q122 100 90 100H60Z", ("#a8642c", "#c98444", "#7f4820", "#4a2a14"), 60, 122)
    d.fill("".join(box(104, y, 14, 20, 4) for y in range(-136, 70, 38)), "#ffe9c4")
    slab(d, -10, 0, 176, 380, 16, PINK, 8)
    at(d, -6, 0, badge, "scale(0.42)").gleam("M-76-160V160", 10, 0.5)
    for y in (-196, 196):
        slab(d, -10, y, 196, 40, 14, DARK, 7)
    d.save("film")


def tools():
    d = Drawing(200, 520).piece("M-7-254H7L17-214L12-190V0H-12V-190L-17-214Z", STEEL, -17, 17)
    d.piece("M-40-10H40Q48 20 32 44Q56 70 56 120V210Q56 250 0 250T-56 210V120Q-56 70-32 44Q-48 20-40-10Z", GREEN, -56, 56, 8)
    d.line("M-26 100V210M0 96V220M26 100V210", DARK[0], 12).gleam("M-24 6H6").save("screwdriver")
    d = Drawing(220, 520).piece("M-34-70L-100-236Q0-268 100-236L34-70Z", YELLOW, -100, 100, 8)
    d.line("".join(f"M{i * 8} -84L{i * 25} -236" for i in range(-3, 4)), YELLOW[3], 4, 0.7)
    slab(d, 0, 100, 62, 300, 30, WOOD, 8).gleam("M-14 10V210", 8, 0.5)
    slab(d, 0, -60, 92, 60, 16, CORAL, 8).line("M-42-70H42M-42-50H42", CORAL[3], 4).save("broom")
    d = Drawing(200, 520).piece("M-30-110H30L22-20Q48 80 44 200Q42 250 0 250T-44 200Q-48 80-22-20Z", BLUE, -44, 44, 8)
    slab(d, 0, -166, 124, 176, 50, BLUE, 8).gleam("M-18 60Q-26 130-22 196", 9, 0.5).fill(oval(0, 212, 11), BLUE[3])
    for x in (-32, 0, 32):
        for y in (-218, -184, -150, -116):
            disc(d, x, y, 16, WHITE, 4)
    d.save("brush")
    d = Drawing(200, 520)
    slab(d, 0, 0, 34, 340, 8, PINK, 8)
    for turn in (0, 180):
        d.group(f"rotate({turn})", lambda d: d.piece("M-20-124C-70-190-44-252 0-252S70-190 20-124Z", WHITE, -50, 50, 8)
                .line("M-30-200Q0-186 30-212M-26-164Q0-152 28-176", WHITE[2], 5))
    d.save("cotton-bud")
    d = Drawing(200, 520).piece("M0-254L16-190H-16Z", COPPER, -16, 16)
    slab(d, 0, -120, 42, 150, 8, STEEL, 7).fill("".join(oval(0, y, 7) for y in (-160, -130, -100)), STEEL[3])
    d.line("M0 190Q0 250 40 244T76 200", STEEL[2], 16)
    d.piece("M-58-54H58L38-10Q52 90 36 190Q0 212-36 190Q-52 90-38-10Z", CORAL, -56, 56, 8)
    d.fill("M10 30L-20 92H-2L-8 142L22 74H4Z", YELLOW[1]).gleam("M-28 10Q-34 90-26 160", 7, 0.5).save("welder")
    d = Drawing(260, 260)
    disc(d, 0, 0, 118, STEEL, 9).fill(oval(0, 0, 94), DARK[1]).fill(oval(7, 8, 84), "#7f89a6")
    d.line("M-40-26H40M-12-40H12M-28-22L-22 42H22L28-22M0-8V26", "#ffffff", 9).save("bin")
    d = Drawing(480, 480)
    disc(d, 0, 0, 228, YELLOW, 9).fill(oval(0, 0, 190), YELLOW[2]).fill(oval(12, 14, 170), YELLOW[0])
    d.fill(oval(26, 30, 100), YELLOW[1], 0.5).gleam("M-196-70Q-166-160-76-194", 10).save("saucer")


def garden(d):
    """A square of 600 for the cat to stand in."""
    d.fill("M-300-300H300V300H-300Z", "#a9e0fa").fill(oval(210, -210, 54), "#ffe680")
    d.fill(oval(-200, -200, 70, 28), "#ffffff").fill(oval(-170, -226, 42, 30), "#ffffff")
    d.fill("M-300 60Q-150-40 20 60T300 30V300H-300Z", "#9bd87e").fill("M-300 170Q0 100 300 170V300H-300Z", "#74c464")
    for x, y in ((-240, 60), (240, 90), (-200, 190), (215, 215)):
        at(d, x, y, sunflower, "scale(0.3)")


def sunflower(d):
    d.line("M0 0Q14 140 0 260", GREEN[2], 20).fill("M6 190Q30 100 120 120Q100 200 6 190Z", GREEN[2])
    blossom(d)


def badge(d):
    blossom(disc(d, 0, 0, 170, TEAL, 14))


def blossom(d):
    for turn in range(0, 360, 30):
        d.group(f"rotate({turn})", lambda d: d.fill(oval(0, -96, 28, 52), YELLOW[0 if turn % 60 else 2]))
    d.fill(oval(0, 0, 62), "#8a5230").fill(oval(-10, -10, 36), "#a86a3c")


def pictures():
    d = Drawing(320, 560)
    at(d, 0, -110, sunflower, "scale(1 1.02)").line("M0 150V270", GREEN[2], 20).save("sunflower")
    d = Drawing(700, 800)
    slab(d, 0, 0, 684, 784, 16, WHITE, 6)
    at(d, 0, -50, garden).fill("M0 356C-70 310-30 268 0 300C30 268 70 310 0 356Z", CORAL[0]).save("photo")
    d = Drawing(1040, 1300)
    for x in (-1, 1):
        for y in (-1, 1):
            corner = f"M{x * 490} {y * 460}V{y * 620}H{x * 330}"
            d.line(corner, DARK[0], 34, 0.35).gleam(corner, 22, 1)
    d.fill(oval(400, -530, 28), CORAL[0]).save("finder")
    d = Drawing(*CAMERA)
    face(d)
    at(d, 0, 90, lambda d: (plate(d), lens(d)))
    for x, y in HOLES:
        at(d, x, y + 90, screw, "scale(0.6)")
    d.save("icon")

    d = Drawing(720, 300)

    def snap(d):
        slab(d, 0, 0, 190, 216, 8, WHITE, 4)
        at(d, 0, -14, garden, "scale(0.27)")

    def strip(d):
        d.fill(box(0, 0, 400, 120, 6), "#5a3a28")
        d.fill("".join(box(x, y, 14, 12, 3) for x in range(-182, 190, 28) for y in (-48, 48)), "#f3dfbd")
        d.fill("".join(box(x, 0, 108, 66, 5) for x in (-128, 0, 128)), "#c98444")

    at(d, 120, 0, strip, "rotate(14)")
    at(d, -190, 0, snap, "rotate(-12)").save("keepsakes")


for part in (body, parts, dirt, troubles, back, tools, pictures):
    part()
