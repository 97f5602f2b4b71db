#!/usr/bin/env python3
"""Paints the vase and breaks it. 100 units are one of the level; it prints where each shard belongs."""
import sys
from math import cos, pi, radians, sin
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import Drawing

Drawing.folder = Path(__file__).parent
GLAZE = ("#3672d0", "#6aa8f0", "#234a9e", "#1b3878")
IVORY = ("#fff4dc", "#fffdf6", "#dcc9a6", "#b9955e")
GOLD = ("#ffcf52", "#ffeaa6", "#d99a26", "#a86f14")
PEONY = ("#d94f6e", "#f57f94", "#ffb1ba", "#ffe0dc")
SUNNY = ("#ee9a2b", "#ffbf47", "#ffdb7a", "#fff2bd")
SNOW = ("#d9c6e8", "#f3eafa", "#ffffff", "#fff6dc")
PROFILE = [(-440, 165), (-405, 132), (-350, 112), (-290, 122), (-230, 190), (-160, 290), (-80, 350), (10, 366),
           (100, 350), (200, 300), (300, 226), (370, 172), (400, 166), (435, 192)]  # heights and radii
TILT = 0.15  # it is seen a little from above


def radius(y):
    i = max([0] + [i for i in range(len(PROFILE) - 1) if PROFILE[i][0] <= y])

    def slope(k):
        (y0, r0), (y1, r1) = PROFILE[max(k - 1, 0)], PROFILE[min(k + 1, len(PROFILE) - 1)]
        return (r1 - r0) / (y1 - y0)
    (y0, r0), (y1, r1) = PROFILE[i:i + 2]
    t = (y - y0) / (y1 - y0)
    return r0 + (r1 - r0) * t * t * (3 - 2 * t) + (y1 - y0) * t * (1 - t) * (slope(i) * (1 - t) - slope(i + 1) * t)


def steps(start, end, count):
    return [start + (end - start) * i / count for i in range(count + 1)]


def on_wall(turn, y):
    turn = max(-pi / 2, min(pi / 2, turn))
    return radius(y) * sin(turn), y + TILT * radius(y) * cos(turn)


def wrapped(points):
    """A flat ornament, laid around the belly."""
    return [on_wall(x / radius(y), y) for x, y in points]


def band(top, bottom):
    turns, heights = steps(-pi / 2, pi / 2, 20), steps(top, bottom, 2 + (bottom - top) // 16)[1:-1]
    return ([on_wall(t, top) for t in turns] + [(radius(y), y) for y in heights] +
            [on_wall(-t, bottom) for t in turns] + [(-radius(y), y) for y in reversed(heights)])


def disc(x, y, rx, ry=None, count=14):
    return [(x + rx * cos(t), y + (ry or rx) * sin(t)) for t in steps(0, 2 * pi, count)[1:]]


def petal(x, y, angle, length, width, blunt=0.5):
    """From its stalk outwards; a leaf is less blunt."""
    side = [(length * t, width * abs(sin(pi * t ** (1.9 - blunt))) ** blunt)
            for t in (0.12, 0.3, 0.48, 0.64, 0.78, 0.89, 0.96)]
    c, s = cos(radians(angle)), sin(radians(angle))
    return [(x + a * c - b * s, y + a * s + b * c)
            for a, b in [(0, 0), *side, (length, 0), *[(a, -b) for a, b in reversed(side)]]]


def leaf(x, y, angle, length):
    return [(petal(x, y, angle, length, length * 0.27, 1), "#5fc48d"),
            (petal(x, y, angle, length * 0.85, length * 0.04, 1), "#c5f0c8")]


def blossom(x, y, size, colors, rings=(9, 8, 6, 5)):
    shapes = []
    for ring, count in enumerate(rings):
        reach = size * (1 - 0.2 * ring)
        for i in range(count):
            angle = 360 * (i + ring / 2) / count - 80
            shapes.append((petal(x, y, angle, reach, reach * 2.5 / count), colors[ring]))
    shapes.append((disc(x, y, size * 0.2), GOLD[2]))
    return shapes + [(disc(x + size * 0.11 * cos(t), y + size * 0.11 * sin(t), size * 0.05, count=8), GOLD[1])
                     for t in steps(0, 2 * pi, 5)[1:]]


def spray():
    shapes = []
    for x, y, angle, length in ((-60, 0, 215, 150), (60, 0, -35, 150), (-70, 70, 140, 150), (70, 70, 40, 150),
                                (0, -50, -90, 105), (0, 120, 90, 100), (-270, 0, 200, 130), (-260, 0, 105, 135),
                                (270, 40, 60, 115), (270, 30, -50, 140), (-250, -20, -95, 105)):
        shapes += leaf(x, y, angle, length)
    shapes += blossom(0, 30, 142, PEONY) + blossom(-258, -5, 84, SUNNY, (8, 7, 5))
    shapes += blossom(262, 28, 84, PEONY[1:], (8, 7, 5))
    for x, y, size in ((-105, -112, 36), (112, -112, 36), (235, -92, 40), (-92, 196, 36), (95, 198, 36),
                       (-222, 168, 32), (232, 165, 32), (400, -10, 36), (-400, 60, 36)):
        shapes += blossom(x, y, size, SNOW[2:], (5,))
    return [(wrapped(points), color) for points, color in shapes]


def painting():
    """Shapes with a colour or a material, the first at the back."""
    shapes = [(OUTLINE, GLAZE), (band(-290, -222), IVORY), (band(268, 372), IVORY)]
    for turn in steps(-1.32, 1.32, 8):
        for y, angle, length, width, color in ((-222, 90, 58, 34, IVORY[0]), (-262, 90, 72, 17, PEONY[1]),
                                               (372, -90, 92, 34, GLAZE[0]), (372, -90, 62, 16, "#9fd0fa")):
            shapes.append(([on_wall(turn + x / 240, h) for x, h in petal(0, y, angle, length, width, 0.7)], color))
    shapes += spray()
    for x in (-84, 0, 84):
        shapes += [(wrapped(points), color) for points, color in blossom(x, -356, 32, SNOW[2:], (5,))]
    shapes += [(band(top, bottom), GOLD) for top, bottom in ((-440, -418), (-298, -280), (256, 272), (368, 386), (418, 435))]
    shapes += [(disc(0, -440, 164, 25, 32), GOLD), (disc(0, -439, 140, 17, 32), GLAZE[3])]
    for turn, top, bottom, width, color in ((-0.78, -190, 130, 0.09, "#ffffff50"), (-0.8, -170, -50, 0.04, "#ffffffb0"),
                                            (-0.6, -408, -310, 0.1, "#ffffff70"), (1.25, -220, 370, 0.3, "#1b387830")):
        side = [(width * abs(sin(pi * t)) ** 0.6, top + (bottom - top) * t) for t in steps(0, 1, 14)]
        shapes.append(([on_wall(turn + w, y) for w, y in side] + [on_wall(turn - w, y) for w, y in side[-2:0:-1]], color))
    return shapes


def edges(shape):
    return list(zip(shape, shape[1:] + shape[:1]))


def holds(shape, x, y):
    return sum((ay > y) != (by > y) and x < ax + (y - ay) * (bx - ax) / (by - ay) for (ax, ay), (bx, by) in edges(shape)) % 2


def common(*pair):
    """The outlines of what two shapes share: of each one's edge, the stretches inside the other."""
    pair = [s if sum(a[0] * b[1] - a[1] * b[0] for a, b in edges(s)) > 0 else s[::-1] for s in pair]
    stops = [[[(0, a), (1, b)] for a, b in edges(shape)] for shape in pair]
    for i, ((ax, ay), (bx, by)) in enumerate(edges(pair[0])):
        for k, ((cx, cy), (dx, dy)) in enumerate(edges(pair[1])):
            if cross := (bx - ax) * (dy - cy) - (by - ay) * (dx - cx):
                t = ((cx - ax) * (dy - cy) - (cy - ay) * (dx - cx)) / cross
                u = ((cx - ax) * (by - ay) - (cy - ay) * (bx - ax)) / cross
                if 0 < t < 1 and 0 < u < 1:
                    point = ax + t * (bx - ax), ay + t * (by - ay)
                    stops[0][i].append((t, point))
                    stops[1][k].append((u, point))
    onward = {}
    for own, other in zip(stops, pair[::-1]):
        for edge in map(sorted, own):
            onward |= {a: b for (_, a), (_, b) in zip(edge, edge[1:])
                       if a != b and holds(other, (a[0] + b[0]) / 2, (a[1] + b[1]) / 2)}
    outlines = []
    while onward:
        outlines.append([next(iter(onward))])
        while outlines[-1][-1] in onward:
            outlines[-1].append(onward.pop(outlines[-1][-1]))
    return outlines


def path(*outlines):
    return "".join("M" + " ".join(f"{x:.0f} {y:.0f}" for x, y in outline) + "Z" for outline in outlines)


OUTLINE = disc(0, -440, 165, 26, 32)[16:-1] + band(-440, 435)[20:] + [(-165, -440)]
# Where cracks meet, and the shards between them. The last one is the foot, which still stands.
FORKS = dict(a=(-420, -290), b=(-10, -212), c=(420, -280), d=(-420, -50), e=(-135, -25), f=(25, -60), g=(140, -30),
             h=(420, -75), i=(-420, 150), j=(-120, 175), k=(125, 150), l=(420, 175), m=(-420, 330), n=(-85, 365),
             o=(100, 345), p=(420, 370), q=(-420, -600), r=(420, -600), s=(-420, 600), t=(420, 600))
CELLS = ["qrcba", "abfed", "bchgf", "deji", "efgkj", "ghlk", "ijnm", "jkon", "klpo", "mnopts"]


def crack(start, end):
    if start > end:
        return crack(end, start)[::-1]
    (ax, ay), (bx, by) = FORKS[start], FORKS[end]
    length, side = ((bx - ax) ** 2 + (by - ay) ** 2) ** 0.5, (-1) ** (ord(start) + ord(end) // 2)
    kinks = ((0, 0), (0.27, 17), (0.44, -14), (0.72, 12), (1, 0)) if length > 170 else ((0, 0), (0.5, 10), (1, 0))
    return [(ax + (bx - ax) * t - (by - ay) * side * off / length + 0.013,
             ay + (by - ay) * t + (bx - ax) * side * off / length + 0.007) for t, off in kinks]


def cell(forks):
    return [point for a, b in edges(list(forks)) for point in crack(a, b)[:-1]]


def paint(d, shapes, within=None):
    for shape, color in shapes:
        outlines = common(shape, within) if within else [shape]
        if not outlines:
            continue
        if isinstance(color, tuple):
            half = max(x for x, _ in shape)
            d.piece(path(*outlines), color, round(-half), round(half), 0)
        else:
            d.fill(path(*outlines), color[:7], round(int(color[7:] or "ff", 16) / 255, 2))
    return d


def whole(d):
    paint(d.line(path(OUTLINE), GLAZE[3], 10), PAINTING)


def shard(d, forks):
    edge = path(*common(OUTLINE, cell(forks)))
    paint(d.line(edge, GLAZE[3], 11), PAINTING, cell(forks)).line(edge, IVORY[0], 5)


def bouquet(d):
    """Its stalks meet at (0, 170), in the vase's mouth."""
    heads = ((-150, -62, 78, SNOW), (140, -70, 80, SUNNY), (-262, 40, 76, SUNNY), (262, 36, 78, PEONY[1:]),
             (0, -72, 96, PEONY[1:]), (-104, 56, 92, PEONY), (104, 58, 86, SNOW))
    for x, y, _, _ in heads:
        d.line(f"M{x * 0.3:g} 176Q{x * 0.45:g} {y + 50} {x} {y}", "#3f9c68", 13)
    for x, y, angle, length in ((-70, 150, 184, 180), (70, 150, -4, 180), (-200, 0, 215, 170), (200, 0, -35, 170),
                                (-60, -40, 250, 140), (60, -40, -70, 140), (0, 172, -90, 150), (-20, 170, 215, 120),
                                (20, 170, -35, 120)):
        paint(d.line(path(leaf(x, y, angle, length)[0][0]), "#2f8557", 7), leaf(x, y, angle, length))
    for x, y, size, colors in heads:
        shapes = blossom(x, y, size, colors, (9, 8, 6, 5)[:len(colors)])
        paint(d.line(path(*(shape for shape, _ in shapes[:9])), "#8a4a5e", 6, 0.45), shapes)


PAINTING = painting()
for number, forks in enumerate(CELLS, 1):
    xs, ys = zip(*common(OUTLINE, cell(forks))[0])
    x, y = round((min(xs) + max(xs)) / 2), round((min(ys) + max(ys)) / 2)
    width, height = (2 * round((max(v) - min(v)) / 2) + 16 for v in (xs, ys))
    name = "foot" if forks == CELLS[-1] else f"shard-{number}"
    Drawing(width, height).group(f"translate({-x} {-y})", lambda d: shard(d, forks)).save(name)
    print(f'{name}: "at": [{x / 100:g}, {-y / 100:g}], "width": {width / 100:g}')

cracks = path(*(common(OUTLINE, cell(forks))[0] for forks in CELLS))
Drawing(760, 960).line(cracks, "#4f8f86", 5).save("cracks")
Drawing(760, 960).group("scale(1)", whole).save("vase")
Drawing(760, 960).group("scale(1)", whole).line(cracks, IVORY[0], 6).save("debris")
Drawing(720, 440).group("scale(1)", bouquet).save("bouquet")
Drawing(760, 1260).group("translate(0 150)", whole).group("translate(0 -452)", bouquet).save("icon")

WOOD = ("#a8603c", "#cf8a5c", "#7f4328", "#5e2f1c")
d = Drawing(560, 170).fill(path(disc(6, 42, 270, 40, 32)), "#6b4a3a", 0.2)
d.piece("M-236-30V8q-14 34 22 40l26-14q60 22 140 24l14 14h68l14-14q80-2 140-24l26 14q36-6 22-40V-30Z", WOOD, -236, 236)
d.piece(path(disc(0, -30, 244, 46, 40)), WOOD, -120, 420).gleam("M-210-6Q-150 16-60 20", 5, 0.35).save("stand")
