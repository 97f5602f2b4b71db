#!/usr/bin/env python3
"""Draws the person and what hairdressers share, and lends levels its `Hair`. (0, 0) is the middle of the face."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from tools.draw import CORAL, TEAL, YELLOW, Drawing, box, oval

SKIN = ("#fbd3b4", "#ffe2ca", "#f3bd9a", "#d99a76")
IRIS = ("#4f9d69", "#8fd39c", "#2c6544")
INK, LIPS, WHITE = "#3d2626", "#a83a48", "#ffffff"
HAIR_BOX = (1000, 1100)


def through(points):
    return "M" + "L".join(f"{x:.0f} {y:.0f}" for x, y in points)


def both(d, draw):
    """The right half, and its mirror image."""
    return d.group("scale(1 1)", draw).group("scale(-1 1)", draw)


def star(x, y, r, inner=0.52, points=5):
    turns = [(i * math.pi / points, r * (inner if i % 2 else 1)) for i in range(2 * points)]
    return through((x + size * math.sin(a), y - size * math.cos(a)) for a, size in turns) + "Z"


def drop(x, y, r):
    return (f"M{x:.0f} {y - 2 * r:.0f}q{r * .3:.0f} {r * .7:.0f} {r * .8:.0f} {r * 1.4:.0f}"
            f"a{r} {r} 0 1 1 {-r * 1.6:.0f} 0q{r * .5:.0f} {-r * .7:.0f} {r * .8:.0f} {-r * 1.4:.0f}Z")


class Hair:
    """Locks from the crown around the face, down to `length`. Hair of one shape lines up in every colour."""

    def __init__(self, length=450, wave=0, flare=0, mess=0, wind=0, fringe="parted"):
        self.length, self.wave, self.flare, self.mess, self.wind = length, wave, flare, mess, wind
        self.fringe = fringe

    def way(self, side, out):
        """The middle of a lock: `out` is 0 beside the face and 1 at the outside."""
        rx, ry = 248 + 92 * out + self.mess * 0.6, 235 + 100 * out + self.mess * 0.5
        points = [(side * rx * math.sin(a), -40 - ry * math.cos(a)) for a in (i * math.pi / 28 for i in range(15))]
        end = self.length - 70 * abs(out - 0.35) + 16 * math.sin(out * 17)
        for t in (i / 22 for i in range(1, 23)):
            swing = self.wave * min(1, 2.5 * t) * math.sin(t * 11 + out * (0.9 + self.mess / 5))
            x = rx + swing + self.flare * (0.2 + out) * t * t - 46 * (1 - out) * t - 30 * t ** 5
            points.append((side * x + self.wind * t * t, -40 + (end + 40) * t - abs(self.wind) * 0.6 * t ** 3))
        return points

    def bangs(self):
        if self.fringe == "parted":
            curves = [((0, -345), (s * c, -330 + c * .5), (s * x, y))
                      for c, x, y in ((230, 250, -20), (130, 200, -85), (55, 128, -108), (5, 52, -122))
                      for s in (1, -1)]
        else:
            curves = [((95, -335), c, e) for c, e in (
                ((250, -230), (248, -10)), ((150, -200), (205, -75)), ((-210, -300), (-255, 10)),
                ((-110, -270), (-225, -60)), ((-20, -230), (-160, -100)), ((50, -200), (-70, -116)),
                ((105, -210), (40, -128)))]
        return [[tuple((1 - t) ** 2 * a + 2 * t * (1 - t) * b + t * t * c for a, b, c in zip(*curve))
                 for t in (i / 16 for i in range(17))] for curve in curves]

    def ways(self):
        return [self.way(side, i / 3) for i in (3, 2, 1, 0) for side in (-1, 1)]

    def spots(self, count, seed):
        """Places all over it, none on the face."""
        chance = random.Random(seed)
        places = [p for way in self.ways() for p in way[1:-3]] + [p for way in self.bangs() for p in way[3:10]]
        return [(round(x + chance.uniform(-12, 12)), round(y + chance.uniform(-12, 12)))
                for x, y in chance.sample(places, count)]

    def draw(self, d, tones, shine=0.5):
        plain, light, shade, dark = tones
        d.fill("M-300-150C-270-470 270-470 300-150Q0-270-300-150Z", shade)
        for i, way in enumerate(self.ways()):
            lock(d, way, 46, tones, shade if i // 2 == 0 else plain, (5, 9), shine)
        for way in self.bangs():
            lock(d, way, 50, tones, plain, (6, 9), shine)
        chance = random.Random(4)
        for way in self.ways()[:2] if self.mess else ():
            for x, y in way[2:-2:3]:
                dx, dy = math.copysign(chance.uniform(50, 85), x), chance.uniform(-45, 20) + min(y, 0) * .16
                d.line(f"M{x:.0f} {y:.0f}c{dx:.0f} {dy - 35:.0f} {dx:.0f} {dy + 45:.0f} {dx * .6:.0f} {dy + 12:.0f}"
                       f"s{dx * .2:.0f} -44 {dx * .55:.0f} -36", shade, 7)
        return d


def lock(d, way, half, tones, color, lit, shine):
    def beside(share):
        for i, (x, y) in enumerate(way):
            (ax, ay), (bx, by) = way[max(i - 1, 0)], way[min(i + 1, len(way) - 1)]
            t = i / (len(way) - 1)
            reach = share * half * min(1, 0.35 + 3 * t) * (1 - t ** 5) / math.hypot(bx - ax, by - ay)
            yield x - (by - ay) * reach, y + (bx - ax) * reach
    outline = through([*beside(1), *reversed([*beside(-1)])]) + "Z"
    d.line(outline, tones[3], 7, 0.75).fill(outline, color)
    d.line(through([*beside(0.5)][2:-2]), tones[2], 6, 0.7).line(through([*beside(-0.4)][3:-3]), tones[1], 7, 0.5)
    for share, shift, width in ((0, 0, 17), (-0.55, 1, 8)):
        d.line(through([*beside(share)][lit[0] + shift:lit[1]]), tones[1], width, min(1, shine * 1.6))
    d.gleam(through([*beside(0)][lit[0] + 1:lit[1] - 1]), 6, shine * 0.8)
    if len(way) > 30:
        d.line(through([*beside(0)][22:27]), tones[1], 13, shine)


def head(d):
    both(d, lambda d: d.piece(oval(222, 40, 36, 46), SKIN, 150, 260))
    d.piece("M-228-30C-228-330 228-330 228-30C240 130 130 218 0 218S-240 130-228-30Z", SKIN, -260, 300)
    both(d, lambda d: [d.fill(oval(138, 96, r, r * 0.64), "#ff6f7d", 0.13) for r in (52, 42, 32)])
    return d.line("M-13 76Q0 88 13 76", SKIN[3], 7)


def pupils(d):
    for x in (-96, 96):
        d.fill(oval(x, 8, 37, 42), IRIS[2]).fill(oval(x, 13, 31, 34), IRIS[0]).fill(oval(x, 32, 19, 12), IRIS[1])
        d.fill(oval(x, 6, 20, 23), "#2a1a1a").fill(oval(x - 13, -10, 12), WHITE).fill(oval(x + 14, 22, 6), WHITE)
    return d


def whites(d):
    return both(d, lambda d: d.fill(oval(96, 6, 52, 54), WHITE))


def lashes(d):
    return both(d, lambda d: d.line("M45 0C48-62 140-64 149 2M143-18l20-12M131-36l16-17", INK, 11))


def shut(d, arc):
    return both(d, lambda d: d.fill(oval(104, -12, 80, 76), SKIN[0]).line(arc, INK, 11))


def laugh(d):
    d.fill("M-58 116Q0 128 58 116C56 200-56 200-58 116Z", LIPS).fill(oval(0, 164, 29, 14), "#f78794")
    return d.fill("M-50 120Q0 131 50 120L46 134Q0 145-46 134Z", WHITE)


def clasped(d):
    """Both arms, with the hands joined for joy before the dress."""
    arm = "M286-190C300-60 334 36 262 30S120-30 50-66"
    both(d, lambda d: d.line(arm, SKIN[3], 94).line(arm, SKIN[0], 80)
         .line("M268-150C280-40 300 0 250 2", SKIN[1], 14, 0.8))
    for side in (1, -1):
        palm = f"M{side * 44}-62Q{side * 30}-96 {side * -8}-112"
        d.line(palm, SKIN[3], 88).line(palm, SKIN[0], 74)
    for x, y in ((-50, -106), (-44, -82), (-34, -58)):
        finger = f"M{x} {y}L{x + 58} {y - 16}"
        d.line(finger, SKIN[3], 32).line(finger, SKIN[0], 22)
    return d


def portrait(d, skin):
    """A laughing face in fixed colours, for icons."""
    first = len(d.lines)
    laugh(lashes(pupils(whites(head(d)))))
    for old, new in skin.items():
        d.lines[first:] = [line.replace(old, new) for line in d.lines[first:]]
    return d


def face():
    def part():
        return Drawing(540, 540, fur=SKIN, trim=IRIS)
    head(part()).save("head")
    whites(part()).save("whites")
    pupils(part()).save("pupils")
    lashes(part()).save("lids-open")
    shut(part(), "M48 14Q96 56 146 12l17-6M130 26l12 14").save("lids-shut")
    shut(part(), "M48 24Q96-40 146 22l17-8").save("lids-glad")
    both(part(), lambda d: d.line("M62-78Q98-98 136-78", INK, 9, 0.7)).save("brows")
    both(part(), lambda d: d.line("M56-92Q92-72 138-70", INK, 9, 0.7)).save("brows-sad")
    part().line("M-44 128Q0 168 44 128", LIPS, 10).save("mouth-smile")
    part().line("M-30 150Q0 126 30 150", LIPS, 10).save("mouth-sad")
    part().fill(oval(0, 146, 23, 28), LIPS).fill(oval(0, 159, 14, 11), "#f78794").save("mouth-oh")
    laugh(part()).save("mouth-laugh")

    # Long enough to leave the tallest screen; its middle is 700 below the face's.
    d = Drawing(760, 1100, fur=SKIN, clothes=TEAL).piece(box(0, -470, 130, 150, 40), SKIN, -65, 65)
    d.fill(oval(0, -490, 64, 34), SKIN[2])
    d.piece("M-72-446Q0-380 72-446L215-395Q235-100 205 60L275 545H-275L-205 60Q-235-100-215-395Z", TEAL, -260, 260)
    for row in range(9):
        for x in range(-160 + row % 2 * 40, 170, 80):
            d.fill(oval(x, -270 + row * 92, 11), WHITE, 0.5)
    both(d, lambda d: d.line("M0-408L76-452Q150-430 140-384C120-316 20-316 0-408Z", TEAL[3], 7)
         .fill("M0-408L76-452Q150-430 140-384C120-316 20-316 0-408Z", "#fffaf0"))
    d.piece(box(0, 60, 424, 56, 20), YELLOW, -210, 210)
    for y in (-310, -220, -130, -40):
        d.piece(oval(0, y, 17), YELLOW, -17, 17, 5)
    clasped(d)
    both(d, lambda d: d.piece("M190-402C310-390 366-270 358-150Q290-110 212-146Q184-280 190-402Z", TEAL, 150, 400)
         .line("M352-152Q290-116 218-148", WHITE, 20))
    d.save("body")


def comb(d):
    for y in range(-212, 0, 26):
        d.piece(box(-22, y, 116, 16, 8), CORAL, -120, 60, 6)
    d.piece("M-60-238H30Q70-238 70-190V190C70 250 0 250 0 190C0 110 26 70 14 30Q8 14-60 14V-6H18V-220H-60Z", CORAL, -40, 80)
    return d.gleam("M38-200V-20M24 130L18 190", 8, 0.55).fill(oval(37, 200, 10), CORAL[3])


def salon():
    comb(Drawing(190, 490, body=CORAL)).save("comb")
    top, mat = ("#f6e7d2", "#fff6e8", "#e3cdb0"), ("#8fd3f4", "#b5e3f9", "#6bb7de")
    d = Drawing(1700, 1100, ground=top, trim=mat).fill("M-850-550H850V550H-850Z", top[0])
    chance = random.Random(2)
    for _ in range(130):
        d.fill(oval(chance.randint(-840, 840), chance.randint(-490, 540), chance.randint(7, 17), 6),
               chance.choice(top[1:]), 0.8)
    d.fill("M-850-550H850V-516H-850Z", top[1]).line("M-850-547H850", top[2], 7)
    d.fill(box(0, -178, 1070, 560, 70), mat[2]).fill(box(0, -192, 1070, 560, 70), mat[0])
    for x in range(-440, 450, 110):
        d.line(f"M{x}-420V36", mat[1], 40, 0.45)
    d.line(box(0, -192, 1030, 520, 54), WHITE, 6, 0.6).save("counter")


if __name__ == "__main__":
    Drawing.folder = Path(__file__).parent
    face()
    salon()
