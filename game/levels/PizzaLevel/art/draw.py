#!/usr/bin/env python3
"""Draws every picture of this folder. A hundred of their units are one of the world; y points down."""
import random
from math import cos, radians, sin
from pathlib import Path

# The viewBoxes of the prop room's vessels, so that contents line up with them.
BOWL = (-402, -176, 804, 572)
JAR = (-204, -54, 408, 494)
GLASS = (-210, -62, 420, 664)
BOTTLE = (-130, -16, 260, 542)

# Light, plain, shade, edge.
FLOUR = ("#ffffff", "#fff7ea", "#ecd9c0", "#d8bd9c")
SUGAR = ("#ffffff", "#f4f8ff", "#cfdcf0", "#aebfdc")
YEAST = ("#ecc58a", "#d9a45e", "#bb8242", "#96632e")
DOUGH = ("#fff6dd", "#fbe6b8", "#edc98c", "#d3a562")
BAKED = ("#fbd68c", "#eeae55", "#d5853a", "#a85c26")
MILK = ("#fff3d6", "#f0d6a2", "#dcb677", "#c39552")
WATER = ("#e2f6ff", "#9edcf7", "#6cc0ec", "#4aa3da")
CLOUDY = ("#ffffff", "#d9f1fb", "#aadcf3", "#86c4e6")
OIL = ("#fff6b8", "#ecd040", "#c9a824", "#a88a18")
CHEESE = ("#fff8cf", "#ffe680", "#f5c84c", "#dda42c")
WOOD = ("#d9995a", "#c47f43", "#a66432", "#7f4723")


def n(value):
    return f"{value:.1f}".removesuffix(".0") if isinstance(value, float) else str(value)


def tag(name, **keys):
    return f"<{name} " + " ".join(f'{key.replace("_", "-")}="{n(v)}"' for key, v in keys.items()) + "/>"


def flat(parts):
    for part in parts:
        yield from [part] if isinstance(part, str) else flat(part)


def oval(x, y, rx, ry, fill, **keys):
    return tag("ellipse", cx=x, cy=y, rx=rx, ry=ry, fill=fill, **keys)


def disc(x, y, r, fill, **keys):
    return tag("circle", cx=x, cy=y, r=r, fill=fill, **keys)


def box(x, y, w, h, r, fill, **keys):
    return tag("rect", x=x, y=y, width=w, height=h, rx=r, fill=fill, **keys)


def path(d, fill, **keys):
    return tag("path", d=d, fill=fill, **keys)


def edge(color, width=5):
    return dict(stroke=color, stroke_width=width, stroke_linejoin="round")


def line(d, color, width, **keys):
    return path(d, "none", stroke_linecap="round", **edge(color, width), **keys)


def put(parts, x=0, y=0, angle=0, sx=1, sy=None):
    return [f'<g transform="translate({n(x)} {n(y)}) rotate({n(angle)}) scale({sx:.3g} {sy or sx:.3g})">', parts, "</g>"]


gradients = {}


def gradient(kind, where, colors):
    stops = [tag("stop", offset=f"{i / (len(colors) - 1):.2g}", stop_color=c) for i, c in enumerate(colors)]
    name = f"g{len(gradients)}"
    gradients[name] = [f'<{kind} id="{name}" {where}>', stops, f"</{kind}>"]
    return f"url(#{name})"


def lit(*colors):
    return gradient("radialGradient", 'cx="38%" cy="32%" r="75%"', colors)


def down(*colors):
    return gradient("linearGradient", 'x1="0%" y1="0%" x2="0%" y2="100%"', colors)


def save(name, view, *parts):
    lines = [f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{" ".join(map(n, view))}">']
    if gradients:
        lines += ["<defs>", list(gradients.values()), "</defs>"]
    Path(__file__).with_name(name + ".svg").write_text("\n".join(flat([lines, parts, "</svg>"])) + "\n")
    gradients.clear()


def square(half):
    return (-half, -half, 2 * half, 2 * half)


def polar(r, degrees):
    return r * cos(radians(degrees)), r * sin(radians(degrees))


def polygon(points):
    return "M" + " ".join(f"{x:.0f} {y:.0f}" for x, y in points) + "Z"


def blob(r, rough, seed, corners=18):
    """A round shape that a hand has made."""
    dice = random.Random(seed)
    points = [polar(r + dice.uniform(-rough, rough), 360 * i / corners) for i in range(corners)]
    halves = [((x + u) / 2, (y + v) / 2) for (x, y), (u, v) in zip(points, points[1:] + points[:1])]
    curves = "".join(f"Q{x:.0f} {y:.0f} {u:.0f} {v:.0f}" for (x, y), (u, v) in zip(points, halves))
    return f"M{halves[-1][0]:.0f} {halves[-1][1]:.0f}{curves}Z"


def strewn(count, rx, ry, seed):
    """Places spread evenly over an oval, each with a number from 0 to 1 of its own."""
    dice = random.Random(seed)
    for i in range(count):
        x, y = polar(((i + 0.5) / count) ** 0.5, i * 137.5 + dice.uniform(-14, 14) + seed * 40)
        yield x * rx, y * ry, dice.random()


def arc(r, start, end):
    (x, y), (u, v) = polar(r, start), polar(r, end)
    return f"M{x:.0f} {y:.0f}A{r:.0f} {r:.0f} 0 {int(end - start > 180)} 1 {u:.0f} {v:.0f}"


def below_level(outline, tilt, level):
    """What a liquid fills of a vessel that is tilted counterclockwise."""
    depth = lambda p: p[1] * cos(radians(tilt)) - p[0] * sin(radians(tilt)) - level
    kept = []
    for a, b in zip(outline, outline[1:] + outline[:1]):
        if depth(a) >= 0:
            kept.append(a)
        if depth(a) * depth(b) < 0:
            share = depth(a) / (depth(a) - depth(b))
            kept.append((a[0] + (b[0] - a[0]) * share, a[1] + (b[1] - a[1]) * share))
    return polygon(kept)


# ---- Making the dough, from the front


def grains(tones, x, y, rx, ry):
    count = int(rx * ry / (900 if tones is FLOUR else 170)) + 4
    return [oval(x + u, y + v, 3 + 3 * k, 2.5 + 2 * k, tones[0 if k > 0.6 else 2 if tones is not YEAST else 3])
            for u, v, k in strewn(count, rx, ry, 2)]


def heap(tones, x, y, w, h):
    foot = w * 0.36
    outline = (f"M{-w} 0C{-w} {-h * .3:.0f} {-w * .55:.0f} {-h * .42:.0f} {-w * .28:.0f} {-h * .82:.0f}"
               f"Q0 {-h * 1.17:.0f} {w * .28:.0f} {-h * .82:.0f}C{w * .55:.0f} {-h * .42:.0f} {w} {-h * .3:.0f} {w} 0"
               f"A{w} {foot:.0f} 0 0 1 {-w} 0Z")
    folds = [line(f"M{w * a:.0f} {-h * .75:.0f}Q{w * a * 1.5:.0f} {-h * .4:.0f} {w * a * 3.6:.0f} {-h * .15:.0f}",
                  tones[2], 6, opacity=0.6) for a in (-0.1, 0.16)]
    return put([path(outline, lit(*tones[:3]), **edge(tones[3], 4)), folds,
                grains(tones, 0, -h * 0.1, w * 0.68, h * 0.3)], x, y)


def pool(tones, level, **keys):
    """In the bowl: 0 wets the floor, 1 fills it."""
    y, rx, ry = 108 - 68 * level, 225 + 117 * level, 78 + 53 * level
    return [oval(0, y, rx, ry, down(tones[2], tones[1], tones[1]), **edge(tones[0], 6), **keys),
            put(line(arc(rx * 0.84, 205, 250), tones[0], 16), 0, y, 0, 1, ry / rx)]


def bubbles(tones, count, y, rx, ry):
    return [[oval(u, y + v, 9 + 13 * k, 7 + 9 * k, tones[0], **edge(tones[2], 3)),
             disc(u - 4, y + v - 3, 2 + 3 * k, "#fff")] for u, v, k in strewn(count, rx, ry, 5)]


def swirl(tones):
    points = [polar(20 + i * 4.3, i * 14) for i in range(64)]
    d = "M" + " ".join(f"{x:.0f} {y * .37:.0f}" for x, y in points)
    return [put(line(d, tones[2], 15), 0, 42), put(line(d, tones[0], 8), 0, 34)]


def oil_drops():
    """A drizzle: a round puddle would pass for a yolk."""
    way = "M-20 -50Q70 -52 40 -28T-60 -4Q-110 18 -10 16T105 22Q120 46 20 50"
    return [line(way, OIL[2], 27), line(way, OIL[1], 20), put(line(way, OIL[0], 5), -2, -4),
            [oval(x, y, r, r * 0.55, OIL[1], **edge(OIL[2], 3)) for x, y, r in ((-125, 38, 22), (-55, 52, 14), (145, 48, 13))]]


def kitchen():
    for i, (w, h) in enumerate(((170, 125), (240, 185), (300, 250)), 1):
        save(f"flour-{i}", BOWL, heap(FLOUR, 0, 128 - 10 * i, w, h))
    for name, tones, x in (("sugar", SUGAR, -115), ("yeast", YEAST, 115)):
        for i, (w, h) in enumerate(((115, 115), (160, 185)), 1):
            save(f"{name}-{i}", BOWL, heap(tones, x, 112, w, h))
    for name, tones, tops in (("flour", FLOUR, (135, 215, 300)), ("sugar", SUGAR, (140, 260)), ("yeast", YEAST, (140, 260))):
        for i, top in enumerate(tops, 1):
            body = f"M-183 {top}V365Q-183 420 0 420Q183 420 183 365V{top}Z"
            save(f"jar-{name}-{i}", JAR, path(body, lit(*tones[:3])), grains(tones, 0, (top + 420) / 2, 165, (400 - top) / 2),
                 heap(tones, 0, top, 181, 75))
        save(f"load-{name}", square(90), disc(4, 8, 74, "#5a3418", opacity=0.25),
             path(blob(74, 6, 3, 12), lit(*tones[:3]), **edge(tones[3], 4)), grains(tones, 0, 0, 56, 56))

    ear = [oval(side * 17, y, 11, 23, "#e5a23a", transform=f"rotate({side * 35} {side * 17} {y})")
           for y in (-28, 2, 32) for side in (-1, 1)]
    save("sign-flour", square(85), put([line("M0 75V-40", "#c07f24", 7), ear, oval(0, -58, 11, 22, "#e5a23a")], angle=25))
    cube = [path("M0 -40 38 -22 0 -2 -38 -22Z", "#fff", **edge("#7f9cc9")), path("M-38 -22 0 -2V42L-38 22Z", "#e3edfc", **edge("#7f9cc9")),
            path("M38 -22 0 -2V42L38 22Z", "#bfd2ef", **edge("#7f9cc9"))]
    save("sign-sugar", square(85), put(cube, 32, -14), put(cube, -30, 16))
    save("sign-yeast", square(85), [[disc(x, y, r, YEAST[1], **edge(YEAST[3])), disc(x - r * .3, y - r * .3, r * .25, "#fff3d6")]
                                    for x, y, r in ((-28, 14, 36), (36, -22, 26), (38, 36, 16), (-14, -46, 13))])

    save("oil-pool", (-170, -70, 340, 140), oil_drops())
    side = [(34, 0), (34, 95), (52, 135), (100, 195), (116, 250), (116, 485), (70, 510)]
    bottle = side + [(-x, y) for x, y in reversed(side)]
    save("oil-tilted", BOTTLE, path(below_level(bottle, -70, 22), OIL[1], **edge(OIL[2], 4)))
    glass = [(-190, -5), (190, -5), (158, 540), (80, 572), (-80, 572), (-158, 540)]
    for i in range(1, 5):
        save(f"glass-water-{i}", GLASS, path(below_level(glass, 112, -130 + 52 * i), WATER[1], **edge(WATER[0], 8)))
        save(f"bowl-water-{i}", BOWL, pool(CLOUDY, i / 4, opacity=0.5 + 0.08 * i), bubbles(WATER, 2 * i, 100 - 14 * i, 200, 50))
    for name, tones, sways in (("water", WATER, (1, -1)), ("yeast", MILK, (1, -1)), ("oil", OIL, (1,))):
        for i, s in enumerate(sways, 1):
            jet = f"M-8 6Q-34 20 {-27 + 5 * s} 150T-19 385Q0 400 19 385Q{14 + 9 * s} 250 {22 + 4 * s} 140T30 8Q12 -6 -8 6Z"
            save(f"{name}-stream-{i}", (-90, -10, 180, 430), oval(0, 388, 66 + 12 * s, 22, "none", **edge(tones[0], 7)),
                 path(jet, tones[1], **edge(tones[2], 4)), line(f"M-8 {90 - 40 * s}Q-12 170 -5 {270 - 50 * s}", tones[0], 8),
                 [oval(x * s, y, 8, 11, tones[1], **edge(tones[0], 3)) for x, y in ((-55, 340), (48, 318), (70, 358))])

    save("yeast-milk", BOWL, pool(MILK, 1), swirl(MILK), bubbles(MILK, 22, 40, 300, 105))
    opening = [(x, y * 0.39) for x, y in (polar(368, a) for a in range(0, 360, 8))]
    save("yeast-tilted", BOWL, path(below_level(opening, 50, 40), MILK[1], **edge(MILK[0], 8)))
    save("yeast-splash", square(110), oval(0, 0, 100, 40, MILK[1], **edge(MILK[0], 6)), bubbles(MILK, 5, 0, 80, 26))
    save("moat", BOWL, pool(MILK, 1), bubbles(MILK, 16, 40, 310, 110))
    save("island", BOWL, heap(FLOUR, 0, 50, 205, 132), put(oil_drops(), -40, 62, 0, 0.7))
    lumps = [oval(u, 40 + v, 14 + 14 * k, 8 + 7 * k, DOUGH[0], **edge(DOUGH[2], 3)) for u, v, k in strewn(12, 290, 100, 7)]
    save("batter", BOWL, pool(DOUGH, 1), swirl(DOUGH), lumps)
    save("dough-risen", BOWL, oval(0, 55, 335, 118, DOUGH[3], opacity=0.55),
         path("M-305 50C-320 -100 -170 -170 0 -170S320 -100 305 50C290 190 -290 190 -305 50Z", lit(*DOUGH[:3]), **edge(DOUGH[3])),
         line("M-225 -50Q-180 -118 -80 -132", "#fffdf4", 18), line("M150 -70Q215 -20 205 50", DOUGH[2], 9),
         line("M90 -30Q135 10 128 62", DOUGH[2], 8), [disc(u - 20, v - 75, 3 + 4 * k, "#fff") for u, v, k in strewn(36, 130, 55, 3)])
    save("ripple", square(130), oval(0, 0, 120, 46, "#fff", opacity=0.35), oval(0, 0, 120, 46, "none", **edge("#fff", 7), opacity=0.8),
         line("M-75 4Q0 46 75 4", "#fff", 12))


# ---- The pizza, from above

PIZZA = square(450)
SAUSAGES = [polar(232, a) for a in range(0, 360, 60)]
LEAVES = [(*polar(88, a), a + 90) for a in (-120, 0, 120)]


def dough(rx, ry, rough, seed, is_ball):
    shape = blob(rx, rough, seed)
    fill = lit(*DOUGH[:3]) if is_ball else lit(DOUGH[0], DOUGH[1], DOUGH[1], DOUGH[2])
    return put([put(path(shape, "#4a2a12", opacity=0.25), 7, 13), path(shape, fill, **edge(DOUGH[3])),
                line(arc(rx * 0.8, 200, 250), "#fffdf4", 15), line(arc(rx * 0.82, 10, 70), DOUGH[2], 9),
                [disc(u, v, 3 + 4 * k, "#fff" if k > 0.4 else DOUGH[2]) for u, v, k in strewn(rx // 7, rx * .72, rx * .72, seed)]],
               sy=ry / rx)


def crust(tones):
    ring = path(blob(432, 5, 9) + blob(368, 5, 4), lit(tones[0], tones[1], tones[1], tones[2]), fill_rule="evenodd", **edge(tones[3]))
    blisters = [put(oval(0, 0, 6 + a % 5, 13 + a % 13, tones[3], opacity=0.45), *polar(392 + a % 11, a), a)
                for a in range(7, 360, 19)] if tones is BAKED else []
    return [ring, line(arc(398, 190, 262), "#fffaf0", 14, opacity=0.7), line(arc(390, 25, 60), tones[0], 10), blisters]


def sauce(r=372):
    spiral = "M" + " ".join("%.0f %.0f" % polar(r * (0.05 + i * 0.0072), i * 10) for i in range(116))
    return [path(blob(r, r * 0.02, 6), lit("#f4603f", "#e4432e", "#c93122")), line(spiral, "#bf2c1e", r * 0.05, opacity=0.45),
            put(line(spiral, "#ff8d68", r * 0.025, opacity=0.7), -r * 0.02, -r * 0.03), herbs(r // 8, r * 0.9)]


def herbs(count, r):
    return [put(oval(0, 0, 7, 3.2, "#4f7d2c"), u, v, k * 180) for u, v, k in strewn(count, r, r, 8)]


def shreds(count, r):
    places = sorted(strewn(count, r, r, 4), key=lambda place: place[2] * 97 % 1)
    return [path("M{0:.0f} {1:.0f}q{2:.0f} {3:.0f} {4:.0f} {5:.0f}l{6:.0f} {7:.0f}q{8:.0f} {9:.0f} {10:.0f} {11:.0f}Z".format(
        u - polar(32, k * 720)[0], v - polar(32, k * 720)[1], *polar(33, k * 720 + 18), *polar(64, k * 720),
        *polar(17, k * 720 + 90), *polar(33, k * 720 + 162), *polar(64, k * 720 + 180)), CHEESE[i % 3 > 0], **edge(CHEESE[3], 2.5))
        for i, (u, v, k) in enumerate(places)]


def sausage(is_baked=False):
    rim, meat = ("#8f231c", ("#e85a40", "#c93a2a")) if is_baked else ("#a82f35", ("#ee7468", "#d64c4c"))
    return [disc(4, 7, 84, "#5a1c0c", opacity=0.28), disc(0, 0, 84, rim), disc(0, 0, 74, lit(*meat)),
            [put(oval(0, 0, 5 + 6 * k, 4 + 3 * k, "#ffd2b8" if k > 0.3 else rim), u, v, k * 400) for u, v, k in strewn(15, 62, 62, 3)],
            line(arc(62, 200, 255), "#fff", 7, opacity=0.55)]


def leaf():
    shape = "M0 72C-78 52 -62 -44 0 -92C62 -44 78 52 0 72Z"
    return [put(path(shape, "#2c2a0c", opacity=0.28), 4, 6), line("M0 60Q0 80 7 90", "#2c7a34", 9),
            path(shape, lit("#8ad65e", "#4fb045", "#35913a"), **edge("#27702f", 4)),
            line("M0 68V-62M0 42 -32 14M0 42 32 14M0 8 -27 -20M0 8 27 -20", "#c4efa0", 4.5)]


def topped(is_baked):
    if is_baked:
        cheese = [put(path(blob(348, 22, 2, 30), "#b02a18", opacity=0.5), 3, 6),
                  path(blob(348, 22, 2, 30), lit("#fff3b0", "#ffdd6e", "#f9c24a"), **edge("#f0a838", 4)),
                  [put(path(blob(12 + 18 * k, 5, i, 7), "#e8932e" if i % 3 else "#fffbe0", opacity=0.6), u, v)
                   for i, (u, v, k) in enumerate(strewn(56, 315, 315, 6))]]
    else:
        cheese = shreds(330, 322)
    return [disc(0, 0, 400, DOUGH[1]), sauce(), cheese, crust(BAKED if is_baked else DOUGH),
            [put(sausage(is_baked), x, y) for x, y in SAUSAGES], herbs(60, 335) if is_baked else [],
            [put(leaf(), x, y, a, 0.85) for x, y, a in LEAVES]]


def slanted(is_baked, *more):
    """Seen from the front and a little above."""
    tones = BAKED if is_baked else DOUGH
    return [oval(6, 26, 432, 208, "#4a2a12", opacity=0.25), oval(0, 10, 428, 212, tones[2], **edge(tones[3], 4)),
            put([topped(is_baked), more], 0, -8, 0, 1, 0.48)]


def cuts():
    return [put(line("M0 -425V425", "#8a3c17", 9), angle=a) for a in (0, 60, 120)]


def eaten(slices):
    """The served pizza without its farthest slices: bare wood, as dark as the ending's board, and crumbs."""
    first, last = 210, 210 + 60 * slices
    ends = [polar(428, first), (0, 0), polar(428, last)]
    gap = path(polygon([(0, 0)] + [polar(438, a) for a in range(first, last + 1, 3)]), down("#8f552e", "#955a31"))
    faces = [line(polygon(ends)[:-1], color, width) for color, width in ((BAKED[3], 16), (BAKED[1], 9))]
    crumbs = [disc(*polar(170 + 53 * (i * 3 % 5), a), 7 + 2 * (i % 3), BAKED[i % 2])
              for i, a in enumerate(range(first + 14, last - 8, 9))]
    return slanted(True, cuts(), gap, faces, crumbs)


def board(handle):
    grain = [line(f"M{x} {-h:.0f}Q{x + 18} 0 {x} {h:.0f}", WOOD[2], 4, opacity=0.5)
             for x in range(-385, 400, 70) for h in [(445 ** 2 - x * x) ** 0.5]]
    shape = ("M-70 -485C-50 -540 -78 -640 -72 -690A72 72 0 0 1 72 -690C78 -640 50 -540 70 -485A490 490 0 1 1 -70 -485Z"
             if handle else "M0 -490A490 490 0 1 0 0 490A490 490 0 1 0 0 -490Z")
    return [put(path(shape, "#1d1408", opacity=0.25), 12, 22), path(shape, lit(*WOOD[:3]), **edge(WOOD[3], 7)), grain,
            disc(0, 0, 462, "none", **edge(WOOD[2], 8)), disc(0, -690, 24, WOOD[3]) if handle else []]


def table():
    for i, (rx, ry, rough) in enumerate(((175, 170, 5), (225, 255, 16), (305, 290, 24), (350, 385, 20), (430, 430, 4)), 1):
        save(f"dough-{i}", PIZZA, dough(rx, ry, rough, i, i < 3))
    save("dough-ball", square(195), dough(175, 170, 5, 1, True))
    save("crust", PIZZA, crust(DOUGH))
    save("sauce", square(385), sauce())
    save("sauce-dollop", square(150), sauce(142), line(arc(112, 200, 250), "#ffc2a8", 10))
    save("cheese", square(385), shreds(330, 322))
    save("cheese-heap", square(170), disc(0, 0, 128, CHEESE[2]), shreds(85, 122))
    save("cheese-load", square(100), disc(0, 0, 62, CHEESE[2]), shreds(24, 56))
    wedge = "M0 -150 118 105Q0 165 -118 105Z"
    save("cheese-wedge", (-140, -165, 280, 345), put(path(wedge, CHEESE[2], **edge(CHEESE[3], 10)), 0, 26),
         path(wedge, lit(*CHEESE[:3]), **edge(CHEESE[3], 6)),
         [[disc(x, y, r, CHEESE[3]), disc(x + r * .15, y + r * .2, r * .78, CHEESE[2])]
          for x, y, r in ((-38, 62, 27), (44, 84, 19), (14, -4, 20), (-8, -66, 11), (-2, 112, 10))])
    save("sausage", square(95), sausage())
    save("basil", square(100), leaf())
    save("peel", (-510, -775, 1020, 1295), board(True))
    save("board", square(520), board(False))
    save("pizza", PIZZA, put(disc(0, 0, 430, "#3a1c08", opacity=0.3), 7, 13), topped(True))
    save("icon", square(445), topped(True), cuts())

    view = (-510, -250, 1020, 530)
    save("board-slanted", view, oval(10, 42, 495, 234, "#1d1408", opacity=0.22), oval(0, 26, 490, 235, WOOD[3]),
         oval(0, 0, 490, 235, down(WOOD[0], WOOD[1]), **edge(WOOD[3], 5)), oval(0, 0, 460, 217, "none", **edge(WOOD[2], 8)),
         [line(f"M{-w:.0f} {y}Q0 {y + 12} {w:.0f} {y}", WOOD[2], 4, opacity=0.5)
          for y in range(-160, 170, 46) for w in [425 * (1 - (y / 205) ** 2) ** 0.5]])
    save("pizza-raw-slanted", view, slanted(False))
    save("pizza-slanted", view, slanted(True))
    save("pizza-served", view, slanted(True, cuts()))
    for slices in (1, 2):
        save(f"pizza-eaten-{slices}", view, eaten(slices))
    save("slice", (-240, -450, 480, 480), path("M0 10 -200 -350Q0 -450 200 -350Z", "#e4432e", **edge(BAKED[3], 10)),
         path("M0 0 -172 -312Q-110 -360 -60 -335T60 -345T172 -312Z", lit("#fff3b0", "#ffdd6e", "#f9c24a")),
         line(arc(392, 242, 298), BAKED[3], 80), line(arc(392, 242, 298), BAKED[1], 66), line(arc(402, 246, 275), BAKED[0], 16),
         put(sausage(True), 0, -232), put(leaf(), 0, -95, 20, 0.55))

    tomato = [disc(8, 12, 88, "#1d1408", opacity=0.22), disc(0, 0, 88, lit("#ff8466", "#ea4a35", "#c42f24")),
              line(arc(64, 195, 245), "#ffd0bd", 10), [put(path("M0 0Q-15 -22 0 -48Q15 -22 0 0Z", "#3f9a3e"), angle=a) for a in range(10, 370, 72)],
              disc(0, 0, 9, "#27702f")]
    save("tomatoes", square(200), put(leaf(), 90, -85, 40, 0.9), put(leaf(), -115, 85, -130, 0.8), put(tomato, -50, -50), put(tomato, 78, 72, 0, 0.8))
    save("cloth", square(100), box(-100, -100, 200, 200, 0, "#fff6ea"), box(-100, -100, 100, 200, 0, "#ee6a5c", opacity=0.4),
         box(-100, -100, 200, 100, 0, "#ee6a5c", opacity=0.4))

    spokes = [disc(*polar(58, a), 11, "#8fa0b5") for a in range(30, 390, 60)]
    save("cutter", (-125, -350, 250, 475), disc(0, 0, 112, lit("#ffffff", "#dbe4ee", "#a9b8ca"), **edge("#66768c", 6)),
         disc(0, 0, 88, "none", **edge("#aebccd", 4)), spokes, line(arc(100, 150, 215), "#fff", 9),
         box(-22, -160, 44, 182, 22, "#8fa0b5", **edge("#566479")), disc(0, 0, 14, "#ffd76e", **edge("#b98a2a", 4)),
         box(-46, -340, 92, 195, 44, lit("#6fb5f2", "#3f86d4", "#2c66ad"), **edge("#1f4c86", 6)), line("M-20 -300V-205", "#cfe8ff", 11),
         box(-66, -165, 132, 34, 17, "#ffd76e", **edge("#b98a2a")))
    save("cut", (-12, 0, 24, 860), box(-11, 0, 22, 860, 10, "#e58a2f", opacity=0.7), box(-6, 0, 12, 860, 6, "#6e2d12"))
    dashes = [f"M0 {y}v52" for y in range(-458, 460, 96)]
    save("dashes", (-20, -480, 40, 960), line("".join(dashes), "#e6e6e6", 19))
    save("dashes-back", (-20, -480, 40, 960), line("M0-456V456", "#2fc04f", 39), line("".join(dashes), "#fff", 27))


# ---- The oven


def oven():
    view = (-530, -620, 1060, 1020)
    body = "M-510 290V-250C-510 -440 -300 -520 0 -520S510 -440 510 -250V290Q510 350 450 350H-450Q-510 350 -510 290Z"
    rack = [line(f"M{-125 + x * .8:.0f} 60L{-125 + x} 250", "#8d8496", 6) for x in range(-300, 301, 60)]
    save("oven", view, oval(10, 372, 515, 26, "#1d1408", opacity=0.25), [box(x, 330, 110, 50, 20, "#4a4252") for x in (-430, 320)],
         box(215, -590, 110, 150, 10, down("#c6d0dc", "#8fa0b5")), box(195, -612, 150, 42, 18, "#dbe4ee", **edge("#8fa0b5")),
         path(body, lit("#ff8c70", "#e8503f", "#c2352e"), **edge("#9c2a26", 7)), line("M-455 -300Q-420 -420 -230 -462", "#ffc0ab", 18),
         [box(x, -372, 150, 26, 13, "#fff3df") for x in (-290, 140)],
         [box(x, -334, 110, 20, 10, "#58b368") for x in (-250, 140)],
         disc(0, -372, 102, "#fff3df", **edge("#9c2a26", 6)),
         put([path("M0 75 -52 -42Q0 -66 52 -42Z", "#ffd45e", **edge("#e09a2e")), line("M-54 -46Q0 -74 54 -46", "#d5853a", 20),
              [disc(x, y, 12, "#d8402f") for x, y in ((-16, -20), (19, -12), (0, 24))]], 0, -374, 18),
         box(-480, -240, 710, 540, 40, "#9c2a26"), box(-460, -220, 670, 500, 30, down("#2f2938", "#4d4458")),
         path("M-380 50H130L205 262Q200 280 180 280H-430Q-450 280 -455 262Z", "#5f556c"), rack,
         line("M-380 -165H130M-380 -130H130", "#6e6380", 12),
         box(256, -262, 226, 584, 44, down("#fff8ea", "#f3dfc2"), **edge("#9c2a26", 5)))
    view = (-360, -275, 720, 550)
    frame = "M-315 -270H315Q355 -270 355 -230V230Q355 270 315 270H-315Q-355 270 -355 230V-230Q-355 -270 -315 -270Z"
    pane = "M-280 -150H280Q315 -150 315 -115V200Q315 235 280 235H-280Q-315 235 -315 200V-115Q-315 -150 -280 -150Z"
    for name in ("cold", "hot"):
        glass = ([path(pane, down("#ff5a1e", "#ffb02e", "#ff8a24"), opacity=0.42), line("M-255 -112H255", "#ff8a3c", 34, opacity=0.6),
                  line("M-255 -112H255", "#fff0a0", 12)] if name == "hot" else path(pane, "#bfe3f5", opacity=0.14))
        save(f"door-{name}", view, glass, path("M-170 -150H-70L-250 235H-315V160Z", "#fff", opacity=0.13),
             path(frame + pane, down("#fff8ea", "#f3dfc2"), fill_rule="evenodd", **edge("#9c2a26", 5)),
             box(-215, -218, 440, 46, 23, "#b08a68", opacity=0.45), box(-220, -232, 440, 46, 23, down("#7fd08a", "#3f9a50"), **edge("#2c7a3c")))
    save("door-open", (-420, -10, 840, 230), path("M-355 0H355L408 165V190H-408V165Z", "#d9bd98", **edge("#9c2a26", 6)),
         path("M-355 0H355L408 165H-408Z", "#fff3df", **edge("#9c2a26", 4)), path("M-310 24H310L342 124H-342Z", down("#6b6480", "#a5b9cf")),
         box(-240, 186, 480, 28, 14, "#3f9a50"))
    stripes = [line(f"M{x * .86:.0f} -225 {x} 225", "#ee6a5c", 44, opacity=0.35) for x in range(-450, 451, 100)]
    stripes += [line(f"M{-470 - y * .16:.0f} {y}H{470 + y * .16:.0f}", "#ee6a5c", 30, opacity=0.35) for y in range(-190, 200, 76)]
    save("mat", (-560, -270, 1120, 550), path("M-460 -240H460L535 255H-535Z", "#e0a08c", **edge("#e0a08c", 36)),
         path("M-460 -248H460L535 245H-535Z", "#fff6ea", **edge("#fff6ea", 32)), stripes)
    save("knob", square(85), disc(0, 0, 78, "#2c7a3c"), disc(0, 0, 68, "#58b368"), box(-66, -19, 132, 38, 19, "#8fdc98", **edge("#2c7a3c", 4)),
         line("M22 0H52", "#fff", 13))
    for name, tones in (("off", ("#d9c7ae", "#bda587", "#96795a")), ("on", ("#ffe27a", "#ffab2e", "#d4701a"))):
        save(f"start-{name}", square(85), disc(0, 5, 76, tones[2]), disc(0, -2, 72, lit(*tones[:2]), **edge(tones[2], 4)),
             line(arc(34, -50, 230) + "M0 -44V-6", "#fff", 13))


kitchen()
table()
oven()
