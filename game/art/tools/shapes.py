"""Outlines through points, blobs, and a material from one colour, for the levels' own drawings."""
import math
import random

from tools.food import mix


def mat(c):
    return (c, mix(c, '#ffffff', 0.38), mix(c, '#20102a', 0.2), mix(c, '#20102a', 0.42))


def poly(p):
    return 'M' + 'L'.join((f'{x:.1f} {y:.1f}' for x, y in p)) + 'Z'


def smooth(p):
    m = lambda a, b: f'{(a[0] + b[0]) / 2:.1f} {(a[1] + b[1]) / 2:.1f}'
    return 'M' + m(p[-1], p[0]) + ''.join((f'Q{a[0]:.1f} {a[1]:.1f} {m(a, p[(i + 1) % len(p)])}' for i, a in enumerate(p))) + 'Z'


def pol(r, a, x=0, y=0):
    return (x + r * math.sin(math.radians(a)), y - r * math.cos(math.radians(a)))


def blob(x, y, r, seed, n=14, k=0.07, sy=1):
    g = random.Random(seed)
    p = [pol(r * (1 + g.uniform(-k, k)), 360 * i / n) for i in range(n)]
    return smooth([(x + a, y + b * sy) for a, b in p])


def at(d, x, y, f, s=1, a=0):
    return d.group(f'translate({x:.1f} {y:.1f}) rotate({a:.1f}) scale({s})', f)
