#!/usr/bin/env python3
"""Draws the headphones in all their states, and what only this level has. 100 units are one of the level."""
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from cleaning.draw import MUD, blob, drops, fluff, foam, in_oval, stains, star
from tools.draw import CORAL, CREAM, GREEN, PINK, STEEL, TEAL, WOOD, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
FADED = ("#ddd3c4", "#f1ebe0", "#bfb29e", "#857762")
LEATHER = ("#7d6354", "#9c8171", "#5f493d", "#43322a")
DARK = ("#4b5266", "#6a7289", "#363b4c", "#262a38")
SLIME = ("#8fe04a", "#c9f58f", "#62c02f", "#3f9420")
RUBBER = ("#e0a23c", "#f5cd7d", "#c2802a", "#84541a")


def tube(d, path, width, material):
    d.line(path, material[3], width + 8).line(path, material[2], width)
    d.group(f"translate(-{width * 0.05:g} -{width * 0.09:g})", lambda d: d.line(path, material[0], width * 0.76))
    d.group(f"translate(-{width * 0.1:g} -{width * 0.22:g})", lambda d: d.line(path, material[1], width * 0.16, 0.9))


def ring(x, y, rx, ry, width):
    return oval(x, y, rx, ry) + oval(x, y, rx - width, ry - width)


def both_sides(d, draw):
    for side in (-1, 1):
        draw(d, side)
    return d


def letter(d, side, x, y, size, color):
    shape = "M-5-10V10H7" if side < 0 else "M-6 10V-10H1C9-10 9 1 1 1H-6M0 1L7 10"
    d.group(f"translate({x} {y}) scale({size})", lambda d: d.line(shape, color, 4))


def whole(d, shell, cushion, half=215, top=-330, cup=130):
    """From the front, as they are worn."""
    arch = f"M{-half} {cup - 170}C{-half} {top} {half} {top} {half} {cup - 170}"
    crown = round((cup - 170) * 0.25 + top * 0.75)
    tube(d, f"M{-half * 0.62:.0f} {crown + 84}Q0 {crown - 2} {half * 0.62:.0f} {crown + 84}", 44, cushion)
    for side in (-1, 1):
        x = side * half
        d.piece(box(x, cup - 130, 28, 110, 8), STEEL, x - 14, x + 14)
    tube(d, arch, 58, shell)
    for side in (-1, 1):
        x, inner, outer = side * half, side * (half - 62), side * (half + 52)
        d.piece(box(outer, cup, 56, 140, 26), YELLOW if shell is CORAL else FADED, outer - 28, outer + 28)
        d.piece(box(inner, cup, 92, 270, 45), cushion, inner - 46, inner + 46)
        d.line("".join(f"M{inner - 26} {cup + y}q26 8 52 0" for y in (-80, -40, 0, 40, 80)), cushion[2], 4)
        d.piece(box(x, cup, 100, 228, 46), shell, x - 50, x + 50).gleam(f"M{x - 27} {cup - 70}V{cup + 20}", 9, 0.6)
        if shell is CORAL:
            d.fill(star(x + 8, cup, 30), YELLOW[1])
    if shell is CORAL:
        d.fill(star(0, crown, 21), YELLOW[1])
        both_sides(d, lambda d, s: d.fill(star(s * half * 0.42, crown + 15, 15), "#ffffff"))
    return d


def as_found():
    whole(Drawing(620, 600), CORAL, TEAL).save("whole-new")
    whole(Drawing(800, 660), CORAL, TEAL, 300, -330, 40).save("worn")
    band = [(-208, -90), (-175, -175), (-105, -235), (0, -256), (100, -238), (170, -180), (206, -100)]
    cups = [(s * x, y) for s in (-1, 1) for x, y in ((215, 60), (150, 50), (250, 130), (160, 140), (215, 200), (150, 220))]
    d = stains(whole(Drawing(620, 600), FADED, LEATHER), band + cups, 19)
    rng = random.Random(3)
    both_sides(d, lambda d, s: d.fill(blob(s * 140, 130 + s * 50, 22, rng), YELLOW[1])).save("whole-old")

    d = Drawing(620, 600)
    for i in range(7):  # the web's spokes, from the crown
        d.line(f"M0-200L{(i - 3) * 58} {(20, 0, 50, 70, 50, 0, 20)[i] - abs(i - 3) * 22}", "#ffffff", 4, 0.9)
    for k in (0.3, 0.52, 0.74, 0.95):
        ends = [((i - 3) * 58 * k, -200 + (200 + (20, 0, 50, 70, 50, 0, 20)[i] - abs(i - 3) * 22) * k) for i in range(7)]
        d.line("".join(f"M{a[0]:.0f} {a[1]:.0f}Q{(a[0] + b[0]) * 0.45:.0f} {(a[1] + b[1]) / 2 - 20 * k:.0f} {b[0]:.0f} {b[1]:.0f}"
                       for a, b in zip(ends, ends[1:])), "#ffffff", 4, 0.9)
    fluff(d, [(x, y + 6) for x, y in band] + cups[::2] + [(-30, 210), (45, 160), (-160, 150), (160, 150)], 36).save("dust")
    stains(Drawing(620, 600), [(x, y + 30) for x, y in cups] + [(-60, 250), (50, 260)], 48, 4, DARK, 0.13).save("dust-shadow")
    d = Drawing(200, 200)
    d.lines += ['<radialGradient id="g" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="100">',
                '<stop offset="0.3" stop-color="#fff6c8"/>', '<stop offset="1" stop-color="#fff6c8" stop-opacity="0"/>',
                "</radialGradient>"]
    d.fill(oval(0, 0, 100), "url(#g)").save("glow")


def speaker(d, side):
    """These three are drawn around a cup's middle, at the size of the opened headphones."""
    d.fill(oval(0, 0, 104, 128), DARK[2]).fill(oval(2, 3, 98, 122), DARK[0]).piece(oval(0, 0, 76, 84), STEEL, -76, 76, 4)
    for x, y in in_oval(0, 0, 69, 77, 110)[14:]:
        d.fill(oval(x, y, 3.6), DARK[1])
    d.piece(oval(0, 0, 22), DARK, -22, 22, 2)
    letter(d, side, 0, 0, 1.1, "#ffffff")
    for x, y in ((-58, -88), (58, -88), (-58, 88), (58, 88)):
        d.piece(oval(x, y, 7), STEEL, x - 7, x + 7, 2).line(f"M{x - 3} {y - 2}l6 4", DARK[2], 2)


def rim(d, shell):
    d.piece(ring(0, 0, 128, 152, 26), shell, -128, 128, 5).gleam("M-112-36Q-102-100-54-124", 6, 0.7)


def grime(d):
    d.fill(oval(0, 0, 116, 140), MUD[0], 0.4)
    stains(d, in_oval(0, 0, 104, 128, 26), 17, 2, opacity=0.5)


def on_cups(d, draw):
    return both_sides(d, lambda d, s: d.group(f"translate({s * 138} 90)", lambda d: draw(d, s)))


def opened():
    def frame(shell):
        d = Drawing(700, 800)
        both_sides(d, lambda d, s: tube(d, f"M{s * 258} -110Q{s * 256} -50 {s * 222} -16", 26, STEEL))
        tube(d, "M-260-110C-262-380 262-380 260-110", 68, shell)
        return on_cups(d, lambda d, s: rim(d, shell))

    d = Drawing(700, 800)
    tube(d, "M-138 240C-138 330-30 350-10 310S-90 270-60 330S100 350 150 335", 13, DARK)
    d.piece(box(215, 332, 70, 14, 6), YELLOW, 180, 250, 4).piece(box(170, 332, 64, 32, 11), DARK, 138, 202, 4)
    tube(d, "M-150-222Q0-300 150-222", 44, DARK)
    on_cups(d, speaker).save("speakers")
    d = frame(CORAL).fill(star(0, -312, 25), YELLOW[1])
    both_sides(d, lambda d, s: d.fill(star(s * 112, -294, 18), "#ffffff").fill(star(s * 208, -232, 22), YELLOW[1])).save("frame-new")
    d = frame(FADED)
    d.line("M-210-240l24 4M-196-222l14-26M60-316l30 12M190-250l26 20M-250-150l18 12", FADED[3], 3, 0.6).save("frame-old")
    d = Drawing(300, 340)
    grime(d)
    d.save("grime")
    crumbs = [(x, -312 + x * x // 600 + y) for x, y in zip(range(-165, 166, 30), (4, -10, 12, -6, 10, -12) * 2)]
    fluff(stains(Drawing(700, 800), crumbs, 17, 5, opacity=0.9), crumbs[1::3], 17).save("band-crumbs")

    for side, name in ((-1, "left"), (1, "right")):
        d = Drawing(300, 340)
        tube(d, f"M{side * 70} -100L{side * 112} -140", 26, STEEL)
        speaker(d, side)
        rim(d, FADED)
        d.save(f"cup-{name}")

    def suds(d):
        d.group("scale(0.45)", lambda d: foam(d, in_oval(0, 0, 215, 265, 62), 44))

    def wet(d):
        d.fill(oval(0, 0, 116, 140), "#7fd0fa", 0.35).group("scale(0.45)", lambda d: drops(d, in_oval(0, 0, 225, 275, 60)))

    for name, layers in (("suds", [suds]), ("wet", [wet]), ("all-layers", [grime, suds, wet])):
        d = Drawing(300, 340)
        for layer in layers:
            layer(d)
        d.save(name)


def cover(material):
    d = Drawing(240, 280).fill(oval(0, 0, 70, 94), material[3]).fill(oval(3, 5, 54, 76), material[2])
    d.piece(ring(0, 0, 110, 134, 52), material, -110, 110, 6).gleam("M-88-20Q-82-84-34-108", 10, 0.45)
    for turn in range(0, 360, 30):
        d.group(f"scale(1 1.3) rotate({turn})", lambda d: d.line("M0-64q4-8 0-17", material[2], 3.5))
    return d


def parts():
    rng = random.Random(8)
    d = cover(LEATHER)
    for x, y, r in ((-76, 44, 24), (60, -76, 22), (40, 96, 19), (86, 16, 13)):
        d.fill(blob(x, y, r + 5, rng), LEATHER[3]).fill(blob(x, y, r, rng), "#efd48a").fill(oval(x + 3, y + 2, 3), RUBBER[2])
    d.line("M-50-96l14 14l-6 14M-30 96l12 12l-4 14M84-30l16-8", LEATHER[3], 4).save("cover-old")
    for side, name in ((-1, "left"), (1, "right")):
        d = cover(TEAL)
        letter(d, side, 0, 4, 3, "#ffffff")
        d.save(f"cover-{name}")
        d = cover(TEAL).piece(box(0, 0, 228, 84, 8), CREAM, -114, 114, 4)
        letter(d, side, 0, 0, 2.6, CORAL[2])
        d.save(f"cover-{name}-wrapped")
    for name, shape in (("elastic", oval(0, 0, 96, 120)),
                        ("elastic-held", "M0-128C80-130 50-40 88 20S60 132 0 124S-110 80-76 10S-70-126 0-128Z")):
        d = Drawing(240, 290)
        tube(d, shape, 22, RUBBER)
        d.line("M-20-134l-4 16M14-132l2 18M80 50l16 8M-92 56l16-6", RUBBER[3], 3).save(name)
    glint = "M0-54Q7-7 54 0Q7 7 0 54Q-7 7-54 0Q-7-7 0-54Z"
    Drawing(120, 120).line(glint, CORAL[0], 9).fill(glint, "#ffffff").save("marker")
    d = Drawing(100, 100).piece(blob(0, 0, 38, rng), ("#e8b23c", "#fbdc86", "#c48a22", "#6b4510"), -38, 38, 6)
    stains(d, [(-10, 8), (12, -8)], 9).save("crumb")
    d = Drawing(100, 100).line(blob(0, 0, 34, rng), "#43322a", 8)
    fluff(d, [(0, 0)], 40, 2, ("#d9b8f5", "#f3e6ff", "#b48ddb", "#6f4a9c")).save("lint")  # bright, on the grey grille


def supplies():
    d = Drawing(300, 480).grip(-60, 234, 38, WOOD)
    for i in (-5, 5, -4, 4, -3, 3, -2, 2, -1, 1, 0):
        d.piece(f"M{i * 9 - 9} -70L{i * 24 - 14} {-222 + i * i}Q{i * 24} {-240 + i * i} {i * 24 + 14} {-222 + i * i}L{i * 9 + 9} -70Z",
                YELLOW, i * 18 - 30, i * 18 + 30, 5)
    d.piece("M-66-104H66L40-40H-40Z", CORAL, -66, 66).line("M-54-84H54M-46-64H46", CORAL[1], 5).save("broom")

    d = Drawing(280, 280).fill(oval(5, 9, 130), "#000000", 0.15).piece(oval(0, 0, 128), PINK, -128, 128)
    d.fill(oval(0, 0, 108), PINK[3]).fill(oval(4, 6, 100), PINK[2]).save("tub")
    # It lies askew, so that the slime shows below it.
    d = Drawing(320, 320).fill(oval(24, -12, 112), "#000000", 0.25).piece(oval(20, -24, 112), PINK, -92, 132)
    d.piece(oval(20, -24, 90), (PINK[1], "#ffffff", PINK[0], PINK[2]), -70, 110, 5).gleam("M-50-30Q-46-82-4-98", 9)
    d.fill(oval(28, -10, 36), PINK[3], 0.4).piece(oval(20, -24, 34), YELLOW, -14, 54).fill(oval(8, -37, 10, 8), "#ffffff", 0.9).save("tub-lid")
    for i, (r, squash) in enumerate(((96, 1), (170, 0.6), (260, 0.42), (325, 0.36))):
        rng = random.Random(i + 4)
        d = Drawing(760, 340).piece(blob(0, 0, r, rng, 0.16, squash), SLIME, -r, r, 8)
        d.gleam(f"M{-r * 0.6:.0f} -20Q{-r * 0.45:.0f} -58 {-r * 0.1:.0f} -62", 12)
        for x, y in in_oval(10, 10, r * 0.7, r * squash * 0.6, 7 + i * 2):
            d.fill(oval(x, y, rng.randint(6, 13)), SLIME[1], 0.9)
        stains(d, in_oval(0, 0, r * 0.72, r * squash * 0.55, i * i * 2), 17, opacity=0.85).save(f"slime-{i}")

    d = Drawing(220, 220).fill(oval(5, 8, 100), "#000000", 0.15).piece(oval(0, 0, 98), STEEL, -98, 98)
    d.fill(oval(0, 0, 80), CORAL[3]).fill(oval(2, 4, 76), CORAL[0]).line("M-10 4q20-24 32 4q0 36-44 28q-34-20-10-60", CORAL[1], 7)
    d.fill("M40 62Q74 50 78 76Q70 108 52 92Z", CORAL[0]).save("paint-jar")


def desk():
    d = Drawing(400, 400).fill(oval(5, 8, 190), "#000000", 0.15).fill(oval(0, 0, 190), DARK[2])
    for r in range(84, 184, 16):
        d.line(oval(0, 0, r), DARK[0], 3)
    d.fill("M0 0L-160-90A184 184 0 0 1-90-160ZM0 0L160 90A184 184 0 0 1 90 160Z", "#ffffff", 0.12)
    d.fill(oval(0, 0, 64), YELLOW[0]).fill(oval(0, 0, 8), DARK[2]).save("record")
    d = Drawing(260, 180).fill(box(4, 7, 240, 156, 14), "#000000", 0.15).piece(box(0, 0, 240, 156, 14), GREEN, -120, 160, 0)
    d.fill(box(0, -14, 204, 96, 8), CREAM[1]).line("M-84-44H30", CORAL[1], 6).fill(box(0, -2, 140, 44, 22), DARK[0])
    both_sides(d, lambda d, s: d.fill(star(s * 48, -2, 16, 0.7, 6), "#ffffff")).fill("M-70 78L-56 46H56L70 78Z", GREEN[2]).save("tape")


for draw in (as_found, opened, parts, supplies, desk):
    draw()
