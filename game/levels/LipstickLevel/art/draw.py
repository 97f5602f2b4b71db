#!/usr/bin/env python3
"""Draws the old and the new lipstick, the tools, the melter and the fridge."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import STEEL, Drawing, box, oval, slab
from tools.food import mix
from tools.shapes import at, blob, mat, pol, poly

Drawing.folder = Path(__file__).parent

GOLD = ('#f5c542', '#fff0ad', '#d99a22', '#9c6814')


def heart(x, y, r):
    return f'M{x} {y + r}C{x - r * 1.7} {y - r * 0.2} {x - r * 0.7} {y - r * 1.3} {x} {y - r * 0.4}C{x + r * 0.7} {y - r * 1.3} {x + r * 1.7} {y - r * 0.2} {x} {y + r}Z'

PLUM = mat('#6d2456')
OLD = mat('#d0405f')
NEW = ('#e8234f', '#ff7d92', '#c0123f', '#870c2e')
TEAL = mat('#37b3b0')
IV = ('#fff6ea', '#ffffff', '#ecd9c3', '#b08f6e')
GL = '#6f9fb8'


def cyl(w, t, b, e):
    return f'M{-w} {t}A{w} {e} 0 0 0 {w} {t}V{b}A{w} {e} 0 0 1 {-w} {b}Z'


def tube(d, w, t, b, m, e=None, top=True):
    e = e or w * 0.2
    d.piece(cyl(w, t, b, e), m, -w, w, 4)
    if top:
        d.piece(oval(0, t, w, e), (m[1], m[1], m[0], m[3]), -w, w, 4)


def quilt(d, w, t, b):
    for j, y in enumerate(range(t, b, 36)):
        for i in range(-2, 3):
            x = (i + (0.5 if j % 2 else 0)) * w * 0.38
            if abs(x) < w * 0.85:
                d.fill(poly([(x + a, y + c + w * 0.2 * math.sqrt(1 - (x / w) ** 2)) for a, c in ((0, -9), (6, 0), (0, 9), (-6, 0))]), GOLD[0], 0.9)


def back(d):
    tube(d, 128, 70, 222, PLUM)
    quilt(d, 128, 116, 200)
    d.gleam('M-104 112V212', 10, 0.3)
    tube(d, 132, 214, 228, GOLD, top=False)
    tube(d, 132, 50, 76, GOLD)
    d.fill(f'M-98-190H98V46A98 20 0 0 1-98 46Z', '#eaf8ff', 0.75).fill(oval(0, 46, 92, 18), GOLD[2]).fill(oval(0, -190, 98, 20), '#cfe6f2').line('M-98-190A98 20 0 0 1 98-190', GOLD[3], 13).line('M-98-190A98 20 0 0 1 98-190', GOLD[0], 8)


def front(d):
    d.fill(cyl(98, -190, 46, 20), '#ffffff', 0.12).line('M-98-190V46A98 20 0 0 0 98 46V-190', GL, 4).gleam('M-76-146V30', 12, 0.65).gleam('M-54-140V-70', 5, 0.6).gleam('M80-140V30', 5, 0.4)
    tube(d, 101, -190, -170, GOLD, 20, False)


def bullet(d, t, b, w=80):
    d.piece(f'M{-w} {b}V{t + 120}C{-w} {t + 70} {w * 0.3} {t - 12} {w * 0.75} {t}Q{w} {t + 6} {w} {t + 50}V{b}A{w} 16 0 0 1 {-w} {b}Z', NEW, -w, w, 4)
    at(d, 4, t + 66, lambda d: d.fill(oval(0, 0, w * 1.08, w * 0.42), '#ff5f7c').gleam(f'M{-w * 0.6} {-w * 0.12}Q0 {-w * 0.36} {w * 0.5} {-w * 0.2}', 6, 0.6), 1, -40)
    d.gleam(f'M{-w * 0.62} {t + 160}V{b - 14}', 11, 0.45)


def cap(d):
    d.piece('M-128 210V-190Q-128-226 0-226T128-190V210A128 26 0 0 1-128 210Z', PLUM, -128, 128, 4).fill(oval(0, -196, 120, 24), PLUM[1], 0.6)
    quilt(d, 128, -150, 170)
    d.gleam('M-104-150V180', 10, 0.3)
    tube(d, 131, 192, 212, GOLD, top=False)
    d.piece(oval(0, 10, 58), GOLD, -58, 58, 4).fill(oval(0, 10, 47), PLUM[2]).piece(heart(0, 12, 30), NEW, -30, 30, 3)

d = Drawing(280, 520)
back(d)
d.save('case')

d = Drawing(280, 520)
front(d)
d.save('case-front')

d = Drawing(280, 500)
cap(d)
d.save('cap')

d = Drawing(180, 440)
bullet(d, -208, 196)
d.save('bullet')

# The old one, dried up, whose slanted tip has broken off.
d = Drawing(180, 330).piece('M-78 138V-96L-50-116L-22-98L8-122L38-102L78-116V138A78 15 0 0 1-78 138Z', OLD, -78, 78, 5)
d.line('M8-122L-6-70L14-40M-78-20L-44-6L-30 26M78 40L50 56', OLD[3], 4).gleam('M-56-70V100', 10, 0.35).save('old-big')

d = Drawing(180, 170).piece('M-72 56L-46 74L-18 54L12 76L42 58L72 70V-26C72-66 56-80 36-72C-20-50-72-10-72 30Z', OLD, -72, 72, 5)
at(d, -6, -22, lambda d: d.fill(oval(0, 0, 66, 24), OLD[1], 0.9), 1, -34)
d.line('M12 76L22 40L6 20', OLD[3], 4).save('old-small')
g = random.Random(3)

d = Drawing(280, 520).fill(cyl(90, -166, 44, 18), '#b9657a', 0.45)

for i in range(15):
    d.fill(blob(g.uniform(-58, 58), -130 + i * 12, g.uniform(14, 30), i, 9, 0.3), g.choice([OLD[0], OLD[2], '#8a5560']), 0.8)

d.save('dirt')

d = Drawing(280, 520)

for i, (x, y, r) in enumerate([(-50, -120, 36), (44, -70, 42), (-36, -6, 40), (56, 24, 28), (-70, 140, 42), (20, 176, 46), (80, 122, 34), (-6, 84, 24)]):

    # Mud has splashed on it, run down and dried.
    def splash(d):
        drops = [(math.cos(k * 2.4 + i) * r * 0.62, math.sin(k * 2.4 + i) * r * 0.4, r * (0.5 - k * 0.035)) for k in range(8)]
        runs = [(-r * 0.34, r * 0.95), (r * 0.16, r * 1.25), (r * 0.52, r * 0.75)]
        for dy, color in ((4, '#7a5a41'), (0, '#9c7857')):
            for x, y, size in drops:
                d.fill(oval(round(x), round(y + dy), round(size)), color)
            for x, y in runs:
                d.line(f'M{x:.0f} 0V{y + dy:.0f}', color, 11)
        d.line(f'M{-r * 0.6:.0f} {-r * 0.2:.0f}Q{-r * 0.3:.0f} {-r * 0.6:.0f} {r * 0.2:.0f} {-r * 0.5:.0f}', '#b8977a', 6)
        for a, b, size in ((1.2, 0.3, 5), (-1.15, -0.5, 4), (0.9, -0.8, 4), (-1.1, 0.6, 5)):
            d.fill(oval(round(r * a), round(r * b), size), '#8a694b')
    at(d, x, y, splash, 1, (-12, 8, -6, 10)[i % 4])

d.save('smudges')


def bub(d, x, y, r):
    d.line(oval(round(x), round(y), round(r)), '#9fd0e8', 3).fill(oval(round(x), round(y), round(r)), '#ffffff').fill(oval(round(x + r * 0.2), round(y + r * 0.25), round(r * 0.55)), '#e2f3fc')

d = Drawing(280, 600)

for i in range(60):
    bub(d, g.uniform(-68, 68), 36 - i * 3.8, g.uniform(14, 27))

for i in range(16):
    bub(d, g.uniform(-92, 92), g.uniform(-236, -184), g.uniform(16, 30))

d.save('foam')

d = Drawing(280, 520).fill(cyl(92, -20, 44, 18), '#56cfe0', 0.75).fill(oval(0, -20, 92, 18), '#a9eef5', 0.9)

for i in range(6):
    bub(d, -62 + i * 25, -22 + g.uniform(-8, 8), g.uniform(7, 13))

d.save('suds')


def glass(d, w, t, b):
    d.fill(f'M{-w} {t}V{b - 20}Q{-w} {b + w * 0.2} 0 {b + w * 0.2}T{w} {b - 20}V{t}A{w} {w * 0.2} 0 0 0 {-w} {t}Z', '#eaf8ff', 0.7).line(oval(0, t, w, w * 0.2), GL, 4).fill(oval(0, b - 8, w * 0.86, w * 0.17), '#c5e2f0', 0.8)


def glassf(d, w, t, b):
    d.line(f'M{-w} {t}V{b - 20}Q{-w} {b + w * 0.2} 0 {b + w * 0.2}T{w} {b - 20}V{t}A{w} {w * 0.2} 0 0 1 {-w} {t}', GL, 4.5).gleam(f'M{-w * 0.76} {t + 34}V{b - 24}', 10, 0.7).gleam(f'M{w * 0.8} {t + 34}V{t + 70}', 5, 0.6)

d = Drawing(160, 200)
glass(d, 70, -76, 78)
d.save('cup')

d = Drawing(160, 200)
glassf(d, 70, -76, 78)
d.save('cup-front')

d = Drawing(280, 280)
glass(d, 108, -104, 108)
d.save('beaker')

d = Drawing(280, 280)
glassf(d, 108, -104, 108)
d.fill('M-108-108L-134-116L-108-76Z', '#dff1fa').line('M-106-110L-134-116L-108-76', GL, 4.5).line('M50-36H84M62-6H84M50 24H84M62 54H84', GL, 4).save('beaker-front')


def pel(d, x, y, r=15):
    d.piece(oval(round(x), round(y), r, round(r * 0.82)), NEW, x - r, x + r, 3).fill(oval(round(x - r * 0.3), round(y - r * 0.3), r * 0.25), '#ffffff', 0.6)

d = Drawing(280, 280)

for j in range(6):
    n = (3, 5, 6, 7, 6, 5)[j]
    for i in range(n):
        pel(d, (i - (n - 1) / 2) * 28 + g.uniform(-3, 3), 4 + j * 20 + g.uniform(-4, 4))

d.save('pellets')

d = Drawing(280, 280).piece('M-101 0V88Q-101 123 0 123T101 88V0Z', NEW, -101, 101, 0).fill(oval(0, 0, 101, 20), '#ff5f7c').gleam('M-56-4Q-20-14 20-11', 5, 0.6).save('melted')

d = Drawing(40, 40)
pel(d, 0, 0)
d.save('pellet')

d = Drawing(40, 300).piece(box(0, 0, 24, 296, 12), NEW, -12, 12, 0).gleam('M-4-130V120', 4, 0.4).save('jet')

d = Drawing(40, 300).piece(box(0, 0, 24, 296, 12), mat('#56cfe0'), -12, 12, 0).gleam('M-4-130V120', 4, 0.5).save('soap-jet')

d = Drawing(280, 280).piece('M-132-114L-102-88V92Q-90 116-30 120L-62-60Z', NEW, -130, 0, 0).save('melted-tilted')


def tool(d, m, t=0, b=128):
    slab(d, 0, (t + b) / 2, 56, b - t, 26, m, 4)
    d.gleam(f'M-13 {t + 26}V{b - 26}', 7, 0.45)
    slab(d, 0, t + 4, 46, 18, 6, GOLD, 3)

d = Drawing(100, 270)
slab(d, 0, -30, 16, 90, 6, STEEL, 4)
d.piece('M-8-56Q-36-76-32-106Q-26-130 0-130T32-106Q36-76 8-56Z', STEEL, -34, 34, 4).fill(oval(2, -98, 19, 23), STEEL[2]).gleam('M-22-98Q-20-116-6-121', 4)
tool(d, TEAL)
d.save('peeler')

d = Drawing(100, 270)

for k in (-1, 1):
    d.piece(f'M0 126Q{k * 30} 126 {k * 34} 60Q{k * 44}-40 {k * 18}-130L{k * 12}-128Q{k * 20}-30 0 84Z', STEEL, -40, 44, 4).piece(f'M0 128Q{k * 32} 128 {k * 36} 60L{k * 39}-10H{k * 12}L0 84Z', TEAL, -40, 44, 4).line(f'M{k * 17} 14H{k * 31}M{k * 15} 30H{k * 30}M{k * 13} 46H{k * 29}', TEAL[3], 3)

d.save('tweezers')

d = Drawing(140, 250)
m = mat('#56cfe0')
d.piece('M-8-122H8L18-78H-18Z', IV, -18, 18, 4)
slab(d, 0, -68, 56, 28, 7, GOLD, 4)
d.piece('M-26-54H26Q62-40 62 0V94Q62 120 36 120H-36Q-62 120-62 94V0Q-62-40-26-54Z', m, -62, 62, 4).gleam('M-46-4V92', 8, 0.55).fill(box(4, 42, 78, 86, 18), '#ffffff')
bub(d, -6, 52, 19)
bub(d, 20, 30, 13)
bub(d, 22, 62, 9)
d.save('soap')

d = Drawing(150, 360)
slab(d, 0, 0, 12, 200, 5, STEEL, 3)
m = mat('#ffd04d')
d.piece(box(0, 110, 104, 124, 44), m, -52, 52, 4)

for y in range(62, 166, 13):
    d.line(f'M-62 {y + 4}L-14 {y}M14 {y}L62 {y + 4}', m[2], 6).line(f'M-60 {y + 2}L-16 {y - 2}M16 {y - 2}L60 {y + 2}', m[1], 3)

at(d, 0, -46, lambda d: tool(d, TEAL), 1, 180)
d.save('scrub')

d = Drawing(170, 170)
fl = ''.join

for c, r, o in (('#a9b7cc', 31, 0), ('#ffffff', 28, 0)):
    for i in range(10):
        d.fill(oval(*[round(v) for v in pol(51, i * 36)], r), c)

d.fill(oval(0, 0, 56), '#ffffff').line('M-40 44Q-20 62 0 54Q30 66 46 40Q66 26 60 2M-24-14Q-8-30 10-18M4 20Q22 26 32 8', '#dbe3ee', 6).save('cotton')

d = Drawing(170, 170).fill(blob(0, 0, 48, 4, 11, 0.28), '#e79ab4', 0.75).fill(blob(6, 4, 26, 5, 9, 0.3), '#d06a92', 0.6).save('cotton-dirt')

d = Drawing(120, 280)
slab(d, 0, -10, 18, 90, 6, GOLD, 4)
d.piece(oval(0, -82, 50, 54), GOLD, -50, 50, 4).fill(oval(0, -82, 40, 44), GOLD[2])
tool(d, TEAL, 10, 134)
d.save('spoon')

d = Drawing(120, 280)

for x, y in ((-14, -108), (14, -106), (-26, -84), (26, -82), (-14, -60), (14, -60), (0, -86)):
    pel(d, x, y)

d.save('spoon-load')

d = Drawing(230, 170).fill(oval(0, -26, 104, 36), IV[2]).line(oval(0, -26, 104, 36), IV[3], 4)

for j, n in enumerate((3, 5, 6, 5)):
    for i in range(n):
        pel(d, (i - (n - 1) / 2) * 29, -60 + j * 18 + g.uniform(-3, 3))

d.piece('M-106-26A106 36 0 0 0 106-26Q100 76 0 76T-106-26Z', IV, -106, 106, 4).line('M-96 6Q0 62 96 6', GOLD[0], 6).save('dish')

d = Drawing(440, 260)
slab(d, -140, 112, 60, 26, 10, PLUM, 4)
slab(d, 140, 112, 60, 26, 10, PLUM, 4)
d.piece('M-204-66H204V78Q204 112 160 112H-160Q-204 112-204 78Z', TEAL, -204, 204, 5).piece(box(0, -72, 412, 100, 48), (TEAL[1], mix(TEAL[1], '#ffffff', 0.4), TEAL[0], TEAL[3]), -204, 204, 5).piece(oval(0, -76, 150, 38), STEEL, -150, 150, 4).fill(oval(0, -78, 132, 30), '#59566b').gleam('M-184 0V74', 9, 0.4)
d.fill(oval(0, 44, 58), TEAL[3]).fill(oval(-124, 44, 22), TEAL[3]).fill(oval(-124, 44, 16), '#6f8f93').line('M100 20H160M100 44H160M100 68H160', TEAL[3], 8).save('melter')

d = Drawing(440, 260).fill(oval(0, -78, 160, 44), '#ffb347', 0.45).fill(oval(0, -78, 132, 30), '#ff7a2f').line(oval(0, -78, 118, 24), '#ffe06b', 6).save('melter-hot')

d = Drawing(70, 70).fill(oval(0, 0, 33), '#ffe06b', 0.45).fill(oval(0, 0, 17), '#ffd23c').fill(oval(-4, -4, 7), '#ffffff').save('lamp')

for n, m, y in (('off', mat('#e6dccb'), -4), ('on', mat('#8ed66b'), 2)):
    Drawing(110, 110).fill(oval(0, 3, 50), m[3]).piece(oval(0, y, 48), m, -48, 48, 3).line(f'M-14 {y - 16}A23 23 0 1 0 14 {y - 16}M0 {y - 27}V{y - 2}', '#ffffff', 8).save('button-' + n)

CAV = 'M-40-84V22C-40 50 12 92 30 86Q40 82 40 60V-84Z'

d = Drawing(200, 240)
slab(d, 0, 98, 186, 32, 14, GOLD, 4)
d.piece('M-76-86H76L84 84Q0 112-84 84Z', mat('#c9e9f2'), -84, 84, 4).piece(oval(0, -86, 78, 20), GOLD, -78, 78, 4).fill(oval(0, -87, 42, 11), GOLD[3]).gleam('M-62-52L-67 70', 8, 0.8).save('mould')
CAV = 'M-40-62Q0-52 40-62V58Q40 80 30 82C12 88-40 48-40 20Z'
Drawing(200, 240).fill(CAV, '#f7fdff').line(CAV, GL, 3.5).save('mould-empty')
Drawing(200, 240).piece(CAV, NEW, -40, 40, 3.5).gleam('M-24-42V16', 7, 0.5).save('mould-fill')
Drawing(200, 240).fill(oval(0, -88, 42, 11), NEW[0]).fill(oval(-6, -90, 24, 5), NEW[1]).save('mould-top')


def shell(d):
    slab(d, -130, 238, 56, 30, 10, GOLD, 4)
    slab(d, 130, 238, 56, 30, 10, GOLD, 4)
    slab(d, 0, 0, 380, 470, 56, TEAL, 5)

d = Drawing(400, 520)
shell(d)
slab(d, 0, 0, 326, 416, 34, ('#e6f7fd', '#cbe8f5', '#f7fdff', '#7fb2c6'), 4)
d.fill(box(0, -8, 270, 350, 20), '#bfe2f2').fill(box(0, -192, 90, 14, 7), '#fff3b0')
d.fill('M-135 140H135L158 184H-158Z', '#ffffff').line('M-158 186H158', GL, 5).fill('M-135-104H135L160-88H-160Z', '#ffffff').line('M-160-86H160', GL, 5)

for x, c, w, h in ((-90, '#f9a8c6', 62, 44), (-10, '#ffd76e', 40, 60), (80, '#fba497', 70, 38)):
    slab(d, x, -98 - h / 2, w, h, 10, mat(c), 3)
    slab(d, x, -102 - h, w * 0.8, 14, 4, GOLD, 3)

d.save('fridge')

d = Drawing(130, 560).piece('M-56-226L40-268Q58-272 58-246V246Q58 272 40 268L-56 226Z', TEAL, -90, 58, 5).fill('M-42-206L38-240V240L-42 206Z', '#e6f7fd').line('M-42-50L38-56M-42 110L38 128', GL, 12).save('door-open')

d = Drawing(400, 520)
slab(d, 0, 0, 372, 462, 52, (TEAL[1], mix(TEAL[1], '#ffffff', 0.5), TEAL[0], TEAL[3]), 5)
slab(d, -150, 20, 24, 170, 12, GOLD, 4)
d.gleam('M-150-130Q-154-200-90-204', 10, 0.6).piece(heart(110, -168, 24), NEW, 86, 134, 3)
d.line(''.join(('M0 160L%.0f %.0f' % pol(34, i * 60, 0, 160) for i in range(6))), '#ffffff', 8).save('door')

d = Drawing(220, 220).piece(oval(0, 0, 104), GOLD, -104, 104, 4).fill(oval(0, 0, 88), '#fffaf0')

for i in range(12):
    d.line('M%.0f %.0fL%.0f %.0f' % (*pol(68 if i % 3 == 0 else 74, i * 30), *pol(80, i * 30)), PLUM[0], 5)

d.save('clock')
Drawing(220, 220).line('M0 10V-64', NEW[0], 9).fill(oval(0, 0, 11), PLUM[0]).save('clock-hand')


def kiss(d):
    d.piece('M-80 0Q-44-52-16-42Q0-30 16-42Q44-52 80 0Q30-10 0-2Q-30-10-80 0Z', NEW, -120, 90, 0).piece('M-80 4Q0 20 80 4Q50 60 0 60T-80 4Z', NEW, -120, 90, 0).line('M-40 24L-34 40M-18 26L-15 46M6 27V47M30 25L26 43M-36-28L-32-16M32-28L28-16', NEW[1], 3)

# Worn by the cat, around the middle of its head.
at(Drawing(200, 260), 0, 96, kiss, 0.52).save('lips')


def whole(d):
    back(d)
    bullet(d, -356, 46)
    front(d)

d = Drawing(560, 660)
at(d, 136, 110, cap, 0.84, 8)
at(d, -104, 56, whole, 1, -7)
d.save('icon')
Drawing(500, 150).piece(oval(0, 6, 244, 64), GOLD, -244, 244, 4).piece(oval(0, -2, 234, 58), ('#fff1f3', '#ffffff', '#f6d6dd', GOLD[3]), -234, 234, 3).line(oval(0, -2, 208, 47), GOLD[0], 3).save('stand')
