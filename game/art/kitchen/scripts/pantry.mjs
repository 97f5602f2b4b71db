// Bottles and jars, eggs and flour, and what is poured.
import { across, aslant, ball, body, CHINA, CORAL, down, fill, food, GLASS, glints, gloss, inFrame, inFrontOf,
  IRON, line, outward, ring, shadowOf, SKY, solid, STEEL, SUN, TEAL, trim, turned, upright, WHITE }
  from './paint.mjs';
import { picture, prop, states } from './props.mjs';
import { arc, blob, box, cos, dice, hull, inset, lerp, mirrored, move, oval, path, rounded, sin, steps,
  stretch, stroke, times, turn, within } from './shapes.mjs';
import { column, glassBack, heap, heapAbove, POWDER, standing, straight, TALL, vessel } from './vessel.mjs';

const drum = (radius, top, bottom) => turned((t) => [radius, lerp(top, bottom, t)], TALL);

function cap(radius, top, bottom, tone) {
  const form = drum(radius, top, bottom);
  const apart = 1100 / radius;
  const ribs = times(Math.floor(75 / apart) * 2 + 1, (i) => (i - Math.floor(75 / apart)) * apart)
    .map((angle) => line([form.at(angle, 0.3), form.at(angle, 0.82)], tone.deep, 4, 0.35));
  return [form.wall(tone), ribs, fill(form.circle(0), tone.glint),
    fill(inset(form.circle(0), 4), aslant(tone.light, tone.plain))];
}

// A paper band with a bare badge, for a level's own sign.
function label(radius, top, bottom, tone) {
  const form = drum(radius, top, bottom);
  const middle = form.at(0, 0.5)[1];
  const size = (bottom - top) * 0.33;
  return {
    Label: { shared: true, drawing: [
      form.band(0, 1, tone), form.band(0.06, 0.09, CHINA), form.band(0.91, 0.94, CHINA),
      fill(blob(0, middle, size * 1.06, size, [[12, 0.04, 0]]), CHINA.plain),
        form.shine(0.2, 0.8, 14, -56, 0.4)] },
    Sign: { at: [0, middle] },
  };
}

const floorShadow = (radius, y) => oval(radius * 0.08, y + 8, radius + 26, radius * TALL + 22);
const lowerThan = (y, shape) => within(shape, box(0, y + 1000, 2000, 2000, 0));

{
  const shape = mirrored(path('M0 0 L44 0 L44 84 C44 150 126 160 126 250 L126 470 C126 512 70 522 0 522'));
  const filling = lowerThan(176, inset(shape, 13));
  const tone = trim(CORAL);
  vessel('bottle', 'A bottle of glass: oil, vinegar, syrup.', {
    shadow: floorShadow(126, 490),
    back: [glassBack(shape), drum(53, 0, 16).wall(GLASS), fill(oval(0, 0, 53, 14), GLASS.light),
      fill(oval(0, 0, 37, 8), GLASS.deep)],
    liquid: standing(column(hull(filling, oval(0, 176, 88, 14)), oval(0, 176, 88, 14), food('#f8c23c')),
      [0, 509]),
    inside: box(0, 350, 220, 310),
    front: [gloss(path('M-22 60 C-22 160 -94 170 -96 250'), 16, 0.75),
      gloss(path('M-96 440 Q-96 478 -62 488'), 12, 0.6)],
    more: { ...label(127, 250, 404, body('#7cc46a')), Cap: { drawing: cap(58, -34, 30, tone) },
      Mouth: { at: [0, -6] } },
    foot: 490,
  });
}

{
  const form = turned((t) => (t < 0.2 ? [lerp(70, 120, sin(t * 450)), 60 - 60 * cos(t * 450)] :
    [straight(120, 92, 300, 34)((t - 0.2) / 0.8)[0], 60 + straight(120, 92, 300, 34)((t - 0.2) / 0.8)[1]]),
      TALL);
  const tone = trim(SUN);
  prop('squeeze-bottle', 'A soft bottle with a nozzle: sauce, cream, soap.', {
    Shadow: { drawing: shadowOf(floorShadow(118, 356)) },
    Back: { shared: true, drawing: [
      form.wall(food('#ee5440')), form.shine(0.14, 0.78, 20, -54),
      solid(blob(0, 212, 66, 70, [[12, 0.04, 0]]), CHINA, 0.03, 0.03), cap(76, -48, -4, tone),
      upright(mirrored(path('M0 -176 Q11 -176 13 -164 L38 -50 Q30 -38 0 -38')), tone, 0.66)] },
    Sign: { at: [0, 212] }, Mouth: { at: [0, -176] }, Foot: { at: [0, 360] },
  });
}

{
  const shape = mirrored(path('M0 0 L158 0 L158 30 C158 56 200 62 200 120 L200 360 C200 424 110 436 0 436'));
  const top = oval(0, 124, 184, 40);
  const neck = (from, to) =>
    [line(arc(0, 2, 160, 42, from + 6, to - 6), GLASS.shade, 21),
    line(arc(0, 0, 160, 42, from, to), GLASS.light, 13)];
  vessel('jar', 'A jar with a lid: jam, sugar, spice.', {
    shadow: floorShadow(200, 384),
    back: [glassBack(shape), fill(oval(0, 0, 158, 42), GLASS.plain), neck(-6, 366)],
    liquid: standing(column(hull(lowerThan(124, inset(shape, 15)), top), top, food('#e8495a')), [0, 421]),
    inside: box(0, 260, 360, 310),
    front: [inFrontOf(oval(0, 0, 160, 42),
      fill(shape, across([WHITE, 0, 0.26], [WHITE, 0.4, 0.04], [GLASS.plain, 1, 0.2]))),
            neck(0, 180), gloss(path('M-158 170 Q-162 260 -156 350'), 24, 0.55),
            gloss(path('M-168 110 Q-164 84 -138 72'), 12, 0.8)],
    more: {
      Label: { shared: true, drawing: [solid(blob(0, 280, 96, 76, [[14, 0.03, 0]]), CHINA, 0.02, 0.03),
        ring(oval(0, 279, 76, 57), trim(SUN).plain, 5)] },
      Sign: { at: [0, 280] }, Lid: { drawing: [cap(180, -26, 24, trim(SUN)),
        gloss(arc(0, -26, 130, 30, 185, 250), 10)] },
      Mouth: { at: [0, 0] },
    },
    foot: 384,
  });
}

{
  const shape = mirrored(path('M0 0 L80 0 C84 80 116 150 116 224 C116 274 60 282 0 282'));
  const top = oval(0, 92, 84, 16);
  const dome = turned((t) =>
    (t < 0.7 ? [88 * sin(t * 128.5) + 1, -30 - 52 * cos(t * 128.5)] : [89, lerp(-30, 6, (t - 0.7) / 0.3)]),
    TALL);
  const holes = [[0, -66], [-34, -58], [34, -58], [-18, -40], [18, -40], [-54, -38], [54, -38]];
  vessel('shaker', 'For salt, pepper or sprinkles.', {
    shadow: floorShadow(112, 250), back: glassBack(shape),
    liquid: standing(column(hull(lowerThan(92, inset(shape, 12)), top), top, food('#fffaf0')), [0, 270]),
    inside: box(0, 180, 180, 180), front: gloss(path('M-56 50 C-62 110 -86 160 -86 226'), 15, 0.75),
    more: {
      Cap: { drawing: [dome.wall(STEEL), dome.band(0.76, 1, trim(TEAL)),
        holes.map((at) => fill(oval(...at, 7, 5.5), IRON.plain))] },
      Mouth: { at: [0, -82] },
    },
    foot: 252,
  });
}

{
  const tone = body(SKY);
  const face = rounded([[-140, 0], [70, 14], [70, 400], [-140, 380]], 12);
  const wave = path('M-150 250 C-100 200 -70 290 -20 250 C20 220 50 240 80 250 L80 420 L-150 420');
  prop('carton', 'A carton: milk, cream, juice.', {
    Shadow: { drawing: shadowOf(oval(14, 378, 190, 52)) },
    Back: { shared: true, drawing: [
      fill(rounded([[56, 10], [112, -112], [150, -24], [150, 358], [62, 402]], 10), CHINA.deep),
      fill(rounded([[66, 250], [150, 214], [150, 358], [62, 402]], 8), tone.deep),
      fill(rounded([[66, 14], [110, -104], [150, -24]], 6), tone.deep),
      fill(face, CHINA.shade), fill(inset(face, 3), across(CHINA.light, CHINA.plain)),
      fill(within(wave, face), across(tone.light, tone.plain)),
      fill(rounded([[-96, -150], [114, -138], [114, -96], [-96, -108]], 12), tone.shade),
      fill(rounded([[-96, -114], [114, -102], [70, 20], [-143, 6]], 8), aslant(tone.light, tone.plain)),
      gloss(path('M-92 -88 L-118 -16'), 12), ball(-14, -44, 40, 33, CHINA),
        ring(oval(-15, -47, 27, 21), CHINA.shade, 3),
      // A glass of milk.
      fill(rounded([[-92, 66], [20, 74], [4, 198], [-74, 194]], 12), tone.plain),
      fill(rounded([[-80, 78], [8, 84], [-5, 188], [-64, 184]], 8), tone.light),
      fill(rounded([[-76, 106], [5, 112], [-5, 188], [-64, 184]], 8), CHINA.light)] },
    Sign: { at: [-36, 136] }, Mouth: { at: [-14, -48] }, Foot: { at: [0, 376] },
  });
}

// ---- Eggs
{
  const shell = { ...CHINA, light: '#fff7ea', plain: '#fde9cb', shade: '#efcb9f', deep: '#dfb07e' };
  const yolk = { glint: '#ffe9a0', light: '#ffd04a', plain: '#ffb627', shade: '#f5961b', deep: '#e07f14' };
  const shape = times(144, (i) => [92 * sin(i * 2.5) * (1 - 0.16 * cos(i * 2.5)), -120 * cos(i * 2.5)]);
  const whole = [solid(shape, shell, 0.1, 0.08), gloss(path('M-52 -22 Q-48 -70 -16 -90'), 17, 0.65),
                 [[30, 40], [44, 12], [10, 66], [-34, 50]].map((at, i) =>
                   fill(oval(...at, 3 + (i % 2)), shell.deep, 0.35))];
  const crack = [[-100, 6], [-62, -10], [-38, 20], [-8, -12], [18, 20], [46, -8], [68, 14], [100, 0]];
  // Between two corners of the crack the piece has no dents.
  const half = (y) => within([...crack, [100, y], [-100, y]], shape);
  const piece = (y) => [fill(oval(0, 4, 88, 24), CHINA.deep), fill(oval(2, 4, 83, 20), CHINA.plain),
    fill(half(y), shell.shade),
                        fill(within(half(y), move(shape, -18, -16)), across(shell.light, shell.plain))];
  states({ egg: whole, 'egg-cracked': [whole, line(crack.slice(1, -1), '#9b6238', 5),
    line([[-8, -12], [-2, -36], [-12, -50]], '#9b6238', 3)],
           'egg-top': [piece(-130), whole[1]], 'egg-bottom': piece(130) });
  const white = blob(0, 0, 190, 170, [[3, 0.035, 20], [8, 0.026, 100]]);
  const middle = [fill(oval(-4, 2, 80, 76), yolk.deep, 0.2), ball(-10, -8, 74, 72, yolk)];
  const wet = glints(arc(0, 0, 146, 128, 10, 70), 11, 0.9);
  states({
    'egg-raw': [fill(white, '#fff3cf', 0.62), ring(white, '#f3d894', 5, 0.85),
      fill(stretch(white, 0.68), '#fffbe8', 0.5), wet, middle],
    'egg-fried': [fill(blob(0, 3, 201, 181, [[3, 0.035, 20], [8, 0.026, 100], [19, 0.014, 0]]),
      aslant('#f3c06c', '#d9913c')),
                  fill(white, CHINA.shade),
                    fill(move(stretch(white, 0.96), -3, -6), outward(WHITE, CHINA.light)), middle],
  });
  picture('egg-painted', [solid(shape, body('#c9a5f0'), 0.1, 0.08), whole[1]]);
  picture('egg-yolk', ball(0, 0, 74, 70, yolk));
}

// ---- Flour
{
  const paper = body('#9ccbf0');
  const tone = trim('#e9854a');
  const sack = mirrored(path('M0 0 L150 0 C150 70 196 150 196 290 C196 330 206 352 196 372 C176 398 80 402 0 402'));
  const cuff = [...arc(0, 0, 176, 48, 0, 180),
    ...path('M-176 0 C-194 20 -192 50 -176 66 C-100 126 100 126 176 66 C192 50 194 20 176 0')];
  const seed = (x, y, angle) =>
    fill(move(turn(mirrored(path('M0 -36 Q22 -12 0 4')), angle), x, y), tone.plain);
  const front = [
    upright(sack, paper), line(path('M-160 350 Q-140 330 -136 300'), paper.shade, 6),
      line(path('M150 356 Q130 340 126 312'), paper.deep, 6, 0.5),
    fill(within(move(cuff, 0, 16), hull(sack)).map(([x, y]) => [x * 0.92, y]), paper.deep, 0.35),
    solid(oval(-4, 256, 104, 100), CHINA, 0.02, 0.03), ring(oval(-5, 255, 88, 84), tone.plain, 5),
      line([[-5, 232], [-5, 320]], tone.plain, 7),
    times(3, (i) => [seed(-5, 252 + i * 26, -48), seed(-5, 252 + i * 26, 48)]), seed(-5, 228, 0),
  ];
  const opened = (content) => [
    front, fill(oval(0, 0, 178, 54), paper.light), fill(oval(0, 4, 160, 44), paper.deep), content,
    fill(cuff, paper.shade), fill(within(move(cuff, 0, -5), oval(-40, 20, 190, 130)),
      across(paper.glint, paper.light))];
  picture('flour-empty', opened([]));
  prop('flour', 'An open sack of flour.', {
    Shadow: { drawing: shadowOf(oval(12, 376, 236, 54)) },
    Back: { shared: true,
      drawing: opened(inFrame(hull(oval(0, 4, 164, 48), oval(0, -300, 164, 48)), heap(14, 158, 124, 0.3))) },
    Sign: { at: [-4, 256] }, Mouth: { at: [0, -20] }, Foot: { at: [0, 372] },
  });
  picture('heap', heap(0, 200, 170, 0.36));
  picture('heap-above', heapAbove(200));
  const roll = dice(3);
  picture('dusting', [
    times(9, (i) => fill(oval(170 * cos(i * 40) * roll(0.6, 1), 170 * sin(i * 40) * roll(0.6, 1),
      roll(130, 190)),
                         outward([POWDER.glint, 0.2, 0.7], [POWDER.glint, 1, 0]))),
    times(110, () => [roll(0, 360), 340 * Math.sqrt(roll())])
      .map(([angle, far]) => fill(oval(far * cos(angle), far * sin(angle), roll(2, 7)), POWDER.glint,
        roll(0.6, 1)))]);
  const dough = food('#f9dfae');
  const lump = mirrored(path('M0 -150 C120 -150 214 -70 214 30 C214 110 120 136 0 136'));
  picture('dough', [solid(lump, dough, 0.06, 0.12), gloss(path('M-160 -10 Q-140 -96 -50 -114'), 24, 0.55),
                    line(path('M40 -70 Q84 -60 104 -24'), dough.shade, 7, 0.7),
                      line(path('M4 -44 Q36 -36 50 -12'), dough.shade, 6, 0.6)]);
}

// ---- What is poured hangs from the point that it comes from.
{
  const tone = food('#f8c23c');
  const way = (from, to, aside = 0) =>
    steps(60, (t) => lerp(from, to, t)).map((y) => [aside + 3 * sin(y * 1.3), y]);
  const jet = stroke(way(14, 394), (t) => 34 + 22 * sin(Math.min(t * 5, 1) * 90) - 20 * t + 3 * sin(t * 900));
  const drop = (x, y, size) => ball(x, y, size, size * 1.15, tone);
  const flowing = (part, keys) =>
    ({ clips: { Flow: { length: 0.4, loop: true, ...part } }, ClipPlayer: { _playsWhenShown: 'Flow' },
    ...keys });
  prop('stream', 'A stream, 4 long, that hangs from its place.', {
    Splash: { at: [0, 404], drawing: [
      ring(oval(0, 408, 92, 32), tone.light, 7, 0.8), fill(oval(0, 408, 58, 20), tone.shade),
      fill(oval(-2, 404, 54, 17), tone.plain), gloss(arc(0, 404, 42, 9, 110, 190), 6),
      drop(-62, 358, 11), drop(68, 352, 9), drop(42, 330, 6)] },
    Jet: { at: [0, 0], shared: true,
      drawing: [upright(jet, tone, 0.72), fill(oval(2, 407, 27, 12), tone.plain),
                                             gloss(way(50, 190, -9), 9), gloss(way(226, 300, -7), 7)] },
    Glint: { at: [0, 60], drawing: gloss(steps(12, (t) => [0, 30 + t * 60]), 8, 0.7) },
    End: { at: [0, 404] },
  }, flowing({
    Jet: { scale: [[0, 1, 1], [0.2, 0.88, 1], [0.4, 1, 1]] },
    Glint: { at: [[0, 0, 0], [0.4, 0, -2.8]] },
    Splash: { scale: [[0, 1, 0.8], [0.2, 0.85, 1.1], [0.4, 1, 0.8]] },
  }, { origin: [0, 0] }));

  const sprinkle = (seed) => {
    const roll = dice(seed);
    return times(170, (i) => {
      const y = 400 * roll() ** 1.2;
      const [x, size] = [(roll(-1, 1) + roll(-1, 1)) * (12 + y * 0.11), roll(3.5, 6.5)];
      return [fill(oval(x + 1, y + 1.5, size), POWDER.deep, 0.9),
        fill(oval(x, y, size), i % 3 ? POWDER.plain : POWDER.glint)];
    });
  };
  const veil = fill(hull(oval(0, 10, 16), oval(0, 380, 60, 30)),
    down([POWDER.plain, 0, 0.9], [POWDER.plain, 1, 0]));
  prop('sprinkle', 'Falling grains, 4 long, that hang from their place: flour, sugar, spice.', {
    Grains: { at: [0, 0], shared: true, drawing: [veil, sprinkle(11)] },
    MoreGrains: { at: [0, 0], shared: true, drawing: [veil, sprinkle(29)] },
    End: { at: [0, 400] },
  }, flowing({
    Grains: { at: [[0, 0, 0], [0.4, 0, -0.4]], alpha: [[0, 0], [0.1, 1], [0.3, 1], [0.4, 0]] },
    MoreGrains: { at: [[0, 0, -0.2], [0.2, 0, -0.4], [0.21, 0, 0], [0.4, 0, -0.2]],
      alpha: [[0, 1], [0.1, 1], [0.2, 0], [0.3, 1]] },
  }, { origin: [0, 0] }));
}
