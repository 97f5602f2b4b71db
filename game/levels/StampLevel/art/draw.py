#!/usr/bin/env python3
"""Draws the wax in all its states, the letters and the tools of the desk."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import CREAM, STEEL, Drawing, box, oval, slab
from tools.food import mix
from tools.shapes import at, blob, mat, pol, poly

Drawing.folder = Path(__file__).parent

GOLD = ('#f5c542', '#fff0ad', '#d99a22', '#9c6814')


def star(x, y, r, a=0, inner=0.52):
    return poly([pol(r * (inner if i % 2 else 1), a + 36 * i, x, y) for i in range(10)])


COL = dict(White='#f7f4ee', DarkBlue='#2f55b8', Teal='#2fc2c0', Gold='#f2b632', Red='#e0343f', LightPink='#f9a8c6', Purple='#8a4ccb', LightCoral='#f8856f')
R = {'SnowFlakes': ('#3f8fdc', ['White', 'DarkBlue', 'Teal'], '#d9ecfb'), 'Crown': ('#d9374a', ['Red', 'Gold', 'LightCoral'], '#fdeed3'), 'Star': ('#9a58d0', ['Purple', 'LightPink', 'White'], '#fbdde8')}
WAL = ('#a8663c', '#d0935f', '#844a29', '#5a2f19')
RED = mat('#b8503c')
BRASS = ('#e9b64f', '#fdeab0', '#c48a2b', '#86591a')


def bead(d, x, y, r, c, a=0):
    m = mat(c)
    d.line(star(x, y + r * 0.1, r, a), m[3], r * 0.42).line(star(x, y, r, a), m[0], r * 0.26).fill(star(x, y, r, a), m[0]).fill(star(x - r * 0.08, y - r * 0.08, r * 0.55, a), m[1])


def emblem(d, s, c, w=0, dx=0, dy=0):

    def f(d):
        if s == 'SnowFlakes':
            p = ''
            for i in range(6):
                a = 60 * i
                t = pol(78, a)
                b = pol(46, a)
                l = pol(25, a - 48, *b)
                r = pol(25, a + 48, *b)
                p += 'M0 0L%.1f %.1fM%.1f %.1fL%.1f %.1fL%.1f %.1f' % (*t, *l, *b, *r)
            d.line(p, c, 12 + w).fill(oval(0, 0, 19 + w / 2), c)
        elif s == 'Crown':
            p = 'M-54 28L-68-30L-32-2L0-52L32-2L68-30L54 28Z' + 'M-53 46H53V55H-53Z'
            d.line(p, c, 8 + w).fill(p, c).fill(''.join((oval(x, y, 11 + w / 2) for x, y in ((-69, -38), (0, -62), (69, -38)))), c)
        else:
            p = star(0, 3, 70, 0, 0.48)
            d.line(p, c, 12 + w).fill(p, c).fill(''.join((oval(*pol(72, 36 + 72 * i, 0, 3), 7 + w / 2) for i in range(5))), c)
    at(d, dx, dy, f)


def relief(d, s, m, w=0):
    ring = ''.join((oval(*pol(108, i * 15), 6.5 + w / 2) for i in range(24)))
    emblem(d, s, m[3], 3 + w, 2, 4)
    at(d, 1.5, 2.5, lambda d: d.fill(ring, m[3]))
    emblem(d, s, m[1], w, -1.5, -2)
    emblem(d, s, m[0], w - 3, 0.5, 0.5)
    d.fill(ring, m[0])


def raised(c):
    return (mix(c, '#ffffff', 0.28), mix(c, '#ffffff', 0.6), c, mat(c)[3])


def stamp(d, s, gold=None):
    c = R[s][0]
    m = mat(c)
    gold = s != 'SnowFlakes'
    d.piece(blob(0, 0, 182, s, 16), m, -190, 190, 7)
    d.fill(oval(2, 3, 143), m[1], 0.7).fill(oval(-1, -1, 140), m[3]).fill(oval(2, 3, 135), m[2]).fill(oval(5, 7, 128), m[0], 0.55)
    d.gleam('M-152-46Q-132-118-66-146', 10, 0.6).gleam('M-42-154H-34', 10, 0.6)
    relief(d, s, GOLD if gold else ('#e4f3ff', '#ffffff', c, m[3]))


def letter(d, s):
    p = R[s][2]
    m = (p, mix(p, '#ffffff', 0.5), mix(p, R[s][0], 0.12), mix(p, '#5a3a3a', 0.42))
    d.fill(box(4, 7, 272, 196, 12), '#12352a', 0.22)
    slab(d, 0, 0, 270, 194, 12, m, 4)
    d.fill('M-131 92L0-12L131 92Z', m[2], 0.7).line('M-130 91L-30 12M130 91L30 12', m[3], 2.5, 0.6)
    d.fill('M-132-90L0 36L132-90Z', m[3], 0.25).piece('M-126-96H126Q136-94 130-86L14 20Q0 30-14 20L-130-86Q-136-94-126-96Z', (m[1], '#ffffff', p, m[3]), -130, 130, 3)
    d.line('M-104-85L0 8L104-85', GOLD[2], 2.5)


def sealed(d, s):
    letter(d, s)
    at(d, 3, 17, lambda d: d.fill(blob(0, 0, 182, s, 16), '#000000', 0.18), 0.4)
    at(d, 0, 12, lambda d: stamp(d, s), 0.4)


def sprig(d, c):
    d.line('M0 0Q8-70 0-150', '#3f6b3c', 4)
    for i in range(5):
        for k in (-1, 1):
            at(d, 4, -22 - i * 26, lambda d: d.piece(oval(0, -20, 9, 20), mat(c), -9, 9, 2), 1 - i * 0.07, k * 48)
    d.piece(oval(0, -160, 8, 18), mat(c), -9, 9, 2)


def swirl(d, s, r, op):
    for i, n in enumerate(R[s][1]):
        d.line('M' + 'L'.join(('%.1f %.1f' % pol(r * (0.1 + 0.7 * t / 24), i * 120 + t * 13) for t in range(25))), COL[n], r * 0.13, op)

for s, (c, ing, p) in R.items():
    n = s.lower()
    m = mat(c)
    d = Drawing(400, 400)
    stamp(d, s)
    d.save('stamp-' + n)
    if s != 'SnowFlakes':
        d = Drawing(400, 400)
        relief(d, s, raised(c), 3)
        d.save('plain-' + n)
    d = Drawing(400, 400).piece(blob(0, 0, 170, s, 16), m, -180, 180, 7)
    swirl(d, s, 165, 0.22)
    d.gleam('M-132-40Q-116-104-56-128', 14, 0.6).gleam('M-28-136H-22', 13, 0.6).save('puddle-' + n)
    d = Drawing(290, 290).fill(oval(0, 0, 132), m[1])
    for i in range(9):
        d.piece(blob(*pol(82 if i < 7 else 24, i * 51.4 if i < 7 else i * 180), 47, i, 8, 0.18), mat(COL[ing[i % 3]]), -150, 150, 3)
    for i in range(3):
        bead(d, *pol(62, i * 120 + 30), 27, COL[ing[i]], i * 20)
    d.save('lumps-' + n)
    d = Drawing(290, 290).piece(oval(0, 0, 138), m, -140, 140, 4)
    swirl(d, s, 138, 0.4)
    d.gleam('M-108-30Q-94-84-44-104', 11, 0.6).save('melt-' + n)
    d = Drawing(440, 440)
    at(d, 84, -82, lambda d: d.piece(oval(-22, 0, 78, 118), m, -100, 70, 4), 1, -42)
    d.piece('M10-62Q-22-20-26 30Q-24 62 4 60Q32 56 30 30Q32 2 66-6Z', m, -30, 70, 0).gleam('M10-34Q-8-4-8 28', 7, 0.6).save('pour-' + n)
    d = Drawing(290, 220)
    letter(d, s)
    d.fill(oval(0, 12, 50), c, 0.16).line(oval(0, 12, 50), c, 3, 0.55)
    at(d, 0, 12, lambda d: emblem(d, s, mix(c, p, 0.3)), 0.46)
    d.save('letter-' + n)
    d = Drawing(430, 250).fill(box(4, 6, 416, 232, 20), '#12352a', 0.25)
    slab(d, 0, 0, 416, 232, 20, ('#fffaf0', '#ffffff', '#f6ead2', '#c9a878'), 5)
    d.line(box(0, 0, 390, 206, 12), GOLD[0], 3)
    for i, k in enumerate(ing):
        d.fill(oval(-140, -64 + 64 * i, 31), '#e9dcc6')
        bead(d, -140, -64 + 64 * i, 25, COL[k])
    d.line('M-92-64Q-70-64-70-40V-16Q-70 0-52 0Q-70 0-70 16V40Q-70 64-92 64M-52 0H-16M-32-15L-15 0L-32 15', '#b08d62', 7)
    at(d, 92, 0, lambda d: stamp(d, s), 0.5)
    d.save('order-' + n)
    d = Drawing(220, 400).piece('M-26-10C-22 40-58 80-58 134C-58 208 58 208 58 134C58 80 22 40 26-10Z', RED, -58, 58, 7).gleam('M-24 82Q-38 116-32 150', 10, 0.45)
    slab(d, 0, 4, 78, 34, 10, BRASS)
    d.piece(oval(0, -96, 98), BRASS, -98, 98, 7).fill(oval(0, -96, 82), BRASS[2]).fill(oval(2, -93, 78), BRASS[0])
    at(d, 0, -95, lambda d: (emblem(d, s, BRASS[1], 0, 2, 3), emblem(d, s, BRASS[3])), 0.76)
    d.gleam('M-84-124Q-70-166-30-182', 6, 0.8).save('seal-' + n)

for k, c in COL.items():
    n = k.lower()
    d = Drawing(100, 100)
    bead(d, 0, 0, 38, c)
    d.save('bead-' + n)
    d = Drawing(210, 210).piece(oval(0, 0, 98), ('#fff8ee', '#ffffff', '#eadbc4', '#a98a62'), -98, 98, 5).fill(oval(0, 0, 82), '#d9c5a6').fill(oval(3, 4, 77), mix(c, '#b9a584', 0.6))
    for i in range(7):
        bead(d, *pol(48 if i < 6 else 0, i * 60 + 15), 25 if i < 6 else 29, c, i * 23)
    d.save('dish-' + n)

d = Drawing(210, 210).fill(oval(0, 0, 98), '#7fb197', 0.66).line(oval(0, 0, 97), '#47785f', 6).line(oval(0, 0, 82), '#cfe8da', 3, 0.7).gleam('M-68-20Q-60-56-26-68', 8, 0.55).fill(oval(3, 5, 22), '#2f5543', 0.4).piece(oval(0, 0, 20), mat('#a9cdb8'), -20, 20, 4).save('dish-lid')

d = Drawing(560, 560).piece(oval(0, 0, 268), WAL, -268, 268, 8).line(oval(0, 0, 246), WAL[1], 4, 0.6).piece(oval(0, 0, 222), BRASS, -222, 222, 6).fill(oval(0, 0, 202), '#40251c')

for i in range(24):
    d.fill(oval(*pol(245, i * 15), 7), BRASS[0])

for i in range(6):
    d.line('M%.0f %.0fL%.0f %.0f' % (*pol(140, i * 60), *pol(208, i * 60)), BRASS[2], 18)

d.piece(oval(0, 0, 104), STEEL, -104, 104, 5).piece(oval(0, 0, 90), CREAM, -90, 90, 3).line('M0 4Q-4-8 5-16', '#3a2a25', 8).gleam('M-240-90Q-204-190-110-232', 8, 0.35).save('warmer')

d = Drawing(560, 560).fill(oval(0, 0, 262), '#ffb347', 0.35)

for i in range(18):
    at(d, *pol(168, i * 20), lambda d: d.fill('M-27 0C-34-34-8-44 0-78C10-44 34-34 27 0Z', '#ff7a2f').fill('M-15 0C-19-22-4-28 0-50C6-28 19-22 15 0Z', '#ffe06b'), 1 if i % 2 else 0.8, i * 20)

d.save('flames')


def handle(d):
    slab(d, 200, 0, 130, 44, 10, BRASS)
    d.piece('M250-26C300-26 340-46 396-46C456-46 456 46 396 46C340 46 300 26 250 26Z', RED, 200, 460, 7).gleam('M300-14Q350-28 400-28', 9, 0.45)
    slab(d, 250, 0, 26, 68, 9, BRASS)


def spoon(d):
    at(d, 0, 0, handle, 1, 22)
    d.piece('M-196-22Q-170-44-156-66A170 170 0 1 1-166 36Q-180 4-196-22Z', BRASS, -180, 180, 7).fill(oval(0, 0, 148), BRASS[2]).fill(oval(8, 9, 134), BRASS[0]).fill(oval(22, 24, 80), BRASS[1], 0.5).gleam('M116 30Q104 92 44 118', 9).gleam('M-140-76Q-112-128-56-149', 7)

d = Drawing(660, 440)
at(d, -115, -20, spoon)
d.save('spoon')

d = Drawing(800, 800)
at(d, 84, -82, lambda d: (at(d, -40, 0, handle, 0.9), d.piece(oval(8, 0, 116, 154), BRASS, -110, 130, 7).fill(oval(-6, 0, 90, 134), BRASS[2]).fill(oval(-12, 4, 78, 122), BRASS[0])), 1, -42)
d.save('spoon-tilted')

d = Drawing(660, 520)
slab(d, 0, 0, 640, 500, 70, BRASS, 6)
slab(d, 0, 0, 612, 472, 58, ('#f8f5f2', '#ffffff', '#e6e1e0', '#c9bdb4'), 3)
d.line('M-300-120Q-220-100-190-160T-90-232M-190-160Q-150-130-110-140M300 60Q230 70 200 140T90 232M200 140Q240 170 250 220M-300 130Q-250 120-210 190M180-232Q200-170 298-150', '#cfc8cc', 4, 0.7).line(oval(0, 0, 205), '#e7dcc6', 4).save('slab')

d = Drawing(360, 520).fill(oval(8, 104, 166, 150), '#000000', 0.2).piece(oval(0, 96, 158, 146), mat(BRASS[2]), -158, 158, 6).piece(oval(0, 70, 158, 142), BRASS, -158, 158, 6).line(oval(0, 68, 122, 108), BRASS[2], 5).piece(oval(0, 56, 70, 60), BRASS, -70, 70, 5)
d.piece('M-46 56C-36-10-100-60-100-146C-100-282 100-282 100-146C100-60 36-10 46 56Q0 96-46 56Z', RED, -100, 100, 7).gleam('M-66-140Q-64-196-20-212', 16, 0.5).gleam('M-136 30Q-124-6-96-28', 8).save('press')

d = Drawing(840, 470)
slab(d, 0, 0, 820, 450, 46, WAL, 7)
slab(d, 0, 0, 776, 406, 30, mat('#f1e2cb'), 4)

for x in (-255, 0, 255):
    d.fill(oval(x, -86, 92) + box(x, 96, 96, 178, 46), '#d3bd9c')

d.save('rack')

d = Drawing(260, 260).fill(oval(0, 0, 128), '#ffe680', 0.45).fill(oval(0, 0, 114), '#fff3b0', 0.9).save('halo')

d = Drawing(110, 400).piece('M-12-160Q-8-194 0-194T12-160Z', GOLD, -12, 12, 5).piece('M-14-162H14L38-104H-38Z', STEEL, -38, 38, 5)
slab(d, 0, 42, 82, 300, 26, mat('#3d3a5c'), 6)
slab(d, 0, -92, 86, 30, 8, GOLD)
slab(d, 0, 166, 86, 54, 20, GOLD)
d.line(star(0, 30, 22), GOLD[0], 6).fill(star(0, 30, 22), GOLD[0]).gleam('M-26-60V120', 7, 0.35).save('pen')


def gift(d):
    for x, y, a, c in ((-120, -70, -42, '#a9d18e'), (130, -150, 38, '#f7c6d4'), (-120, 170, -118, '#f7c6d4'), (130, 110, 70, '#a9d18e')):
        at(d, x, y, lambda d: sprig(d, c), 0.9, a)
    for s, x, y, a in (('SnowFlakes', -62, -232, -7), ('Star', 66, -2, 7), ('Crown', -52, 232, -5)):
        at(d, x, y, lambda d: sealed(d, s), 1.24, a)

d = Drawing(560, 780)
gift(d)
d.save('letters')

d = Drawing(330, 290)
at(d, 8, -28, lambda d: letter(d, 'SnowFlakes'), 1, 8)
at(d, -4, 24, lambda d: (letter(d, 'Crown'), at(d, 0, 12, lambda d: stamp(d, 'Crown'), 0.5)), 1.05, -6)
d.save('icon')
