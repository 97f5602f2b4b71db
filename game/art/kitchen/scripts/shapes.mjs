// Shapes are lists of points [x, y], y downwards, 100 to a unit of the world. The game's SVG reader has no
// clipping, so all cutting is done here.
export const steps = (count, make) => Array.from({ length: count + 1 }, (_, i) => make(i / count, i));
export const times = (count, make) => Array.from({ length: count }, (_, i) => make(i));
export const lerp = (from, to, share) => from + (to - from) * share;
export const sin = (degrees) => Math.sin((degrees * Math.PI) / 180);
export const cos = (degrees) => Math.cos((degrees * Math.PI) / 180);
export const short = (number, digits = 1) => +number.toFixed(digits);

// The same numbers at every run.
export function dice(seed) {
  return (from = 0, to = 1) => lerp(from, to, (seed = (seed * 16807 + 12345) % 2147483647) / 2147483647);
}

export function boundsOf(points) {
  const [xs, ys] = [0, 1].map((axis) => points.map((point) => point[axis]));
  const [left, top, right, bottom] = [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
  const [x, y] = [(left + right) / 2, (top + bottom) / 2];
  return { left, top, right, bottom, x, y, width: right - left, height: bottom - top };
}

// Angles run clockwise from the right: 90 is below.
export const arc = (x, y, rx, ry, from, to) =>
  steps(Math.ceil(Math.abs(to - from) / 2.5), (t) => lerp(from, to, t))
    .map((angle) => [x + rx * cos(angle), y + ry * sin(angle)]);

export function oval(x, y, rx, ry = rx) {
  const tag = `ellipse cx="${short(x)}" cy="${short(y)}" rx="${short(rx)}" ry="${short(ry)}"`;
  return Object.assign(arc(x, y, rx, ry, 0, 360).slice(1), { tag });
}

// Around its middle.
export function box(x, y, width, height, radius = Math.min(width, height) / 2) {
  const [dx, dy] = [width / 2 - radius, height / 2 - radius];
  const points = [[1, 1], [-1, 1], [-1, -1], [1, -1]]
    .flatMap(([sx, sy], i) => arc(x + sx * dx, y + sy * dy, radius, radius, i * 90, i * 90 + 90));
  const [left, top, w, h, r] = [x - width / 2, y - height / 2, width, height, radius].map((n) => short(n));
  return Object.assign(points, { tag: `rect x="${left}" y="${top}" width="${w}" height="${h}" rx="${r}"` });
}

const between = (one, two, share) => [lerp(one[0], two[0], share), lerp(one[1], two[1], share)];
const distance = (one, two) => Math.hypot(one[0] - two[0], one[1] - two[1]);
const bezier = (points, t) =>
  points.length === 1 ? points[0] : bezier(points.slice(1).map((p, i) => between(points[i], p, t)), t);

// Of SVG's path words it knows M, L, Q and C.
export function path(text) {
  const points = [];
  for (const [, word, rest] of text.matchAll(/([MLQC])([^MLQC]*)/g)) {
    const numbers = rest.match(/-?[\d.]+/g).map(Number);
    const given = times(numbers.length / 2, (i) => numbers.slice(i * 2, i * 2 + 2));
    points.push(...(word === 'M' ? given : steps(24, (t) => bezier([points.at(-1), ...given], t)).slice(1)));
  }
  return points;
}

// A shape from its right half.
export const mirrored = (half) => [...half, ...half.map(([x, y]) => [-x, y]).reverse()];

// A shape through corners, each rounded.
export const rounded = (corners, radius) =>
  corners.flatMap((corner, i) => {
    const [before, after] = [corners.at(i - 1), corners[(i + 1) % corners.length]]
      .map((other) => between(corner, other, Math.min(0.5, radius / distance(corner, other))));
    return steps(14, (t) => bezier([before, corner, after], t));
  });

// A rectangle that lies on the table, seen from the front: narrower at its far side.
export const slab = (y, far, near, depth, radius) =>
  rounded([[-far / 2, y - depth / 2], [far / 2, y - depth / 2], [near / 2, y + depth / 2],
           [-near / 2, y + depth / 2]], radius);

// An oval with an uneven edge; waves are [count, height, phase].
export const blob = (x, y, rx, ry, waves) =>
  times(180, (i) => {
    const size = waves.reduce((sum, [count, height, phase]) => sum + height * sin(i * 2 * count + phase), 1);
    return [x + rx * size * cos(i * 2), y + ry * size * sin(i * 2)];
  });

export const move = (shape, dx, dy) => shape.map(([x, y]) => [x + dx, y + dy]);
export const stretch = (shape, sx, sy = sx) => shape.map(([x, y]) => [x * sx, y * sy]);
export const turn = (shape, angle) =>
  shape.map(([x, y]) => [x * cos(angle) - y * sin(angle), x * sin(angle) + y * cos(angle)]);

const side = (a, b, p) => (b[0] - a[0]) * (p[1] - a[1]) - (b[1] - a[1]) * (p[0] - a[0]);
const edges = (shape) => shape.map((point, i) => [point, shape[(i + 1) % shape.length]]);
const distinct = (shape) => shape.filter((point, i) => distance(point, shape.at(i - 1)) > 0.05);
const clockwise = (shape) =>
  edges(shape).reduce((sum, [a, b]) => sum + side([0, 0], a, b), 0) > 0 ? shape : [...shape].reverse();
const dense = (shape) =>
  edges(shape).flatMap(([a, b]) =>
    steps(Math.ceil(distance(a, b) / 4) || 1, (t) => between(a, b, t)).slice(1));

// The tightest shape without dents around all of them.
export function hull(...shapes) {
  const points = shapes.flat().sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  const half = (sorted) => {
    const kept = [];
    for (const point of sorted) {
      while (kept.length > 1 && side(kept.at(-2), kept.at(-1), point) <= 1e-6) kept.pop();
      kept.push(point);
    }
    return kept.slice(0, -1);
  };
  return [...half(points), ...half(points.reverse())];
}

// What of the shape lies in the frame, which must have no dents.
export const within = (shape, frame) =>
  edges(clockwise(distinct(frame))).reduce((rest, [a, b]) => edges(rest).flatMap(([p, q]) => {
    const [one, two] = [side(a, b, p), side(a, b, q)];
    return [...(one >= 0 ? [p] : []), ...(one * two < 0 ? [between(p, q, one / (one - two))] : [])];
  }), shape);

// Where a line at this x (axis 0) or y (axis 1) enters and leaves the shape.
function reach(shape, axis, at) {
  const hits = edges(shape)
    .filter(([a, b]) => a[axis] !== b[axis] && (a[axis] - at) * (b[axis] - at) <= 0)
    .map(([a, b]) => between(a, b, (at - a[axis]) / (b[axis] - a[axis]))[1 - axis]);
  return hits.length ? [Math.min(...hits), Math.max(...hits)] : null;
}

// What of the shape lies in front of an opening: below its lower edge, and beside it below its widest place.
export function before(shape, opening, higher = 0) {
  const level = opening.reduce((widest, point) => (point[0] > widest[0] ? point : widest))[1] - higher;
  const lower = within(shape, [[-9999, level], [9999, level], [9999, 9999], [-9999, 9999]]);
  return dense(lower).map(([x, y]) => [x, Math.max(y, reach(opening, 0, x)?.[1] ?? level)]);
}

// The part between two shares of its width, at every height.
export const strip = (shape, from, to) =>
  dense(shape).map(([x, y]) => {
    const [left, right] = reach(shape, 1, y) ?? [x, x];
    return [lerp(lerp(left, right, from), lerp(left, right, to), (x - left) / (right - left || 1)), y];
  });

function normal(from, to) {
  const length = distance(from, to) || 1;
  return [(from[1] - to[1]) / length, (to[0] - from[0]) / length];
}

// Smaller by this much all round; the shape must be rounder than that.
export function inset(shape, by) {
  const points = clockwise(distinct(shape));
  return points.map((point, i) => {
    const [one, two] = [normal(points.at(i - 1), point), normal(point, points[(i + 1) % points.length])];
    const length = Math.hypot(one[0] + two[0], one[1] + two[1]) || 1;
    return point.map((value, axis) => value + ((one[axis] + two[axis]) / length) * by);
  });
}

// A stroke of a brush along the points, with round ends; `widthAt` gets the share of the way.
export function stroke(points, widthAt) {
  const last = points.length - 1;
  const ribs = points.map((point, i) => {
    const [nx, ny] = normal(points[Math.max(i - 1, 0)], points[Math.min(i + 1, last)]);
    const half = (typeof widthAt === 'number' ? widthAt : widthAt(i / last)) / 2;
    return { point, half, angle: (Math.atan2(ny, nx) * 180) / Math.PI };
  });
  const edge = (sign) =>
    ribs.map(({ point: [x, y], half, angle }) =>
      [x + sign * half * cos(angle), y + sign * half * sin(angle)]);
  const cap = ({ point, half, angle }, from) => arc(...point, half, half, angle + from, angle + from - 180);
  return [...edge(1), ...cap(ribs[last], 0), ...edge(-1).reverse(), ...cap(ribs[0], 180)];
}

// Without the points that make no difference to the eye.
export function thinned(points) {
  if (points.length < 3) return points;
  const [first, last] = [points[0], points.at(-1)];
  const length = distance(first, last);
  const away = points.map((p) => (length > 1 ? Math.abs(side(first, last, p)) / length : distance(first, p)));
  const farthest = away.indexOf(Math.max(...away));
  if (away[farthest] < 0.2 || farthest === points.length - 1) return [first, last];
  return [...thinned(points.slice(0, farthest + 1)), ...thinned(points.slice(farthest)).slice(1)];
}
