#!/usr/bin/env python3
"""Draws the cupcake level. All states of a cake share one frame, with its foot at y 200."""
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, GREEN, PINK, STEEL, TEAL, WHITE, YELLOW, Drawing, box, oval

Drawing.folder = Path(__file__).parent
FLOUR = ("#fffaf0", "#ffffff", "#eadfcb", "#cdbd9f")
BATTER = ("#fbe09a", "#fff3c8", "#f0c870", "#d6a64c")
SPONGE = ("#eba953", "#fad285", "#d1853a", "#a8632a")
VIOLET = ("#9a7fe0", "#c7b6f5", "#7c60c6", "#5b459b")
RED = ("#e8384a", "#ff8088", "#c42239", "#92182c")
CREAMS = {
    "berry": ("#ff9fc0", "#ffd6e4", "#f073a2", "#cf5486"),
    "mint": ("#9be5c8", "#d8f9ea", "#68cba9", "#43a586"),
    "cocoa": ("#a5694a", "#cf9872", "#834d36", "#633726"),
    "lemon": ("#fff0a0", "#fffbdc", "#f7d765", "#d3ab3c"),
}


def picture(name, width, height, draw):
    d = Drawing(width, height)
    draw(d)
    d.save(name)


def at(d, x, y, draw, scale=1):
    d.group(f"translate({x} {y}) scale({scale})", draw)


def mound(d, y, half, height):
    d.piece(f"M{-half} {y}C{-half * 0.55:.0f} {y - height * 0.3:.0f} {-half * 0.35:.0f} {y - height} 0 {y - height}"
            f"S{half * 0.55:.0f} {y - height * 0.3:.0f} {half} {y}C{half} {y + half * 0.36:.0f} {-half} {y + half * 0.36:.0f} {-half} {y}Z",
            FLOUR, -half, half, 4)
    d.line(f"M{half * 0.14:.0f} {y - height * 0.75:.0f}Q{half * 0.3:.0f} {y - height * 0.3:.0f} {half * 0.55:.0f} {y - 4}", FLOUR[2], 6)


def wheat(d):
    d.line("M0 44V-30", SPONGE[2], 5).fill(oval(0, -36, 8, 14), SPONGE[0])
    for y in (-12, 8, 28):
        d.fill(f"M0 {y}Q-26 {y} -24 {y - 22}Q0 {y - 22} 0 {y}Q0 {y - 22} 24 {y - 22}Q26 {y} 0 {y}Z", SPONGE[0])


def mitts(d):
    def mitt(d):
        d.piece("M-74 96L-84-40C-90-170 66-180 76-50L74-20Q112-70 136-34Q146 10 74 70V96Z", PINK, -90, 130)
        d.line("M-52-60Q-44-112 0-118", "#ffffff", 10, 0.5).piece(box(0, 112, 176, 52, 20), YELLOW, -88, 88)
        d.fill("M0 30C-60-14-44-60-18-58Q-4-56 0-40Q4-56 18-58C44-60 60-14 0 30Z", "#fff8ee")
    d.group("translate(-130 0) rotate(-14) scale(-1 1)", mitt).group("translate(130 0) rotate(14)", mitt)


def batter():
    for i, (half, height) in enumerate(((170, 90), (250, 140), (320, 185)), 1):
        picture(f"flour-{i}", 700, 400, lambda d: mound(d, 70, half, height))
    for i in range(3):
        def swirl(d):
            d.piece(oval(0, 0, 340, 128), BATTER, -340, 340, 5)
            for ring, r in enumerate((290, 215, 140, 66)):
                def arcs(d):
                    for path in (f"M{-r} 0A{r} {r} 0 0 1 {r * 0.5:.0f} {-r * 0.87:.0f}", f"M{r} 0A{r} {r} 0 0 1 {-r * 0.5:.0f} {r * 0.87:.0f}"):
                        d.line(path, BATTER[2], 26).line(path, BATTER[1], 11)
                d.group(f"scale(1 0.37) rotate({i * 60 + ring * 50})", arcs)
        picture(f"batter-{i + 1}", 700, 280, swirl)

    picture("tin-back", 360, 400, lambda d: d.piece(oval(0, -96, 164, 56), VIOLET, -164, 164, 6).fill(oval(0, -94, 148, 45), VIOLET[3]))
    picture("tin-flour", 360, 400, lambda d: mound(d, -80, 146, 112))
    def tin(d):
        d.piece("M-164-96C-164-22 164-22 164-96V130C164 204-164 204-164 130Z", VIOLET, -164, 164, 6)
        d.line("M-164-94C-160-22 160-22 164-94", YELLOW[0], 13).gleam("M-130-14V120", 12, 0.45).fill(oval(0, 70, 74), "#fffaf0")
        at(d, 0, 72, wheat, 1.15)
    picture("tin-front", 360, 400, tin)

    def scoop(d):
        d.piece(box(140, 0, 190, 64, 30), CORAL, 40, 240).gleam("M90-14H196", 8, 0.5).fill(oval(206, 2, 9), CORAL[3])
        d.piece("M-232 30Q-190-70-60-72H30Q70-70 70-20V30Q70 78 20 78H-170Q-226 74-232 30Z", STEEL, -232, 70)
        d.fill("M-214 28Q-176-56-60-58H26Q50-56 50-30Q-60 50-214 28Z", STEEL[2]).gleam("M-170 58H10", 8)
    picture("scoop", 490, 180, scoop)
    picture("scoop-flour", 260, 200, lambda d: mound(d, 36, 116, 100))

    def ladle(d):
        d.line("M-50 10Q20-10 60-50", STEEL[3], 30).line("M-50 10Q20-10 60-50", STEEL[0], 20)
        d.line("M70-56L196-100", CORAL[3], 68).line("M70-56L196-100", CORAL[0], 58).gleam("M76-72L186-110", 8, 0.5)
        d.piece("M-232 16C-228 150-32 150-28 16Z", STEEL, -232, -28).piece(oval(-130, 16, 103, 40), STEEL, -232, -28)
        d.fill(oval(-130, 17, 90, 31), STEEL[2]).gleam("M-204 68Q-186 94-156 102", 8)
    picture("ladle", 490, 290, ladle)
    picture("ladle-batter", 200, 100, lambda d: d.piece("M-92 4C-80-52 80-52 92 4C84 44-84 44-92 4Z", BATTER, -92, 92, 4).gleam("M-54-8Q-36-24-8-24"))
    picture("ladle-drip", 60, 80, lambda d: d.piece("M-22-34H22Q12-10 12 20C12 40-12 40-12 20Q-12-10-22-34Z", BATTER, -22, 22, 3))
    for i, length in enumerate((0, 90, 180)):
        picture(f"pour-{i}", 100, 440, lambda d: length and d.piece(
            f"M30-14Q-22-20-20 40L-14 {length}Q0 {length + 24} 14 {length}L16 40Q18 14 34 12Z", BATTER, -22, 30, 4))

    def carton(d):
        d.piece(box(0, 0, 530, 130, 40), TEAL, -265, 265, 6)
        for x in (-170, 0, 170):
            d.fill(oval(x, -14, 68, 32), TEAL[2])
    picture("egg-rack", 550, 150, carton)
    picture("egg-in-bowl", 220, 130, lambda d: d.fill(oval(0, 8, 104, 52), "#f7e6ae", 0.9)
            .piece(oval(0, -4, 52, 42), ("#ffb930", "#ffdc70", "#f5961c", "#dd8214"), -52, 52, 4).gleam("M-30-12Q-24-30-4-32"))


def cup_back(d):
    d.piece(oval(0, 60, 138, 46), BLUE, -138, 138, 5).fill(oval(0, 62, 126, 38), "#d6ecfd")
    for x in range(-100, 101, 40):
        d.line(f"M{x} {30 + x * x // 800}L{x * 0.8:.0f} 84", BLUE[1], 4)


def cup_front(d):
    d.piece("M-138 60C-130 118 130 118 138 60L104 184C90 222-90 222-104 184Z", BLUE, -138, 138, 5)
    for x in range(-110, 111, 44):
        sag = 1 - (x / 140) ** 2
        d.line(f"M{x} {78 + 34 * sag:.0f}L{x * 0.77:.0f} {178 + 24 * sag:.0f}", "#ffffff", 11, 0.6)


def sponge(d):
    d.piece("M-146 62C-160-4-84-50 0-50S160-4 146 62C130 124-130 124-146 62Z", SPONGE, -150, 150, 5)
    d.fill(oval(-14, 0, 92, 38), SPONGE[1], 0.6).line("M-56 4q22-18 44-4t50-10M20 34q22 4 40-8", "#ffe9b0", 7)
    d.fill(oval(-96, 58, 5) + oval(-40, 80, 4) + oval(56, 74, 5) + oval(104, 44, 4), SPONGE[3], 0.4)


def cupcake(d):
    cup_front(d)
    sponge(d)


def cream(d, tones):
    for y, half in ((22, 132), (-34, 104), (-84, 70)):
        d.piece(f"M{-half} {y}C{-half - 6} {y - 62} {half - 10} {y - 80} {half} {y - 12}C{half + 6} {y + 50} {-half + 4} {y + 62} {-half} {y}Z",
                tones, -half, half, 5)
        d.line(f"M{-half * 0.6:.0f} {y + 26}Q{half * 0.3:.0f} {y + 36} {half * 0.84:.0f} {y - 6}", tones[2], 6, 0.8)
        d.gleam(f"M{-half * 0.84:.0f} {y - 2}Q{-half * 0.7:.0f} {y + 12} {-half * 0.4:.0f} {y + 14}", 7, 0.55)
    d.piece("M-40-112C-40-140 0-140 8-172C40-150 52-122 36-106Q0-88-40-112Z", tones, -40, 46, 5)
    chance = random.Random(4)
    for i, (x, y) in enumerate(((-90, 34), (-30, 52), (44, 44), (100, 20), (-60, -18), (8, -6), (70, -30), (-24, -66), (34, -74))):
        d.line(f"M{x} {y}l{chance.randint(8, 13)} {chance.randint(-10, 10)}", ("#ffffff", CORAL[0], BLUE[0], YELLOW[0])[i % 4], 8)


def cherry(d):
    d.line("M0-20Q4-66 36-84", GREEN[3], 7).piece("M30-80Q66-96 78-60Q44-48 30-80Z", GREEN, 30, 78, 4)
    d.piece("M0-24C40-46 66-10 60 26C52 84-52 84-60 26C-66-10-40-46 0-24Z", RED, -60, 60, 5).gleam("M-40 16Q-40-8-22-12", 10)


def strawberry(d):
    d.piece("M0 80C-40 70-78 10-62-28Q-46-56 0-50Q46-56 62-28C78 10 40 70 0 80Z", RED, -66, 66, 5)
    d.fill("".join(oval(x, y, 4, 6) for x, y in ((-38, -8), (0, -6), (38, -8), (-20, 22), (20, 22), (0, 52))), YELLOW[1])
    d.piece("M0-34L-24-22L-26-42L-54-50L-24-60L-16-80L0-64L16-80L24-60L54-50L26-42L24-22Z", GREEN, -54, 54, 4)


def star(d):
    d.piece("M0-76L24-28L76-20L38 18L47 70L0 46L-47 70L-38 18L-76-20L-24-28Z", YELLOW, -76, 76, 12).gleam("M-44-12L-16-16L-2-46", 7)


def heart(d):
    d.piece("M0 72C-110 4-72-88 0-38C72-88 110 4 0 72Z", VIOLET, -74, 74, 6).gleam("M-52-4Q-54-34-30-34", 10)


TOPPINGS = {"cherry": cherry, "strawberry": strawberry, "star": star, "heart": heart}
PLACES = ((0, -90), (-255, 50), (255, 50), (0, 190))  # of the cakes' feet on the plate


def plate(d):
    d.fill(oval(8, 22, 436, 256), "#2f5a55", 0.18).piece(oval(0, 0, 440, 260), PINK, -440, 440, 7)
    d.piece(oval(0, 0, 396, 224), WHITE, -396, 396, 0).line(oval(0, 0, 396, 224), PINK[2], 4)
    d.line(oval(0, 0, 360, 196), PINK[1], 5).gleam("M-400-74Q-350-180-200-218", 8)


def cakes():
    def frame(name, draw):
        picture(name, 330, 450, draw)
    frame("cup", lambda d: (cup_back(d), cup_front(d)))
    frame("cup-filled", lambda d: (d.piece(oval(0, 66, 122, 38), BATTER, -122, 122, 4).gleam("M-80 60Q-60 44-16 42"), cup_front(d)))
    frame("baked", cupcake)
    for name, tones in CREAMS.items():
        frame(f"cream-{name}", lambda d: cream(d, tones))

        def bag(d):
            d.piece("M-22-140L-52-188Q0-204 52-188L22-140Z", WHITE, -52, 52, 6)
            d.piece("M-20-142C-110-120-100-40-70 20L-22 136H22L70 20C100-40 110-120 20-142Z", tones, -92, 92, 7)
            d.gleam("M-58-90Q-68-50-46 6L-24 64", 12, 0.6).piece(box(0, -144, 62, 22, 10), CORAL, -31, 31, 5)
            d.piece("M-26 128H26L13 190L5 180L0 192L-5 180L-13 190Z", STEEL, -26, 26, 6)
        picture(f"bag-{name}", 200, 410, bag)
    for name, draw in TOPPINGS.items():
        picture(f"top-{name}", 180, 190, draw)
    picture("plate", 900, 570, plate)

    def tray(d):
        shape = "M-370-190H370Q410-190 418-150L466 180Q472 230 420 230H-420Q-472 230-466 180L-418-150Q-410-190-370-190Z"
        at(d, 0, 20, lambda d: d.piece(shape, (VIOLET[2],) * 3 + VIOLET[3:], -470, 470))
        d.piece(shape, VIOLET, -700, 700).gleam("M-390-150L-434 170", 10, 0.5)
        for x, y in ((-190, -72), (190, -72), (-215, 152), (215, 152)):
            d.fill(oval(x, y, 136, 56), VIOLET[1]).fill(oval(x, y - 2, 124, 48), VIOLET[3])
    picture("tray", 960, 520, tray)

    def finished(d):
        plate(d)
        for (x, y), tones, top in zip(PLACES, CREAMS.values(), TOPPINGS.values()):
            at(d, x, y - 200, lambda d: (cupcake(d), cream(d, tones), at(d, 0, -176, top, 0.8)))
    picture("icon", 900, 850, lambda d: at(d, 0, 135, finished))
    picture("treat", 330, 520, lambda d: (cupcake(d), cream(d, CREAMS["berry"]), at(d, 0, -176, cherry, 0.8)))


def oven_and_party():
    for name, tones in (("start", GREEN), ("start-lit", ("#ff8a3c", "#ffc56e", "#f2652a", "#b8481c"))):
        picture(name, 240, 140, lambda d: d.piece(box(0, 0, 226, 124, 50), tones, -113, 113, 7)
                .line("M-20-24A33 33 0 1 0 20-24M0-38V-2", "#ffffff", 11))
    def candle(d):
        d.piece(box(0, 0, 30, 150, 8), WHITE, -15, 15, 4).line("M0-76V-90", "#6b4a3a", 5)
        d.line("".join(f"M-11 {y}l22-14" for y in (-40, -4, 32, 64)), CORAL[0], 9)
    picture("candle", 50, 190, candle)
    picture("flame", 70, 110, lambda d: d.fill("M0-52C36-6 36 48 0 48S-36-6 0-52Z", "#ffa531").fill("M0-10C18 14 16 42 0 42S-18 14 0-10Z", "#fff0a0"))
    picture("mitts", 600, 340, mitts)
    picture("tick", 100, 100, lambda d: d.piece(oval(0, 0, 45), GREEN, -45, 45, 5).line("M-22 2L-6 18L24-16", "#ffffff", 12))
    picture("then", 60, 80, lambda d: d.line("M-12-24L14 0L-12 24", "#d9b99a", 12))


batter()
cakes()
oven_and_party()
