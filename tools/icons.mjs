// Packs the icon set into one file that the game reads piece by piece: first a line for each icon with its
// name, its box and where its SVG lies, then an empty line, then the SVG texts.
//
// The set draws every icon in a square with uneven margins. The box is what the icon really covers, so that
// widths, shadows and touch areas fit.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';

const [goal] = process.argv.slice(2);
const require = createRequire(import.meta.url);
const set = JSON.parse(readFileSync(require.resolve('@iconify-json/fluent-emoji-flat/icons.json'), 'utf8'));

const lines = [];
const texts = [];
let start = 0;
const entries = new Map();

for (const [name, icon] of Object.entries(set.icons)) {
  const whole = `<svg xmlns="http://www.w3.org/2000/svg" width="32" height="32">${icon.body}</svg>`;
  const drawing = new Resvg(whole, { font: { loadSystemFonts: false } });
  // The game's reader knows no <use>; the drawing's own text has it resolved.
  const body = icon.body.includes('<use')
    ? drawing.toString().replace(/^<svg[^>]*>|<\/svg>\s*$/g, '')
    : icon.body;
  const box = drawing.getBBox();
  const left = Math.max(0, box.x);
  const top = Math.max(0, box.y);
  const width = Math.min(32, box.x + box.width) - left;
  const height = Math.min(32, box.y + box.height) - top;
  const text = Buffer.from(body);
  entries.set(name, [left, top, width, height].map((n) => n.toFixed(3)).join(' ') + ` ${start} ${text.length}`);
  texts.push(text);
  start += text.length;
}
for (const [name, alias] of Object.entries(set.aliases ?? {})) entries.set(name, entries.get(alias.parent));
for (const [name, entry] of entries) lines.push(`${name} ${entry}`);

mkdirSync(dirname(goal), { recursive: true });
writeFileSync(goal, Buffer.concat([Buffer.from(lines.join('\n') + '\n\n'), ...texts]));
