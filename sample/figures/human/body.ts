/*
 * Draws the clothed body in separate pieces, one picture for each part that moves by itself. A
 * piece is drawn around the joint it hangs from, at 0, 0, with y growing downwards, so it can be
 * turned there. Each function fills a pen of its own and keeps no state; what is drawn later lies
 * over what came before. The suit decides between plates and cloth, and limbs on the far side take
 * darker tones so that they stand apart from the near ones.
 */
import { colors, tone } from '../../pictures/ink';
import { type Drawing, Pen } from '../drawing';
import type { HumanLook } from './look';

const { gold, jade, lacquer, parchment, wood } = colors;

/** How the plates of armour lie on the chest. */
const patterns = {
  bands: 'M-15-8c10 3 21 3 30 0M-16-17c11 3 22 3 33 0',
  scales:
    'M-15-8c3 4 7 4 10 0 3 4 7 4 10 0 3 4 7 4 10 0M-16-16c3 4 8 4 11 0 3 4 7 4 10 0 3 4 8 4 11 0M-16-24c3 4 8 4 11 0 3 4 7 4 10 0',
  plate: 'M-15-12c8-5 12-14 11-25M15-12c-5-4-9-8-10-14M-13-6c9 3 18 3 27 0',
  clouds: 'M-10-12c-4-5 4-10 7-5 3-6 12-2 8 4M-14-20c11 3 22 3 31 0',
};

/** The hip is at 0, 0, the neck 42 above it. */
export function drawTorso({ bulk, cloth, isWoman, pattern, suit, trim }: HumanLook): Drawing {
  const pen = new Pen();
  const dark = tone(cloth, -0.3);
  if (suit === 'armour') {
    pen.fill('M-13 3C-17-10-19-26-15-38-7-45 8-45 15-38 19-26 17-10 14 3 6 6-6 6-13 3z', cloth);
    // A darker strip down the back edge gives the chest its roundness; it follows the outline
    // above, so the two have to change together.
    pen.fill('M-13 3C-17-10-19-26-15-38l8-3c-4 14-3 30 0 45z', dark, 0);
    // Armour without a chosen pattern gets bands. Plate is drawn in the trim colour, the others in
    // dark cloth.
    pen.line(patterns[pattern ?? 'bands'], pattern === 'plate' ? trim : dark, 2);
    pen.fill('M-9-40c4 12 20 12 23 0l-3-3H-6z', parchment, 2);
    pen.disc(7, -23, 6.5, trim, 2).disc(7, -23, 2.4, tone(trim, -0.35), 0);
  } else {
    pen.fill('M-12 3C-16-10-17-26-14-38-7-44 8-44 14-38 17-26 16-10 13 3 6 6-6 6-12 3z', cloth);
    pen.fill('M-12 3C-16-10-17-26-14-38l7-3c-3 14-3 30 1 45z', dark, 0);
    pen.fill('M-7-42L8-14 14-38 8-43z', parchment, 0);
    pen.line('M-8-42C-4-30 2-22 9-13M13-40C12-30 10-22 7-14', trim, 4);
    // On cloth any pattern gives this same small motif; the shapes of the table are for armour.
    if (pattern) pen.line('M-9-15c-3-4 3-8 5-4 2-5 9-2 6 3M-12-27c-1-3 3-5 4-2', trim, 1.8);
    if (suit === 'coat') pen.line('M8-12l-1 14', trim, 3);
  }
  // The belt comes last, to cover the lower edge of the chest.
  pen.fill('M-14-5c9 3 20 3 29 0l0 8c-9 3-20 3-29 0z', isWoman ? trim : lacquer);
  pen.fill('M4-5h9v9H4z', isWoman ? jade : gold, 1.8);
  // Bulk stretches the finished piece sideways around the hip, so the height and the joint stay
  // where they are.
  return bulk === 1 ? pen.done() : new Pen().put(pen.done(), 0, 0, { scaleX: bulk }).done();
}

/** Hangs from the belt over both thighs. */
export function drawSkirt({ bulk, cloth, isWoman, suit, trim }: HumanLook): Drawing {
  const pen = new Pen();
  const dark = tone(cloth, -0.3);
  if (suit === 'armour') {
    // The dark rear plate comes first, as the front one overlaps it.
    pen.fill('M-15-1C-19 8-21 17-21 26c7 5 15 5 21 2L3-1z', dark);
    pen.line('M-19 10c6 3 13 3 20 1M-20 18c6 4 13 4 20 1', trim, 2);
    pen.fill('M1-1h14c4 9 5 16 5 24-5 4-12 5-18 3C3 17 3 8 1-1z', cloth);
    pen.line('M3 9c5 2 9 2 14 0M3 17c5 2 10 2 16-1', dark, 2);
  } else {
    // All hem points are reckoned from this length. For a robe of 36 the back hem starts at 36 and
    // the front one at 34; a coat has 25 and 23.
    const length = suit === 'robe' ? 36 : 25;
    pen.fill(`M-14-1C-18 9-21 20-23 ${length}c8 5 16 6 26 5L6-1z`, cloth);
    pen.fill(`M-14-1C-18 9-21 20-23 ${length}l8 3C-12 24-10 12-8-1z`, dark, 0);
    pen.fill(`M3-1h11C18 9 20 20 20 ${length - 2}c-6 4-11 5-18 5C5 24 5 10 3-1z`, tone(cloth, 0.08));
    pen.line(`M-22 ${length - 2}c8 5 16 6 24 5M3 ${length}c6 1 12-1 16-4`, trim, 2.6);
    // The ribbon's curve is relative to the belt, so it ends at 28 on a robe and at 17 on a
    // shorter skirt.
    if (isWoman) pen.line(`M3 0c2 8 2 16 0 ${length - 8}M7 0c3 8 4 14 4 20`, colors.vermilion, 2.4);
  }
  return bulk === 1 ? pen.done() : new Pen().put(pen.done(), 0, 0, { scaleX: bulk }).done();
}

/** From the hip joint down to the knee. */
export function drawThigh({ cloth, isWoman }: HumanLook, isFar: boolean): Drawing {
  // Trousers are the cloth darkened by half, and the far leg is then darkened once more by a
  // quarter.
  const color = tone(isWoman ? parchment : tone(cloth, -0.5), isFar ? -0.25 : 0);
  return new Pen().fill('M-7-3C-3-8 4-8 8-3 9 8 8 18 6 25 2 29-4 29-6 25-8 16-9 6-7-3z', color).done();
}

/** From the knee to the ankle, 21 below it. */
export function drawShin({ cloth, isWoman, suit, trim }: HumanLook, isFar: boolean): Drawing {
  const shade = isFar ? -0.25 : 0;
  const pen = new Pen();
  pen.fill('M-6-3C-3-6 3-6 6-3L6 18c0 8-12 8-12 0C-8 12-7 4-6-3z', tone(isWoman ? cloth : wood, shade));
  // The plate lies over the boot and replaces the band below. On the far leg its tone is -0.25 -
  // 0.05 = -0.3.
  if (suit === 'armour') return pen.fill('M-4-4C0-7 5-6 8-2L7 12 1 15-3 11z', tone(trim, shade - 0.05), 2).done();
  return pen.line('M-6 1c4 2 8 2 12 0', tone(trim, shade), 3).done();
}

/** From the ankle to the sole, 7 below it, and forward to the toes. */
export function drawFoot({ cloth, isWoman, trim }: HumanLook, isFar: boolean): Drawing {
  const shade = isFar ? -0.25 : 0;
  const pen = new Pen();
  pen.fill('M-6.500-3C-3-5 4-5 6.500-3c5 1 11 3 12 7l0 3H-7z', tone(isWoman ? cloth : wood, shade));
  // The sole is drawn over the lower edge of the shoe and runs from heel to toe.
  return pen.line('M-7 6.500H18', tone(isWoman ? trim : colors.ink, shade), 3).done();
}

/**
 * The keys are the values of shoulders in a look, and the shared signature lets drawSleeve call
 * whichever is chosen.
 */
const ornaments = {
  spikes(pen: Pen, trim: string, shade: number): void {
    pen.fill('M-11-2l-7-11 12 5 1-12 7 11 9-8 0 14z', tone(trim, shade), 2);
  },
  /** The head of a lion, its teeth over the arm. */
  beast(pen: Pen, trim: string, shade: number): void {
    pen.fill('M-12 2l-4-8 4-1-1-7 6 1C-4-17 5-17 8-13l6-2-1 7 4 2-4 7-3 4-5-2-5 3-6-3-3 2z', tone(trim, shade), 2);
    pen
      .line('M-8-7l6 3M10-8L4-4', colors.ink, 2.2)
      .fill('M-6 1h13l-2 5-2-3-3 4-2-4-3 3z', tone(colors.snow, shade), 1.4);
  },
  // Fur keeps its own pale colour, so the trim is taken and left unused.
  fur(pen: Pen, _: string, shade: number): void {
    pen.fill(
      'M-13 3l-3-5 4-2-1-6 6 0 2-5 5 3 5-3 3 5 5 0 0 6 4 3-4 4c-8 4-18 4-26 0z',
      tone(colors.snow, shade - 0.08),
      2,
    );
  },
};

/** From the shoulder to the elbow. */
export function drawSleeve({ cloth, shoulders, suit, trim }: HumanLook, isFar: boolean): Drawing {
  const shade = isFar ? -0.28 : 0;
  const pen = new Pen();
  pen.fill('M-6-4C-3-8 4-8 6-4L7 17c-2 5-10 5-12 0z', tone(cloth, shade - 0.05));
  // Shoulder pieces belong to armour; a look in robe or coat may name them, but they aren't drawn.
  if (suit === 'armour') {
    pen.fill('M-11-2C-10-11 10-11 11-2l0 11c-6 4-16 4-22 0z', tone(cloth, shade + 0.06));
    pen.line('M-10 2c6 3 14 3 20 0', tone(trim, shade), 2.4);
    if (shoulders) ornaments[shoulders](pen, trim, shade);
  }
  return pen.done();
}

/** From the elbow to the fist, 17 below it. */
export function drawForearm({ cloth, skin, suit, trim }: HumanLook, isFar: boolean): Drawing {
  const shade = isFar ? -0.28 : 0;
  const pen = new Pen();
  // The fist goes first so that the cuff covers its upper part. Skin takes 0.6 of the shade,
  // -0.168 on the far side, and so stays lighter than the cloth.
  pen.disc(0.5, 16.5, 5.4, tone(skin, shade * 0.6));
  // The wide sleeve of a robe reaches down over part of the fist and returns before the narrow one
  // is drawn.
  if (suit === 'robe') {
    pen.fill('M-6-3C-3-6 3-6 6-3L10 14c-4 4-14 5-19 1z', tone(cloth, shade));
    return pen.line('M-9 13.500c5 4 14 3 18-.5', tone(trim, shade), 3).done();
  }
  pen.fill('M-6-3C-3-6 3-6 6-3L5.500 12c-3 2-8 2-11 0z', tone(suit === 'armour' ? trim : cloth, shade - 0.05));
  return pen.line('M-5.500 3.500c3 1.500 8 1.500 11 0', tone(cloth, shade - 0.3), 2).done();
}

/** Hangs from the shoulders. */
export function drawCape({ accent, trim }: HumanLook): Drawing {
  const pen = new Pen();
  pen.fill('M-9-3C-2-7 8-6 12-2 13 20 10 44 12 66l-9-5-8 6-9-6-11 3C-20 42-17 18-9-3z', accent);
  // Follows the back edge of the cape as a fold in shadow.
  pen.fill('M-9-3C-17 18-20 42-25 64l11-3C-10 40-6 18-2-4z', tone(accent, -0.28), 0);
  return pen
    .line('M-3 4C-7 22-9 40-11 56M5 4C4 22 2 40 1 58', tone(accent, -0.35), 1.8)
    .line('M-9-3C-2-7 8-6 12-2', trim, 3.4)
    .done();
}
