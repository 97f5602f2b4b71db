#!/usr/bin/env python3
"""Draws the delivery box beside this file, and lends its pen to the levels that furnish rooms.

Things are drawn where they stand in their room: 100 units are one of the level, and y points down. Each picture
is cut to what it shows, and its `at` and `width` for the template are printed.
"""
import colorsys
import re
import sys
from contextlib import contextmanager
from math import cos, radians, sin
from pathlib import Path

WHITE, CREAM, INK, GLOW = "#ffffff", "#fff5e2", "#5a3d3a", "#ffe9a3"
OAK, WALNUT, GOLD, CLAY, STEEL = "#e3ab6b", "#a86a44", "#ffc94d", "#e58357", "#c9d6e2"
CORAL, PINK, TEAL, SKY, LILAC = "#f5725f", "#f9a3bd", "#3dbdb4", "#7cc3f2", "#b39ae8"
LEAF, MOSS, LIME = "#4fb065", "#2f8f5b", "#8ed06a"

FOLDER = Path(sys.argv[0]).resolve().parent
drawn = {}  # by name: its lines, its gradients and the points that it reaches
_lines, _gradients, _points, _moves = [], {}, [], []


def tone(color, change):
    """Lighter above 0, darker below."""
    hue, light, strength = colorsys.rgb_to_hls(*(int(color[i:i + 2], 16) / 255 for i in (1, 3, 5)))
    light += (1 - light) * change if change > 0 else light * change
    strength *= 1 + min(change, 0) * 0.9
    return "#" + "".join(f"{round(part * 255):02x}" for part in colorsys.hls_to_rgb(hue, light, strength))


def _number(value):
    return f"{round(value, 2):g}"


def _tidy(text):
    return re.sub(r"-?\d+\.\d{3,}(e-\d+)?", lambda found: _number(float(found[0])), text)


def _reach(path, margin):
    """Paths have only the absolute commands M, L, H, V, Q, C and Z."""
    here = (0, 0)
    for command, text in re.findall(r"([MLHVQC])([^MLHVQCZ]*)", path):
        values = [float(value) for value in text.split()]
        if command in "HV":
            values = [values[0], here[1]] if command == "H" else [here[0], values[0]]
        corners = list(zip(values[::2], values[1::2]))
        for step in range(1, 9):
            row = ([here] if command in "QC" else []) + corners
            while len(row) > 1:
                row = [tuple(p + (q - p) * step / 8 for p, q in zip(a, b)) for a, b in zip(row, row[1:])]
            (x, y), room = row[0], margin
            for dx, dy, angle, sx, sy in reversed(_moves):
                c, s = cos(radians(angle)), sin(radians(angle))
                x, y, room = dx + x * sx * c - y * sy * s, dy + x * sx * s + y * sy * c, room * abs(sx)
            _points.extend([(x - room, y - room), (x + room, y + room)])
        here = corners[-1]


def _add(path, looks, margin):
    path = _tidy(path)
    _reach(path, margin)
    _lines.append(f'<path d="{path}" {looks}/>')


def gradient(*colors, slant=0):
    name = "g" + "".join(color[1:] for color in colors) + str(slant)
    _gradients[name] = [f'<linearGradient id="{name}" x1="0%" y1="0%" x2="{slant}%" y2="100%">'] + [
        f'<stop offset="{_number(i / (len(colors) - 1))}" stop-color="{color}"/>'
        for i, color in enumerate(colors)] + ["</linearGradient>"]
    return f"url(#{name})"


def shape(path, color, flat=None):
    """A solid part with a darker edge, lit from the upper left. With `flat`, a patch of that opacity."""
    if flat:
        return _add(path, f'fill="{color}"' + (f' opacity="{flat}"' if flat < 1 else ""), 0)
    fill = gradient(tone(color, 0.24), color, tone(color, -0.1), slant=35)
    _add(path, f'fill="{fill}" stroke="{tone(color, -0.3)}" stroke-width="2.6" stroke-linejoin="round"', 2)


def line(path, color, width=3, opacity=1):
    _add(path, f'fill="none" stroke="{color}" stroke-width="{_number(width)}" stroke-linecap="round" '
         'stroke-linejoin="round"' + (f' opacity="{opacity}"' if opacity < 1 else ""), width / 2)


def rod(path, color, width):
    line(path, tone(color, -0.3), width + 4)
    line(path, color, width)


def gleam(path, width=5):
    line(path, WHITE, width, 0.55)


def box(x, y, width, height, color, r=6, flat=None):
    right, low = x + width, y + height
    if r == 0:
        return shape(f"M{x} {y}H{right}V{low}H{x}Z", color, flat)
    shape(f"M{x + r} {y}H{right - r}Q{right} {y} {right} {y + r}V{low - r}Q{right} {low} {right - r} {low}"
          f"H{x + r}Q{x} {low} {x} {low - r}V{y + r}Q{x} {y} {x + r} {y}Z", color, flat)


def ellipse(x, y, rx, ry):
    a, b = rx * 0.5523, ry * 0.5523
    return (f"M{x - rx} {y}C{x - rx} {y - b} {x - a} {y - ry} {x} {y - ry}"
            f"C{x + a} {y - ry} {x + rx} {y - b} {x + rx} {y}C{x + rx} {y + b} {x + a} {y + ry} {x} {y + ry}"
            f"C{x - a} {y + ry} {x - rx} {y + b} {x - rx} {y}Z")


def oval(x, y, rx, ry, color, flat=None):
    shape(ellipse(x, y, rx, ry), color, flat)


def disc(x, y, r, color, flat=None):
    oval(x, y, r, r, color, flat)


def through(*points):
    return "M" + "L".join(f"{x} {y}" for x, y in points) + "Z"


def around(x, y, r, angle):
    """The point at this angle, clockwise from straight up."""
    return x + r * sin(radians(angle)), y - r * cos(radians(angle))


@contextmanager
def moved(x, y, angle=0, scale=1, mirror=1):
    _lines.append(_tidy(f'<g transform="translate({x} {y}) rotate({angle}) scale({scale * mirror} {scale})">'))
    _moves.append((x, y, angle, scale * mirror, scale))
    yield
    _moves.pop()
    _lines.append("</g>")


@contextmanager
def picture(name, x=0, y=0, scale=1):
    """What is drawn inside counts from this place in the room."""
    for collected in (_lines, _gradients, _points):
        collected.clear()
    with moved(x, y, 0, scale):
        yield
    drawn[name] = (list(_lines), dict(_gradients), list(_points))
    xs, ys = zip(*_points)
    left, top = round(min(xs)) - 1, round(min(ys)) - 1
    width, height = round(max(xs)) + 1 - left, round(max(ys)) + 1 - top
    text = [f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}">']
    text += [row for rows in _gradients.values() for row in rows]
    text += [f'<g transform="translate({-left} {-top})">', *_lines, "</g>", "</svg>"]
    (FOLDER / f"{name}.svg").write_text("\n".join(text) + "\n")
    print(f'{name}: "at": [{_number((left + width / 2) / 100)}, {_number(-(top + height / 2) / 100)}], '
          f'"width": {_number(width / 100)}  ({_number(height / 100)} high)')


def paste(*names):
    """Earlier pictures once more, each in its place."""
    for lines, gradients, points in map(drawn.get, names):
        _lines.extend(lines)
        _gradients.update(gradients)
        dx, dy = _moves[-1][:2]
        _points.extend((x + dx, y + dy) for x, y in points)


# ---- Small things that every room has


def ground(x, y, rx):
    oval(x, y, rx, 7 + rx * 0.06, "#3c2030", 0.2)


def star(x, y, r, color, flat=None):
    shape(through(*(around(x, y, r * (0.5 if i % 2 else 1), i * 36) for i in range(10))), color, flat)


def heart(x, y, r, color, flat=None):
    with moved(x, y, 0, r / 20):
        shape("M0 18C-34 -4 -14 -28 0 -10C14 -28 34 -4 0 18Z", color, flat)


def leaf(x, y, angle, length, color=LEAF, fat=0.36):
    side = length * fat
    with moved(x, y, angle):
        shape(f"M0 0C{-side} {-length * 0.2} {-side} {-length * 0.7} 0 {-length}"
              f"C{side} {-length * 0.7} {side} {-length * 0.2} 0 0Z", color)
        line(f"M0 {-length * 0.1}V{-length * 0.75}", tone(color, 0.4), 2)


def blossom(x, y, r, color):
    for angle in range(0, 360, 72):
        disc(*around(x, y, r * 0.58, angle), r * 0.46, color, 1)
    disc(x, y, r * 0.3, GOLD, 1)


def tracks(color, opacity, *places):
    """Paw prints, each with its x, y and angle."""
    for x, y, angle in places:
        with moved(x, y, angle):
            oval(0, 4, 12, 9, color, opacity)
            for toe in (-60, -20, 20, 60):
                disc(*around(0, 4, 17, toe), 4.5, color, opacity)


def pot(x, y, width, height, color):
    """Standing on this place."""
    half, top = width / 2, y - height
    shape(f"M{x - half} {top}H{x + half}L{x + half * 0.76} {y - 8}Q{x + half * 0.72} {y} {x + half * 0.55} {y}"
          f"H{x - half * 0.55}Q{x - half * 0.72} {y} {x - half * 0.76} {y - 8}Z", color)
    box(x - half - 4, top - 3, width + 8, height * 0.27, tone(color, 0.15), 5)
    gleam(f"M{x - half * 0.62} {top + height * 0.42}L{x - half * 0.52} {y - height * 0.2}", 4)


def cushion(x, y, width, height, color, angle=0):
    a, b = width / 2, height / 2
    with moved(x, y, angle):
        shape(f"M{-a} {-b}Q0 {-b * 0.72} {a} {-b}Q{a * 0.9} 0 {a} {b}Q0 {b * 1.15} {-a} {b}"
              f"Q{-a * 0.9} 0 {-a} {-b}Z", color)
        gleam(f"M{-a * 0.74} {-b * 0.1}L{-a * 0.76} {-b * 0.62}L{-a * 0.3} {-b * 0.58}", 4)


def cup(x, y, color):
    rod(f"M{x + 13} {y - 22}C{x + 30} {y - 24} {x + 28} {y - 6} {x + 11} {y - 8}", color, 3)
    shape(f"M{x - 17} {y - 28}H{x + 17}Q{x + 17} {y} {x} {y}Q{x - 17} {y} {x - 17} {y - 28}Z", color)
    oval(x, y - 28, 15, 4, WALNUT, 1)


def floor(back, front, far, near, columns, rows, colors):
    """Boards or tiles that run towards us: from y `back`, `far` to each side, to y `front` and `near`."""
    def corner(column, row):
        depth = (row / rows) ** 1.15
        return (2 * column / columns - 1) * (far + (near - far) * depth), back + (front - back) * depth

    shape(through(corner(0, 0), corner(columns, 0), corner(columns, rows), corner(0, rows)), colors[0], 1)
    for column in range(columns):
        for row in range(rows):
            tile = through(corner(column, row), corner(column + 1, row), corner(column + 1, row + 1),
                           corner(column, row + 1))
            shape(tile, colors[(column + row) % len(colors)], 1)
            line(tile, tone(colors[0], -0.3), 1.6, 0.3)
    box(-far, back, 2 * far, 12, "#3c2030", 0, 0.12)


def _carton():
    ground(0, 0, 118)
    box(-105, -135, 210, 135, "#dfa162", 9)
    box(72, -133, 31, 131, "#8a5226", 6, 0.16)
    box(-46, -104, 92, 78, CREAM, 12)
    shape("M-22 -64H22V-37H-22Z", GOLD)
    shape("M-32 -62L0 -92L32 -62Z", CORAL)
    heart(0, -51, 10, CORAL, 1)
    for x in (-88, -68):
        line(f"M{x} -18V-42M{x - 6} -35L{x} -43L{x + 6} -35", "#96602c", 3.5)


if __name__ == "__main__":
    with picture("box"):
        _carton()
    with picture("box-shut"):
        shape("M-105 -133L-84 -176H84L105 -133Z", "#f1c088")
        line("M0 -176V-133", "#b9803f")
        shape("M-15 -176H15L19 -133V-114L10 -119L0 -113L-10 -119L-19 -114V-133Z", CORAL)
        gleam("M-88 -141L-76 -167H-40", 4)
    with picture("box-open"):
        shape("M-84 -176L-92 -216H92L84 -176Z", "#e9b377")
        shape("M-105 -133L-84 -176H84L105 -133Z", "#7d4c28")
        for side in (-1, 1):
            with moved(0, 0, mirror=side):
                shape("M105 -133L84 -176L116 -204L138 -160Z", "#f1c088")
    with picture("box-full"):
        for x, angle, color in ((-50, -14, TEAL), (48, 12, PINK), (0, 2, GOLD)):
            with moved(x, -150, angle):
                box(-30, -48, 60, 76, color, 8)
                box(-6, -47, 12, 74, CREAM, 0, 1)
                for side in (-1, 1):
                    oval(side * 13, -54, 13, 8, CREAM)
    (FOLDER / "glow.svg").write_text(f"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200">
<radialGradient id="glow" gradientUnits="userSpaceOnUse" cx="100" cy="100" r="100">
<stop offset="0" stop-color="{GLOW}" stop-opacity="0.62"/>
<stop offset="0.45" stop-color="{GLOW}" stop-opacity="0.26"/>
<stop offset="1" stop-color="{GLOW}" stop-opacity="0"/>
</radialGradient>
<circle cx="100" cy="100" r="100" fill="url(#glow)"/>
</svg>
""")
