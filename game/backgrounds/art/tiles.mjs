// Draws the patterns of walls and the textures of surfaces beside this file: node tiles.mjs
// Each is a square that repeats without a seam. Walls are white; surfaces are greys that take the ground's paint.
import { writeFileSync } from 'node:fs';

const size = 400;
const plain = '#cccccc', light = '#e6e6e6', shade = '#b4b4b4', deep = '#9c9c9c';

let seed = 1;
const random = (from, to) => from + (to - from) * ((seed = (seed * 16807) % 2147483647) / 2147483647);
const any = (...choices) => choices[Math.floor(random(0, choices.length))];
const n = (value) => Math.round(value * 10) / 10;
const times = (count, draw) => Array.from({ length: count }, (_, i) => draw(i)).flat();

const rect = (x, y, w, h, fill, alpha = 1, round = 0) =>
  `<rect x="${n(x)}" y="${n(y)}" width="${n(w)}" height="${n(h)}" rx="${round}" fill="${fill}" fill-opacity="${n(alpha)}"/>`;
const disc = (x, y, r, fill, alpha = 1) =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(r)}" fill="${fill}" fill-opacity="${n(alpha)}"/>`;
const line = (d, stroke, width, alpha = 1) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${n(width)}" stroke-opacity="${n(alpha)}" stroke-linecap="round" stroke-linejoin="round"/>`;
const shape = (d, x, y, fill, scale = 1, angle = 0) =>
  `<path d="${d}" fill="${fill}" transform="translate(${n(x)} ${n(y)}) rotate(${n(angle)}) scale(${n(scale)})"/>`;

// What reaches over an edge comes in again at the other.
function wrapped(x, y, reach, draw) {
  const places = (at) => [at - size, at, at + size].filter((one) => one > -reach && one < size + reach);
  const first = seed;
  return places(x).flatMap((atX) => places(y).flatMap((atY) => ((seed = first), draw(n(atX), n(atY)))));
}
const grid = (count, draw) =>
  times(count * count, (i) => draw((i % count) * size / count, Math.floor(i / count) * size / count, i % count, Math.floor(i / count)));
const strewn = (count, reach, draw) =>
  grid(count, (x, y) => wrapped(x + random(0, size / count), y + random(0, size / count), reach, draw));
const staggered = (draw) => [draw(100, 100, -14), draw(300, 300, 14)].flat();

const star = 'M0-30Q5-5 30 0Q5 5 0 30Q-5 5-30 0Q-5-5 0-30z';
const chip = 'M-9-6Q-2-11 7-7Q12 0 7 7Q-3 11-9 4z';
const hexagons = (color, width) => times(3, (row) => times(3, (column) =>
  line(`M${column * 200} ${row * 400 - 333}l100 66v134l-100 66v134M${column * 200} ${row * 400 - 333}l-100 66m0 134l100 66`, color, width)));

const walls = {
  scales: times(5, (row) => times(3, (i) => [92, 62].map((r) =>
    line(`M${i * 200 - (row % 2) * 100 - r} ${row * 100}a${r} ${r * 0.9} 0 0 1 ${2 * r} 0`, '#fff', 9)))).flat(),
  diamonds: [shape('M0-190L190 0L0 190L-190 0z', 200, 200, '#fff')],
  boards: times(2, (i) => rect(i * 200 + 7, 0, 186, size, '#fff')),
  checks: [rect(0, 100, size, 200, '#fff', 0.6), rect(100, 0, 200, size, '#fff', 0.6)],
  hexagons: hexagons('#fff', 12),
  stars: [staggered((x, y) => shape(star, x, y, '#fff', 1.4)), disc(300, 90, 8, '#fff'), disc(90, 310, 8, '#fff')],
  flowers: staggered((x, y) => times(5, (i) => disc(x + 30 * Math.sin(i * 1.257), y - 30 * Math.cos(i * 1.257), 18, '#fff'))),
  paws: staggered((x, y, angle) => [
    shape('M0-4C18-4 40 26 24 38Q12 42 0 38Q-12 42-24 38C-40 26-18-4 0-4z', x, y, '#fff', 1, angle),
    ...[-58, -20, 20, 58].map((turn) => shape('M0-44c16 0 16 30 0 30s-16-30 0-30z', x + turn / 5, y, '#fff', 1, angle + turn))]),
};

const surfaces = {
  wood: times(4, (row) => [
    rect(0, row * 100, size, 100, row % 2 ? light : shade, [0.2, 0.3, 0, 0.1][row]),
    rect(0, row * 100, size, 2.5, deep, 0.7), rect([70, 290, 170, 350][row], row * 100, 2, 100, deep, 0.5),
    times(4, (i) => wrapped(random(0, size), row * 100 + 18 + i * 21, 170, (x, y) =>
      line(`M${x} ${y}q40 ${n(random(-6, 6))} 80 0t${n(random(40, 80))} 0`, any(shade, shade, light), 1.8, 0.7)))]),
  grain: times(14, (i) => {
    const y = 14 + i * 28.5, bend = n(random(-14, 14));
    return line(`M0 ${y}q100 ${bend} 200 0t200 0`, any(shade, shade, light), random(1.5, 5), 0.6);
  }),
  parquet: grid(2, (x, y, column, row) => times(4, (i) => {
    const box = (column + row) % 2 ? [x + i * 50 + 1, y + 1, 48, 198] : [x + 1, y + i * 50 + 1, 198, 48];
    return rect(...box, light, random(0.2, 0.7), 4);
  })),
  blocks: times(8, (row) => times(3, (i) => wrapped(i * size / 3 + row * 47 % 133, row * 50, 134, (x, y) =>
    rect(x + 1, y + 1, 131, 48, any(light, shade), random(0.2, 0.6), 3)))),
  bamboo: [times(16, (i) => [rect(0, i * 25, size, 3, deep, 0.6), rect(0, i * 25 + 6, size, 7, light, random(0.3, 0.7))]),
    times(32, (i) => rect(i < 16 ? 98 : 298, (i % 16) * 25 + 4, 4, 20, '#fff', 0.5, 2))],
  wicker: grid(8, (x, y, column, row) => times(2, (i) => (column + row) % 2
    ? rect(x + 3 + i * 23, y + 1, 20, 48, shade, 0.5, 8) : rect(x + 1, y + 3 + i * 23, 48, 20, light, 0.6, 8))),
  marble: strewn(3, 230, (x, y) => {
    const d = `M${x} ${y}c30 ${n(random(0, 30))} 30 50 70 62s50 ${n(random(10, 60))} 90 ${n(random(60, 100))}`;
    return [line(d, shade, 12, 0.1), line(d, deep, 1.3, 0.4), line(`M${n(x + 70)} ${n(y + 62)}q30-2 56 ${n(random(-24, 4))}`, deep, 0.8, 0.3)];
  }),
  terrazzo: strewn(8, 20, (x, y) => shape(chip, x, y, any(light, shade, shade, '#fff'), random(0.4, 1.3), random(0, 360))),
  stone: [times(3, (row) => times(2, (i) => wrapped(i * 200 + row * 70, row * size / 3, 200, (x, y) =>
    rect(x + 4, y + 4, 192, 125, light, random(0.3, 0.6), 22)))), strewn(6, 4, (x, y) => disc(x, y, random(1, 3), shade, 0.7))],
  slate: strewn(5, 120, (x, y) =>
    line(`M${x} ${y}l${n(random(20, 50))}-6l14 4l${n(random(20, 50))}-8`, any(light, deep), random(1, 3), 0.2)),
  pebbles: grid(6, (x, y, _, row) => wrapped(x + (row % 2) * 33, y, 50, (atX, atY) =>
    shape(chip, atX, atY, any(light, shade, '#d8d8d8'), random(2.3, 3), random(0, 360)))),
  tiles: grid(2, (x, y) => [rect(x + 4, y + 4, 192, 192, light, 0.6, 14), line(`M${x + 24} ${y + 56}l32-32`, '#fff', 6, 0.3)]),
  chequer: [rect(0, 0, 200, 200, light), rect(200, 200, 200, 200, light)],
  mosaic: [rect(5, 5, 390, 390, light, 0.9, 16), times(4, (i) => shape('M0-20C50-60 40-110 0-150C-40-110-50-60 0-20z', 200, 200, plain, 1, i * 90)),
    times(4, (i) => disc((i % 2) * size, (i >> 1) * size, 62, plain))],
  honeycomb: hexagons(light, 10),
  gingham: [rect(0, 100, size, 200, '#fff', 0.4), rect(100, 0, 200, size, '#fff', 0.4)],
  linen: strewn(14, 50, (x, y) => line(`M${x} ${y}${any('h', 'v')}${n(random(20, 46))}`, any(light, shade), 2, 0.6)),
  ticking: [rect(60, 0, 110, size, '#fff', 0.4), rect(30, 0, 12, size, '#fff', 0.4), rect(188, 0, 12, size, '#fff', 0.4)],
  polka: staggered((x, y) => disc(x, y, 40, '#fff', 0.4)),
  quilt: [line('M0 0L400 400M400 0L0 400', shade, 9, 0.7), ...[[200, 0], [0, 200], [400, 200], [200, 400]].map(([x, y]) =>
    shape('M0-150L150 0L0 150L-150 0z', x, y, '#d4d4d4')), disc(200, 200, 14, light)],
  felt: strewn(16, 12, (x, y) => line(`M${x} ${y}q4 ${n(random(-5, 5))} 8 ${n(random(-6, 6))}`, any(light, shade), 1.6, 0.5)),
  cork: strewn(13, 12, (x, y) => shape(chip, x, y, any(shade, shade, '#dadada'), random(0.25, 0.7), random(0, 360))),
  steel: times(50, (i) => wrapped(random(0, size), i * 8, 260, (x, y) => rect(x, y, random(120, 260), 1.5, any(light, '#fff', shade), 0.4))),
  squared: times(4, (i) => [rect(i * 100, 0, i ? 3 : 7, size, '#fff', 0.3), rect(0, i * 100, size, i ? 3 : 7, '#fff', 0.3)]),
  lawn: strewn(5, 24, (x, y) => line(`M${x} ${y}l-8-13m12 13v-19m5 19l8-12`, any(light, shade, shade), 3.5, 0.7)),
  sand: [strewn(3, 110, (x, y) => line(`M${x} ${y}q24-12 50 0t50 0`, shade, 4, 0.4)), strewn(9, 4, (x, y) => disc(x, y, random(1, 2.6), any(light, shade)))],
  straw: strewn(8, 70, (x, y) => line(`M${x} ${y}q24 ${n(random(-14, 14))} 56 ${n(random(-36, 36))}`, any(light, light, shade), 3, 0.7)),
  water: strewn(4, 90, (x, y) => line(`M${x} ${y}q20 14 40 0q20 14 40 0`, '#fff', 4, 0.3)),
};

function write(name, elements, coat = '') {
  const svg = [`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}"${coat}>`, ...elements.flat(9), '</svg>\n'];
  writeFileSync(new URL(`${name}.svg`, import.meta.url), svg.join('\n'));
}
for (const [name, elements] of Object.entries(walls)) write(`wall-${name}`, elements);
for (const [name, elements] of Object.entries(surfaces))
  write(`ground-${name}`, elements, ` data-ground="${plain} ${light} ${shade} ${deep} #d4d4d4 #d8d8d8 #dadada"`);
