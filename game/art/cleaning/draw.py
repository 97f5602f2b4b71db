#!/usr/bin/env python3
"""Draws what the levels share in which small devices are cleaned, and lends them its dirt, foam and drops."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from tools.draw import CREAM, GREEN, STEEL, Drawing, box, oval

MUD = ("#9a7448", "#b8935f", "#7c5a34", "#5f4326")
FLUFF = ("#bcc0cd", "#e3e6ee", "#8d92a3", "#747888")


def blob(x, y, r, rng, rough=0.3, squash=1):
    """A round shape with an uneven edge."""
    points = [(x + math.cos(a) * r * k, y + math.sin(a) * r * k * squash)
              for a, k in ((i * math.tau / 10, 1 + rng.uniform(-rough, rough)) for i in range(10))]
    middles = [((a[0] + b[0]) / 2, (a[1] + b[1]) / 2) for a, b in zip(points, points[1:] + points[:1])]
    return "M{:.0f} {:.0f}".format(*middles[-1]) + "".join(
        "Q{:.0f} {:.0f} {:.0f} {:.0f}".format(*p, *m) for p, m in zip(points, middles)) + "Z"


def in_oval(x, y, rx, ry, count):
    """Places spread evenly, like the seeds of a sunflower."""
    return [(round(x + math.cos(i * 2.4) * rx * math.sqrt((i + 0.5) / count)),
             round(y + math.sin(i * 2.4) * ry * math.sqrt((i + 0.5) / count))) for i in range(count)]


def splat(x, y, r, rng):
    """Round lobes that run together, and two drops beside them: fill it by the rule "nonzero"."""
    turn = rng.uniform(0, math.tau)
    lobes = [(turn + i * math.tau / 7, r * 0.6, r * rng.uniform(0.26, 0.46)) for i in range(7)]
    drops = [(turn + rng.uniform(0.2, 0.7) + i * 2.6, r * 1.25, r * rng.uniform(0.1, 0.17)) for i in range(2)]
    return oval(round(x), round(y), round(r * 0.72)) + "".join(
        oval(round(x + math.cos(a) * far), round(y + math.sin(a) * far), round(size, 1)) for a, far, size in lobes + drops)


def stains(d, places, r, seed=1, material=MUD, opacity=0.8):
    rng = random.Random(seed)
    for x, y in places:
        size = r * rng.uniform(0.7, 1.15)
        d.fill(splat(x, y, size, rng), material[0], opacity, "nonzero")
        d.fill(oval(round(x - size * 0.2), round(y - size * 0.25), round(size * 0.42), round(size * 0.3)), material[1], opacity)
    return d


def fluff(d, places, r, seed=1, tones=FLUFF):
    """Dust balls, with hairs all around."""
    rng = random.Random(seed)
    for x, y in places:
        size = r * rng.uniform(0.7, 1.1)
        hairs = ""
        for i in range(16):
            turn = i * math.tau / 16 + rng.uniform(-0.15, 0.15)
            (a, b), (u, v) = ((math.cos(turn + bend) * size * far, math.sin(turn + bend) * size * far) for bend, far in ((0, 0.7), (0.35, rng.uniform(1.05, 1.4))))
            hairs += f"M{x + a:.0f} {y + b:.0f}Q{x + a * 1.5:.0f} {y + b * 1.5:.0f} {x + u:.0f} {y + v:.0f}"
        d.line(hairs, tones[2], max(2, r * 0.08)).fill(splat(x, y, size, rng), tones[0], 1, "nonzero")
        d.fill(oval(round(x - size * 0.15), round(y - size * 0.2), round(size * 0.55), round(size * 0.45)), tones[1])
        d.line(f"M{x - size * 0.5:.0f} {y + size * 0.1:.0f}q{size * 0.3:.0f} {size * 0.4:.0f} {size * 0.6:.0f} 0t{size * 0.4:.0f} {-size * 0.2:.0f}", tones[2], max(2, r * 0.08))
    return d


def foam(d, places, r, seed=1):
    rng = random.Random(seed)
    bubbles = [(x, y, round(r * rng.uniform(0.8, 1.15))) for x, y in places]
    for x, y, size in bubbles:
        d.fill(oval(x + 2, y + 4, size + 3), "#a9cfe8")
    for x, y, size in bubbles:
        d.fill(oval(x, y, size), "#e3f2fc").fill(oval(x - 3, y - 5, size - 7), "#ffffff")
    for x, y, size in bubbles[::2]:
        x, y, size = x + rng.randint(-20, 20), y + rng.randint(-20, 20), rng.randint(7, 17)
        d.fill(oval(x, y, size), "#d3ecfb").line(oval(x, y, size), "#9ccbea", 2.5).fill(oval(x - 3, y - 4, size // 3), "#ffffff")
    return d


def drops(d, places, seed=1):
    rng = random.Random(seed)
    for x, y in places:
        x, y, r = x + rng.randint(-12, 12), y + rng.randint(-12, 12), rng.randint(9, 20)
        d.fill(oval(x, y + 3, r, r + 2), "#2f8fd6", 0.8).fill(oval(x, y, r - 1, r), "#7fd0fa")
        d.fill(oval(x - r // 3, y - r // 3, r // 3), "#ffffff")
    return d


def star(x, y, r, inner=0.5, points=5):
    corners = ((i * math.pi / points - math.pi / 2, r * (inner if i % 2 else 1)) for i in range(points * 2))
    return "M" + "L".join(f"{x + math.cos(a) * k:.0f} {y + math.sin(a) * k:.0f}" for a, k in corners) + "Z"


def shared():
    stains(Drawing(240, 240), in_oval(0, 0, 75, 75, 11), 30).save("stain")
    d = Drawing(300, 300).fill(box(4, 8, 280, 276, 44), "#000000", 0.15).piece(box(0, 0, 280, 276, 44), STEEL, -140, 200, 6)
    d.fill(box(0, 0, 244, 240, 30), STEEL[2]).fill(box(3, 4, 238, 232, 28), STEEL[0]).save("dish")
    d = Drawing(760, 360, decor=CREAM).fill(box(3, 8, 740, 336, 44), "#000000", 0.13).fill(box(0, 0, 740, 336, 44), CREAM[2])
    d.fill(box(0, -3, 740, 330, 44), CREAM[0])
    d.lines.append(f'<path d="{box(0, -3, 700, 290, 28)}" fill="none" stroke="{CREAM[2]}" stroke-width="7"/>')
    d.save("mat")
    Drawing(40, 40).line("M-7-12L7 0L-7 12", "#d9a877", 7).save("then")
    Drawing(80, 80).piece(oval(0, 0, 34), GREEN, -34, 34, 6).line("M-16 1L-5 13L17-12", "#ffffff", 10).save("tick")


if __name__ == "__main__":
    Drawing.folder = Path(__file__).parent
    shared()
