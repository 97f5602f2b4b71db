#!/usr/bin/env python3
"""Draws the pictures beside this file. 100 units are one of the level; the light comes from the upper left."""
import math
import random
from contextlib import contextmanager
from pathlib import Path

lines = []
between = random.uniform


def tag(name, **values):
    words = (f'{key.replace("_", "-")}="{round(value, 2) if isinstance(value, float) else value}"'
             for key, value in values.items())
    lines.append(f"<{name} {' '.join(words)}/>")


def oval(x, y, rx, ry, fill, **more):
    tag("ellipse", cx=x, cy=y, rx=rx, ry=ry, fill=fill, **more)


def disc(x, y, r, fill, **more):
    tag("circle", cx=x, cy=y, r=r, fill=fill, **more)


def box(x, y, width, height, radius, fill, **more):
    tag("rect", x=x - width / 2, y=y - height / 2, width=width, height=height, rx=radius, fill=fill, **more)


def shape(path, fill, **more):
    tag("path", d=path, fill=fill, **more)


def stroke(path, color, width, **more):
    shape(path, "none", stroke=color, stroke_width=width, stroke_linecap="round", stroke_linejoin="round", **more)


def edge(color, width=3):
    return {"stroke": color, "stroke_width": width, "stroke_linejoin": "round"}


def gradient(*colors, down=False):
    name = f"g{len(lines)}"
    lines.append(f'<linearGradient id="{name}" x1="0%" y1="0%" x2="{0 if down else 100}%" y2="{100 * down}%">')
    for index, color in enumerate(colors):
        tag("stop", offset=index / (len(colors) - 1), stop_color=color)
    lines.append("</linearGradient>")
    return f"url(#{name})"


@contextmanager
def at(x=0, y=0, angle=0, scale=1, squash=1):
    lines.append(f'<g transform="translate({x:.1f} {y:.1f}) scale({scale:.2f} {scale * squash:.2f}) rotate({angle:.0f})">')
    yield
    lines.append("</g>")


def around(radius, degrees):
    return radius * math.cos(math.radians(degrees)), radius * math.sin(math.radians(degrees))


def strewn(count, radius):
    """Evenly over a disc, from the rim inwards."""
    return [around(radius * math.sqrt((i + 0.5) / count), i * 137.5) for i in reversed(range(count))]


def frill(rx, ry, count, depth):
    """An oval with a scalloped rim."""
    def point(i, grown):
        x, y = around(1, 360 * i / count)
        return f"{x * (rx + grown):.0f} {y * (ry + grown):.0f}"
    return f"M{point(0, 0)}" + "".join(
        f"Q{point(i + 0.5, depth * (1 + 0.4 * math.sin(i * 2.3)))} {point(i + 1, 0)}" for i in range(count)) + "Z"


def save(name, width, height, draw):
    lines.clear()
    random.seed(name)
    draw()
    head = f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{-width / 2:g} {-height / 2:g} {width} {height}">'
    (Path(__file__).parent / f"{name}.svg").write_text("\n".join([head, *lines, "</svg>\n"]))


def grains(places, length, width, *colors):
    """Short strokes in all directions, each with a shade below it."""
    path = "".join("M{:.0f} {:.0f}l{:.0f} {:.0f}".format(x, y, *around(length, between(0, 360))) for x, y in places)
    stroke(path, colors[0], width + 1.5, transform="translate(0.8 1.2)")
    stroke(path, colors[1], width)


# ---- The bench

def waves(columns, rows, radius, ink):
    for row in range(rows):
        for column in range(columns - row % 2):
            x, y = (2 * column + row % 2 + 1 - columns) * radius, (row + 1 - rows / 2) * radius
            stroke("".join(f"M{x - r:.0f} {y:.0f}a{r:.0f} {r:.0f} 0 0 1 {2 * r:.0f} 0"
                           for r in (radius * 0.85, radius * 0.55, radius * 0.25)), ink, radius / 11)


def cloth():
    box(3, 6, 548, 466, 16, "#5a2f3a", opacity=0.18)
    box(0, 0, 548, 466, 14, gradient("#4f6fb5", "#3d5799", down=True))
    waves(12, 20, 22, "#7591cf")
    box(0, 0, 536, 454, 9, "none", **edge("#e8eefc", 2.5))


def runner():
    """Where the bowls stand; wider than any screen."""
    box(0, 4, 770, 366, 0, "#5a2f3a", opacity=0.12)
    box(0, 0, 770, 366, 0, gradient("#fff6ea", "#f9e9d6", down=True))
    waves(14, 12, 28, "#f3dcc6")
    for y in (-174, 174):
        stroke(f"M-385 {y}H385", "#f2a79c", 5)
    for side in (-1, 1):
        for x, y, size in ((238, 116, 1), (272, 72, 0.7), (204, 148, 0.55), (322, 124, 0.9), (336, -60, 0.7)):
            with at(x * side, y, x, size):
                blossom("#ffdbe2", "#f7a9bd")


def slats(left, right, height, step):
    fill = gradient("#e3eba0", "#c6d675", "#9fb653")
    for x in range(left, right + 1, step):
        box(x, between(-1.5, 1.5), step - 1, height, 6, fill)


def mat():
    box(3, 5, 440, 352, 8, "#5b4a22", opacity=0.25)
    box(0, 0, 436, 344, 4, "#7d9340")
    slats(-210, 210, 352, 15)
    for y in (-164, -60, 60, 164):
        stroke(f"M-216 {y}H216", "#fffbe8", 4, stroke_dasharray="9 6")


def rolled_mat(width):
    box(10, 5, width, 356, 20, "#33300f", opacity=0.28)
    if width > 100:
        for y in (-176, 176):
            with at(0, y):
                shape(frill(40, 10, 11, 8), "#8fd45a", **edge("#54a23a", 2))
    box(0, 0, width, 356, 16, gradient("#b4c768", "#eef3b8", "#d0de84", "#adc25e", "#7d9340"), **edge("#6b8035"))
    for degrees in range(24, 170, 16):
        stroke(f"M{around(width / 2, degrees)[0]:.0f} -175v350", "#7d9340", 2, opacity=0.7)
    for y in (-160, -60, 60, 160):
        stroke(f"M{3 - width / 2} {y}q{width / 2 - 3} {y / 14:.0f} {width - 6} 0", "#fffbe8", 4, stroke_dasharray="9 6")


def flecks(count, width, height):
    for color in ("#4b7a55", "#152a20"):
        stroke("".join(f"M{between(-width, width - 10):.0f} {between(-height, height):.0f}h{between(2, 10):.0f}"
                       for _ in range(count)), color, 2, opacity=0.55)


def nori():
    box(2, 3, 366, 312, 8, "#1c2410", opacity=0.3)
    box(0, 0, 364, 310, 7, gradient("#35604a", "#234434", "#1d382c"), **edge("#16291f"))
    for x in range(-150, 151, 30):
        stroke(f"M{x} -148v296", "#5b8c68", 2, opacity=0.25)
    flecks(110, 174, 148)
    shape("M-176 -40L-70 -149H-20L-176 20Z", "#ffffff", opacity=0.07)


def nori_stack():
    for angle in (-9, 7):
        with at(angle=angle, scale=0.27):
            nori()
            box(0, 0, 364, 310, 7, "none", **edge("#6b9a74", 6))


def rice_grains(places):
    for part in (places[::2], places[1::2]):
        grains(part, 8, 6.5, "#dfd3b8", "#fffefa")


def rice():
    box(0, 0, 326, 280, 22, "#f3ecda")
    rice_grains([(x + between(-4, 4), y + between(-4, 4)) for x in range(-158, 159, 12) for y in range(-136, 137, 13)
                 if abs(x) + abs(y) < 284])


def rice_heap(radius=62):
    disc(2, 3, radius, "#cdbf9f")
    disc(0, 0, radius - 1, "#f3ecda")
    rice_grains(strewn(radius * radius // 34, radius - 5))


def paddle():
    outline = "M0 -104C52 -104 54 -40 30 -8C14 12 13 30 17 82Q18 104 0 104Q-18 104 -17 82C-13 30 -14 12 -30 -8C-54 -40 -52 -104 0 -104Z"
    shape(outline, gradient("#f7d6a0", "#e6b06c", "#c98b47"), **edge("#96602c", 4))
    shape("M-14 34H14L17 82Q18 104 0 104Q-18 104 -17 82Z", gradient("#fb8f7f", "#e2503f"), **edge("#a93328", 4))
    stroke("M-7 46L-8 80", "#ffffff", 4, opacity=0.5)
    with at(0, -56):
        rice_heap(35)


def seeds(places):
    grains(places[::2], 3, 4, "#b9822f", "#eec06a")
    grains(places[1::2], 3, 3, "#1e1a1c", "#4a4044")


def sesame():
    seeds([(x + between(-11, 11), y + between(-11, 11)) for x in range(-144, 145, 24) for y in range(-120, 121, 24)])


def sesame_heap(radius=54):
    disc(0, 0, radius, "#d9a650")
    grains(strewn(radius * radius // 16, radius - 1), 3, 4, "#b9822f", "#f6d590")
    seeds(strewn(radius * radius // 36, radius - 3))


# ---- The fillings, upright, half as long as the roll

def lettuce():
    shape(frill(82, 62, 15, 18), "#2c5a1e", opacity=0.25, transform="translate(2 4)")
    shape(frill(82, 62, 15, 18), gradient("#8fd858", "#5fb83e", down=True), **edge("#489a33"))
    shape(frill(62, 46, 11, 13), "#a9e474")
    stroke("M0 58V-44M0 38Q-30 28 -54 4M0 38Q30 28 54 4M0 8Q-22 -4 -38 -28M0 8Q22 -4 38 -28", "#e4f8bd", 5)


def strip(colors, rim, radius=10):
    box(3, 4, 48, 142, radius, "#3a2a14", opacity=0.25)
    box(0, 0, 46, 140, radius, gradient(*colors), **edge(rim))


def cucumber():
    strip(("#e9f8c0", "#c3e88a", "#9fd566"), "#2f7d35")
    shape("M10 -70h4q9 0 9 10V60q0 10 -9 10h-4Z", "#35913d")
    stroke("M16 -58V58", "#6dc05a", 2.5, stroke_dasharray="12 9")
    for y in range(-52, 53, 17):
        oval(-8, y, 3.5, 6, "#fbffe8", **edge("#b2dc78", 1.5))


def salmon():
    strip(("#ffa06b", "#fb7f48", "#ee6534"), "#c94e26")
    stroke("".join(f"M-19 {y + 12}Q-4 {y - 6} 19 {y - 8}" for y in range(-54, 55, 21)), "#ffe1c8", 4.5)
    stroke("M-15 -58V-22", "#ffffff", 4, opacity=0.5)


def egg():
    strip(("#fff09a", "#ffd94e", "#f5bd30"), "#d1961c")
    stroke("M-8 -64Q-13 -20 -7 10T-8 64M9 -64Q4 -30 10 6T8 64", "#eaab28", 2.5)
    for x, y in ((-1, -42), (14, -10), (-14, 24), (2, 46)):
        oval(x, y, 5, 9, "#e39b2b", opacity=0.4)
        box(-x * 0.8, y + 8, 5, 4, 1, "#62b145")


def crab():
    strip(("#fffdf6", "#f8e9d8"), "#b5302e", 14)
    shape("M-9 -69H9Q22 -69 22 -56V56Q22 69 9 69H-9Q-14 0 -9 -69Z", gradient("#ff7a68", "#ea4640", "#cf3434"))
    stroke("M0 -60V20M11 -30V60", "#ffb0a0", 2.5)


def shrimp():
    body = "M-2 -70C26 -70 30 -20 18 16Q12 36 4 46L-10 40C-4 14 -24 -12 -23 -42Q-22 -70 -2 -70Z"
    shape(body, "#3a2a14", opacity=0.25, transform="translate(3 4)")
    shape("M-3 38Q-26 50 -22 68Q-8 68 -3 58Q2 72 16 68Q18 50 -3 38Z", "#f2553f", **edge("#c43d2e"))
    shape(body, gradient("#fff3e8", "#ffd0b8", "#ffab8c"), **edge("#dd6a4c"))
    stroke("M-16 -52Q0 -62 15 -53M-17 -32Q2 -42 20 -32M-13 -12Q5 -21 20 -10M-7 7Q6 0 16 9M-4 25Q4 21 10 27", "#ff7c58", 7)


def heap_of(piece):
    def draw():
        for x, angle in ((-32, -6), (32, 6), (0, 0)):
            with at(x, 0, angle, 0.74 if x == 0 else 0.6):
                piece()
    return draw


def lettuce_heap():
    for angle in (20, 110):
        with at(angle=angle, scale=0.62):
            lettuce()


# ---- The roll and its slices

def roll():
    box(9, 6, 140, 312, 24, "#1c2410", opacity=0.3)
    for side in (-1, 1):
        with at(0, 154 * side, 90 - 90 * side):
            oval(0, 0, 60, 13, "#fbf6e8", **edge("#dfd3b8", 2))
            shape(frill(38, 12, 11, 9), "#8fd45a", **edge("#54a23a", 2))
            for x, color, rim in ((-22, "#fb7f48", "#c94e26"), (0, "#ffd94e", "#d1961c"), (21, "#ea4640", "#b5302e")):
                box(x, 6 + (x == 0) * 4, 19, 30, 5, color, **edge(rim, 2))
    box(0, 0, 138, 308, 20, gradient("#27493a", "#47785a", "#2b503d", "#1f3c2e", "#15281f"), **edge("#12221a"))
    flecks(50, 60, 144)
    stroke("M-36 -132V60M-36 84V112", "#ffffff", 9, opacity=0.22)
    grains([(between(-48, 48), y) for y in range(-138, 139, 9)], 3, 3.5, "#8a6426", "#f2cf86")


def cut():
    stroke("M-67 0Q0 9 67 0", "#0f1c15", 12)
    stroke("M-65 1Q0 10 65 1", "#fffaf0", 6)
    for x, color in ((-28, "#8fd45a"), (-12, "#fb7f48"), (4, "#ffd94e"), (20, "#ea4640")):
        stroke(f"M{x} 5h9", color, 6)


def face():
    disc(0, 0, 56, "#234434", **edge("#16291f", 2))
    disc(0, 0, 49, "#f3ecda")
    for radius, count in ((43, 24), (36, 18)):
        grains([around(radius - 1, 360 * i / count) for i in range(count)], 4, 5.5, "#dfd3b8", "#fffefa")
    seeds([around(42, degrees) for degrees in range(10, 360, 45)])
    shape(frill(30, 30, 11, 8), "#6cc244", **edge("#489a33", 1.5))
    pieces = (("#fb7f48", "#ffe1c8", 5), ("#ffd94e", "#fff3b0", 3), ("#ea4640", "#fffaf0", 10),
              ("#3f9c42", "#dcf4a8", 6), ("#ff9d80", "#fff0e4", 10))
    for index, (color, inner, radius) in enumerate(pieces):
        with at(*around(18, index * 72 - 126), index * 72 + 54):
            box(0, 0, 21, 21, radius, color)
            box(0, 0, 11, 11, radius / 2, inner, opacity=0.9 if index > 1 else 0.5)
    disc(0, 0, 8, "#ffb03a")


def slice_above():
    disc(3, 5, 56, "#16100c", opacity=0.3)
    disc(1, 2, 56, "#16291f")
    face()


def dollop():
    disc(1, 3, 25, "#6b4a1a", opacity=0.3)
    shape(frill(21, 21, 8, 7), gradient("#fffbe6", "#ffe9a8", down=True), **edge("#c98f2e", 2.5))
    stroke("M-14 6C-18 -16 14 -20 15 -1C15 13 -6 14 -6 2Q-5 -6 3 -3", "#e8bd62", 3)
    stroke("M-14 -11Q-9 -17 -2 -17", "#ffffff", 3)


def mayo_heap():
    disc(0, 0, 58, "#f9dd90", **edge("#e8bd62", 2))
    for x, y in [around(33, degrees) for degrees in range(0, 360, 60)] + [(0, 0)]:
        with at(x, y, scale=0.92):
            dollop()


def roe(count=8, radius=14):
    for x, y in strewn(count, radius):
        disc(x, y, 7, "#ff6b2c", **edge("#cf3f14", 1.5))
        disc(x - 2, y - 2.4, 2.2, "#ffe9cf")


def roe_heap():
    disc(0, 0, 56, "#d9481a")
    with at(scale=1.25):
        roe(60, 42)


# ---- The table

SLOTS = [(x, y) for y in (-64, 64) for x in (-180, -60, 60)]


def tray():
    box(4, 9, 534, 308, 44, "#5a2f3a", opacity=0.25)
    box(0, 0, 532, 306, 42, gradient("#ee6553", "#c93c36", down=True), **edge("#9c2a2a"))
    box(0, 0, 518, 292, 36, "none", **edge("#ffd98a", 3))
    box(0, 0, 502, 276, 30, gradient("#b93230", "#dc4c40", "#e25646", down=True))
    stroke("M-236 -141H-120", "#ffffff", 4, opacity=0.4)
    for x, y in SLOTS:
        disc(x, y, 51, "#ffffff", opacity=0.4)
    for y in (-64, 64):
        with at(187, y, y, 1.2):
            blossom("#f08a62", "#c93c36")
    for x in (-120, 0):
        with at(x, 0, scale=0.5):
            blossom("#ffd98a", "#c93c36")


def blossom(petal="#ffd3de", heart="#f2789b"):
    for degrees in range(0, 360, 72):
        shape("M0 0C-20 -12 -14 -30 -5 -30L0 -25L5 -30C14 -30 20 -12 0 0Z", petal, transform=f"rotate({degrees})",
              **edge(heart, 1.2))
    disc(0, 0, 6, heart)
    disc(0, 0, 2.5, "#ffe28a")


def dish(colors, rim):
    disc(2, 5, 57, "#3a1414", opacity=0.25)
    disc(0, 0, 56, gradient("#ffffff", "#e6e9f2", down=True), **edge("#8ea0c8", 2.5))
    disc(0, 0, 49, "none", **edge("#4f6fb5", 3))
    disc(0, 0, 41, gradient(*colors, down=True), **edge(rim, 2))
    stroke("M-29 -10Q-24 -26 -8 -30", "#ffffff", 5, opacity=0.55)


def soy():
    dish(("#3d1f12", "#7a4020"), "#2c150c")
    grains(strewn(9, 24), 3, 3.5, "#8a6426", "#f2cf86")


def chilli():
    dish(("#e8641f", "#ff9a3c"), "#c24a14")
    for x, y in strewn(4, 24):
        disc(x + 3, y + 4, 6.5, "#ffd98a", **edge("#d42a22", 4))


def twig():
    stroke("M-200 20Q-90 -14 10 6T200 -14M-90 2L-50 -30M60 12L110 34", "#8a5a44", 8)
    for x, y, angle in ((-150, -12, -50), (-20, 26, 150), (90, -16, 40), (168, 16, 120)):
        with at(x, y, angle):
            shape("M0 16Q-18 -6 0 -28Q18 -6 0 16Z", "#7cc65a", **edge("#54a23a", 2))
    for x, y, size in ((-176, 12, 0.8), (-112, 4, 1.15), (-48, -26, 0.9), (8, 6, 1.3), (70, 10, 0.85), (116, 28, 0.8),
                       (140, -10, 1.1), (196, -14, 0.7)):
        with at(x, y, x, size):
            blossom("#fff4f6")


def soup():
    disc(0, 0, 58, gradient("#cf9545", "#ecc070", down=True))
    for index, (x, y) in enumerate(strewn(13, 46)):
        with at(x, y, index * 50):
            if index % 3 == 0:
                box(0, 0, 19, 19, 4, "#fffaf0", **edge("#e3d2ac", 2))
            elif index % 3 == 1:
                disc(0, 0, 5.5, "#e6f7c0", **edge("#5fb83e", 3.5))
            else:
                shape(frill(10, 5, 5, 4), "#3c6b45")


def side_dish(count, piece):
    def draw():
        for x, y in strewn(count, 36):
            with at(x, y, between(0, 360)):
                piece()
    return draw


def kimchi():
    shape(frill(23, 14, 7, 7), "#f0622f", **edge("#bf3a1c", 2))
    stroke("M-15 0H14M-4 0l9 -7M-4 0l9 7", "#ffcf98", 3.5)


def radish():
    shape("M-25 -8A25 25 0 0 0 25 -8Z", "#ffe04a", **edge("#dfa91a"))
    stroke("M-14 -3A15 15 0 0 0 14 -3", "#fff4a8", 3)


def bean():
    shape("M-30 0Q-20 -13 -9 -9Q0 -14 9 -9Q20 -13 30 0Q20 12 9 8Q0 13 -9 8Q-20 12 -30 0Z", "#7cc64e", **edge("#458f30", 2))
    for x in (-16, 0, 16):
        oval(x, -2, 5, 4, "#b4e786")


def tea():
    box(3, 6, 430, 150, 60, "#5a2f3a", opacity=0.15)
    box(0, 0, 430, 150, 60, gradient("#ecd0a8", "#dcb684", down=True), **edge("#c39c6a"))
    with at(-100, 0):
        shape("M-40 -16L-92 -7V7L-40 16Z", "#7fb7a4", **edge("#5c9784"))
        stroke("M50 -20C98 -26 98 26 50 20", "#5c9784", 10)
        disc(0, 0, 60, gradient("#b2dccb", "#76b09c", down=True), **edge("#5c9784"))
        disc(0, 0, 35, "#a3d2c0", **edge("#5c9784"))
        disc(0, 0, 10, "#e9f7f0", **edge("#5c9784", 2))
        stroke("M-48 -14Q-40 -42 -14 -49", "#ffffff", 5, opacity=0.6)
    for x, y in ((52, -14), (148, 12)):
        disc(x + 2, y + 4, 41, "#8a6426", opacity=0.25)
        disc(x, y, 40, "#b2dccb", **edge("#5c9784"))
        disc(x, y, 30, gradient("#b4c25a", "#d6de86", down=True))
        stroke(f"M{x - 20} {y - 6}q4 -13 16 -15", "#ffffff", 4, opacity=0.6)


def standing_slice():
    oval(5, 52, 62, 38, "#3a1414", opacity=0.3)
    shape("M-56 0V46A56 38 0 0 0 56 46V0Z", gradient("#27493a", "#47785a", "#234434", "#15281f"), **edge("#16291f", 2))
    stroke("M-34 40v24", "#ffffff", 6, opacity=0.2)
    with at(squash=0.72):
        face()
    with at(0, -4, scale=0.92, squash=0.8):
        dollop()
    with at(0, -11, scale=0.8):
        roe()


def platter(eaten=0):
    """The finished tray from the front. The eaten ones are missing in the front row, from its middle."""
    random.seed("platter")
    rim = "M-205 -92H205Q232 -92 238 -66L272 96Q278 128 244 128H-244Q-278 128 -272 96L-238 -66Q-232 -92 -205 -92Z"
    shape(rim, "#3a1414", opacity=0.2, transform="translate(3 26)")
    shape(rim, "#9c2a2a", transform="translate(0 16)")
    shape(rim, gradient("#ee6553", "#d6453c", down=True))
    shape(rim, gradient("#b93230", "#e25646", down=True), transform="translate(0 2) scale(0.95 0.9)", **edge("#ffd98a"))
    for y, size, sauce in ((-74, 0.92, soy), (26, 1.02, chilli)):
        for x in (-178, -62, 54):
            before = len(lines)
            with at(x * size, y, scale=size):
                standing_slice()
            if y > 0 and x in (-62, 54)[:eaten]:
                del lines[before:]
        oval(182 * size, y + 50, 50 * size, 36 * size, "#b9c4de")
        with at(182 * size, y + 36, scale=size, squash=0.68):
            sauce()


def icon():
    oval(0, 62, 150, 76, "#9c2a2a")
    oval(0, 52, 150, 76, "#e25646")
    oval(0, 52, 140, 68, "none", **edge("#ffd98a"))
    for x, y in ((0, -68), (-64, 8), (64, 8)):
        with at(x, y, scale=1.12):
            standing_slice()


def card():
    box(2, 5, 336, 84, 16, "#5a2f3a", opacity=0.2)
    box(0, 0, 336, 84, 16, "#fffaf0", **edge("#e9c6a6"))


def tick():
    disc(0, 0, 17, "#6cc465", **edge("#ffffff"))
    stroke("M-8 0l6 6l10 -12", "#ffffff", 5)


# ---- The opening, as large as any screen

def cloud():
    for color, lift in (("#d9eefb", 8), ("#ffffff", 0)):
        for x, y, r in ((-62, 12, 32), (-18, -10, 46), (36, 2, 38), (72, 18, 26)):
            disc(x, y + lift, r, color)
        box(4, 26 + lift, 150, 36, 18, color)


def sky():
    box(0, 0, 760, 1320, 0, gradient("#7cc8f2", "#b8e4fa", "#ffe9e4", "#ffe9e4", down=True))
    disc(150, -330, 86, "#fff6cf", opacity=0.5)
    disc(150, -330, 60, "#ffe58a")
    shape("M-380 340L-230 190Q-200 165 -170 190L-90 262L50 110Q85 78 120 110L380 340V400H-380Z", "#9db4e0")
    shape("M8 156L50 110Q85 78 120 110L170 155L128 146L104 172L78 146L48 170Z", "#ffffff")
    shape("M-380 330Q-200 250 0 320T380 300V660H-380Z", "#a9dc8c")
    shape("M-380 420Q-120 360 100 410T380 400V660H-380Z", "#86c970")
    for x, y in ((-230, 330), (-90, 410), (70, 350), (220, 430), (-330, 470), (340, 330), (0, 560)):
        box(x, y + 36, 12, 56, 5, "#8a5a44")
        with at(x, y):
            shape(frill(46, 36, 9, 16), "#f9aec4")
            shape(frill(28, 20, 7, 11), "#ffd3de", transform="translate(-9 -9)")


def plane():
    shape("M-170 -10L-206 -96Q-208 -108 -192 -106Q-160 -102 -120 -30Z", "#e2503f", **edge("#a93328"))
    shape("M60 -40Q78 -96 100 -84L126 -36Z", "#d9f1ff", opacity=0.85, **edge("#8fc4e4"))
    shape("M-200 -26Q-120 -44 -76 -44Q-10 -10 60 -44H130Q190 -40 192 16Q190 74 120 78H0Q-130 60 -200 -4Q-210 -18 -200 -26Z",
          gradient("#ffffff", "#fff3e0", "#ecd5b8", down=True), **edge("#c9a982"))
    shape("M140 -43Q190 -36 192 16Q190 68 140 76Q156 16 140 -43Z", "#e2503f", **edge("#a93328"))
    stroke("M-180 -10Q-80 22 140 14", "#4f6fb5", 10)
    shape("M-36 36H70Q50 100 -30 116Q-76 122 -68 98Z", gradient("#fb8f7f", "#e2503f", down=True), **edge("#a93328"))
    oval(198, 16, 14, 16, "#ffd04d", **edge("#bf7f17"))


def propeller():
    oval(0, 0, 9, 76, "#8a93a8", opacity=0.75)


def bar():
    box(0, 0, 760, 1320, 0, gradient("#ffd9d6", "#fff0e2", down=True))
    waves(11, 34, 40, "#fff8f2")


for name, piece in {"cucumber": cucumber, "salmon": salmon, "egg": egg, "crab": crab, "shrimp": shrimp}.items():
    save(name, 60, 152, piece)
    save(f"{name}-heap", 130, 130, heap_of(piece))
for name, draw in {
        "nori-heap": nori_stack, "rice-heap": rice_heap, "sesame-heap": sesame_heap, "lettuce-heap": lettuce_heap,
        "mayo-heap": mayo_heap, "roe-heap": roe_heap, "soup": soup, "kimchi": side_dish(10, kimchi),
        "radish": side_dish(8, radish), "beans": side_dish(9, bean)}.items():
    save(name, 130, 130, draw)
for picture in (
        ("cloth", 560, 484, cloth), ("runner", 770, 380, runner),
        ("mat", 450, 366, mat), ("mat-full", 170, 400, lambda: rolled_mat(146)),
        ("mat-empty", 170, 400, lambda: rolled_mat(70)), ("nori", 374, 322, nori), ("rice", 344, 300, rice),
        ("paddle", 96, 216, paddle), ("sesame", 330, 280, sesame), ("pinch", 80, 80, lambda: sesame_heap(32)),
        ("lettuce", 200, 160, lettuce), ("roll", 164, 366, roll), ("cut", 150, 26, cut),
        ("slice", 124, 124, slice_above), ("mayo", 60, 60, dollop), ("roe", 48, 48, roe), ("tray", 546, 330, tray),
        ("soy", 124, 124, soy), ("chilli", 124, 124, chilli), ("twig", 450, 120, twig), ("tea", 444, 168, tea),
        ("bite", 140, 184, standing_slice), ("platter", 560, 316, platter),
        ("platter-5", 560, 316, lambda: platter(1)), ("platter-4", 560, 316, lambda: platter(2)),
        ("icon", 310, 290, icon),
        ("card", 346, 98, card), ("tick", 40, 40, tick), ("cloud", 204, 120, cloud), ("sky", 760, 1320, sky),
        ("plane", 430, 250, plane), ("propeller", 20, 156, propeller), ("bar", 760, 1320, bar)):
    save(*picture)
