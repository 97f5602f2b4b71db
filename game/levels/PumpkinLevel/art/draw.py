#!/usr/bin/env python3
"""Draws the pumpkin in its layers, and the tools that only it needs. 200 units are one of the level."""
import math
import random
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import BLUE, CREAM, GREEN, STEEL, TEAL, WOOD, YELLOW, Drawing, box, oval, slab

Drawing.folder = Path(__file__).parent
RIND = ("#fb8c24", "#ffb14f", "#e56a17", "#bd4f12")
STEM = ("#6b9a3e", "#94c05c", "#4f7a30", "#3a5c24")
BAT = ("#7a4fc4", "#a37fe6", "#5c379f", "#35206a")
MUD = "#7d5630"
TOP = -265  # the middle of the opening
EYES = "M-270 20Q-250-70-185-112Q-110-70-90 20Q-180 42-270 20ZM270 20Q250-70 185-112Q110-70 90 20Q180 42 270 20ZM-46 92L0 18L46 92Z"
MOUTH = "M-290 100Q-200 150-110 158V200H-40V166Q170 168 290 100Q250 250 120 288V244H50V302Q-220 320-290 100Z"


def body(d):
    for x, rx, ry in ((270, 180, 305), (170, 195, 348), (0, 170, 368)):
        for side in {-x, x}:
            d.piece(oval(side, 15, rx, ry), RIND, side - rx, side + rx, 7)
    d.gleam("M-400-60Q-385-170-325-225", 18, 0.35).gleam("M-275-130Q-250-215-205-255", 14, 0.3)
    d.fill("M-400 230Q0 420 400 230Q330 350 170 362Q0 405-170 362Q-330 350-400 230Z", RIND[3], 0.22)


def hollow(d):
    d.fill(oval(0, TOP, 232, 94), "#ffd57e").fill(oval(0, TOP + 6, 205, 76), "#d9771f").fill(oval(0, TOP + 26, 180, 55), "#7a3410")


def lid(d):
    d.piece(oval(0, TOP, 232, 94), RIND, -232, 232, 0)
    for x in (-200, -90, 90, 200):
        d.line(f"M0 {TOP - 15}Q{x * 0.8:g} {TOP - 25} {x} {TOP + 100 - abs(x) * 0.28:g}", RIND[3], 5, 0.6)
    d.piece("M-55-268Q-25-330-30-400Q10-440 62-412Q25-340 58-268Q0-240-55-268Z", STEM, -55, 60).line("M0-275Q-2-340 10-400", STEM[3], 5, 0.6)
    d.line("M40-320C120-380 170-310 125-305S130-390 195-365", STEM[0], 10)


def slit(d):
    """Upside down, with a gap where the stem stands before it."""
    d.line("M-62 91A232 94 0 1 1 38 93", "#ffd57e", 26).line("M-62 91A232 94 0 1 1 38 93", "#7a3410", 15)


def wing(d):
    d.piece("M170 120C130 0 20-150-170-165Q-120-100-165-20Q-90-40-80 55Q-15 25 20 120Q90 90 170 160Z", BAT, -170, 170, 9)
    d.line("M-150-155Q30-110 160 125M-10-85L-150-22M20-60L-74 46M60-20L22 105", BAT[3], 7, 0.7)


def holes(d, shape, wall, depth):
    d.line(shape, RIND[3], 16).line(shape, wall, 8).fill(shape, depth)


def lit(d):
    for width in (90, 62, 36):
        d.line(EYES + MOUTH, "#ffe36b", width, 0.16)
    holes(d, EYES + MOUTH, "#ffc23c", "#fff3a0")


def layer(name, y, width, height, draw):
    Drawing(width, height).group(f"translate(0 {-y})", draw).save(name)


def pulp(d):
    dice = random.Random(2)
    for i in range(9):
        d.piece(oval(round(20 * math.sqrt(i) * math.cos(i * 2.4)), round(11 * math.sqrt(i) * math.sin(i * 2.4)), 42, 34), YELLOW, -80, 70, 4)
    for _ in range(8):
        d.group(f"translate({dice.randint(-62, 62)} {dice.randint(-38, 34)}) rotate({dice.randint(0, 180)})",
                lambda d: d.piece(oval(0, 0, 17, 9), CREAM, -17, 17, 3))


def mud(d):
    """Caked on below, and splashed higher up."""
    d.fill("M-432 130Q-400 95-372 150Q-350 205-305 190Q-262 180-245 250Q-225 305-165 290Q-110 280-85 325Q-20 300 30 330Q90 285 150 300"
           "Q215 310 235 245Q255 190 305 205Q350 210 372 140Q400 80 436 120Q400 290 290 318Q220 372 140 360Q90 352 75 348Q0 415-75 348"
           "Q-200 392-290 318Q-395 290-432 130Z", MUD, 0.85)
    for x, y, turn, size in ((-335, -60, 10, 1), (20, -105, 80, 0.7), (335, -95, 200, 0.9), (-165, 90, 140, 0.8), (185, 75, 290, 1)):
        d.group(f"translate({x} {y}) rotate({turn}) scale({size})", lambda d: d.fill(
            "M-66-8C-76-44-30-48-8-38C20-58 62-44 54-14C84 0 74 40 40 36C20 34 16 56-10 50C-34 46-28 28-48 26C-68 24-70 8-66-8Z"
            + oval(78, -62, 9) + oval(-72, 58, 7), MUD, 0.85).gleam("M-16-8Q-10-22 4-22", 6, 0.2))


def night():
    d = Drawing(1120, 1120)
    for r in range(550, 300, -10):
        d.fill(oval(0, 0, r), "#ffab3d", 0.035)
    d.save("glow")
    d = Drawing(900, 460).fill(oval(0, 0, 150), "#fff3c4", 0.1).fill(oval(0, 0, 128), "#fff3c4", 0.15).fill(oval(0, 0, 108), "#fff3c4")
    d.fill(oval(-40, -34, 22) + oval(44, 10, 15) + oval(-8, 56, 18), "#f3dd9c")
    for x, y, r in ((-300, -120, 18), (-220, 150, 12), (-400, 190, 15), (240, -150, 13), (330, 90, 19), (190, 190, 11), (-170, -190, 10)):
        d.fill(f"M{x} {y - r}Q{x} {y} {x + r} {y}Q{x} {y} {x} {y + r}Q{x} {y} {x - r} {y}Q{x} {y} {x} {y - r}Z", "#fff3c4")
    d.save("moon")
    d = Drawing(800, 380)
    for side in (1, -1):
        d.group(f"scale({side} 1) translate(-215 -15)", wing)
    d.piece("M-70 20L-76-90L-26-38H26L76-90L70 20C130 200-130 200-70 20Z", BAT, -90, 90, 9)
    d.fill(oval(-32, 36, 19) + oval(32, 36, 19), "#fff3c4").line("M-20 84Q0 102 20 84", BAT[3], 9).save("flitter")
    d = Drawing(220, 220).line("M0 40V102", RIND[3], 9).piece(
        "M0-100Q34-66 30-32Q62-62 96-50Q92-10 62 12Q84 22 90 46Q44 72 0 54Q-44 72-90 46Q-84 22-62 12Q-92-10-96-50Q-62-62-30-32Q-34-66 0-100Z",
        YELLOW, -96, 60, 6)
    d.line("M0 54V-66M0 40L-66-28M0 40L66-28", YELLOW[3], 5, 0.7).save("leaf")


def tools():
    d = Drawing(140, 480).piece("M-44-110L0-232L44-110Z", WOOD, -44, 44).fill("M-17-186L0-236L17-186Z", "#35206a")
    slab(d, 0, 55, 90, 340, 14, BLUE, 7).gleam("M-20-90V140", 9, 0.5)
    slab(d, 0, 195, 94, 70, 18, BAT).save("pencil")
    d = Drawing(140, 480).piece("M-26-90V-232L30-170V-90Z", STEEL, -26, 30).line("M-24-170L28-130", STEEL[3], 4)
    slab(d, 0, 65, 104, 330, 36, GREEN, 7).fill(box(0, 50, 26, 230, 12), GREEN[3])
    slab(d, 0, 20, 52, 76, 12, YELLOW).save("cutter")
    d = Drawing(140, 480).piece("M-40-230Q0-214 40-230L30-90L14-50V0H-14V-50L-30-90Z", STEEL, -40, 40).line("M0-205V-100", STEEL[2], 20)
    d.grip(-20, 234, 54, TEAL).save("chisel")
    d = Drawing(240, 480).grip(-50, 234, 46, GREEN).piece(oval(0, -130, 104), GREEN, -104, 104).piece(oval(0, -130, 80), STEEL, -80, 80, 4)
    for i in range(16):
        d.fill(oval(round(16 * math.sqrt(i) * math.cos(i * 2.4)), round(-130 + 16 * math.sqrt(i) * math.sin(i * 2.4)), 7), BLUE[2])
    d.save("shower")
    d = Drawing(240, 400).fill(oval(0, -105, 85), "#ffe36b", 0.3).piece(oval(0, 150, 112, 40), TEAL, -112, 112)
    slab(d, 0, 65, 140, 190, 26, CREAM, 7).fill("M-70-10Q0-50 70-10V30Q55 60 42 25Q20 10 10 55Q-6 80-18 35Q-50 10-70 30Z", CREAM[1])
    d.line("M0-24V-56", "#553820", 8).fill("M0-185C30-140 50-110 42-85C30-38-30-38-42-85C-50-110-30-140 0-185Z", "#ffa32b")
    d.fill("M0-135C30-90 24-58 0-58S-30-90 0-135Z", "#fff3a0").save("candle")


for name, y, width, height, draw in (
        ("pumpkin", 0, 920, 800, lambda d: body(d.fill(oval(0, 335, 410, 64), "#1c1447", 0.25))), ("hollow", TOP, 480, 200, hollow), ("lid", -300, 480, 280, lid), ("slit", 0, 500, 220, slit),
        ("outline", 100, 640, 460, lambda d: d.line(EYES + MOUTH, "#35206a", 11)),
        ("eyes", -10, 600, 240, lambda d: holes(d, EYES, "#ffd57e", "#5a240c")),
        ("mouth", 205, 640, 240, lambda d: holes(d, MOUTH, "#ffd57e", "#5a240c")),
        ("lit", 100, 720, 540, lit), ("wing", 0, 360, 350, wing), ("pulp", 0, 210, 150, pulp), ("mud", 100, 900, 620, mud),
        ("puddle", 0, 1060, 260, lambda d: d.fill(oval(0, 0, 470, 92) + oval(470, 85, 46, 18), "#a9cfe0").fill(oval(-20, 8, 400, 66), "#8a7a62", 0.6).gleam("M-330 50Q-200 80-60 78", 8, 0.5))):
    layer(name, y, width, height, draw)
icon = Drawing(1140, 1000)
for side in (1, -1):
    icon.group(f"translate(0 60) scale({side} 1) translate(-385 -290)", wing)
icon.group("translate(0 60)", lambda d: (body(d), lid(d), lit(d))).save("icon")
night()
tools()
