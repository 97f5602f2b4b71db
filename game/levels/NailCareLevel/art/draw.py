#!/usr/bin/env python3
"""Draws the foot in its layers, its tools and the towel. 100 units are one of the level."""
import math
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.doodle import between, blob, chance, daisy, foam, glint, glow, gradient, heart, spot
from tools.draw import BLUE, CORAL, CREAM, Drawing, GREEN, PINK, STEEL, TEAL, WHITE, WOOD, YELLOW, box, slab

Drawing.folder = Path(__file__).parent
SKIN = ('#f9c9a3', '#ffe2c6', '#eeab82', '#cf8760')
NAIL = ('#ffc4c4', '#ffe6e2', '#f7a3ab', '#dd8590')
HORN = ('#f8dfb8', '#fff1d8', '#e9c594', '#bd8d5c')
OLD = ('#a9a0ec', '#cdc7fa', '#8a80d6', '#6a60b4')  # last summer's polish
S = (1000, 1000)
TOES = [(-292, 420, 128), (-68, 446, 86), (102, 420, 80), (256, 368, 72), (388, 290, 61)]


def nailbox(x, t, h):
    return (x, t - h * 0.86, h * 0.68, h * 0.7)


def nailpath(x, t, h):
    x, y, a, b = nailbox(x, t, h)
    return f'M{x - a:.0f} {y + b * 0.7:.0f}V{y - b * 0.2:.0f}C{x - a:.0f} {y - b * 1.3:.0f} {x + a:.0f} {y - b * 1.3:.0f} {x + a:.0f} {y - b * 0.2:.0f}V{y + b * 0.7:.0f}Q{x:.0f} {y + b * 1.3:.0f} {x - a:.0f} {y + b * 0.7:.0f}Z'


# The skin between two toes, from the big one on.
WEBS = ''.join(f'L{x + h * 0.82:.0f} {y}Q{(x + h * 0.82 + u - k * 0.82) / 2:.0f} {y - 22} {u - k * 0.82:.0f} {y}'
               for (x, _, h), (u, _, k), y in zip(TOES, TOES[1:], (196, 208, 176, 118)))
# A slim ankle, the hollow of the inner side, and the ball of the big toe; the outer side is round.
BODY = (f'M-236-500C-238-400-246-310-266-220C-292-110-392-50-420 90Q-430 170-397 230{WEBS}'
        'L438 130Q452 90 440 40C420-70 352-140 292-240C250-310 214-390 208-500Z')


def foot(d):
    """Toes down. TOES holds the x, the tip and the half width of each."""
    g = gradient(d, [(0, SKIN[1]), (0.4, SKIN[0]), (0.7, SKIN[0]), (1, SKIN[2])], (-430, 0, 470, 0))
    # Each has a neck and a round tip, so that they stand apart.
    toes = []
    for x, t, h in TOES:
        top, neck = f'{t - h * 1.6 - 130:.0f}', f'{t - h * 1.95:.0f}'
        toes.append(f'M{x - h * 0.82:.0f} {top}V{neck}C{x - h * 0.84:.0f} {t - h * 1.5:.0f} {x - h:.0f} {t - h * 1.35:.0f} {x - h:.0f} {t - h * 0.9:.0f}'
                    f'C{x - h:.0f} {t + h * 0.3:.0f} {x + h:.0f} {t + h * 0.3:.0f} {x + h:.0f} {t - h * 0.9:.0f}'
                    f'C{x + h:.0f} {t - h * 1.35:.0f} {x + h * 0.84:.0f} {t - h * 1.5:.0f} {x + h * 0.82:.0f} {neck}V{top}Z')
    d.line(BODY, SKIN[3], 12)
    for p in toes:
        d.line(p, SKIN[3], 12)
    for p in toes:
        d.fill(p, g)
    d.fill(BODY, g)
    for x, t, h in TOES:
        glow(d, x, t - h * 0.85, h * 0.9, '#ff9d8a', 0.5)
        d.line(f'M{x - h * 0.4:.0f} {t - h * 2.0:.0f}q{h * 0.4:.0f} -14 {h * 0.8:.0f} 0M{x - h * 0.28:.0f} {t - h * 2.0 - 22:.0f}q{h * 0.28:.0f} -10 {h * 0.56:.0f} 0',
                SKIN[2], 6)
        a = h * 0.68
        d.piece(nailpath(x, t, h), NAIL, round(x - a), round(x + a), 7)
        _, y, a, b = nailbox(x, t, h)
        d.fill(f'M{x - a:.0f} {y + b * 0.5:.0f}Q{x} {y + b * 1.02:.0f} {x + a:.0f} {y + b * 0.5:.0f}V{y + b * 0.7:.0f}Q{x} {y + b * 1.3:.0f} {x - a:.0f} {y + b * 0.7:.0f}Z',
                '#fff8f2')
        d.fill(spot(x, y - b * 0.74, a * 0.42, b * 0.2), '#ffeeea')
    # The instep is high in the middle, and the ankle bones stand out on both sides.
    d.line('M-220-470C-222-380-230-300-248-212C-274-100-370-40-398 92', SKIN[2], 36, 0.28)
    d.line('M188-470C196-390 232-310 272-232C330-136 400-60 418 40', SKIN[2], 44, 0.4)
    glow(d, -20, -210, 250, SKIN[1], 0.8)
    for x, y in ((-186, -396), (158, -366)):
        glow(d, x, y, 54, SKIN[1], 0.9)
        d.line(f'M{x - 36} {y + 30}Q{x} {y + 64} {x + 36} {y + 30}', SKIN[3], 7, 0.45)
    d.line('M-80-250Q-170-90-262 90M-20-250Q-50-60-66 130M40-240Q82-60 100 110M90-240Q190-80 244 70', SKIN[1], 20, 0.6)
    d.line('M-146 40Q-156 90-160 140M22 50Q22 100 20 150M156 20Q172 70 178 120', SKIN[2], 12, 0.5)


def gloss(d):
    for x, t, h in TOES:
        _, y, a, b = nailbox(x, t, h)
        d.piece(nailpath(x, t, h), ('#ff7f96', '#ffb3c0', '#ee5c7c', '#cf4a68'), round(x - a), round(x + a), 7)
        d.gleam(f'M{x - a * 0.62:.0f} {y + b * 0.4:.0f}Q{x - a * 0.72:.0f} {y - b * 0.45:.0f} {x - a * 0.25:.0f} {y - b * 0.66:.0f}',
                round(h * 0.12), 0.85)
        d.fill(glint(x + a * 0.3, y + b * 0.15, h * 0.3), '#ffffff')


def anklet(d):
    d.line('M-240-440Q-14-320 212-440', GREEN[2], 12)
    for i in range(7):
        t = i / 6
        daisy(d, -234 + 440 * t, -436 + 236 * t * (1 - t), 46 if i % 2 == 0 else 34,
                *(('#ffffff', '#e3c9b5') if i % 2 == 0 else ('#ff8fa8', '#e0607f')))


def plaster(d):
    d.piece(box(0, 0, 390, 140, 62), TEAL, -195, 195, 8)
    slab(d, 0, 0, 140, 116, 20, WHITE, 0).fill(heart(0, 2, 38), CORAL[0])
    for s in (-1, 1):
        for x, y in ((105, -28), (105, 28), (130, 0), (155, -28), (155, 28)):
            d.fill(spot(s * x, y, 7), '#ffffff', 0.75)
    d.gleam('M-170-36Q-156-56-120-56', 6, 0.6)


def save(n, f, s=S):
    d = Drawing(*s)
    f(d)
    d.save(n)


save('foot', foot)
save('gloss', gloss)
save('anklet', anklet)
save('plaster', plaster, (400, 150))


def icon(d):
    foot(d)
    gloss(d)
    d.group('translate(-40 -90) rotate(-14)', plaster)
    slab(d, -14, -470, 520, 90, 40, YELLOW, 10)
    d.group('translate(0 30)', anklet)


save('icon', icon, (1000, 1050))


def leg(d):
    """Its lower edge lies under the foot's upper one."""
    g = gradient(d, [(0, SKIN[1]), (0.4, SKIN[0]), (0.7, SKIN[0]), (1, SKIN[2])], (-430, 0, 470, 0))
    d.line('M-236 495V300M208 495V300', SKIN[3], 12)
    d.fill('M-236 500V300H208V500Z', g)
    d.fill('M-236 430Q-14 486 208 430V380H-236Z', SKIN[2], 0.6)
    d.piece('M-260 300L-290-500H262L232 300Z', YELLOW, -290, 262, 10)
    for x in range(-200, 180, 93):
        d.line(f'M{x * 1.1:.0f} -500L{x} 300', '#ffffff', 24, 0.4)
    d.piece('M-250 270Q-14 306 222 270Q260 270 260 330T222 405Q-14 446-250 405Q-288 390-288 330T-250 270Z', CREAM, -288,
            260, 10)


save('leg', leg)


def mud(d):
    for x, y, r in ((-270, 60, 105), (40, 90, 90), (270, 60, 85), (-90, -110, 80), (150, -120, 60), (-280, 220, 60),
            (-60, 260, 48), (110, 245, 42), (260, 215, 38), (385, 150, 30)):
        d.fill(blob(x, y, r, r * 0.75, 12), '#b07f4a', 0.85)
        d.fill(blob(x - 5, y - 4, r * 0.55, r * 0.4), '#96683a', 0.6)
        for _ in range(2):
            d.fill(spot(x + between(-r, r) * 0.8, y + between(-r, r), between(6, 12)), '#b07f4a', 0.8)


save('mud', mud)


def lather(d):
    p = [(x + between(-14, 14), y + between(-14, 14)) for y in range(-150, 200, 78)
            for x in range(-350, 400, 78) if -300 - (y + 150) * 0.6 < x < 250 + (y + 150) * 0.6]
    foam(d, p + [(x + between(-30, 30), t - h * 1.9) for x, t, h in TOES for _ in (0, 1)], 46, 64)


save('foam', lather)


def dull(d):
    """Pale nails, with what is left of their old polish."""
    for x, t, h in TOES:
        _, y, a, b = nailbox(x, t, h)
        d.piece(nailpath(x, t, h), HORN, round(x - a), round(x + a), 8)
        d.fill(f'M{x - a * 0.86:.0f} {y - b * 0.1:.0f}C{x - a * 0.86:.0f} {y - b * 1.08:.0f} {x + a * 0.86:.0f} {y - b * 1.08:.0f} {x + a * 0.86:.0f} {y - b * 0.1:.0f}'
               f'L{x + a * 0.56:.0f} {y + b * 0.3:.0f}L{x + a * 0.3:.0f} {y - b * 0.02:.0f}L{x - a * 0.02:.0f} {y + b * 0.42:.0f}L{x - a * 0.4:.0f} {y + b * 0.08:.0f}L{x - a * 0.62:.0f} {y + b * 0.34:.0f}Z', OLD[0])
        d.gleam(f'M{x - a * 0.52:.0f} {y - b * 0.2:.0f}Q{x - a * 0.46:.0f} {y - b * 0.6:.0f} {x - a * 0.1:.0f} {y - b * 0.66:.0f}', round(h * 0.1), 0.7)


save('stains', dull)


def dirt(d):
    """Earth along the edge of each nail."""
    for x, t, h in TOES:
        _, y, a, b = nailbox(x, t, h)
        for k in (-3, 3, -2, 2, -1, 1, 0):
            d.fill(blob(x + a * k * 0.27, y + b * (0.72 - 0.04 * k * k), h * between(0.17, 0.25), n=8), '#b07f4a')
        for k in (-2, -1, 0.3, 1.8):
            d.fill(blob(x + a * k * 0.3, y + b * between(0.55, 0.75), h * 0.09, n=6), '#96683a')
        for k in (-1.2, 0.4, 1.3):
            d.fill(spot(x + a * k * 0.4, y + b * between(-0.35, 0.15), h * between(0.04, 0.07)), '#b07f4a')


save('dirt', dirt)


def cream(d):
    for x, t, h in TOES:
        _, y, a, b = nailbox(x, t, h)
        d.piece(blob(x, y, a * 1.17, b * 1.17, 12, 0.06), ('#7fdcf0', '#c9f5fc', '#52bfe0', '#3a9cc4'), round(x - a),
                round(x + a), 5)
        d.gleam(f'M{x - a * 0.6:.0f} {y:.0f}Q{x - a * 0.55:.0f} {y - b * 0.6:.0f} {x:.0f} {y - b * 0.66:.0f}', 9, 0.9)


save('ointment', cream)


def hair(d):
    """A little fluff."""
    for x, y in ((-90, -290), (70, -300), (-160, -170), (0, -190), (150, -160), (-250, -50), (-90, -70), (80, -60),
                 (250, -40), (-180, 60), (0, 50), (190, 60)):
        for dx, dy, length in ((-17, 4, 34), (0, -8, 50), (17, 2, 38)):
            d.line(f'M{x + dx} {y + dy - 18}q{-length * 0.34:.0f} {length * 0.5:.0f} {length * 0.2:.0f} {length}', '#8f6440', 5)


save('hair', hair)


def red(d):
    """Skin that is a little warm from the razor."""
    for x, y, r in ((-250, 10, 125), (220, 10, 135), (90, -250, 115), (-130, -270, 100), (0, 70, 100)):
        glow(d, x, y, r, '#ff6f8a', 0.8)
        for k in (-1, 0, 1):
            d.line(f'M{x + k * 30 + 8} {y - 18}l-16 36', '#ffe2dc', 8, 0.9)


save('rash', red)


def graze(d):
    glow(d, 0, 0, 95, '#ff8a80', 0.6)
    d.line('M-50-14L28-36M-46 14L50-12M-32 38L46 16', '#e8605c', 9)


save('graze', graze, (200, 200))


def piece(d):
    # Ragged, or it would look like a tooth.
    d.piece('M-68-50Q0-12 68-50L67-2Q62 36 40 40L22 32L4 50L-20 42L-34 50Q-62 38-67-2Z', HORN, -70, 70, 7)
    d.line('M-44-16Q0 10 44-16', HORN[2], 5)


save('nail-piece', piece, (160, 140))


def can(d):
    slab(d, 0, -178, 56, 60, 12, WHITE).fill(spot(0, -190, 9), '#4b5168')
    d.piece('M-84-100Q-80-160 0-160T84-100Z', STEEL, -84, 84)
    slab(d, 0, 60, 176, 330, 26, BLUE, 7)
    slab(d, 0, 60, 176, 170, 2, WHITE, 0)
    for x, y, r in ((-18, 76, 34), (30, 40, 24), (34, 98, 16), (-26, 18, 13)):
        d.fill(spot(x, y, r), BLUE[1])
        d.line(spot(x, y, r), BLUE[2], 5)
        d.fill(spot(x - r * 0.3, y - r * 0.3, r * 0.22), '#ffffff')
    d.gleam('M-62-76V196', 10, 0.5)


save('foam-can', can, (200, 460))


def clipper(o):

    def f(d):
        for s in (-1, 1):

            def half(d):
                d.piece('M0-60C30-10 70 20 78 110Q84 200 56 226Q24 236 24 200C30 120 20 50-22-30Z', CORAL, 0, 84)
                d.gleam('M52 70Q64 130 56 190', 8, 0.5)
                d.piece('M24-40C20-90 0-110 0-130V-214C-50-196-72-130-50-80Q-30-40 14 0Z', STEEL, -70, 24)
                d.gleam('M-16-186Q-46-150-42-108', 6, 0.9)
            d.group(f'scale({s} 1) rotate({-o} 0 -56)', half)
        d.piece(spot(0, -56, 20), YELLOW, -20, 20, 6)
    return f


save('clipper-open', clipper(13), (300, 480))
save('clipper-shut', clipper(0), (300, 480))


def knife(d):
    d.piece('M-14 0V-110C-50-140-44-200 8-236C34-190 34-140 14-110V0Z', STEEL, -40, 30)
    d.gleam('M-18-146Q-24-180-2-208', 6, 0.9)
    d.grip(-20, 236, 40, ORANGE)


ORANGE = ('#ff9d4d', '#ffc48f', '#ec7f2b', '#b3591a')
save('nail-knife', knife, (150, 490))


def bud(d):
    slab(d, 0, 0, 34, 330, 12, PINK, 7)
    d.piece('M0-236C56-236 58-150 18-112H-18C-58-150-56-236 0-236Z', ('#7fdcf0', '#c9f5fc', '#52bfe0', '#3a9cc4'), -46,
            46)
    d.gleam('M-24-176Q-26-208-6-216', 8, 0.9)
    d.piece('M0 236C56 236 58 150 18 112H-18C-58 150-56 236 0 236Z', WHITE, -46, 46)
    d.line('M-30 170Q0 190 32 160M-28 200Q0 216 30 192', WHITE[2], 4)


save('cotton-bud', bud, (150, 490))


def razor(d):
    d.piece('M-60-140H60Q24-100 22-50H-22Q-24-100-60-140Z', PINK, -50, 50).grip(-60, 226, 40, PINK)
    slab(d, 0, -176, 216, 100, 24, PINK, 7)
    slab(d, 0, -172, 180, 56, 8, STEEL, 4).line('M-84-184H84M-84-162H84', STEEL[3], 5).line('M-80-213H80', TEAL[1], 9)


save('razor', razor, (240, 470))


def towel(d):
    T = ('#b57fdc', '#c79ae8', '#9a63c4')
    d.fill(box(6, 14, 1060, 1230, 70), '#000000', 0.16)
    d.fill(box(0, 0, 1060, 1230, 70), T[2])
    d.fill(box(0, -8, 1052, 1206, 66), T[0])
    for y in range(-560, 440, 46):
        d.line(''.join((f'M{x + (23 if y // 46 % 2 else 0)} {y}q8 10 16 0' for x in range(-490, 470, 46))), T[1], 5)
    d.fill('M-526 490H526V514H-526ZM-526 530H526V540H-526Z', '#fbeeff', 0.8)


save('towel', towel, (1100, 1280))


def bowl(d):
    d.piece(spot(0, 0, 180), WOOD, -180, 180)
    d.fill(spot(0, 0, 152), WOOD[2])
    d.fill(spot(3, 5, 142), '#9fe0ea')
    daisy(d, -40, -34, 68, '#ff9fb5', '#e0708f', n=5)
    daisy(d, 58, 36, 56, n=5)
    daisy(d, -42, 76, 38, '#ffd76e', '#e0a93e', '#ff8a73', 5)


save('flower-bowl', bowl, (380, 380))


def stones(d):
    G = ('#7d8794', '#a9b2bd', '#626b79', '#4b525e')
    for x, y, a, b in ((-50, 60, 110, 84), (70, -30, 92, 74), (-60, -84, 66, 52)):
        d.piece(blob(x, y, a, b, 8, 0.07), G, x - a, x + a, 5)
        d.gleam(f'M{x - a * 0.6:.0f} {y - b * 0.2:.0f}q10 {-b * 0.4:.0f} {a * 0.45:.0f} {-b * 0.45:.0f}', 7, 0.35)
    daisy(d, 84, 84, 64, n=5)


save('stones', stones, (360, 340))
