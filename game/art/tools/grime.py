"""Dirt, foam and cobwebs, for levels that draw with `Drawing`."""
import math
import random

from tools.draw import oval


def blot(x, y, r, flat=1):
    """The outline of a stain."""
    corners = [(x + math.cos(i * math.pi / 5) * reach, y + math.sin(i * math.pi / 5) * reach * flat)
               for i in range(10) for reach in [r * random.uniform(0.6, 1.25)]]
    pairs = list(zip(corners, corners[1:] + corners[:1]))
    middles = [f"{(a[0] + b[0]) / 2:.0f} {(a[1] + b[1]) / 2:.0f}" for a, b in pairs]
    return f"M{middles[-1]}" + "".join(f"Q{a[0]:.0f} {a[1]:.0f} {m}" for (a, _), m in zip(pairs, middles)) + "Z"


def stains(d, places, color, opacity, flat=1):
    """At each (x, y, radius) a stain with a darker middle and a few drops."""
    for x, y, r in places:
        d.fill(blot(x, y, r, flat), color, opacity).fill(blot(x + r * 0.1, y + r * 0.1, r * 0.55, flat), "#3d2a18", 0.2)
        for _ in range(3):
            turn = random.uniform(0, math.tau)
            d.fill(oval(round(x + math.cos(turn) * r * 1.25), round(y + math.sin(turn) * r * 1.25 * flat),
                        random.randint(5, 11)), color, opacity)
    return d


def foam(d, places):
    """At each (x, y, radius) a cloud of suds."""
    balls = [(round(x + random.uniform(-r, r) * 0.8), round(y + random.uniform(-r, r) * 0.6),
              round(r * random.uniform(0.35, 0.6))) for x, y, r in places for _ in range(5)]
    for x, y, r in balls:
        d.fill(oval(x + 2, y + 6, r + 2), "#bfdff3")
    for x, y, r in balls:
        d.fill(oval(x, y, r), "#fbfeff")
    for x, y, r in balls[::3]:
        d.line(oval(x, y, round(r * 0.4)), "#bfdff3", 4)
    return d


def lather(d, places, seed=1, white="#ffffff", shade="#c4e2f4", edge="#a6d0ea",
           bubbles=("#cdeafb", "#e4f5fe", "#f3dcf4")):
    """A thick blanket of suds: a puff at each (x, y, radius), small ones between them, and bubbles on top."""
    chance = random.Random(seed)
    puffs = [(x, y, r * chance.uniform(0.8, 1.15)) for x, y, r in places]
    puffs += [(x + r * chance.uniform(-0.9, 0.9), y + r * chance.uniform(-0.9, 0.9), r * chance.uniform(0.35, 0.6))
              for x, y, r in places]
    chance.shuffle(puffs)
    rim = sum(r for _, _, r in places) / len(places) * 0.06
    d.fill("".join(oval(round(x), round(y + rim), round(r + rim)) for x, y, r in puffs), edge, rule="nonzero")
    name = f"puff{len(d.lines)}"
    d.lines.append(f'<radialGradient id="{name}" cx="42%" cy="38%" r="64%">'
                   f'<stop offset="0.62" stop-color="{white}"/><stop offset="1" stop-color="{shade}"/></radialGradient>')
    for x, y, r in puffs:
        d.fill(oval(round(x), round(y), round(r)), f"url(#{name})")
    for i, (x, y, r) in enumerate(chance.sample(places, len(places) // 3)):
        x, y, r = round(x + r * chance.uniform(-0.6, 0.6)), round(y + r * chance.uniform(-0.6, 0.6)), r * chance.uniform(0.14, 0.3)
        d.fill(oval(x, y, round(r)), edge).fill(oval(x, y, round(r * 0.84)), bubbles[i % 3])
        d.fill(oval(round(x - r * 0.32), round(y - r * 0.34), max(round(r * 0.26), 2)), "#ffffff")
    return d


def web(d, x, y, r, first, last, spokes=6):
    """A fan of threads around a corner, between two angles."""
    turns = [math.radians(first + (last - first) * i / (spokes - 1)) for i in range(spokes)]

    def at(turn, reach):
        return f"{x + math.cos(turn) * reach:.0f} {y + math.sin(turn) * reach:.0f}"

    def ring(reach):
        return at(turns[0], reach) + "".join(f"Q{at((a + b) / 2, reach * 0.8)} {at(b, reach)}"
                                             for a, b in zip(turns, turns[1:]))

    threads = "".join(f"M{x} {y}L{at(turn, r)}" for turn in turns)
    threads += "".join("M" + ring(r * share) for share in (0.25, 0.48, 0.7, 0.92))
    d.fill(f"M{x} {y}L{ring(r * 0.92)}Z", "#8d8a99", 0.4)
    return d.line(threads, "#6f6b7d", 10, 0.55).line(threads, "#ffffff", 5)
