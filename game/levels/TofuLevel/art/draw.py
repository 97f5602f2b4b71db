#!/usr/bin/env python3
"""Draws the tofu level's pictures beside this file. 100 of their units are one of the world."""
import random
from math import cos, hypot, pi, radians, sin
from pathlib import Path

# Light, plain, shade, edge.
WOOD = "#f7d49c", "#e8b571", "#cd9150", "#9c6434"
REDWOOD = "#ec9a6a", "#d2744a", "#b05a38", "#7f3d26"
STONE = "#dfe3e8", "#b9c0cb", "#939cad", "#666f84"
STEEL = "#fbfdff", "#d5e0ea", "#a2b3c5", "#71859c"
MUSLIN = "#fffdf6", "#f6eedb", "#e0d1b2", "#b9a37c"
TOFU = "#ffffff", "#fff8e6", "#eedcb8", "#cdb283"
MASH = "#fff7d6", "#f9e7ab", "#e8cb7e", "#cfa955"
DRY = "#fbe3a0", "#e9bc62", "#cf9a3e", "#a8742a"
SOAKED = "#fffbd9", "#fbe58c", "#ecc75a", "#c79c36"
GLAZE = "#6f8fd6", "#3f5ba6", "#2c4181", "#1d2b5c"
SAUCE = "#eea04a", "#b8561f", "#8c3712", "#66250c"
GLAZED = (TOFU, ("#ffffff", "#fde9bd", "#f0c987", "#cf9c55"), ("#fff3d6", "#f7c877", "#e5a24a", "#b9742c"),
          ("#ffe2ad", "#e89b45", "#cc762b", "#9a4f1a"))
GREEN = "#c4ee8e", "#7cc850", "#4fa23c", "#33772d"
BAMBOO = "#dbe996", "#b4cd66", "#8aab48", "#5f8031"
INDIGO = "#4f6fc0"
BOWL, POT, POT_ABOVE = (-402, -176, 804, 572), (-474, -164, 948, 576), (-478, -386, 956, 772)

rnd = random.Random(9)
gradients = []


def save(name, box, *parts, coat=""):
    def flat(part):
        return [part] if isinstance(part, str) else [line for one in part for line in flat(one)]
    if len(box) == 2:
        box = (-box[0] // 2, -box[1] // 2, *box)
    head = f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{" ".join(map(str, box))}"{coat}>'
    body = flat(parts)
    used = [g for i, g in enumerate(gradients) if any(f"#g{i})" in line for line in body)]
    Path(__file__).with_name(name + ".svg").write_text("\n".join([head, *used, *body, "</svg>\n"]))


def fade(*colors, down=False):
    stops = "\n".join(f'<stop offset="{i / (len(colors) - 1):.2f}" stop-color="{c}"/>' for i, c in enumerate(colors))
    way = 'x2="30%" y2="100%"' if down else 'x2="100%" y2="0%"'
    gradients.append(f'<linearGradient id="g{len(gradients)}" x1="0%" y1="0%" {way}>\n{stops}\n</linearGradient>')
    return f"url(#g{len(gradients) - 1})"


def look(fill, edge, width, alpha):
    stroke = f' stroke="{edge}" stroke-width="{width:.0f}" stroke-linejoin="round" stroke-linecap="round"'
    return f'fill="{fill}"' + (stroke if edge else "") + (f' opacity="{alpha}"' if alpha < 1 else "")


def path(d, fill, edge=None, width=5, alpha=1):
    return f'<path d="{d}" {look(fill, edge, width, alpha)}/>'


def line(d, color, width, alpha=1):
    return path(d, "none", color, width, alpha)


def oval(x, y, rx, ry, fill, edge=None, width=5, alpha=1, turn=0):
    turned = f' transform="rotate({turn:.0f} {x:.0f} {y:.0f})"' if turn else ""
    return f'<ellipse cx="{x:.0f}" cy="{y:.0f}" rx="{rx:.1f}" ry="{ry:.1f}" {look(fill, edge, width, alpha)}{turned}/>'


def rect(x, y, w, h, r, fill, edge=None, width=5, alpha=1):
    return f'<rect x="{x:.0f}" y="{y:.0f}" width="{w:.0f}" height="{h:.0f}" rx="{r}" {look(fill, edge, width, alpha)}/>'


def moved(transform, *parts):
    return [f'<g transform="{transform}">', parts, "</g>"]


def through(points):
    return "M" + " ".join(f"{x:.0f} {y:.0f}" for x, y in points)


def blob(x, y, rx, ry, wobble=0.08, corners=12):
    """A closed, uneven round."""
    sizes = [1 + rnd.uniform(-wobble, wobble) for _ in range(corners)]
    p = [(x + rx * s * cos(2 * pi * i / corners), y + ry * s * sin(2 * pi * i / corners)) for i, s in enumerate(sizes)]
    mid = [((a[0] + b[0]) / 2, (a[1] + b[1]) / 2) for a, b in zip(p, p[1:] + p[:1])]
    return through(mid[-1:]) + "".join(f"Q{a[0]:.0f} {a[1]:.0f} {m[0]:.0f} {m[1]:.0f}" for a, m in zip(p, mid)) + "Z"


def rod(d, tone, width):
    shine = moved(f"translate({-width / 6:.0f} {-width / 6:.0f})", line(d, tone[0], width / 3.5))
    return [line(d, tone[3], width + 9), line(d, tone[1], width), shine]


def drum(y, height, rx, ry, tone):
    """A cylinder whose top lies at y."""
    side = f"M{-rx} {y}v{height}a{rx} {ry} 0 0 0 {2 * rx} 0v{-height}Z"
    return [path(side, fade(tone[1], tone[0], tone[1], tone[2], tone[2]), tone[3]),
            oval(0, y, rx, ry, fade(tone[0], tone[1], down=True), tone[3])]


def spread(count, rx, ry, x=0, y=0):
    """Even but unruly places in an oval, the farthest first."""
    places = []
    for i in range(count):
        far, angle = ((i + 0.5) / count) ** 0.5, i * 2.39996 + rnd.uniform(-0.09, 0.09)
        places.append((x + rx * far * cos(angle), y + ry * far * sin(angle)))
    return sorted(places, key=lambda place: place[1])


def specks(count, rx, ry, x, y, color, size=5, alpha=0.5):
    return [oval(px + rnd.uniform(-9, 9), py + rnd.uniform(-6, 6), size * rnd.uniform(0.6, 1.3), size * 0.65, color,
                 alpha=alpha) for px, py in spread(count, rx, ry, x, y)]


def shadow(x, y, rx, ry):
    return [oval(x, y, rx * s, ry * s, "#2a1c20", alpha=0.1) for s in (1, 0.93)]


# ---- Beans

def bean(x, y, size, tone):
    turn = rnd.uniform(-50, 50)
    parts = [oval(x, y, size, size * 0.8, tone[2], tone[3], 2.5, turn=turn),
             oval(x - size * 0.1, y - size * 0.13, size * 0.83, size * 0.62, tone[1], turn=turn),
             oval(x - size * 0.33, y - size * 0.35, size * 0.3, size * 0.17, tone[0], turn=-25)]
    if rnd.random() < 0.4:
        parts.append(oval(x + size * 0.25, y + size * 0.15, size * 0.24, size * 0.09, tone[3], turn=turn))
    return parts


def heap(count, rx, ry, y, size, tone, rise=0):
    beans = [bean(px, py - rise * (1 - hypot(px / rx, (py - y) / ry) ** 2), size, tone)
             for px, py in spread(count, rx, ry, 0, y)]
    return [oval(0, y + 4, rx + size * 0.2, ry + size * 0.2, tone[3]), beans]


def beans():
    save("beans-dry", BOWL, heap(120, 255, 88, 62, 21, DRY, 26))
    water = [oval(0, 36, 346, 132, "#b5ecff", "#ffffff", 6, 0.4), line("M-270 0Q-200-56-90-70", "#ffffff", 12, 0.7),
             [oval(70, 30, r, r * 0.36, "none", "#ffffff", 4, 0.55) for r in (70, 130, 200)]]
    save("water", BOWL, water)
    drops = [oval(x, y, 9, 7, "#ffffff", alpha=0.85) for x, y in spread(12, 280, 90, 0, -10)]
    save("beans-soaked", BOWL, oval(0, 30, 352, 134, "#bfe7f2"), heap(112, 312, 122, 22, 33, SOAKED, 80), drops)
    save("beans-heap", BOWL, heap(76, 305, 118, 22, 38, DRY, 90))
    for left, (count, rx, ry, y, rise) in {3: (52, 295, 112, 26, 95), 2: (34, 255, 88, 60, 45),
                                           1: (15, 165, 52, 88, 20)}.items():
        save(f"beans-left-{left}", BOWL, heap(count, rx, ry, y, 46, SOAKED, rise))
    save("beans-left-0", BOWL, oval(0, 118, 130, 36, "#ffffff", alpha=0.45))
    save("spoonful", (200, 200), heap(11, 56, 62, 0, 25, SOAKED))


def garden():
    def pod(x, y, turn, scale=1):
        shell = "M0 0C34 14 40 44 32 62C46 84 42 108 30 122C40 150 26 180-6 196C-26 170-34 150-24 122" \
                "C-38 104-36 80-24 62C-34 40-26 14 0 0Z"
        return moved(f"translate({x} {y}) rotate({turn}) scale({scale})", path(shell, fade(*SOAKED[1:3]), DRY[3]),
                     [oval(0, by, 17, 21, SOAKED[0], alpha=0.8) for by in (38, 92, 146)])

    def leaf(x, y, turn, scale):
        return moved(f"translate({x} {y}) rotate({turn}) scale({scale})",
                     path("M0 0C-70-30-64-120 0-170C64-120 70-30 0 0Z", fade(*GREEN[1:3]), GREEN[3], 4),
                     line("M0-10V-135M0-45l-28-26M0-45l28-26M0-85l-20-20M0-85l20-20", GREEN[0], 4, 0.7))
    tips = [(0, -250, 0), (-110, -110, -48), (110, -60, 50), (-115, 110, -66), (120, 160, 68)]
    save("soy-plant", (620, 920), shadow(10, 420, 190, 36), path(blob(0, 405, 150, 40), "#8a5c3c", "#6b4429"),
         rod("M0 400C-16 200 16 0 0-250", GREEN, 20),
         [[rod(f"M0 {y + 100}Q{x * 0.4} {y + 70} {x} {y}", GREEN, 10),
           [leaf(x, y, turn + side, 0.85 if side else 1) for side in (-62, 62, 0)]] for x, y, turn in tips],
         pod(30, -170, -22, 0.75), pod(20, 190, -26, 0.75), pod(-16, 220, 22, 0.7))
    save("pods", (240, 220), pod(-6, -100, 24), pod(6, -100, -20))


# ---- The blender: a stone mill with a glass jar

def mill():
    legs = [rod(f"M{x} 170L{x * 1.12:.0f} {y}", REDWOOD, 58) for x, y in ((-170, 320), (170, 320), (-300, 410), (300, 410))]
    save("stand", (900, 1000), shadow(10, 385, 430, 105), legs, drum(120, 44, 405, 135, REDWOOD),
         [oval(0, 120, r, r / 3, "none", REDWOOD[2], 4, 0.5) for r in (330, 240, 140)])
    spout = "M-82 128L-56 236Q0 256 56 236L82 128"
    save("mill-body", (-380, -120, 760, 400), drum(20, 92, 370, 130, STONE), specks(46, 330, 30, 0, 168, STONE[3]),
         path("M-82 140L-56 256Q0 282 56 256L82 140Z", STONE[2], STONE[3]), path(spout, STONE[0], STONE[3]),
         oval(0, 22, 332, 106, STONE[2], STONE[3], 4), path("M-50 116L-32 240Q0 250 32 240L50 116Z", STONE[2]),
         drum(-8, 24, 250, 80, STONE),
         [line(through([(40 * cos(a), 13 * sin(a) - 8), (235 * cos(a + 0.4), 74 * sin(a + 0.4) - 8)]), STONE[2], 5)
          for a in (i * pi / 9 for i in range(18))], drum(-36, 28, 24, 9, REDWOOD))
    grooves = [line(through([(243 * cos(a), 84 * sin(a) - 150), (243 * cos(a + 0.13), 84 * sin(a + 0.13) - 22)]),
                    STONE[3], 5, 0.3) for a in (0.25 + i * 0.21 for i in range(13))]
    jar = "M-178-402C-178-290-130-230-104-172a104 34 0 0 0 208 0C130-230 178-290 178-402Z"
    save("mill-top", (-255, -465, 510, 550), drum(-170, 164, 246, 84, STONE), grooves,
         specks(26, 220, 68, 0, -170, STONE[3], alpha=0.35), oval(0, -172, 122, 42, INDIGO, GLAZE[3]),
         oval(0, -174, 100, 31, STONE[3]), path(jar, "#d8f3ff", alpha=0.6), line(jar[:-1], "#6fb4d6", 7),
         oval(0, -402, 178, 54, "#f0fbff", "#6fb4d6", 8), oval(0, -400, 158, 41, "#c5e8f8"),
         line("M-142-330Q-128-268-100-222", "#ffffff", 14, 0.85))

    def crank(x1, y1, x2, y2):
        return [rod(through([(x1, y1), (x2, y2)]), WOOD, 44), rod(through([(x2, y2 - 6), (x2, y2 - 150)]), REDWOOD, 54),
                oval(x2, y2 - 168, 42, 36, fade(*REDWOOD[:3], down=True), REDWOOD[3])]
    for i in range(6):
        a = radians(15 + 60 * i)
        save(f"crank-{i + 1}", (-450, -450, 900, 540), crank(232 * cos(a), 80 * sin(a) - 95, 385 * cos(a), 130 * sin(a) - 95))
    save("crank", (250, 270), crank(-85, 84, 68, 97))
    for i, (count, size, top) in enumerate([(30, 27, -335), (34, 20, -295), (40, 13, -255), (30, 8, -215)]):
        rows = [(rnd.uniform(-1, 1), top + (-178 - top) * k / count) for k in range(count)]
        half = lambda y: 84 + (-178 - y) * 0.33
        mass = f"M{-half(top):.0f} {top}Q0 {top - 36} {half(top):.0f} {top}L90-172Q0-132-90-172Z"
        save(f"jar-beans-{i + 1}", (-255, -465, 510, 550), path(mass, SOAKED[2] if i < 2 else MASH[1]),
             [bean(half(y) * sin(k * 2.4) * 0.9, y, size, SOAKED) for k, (_, y) in enumerate(rows)])
    for i in (0, 1):
        ring = "M-300-12C-370 70-170 128-44 126L-28 242Q0 252 28 242L44 126C170 128 370 70 300-12" \
               "L250-4C250 110-250 110-250-4Z"
        runs = [rod(through([(246 * cos(a), 82 * sin(a) - 4), (248 * cos(a), 82 * sin(a) + 14 + 12 * ((k + i) % 2))]),
                    MASH[:1] + MASH[:1] + MASH[1:3], 20) for k, a in enumerate(0.3 + n * 0.255 for n in range(11))]
        save(f"churn-{i + 1}", (-380, -120, 760, 400), path(ring, MASH[1], MASH[2], 4), runs,
             specks(6, 14, 50, 0, 185, "#ffffff", 8, 0.9))
    save("steel-bowl", (500, 330),
         path("M-226-60C-220 70-130 132 0 132S220 70 226-60Z", fade(STEEL[1], STEEL[0], STEEL[1], STEEL[2]), STEEL[3]),
         oval(0, -62, 236, 86, STEEL[0], STEEL[3]), oval(0, -62, 214, 70, fade(STEEL[3], STEEL[2], STEEL[1])),
         line("M-176 24Q-156 68-112 90", "#ffffff", 12, 0.8))
    for i, (rx, ry, y) in enumerate([(125, 32, -25), (172, 49, -42), (205, 64, -57)]):
        save(f"steel-mash-{i + 1}", (500, 330), oval(0, y, rx, ry, fade(*MASH[:2], down=True), MASH[2], 4),
             specks(10 + 8 * i, rx * 0.8, ry * 0.65, 0, y, MASH[2], 7, 0.8))


# ---- Streams, which hang from their upper middle

def streams():
    coat = ' data-food="#f7cf72 #fcebc4 #e3ae4c"'
    for i, s in enumerate((1, -1)):
        d = f"M-6 8C-36 40-30 120{-24 + 7 * s} 200S-26 320-30 372Q0 392 30 372C22 320 {20 + 7 * s} 260 {20 + 5 * s} 190" \
            "S22 70 46 22Q24-4-6 8Z"
        drops = [oval(x * s, y, r, r * 1.2, "#fcebc4", "#e3ae4c", 3) for x, y, r in ((-62, 335, 10), (56, 318, 8), (78, 356, 7))]
        save(f"pour-{i + 1}", (-100, 0, 200, 400), oval(0, 374, 66 + 10 * s, 20, "none", "#fcebc4", 7),
             path(d, "#f7cf72", "#e3ae4c", 4), line(f"M-8 {90 + 30 * s}q-3 50 2 110", "#fcebc4", 9), drops, coat=coat)
    for i in range(3):
        jets = [[rod(f"M{x} {8 - abs(x) * 0.25:.0f}V{40 + 34 * ((i + k) % 3)}", TOFU, 14),
                 [path(f"M{x} {y}q20 36 0 40q-20-4 0-40Z", TOFU[0], TOFU[3], 3)
                  for y in range(70 + 34 * ((i + k) % 3), 250, 85)]] for k, x in enumerate((-85, 85))]
        save(f"drip-{i + 1}", (-150, -30, 300, 360), oval(0, 295, 60 + 34 * i, 14 + 8 * i, "none", TOFU[2], 5), jets,
             rod(f"M0 0Q{8 * (i - 1)} 150 0 290", TOFU, 24))


# ---- Cloth and sack

def straining():
    skirt = "M-385 0Q-440 90-425 205Q-350 170-290 215Q-200 215-130 262Q-60 262 0 330Q60 262 130 262" \
            "Q200 215 290 215Q350 170 425 205Q440 90 385 0Z"
    hem = "M-418 172Q-346 142-282 188Q-196 190-124 236Q-56 238 0 292Q56 238 124 236Q196 190 282 188Q346 142 418 172"
    folds = [line(f"M{330 * cos(a):.0f} {138 * sin(a):.0f}Q{250 * cos(a):.0f} {105 * sin(a) + 44:.0f} "
                  f"{110 * cos(a):.0f} {36 * sin(a) + 70:.0f}", MUSLIN[3], 5, 0.4) for a in (pi + k * pi / 9 for k in range(10))]
    save("cloth", (920, 700), path(skirt, fade(*MUSLIN[:3]), MUSLIN[3]), line(hem, INDIGO, 12),
         [line(f"M{x} {150 - abs(x) ** 2 / 1150:.0f}l{x / 16:.0f} 62", MUSLIN[2], 7) for x in range(-350, 351, 100)],
         oval(0, 0, 388, 172, MUSLIN[0], MUSLIN[3]), oval(0, 0, 348, 143, fade(MUSLIN[3], MUSLIN[2], MUSLIN[1], down=True)),
         folds)
    save("mash", (920, 700), path(blob(0, 26, 325, 118, 0.03, 18), fade(*MASH[:2], MASH[1], down=True), MASH[3], 4),
         specks(80, 280, 92, 0, 26, MASH[2], 9, 0.8), specks(30, 260, 84, 0, 20, "#ffffff", 9, 0.8))

    def pole(x1, y1, x2, y2, joints):
        at = lambda t: (x1 + (x2 - x1) * t, y1 + (y2 - y1) * t)
        size = (8, 29) if y1 == y2 else (29, 8)
        return [rod(through([at(0), at(1)]), BAMBOO, 44),
                [oval(*at((k + 0.5) / joints), *size, BAMBOO[2], BAMBOO[3], 3) for k in range(joints)]]
    save("frame", (1100, 1100), [[shadow(500 * s, 505, 50, 22), pole(430 * s, -510, 495 * s, 490, 5)] for s in (-1, 1)],
         pole(-505, -450, 505, -450, 5),
         [rod(f"M{434 * s - 28}-478l56 56M{434 * s + 28}-478l-56 56", REDWOOD, 10) for s in (-1, 1)])
    body = "M-44-150C-110-80-270-20-270 130C-270 270-120 320 0 322S270 270 270 130C270-20 110-80 44-150Z"
    save("sack", (580, 720), rod("M-14-150L-8-345H8L14-150", REDWOOD, 10),
         path("M-40-150Q-140-200-130-270Q-70-262-40-232Q0-290 44-232Q80-268 136-262Q130-196 40-150Z", MUSLIN[1], MUSLIN[3]),
         line("M-112-240Q-70-230-40-204Q0-250 42-204Q76-236 116-234", INDIGO, 9),
         path(body, fade(*MUSLIN[:3]), MUSLIN[3], 6),
         path("M-264 160Q-130 120 0 160T264 160C240 276 110 317 0 318S-240 276-264 160Z", MASH[2], alpha=0.55),
         [line(f"M{x / 6:.0f}-130Q{x * 0.8:.0f}-30 {x} {150 - abs(x) / 3:.0f}", MUSLIN[2], 8) for x in (-190, -75, 60, 180)],
         line("M-222 70Q-200 10-150-24", "#ffffff", 16), rod("M-52-158H52M-54-136H54M30-140q50 20 60 66", REDWOOD, 14),
         [path(f"M{x} {y}q16 28 0 32q-16-4 0-32Z", "#ffffff", MUSLIN[3], 3) for x, y in ((-140, 220), (20, 258), (150, 205))])


# ---- Stove and pot

def curds(count, rx, ry, y, size, squash):
    return [[path(blob(px, py, size * s, size * s * squash, 0.24, 8), TOFU[1], TOFU[3], 3),
             oval(px - size * 0.22, py - size * 0.2 * squash, size * 0.45 * s, size * 0.3 * s * squash, TOFU[0])]
            for px, py in spread(count, rx, ry, 0, y) for s in [rnd.uniform(0.75, 1.2)]]


def cooking():
    for name, tone, turn in (("off", ("#ffb3a3", "#f4705e", "#d84f42", "#9e3229"), 0), ("on", GREEN, 90)):
        save(f"knob-{name}", (200, 200), oval(0, 0, 94, 94, "#fff6e9", "#c9b399"),
             oval(0, 0, 76, 76, fade(*tone[:3], down=True), tone[3]),
             moved(f"rotate({turn})", rect(-19, -70, 38, 140, 19, "#fffdf6", tone[3], 4), line("M0-50v30", tone[3], 11)))
    for i in range(3):
        tongues = []
        for k in range(11):
            a = 0.12 + k * (pi - 0.24) / 10
            tongues.append(moved(f"translate({345 * cos(a):.0f} {95 * sin(a) + 10:.0f}) rotate({22 * cos(a):.0f}) "
                                 f"scale(1 {0.75 + 0.22 * ((k + i) % 3):.2f})",
                                 path("M0 10C-52 4-36-56 0-112C36-56 52 4 0 10Z", fade("#ffd24f", "#ff7a3d", down=True)),
                                 path("M0 8C-26 4-18-26 0-56C18-26 26 4 0 8Z", "#fff3b0")))
        save(f"fire-{i + 1}", (860, 260), tongues)
    save("froth", POT, [[oval(x, y, r, r * 0.8, TOFU[1], TOFU[2], 4), oval(x - r / 3, y - r / 3, r / 3, r / 5, "#ffffff")]
                        for x, y in spread(70, 292, 104, 0, 12) for r in [rnd.uniform(20, 42)]])
    save("pot-curds", POT, oval(0, 24, 322, 122, MASH[2]), curds(46, 272, 92, 22, 46, 0.62))
    lumps = curds(78, 276, 276, 0, 38, 0.9)
    save("curds-above", POT_ABOVE, oval(0, 0, 322, 322, fade(MASH[3], MASH[2], MASH[2], down=True)), lumps)

    def spiral(start, turns, reach):
        return through([(reach * t * cos(start + t * turns * 2 * pi), reach * t * sin(start + t * turns * 2 * pi))
                        for t in (0.12 + k * 0.88 / 60 for k in range(61))])
    save("vinegar", (660, 660), path(blob(0, 0, 235, 225, 0.14), "#f0b255", alpha=0.4),
         [[line(spiral(a, 1.1, 270), "#e89b3c", 36, 0.55), line(spiral(a, 1.1, 270), "#d67f26", 12, 0.6)] for a in (0, pi)])
    for i in range(4):
        save(f"whirl-{i + 1}", (660, 660), [[line(spiral(a, 0.7, 300), TOFU[3], 20, 0.45), line(spiral(a + 0.14, 0.7, 300), "#ffffff", 12, 0.9)]
                                            for a in (i * pi / 6 + k * 2 * pi / 3 for k in range(3))])
    lip = "M-128-62A142 142 0 1 1-128 62L-188 12Q-198 0-188-12Z"
    save("lipped-dish", (420, 320), path(lip, fade(*GLAZE[:3], down=True), GLAZE[3], 6),
         moved("scale(0.86)", path(lip, fade("#e3d3bd", "#fffaf0", down=True))))
    save("lipped-vinegar", (420, 320), oval(0, 0, 104, 104, fade("#d67f26", "#f3b556", down=True), "#c06f20", 4),
         line("M-74-24Q-62-66-20-76", "#ffffff", 11, 0.6))
    paddle = "M-17 290V-40C-70-70-66-150-60-236Q-56-286 0-288Q56-286 60-236C66-150 70-70 17-40V290Q0 308-17 290Z"
    save("stick", (150, 620), path(paddle, fade(*REDWOOD[:3]), REDWOOD[3], 6), line("M-34-230V-130", REDWOOD[0], 10),
         rect(-27, 120, 54, 176, 24, fade(*GLAZE[:3]), GLAZE[3]))
    save("stick-in", (460, 760), oval(0, 0, 108, 62, "none", TOFU[3], 6, 0.6), oval(0, 0, 78, 40, TOFU[2]),
         path("M-62 0Q0-26 62 0C60 60 30 90 24 110L40 340H-4L-14 110C-30 86-62 60-62 0Z", fade(*REDWOOD[:3]), REDWOOD[3], 6),
         line("M-62 0Q0-26 62 0", TOFU[0], 14), rod("M14 220L20 340", GLAZE, 52))


# ---- The mould

def mould():
    box = (980, 800)
    inner = "M-272-160H272L322 76H-322Z"
    joints = [rect(s * 345 - 25, y, 50, 44, 4, WOOD[2], WOOD[3], 3) for s in (-1, 1) for y in (126, 214)]
    save("mould", box, shadow(20, 290, 460, 80), [rect(x, 280, 90, 52, 12, WOOD[2], WOOD[3]) for x in (-330, 240)],
         rect(-374, 104, 748, 196, 16, fade(WOOD[1], WOOD[2], down=True), WOOD[3], 6), joints,
         line("M-290 170q140-12 280 0t290-4M-280 222q160 10 300 0t250 4", WOOD[3], 4, 0.3),
         [oval(x, 262, 13, 13, "#6b4225") for x in range(-240, 241, 96)],
         path("M-308-192H308L374 110H-374Z", fade(*WOOD[:2]), WOOD[3], 7), path(inner, WOOD[3]))
    flaps = ["M-272-160Q-150-250 0-330Q150-250 272-160Z", "M-272-160Q-400-120-478 50Q-400 50-322 76Z",
             "M272-160Q400-120 478 50Q400 50 322 76Z", "M-322 76Q-170 150 0 226Q170 150 322 76Z"]
    hems = "M-200-176Q-110-236 0-296Q110-236 200-176M-296-124Q-384-90-440 26M296-124Q384-90 440 26" \
           "M-240 86Q-130 138 0 194Q130 138 240 86"
    save("lining", box, [path(d, fade(*MUSLIN[:2], down=True), MUSLIN[3]) for d in flaps], line(hems, INDIGO, 10),
         path(inner, MUSLIN[2], MUSLIN[3]), path("M-272-160H272L246-30H-246Z", fade(MUSLIN[2], MUSLIN[3], down=True)),
         path("M-246-30H246L276 74H-276Z", fade(MUSLIN[2], MUSLIN[1], down=True)),
         [line(f"M{x}-150q8 60 {-x / 12:.0f} 112", MUSLIN[1], 6, 0.5) for x in range(-200, 201, 80)])
    level = "M-268-128H268L318 74H-318Z"
    save("mould-whey", box, path(level, MASH[1], MASH[2]), curds(22, 230, 66, -24, 40, 0.6))
    rows = [moved(f"translate({(k - 3.5) * (66 + 3.6 * r):.0f} {-124 + r * 42})", curds(1, 26, 14, 0, 46, 0.66))
            for r in range(5) for k in range(8)]
    save("mould-curds", box, path(level, MASH[2], MASH[2]), rows)
    folded = ["M-272-160Q0-196 272-160L0 0Z", "M-272-160Q-130-140 50-50Q-130 50-322 76Z",
              "M272-160Q130-140-50-50Q130 50 322 76Z", "M-322 76Q-190-30 0-96Q190-30 322 76Z"]
    save("lining-folded", box, path(inner, MUSLIN[2]), [path(d, fade(*MUSLIN[:2], down=True), MUSLIN[3]) for d in folded],
         line("M-254 62Q-150-12 0-66Q150-12 254 62", INDIGO, 10))
    save("lid", (680, 340), path("M-320 96H320V130H-320Z", REDWOOD[2], REDWOOD[3], 7),
         path("M-272-140H272L320 96H-320Z", fade(*REDWOOD[:2], down=True), REDWOOD[3], 7),
         line("M-286-68H286M-302 10H302", REDWOOD[2], 5),
         [[line(f"M{190 * s}-108L{220 * s} 62", REDWOOD[3], 46, 0.5), rod(f"M{190 * s}-122L{220 * s} 46", WOOD, 38)]
          for s in (-1, 1)])
    stone = "M-220 70C-240-20-170-130-60-152C40-176 160-130 206-50C250 30 226 120 130 148C30 172-190 170-220 70Z"
    save("rock", (500, 380), oval(10, 140, 215, 40, "#2a1c20", alpha=0.2), path(stone, fade(*STONE[:3], down=True), "#4f576b", 6),
         path("M-192 10C-176-70-110-124-30-134C50-140 130-110 160-56C90 20-80 60-192 10Z", "#ffffff", alpha=0.35),
         specks(26, 180, 110, 0, 10, STONE[3], 8), line("M-146-36Q-120-88-62-104", "#ffffff", 13, 0.8),
         line("M70 70l34-30 46 6", "#4f576b", 5, 0.6))
    save("whey", (1080, 420), path(blob(0, 0, 500, 175, 0.1, 16), MASH[1], MASH[0], 7, 0.95),
         line("M-380 70q90 50 220 56M200 122q70-8 110-28", "#ffffff", 10, 0.8))
    save("whey-runs", box, [[oval(x, 350 + 14 * (k % 2), 34, 11, MASH[0]),
                             path(f"M{x - 8} 262q8-10 16 0q0 60 10 {88 + 14 * (k % 2)}h-36q10-28 10-{88 + 14 * (k % 2)}Z", MASH[0])]
                            for k, x in enumerate(range(-240, 241, 96))])


# ---- The tofu

def block(cut):
    parts = [rect(-300, -280, 640, 650, 44, "#1d1626", alpha=0.25), rect(-320, -300, 640, 650, 40, fade(TOFU[2], TOFU[3]), TOFU[3]),
             rect(-320, -320, 640, 620, 40, fade(TOFU[0], TOFU[1], "#f9edd0", down=True), TOFU[3], 4)]
    weave = "".join(f"M{v}-290V270M-290 {v - 10}H290" for v in range(-270, 271, 30))
    parts += [line(weave, TOFU[2], 2, 0.4), specks(34, 280, 270, 0, -10, TOFU[2], 6, 0.7), line("M-286-150V-250Q-286-286-250-286H-120", "#ffffff", 14)]
    if cut:
        parts += [[moved(f"translate({v} 15)", gap(670)), moved(f"translate(0 {v - 10}) rotate(-90)", gap(640))] for v in (-192, -64, 64, 192)]
    return parts


def gap(length):
    return [rect(-7, -length / 2, 14, length, 4, "#b99a66"), rect(7, -length / 2 + 4, 5, length - 8, 2, "#ffffff")]


def flower(squash, is_sauced=False):
    """A dome of petals, 400 wide to each side and 300 high, seen from above (1) or from the front."""
    lift, petals, own = (1 - squash ** 2) ** 0.5, [], random.Random(4)
    for ring, count in enumerate((30, 28, 24, 19, 13, 7, 1)):
        for k in range(count):
            around = (k + ring * 0.5) * 2 * pi / count + own.uniform(-0.03, 0.03)
            up, far = radians(5 + 14 * ring), own.uniform(0.95, 1.04)

            def at(share, rise, swing):
                out, high = 378 * share * cos(up + rise), 300 * share * sin(up + rise)
                return out * cos(around + swing), out * sin(around + swing) * squash - high * lift
            tip = at(far, 0.04, 0.05)
            d = through([at(0.3, 0, 0)]) + "Q" + through([at(0.72, -0.08, -0.04), tip])[1:]
            wet = min(max(ring - 2 + own.choice((0, 0, 1)), 0), 3)  # the sauce runs down from the top
            tone = GLAZED[wet if is_sauced else 0]
            parts = [line(d, tone[3], 51), line(d, tone[2], 45), moved("translate(-3 -4)", line(d, tone[1], 34)),
                     oval(tip[0] - 5, tip[1] - 6, 12, 9, tone[0])]
            petals.append((cos(up) * sin(around) * lift * 0.6 + sin(up) * squash * 1.5, parts))
    heart = oval(0, -70 * lift, 230, 230 * squash + 50 * lift, GLAZED[2 if is_sauced else 0][3])
    nearest_last = [parts for _, parts in sorted(petals, key=lambda petal: petal[0])]
    return [oval(6, 10, 375, 375 * squash, "#1d1626", alpha=0.14), heart, nearest_last]


def onion(x, y, size=20):
    turn, tone = rnd.uniform(-40, 40), rnd.choice([GREEN[1], GREEN[1], GREEN[2]])
    return [oval(x, y + 5, size, size * 0.72, GREEN[3], turn=turn), oval(x, y, size, size * 0.72, tone, GREEN[3], 2, turn=turn),
            oval(x, y, size * 0.55, size * 0.36, GREEN[0], turn=turn)]


def chilli(x, y):
    return [oval(x, y, 24, 17, "#ec4a36", "#a82a20", 3, turn=-15), oval(x, y, 12, 7, "#ffc987", turn=-15)]


def tofu():
    save("tofu", (860, 860), block(False))
    save("tofu-cut", (860, 860), block(True))
    save("tofu-flower", (860, 860), flower(1))
    cleaver = [rod("M46 50V250", REDWOOD, 58), [oval(46, y, 8, 8, STEEL[1], STEEL[3], 3) for y in (110, 165, 220)],
               path("M-70-282H66Q82-282 82-266V40H-92Q-110-120-96-260Q-94-282-70-282Z", fade(STEEL[0], STEEL[1], STEEL[2]), STEEL[3], 6),
               path("M-92 36Q-106-120-92-262L-62-276Q-76-120-60 36Z", "#ffffff"), oval(44, -240, 14, 14, STEEL[3]),
               path("M-40-60L78-150V-110L-40-20Z", "#ffffff", alpha=0.5), rect(8, 32, 78, 30, 10, STEEL[1], STEEL[3])]
    save("cleaver", (240, 600), cleaver)
    # At work it stands on its edge, which lies on the picture's middle.
    standing = moved("scale(0.6 1) translate(96 40)", cleaver)
    save("blade-down", (800, 800), standing)
    save("blade-across", (800, 800), moved("rotate(-90)", standing))
    save("gap-down", (30, 670), gap(670))
    save("gap-across", (640, 30), moved("rotate(-90)", gap(640)))
    waves = lambda rx, ry, y: [oval(rx * cos(a), y + ry * sin(a), 11, 11 * ry / rx + 2, "#dfe8ff", alpha=0.85)
                               for a in (k * pi / 16 for k in range(32))]
    save("dish-above", (1040, 1040), shadow(14, 22, 495, 495), oval(0, 0, 480, 480, fade(*GLAZE[:2], down=True), GLAZE[3], 6),
         oval(0, 0, 418, 418, fade(GLAZE[3], GLAZE[2], GLAZE[1], down=True)), waves(449, 449, 0))
    strings = "".join(f"M{v} {-150 - h:.0f}v{2 * h:.0f}" for v in range(-120, 121, 30) for h in [185 * (1 - (v / 145) ** 2) ** 0.5])
    strings += "".join(f"M{-w:.0f} {v - 150}h{2 * w:.0f}" for v in range(-165, 166, 30) for w in [145 * (1 - (v / 185) ** 2) ** 0.5])
    red = "#ffb3a3", "#f4604e", "#d84f42", "#9e3229"
    save("racket", (340, 720), oval(0, -150, 145, 185, "#ffffff", alpha=0.2), line(strings, "#77808f", 7), line(strings, "#ffffff", 4),
         rod("M0 40V210", STEEL, 18), rod("M0 35A145 185 0 1 1 1 35M-46 28L0 84L46 28", red, 20),
         rod("M0 200V322", ("#ffe8a8", "#ffc94f", "", "#b9781a"), 52), line("M-24 220l48-14M-24 256l48-14M-24 292l48-14M-22 326l46-14", "#d99526", 5))
    save("shuttlecock", (220, 260), [moved(f"rotate({a} 0 130)", path("M-8 70L-22-70Q0-130 22-70L8 70Z", "#ffffff", STEEL[2], 3))
                                     for a in (-20, 20, -10, 10, 0)], line("M-44 14Q0 0 44 14", red[1], 6),
         path("M-32 66H32V88A32 32 0 0 1-32 88Z", MUSLIN[1], MUSLIN[3], 4), line("M-30 68H30", red[1], 11))

    box = (1000, 760)
    dish = [shadow(14, 215, 450, 150), path("M-476 80C-440 270-240 352 0 352S440 270 476 80Z", fade(GLAZE[1], GLAZE[2], GLAZE[3]), GLAZE[3], 6),
            oval(0, 70, 480, 236, fade(*GLAZE[:2], down=True), GLAZE[3], 6),
            oval(0, 74, 428, 198, fade(GLAZE[3], GLAZE[2], GLAZE[1], down=True)), waves(454, 217, 72),
            line("M-380 236Q-320 290-230 314", "#ffffff", 10, 0.4)]
    pool = [oval(0, 96, 404, 172, fade(SAUCE[2], SAUCE[1], "#d47a2c", down=True), SAUCE[3], 4),
            line("M-330 170Q-270 226-170 244", "#ffd391", 9, 0.7)]
    bloom = lambda is_sauced: moved("translate(0 70) scale(0.86 1)", flower(0.4, is_sauced))
    gloss = [[oval(372 * cos(a), 104 + 146 * sin(a), r, r * 0.55, "#ffb43c", "#e2711d", 2, 0.9)
              for a in (k * 0.23 for k in range(15)) for r in [rnd.uniform(8, 16)]],
             [oval(x, y, 8, 4.5, rnd.choice(["#f3d596", "#4a3228"]), turn=rnd.uniform(-70, 70)) for x, y in spread(26, 190, 100, 0, -110)]]
    garnish = [[onion(x, y, 22) for x, y in spread(9, 105, 50, 0, -165)], [onion(x, y) for x, y in spread(8, 280, 100, 0, -30)],
               [onion(350 * cos(a), 112 + 128 * sin(a)) for a in (0.35, 0.85, 1.25, 1.8, 2.2, 2.8)],
               [chilli(x, y) for x, y in ((6, -195), (-150, -80), (170, -40), (10, 244), (-285, 196))]]
    for name, parts in {"dish": dish, "dish-sauce": pool, "bloom": bloom(False), "bloom-sauced": bloom(True), "bloom-gloss": gloss,
                        "bloom-onion": garnish}.items():
        save(name, box, parts)
    save("icon", (-500, -280, 1000, 660), dish, pool, bloom(True), gloss, garnish)
    save("onion-heap", (460, 220), [onion(x, y - 30 * (1 - abs(x) / 170), 30) for x, y in spread(40, 170, 50, 0, 20)], chilli(-50, -30), chilli(70, 10))
    save("bite", (200, 200), [rod(f"M0 60Q{x / 3} 0 {x} {abs(x) / 2 - 62}", GLAZED[2 - abs(x) // 30], 34) for x in (-62, 62, -30, 30, 0)],
         onion(8, -30))


def table():
    save("towel", (1320, 760), path("M-520-300H520L650 340H-650Z", "#2a1c20", alpha=0.15),
         path("M-520-320H520L640 320H-640Z", fade("#fffaf0", "#f5e6cc", down=True), MUSLIN[3], 6),
         [line(f"M{x * s}-314L{x * s * 1.23:.0f} 314", "#e2584a", w) for s in (-1, 1) for x, w in ((470, 22), (430, 8))],
         line("".join(f"M{x} 324v24" for x in range(-630, 631, 30)), "#f5e6cc", 8))
    save("chopsticks", (900, 220), shadow(-250, 66, 90, 26), rect(-320, -50, 110, 130, 46, fade(*GREEN[:3], down=True), GREEN[3]),
         [[path(f"M-430 {y - 6}L420 {y * 1.5 - 17}q18 17 0 34L-430 {y + 6}Z", fade("#f4705e", "#c83c30", down=True), "#8e281f", 4),
           line(f"M300 {y * 1.43 - 12:.0f}v24M330 {y * 1.45 - 12:.0f}v24", "#ffd76e", 10)] for y in (-20, 26)])
    slats = [line(f"M-1100 {y}H1100", "#8f9f56", 4, 0.6) for y in range(-440, 460, 36)]
    save("table-mat", (2200, 1000), rect(-1100, -470, 2200, 960, 0, "#2a1c20", alpha=0.15),
         rect(-1100, -480, 2200, 950, 0, fade("#d3dc9a", "#bccb7e", down=True)), slats, line("M-1100-470H1100M-1100 460H1100", "#5f8031", 22))


for draw in (beans, garden, mill, streams, straining, cooking, mould, tofu, table):
    draw()
