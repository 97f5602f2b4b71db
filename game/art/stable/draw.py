#!/usr/bin/env python3
"""Draws a farrier's tools beside this file, and lends levels a horse and its hoof in their own colours."""
import math
import random
import sys
from dataclasses import dataclass
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from tools.doodle import gradient
from tools.draw import BLUE, CORAL, GREEN, STEEL, WHITE, YELLOW, Drawing, oval, slab

IRON = ("#66728a", "#98a4ba", "#4b566c", "#333b4d")
RUST = ("#c9672f", "#e58c48", "#a94d22", "#7c3616")
GERM = ("#8fd14f", "#c3ee8a", "#68b036", "#3f7d24")
ICE = ("#a5e0fb", "#e6f8ff", "#7cc6f2", "#4f9fd8")
INK = "#3d2a26"


def mirrored(*points):
    """A closed shape from the curves of its right half, which begins and ends on the middle line."""
    whole = [*points[1:], *((-x, y) for x, y in reversed(points[:-1]))]
    curves = ("C" + " ".join(f"{x} {y}" for x, y in whole[i:i + 3]) for i in range(0, len(whole), 3))
    return f"M{points[0][0]} {points[0][1]}{''.join(curves)}Z"


def around(x, y, radius, turn):
    return round(x + radius * math.cos(turn * math.tau)), round(y + radius * math.sin(turn * math.tau))


def blob(x, y, radius, chance, corners=9, rough=0.25):
    ring = [around(x, y, radius * chance.uniform(1 - rough, 1 + rough), i / corners) for i in range(corners)]
    between = [((a[0] + b[0]) // 2, (a[1] + b[1]) // 2) for a, b in zip(ring, ring[1:] + ring[:1])]
    return "M%d %d" % between[-1] + "".join("Q%d %d %d %d" % (*a, *b) for a, b in zip(ring, between)) + "Z"


def heart(x, y, r):
    return (f"M{x} {y + r}c{-r * 1.9:g} {-r * 1.2:g} {-r * 0.7:g} {-r * 2.5:g} 0 {-r * 1.5:g}"
            f"c{r * 0.7:g} {-r} {r * 1.9:g} {r * 0.3:g} 0 {r * 1.5:g}Z")


def star(x, y, r, points=4, waist=0.28):
    corners = (around(x, y, r * (waist if i % 2 else 1), i / points / 2 - 0.25) for i in range(points * 2))
    return "M" + "L".join("%d %d" % corner for corner in corners) + "Z"


def drop(x, y, r):
    return f"M{x} {y - r * 1.7:g}Q{x + r} {y - r * 0.5:g} {x + r} {y}a{r} {r} 0 0 1 {-2 * r} 0Q{x - r} {y - r * 0.5:g} {x} {y - r * 1.7:g}Z"


def flake(d, x, y, r, color):
    arms = ""
    for i in range(6):
        turn = i / 6 + 0.25
        fork = around(x, y, r * 0.55, turn)
        arms += "M%d %dL%d %d" % (x, y, *around(x, y, r, turn))
        arms += "M%d %dL%d %dL%d %d" % (*around(*fork, r * 0.34, turn - 0.14), *fork, *around(*fork, r * 0.34, turn + 0.14))
    d.line(arms, color, round(r * 0.15))


def germ(d, x, y, r):
    for i in range(8):
        end = around(x, y, r * 1.35, i / 8 + x / 97)
        d.line("M%d %dL%d %d" % (x, y, *end), GERM[3], round(r * 0.17)).fill(oval(*end, round(r * 0.17)), GERM[3])
    d.piece(oval(x, y, r), GERM, x - r, x + r, 5)
    for side in (-0.38, 0.38):
        d.fill(oval(x + side * r, y - r * 0.1, r * 0.28), "#ffffff").fill(oval(x + side * r * 0.85, y - r * 0.05, r * 0.14), INK)


def curl(d, x, y, r, material):
    path = f"M{x - r * 1.3:g} {y + r}H{x}a{r} {r} 0 0 0 0 {-2 * r}a{r * 0.7:g} {r * 0.7:g} 0 0 0 0 {r * 1.4:g}a{r * 0.35:g} {r * 0.35:g} 0 0 0 0 {-r * 0.7:g}"
    d.line(path, material[3], round(r * 0.46)).line(path, material[1], round(r * 0.28))


def nail(d):
    d.line("M0 70L4 10L26-52", IRON[3], 36).line("M0 70L4 10L26-52", IRON[1], 22).gleam("M-4 56L-1 10L16-38", 5)
    d.group("rotate(20 28 -58)", lambda d: slab(d, 28, -58, 92, 32, 14, IRON, 7).gleam("M-2-65H34", 6))


# ---- Tools

def nozzle():
    d = Drawing(220, 440, body=BLUE)
    slab(d, 0, 190, 62, 50, 10, YELLOW).line("M-28 182H28M-28 198H28", YELLOW[2], 4)
    d.line("M30-24Q98 10 76 122", IRON[3], 26).line("M30-24Q98 10 76 122", IRON[1], 15)
    d.piece("M-34-70H34C36 0 50 70 44 150Q42 174 0 174T-44 150C-50 70-36 0-34-70Z", BLUE, -46, 46).gleam("M-22-30Q-30 50-28 130", 9, 0.5)
    d.fill(drop(4, 84, 22), "#ffffff")
    d.piece("M-92-166C-86-110-40-100-36-56H36C40-100 86-110 92-166Z", BLUE, -90, 90)
    slab(d, 0, -58, 88, 26, 10, YELLOW).piece(oval(0, -168, 96, 46), STEEL, -96, 96).fill(oval(0, -168, 78, 33), STEEL[2])
    for x, y in ((0, 0), (-28, 0), (28, 0), (-56, 0), (56, 0), (-40, -17), (-14, -20), (14, -20), (40, -17), (-40, 17), (-14, 20), (14, 20), (40, 17)):
        d.fill(oval(x, y - 168, 7, 5), IRON[3])
    d.save("nozzle")
    for frame, reach in enumerate((0.4, 0.7, 1), 1):
        d = Drawing(340, 260)
        d.fill(f"M-70 124L{-70 - 70 * reach:g} {124 - 190 * reach:g}Q0 {124 - 290 * reach:g} {70 + 70 * reach:g} {124 - 190 * reach:g}L70 124Z", ICE[0], 0.45)
        for i in range(-3, 4):
            x, y = round(i * (20 + 22 * reach)), round(124 - (205 - i * i * 4) * reach)
            d.line(f"M{i * 20} 120L{x} {y}", BLUE[0], 13, 0.8).line(f"M{i * 20} 120L{x} {y}", ICE[1], 6).fill(oval(x + i * 3, y - 22, 10), ICE[0])
        d.save(f"jet-{frame}")


def grinder():
    d = Drawing(240, 440, body=CORAL)
    d.piece(oval(0, -112, 102), IRON, -100, 100).fill(oval(0, -112, 86), "#b9b2ac")
    for i in range(14):
        d.line("M%d %dL%d %d" % (*around(0, -112, 48, i / 14), *around(0, -112, 80, i / 14 + 0.04)), "#8a827e", 6)
    d.piece("M-112-104H112A112 104 0 0 1-112-104Z", YELLOW, -110, 110).gleam("M-90-84Q-80-46-52-28")
    slab(d, 0, 196, 44, 38, 10, IRON)
    d.piece("M-40-50H40Q58-10 56 40L48 160Q46 186 20 186H-20Q-46 186-48 160L-56 40Q-58-10-40-50Z", CORAL, -56, 56)
    d.gleam("M-36 6L-31 150", 9, 0.5).line("M-12 122H26M-12 140H26M-12 158H26", CORAL[3], 7).fill(star(6, 50, 40, 6, 0.45), "#fff3b8")
    slab(d, 0, -84, 76, 112, 34, STEEL, 7).piece(oval(0, -108, 17), IRON, -17, 17, 4).save("grinder")


def razor():
    d = Drawing(170, 440, body=GREEN)
    d.piece("M-30 0C-46-70-44-130-14-180C6-216 62-222 72-180C76-156 54-142 38-154C52-166 44-184 30-172C12-150 26-70 30 0Z", STEEL, -44, 60)
    d.fill("M-30 0C-46-70-44-130-14-180C-24-120-22-60-10 0Z", STEEL[1]).line("M-14-174C-24-120-22-60-10-4", STEEL[2], 4)
    d.piece("M-34 0H34C40 50 52 110 48 172C44 228-46 226-48 176C-48 140-28 130-34 90Q-42 40-34 0Z", GREEN, -46, 50).gleam("M-20 30Q-22 60-17 92", 9, 0.5)
    curl(d, 6, 156, 24, (None, "#ffffff", None, GREEN[3]))
    slab(d, 0, 0, 84, 28, 10, YELLOW).save("razor")


def pliers():
    def half(d):
        d.piece("M-3-208C-50-216-84-180-78-136C-72-96-34-84-16-56L24-10L46-34L16-90C-10-116-44-122-44-152Q-40-180-3-180Z", STEEL, -90, 30)
        d.piece("M14-24L42-42C74 20 88 110 76 196C70 220 34 218 34 192C42 110 36 40 14-24Z", CORAL, 20, 84).gleam("M44 20Q56 80 53 160", 7, 0.45)
    for name, angle in (("pliers-open", -11), ("pliers-shut", 0)):
        d = Drawing(270, 440, body=CORAL)
        for side in (-1, 1):
            d.group(f"scale({side} 1) rotate({angle} 0 -70)", half)
        d.piece(oval(0, -70, 28), STEEL, -28, 28).piece(oval(0, -70, 12), YELLOW, -12, 12, 4).save(name)


def sprayers():
    d = Drawing(200, 440, body=GREEN)
    d.line("M-40-146Q-48-104-76-84", WHITE[3], 24).line("M-40-146Q-48-104-76-84", WHITE[0], 13)
    d.piece("M-16-96H44C44-30 88-20 88 50V182Q88 212 58 212H-42Q-72 212-72 182V50C-72-20-16-30-16-96Z", GREEN, -72, 88).gleam("M-50 30Q-44 0-22-24", 9, 0.55)
    slab(d, -76, -178, 36, 42, 9, YELLOW).piece("M-62-208H30Q80-204 84-150Q50-156 42-116H-14Q-16-146-62-148Z", WHITE, -62, 84)
    slab(d, 14, -104, 76, 30, 9, YELLOW).fill(oval(8, 112, 66), "#ffffff")
    germ(d, 8, 112, 33)
    d.line(oval(8, 112, 61) + "M-35 155L51 69", "#e8574f", 9).save("sprayer")

    d = Drawing(180, 440, body=BLUE)
    slab(d, 0, -180, 56, 60, 14, WHITE, 7).fill(oval(-12, -188, 9), IRON[3])
    d.piece("M-72-92C-70-176 70-176 72-92Z", STEEL, -72, 72)
    slab(d, 0, 56, 152, 300, 16, BLUE, 7).fill("M-76 150Q-40 120 0 148T76 140V200H-76Z", "#ffffff", 0.55).gleam("M-58-64V110", 9, 0.5)
    flake(d, 4, 30, 54, "#ffffff")
    slab(d, 0, -94, 162, 20, 9, STEEL)
    slab(d, 0, 202, 162, 22, 9, STEEL).save("cooler")

    d = Drawing(260, 220)
    chance = random.Random(3)
    d.fill("M122 84L-70-92Q-150-30-112 76Z", "#ffffff", 0.45)
    for _ in range(46):
        far = chance.uniform(0.2, 1) ** 0.6
        d.fill(oval(*around(122, 84, far * 232, chance.uniform(0.505, 0.615)), round(3 + far * chance.uniform(2, 9))), "#ffffff", 0.85)
    d.save("mist")


def bandage():
    d = Drawing(220, 290, body=CORAL)
    d.piece("M-30-70H96L84-30L100 8L86 46L100 112H-30Z", CORAL, -60, 130)
    slab(d, -34, 4, 136, 240, 26, CORAL, 7).fill(heart(-34, 26, 30), "#ffffff").fill(heart(62, 24, 15), "#ffffff")
    d.line("M-96-52Q-34-30 28-52M-96 88Q-34 110 28 88", "#ffffff", 7, 0.7).piece(oval(-34, -106, 68, 30), WHITE, -100, 34)
    d.line("M-34-106m-10 0a12 6 0 1 1 24 0a28 12 0 1 1-54 0a42 19 0 1 1 82 0", WHITE[3], 4).save("bandage")


def tools():
    for draw in (nozzle, grinder, razor, pliers, sprayers, bandage):
        draw()
    d = Drawing(200, 220).fill(oval(0, 72, 52, 30), "#e8574f", 0.55).fill(oval(0, 74, 28, 15), "#7c3a30")
    nail(d)
    d.save("nail")


# ---- The hoof, seen from below with its heel up. All its layers share one box.

HOOF = mirrored((0, -300), (40, -356), (150, -372), (232, -326), (345, -255), (396, -100), (396, 40), (396, 260), (220, 386), (0, 386))
SOLE = mirrored((0, -278), (40, -326), (124, -338), (182, -294), (176, -200), (262, -110), (262, 35), (262, 170), (145, 250), (0, 250))
FROG = mirrored((0, -278), (30, -316), (96, -330), (136, -300), (176, -250), (110, -120), (40, -30), (26, -10), (14, -4), (0, -4))
SHOE = mirrored((0, 358), (205, 358), (368, 240), (368, 40), (368, -70), (340, -170), (276, -262), (236, -316), (140, -280), (170, -214),
                (220, -130), (250, -50), (250, 35), (250, 160), (140, 240), (0, 240))
STUDS = ((282, -130), (308, -10), (292, 120), (212, 236))
OLD = ("#8d7a66", "#a8957e", "#73614f", "#4f4034")
SORE = ("#ebe3b4", "#f8f3d2", "#d3c88c", "#a0955a")
SOUND = ("#f9e6c2", "#fff7e2", "#edcf9c", "#bf9a62")


def layer():
    return Drawing(920, 980)


def sole(d, material):
    d.piece(SOLE, material, -262, 262, 0).line("M-150-250C-150-150-214-90-214 30C-214 140-120 204 0 204S214 140 214 30C214-90 150-150 150-250", material[2], 8, 0.6)
    d.piece(FROG, (material[2], material[0], material[2], material[3]), -136, 136, 9)
    return d.gleam("M-76-288Q-124-290-116-232", 14, 0.45)


def soles():
    """The layers that are the same for every horse."""
    sole(layer(), SOUND).gleam("M-190 50Q-176 130-100 168", 14).save("sole")
    d = sole(layer(), ("#ffb066", "#ffd08f", "#fb8f4c", "#d9622f"))
    for x, y in ((-160, 100), (-80, 160), (0, 200), (80, 160), (160, 100), (-66, -160), (0, -110), (66, -160)):
        d.line(f"M{x} {y}q-26-26 0-52t0-52", "#e8432f", 15)
    d.save("sole-hot")
    d = layer().piece(SOLE, ICE, -262, 262, 0).line(FROG, ICE[2], 9)
    for x, y, r in ((-160, 10, 56), (150, -20, 60), (0, -190, 70), (-70, 150, 52), (96, 140, 56), (0, -10, 38), (-120, -130, 26), (122, -140, 24)):
        flake(d, x, y, r, "#ffffff")
    d.save("frost")


def laugh(d):
    """The face of any horse that is glad."""
    for x in (-104, 104):
        d.line(f"M{x - 34} -44Q{x} -98 {x + 34} -44l{x // 26} 0", INK, 14)
    d.fill("M-76 244Q0 262 76 244Q62 316 0 316T-76 244Z", "#8a3540").fill(oval(0, 299, 34, 16), "#ff8f9c")
    return d.fill("M-44 250Q0 259 44 250V270Q0 280-44 270Z", "#ffffff")


@dataclass
class Horse:
    coat: tuple
    mane: tuple
    muzzle: tuple
    sock: tuple
    horn: tuple
    shoe: tuple
    tack: tuple  # halter and blanket
    wrap: tuple  # the bandage
    mud: tuple
    dapples: bool = False

    def wall(self, d):
        return d.piece(HOOF, self.horn, -396, 396, 9)

    def foreleg(self, d):
        """It reaches from the shoulder over a bent knee to the hoof that is held up to us, whose middle it shares.
        Its upper end melts into the chest."""
        def melting(color):
            return gradient(d, [(0, color, 0), (1, color, 1)], (0, -850, 0, -760))
        left = "C-236-790-210-730-166-680Q-134-640-120-596Q-112-540-104-500C-100-420-140-360-190-240"
        right = "C190-360 150-420 130-500Q132-550 112-600Q96-660 46-706C10-750-12-800-20-880"
        d.fill(f"M-280-880{left}H190{right}Z", melting(self.coat[0]))
        d.fill(f"M190-240{right}H-90C-80-790-20-730 14-680Q50-620 62-560L84-240Z",
               melting(self.coat[2]))
        d.line(f"M-280-880{left}M190-240{right}", melting(self.coat[3]), 14)
        # The knee, and the sock below it.
        d.fill(oval(-10, -604, 74, 52), self.coat[1], 0.75).line("M-80-564Q-4-524 72-570M-112-668Q-52-700 8-690", self.coat[3], 9, 0.7)
        d.piece("M-104-500L-70-462L-32-508L10-456L50-508L92-462L130-500C150-420 190-360 190-240H-190C-140-360-100-420-104-500Z",
                self.sock, -190, 190, 10)
        return d.line("M-70-400Q-80-360-84-320M24-410V-330M96-400Q112-360 118-330", self.sock[2], 9)

    def iron(self, d, material, shines):
        d.piece(SHOE, material, -368, 368, 9)
        for side in (-1, 1):
            d.line(f"M{side * 262} -176C{side * 340} -20 {side * 330} 170 {side * 170} 268", material[2], 16)
            for x, y in STUDS:
                slab(d, side * x, y, 30, 38, 9, material, 7)
        if shines:
            d.gleam("M-290-190Q-346-90-346 30M-338 110Q-326 160-298 204", 12, 0.9).gleam("M-70 268Q0 282 70 268", 10, 0.8)
            d.fill(star(-226, -250, 44) + star(60, 318, 34) + star(336, 56, 28), "#ffffff")
        return d

    def bandage(self, d):
        for angle in (-11, 11):
            def band(d):
                d.piece("M-392-146Q0-108 392-146Q412-84 398-24Q0 18-398-24Q-412-84-392-146Z", self.wrap, -400, 400)
                d.line("M-388-128Q0-90 388-128M-392-42Q0 0 392-42", "#ffffff", 6, 0.7)
                for x in (-320, -220, 220, 320):
                    d.fill(heart(x, -66 - abs(x) // 26, 19), "#ffffff")
            d.group(f"rotate({angle} 0 -60)", band)
        for side in (-1, 1):
            d.group(f"translate(0 -66) scale({side} 1)", lambda d: d.piece("M0 0L96 130L56 126L36 160Z", WHITE, -20, 110)
                    .piece("M0 0C60-110 170-100 160-10C156 70 60 60 0 0Z", WHITE, 0, 170).line("M30-6Q70-30 104-26", WHITE[2], 8))
        return slab(d, 0, -64, 68, 72, 26, self.wrap, 7)

    def shod(self, d):
        return self.iron(sole(self.wall(d), SOUND), self.shoe, True)

    def save_hoof(self, seed):
        chance = random.Random(seed)

        d = sole(self.wall(layer()), OLD)
        for x, y in ((-180, -40), (-150, 90), (-60, 170), (40, 190), (180, -30), (190, 70), (-130, -130), (140, -120), (-80, 50), (0, -60)):
            d.piece(blob(x, y, 44, chance, 6, 0.4), OLD, x - 10, x + 110, 5)
        d.line("M-210 20l44 14l20-22l40 26M96 0l36 26l40-12M-20 110l14 34l-22 30M-60-230l20 50l-12 30M70-240l-14 60", OLD[3], 6)
        for x, y in ((-170, 130), (160, -70), (-70, -150)):
            curl(d, x + 20, y, 24, (None, "#cdbba0", None, OLD[3]))
        d.save("hoof")
        d = Drawing(200, 200).piece(blob(0, 0, 62, chance, 7, 0.3), OLD, -30, 110)
        d.line("M-44-10l26 8M16 22l20 20M14-20l22-20", OLD[3], 5).piece(oval(0, 0, 19), IRON, -19, 19, 5).save("lump")

        d = sole(layer(), SORE)
        for x, y, r in ((-172, -20, 36), (-120, 120, 42), (168, -40, 38), (-56, -200, 33), (52, -120, 28), (-6, 190, 27), (84, -256, 22)):
            d.fill(blob(x, y, r * 1.9, chance), "#b48ad6", 0.55)
            germ(d, x, y, r)
        d.save("sole-sore")

        self.iron(layer(), self.shoe, True).save("shoe")
        d = self.iron(layer(), RUST, False)
        for _ in range(70):
            x, y = around(0, 0, 1000, chance.uniform(-0.1, 0.6))
            reach = chance.uniform(0.278, 0.335)
            d.fill(blob(round(x * reach), round(y * reach * 0.9) + 25, chance.uniform(7, 19), chance, 6), chance.choice(RUST[1:]), 0.8)
        d.save("rust")

        d = layer()
        # One soft heap: its outline runs around all of the clods.
        clods = [blob(x, y, r, chance, 13, 0.1) for x, y, r in (
            (0, 40, 310), (-190, -190, 130), (210, 210, 130), (-230, 200, 120), (170, -220, 110), (-300, -20, 80), (20, 320, 70),
            (-60, -250, 90), (290, 0, 80), (-120, 300, 70), (130, 310, 60), (-290, 100, 70), (280, 110, 80), (270, -110, 80))]
        for clod in clods:
            d.line(clod, self.mud[3], 10)
        for clod in clods:
            d.piece(clod, self.mud, -420, 380, 0)
        d.gleam("M-292-206Q-270-276-206-290M-330 10Q-336-30-318-62M150-304Q200-318 236-280", 14, 0.3)
        for _ in range(24):
            x, y = around(0, 20, 290 * chance.random() ** 0.5, chance.random())
            r = chance.randint(16, 44)
            d.fill(blob(x + 4, y + 7, r, chance, 7), self.mud[3], 0.5).fill(blob(x, y, r, chance, 7), self.mud[chance.randint(0, 1)])
            d.gleam(f"M{x - r // 2} {y}q2 {-r // 2} {r // 2} {-r // 2}", 5, 0.3)
        for i in range(9):
            x, y = around(0, 20, 110 + i * 19, i * 0.38)
            def litter(d):
                if self.dapples:
                    leaf = YELLOW if i % 2 else CORAL
                    d.piece("M-50 0Q0-50 50 0Q0 50-50 0Z", leaf, -50, 50, 4).line("M-64 0H30", leaf[3], 5)
                else:
                    d.line("M-56 0Q0-14 56 0M-30 20L44-26", YELLOW[3], 13).line("M-56 0Q0-14 56 0M-30 20L44-26", YELLOW[0], 8)
            d.group(f"translate({x} {y}) rotate({chance.randint(0, 180)})", litter)
        d.save("mud")
        self.bandage(layer()).save("wrap")

    # ---- The horse stands to the left and looks at us.

    def head(self, d):
        d.piece("M-60-250C-200-270-250-140-226-40Q-250 30-214 90Q-190 60-176 20L176 20Q200 110 250 130Q270 60 244-10C270-150 200-270 60-250Z", self.mane, -240, 260)
        for side in (-1, 1):
            d.group(f"scale({side} 1)", lambda d: d.piece("M156-170C206-240 200-320 170-366C106-330 70-270 66-216Z", self.coat, 40, 230)
                    .fill("M142-204C172-246 174-290 162-322C126-294 106-256 102-224Z", "#f3a9a0"))
        d.piece(mirrored((0, -252), (120, -252), (192, -180), (192, -70), (192, 20), (150, 80), (142, 180), (100, 220), (50, 220), (0, 220)), self.coat, -192, 192)
        d.fill(star(0, -84, 52, 4, 0.45) if self.dapples else "M0-220C50-180 22-70 58 110H-58C-22-70-50-180 0-220Z", "#fffdf8")
        d.piece(mirrored((0, 92), (100, 92), (168, 130), (168, 210), (168, 296), (90, 334), (0, 334)), self.muzzle, -168, 168).gleam("M-128 172Q-112 134-70 124", 11, 0.45)
        for side in (-1, 1):
            d.group(f"translate({side * 70} 186) rotate({side * 24})", lambda d: d.fill(oval(0, 0, 17, 27), self.muzzle[3]))
            d.fill(oval(side * 126, 18, 34, 22), "#ff8f8f", 0.55)
        straps = "M-150 112Q0 44 150 112M-150 112Q-166 40-188-20M150 112Q166 40 188-20"
        d.line(straps, self.tack[3], 30).line(straps, self.tack[0], 20)
        for side in (-1, 1):
            d.piece(oval(side * 150, 108, 22) + oval(side * 150, 108, 9), YELLOW, side * 150 - 22, side * 150 + 22, 5)
        if self.dapples:
            d.piece("M0-290C90-300 140-230 136-146Q96-160 76-192Q66-150 30-132Q10-160 0-196Q-20-150-62-136Q-80-164-76-194Q-104-160-138-152C-140-230-90-300 0-290Z", self.mane, -140, 140)
        else:
            d.piece("M10-296C100-300 130-230 104-160Q76-178 62-206C50-150 0-116-62-112Q-36-142-36-176Q-80-140-136-150C-120-240-80-300 10-296Z", self.mane, -136, 120)
        return d.gleam("M-76-226Q-56-262-14-268", 11, 0.45)

    def face(self, d, mood):
        for side in (-1, 1):
            x = side * 104
            d.fill(oval(x, -56, 45, 52), "#ffffff").fill(oval(x - side * 5, -50, 34, 41), INK)
            d.fill(oval(x - side * 5 - 11, -66, 13) + oval(x - side * 5 + 12, -34, 6), "#ffffff")
            d.line(f"M{x - 44} -66Q{x} -148 {x + 44} -66M{x + side * 40} -80l{side * 20} -12", INK, 8)
            if mood == "sad":
                d.line(f"M{x - side * 30} -142Q{x + side * 10} -122 {x + side * 46} -122", INK, 9)
        d.line("M-44 284Q0 252 44 284" if mood == "sad" else "M-62 256Q0 304 62 256", self.muzzle[3], 11)
        if mood == "sad":
            d.piece(drop(-140, 22, 16), ICE, -156, -124, 4)
        return d

    def leg(self, d, x, far=False):
        coat = (self.coat[2], self.coat[2], self.coat[2], self.coat[3]) if far else self.coat
        def draw(d):
            d.piece("M-76-40H76C76 80 44 150 46 300H-46C-44 150-76 80-76-40Z", coat, -76, 76)
            d.piece("M-56 330H56L68 384H-70Z", self.horn, -70, 68)
            slab(d, -1, 388, 146, 16, 7, self.shoe)
            d.piece("M-46 226l24 14l22-18l22 18l24-14Q50 290 74 338Q50 348 36 332Q20 356 0 336Q-22 356-38 332Q-54 348-76 338Q-50 290-46 226Z", self.sock, -70, 70)
        d.group(f"translate({x} 180)", draw)

    def body(self, d):
        for x, far in ((190, True), (-186, False), (300, False)):  # one foreleg stands, the other is held up
            self.leg(d, x, far=far)
        d.piece("M-300-200C-310-60-300 40-260 140C-220 250-100 284 60 284C200 284 400 290 400 90C400-30 310-80 210-70C140-62 90-60 60-110C20-200-20-380-130-440Z",
                self.coat, -420, 420)
        if self.dapples:
            for x, y, r in ((300, 10, 24), (350, 80, 20), (290, 100, 27), (336, 170, 22), (262, 190, 18), (-130, 30, 22), (-80, -50, 18), (-190, -10, 17), (-110, 130, 24), (-60, 210, 17)):
                d.fill(oval(x, y, r), "#ffffff", 0.75)
        d.group("translate(92 8) rotate(7 124 36)", self.blanket)
        d.piece("M-140-470C0-470 60-380 70-300Q116-250 110-190Q150-130 136-60Q84-66 60-104Q50-60 10-44Q-10-90-4-140Q-40-130-70-140C-50-240-90-340-140-380Z", self.mane, -120, 140)
        return d.line("M10-360Q46-290 40-220M70-200Q84-150 100-110", self.mane[2], 8)

    def blanket(self, d):
        d.piece("M20-84Q120-50 226-76L238 120Q236 156 200 158H50Q14 156 12 120Z", self.tack, 0, 240).line("M22 122H228", YELLOW[0], 14)
        return d.fill(star(124, 36, 46, 5, 0.48) if self.dapples else heart(124, 36, 32), "#fff6dc")

    def tail(self, d):
        d.piece("M-90-170C-20-250 110-210 110-60C110 30 80 90 128 160Q80 180 46 144Q50 196 76 226C-30 220-60 110-44 10C-36-60-40-120-90-120Z", self.mane, -70, 130)
        return d.line("M0-160C60-120 30 20 30 90M56-140Q86-80 68 10", self.mane[2], 8)

    # ---- At the end it comes up close and waves. Both pictures share one box.

    def proud(self, d):
        for x, y, size, far in ((235, 250, 0.86, True), (365, 265, 0.9, False)):
            d.group(f"translate({x} {y - 100}) scale({size * 1.15:g} {size})", lambda d: self.leg(d, 0, far=far))
        d.piece("M-110-340C-110-160-190-60-190 110C-190 290-80 370 90 370C260 370 450 380 450 170C450 50 380 0 290-6C250-90 250-220 220-340Z",
                self.coat, -300, 520)
        d.group("translate(30 86) scale(1.3 1.05)", lambda d: self.leg(d, 0))
        d.piece("M-110 150H170L126 268Q30 300-66 268Z", self.coat, -300, 520, 0)
        if self.dapples:
            for x, y, r in ((400, 130, 20), (396, 210, 24), (350, 280, 20), (270, 300, 16), (-110, 240, 16)):
                d.fill(oval(x, y, r), "#ffffff", 0.75)
        d.piece("M230-16Q300-16 350 6Q376 100 356 210Q300 244 232 236Q256 110 230-16Z", self.tack, 200, 380).line("M244 204Q300 210 354 182", YELLOW[0], 14)
        d.fill(star(302, 112, 38, 5, 0.48) if self.dapples else heart(302, 112, 27), "#fff6dc")
        d.piece("M150-520C330-500 350-360 330-280Q380-210 350-140Q380-70 340-10Q300-20 280-60Q270-10 226 10Q196-50 206-110C160-170 140-300 150-520Z", self.mane, 130, 380)
        return d.line("M290-330Q310-260 290-190M270-150Q290-120 290-90", self.mane[2], 9)

    def waving(self, d):
        """The foreleg, bent at the knee, shows its sole: the toe is up, and the heel sits in the sock."""
        d.piece("M-80 50C-170 70-230 130-290 130L-296-60H-424L-428 170C-444 250-390 300-320 290C-230 286-150 290-60 280Z", self.coat, -520, 100)
        d.line("M-290 130Q-308 134-320 152", self.coat[3], 5)
        d.piece("M-520-210C-510-110-440-60-432 10L-430 66l34-22l34 28l34-28l38 22L-288 10C-280-60-210-110-200-210Z", self.sock, -500, -220)
        d.line("M-420-50q16 30 18 56M-360-40v50M-300-50q-16 30-18 56", self.sock[2], 6)
        d.group("translate(-360 -270) scale(0.42)", lambda d: d.group("scale(1 -1)", self.shod).group("translate(0 190)", self.bandage))
        return d

    def save(self, seed):
        self.save_hoof(seed)
        self.head(Drawing(560, 760)).save("head")
        for mood in ("sad", "calm"):
            self.face(Drawing(560, 760), mood).save(f"face-{mood}")
        self.body(Drawing(900, 1200)).save("body")
        self.tail(Drawing(280, 480)).save("tail")
        self.proud(Drawing(1140, 1400)).save("body-proud")
        self.waving(Drawing(1140, 1400)).save("leg-raised")
        self.foreleg(Drawing(620, 1800)).save("foreleg")

        def greeting(d):
            self.proud(d.group("translate(21 -98) scale(1.35)", self.waving))
            d.group("translate(80 -500) rotate(4) scale(1.286)", lambda d: laugh(self.head(d)))
        Drawing(800, 800).group("translate(38 62) scale(0.45)", greeting).save("icon")


if __name__ == "__main__":
    Drawing.folder = Path(__file__).parent
    tools()
    soles()
    laugh(Drawing(560, 760)).save("face-glad")
