// Colours and shading. A drawing is a list of filled shapes, in lists of any depth, from the back to the
// front.
import { arc, before, boundsOf, hull, inset, lerp, move, oval, short, sin, steps, strip, stroke, thinned,
  within } from './shapes.mjs';

// Five tones of a colour. With the name of a coat, a level's paint changes them.
export function tones(plain, coat) {
  const channels = [1, 3, 5].map((at) => parseInt(plain.slice(at, at + 2), 16) / 255);
  const tone = (change) =>
    '#' + channels.map((c, i) => Math.round(change(c, i) * 255).toString(16).padStart(2, '0')).join('');
  // Shades are stronger in colour, and a little warmer.
  const most = Math.max(...channels);
  const paleness = Math.max(0, Math.min(...channels) / most - 0.68) * 10;
  const darker = (strength, share) =>
    tone((c, i) => (c / most) ** (strength + (strength - 1) * paleness) * most * share ** (i === 1 ? 1.2
      : 1));
  const all = {
    plain,
    glint: tone((c) => lerp(c, 1, 0.58)),
    light: tone((c) => lerp(c, 1, 0.24)),
    shade: darker(1.42, 0.92),
    deep: darker(1.8, 0.79),
  };
  if (!coat) return all;
  // Each tone knows its coat: the same colour is the body of one prop and the trim of another.
  const shades = Object.values(all).join(' ');
  return Object.fromEntries(Object.entries(all).map(([name, color]) =>
    [name, Object.assign(new String(color), { coat, shades })]));
}
const COATS = ['body', 'trim', 'food'];
export const [body, trim, food] = COATS.map((coat) => (plain) => tones(plain, coat));
export const [CORAL, TEAL, SKY, SUN, PINK] = ['#f46f5e', '#52c0b4', '#6db8ec', '#ffc94f', '#f79ab4'];

const fixed = (glint, light, plain, shade, deep) => ({ glint, light, plain, shade, deep });
export const WHITE = '#ffffff';
export const CHINA = fixed(WHITE, '#fffefb', '#fff6e9', '#eedcc6', '#d8bda2');
export const STEEL = fixed(WHITE, '#eef4f9', '#cfdbe6', '#a6b7c9', '#8195ac');
export const IRON = fixed('#9aa0b5', '#6c7189', '#545870', '#414459', '#303245');
export const WOOD = fixed('#fde9c6', '#f8d7a3', '#f0c184', '#d99e5e', '#b67a42');
export const GLASS = fixed(WHITE, '#f0fbff', '#d3f0fa', '#a2d6ea', '#7dbbd6');
export const SHADOW = '#3c2010';

// Gradients run over the shape that they fill. A stop is a colour, or [colour, place, opacity].
const gradient = (kind) => (...stops) => ({
  kind,
  stops: stops.map((stop, i) => (Array.isArray(stop) ? stop : [stop, i / (stops.length - 1)])),
});
export const [across, down, aslant, outward] = ['across', 'down', 'aslant', 'outward'].map(gradient);

export const fill = (shape, paint, opacity = 1, over = shape) =>
  shape.length > 2 ? { shape, paint, opacity, over: boundsOf(over) } : [];
export const line = (points, paint, width, opacity = 1) =>
  ({ shape: points, paint, opacity, width, over: boundsOf(points) });
export const ring = (shape, ...rest) => line([...shape, shape[0]], ...rest);

export const elementsOf = (drawing) => [drawing].flat(Infinity).filter(Boolean);
// The drawing with each shape cut; its gradients stay where they were.
export const cut = (drawing, change) =>
  elementsOf(drawing).map((one, i) => ({ ...one, shape: change(one.shape, i) })).filter((one) =>
    one.shape.length > 2);
// Each shape reaches a little beyond the one below it, whose cut edge would show as a seam.
export const inFrontOf = (opening, drawing) => cut(drawing, (shape, i) => before(shape, opening, i * 3));
export const inFrame = (frame, drawing) => cut(drawing, (shape) => within(shape, frame));
// The drawing at another place, gradients and all.
export const placed = (drawing, change) =>
  elementsOf(drawing).map((one) => fill(change(one.shape), one.paint, one.opacity));

// Where the light from the upper left reaches a shape without dents.
export function litPart(shape, aside = 0.09, below = 0.07) {
  const { width, height } = boundsOf(shape);
  return within(hull(inset(shape, 3)), move(shape, -width * aside, -height * below));
}
export const shaded = (shape, tone, lit) => [
  fill(shape, aslant([tone.shade, 0.55], [tone.deep, 1.25])),
  fill(within(shape, lit), across([tone.light, 0], [tone.plain, 0.5]), 1, lit),
];
export const solid = (shape, tone, aside, below) => shaded(shape, tone, litPart(shape, aside, below));
// The same for an upright shape with a waist or a neck.
export const upright = (shape, tone, lit = 0.84) => [
  fill(shape, tone.shade),
  fill(strip(inset(shape, 3), 0, lit), across([tone.light, 0], [tone.plain, 0.5])),
];

export const gloss = (points, width, opacity = 0.6) =>
  fill(stroke(points, (t) => width * (0.45 + 0.55 * sin(t * 180))), WHITE, opacity);
// A long light and a short one behind it.
export function glints(points, width, opacity = 0.6) {
  const at = (share) => Math.round(points.length * share);
  return [gloss(points.slice(0, at(0.68)), width, opacity),
    gloss(points.slice(at(0.86)), width * 0.7, opacity)];
}

// A handle or a pipe.
export const tube = (points, width, tone) => [
  fill(stroke(points, width), tone.shade),
  fill(stroke(move(points, -width * 0.05, -width * 0.11), width * 0.68), tone.plain),
  fill(stroke(move(points.slice(3, -3), -width * 0.1, -width * 0.22), width * 0.2), tone.glint, 0.75),
];

export const ball = (x, y, rx, ry, tone) => [
  solid(oval(x, y, rx, ry), tone, 0.08, 0.13),
  gloss(arc(x, y, rx * 0.64, ry * 0.62, 200, 255), Math.min(rx, ry) * 0.24, 0.7),
];

// Something flat of this thickness.
export const plank = (top, thickness, tone, face = aslant(tone.light, tone.plain)) => [
  fill(hull(top, move(top, 0, thickness)), across(tone.shade, tone.deep)),
  fill(top, aslant(tone.glint, tone.light)),
  fill(inset(top, 6), face),
];

// A dip in a surface: its upper left wall lies in the shade.
export const hollow = (shape, tone, depth, floor = aslant(tone.plain, tone.light)) => [
  fill(shape, aslant(tone.deep, [tone.shade, 0.6])),
  fill(within(shape, move(shape, depth * 0.6, depth)), floor),
];

export const shadowOf = (shape) =>
  [0, 4, 8, 12, 16, 20].map((by) => fill(by ? hull(inset(shape, by)) : shape, SHADOW, 0.044));
export const glow = (shape, color, opacity) =>
  fill(shape, outward([color, 0.35, opacity], [color, 0.7, opacity * 0.45], [color, 1, 0]));

// Something turned on a wheel. `outline` gives [radius, height] from its top (0) to its foot (1); `tilt` is
// how
// round its circles look from where we stand.
export function turned(outline, tilt) {
  const circle = (t) => oval(0, outline(t)[1], outline(t)[0], outline(t)[0] * tilt);
  const part = (from, to) => hull(...steps(48, (t) => circle(lerp(from, to, t))));
  const shape = part(0, 1);
  const lit = litPart(shape);
  // 0 degrees is the side that faces us.
  const at = (angle, t) => {
    const [radius, y] = outline(t);
    return [radius * sin(angle), y + radius * tilt * sin(90 - angle)];
  };
  return {
    shape, circle, at, tilt, outline,
    wall: (tone) => shaded(shape, tone, lit),
    band: (from, to, tone) => inFrontOf(circle(from), shaded(part(from, to), tone, lit)),
    shine: (from, to, width, angle = -52, opacity = 0.5) =>
      gloss(steps(24, (t) => at(angle, lerp(from, to, t))), width, opacity),
    dots: (t, apart, size, color, first = 0) =>
      steps(20, (_, i) => first + (i - 10) * apart).filter((angle) => angle > -50 && angle < 72)
        .map((angle) => fill(oval(...at(angle, t), size * (0.35 + 0.65 * sin(90 - angle)), size), color,
          0.92)),
  };
}

export const extentOf = (drawing) =>
  boundsOf(elementsOf(drawing).flatMap(({ shape, width = 0 }) => {
    const { left, top, right, bottom } = boundsOf(shape);
    return [[left - width / 2, top - width / 2], [right + width / 2, bottom + width / 2]];
  }));

function gradientText(id, { kind, stops }, { left, top, right, bottom, x, y, width, height }) {
  const end = Math.max(1, stops.at(-1)[1]);
  const ends = { across: [left, y, right, y], down: [x, top, x, bottom],
    aslant: [left, top, right, bottom] }[kind];
  const place = ends
    ? `x1="${short(ends[0])}" y1="${short(ends[1])}" x2="${short(lerp(ends[0], ends[2], end))}" ` +
      `y2="${short(lerp(ends[1], ends[3], end))}"`
    : `cx="0" cy="0" r="100" gradientTransform="matrix(${short(width / 200, 3)} 0 0 ${short(height / 200, 3)} ` +
      `${short(x)} ${short(y)})"`;
  const tag = ends ? 'linearGradient' : 'radialGradient';
  // The reader wants a stop at the very start.
  const all = stops[0][1] > 0 ? [[stops[0][0], 0, stops[0][2]], ...stops] : stops;
  return [
    `<${tag} id="${id}" gradientUnits="userSpaceOnUse" ${place}>`,
    ...all.map(([color, at, opacity = 1]) => `<stop offset="${short(at / end, 2)}" stop-color="${color}"` +
      `${opacity < 1 ? ` stop-opacity="${short(opacity, 2)}"` : ''}/>`),
    `</${tag}>`,
  ];
}

export function svgOf(drawing, frame) {
  const gradients = [];
  const lines = elementsOf(drawing).map(({ shape, paint, opacity, width, over }, i) => {
    if (paint.kind) gradients.push(...gradientText(`g${i}`, paint, over));
    const color = paint.kind ? `url(#g${i})` : paint;
    const points = () => thinned(shape).map((point) => point.map((n) => short(n)).join(' ')).join(' ');
    const look = width
      ? `fill="none" stroke="${color}" stroke-width="${short(width)}" stroke-linecap="round" stroke-linejoin="round"`
      : `fill="${color}"`;
    const tag = shape.tag ?? `path d="M${points()}${width ? '' : 'Z'}"`;
    return `<${tag} ${look}${opacity < 1 ? ` opacity="${short(opacity, 3)}"` : ''}/>`;
  });
  const text = [...(gradients.length ? ['<defs>', ...gradients, '</defs>'] : []), ...lines].join('\n');
  const colors = elementsOf(drawing).flatMap(({ paint }) => paint.stops?.map(([color]) => color) ?? [paint]);
  const worn = COATS.flatMap((coat) => {
    const shades = new Set(colors.filter((color) => color.coat === coat).map((color) => color.shades));
    return shades.size ? ` data-${coat}="${[...shades].join(' ')}"` : [];
  });
  const view = [frame.left, frame.top, frame.width, frame.height].join(' ');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${view}"${worn.join('')}>\n${text}\n</svg>\n`;
}
