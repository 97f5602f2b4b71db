#!/usr/bin/env python3
"""Draws the case and what belongs in it, in the manner of the hand tools. 100 units are one of the level."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CORAL, CREAM, GREEN, PINK, SAUCE, STEEL, TEAL, WHITE, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
LILAC = ("#a78be6", "#d2c2f8", "#8668cf", "#5e46a0")
PLASTER = ("#f5bd8a", "#fdddb8", "#e5a068", "#b5733f")
CASE = ("#ee5f55", "#f8796c", "#e04e48", "#a83836")


def cross(d, x, y, size, color):
    d.fill(box(x, y, size, size * 0.375, size / 10), color).fill(box(x, y, size * 0.375, size, size / 10), color)


def syrup(d):
    d.piece("M-17-52H17V-42C17-30 44-34 44-8V60Q44 76 28 76H-28Q-44 76-44 60V-8C-44-34-17-30-17-42Z", SAUCE, -44, 44, 5)
    slab(d, 0, -63, 48, 26, 7, WHITE).line("M-12-70v14M0-70v14M12-70v14", WHITE[2], 4)
    slab(d, 0, 28, 88, 58, 3, CREAM, 0).gleam("M-33-6Q-32-20-18-26", 6)
    d.line("M-11 32Q-6 14 6 9Q10 20 12 32", GREEN[2], 4)
    d.fill(oval(-12, 37, 11) + oval(13, 38, 11), CORAL[2]).fill(oval(-15, 33, 3) + oval(10, 34, 3), "#ffffff")


def thermometer(d):
    slab(d, 0, 64, 13, 32, 6, STEEL)
    d.piece("M0-80C20-80 27-68 27-48C27-10 14 20 11 56H-11C-14 20-27-10-27-48C-27-68-20-80 0-80Z", WHITE, -27, 27, 5)
    d.piece("M0-80C20-80 27-68 27-50H-27C-27-68-20-80 0-80Z", TEAL, -27, 27, 5).gleam("M-17-60Q-15-70-6-72", 5)
    slab(d, 0, -20, 26, 42, 6, GREEN, 4).line("M-5-31h10M-5-20h10M-5-9h10", GREEN[3], 4)
    d.fill(oval(0, 18, 7), CORAL[0])


def blister(d):
    slab(d, 0, 0, 98, 140, 14, STEEL).line("M0-62V62", STEEL[2], 3)
    for x in (-24, 24):
        for y in (-44, 0, 44):
            d.fill(oval(x + 1, y + 2, 19), STEEL[2]).piece(oval(x, y, 15), PINK, x - 15, x + 15, 3)
            d.line(f"M{x - 8} {y + 8}l16-16", PINK[2], 3).fill(oval(x - 6, y - 6, 3), "#ffffff")


def plasters(d):
    def strip(material):
        return lambda d: (slab(d, 0, 0, 42, 132, 20, material).fill(box(0, 0, 32, 42, 6), CREAM[1]).fill(
            "".join(oval(x, y, 2.5) for x in (-8, 8) for y in (-48, -35, 35, 48)), material[3], 0.6))
    d.group("rotate(-42)", strip(BLUE)).group("rotate(42)", strip(PLASTER))
    d.fill("M0 11C-20-2-8-17 0-6C8-17 20-2 0 11Z", CORAL[0])


def bandage(d):
    d.piece("M0-8Q26 2 50-8l-5 14 5 13-5 13 5 14Q26 58 0 50Z", WHITE, 0, 50, 5).line("M20 39Q34 39 46 35", BLUE[0], 5)
    d.piece("M-50-38V42a38 18 0 0 0 76 0V-38Z", WHITE, -50, 26, 5)
    d.line("M-47 32q35 24 70 0M-47-14q35 24 70 0", BLUE[0], 5).line("M-47 1q35 24 70 0M-47 17q35 24 70 0", WHITE[2], 3)
    d.piece(oval(-12, -38, 38, 19), WHITE, -50, 26, 5).line(oval(-12, -38, 25, 12), WHITE[2], 3)
    d.fill(oval(-12, -38, 12, 6), WHITE[3])


def ointment(d):
    slab(d, 0, 62, 38, 30, 6, GREEN).line("M-9 54v16M0 54v16M9 54v16", GREEN[3], 3, 0.5)
    d.piece("M-40-76H40L27 34Q24 47 12 47H-12Q-24 47-27 34Z", WHITE, -40, 40, 5)
    d.piece("M-37-50H37L29 18H-29Z", GREEN, -37, 37, 0).line("M-34-66H34", WHITE[2], 5)
    d.fill("M-15 4C-20-24-2-38 18-38C22-14 8 6-15 4Z", "#ffffff").line("M-15 4L7-24", GREEN[2], 3)


def capsules(d):
    slab(d, 0, 14, 90, 102, 18, YELLOW)
    slab(d, 0, -48, 100, 32, 9, LILAC).line("M-32-56v16M-16-56v16M0-56v16M16-56v16M32-56v16", LILAC[2], 4)
    d.fill(oval(0, 17, 33), CREAM[1]).gleam("M-37-18V0", 5)
    d.group("translate(0 17) rotate(40)", lambda d: slab(d, 0, 0, 22, 52, 11, WHITE, 4).piece(
        "M-11 0V-15a11 11 0 0 1 22 0V0Z", CORAL, -11, 11, 4))


def drops(d):
    d.piece("M-13-26L-7-66Q0-78 7-66L13-26Z", WHITE, -13, 13, 5)
    d.piece("M-18-18H18Q35-14 35 8V56Q35 72 20 72H-20Q-35 72-35 56V8Q-35-14-18-18Z", BLUE, -35, 35, 5)
    slab(d, 0, -24, 44, 18, 5, CORAL).gleam("M-26 18V6Q-25-4-18-7", 5)
    d.fill("M2 6C10 20 19 28 19 39a17 17 0 0 1-34 0C-15 28-6 20 2 6Z", "#ffffff")


# Each with the size of its picture, and its place in the case.
THINGS = [(syrup, 96, 160, -205, -100), (thermometer, 62, 168, -68, -100), (blister, 106, 148, 68, -100),
          (drops, 78, 156, 205, -100), (plasters, 116, 124, -205, 150), (capsules, 108, 140, -68, 150),
          (ointment, 88, 162, 68, 150), (bandage, 108, 128, 205, 150)]


def handle(d, y):
    bow = f"M-80 {y}v-20q0-22 22-22H58q22 0 22 22v20"
    d.line(bow, "#3b2a3f", 28).line(bow, "#5d4763", 18).gleam(f"M-60 {y - 45}H20", 5, 0.35)
    slab(d, -80, y - 4, 46, 22, 7, YELLOW)
    slab(d, 80, y - 4, 46, 22, 7, YELLOW)


def case(d):
    handle(d, -222)
    for y in (-100, 150):
        slab(d, 0, y, 604, 244, 40, CASE, 7).gleam(f"M-292 {y - 30}v-50q0-32 32-32h150", 6, 0.45)
        d.fill(box(0, y, 564, 208, 26), CASE[3]).fill(box(0, y + 2, 558, 200, 24), "#fff3e2")
        for x in (-205, -68, 68, 205):
            d.fill(box(x, y + 1, 128, 186, 18), "#3d8f92").fill(box(x + 2, y + 5, 124, 178, 17), "#5bb3b0")
    for x in (-170, 170):
        slab(d, x, 25, 96, 26, 9, YELLOW).line(f"M{x - 16} 14v22M{x + 16} 14v22", YELLOW[3], 3)


def closed_halves():
    d = Drawing(620, 272)
    handle(d, -72)
    d.piece("M-302 136V-20Q-302-72-250-72H250Q302-72 302-20V136Z", CASE, -302, 302, 7)
    d.line("M-272 110V-14Q-272-44-242-44H242Q272-44 272-14V110", CASE[1], 5).gleam("M-290 40V-20Q-290-60-250-60H-130", 6, 0.45)
    d.fill("M-302 120H302V136H-302Z", CASE[3], 0.5).save("box-top")
    d = Drawing(620, 272).piece("M-302-134V80Q-302 132-250 132H250Q302 132 302 80V-134Z", CASE, -302, 302, 7)
    d.line("M-272-110V74Q-272 104-242 104H242Q272 104 272 74V-110", CASE[1], 5)
    d.piece(oval(0, 22, 68), CREAM, -68, 68, 6)
    cross(d, 0, 22, 88, TEAL[2])
    d.save("box-bottom")
    Drawing(620, 500).fill(box(0, 0, 610, 490, 52), "#1f4f4a", 0.25).save("shade")


def stethoscope():
    d = Drawing(520, 720)
    hose = "M-245-350Q-235-200-200-120C-150 40-40 120 30 60C80 10-10-50-40 10C-70 90 90 110 140 40"
    d.line(hose, "#5f9fb5", 20).line(hose, "#8cc6d8", 12).line("M140 40l14-22", STEEL[3], 13)
    d.piece(oval(166, -8, 38), STEEL, 128, 204, 5).piece(oval(166, -8, 24), WHITE, 142, 190, 3).save("stethoscope")


def doctors_cap():
    d = Drawing(340, 200).piece("M-132 86L-158-44Q0-136 158-44L132 86Q0 46-132 86Z", WHITE, -158, 158, 7)
    d.line("M-132 60Q0 20 132 60", TEAL[0], 14).piece(oval(0, -24, 48), TEAL, -48, 48, 0)
    cross(d, 0, -24, 60, "#ffffff")
    d.save("doctors-cap")


for thing, width, height, _, _ in THINGS:
    picture = Drawing(width, height)
    thing(picture)
    picture.save(thing.__name__)
picture = Drawing(620, 564)
case(picture)
picture.save("box-open")
for thing, _, _, x, y in THINGS:
    picture.group(f"translate({x} {y})", thing)
picture.save("icon")
closed_halves()
stethoscope()
doctors_cap()
