// Writes pictures, and the templates that put them together.
import { mkdirSync, writeFileSync } from 'node:fs';
import { extentOf, svgOf } from './paint.mjs';
import { boundsOf, short } from './shapes.mjs';

const ART = new URL('../', import.meta.url);
const PROPS = new URL('../../../props/kitchen/', import.meta.url);
const units = (length) => short(length / 100, 2);

function frameOf(drawing) {
  const { left, top, right, bottom } = extentOf(drawing);
  const out = (edge, sign) => sign * Math.ceil((sign * edge) / 2 + 1) * 2;
  return boundsOf([[out(left, -1), out(top, -1)], [out(right, 1), out(bottom, 1)]]);
}

export function picture(name, drawing, frame = frameOf(drawing)) {
  writeFileSync(new URL(`${name}.svg`, ART), svgOf(drawing, frame));
}

// States of one thing on one viewBox.
export function states(drawings) {
  const frame = frameOf(Object.values(drawings));
  for (const [name, drawing] of Object.entries(drawings)) picture(name, drawing, frame);
}

const inline = (value) =>
  Array.isArray(value) ? `[${value.map(inline).join(', ')}]`
  : typeof value !== 'object' ? JSON.stringify(value)
  : `{ ${Object.entries(value).map(([key, one]) => `"${key}": ${inline(one)}`).join(', ')} }`.replace('{  }', '{}');

// In one line where that fits; else its plain keys share lines, and each object begins one.
function entryText(key, value, indent) {
  const whole = `${indent}"${key}": ${inline(value)}`;
  if (whole.length <= 104 || Array.isArray(value)) return whole;
  const lines = [`${indent}"${key}": {`];
  let isOpen = true;
  for (const [name, one] of Object.entries(value)) {
    const isPlain = typeof one !== 'object' || Array.isArray(one);
    const text = entryText(name, one, `${indent}  `) + ',';
    if (isPlain && isOpen && lines.at(-1).length + text.trim().length < 104) lines.push(`${lines.pop()} ${text.trim()}`);
    else lines.push(text);
    isOpen = isPlain;
  }
  return `${lines.join('\n').slice(0, -1)} }`;
}

// A part has a `drawing`, an `area` (a shape whose bounds it keeps), or is only a place. `at` is the point
// that it
// turns and grows about; parts that are `shared` have one viewBox; `file` names its picture. The first shared
// part is the whole thing, and has the prop's own name. Other keys go into the template as they stand.
export function prop(name, about, parts, { origin, ...rootKeys } = {}) {
  const every = (some) => Object.values(some).flatMap((part) => [part, ...every(part.children ?? {})]);
  const sharing = every(parts).filter((part) => part.shared);
  const common = frameOf(sharing.map((part) => part.drawing));
  const seen = frameOf(every(parts).filter((part) =>
    part.drawing && part.active !== false && part !== parts.Shadow)
    .map((part) => part.drawing));
  origin ??= [0, seen.y];
  const pivotOf = (frame, [x, y]) => {
    const pivot = [(x - frame.left) / frame.width, (frame.bottom - y) / frame.height].map((n) => short(n, 4));
    return pivot.every((n) => n === 0.5) ? {} : { pivot };
  };
  const objects = (some, from) => Object.fromEntries(Object.entries(some).map(([title, part]) => {
    const { drawing, area, at, shared, file, children, ...keys } = part;
    const frame = shared ? common : drawing ? frameOf(drawing) : area && boundsOf(area);
    const place = at ?? (frame ? [frame.x, frame.y] : from);
    const offset = [units(place[0] - from[0]), units(from[1] - place[1])];
    const object = offset.some(Boolean) ? { at: offset } : {};
    if (drawing) {
      const own = title.replace(/\B[A-Z]/g, '-$&').toLowerCase();
      const pictureName = file ?? (part === sharing[0] ? name : `${name}-${own}`);
      picture(pictureName, drawing, frame);
      Object.assign(object, { picture: `kitchen/${pictureName}`, width: units(frame.width) }, pivotOf(frame, place));
    }
    if (area) object.zone = [units(frame.width), units(frame.height)];
    return [title, { ...object, ...keys, ...(children && { children: objects(children, place) }) }];
  }));
  const root = { zone: [units(seen.width), units(seen.height)], ...pivotOf(seen, origin), ...rootKeys,
                 children: objects(parts, origin) };
  const title = name.replace(/(^|-)(.)/g, (all, dash, letter) => letter.toUpperCase());
  mkdirSync(PROPS, { recursive: true });
  writeFileSync(new URL(`${name}.json`, PROPS),
    `// ${about}\n// Written by game/art/kitchen/scripts/draw.mjs.\n{\n${entryText(title, root, '  ')}\n}\n`);
}
