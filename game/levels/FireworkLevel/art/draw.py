#!/usr/bin/env python3
"""Draws the rockets in their parts, their bursts and the lake. 100 units are one of the level."""
import math
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.doodle import (between, chance, daisy, glint, glow, gradient, heart, heart_point, polygon, spot, star,
        star_points)
from tools.draw import CORAL, CREAM, Drawing, WOOD, box, slab

Drawing.folder = Path(__file__).parent
RED = ('#ff5d7e', '#ffa3b5', '#e03e62', '#a32646')
GOLD = ('#ffc93f', '#ffe9a0', '#f0a422', '#b06f12')
AQUA = ('#3fc4f5', '#a3e6fd', '#2a9bd9', '#1c6ba3')
SIGNS = {'heart': RED, 'star': GOLD, 'flower': AQUA}


def save(n, f, s, **c):
    d = Drawing(*s, **c)
    f(d)
    d.save(n)


def sign(d, k, x, y, r):
    m = SIGNS[k]
    d.fill(spot(x, y + 3, r + 5), m[3]).fill(spot(x, y, r), '#fffaf0')
    if k == 'heart':
        d.fill(heart(x, y + 2, r * 0.62), m[0])
    if k == 'star':
        p = star(x, y + 2, r * 0.66)
        d.line(p, m[2], round(r * 0.14)).fill(p, m[2])
    if k == 'flower':
        daisy(d, x, y, r * 0.76, m[2], m[2], '#ffe27a')


def beads(d, m, x0, x1, y0, y1, s=30):
    d.fill(box((x0 + x1) / 2, (y0 + y1) / 2, x1 - x0, y1 - y0, 18), m[2])
    for j, y in enumerate(range(y0 + s // 2, y1 - s // 3, s - 4)):
        for x in range(x0 + s // 2 + j % 2 * s // 2, x1 - s // 3, s):
            d.fill(spot(x, y, s * 0.45), chance.choice([m[0], m[0], m[1]]))
            d.fill(glint(x - 3, y - 3, s * chance.choice([0.18, 0.18, 0.4])), '#ffffff')


def tube(d, k):
    """On 320 by 900, with its mouth at y -200."""
    m = SIGNS[k]
    slab(d, 0, 340, 26, 210, 8, WOOD)
    for s in (-1, 1):
        d.piece(f'M{s * 96} 110Q{s * 156} 190 {s * 150} 310L{s * 90} 250Z', CREAM, s * 120 - 40, s * 120 + 40)
    d.piece('M-104-200V240Q0 290 104 240V-200Z', m, -104, 104, 8)
    d.fill('M-104 200Q0 246 104 200V222Q0 270-104 222Z', '#fffaf0', 0.9)
    d.fill(spot(0, -200, 108, 30), m[3])
    d.fill(spot(0, -201, 102, 25), m[1])
    d.fill(spot(0, -199, 88, 18), '#3b2a3f')
    d.fill(box(0, -48, 148, 200, 24), '#fffaf0').fill(box(0, -48, 132, 184, 18), '#3b3358')
    sign(d, k, 0, 136, 62)
    d.gleam('M-88-150V180', 8, 0.45)


def charge(d, k):
    beads(d, SIGNS[k], -66, 66, -92, 92, 33)


def cone(d, k):
    m = SIGNS[k]
    d.piece('M0-124C50-80 108 20 130 96Q0 146-130 96C-108 20-50-80 0-124Z', m, -120, 120, 8)
    d.fill('M-116 54Q0 100 116 54L124 78Q0 126-124 78Z', '#fffaf0', 0.9)
    d.fill('M0-124Q30-98 52-60Q0-40-52-60Q-30-98 0-124Z', '#fffaf0')
    d.gleam('M-50-24Q-72 10-82 40', 9, 0.55)


def rocket(d, k):
    tube(d, k)
    d.group('translate(0 -48)', lambda d: charge(d, k)).group('translate(0 -296)', lambda d: cone(d, k))


def jar(d, k):
    m = SIGNS[k]
    GL = ('#e3f3fb', '#ffffff', '#bcd9ea', '#7fa3bd')
    d.piece('M-74-150H74V-116Q122-104 122-56V126Q122 166 82 166H-82Q-122 166-122 126V-56Q-122-104-74-116Z', GL, -122,
            122, 8)
    beads(d, m, -108, 108, -74, 152, 36)
    slab(d, 0, -148, 176, 34, 15, GL, 7)
    sign(d, k, 0, 44, 62)
    d.gleam('M-98-50V110', 10, 0.6)


for k in SIGNS:
    save('tube-' + k, lambda d: tube(d, k), (320, 900))
    save('charge-' + k, lambda d: charge(d, k), (132, 184))
    save('cone-' + k, lambda d: cone(d, k), (280, 260))
    save('rocket-' + k, lambda d: rocket(d, k), (320, 900))
    save('jar-' + k, lambda d: jar(d, k), (260, 350))


def fuse(d):
    p = 'M-40-80C-50-10 40-40 36 20Q34 56 0 66'
    d.line(p, '#6b4a2a', 22).line(p, '#fbeccd', 14).fill(spot(0, 66, 16), '#ff7a4d')


save('fuse', fuse, (120, 180))


def rack(d):
    for x in (-470, 470):
        slab(d, x, 20, 44, 230, 10, WOOD)
    slab(d, 0, 30, 1000, 50, 12, WOOD, 7)
    for x in (-330, 0, 330):
        d.piece(f'M{x - 70} -100H{x + 70}L{x + 56} 116Q{x} 132 {x - 56} 116Z', CORAL, x - 70, x + 70)
        slab(d, x, -100, 164, 34, 14, CREAM, 6).line(f'M{x - 62} 0Q{x} 14 {x + 62} 0M{x - 57} 56Q{x} 70 {x + 57} 56',
                '#ffe9a0', 10)


save('rack', rack, (1040, 280))


def spark(d, x, y, r, m, tail=0.72, ox=0, oy=0):
    a = math.atan2(y - oy, x - ox) + math.pi / 2
    nx, ny = (math.cos(a) * r * 0.7, math.sin(a) * r * 0.7)
    d.fill(polygon([(ox + (x - ox) * tail, oy + (y - oy) * tail), (x + nx, y + ny), (x - nx, y - ny)]), m[0], 0.75)
    d.fill(spot(x, y, r * 1.9), m[0], 0.22)
    d.fill(spot(x, y, r), m[1])
    d.fill(spot(x, y, r * 0.55), '#ffffff')


def even(f, n):
    """n points, evenly spaced along the closed curve f."""
    p = [f(i / 600) for i in range(601)]
    L = [0]
    for a, b in zip(p, p[1:]):
        L.append(L[-1] + math.dist(a, b))
    return [p[next((i for i, l in enumerate(L) if l >= L[-1] * j / n))] for j in range(n)]


def star_outline(t):
    p = star_points(0, 0.06, 1.05)
    i = int(t * 10) % 10
    u = t * 10 % 1
    a, b = (p[i], p[(i + 1) % 10])
    return (a[0] + (b[0] - a[0]) * u, a[1] + (b[1] - a[1]) * u)


def flower_outline(t):
    a = t * 2 * math.pi
    r = 0.55 + 0.45 * abs(math.cos(3 * a)) ** 0.7
    return (math.sin(a) * r, -math.cos(a) * r)


OUTLINES = {'heart': (lambda t: heart_point(t * 2 * math.pi), 36), 'star': (star_outline, 40),
        'flower': (flower_outline, 54)}


def figure(d, k):
    m = SIGNS[k]
    f, n = OUTLINES[k]
    glow(d, 0, 0, 300, m[0], 0.5)
    for s, r, c, mm in ((262, 9.5, n, m), (170, 6.5, n * 2 // 3 if k != 'star' else 30, m),
            (84, 5, 12, GOLD if k != 'star' else RED)):
        for x, y in even(f, c):
            spark(d, x * s, y * s, r, mm, 0.72 if s > 100 else 0.2)
    d.fill(glint(0, 0, 44), '#ffffff')


for k in SIGNS:
    save('burst-' + k, lambda d: figure(d, k), (600, 600))


def peony(d, m=GOLD):
    glow(d, 0, 0, 300, m[0], 0.4)
    for s, n, r, t in ((266, 26, 8, 0.55), (190, 18, 7, 0.45), (110, 12, 6, 0.15)):
        for i in range(n):
            a = (i + s * 0.37) * 2 * math.pi / n
            k = s * between(0.93, 1.03)
            spark(d, math.cos(a) * k, math.sin(a) * k, r, m, t)
    d.fill(glint(0, 0, 40), '#ffffff')


save('burst', peony, (600, 600), body=GOLD[:2])


def glitter(d):
    for i in range(34):
        a = i * 2.4
        s = between(120, 280)
        d.fill(glint(math.cos(a) * s, math.sin(a) * s, between(8, 19)), chance.choice(['#ffffff', '#ffe9a0']))


save('glitter', glitter, (600, 600))


def trail(d):
    d.fill('M-34-200Q-40-100 0 200Q40-100 34-200Z',
            gradient(d, [(0, '#ffe27a', 1), (0.4, '#ff9a3d', 0.85), (1, '#ff5d7e', 0)], (0, -200, 0, 200)))
    d.fill('M-16-200Q-18-130 0-20Q18-130 16-200Z', '#ffffff')


save('trail', trail, (90, 400))


def shimmer(d):
    for j in range(11):
        w = (130 - j * 7) * between(0.55, 1.1)
        x = between(-30, 30)
        d.line(f'M{x - w:.0f} {-125 + j * 25}h{2 * w:.0f}', GOLD[j % 2], 9, round(0.8 - j * 0.055, 2))


save('shimmer', shimmer, (340, 280), body=GOLD[:2])


def lake(d):
    """The shore is at y -500, and the pier begins at -130."""
    d.fill('M-900-500V-620Q-700-760-480-640T-60-620T400-660T900-640V-500Z', '#3b3a7e')
    x = -900
    while x < 900:
        w, h = (chance.randint(70, 120), chance.randint(60, 170))
        c = chance.choice(['#23245a', '#2b2c68'])
        d.fill(f'M{x} -498V{-500 - h}l{w / 2:g} {-chance.choice([0, 34, 46])}L{x + w} {-500 - h}V-498Z', c)
        ws = ''.join((box(X, Y, 13, 17, 3) for X in range(x + 22, x + w - 12, 27)
                for Y in range(-478 - h, -512, 34) if chance.random() < 0.55))
        if ws:
            d.fill(ws, '#ffd76e', 0.9)
        x += w + chance.randint(-4, 10)
    d.fill('M-900-500H900V-100H-900Z', gradient(d, [(0, '#3a4a9c'), (1, '#1c2560')], (0, -500, 0, -130)))
    for _ in range(46):
        y = between(-488, -150)
        d.line(f'M{between(-900, 840):.0f} {y:.0f}h{between(30, 90):.0f}', '#ffd76e' if y < -420 else '#6f83d6', 5, 0.4)
    d.fill('M-900-130H900V900H-900Z', gradient(d, [(0, '#7c5670'), (0.5, '#553a58'), (1, '#3f2b47')],
            (0, -130, 0, 900)))
    d.fill('M-900-138H900V-116H-900Z', '#a37a88')
    for i in range(-7, 8):
        d.line(f'M{i * 130 + 65} -114L{i * 230 + 115} 900', '#3a2742', 6, 0.55)
    for x in (-490, 490):
        glow(d, x, -130, 190, '#ffc76e', 0.4)


save('lake', lake, (1800, 1800))


def lamp(d):
    glow(d, 0, 0, 150, '#ffc76e', 0.6)
    d.piece(spot(0, 0, 66, 74), ('#ffb04d', '#ffe9a0', '#f58a3a', '#c9622a'), -66, 66, 5)
    d.line(spot(0, 0, 34, 73) + 'M0-73V73', '#e07a30', 4, 0.7)
    slab(d, 0, -74, 60, 18, 6, RED)
    slab(d, 0, 74, 60, 18, 6, RED)


save('lamp', lamp, (300, 300))


def icon(d):
    d.fill(box(0, 0, 900, 900, 130), gradient(d, [(0, '#1d2158'), (1, '#54459a')], (0, -450, 0, 450)))
    d.group('translate(215 -205) scale(.68)', lambda d: figure(d, 'star'))
    d.group('translate(-150 -130) scale(.92)', lambda d: figure(d, 'heart'))
    d.group('translate(250 220) scale(.56)', lambda d: figure(d, 'flower'))
    d.group('translate(-110 235) rotate(50) scale(.55)', lambda d: rocket(d, 'star'))


save('icon', icon, (900, 900))


def sky(d):
    d.fill('M-900-900H900V900H-900Z', gradient(d, [(0, '#12153f'), (0.5, '#22246a'), (0.72, '#4a3a8c'),
            (0.85, '#8a4f98'), (1, '#8a4f98')], (0, -900, 0, 900)))
    for i in range(110):
        x, y = (between(-890, 890), between(-890, 380))
        d.fill(glint(x, y, between(8, 14)) if i % 5 == 0 else spot(x, y, between(2, 4)), '#ffffff',
                round(between(0.3, 0.8), 2))


save('sky', sky, (1800, 1800))
