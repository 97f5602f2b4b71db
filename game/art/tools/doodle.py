"""Uneven shapes, hearts, stars and glows for the levels' own drawings. All draw on one seeded run of chance."""
import math
import random

from tools.draw import oval

chance = random.Random(5)
between = chance.uniform


def spot(x, y, rx, ry=None):
    """An oval, to a tenth of a unit."""
    return oval(round(x, 1), round(y, 1), round(rx, 1), ry and round(ry, 1))


def smooth(p):
    """A closed curve that cuts the corners of these points."""
    n = len(p)
    m = lambda a, b: f'{(a[0] + b[0]) / 2:.0f} {(a[1] + b[1]) / 2:.0f}'
    return 'M' + m(p[-1], p[0]) + ''.join((f'Q{p[i][0]:.0f} {p[i][1]:.0f} {m(p[i], p[(i + 1) % n])}'
            for i in range(n))) + 'Z'


def blob(x, y, rx, ry=None, n=10, j=0.28):
    """An uneven oval of n points, each off by a share of up to j."""
    ry = ry or rx
    return smooth([(x + math.cos(i * 2 * math.pi / n) * rx * (k := between(1 - j, 1 + j)),
            y + math.sin(i * 2 * math.pi / n) * ry * k) for i in range(n)])


def polygon(p):
    return 'M' + 'L'.join((f'{x:.0f} {y:.0f}' for x, y in p)) + 'Z'


def heart_point(t):
    """The point at angle t on a heart's outline of radius 1."""
    return (math.sin(t) ** 3,
            -(13 * math.cos(t) - 5 * math.cos(2 * t) - 2 * math.cos(3 * t) - math.cos(4 * t)) / 16 - 0.12)


def heart(x, y, r):
    return f'M{x:g} {y + r * 0.9:.0f}C{x - r * 1.7:.0f} {y - r * 0.2:.0f} {x - r * 0.7:.0f} {y - r * 1.4:.0f} {x:g} {y - r * 0.45:.0f}C{x + r * 0.7:.0f} {y - r * 1.4:.0f} {x + r * 1.7:.0f} {y - r * 0.2:.0f} {x:g} {y + r * 0.9:.0f}Z'


def star_points(x, y, r, n=5, k=0.48):
    return [(x + math.sin(i * math.pi / n) * r * (k if i % 2 else 1),
            y - math.cos(i * math.pi / n) * r * (k if i % 2 else 1)) for i in range(2 * n)]


def star(x, y, r, n=5, k=0.48):
    return polygon(star_points(x, y, r, n, k))


def glint(x, y, r):
    """A star of four hollow sides."""
    x, y, r = (round(x), round(y), round(r))
    return f'M{x} {y - r}Q{x} {y} {x + r} {y}Q{x} {y} {x} {y + r}Q{x} {y} {x - r} {y}Q{x} {y} {x} {y - r}Z'


def gradient(d, stops, line=None, rad=None):
    """A paint along a line or around a circle; a stop is its place, its colour and maybe its opacity."""
    d.gradients += 1
    n = f'g{d.gradients}'
    t = 'radialGradient' if rad else 'linearGradient'
    g = 'cx="%g" cy="%g" r="%g"' % rad if rad else 'x1="%g" y1="%g" x2="%g" y2="%g"' % line
    d.lines.append(f'<{t} id="{n}" gradientUnits="userSpaceOnUse" {g}>')
    for s in stops:
        d.lines.append(f'<stop offset="{s[0]}" stop-color="{s[1]}"' + (f' stop-opacity="{s[2]}"' if len(s) > 2 else '') + '/>')
    d.lines.append(f'</{t}>')
    return f'url(#{n})'


def glow(d, x, y, r, c, a):
    d.fill(spot(x, y, r), gradient(d, [(0, c, a), (0.5, c, round(a * 0.45, 2)), (1, c, 0)],
            rad=(round(x), round(y), round(r))))


def foam(d, pts, lo, hi):
    """A bubble at each point, with a radius between lo and hi."""
    b = [(x, y, between(lo, hi)) for x, y in pts]
    for x, y, r in b:
        d.fill(spot(x + 3, y + 5, r + 2), '#a9d3ea')
    for x, y, r in b:
        d.fill(spot(x, y, r), '#e6f5fd')
    for x, y, r in b:
        d.fill(spot(x - r * 0.12, y - r * 0.15, r * 0.78), '#ffffff')
    for x, y, r in b[::3]:
        d.line(spot(x + between(-20, 20), y + between(-20, 20), between(7, 15)), '#a9d9f2', 3)


def daisy(d, x, y, r, c='#ffffff', e='#dbe3ee', m='#ffc53d', n=6):
    for i in range(n):
        a = i * 2 * math.pi / n
        d.fill(spot(x + math.sin(a) * r * 0.6 + r * 0.03, y - math.cos(a) * r * 0.6 + r * 0.06, r * 0.39), e)
    for i in range(n):
        a = i * 2 * math.pi / n
        d.fill(spot(x + math.sin(a) * r * 0.6, y - math.cos(a) * r * 0.6, r * 0.35), c)
    d.fill(spot(x, y, r * 0.32), m)
