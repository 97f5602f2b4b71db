#!/usr/bin/env python3
"""Draws the keyboard, its dirt, the tub and the desk. 200 units are one of the level."""
import math
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.doodle import between, blob, chance, foam, glint, gradient, heart, polygon, spot
from tools.draw import BLUE, CORAL, Drawing, GREEN, PINK, STEEL, WHITE, WOOD, YELLOW, box, slab

Drawing.folder = Path(__file__).parent
CAP = ('#fff4dc', '#fffdf6', '#ead5ae', '#b99c6c')
ORANGE = ('#ff9d4d', '#ffc48f', '#ec7f2b', '#b3591a')
CASE = ('#2fb5b0', '#7fe0d8', '#1f9793', '#14706f')
G = {'Q': 'M0-20C-24-20-24 20 0 20S24-20 0-20M4 8L18 24', 'W': 'M-22-20L-11 20L0-10L11 20L22-20',
        'E': 'M13-20H-12V20H13M-12 0H9', 'R': 'M-12 20V-20H2C20-20 20 3 2 3H-12M2 3L14 20', 'T': 'M-16-20H16M0-20V20',
        'Y': 'M-15-20L0 2L15-20M0 2V20', 'A': 'M-17 20L0-20L17 20M-10 7H10', 'S': 'M12-16C-8-28-24-6 0 0S8 28-13 16',
        'D': 'M-13-20V20H-3C22 20 22-20-3-20Z', 'F': 'M13-20H-11V20M-11 0H9', 'G': 'M13-16C-26-34-28 34 15 17V3H3',
        'H': 'M-14-20V20M14-20V20M-14 0H14', 'Z': 'M-14-20H14L-14 20H14', 'X': 'M-14-20L14 20M14-20L-14 20',
        'C': 'M14-15C-26-36-26 36 14 15', 'V': 'M-16-20L0 20L16-20',
        'B': 'M-12-1H1C17-1 17-20 1-20H-12V20H3C20 20 20-1 1-1', 'N': 'M-14 20V-20L14 20V-20', '1': 'M-9-12L3-20V20',
        '2': 'M-12-13C0-28 24-14 4 4L-12 20H14', '3': 'M-11-20H11L-2-3C22-3 16 30-12 17', '4': 'M7 20V-20L-15 9H15',
        '5': 'M11-20H-9L-11-2C20-12 22 30-12 17', '6': 'M8-20C-20-14-18 20 0 20C20 20 18-12-12 3'}


def cap(d, w, m, ch=None):
    W = w * 140 - 10
    d.fill(box(0, 0, W, 130, 26), m[3]).fill(box(0, -2, W - 7, 120, 23), m[2])
    d.fill(box(0, -9, W - 26, 96, 20), m[1])
    d.fill(box(1, -7, W - 32, 90, 18), gradient(d, [(0, m[0]), (0.75, m[0]), (1, m[1])], (0, -50, 0, 40)))
    d.gleam(f'M{-W / 2 + 22:g} -22Q{-W / 2 + 22:g} -46 {-W / 2 + 44:g} -46', 5, 0.7)
    if ch in G:
        d.group('translate(0 -8)', lambda d: d.line(G[ch], '#4b4560', 8))
    if ch == 'h':
        d.fill(heart(0, -7, 26), '#ffffff')
    if ch == 'e':
        d.line('M38-28V0H-38M-20-18L-38 0L-20 18', '#ffffff', 10)
    if ch == ' ':
        d.fill(spot(0, 4, 21, 15) + spot(-26, -14, 8, 10) + spot(-10, -26, 8, 10) + spot(10, -26, 8, 10) + spot(26, -14,
                8, 10), m[3], 0.7)


d = Drawing(140, 140, body=CAP)
cap(d, 1, CAP)
d.save('keycap')
for n, w, m, c in (('heart', 1, CORAL, 'h'), ('space', 3, YELLOW, ' '), ('enter', 2, CORAL, 'e')):
    d = Drawing(140 * w, 140)
    cap(d, w, m, c)
    d.save('keycap-' + n)


def smear(d):
    d.fill(box(0, 0, 126, 126, 26), '#8a6a3c', 0.16)
    d.fill(blob(between(-36, -32), between(32, 36), 24, 19), '#7a4e24', 0.55)
    d.fill(blob(38, -38, 14), '#7a4e24', 0.5)
    for _ in range(4):
        d.fill(blob(chance.choice([-1, 1]) * between(34, 50), between(-48, 48), 6, n=5), '#5f3c1b', 0.75)


for i in (1, 2):
    d = Drawing(140, 140)
    d.group(f'rotate({i * 90})', smear)
    d.save(f'smear-{i}')
XS = [-350 + 140 * i for i in range(6)]
YS = [-280 + 140 * i for i in range(5)]
SWITCHES = [(x, y) for y in YS[:4] for x in XS] + [(-350, 280), (-70, 280), (280, 280)]


def board(d, sw=True):
    d.fill(box(0, 6, 950, 806, 74), CASE[3])
    d.fill(box(0, -4, 942, 784, 70), gradient(d, [(0, CASE[1]), (0.25, CASE[0]), (1, CASE[2])], (-300, -420, 300, 420)))
    d.gleam('M-450-290V-322Q-450-378-396-378H-250', 8, 0.6)
    d.fill(box(0, 0, 872, 730, 42), CASE[3])
    d.fill(box(0, 2, 858, 714, 36), '#c3cfdd')
    d.fill(box(3, 8, 850, 702, 34), '#e6edf5')
    if sw:
        for x, y in SWITCHES:
            d.fill(box(x + 3, y + 6, 84, 84, 14), '#b5c2d2')
            d.fill(box(x, y, 82, 82, 14), '#4b5168')
            d.fill(box(x, y - 3, 68, 64, 10), '#666e8a')
            d.fill(box(x, y - 2, 42, 14, 4), CORAL[0]).fill(box(x, y - 2, 14, 42, 4), CORAL[0])
        d.line('M-240 270V296H-124M100 270V296H-16', '#8d9db3', 7)


d = Drawing(960, 820)
board(d)
d.save('board')


def grime(d):
    d.fill(box(0, 2, 858, 714, 36), '#96743f', 0.3)
    for x, y, r in ((-230, -170, 135), (220, 110, 150), (-200, 210, 95), (250, -230, 85), (0, -20, 60)):
        d.fill(blob(x, y, r, r * 0.8, 14), '#7d4a1e', 0.6).fill(blob(x, y, r * 0.55, r * 0.45), '#5e3413', 0.45)
        for _ in range(4):
            d.fill(spot(x + between(-r, r), y + between(-r, r) * 0.8, between(7, 15)), '#7d4a1e', 0.6)


chance.seed(2)

d = Drawing(960, 820)
grime(d)
d.save('grime')


def lather(d):
    foam(d, [(x + between(-18, 18), y + between(-18, 18)) for x in range(-360, 361, 80) for y in range(-290, 300, 83)],
            46, 64)


chance.seed(3)

d = Drawing(960, 820)
lather(d)
d.save('foam')

d = Drawing(960, 820)
chance.seed(2)
grime(d)
chance.seed(3)
lather(d)
d.save('suds')

d = Drawing(960, 820)
for x, y in ((-290, -220), (130, -210), (-10, 70), (300, 200), (-270, 190), (310, -70)):
    d.fill(blob(x, y, 72, 54, 18, 0.3), '#8f8c96').fill(blob(x - 6, y - 6, 52, 38, 16, 0.3), '#b9b6bf')
    for _ in range(7):
        d.line(f'M{x + between(-50, 50):.0f} {y + between(-35, 35):.0f}q{between(-40, 40):.0f} {between(-40, 40):.0f} {between(-50, 50):.0f} {between(-40, 40):.0f}',
                '#716d7a', 3)
for _ in range(90):
    x, y, r = (between(-390, 390), between(-320, 320), between(9, 21))
    p = blob(x, y, r, n=5)
    d.line(p, '#8a5420', 5).fill(p, chance.choice(['#e9b25f', '#f6d089', '#c98433']))
for x, y in ((-130, -90), (160, 270), (-350, 0), (200, 20)):
    p = polygon([(x + math.cos(a) * 56, y + math.sin(a) * 56) for a0 in [between(0, 2)]
            for a in (a0, a0 + 2.1, a0 + 4.2)])
    d.line(p, '#c47a14', 16)
    d.line(p, '#ffc93f', 8)
    d.fill(p, '#ffc93f')
    d.fill(spot(x, y, 4) + spot(x + 14, y + 9, 3) + spot(x - 12, y + 10, 3), '#e2671f')
for x, y, m in ((-60, -270, CORAL), (-120, 220, GREEN), (350, -270, BLUE), (350, 80, PINK)):
    d.piece(spot(x, y, 24), m, x - 24, x + 24, 5).fill(spot(x - 8, y - 9, 6), '#ffffff', 0.7)
d.save('crumbs')


def light(d):
    c = ['#ff5d8f', '#ffa53d', '#ffe94d', '#5df0a0', '#4dc3ff', '#b07cff']
    d.fill(box(0, 2, 858, 714, 36), gradient(d, [(round(i / 5, 1), k) for i, k in enumerate(c)],
            (-400, -250, 400, 250)))


d = Drawing(960, 820)
light(d)
d.save('backlight')

d = Drawing(960, 820)
board(d, False)
light(d)
for r, row in enumerate(('123456', 'QWERTY', 'ASDFGH', 'ZXCVBN')):
    for x, ch in zip(XS, row):
        d.group(f'translate({x} {YS[r]})', lambda d: cap(d, 1, ORANGE if r == 0 else CAP, ch))
for x, w, m, c in ((-350, 1, CORAL, 'h'), (-70, 3, YELLOW, ' '), (280, 2, CORAL, 'e')):
    d.group(f'translate({x} 280)', lambda d: cap(d, w, m, c))
d.save('icon')

d = Drawing(1000, 1000)
d.piece(spot(0, 0, 490), CORAL, -490, 490, 10)
d.fill(spot(0, 0, 440), CORAL[2])
d.fill(spot(4, 8, 424), '#5cbfe8')
d.fill(spot(14, 22, 400), '#8fdaf6')
d.gleam('M-440-150Q-380-340-190-424', 12, 0.6)
foam(d, [(math.cos(a / 26 * 6.283) * 392, math.sin(a / 26 * 6.283) * 392) for a in range(26) if a % 9 < 6], 20, 38)
d.save('tub')
HEAP = [(0, 0)] + [(math.cos(a * 1.047 + 0.3) * 152, math.sin(a * 1.047 + 0.3) * 152)
        for a in range(6)] + [(math.cos(a * 0.5236) * 298, math.sin(a * 0.5236) * 298) for a in range(12)]
LEGENDS = 'hQ1WAS2ERT3DFZ4XCV5'
ANGLES = [between(-40, 40) for _ in HEAP]


def heap(d, dirty):
    for (x, y), ch, a in zip(HEAP, LEGENDS, ANGLES):

        def one(d):
            if not dirty:
                d.fill(box(6, 10, 134, 134, 30), '#2b7fae', 0.3)
            cap(d, 1, CORAL if ch == 'h' else ORANGE if ch.isdigit() else CAP, ch)
            if dirty:
                d.fill(box(0, 0, 130, 130, 26), '#7a5a2c', 0.25)
                d.group(f'rotate({chance.choice([0, 90, 180, 270])})', smear)
        d.group(f'translate({x:.0f} {y:.0f}) rotate({a:.0f})', one)


for n, k in (('heap', 0), ('heap-dirty', 1)):
    d = Drawing(800, 800)
    heap(d, k)
    d.save(n)

d = Drawing(1000, 1000)
d.piece(spot(0, 0, 480), BLUE, -480, 480, 14)
d.fill(spot(0, 0, 420), BLUE[2])
d.fill(spot(10, 16, 400), BLUE[1])
d.gleam('M-425-150Q-370-330-190-410', 16, 0.6)
d.save('dish')

d = Drawing(200, 500)
for s in (-1, 1):
    w = f'M{s * 12} 20C{s * 20} -60 {s * 74} -110 {s * 74} -200Q{s * 74} -234 {s * 40} -234'
    d.line(w, STEEL[3], 22)
    d.line(w, STEEL[0], 13)
    d.gleam(f'M{s * 64} -140Q{s * 74} -170 {s * 73} -205', 4, 0.9)
d.grip(10, 244, 50, YELLOW).save('puller')

d = Drawing(1400, 1500)
d.fill(box(0, 8, 1390, 1480, 90), '#6b2a45')
d.fill(box(0, 0, 1390, 1480, 90), '#a3455f')
d.line(box(0, 0, 1340, 1430, 70), '#c46a80', 6)
for x in range(-600, 601, 150):
    for y in range(-640, 660, 160):
        d.fill(glint(x + (75 if y // 160 % 2 else 0) - 30, y, 15), '#ffffff', 0.1)
d.save('desk-mat')

d = Drawing(680, 440)
d.fill(box(0, 4, 672, 430, 46), '#b9b2c4')
d.fill(box(0, -2, 668, 420, 44), '#f7f4fb')
d.fill(box(0, -2, 610, 364, 24), gradient(d, [(0, '#313856'), (1, '#1f2440')], (0, -180, 0, 180)))
d.fill(spot(-319, 0, 6), '#8d86a0')
d.fill('M-60-184H60L-120 180H-240Z', '#ffffff', 0.05)
d.save('tablet')


def face(d, happy):
    c = '#5b3b4a' if happy else '#8fa3d9'
    if happy:
        d.fill(box(0, -2, 610, 364, 24), gradient(d, [(0, '#ffe08a'), (1, '#ff9fa8')], (-200, -180, 200, 180)))
        d.line('M-140-20Q-105-80-70-20M70-20Q105-80 140-20', c, 18)
        d.fill('M-62 25H62C62 115-62 115-62 25Z', c)
        d.fill(spot(0, 75, 30, 16), '#ff7b8a')
        d.fill(spot(-180, 40, 36, 22) + spot(180, 40, 36, 22), '#ff6f80', 0.6)
    else:
        d.line('M-140-45Q-105-10-70-45M70-45Q105-10 140-45M-50 80Q0 30 50 80', c, 18)
        d.fill('M150 0Q190 60 150 64Q110 60 150 0Z', '#6cc8f5')


for n, k in (('screen-sad', 0), ('screen-glad', 1)):
    d = Drawing(680, 440)
    face(d, k)
    d.save(n)

d = Drawing(380, 300)
d.line('M90-40H140Q176 0 140 40H90', YELLOW[3], 38)
d.line('M90-40H140Q176 0 140 40H90', YELLOW[0], 27)
d.piece(spot(-40, 0, 138), YELLOW, -178, 98)
d.fill(spot(-40, 0, 112), '#fff4dc')
d.fill(spot(-38, 3, 102), '#8a5430')
d.fill(heart(-38, 5, 52), '#f5dcb4')
d.save('mug')

d = Drawing(260, 400)
p = 'M0-190C90-190 120-110 120 20S80 190 0 190S-120 150-120 20S-90-190 0-190Z'
d.piece(p, CASE, -120, 120).line('M0-188V-20M-118-20Q0 0 118-20', CASE[3], 5)
slab(d, 0, -100, 30, 66, 15, ORANGE).gleam('M-90 30Q-88 110-56 146', 9, 0.5).save('mouse')

d = Drawing(280, 280)
p = blob(0, 0, 126, n=14, j=0.05)
d.piece(p, WOOD, -126, 126)
for x, y in ((-50, -50), (30, -70), (65, 5), (0, 0), (-65, 35), (10, 70)):
    d.fill(blob(x, y, 18, n=6), '#6b3d1e')
d.save('biscuit')

d = Drawing(100, 200)
d.line('M0 100V-100', CORAL[3], 24).line('M0 100V-100', CORAL[0], 15)
slab(d, 0, 60, 52, 70, 12, WHITE).save('cable')
