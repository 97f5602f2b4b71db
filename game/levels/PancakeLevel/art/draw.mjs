// Draws the pictures beside this file, with the kitchen's brushes: `node draw.mjs`. 100 is a unit of the world.
import { writeFileSync } from 'node:fs';
import { CHINA, GLASS, IRON, SHADOW, STEEL, WHITE, WOOD, across, aslant, down, elementsOf, fill, glints, gloss,
  glow, inFrame, line, outward, shadowOf, solid, svgOf, tones, tube, turned,
  upright } from '../../../art/kitchen/scripts/paint.mjs';
import { arc, blob, boundsOf, box, cos, dice, hull, inset, lerp, mirrored, move, oval, path, rounded, sin, steps, stretch,
  stroke, times, turn, within } from '../../../art/kitchen/scripts/shapes.mjs';

function save(name, width, height, ...drawing) {
  const frame = { left: -width / 2, top: -height / 2, width, height };
  writeFileSync(new URL(`${name}.svg`, import.meta.url), svgOf(drawing, frame));
}

// The drawing turned, sized and moved; `flat` lays it on a table that is seen from the front.
function put(drawing, x, y, size = 1, angle = 0, flat = 1) {
  const change = (shape) => {
    const changed = move(stretch(turn(shape, angle), size, size * flat), x, y);
    const frame = boundsOf(changed);
    const staysOval = !angle && shape.tag?.startsWith('ellipse');
    return staysOval ? oval(frame.x, frame.y, frame.width / 2, frame.height / 2) : changed;
  };
  return elementsOf(drawing).map(({ shape, paint, width, opacity }) =>
    width ? line(change(shape), paint, width * size, opacity) : fill(change(shape), paint, opacity));
}
const ring = (shape, ...look) => line(shape.tag ? shape : [...shape, shape[0]], ...look);
const edged = (shape, paint, edge, width = 7) => [ring(shape, edge, width), fill(shape, paint)];
const shade = (shape, by = 8) => fill(move(shape, by * 0.5, by), SHADOW, 0.16);
// Evenly over an oval, from the back to the front.
function strewn(count, rx, ry, seed, make) {
  const roll = dice(seed);
  return times(count, (i) => [Math.sqrt((i + 0.5) / count), i * 137.5 + roll(-14, 14)])
    .map(([far, angle]) => [rx * far * cos(angle), ry * far * sin(angle)])
    .sort((a, b) => a[1] - b[1]).map(([x, y], i) => make(x, y, roll, i));
}
const slit = (from, to) => [[from, -999], [to, -999], [to, 999], [from, 999]];

// ---- Pork

const RAW = { edge: '#c2545f', skin: '#f3bf9f', fat: '#fff0e6', meat: '#f0808a', dark: '#e0626f' };
const FRIED = { edge: '#8f4a22', skin: '#c06a28', fat: '#fbe0ae', meat: '#d18a5c', dark: '#b56a40' };
function belly(shape, half, look) {
  const wave = (at, phase) => steps(40, (t) => [lerp(-400, 400, t), half * (at + 0.06 * sin(t * 640 + phase))]);
  const band = (from, to, phase, color) => fill([...wave(from, phase), ...wave(to, phase + 50).reverse()], color);
  return [edged(shape, look.meat, look.edge, 9), inFrame(shape, [
    band(-1.2, -0.74, 0, look.skin), band(-0.78, -0.4, 30, look.fat), band(-0.04, 0.16, 140, look.fat),
    band(0.62, 1.2, 220, look.dark), band(0.5, 0.6, 260, look.fat)])];
}
const slice = (look) => {
  const shape = hull(rounded([[-66, -128], [70, -122], [62, 128], [-70, 120]], 44));
  return [shade(shape), belly(shape, 128, look), gloss(path('M-44 -34L-46 -20'), 12, 0.5),
    gloss(path('M-40 -104Q0 -112 30 -104'), 10, 0.55)];
};
const slab = hull(rounded([[-362, -176], [356, -186], [366, 178], [-352, 186]], 80));
const marbling = strewn(16, 310, 130, 3, (x, y, roll) =>
  y > -50 ? line(path(`M${x - 22} ${y}Q${x} ${y + roll(-12, 12)} ${x + 22} ${y - 3}`), '#ffd3d0', 5, 0.8) : []);
save('pork', 780, 430, shade(slab, 14), belly(slab, 186, RAW), marbling,
  glints(path('M-310 -152Q-160 -172 20 -160'), 15), gloss(path('M-310 -44Q-250 -54 -190 -42'), 13, 0.4));
save('pork-cut', 780, 430, times(5, (i) => {
  const x = (i - 2) * 148;
  const piece = hull(within(box(x - 2, 0, 116, 364, 34), slab));
  return [shade(piece, 14), edged(move(piece, 12, 5), RAW.dark, RAW.edge, 9), belly(piece, 186, RAW),
    gloss(path(`M${x - 30} -152L${x + 10} -156`), 12)];
}));
save('pork-slices', 780, 430, times(6, (i) => put(slice(RAW), (i - 2.5) * 104, Math.abs(i - 2.5) * 12 - 18, 1.3, (i - 2.5) * 7)));
save('pork-piece', 300, 180, put(slice(RAW), 0, 0, 1, 78, 0.8));
save('pork-piece-fried', 300, 180, put(slice(FRIED), 0, 0, 1, 78, 0.8));

// ---- Shrimps

const PEELED = { plain: '#fbcdbb', light: '#ffeee4', shade: '#f2a592', deep: '#d67a6a', tail: '#ef8f7c' };
const PINK = { plain: '#ff8b55', light: '#ffe0c4', shade: '#f2632f', deep: '#c4431d', tail: '#ec4f2a' };
const SHELL = { plain: '#8fb0c6', light: '#cfe2ec', shade: '#6b8fab', deep: '#4a6a88' };
const along = (spine, from, to) => spine.slice(Math.round(from * (spine.length - 1)), Math.round(to * (spine.length - 1)) + 1);
function flesh(spine, thick, look) {
  const width = (t) => thick * (1 - 0.62 * t * t);
  const [end, before] = [spine.at(-1), spine.at(-3)];
  const heading = (Math.atan2(end[1] - before[1], end[0] - before[0]) * 180) / Math.PI;
  const fin = edged(oval(thick * 0.36, 0, thick * 0.42, thick * 0.17), look.tail, look.deep, thick * 0.05);
  const joint = (t) => {
    const [from, to] = [t, t + 0.15];
    const part = (share) => stroke(along(spine, from, to), (u) => width(lerp(from, to, u)) * share);
    return [edged(part(1), look.shade, look.deep, thick * 0.045), fill(move(part(0.84), -thick * 0.03, -thick * 0.03), look.plain),
      fill(move(part(0.36), -thick * 0.04, -thick * 0.14), look.light, 0.9)];
  };
  return [shade(stroke(spine, width), thick * 0.1), [-26, 26, 0].map((by) => put(fin, ...end, 1, heading + by)),
    times(6, (i) => joint(0.85 - i * 0.17))];
}
const curled = (look) => flesh(arc(0, -4, 56, 52, 200, 440), 68, look);
save('shrimp-piece', 220, 190, put(curled(PEELED), 0, 0, 1, 0, 0.9));
save('shrimp-piece-fried', 220, 190, put(curled(PINK), 0, 0, 1, 0, 0.9));

const spine = path('M-110 -40C20 -110 230 -100 300 60');
const bare = flesh(spine, 180, PEELED);
save('shrimp', 900, 440, bare);
function plate(t) {
  const part = (share) => stroke(along(spine, t, t + 0.15), (u) => 196 * (1 - 0.6 * (t + u * 0.15) ** 2) * share);
  return [edged(part(1), SHELL.shade, SHELL.deep, 9), fill(move(part(0.85), -6, -6), SHELL.plain),
    fill(move(part(0.26), -4, -34 + t * 22), SHELL.light, 0.85)];
}
const legs = (from, count) => times(count, (i) => {
  const x = from + i * 44;
  return line(path(`M${x} 10Q${x - 4} 70 ${x - 36} ${108 - Math.abs(x) * 0.14}`), '#e79a7c', 13);
});
const shellBack = [0.85, 0.68, 0.51].map(plate);
const shellFront = [legs(-70, 6), [0.34, 0.17, 0].map(plate)];
save('shrimp-shell-back', 900, 440, shellBack);
save('shrimp-shell-front', 900, 440, shellFront);
const head = path('M-110 -138C-200 -140 -300 -90 -392 -62C-330 -40 -300 50 -130 66C-70 30 -66 -90 -110 -138');
const shrimpHead = [
  ['M-340 -40C-460 40 -380 170 -140 176', 'M-350 -60C-440 -130 -330 -196 -130 -190'].map((d) => line(path(d), '#e0805f', 8)),
  legs(-230, 3), edged(head, aslant(SHELL.light, [SHELL.plain, 0.45], [SHELL.shade, 1]), SHELL.deep, 9),
  gloss(path('M-260 -86Q-200 -112 -140 -112'), 20), line(path('M-190 -60Q-170 -10 -196 36'), SHELL.shade, 7),
  fill(oval(-288, -44, 14), '#34445a')];
save('shrimp-head', 900, 440, shrimpHead);
save('shrimp-whole', 900, 440, bare, shellBack, shellFront, shrimpHead);

// ---- Scallion

const GREEN = { deep: '#2f8a3c', plain: '#5cbb48', light: '#a6e070', pale: '#ecf9cf' };
const hoop = (isPale) => [edged(oval(0, 0, 21), isPale ? GREEN.light : GREEN.plain, GREEN.deep, 4),
  fill(oval(1, 1, 12), GREEN.pale), fill(oval(2, 2, 6.5), isPale ? GREEN.plain : GREEN.deep)];
const hoops = (count, rx, ry, size, flat = 0.85) => strewn(count, rx, ry, 11, (x, y, roll) =>
  put(hoop(roll() < 0.35), x, y, size * roll(0.85, 1.1), 0, flat * roll(0.8, 1.1)));
function stalk(y, bend) {
  const leaf = (to, color) => {
    const way = path(`M-20 ${y}Q130 ${y} 268 ${y + to}`);
    return [edged(stroke(way, (t) => 36 - 12 * t), color, GREEN.deep, 5), line(move(way.slice(3, -3), 0, -6), GREEN.light, 5, 0.7)];
  };
  const stem = stroke(path(`M-222 ${y - bend * 0.3}Q-120 ${y} 20 ${y}`), (t) => 42 + 20 * (1 - t) ** 4);
  return [times(5, (i) => line(path(`M-245 ${y - bend * 0.3}Q-265 ${y + (i - 2) * 6} -282 ${y + (i - 2) * 13}`), '#c9a66e', 4.5)),
    shade(stem), leaf(bend - 17, '#45a843'), leaf(bend + 15, GREEN.plain),
    edged(stem, across(WHITE, ['#f3fadf', 0.4], [GREEN.light, 0.75], [GREEN.plain, 1]), across('#a9b98a', GREEN.deep), 5),
    gloss(path(`M-190 ${y - 10}L-40 ${y - 9}`), 8)];
}
save('scallion', 580, 220, stalk(-54, -16), stalk(54, 16), stalk(0, 0));
const roll = dice(5);
save('scallion-cut', 580, 220, times(42, (i) =>
  put(hoop(i < 15), -246 + Math.floor(i / 3) * 38 + roll(-7, 7), ((i % 3) - 1) * 52 + roll(-14, 14), roll(0.95, 1.15))));
save('scallion-heap', 580, 220, fill(oval(4, 8, 190, 74), SHADOW, 0.12), hoops(58, 195, 74, 1.1, 0.95));
save('scallion-strewn', 760, 420, hoops(30, 310, 165, 0.85, 0.72));

// ---- Onion

const VIOLET = { deep: '#73285f', shade: '#9a3a7e', plain: '#bb539a', light: '#e08fc4', flesh: '#fdf0fa' };
const GOLDEN = { deep: '#a5642c', plain: '#d9924a', flesh: '#ffeec0' };
const bulb = mirrored(path('M0 -262C60 -236 282 -190 282 24C282 190 130 262 0 262'));
save('onion-inside', 640, 640, shade(bulb, 18), edged(bulb, VIOLET.flesh, VIOLET.light, 4));
save('onion', 640, 640,
  times(5, (i) => line(path(`M${(i - 2) * 12} 250Q${(i - 2) * 16} 285 ${(i - 2) * 28} 302`), '#d8b382', 10)),
  edged(path('M-44 -236Q-24 -270 -30 -304L-4 -286L22 -310Q22 -268 46 -236'), VIOLET.shade, VIOLET.deep),
  edged(bulb, aslant(VIOLET.light, [VIOLET.plain, 0.42], [VIOLET.shade, 0.9]), VIOLET.deep, 11),
  [-0.76, -0.45, -0.15, 0.15, 0.45, 0.76].map((at) =>
    line(stretch(path('M0 -250C60 -226 282 -180 282 24C282 180 130 250 0 252'), at, 1), VIOLET.deep, 6, 0.3)),
  glints(arc(0, 20, 226, 200, 170, 250), 34, 0.55));
save('onion-sliced', 640, 640, times(9, (i) => {
  const x = (i - 4) * 58;
  const half = 250 * Math.sqrt(1 - (x / 300) ** 2);
  const at = (by) => oval(x + by * 0.15, 8, 62 - by * 0.3, half - by);
  return [shade(at(0), 10), edged(at(0), VIOLET.plain, VIOLET.deep, 8), fill(at(22), VIOLET.flesh),
    [58, 96].map((by) => ring(at(by), VIOLET.light, 7))];
}));
const cube = (look) => [edged(box(0, 0, 62, 56, 14), look.flesh, look.deep, 5),
  fill(within(box(0, 0, 62, 56, 14), slit(-40, -12)), look.plain), gloss(path('M2 -15L18 -15'), 8, 0.9)];
const cubes = (count, rx, ry, size, look, flat = 1) =>
  strewn(count, rx, ry, 7, (x, y, roll) => put(cube(look), x, y, size * roll(0.85, 1.1), roll(0, 360), flat));
save('onion-diced', 640, 640, fill(oval(8, 22, 262, 240), SHADOW, 0.12), cubes(50, 245, 225, 1.2, VIOLET));
save('onion-piece', 170, 130, cubes(3, 54, 34, 0.8, VIOLET, 0.8));
save('onion-piece-fried', 170, 130, cubes(3, 54, 34, 0.8, GOLDEN, 0.8));

// ---- Dishes

const BLUE = tones('#4f80cf');
function dish(name, width, height, radius) {
  const outer = box(0, 0, width, height, radius);
  save(name, width + 40, height + 40, shade(outer, 14), edged(outer, aslant(BLUE.light, BLUE.plain), BLUE.deep, 6),
    ring(inset(outer, 11), WHITE, 3, 0.8), fill(inset(outer, 21), CHINA.shade),
    fill(within(inset(outer, 21), move(inset(outer, 21), 8, 12)), aslant(CHINA.plain, WHITE)));
}
dish('dish', 500, 310, 100);
dish('dish-long', 660, 280, 120);
dish('dish-round', 340, 340, 168);
// What lies in the small bowls at the stove.
save('portion-pork', 680, 340, times(5, (i) => put(slice(RAW), (i - 2) * 106, Math.abs(i - 2) * 14, 1.15, (i - 2) * 12, 0.85)));
save('portion-shrimp', 680, 340, [[0, -45], [-180, 10], [180, 10], [-60, 55], [80, 62]]
  .map(([x, y], i) => put(curled(PEELED), x, y, 1.25, i * 20 - 30, 0.85)));
save('portion-onion', 680, 340, cubes(34, 265, 105, 1.25, VIOLET, 0.85));
save('portion-scallion', 680, 340, hoops(52, 275, 110, 1.65));

// ---- Bottles

// `tilt` is the angle at which the liquid lies level.
function bottle(outline, liquid, level, tilt, label) {
  const shape = mirrored(path(outline));
  const below = turn([[-999, level], [999, level], [999, 999], [-999, 999]], -tilt);
  return [edged(shape, across(GLASS.light, GLASS.plain), '#5f9fc0', 7),
    liquid ? fill(within(stretch(shape, 0.88, 0.965), below), across(liquid.light, liquid.plain, liquid.shade)) : [],
    label, gloss(path('M-58 -40Q-68 -10 -68 14'), 13, 0.8), gloss(path('M-68 150L-66 172'), 12, 0.8),
    edged(box(0, -196, 74, 20, 9), GLASS.light, '#5f9fc0', 5)];
}
const band = (tone, sign) => [edged(box(0, 80, 180, 112, 12), across(tone.light, tone.plain, tone.shade), tone.deep, 4),
  put(sign, 0, 80)];
const drop = (tone) => [edged(mirrored(path('M0 -42C10 -22 30 -4 30 14C30 32 14 42 0 42')), tone.plain, tone.deep, 4),
  gloss(arc(0, 14, 18, 18, 120, 190), 7, 0.9)];
const [AQUA, OIL, HUSK] = ['#5fbdf2', '#ffc72e', '#9a6238'].map((plain) => tones(plain));
const RIBBED = 'M0 -196L32 -196L32 -160C36 -130 88 -120 88 -66Q76 -50 88 -34Q76 -18 88 0L88 176Q88 204 56 204L0 204';
const SLIM = 'M0 -196L30 -196L30 -120C32 -76 90 -70 90 -6L90 172Q90 204 56 204L0 204';
const STOUT = 'M0 -196L34 -196L36 -150C44 -110 90 -110 90 -50L90 164Q90 204 50 204L0 204';
const plain = { light: WHITE, plain: '#fffdf6', shade: '#efe4d2', deep: '#bfb29a' };
for (const [name, liquid, level, tilt] of [['water', AQUA, -100, 0], ['water-pouring', AQUA, 0, 100], ['water-empty']])
  save(name, 200, 430, bottle(RIBBED, liquid, level ?? 0, tilt ?? 0, band(plain, drop(AQUA))));
for (const [name, level, tilt] of [['oil', -70, 0], ['oil-pouring', 10, 110], ['oil-used', 170, 0]])
  save(name, 200, 430, bottle(SLIM, OIL, level, tilt, band(tones('#58ad55'), drop(OIL))));
const coconut = [edged([...arc(0, -12, 56, 56, 0, 180)], across(HUSK.light, HUSK.shade), HUSK.deep, 4),
  edged(oval(0, -14, 56, 27), WHITE, HUSK.deep, 6), fill(oval(0, -12, 38, 15), '#e9e0d2'),
  [-26, 0, 26].map((x) => line([[x, 22], [x * 0.8, 34]], HUSK.deep, 4))];
for (const [name, liquid] of [['coconut-milk', plain], ['coconut-milk-empty']])
  save(name, 200, 430, bottle(STOUT, liquid, -140, 0, band(tones('#8ed66b'), coconut)));

const RED = tones('#ee5a48');
const sachet = [...steps(12, (t, i) => [lerp(-98, 50, t), -138 + (i % 2) * 10]), [66, -108], [100, -92],
  ...path('M100 -92Q118 30 102 136L-102 136Q-120 0 -98 -138')];
const packet = [edged(sachet, across(RED.light, RED.plain, RED.shade), RED.deep),
  line([[-92, -104], [56, -104]], RED.deep, 5, 0.5), line([[-94, 114], [94, 114]], RED.deep, 5, 0.5),
  edged(oval(0, 6, 76), '#fff6e0', '#ffd76e', 9),
  fill(path('M-48 16Q0 -78 48 16'), '#d9a04e'), strewn(9, 24, 14, 2, (x, y) => fill(oval(x, y - 4, 3.5), '#9a5f24')),
  edged(arc(0, 14, 54, 42, 0, 180), BLUE.plain, BLUE.deep, 4), gloss(path('M-86 -76Q-96 -40 -94 -10'), 11, 0.5)];
save('seasoning', 250, 300, packet, fill(path('M52 -134Q90 -130 100 -94L66 -106'), '#d9a04e'));
// Emptied, it lies flat and creased.
save('seasoning-empty', 250, 300, put([packet, line([[-100, -50], [-56, -66], [-30, -96]], RED.deep, 8),
  line([[104, 50], [66, 84], [20, 100]], RED.deep, 8), line([[-102, 70], [-60, 96]], RED.deep, 8)], 0, 72, 0.85, 70, 0.5));

// ---- In the mixing bowl

function heap(rx, high, tone, grain) {
  const shape = [...path(`M${-rx} 0C${-rx * 0.6} ${-high * 0.4} ${-rx * 0.35} ${-high} 0 ${-high}` +
    `C${rx * 0.35} ${-high} ${rx * 0.6} ${-high * 0.4} ${rx} 0`), ...arc(0, 0, rx, rx * 0.32, 0, 180)];
  return [edged(shape, across([tone.light, 0.25], [tone.plain, 0.55], [tone.shade, 1]), tone.deep, 4),
    strewn(16, rx * 0.62, high * 0.34, 4, (x, y, roll) => fill(oval(x, y - high * 0.2, roll(2, 4.5)), grain, 0.7))];
}
const FLOUR = { light: WHITE, plain: '#fffdf8', shade: '#e9ddca', deep: '#cdb99c' };
const SALT = { light: WHITE, plain: '#f2f8ff', shade: '#cfdff0', deep: '#9db6d2' };
save('flour-heap', 500, 340, heap(235, 160, FLOUR, '#ddcdb4'));
save('turmeric-heap', 220, 170, heap(100, 76, tones('#ffab1f'), '#d97f0a'));
save('seasoning-heap', 170, 130, heap(74, 54, tones('#cf9450'), '#8a5420'));
save('salt-heap', 170, 130, heap(70, 52, SALT, '#8fb0d6'));
save('pinch', 120, 170, strewn(26, 46, 72, 9, (x, y, roll) => edged(oval(x, y, roll(4, 7)), WHITE, '#b9a98f', 2.5)));
const pool = (rx, ry, height = 0.02) => blob(0, 0, rx, ry, [[5, height, 20], [8, height * 0.6, 90]]);
save('milk-pool', 680, 280, edged(pool(296, 98, 0.035), down('#f6eedd', WHITE), '#dccbb0', 5),
  gloss(arc(0, 0, 262, 78, 100, 160), 9, 1));
['#f8ecd0', '#f9e6b4', '#fadf94', '#fbd874', '#fcd25a', '#fcd052'].forEach((color, stage) => {
  const tone = tones(color);
  const swirl = (from, paint, width, opacity) => fill(stroke(
    steps(60, (t) => [lerp(40, 290, t) * cos(from + t * 400), lerp(14, 100, t) * sin(from + t * 400)]),
    (t) => width * (0.2 + sin(t * 180))), paint, opacity);
  const rest = Math.max(0, 1 - stage / 4);
  save(`batter-${stage}`, 700, 280, fill(oval(0, 0, 334, 122), tone.shade),
    fill(oval(0, 7, 326, 115), outward(tone.light, tone.plain)),
    swirl(stage * 70, rest ? '#ffab1f' : tone.shade, 9 + 15 * rest, 0.75), swirl(stage * 70 + 180, WHITE, 8 + 16 * rest, 0.6),
    strewn(Math.round(16 * rest), 270, 88, stage + 1, (x, y, roll) => {
      const size = roll(12, 20) * (0.6 + rest * 0.7);
      return [fill(oval(x + 3, y + 5, size, size * 0.6), tone.deep, 0.35), fill(oval(x, y, size, size * 0.66), '#fffaf0')];
    }), glints(arc(0, 6, 296, 98, 190, 250), 11));
});
save('whisk-splash', 280, 150, ring(oval(0, 14, 126, 44), WHITE, 6, 0.55),
  edged(move(pool(96, 40, 0.08), 0, 12), down('#fff8e0', '#fbe3a0'), '#e8c678', 4),
  [[-104, -34, 9], [96, -44, 11], [62, -62, 6]].map(([x, y, size]) => edged(oval(x, y, size), '#fde596', '#eab948', 3)));

// ---- Stove and pan

const CLAY = tones('#dc7c4c');
const brazier = turned((t) => [lerp(410, 318, t ** 1.5), lerp(-150, 158, t)], 0.34);
const mouth = [...arc(0, 130, 172, 122, 180, 360), ...path('M172 130L168 192Q0 224 -168 192')];
function stove(isLit) {
  const coal = ([x, y, size], i) => {
    const shape = hull(blob(x, y, size * 1.2, size * 0.8, [[3, 0.09, i * 70], [5, 0.06, i * 40]]));
    return [solid(shape, isLit ? tones('#f2612e') : IRON), isLit ? glow(oval(x, y, size, size * 0.6), '#ffe27a', 0.9) : []];
  };
  return [shadowOf(oval(14, 176, 384, 122)), brazier.wall(CLAY), brazier.band(0.3, 0.38, tones('#f7dfb4')),
    [-62, -44, 44, 62].map((angle) => fill(oval(...brazier.at(angle, 0.66), 17 * cos(angle), 19), isLit ? '#ffc24a' : '#6a3420')),
    brazier.shine(0.45, 0.9, 16, -72, 0.35), ring(mouth, CLAY.light, 26), ring(mouth, CLAY.deep, 8),
    fill(mouth, isLit ? down('#8a2f14', '#ff9a30') : down('#2c1a18', '#55302a')),
    [[-60, 140, 36], [56, 138, 38], [-116, 168, 34], [0, 172, 40], [114, 168, 34]].map(coal)];
}
save('stove', 860, 620, stove(false));
save('stove-lit', 860, 620, stove(true));
times(3, (frame) => {
  const tongue = (x, high, wide, lean, paint) => fill(path(`M${x - wide} 60C${x - wide * 1.4} 0 ${x + lean * 0.2} ${-high * 0.3} ` +
    `${x + lean} ${60 - high}C${x + wide * 0.6} ${-high * 0.2} ${x + wide * 1.4} 10 ${x + wide} 60Q${x} 92 ${x - wide} 60`), paint);
  const tongues = (size, paint) => [-96, 96, -46, 48, 0].map((x, i) =>
    tongue(x, size * (150 - Math.abs(x) * 0.55 + 22 * sin(frame * 120 + i * 100)), 34 * size, 16 * sin(frame * 120 + i * 65), paint));
  save(`flame-${frame + 1}`, 300, 240, tongues(1, down('#ff6a2b', '#ffa62e')), tongues(0.6, down('#ffd23f', '#fff3b0')));
});

const ear = (side) => tube(stretch(arc(452, 4, 88, 84, -92, 92), side, 1), 34, WOOD);
save('pan', 1140, 700, ear(-1), ear(1), solid(hull(oval(0, 6, 468, 274), oval(0, 84, 400, 240)), IRON),
  edged(oval(0, 0, 470, 275), across(IRON.glint, IRON.light), IRON.deep, 6),
  fill(oval(0, 0, 448, 256), across(IRON.deep, [IRON.shade, 0.4], [IRON.plain, 1])),
  fill(oval(0, 32, 392, 218), aslant(IRON.shade, IRON.light)),
  [300, 200, 100].map((rx) => ring(oval(0, 32, rx, rx * 0.556), IRON.glint, 3, 0.16)),
  glints(arc(0, 4, 420, 236, 290, 345), 13, 0.3), glints(arc(0, 0, 459, 266, 190, 250), 9, 0.6));
save('oil-pool', 760, 420, fill(pool(340, 186, 0.03), outward(['#f7b733', 0, 0.86], ['#e8961a', 1, 0.92])),
  ring(pool(340, 186, 0.03), '#ffe28a', 5, 0.8), glints(arc(0, 0, 290, 150, 185, 255), 15, 0.7),
  strewn(14, 280, 145, 6, (x, y, roll) => ring(oval(x, y, roll(9, 15), 8), '#fff3c4', 3.5, 0.8)));
const crepe = pool(378, 208, 0.008);
save('pancake-raw', 800, 460, edged(crepe, outward('#fee79a', '#fcd662'), '#eab948', 6), glints(arc(0, 0, 340, 180, 185, 250), 14));
const crisp = (x, y, roll) => {
  const size = roll(6, 15);
  return [fill(oval(x, y, size * 1.5, size), '#dd8618', roll(0.25, 0.6)), fill(oval(x, y, size * 0.6, size * 0.4), '#b5620f', 0.5)];
};
const lace = (rx, ry) => blob(0, 0, rx, ry, [[23, 0.012, 0], [37, 0.01, 50], [5, 0.01, 0]]);
const CRUST = ['#ffd840', ['#fec529', 0.68], ['#f3a01c', 0.88], ['#cf7414', 1]];
save('pancake-baked', 800, 460, edged(lace(386, 214), outward(...CRUST), '#a85a10', 6), strewn(70, 356, 194, 8, crisp));
const dome = hull(oval(0, 40, 450, 256), oval(0, -30, 380, 250));
save('lid', 960, 660, edged(oval(0, 46, 466, 272), across(STEEL.light, STEEL.shade), STEEL.deep),
  ring(dome, RED.deep, 6), solid(dome, RED, 0.05, 0.08), ring(oval(0, -50, 270, 156), '#fff1d6', 9, 0.9),
  times(16, (i) => fill(oval(330 * cos(i * 22.5), -30 + 200 * sin(i * 22.5), 13, 9), '#fff1d6', 0.9)),
  glints(arc(0, 0, 400, 240, 175, 240), 20, 0.5), fill(oval(14, -50, 88, 46), SHADOW, 0.2),
  upright(box(0, -84, 70, 76, 24), WOOD), edged(oval(0, -122, 82, 52), aslant(WOOD.glint, WOOD.shade), WOOD.deep, 6));

function matchbox(isOpen) {
  const sticks = times(5, (i) => [line([[90, -66 + i * 20], [150, -66 + i * 20]], WOOD.light, 11), fill(oval(152, -66 + i * 20, 13, 9), RED.shade)]);
  return [shadowOf(box(4, 56, 290, 110, 30)),
    isOpen ? [edged(box(110, -6, 130, 150, 8), '#c9a276', '#8a6238', 5), sticks] : [],
    edged(box(0, 0, 250, 186, 14), across('#ffe08a', '#ffc94f'), '#b9791a'), fill(box(0, -30, 216, 98, 10), BLUE.plain),
    put(drop(tones('#ff7a33')), 0, -30), put(fill(oval(0, 0, 13, 17), '#ffe27a'), 0, -10),
    fill(box(0, 60, 232, 46, 8), isOpen ? '#b5482a' : '#7c4532'),
    strewn(30, 106, 16, 3, (x, y) => fill(oval(x, y + 60, 3), isOpen ? '#ffd76e' : '#b98a66'))];
}
save('matchbox', 370, 240, matchbox(false));
save('matchbox-open', 370, 240, matchbox(true));

// ---- Served

// Folded over its filling, which looks out at the front.
function folded() {
  const rim = (high, bulge) => [...steps(90, (t) => {
    const size = 1 + 0.014 * sin(t * 3300) + 0.01 * sin(t * 5200);
    return [-330 * cos(t * 180) * size, high + bulge * sin(t * 180) * size];
  })];
  const back = path('M330 0C320 -130 170 -196 0 -196C-170 -196 -320 -130 -330 0');
  const sprouts = times(14, (i) => line(path(`M${i * 38 - 250} 20Q${i * 40 - 270} 70 ${i * 42 - 260 + (i % 3) * 14} ${66 + 44 * sin(i * 13.5)}`), '#fff8e2', 10));
  const top = [...rim(0, 34), ...back];
  return [fill(oval(10, 50, 350, 120), SHADOW, 0.18), edged([...rim(8, 138), ...back], down('#fec529', ['#f3a01c', 0.85], ['#cf7414', 1]), '#a85a10', 6),
    fill([...stretch(rim(8, 92), 0.92, 1)], '#b5620f', 0.55), sprouts,
    [[-222, 44, 50], [-62, 70, 80], [118, 66, 105], [250, 34, 120]].map(([x, y, angle]) => put(slice(FRIED), x, y, 0.46, angle)),
    [[-150, 68], [28, 82], [190, 58]].map(([x, y], i) => put(curled(PINK), x, y, 0.66, 150 + i * 12, 0.9)),
    [[-272, 50], [-96, 112], [92, 114], [-18, 124], [252, 70], [-204, 92]].map(([x, y], i) => put(hoop(i % 2), x, y, 0.66, 0, 0.8)),
    fill(move(top, 0, 12), SHADOW, 0.2), edged(top, down('#ffdc4a', ['#fec529', 0.55], ['#f3a01c', 0.86], ['#d98016', 1]), '#b5620f', 6),
    put(strewn(44, 270, 84, 8, crisp), 0, -66), put(hoops(9, 220, 62, 0.6, 0.75), 0, -74),
    glints(path('M-262 -78Q-200 -156 -50 -170'), 17, 0.6)];
}
function lettuce(tone) {
  const shape = blob(0, 0, 130, 92, [[11, 0.07, 0], [4, 0.05, 40]]);
  return [edged(shape, outward(tone.glint, [tone.plain, 0.8]), tone.deep, 5), line([[-100, 0], [96, 0]], '#f1fbd6', 7, 0.9),
    [-50, 0, 46].map((x) => line([[x + 40, -50], [x, 0], [x + 40, 50]], '#f1fbd6', 4.5, 0.7))];
}
const LEAF = tones('#4fae4e');
const mint = times(3, (i) => put([edged(path('M0 0Q30 -34 78 0Q30 34 0 0'), LEAF.plain, LEAF.deep, 4), line([[6, 0], [60, 0]], LEAF.glint, 3)], 0, 0, 1, i * 70 - 160));
const dip = [fill(oval(6, 50, 96, 36), SHADOW, 0.2), edged([...arc(0, 0, 104, 78, 0, 180)], across(BLUE.light, BLUE.shade), BLUE.deep, 5),
  edged(oval(0, 0, 104, 52), CHINA.plain, BLUE.deep, 5), fill(oval(0, 5, 88, 39), down('#e0782a', '#f9ad55')),
  strewn(6, 58, 22, 2, (x, y, _, i) => ring(oval(x, y + 5, 10, 6), i % 2 ? '#d92f22' : '#fff0c9', 5))];
const bananaLeaf = blob(0, 4, 410, 200, [[2, 0.03, 90], [13, 0.006, 0]]);
const tray = [shadowOf(oval(10, 40, 484, 250)), edged(oval(0, 22, 466, 250), WOOD.shade, WOOD.deep), edged(oval(0, 0, 470, 250), WOOD.light, WOOD.deep, 5),
  times(56, (i) => line([[466 * cos(i * 6.43), 248 * sin(i * 6.43)], [438 * cos(i * 6.43 + 3), 226 * sin(i * 6.43 + 3)]], WOOD.shade, 7)),
  edged(oval(0, 2, 436, 224), WOOD.shade, WOOD.deep, 4), edged(bananaLeaf, aslant('#55b061', '#2f8a4c'), '#24703e', 5),
  times(17, (i) => {
    const x = (i - 8) * 44;
    const half = 186 * Math.sqrt(1 - (x / 410) ** 2);
    return line([[x + 14, 4 - half], [x - 8, 4], [x + 14, 4 + half]], '#8fd68a', 3, 0.4);
  }), line([[-400, 4], [400, 4]], '#a9e39c', 7, 0.7),
  [[-290, -110, 205], [-130, -172, 250], [60, -180, 280]].map(([x, y, angle], i) => put(lettuce(tones(i % 2 ? '#8fd455' : '#a8dd5c')), x, y, 0.9, angle, 0.8)),
  put(mint, -340, 110, 0.9, -30), put(dip, 300, -140)];
save('pancake', 740, 420, folded());
save('tray', 1000, 600, tray);
save('icon', 980, 600, tray, put(folded(), 0, 40, 1.12));
const wedge = [[0, 84], ...arc(0, 84, 160, 160, 238, 302)];
save('bite', 200, 200, put(curled(PINK), 10, -52, 0.42, 20), put(hoop(false), -44, -66, 0.7),
  edged(move(stretch(wedge, 1, 0.86), 0, 12), down('#f3a01c', ['#fec529', 0.3], ['#ffdc4a', 1]), '#b5620f', 6), strewn(6, 34, 34, 3, crisp));

// ---- The recipe

const card = box(0, 0, 680, 320, 34);
save('recipe', 720, 360, shade(card, 12), edged(card, down('#fffdf6', '#fff3df'), '#e2b98e', 7),
  [-300, 300].map((x) => edged(oval(x, -158, 13), RED.plain, RED.deep, 4)));
save('recipe-next', 40, 50, line([[-7, -14], [8, 0], [-7, 14]], '#d9a978', 8));
save('tick', 100, 100, edged(oval(0, 0, 42), '#62c24e', WHITE, 12), line([[-19, 2], [-5, 16], [20, -15]], WHITE, 12));
