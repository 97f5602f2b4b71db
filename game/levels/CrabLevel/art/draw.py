#!/usr/bin/env python3
"""Draws the river crab in all its states, and the riverside. 200 units are one of the level."""
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import STEEL, WOOD, box, oval
from tools.soft import Soft, around, frill

Soft.folder = Path(__file__).parent
ORANGE = ("#fb9236", "#ffc470", "#e86a1f", "#b04a14")
RED = ("#ec5648", "#ff9a80", "#c93a36", "#942320")
SHELL = ORANGE
PALE = ("#ffd7a0", "#ffedcd", "#f7b26a", "#c9702a")
MITTEN = ("#b98748", "#dcb372", "#996932", "#7a5024")
MEAT = ("#fff8ee", "#ffffff", "#f8ddc8", "#dea588")
ROE = ("#ffc42e", "#ffe57a", "#f59f14", "#cf7c0c")
GILL = ("#b7b1c4", "#dedae6", "#948ca6", "#6b637f")
SLATE = ("#35605c", "#4b7d76", "#274a49", "#1b3636")
CELADON = ("#9fd6c2", "#d8f3e8", "#6fb59f", "#43866f")
PLUM = ("#b85c8e", "#e59bc0", "#94416f", "#6d2c50")
LEAF = ("#5fae6a", "#93d38b", "#438f58", "#2f7046")
SOY = ("#6b3417", "#a05a28", "#47200d", "#351808")
GINGER = ("#f7e39a", "#fff6cf", "#e8c96c", "#b8963f")
CHINA = ("#fbfcff", "#ffffff", "#e1e8f2", "#9fb2c8")
PETAL, DEEP_PETAL = "#ffd3e0", "#f9a8c4"


def both(d, draw):
    return d.put(draw).put(draw, scale=(-1, 1))


def carapace(d):
    def spines(d):
        for x, y in ((262, -208), (318, -130), (348, -44), (60, -286), (150, -268)):
            d.piece(f"M{x - 52} {y + 4}L{x + 22} {y - 36}L{x + 6} {y + 52}Z", SHELL, x - 90, x + 30)
    both(d, spines)
    d.dome("M0-290C190-296 356-190 364 10C370 180 240 306 0 306S-370 180-364 10C-356-190-190-296 0-290Z", SHELL, 0, 0, 360, 9)
    d.fill("M-340 110C-250 300 250 300 340 110C300 250 170 303 0 303S-300 250-340 110Z", SHELL[2], 0.7)

    def grooves(d):
        d.line("M120-170Q60-90 76-10Q130 60 96 170M0 10H70M130-20Q220-40 290 10M140 100Q210 90 262 130", SHELL[2], 13, 0.75)
        for x, y, r in ((56, -200, 26), (180, -120, 30), (206, 44, 20), (170, 186, 15), (262, -80, 12)):
            d.ball(x, y, r, r * 0.85, SHELL, 0).fill(oval(x - r // 3, y - r // 3, r // 4), "#fff0cf", 0.8)
    both(d, grooves)
    d.ball(0, 112, 58, 70, SHELL, 0).ball(0, -84, 46, 58, SHELL, 0)
    d.gleam("M-296-40Q-270-170-150-226", 18, 0.55).gleam("M-304 10v4", 18, 0.55)


def legs(d):
    """The four on the right, from the body's middle."""
    for y, angle in ((150, 42), (85, 20), (15, -2), (-55, -24)):
        def leg(d):
            d.piece("M208 6Q262 40 262 150Q236 84 190 44Z", PALE, 190, 270, 6)
            d.piece("M128-26Q196-30 226 20Q226 52 194 52Q160 24 124 24Z", SHELL, 110, 240, 6)
            d.line("M150 26l-6 16M168 36l-8 15M186 50l-9 13", "#d9a441", 5)
            d.dome(box(62, 0, 170, 62, 28), SHELL, 62, 0, 90).gleam("M20-14H110", 8, 0.5)
        d.put(leg, 215 - abs(angle), y, angle=angle)


def claws(d):
    def claw(d):
        d.dome("M130-130Q230-150 250-250L186-280Q176-210 110-196Z", SHELL, 190, -200, 100)
        d.piece("M196-390Q150-470 66-456Q116-428 128-372Z", PALE, 60, 200).piece("M140-330Q70-330 40-404Q96-376 150-390Z", PALE, 40, 150)
        d.ball(196, -318, 78, 80, SHELL)
        d.put(lambda d: d.dome(frill(0, 0, 66, 25, 15, 1.3), MITTEN, 0, 0, 66, 4), 156, -358, angle=-42)
        d.line("M118-338l14 12M136-356l14 12M154-372l14 12M172-388l14 12", MITTEN[1], 5).gleam("M246-330Q254-296 232-272", 8, 0.4)
    both(d, claw)


def crab(d):
    both(d, legs)
    claws(d)
    d.put(carapace, scale=0.68)


def fibres(d, x, y, rx, ry, count, seed):
    chance = random.Random(seed)
    for ring in (1, 0.62, 0.22):
        for px, py in around(x, y, rx * ring, ry * ring, max(2, round(count * ring)), chance.random()):
            def flake(d):
                d.dome(oval(0, 0, 46, 23), MEAT, 0, 0, 46, 4).line("M-28 4Q0-4 28 4", MEAT[2], 4)
                if chance.random() < 0.45:
                    d.line("M-24-12Q0-21 24-12", "#fba062", 8)
            d.put(flake, px, py, angle=chance.randint(-50, 50))


def roe(d, x, y, rx, ry):
    d.dome(frill(x, y, rx, ry, 11, 1.16), ROE, x, y, max(rx, ry), 5)
    for px, py in around(x, y, rx * 0.55, ry * 0.62, 7, 0.1) + [(x, y)]:
        r = round(min(rx, ry) * 0.27)
        d.ball(px, py, r, r, ("#fbab1e", "#ffd95e", "#f08a12", ""), 0).fill(oval(px - r // 3, py - r // 3, r // 4), "#ffffff", 0.8)


def whole_crabs():
    global SHELL
    d = Soft(1000, 960)
    claws(d)
    d.put(carapace, scale=0.68).save("crab")
    Soft(1000, 960).put(legs).save("legs")
    Soft(780, 660).put(carapace).save("shell")

    # The second crab is a red one, or it would seem to be the first, full again.
    SHELL = RED
    d = Soft(1000, 960)
    both(d, legs)
    claws(d)
    d.dome(frill(0, 10, 270, 225, 16, 1.08), SHELL, 0, 10, 270, 8).ball(0, 10, 240, 196, PALE, 4)
    both(d, lambda d: d.line("M0-170V190M20-70L190-110M20 0H230M20 70L190 130", PALE[2], 10))
    d.save("opened-crab")
    SHELL = ORANGE
    d = Soft(500, 420).dome(frill(0, 0, 222, 180, 14, 1.1), MEAT, 0, 0, 222, 5)
    fibres(d, 0, 0, 175, 140, 17, 3)
    roe(d, 0, -10, 62, 52)
    d.save("opened-meat")


def single_legs():
    d = Soft(120, 300).piece("M-46-140H46Q58 0 46 140H-46Q-58 0-46-140Z", SHELL, -52, 52, 6)
    d.fill(oval(0, -138, 42, 9), MEAT[0]).fill(oval(0, 138, 42, 8), PALE[0]).gleam("M-26-100Q-32 0-27 70", 10, 0.55)
    d.fill(oval(18, -60, 7) + oval(6, 10, 6) + oval(22, 76, 7), PALE[0], 0.8).save("leg-tube")
    d = Soft(120, 130).dome("M-46 60Q-56 0-34-20Q-44-60 0-60T34-20Q56 0 46 60Z", SHELL, 0, 0, 60)
    d.line("M-32-18Q0-6 32-18", SHELL[3], 5, 0.6).gleam("M-26 8V36", 9, 0.55).save("leg-joint")
    d = Soft(120, 240).piece("M-26 0H30Q36 60-8 116Q-6 60-26 0Z", PALE, -26, 34, 6)
    d.line("M36-60l16 8M34-36l16 8M32-12l16 8", "#d9a441", 5)
    d.piece("M-46-116H46Q44-40 30 8Q0 22-28 8Q-46-40-46-116Z", SHELL, -46, 46, 6).gleam("M-25-90L-18-24", 9, 0.55).save("leg-tip")
    d = Soft(120, 280).piece(box(0, 0, 76, 268, 34), MEAT, -38, 38, 5)
    for y in range(-104, 110, 44):
        d.line(f"M-26 {y + 8}Q0 {y - 10} 26 {y}", "#fb9a5c", 13, 0.9)
    d.line("M-12-116V116M12-116V116", "#ffffff", 4, 0.7).save("leg-meat")
    up = "M0 56V-52M-30-20L0-56L30-20"
    Soft(100, 160).line(up, SHELL[3], 28).line(up, "#ffffff", 18).save("push")


def halves():
    """The right half; all its layers begin at the cut."""
    d = Soft(720, 640)
    for x, y in ((318, -90), (334, 0), (316, 94), (268, 180)):
        d.ball(x - 8, y, 30, 34, SHELL)
    d.dome("M0-272C180-276 330-176 336 10C340 166 220 286 0 286Z", SHELL, 100, 0, 320, 6)
    d.dome("M0-244C164-248 304-160 308 10C312 150 204 258 0 258Z", PALE, 100, 0, 300, 0)
    for y, angle in ((-120, -24), (-36, -6), (48, 10), (132, 30)):
        d.put(lambda d: d.fill(box(0, 0, 190, 58, 28), PALE[2], 0.8).fill(box(4, 6, 174, 42, 20), PALE[1], 0.7), 180 - abs(angle), y, angle=angle)
    d.save("half")
    d = Soft(290, 460).dome("M-130-214C20-214 134-130 136 6C138 120 40 216-130 222Q-146 0-130-214Z", MEAT, 0, 0, 220, 5)
    fibres(d, -18, 4, 88, 165, 14, 5)
    d.save("half-meat")
    d = Soft(200, 360)
    roe(d, 0, 0, 84, 160)
    d.save("roe")
    d = Soft(200, 420)
    for y, angle in ((130, 22), (-130, -22), (78, 12), (-78, -12), (26, 4), (-26, -4)):
        d.put(lambda d: d.dome("M-74 0Q-10-40 56-26Q84 0 56 26Q-10 40-74 0Z", GILL, 0, 0, 70, 5)
              .line("M-56 0H56M-20-16v32M4-20v40M28-20v40", GILL[2], 4), 14 - abs(angle) * 1.5, y, angle=angle)
    d.save("gills")

    olive, mauve = ("#8fa85a", "#c2d48c", "#6d873f", "#4c6229"), ("#a98bc4", "#d5c0e8", "#8566a6", "#5f4580")
    d = Soft(180, 180).dome("M-72-50Q0-86 72-50Q80 10 0 74Q-80 10-72-50Z", olive, 0, -10, 76)
    d.line("M-30-24Q0-6 30-24M0-12V30", olive[2], 7).gleam("M-52-38Q-36-50-16-52").save("leftover-1")
    d = Soft(180, 180).dome(frill(0, 0, 58, 58, 6, 1.6), GILL, 0, 0, 74).ball(0, 0, 26, 26, GILL, 3)
    d.gleam("M-44-22Q-38-40-20-46").save("leftover-2")
    curl = "M-54 40C-70-70 60-76 54 4C50 56-10 50-6 6"
    Soft(180, 180).line(curl, mauve[3], 50).line(curl, mauve[0], 40).gleam("M-56-4Q-44-46-4-52", 8, 0.6).save("leftover-3")


def dishes():
    d = Soft(360, 260)
    fibres(d, 0, 0, 126, 82, 13, 8)
    d.save("pile")
    for name in ("cup", "cup-roe", "cup-full", "cup-meat"):
        d = Soft(440, 440).dome(frill(0, 0, 196, 196, 10, 1.16), CELADON, 0, 0, 200, 8)
        d.fill(oval(0, 0, 168), CELADON[2]).ball(8, 10, 154, 152, CELADON, 0).gleam("M-170-60Q-146-136-70-168", 9)
        d.blossom(6, 8, 56, CELADON[1], CELADON[2])
        if name in ("cup-roe", "cup-full"):
            roe(d, 0, 0, 140, 140)
        if name in ("cup-full", "cup-meat"):
            fibres(d, 0, 0, *((84, 84) if name == "cup-full" else (108, 112)), 13, 2)
        d.save(name)


def bowl(d, material):
    d.fill(oval(8, 130, 170, 34), "#27304f", 0.25).piece(box(0, 120, 160, 36, 14), material, -80, 80)
    d.piece("M-200-30C-196 170 196 170 200-30Z", material, -200, 200).ball(0, -30, 200, 72, material)
    d.fill(oval(0, -28, 180, 58), material[2])
    for x, y in ((-110, 62), (0, 84), (110, 62)):
        d.blossom(x, y, 22, "#ffffff" if material is CELADON else DEEP_PETAL, ROE[0])


def platter(d):
    d.fill(oval(8, 46, 470, 190), "#27304f", 0.25).ball(0, 30, 470, 190, CHINA).ball(0, 14, 470, 186, CHINA)
    d.line(oval(0, 14, 446, 170), CELADON[2], 8).dome(frill(0, 14, 400, 148, 14, 1.08), LEAF, 0, 14, 400, 5)
    d.put(crab, 0, 0, (0.8, 0.5))


def table():
    for name, height in (("meat-bowl", 62), ("meat-bowl-begun", 52)):
        d = Soft(440, 360)
        bowl(d, CELADON)
        d.fill(oval(0, -24, 170, 50), ROE[0])
        fibres(d, 0, -4 - height, 118, height - 10, 14, height)
        roe(d, 0, -50 - height, height, height - 26)
        d.save(name)
    d = Soft(440, 360)
    bowl(d, CHINA)
    d.ball(0, -22, 168, 50, SOY, 0).gleam("M-120-30Q-80-54-20-54", 9, 0.5)
    d.line("M10-24l50-10M30-6l56-12M-40-4l40-14", GINGER[0], 9).line(oval(100, -34, 13, 7) + oval(-76, -14, 13, 7), LEAF[1], 6)
    d.save("soy")
    Soft(980, 520).put(platter).save("platter")
    d = Soft(1000, 900).dome(frill(0, 30, 440, 390, 14, 1.1), LEAF, 0, 30, 440, 10)
    d.put(crab, 0, 70, 0.92).save("icon")

    indigo = "#46578f"
    d = Soft(2000, 1240).fill(box(0, 0, 2000, 1240, 30), WOOD[0]).fill(box(0, -604, 2000, 32, 14), WOOD[1])
    d.fill(box(0, 30, 1700, 1160, 10), indigo)
    for row, y in enumerate(range(-490, 620, 130)):
        for x in range(-780 + row % 2 * 75, 800, 150):
            d.line(f"M{x - 40} {y}a40 34 0 0 1 80 0M{x - 20} {y}a20 17 0 0 1 40 0", "#ffffff", 6, 0.16)
    d.line("M-846-532H846", "#ffffff", 7, 0.6).save("table")


def spoons():
    """Of china, the bowl to the right."""
    d = Soft(500, 220).dome("M-216-34Q-90-30 20-40C70-96 236-100 236 0S70 96 20 40Q-90 30-216 34Q-256 0-216-34Z", PLUM, 0, 0, 240, 7)
    d.ball(136, 0, 86, 60, CHINA, 0).gleam("M-200-14H-20", 8, 0.45).blossom(-190, 4, 18, PETAL, ROE[0]).save("china-spoon")
    for name in ("bite", "bite-dipped"):
        d = Soft(500, 220).put(lambda d: fibres(d, 0, 0, 62, 46, 7, 4), 136, 0, 0.85)
        if name == "bite-dipped":
            d.fill(frill(122, 12, 56, 34, 9, 1.2), "#d98f3c", 0.55).gleam("M88 4Q98-14 118-16", 7, 0.7)
            d.line(oval(112, 14, 8, 5) + oval(146, 24, 8, 5) + oval(160, -16, 8, 5), LEAF[1], 6)
        d.save(name)

    d = Soft(140, 480).piece("M-9 60V-190Q-24-200-24-222Q0-244 24-222Q24-200 9-190V60Z", STEEL, -24, 24)
    d.gleam("M-2-180V20", 4).grip(50, 234, 38, PLUM).save("pusher")
    # It rests upside down.
    d = Soft(160, 480).put(lambda d: d.piece("M-14 40V-90Q-52-130-50-216Q-26-240-10-226L0-196L10-226Q26-240 50-216Q52-130 14-90V40Z", STEEL, -50, 50)
                           .gleam("M-32-206Q-30-150-12-118", 6).grip(30, 234, 40, PLUM), angle=180)
    d.save("opener")


def lotus_leaf(d):
    d.dome(frill(0, 0, 190, 190, 11, 1.1), LEAF, 0, 0, 190, 6)
    d.line("".join(f"M0 0L{x} {y}" for x, y in around(0, 0, 165, 165, 11)), LEAF[1], 6, 0.6).fill(oval(0, 0, 14), LEAF[1])


def blossoms(d, spots, seed):
    chance = random.Random(seed)
    for x, y in spots:
        d.blossom(x, y, chance.randint(28, 42), chance.choice((PETAL, DEEP_PETAL, "#fff0f5")), "#e8749c")


def places():
    d = Soft(1080, 1040).fill(box(6, 16, 1050, 1000, 110), "#1d3a2a", 0.3).dome(box(0, -6, 1050, 1000, 110), SLATE, 0, 0, 700, 8)
    d.line(box(0, -6, 990, 940, 84), "#d9bd7a", 5, 0.7).gleam("M-500-280V-390Q-496-476-410-484H-300", 7, 0.25).save("board")

    # Below the board: the raft's edge, and the river.
    d = Soft(1700, 2800)
    for y in (-1400, 1400):
        d.fill(box(0, y, 1700, 1240 if y < 0 else 1010, 2), "#7cc6bb")
    for x, y in ((-300, -900), (180, -960), (-60, -1100), (380, -1240), (-420, -1260), (-200, 960), (240, 1080), (-380, 1200), (60, 1260)):
        d.line(f"M{x} {y}q30 18 60 0t60 0", "#ffffff", 7, 0.4)
    for y in (-780, 895):
        d.fill(box(0, y + 22, 1700, 40, 2), "#2f7066", 0.25).fill(box(0, y, 1700, 46, 2), "#b5a55a").line(f"M-850 {y - 9}H850", "#e2d796", 9)
        d.line("".join(f"M{x} {y - 20}v40m14-40v40" for x in range(-750, 800, 300)), "#7d6c38", 8)
    for x, y, scale in ((-520, 1070, 0.8), (560, 1090, 0.9), (-700, -1000, 0.8), (120, -1200, 0.6), (720, -960, 0.6)):
        d.put(lotus_leaf, x, y, scale)
    d.line("M700-1150Q400-960 120-930T-220-880M250-950Q200-870 110-850", "#7a5240", 16)
    blossoms(d, ((-220, -880), (-140, -915), (-50, -895), (30, -945), (110, -850), (150, -925), (230, -890), (290, -985), (420, -1010), (520, -1080)), 1)
    blossoms(d, ((-120, 985), (170, 1180), (330, 965)), 2)
    d.save("river")

    d = Soft(1080, 540).fill(box(4, 8, 1040, 500, 30), "#4a4a20", 0.18).fill(box(0, 0, 1040, 500, 30), "#fbe3e6")
    d.line(box(0, 0, 1000, 460, 18), DEEP_PETAL, 5)
    for x in (-230, 0, 230):
        d.blossom(x, 0, 90, PETAL, "#fbe3e6")
    for x, y, angle in ((-430, 150, 20), (-390, 180, -20), (-440, 80, 60)):
        d.put(lambda d: d.ball(0, 0, 50, 34, GINGER, 5).line(oval(0, 0, 34, 20), GINGER[2], 3), x, y, angle=angle)
    d.ball(420, -140, 66, 66, CELADON).ball(420, -140, 50, 50, ("#d9c56a", "#efe2a0", "#bfa848", ""), 0).blossom(424, -138, 24, "#fffbe8", ROE[0], 8)
    blossoms(d, ((-440, -170), (450, 180)), 5)
    d.save("napkin")

    d = Soft(900, 1400).line("M-230 690Q-180 300-250 0T-170-380M-236 40Q-100-120 60-300M-240-200L-380-360", "#7a5240", 52)
    crown = ((-300, -420, 190), (-40, -480, 190), (190, -400, 160), (-330, -170, 120), (-110, -270, 150))
    for x, y, r in crown:
        d.dome(frill(x + 30, y, r, r * 0.85, 11), (DEEP_PETAL, PETAL, "#f08cb0", ""), x, y, r, 0)
    for x, y, r in crown:
        blossoms(d, around(x + 30, y, r * 0.6, r * 0.5, 4, x / 700), x)
    d.save("cherry-tree")


if __name__ == "__main__":
    for draw in (whole_crabs, single_legs, halves, dishes, table, spoons, places):
        draw()
