#!/usr/bin/env python3
"""Draws the room's furniture, its dirt, and what goes on the Easter table. 100 units are one of the level."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, STEEL, TEAL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab
from tools.grime import stains, web

Drawing.folder = Path(__file__).parent
random.seed(2)
CHOCOLATE = ("#8a5233", "#b3774e", "#6b3c24", "#4a2717")
WALNUT = ("#b9774a", "#d79c6b", "#9a5c35", "#6e3f22")
EGG = "M0-88C40-88 68-20 68 22C68 66 36 88 0 88S-68 66-68 22C-68-20-40-88 0-88Z"


def egg(d, material):
    d.piece(EGG, material, -68, 68, 6).line("M-60 6l20 18 20-18 20 18 20-18 20 18 20-18", "#ffffff", 9)
    d.fill("".join(oval(x, y, 8) for x, y in ((-26, -34), (0, -26), (26, -34), (-30, 54), (0, 62), (30, 54))), "#fff6c9")
    return d.gleam("M-30-52Q-20-70-6-74", 7, 0.6)


def bunny(d, fur, ear):
    for s in (-1, 1):
        d.group(f"translate({s * 24} -60) rotate({s * 10})",
                lambda d: d.piece(oval(0, -36, 21, 58), fur, -21, 21, 6).fill(oval(0, -36, 9, 38), ear))
    d.piece(oval(0, 90, 66, 62), fur, -66, 66, 6).piece(oval(0, -8, 62, 52), fur, -62, 62, 6)
    for s in (-1, 1):
        d.piece(oval(s * 46, 134, 32, 19), fur, s * 46 - 32, s * 46 + 32, 6).fill(oval(s * 24, -14, 7, 9), "#2f1c14")
        d.fill(oval(s * 40, 8, 11, 7), PINK[0], 0.6).piece(f"M0 50L{s * 42} 32V72Z", CORAL, -42, 42, 5)
    return d.fill(oval(0, 2, 8, 6), PINK[2]).line("M-12 16q6 8 12-4q6 12 12 4", "#2f1c14", 3).piece(oval(0, 51, 10), CORAL, -10, 10, 4)


def basket(d):
    d.line("M-140 30C-150-220 150-220 140 30", WALNUT[3], 28).line("M-140 30C-150-220 150-220 140 30", WALNUT[1], 18)
    d.piece("M-180 50L-146 160Q0 206 146 160L180 50Z", WALNUT, -180, 180).line("M-166 100Q0 146 166 100M-154 134Q0 178 154 134", WALNUT[3], 5, 0.6)
    d.line("".join(f"M{x} 100L{x * 0.88:.0f} 168" for x in range(-120, 121, 40)), WALNUT[3], 5, 0.4)
    d.piece(oval(0, 46, 188, 56), WALNUT, -188, 300).fill(oval(0, 42, 166, 42), GREEN[2])
    d.line("".join(f"M{x} {random.randint(40, 66)}l{random.randint(-14, 14)}-36" for x in range(-150, 151, 12)), GREEN[0], 8)
    return d.piece("M0-156L-56-186V-124L56-186V-124Z", PINK, -56, 56, 6).piece(oval(0, -156, 14), PINK, -14, 14, 5)


def tulip(d, x, y, foot, material):
    d.line(f"M0 {foot}Q{x * 0.3:.0f} {y + 60} {x} {y}", GREEN[2], 9)
    d.piece(f"M{x - 28} {y - 44}l18 16 10-20 10 20 18-16C{x + 40} {y + 30} {x - 40} {y + 30} {x - 28} {y - 44}Z", material, x - 28, x + 28, 5)


def vase(d):
    d.fill("M0 20Q-100 0-96-56Q-30-40 0 20Q30-40 96-56Q100 0 0 20Z", GREEN[0])
    for x, y, material in ((-62, -72, CORAL), (62, -72, YELLOW), (0, -96, CORAL)):
        tulip(d, x, y, 30, material)
    return d.piece("M-38 6H38Q26 30 52 60Q76 120 34 144H-34Q-76 120-52 60Q-26 30-38 6Z", BLUE, -60, 60).line("M-54 88Q0 108 54 88", "#ffffff", 10)


def chick(d, shell):
    """It cheers from the lower half of its egg."""
    for s in (-1, 1):
        d.group(f"scale({s} 1)", lambda d: d.piece("M60 10Q124 0 122-62Q84-62 56-34Z", YELLOW, 0, 130, 6))
    d.piece("M-8-104Q-34-140-8-140L2-122Q18-152 32-132L12-104Z", YELLOW, -30, 30, 6).piece(oval(0, -26, 80, 86), YELLOW, -80, 80, 6)
    d.line("M-46-48q13-20 26 0M20-48q13-20 26 0", "#2f1c14", 7).fill(oval(-52, -24, 13, 9) + oval(52, -24, 13, 9), CORAL[0], 0.5)
    d.piece("M-17-32L0-44L17-32L0-12Z", CORAL, -17, 17, 4)
    d.piece("M-94 4l32 28 30-26 32 28 32-28 30 26 32-28C102 90 56 136 0 136S-102 90-94 4Z", shell, -94, 94, 6)
    return d.fill("".join(oval(x, y, 11) for x, y in ((-56, 68), (-20, 98), (0, 64), (20, 98), (56, 68))), "#ffffff")


def room():
    d = Drawing(740, 400)
    for x, top in ((-220, 120), (220, 120), (-300, 190), (300, 190)):
        d.piece(f"M{x - 26}-60h52l-10 {top + 60}h-32Z", WALNUT, x - 26, x + 26)
    slab(d, 0, -50, 660, 60, 8, WALNUT).piece("M-280-190H280L360-90V-64H-360V-90Z", WALNUT, -500, 700).line("M-356-90H356", WALNUT[1], 6).save("table")
    d = Drawing(740, 240).piece("M-282-114H282L364-12V70" + "q-45.5 70-91 0" * 8 + "V-12Z", PINK, -500, 600)
    d.fill("M-282-114H282L364-12H-364Z", PINK[1]).fill("".join(oval(x, 50, 13) for x in range(-318, 330, 91)), "#ffffff").save("cloth")
    d = slab(slab(Drawing(320, 200), 0, 30, 300, 120, 34, PINK, 7), 0, -22, 290, 136, 30, PINK, 7)
    d.fill("".join(oval(x, y, 12) for x in range(-105, 106, 70) for y in (-52, 8)), "#ffffff").save("cloth-folded")
    d = Drawing(540, 560).piece("M-180 200h34v66ZM180 200h-34v66Z", WALNUT, -300, 300)
    slab(d, 0, -24, 500, 440, 10, WALNUT).fill(box(0, -20, 464, 404, 4), "#6aa9a0").fill("M-232-222H232v26H-210V182h-22Z", "#3f7d78", 0.4)
    d.line("".join(f"M{x}-220V180" for x in range(-155, 156, 62)), "#5a988f", 4)
    slab(slab(d, 0, -242, 528, 36, 12, WALNUT), 0, 186, 524, 32, 12, WALNUT).save("shelf")
    vase(Drawing(220, 300)).save("vase")
    d = Drawing(170, 220).line("M0 30V-50", GREEN[2], 10).fill("M0 20Q-70 10-66-26Q-20-26 0 20Q20-26 66-26Q70 10 0 20Z", GREEN[0])
    for i in range(7):
        x, y = round(math.cos(i * math.tau / 7) * 32), round(math.sin(i * math.tau / 7) * 32) - 56
        d.piece(oval(x, y, 19), WHITE, x - 19, x + 19, 4)
    d.piece(oval(0, -56, 20), YELLOW, -20, 20, 4).piece("M-52 40H52L40 104H-40Z", CORAL, -52, 52)
    slab(d, 0, 34, 124, 30, 10, CORAL).save("daisy")
    bunny(Drawing(170, 320), WHITE, PINK[0]).save("plush")
    d = Drawing(230, 230).piece(oval(0, 0, 108), TEAL, -108, 108).fill(oval(0, 0, 84), "#fffaf0")
    d.fill("".join(oval(round(math.cos(i * math.pi / 6) * 68), round(math.sin(i * math.pi / 6) * 68), 5) for i in range(12)), TEAL[2])
    d.line("M-34-24L0 0L44-38", "#6b4a3a", 10).save("clock")
    for name in ("painting-egg", "painting-chick"):
        d = slab(Drawing(240, 280), 0, 0, 228, 268, 14, YELLOW, 7).fill(box(0, 0, 180, 220, 6), "#cdeefc").fill("M-90 60Q0 30 90 60V110H-90Z", GREEN[0])
        if name == "painting-egg":
            d.group("scale(0.9)", lambda d: egg(d, PINK))
        else:
            d.line("M-14 60v24M16 60v24", CORAL[2], 6).piece(oval(0, 22, 56, 48), YELLOW, -56, 56, 5).piece(oval(-12, -36, 38), YELLOW, -50, 26, 5)
            d.fill("M-48-42l-24 10 24 10Z", CORAL[0]).fill(oval(-24, -42, 6), "#2f1c14").line("M0 16q16 30 38 2", YELLOW[3], 5)
        d.save(name)


def cleaning():
    d = Drawing(1120, 1000)
    for x, y, r, first in ((-232, -382, 205, 0), (232, -382, 190, 90), (-146, 38, 135, 0), (146, 38, 120, 90)):
        web(d, x, y, r, first, first + 90, 5)
    d.save("webs")
    d = stains(Drawing(1080, 600), [(-340, -170, 130), (20, -190, 110), (350, -130, 130), (-170, 20, 150), (230, 90, 140),
                                    (-380, 170, 100)], "#7d5c3a", 0.6, 0.5)
    for i in range(7):
        x, y = -120 + i * 85, 240 - i * 12 - i % 2 * 40
        d.fill(oval(x, y, 20, 14) + oval(x - 20, y - 20, 7) + oval(x, y - 26, 7) + oval(x + 20, y - 20, 7), "#5f452b", 0.7)
    d.save("dirt")
    d = slab(Drawing(240, 520), 0, 20, 32, 240, 10, WOOD).grip(70, 252, 38, TEAL)
    d.piece("M-36-70Q-100-140-112-232Q0-276 112-232Q100-140 36-70Z", YELLOW, -112, 112)
    d.line("".join(f"M{x * 0.3:.0f}-90L{x}-230" for x in range(-80, 81, 32)), YELLOW[3], 5, 0.6)
    slab(d, 0, -72, 96, 40, 12, CORAL).save("broom")
    d = slab(Drawing(300, 520), 0, 0, 30, 240, 10, STEEL).group("rotate(180)", lambda d: d.grip(70, 252, 38, CORAL))
    for x in (-120, 120, -80, 80, -40, 40, 0):
        strand = f"M{x * 0.3:.0f} 120Q{x * 0.9:.0f} 150 {x} {236 - abs(x) // 6}"
        d.line(strand, BLUE[3], 42).line(strand, BLUE[1], 32)
    slab(d, 0, 112, 140, 52, 20, CORAL).save("mop")


def feast():
    d = Drawing(1100, 720).piece("M-450-340H450Q474-340 478-316L540 210V290" + "q-45 80-90 0" * 12 + "V210L-478-316Q-474-340-450-340Z", PINK, -900, 900)
    d.fill("M-450-338H450Q472-338 476-316L538 210H-538L-476-316Q-472-338-450-338Z", "#f9b4cf")
    d.fill("".join(oval(x, 272, 14) for x in range(-495, 500, 90)), "#ffffff")
    d.line("M-432-306H432L490 180H-490Z", "#ffffff", 7, 0.6).save("feast-table")
    basket(Drawing(400, 390)).save("basket")
    for name, material in (("blue", BLUE), ("yellow", YELLOW), ("red", CORAL)):
        egg(Drawing(150, 190), material).save(f"egg-{name}")
    bunny(Drawing(170, 320), CHOCOLATE, CHOCOLATE[1]).save("chocolate")
    d = Drawing(340, 320).piece(oval(0, 110, 164, 44), TEAL, -164, 164).piece("M-124-60V90C-110 144 110 144 124 90V-60Z", WOOD, -124, 124)
    d.line("M-120 56C-90 100 90 100 120 56", CREAM[1], 14)
    d.piece("M-128-60C-128-130 128-130 128-60V0q-14 36-30-4q-18 64-42 8q-22 40-44 6q-24 60-48-2q-22 34-42-8q-26 50-50-6Z", WHITE, -128, 160)
    for _ in range(22):
        d.line(f"M{random.randint(-100, 100)} {random.randint(-76, -10)}l{random.randint(-8, 8)} 7", random.choice((PINK[0], BLUE[0], YELLOW[0], GREEN[0])), 7)
    for x, material in ((-48, BLUE), (48, GREEN), (0, PINK)):
        d.group(f"translate({x} -110) scale(0.42)", lambda d: egg(d, material))
    d.save("cake")
    d = Drawing(220, 170).piece(oval(0, 52, 102, 28), WHITE, -102, 102).line("M60-26C112-36 106 30 50 26", TEAL[3], 20).line("M60-26C112-36 106 30 50 26", TEAL[0], 11)
    d.piece("M-68-46Q-70 58 0 58T68-46Z", TEAL, -68, 68).piece(oval(0, -46, 68, 26), WHITE, -68, 68, 5).fill(oval(0, -43, 56, 18), CHOCOLATE[1])
    d.fill(oval(-34, 4, 8) + oval(0, 16, 8) + oval(34, 4, 8), "#ffffff").save("cup")
    d = Drawing(1100, 560).piece(oval(0, 0, 540, 270), CREAM, -700, 700).line(oval(0, 0, 495, 232), GREEN[1], 22).line(oval(0, 0, 450, 196), YELLOW[1], 14).save("rug")
    for name, shell in (("blue", BLUE), ("pink", PINK)):
        chick(Drawing(260, 290), shell).save(f"chick-{name}")


def marks():
    """Turn it this way: an arrow around whatever hangs askew. Its middle is the turning point."""
    reach, end = 212, math.radians(16)
    x, y = reach * math.sin(end), -reach * math.cos(end)
    barb = lambda way: f"L{x - 62 * math.cos(end + way):.0f} {y - 62 * math.sin(end + way):.0f}"
    way = f"M{-reach} 14A{reach} {reach} 0 0 1 {x:.0f} {y:.0f}{barb(0.85)}M{x:.0f} {y:.0f}{barb(-0.65)}"
    Drawing(620, 620).line(way, "#ffffff", 46).line(way, "#ff8a3d", 28).save("turn")


def icon():
    d = Drawing(560, 560)
    for x in (-190, 190):
        d.piece(f"M{x - 24} 150h48l-8 122h-32Z", WALNUT, x - 24, x + 24)
    d.piece("M-224 10H224L270 110V176" + "q-45 64-90 0" * 6 + "V110Z", PINK, -400, 500).fill("M-224 10H224L270 110H-270Z", PINK[1])
    d.fill("".join(oval(x, 160, 13) for x in range(-225, 226, 90)), "#ffffff")
    d.group("translate(-158 -62) scale(0.98)", vase).group("translate(172 2) scale(0.9)", lambda d: egg(d, YELLOW))
    d.group("translate(14 -86) scale(1.18)", lambda d: bunny(d, CHOCOLATE, CHOCOLATE[1])).save("icon")


room()
cleaning()
feast()
marks()
icon()
