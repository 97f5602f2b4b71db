// What all vessels have in common.
import { prop } from './props.mjs';
import { across, aslant, down, fill, food, GLASS, gloss, inFrame, inFrontOf, line, outward, ring, shadowOf,
  WHITE } from './paint.mjs';
import { arc, blob, boundsOf, cos, dice, hull, inset, lerp, move, oval, path, sin, stretch, strip, times,
  within } from './shapes.mjs';

// How round circles look: on what is wide and looked into, and on what is tall.
export const [WIDE, TALL] = [0.42, 0.26];

// Outlines for `turned`.
export const bellied = (top, foot, height, fullness = 1) => (t) =>
  [lerp(foot, top, Math.max(0, cos(t * 90)) ** (1 / fullness)), height * sin(t * 90)];
export const straight = (top, foot, height, corner = 30) => (t) => {
  const bend = Math.max(0, t - 0.8) * 450;
  return [lerp(top, foot + corner, Math.min(t / 0.8, 1)) - corner * (1 - cos(bend)),
          (height - corner) * Math.min(t / 0.8, 1) + corner * sin(bend)];
};

export function surface(shape, tone) {
  const { x, y, width, height } = boundsOf(shape);
  const [rx, ry] = [width / 2, height / 2];
  const bubble = (dx, dy, size) => {
    const one = oval(x + dx * rx, y + dy * ry, size * rx, size * lerp(rx, ry, 0.7));
    return [fill(move(one, 1, size * rx * 0.2), tone.shade, 0.5), fill(one, tone.glint, 0.75)];
  };
  return [
    fill(shape, tone.shade),
    fill(within(inset(shape, rx * 0.012), move(shape, rx * 0.035, rx * 0.06)),
      outward([tone.light, 0], [tone.plain, 0.85])),
    gloss(arc(x, y, rx * 0.78, ry * 0.7, 196, 244), rx * 0.05, 0.5),
    gloss(arc(x, y, rx * 0.78, ry * 0.7, 252, 260), rx * 0.04, 0.5),
    bubble(0.62, 0.1, 0.04), bubble(0.52, 0.27, 0.024), bubble(0.7, -0.1, 0.018), bubble(-0.55, 0.3, 0.022),
  ];
}

function grains(shape, tone, count, size) {
  const roll = dice(7);
  const { left, right, top, bottom } = boundsOf(shape);
  return inFrame(hull(shape), times(count, (i) =>
    fill(oval(roll(left, right), roll(top, bottom), size * roll(0.6, 1.3)), i % 3 ? tone.shade : tone.glint,
      0.6)));
}

// White food must show in it.
export const paleLining = (tone) =>
  ({ light: tone.glint, plain: tone.glint, shade: tone.light, deep: tone.plain });

export const POWDER = food('#fff7ea');

// Flour, sugar or spice; its foot's middle is at y.
export function heap(y, radius, height, tilt) {
  const size = (shape) => move(stretch(shape, radius / 100, height / 100), 0, y);
  const foot = blob(0, y, radius, radius * tilt, [[7, 0.018, 0], [4, 0.012, 60]]).slice(0, 91);
  const shape = [...size(path('M-100 0 C-96 -22 -74 -30 -56 -50 C-38 -70 -24 -100 -2 -100 C22 -100 36 -70 56 -50 ' +
                              'C74 -30 96 -22 100 0')), ...foot];
  return [
    fill(shape, POWDER.shade), fill(inset(shape, 3), POWDER.plain, 0.4),
    fill(strip(inset(shape, 3), 0, 0.8), aslant(POWDER.glint, POWDER.plain)),
    line(size(path('M-14 -72 Q-24 -44 -46 -20')), POWDER.shade, radius * 0.022, 0.6),
    line(size(path('M8 -52 Q12 -28 6 -4')), POWDER.shade, radius * 0.022, 0.6),
    grains(size(path('M-80 10 L0 -84 L80 10 L0 26')), POWDER, 44, radius * 0.014),
  ];
}

// The same from above.
export function heapAbove(radius) {
  const shape = blob(0, 0, radius, radius, [[9, 0.016, 0], [14, 0.01, 60]]);
  const top = (size) => blob(radius * (size - 1) * 0.3, radius * (size - 1) * 0.34, radius * size,
    radius * size,
                             [[8, 0.022, size * 400]]);
  return [fill(shape, POWDER.shade), fill(top(0.82), POWDER.plain),
          fill(top(0.46), POWDER.glint, 0.8), grains(oval(0, 0, radius * 0.9), POWDER, 60, radius * 0.015)];
}

const rising = (sx, sy) => ({
  Fill: { length: 1, '.': { scale: [[0, sx, sy], [1, 1, 1]] } },
  Drain: { length: 1, '.': { scale: [[0, 1, 1], [0.95, sx, sy], [1, 0, 0]] } },
});
// What is poured in spreads from its middle; behind glass it rises from the floor.
export const spreading = (drawing, at) =>
  ({ drawing, at, shared: true, active: false, clips: rising(0.1, 0.1) });
export const standing = (drawing, at) => ({ drawing, at, shared: true, clips: rising(0.84, 0.04) });

export function vessel(name, about, { shadow, back, liquid, powder, inside, front, foot, more }, options) {
  prop(name, about, {
    Shadow: { drawing: shadowOf(shadow) },
    Back: { drawing: back, shared: true },
    ...(liquid && { Liquid: liquid }),
    ...(powder && { Heap: powder }),
    Inside: { area: inside },
    ...(front && { Front: { drawing: front, shared: true } }),
    ...more,
    ...(foot !== undefined && { Foot: { at: [0, foot] } }),
  }, options);
}

// The parts of a round vessel whose mouth is at y = 0. `outside` is its wall; `behind` and `ahead` are
// handles.
export function openVessel(form,
  { outside, behind, ahead, rim, lining, lip = 24, floor, level, soup, base }) {
  const [radius] = form.outline(0);
  const [footRadius, foot] = base ?? form.outline(1);
  const circle = (r, y = 0) => oval(0, y, r, r * form.tilt);
  const outer = oval(0, 0, radius + 10, radius * form.tilt + 9);
  const mouth = oval(0, 0, radius - lip, radius * form.tilt - lip * 0.62);
  const edge = [
    fill(hull(outer, move(outer, 0, lip * 0.55)), across(rim.shade, rim.deep)),
    fill(outer, down(rim.deep, rim.shade)),
    fill(inset(outer, 4), across(rim.light, rim.plain)),
  ];
  const shine = gloss(arc(0, 0, radius - lip * 0.3, radius * form.tilt - lip * 0.12, 105, 150), lip * 0.34,
    0.8);
  const wall = [inFrontOf(outer, outside),
    inFrontOf(outer, fill(within(move(outer, 0, lip * 1.3), form.shape), '#3c2010', 0.12))];
  const pool = circle(level[0], level[1]);
  return {
    shadow: oval(radius * 0.05, foot + radius * 0.035, lerp(footRadius, radius, 0.6) + 34,
      footRadius * form.tilt + 38),
    back: [
      behind, wall, edge,
      fill(mouth, across([lining.deep, 0], [lining.shade, 0.22], [lining.plain, 0.72], [lining.shade, 1])),
      inFrame(mouth, [
        fill(mouth, down(['#3c2010', 0, 0], ['#3c2010', 1, 0.07])),
        floor && [fill(move(circle(floor[0] + 8, floor[1]), 0, -3), lining.shade),
                  fill(circle(...floor), aslant(lining.plain, lining.light))],
        gloss(arc(0, lip * 1.5, radius - lip * 2.2, radius * form.tilt - lip, 292, 328), lip * 0.6, 0.4),
      ]),
      shine, ahead,
    ],
    liquid: spreading(inFrame(mouth, surface(pool, food(soup))), [0, level[1]]),
    inside: within(pool, mouth),
    front: [wall, inFrontOf(mouth, edge), shine, ahead],
    foot,
    mouth,
  };
}

// A heap that fills such a vessel.
export function heapIn({ mouth }, y, radius, height, tilt) {
  const room = hull(mouth, move(mouth, 0, -600));
  return spreading(inFrame(room, heap(y, radius, height, tilt)), [0, y + radius * tilt * 0.5]);
}

export const glassBack = (shape) => [
  fill(shape, across([GLASS.light, 0, 0.8], [GLASS.plain, 0.4, 0.5], [GLASS.plain, 0.8, 0.6],
    [GLASS.shade, 1, 0.85])),
  ring(inset(shape, 3), across(GLASS.shade, GLASS.deep), 7),
];

// What stands behind glass: its side, and its surface on top.
export const column = (shape, top, tone) => [
  fill(shape, tone.shade),
  fill(strip(shape, 0, 0.84), down([tone.light, 0], [tone.plain, 0.55])),
  fill(top, tone.glint),
  fill(inset(top, 5), across(tone.plain, tone.light)),
];

// The parts of a round vessel of glass, filled up to the share `level` of its outline.
export function glassVessel(form, { level, drink, behind, marks, wall = 14, shineTo = 0.66 }) {
  const [radius] = form.outline(0);
  const [footRadius, foot] = form.outline(1);
  const inner = (t) => {
    const [r, y] = form.outline(t);
    return oval(0, y - wall * 1.2 * t, r - wall, (r - wall) * form.tilt);
  };
  const filling = hull(...times(41, (i) => inner(lerp(level, 1, i / 40))));
  const lip = (from, to) => [
    line(arc(0, 2, radius - 2, radius * form.tilt, from + 6, to - 6), across(GLASS.shade, GLASS.deep), 19),
    line(arc(0, 0, radius - 2, radius * form.tilt, from, to), GLASS.light, 12),
  ];
  const lights = (opacity) => form.shine(0.16, shineTo, Math.min(radius * 0.13, 30), -48, opacity);
  return {
    shadow: oval(radius * 0.05, foot + 8, lerp(footRadius, radius, 0.4) + 28, footRadius * form.tilt + 26),
    back: [behind, glassBack(form.shape), fill(inner(1), GLASS.shade, 0.55),
      fill(form.circle(0), GLASS.light, 0.45),
           lip(-6, 366), lights(0.5)],
    liquid: { ...standing(column(filling, inner(level), food(drink)), [0, boundsOf(filling).bottom]),
      active: false },
    inside: filling,
    front: [inFrontOf(form.circle(0),
      fill(form.shape, across([WHITE, 0, 0.3], [WHITE, 0.4, 0.06], [GLASS.plain, 1, 0.24]))),
            marks, lip(0, 180), lights(0.65), form.shine(0.22, shineTo * 0.8, 10, 60)],
    foot,
  };
}
