#!/usr/bin/env python3
"""Draws the shrimp in all its states, and what it lies on, into this folder."""
from math import cos, radians, sin
from pathlib import Path
from random import Random

chance = Random(1)


def write(name, box, *parts):
    text = f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{box}">\n' + "\n".join(parts) + "\n</svg>\n"
    (Path(__file__).parent / f"{name}.svg").write_text(text)


def path(d, fill="none", stroke="none", width=3, opacity=1):
    return (f'<path d="{d}" fill="{fill}" stroke="{stroke}" stroke-width="{width}" opacity="{opacity}" '
            'stroke-linejoin="round" stroke-linecap="round"/>')


def dot(point, r, fill):
    return f'<circle cx="{point[0]:.1f}" cy="{point[1]:.1f}" r="{r:.1f}" fill="{fill}"/>'


def box(w, h, r, fill, y=0):
    return f'<rect x="{-w / 2:g}" y="{y - h / 2:g}" width="{w}" height="{h}" rx="{r}" fill="{fill}"/>'


def group(transform, *parts):
    return "\n".join([f'<g transform="{transform}">', *parts, "</g>"])


# ---- The shrimp. Its back is an arc: `along` runs from the neck (0) to the tail (1), `out` from belly to back.

SHRIMP = "-210 -125 420 250"


def at(along, out):
    angle = radians(122 - 84 * along)
    radius = 160 + out * (46 - 27 * max(along, 0) ** 1.7)
    return 5 + radius * cos(angle), 125 - radius * sin(angle)


def trace(points):
    return "M" + " ".join(f"{x:.1f} {y:.1f}" for x, y in points)


def side(start, end, out):
    return [at(start + (end - start) * i / 12, out) for i in range(13)]


def bow(along, inner, outer, bulge):
    return [at(along + bulge * (1 - (i / 4 - 1) ** 2), inner + (outer - inner) * i / 8) for i in range(9)]


def band(start, end, inner, outer, front=-0.05):
    return trace(side(start, end, outer) + bow(end, inner, outer, 0.04)[::-1] + side(end, start, inner)
                 + bow(start, inner, outer, front)) + "Z"


FIN = [path("M0 0C14 -20 52 -22 74 0C52 22 14 20 0 0Z", "#f4603c", "#c93c22"),
       path("M16 0H60M22 -4L52 -9M22 4L52 9", stroke="#ffa27a", width=2.5)]
TAIL = [group(f"translate(126 22) rotate({angle})", *FIN) for angle in (14, 84, 49)]
BODY = TAIL + [path(band(0, 1, -0.88, 0.88, -0.11), "#ffd9c4", "#e58468"), path(band(0, 1, -0.85, -0.45), "#f9bba2")]
BODY += [path(band(i / 6.4, i / 6.4 + 0.07, -0.3, 0.84, 0.04), "#ff9672") for i in range(7)]
BODY += [path(trace(side(0.03, 0.6, 0.5)), stroke="#ffffff", width=6, opacity=0.6)]
write("shrimp-body", SHRIMP, *BODY)

SHELL = []
for i in reversed(range(6)):
    start, end = i / 6 - 0.04, (i + 1) / 6
    SHELL += [path(band(start, end, -1.04, 1.04), "#f4704a", "#c93c22"),
              path(band(start, end - 0.02, -0.2, 0.9), "#ff8f62"),
              path(trace(side(start + 0.1, end - 0.03, 0.58)), stroke="#ffd9c0", width=6)]
write("shrimp-shell", SHRIMP, *SHELL)

LEGS = [path(trace([at(a, -0.6)]) + f"q6 {48 - a * 20:.0f} -18 {70 - a * 34:.0f}", stroke=colour, width=width)
        for a in (0.06, 0.2, 0.34, 0.48, 0.62, 0.76) for colour, width in (("#d9532f", 10), ("#ffa27a", 5))]
write("shrimp-legs", SHRIMP, *LEGS)

HEAD = [path("M-168 28C-214 -30-170 -112-60 -112M-164 24C-186 -30-150 -88-96 -92", stroke="#d9452a", width=4),
        path("M-160 52l-26 26M-146 56l-12 34", stroke="#e8603a", width=7),
        path("M-96 -54C-140 -40-168 0-196 46C-150 68-90 62-50 30C-48 -6-66 -42-96 -54Z", "#f4603c", "#c93c22"),
        path("M-96 -46C-134 -32-156 0-178 36C-130 42-90 30-60 6C-64 -18-78 -38-96 -46Z", "#ff8558"),
        path("M-128 -18q14 -16 30 -18", stroke="#ffd9c0", width=7),
        path("M-96 48q16 -18 14 -42", stroke="#d9452a"), dot((-142, 18), 10, "#3b2a3f"), dot((-145, 15), 3.5, "#fff")]
write("shrimp-head", SHRIMP, *HEAD)
write("shrimp-whole", SHRIMP, *LEGS, *TAIL, *SHELL, *HEAD)

LUMPS = [(at(i / 15 - 0.07, out), chance.uniform(13, 19) - i * 0.3) for i in range(16) for out in (-0.78, 0, 0.78)]
CRUMBS = [(chance.uniform(-0.1, 0.93), chance.uniform(-1, 1), chance.uniform(2, 4.5)) for _ in range(90)]


def crust(edge, shade, plain, light):
    parts = TAIL + [dot(p, r + 3, edge) for p, r in LUMPS] + [path(band(-0.05, 0.93, -0.9, 0.9), shade)]
    parts += [dot(p, r, shade) for p, r in LUMPS] + [path(band(-0.05, 0.9, -0.3, 0.8), plain)]
    parts += [dot((x - 1, y - 3), r - 3, plain) for i, ((x, y), r) in enumerate(LUMPS) if i % 3]
    return parts + [dot(at(a, out), r, light if out > -0.3 else edge if r < 3 else plain) for a, out, r in CRUMBS]


GOLDEN = crust("#b4661a", "#e0922a", "#f7b640", "#ffe08c")
write("shrimp-coated", SHRIMP, *crust("#cdb284", "#eedcb6", "#fbf1d8", "#ffffff"))
write("shrimp-golden", SHRIMP, *GOLDEN)

# ---- Ice, the sieve and the dishes

CUBE = [box(116, 116, 28, "#8ccbe8", 6), box(108, 108, 26, "#e6f7ff"), path("M-34 6V-20Q-34 -34-20 -34H10", stroke="#fff", width=12)]
write("ice", "-320 -320 640 640", group("rotate(20)", *CUBE),
      *[group(f"rotate({a}) translate({r} 0) rotate({chance.randrange(90)})", *CUBE)
        for r, step in ((130, 60), (235, 33)) for a in range(0, 350, step)])

mesh = "".join(f"M{-h:.0f} {v}H{h:.0f}M{v} {-h:.0f}V{h:.0f}" for v in range(-112, 113, 16) for h in [(126 ** 2 - v * v) ** 0.5])
write("sieve", "-160 -160 520 320", path("M140 0H200", stroke="#8494a8", width=30),
      path("M210 0H320", stroke="#c12d23", width=72), path("M210 -3H318", stroke="#f46f5e", width=60),
      path("M214 -16H290", stroke="#fac3bb", width=9), dot((322, 0), 10, "#c12d23"),
      dot((0, 0), 156, "#c12d23"), dot((0, -2), 150, "#f46f5e"), dot((0, 0), 130, "#8494a8"), dot((2, 3), 125, "#d5deea"),
      path(mesh, stroke="#97a6ba"), *[dot((x + 3, y + 6), r, "#e3d3b4") for x, y, r in ((0, 0, 72), (-40, 24, 46), (44, 22, 44))],
      *[dot((x, y), r, "#fffaf0") for x, y, r in ((0, 0, 68), (-40, 24, 42), (44, 22, 40))], dot((-16, -20), 32, "#ffffff"))

DISH = "-520 -220 1040 440"
write("long-tray", DISH, box(1030, 420, 70, "#4f6580", 8), box(1030, 420, 70, "#b9c9dc", -6), box(970, 360, 48, "#5d7592", -6),
      box(958, 346, 44, "#7891ad"), path("M-440 -90l60 -50M-440 -46l112 -94", stroke="#ffffff", width=9, opacity=0.3))

FRILL = [(105 * cos(radians(a)), 78 * sin(radians(a))) for a in range(0, 360, 30)]
LETTUCE = ([dot(p, 36, "#4c9c3c") for p in FRILL] + [dot(p, 30, "#86cf58") for p in FRILL]
           + [box(210, 156, 78, "#86cf58"), box(170, 116, 58, "#aee278"),
              path("M-100 0H100M-40 0l50 -54M-40 0l50 54M20 0l46 -42M20 0l46 42", stroke="#e0f6b8", width=7)])
LEMON = [path("M-78 0A78 78 0 0 0 78 0Z", "#ffd23c", "#dba312", 5), path("M-66 3A66 66 0 0 0 66 3Z", "#fffbe0"),
         path("M-58 8A58 56 0 0 0 58 8Z", "#ffe569"), path("M0 6V64M0 6L42 48M0 6L-42 48", stroke="#fffbe0", width=5)]
DIP = [dot((2, 7), 92, "#1f6ea6"), dot((0, 0), 90, "#56aee0"), dot((0, 0), 76, "#fff8ee"), dot((0, 0), 66, "#c92f22"),
       dot((2, 4), 60, "#ee4f32"), path("M-40 -12Q-30 -40 0 -42M-8 8q20 -14 28 8q0 22 -30 18", stroke="#ffa27a", width=8)]


def platter(w, h):
    return [box(w, h, h / 2, "#1f5c96", 10), box(w, h, h / 2, "#3f86c8", -6), box(w - 36, h - 36, h / 2 - 18, "#ffffff", -6),
            box(w - 48, h - 48, h / 2 - 24, "#3f86c8", -6), box(w - 76, h - 76, h / 2 - 38, "#e9ddc8", -6),
            box(w - 86, h - 88, h / 2 - 44, "#fffaf0")]


write("platter", DISH, *platter(1030, 416), *[group(f"translate({x} 0) rotate(-60)", *LETTUCE) for x in (-300, -110, 80)],
      group("translate(365 -55) scale(0.95)", *DIP), group("translate(335 75) rotate(-16)", *LEMON))
# What is served, and what is left of it after a shrimp or two.
for name, left in (("icon", 3), ("served-2", 2), ("served-1", 1)):
    write(name, "-470 -330 940 660", group("translate(0 90)", *platter(930, 450)),
          *[group(f"translate({x} {y}) rotate({a}) scale(1.15)", *LETTUCE) for x, y, a in ((-250, 50, 20), (220, 20, -30), (-20, -10, -80))],
          *[group(f"translate({x} {y}) rotate({a}) scale(1.5)", *GOLDEN) for x, y, a in ((-190, -10, -88), (-10, -20, -72), (165, 10, -56))[:left]],
          group("translate(255 175) scale(1.15 0.95)", *DIP), group("translate(-30 185) rotate(8) scale(1.1)", *LEMON))
