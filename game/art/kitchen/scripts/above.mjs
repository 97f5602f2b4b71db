// Vessels from straight above.
import { braid, grain, panHandle, WICKER } from './cookware.mjs';
import { aslant, ball, body, CHINA, CORAL, fill, food, GLASS, glints, gloss, hollow, inFrame, IRON, PINK,
  placed, plank, ring, SHADOW, SKY, solid, STEEL, SUN, TEAL, trim, tube, WOOD } from './paint.mjs';
import { arc, box, cos, inset, move, oval, path, sin, stretch, times, turn } from './shapes.mjs';
import { heapAbove, paleLining, spreading, surface, vessel } from './vessel.mjs';

const MIDDLE = { origin: [0, 0] };
const disc = (radius) => oval(0, 0, radius);
const dotted = (radius, count, size) =>
  times(count, (i) => fill(oval(radius * cos((i * 360) / count), radius * sin((i * 360) / count), size),
    CHINA.plain, 0.9));

// A rim from one radius to another, open in the middle.
const rimOf = (outer, inner, tone) => [
  ring(disc((outer + inner) / 2), aslant(tone.shade, tone.deep), outer - inner),
  ring(oval(-1, -2, (outer + inner) / 2 - 2), aslant(tone.light, tone.plain), outer - inner - 9),
];

function round(name, about,
  { radius, mouth, floor, level, tone, lining, soup, height, behind, adorn, more }) {
  const rim = [rimOf(radius, mouth - 2, tone),
    adorn ?? glints(arc(0, 0, ...times(2, () => (radius + mouth) / 2), 200, 250), 11, 0.7)];
  vessel(`${name}-above`, about, {
    shadow: oval(height * 0.5, height, radius + 10),
    back: [
      behind, fill(disc(mouth + 4), aslant([lining.deep, 0.08], [lining.shade, 0.36], [lining.light, 0.85])),
      fill(disc(floor + 6), lining.shade, 0.6),
        hollow(disc(floor), { ...lining, deep: lining.shade }, height * 0.35),
      glints(arc(0, 0, ...times(2, () => (mouth + floor) / 2), 15, 65), Math.min(22, (mouth - floor) * 0.36),
        lining === IRON ? 0.3 : 0.85), rim,
    ],
    liquid: spreading(surface(disc(level), food(soup)), [0, 0]),
    powder: ['bowl', 'plate'].includes(name) && spreading(heapAbove(level * 0.85), [0, 0]),
    inside: disc(level), front: rim, more,
  }, MIDDLE);
}

const knob = (tone) => [fill(oval(12, 20, 80), SHADOW, 0.16), ball(0, 0, 74, 74, tone)];
const lidShine = (radius) => glints(arc(0, 0, radius * 0.72, radius * 0.72, 190, 255), 28);

round('bowl', 'The bowl from above.',
  { radius: 400, mouth: 352, floor: 190, level: 316, tone: body(SKY), lining: paleLining(body(SKY)),
  soup: '#f7cf72', height: 36, adorn: dotted(375, 28, 9) });
round('plate', 'The plate from above.',
  { radius: 430, mouth: 352, floor: 310, level: 250, tone: body(SKY), lining: CHINA,
  soup: '#c9602f', height: 18, adorn: dotted(390, 28, 12) });
round('cup', 'The cup from above.',
  { radius: 220, mouth: 192, floor: 120, level: 174, tone: body(PINK), lining: CHINA,
  soup: '#a5623a', height: 26,
    behind: [solid(box(250, 0, 150, 68), body(PINK), 0.04, 0.2), gloss(path('M236 -14 L292 -14'), 12)] });
{
  const [tone, grip] = [body(CORAL), trim(SUN)];
  round('pot', 'The pot from above.', { radius: 384, mouth: 342, floor: 264, level: 322, tone, lining: CHINA,
    soup: '#f2a544', height: 40,
    behind: [-1, 1].map((side) =>
      tube(stretch(path('M340 -96 C490 -110 490 110 340 96'), side, 1), 46, grip)),
    more: { Lid: { active: false,
      drawing: [solid(disc(372), STEEL, 0.01, 0.015), solid(disc(346), tone, 0.04, 0.05),
                                            ring(disc(150), tone.shade, 8, 0.5), lidShine(372),
                                              knob(grip)] } } });
}
{
  const grip = trim('#e5a564');
  const glass = [fill(disc(350),
    aslant([GLASS.light, 0, 0.65], [GLASS.plain, 0.5, 0.3], [GLASS.shade, 1, 0.55])),
                 rimOf(372, 342, STEEL), lidShine(372), knob(grip)];
  round('pan', 'The pan from above.',
    { radius: 384, mouth: 352, floor: 290, level: 280, tone: body(TEAL), lining: IRON,
    soup: '#f6c344', height: 26, behind: placed(panHandle(370, 340, grip), (shape) => turn(shape, 52)),
    more: { Lid: { active: false, drawing: glass }, Grip: { at: [350, 448] } } });
}

{
  const tone = body('#9fc4e0');
  const [edge, mouth] = [box(0, 0, 940, 700, 80), box(0, 0, 864, 624, 48)];
  vessel('tray-above', 'The tray from above.', {
    shadow: box(10, 26, 960, 716, 96),
    back: [plank(edge, 12, tone), hollow(mouth, tone, 24, aslant(tone.plain, tone.glint)),
           gloss(path('M-370 -150 L-270 -250'), 18, 0.5), gloss(path('M-370 -90 L-210 -250'), 9, 0.5)],
    liquid: spreading(surface(box(0, 0, 840, 600, 44), food('#f7cf72')), [0, 0]), inside: box(0, 0, 800, 560),
  }, MIDDLE);
}

{
  const tone = trim(TEAL);
  const wood = box(0, 0, 900, 700, 66);
  vessel('board-above', 'The chopping board from above.', {
    shadow: box(10, 32, 980, 780, 110),
    back: [plank(box(0, 0, 960, 760, 94), 18, tone), fill(wood, WOOD.shade),
           fill(move(inset(wood, 3), 1, 2), aslant(WOOD.glint, WOOD.light)), grain(wood, 10, -250, 290, 440),
           hollow(box(0, -298, 190, 44), tone, 12, tone.shade)],
    inside: box(0, 30, 820, 560),
  }, MIDDLE);
}

{
  const weave = times(17, (row) => times(17, (i) => {
    const strand = (i + row) % 2 ? box(0, 0, 62, 38, 12) : box(0, 0, 38, 62, 12);
    const at = (shape) => turn(move(shape, (i - 8) * 50, (row - 8) * 50), 45);
    return Math.hypot(i - 8, row - 8) > 8.2 ? []
      : fill(at(strand), (i + row) % 2 ? WICKER.glint : WICKER.light);
  }));
  const rim = braid(390, 390, 54, 42);
  vessel('basket-above', 'A flat wicker basket from above.', {
    shadow: oval(14, 30, 424),
    back: [fill(disc(390), WICKER.shade), inFrame(disc(386), weave),
           ring(disc(352), aslant([WICKER.deep, 0.1, 0.7], [WICKER.deep, 0.9, 0.2]), 70), rim],
    inside: disc(320), front: rim,
  }, MIDDLE);
}
