// Machines, in the parts that move or light up.
import { across, aslant, ball, body, CHINA, CORAL, down, fill, GLASS, glints, gloss, glow, hollow, inFrame,
  IRON, line, outward, PINK, placed, plank, ring, SHADOW, shadowOf, solid, STEEL, SUN, TEAL, tones, trim,
  tube, turned, upright, WHITE } from './paint.mjs';
import { picture, prop } from './props.mjs';
import { arc, boundsOf, box, cos, dice, hull, inset, lerp, mirrored, move, oval, path, rounded, sin, slab,
  steps, stretch, times, turn, within } from './shapes.mjs';
import { bellied, glassVessel, openVessel, straight, TALL, WIDE } from './vessel.mjs';

const [FIRE, FIRE_CORE] = ['#ff8a2b', '#ffe066'];
const LAMP = tones('#ffb13b');

// Play() turns it, and PlayBackwards() turns it back.
const hinged = (angle, seconds) => ({ TweenPlayer: { _tweens: [{ kind: 'Turn', to: [angle], seconds }] } });

// A knob turns, so its light comes from no side. All machines share it, and their lamp.
const knobDrawing = (tone) => [
  fill(oval(0, 0, 74), tone.deep),
    fill(oval(0, 0, 70), outward([tone.light, 0.3], [tone.plain, 0.8], [tone.shade, 1])),
  fill(box(0, 0, 46, 136), tone.shade), fill(box(0, 0, 34, 128), across(tone.glint, tone.light)),
    fill(box(0, -36, 12, 38), tone.deep),
];
const knob = (x, y, scale = 1) =>
  ({ file: 'knob', at: [x, y], drawing: placed(knobDrawing(trim(SUN)), (shape) => move(shape, x, y)),
    ...(scale !== 1 && { scale }), ...hinged(-90, 0.2) });
const dial = (x, y, radius) => [
  fill(oval(x + 3, y + 6, radius + 6), SHADOW, 0.16), fill(oval(x, y, radius + 5), CHINA.plain),
];
const socket = (x, y) => [fill(oval(x, y, 27), CHINA.plain), hollow(oval(x, y, 21), IRON, 6)];
const lamp = (x, y) =>
  ({ file: 'lamp', active: false, at: [x, y],
    drawing: placed([glow(oval(0, 0, 58), FIRE_CORE, 0.85), ball(0, 0, 22, 22, LAMP)], (shape) =>
    move(shape, x, y)) });

// Clips that show these parts, and move the control that stands first.
function onAndOff(control, ...names) {
  const clip = (call, isOn) => ({
    length: 0.2, moments: { turn: [0, `${control}.${call}()`] },
    ...Object.fromEntries(names.map((name) => [name, { active: [[0, isOn]] }])),
  });
  return { On: clip('Play', true), Off: clip('PlayBackwards', false) };
}
const running = (tracks) => ({ clips: { Run: { length: 0.16, loop: true, '.': tracks } } });
const whileShown = (length, tracks) =>
  ({ clips: { Go: { length, loop: true, '.': tracks } }, ClipPlayer: { _playsWhenShown: 'Go' } });
const flicker = whileShown(0.36,
  { scale: [[0, 1, 1], [0.12, 1.02, 1.07], [0.24, 0.99, 0.97], [0.36, 1, 1]] });
const halo = (shape) => fill(shape, outward([FIRE, 0.36, 0], [FIRE, 0.66, 0.5], [FIRE, 1, 0]));
const shimmer = whileShown(1.4, { alpha: [[0, 1], [0.7, 0.84], [1.4, 1]] });
const shaking = (by) => ({ angle: [[0, 0], [0.04, by], [0.12, -by], [0.16, 0]] });

function tongue(size, place) {
  const shape = stretch(mirrored(path('M0 -100 C8 -70 34 -52 34 -24 C34 -2 16 8 0 8')), size);
  return [fill(place(shape), FIRE), fill(place(stretch(shape, 0.66)), FIRE_CORE),
    fill(place(stretch(shape, 0.5, 0.24)), '#8fd8ff')];
}

// ---- Stoves
{
  const tone = body('#8fb3d9');
  const top = slab(0, 780, 900, 400, 80);
  const circle = (radius, y = 0) => oval(0, y, radius, radius * WIDE);
  const prong = (angle) => {
    const at = (radius, y) => [radius * cos(angle), radius * WIDE * sin(angle) + y];
    const points = [...steps(8, (t) => at(330, -t * 44)), ...steps(8, (t) => at(lerp(322, 190, t), -56))];
    return [line(points, IRON.deep, 28), line(move(points, -2, -5), IRON.light, 13)];
  };
  const angles = times(18, (i) => i * 20 + 10).sort((a, b) => sin(a) - sin(b));
  prop('stove', 'A gas stove. What is cooked has its Foot on the Seat.', {
    Shadow: { drawing: shadowOf(slab(246, 900, 980, 380, 110)) },
    Back: { shared: true, drawing: [
      [-330, 330].map((x) => fill(box(x, 390, 110, 56, 24), IRON.shade)),
      fill(hull(top, box(0, 290, 892, 210, 60)), across(tone.shade, tone.deep)),
      fill(hull(move(top, 0, 10).map(([x, y]) => [x * 0.985 - 4, y]), box(-12, 280, 858, 196, 54)),
        across(tone.plain, [tone.plain, 0.7], tone.shade)),
      plank(top, 12, tone), fill(inset(top, 18), aslant(CHINA.light, CHINA.plain)),
        hollow(circle(350, 4), STEEL, 12), [225, 315].map(prong),
      plank(circle(150, -16), 22, STEEL), plank(circle(112, -36), 16, IRON), [45, 135].map(prong),
      times(3, (i) => fill(box(-270, 264 + i * 36, 190, 15), tone.deep, 0.7)), dial(270, 298, 74),
        socket(110, 298)] },
    Flame: { active: false, at: [0, 0], ...flicker, drawing: [
      halo(oval(0, 10, 430, 190)),
      angles.map((angle, i) => tongue(i % 3 ? 0.86 : 1.04, (shape) =>
        move(turn(shape, 24 * cos(angle)), 270 * cos(angle), 10 + 290 * WIDE * sin(angle))))] },
    Light: lamp(110, 298), Knob: knob(270, 298), Seat: { at: [0, -30] },
  }, { origin: [0, 100], clips: onAndOff('Knob', 'Flame', 'Light') });

  const plate = box(0, 0, 900, 860, 90);
  const gasFlame = path('M-56 40 C-60 -22 -34 -86 0 -86 C34 -86 60 -22 56 40');
  prop('stove-above', 'The stove from above. Its flames show around a pan of scale 0.85.', {
    Shadow: { drawing: shadowOf(box(12, 124, 970, 1110, 130)) },
    Back: { shared: true, drawing: [
      plank(box(0, 92, 944, 1084, 110), 16, tone), fill(move(plate, 0, 6), tone.shade),
        fill(plate, aslant(CHINA.light, CHINA.plain)),
      hollow(oval(0, 0, 370), STEEL, 14), ring(oval(0, 0, 300), IRON.shade, 18),
      times(4, (i) => [solid(turn(box(300, 0, 250, 40), 45 + i * 90), IRON, 0.02, 0.04)]),
      solid(oval(0, 0, 150), STEEL, 0.03, 0.04), ball(0, 0, 112, 112, IRON),
      times(3, (i) => fill(box(270, 498 + i * 36, 190, 15), tone.deep, 0.7)), dial(-290, 534, 74),
        socket(-130, 534)] },
    Flame: { active: false, at: [0, 0],
      ...whileShown(0.36, { scale: [[0, 1], [0.12, 1.03], [0.24, 0.98], [0.36, 1]] }), drawing: [
      // Blue and soft, each another length: what looks out from under the pan must not be a wreath of thorns.
      halo(oval(0, 0, 470)),
      [[1, '#4aa3f7'], [0.7, '#8ad0ff'], [0.4, '#eaf9ff']].map(([size, color]) =>
        times(24, (i) => fill(turn(move(stretch(gasFlame, size, size * (1 + (i % 2) * 0.22)), 0, -318), i * 15),
          color)))] },
    Light: lamp(-130, 534), Knob: knob(-290, 534), Seat: { at: [0, 0] },
  }, { origin: [0, 0], clips: onAndOff('Knob', 'Flame', 'Light') });
}

// ---- Grills
function coals(frame, width, depth, flat, isHot) {
  const roll = dice(5);
  const tone = isHot ? { light: '#55424c', plain: '#463945', shade: '#8c3a30' }
    : { ...IRON, light: IRON.plain, plain: IRON.shade, shade: IRON.deep, deep: '#262838' };
  const rows = Math.round(depth / (84 * flat));
  return inFrame(frame, [
    fill(frame, isHot ? outward([FIRE_CORE, 0.1], [FIRE, 0.7], ['#e2522a', 1]) : '#22232f'),
    times(rows + 1, (row) => times(10, (i) => {
      const lump = rounded(times(6, (k) =>
        [58 * cos(k * 60 + row * 20) * roll(0.8, 1.1), 52 * flat * sin(k * 60 + row * 20) * roll(0.8, 1.1)]),
        18);
      const at = (shape) => move(shape, ((i - 4.75 + (row % 2) / 2) * width) / 8.4,
        (row / rows - 0.5) * depth);
      return [fill(at(lump), tone.shade),
        fill(at(move(stretch(lump, 0.86), -2, -5)), (i + row) % 3 ? tone.plain : tone.light)];
    }))]);
}

function grill(name, about, { shadow, under, edge, mouth, width, depth, flat, far }) {
  const tone = body(CORAL);
  const bars = times(11, (i) => ((i - 5) / 5.9) * (width / 2)).map((x) =>
    [[x * far, -depth / 2], [x, depth / 2]]);
  const rods = [...[-0.3, 0.3].map((y) =>
    [-1, 1].map((sign) => [(sign * width * lerp(far, 1, y + 0.5)) / 2, y * depth])), ...bars];
  prop(name, about, {
    Shadow: { drawing: shadowOf(shadow) },
    Back: { shared: true, drawing: [under(tone), plank(edge, 18, tone),
      coals(mouth, width, depth, flat, false), ring(mouth, tone.deep, 8)] },
    Embers: { shared: true, active: false, ...shimmer,
      drawing: coals(inset(mouth, 4), width, depth, flat, true) },
    Grate: { shared: true, drawing: [rods.map((rod) =>
      [line(move(rod, 2, 5), IRON.deep, 15, 0.5), line(rod, STEEL.shade, 13),
      line(move(rod, -2, -1), STEEL.light, 6)]),
                                    ring(move(mouth, 0, 3), STEEL.deep, 18),
                                      ring(mouth, aslant(STEEL.light, STEEL.plain), 13)] },
    Inside: { area: box(0, 0, width * far - 40, depth - 40) },
  }, { origin: [0, 0] });
}
grill('grill', 'A charcoal grill.', {
  shadow: slab(330, 800, 960, 300, 110), edge: slab(0, 830, 960, 480, 80), mouth: slab(0, 760, 870, 410, 50),
  width: 856, depth: 410, flat: 0.66, far: 0.885,
  under: (tone) => [
    [-1, 1].map((side) => [tube(stretch(path('M320 380 Q330 420 352 450'), side, 1), 46, IRON),
                           tube(stretch(path('M420 -50 C520 -70 540 70 450 76'), side, 1), 34, trim(SUN))]),
    solid(rounded([[-420, 0], [420, 0], [462, 220], [410, 410], [-410, 410], [-462, 220]], 50), tone, 0.06,
      0.06),
    fill(box(0, 250, 860, 56, 26), SHADOW, 0.12),
      times(5, (i) => hollow(box((i - 2) * 96, 332, 56, 30), IRON, 8, IRON.shade)),
    gloss(path('M-400 296 Q-392 340 -372 364'), 16)],
});
grill('grill-above', 'The grill from above.', {
  shadow: box(14, 40, 930, 800, 120), edge: box(0, 0, 900, 770, 100), mouth: box(0, 0, 810, 680, 60),
  width: 810, depth: 680, flat: 1, far: 1,
  under: () => [-1, 1].map((side) =>
    tube(stretch(path('M430 -110 C540 -124 540 124 430 110'), side, 1), 40, trim(SUN))),
});

// ---- What has a door. It folds away, and the open door unfolds in its place.
function doorClips(flat, ...lit) {
  const swing = (from, to, isOpen) => ({
    length: 0.36,
    [from]: { scale: [[0, 1, 1], [0.18, ...flat], [0.2, 1, 1]], active: [[0, true], [0.18, false]] },
    [to]: { scale: [[0.18, ...flat], [0.36, 1, 1]], active: [[0, false], [0.18, true]] },
    ...Object.fromEntries(lit.map((name) => [name, { active: [[isOpen ? 0 : 0.3, isOpen]] }])),
  });
  return { Open: swing('Door', 'OpenDoor', true), Close: swing('OpenDoor', 'Door', false) };
}

// A room behind an opening, with its far wall.
function room(opening, wall, tone) {
  const corners = ([x, y, width, height]) =>
    [[-1, -1], [1, -1], [1, 1], [-1, 1]].map(([sx, sy]) => [x + (sx * width) / 2, y + (sy * height) / 2]);
  const [near, far] = [corners(opening), corners(wall)];
  return inFrame(box(...opening, 40), [
    fill(near, tone.shade),
    [tone.deep, tone.shade, tone.light, tone.deep].map((color, i) =>
      fill([near[i], near[(i + 1) % 4], far[(i + 1) % 4], far[i]], color, i === 3 ? 0.55 : 1)),
    fill(box(...wall, 14), down(tone.shade, [tone.plain, 0.5]))]);
}

const cabinet = (width, height, radius, tone) => [
  [-1, 1].map((side) => fill(box(side * (width / 2 - 130), height / 2 + 6, 100, 64, 26), IRON.shade)),
  fill(hull(box(0, -height / 2 + 40, width - 90, 200, radius), box(0, 0, width, height, radius)),
    across(tone.glint, tone.light)),
  solid(box(0, 0, width, height, radius), tone, 0.025, 0.025),
];
const paneShine = (pane, x, y) =>
  inFrame(pane, [[0, 70], [86, 24]].map(([dx, width]) =>
    fill(move(turn(box(0, 0, width, 1200, 0), 32), x + dx, y), WHITE, 0.16)));

{
  const tone = body(TEAL);
  const [door, pane] = [box(0, 90, 820, 540, 56), box(0, 124, 690, 380, 44)];
  const flap = rounded([[-400, 352], [400, 352], [480, 540], [-480, 540]], 36);
  const frame = (inner, outer) => [...outer, outer[0], inner[0], ...[...inner].reverse()];
  const HOT = { light: '#f59a3c', plain: '#f0832f', shade: '#d9622a', deep: '#b8482a' };
  const chamber = (walls, rack, heater) => [
    room([0, 100, 750, 480], [0, 60, 570, 330], walls), line([[-260, -40], [260, -40]], heater, 14),
    times(11, (i) => line([[(i - 5) * 54, 186], [(i - 5) * 68, 286]], rack.shade, 8)),
    line([[-290, 186], [290, 186]], rack.deep, 9), line([[-362, 288], [362, 288]], rack.plain, 13)];
  prop('oven', 'An oven. What bakes has its Foot on the Seat.', {
    Shadow: { drawing: shadowOf(box(12, 424, 940, 70)) },
    Back: { shared: true, drawing: [
      cabinet(920, 800, 84, tone), gloss(path('M-424 -270 Q-426 -366 -340 -372'), 14),
      ring(box(0, 100, 750, 480, 40), tone.deep, 14), chamber(IRON, STEEL, IRON.light),
      dial(-290, -288, 58), dial(290, -288, 74), hollow(box(-40, -288, 250, 104, 30), IRON, 10, IRON.shade),
        socket(146, -288)] },
    Glow: { shared: true, active: false, drawing: [
      chamber(HOT, CHINA, '#fff6c8'),
        inFrame(box(0, 100, 750, 480, 40), glow(oval(0, -40, 420, 250), FIRE_CORE, 0.7))] },
    Inside: { area: box(0, 110, 660, 360) }, Seat: { at: [0, 236] },
    Doors: { clips: doorClips([1, 0.05]), children: {
      Door: { at: [0, 356], shared: true, drawing: [
        fill(pane, WHITE, 0.06), paneShine(pane, -190, 60),
        fill(frame(pane, move(door, 2, 9)), tone.deep, 0.7),
          fill(frame(pane, door), aslant(CHINA.light, [CHINA.plain, 0.6], [CHINA.shade, 1.3])),
        ring(pane, aslant(CHINA.deep, CHINA.shade), 9), fill(box(4, -106, 560, 44), SHADOW, 0.14),
        tube(steps(20, (t) => [lerp(-260, 260, t), -124]), 50, trim(SUN))] },
      OpenDoor: { at: [0, 356], active: false, drawing: [
        tube(steps(20, (t) => [lerp(-290, 290, t), 566]), 46, trim(SUN)), plank(flap, 24, CHINA),
        fill(rounded([[-330, 384], [330, 384], [376, 496], [-376, 496]], 26),
          aslant(GLASS.deep, GLASS.plain)),
        gloss(path('M-200 400 L-270 478'), 20, 0.45)] } } },
    Display: { at: [-40, -288] }, Light: lamp(146, -288), SmallKnob: knob(-290, -288, 0.78),
      Knob: knob(290, -288),
  }, { origin: [0, 0], clips: onAndOff('Knob', 'Glow', 'Light') });
}

{
  const tone = body('#8fd6c8');
  const cold = { glint: WHITE, light: '#f7fcff', plain: '#e6f3fa', shade: '#c8e0ee', deep: '#a9c9de' };
  const shelf = (y) => [fill(rounded([[-256, y - 46], [256, y - 46], [304, y + 6], [-304, y + 6]], 6),
    GLASS.shade, 0.6),
                        fill(box(0, y + 16, 608, 20, 6), GLASS.deep),
                          fill(box(0, y + 11, 608, 14, 6), WHITE)];
  const leaf = rounded([[344, -570], [560, -640], [560, 640], [344, 570]], 44);
  const rack = (y) => plank(rounded([[366, y * 0.9 - 36], [524, y - 40], [524, y + 44], [366, y * 0.9 + 36]],
    16), 8, tone);
  const handle = (y, length) =>
    [fill(box(-248, y + 10, 46, length + 46), SHADOW, 0.14),
    solid(box(-258, y, 48, length + 46), STEEL, 0.3, 0.02),
                                 gloss(steps(8, (t) => [-266, y + (t - 0.5) * length * 0.8]), 9, 0.9)];
  const floors = [-250, 20, 290, 510];
  prop('fridge', 'A fridge. Things stand on Shelf1 (the highest) to Shelf4.', {
    Shadow: { drawing: shadowOf(box(12, 624, 740, 66)) },
    Back: { shared: true, drawing: [
      cabinet(720, 1200, 100, tone), fill(box(0, 0, 650, 1116, 60), CHINA.light),
        room([0, 0, 610, 1076], [0, -14, 510, 980], cold),
      floors.slice(0, 3).map(shelf), fill(box(0, -522, 150, 26), WHITE)] },
    Light: { shared: true, active: false,
      drawing: inFrame(box(0, 0, 610, 1076, 40),
      [glow(oval(0, -500, 420, 520), '#fff3b8', 0.75), fill(box(0, -522, 150, 26), '#fffbe0')]) },
    Inside: { area: box(0, 0, 600, 1060) },
    ...Object.fromEntries(floors.map((y, i) => [`Shelf${i + 1}`, { at: [0, y - 14] }])),
    Doors: { clips: doorClips([0.05, 1], 'Light'), children: {
      Door: { at: [348, 0], shared: true, drawing: [
        fill(box(0, 4, 700, 1176, 90), tone.deep), solid(box(0, -392, 696, 384, 84), tone, 0.03, 0.04),
          solid(box(0, 196, 696, 772, 84), tone, 0.03, 0.025),
        glints(path('M-306 -440 C-308 -530 -280 -548 -140 -548'), 18), handle(-320, 90), handle(-10, 190),
        placed([fill(box(5, 7, 170, 190, 12), SHADOW, 0.12), fill(box(0, 0, 170, 190, 12), CHINA.light),
                times(3, (i) => fill(box(i === 2 ? -18 : 0, -22 + i * 34, i === 2 ? 74 : 110, 9),
                  CHINA.deep))], (shape) => move(turn(shape, 7), 130, 30)),
        ball(140, -58, 26, 26, trim(CORAL))] },
      OpenDoor: { at: [348, 0], active: false, drawing: [
        fill(hull(leaf, move(leaf, 34, 0)), across(tone.plain, tone.shade)), fill(leaf, CHINA.light),
        fill(inset(leaf, 18), across(cold.shade, cold.plain)), [-300, 60, 420].map(rack)] } } },
  }, { origin: [0, 0] });
}

// ---- Kettle, blender, mixers
{
  const [tone, grip] = [body(CORAL), trim(SUN)];
  const form = turned((t) => [lerp(150, 236, sin(t * 104)), 380 * t], TALL);
  const spout = path('M-190 330 C-300 300 -290 190 -322 120 C-332 98 -352 84 -366 72 C-346 52 -306 56 -288 78 C-256 118 -262 170 -190 180');
  const lidForm = turned((t) => [136 * sin(t * 90) + 1, -6 - 52 * cos(t * 90)], TALL);
  prop('kettle', 'An electric kettle, which pours to the left. Its base is a picture of its own.', {
    Shadow: { drawing: shadowOf(oval(16, 396, 264, 76)) },
    Back: { shared: true, drawing: [
      tube(path('M140 50 C330 -30 420 220 220 310'), 58, grip), upright(spout, tone, 0.7),
      fill(move(turn(oval(0, 0, 32, 9), 2), -328, 71), tone.deep),
      form.wall(tone), form.band(0.88, 1, STEEL), form.shine(0.14, 0.7, 26), form.shine(0.2, 0.5, 10, -40),
      fill(form.circle(0), STEEL.light), hollow(inset(form.circle(0), 11), STEEL, 14, STEEL.deep),
      fill(box(40, 226, 70, 200), CHINA.plain), hollow(box(40, 226, 52, 182), GLASS, 8),
      fill(within(box(40, 226, 52, 182), box(40, 300, 80, 200, 0)), '#6cc4f0'),
        times(3, (i) => line([[46, 180 + i * 44], [60, 180 + i * 44]], WHITE, 5)),
      socket(-70, 330)] },
    Lid: { at: [136, -4], ...hinged(-75, 0.25),
      drawing: [lidForm.wall(tone), gloss(arc(0, -8, 100, 38, 195, 245), 12), ball(0, -76, 40, 32, grip)] },
    Light: lamp(-70, 330),
    Switch: { at: [226, 366], ...hinged(-22, 0.15),
      drawing: [solid(box(276, 366, 116, 50), trim(SUN), 0.03, 0.25), gloss(path('M256 356 L308 356'), 9)] },
    Mouth: { at: [-350, 70] }, Foot: { at: [0, 380] },
  }, { origin: [0, 180], clips: onAndOff('Switch', 'Light') });
  picture('kettle-base', [plank(oval(0, 0, 262, 70), 30, IRON), plank(oval(0, -8, 46, 14), 10, STEEL)]);
}

{
  const tone = body(CORAL);
  const form = turned(straight(226, 128, 520, 26), TALL);
  const grip = trim(SUN);
  const marks = times(4, (i) =>
    line(steps(8, (t) => form.at(lerp(16, i % 2 ? 32 : 44, t), 0.22 + i * 0.13)), WHITE, 9, 0.85));
  const jug = glassVessel(form,
    { level: 0.2, drink: '#f78fa7', marks, behind: tube(path('M224 70 C390 40 350 330 186 380'), 48, tone) });
  const base = turned((t) => [lerp(170, 258, sin(t * 90)), 560 + 250 * t], TALL);
  const collar = turned((t) => [152, 520 + 44 * t], TALL);
  const blade = [-1, 1].map((side) =>
    solid(stretch(path('M0 486 Q50 440 104 436 Q76 492 0 500'), side, 1), STEEL, 0, 0.2));
  const swirl = times(4, (i) =>
    gloss(arc(0, 190 + i * 74, 160 - i * 22, 40 - i * 4, i % 2 ? 20 : 60, i % 2 ? 120 : 165), 16, 0.6));
  prop('blender', 'A blender, whose jug can be lifted.', {
    Shadow: { drawing: shadowOf(oval(16, 826, 296, 84)) },
    Base: { drawing: [base.wall(tone), base.band(0.88, 1, CHINA), base.shine(0.2, 0.7, 22),
      fill(base.circle(0), tone.light),
                      collar.wall(STEEL), fill(collar.circle(0), STEEL.light), dial(0, 750, 74),
                        socket(142, 722)] },
    Light: lamp(142, 722), Knob: knob(0, 750),
    Jug: { at: [0, 280], area: box(0, 280, 460, 620), ...running(shaking(1.2)), children: {
      Back: { shared: true, file: 'blender-jug', drawing: [jug.back, blade, ball(0, 490, 20, 20, IRON)] },
      Liquid: jug.liquid, Inside: { area: jug.inside },
      Swirl: { active: false, at: [0, 300], drawing: swirl,
        ...whileShown(0.24, { scale: [[0, 1, 1], [0.12, -1, 1], [0.24, 1, 1]] }) },
      Front: { shared: true, drawing: jug.front },
      Lid: { drawing: [plank(oval(0, -22, 244, 68), 30, tone), gloss(arc(0, -22, 200, 48, 170, 235), 13),
        plank(oval(0, -64, 76, 24), 38, grip)] },
      Mouth: { at: [-226, 0] } } },
  }, { clips: onAndOff('Knob', 'Light') });
}

// Wires that hang from a shaft.
const beater = (x, top, length, width) => [
  [1, 0.5].map((share) => {
    const loop = move(mirrored(stretch(path('M0 0 C20 20 100 44 100 74 C100 94 50 100 0 100'),
      (width * share) / 200, length / 100)), x, top);
    return [ring(loop, STEEL.deep, 13), ring(move(loop, -1, -1), STEEL.light, 7)];
  }),
  solid(box(x, top - 36, 30, 110), STEEL, 0.3, 0),
];
const whirling = { scale: [[0, 1, 1], [0.08, 0.45, 1], [0.16, 1, 1]] };

{
  const tone = body(PINK);
  const form = turned(bellied(250, 110, 270, 1.6), 0.3);
  const bowl = openVessel(form, {
    outside: [form.wall(STEEL), form.shine(0.14, 0.5, 26, -48, 0.9), form.shine(0.16, 0.44, 10, -34, 0.8)],
    rim: STEEL, lining: STEEL, lip: 14, level: [228, 22], soup: '#fbe3a6',
  });
  const shell = path('M-190 -400 C-190 -480 -120 -520 60 -520 C260 -520 470 -490 470 -380 C470 -310 420 -280 340 -280 L-80 -280 C-150 -280 -190 -330 -190 -400');
  prop('mixer', 'A stand mixer: its head tips up, and its bowl can be lifted.', {
    Shadow: { drawing: shadowOf(oval(130, 336, 430, 84)) },
    Stand: { drawing: [
      plank(box(120, 282, 740, 150, 74), 40, tone), hollow(oval(0, 274, 156, 46), tone, 10),
      upright(path('M290 -330 L440 -330 C450 -100 440 120 474 262 C480 310 260 320 250 270 C320 180 310 -100 290 -330'), tone, 0.76),
      gloss(path('M330 -220 Q346 -100 342 -10'), 14), dial(372, 110, 56)] },
    Knob: knob(372, 110, 0.76),
    Bowl: { at: [0, 110], area: box(0, 110, 520, 390), children: {
      Back: { shared: true, file: 'mixer-bowl', drawing: bowl.back }, Liquid: bowl.liquid,
        Inside: { area: bowl.inside },
      Front: { shared: true, drawing: bowl.front, order: 1 } } },
    Head: { at: [368, -310], ...hinged(-42, 0.35), children: {
      Beater: { at: [0, -200], ...running(whirling), drawing: beater(0, -150, 290, 200) },
      Shell: { drawing: [
        solid(box(0, -262, 150, 84, 28), STEEL, 0.2, 0),
          solid(box(-196, -398, 60, 110, 26), STEEL, 0.1, 0.2), solid(shell, tone, 0.03, 0.16),
        inFrame(hull(shell), [fill(box(140, -346, 700, 26, 0), across(CHINA.light, CHINA.shade))]),
        glints(path('M-140 -420 C-120 -480 0 -484 220 -474'), 22), ball(368, -310, 30, 30, STEEL),
          socket(250, -412)] },
      Light: lamp(250, -412) } },
  }, { origin: [120, -70], clips: onAndOff('Knob', 'Light') });
}

{
  const tone = body(TEAL);
  const shell = path('M-150 0 C-150 -70 -100 -96 0 -96 L130 -96 C190 -96 200 -40 200 10 C200 60 170 76 130 76 L-90 76 C-130 76 -150 50 -150 0');
  prop('hand-mixer', 'A mixer for the hand. It works with its Tip.', {
    Beaters: { at: [-50, 80],
      drawing: [-94, -8].map((x) => [solid(box(x, 130, 18, 140), STEEL, 0.3, 0), beater(x, 190, 170, 92)]) },
    Back: { shared: true, drawing: [
      tube(path('M-84 -70 C-90 -210 180 -230 162 -60'), 52, trim(SUN)),
        solid(box(-56, -176, 62, 34), trim(SUN), 0.1, 0.2),
      solid(shell, tone, 0.04, 0.16),
        inFrame(hull(shell), fill(box(20, 58, 420, 44, 0), across(CHINA.light, CHINA.shade))),
      glints(path('M-118 -10 C-112 -60 -60 -66 40 -66'), 16),
        times(3, (i) => fill(box(96 + i * 28, -14, 12, 54), tone.deep, 0.7))] },
    Tip: { at: [-50, 320] },
  }, { origin: [0, 0], clips: { Run: { length: 0.16, loop: true,
    Beaters: { scale: [[0, 1, 1], [0.08, 0.8, 1], [0.16, 1, 1]] }, Back: shaking(1) } } });
}

// ---- What tells how far things are
{
  const tone = body(CORAL);
  const bell = (side) => placed([solid(box(0, -190, 24, 78), STEEL, 0.3, 0),
    solid(hull(arc(0, -160, 62, 52, 180, 360), box(0, -156, 128, 16)), trim(SUN), 0.1, 0.1)],
                                (shape) => turn(shape, side * 36));
  prop('clock', 'A kitchen clock: Fill grows clockwise, and Hand goes with it.', {
    Back: { shared: true, drawing: [
      [-1, 1].map((side) => [solid(turn(box(0, 150, 34, 70), side * 34), STEEL, 0.2, 0.1), bell(side)]),
      solid(oval(0, 0, 150), tone, 0.04, 0.05), hollow(oval(0, 0, 120), CHINA, 8),
        gloss(arc(0, 0, 134, 134, 195, 250), 9)] },
    Fill: { drawing: fill(oval(0, 0, 108), outward('#b8ec97', '#8ed66b')), fill: [0, 'clockwise'] },
    Marks: { shared: true, drawing: times(12, (i) =>
      fill(turn(box(0, -94, i % 3 ? 7 : 10, i % 3 ? 9 : 22), i * 30), '#8a6753', i % 3 ? 0.55 : 1)) },
    Hand: { at: [0, 0], ClockHand: { _sector: 'Fill' }, drawing: [
      fill(hull(oval(0, -76, 6), oval(0, 10, 11)), '#6b4a3a'),
      fill(oval(0, 0, 18), '#6b4a3a'), fill(oval(0, 0, 8), CHINA.plain)] },
  }, { origin: [0, 0], clips: {
    Tick: { length: 1, loop: true, '.': { angle: [[0, -2], [0.5, 2], [1, -2]] } },
    Ring: { length: 0.48, '.': { angle: [[0, 0], [0.08, 9], [0.2, -9], [0.32, 6], [0.4, -4], [0.48, 0]] } },
  } });
}

{
  const casing = (width, height) => [
    fill(box(0, 11, width + 8, height + 8), SHADOW, 0.12), fill(box(0, 4, width + 6, height + 14), '#e9c6a6'),
    fill(box(0, 0, width, height), '#fff8ee')];
  const shine = (width, y) => fill(box(0, y, width, 9), WHITE, 0.45);
  picture('bar', [casing(600, 76), hollow(box(0, 0, 572, 48), CHINA, 7, '#ecd9c3')],
    boundsOf(box(0, 0, 612, 112, 0)));
  picture('bar-fill', [fill(box(0, 0, 572, 48), '#6fbc4e'),
    fill(box(0, -3, 568, 42), down('#a9e786', '#8ed66b')), shine(530, -12)]);
  const end = (x) => [fill(oval(x, 8, 54), '#e9c6a6'), fill(oval(x, 0, 54), '#fff8ee')];
  picture('gauge', [
    casing(620, 88), fill(box(0, 0, 560, 58),
      across('#8fd3f4', ['#fff0b8', 0.42], ['#ffc06a', 0.7], '#ff7a5f')), shine(560, -16),
    end(-296), times(3, (i) => fill(move(turn(box(0, 0, 11, 68), i * 60), -296, 0), '#6db8ec')),
    end(296), tongue(0.74, (shape) => move(shape, 296, 32)).slice(0, 2)], boundsOf(box(0, 0, 704, 128, 0)));
  picture('gauge-needle', [fill(box(2, 5, 34, 112), SHADOW, 0.18), fill(box(0, 0, 32, 110), '#6b4a3a'),
    fill(box(0, 0, 16, 94), '#fff8ee')]);
}
