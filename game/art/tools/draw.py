#!/usr/bin/env python3
"""Draws the hand tools beside this file. 100 units are one of a level with a camera of 10; working ends point up."""
from pathlib import Path

# A material: its plain colour, its light, its shade and its edge.
STEEL = ("#d5e0ea", "#f8fbfe", "#aebdcc", "#7f92a7")
WOOD = ("#e6b06c", "#f7d6a0", "#c98b47", "#96602c")
CREAM = ("#fbeccd", "#fffaf0", "#e8cd9c", "#b9955e")
TEAL = ("#35c4bd", "#8be3dc", "#1fa39e", "#167c7a")
CORAL = ("#f46f5e", "#fba497", "#db5041", "#a93328")
BLUE = ("#58aef0", "#a3d6fb", "#3b8cd6", "#2968a8")
YELLOW = ("#ffd04d", "#ffe9a0", "#f0ad2b", "#bf7f17")
PINK = ("#f78fb8", "#fdc6db", "#e2679b", "#b04474")
GREEN = ("#6cc465", "#a9e39c", "#4aa550", "#337c3d")
WHITE = ("#fbfcff", "#ffffff", "#dbe3ee", "#8d9db3")
SAUCE = ("#e8873a", "#f9b872", "#cf6a28", "#a8501e")


class Drawing:
    folder = Path(__file__).parent  # a level that draws in the same manner names its own

    def __init__(self, width, height, **coats):
        self.size, self.coats, self.lines, self.gradients = (width, height), coats, [], 0

    def piece(self, path, material, left, right, edge=7):
        """A solid part with a darker edge, lit from the left."""
        plain, light, shade, dark = material
        self.gradients += 1
        name = f"g{self.gradients}"
        self.lines.append(
            f'<linearGradient id="{name}" gradientUnits="userSpaceOnUse" x1="{left}" y1="0" x2="{right}" y2="0">')
        for offset, color in ((0, light), (0.42, plain), (0.6, plain), (1, shade)):
            self.lines.append(f'<stop offset="{offset}" stop-color="{color}"/>')
        self.lines.append("</linearGradient>")
        if edge:
            self.line(path, dark, edge)
        return self.fill(path, f"url(#{name})")

    def fill(self, path, color, opacity=1, rule="evenodd"):
        faint = f' opacity="{opacity}"' if opacity < 1 else ""
        self.lines.append(f'<path d="{path}" fill="{color}" fill-rule="{rule}"{faint}/>')
        return self

    def line(self, path, color, width, opacity=1):
        faint = f' opacity="{opacity}"' if opacity < 1 else ""
        self.lines.append(f'<path d="{path}" fill="none" stroke="{color}" stroke-width="{width}" '
                          f'stroke-linecap="round" stroke-linejoin="round"{faint}/>')
        return self

    def gleam(self, path, width=8, opacity=0.7):
        return self.line(path, "#ffffff", width, opacity)

    def grip(self, top, bottom, half, material):
        """A handle that swells towards its end, with a collar and a hole to hang it by."""
        neck, belly = round(half * 0.68), bottom - half * 1.3
        self.piece(f"M{-neck} {top}H{neck}C{neck} {top + 50} {half} {belly - 60} {half} {belly}"
                   f"C{half} {bottom + half * 0.42} {-half} {bottom + half * 0.42} {-half} {belly}"
                   f"C{-half} {belly - 60} {-neck} {top + 50} {-neck} {top}Z", material, -half, half)
        self.gleam(f"M{-neck * 0.45:.0f} {top + 34}L{-half * 0.52:.0f} {belly - 14}", half * 0.2, 0.5)
        self.fill(oval(0, bottom - half * 0.95, half * 0.27), material[3])
        return self.piece(box(0, top, neck * 2 + 10, 24, 9), STEEL, -neck, neck, 6)

    def group(self, transform, draw):
        self.lines.append(f'<g transform="{transform}">')
        draw(self)
        self.lines.append("</g>")
        return self

    def save(self, name):
        width, height = self.size
        coats = "".join(f' data-{coat}="{" ".join(colors)}"' for coat, colors in self.coats.items())
        head = f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{-width // 2} {-height // 2} {width} {height}"{coats}>'
        (self.folder / f"{name}.svg").write_text("\n".join([head, *self.lines, "</svg>\n"]))


def mix(a, b, share):
    """So much of the way from one colour to the other."""
    pair = [[int(c[i:i + 2], 16) for i in (1, 3, 5)] for c in (a, b)]
    return "#" + "".join(f"{round(x + (y - x) * share):02x}" for x, y in zip(*pair))


def oval(x, y, rx, ry=None):
    ry = ry or rx
    return f"M{x - rx:g} {y:g}a{rx:g} {ry:g} 0 1 0 {2 * rx:g} 0a{rx:g} {ry:g} 0 1 0 {-2 * rx:g} 0Z"


def box(x, y, width, height, r):
    w, h, arc = width - 2 * r, height - 2 * r, f"a{r} {r} 0 0 1"
    return (f"M{x - w / 2:g} {y - height / 2:g}h{w}{arc} {r} {r}v{h}{arc} {-r} {r}"
            f"h{-w}{arc} {-r} {-r}v{-h}{arc} {r} {-r}Z")


def slab(d, x, y, width, height, r, material, edge=5):
    return d.piece(box(x, y, width, height, r), material, x - width / 2, x + width / 2, edge)


def hollow(d, y, rx, ry, material):
    """The inside of a bowl: its wall is dark towards the light."""
    d.fill(oval(0, y, rx, ry), material[2]).fill(oval(rx * 0.1, y + ry * 0.1, rx * 0.87, ry * 0.87), material[0])
    d.fill(oval(rx * 0.2, y + ry * 0.22, rx * 0.52, ry * 0.52), material[1], 0.55)
    d.gleam(f"M{rx * 0.76:.0f} {y + ry * 0.1:.0f}Q{rx * 0.7:.0f} {y + ry * 0.62:.0f} {rx * 0.25:.0f} {y + ry * 0.78:.0f}", 7)


def load(name, size, y, rx, ry):
    d = Drawing(*size, food=SAUCE).piece(oval(0, y, rx, ry), SAUCE, -rx, rx, 4)
    d.gleam(f"M{-rx * 0.6:.0f} {y - ry * 0.1:.0f}Q{-rx * 0.55:.0f} {y - ry * 0.55:.0f} {-rx * 0.15:.0f} {y - ry * 0.66:.0f}", 8, 0.55)
    d.save(name)


def spoons():
    bowl = "M0-234C46-234 74-186 74-142C74-98 46-72 24-58Q13-50 13-20V{0}H-13V-20Q-13-50-24-58C-46-72-74-98-74-142C-74-186-46-234 0-234Z"
    d = Drawing(160, 480, body=TEAL).piece(bowl.format(30), STEEL, -70, 74)
    hollow(d, -146, 60, 74, STEEL)
    d.gleam("M-4-44V0", 5).grip(20, 234, 38, TEAL).save("spoon")
    load("spoon-load", (160, 480), -146, 55, 68)

    d = Drawing(160, 480, body=CORAL)
    d.piece("M0-234C48-234 74-190 74-146C74-96 40-72 26-52Q18-38 18 0L29 100H-29L-18 0Q-18-38-26-52"
            "C-40-72-74-96-74-146C-74-190-48-234 0-234Z", WOOD, -70, 74)
    hollow(d, -148, 59, 72, WOOD)
    d.line("M-5-40Q-9 10-10 70M8-10Q8 30 12 60", WOOD[2], 3.5, 0.7)
    d.piece("M-29 92Q0 104 29 92L36 196C38 246-38 246-36 196Z", CORAL, -36, 36)
    d.gleam("M-15 118L-19 186", 8, 0.5).fill(oval(0, 202, 10), CORAL[3]).save("wooden-spoon")

    d = Drawing(220, 520, body=CORAL).piece("M-26-62Q-14-44-14-10V70H14V-10Q14-44 26-62Z", STEEL, -20, 20)
    d.piece("M-102-166C-104-84-58-48 0-48S104-84 102-166Z", STEEL, -100, 102)
    d.piece(oval(0, -168, 103, 85), STEEL, -100, 160)
    hollow(d, -168, 89, 72, STEEL)
    d.gleam("M-78-96Q-60-72-32-65", 7).gleam("M-4-32V30", 5).grip(50, 254, 38, CORAL).save("ladle")
    load("ladle-load", (220, 520), -164, 83, 65)


def spatula_and_whisk():
    slots = "".join(box(x, -170, 17, 100, 8) for x in (-42, 0, 42))
    d = Drawing(190, 500, body=BLUE)
    d.piece("M-70-244H70Q90-244 88-224L76-112Q73-86 46-74Q14-60 14-30V50H-14V-30Q-14-60-46-74Q-73-86-76-112L-88-224"
            "Q-90-244-70-244Z" + slots, STEEL, -88, 88)
    d.gleam("M-70-232H40", 6, 0.9).gleam("M-73-206L-64-116", 6).line("M-40-92H40", STEEL[2], 4)
    d.grip(36, 244, 38, BLUE).save("spatula")

    d = Drawing(190, 500, body=PINK)
    for half in (22, 54, 84):
        neck = half / 5
        wire = (f"M{-neck} 36C{-neck} -30 {-half} -80 {-half} -156C{-half} -268 {half} -268 {half} -156"
                f"C{half} -80 {neck} -30 {neck} 36")
        d.line(wire, STEEL[3], 14).line(wire, STEEL[0], 8)
        d.gleam(f"M{-half - 1} -140Q{-half - 2} -200 {-half * 0.5} -228", 4, 0.95)
    d.grip(40, 244, 38, PINK).save("whisk")


def knife():
    d = Drawing(150, 500, body=CORAL)
    blade = "M52-244C-20-206-66-110-66 20Q-66 44-44 44H60V-236Q60-248 52-244Z"
    d.piece(blade, STEEL, -110, 62)
    d.fill("M54-244C-20-206-66-110-66 20Q-66 44-44 44H-38C-42-90-14-186 54-244Z", STEEL[1])
    d.line("M50-238C-12-184-41-90-38 42", STEEL[2], 3).fill("M48-226L60-238V44H48Z", STEEL[2])
    d.fill("M-16-70L48-124V-92L-22-32Z", "#ffffff", 0.55).fill("M-24-18L48-78V-68L-25-6Z", "#ffffff", 0.55)
    d.piece("M-4 52H62Q68 140 66 208Q64 244 26 244Q-20 244-20 214Q-20 202-12 190Q4 160-8 110Q-14 84-4 52Z", CORAL, -18, 66)
    d.gleam("M9 84Q14 130 12 168", 8, 0.45).piece(box(27, 52, 78, 26, 9), STEEL, -10, 66, 6)
    for y in (106, 156, 206):
        d.piece(oval(34, y, 8), STEEL, 26, 42, 4)
    d.save("knife")


def brushes():
    d = Drawing(170, 480, body=CORAL)
    tuft = "M-58-96C-66-140-78-180-76-216Q-72-236-50-228Q-38-240-24-231Q0-242 22-231Q38-240 50-228Q72-236 76-216C78-180 66-140 58-96Z"
    d.piece(tuft, CREAM, -76, 76)
    d.line("M-50-222L-38-110M-24-224L-18-110M2-200V-110M23-224L19-110M50-222L39-110", CREAM[2], 4)
    d.piece("M-60-56H60C60 0 22 0 22 50C22 100 38 140 38 190C38 248-38 248-38 190C-38 140-22 100-22 50C-22 0-60 0-60-56Z",
            CORAL, -56, 56)
    d.gleam("M-42-34Q-34-14-18-2M-12 90Q-20 130-21 172", 8, 0.5).fill(oval(0, 198, 10), CORAL[3])
    d.piece(box(0, -80, 130, 56, 9), STEEL, -64, 64).line("M-60-92H60M-60-68H60", STEEL[2], 3.5).save("brush")
    d = Drawing(170, 480, food=SAUCE)
    d.piece("M-72-166Q-78-196-76-216Q-72-236-50-228Q-38-240-24-231Q0-242 22-231Q38-240 50-228Q72-236 76-216Q78-196 72-166"
            "Q58-146 44-166Q30-132 12-160Q-4-176-18-152Q-34-132-46-164Q-60-150-72-166Z", SAUCE, -76, 76)
    d.gleam("M-56-208L-53-184", 8, 0.55).save("brush-load")

    d = Drawing(120, 500, body=BLUE)
    d.piece("M-28-96C-70-140-40-186 6-244C14-196 72-150 28-96Z", CREAM, -48, 48)
    d.line("M-14-104Q-30-150-8-196M10-104Q24-140 10-184", CREAM[2], 4)
    d.piece("M-29-30H29C42 40 34 150 17 230C13 250-13 250-17 230C-34 150-42 40-29-30Z", BLUE, -35, 35)
    d.gleam("M-16 0Q-21 70-11 160", 8, 0.5)
    d.piece("M-31-102H31L27-56L32-24H-32L-27-56Z", YELLOW, -32, 32).line("M-26-56H26M-28-42H28", YELLOW[2], 4).save("paint-brush")
    d = Drawing(120, 500, food=SAUCE)
    d.piece("M-45-146C-42-176-22-208 6-244C11-212 40-180 45-146Q32-130 18-148Q2-124-14-146Q-30-128-45-146Z", SAUCE, -45, 45)
    d.gleam("M-26-168Q-20-190-8-206", 7, 0.55).save("paint-brush-load")

    d = Drawing(200, 480, body=PINK)
    fur = ("#f6dcc8", "#fff6ee", "#e0b397", "#b58466")
    d.piece("M-34-50C-50-90-94-130-94-172C-94-254 94-254 94-172C94-130 50-90 34-50Z", fur, -94, 94)
    d.fill("M-90-176C-84-250 84-250 90-176C60-212-60-212-90-176Z", "#ffffff", 0.6)
    d.line("M-22-66Q-40-120-62-164M-8-66Q-14-130-24-184M8-66Q14-130 22-184M22-66Q40-120 62-164", fur[2], 4)
    d.piece("M-37 10H37C48 80 38 150 28 208C23 242-23 242-28 208C-38 150-48 80-37 10Z", PINK, -42, 42)
    d.gleam("M-22 42Q-26 100-16 176", 9, 0.5).piece(box(0, -22, 80, 76, 9), YELLOW, -40, 40)
    d.line("M-36-4H36", YELLOW[2], 4).gleam("M-22-46V-20").save("soft-brush")

    d = Drawing(170, 500, body=GREEN, trim=BLUE)
    for i, y in enumerate(range(-222, -90, 29)):
        d.piece(box(-30, y, 96, 25, 10), BLUE if i % 2 else CREAM, -130, 20, 5).line(f"M-66 {y}H-10", "#ffffff", 3, 0.6)
    d.piece("M32-244Q58-244 58-214V-100Q58-70 48-40C40-10 72 60 72 190C72 262-6 262-6 190C-6 60 24-10 16-40Q6-70 6-100V-214"
            "Q6-244 32-244Z", GREEN, -4, 70)
    d.gleam("M21-220V-110", 7, 0.55).piece(box(33, 130, 36, 150, 18), CREAM, 15, 51, 0)
    d.line("M24 84H42M24 106H42M24 128H42", CREAM[2], 5).save("toothbrush")

    d = Drawing(340, 240, body=BLUE)
    for i in (-5, 5, -4, 4, -3, 3, -2, 2, -1, 1, 0):
        d.piece(f"M{i * 25 - 12} -6L{i * 29 - 15} -102Q{i * 29} -116 {i * 29 + 15} -102L{i * 25 + 12} -6Z",
                YELLOW, i * 28 - 20, i * 28 + 20, 5)
    d.piece("M-104 30C-104 142 104 142 104 30H64C64 90-64 90-64 30Z", BLUE, -104, 104)
    d.piece(box(0, 12, 316, 62, 28), BLUE, -158, 158).gleam("M-130-2H20", 9, 0.55).gleam("M-82 62Q-66 90-36 94", 8, 0.45)
    d.save("scrub-brush")


def pairs():
    """Tools of two halves, each with its hinge on the middle line: whole, the halves, and what joins them."""
    def pair(name, size, coats, half, hinge, hinge_y, angle):
        def turned(side):
            return lambda d: d.group(f"scale({side} 1) rotate({angle} 0 {hinge_y})", half)
        for suffix, parts in (("", (turned(-1), turned(1), hinge)), ("-right", (turned(-1),)),
                              ("-left", (turned(1), hinge)), ("-hinge", (hinge,))):
            d = Drawing(*size, **coats)
            for part in parts:
                part(d)
            d.save(name + suffix)

    def blade(d):
        d.piece("M-28 24C-40-60-30-170 4-236Q12-140 14-30L24 30Q0 50-28 24Z", STEEL, -50, 16)
        d.fill("M4-236Q12-140 14-30H2Q-4-140 4-236Z", STEEL[1]).gleam("M-19-50Q-22-110-12-160", 5)
        d.piece("M-12 36Q8 24 26 30C30 70 92 84 92 156C92 252-4 252-4 166Q-2 90-12 36Z" + oval(44, 162, 24, 42), TEAL, -10, 92)
        d.gleam("M8 130Q12 108 22 96", 7, 0.55)
    pair("scissors", (280, 480), {"body": TEAL}, blade,
         lambda d: d.piece(oval(0, 0, 14), YELLOW, -14, 14, 6).line("M-6 4L6-4", YELLOW[3], 4), 0, -11)

    def prong(d):
        d.piece("M-2-232Q-8-236-11-226C-24-150-46-90-46-20Q-44 110-26 214H0Q-6 100-6-20Z", STEEL, -46, 0)
        d.piece("M-47-30Q-26-42-5-30L-4 110Q-22 122-39 110Q-48 40-47-30Z", PINK, -47, -4)
        d.line("M-35 0H-16M-35 24H-16M-34 48H-16M-32 72H-15", PINK[2], 5).gleam("M-14-180Q-24-120-32-64", 5)
    pair("tweezers", (170, 480), {"body": PINK}, prong,
         lambda d: d.piece(box(0, 206, 58, 56, 24), STEEL, -29, 29).gleam("M-14 196V214", 6), 200, -5)

    def jaw(d):
        d.piece("M-40-100H-10L-2 214H-30Q-52 60-40-100Z", STEEL, -48, -2)
        d.piece("M-8-232C-50-250-74-200-70-160C-68-124-54-100-42-84H-8Q2-100-8-112Q4-128-6-142Q6-158-4-172Q8-188-3-202"
                "Q6-220-8-232Z", CORAL, -72, 4)
        d.fill(oval(-35, -168, 11, 36), CORAL[2]).gleam("M-58-170Q-58-204-40-218", 6, 0.55)
        d.piece("M-47 10Q-26 0-6 10L-3 150Q-20 160-38 150Q-46 80-47 10Z", CORAL, -47, -3).gleam("M-33 30L-28 120", 6, 0.45)
    pair("tongs", (250, 500), {"body": CORAL}, jaw,
         lambda d: d.piece(oval(0, 210, 33), STEEL, -33, 33).piece(oval(0, 210, 11), YELLOW, -11, 11, 5), 210, -6)

    def stick(d):
        d.piece("M-16-236Q-9-250-2-236L-8 60H-42Z", WOOD, -40, -2, 6)
        d.piece("M-41 40H-8L-12 232Q-14 244-34 243Q-54 242-54 228Z", CORAL, -52, -8, 6)
        d.line("M-40 62H-11M-41 78H-11", YELLOW[0], 7).gleam("M-33 104L-40 216", 6, 0.5)
    pair("chopsticks", (150, 500), {"body": CORAL}, stick, lambda d: d.fill(oval(-26, 120, 3), CORAL[0]), 120, -2.5)


def sticks():
    d = Drawing(90, 560, body=GREEN).piece("M0-274L12-226V180H-12V-226Z", WOOD, -12, 12, 6)
    d.gleam("M-4-216V120", 4, 0.6).piece("M-14 130H14Q38 160 38 200V254Q38 274 18 274H-18Q-38 274-38 254V200Q-38 160-14 130Z",
                                         GREEN, -38, 38)
    d.line("M-34 214H34", GREEN[2], 6).gleam("M-14 160Q-22 176-22 196", 7, 0.55).save("skewer")

    d = Drawing(100, 420, body=CORAL).piece(box(0, 40, 40, 328, 9), CREAM, -20, 20)
    d.fill("M8-110H20V195Q20 204 8 204Z", CREAM[2]).line("M-7-60V40M-2 80V160", CREAM[2], 3)
    d.piece("M0-204C56-204 48-126 24-96Q0-86-24-96C-48-126-56-204 0-204Z", CORAL, -42, 42)
    d.gleam("M-24-152Q-24-178-8-186", 9, 0.6).save("match")
    d = Drawing(140, 220)
    d.fill("M8-108C10-60 68-28 68 38C68 130-68 130-68 38C-68 10-52-8-44-30Q-36-14-30-12C-34-50-14-86 8-108Z", "#ff8a3d", 0.92)
    d.fill("M4-44C10-10 46 12 46 50C46 112-46 112-46 50C-46 14-8-6 4-44Z", "#ffd04d")
    d.fill("M0 16C8 36 24 46 24 66C24 98-24 98-24 66C-24 46-6 36 0 16Z", "#fff8dc").save("match-flame")

    d = Drawing(560, 140, body=CORAL)

    def upright(d):  # drawn on end, so that its light lies along its top
        for side in (1, -1):
            d.group(f"scale(1 {side})", lambda d: d.piece(
                "M-15 160V188C-40 210-38 274 0 274S40 210 15 188V160Z", CORAL, -32, 32).gleam("M-14 220V246", 7, 0.5))
        d.piece(box(0, 0, 128, 350, 26), WOOD, -64, 64).gleam("M-38-140V60M-38 90V112", 11, 0.55)
        d.line("M0-130Q8-70 0-20M26-40Q20 40 28 120M-10 40Q-4 90-10 140", WOOD[2], 4, 0.8)
    d.group("rotate(90)", upright).save("rolling-pin")


def cleaners():
    d = Drawing(260, 440, body=BLUE, trim=CORAL)
    d.piece("M-62-150Q-70-96-98-70Q-100-56-84-60Q-40-84-28-146Z", CORAL, -100, -28)
    d.piece("M-2-80H58C58-20 118 10 118 90V180Q118 214 84 214H-30Q-64 214-64 180V90C-64 10-2-20-2-80Z", BLUE, -64, 118)
    d.piece(box(28, 122, 128, 112, 24), CREAM, -90, 130, 0)
    d.piece("M28 84C38 104 54 116 54 134C54 168 2 168 2 134C2 116 18 104 28 84Z", BLUE, 2, 54, 0)
    d.gleam("M4-24C-12 8-40 30-47 70", 10, 0.55).piece(box(28, -92, 80, 44, 10), CORAL, -12, 68)
    d.line("M6-104V-80M21-104V-80M36-104V-80M51-104V-80", CORAL[2], 4)
    d.piece(box(-106, -180, 36, 46, 9), CORAL, -124, -88)
    d.piece("M-92-212H30Q92-212 104-152Q106-138 90-140Q62-142 58-116H-2Q-6-146-40-146H-92Z", ("#f4f7fa", "#ffffff", *STEEL[2:]), -92, 104)
    d.save("spray")

    d = Drawing(320, 300, body=BLUE)
    d.piece("M-132-96Q0-132 136-112Q158 0 148 112Q146 136 120 138Q0 150-116 134Q-140 130-140 106Z", (BLUE[2], BLUE[0], BLUE[2], BLUE[3]), -140, 150)
    d.piece("M-126-128Q-60-148 0-134T112-142Q134-144 134-120Q124-30 138 48Q100 100 56 118Q-40 104-124 116Q-150 118-148 92"
            "Q-136 0-148-100Q-150-122-126-128Z", BLUE, -170, 170)
    d.line("M-138-70Q-60-88 0-76T126-82M-137 52Q-50 40 96 54M-84-130Q-74 0-84 106M66-126Q60-30 70 56", "#ffffff", 15, 0.42)
    d.line("M-138-48Q-60-66 0-54T125-60M-60-132Q-50 0-60 106", "#ffffff", 5, 0.42)
    d.piece("M138 48Q100 100 56 118Q70 86 62 52Q100 62 138 48Z", (BLUE[1], BLUE[1], BLUE[0], BLUE[3]), 56, 138, 6).save("cloth")

    d = Drawing(320, 230, body=YELLOW, trim=GREEN)
    d.piece(box(0, -56, 300, 104, 40), GREEN, -150, 150)
    d.line("M-110-84l14-6M-64-76l12 5M-24-90l14 3M24-78l12-6M68-88l13 5M108-76l10-6", GREEN[3], 5, 0.55)
    d.piece("M-152-34Q-152-58-124-58H124Q152-58 152-34Q144 20 152 68Q152 108 112 108H-112Q-152 108-152 68Q-144 20-152-34Z",
            YELLOW, -170, 170)
    d.fill("M-150 66Q-130 82-100 82H100Q130 82 151 64Q152 108 112 108H-112Q-152 108-150 66Z", YELLOW[2])
    for x, y, r in ((-96, 14, 17), (-44, 48, 11), (-24, -8, 13), (36, 30, 20), (88, -16, 12), (106, 44, 10), (-112, 56, 7), (26, -30, 7)):
        d.fill(oval(x, y, r, r * 0.85), YELLOW[3], 0.5).fill(oval(x + r * 0.15, y + r * 0.2, r * 0.8, r * 0.62), YELLOW[2])
    d.gleam("M-126-36H-60", 9, 0.6).save("sponge")


if __name__ == "__main__":
    for draw in (spoons, spatula_and_whisk, knife, brushes, pairs, sticks, cleaners):
        draw()
