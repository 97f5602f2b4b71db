"""Round things for the levels' own drawings: domes, frilled edges, blossoms."""
import math

from tools.draw import Drawing, oval


class Soft(Drawing):
    def dome(self, path, material, x, y, r, edge=6):
        """A rounded part around (x, y), lit from the upper left."""
        plain, light, shade, dark = material
        self.gradients += 1
        self.lines.append(f'<radialGradient id="g{self.gradients}" gradientUnits="userSpaceOnUse" '
                          f'cx="{x - r * 0.3:.0f}" cy="{y - r * 0.35:.0f}" r="{r * 1.45:.0f}">')
        for offset, color in ((0, light), (0.5, plain), (1, shade)):
            self.lines.append(f'<stop offset="{offset}" stop-color="{color}"/>')
        self.lines.append("</radialGradient>")
        if edge:
            self.line(path, dark, edge)
        return self.fill(path, f"url(#g{self.gradients})")

    def ball(self, x, y, rx, ry, material, edge=6):
        return self.dome(oval(x, y, rx, ry), material, x, y, max(rx, ry), edge)

    def put(self, draw, x=0, y=0, scale=1, angle=0):
        sx, sy = scale if isinstance(scale, tuple) else (scale, scale)
        return self.group(f"translate({x:.0f} {y:.0f}) scale({sx:.3g} {sy:.3g}) rotate({angle:.0f})", draw)

    def blossom(self, x, y, r, color, heart, petals=5):
        for px, py in around(x, y, r * 0.55, r * 0.55, petals):
            self.fill(oval(px, py, round(r * 0.45)), color)
        return self.fill(oval(round(x), round(y), round(r * 0.24)), heart)


def around(x, y, rx, ry, count, start=-0.25):
    turns = [(start + i / count) * math.tau for i in range(count)]
    return [(round(x + rx * math.cos(a)), round(y + ry * math.sin(a))) for a in turns]


def frill(x, y, rx, ry, count, bulge=1.2):
    """An oval with an edge of little arcs."""
    dents, tops = around(x, y, rx, ry, count), around(x, y, rx * bulge, ry * bulge, count, -0.25 + 0.5 / count)
    arcs = "".join("Q{} {} {} {}".format(*tops[i], *dents[(i + 1) % count]) for i in range(count))
    return "M{} {}".format(*dents[0]) + arcs + "Z"
