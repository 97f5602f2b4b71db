#!/usr/bin/env python3
"""Draws the sweet soup from above, and its bowl from the front. 100 units are one of the template."""
import math
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[3] / "art"))
from tools.draw import Drawing, box, oval
from tools.food import ball, bowl, cube, mat, plate, pool, put, strewn, tones

Drawing.folder = Path(__file__).parent
POT, RADIUS = (1060, 860), 345
COPPER, MILK, TARO, SOUP = "#e58f55", "#fffaf0", "#9a62cf", "#d3b2ee"
BALLS = ("#ff9ebb", "#ffc24d", "#8fd27f", "#fffaf2", "#ff9a55")


def dumplings(d, places, size, wet=None):
    for x, y, _, i in places:
        if wet:
            d.fill(oval(x + 2, y + 6, size + 10), wet, 0.6)
        ball(d, x, y, size, size, BALLS[i % 5])
    return d


def ring(count, radius, turn=0):
    return [(round(radius * math.cos(turn + i * math.tau / count)), round(radius * math.sin(turn + i * math.tau / count)), 0, i)
            for i in range(count)]


def arm(start, length, inner, outer):
    """One arm of a whirl."""
    points = ((inner + (outer - inner) * i / 24, start + length * i / 24) for i in range(25))
    return "M" + "L".join(f"{far * math.cos(turn):.0f} {far * math.sin(turn):.0f}" for far, turn in points)


def paste(d):
    ball(d, 0, 0, 100, 100, TARO).line(arm(0, 11, 6, 82), "#c39bea", 11)


def toppings(d, rx, ry, y=0):
    for x, dy, angle, _ in strewn(60, rx, ry, 5):
        put(d, x, y + dy, lambda d: d.line("M-15 0Q0-9 15 0", "#a98ac4", 11).line("M-15-1Q0-10 15-1", "#ffffff", 8), 1, angle * 2)
    for x, dy, angle, _ in strewn(15, rx * 0.95, ry * 0.95, 3):
        put(d, x, y + dy, lambda d: cube(d, 21, "#ffc928"), 1, angle)
    for x, dy, angle, _ in strewn(22, rx, ry, 9):
        put(d, x, y + dy, lambda d: ball(d, 0, 0, 13, 9, "#e8405a"), 1, angle)
    return d


def pot():
    d = Drawing(*POT).fill(oval(12, 16, 408), "#30203a", 0.2)
    for side in (-1, 1):
        ear = f"M{side * 380} -95C{side * 540} -110 {side * 540} 110 {side * 380} 95"
        d.line(ear, "#a8741f", 42).line(ear, "#ffd262", 30)
    d.piece(oval(0, 0, 405), tones(COPPER), -405, 405).line(oval(0, 0, 388), "#f9c79a", 9)
    d.fill(oval(0, 0, 372), "#a85a34").fill(oval(10, 12, 345), "#c9733f").fill(oval(8, 10, 285), "#e09256")
    for x, y, _, _ in strewn(70, 255, 255, 1):
        d.fill(oval(x + 8, y + 10, 17), "#f3b27a", 0.45)
    d.gleam(arm(3.4, 0.9, 388, 388), 9).save("pot")

    pool(Drawing(*POT), 0, RADIUS, RADIUS, MILK).gleam(arm(3.4, 0.9, 305, 305), 12).save("milk")
    dumplings(Drawing(*POT), ring(10, 262) + ring(5, 160, 0.9), 47, "#e6d6c0").save("dumplings")
    put(Drawing(*POT), 0, 0, paste).save("paste")
    # Five arms and five colours: after four pictures the whirl has come round.
    for frame in range(4):
        d, turn = pool(Drawing(*POT), 0, RADIUS, RADIUS, "#ecdcf6"), frame * math.tau / 20
        for i in range(5):
            d.line(arm(turn + i * math.tau / 5, 3, 14, 305), "#b487e0", 40).line(arm(turn + i * math.tau / 5, 3, 14, 305), TARO, 14)
        dumplings(d, ring(10, 262, turn) + ring(5, 150, 0.9 + turn), 47, "#b487e0").save(f"swirl-{frame + 1}")
    d = pool(Drawing(*POT), 0, RADIUS, RADIUS, SOUP)
    for i in range(3):
        d.line(arm(i * math.tau / 3, 4, 10, 310), "#f3e8fb", 15, 0.8)
    dumplings(d, ring(10, 262) + ring(5, 140, 0.9), 52, "#a878d6").save("soup")
    toppings(Drawing(700, 700), 300, 300).save("toppings")


def tools():
    for name, content in (("coconut", MILK), ("coconut-empty", "#e6d8c2")):
        d = Drawing(340, 340).piece(oval(0, 0, 158), tones("#94603a"), -158, 158)
        for i in range(30):
            d.line(arm(i * math.tau / 30, 0.08, 142, 163), "#5f3a22", 4)
        pool(d.fill(oval(0, 0, 134), "#ffffff"), 0, 108, 108, content).gleam(arm(3.4, 1, 82, 82), 10)
        if content == MILK:
            d.line(oval(0, 0, 56), "#eadfcb", 5).line(oval(0, 0, 26), "#eadfcb", 5)
        d.save(name)
    d = Drawing(300, 140).piece("M140-42C60-30-30-16-110-40C-160-30-160 30-110 40C-30 16 60 30 140 42Z", tones(MILK), -400, 600, 4)
    d.gleam("M110-12Q20-2-90-10", 8).save("pour")
    plate(Drawing(380, 400), 0, 182, 182, "#f2789c").save("plate")
    d = dumplings(plate(Drawing(380, 400), 0, 182, 182, "#f2789c"), ring(10, 112), 33)
    put(d, 0, 0, paste, 0.68).save("plate-full")
    d = Drawing(240, 500).grip(-20, 240, 38, tones("#f2789c")).piece(oval(0, -128, 112), tones("#e6b06c"), -112, 112)
    put(d.fill(oval(0, -128, 95), "#b9803f"), 0, -128, lambda d: toppings(d, 122, 122), 0.66).save("scoop")

    d = mat(Drawing(1100, 560), "#6fb56c", "#bfe39c").line("M-510 0H510", "#bfe39c", 10, 0.7)
    for x in range(-480, 430, 60):
        d.line(f"M{x + 70} -235Q{x + 50} -80 {x} 0Q{x + 50} 80 {x + 70} 228", "#4f9a58", 4, 0.6)
    for x, y, angle in ((-290, 175, 0), (-195, 205, 30), (60, -180, 10), (165, -150, 50), (290, 190, 20)):
        for petal in range(angle, angle + 360, 72):
            put(d, x, y, lambda d: d.fill("M0 0C-34-20-22-58 4-52C24-46 20-16 0 0Z", "#e9f5d8"), 0.85, petal)
        d.fill(oval(x, y, 11), "#f6dc7c")
    d.save("leaf")


def served(name, count, sunk):
    d = Drawing(1000, 780).fill(oval(10, 340, 300, 44), "#30203a", 0.2).piece(box(0, 325, 380, 80, 36), tones("#e8628a"), -190, 190)
    bowl(d, -130, 480, 240, 335, "#f2789c", rim="#ffe3a0")
    for i in range(-2, 3):
        for x, y, _, _ in ring(5, 22, 0.3):
            d.fill(oval(i * 160 + x, 225 - i * i * 22 + y, 16), "#fff4f6")
        d.fill(oval(i * 160, 225 - i * i * 22, 11), "#ffc24d")
    y, rx, ry = -112 + sunk, 425 - sunk * 2, 192 - sunk
    pool(d, y, rx, ry, SOUP).line(f"M-260 {y}C-200 {y - 150} 280 {y - 120} 240 {y + 10}S-120 {y + 110}-90 {y}", "#f3e8fb", 14, 0.8)
    toppings(d, rx - 45, ry - 28, y)
    dumplings(d, [(x, y + dy - 12, 0, i) for x, dy, _, i in strewn(count, rx - 70, ry - 52, 2)], 52, "#a878d6")
    for x, dy, angle, _ in strewn(count // 2, rx - 90, ry - 50, 6):
        put(d, x, y + dy + 14, lambda d: cube(d, 21, "#ffc928"), 1, angle)
    d.save(name)


pot()
tools()
served("icon", 13, 0)
served("tasted", 9, 14)
spoonful = Drawing(300, 200).piece("M-20-10L128-62Q150-56 138-38L20 40Z", tones("#f2789c"), -20, 140, 5)
dumplings(ball(spoonful, -50, 34, 88, 52, MILK).fill(oval(-50, 26, 74, 36), SOUP), [(-78, 0, 0, 0), (-22, 6, 0, 2)], 33).save("bite")
