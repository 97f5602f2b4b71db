"""Round things for the levels' own drawings: morsels, bowls, plates and mats, each from one colour."""
import math
import random

from tools.draw import box, oval


def mix(color, other, share):
    parts = (round(int(color[i:i + 2], 16) * (1 - share) + int(other[i:i + 2], 16) * share) for i in (1, 3, 5))
    return "#" + "".join(f"{part:02x}" for part in parts)


def tones(color):
    """A material, as `Drawing.piece` wants it."""
    return color, mix(color, "#ffffff", 0.38), mix(color, "#6a3020", 0.17), mix(color, "#4a2018", 0.4)


def put(d, x, y, draw, scale=1, angle=0):
    return d.group(f"translate({x:.0f} {y:.0f}) rotate({angle:.0f}) scale({scale:.2f})", draw)


def ball(d, x, y, rx, ry, color):
    plain, light, shade, dark = tones(color)
    d.fill(oval(x, y, rx + 2, ry + 2), dark, 0.7).fill(oval(x, y, rx, ry), shade)
    d.fill(oval(x - rx * 0.07, y - ry * 0.1, rx * 0.89, ry * 0.86), plain)
    d.fill(oval(x - rx * 0.25, y - ry * 0.32, rx * 0.5, ry * 0.42), light, 0.6)
    return d.fill(oval(x - rx * 0.38, y - ry * 0.46, rx * 0.18, ry * 0.13), "#ffffff", 0.85)


def cube(d, half, color):
    plain, light, shade, dark = tones(color)
    d.line(box(0, 0, half * 2, half * 2, 9), dark, 4, 0.7).fill(box(0, 0, half * 2, half * 2, 9), shade)
    d.fill(box(-3, -5, half * 2 - 6, half * 2 - 10, 8), plain)
    return d.line(f"M{9 - half} 0V{9 - half}H2", light, 6)


def grub(d, skin, head):
    """A plump one, 250 long: even rings, short legs, and a bare head with its jaws on the right. It has no face."""
    rings = [(x, round(8 * (x / 100) ** 2), r) for x, r in ((-96, 30), (-74, 43), (-48, 50), (-20, 53), (9, 53), (37, 50), (62, 44))]
    for x in (24, 48, 70):
        d.line(f"M{x} 40L{x + 9} 60", head, 11)
    d.line("M106-8Q124-10 122 6M106 24Q124 28 122 12", "#52301a", 8)
    d.fill(oval(90, 9, 29, 31), "#52301a").fill(oval(90, 8, 24, 26), head).gleam("M88-9q10 0 14 8", 6, .55)
    for x, y, r in rings:
        d.fill(oval(x, y, 25, r + 5), skin[3])
    for x, y, r in rings:
        d.fill(oval(x, y, 21, r), skin[2]).fill(oval(x + 2, y - 5, 18, r - 7), skin[0]).fill(oval(x, y - r * .5, 9, r * .27), skin[1])
    return d


def strewn(count, rx, ry, seed):
    """Places all over an oval, the far ones first: x, y, an angle and a number to choose by."""
    chance, places = random.Random(seed), []
    for i in range(count):
        far, turn = math.sqrt((i + 0.5) / count), i * 2.4 + seed + chance.uniform(-0.2, 0.2)
        places.append((round(rx * far * math.cos(turn)), round(ry * far * math.sin(turn)), chance.randint(-70, 70), i))
    return sorted(places, key=lambda place: place[1])


def wall(y, rx, ry, bottom, foot=0.6):
    """The outline of a vessel's front, from its rim down."""
    side = y + (bottom - y) * 0.72
    return (f"M{-rx} {y}C{-rx} {side:.0f} {-rx * foot:.0f} {bottom} 0 {bottom}C{rx * foot:.0f} {bottom} {rx} {side:.0f} {rx} {y}"
            f"A{rx} {ry} 0 0 1 {-rx} {y}Z")


def bowl(d, y, rx, ry, bottom, color, inside="#fff6e6", rim=None, foot=0.6):
    """From the front and a little above; the middle of its rim is at y."""
    lip = rx * 0.07
    d.piece(wall(y, rx, ry, bottom, foot), tones(color), -rx, rx, 6)
    d.piece(oval(0, y, rx, ry), tones(rim or mix(color, "#ffffff", 0.35)), -rx, rx * 2, 5)
    d.piece(oval(0, y, rx - lip, ry - lip * 0.8), [tones(inside)[i] for i in (0, 2, 1, 3)], -rx, rx * 1.5, 3)
    low = y + ry + (bottom - y - ry) * 0.3
    return d.gleam(f"M{-rx * 0.87:.0f} {y + ry * 0.8:.0f}Q{-rx * 0.75:.0f} {low - ry * 0.1:.0f} {-rx * 0.55:.0f} {low:.0f}", lip * 0.6, 0.4)


def pool(d, y, rx, ry, color):
    d.fill(oval(0, y, rx, ry), tones(color)[2]).fill(oval(rx * 0.015, y + ry * 0.03, rx * 0.97, ry * 0.95), color)
    return d.fill(oval(-rx * 0.08, y - ry * 0.04, rx * 0.68, ry * 0.62), tones(color)[1], 0.35)


def plate(d, y, rx, ry, color, well="#fffaf0"):
    d.fill(oval(0, y + 14, rx - 4, ry), tones(color)[3]).piece(oval(0, y, rx, ry), tones(color), -rx, rx, 4)
    for i in range(28):
        turn = i * math.tau / 28
        d.fill(oval(round(rx * 0.92 * math.cos(turn)), round(y + ry * 0.9 * math.sin(turn)), rx * 0.018), "#ffffff", 0.8)
    return pool(d, y, rx * 0.84, ry * 0.8, well)


def mat(d, color, seam):
    """A cloth that fills the drawing."""
    width, height = d.size
    d.fill(box(0, 6, width - 10, height - 16, 44), tones(color)[3], 0.6).fill(box(0, -4, width - 10, height - 16, 44), color)
    for y in range(40 - height // 2, height // 2 - 40, 24):
        d.line(f"M{40 - width // 2} {y}H{width // 2 - 40}", "#ffffff", 8, 0.07)
    return d.line(box(0, -4, width - 50, height - 56, 28), seam, 7, 0.8)
