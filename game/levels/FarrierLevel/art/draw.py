#!/usr/bin/env python3
"""Draws the dappled grey, the smithy, and what the horse wishes for. 100 units are one of a level with a camera of 10."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from stable.draw import ICE, IRON, OLD, RUST, SHOE, Horse, curl, drop, flake, germ, heart, nail, star
from tools.draw import BLUE, CORAL, STEEL, TEAL, WHITE, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
NAVY = ("#3f66b8", "#6f93dc", "#2f4f98", "#213872")
STONE = ("#b3a59c", "#cfc3b9", "#978880", "#6f625c")
BARK = ("#8b5e3c", "#a97a52", "#70482b", "#4d301b")

Horse(coat=("#cdd3df", "#eceff6", "#aab2c5", "#6d768e"), mane=("#555b78", "#7d84a3", "#40455f", "#2b2f45"),
      muzzle=("#a9a2b4", "#c8c2d0", "#8e869d", "#544d66"), sock=WHITE, horn=("#565064", "#766f86", "#433e50", "#2b2736"),
      shoe=YELLOW, tack=NAVY, wrap=TEAL, mud=("#6b5a3a", "#87744c", "#54452a", "#3b301c"), dapples=True).save(seed=11)

d = Drawing(900, 320).fill(oval(0, 120, 440, 36), "#2b2030", 0.25)
d.piece("M-380-80V70Q-400 110-420 120Q0 176 420 120Q400 110 380 70V-80Z", BARK, -400, 400)
d.line("M-320-20V100M-220 20V116M240 10V118M330-20V90", BARK[3], 8, 0.6).piece(oval(0, -80, 380, 70), WOOD, -380, 380)
d.line(oval(0, -80, 320, 52), WOOD[2], 6).save("stump")

# The leather on which the tools lie.
d = Drawing(1120, 500).fill(box(0, 10, 1090, 474, 44), "#2b2030", 0.25)
slab(d, 0, 0, 1080, 470, 40, ("#f0d7ac", "#f7e5c3", "#e6c694", "#96602c"), 9)
d.line("".join(f"M{x} -208h22M{x} 208h22" for x in range(-490, 480, 43)) + "".join(f"M-512 {y}v22M512 {y}v22" for y in range(-180, 170, 43)), WOOD[2], 6)
d.save("leather")

d = Drawing(520, 1500).piece("M-110-750H110V-60L230 130H-230L-110-60Z", STONE, -230, 230)
slab(d, 0, 440, 470, 600, 14, STONE, 7).line("M-230 560H230M-230 650H230M-100 560V650M90 560V650M0 650V736M-108-200H108M-108-400H108M-108-600H108", STONE[3], 6, 0.5)
d.fill("M-170 490V340A170 150 0 0 1 170 340V490Z", "#4a2a2a").fill(oval(0, 400, 150, 90), "#ff8a3c", 0.45)
flames = "M-140 490C-170 420-110 400-104 340Q-70 370-60 400C-60 330-10 310 0 250C50 310 64 350 60 400Q90 380 104 336C150 400 164 440 140 490Z"
d.fill(flames, "#ff8a3c").group("translate(0 196) scale(0.6)", lambda d: d.fill(flames, "#ffe07a"))
slab(d, 0, 140, 500, 50, 12, BARK, 7)
slab(d, 0, 504, 500, 40, 12, IRON, 7).save("forge")

d = Drawing(700, 200)
slab(d, 0, -66, 690, 40, 10, BARK)
for x in range(-270, 271, 135):
    d.group(f"translate({x} 0) scale(0.14 -0.16)", lambda d: d.piece(SHOE, STEEL, -368, 368, 36)).fill(oval(x, -60, 9), IRON[3])
d.save("shoe-rail")

d = Drawing(240, 320).fill("M-10 0L-76 150L-40 134L-22 158L20 20ZM10 0L76 150L40 134L22 158L-20 20Z", CORAL[2])
d.piece(star(0, -40, 112, 14, 0.8), CORAL, -110, 110, 5)
d.piece(oval(0, -40, 62), YELLOW, -62, 62, 5).fill(star(0, -38, 42, 5, 0.48), "#ffffff").save("rosette")

# The winner's stand, its cup, and the ribbon for the rosette.
d = Drawing(1120, 480).fill(oval(0, 150, 556, 84), "#2b2030", 0.22)
d.piece("M-520-110V120A520 96 0 0 0 520 120V-110Z", NAVY, -520, 520).line("M-514 112A520 96 0 0 0 514 112", YELLOW[0], 18)
for x, y, r in ((-420, 24, 34), (-230, 68, 44), (0, 82, 58), (230, 68, 44), (420, 24, 34)):
    d.piece(star(x, y, r, 5, 0.48), YELLOW, x - r, x + r, 4)
d.piece(oval(0, -110, 526, 108), YELLOW, -526, 526).piece(oval(0, -114, 496, 90), CORAL, -700, 700, 0).save("stand")

d = Drawing(340, 400).fill(oval(0, 180, 110, 18), "#2b2030", 0.25)
handles = "M-96-140C-190-160-170-30-70-20M96-140C190-160 170-30 70-20"
d.line(handles, YELLOW[3], 26).line(handles, YELLOW[0], 16).piece("M-20 20H20Q16 90 62 116H-62Q-16 90-20 20Z", YELLOW, -50, 50)
d.piece("M-108-170H108C112-40 70 40 0 40S-112-40-108-170Z", YELLOW, -108, 108).gleam("M-80-130Q-80-60-56-20", 12)
d.piece(oval(0, -170, 110, 22), YELLOW, -110, 110).fill(oval(0, -170, 92, 13), YELLOW[3])
d.group("translate(4 -70) scale(0.14)", lambda d: d.piece(SHOE, WHITE, -368, 368, 40))
slab(d, 0, 146, 180, 66, 12, BARK).save("cup")

ribbon = "M-178-90Q-130 50 0 80Q130 50 190-90"
Drawing(460, 260).line(ribbon, CORAL[3], 62).line(ribbon, CORAL[0], 52).line(ribbon, "#ffffff", 14).save("ribbon")

# Each wish has the sign that its tool bears.
d = Drawing(420, 380)
cloud = "M-130-90C-130-180-20-190 0-140C50-190 140-150 126-70C190-40 180 70 110 80C100 160 0 160-26 124C-90 170-170 120-150 60C-214 20-196-80-130-90Z"
for shape in (cloud, oval(160, 126, 24), oval(194, 168, 13)):
    d.line(shape, "#d9bfa8", 10).fill(shape, "#fffaf2")
d.save("wish")


def sparks(d):
    d.group("translate(-8 6) scale(0.24)", lambda d: d.piece(SHOE, RUST, -368, 368, 24))
    d.piece(star(58, -44, 58, 6, 0.45), YELLOW, 0, 116, 5)


for name, draw in {
    "wash": lambda d: d.piece(drop(0, 28, 68), BLUE, -68, 68).gleam("M-44 30Q-40 62-14 72", 11),
    "grind": sparks,
    "trim": lambda d: curl(d, 10, 0, 70, (None, "#cdbba0", None, OLD[3])),
    "pull": lambda d: d.group("translate(-24 0) scale(1.15)", nail),
    "spray": lambda d: germ(d, 0, 0, 64),
    "cool": lambda d: flake(d, 0, 0, 94, ICE[3]),
    "wrap": lambda d: d.group("rotate(-18)", lambda d: slab(d, 0, 0, 200, 96, 20, TEAL, 7).fill(heart(0, 2, 26) + heart(-64, 2, 15) + heart(64, 2, 15), "#ffffff")),
}.items():
    d = Drawing(240, 240)
    draw(d)
    d.save(f"wish-{name}")
