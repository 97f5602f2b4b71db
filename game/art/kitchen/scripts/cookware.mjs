// Vessels from the front and a little above.
import { across, aslant, ball, body, CHINA, CORAL, down, fill, food, GLASS, glints, gloss, hollow, inFrame,
  inFrontOf, IRON, line, PINK, placed, plank, ring, SHADOW, SKY, solid, STEEL, SUN, TEAL, tones, trim, tube,
  turned, WOOD } from './paint.mjs';
import { arc, blob, box, cos, hull, inset, lerp, move, oval, path, sin, slab, steps, stretch, stroke, times,
  turn } from './shapes.mjs';
import { bellied, glassVessel, heap, heapIn, openVessel, paleLining, spreading, straight, surface, TALL,
  vessel, WIDE } from './vessel.mjs';

const bothSides = (make) => [-1, 1].map(make);

{
  const tone = body(SKY);
  const form = turned(bellied(390, 130, 300, 1.1), WIDE);
  const foot = turned((t) => [175 + 8 * t, 280 + 36 * t], WIDE);
  const parts = openVessel(form, {
    behind: foot.wall({ ...tone, light: tone.plain, plain: tone.shade, shade: tone.deep }),
    outside: [form.wall(tone), form.dots(0.27, 19, 17, CHINA.plain), form.band(0.42, 0.47, trim('#fff1d6')),
              form.shine(0.12, 0.34, 20, -54)],
    rim: CHINA, lining: paleLining(tone), floor: [170, 150], level: [342, 40], soup: '#f7cf72',
      base: [183, 316],
  });
  vessel('bowl', 'A china bowl: for mixing, or at a third of its size for an ingredient.',
    { ...parts, powder: heapIn(parts, 70, 300, 230, WIDE) });
}

{
  const parts = glassVessel(turned(bellied(390, 170, 340, 1.2), 0.34),
    { level: 0.2, drink: '#f7cf72', wall: 18, shineTo: 0.44 });
  vessel('glass-bowl', 'A bowl of glass, for what is to be seen in layers.', parts);
}

function lid(radius, height, tone, knob, isGlass) {
  const dome = turned((t) => [(radius - 22) * sin(t * 90) + 1, -height * cos(t * 90) - 8], WIDE);
  const edge = oval(0, -6, radius + 8, radius * WIDE + 8);
  const top = -height - 14;
  const glass = [
    ring(move(inset(edge, 12), 0, 9), across(STEEL.shade, STEEL.deep), 26),
      ring(inset(edge, 12), across(STEEL.light, STEEL.plain), 22),
    fill(dome.shape, aslant([GLASS.light, 0, 0.7], [GLASS.plain, 0.5, 0.35], [GLASS.shade, 1, 0.6])),
  ];
  return [
    isGlass ? glass : [plank(edge, 16, STEEL), solid(dome.shape, tone, 0.06, 0.12)],
    glints(arc(0, -22, radius * 0.76, radius * WIDE * 0.92, 176, 238), 24),
    fill(oval(12, top + 26, 84, 34), SHADOW, 0.14),
    solid(hull(oval(0, top + 14, 40, 18), oval(0, top - 30, 28, 12)), STEEL, 0.25, 0),
    ball(0, top - 48, 76, 46, knob),
  ];
}

{
  const [tone, grip] = [body(CORAL), trim(SUN)];
  const form = turned(straight(362, 270, 290, 76), WIDE);
  vessel('pot', 'An enamel pot with a lid.', {
    ...openVessel(form, {
      behind: bothSides((side) =>
        tube(stretch(path('M330 22 C400 -8 452 14 450 56 C448 100 396 122 330 112'), side, 1), 44, grip)),
      outside: [form.wall(tone), form.band(0.62, 0.7, grip), form.shine(0.18, 0.52, 22),
        form.shine(0.2, 0.46, 9, -44)],
      rim: CHINA, lining: CHINA, floor: [280, 215], level: [328, 36], soup: '#f2a544',
    }),
    more: { Lid: { drawing: lid(362, 110, tone, grip), active: false } },
  });
}

export function panHandle(from, length, grip) {
  const along = (start, end) => steps(24, (t) => [lerp(start, end, t), 0]);
  const end = from + length;
  const hold = hull(oval(from + 96, 0, 34), oval(end - 46, 0, 48));
  return [
    solid(stroke(along(from, from + 90), 50), STEEL, 0, 0.3), solid(hold, grip, 0.02, 0.24),
    gloss(move(along(from + 104, end - 100), 0, -16), 13), fill(oval(end - 46, -2, 17), grip.deep),
  ];
}

function pan(name, about, form, inner) {
  const grip = trim('#e5a564');
  const handle = placed(panHandle(0, 290, grip), (shape) => move(turn(shape, 24), 292, 128));
  vessel(name, about, {
    ...openVessel(form, { outside: [form.wall(body(TEAL)), form.shine(0.16, 0.34, 14)], ahead: handle,
      rim: STEEL,
                          lining: IRON, lip: 18, soup: '#f6c344', ...inner }),
    more: { Lid: { drawing: lid(372, 90, null, grip, true), active: false }, Grip: { at: [460, 203] } },
  }, { origin: [0, 40] });
}
pan('pan', 'A frying pan with a lid of glass.', turned(straight(372, 276, 104, 40), WIDE),
  { floor: [300, 48], level: [290, 46] });
pan('wok', 'A deep pan, for frying in oil.', turned(bellied(372, 190, 200, 1), WIDE),
  { floor: [170, 104], level: [316, 44] });

{
  const tone = body(SKY);
  const edge = oval(0, 0, 420, 420 * 0.46);
  const well = oval(0, 10, 316, 136);
  const rim = [
    plank(edge, 18, tone),
    times(28, (i) => fill(oval(377 * cos(i * 360 / 28), 2 + 169 * sin(i * 360 / 28), 10, 6), CHINA.plain,
      0.9)),
    fill(oval(0, 6, 340, 149), CHINA.light),
  ];
  vessel('plate', 'A plate.', {
    shadow: oval(14, 52, 410, 186),
    back: [fill(oval(0, 64, 330, 160), tone.deep), rim, hollow(well, CHINA, 16),
      gloss(arc(0, 14, 270, 108, 20, 62), 12, 0.9)],
    liquid: spreading(surface(blob(0, 16, 250, 104, [[6, 0.012, 0]]), food('#c9602f')), [0, 16]),
    powder: spreading(heap(30, 230, 200, WIDE), [0, 50]),
    inside: well, foot: 50,
  });
}

{
  const tone = body('#9fc4e0');
  const [edge, mouth] = [slab(0, 820, 940, 440, 80), slab(0, 756, 862, 384, 58)];
  const rim = [fill(hull(slab(60, 760, 880, 420, 80), edge), across(tone.shade, tone.deep)),
    plank(edge, 16, tone)];
  const floor = slab(34, 700, 800, 364, 50);
  vessel('tray', 'A tray with a low wall: for baking, serving, or the tools.', {
    shadow: slab(72, 840, 950, 450, 100),
    back: [rim, fill(mouth, across(tone.deep, [tone.shade, 0.3], tone.shade)),
           inFrame(mouth, fill(floor, aslant(tone.plain, tone.glint))),
           gloss(path('M-300 -40 L-210 -112'), 16, 0.5), gloss(path('M-296 8 L-150 -112'), 8, 0.5)],
    liquid: spreading(inFrame(mouth, surface(slab(22, 720, 824, 366, 56), food('#f7cf72'))), [0, 22]),
    inside: slab(18, 700, 760, 330, 50), front: inFrontOf(mouth, rim), foot: 60,
  });
}

export function grain(frame, count, top, bottom, width) {
  return times(count, (i) => {
    const y = lerp(top, bottom, i / (count - 1));
    const [from, to] = [[-0.9, 0.1], [-0.3, 0.86], [-0.8, -0.3], [0.2, 0.8], [-0.6, 0.5]][i % 5];
    const points = steps(40, (t) => lerp(from, to, t) * width).map((x) => [x, y + 7 * sin(x * 0.7 + i * 80)]);
    return inFrame(frame, fill(stroke(points, (t) => 2 + 6 * sin(t * 180)), WOOD.shade, 0.38));
  });
}

{
  const tone = trim(TEAL);
  const top = slab(0, 840, 960, 460, 90);
  const wood = slab(-2, 786, 892, 410, 66);
  vessel('board', 'A chopping board. Its coloured edge sets it off from a wooden table.', {
    shadow: slab(58, 880, 1000, 470, 110),
    back: [plank(top, 44, tone), fill(wood, WOOD.shade),
      fill(move(inset(wood, 3), 0, 2), aslant(WOOD.glint, WOOD.light)),
           grain(wood, 7, -150, 160, 400), hollow(box(0, -166, 170, 30), tone, 10, tone.shade)],
    inside: slab(14, 760, 760, 340, 50), foot: 44,
  });
}

{
  const tone = body(PINK);
  const form = turned(bellied(210, 110, 290, 1.7), 0.34);
  const saucer = oval(0, 286, 310, 112);
  const parts = openVessel(form, {
    behind: tube(path('M180 74 C290 20 340 100 304 164 C282 206 226 226 160 232'), 44, tone),
    outside: [form.wall(tone), form.dots(0.24, 30, 15, CHINA.plain), form.dots(0.43, 30, 15, CHINA.plain, 15),
              form.shine(0.12, 0.46, 18, -58)],
    rim: CHINA, lining: CHINA, lip: 14, level: [188, 26], soup: '#a5623a',
  });
  vessel('cup', 'A cup. Its saucer is a picture of its own.', { ...parts, shadow: oval(10, 300, 176, 58) });
  vessel('saucer', 'For the cup, or a small portion.', {
    shadow: move(saucer, 10, 30), back: [plank(saucer, 16, tone), hollow(oval(0, 290, 246, 84), CHINA, 10)],
    inside: oval(0, 292, 220, 72), foot: 310,
  });
}

vessel('glass', 'A tall glass.',
  glassVessel(turned(straight(200, 146, 560, 26), TALL), { level: 0.13, drink: '#ffa63d' }));

{
  const form = turned(straight(200, 176, 400, 30), TALL);
  const tone = trim(CORAL);
  const marks = times(4, (i) =>
    line(steps(8, (t) => form.at(lerp(8, i % 2 ? 24 : 36, t), 0.2 + i * 0.15)), tone.plain, 10));
  const beak = path('M-170 -30 L-252 -34 Q-272 -32 -260 -14 L-196 76 L-170 26');
  const behind = [tube(path('M206 64 C350 20 370 250 210 290'), 44, tone), fill(beak, GLASS.plain, 0.85),
                  line(beak.slice(0, -24), GLASS.shade, 8)];
  vessel('jug', 'A measuring jug, which pours to the left.', {
    ...glassVessel(form, { level: 0.2, drink: '#fffaf0', behind, marks }),
      more: { Mouth: { at: [-258, -26] } },
  });
}

export const WICKER = tones('#e9b36c');
// A twisted rim along an oval.
export const braid = (rx, ry, count, size) => times(count, (i) => {
  const angle = (i * 360) / count;
  const way = (Math.atan2(ry * cos(angle), -rx * sin(angle)) * 180) / Math.PI;
  const strand = move(turn(oval(0, 0, size, size * 0.5), way + 32), rx * cos(angle), ry * sin(angle));
  return [fill(strand, WICKER.deep),
    fill(move(inset(strand, 3), -1, -2), aslant(WICKER.glint, WICKER.plain))];
});

{
  const form = turned(bellied(380, 240, 270, 1), WIDE);
  const weave = (point, first, last, rows) => times(rows, (row) => times(12, (i) => {
    const from = first + (i + (row % 2) / 2 - 0.5) * 16;
    const points = steps(8, (t) => point(Math.min(last, Math.max(first, from + 2.6 + t * 10.8)), row));
    return points[0][0] === points[8][0] ? [] : [
      fill(stroke(points, (t) => 26 + 10 * sin(t * 180)), from - first > 128 ? WICKER.shade : WICKER.plain),
      fill(stroke(move(points.slice(1, -1), 0, -7), 8), WICKER.glint, from - first > 128 ? 0.25 : 0.65)];
  }));
  const depthOf = (y) => Math.asin(y / 270) / (Math.PI / 2);
  const wall = [fill(form.shape, WICKER.deep),
    inFrame(hull(inset(form.shape, 5)),
    weave((angle, row) => form.at(angle, depthOf(40 + row * 44)), -90, 90, 6))];
  const mouth = oval(0, 0, 372, 372 * WIDE);
  const rim = braid(378, 378 * WIDE, 44, 40);
  const cloth = trim('#f4857a');
  const lining = [
    fill(mouth, CHINA.plain),
    inFrame(mouth, [
      times(6, (i) => fill(stroke(arc(0, 40 + i * 62, 400 - i * 34, 176 - i * 10, 170, 370), 30),
        cloth.plain, 0.42)),
      times(11, (i) => fill(stroke(steps(16, (t) =>
        [sin((i - 5) * 15) * lerp(390, 190, t * t), lerp(-170, 170, t)]),
                                   (t) => lerp(50, 24, t) * cos((i - 5) * 12)), cloth.plain, 0.42))]),
    fill(mouth, across([cloth.deep, 0, 0.5], [cloth.deep, 0.45, 0], [cloth.deep, 0.8, 0],
      [cloth.deep, 1, 0.25])),
    fill(mouth, down([cloth.deep, 0.3, 0], [cloth.deep, 1, 0.35])), ring(mouth, WICKER.deep, 24),
  ];
  vessel('basket', 'A wicker basket, lined with a cloth.', {
    shadow: oval(18, 286, 350, 134), back: [inFrontOf(mouth, wall), lining, rim],
      inside: oval(0, 30, 310, 120),
    front: [inFrontOf(mouth, wall), rim.slice(0, 23)], foot: 270,
  });
}
