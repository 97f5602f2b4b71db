#!/usr/bin/env python3
"""Draws the tank in its layers, which share one box, and what lives in it and cleans it."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, GREEN, PINK, STEEL, TEAL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab
from tools.grime import lather

Drawing.folder = Path(__file__).parent
TANK = (1020, 960)
NAVY = ("#3f5f94", "#6585b8", "#314c7a", "#243a60")
ORANGE = ("#ff9238", "#ffc07a", "#f0731f", "#bd5212")
VIOLET = ("#a583ea", "#cdb8f8", "#8663d2", "#6247a5")
SAND = ("#f6dca8", "#fdefcc", "#e6c283", "#c39c5c")
chance = random.Random(4)
between = chance.randint


def blob(x, y, rx, ry, lobes=9):
    points = [(x + rx * (k := chance.uniform(0.7, 1.15)) * math.cos(i * math.tau / lobes),
               y + ry * k * math.sin(i * math.tau / lobes)) for i in range(lobes)]
    middles = [((a[0] + b[0]) / 2, (a[1] + b[1]) / 2) for a, b in zip(points, points[1:] + points[:1])]
    return "M%.0f %.0f" % middles[-1] + "".join("Q%.0f %.0f %.0f %.0f" % (*p, *m) for p, m in zip(points, middles)) + "Z"


def downwards(d, path, top, bottom, colors, opacity=1):
    name = f"v{len(d.lines)}"
    d.lines.append(f'<linearGradient id="{name}" gradientUnits="userSpaceOnUse" x1="0" y1="{top}" x2="0" y2="{bottom}">')
    d.lines += [f'<stop offset="{i}" stop-color="{color}"/>' for i, color in enumerate(colors)] + ["</linearGradient>"]
    return d.fill(path, f"url(#{name})", opacity)


def bubble(d, x, y, r):
    d.fill(oval(x, y, r), "#ffffff", 0.3).line(oval(x, y, r), "#ffffff", r / 7, 0.9)
    return d.fill(oval(x - r * 0.35, y - r * 0.35, r * 0.22), "#ffffff")


def back(d):
    downwards(d, "M-480-385L-430-450H430L480-385V430H-480Z", -450, 430, ("#e9f8fb", "#b5dfe9"))
    d.fill("M-480-385L-430-450V300L-480 400Z", "#8fc4d6", 0.5).fill("M480-385L430-450V300L480 400Z", "#8fc4d6", 0.5)
    d.line("M-480-385L-430-450H430L480-385", NAVY[3], 26).line("M-480-385L-430-450H430L480-385", NAVY[1], 16)
    return gravel(d)


def gravel(d):
    d.fill("M-476 430V300Q-430 230-300 236T0 256T300 232T476 300V430Z", SAND[0])
    d.fill("M-476 430V370Q-200 340 0 366T476 360V430Z", SAND[2])
    for y in range(272, 410, 33):
        for x in range(-436, 440, 62):
            stone = chance.choice([PINK, TEAL, WHITE, YELLOW, SAND, CORAL, VIOLET, SAND, WHITE])
            px, py, r = x + between(-14, 14), y + between(-9, 9), between(17, 28)
            d.fill(oval(px, py + 4, r, r * 0.66), stone[2]).fill(oval(px - 2, py, r * 0.88, r * 0.56), stone[1])
    return d


def front(d):
    d.line("M-480-385V430M480-385V430", NAVY[3], 20).line("M-480-385V430M480-385V430", "#9fd3e6", 11)
    slab(d, 0, -380, 996, 40, 18, NAVY).gleam("M-460-388H-120", 7, 0.4)
    return slab(d, 0, 440, 1006, 62, 22, NAVY).gleam("M-460 424H60", 8, 0.35)


def shine(d):
    return d.fill("M-440-340h110L-440-110Z M-290-340h40L-440 50V-30Z M450 20V130L390 240H335Z", "#ffffff", 0.3)


def tank():
    back(Drawing(*TANK)).save("tank-back")
    gravel(Drawing(*TANK)).save("gravel")
    front(Drawing(*TANK)).save("tank-front")
    shine(Drawing(*TANK)).save("glass-clean")
    Drawing(*TANK).fill(box(0, 20, 950, 790, 8), "#9aa596", 0.16).save("glass-dull")

    d = Drawing(*TANK)
    for x, y, rx, ry in ((-270, -200, 185, 105), (40, -225, 170, 80), (300, -140, 155, 135), (-110, -20, 190, 95),
                         (200, 90, 225, 95), (-310, 130, 145, 95), (-40, 165, 130, 60)):
        d.fill(blob(x, y, rx * 1.08, ry * 1.2, 13), "#8fbf56", 0.5)
        for k in (-0.5, -0.1, 0.4):
            px, end = round(x + k * rx), y + round(ry * 0.8) + between(5, 55)
            d.line(f"M{px} {y}V{end}", "#68a544", 20).fill(oval(px, end, 15, 19), "#68a544")
        d.fill(blob(x, y, rx, ry, 15), "#68a544").fill(blob(x + 16, y + 10, rx * 0.6, ry * 0.55, 11), "#4f8f3c")
        d.gleam(f"M{x - rx * 0.55:.0f} {y - ry * 0.2:.0f}q10-26 48-28", 9, 0.45)
        for _ in range(9):
            px, py = round(x + between(-rx, rx) * 0.85), round(y + between(-ry, ry) * 0.85)
            d.fill(oval(px, py, between(5, 12)), chance.choice(["#a6d36c", "#3f7f36"]), 0.85)
    d.save("moss")

    d = Drawing(*TANK)
    d.fill("M-470 412V300Q-430 222-300 228T0 246T300 224T470 300V412Z", "#7a5a36", 0.88)
    for x in range(-390, 400, 78):
        y = between(280, 370)
        d.fill(blob(x, y, 62, 38), "#5d4227").fill(blob(x - 8, y - 9, 36, 17), "#98744a")
        d.fill(oval(x + 20, between(260, 395), 8, 6), "#44301c")
    d.save("mud")

    d = Drawing(*TANK)
    for row, y in enumerate(range(-250, 200, 135)):
        for x in range(-350 + row % 2 * 80, 380, 165):
            px, py, r = x + between(-20, 20), y + between(-25, 25), between(24, 36)
            d.line(f"M{px} {py - r * 2.6:.0f}V{py}", "#79b7cc", r * 0.5, 0.5)
            d.piece(f"M{px} {py - r * 1.7:.0f}C{px + r * 1.9:.0f} {py + r * 0.3:.0f} {px + r * 0.6:.0f} {py + r} {px} {py + r}"
                    f"S{px - r * 1.9:.0f} {py + r * 0.3:.0f} {px} {py - r * 1.7:.0f}Z", BLUE, px - r, px + r, 5)
            d.gleam(f"M{px - r * 0.4:.0f} {py - 8}v14", 7, 0.9).fill(oval(px + 56, py + 44, 10), BLUE[0])
    d.save("drops")

    dust = Drawing(*TANK)
    for x, y in ((-280, -220), (270, -200), (-30, -40), (-300, 110), (260, 130)):
        for i in range(4):
            dust.line(f"M{x - 120 + i * 12} {y + i * 24}q{100 - i * 12}-{80 - i * 8} {230 - i * 34}-30", "#9a8468", 17 - i * 2, 0.36)
        dust.fill("".join(oval(x + between(-130, 130), y + between(-80, 110), between(4, 9)) for _ in range(9)), "#8a7860", 0.45)
    for x, y, angle in ((10, -220, -15), (330, -20, 20), (-40, 170, 12), (-340, -50, -25)):
        paw = oval(0, 18, 40, 32) + oval(-48, -20, 14, 19) + oval(-18, -44, 15, 21) + oval(18, -44, 15, 21) + oval(48, -20, 14, 19)
        dust.group(f"translate({x} {y}) rotate({angle})", lambda g: g.fill(paw, "#8a7055", 0.5))
    dust.save("dust")
    puffs = [(x + row % 2 * 46 + between(-12, 12), y + between(-12, 12), 64)
             for row, y in enumerate(range(-290, 350, 74)) for x in range(-405, 400, 92)]
    foam = lather(Drawing(*TANK), puffs)
    foam.save("foam")
    dust.lines += foam.lines
    dust.save("suds")

    for name, colors, top, opacity in (("water-dirty", ("#a6ad4e", "#6c7430"), "#c5c97a", 0.45),
                                       ("water", ("#7fe3f5", "#1c9be0"), "#d2f7ff", 0.62)):
        d = downwards(Drawing(950, 900), "M-475-425H475V450H-475Z", -425, 450, colors, opacity)
        d.fill("M-475-425L-435-450H435L475-425" + "q-47 26-95 0" * 10 + "Z", top, 0.85).save(name)


def fish(d, body, fins, marks):
    d.piece("M-50 0C-80-20-95-62-122-58C-112-20-104-10-104 0S-112 20-122 58C-95 62-80 20-50 0Z", fins, -130, -40, 5)
    d.piece("M-30-42Q-20-92 50-54Z", fins, -40, 50, 5).piece("M-14 44Q-10 84 36 54Z", fins, -20, 40, 5)
    d.piece("M-72 0C-40-74 92-84 114 0C92 80-40 74-72 0Z", body, -120, 150, 6)
    if marks == "bands":
        d.fill("M26-58Q8 0 26 57L50 56Q30 0 50-57Z M-36-39Q-46 0-36 39L-16 49Q-28 0-16-49Z", "#fffaf0")
    else:
        d.line("".join(f"M{x} {y}q-13 12 0 24" for x, y in ((-28, -12), (-4, -30), (-4, 6), (22, -42), (22, 18))), body[1], 5)
    d.piece("M34 10Q-4 2 2 34Q26 36 34 10Z", fins, 0, 36, 4)
    d.fill(oval(72, -14, 18), "#ffffff").fill(oval(76, -13, 11), "#33303f").fill(oval(72, -18, 4), "#ffffff")
    return d.fill(oval(68, 20, 11, 7), "#ff7d8c", 0.6).line("M88 16q8 6 16 0", body[3], 4)


FISH = ((ORANGE, ORANGE, "bands"), (BLUE, YELLOW, "scales"), (PINK, VIOLET, "scales"))


def weed(d, material):
    for x, top, lean in ((-45, -120, -45), (45, -170, 40), (0, -265, -8)):
        d.piece(f"M{x / 2 - 14} 270C{x - 70} 130 {x + 20} 20 {x + lean} {top}C{x + 95} 10 {x} 140 {x / 2 + 16} 270Z",
                material, x - 50, x + 60, 5)
    return d


def coral(d):
    arms = "M0 130V20Q0-30-10-110M0 70Q-80 50-85-50M-66 30Q-110 30-122 0M0 50Q80 30 80-70M66 0Q110 0 120-30M-4-40Q30-50 36-100"
    return d.line(arms, CORAL[3], 40).line(arms, CORAL[0], 31).line("M-14-100L-6-10M-88-44Q-86 0-70 20M75-62V-30", CORAL[1], 9)


def castle(d):
    stone = ("#f4ead9", "#fffaf0", "#d9c6a8", "#a58e6c")
    for x, top, half in ((0, -90, 52), (-105, 0, 42), (105, -20, 42)):
        d.piece(f"M{x - half} 195V{top}H{x + half}V195Z", stone, x - half, x + half, 6)
        d.piece(f"M{x - half - 14} {top}L{x} {top - 100}L{x + half + 14} {top}Z", VIOLET, x - half, x + half, 6)
        d.fill(f"M{x - 13} {top + 66}v-28a13 13 0 0 1 26 0v28Z", NAVY[0])
    d.piece("M-80 195V50h32v22h32V50h32v22h32V50h32V195Z", stone, -80, 80, 6)
    return d.fill("M-36 197V140a36 36 0 0 1 72 0v57Z", NAVY[2]).line("M-130 130h26M100 110h26M-66 104h18M108 160h22", stone[2], 7)


def star(d):
    points = "L".join(f"{(58 if i % 2 else 24) * math.sin(i * math.pi / 5):.0f} {(58 if i % 2 else 24) * math.cos(i * math.pi / 5):.0f}"
                      for i in range(10))
    d.line(f"M{points}Z", YELLOW[3], 20).line(f"M{points}Z", YELLOW[0], 12).fill(f"M{points}Z", YELLOW[0])
    return d.fill(oval(0, 0, 7) + oval(0, -30, 5) + oval(28, -9, 5) + oval(-28, -9, 5), YELLOW[1])


def life():
    for number, look in enumerate(FISH, 1):
        fish(Drawing(256, 170), *look).save(f"fish-{number}")
    weed(Drawing(240, 560), GREEN).save("weed-green")
    weed(Drawing(240, 560), TEAL).save("weed-teal")
    coral(Drawing(300, 310)).save("coral")
    castle(Drawing(340, 410)).save("castle")
    star(Drawing(140, 140)).save("starfish")
    bubble(Drawing(100, 100), 0, 0, 44).save("bubble")
    d = Drawing(280, 270).piece("M-86-115C-170-30-130 125-55 125H55C130 125 170-30 86-115Z", ("#dff5fb", "#ffffff", "#bfe4f0", "#7fb4c8"), -130, 130)
    d.fill("M-114-58C-144 20-106 118-53 118H53C106 118 144 20 114-58Z", "#6fd0f2", 0.8).fill(oval(0, -58, 114, 13), "#c9f3ff")
    slab(d, 0, -116, 196, 22, 10, WHITE).gleam("M-104-20Q-108 40-80 80").save("bowl")

    d = back(Drawing(*TANK))
    downwards(d, "M-475-300H475V430H-475Z", -300, 430, ("#7fe3f5", "#1c9be0"), 0.6)
    gravel(d).group("translate(-340 60)", lambda g: weed(g, GREEN)).group("translate(230 130)", castle)
    d.group("translate(-130 220)", coral).group("translate(-90 -80) scale(1.7)", lambda g: fish(g, *FISH[0]))
    d.group("translate(280 -190) scale(-1.1 1.1)", lambda g: fish(g, *FISH[2]))
    front(shine(d)).save("icon")


def mesh(d, y, rx, ry):
    for t in range(-3, 4):
        k = math.sqrt(1 - (t / 3.6) ** 2)
        d.line(f"M{t * rx / 3.6:.0f} {y - ry * k:.0f}v{2 * ry * k:.0f}M{-rx * k:.0f} {y + t * ry / 3.6:.0f}h{2 * rx * k:.0f}", "#3f8f78", 4, 0.8)
    return d.line(oval(0, y, rx, ry), GREEN[3], 20).line(oval(0, y, rx, ry), GREEN[0], 12)


def pump(d):
    slab(d, 0, 20, 200, 170, 44, ORANGE, 7)
    slab(d, 0, 100, 170, 44, 14, NAVY).line("M-54 90v20M-18 90v20M18 90v20M54 90v20", NAVY[1], 8)
    slab(d, 0, -72, 70, 36, 8, STEEL).piece(oval(0, 10, 52), WHITE, -52, 52)
    return d.gleam("M-76 30V-10Q-76-40-50-44").fill("M0-26C46 24 20 42 0 42S-46 24 0-26Z", BLUE[0])


def hose(d, path):
    return d.line(path, TEAL[3], 38).line(path, TEAL[0], 29).line(path, TEAL[1], 8)


def tools():
    d = slab(Drawing(250, 460), 0, 20, 22, 120, 8, STEEL).grip(50, 224, 38, GREEN).fill(oval(0, -120, 108, 96), "#e6fff3", 0.7)
    mesh(d, -120, 108, 96).save("net")
    d = slab(Drawing(340, 760), 0, -170, 22, 100, 8, STEEL).group("translate(0 -100) rotate(180)", lambda g: g.grip(90, 264, 38, GREEN))
    d.fill(oval(0, 0, 155, 130), "#e6fff3", 0.55).save("net-back")
    mesh(Drawing(340, 760), 0, 155, 130).save("net-front")

    d = slab(Drawing(240, 460), 0, -40, 30, 170, 8, STEEL).grip(20, 224, 42, VIOLET)
    d.piece("M-108-222H108L88-140H-88Z", STEEL, -108, 108).gleam("M-94-210H94", 7, 0.9)
    d.piece("M-98-160H98Q96-110 26-92H-26Q-96-110-98-160Z", VIOLET, -98, 98).gleam("M-70-144H0").save("scraper")
    d = Drawing(300, 440).piece("M-70-170H70L20-90V20H-20V-90Z", STEEL, -70, 70).grip(0, 214, 42, CORAL)
    slab(d, 0, -198, 290, 30, 8, NAVY)
    slab(d, 0, -170, 274, 42, 16, CORAL).gleam("M-112-177H20").save("squeegee")
    pump(hose(Drawing(320, 300), "M0-70C0-150 134-150 134-50V70")).save("pump")
    pump(hose(Drawing(1300, 1500), "M0-70V-560C0-730 170-730 170-600V-560Q170-520 230-520H650")).save("pump-working")

    for name, colors in (("stain-moss", ("#3f7f36", "#5da544")), ("stain-mud", ("#5d4227", "#98744a")), ("stain-wet", ("#a98a3c", "#c9ab5a"))):
        d = Drawing(260, 130)
        for x in (-76, 0, 76):
            y = between(-14, 14)
            d.fill(blob(x, y, 48, 40), colors[0]).fill(blob(x - 6, y - 6, 28, 20), colors[1])
        d.save(name)

    way = "M-170 190C-190-200 110-250 120 70"
    head = "M50 50L120 160L190 50Z"
    d = Drawing(440, 440).line(way, ORANGE[3], 46).line(head, ORANGE[3], 30).line(way, YELLOW[0], 32)
    d.line(head, YELLOW[0], 16).fill(head, YELLOW[0]).save("way-in")


def cabinet():
    d = Drawing(1400, 1080).fill(oval(0, 512, 690, 26), "#000000", 0.14)
    slab(d, -520, 480, 80, 70, 14, WOOD)
    slab(d, 520, 480, 80, 70, 14, WOOD)
    slab(d, 0, -10, 1290, 980, 26, NAVY).fill(box(0, 44, 1230, 816, 18), "#e3cfae").fill(box(4, 51, 1222, 802, 18), "#fbf0dc")
    for y in range(-320, 440, 74):
        d.fill("".join(oval(x, y, 5) for x in range(-555, 600, 74)), "#e3cfae")
    slab(d, 0, 440, 1230, 26, 6, WOOD)
    slab(d, 0, -512, 1340, 46, 18, WOOD).gleam("M-630-522H0", 7, 0.5).save("cabinet")
    d = slab(Drawing(640, 960), 0, 0, 630, 944, 18, NAVY).line(box(0, 0, 500, 810, 30), NAVY[1], 10)
    for y in (-240, -150, 150, 240):
        d.line(f"M-180 {y}" + "q30-36 60 0t60 0" * 3, NAVY[1], 14)
    d.piece(oval(274, -40, 24), YELLOW, 250, 298).save("door")
    Drawing(100, 100).piece(oval(0, 0, 44), GREEN, -44, 44).line("M-21 2l15 16 27-32", "#ffffff", 13).save("tick")


tank()
life()
tools()
cabinet()
